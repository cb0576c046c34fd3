/*
 * Builds the core's list of the role's skills, one row per skill with its name and level. In the
 * list for shortcuts, a tap on a row raises an event that offers the skill to the layer as the
 * content of a slot.
 */
#include "core/cpp_ui.h"
#include "engine/palette.h"
#include "engine/widget.h"
#include "host/host.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/skills/shortcut_slot.h"
#include "logic/skills/skill_records.h"
#include "logic/tables/static_data.h"
#include "value/text.h"

namespace {

constexpr Size room{400, 460}, rowSize{400, 56};

constexpr int forShortcuts = 2;

NodePtr rowOf(int skill, int use) {
    auto row = std::make_unique<Panel>(rowSize);
    row->setFill(palette::Wood);
    row->setName("Skill_" + std::to_string(skill));
    auto& name = row->add<Label>(g_get_skill_name(skill), 20);
    name.setAnchor({0, 0.5f});
    name.setPosition({20, rowSize.h / 2});
    // The last digit of a skill's number is its level, so 1203 reads as level 3.
    auto& level = row->add<Label>(format("%d级", skill % 10), 18);
    level.setAnchor({1, 0.5f});
    level.setPosition({rowSize.w - 20, rowSize.h / 2});
    // Passive skills are listed too, but their rows take no tap because they cannot go into a
    // shortcut slot.
    if (use == forShortcuts && gdSkills[skill]["type"].num() != SkillKind::Passive)
        row->onTap([skill] {
            g_dispatcherEvent("data_change", "", "", {0, ShortcutSlot::Skill, skill, 0, 0});
        });
    return row;
}

} // namespace

NodePtr CppUI::createSkillPanel(int use) {
    // A host without widgets gets a null pointer, which callers must expect.
    if (!Host::current().makesWidgets) return nullptr;
    auto list = std::make_unique<ListView>(room);
    list->setGap(6);
    for (const Key& skill : HeroData::getSkills())
        list->addItem(rowOf(static_cast<int>(skill.number()), use));
    return list;
}
