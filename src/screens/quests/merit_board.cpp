/*
 * Runs the merit board, where stars scale the rewards and can be refreshed for coins before the
 * quest is accepted. BoughtCountBoard drives the redraws through the overrides; the stars are
 * followed as well and update their row and the counts. Automatic refreshing is a repeating timer:
 * a tick asks for a refresh, and the answer decides in starsRefreshed() whether the timer goes on.
 * A quest that starts running, several other buttons and a missing answer end it through
 * stopRefreshing(). Hints for new players are sent along the way as messages.
 */
#include "core/audio_func.h"
#include "logic/client/user_data.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/rest.h"
#include "screens/parts/stars.h"
#include "screens/quests/bought_count_board.h"

#include <utility>

using namespace QuestProp;

namespace {

constexpr int leastLevel = 50, refreshPrice = 10000;
constexpr int stillRefreshing = 19101;
constexpr char tutorialDone[] = "guidToGongXunSign";

bool canPayRefresh() { return ownCoins() >= refreshPrice; }
bool isTooLow() { return HeroData::getLevel() < leastLevel; }
bool hasDoneTutorial() { return savedForRole(tutorialDone).num() != 0; }

void endTutorial() {
    if (hasDoneTutorial()) return;
    saveForRole(tutorialDone, 1);
}

bool isOnMainLine() {
    const std::int64_t quest = getMainLineQuest().id;
    return quest > 0 && g_get_quest_state(quest) != state_Submited;
}

void showHint(const char* hint) {
    uiMessage(hint);
    hideMainInterface();
}
void hideHint() { uiMessage("hideGongXunWeakGuid"); }

// Merit quests. Their stars multiply the rewards. The player can refresh the stars before accepting a quest.
class MeritBoard final : public BoughtCountBoard {
public:
    explicit MeritBoard(const OpenArgs& open)
        : BoughtCountBoard(open, {line_Gongxun, 0, "GongXunRightPanel1", "GongXunRightPanel2", "Label_26"}) {
        start();
        follow(
            *this, [this] { return stars(); },
            [this] {
                showStarRow();
                showRewardCounts();
            });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageDailyQuestRefreshStarResponse"))
            return starsRefreshed(hasSucceeded(event));
        if (event.is("ui_msg", "showGongXunWeakGuid") && needsStarHint())
            after(0.1, [] { showHint("showRefreshStarInGongXun"); });
        const bool wasQuick = event.is("msg_finish", finishedQuickly);
        if (!hasSucceeded(event) || !(wasQuick || event.is("msg_finish", handedIn))) return;
        redraw();
        if (wasQuick) {
            showStarRow();
            // The row starts over at one star. If the next value is 4, showStarRow() then flashes
            // stars 2, 3 and 4 as gained.
            starsShown = 1;
            lightStars(1);
        }
        if (needsStarHint()) showHint("showRefreshStarInGongXun");
    }

    void onNoAnswer(const Message& request) override {
        // Without an answer starsRefreshed() is not called, so the timer has to be stopped here.
        if (RequestKind(Network::MsgDailyQuestRefreshStarRequest).covers(request)) stopRefreshing();
    }

private:
    void onClosed() override { hideHint(); }

    Quest readQuest() override {
        const Quest own = questOnLine();
        // The button that stops the refresh is locked now, or gone.
        if (own.state == state_NotFinished || own.state == state_Finished) stopRefreshing();
        // Below the level, or without a reward, quest 2000 with reward row 2 is shown, but the
        // state stays the player's own.
        return own.reward <= 0 || isTooLow() ? Quest{2000, own.state, 2} : own;
    }

    // The last free quest of the day gives an additional item. Its id is in the field "name".
    void showLastReward() {
        const QuestCounts counts = questCounts(line);
        const Value reward = rewardRow()["finalReward"][1];
        auto& cell = find<Widget>("Image_Icon3");
        // Bought quests are excluded: after a purchase, one quest left no longer counts as the
        // last free one.
        const bool isLast = counts.bought == 0 && counts.left() == 1 && reward;
        cell.setVisible(isLast);
        if (isLast) showCounted(cell, reward["name"].num(), true, reward["count"].text());
    }

    void showRewards() override {
        showRewardCells();
        showLastReward();
        showRewardCounts();
    }

    void showRewardCounts() {
        int number = 0;
        // The table starts at index 0 for one star, so stars() must be at least 1 here.
        for (const Value& reward : rewardRow()["basereward"].list())
            if (auto* label = numbered<Label>(layout(), "Label_Count%d", ++number))
                label->setText(Value(reward["count"].real() * rewardByStars[stars() - 1]).text());
    }

    void fillTaskHalf() override {
        // Each new task half has a new button, so the reference is renewed here. showTask() relies
        // on it.
        refreshButton = find<Button>("Button_Auto");
        refreshButton->onTap([this] {
            if (isTooLow())
                refuseForLevel();
            else
                refreshTapped();
        });
        find<Button>("Button_Promoted").onTap([this] {
            hideHint();
            openScreen("BaoWuoUIPanel", 3);
            stopRefreshing();
        });
        find<Button>("Button_OneKey").onTap([this] {
            if (isEnding()) return;
            endTutorial();
            finishQuickly();
            stopRefreshing();
        });
        showStarRow();
    }

