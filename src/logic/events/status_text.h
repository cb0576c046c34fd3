#pragma once

#include "value/value.h"

// How the layer hands the core the status text of an activity: as "lua_change" events, a step each, with the
// step in value 1.
namespace StatusText {
inline constexpr const char *event = "lua_change", *source = "activity_build_activity_state";

enum Step { start = 1, add, stop, addSpriteID };
enum class Ink { white, green, yellow, red, orange };
enum TimeLabel { noTime = 0, countDown = 1, occupationTime = 4 }; // what the core shows after a block

struct Segment {
    Value text; // or a number
    Ink ink;
    int size = 16;
    Value state{};
};
using Block = std::vector<Segment>;

void send(const Block& block, TimeLabel time = noTime);
} // namespace StatusText
