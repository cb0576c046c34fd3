// The cross maze: the dialog of its reward, and the buttons that lead to a level's portals.
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/state/shared_state.h"
#include "logic/world/scene_props.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/effect.h"
#include "screens/parts/news.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

const EntryDialog reward{.screen = "ShiZiMiGongenterTips",
                         .buttons = {{"Button_down2", askNpc(0, 1)}, {"Button_down1", enterByNpc(0, 2)}},
                         .showsMain = true};

// The second button works only after the reward has been claimed.
class MazeReward final : public EntryDialogPanel {
public:
    explicit MazeReward(const OpenArgs& open) : EntryDialogPanel(open, reward) { showState(); }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", counterChanged)) showState();
    }

private:
    void showState() {
        const bool taken = eventCounter(EID::skmg).y > 0;
        Button &claim = find<Button>("Button_down2"), &next = find<Button>("Button_down1");
        setUsableWithPicture(next, taken);
        if (!taken) return;
        setUsable(claim, false);
    }
};

// The portal through which the player has left this level before. 0 if the record of this level, or of a
// lower one, is missing.
int portalTaken(std::int64_t level) {
    const std::map<int, int>& record = sharedState->tSzmgEnterPortal.portals;
    for (int known = 1; record.contains(known); ++known)
        if (known == level) return record.at(known);
    return 0;
}

class MazePortals final : public Screen {
public:
    explicit MazePortals(const OpenArgs& open) : Screen(open) {
        constexpr int buttons = 4;
        const int map = SceneFunc::getCurrentMapID();
        const int taken = portalTaken(gdMaps[storedSceneID()]["sp_datax"].num());
        for (int k = 1; k <= buttons; ++k) {
            const Value portal = gdMaps[map]["portals"][k];
            Button& button = find<Button>(format("Button_%d", k));
            button.setEnabled(portal.isTable());
            button.onTap(
                [=] { SceneFunc::AutoMoveToMapPos(map, portal["srcx"].num(), portal["srcy"].num(), 0); });
            if (k == taken) addEffect(button, Effect::mazeDoorTaken);
        }
    }
};

const ScreenOf<MazeReward> dialog{reward.screen};
const ScreenOf<MazePortals> portals{"Szmgautopath"};

} // namespace
