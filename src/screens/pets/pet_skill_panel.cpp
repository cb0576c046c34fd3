/*
 * Shows the selected pet's skill slots and sends the requests that roll all skills again or raise
 * the chosen one. Drawing has two halves: showSlots depends on the pet alone, while describe also
 * depends on the chosen slot and the fragments held. A change in the fragments therefore runs only
 * describe. The chosen slot is dropped for another pet and kept when the same pet is redrawn.
 * Raising is held back while a roll awaits its answer, and for a moment after it succeeds.
 */
#include "core/common_func.h"
#include "core/tables.h"
#include "logic/items/fragment_ids.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "screens/pets/pet_page.h"
#include "value/text.h"

namespace {

constexpr int refreshGrades = 3, refreshQuestion = 105;
constexpr std::int64_t lastOpening = 10120;

// The level weight of the pet that unlocks the slot.
std::int64_t opening(int slot) { return gdPetSkillOpen[slot]["level"].num(); }

std::string openingText(int slot) {
    const auto level = static_cast<int>(opening(slot));
    // A level above topPetLevel can be reached only by rebirth. The integer division drops the
    // levels left over and gives the number of rebirths.
    if (level > topPetLevel)
        return std::to_string(level / levelsPerRebirth) + getLayoutString("common", "text13");
    return format(getLayoutString("common", "text14"), petGrade(level), petStar(level));
}

// Of the locked slots that need a rebirth, only the next one is shown.
int nextRebirthSlot(std::int64_t reached) {
    int next = 1;
    // One above the last opening, so that a slot opening at exactly 10120 still passes the
    // comparison below.
    std::int64_t lowest = lastOpening + 1;
    for (int slot = 1; slot <= petSkillSlots; ++slot) {
        // Skips slots already reached, those that need no rebirth, and those no earlier than the
        // best so far. If slot 8 opens at 3000 and slot 9 at 2000, the result is 9. Once no slot
        // is left, the result stays 1.
        if (opening(slot) <= std::max(reached, levelsPerRebirth) || opening(slot) >= lowest) continue;
        next = slot;
        lowest = opening(slot);
    }
    return next;
}

std::string fragmentText(std::int64_t item, const char* lowKey, const char* highKey) {
    if (item == Fragment::lowPetSkill) return petText(lowKey);
    // Any other item, including 0 when no skill is chosen, gives NA.
    return item == Fragment::highPetSkill ? petText(highKey) : "NA";
}

// A pet's twelve skills. The player can roll all of them again, or raise the chosen one.
class PetSkillPanel final : public PetPage {
public:
    explicit PetSkillPanel(const OpenArgs& open) : PetPage(open) {
        explainOnTap("petSkillExplainText");
        for (int grade = 1; grade <= refreshGrades; ++grade) offerRefresh(grade);
        for (int slot = 1; slot <= petSkillSlots; ++slot) {
            // The button and the panel of a slot both choose it.
            for (Widget* target : targets(slot)) target->onTap([this, slot] { choose(slot); });
            find<Label>(format("Label_Open%d", slot)).setText(openingText(slot));
        }
        upgrade.onTap([this] {
            if (!chosen) return uiNotify("", "", Error::EPetRrror_NotSelectPetSkill);
            // Washing may bring another skill into the slot, which the player hasn't seen yet.
            const RequestKind washing{FuncProp::petSkillXiLian, {pet->iid}};
            // The kind names the pet but no grade, so it does not matter which of the refresh
            // buttons was used.
            if (!isPending(washing)) sendOnce(FuncProp::petSkillUpgrade, pet->iid, chosen);
        });
        follow(
            *this,
            [] {
                return std::pair(CommonFunc::getItemCount(Fragment::lowPetSkill),
                                 CommonFunc::getItemCount(Fragment::highPetSkill));
            },
            [this] { describe(); });
    }

    void onAnswer(int function, int result) override {
        // The player may still be tapping for the skill that the slot had before.
        if (function == FuncProp::petSkillXiLian && result == Error::Success) letRest(upgrade, 0.3);
    }

private:
    void offerRefresh(int grade) {
        // The cost comes from a table and not from the pet, so the label is written once and
        // redraw leaves it alone.
        const Value cost = gdPetSkillprobability[grade];
        find<Label>(format("Label_Consume%d", grade))
            .setText(format(fragmentText(cost["materia"].num(), "xilianConsumeLower", "xilianConsumeSenior"),
                            cost["cnt"].num()));
        find<Button>(format("Button_XiLian%d", grade)).onTap([this, grade] {
            askFirst(*this, refreshQuestion,
                     [iid = pet->iid, grade] { g_send_func_msg(FuncProp::petSkillXiLian, iid, grade); });
        });
    }

