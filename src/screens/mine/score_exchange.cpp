/*
 * Trades the mine score through a table of buttons, each of which stands for a row of the exchange
 * table and a number of times. A tap goes to trade, which turns the button's entry into one
 * request. Nothing is deducted here: the score label follows the player's property and changes
 * when that does.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/follow.h"

namespace {

// The value of all is a marker and not a number of times. trade puts the affordable number in its
// place.
constexpr int coinRow = 1, stoneRow = 2, all = 0;

struct Exchange {
    const char* button;
    int row, times;
};
constexpr Exchange exchanges[] = {
    {"Button_YB_0_0_0_0_1_0", stoneRow, 1},     {"Button_YB_0_0_0_0_1_0_0", stoneRow, 10},
    {"Button_YB_0_0_0_0_1_0_1", stoneRow, all}, {"Button_YB_0_0_0_0_1_0_2", coinRow, 1},
    {"Button_YB_0_0_0_0_1_0_3", coinRow, 10},   {"Button_YB_0_0_0_0_1_0_4", coinRow, all}};

// Exchanges the score from the mine for stones and coins.
class KuangDongPanel final : public Screen {
public:
    explicit KuangDongPanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        closeOnTap("Button_Close_0");
        find<Button>("Button_YB_0_0_0_0_1_0_2_0").onTap([] { sendOnce(FuncProp::mine_stone_exchange); });
        for (const Exchange& exchange : exchanges)
            find<Button>(exchange.button).onTap([&exchange] { trade(exchange); });
        followNumber(find<Label>("Label_Score"), score);
    }

private:
    void onClosed() override { showMainInterface(); }

    static std::int64_t score() { return HeroData::getProp(EntityProp::attr_mine_score); }

    // With a score of 1050 and a price of 200, the button for all asks for 1050 / 200 = 5
    // exchanges, and 50 is left over. A price of 0 or less gives 0 and avoids a division by zero.
    // The score is read at the tap, so it is as fresh as the property. If the table row has no id,
    // the row's own number is sent.
    static void trade(const Exchange& exchange) {
        const Value row = gdMineScoreExchange[exchange.row];
        const std::int64_t price = row["needScore"].num(), affordable = price > 0 ? score() / price : 0;
        // One exchange at a time, because the score is out of date until the answer arrives.
        sendUnlessPending(FuncProp::mine_score_exchange,
                          functionRequest(FuncProp::mine_score_exchange,
                                          row["id"] ? row["id"].num() : exchange.row,
                                          exchange.times == all ? affordable : exchange.times));
    }
};

const ScreenOf<KuangDongPanel> registered{"KuangDongPanel"};

} // namespace
