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
#include "screens/parts/news.h"

namespace {

constexpr int secondsForOre = 6;

struct Ore {
    int item;
    const char* label;
    std::int64_t coins;
};
constexpr Ore ores[] = {{51001, "Label_black", 0},   {51003, "Label_copper", 500},
                        {51004, "Label_iron", 1000}, {51005, "Label_silver", 2000},
                        {51006, "Label_gold", 5000}, {51007, "Label_diamond", 10000}};

int emptyCells() {
    int count = 0;
    while (BagOperator::getEmptyPosition(ItemProp::Player_Bag_Start, count + 1)) ++count;
    return count;
}

// Stays open for as long as the player digs.
class DigminePanel final : public Screen {
public:
    explicit DigminePanel(const OpenArgs& open) : Screen(open) {
        fill();
        follow(
            *this, [] { return std::pair(tripleTimes(), HeroData::getProp(EntityProp::attr_bagslot)); },
            [this] { fill(); });
        find<Button>("Button_buy").onTap([] {
            sendOnce(functionRequest(FuncProp::buy_mine_triple_times),
                     {Outcome::answer(), Outcome::event("msg_change", bought)});
        });
        find<Button>("Button_131_0").onTap(g_sell_mineral);
        closeOnTap("Button_2_0");
        every(1, [this, passed = Stopwatch()] {
            find<Label>("Label_time").setText(clockText(passed.seconds()));
            if (AnimElement::getActState() != AnimElement::gathering) close();
        });
        openScreen("activitybarpanel", secondsForOre);
    }

    void onEvent(const Event& event) override {
        if ((event.is("ui_notify", "MsgItemOperationNotify") && hasSucceeded(event)) ||
            changesItemCount(event))
            fill();
    }

private:
    static constexpr char bought[] = "HandleMessageDigmineBuyResponse";

    static std::int64_t tripleTimes() { return HeroData::getProp(EntityProp::attr_mine_triple_times); }

    void onClosed() override { showMainInterface(); }

    void fill() {
        std::int64_t worth = 0;
        for (const Ore& ore : ores) {
            const int count = CommonFunc::getItemCount(ore.item);
            find<Label>(ore.label).setNumber(count);
            worth += count * ore.coins;
        }
        find<Label>("Label_jinbi").setNumber(worth);
        find<Label>("Label_number").setNumber(tripleTimes());
        find<Label>("Label_bag").setNumber(emptyCells());
    }
};

const ScreenOf<DigminePanel> registered{"DigminePanel"};

} // namespace
