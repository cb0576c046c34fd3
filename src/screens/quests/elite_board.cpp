/*
 * Builds the elite quest board on BoughtCountBoard, which calls the overrides here as it redraws.
 * readQuest() supplies the quest, showRewards() fills the cells and counts, and showTask() turns
 * the quest's state and the daily counts into a task for the button. onTask() then carries out the
 * task that was last offered.
 */
#include "core/gd_game.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_data.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/numbered.h"
#include "screens/quests/bought_count_board.h"

using namespace QuestProp;

namespace {

constexpr int levelTooLow = -1; // comes instead of a quest's id
constexpr int usualReward = 101;

void openTalents() {
    if (!gdGame::getHeroFunctionIsOpen("hero_tian_fu")) return uiNotify("", "", notOpenYet);
    // The talents are tab 5 if both earlier features are open. Each closed one moves them a place
    // forward: one closed gives 4, both closed give 3.
    int tab = 5;
    for (const char* before : {"hero_guang_yi", "hero_zhuan_sheng"})
        if (!gdGame::getHeroFunctionIsOpen(before)) --tab;
    openScreen("HeroMainPanel", tab);
}

// Elite quests. Ten of them give an additional reward.
class EliteBoard final : public BoughtCountBoard {
public:
    explicit EliteBoard(const OpenArgs& open)
        : BoughtCountBoard(open,
                           {line_Jingying, 5, "JingYingRightPanel1", "JingYingRightPanel2", "Label_16"}) {
        start();
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageMapSelfEnterNotify")) close();
    }

private:
    Quest readQuest() override {
        Quest own = questOnLine();
        // Without a reward of its own, the quest gets row 101 as long as the line has a first
        // quest, so the board still has rewards to show.
        if (own.reward == 0 && getFirstQuest(line).entry) own.reward = usualReward;
        return own;
    }

    void showRewards() override {
        showRewardCells();
        int number = 0;
        for (const Value& reward : rewardRow()["basereward"].list())
            if (auto* label = numbered<Label>(layout(), "Label_Reward%d", ++number))
                label->setText(reward["count"].text());
    }

    void fillTaskHalf() override {
        find<Button>("Button_Promoted").onTap(openTalents);
        find<Button>("Button_OneKey").onTap([this] { finishQuickly(); });
    }

    void showTask() override {
        auto& extra = find<ListView>("ListView_AdditionReward");
        extra.clear();
        for (const Value& reward : rewardRow()["finalReward"].list())
            showItem(extra.addItem(), {reward["type"].num(), reward["count"].num()});
        const QuestCounts counts = questCounts(line);
        const bool runs = quest.state == state_NotFinished, isOffered = quest.state == state_Available;
        find<Button>("Button_OneKey").setEnabled(runs);
        find<Label>("Label_Desc").setVisible(!isOffered || counts.used >= counts.free);
        // Purchases are counted when no quests are left and the current one is on offer or
        // submitted. Otherwise the label counts the remaining quests.
        showCounts((isOffered || quest.state == state_Submited) && counts.left() <= 0);
        // Clears the texts of the previous redraw; the branches below fill them again where there
        // is a cost.
        showCost("", "");
        if (runs) {
            offer(Task::Travel);
            showCost("一键完成消耗:", "消耗50元宝得3倍奖励");
        } else if (quest.id == levelTooLow || (isOffered && counts.left() > 0)) {
            // A level that is too low also ends up here, so that the tap can explain the refusal
            // in onTask().
            offer(Task::Accept);
        } else if (isOffered) {
            offer(Task::Buy);
            showCost("购买任务消耗:", "消耗98元宝");
        }
    }

    void showCost(const char* title, const char* cost) {
        find<Label>("Label_Title").setText(title);
        find<Label>("Label_Desc").setText(cost);
    }

    void onTask(Task task) override {
        if (task == Task::Travel) return travelTo(quest.id);
        if (task == Task::Buy)
            buy();
        else if (quest.id == levelTooLow)
            uiNotify("", "", Error::NotEnoughLevel);
        else
            accept(quest.id);
    }
};

const ScreenOf<EliteBoard> registered{"JingYingPanel"};

} // namespace
