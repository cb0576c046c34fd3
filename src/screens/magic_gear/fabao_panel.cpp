/*
 * Shows the fabao with its values and raises it in two ways: stars are bought with an item and
 * coins, and at the level's highest star a chosen material takes it to the next level. GearScreen
 * is told which table and properties to use, and this class adds the values, costs and choices.
 * Each choice of material leaves a lasting bonus that is added to the values of the current step.
 * A small popup explains the skill.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "engine/action.h"
#include "engine/palette.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/magic_gear/gear_screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tip.h"
#include "value/text.h"

namespace {

using namespace EntityProp;

constexpr int valueCount = 7; // six attributes, and the skill

std::int64_t valueOf(const Value& row, int number) {
    return (number == valueCount ? row["skill"] : row["attr"][number]["data"]).num();
}

// Adds up the bonuses of the materials used in past advances. The property holds two bits per level, which
// say which material it was.
std::int64_t bonusOf(int number) {
    std::int64_t sum = 0, choices = HeroData::getProp(attr_fabao_upgrade_lib);
    // The lowest two bits belong to level 1, and each round shifts the next pair down. A property
    // of 6, binary 0110, gives material 2 for level 1 and material 1 for level 2. The 64 bits have
    // room for 32 levels.
    for (int level = 1; level <= gdFaBao["maxlv"].num(); ++level, choices >>= 2)
        sum += valueOf(gdFaBaoAdvance[choices & 3], number);
    return sum;
}

class FaBaoPanel final : public GearScreen {
public:
    explicit FaBaoPanel(const OpenArgs& open)
        : GearScreen(open, {.steps = gdFaBao,
                            .level = attr_fabao_level,
                            .star = attr_fabao_star,
                            .look = attr_fabao_use_level,
                            .hidden = attr_hideFabao,
                            .unset = 0,
                            .help = 39}) {
        find<Button>("Button_Skill").onTap([this] {
            if (Screen* tip = addPopup(*this, "FaBaoTipsPanel")) tip->setPosition({295, 365});
        });
        find<Button>("Button_Upgrade").onTap([] {
            sendOnce(functionRequest(FuncProp::FabaoUpgrade), answerOrChange(attr_fabao_star));
        });
        find<Button>("Button_Advance").onTap([this] {
            // A material counts only for the level at which it was picked, so after an advance the
            // old pick lapses and the player has to choose again. A `chosen` of 0 means no pick
            // yet.
            if (chosen && chosenAt == level())
                sendUnlessPending(FuncProp::FabaoAdvance, functionRequest(FuncProp::FabaoAdvance, chosen),
                                  answerOrChange(attr_fabao_level));
        });
        // The bonuses come from this property, which isn't among those named to the base class
        // above.
        if (level() > 0) followProperties(attr_fabao_upgrade_lib);
        refresh();
        follow(
            *this, [this] { return hasCoins(); }, [this] { showAttributes(); });
    }

private:
    bool hasCoins() const { return ownCoins() >= step()["money"].num(); }

    void showAttributes() override {
        for (int i = 1; i <= valueCount; ++i)
            find<Label>(format("Label_Value%d", i)).setNumber(valueOf(step(), i) + bonusOf(i));
        const bool rises = level() > 0 && nextStep(), advances = star() >= gdFaBao[level()]["maxstar"].num();
        find<Widget>("Label_none").setVisible(level() <= 0);
        find<Widget>("Image_6").setVisible(level() > 0 && !rises);
        // While a next step exists, exactly one of the two panels is on; without a fabao or at the
        // last step both are off.
        find<Widget>("Panel_Upgrade").setEnabled(rises && !advances);
        find<Widget>("Panel_Advance").setEnabled(rises && advances);
        // Hidden first, since only showCosts() or showChoices() knows whether there are gains to
        // show.
        showGains(false);
        if (rises) {
            if (advances)
                showChoices();
            else
                showCosts();
        }
    }

    // Returns whether the player has enough of it.
    bool showCost(const char* section, int slot, const Value& cost) {
        const std::int64_t item = cost["itemid"].num(), held = CommonFunc::getItemCount(item),
                           needed = cost["itemcnt"].num();
        auto& place = find<Widget>(format("Image_%s%d", section, slot));
        auto& count = find<Label>(format("Label_%s_Num%d", section, slot));
        // A slot without an item in the table has id 0, and its picture and count are taken away.
        place.setEnabled(item != 0);
        count.setVisible(item != 0);
        showItem(place, {item, 1});
        count.setText(format("%d/%d", held, needed));
        count.setColour(needColour(held, needed, palette::Cream));
        return held >= needed;
    }

    void showCosts() {
        const bool hasItem = showCost("Upgrade", 1, step()["items"][1]);
        const std::int64_t price = step()["money"].num();
        showItem(find<Widget>("Image_Upgrade2"), {ItemProp::Things_money, 1});
        auto& label = find<Label>("Label_Upgrade_Num2");
        label.setNumber(price);
        label.setColour(needColour(ownCoins(), price, palette::Cream));
        // The gains blink only when both the item and the coins suffice.
        showGains(hasItem && hasCoins());
    }

    void showChoices() {
        // The layout sets the number of choices: the loop ends at the first number without a slot.
        // The result of showCost() isn't used, so a material can be picked even when too little of
        // it is held.
        for (int i = 1; auto* slot = numbered<Widget>(layout(), "Image_Advance%d", i); ++i) {
            showCost("Advance", i, step()["upitems"][i]);
            slot->onTap([this, i] {
                chosen = i;
                chosenAt = level();
                showChoices();
            });
            if (i != chosen || chosenAt != level()) continue;
            addEffect(*slot, Effect::fullSlotGlow);
            showGains(true, gdFaBaoAdvance[i]);
        }
    }

    void showGains(bool on, const Value& bonus = {}) {
        for (int i = 1; i <= valueCount; ++i) {
            auto& gain = find<Label>(format("Label_AddValue%d", i));
            // Ends the blinking of an earlier call, which would otherwise run on beside the new
            // one or on a hidden label.
            gain.stopActions();
            gain.setVisible(on);
            if (!on) continue;
            // With 100 now, 120 at the next step and 15 from the material, this shows +35. It
            // needs a next step, which showAttributes() makes sure of before it calls for costs or
            // choices.
            gain.setText(format("+%d", valueOf(nextStep(), i) - valueOf(step(), i) + valueOf(bonus, i)));
            gain.run(forever(sequence({fadeIn(1), fadeOut(1)})));
        }
    }

    void dress(AnimElement& figure, int level) override { figure.setFabao(level); }
    void wear(int look) override { g_send_func_msg(FuncProp::FabaoHuanHua, look); }

    int chosen = 0, chosenAt = 0; // an advance material, and the level for which it was chosen
};

class FaBaoTipsPanel final : public Tip {
public:
    explicit FaBaoTipsPanel(const OpenArgs& open) : Tip(open) {
        layout().addChild(SystemFunc::getLabelTTF("ui_fabao_tips_label"));
    }
};

const ScreenOf<FaBaoPanel> page{"FaBaoPanel"};
const ScreenOf<FaBaoTipsPanel> tip{"FaBaoTipsPanel"};

} // namespace
