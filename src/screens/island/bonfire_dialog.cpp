/*
 * Lets the player accept the bonfire from its NPC or buy it for a price, as long as purchases are
 * left. `bonfire` describes the fixed parts for the shared dialog, and the panel adds what
 * changes: whether the bonfire is accepted and how many purchases remain. It redraws when the
 * event's counter changes.
 */
#include "logic/activity/island.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/questions.h"
#include "screens/parts/usable.h"

using namespace Island;

namespace {

constexpr int buyQuestion = 188;

void buy(EntryDialogPanel& dialog) {
    if (bonfirePurchasesLeft() <= 0) return g_client_errorcode_notify("error_CrossServerBuyCntNotEnough");
    // While a purchase is on its way the question isn't asked again, so a quick second tap can't
    // lead to a second purchase.
    if (isPending({Network::MsgClickNPCFunctionScriptRequest, {bonfireNpc, Buy}})) return;
    askFirst(dialog, buyQuestion, [&dialog] { askNpc(bonfireNpc, Buy)(dialog); }, {bonfirePrice});
}

const EntryDialog bonfire{.screen = "CangqiongFirePanel",
                          .buttons = {{"Button_accept", askNpc(bonfireNpc, Accept)}, {"Button_buy", buy}},
                          .closeButton = "Button_2_0",
                          .icons = {{"Image_icon1", {50213, 1, true}}, {"Image_icon2", {50214, 1, true}}},
                          .closesOnLayout = true};

class CangqiongFirePanel final : public EntryDialogPanel {
public:
    explicit CangqiongFirePanel(const OpenArgs& open) : EntryDialogPanel(open, bonfire) {
        redraw();
        follow(
            *this, [] { return eventCounter(EID::cqsd); }, [this] { redraw(); });
    }

private:
    void redraw() {
        find<Image>("Image_hasget_0").setVisible(isBonfireAccepted());
        find<Button>("Button_accept").setEnabled(!isBonfireAccepted());
        const int left = bonfirePurchasesLeft();
        setUsable(find<Button>("Button_buy"), left > 0);
        showHeld(find<Label>("Label_remaincnt"), left);
    }
};

// Reads `bonfire`, so it has to stay below it: objects in one file are initialised from top to
// bottom.
const ScreenOf<CangqiongFirePanel> registered{bonfire.screen};

} // namespace
