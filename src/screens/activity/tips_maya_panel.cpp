#include "core/common_func.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"

namespace {

constexpr int scroll = 51018, shopTab = 3;
constexpr std::int64_t coinsForEntry = 2000000;

const EntryDialog maya{.screen = "TipsMayaPanel",
                       .buttons = {},
                       .travelEvent = "msg_change",
                       .travelSource = "HandleMessageMapTransferNotify",
                       .ticket = {"Label_mayanum", scroll}};

// The entry costs a scroll. A player without one can pay in coins, after a question.
class TipsMayaPanel final : public EntryDialogPanel {
public:
    explicit TipsMayaPanel(const OpenArgs& open) : EntryDialogPanel(open, maya) {
        find<Button>("Button_go").onTap([this] { enter(); });
    }

private:
    // The scrolls are counted again at the tap. If the last one has gone meanwhile, the server would take
    // coins without asking.
    void enter() {
        if (isEntering()) return;
        if (CommonFunc::getItemCount(scroll) > 0) return travel();
        if (ownCoins() < coinsForEntry) return openScreen("ShopPanel", shopTab, scroll);
        openFloatPanel(*this, 164, onYes(travel));
    }

    static void travel() { sendEntry(functionRequest(FuncProp::GoToMYGD)); }
};

const ScreenOf<TipsMayaPanel> registered{maya.screen};

} // namespace
