/*
 * Drives the entry dialog of a temple whose four floors are matched to the role's rebirth count.
 * The rebirth count feeds both the floor buttons and the highlighted level label, and a followed
 * change refreshes the label. The player's choice is kept in the panel and goes out with the entry
 * request when the go button is tapped. A lack of tickets, found before sending or reported in the
 * answer, leads to the shop.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/activity/instances.h"
#include "logic/role/rebirth_level.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"

#include <algorithm>

namespace {

constexpr int ticket = 51035;

const EntryDialog temple{.screen = "zhuanshengshendianPanel",
                         .buttons = {},
                         .travelEvent = "msg_change",
                         .travelSource = "HandleMessageMapTransferNotify",
                         .ticket = {"Label_count", ticket}};

// There is a floor for every two rebirths, but the player can choose any of them.
class RebirthTempleDialog final : public EntryDialogPanel {
public:
    explicit RebirthTempleDialog(const OpenArgs& open) : EntryDialogPanel(open, temple) {
        offerFloors({"Button_1", "Button_2", "Button_3", "Button_4"}, std::max(fittingFloor(), 1),
                    [this](int chosen) { floor = chosen; });
        showFittingFloor();
        follow(*this, fittingFloor, [this] { showFittingFloor(); });
        find<Button>("Button_go").onTap([this] {
            if (isEntering()) return;
            // A role without rebirths skips the ticket check, so its request goes out and the
            // answer decides.
            if (roleRebirths() > 0 && CommonFunc::getItemCount(ticket) <= 0) return openShopForEntry(ticket);
            sendEntry(functionRequest(FuncProp::enter_zssd, floor));
        });
    }

    // The tickets counted at the tap may be gone when the request is handled, so this refusal
    // opens the same shop.
    void onAnswer(int function, int result) override {
        if (function == FuncProp::enter_zssd && result == tooFewTickets) openShopForEntry(ticket);
    }

private:
    // Two rebirths share a floor: 1 and 2 give 1, 3 and 4 give 2, and 7 or more give 4. Without
    // rebirths (0 + 1) / 2 is 0, which the constructor raises to 1 for the buttons.
    static int fittingFloor() { return std::min((roleRebirths() + 1) / 2, 4); } // 0: none

    void showFittingFloor() {
        int band = 0;
        // The band is raised before the comparison, so the labels stand for floors 1 to 4 in this
        // order. A fitting floor of 0 matches none of them.
        for (const char* label : {"Label_level1", "Label_level1_0", "Label_level2", "Label_level3"})
            find<Label>(label).setColour(metColour(++band == fittingFloor()));
    }

    int floor = 1;
};

const ScreenOf<RebirthTempleDialog> registered{temple.screen};

} // namespace
