#pragma once

#include "engine/widget.h"
#include "logic/runtime/event.h"
#include "logic/skills/skill_records.h"

// Shows a skill with its level and exp, in a layout that includes SkillRow.
void showSkillProgress(const Node& row, std::int64_t skill);
void showSkillIcon(Image& image, std::int64_t skill); // a skill without an icon leaves the image unchanged

// The notifications after which a screen redraws a skill. Value 2 of both is the skill.
inline bool isSkillNotice(const Event& event) {
    return event.is("msg_change", "HandleMessageAddSkillNotify");
}
inline bool isSkillExpNotice(const Event& event) {
    return event.is("msg_change", "HandleMessageUpdSkillExpNotify");
}
// Whether such a notification is about a level of the skill that a window shows. A window without a skill
// takes the first one that comes.
inline bool concernsSkill(const Event& event, std::int64_t shown) {
    return shown == 0 || isSameSkill(event.value(2).num(), shown);
}
