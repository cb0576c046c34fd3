#pragma once

#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"

// The board of an NPC where the player accepts and hands in the quests of one line.
class QuestBoard : public Screen {
protected:
    QuestBoard(const OpenArgs& open, int line);

    struct Quest {
        std::int64_t id = 0, state = 0;
        std::int64_t reward = 0; // a row of gdReward
    };
    Quest questOnLine() const;

    // The sources of the answers, which come as "msg_finish" with their result.
    static constexpr char handedIn[] = "HandleMessageQuestSubmitResponse",
                          finishedQuickly[] = "HandleMessageQuestQuickFinishResponse";

    // Calls `redraw` when the quest, the counts of the day, or the player's level or VIP level have changed.
    void followQuest(Callback redraw);

    void accept(std::int64_t quest) const;
    void travelTo(std::int64_t quest) const;

    // Both of these end the quest. They do nothing while a request to end it is pending.
    void handIn(int times) const;
    void finishQuickly() const;
    bool isEnding() const { return isPending(endings()); }

    static void showCounted(Widget& cell, std::int64_t item, bool bound, const std::string& count);
    static void refuseForLevel();

    const int line;

private:
    RequestKind endings() const;
    void end(const Message& request, const char* answer) const;
};
