#pragma once

#include "logic/companions/pet_rules.h"
#include "logic/runtime/screen.h"
#include "screens/parts/usable.h"

// A page of the pets' window. It gets its pet before it is attached, and again when another one is selected.
// What it asks the player is about the pet of that moment: a question keeps the instance id.
class PetPage : public Screen {
public:
    using Screen::Screen;
    void setPetIdx(int number);

protected:
    virtual void redraw() = 0;

    void showAttributes(const std::string& nextAtTopLevel);
    void explainOnTap(const char* textKey); // behind the question mark

    UserPetPtr pet;
};

std::string petText(const std::string& key); // of the pets' layout table

std::int64_t readEvolutionResult(MessageReader& answer);
