#pragma once

#include "engine/widget.h"
#include "logic/runtime/event.h"

// A skill with its level and exp, in a layout that includes SkillRow.
void showSkillProgress(const Node& row, std::int64_t skill);
void showSkillIcon(Image& image, std::int64_t skill); // a skill without one leaves the image as it is

// What makes a screen draw a skill anew. Value 2 of both notices is the skill.
inline bool isSkillNotice(const Event& event) {
    return event.is("msg_change", "HandleMessageAddSkillNotify");
}
inline bool isSkillExpNotice(const Event& event) {
    return event.is("msg_change", "HandleMessageUpdSkillExpNotify");
}
inline constexpr int itemUsed = 502; // the operation of a MsgItemRmvNotify
