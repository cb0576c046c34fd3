/*
 * Shows what digging has brought so far: the ores held, their worth in coins, and the free places
 * in the bag. The followed labels keep themselves up to date, and a timer runs the clock and
 * watches the player's action. When that action is no longer gathering, the panel closes by
 * itself. Closing by button or by timer ends in onClosed, which brings the main interface back.
 */
#include "core/anim_element.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "logic/items/item_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/time_text.h"
#include "screens/parts/count_down.h"
#include "screens/parts/follow.h"

namespace {

constexpr int secondsForOre = 6;

struct Ore {
    int item;
    const char* label;
    // The worth of one piece. With 0 the ore is still counted in its own label but adds nothing to
    // the total.
    std::int64_t coins;
};
constexpr Ore ores[] = {{51001, "Label_black", 0},   {51003, "Label_copper", 500},
                        {51004, "Label_iron", 1000}, {51005, "Label_silver", 2000},
                        {51006, "Label_gold", 5000}, {51007, "Label_diamond", 10000}};

int held(const Ore& ore) { return CommonFunc::getItemCount(ore.item); }

// Three copper and two iron give 3 * 500 + 2 * 1000 = 3500. The product is 64 bits wide because
// coins is.
std::int64_t worthOfOres() {
    std::int64_t coins = 0;
    for (const Ore& ore : ores) coins += held(ore) * ore.coins;
    return coins;
}

// Stays open for as long as the player digs.
class DigminePanel final : public Screen {
public:
    explicit DigminePanel(const OpenArgs& open) : Screen(open) {
        // The callback may keep the reference, since ores lives as long as the program.
        for (const Ore& ore : ores) followNumber(find<Label>(ore.label), [&ore] { return held(ore); });
        followNumber(find<Label>("Label_jinbi"), worthOfOres);
        followNumber(find<Label>("Label_number"),
                     [] { return HeroData::getProp(EntityProp::attr_mine_triple_times); });
        followNumber(find<Label>("Label_bag"), BagOperator::getBagEmptyCount);
        find<Button>("Button_buy").onTap([] {
            sendOnce(functionRequest(FuncProp::buy_mine_triple_times),
                     {Outcome::answer(), Outcome::event("msg_change", "HandleMessageDigmineBuyResponse")});
        });
        find<Button>("Button_131_0").onTap(g_sell_mineral);
        closeOnTap("Button_2_0");
        // The stopwatch belongs to the callback and starts with the panel, so the clock shows how
        // long the panel has been open. The action is checked at the same pace, so the panel can
        // outlast the digging by up to one tick.
        every(1, [this, passed = Stopwatch()] {
            find<Label>("Label_time").setText(clockText(passed.seconds()));
            if (AnimElement::getActState() != AnimElement::gathering) close();
        });
        openScreen("activitybarpanel", secondsForOre);
    }

private:
    void onClosed() override { showMainInterface(); }
};

const ScreenOf<DigminePanel> registered{"DigminePanel"};

} // namespace