    void showTask() override {
        const bool runs = quest.state == state_NotFinished, isSpent = questCounts(line).left() <= 0;
        find<Button>("Button_OneKey").setEnabled(runs);
        refreshButton->setTouchable(!runs);
        refreshButton->setFocused(runs);
        find<Label>("Label_Desc").setVisible(false);
        showCountsOfDay(isSpent);
        // A running quest comes first, then a day without quests left; only when neither applies
        // is a quest offered for accepting.
        offer(runs ? Task::Travel : isSpent ? Task::Buy : Task::Accept);
        find<Label>("Label_Title").setText(runs ? "一键完成消耗:" : "");
        auto& intro = find<RichText>("Rich_Intro");
        intro.setRuns(
            richRuns(::layout[!runs && isSpent ? "str_achievementDes2" : "str_achievementDes"].text()));
        intro.setVisible(runs || isSpent);
    }

    void showCountsOfDay(bool isSpent) {
        showCounts(isSpent);
        auto& count = find<Label>("Label_BuyCount");
        // At VIP level 0 the count and its title are hidden once the day's quests are used up.
        for (Label* label : {&count, &find<Label>("Label_CntTitle")})
            label->setVisible(!isSpent || ownVipLevel() != 0);
        if (isSpent) count.setColour(metColour(purchasesLeft() != 0));
    }

    void onTask(Task task) override {
        if (task == Task::Accept) return acceptTapped();
        // buy() is false while the last purchase is unanswered; then the tap has no effect and
        // refreshing goes on.
        if (task == Task::Buy && !buy()) return;
        if (task == Task::Travel) travelTo(quest.id);
        stopRefreshing();
        if (task == Task::Travel) AudioFunc::playSound(SoundEffect::transmit);
    }

    void acceptTapped() {
        if (isTooLow()) return refuseForLevel();
        // Refreshing must be stopped first; the tap gives a notice and leaves the timer running.
        if (refreshing) return uiNotify("", "", stillRefreshing);
        hideHint();
        accept(quest.id);
    }

    void onHandIn(int times) override {
        endTutorial();
        hideHint();
        handIn(times);
    }

    bool needsStarHint() const {
        return isOnMainLine() && g_check_gongxun_is_exist() && refreshButton &&
               quest.state != state_NotFinished;
    }

    int stars() const { return meritStars(quest.id); }

    void lightStars(int lit) { showStars(layout(), "Image_Star%d", lit, {"bg_star.png", "bg_star_sel.png"}); }

    void showStarRow() {
        if (!refreshButton) return;
        // On the first drawing both values are equal, so nothing flashes. From 5 stars to 3, stars
        // 4 and 5 flash as lost at once; from 2 to 4, stars 3 and 4 flash as gained one by one.
        const int now = stars(), before = starsShown.value_or(now);
        starsShown = now;
        lightStars(now);
        find<Label>("Label_Star")
            .setText(getLayoutString("common", format("num%d", now)) + getLayoutString("common", "star"));
        // Ends a run that is still going, so that two timers don't flash the row at once.
        stop(flashing);
        for (int star = now + 1; star <= before; ++star) flash(star, Effect::starLost);
        if (now <= before) return;
        flashing = every(0.05, [this, now, star = before]() mutable {
            flash(++star, Effect::starGained);
            if (star >= now) stop(flashing);
        });
    }

    void flash(int star, int effect) {
        if (Node* image = numbered(layout(), "Image_Star%d", star)) addEffect(*image, effect, true);
    }

    void refreshTapped() {
        const std::int64_t left = questCounts(line).left();
        // Comes before the other checks, so a running refresh can be stopped whatever the stars,
        // coins or counts are.
        if (refreshing) return stopRefreshing();
        if (stars() == topMeritStars) return g_client_errorcode_notify_with_str("星级已满");
        if (!canPayRefresh()) return requestStarRefresh(); // the server's refusal says what is missing
        if (left > 0) return startRefreshing();
        if (left == 0) g_client_errorcode_notify_with_str("今日次数已用完");
    }

    // Sends one request at a time. Otherwise those already sent would still cost money after the tenth star.
    void startRefreshing() {
        // The tick may be as short as 0.01, but sendOnce() sends nothing while a request is
        // unanswered, so the answers limit the pace.
        refreshing = every(gdQuests[quest.id]["isguide"] ? 0.01 : 1, [this] { requestStarRefresh(); });
        find<Label>("Label_26", refreshButton.get()).setText("停止");
    }

    void stopRefreshing() {
        // Called from many places, also with no timer running, so it must do nothing then.
        if (!refreshing) return;
        // Empties refreshing as it stops the timer, so the next tap can start a new one instead of
        // stopping.
        stop(*std::exchange(refreshing, std::nullopt));
        if (!refreshButton) return;
        find<Label>("Label_26", refreshButton.get()).setText("自动刷新");
        restAfterRun(*refreshButton);
    }

    void requestStarRefresh() const {
        sendOnce(Message(Network::MsgDailyQuestRefreshStarRequest).int16(line).int16(quest.id));
    }

    void starsRefreshed(bool granted) {
        // The timer goes on after a success if the coins cover another refresh and the stars are
        // below the top. Any other answer stops it.
        if (granted && canPayRefresh() && stars() < topMeritStars) return;
        stopRefreshing();
        if (!hasDoneTutorial() && quest.state == state_Available && isOnMainLine())
            showHint("showContinueToGuidGongXun");
    }

    NodeRef<Button> refreshButton; // empty while the quest can be handed in
    // starsShown is empty until the first drawing. refreshing holds the timer and is empty when
    // none runs.
    std::optional<int> starsShown, refreshing;
    int flashing = 0;
};

const ScreenOf<MeritBoard> registered{"GongXunPanel"};

} // namespace
