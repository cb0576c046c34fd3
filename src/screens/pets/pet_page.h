#pragma once

#include "logic/companions/pet_rules.h"
#include "logic/runtime/screen.h"
#include "screens/parts/usable.h"

// A page of the pets' window. It gets its pet before it is attached, and again with every notification about
// pets. A question to the player must keep the instance id of its pet, because the page's pet may change
// before the answer.
class PetPage : public Screen {
public:
    using Screen::Screen;
    void setPetIdx(int number);

protected:
    virtual void petChanged() { redraw(); } // also drops what the player picked for the last pet
    virtual void redraw() = 0;              // the same pet, whose record may have changed

    void showAttributes(const std::string& nextAtTopLevel);
    void explainOnTap(const char* textKey); // on the question mark

    UserPetPtr pet;
};

std::string petText(const std::string& key); // from the pets' layout table

std::int64_t readEvolutionResult(MessageReader& answer);
