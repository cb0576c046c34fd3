// Runs a function guide, from its first step to the main quest that follows it.
#include "core/tables.h"
#include "engine/geometry.h"
#include "logic/companions/user_hero.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/event_counter.h"
#include "logic/guide/parts.h"
#include "logic/items/item_store.h"
#include "logic/items/recycling.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

#include <algorithm>

using namespace vlguide;
using guidehelper::getGuideData;

namespace {

// Below VIP level 2, the trial buff still counts as VIP while it lasts.
bool lacksVip() {
    constexpr int trialVip = 100505;
    return HeroData::getProp(EntityProp::attr_vip_level) < 2 && !HeroData::hasBuff(trialVip);
}

// Guides with other steps in some situations. For example, the recycle button moves on the third day. The
// first row that holds counts.
constexpr struct {
    // The order matters for "vip_recycling": if both of its conditions hold, the player gets the
    // steps for those without VIP.
    std::string_view asked;
    bool (*holds)();
    // Looked up in gdGuide directly, so a substitute isn't replaced by another row in turn.
    const char* instead;
} substitutes[] = {{"zhuang_bei_hui_shou", recyclesRebornEquipment, "zhuang_bei_hui_shou2"},
                   {"zhuang_bei_hui_shou1", recyclesRebornEquipment, "zhuang_bei_hui_shou2"},
                   {"vip_recycling", lacksVip, "no_vip_recycling"},
                   {"vip_recycling", recyclesRebornEquipment, "vip_recycling2"}};

// Both the start of a guide and each advance call this with the name that was asked for, so the
// conditions are checked again at every step.
Value stepsOf(const std::string& function) {
    for (const auto& row : substitutes)
        if (row.asked == function && row.holds()) return gdGuide[row.instead];
    return gdGuide[function];
}

// Some guides help the player to get equipment for the next quest, which isn't needed if this is true.
bool wearsEnough(const std::string& function) {
    // Quest numbers go up in tens here: if the function needs quest 300, the equipment is for
    // quest 310.
    const Value row = gdFunctionList[function], quest = gdQuests[row["needQuest"].num() + 10];
    // Only a quest about the level of equipment says what to wear. For other types the guide isn't
    // skipped.
    if (!row || quest["type"] != QuestProp::type_Equip_Lv) return false;
    int pieces = 0;
    // Counts downwards, so the weapon's position must be the highest of the range and that of the
    // shoes the lowest.
    for (int at = ItemProp::ItemPosition_Equip_Weapon; at >= ItemProp::ItemPosition_Equip_Shoes; --at) {
        const ItemPtr worn = gdUserItem.at(at);
        if (!worn) continue;
        const Value piece = gdItems[worn->sid];
        // Adds 1 or 0 for each piece. For a target of level 50, a piece of level 60 counts, a
        // piece of level 40 doesn't, and a reborn piece counts whatever its level.
        pieces += piece["req_level"].num() >= quest["target_datax"].num() || piece["rebornlvl"].num() > 0;
    }
    return pieces >= quest["target_datay"].num();
}

bool hasMasteredFirstFloor(const std::string&) { return eventCounter(EID::zzzl1).y >= 3; }

// One of the two events without runs left is enough to skip the guide, even if the other still has
// some.
bool hasUsedUpRuns(const std::string&) {
    const auto usedUp = [](int event) { return eventCounter(event).x >= get_activity_data_x(event); };
    return usedUp(EID::jyfb) || usedUp(EID::qsgongxun);
}

// The guide would ask for something that can't be done now if the first hero has no health or
// sleeps, or if the skill is still cooling down.
bool cannotMerge(const std::string&) {
    constexpr int mergeSkill = 470;
    const HeroSlot hero = g_user_hero_get_idx_by_num(1);
    return g_get_user_hero_cbtdata(hero, Combat::prop_HP) <= 0 || HeroData::getSkillCD(mergeSkill) > 0 ||
           g_get_user_hero_exdata(hero, EntityProp::attr_hero_sleep) != 0;
}

constexpr struct {
    std::string_view function;
    bool (*holds)(const std::string& function);
} skips[] = {{"personal_boss1", wearsEnough},          {"personal_boss2", wearsEnough},
             {"mysterious_palace1", wearsEnough},      {"mysterious_palace2", wearsEnough},
             {"tgnpc", hasMasteredFirstFloor},         {"cultivation_test", hasUsedUpRuns},
             {"warsoul_transfiguration1", cannotMerge}};

// The conditions are only called for rows with the function's name. A function without a row is
// never skipped.
bool isSkipped(const std::string& function) {
    return std::ranges::any_of(
        skips, [&](const auto& row) { return row.function == function && row.holds(function); });
}

constexpr Size board{160, 47};
// The index is the step's guide_type, so type 0 gives mode 10 and type 3 gives mode 13.
constexpr int tGuideType[] = {10, 4, 10, 13, 20, 14}; // the panel's mode, by the type of a step

struct Placement {
    Point board, arrow; // centre of the board, and position of the arrow in it
};

// Puts the board beside the area that the step points at. For an area at 100, 200 of size 60 by
// 40, half is 30, 20 and the centre 130, 220. With dir 0 the board's centre is then at 130, 150.5:
// its edge lies at 174, which leaves 26 to the area's edge at 200.
Placement placementOf(const Value& step) {
    const auto real = [&step](const char* key) { return static_cast<float>(step[key].real()); };
    const Point half{real("width") / 2, real("height") / 2}, centre = Point{real("x"), real("y")} + half;
    // The distance between the two centres at which board and area would just touch. The cases
    // below add the gap to it.
    const Point reach = half + Point{board.w / 2, board.h / 2};
    if (step["dir"] == 0) return {centre - Point{0, reach.y + 26}, {80, 28}};
    // Has to come before the general case of dir 1. It measures from the left edge of the area, so
    // the width has no influence, and the board ends up on the other side while the arrow keeps
    // its place in it.
    if (step["dir"] == 1 && step["guide_type"] == 5) return {{real("x") - 168, centre.y + 17}, {19, 22}};
    if (step["dir"] == 1) return {centre + Point{reach.x + 26, 0}, {19, 22}};
    if (step["dir"] == 2) return {centre + Point{0, reach.y + 42}, {80, 19}};
    if (step["dir"] == 3) return {centre - Point{reach.x + 42, 0}, {142, 25}};
    // Without a known direction the board covers the middle of the area.
    return {centre, {}};
}

void showGuideStep(const Value& steps, std::int64_t number) {
    const Value step = steps[number];
    // advance counts on from this number.
    put("guide_step", number);
    if (step["openTaskPanel"]) raiseWithZeros("ui_open", "", "LeftTipsPanel");
    const Placement at = placementOf(step);
    const std::pair<const char*, Value> values[] = {{"function_area_x", step["x"]},
                                                    {"function_area_y", step["y"]},
                                                    {"function_area_w", step["width"]},
                                                    {"function_area_h", step["height"]},
                                                    {"arrow_board_w", board.w},
                                                    {"arrow_board_h", board.h},
                                                    {"arrow_board_x", at.board.x},
                                                    {"arrow_board_y", at.board.y},
                                                    {"arrow_x", at.arrow.x},
                                                    {"arrow_y", at.arrow.y},
                                                    {"arrow_direction", step["dir"]},
                                                    {"arrow_note", step["desc"]},
                                                    {"guide_girl_bkg", step["girlbkg"].text()}};
    // Everything must be stored before showStepPanel raises the event that makes the panel draw.
    for (const auto& [key, value] : values) put(key, value);
    const Value type = step["guide_type"];
    // Keeps the index within the array. A step whose type is missing or not from 0 to 5 is shown
    // with an empty mode.
    const bool isKnown = type.isNumber() && type.num() >= 0 && type.num() < std::ssize(tGuideType);
    showStepPanel(isKnown ? Value(tGuideType[type.num()]) : Value());
}

} // namespace

