/*
 * Draws a treasure's icon on each matching board of a layout, from a level that belongs either to
 * the player or to the viewed player. showTreasures walks the table, draws every board it finds
 * once and then hands the same level reading and redraw to follow, so later changes take the path
 * of the first drawing. The tip's mode follows from the place in the table, so its order matters.
 */
#include "screens/figures/treasure_slots.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "core/task_func.h"
#include "engine/widget.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/tables/static_data.h"
#include "screens/parts/follow.h"
#include "screens/parts/middle.h"

namespace {

// The tip of this item describes all treasures: the mode says which one.
constexpr int anyTreasure = 50001;
// The modes start one above these bases: own treasures use 1011 to 1017, viewed ones 1021 to 1027.
constexpr int ownTips = 1010, viewedTips = 1020;

struct Treasure {
    const char* board;
    int level;          // the player's level: a member of EntityProp
    const char* viewed; // the viewed player's level: a key of the store
    const GameTable& icons;
};
const Treasure treasures[] = {
    {"Image_Wing", EntityProp::attr_wing_level, "otherrole_wing", gdWingsModel},
    {"Image_GY", EntityProp::attr_treasure_lv_guanzhi, "otherrole_guanzhi", gdGuanzhi},
    {"Image_SD", EntityProp::attr_treasure_lv_shield, "otherrole_shield", gdShield},
    {"Image_XZ", EntityProp::attr_achievement_medal_level, "otherrole_medallevel", gdAchievementMedal},
    {"Image_XY", EntityProp::attr_treasure_lv_bloodjade, "otherrole_bloodjade", gdBloodJade},
    {"Image_LX", EntityProp::attr_treasure_lv_dragonsoul, "otherrole_dragonsoul", gdDragonSoul},
    {"Image_qlb", EntityProp::attr_treasure_lv_kilin, "otherrole_qilinbi", gdKilin}};

bool isMedal(const Treasure& treasure) { return &treasure.icons == &gdAchievementMedal; }

std::string iconOf(const Treasure& treasure, std::int64_t level) {
    // The medal's file name is built from the level itself, so level 3 gives guanyin_3.png. The
    // other treasures look theirs up in the table row for the level.
    const std::string file = isMedal(treasure) ? "guanyin_" + std::to_string(level) + ".png"
                                               : treasure.icons[level]["icon"].text();
    return getImagePath(file);
}

std::int64_t levelOf(const Treasure& treasure, bool own) {
    if (!own) return viewedTreasure(treasure.viewed);
    // The medal stays hidden until the main quest line has introduced it.
    const std::int64_t quest = TaskFunc::getFirstMainLineTask();
    if (isMedal(treasure) && quest > 0 && quest <= layout["GuanyinQuestQid"].num()) return 0;
    return HeroData::getProp(treasure.level);
}

void show(const Treasure& treasure, Widget& board, std::int64_t level, const Callback& tapped) {
    constexpr int iconTag = 1;
    if (Node* before = board.childByTag(iconTag)) before->remove();
    if (Node* empty = board.seek("Image_equip")) empty->setVisible(level <= 0);
    // An empty callback replaces the handler of an earlier drawing, so a board whose level fell to
    // 0 no longer opens a tip.
    board.onTap(level > 0 ? tapped : Callback());
    if (level <= 0) return;
    auto& icon = board.add<Image>(iconOf(treasure, level));
    icon.setSize(board.size());
    icon.setPosition(middleOf(board));
    icon.setTouchable(false);
    icon.setTag(iconTag);
}

} // namespace

std::int64_t viewedTreasure(const char* key) {
    return gdvorlen::get_sub_data("otherrolerank", "propdata", GameData::getRoleId(false), key).num();
}

void showTreasures(const Widget& layout, bool own, TreasureTip tip) {
    int mode = own ? ownTips : viewedTips;
    for (const Treasure& treasure : treasures) {
        // Counted before the board is looked up, so a layout without Image_Wing still gives
        // Image_GY the mode 1012.
        ++mode;
        auto* board = dynamic_cast<Widget*>(layout.seek(treasure.board));
        if (!board && &treasure.icons == &gdKilin) board = dynamic_cast<Widget*>(layout.seek("Image_Qlb"));
        if (!board) continue;
        const auto level = [&treasure, own] { return levelOf(treasure, own); };
        // Board and mode are copied, because mode moves on with the loop. The treasure can stay a
        // reference, since the table lives as long as the program.
        const auto redraw = [=, &treasure] {
            show(treasure, *board, level(), [mode, tip] {
                if (tip)
                    tip(anyTreasure, mode);
                else
                    CommonFunc::showItemTips(anyTreasure, false, mode);
            });
        };
        redraw();
        follow(*board, level, redraw);
    }
}
