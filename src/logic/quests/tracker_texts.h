#pragma once

#include "engine/geometry.h"

#include <cstdint>

// The core asks for the text of a tracker entry and gets it as steps: "lua_change" from one of two channels,
// with the kind of step in value 1. A line that is not listed sends none.
namespace TrackerText {
inline constexpr char tracker[] = "cb_build_task_desc", refresh[] = "cb_build_appoint_task_desc";
enum Step {
    start = 1,
    addText, // the words, their size and their colour
    stop,    // 1, the quest and its line
    addState
};
enum Ink { white, green, yellow, red, grey, orange };
} // namespace TrackerText

// Of the progress only y counts. "appoint" builds an entry anew, "ex" is for the lines of runs.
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