void g_show_new_funcguide_start(const std::string& function) {
    const Value steps = stepsOf(function), first = steps[1];
    // Without steps, a guide that is already running is hidden as well. A skipped guide, in
    // contrast, leaves the running one as it is.
    if (!steps) return hideAndReset();
    if (isSkipped(function)) return;
    put("hide_npc_panel", gdFunctionList[function]["closeNPCPanel"] == 1 ? 0 : 1);
    // This event closes all open screens, but one guide points at a button of an open screen.
    if (function != "role_guang_yi_close")
        raiseWithZeros("ui_guide", "guide:showNewFuncGuideStart", "", function);
    // Written for every guide, so that the 1 of "guild" doesn't carry over to the next one.
    put("guide_cancel_autohide", function == "guild" ? 1 : 0);
    // The table can have the guide but no step 1. The screens are closed by then, but no panel
    // appears.
    if (!first) return hideAndReset();
    // The step points at a button of the first page, which has to be turned back if the second one
    // is showing.
    if (first["turnBattlePanel"] && gdvorlen::get_data("GameUIConfig", "TopPanelTag") == 2)
        showFirstTopPage();
    if (first["openTopPanel"]) {
        raiseWithZeros("ui_msg", "PressMiniMapOpen");
        raiseWithZeros("ui_open", "LeftMenuRoot");
    }
    // Comes before the first step, because advance finds the steps by this name once the panel is
    // touched.
    put("guide_name", function);
    showGuideStep(steps, 1);
}

