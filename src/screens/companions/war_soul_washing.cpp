/*
 * Sends the washing requests and shows what the last one changed. Each refresh() measures the
 * current bonuses against `seen` and then moves `seen` forward, so a change stays on screen only
 * until the next answer.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/runtime/network.h"
#include "screens/companions/companion_page.h"
#include "value/text.h"

namespace {

// Washing draws new random bonuses for the war soul's base values. Each row shows the value before the last
// answer and the change since then.
class ZhanhunXilianPanel final : public WarSoulPage {
public:
    explicit ZhanhunXilianPanel(const OpenArgs& open) : WarSoulPage(open) {
        closeOnTap("Button_Close");
        find<Button>("Button_buy").onTap([] { g_send_func_msg(FuncProp::hero_clear, 1); }); // for ingots
        find<Button>("Button_up").onTap([] { g_send_func_msg(FuncProp::hero_clear, 0); });  // for coins
        offerHelp("Button_help_0", 93);
        followCombatPower();
        if (hasHero()) refresh();
    }

    // The result is ignored: an answer that altered no bonus also redraws, and resets the changes
    // to zero.
    void onAnswer(int, int) override {
        if (hasHero()) refresh();
    }

private:
    void refresh() {
        const Value base = gdWSBaseData[heroValue(EntityProp::attr_jingmai_level)];
        auto& list = find<ListView>("ListView_Attributes");
        list.clear();
        std::int64_t sum = 0;
        for (const BaseValue& value : warSoulBaseValues) {
            // With a base of 200 and a bonus going from 40 to 55, the row shows 240 and a green
            // 15. Values without a washed attribute count as 0.
            const std::int64_t before = value.washed ? seen[value.washed] : 0;
            Widget& row = list.addItem();
            find<Label>("Attributename", &row).setText(value.name);
            find<Label>("nub1", &row).setNumber(base[value.field].num() + before);
            showChange(row, value.washed ? heroValue(value.washed) - before : 0);
            sum += base[value.field].num();
        }
        // Must follow the loop, or each change would come out as 0.
        seen = hero->exdata;
        showStarPoints();
        find<Image>("Label_JJ").setPicture(format("artifacts_nub_%d.png", hero->lvl));
        find<Image>("Image_84").setPicture(jointSkill().washingIcon);
        // Integer division rounded up: a sum of 41 gives 5, 40 gives 4.
        find<Label>("Label_83").setNumber((sum + 9) / 10);
    }

    void showChange(Widget& row, std::int64_t change) {
        auto& number = find<Label>("nub2", &row);
        number.setNumber(std::abs(change));
        number.setColour(change == 0 ? Colour{201, 192, 173} : change < 0 ? pureRed : pureGreen);
        auto& arrow = find<Image>("arrow", &row);
        arrow.setVisible(change != 0);
        arrow.setPicture(change < 0 ? "zhanli_down.png" : "label_arrow2.png");
    }

    Numbers seen = hero->exdata;
};

const ScreenOf<ZhanhunXilianPanel> registered{"ZhanhunXilianPanel"};

} // namespace
