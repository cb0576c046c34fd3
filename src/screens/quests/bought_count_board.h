#pragma once

#include "logic/quests/quest_lines.h"
#include "screens/quests/quest_board.h"

// A board with a limited number of quests per day, of which the player can buy more. The rewards are on the
// left. The right half has the task button or, once the quest is finished, three ways to hand it in.
class BoughtCountBoard : public QuestBoard {
protected:
    struct Kind {
        int line;
        std::int64_t leastBuyLimit;
        const char *taskHalf, *handInHalf; // layouts
        const char* caption;               // the label in the task button
    };
    enum class Task { Accept, Travel, Buy };

    BoughtCountBoard(const OpenArgs& open, const Kind& kind) : QuestBoard(open, kind.line), kind(kind) {}

    void start(); // draws the board and keeps it up to date
    void redraw();
    void showRewardCells();
    void offer(Task task);
    void showCounts(bool ofPurchases);
    bool buy(); // false while the last purchase is unanswered

    Value rewardRow() const;
    std::int64_t purchasesLeft() const;

    virtual Quest readQuest() = 0;
    virtual void showRewards() = 0;
    virtual void fillTaskHalf() = 0;
    virtual void showTask() = 0; // in the task half
    virtual void onTask(Task task) = 0;
    virtual void onHandIn(int times) { handIn(times); }

    Quest quest;

private:
    bool isFinished() const;
    void buildHalf();

    const Kind kind;
    Task offered = Task::Accept;
    NodeRef<Widget> half;
    bool handsIn = false;   // which half it is
    bool isStarted = false; // false until the board has been drawn for the first time
};
