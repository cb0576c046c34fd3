#pragma once

#include "logic/companions/pet_rules.h"
#include "logic/runtime/screen.h"
#include "screens/parts/usable.h"

// A page of the pets' window. It gets its pet before it is attached, and again with every notice about pets.
// What it asks the player is about the pet of that moment: a question keeps the instance id.
class PetPage : public Screen {
public:
    using Screen::Screen;
    void setPetIdx(int number);

protected:
    virtual void showAnother() { redraw(); } // drops what the player picked for the last pet
    virtual void redraw() = 0;               // the same pet, whose record may have changed

    void showAttributes(const std::string& nextAtTopLevel);
    void explainOnTap(const char* textKey); // behind the question mark

    UserPetPtr pet;
};

std::string petText(const std::string& key); // of the pets' layout table

std::int64_t readEvolutionResult(MessageReader& answer);
