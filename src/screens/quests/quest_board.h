#pragma once

#include "logic/runtime/screen.h"
#include "screens/parts/held_request.h"

// The board at which an NPC gives and takes the quests of a line.
class QuestBoard : public Screen {
protected:
    QuestBoard(const OpenArgs& open, int line);

    struct Quest {
        std::int64_t id = 0, state = 0;
        std::int64_t reward = 0; // a row of gdReward
    };
    Quest questOnLine() const;

    // The sources of the answers, which come as "msg_finish" with their result.
    static constexpr char accepted[] = "HandleMessageQuestAcceptResponse",
                          handedIn[] = "HandleMessageQuestSubmitResponse",
                          finishedQuickly[] = "HandleMessageQuestQuickFinishResponse";
    static bool succeeded(const Event& event, const char* answer);

    void accept(std::int64_t quest) const;
    void finishQuickly() const;
    Message handIn(int times) const;
    void travelTo(std::int64_t quest) const;

    // One hand-in at a time. A core tells of a refused one in either of two ways, and each ends the wait.
    void sendHandIn(int times);
    HeldRequest handingIn{*this};

    static void showCounted(Widget& cell, std::int64_t item, bool bound, const std::string& count);
    static void refuseForLevel();

    const int line;
};
