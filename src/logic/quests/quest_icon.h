#pragma once

#include <cstdint>
#include <string>

// The reward that the quest tracker shows next to a quest. `icon` is "" if there is none.
struct QuestIcon {
    std::string icon;
    std::int64_t item = 0;
    bool isBound = false;
    bool operator==(const QuestIcon&) const = default;
};
QuestIcon g_getQuestIconbyQid(int lineid, int qid);
