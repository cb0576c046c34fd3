/*
 * Registers a temple's entry dialog. The table describes the entry button and its function request
 * for the base panel to handle, while the constructor adds a second button that opens the VIP
 * screen.
 */
#include "screens/activity/entry_dialog.h"

namespace {

const EntryDialog lordTemple{.screen = "TipsLinZhuShenDianPanel",
                             .buttons = {{"Button_50", {EntryRequest::Function, FuncProp::GoToLZSD}}},
                             .travelEvent = "msg_change",
                             .travelSource = "HandleMessageMapTransferNotify"};

class TipsLinZhuShenDianPanel final : public EntryDialogPanel {
public:
    explicit TipsLinZhuShenDianPanel(const OpenArgs& open) : EntryDialogPanel(open, lordTemple) {
        find<Button>("Button_gz").onTap([] { openScreen("VIPTopPanel"); });
    }
};

const ScreenOf<TipsLinZhuShenDianPanel> registered{lordTemple.screen};

} // namespace
