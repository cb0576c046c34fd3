/*
 * Draws the parts that boards with purchasable quests share and leaves the rest to virtual
 * methods. A derived constructor calls start(), which draws once and then redraws on quest
 * changes. Each redraw reads the quest, shows the rewards and swaps the right half only when the
 * quest becomes finished or stops being so. In the task half, showTask() of the derived board
 * picks the button's task through offer().
 */
#include "screens/quests/bought_count_board.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/runtime/requests.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/numbered.h"
#include "screens/parts/rest.h"
#include "screens/parts/usable.h"

#include <utility>

Value BoughtCountBoard::rewardRow() const { return gdReward[quest.reward]; }

std::int64_t BoughtCountBoard::purchasesLeft() const {
    // With a limit of 5 and 2 bought, 3 are left. A limit of 0 means no limit and makes this 0 or
    // less, so offer() checks for it separately.
    return questBuyLimit(kind.leastBuyLimit) - questCounts(line).bought;
}

void BoughtCountBoard::showRewardCells() {
    int number = 0;
    for (const Value& reward : rewardRow()["basereward"].list())
        if (auto* cell = numbered<Widget>(layout(), "Image_Icon%d", ++number))
            showItem(*cell, {reward["type"].num(), 1});
}

void BoughtCountBoard::start() {
    redraw();
    // Set after the first drawing, so that the buttons are not put to rest when the board opens.
    isStarted = true;
    followQuest([this] { redraw(); });
}

void BoughtCountBoard::redraw() {
    // Comes first, because the reward row and isFinished() depend on it.
    quest = readQuest();
    showRewards();
    if (!half || handsIn != isFinished()) buildHalf();
    if (half && !handsIn) showTask();
}

bool BoughtCountBoard::isFinished() const { return quest.id > 0 && quest.state == QuestProp::state_Finished; }

void BoughtCountBoard::buildHalf() {
    if (half) half->remove();
    handsIn = isFinished();
    std::unique_ptr<Widget> widgets = loadWidget(handsIn ? kind.handInHalf : kind.taskHalf);
    if (!widgets) return;
    half = static_cast<Widget&>(layout().addChild(std::move(widgets)));
    if (handsIn) {
        for (int times = 1; times <= 3; ++times)
            find<Button>(format("Button_Times%d", times)).onTap([this, times] {
                if (!isEnding()) onHandIn(times);
            });
    } else {
        // The new button starts from this state, so a following offer(Task::Buy) counts as a
        // change and rests the button.
        offered = Task::Accept;
        find<Button>("Button_Task").onTap([this] { onTask(offered); });
        fillTaskHalf();
    }
    // The player may be tapping on the other half. That would now pay for a higher reward or refresh the
    // stars.
    if (isStarted) letRest(*half, handsIn ? 1 : 0.5);
}

void BoughtCountBoard::offer(Task task) {
    auto& button = find<Button>("Button_Task");
    // The player may be tapping to accept the next quest. That would now buy one without a question.
    if (std::exchange(offered, task) != task && task == Task::Buy && isStarted) letRest(button, 1);
    find<Label>(kind.caption, &button)
        .setText(task == Task::Accept   ? "接受任务"
                 : task == Task::Travel ? "前往任务"
                                        : "购买任务");
    // If there is no limit, the button stays usable and the server refuses.
    const bool soldOut = task == Task::Buy && purchasesLeft() <= 0 && questBuyLimit(kind.leastBuyLimit) != 0;
    setUsable(button, !soldOut);
}

void BoughtCountBoard::showCounts(bool ofPurchases) {
    find<Label>("Label_CntTitle").setText(ofPurchases ? "今日可购买次数:" : "今日剩余任务次数:");
    find<Label>("Label_BuyCount").setNumber(ofPurchases ? purchasesLeft() : questCounts(line).left());
}

bool BoughtCountBoard::buy() { return sendOnce(Message(Network::MsgQuestBuyCountRequest).int16(line)); }
