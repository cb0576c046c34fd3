#pragma once

#include "value/value.h"

// The status text of an activity is sent to the core as a series of "lua_change" events. Value 1 of each
// event is its step.
namespace StatusText {
inline constexpr const char *event = "lua_change", *source = "activity_build_activity_state";

enum Step { start = 1, add, stop, addSpriteID };
enum class Ink { white, green, yellow, red, orange };
enum TimeLabel { noTime = 0, countDown = 1, occupationTime = 4 }; // what the core shows after a block

struct Segment {
    Value text; // a string or a number
    Ink ink;
    int size = 16;
    Value state{};
};
using Block = std::vector<Segment>;

void send(const Block& block, TimeLabel time = noTime);
} // namespace StatusText
