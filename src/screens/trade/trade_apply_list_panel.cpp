/*
 * Turns the stored trade requests into one reply. fillList() runs fill() for the rows, which sets
 * targeteid, and its last callback calls answer(), which sends the reply and closes the screen.
 * Closing by any way clears the stored requests.
 */
#include "logic/items/trade_requests.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/row_selection.h"

namespace {

enum TradeState { Trade_Agree = 1, Trade_Refuse = 2 };

// Lists the players who ask for a trade, but is never visible. Once its rows are filled, it accepts the first
// request and drops the others.
class TradeApplyListPanel final : public Screen {
public:
    explicit TradeApplyListPanel(const OpenArgs& open) : Screen(open) {
        closeOnTap("Button_Close");
        find<Button>("Button_Confirm").onTap([this] { answer(Trade_Agree); });
        find<Button>("Button_Refuse").onTap([this] { answer(Trade_Refuse); });
        fillList(
            find<ListView>("ListView_Text"), g_trade_request_data_size(),
            [this](Widget& row, int number) { fill(row, number); }, [this] { answer(Trade_Agree); });
        setVisible(false);
    }

private:
    void fill(Widget& row, int number) {
        const TradeRequest request = g_trade_request_data_get(number);
        if (!request.targetname.empty()) find<Label>("Label_Name", &row).setText(request.targetname);
        selection.offer(row, [this, entity = request.targeteid] { targeteid = entity; });
        if (number > 1) return;
        selection.select(row);
        // Set here directly, so that answer() does not depend on select() running the callback
        // given to offer().
        targeteid = request.targeteid;
    }

    // targeteid is 0 as long as no row has set it. Then no reply is sent and the screen just
    // closes.
    void answer(TradeState state) {
        if (targeteid)
            sendRequest(Message(Network::MsgItemTradeOperationReply).int32(targeteid).int32(state));
        close();
    }

    void onClosed() override { g_trade_request_data_clear(); }

    RowSelection selection{"Image_Flag"};
    std::int32_t targeteid = 0;
};

const ScreenOf<TradeApplyListPanel> registered{"TradeApplyListPanel"};

} // namespace
