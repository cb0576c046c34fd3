// The window of the player's wings, with a tab to advance and one to refine them.
#include "core/enums.h"
#include "logic/role/growth_checks.h"
#include "screens/looks/own_wings.h"
#include "screens/tabs/tab_screen.h"

namespace {

// The window only switches between the two pages and keeps its tabs current; the requests are sent
// by the pages themselves.
class WingButtonPanel final : public TabScreen {
public:
    explicit WingButtonPanel(const OpenArgs& open) : TabScreen(open) {
        addTab(Advance, find<Button>("Button_jj"));
        addTab(Refine, refine);
        refine.setEnabled(false);
        // An event value of 3 opens the refining page at once, and other values open the advancing
        // page.
        tapped(open.eventValue(3).num() == 3 ? Refine : Advance);
        refresh();
        // The red points are also checked once a second, as they can change without an answer to
        // either request.
        every(1, [this] { refresh(); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::player_upgrade_wings || function == FuncProp::wing_refine_request)
            refresh();
    }

private:
    enum { Advance = 1, Refine };

    void tapped(int tab) override {
        showPage(tab == Advance ? "WingJJPanel" : "WingCuilianPanel");
        light(tab);
    }

    void refresh() {
        // Only switches the tab on: it starts disabled and is not disabled again while the window
        // is open.
        if (OwnWings::level() >= OwnWings::refiningLevel) refine.setEnabled(true);
        showRedPoint(Advance, g_function_guangyi_jihuo() || g_function_guanyi_shengji());
        showRedPoint(Refine, g_function_guangyi_cuilian());
    }

    Button& refine = find<Button>("Button_cl");
};

const ScreenOf<WingButtonPanel> registered{"WingButtonPanel"};

} // namespace