// Runs when the player confirms the current step. It reads the name and step back from the store,
// so these two values are the whole progress of a guide.
void vlguide::advance() {
    const std::string function = getGuideData("guide_name").text();
    const Value steps = stepsOf(function);
    std::int64_t next = getGuideData("guide_step").num() + 1;
    // Step 2 of "ji_neng" is left out if the first skill is already learnt, so step 1 leads to
    // step 3.
    if (function == "ji_neng" && next == 2 && HeroData::isLearnFirstSkill()) ++next;
    // The first missing number ends the guide. Of steps 1, 2 and 4, the last would never be shown.
    if (steps[next]) return showGuideStep(steps, next);
    // Clears the stored name, so the line below relies on the copy made above.
    hideAndReset();
    if (g_guide_can_start_next_main_task(function)) guidehelper::startNextMainLineTask();
}

// The next main quest must not start by itself if the guide ends in an instance or a pop-up, or if the quest
// opens a window of its own.
bool g_guide_can_start_next_main_task(const std::string& function) {
    constexpr std::string_view leadElsewhere[] = {"wzadkqnpc1", "wzadkqnpc", "gong_xun_ren_wu_refresh_Star2",
                                                  "tgnpc"};
    constexpr IdSet tbQuestNoAuto{620, 640, 660, 680};
    if (std::ranges::count(leadElsewhere, function) || gdFunctionList[function]["cancelMainQuest"] == 1)
        return false;
    const std::int64_t quest = getMainLineQuest().id;
    // These quests are held back only while they are in progress. Once such a quest can be handed
    // in, the general rule below decides.
    if (tbQuestNoAuto(quest) && g_get_quest_state(quest) == QuestProp::state_NotFinished) return false;
    return g_is_need_do_next_quest();
}

void guidehelper::startNextMainLineTask() {
    if (get_quest_access(QuestProp::line_Main)) goToMainQuest();
}

void goToMainQuest() { raiseWithZeros("lgc_guide", "guide:startQuest", "GameUI", getMainLineQuest().id); }

void showFirstTopPage() {
    // Stored before the event, so that whoever handles it finds the new page.
    gdvorlen::set_data("GameUIConfig", "TopPanelTag", 1);
    raiseWithZeros("ui_notify", "HeadPanelChangeTopPanel");
}
