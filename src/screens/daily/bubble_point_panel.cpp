#include "core/enums.h"
#include "logic/runtime/screen.h"
#include "value/run.h"

namespace {

Run<Value> g_paodianredbagid; // the last packet whose page was opened

// Shown on the map of the bubble-point activity: has a button for the rankings, and opens a page for
// each new red packet.
class ActivityPaodianPanel final : public Screen {
public:
    explicit ActivityPaodianPanel(const OpenArgs& open) : Screen(open) {
        find<Button>("Button_1").onTap([] { openScreen("RegalMainPanel"); });
    }

    void onNotification(int function, const Event& event) override {
        const Value &sender = event.value(2), &packet = event.value(3);
        if (function != FuncProp::pd_red_begin || packet == *g_paodianredbagid) return;
        openScreen("PaodianRedBagPanel", packet, sender, event.value(4), event.value(5));
        *g_paodianredbagid = packet;
    }
};

const ScreenOf<ActivityPaodianPanel> registered{"ActivityPaodianPanel"};

} // namespace
