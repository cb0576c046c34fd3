// Takes the player to the island on the cross-server, and home again.
#include "core/common_func.h"
#include "core/cross_server.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/network.h"
#include "logic/state/record_lists.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"
#include "screens/parts/tips_panel.h"

using namespace EntityProp;

namespace {

// On closedMap, whyNotToGo() refuses the crossing.
constexpr int helpRow = 137, closedMap = 260;
constexpr char coolsDown[] = "error_CrossServerIsCoolDown";

// The property holds the world time from which crossing is allowed again. With 1000 stored, the
// role still waits at 999 and may go at 1000.
bool isCoolingDown() { return HeroData::getProp(attr_enter_cross_next_tm) > CommonFunc::getWorldTime(); }
void clearChat() { g_dispatcherEvent("msg_finish", "g_toclearchatInfo", "", {0, 0, 0, 0, 0}); }

// Returns the key of the first obstacle, or nullptr if the way is free. The order decides which
// notice the player sees: a role that is both in the wrong area and cooling down is told about the
// area.
const char* whyNotToGo() {
    if (SceneFunc::getCurrentMapID() == closedMap || HeroData::getProp(attr_event_in) > 0)
        return "error_CrossServerInWrongArea";
    if (isCoolingDown()) return coolsDown;
    return HeroData::getProp(attr_market_state) == 1 ? "error_CrossServerIsMarketing" : nullptr;
}

class CangQiongDaoPanel final : public Screen {
public:
    explicit CangQiongDaoPanel(const OpenArgs& open) : Screen(open) {
        playWindowSounds();
        auto &go = find<Button>("Button_cangqiong"), &leave = find<Button>("Button_cangqiong_0");
        // One of the two buttons is enabled, depending on the server the role is on when the panel
        // opens.
        go.setEnabled(!isOnCrossServer());
        leave.setEnabled(isOnCrossServer());
        go.onTap([this] { setOff(); });
        leave.onTap(goHome);
        offerHelp(find<Button>("btn_info"), *this, helpRow);
        closeOnTap("Button_exit");
        closeOnTap(layout());
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageLeaveCrossResponse")) close();
    }

private:
    void onClosed() override { showMainInterface(); }

    void setOff() {
        if (const char* refusal = whyNotToGo()) return g_client_errorcode_notify(refusal);
        // From here on the loading screen must open, because its onClosed() is what clears this
        // flag. A refusal therefore has to return before this line.
        sharedState->isLoadingCrossServer = true;
        if (HeroData::getProp(attr_team_id) > 0) sendRequest(Message(Network::MsgTeamQuitRequest));
        clearChat();
        g_qmgb_donate_record_clear();
        g_qmgb_accept_record_clear();
        sendRequest(Message(Network::MsgGetCrossInfoReq).int64(HeroData::getPID()));
        openScreen("CangQiongDaoLoadingPanel");
        close();
    }

    // The way home checks the cooldown but none of the other obstacles. The panel stays open after
    // the tap until the answer to the departure arrives in onEvent().
    static void goHome() {
        if (isCoolingDown()) return g_client_errorcode_notify(coolsDown);
        clearChat();
        CommonFunc::LeaveCrossServer();
    }
};

class CangQiongDaoLoadingPanel final : public Screen {
public:
    explicit CangQiongDaoLoadingPanel(const OpenArgs& open) : Screen(open) {
        playWindowSounds();
        find<Label>("Label_5").setText(isOnCrossServer() ? "正在离开苍穹岛" : "正在前往苍穹岛");
        every(0.1, [&spinner = find<Image>("Image_96")] { spinner.setRotation(spinner.rotation() + 2); });
    }

    void onEvent(const Event& event) override {
        // Success leaves the screen up for two more seconds after the world data has arrived,
        // while a failure closes it at once. Both end in onClosed().
        if (event.is("msg_finish", "HandleMessageSyncWorldDataListNotify")) after(2, [this] { close(); });
        if (event.is("msg_finish", "HandleMessageGetCrossInfoFailed")) close();
    }

private:
    // By now the role has arrived, or stays where it is.
    void onClosed() override { sharedState->isLoadingCrossServer = false; }
};

const ScreenOf<CangQiongDaoPanel> island{"CangQiongDaoPanel"};
const ScreenOf<CangQiongDaoLoadingPanel> loading{"CangQiongDaoLoadingPanel"};

} // namespace
