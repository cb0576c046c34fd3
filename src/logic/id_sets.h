#pragma once

#include "core/enums.h"

#include <cstdint>
#include <initializer_list>

// The ids that a question says yes to: single ones and ranges. It is asked like a function, and its opposite
// is `!`.
class IdSet {
public:
    struct Range {
        constexpr Range(int id) : first(id), last(id) {}
        constexpr Range(int from, int to) : first(from), last(to) {}
        int first, last;
    };

    consteval IdSet(std::initializer_list<Range> ids) { // too many do not compile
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
    Range listed[12] = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0};
    int count = 0;
    bool yes = true;
};

// Maps
inline constexpr IdSet g_get_task_show_addInjury = !IdSet{1027, 1033}; // shows lost HP
inline constexpr IdSet g_is_can_sign_out{1035};
inline constexpr IdSet g_is_autoattack_sceneid{135, 1015};
inline constexpr IdSet g_is_last_in_jyfb{MapID::jyfb, {MapID::jyfb1, MapID::jyfb4}}; // experience
inline constexpr IdSet g_is_last_in_cailiao{{1037, 1039}, {1140, 1142}, 1153, 1162}; // materials
inline constexpr IdSet g_get_map_cheng_ba_tian_xia_flag{220};
inline constexpr IdSet g_get_can_attack_in_scene = !IdSet{1027, 1033};

// Activities
inline constexpr IdSet g_is_autoattack_activity{};

// Items
inline constexpr IdSet g_get_spcieal_item_bool{888};
inline constexpr IdSet g_can_fj_treasurehunt_equip_bag = !IdSet{60223, 60231, 60239, 60329}; // break down
inline constexpr IdSet g_is_learned_mining_skill = !IdSet{};
inline constexpr IdSet g_is_new_firstcharge_weapon{100888, 110888, 120888}; // usable from level 1
inline constexpr IdSet g_get_item_mining_flag{{70167, 70174}};

// Monsters and NPCs
inline constexpr IdSet g_need_show_lifebar{5021, 5022, {5401, 5408}}; // beside their portrait
inline constexpr IdSet g_get_can_attack_by_id = !IdSet{{200, 203}};
inline constexpr IdSet g_get_city_master_flag{143};

// Skills: of monsters, of players, and kinds of skill
inline constexpr IdSet g_is_monster_magic_skill{5133, 5134, 5136, 5137}; // shown with the casting pose
inline constexpr IdSet g_get_function_refresh_mergemenu{170, 270, 370};
inline constexpr IdSet g_is_skill_need_target = !IdSet{15, 16, 20, 22, 23, 25, 33, 34, 39, 40, 380};

// Quests of the main line
inline constexpr IdSet g_bool_is_doing_special_mainline{640, 660, 680}; // no tag tells their state
inline constexpr IdSet g_bool_mainline_require_exp{760, 790};           // they wait for a level
