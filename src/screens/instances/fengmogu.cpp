// An instance whose experience is banked. The player claims it at the instance's NPC.
#include "core/scene_func.h"
#include "core/task_func.h"
#include "logic/activity/instance_rewards.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/event_counter.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/store.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using HeroData::getProp;

// Offers entry to the instance or, once experience is banked, the ways to claim it, and shows the
// result after a run. The dialog has two layouts, and build discards the current one and loads the
// fitting one whenever the level, VIP level, event data or an answer changes. Claims run from
// offer through choose and claim to operate, which sends the request. During the guided first run
// fixed amounts replace the banked ones, and the claim is made without a question.
constexpr int guidedQuest = 1010, topStar = 5, options = std::ssize(valleyClaims);
constexpr int oneKeyQuestion = 136, paidQuestion = 121;
// guidedExp is the amount of option 1 in the guided run. fullExp is the total from which the shown
// loss is worked out.
constexpr std::int64_t guidedExp = 1750000, fullExp = 30000000;

// The guided first run shows fixed figures.
bool isFirstTime() {
    // Both conditions must hold: entry 1 is still unclaimed and the main quest is the guided one.
    // The fixed figures end as soon as either changes.
    return !isClaimed(getProp(attr_player_first_lib), 1) &&
           g_get_questid_by_line(QuestProp::line_Main) == guidedQuest;
}

// Options count from 1. In the guided run option 1 gives 1750000 and option 2 gives 3500000;
// otherwise the banked amount is multiplied by the option's factor.
std::int64_t expOf(int option) {
    if (isFirstTime() && option <= 2) return guidedExp * option;
    return getProp(attr_jyfb_exp) * valleyClaims[option - 1].factor;
}

// Names no buttons of its own, since build loads them with each page and connects them there.
const EntryDialog valley{.screen = {"FengMoGuPanel", nullptr, ""},
                         .buttons = {},
                         .closeButton = nullptr,
                         .travelEvent = "msg_change",
                         .travelSource = "HandleMessageMapTransferNotify"};

