/*
 * Holds what the pets' pages share: taking a pet by its number, filling the attribute labels and
 * reading texts and the evolution answer.
 */
#include "screens/pets/pet_page.h"

#include "logic/tables/layout_fun.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

void PetPage::setPetIdx(int number) {
    // Read before pet is replaced: an equal id means the same pet, and the player's picks survive.
    const std::int64_t before = pet->iid;
    pet = g_user_pet_get_by_num(number);
    if (pet->iid == before)
        redraw();
    else
        petChanged();
}

void PetPage::showAttributes(const std::string& nextAtTopLevel) {
    // Labels count from 1, in the order of petAttributes.
    int row = 0;
    for (const auto& [now, next] : petAttributes(*pet)) {
        find<Label>(format("Label_CurAttr%d", ++row)).setNumber(now);
        find<Label>(format("Label_NextAttr%d", row))
            .setText(pet->lvl < topPetLevel ? std::to_string(next) : nextAtTopLevel);
    }
}

void PetPage::explainOnTap(const char* textKey) {
    find<Button>("Button_Desc").onTap([this, textKey] { showHelp(*this, petText(textKey)); });
}

std::string petText(const std::string& key) { return getLayoutString("pet", key); }

std::int64_t readEvolutionResult(MessageReader& answer) {
    answer.int32(); // the two pets
    answer.int32();
    return answer.int16();
}
