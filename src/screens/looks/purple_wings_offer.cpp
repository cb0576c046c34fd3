// Offers the purple wings when the player has got the first wings.
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "screens/looks/own_wings.h"
#include "screens/parts/effect.h"
#include "screens/parts/still_model.h"

namespace {

// Shows a still picture of the wings of level 3, with a button that leads to the offer. A touch
// outside, on the layout or on the close button dismisses it.
class ZiWingJJPanel final : public Screen {
public:
    explicit ZiWingJJPanel(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside();
        closeOnTap(layout());
        closeOnTap("Button_Close_0_0");
        auto& go = find<Button>("btn_mssj");
        addButtonGlow(go, 1.25f, 1.05f);
        go.onTap([this] { goToOffer(); });
        showStill(find<Image>("Image_50"), "wings", OwnWings::modelAt(3));
        // For an unknown job the label keeps the number from the layout.
        if (const int job = HeroData::getJob(); isJob(job))
            find<DigitLabel>("AtlasLabel_53").setNumber(job == 1 ? 2205 : 2193);
    }

private:
    void goToOffer() {
        sharedState->g_is_need_turn_to_tehui_shengyu = true;
        const Value pages = gdOpenServerTime["panelstr"];
        // Looks for the page by its panel name, because its key depends on the table. The last
        // match wins, and without one the tab stays 0.
        Value tab = 0;
        for (const Key& key : pages.keys())
            if (pages[key].isText("OS_tehuiPanel")) tab = key;
        openScreen("OS_meiriPanel", 0, tab);
        close();
    }
};

const ScreenOf<ZiWingJJPanel> registered{"ZiWingJJPanel"};

} // namespace