// Lets the player enter or, while experience is banked, claim it in one of several ways.
class FengMoGuPanel final : public EntryDialogPanel {
public:
    explicit FengMoGuPanel(const OpenArgs& open) : EntryDialogPanel(open, valley) {
        build();
        // The rebuild removes the page and its buttons, so it goes through afterTouch instead of
        // running at once.
        follow(*this, roleLevelWeight, [this] { afterTouch(*this, [this] { build(); }); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::jyfb_op || function == FuncProp::get_eventdata) build();
    }

    void onEvent(const Event& event) override {
        // The base class comes first, as it is the one given the travel event in valley.
        EntryDialogPanel::onEvent(event);
        if (changesProperty(event, attr_vip_level) || isSyncOf(event, EID::jyfb)) build();
    }

private:
    // The answer reaches onAnswer, which rebuilds the page with the current counter.
    void onOpened() override { g_send_func_msg(FuncProp::get_eventdata, EID::jyfb); }

    void build() {
        constexpr int pageTag = 999;
        // The old page must go first, or the lookups by name could find its widgets instead of the
        // new ones. If loading then fails, no page is shown.
        if (Node* last = childByTag(pageTag)) last->remove();
        const bool isBanked = getProp(attr_jyfb_exp) > 0;
        NodePtr loaded = loadWidget(isBanked ? "FengMoGuPanel2" : "FengMoGuPanel1");
        if (!loaded) return;
        const Node& page = addChild(std::move(loaded), 0, pageTag);
        // A question that is still open has a button with the same name.
        find<Button>("Button_Close", &page).onTap([this] { leave(); });
        if (isBanked)
            showClaims();
        else
            showEntry();
    }

    void showEntry() {
        // The allowance is kept under fyzd but the used runs under jyfb: 3 allowed and 1 used
        // leave 2. At 0 both buttons are disabled.
        const std::int64_t left = get_activity_data_x(EID::fyzd) - eventCounter(EID::jyfb).x;
        find<Label>("Label_RemainCnt").setText(format("%d次", left));
        showStars(getProp(attr_jyfb_star));
        Button &go = find<Button>("Button_Go"), &oneKey = find<Button>("Button_onekey");
        go.setEnabled(left > 0);
        oneKey.setEnabled(left > 0);
        go.onTap([this] { joinEvent(EID::jyfb)(*this); });
        oneKey.onTap([this] {
            // Keeps the question from opening while an operation is unanswered. operate checks
            // again after the yes.
            if (isPending(FuncProp::jyfb_op)) return;
            openFloatPanel(*this, oneKeyQuestion, onYes([] { operate(ValleyRequest::OneKey); }));
        });
    }

    void showStars(std::int64_t stars) {
        for (int star = 1; star <= topStar; ++star)
            find<Image>(format("Image_star%d", star)).setVisible(star <= stars);
        find<Panel>("Panel_2").setVisible(stars < topStar);
        // Describes the next star: with 2 stars row 3 is read. At 5 the row stays 5 and Panel_2,
        // hidden above, has nothing left to announce.
        const Value next = gdJYFBMapStarInfo[std::min<std::int64_t>(stars + 1, topStar)];
        find<Label>("Label_32").setNumber(stars);
        showNeed(find<Label>("Label_23"), getProp(attr_jyfb_cnt), next["cnt"].num());

        const std::int64_t level = next["needLevel"].num(), rebirths = next["needReborn"].num();
        // A level requirement takes precedence over one for rebirths. With neither, the label
        // keeps its text.
        if (level <= 0 && rebirths <= 0) return;
        Label& needs = find<Label>("Label_21");
        needs.setText(level > 0 ? format("%d级", level) : format("%d转", rebirths));
        needs.setColour(level > 0 ? needColour(HeroData::getLevel(), level)
                                  : needColour(roleRebirths(), rebirths));
    }

    void showClaims() {
        const std::int64_t vip = ownVipLevel();
        // The number of options open to this VIP level. The lower bound of 1 keeps the first
        // option available even if the table gives 0.
        const std::int64_t allowance = std::clamp<std::int64_t>(gdVIP[vip]["shilianexp"].num(), 1, options);
        find<Label>("Label_GetExp").setNumber(expOf(1));
        // The loss is what is missing from the full amount: 12000000 banked shows 18000000. It
        // does not go below 0, and the guided run shows 0.
        find<Label>("Label_LoseExp")
            .setNumber(isFirstTime() ? 0 : std::max<std::int64_t>(fullExp - expOf(1), 0));
        // Label numbers and VIP levels differ: the third title is coloured against level 4 and the
        // fourth against level 6.
        int title = 0;
        for (const int level : {1, 2, 4, 6})
            find<Label>(format("Label_Title_VIP%d", ++title)).setColour(needColour(vip, level));
        for (int option = 1; option <= options; ++option) offer(option, option <= allowance);
        if (!isFirstTime() || allowance < options) return;
        addScaledEffect(find<Button>("Button_Submit6"), Effect::buttonHighlight, 0.5f, 0.7f);
    }

    // A refused option stays tappable: it tells the player the VIP level is too low and opens the
    // VIP screen.
    void offer(int option, bool isAllowed) {
        find<Label>(format("Label_Exp%d", option)).setNumber(expOf(option));
        find<Button>(format("Button_Submit%d", option)).onTap([=, this] {
            if (isAllowed) return choose(option);
            g_client_errorcode_notify_with_str("VIP等级不足");
            openScreen("VIPTopPanel");
        });
        // During the guided quest just the first two options remain visible, whether or not the
        // first-run entry is already claimed.
        if (option <= 2 || getMainLineQuest().id != guidedQuest) return;
        for (const char* widget : {"Button_Submit%d", "Label_Exp_Title%d", "Label_Exp%d"})
            find<Widget>(format(widget, option)).setVisible(false);
    }

    // Option 1, and any option in the guided run, is claimed without a question. The others name
    // their price first, and a no brings back the main interface.
    void choose(int option) {
        if (isPending(FuncProp::jyfb_op)) return;
        if (option == 1 || isFirstTime()) {
            claim(option, true);
            return leave();
        }
        const ValleyClaim& paid = valleyClaims[option - 1];
        // paid refers to an entry of the valleyClaims table, not to a local object, so the
        // reference still holds when the answer comes.
        const auto answered = [this, option, &paid](bool confirmed) {
            if (!confirmed) return showMainInterface();
            claim(option, ownIngots() >= paid.gold);
            after(0.1, [this] { leave(); });
        };
        openFloatPanel(*this, paidQuestion, answered, {paid.gold, paid.word});
    }

    // canPay decides about the effect alone; the request is sent either way. The amount is read
    // before sending, while the experience is still banked.
    void claim(int option, bool canPay) {
        if (const std::int64_t exp = expOf(option); canPay && exp > 0) openScreen("RecycleEffectPanel", exp);
        operate(ValleyRequest::Claim, option);
    }

    // Finishing at once and each of the claims use up the same run.
    static void operate(int operation, int option = 0) {
        sendUnlessPending(FuncProp::jyfb_op, functionRequest(FuncProp::jyfb_op, operation, option));
    }
};

// The result of a run.
class FengmoguReward final : public Screen {
public:
    explicit FengmoguReward(const OpenArgs& open) : Screen(open) {
        // Every map other than fyzd takes its waves from the second table.
        const Value waves =
            SceneFunc::getCurrentMapID() == MapID::fyzd ? gdFMGMapInfo.value() : gdYXFMGMapInfo.value();
        // The shown experience is capped by the total of the waves: 900 earned against a total of
        // 800 shows 800.
        find<Label>("Label_exp").setNumber(std::min(getProp(attr_tafang_exp), expOfWaves(waves, "exp")));
        find<Label>("Label_num").setNumber(cb_get_scene_prop(SceneProp::tafang_kill_monster_cnt).num());
        find<Label>("Label_monster").setNumber(cb_get_scene_prop(SceneProp::tafang_lose_monster_cnt).num());
        find<Label>("Label_loseexp").setNumber(cb_get_scene_prop(SceneProp::tafang_lose_exp).num());

        // A normal run marks the experience quest line as being done before returning to the map.
        // The guided run skips this and sends a guide message below.
        const bool isGuided = storedSceneID() == MapID::yxfyzd;
        find<Button>("Button_15").onTap([isGuided] {
            if (!isGuided) {
                CommonFunc::setCurrentDoingTaskForLua(QuestProp::line_Exp);
                CommonFunc::setQuestDoingForLua(true);
            }
            SceneFunc::backToNormalMap();
        });
        if (isGuided) uiMessage("guidToClickReciveFengMoGuReward");
    }

private:
    // Takes down the guide together with the screen, so its pointer does not outlive the button it
    // belongs to.
    void onClosed() override {
        gdvorlen::clear_module("guide");
        g_dispatcherEvent("lgc_guide", "vlguide", "GuidePanel", {"hide"});
    }
};

const ScreenOf<FengMoGuPanel> dialog{valley.screen};
const ScreenOf<FengmoguReward> result{"FengmoguReward"};

} // namespace
