#pragma once

#include "core/enums.h"

#include <cstdint>
#include <initializer_list>

// A fixed set of ids, given as single ids and ranges. Call it like a function to look up an id. `!` gives the
// set of all other ids.
class IdSet {
public:
    struct Range {
        constexpr Range(int id = 0) : first(id), last(id) {}
        constexpr Range(int from, int to) : first(from), last(to) {}
        int first, last;
    };

    consteval IdSet(std::initializer_list<Range> ids) { // a list with too many entries doesn't compile
        for (const Range& range : ids) listed[count++] = range;
    }

    constexpr bool operator()(std::int64_t id) const {
        for (int i = 0; i < count; ++i)
            if (id >= listed[i].first && id <= listed[i].last) return yes;
        return !yes;
    }
    constexpr IdSet operator!() const {
        IdSet others = *this;
        others.yes = !yes;
        return others;
    }

private:
    Range listed[30];
    int count = 0;
    bool yes = true;
};

// Maps
inline constexpr IdSet g_get_task_show_addInjury = !IdSet{1027, 1033}; // lost HP is shown as numbers
inline constexpr IdSet g_is_can_sign_out{1035};
inline constexpr IdSet g_is_autoattack_sceneid{135, 1015};
inline constexpr IdSet g_is_last_in_jyfb{MapID::jyfb, {MapID::jyfb1, MapID::jyfb4}}; // experience instances
inline constexpr IdSet g_is_last_in_cailiao{{1037, 1039}, {1140, 1142}, 1153, 1162}; // material instances
inline constexpr IdSet g_get_map_cheng_ba_tian_xia_flag{220};
inline constexpr IdSet g_get_can_attack_in_scene = !IdSet{1027, 1033};
inline constexpr IdSet g_is_exit_btn_effect{{1028, 1033}}; // the exit button glows
inline constexpr IdSet g_is_exit_btn_effect_ex{{1028, 1035}};
inline constexpr IdSet g_is_req_refresh_activity_tgt_desc{{1028, 1032}};
inline constexpr IdSet g_is_req_guid_exit_btn{1034, 1035}; // a guide points to the exit button
inline constexpr IdSet g_is_req_guid_punch_skill{{1028, 1031}, 1036};
inline constexpr IdSet g_is_req_guid_auto_attack{{1028, 1032}};
inline constexpr IdSet g_is_req_open_auto_attack{{1000, 1015}, {1034, 1099}, {1138, 1142},
                                                 1153,         1162,         {1170, 1173}};
inline constexpr IdSet is_special_sceneid_in_select_aim{1027, 1033}; // targets get another selection effect

// Activities
inline constexpr IdSet g_is_autoattack_activity{};
inline constexpr IdSet g_is_in_tower{EID::jyfb};

// Items
inline constexpr IdSet g_get_spcieal_item_bool{888};
// Can be broken down.
inline constexpr IdSet g_can_fj_treasurehunt_equip_bag = !IdSet{60223, 60231, 60239, 60329};
inline constexpr IdSet g_is_learned_mining_skill = !IdSet{};
inline constexpr IdSet g_is_new_firstcharge_weapon{100888, 110888, 120888}; // usable from level 1
inline constexpr IdSet g_get_item_mining_flag{{70167, 70174}};
inline constexpr IdSet g_is_open_protect_panel{30017, 30479, 39003, 39007, 39009, 39014, {39040, 39041}};
inline constexpr IdSet ItemCheckCanFastUse{{30020, 30025}, 30028, 30046, {30479, 30480}};
inline constexpr IdSet ItemCheckSpecialReborn{{60276, 60284}};
inline constexpr IdSet ItemCheckSpecialUpgrade{{60180, 60189}};
inline constexpr IdSet ItemCheckSpecialMerge{80000, 80012, 80013}; // of wings
inline constexpr IdSet ItemCheckSpecialClientUse{{30613, 30622}};  // the client carries out their use
// Items that are used as a whole stack.
inline constexpr IdSet ItemCheckSpecialBatchedUsing{
    {50001, 50016}, 50030,          {50040, 50124}, {50132, 50143}, {50147, 50153}, {50155, 50157},
    {50170, 50173}, {50243, 50260}, 50276,          50286,          {50320, 50324}, {50401, 50407},
    {50451, 50457}, {50801, 50802}, {50804, 50806}, {60007, 60009}, 60012};
// Items that can't be used on the cross server.
inline constexpr IdSet ItemCheckCrossServerUsing{
    {50109, 50120}, {50122, 50124}, {50138, 50140}, {50155, 50157}, 50167,          50212,
    50216,          {50242, 50273}, {50284, 50286}, {50288, 50289}, {50293, 50315}, {50325, 50326},
    {50328, 50334}, {50500, 50539}, {50601, 50715}, 50802,          {51001, 51002}, {51018, 51019},
    51029,          {51031, 51033}, {51035, 51044}, 51046,          {51048, 51067}, 51069,
    60003,          {60007, 60009}, 60012,          60035,          {60060, 60064}, {61000, 61047}};

// Monsters and NPCs
inline constexpr IdSet g_need_show_lifebar{5021, 5022, {5401, 5408}}; // their portrait has a life bar
inline constexpr IdSet g_get_can_attack_by_id = !IdSet{{200, 203}};
inline constexpr IdSet g_get_city_master_flag{143};

// Skills: of monsters, of players, and kinds of skill
inline constexpr IdSet g_is_monster_magic_skill{5133, 5134, 5136, 5137}; // shown with the casting pose
inline constexpr IdSet g_get_function_refresh_mergemenu{170, 270, 370};
inline constexpr IdSet isCombinedAttack{{300, 305}};
inline constexpr IdSet g_is_skill_need_target = !IdSet{15, 16, 20, 22, 23, 25, 33, 34, 39, 40, 380};

// Quests of the main line
inline constexpr IdSet g_bool_is_doing_special_mainline{640, 660, 680}; // the tracker hides their state
inline constexpr IdSet g_bool_mainline_require_exp{760, 790};           // the player must gain levels first