    void petChanged() override {
        // The old slot number would point at a different skill of the new pet, so it is cleared
        // before anything is drawn.
        choose(0);
        redraw();
    }

    void redraw() override {
        showSlots();
        describe();
    }

    void showSlots() {
        // Rebirths and level become one number, which can be compared directly with the opening of
        // a slot.
        const std::int64_t reached = levelWeight(pet->rebirths(), pet->lvl);
        const int next = nextRebirthSlot(reached);
        for (int slot = 1; slot <= petSkillSlots; ++slot) {
            // Slots that need no rebirth are seen even while locked. Beyond them, only those
            // already reached and the next one appear.
            const bool isSeen = opening(slot) <= std::max<std::int64_t>(topPetLevel, reached) || slot == next;
            button(slot).setVisible(isSeen);
            find<Label>(format("Label_Open%d", slot)).setVisible(isSeen);
            showSkill(slot);
        }
    }

    void showSkill(int slot) {
        const bool isFilled = pet->skill(slot) > 0;
        // An empty slot finds no skill here; its name and level are hidden below, so their texts
        // don't matter.
        const Value skill = gdPetSkill[pet->skill(slot)][pet->skillLevel(slot)];
        find<Image>("Image_Icon", &button(slot))
            .setPicture(isFilled ? "data-a/icon/" + skill["icon2"].text() : "label_horsesuotou_.png");
        auto &name = find<Label>(format("Label_Name%d", slot)),
             &level = find<Label>("Label_Level", &button(slot));
        name.setText(skill["name"].text());
        level.setText(format("Lv:%d", pet->skillLevel(slot)));
        for (Label* label : {&name, &level}) label->setVisible(isFilled);
        // An empty slot takes no touch, so the player can't choose it.
        for (Widget* target : targets(slot)) target->setTouchable(isFilled);
    }

    void choose(int slot) {
        // Set before describe, which reads it. Slot 0 means that nothing is chosen, and hides the
        // glow.
        chosen = slot;
        describe();
        if (!glow) return;
        glow->setVisible(chosen);
        if (chosen) glow->setPosition(button(slot).position());
    }

    void describe() {
        // Without a chosen slot every lookup below works on an empty value: both texts read MAX,
        // and no fragments are counted.
        const Value levels = chosen ? gdPetSkill[pet->skill(chosen)] : Value();
        const std::int64_t level = chosen ? pet->skillLevel(chosen) : 0;
        // The current level's row names the material and the next level's row the amount. At maxlv
        // there is no next row, so its text reads MAX.
        const Value now = levels[level], next = level < levels["maxlv"].num() ? levels[level + 1] : Value();
        const std::int64_t material = now["material"].num(), needed = next["exp"].num();
        const std::int64_t held = material ? CommonFunc::getItemCount(material) : 0;
        find<Label>("Label_CurAttr").setText(now ? now["desc"].text() : "MAX");
        find<Label>("Label_NextAttr").setText(next ? next["desc"].text() : "MAX");
        find<Label>("Label_NeedMateria")
            .setText(fragmentText(material, "needLowerMateria", "needSeniorMateria"));
        showNeed(find<Label>("Label_MateriaCnt"), held, needed);
        // With 5 needed, 4 held is too few and 5 is enough. The test for 0 keeps the button off
        // when nothing is chosen, as 0 needed and 0 held would pass the comparison.
        setUsableWithPicture(upgrade, held != 0 && needed <= held);
    }

    Button& button(int slot) { return find<Button>(format("Button_Skill%d", slot)); }
    std::array<Widget*, 2> targets(int slot) {
        return {&button(slot), &find<Panel>(format("Panel_Touch%d", slot))};
    }

    int chosen = 0;
    Button& upgrade = find<Button>("Button_Upgrade");
    // The glow belongs to the layout and not to a button, so choose moves it to the slot. It may
    // be null, which choose checks before using it.
    Node* const glow = addEffect(layout(), Effect::petSkillChosen);
};

const ScreenOf<PetSkillPanel> registered{"PetSkillPanel"};

} // namespace
