#pragma once

#include "core/alive_ghost_func.h"
#include "engine/widget.h"

// The names over the heads of players, monsters and NPCs. The core owns the labels. Whenever it creates or
// refreshes one, it calls the layer to set the text, the colour and what is shown above the name.
enum class GhostType {
    Npc = 500,
    OtherPlayer,
    Monster,
    Dog = 504,
    Plant = 506,
    Pet = 510,
    Tombstone = 514, // of a boss that will be revived
    Companion,
    Self = 999,
};

struct GhostName {
    GhostType type;
    int staticId = 0; // which monster or NPC it is
    std::string name = {};
    int level = 0;
    std::string ownerName = {}; // of a pet, a summoned creature or a companion
    std::int64_t ownerPid = 0;
    int dogSid = 0; // 2 is the second kind of summoned creature
    int nJob = 0;
};

void getAliveGhostNameLabel(Label* label, const AliveGhost& ghost, const GhostName& who);
void setLabelColorByGhostPkState(Label& label, const AliveGhost& ghost);
std::string getAliveGhostTimeToString(std::int64_t reliveTime, std::string_view timeType); // "hms"
