#pragma once

#include "engine/geometry.h"

#include <cstdint>

// The core calls these functions to get the text of a tracker entry. They answer with a series of
// "lua_change" events, one for each step of building the text. The source of an event is one of two channels,
// and value 1 is the step. A line that the tracker doesn't list sends no events.
namespace TrackerText {
inline constexpr char tracker[] = "cb_build_task_desc", refresh[] = "cb_build_appoint_task_desc";
enum Step {
    start = 1,
    addText, // followed by the text, its size and its colour
    stop,    // followed by 1, the quest and its line
    addState
};
enum Ink { white, green, yellow, red, grey, orange };
} // namespace TrackerText

// Of the progress only `y` is used. The functions with "appoint" update an entry, and those with "ex" are for
// lines with runs.
using TrackerBuilder = void(int line, int quest, int state, std::int64_t x, std::int64_t y, std::int64_t z,
                            int index);
TrackerBuilder cb_build_task_desc, cb_build_appoint_task_desc, cb_build_task_desc_ex,
    cb_build_appoint_task_desc_ex;

void cb_build_cangqiong_task_progressbar();
void cb_build_cangqiong_task_special();

namespace tasktips {
Colour get_tasktips_color(int style);
int get_tasktips_fontsize(int style);
} // namespace tasktips
