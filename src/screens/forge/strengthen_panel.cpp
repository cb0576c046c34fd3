/*
 * Shows the chosen slot's level beside the next one, with the costs of the step between them, and
 * sends strengthening steps by hand or through the automatic repeat. Both ways go through send(),
 * which reads the chosen slot and the tick box at that moment; so whatever changes one of these
 * stops the repeat. A successful answer leads to showStep(), which plays the effects and redraws,
 * and a failed one ends the repeat. Levels, ores and coins are followed as well, for changes that
 * come from elsewhere.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/forge_scan.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/character.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/forge/gain_effects.h"
#include "screens/forge/worn_slots.h"
#include "screens/parts/attributes.h"
#include "screens/parts/auto_repeat.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/stars.h"
#include "screens/parts/tier_popup.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"
#include "value/text.h"

namespace {

constexpr int firstOre = 51001, secondOre = 51002;
// The group of rows in gdEquipEnhanceValue for each slot, found at slot - 1. Slots 5 and 6 share
// group 5, and slots 7 and 8 share group 6, so slot 9 reads group 7.
constexpr int slotGroups[wornSlots] = {1, 2, 3, 4, 5, 5, 6, 6, 7, 8};
constexpr Colour enough{67, 157, 1};
enum Sender { ByHand = 0, ByRepeat = 1 };

// Strengthens the slots of the player (value 1) or of the companion (value 0). Costs that can't be paid are
// only shown in red: the server decides.
class StrengthenPanel final : public Screen {
public:
    explicit StrengthenPanel(const OpenArgs& open) : Screen(open), who(open.value(1) == Value(0)) {
        find<Button>("Button_qh").onTap([this] {
            // At the top the tap is dropped. Below it the repeat ends before the step is sent, so
            // steps by hand and by repeat don't mix.
            if (isAtTop()) return;
            repeat.stop();
            send(ByHand);
        });
        replace.onChange([this](bool) { repeat.stop(); });
        offerHelp(find<Button>("Button_help"), *this, 50);
        find<Button>("Button_qh_top")
            .onTap(bonusPopupOpener(*this, "ShowStrengthenSuiteInfoPanel", {who.job(), who.isCompanion()}));
        for (const auto& [picture, ore] : {std::pair{"Image_stone", firstOre}, {"Image_stone2", secondOre}})
            find<Image>(picture).onTap(
                [item = ore] { CommonFunc::showItemTips(item, false, TipsType::TAG_Tips); });
        offerOre();

        // Must come before countFrom() and follow(), which read the exp and the levels of the slot
        // chosen here.
        choose(1);
        gains.countFrom(exp()); // set only once: a change of the slot keeps the count
        follow(
            *this,
            [this] {
                // Exp isn't among these values: after a step that changes just the exp, showStep()
                // does the redraw.
                return std::tuple(levels(), CommonFunc::getItemCount(firstOre),
                                  CommonFunc::getItemCount(secondOre), ownCoins());
            },
            [this] { refreshAll(); });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::equip_enhance && function != FuncProp::hero_equip_enhance) return;
        if (result == Error::Success)
            showStep();
        else
            repeat.stop();
    }

    void onNoAnswer(const Message& request) override { repeat.onNoAnswer(request); }

private:
    std::vector<std::int64_t> levels() const {
        std::vector<std::int64_t> all;
        for (int slot = 1; slot <= wornSlots; ++slot) all.push_back(who.enhanceLevel(slot));
        return all;
    }
    std::int64_t level() const { return who.enhanceLevel(slots.chosen()); }
    std::int64_t exp() const { return who.enhanceExp(slots.chosen()); }
    bool isAtTop() const { return level() >= topEnhanceLevel(); }

    void offerOre() {
        const auto buy = [this] {
            // The repeat ends before the shop opens, so no steps are sent while the player is
            // buying.
            repeat.stop();
            openScreen("ShopPanel", 1, firstOre);
        };
        auto& more = find<Button>("Button_69");
        g_AdjustSelecteImageToPress(more, "shenshi_huoqu.png");
        offerWays(more, *this,
                  {{"全民挖矿", 70, goToNpc(12108)},
                   {"材料副本", 69, goToNpc(materialNpc)},
                   bossWay(),
                   eliteWay(),
                   {"商城购买", 0, buy},
                   mysteriousShopWay([this] { repeat.stop(); })});
    }

    int stepFunction() const {
        return who.isCompanion() ? FuncProp::hero_equip_enhance : FuncProp::equip_enhance;
    }

    void choose(int slot) {
        // Stopped first: send() reads the chosen slot each time, so a running repeat would go on
        // with the new one.
        repeat.stop();
        slots.choose(slot);
        // Both start from the new slot's level. A value left from the other slot would make
        // showStep() see a change, or keep showGain() from seeing a rise.
        levelSeen = levelReached = level();
        refreshAll();
    }

    void send(Sender sender) {
        g_send_func_msg(stepFunction(), wornPosition(slots.chosen()), replace.isTicked(), sender);
    }

    void showStep() {
        // exchange() stores the new level and returns the old one, so the effect comes with a
        // change in either direction: from 7 to 6 as well as from 7 to 8.
        if (std::exchange(levelSeen, level()) != level())
            addEffect(slots.centre(), Effect::strengthChanged, true);
        refreshAll();
        // showGain() reads the row below the level, and level 0 has none.
        if (level() > 0) showGain();
        AudioFunc::playSound(SoundEffect::shengjie);
    }

    void showGain() {
        gains.show({.exp = exp(),
                    .hasRisen = level() > levelReached,
                    .usualGain = gdEquipEnhance[level() - 1]["addexpmax"].num()});
        levelReached = std::max(levelReached, level());
    }

    void refreshAll() {
        for (int slot = 1; slot <= wornSlots; ++slot) showLevel(slots[slot], who.enhanceLevel(slot));
        showLevel(slots.centre(), level());
        // The current level's rows are numbered from 1 and the next level's from 11. The order
        // matters: both calls can reach showTop(), and the second one has to decide, or the
        // buttons would be enabled again at the top.
        showSide(1, level());
        showSide(11, level() + 1);
        showStarsOfLevel(layout(), "Image_star%d", level());

        // The row of a level holds the cost of leaving it: at level 7, row 7 is what the step to 8
        // takes.
        const Value step = gdEquipEnhance[level()];
        showExp(step["reqExp"].num());
        showMaterial(find<Widget>("Image_meterial_bg"), "", step["reqItemId"].num(),
                     step["reqItemCnt"].num());
        auto& second = find<Widget>("Panel_132");
        // Steps that need no second ore hide its area, though its labels are filled all the same.
        second.setVisible(step["reqItemCnt2"].num() > 0);
        showMaterial(second, "2", step["reqItemId2"].num(), step["reqItemCnt2"].num());
        auto& coins = find<Label>("Label_gold");
        coins.setNumber(step["reqGold"].num());
        coins.setColour(needColour(ownCoins(), step["reqGold"].num(), enough));
    }

    void showLevel(Widget& slot, std::int64_t shown) {
        auto& number = find<Label>("Label_num", &slot);
        number.setText(format("+%d", shown));
        number.setVisible(shown > 0);
    }

    void showSide(int firstRow, std::int64_t shown) {
        // At the top the next level has no row. The bool counts as 1 in the subtraction, so with a
        // top of 20, asking for 21 reads row 20 again, and atMax() is applied to its lines.
        const bool isBeyondTop = shown == topEnhanceLevel() + 1;
        const Value entries =
            gdEquipEnhanceValue[slotGroups[slots.chosen() - 1]][shown - isBeyondTop]["attr"];
        const auto lines = attributeLines(entries, who.job(), {.range = RangeIf::Always, .withCommon = true});
        showAttributes(layout(),
                       {.name = "Image_ attribute%d/Label_name",
                        .value = "Image_ attribute%d/Label_attr",
                        .first = firstRow,
                        .shownWith = {"Image_ attribute%d", "Image_arrow_top%d"}},
                       isBeyondTop ? atMax(lines) : lines);
        // Without lines the buttons and the mark for the top stay as they were.
        if (!lines.empty()) showTop(isBeyondTop);
    }

    void showTop(bool isTop) {
        for (const char* name : {"CheckBox_replace", "Image_meterial_bg", "Image_gold_bg", "Button_qh",
                                 "Button_zdqh", "Image_bar_bg", "Label_qhxh", "Label_ybdt"})
            find<Widget>(name).setEnabled(!isTop);
        find<Widget>("Image_top").setVisible(isTop);
    }

    void showExp(std::int64_t needed) {
        // A need of 0 means that no exp is asked for: the bar is full, both labels read MAX, and
        // the division by 0 is avoided. Otherwise 50 of 200 gives 25 percent.
        bar.setPercent(needed ? 100.0 * static_cast<double>(exp()) / static_cast<double>(needed) : 100);
        find<Label>("Label_left", bar.parent()).setText(needed ? std::to_string(exp()) : "MAX");
        find<Label>("Label_right", bar.parent()).setText(needed ? std::to_string(needed) : "MAX");
    }

    void showMaterial(Widget& area, const std::string& suffix, std::int64_t item, std::int64_t needed) {
        // The second ore's labels have the same names with a 2 at the end, as in Label_left2.
        const auto label = [&](const char* name) -> Label& { return find<Label>(name + suffix, &area); };
        const int held = CommonFunc::getItemCount(item);
        label("Label_left").setNumber(held);
        label("Label_right").setNumber(needed);
        for (const char* name : {"Label_left", "Label_mid", "Label_right"})
            label(name).setColour(needColour(held, needed, enough));
    }

    // Must stay above `slots` and `repeat`: members are built in the order of declaration, and
    // repeat's initialiser calls stepFunction(), which reads `who`.
    const Character who;
    SlotRing slots{layout(), [this](int slot) {
                       // The answer to a step is shown on the chosen slot, so the player can't change the
                       // slot before it comes.
                       if (!isPending(stepFunction())) choose(slot);
                   }};
    CheckBox& replace = find<CheckBox>("CheckBox_replace");
    ProgressBar& bar = find<ProgressBar>("ProgressBar");
    // The condition ends the repeat at the top, which send() itself doesn't test.
    AutoRepeat repeat{find<Button>("Button_zdqh"), stepFunction(), [this] { send(ByRepeat); },
                      [this] { return !isAtTop(); }};
    GainEffects gains{{.bigGain = [this] { addEffect(bar, Effect::bigGain, true); },
                       .rise = [this] { return addEffect(slots.centre(), Effect::strengthRose, true); },
                       .riseSeconds = 1}};

    // The chosen slot's level after the last step, and the highest level that it has had since it was chosen.
    std::int64_t levelSeen = 0, levelReached = 0;
};

const ScreenOf<StrengthenPanel> registered{"StrengthenPanel"};

} // namespace
