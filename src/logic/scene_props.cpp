/*
 * Lets the core read scene and hero properties from the shared store and write those of the scene.
 * A property name is first turned into its number by cb_get_scene_prop_key; the getters and the
 * setter don't translate names themselves. They put "prop_" in front of the key they are given and
 * use it in the module "scene" or "hero".
 */
#include "logic/scene_props.h"

#include "core/enums.h"
#include "core/log.h"
#include "logic/store.h"

#include <map>

namespace {

// For the core, which asks by name.
const std::map<std::string_view, int> members = {
    {"is_pass", SceneProp::is_pass},
    {"prepare_time", SceneProp::prepare_time},
    {"scene_time_remain", SceneProp::scene_time_remain},
    {"refresh_next_monster_time", SceneProp::refresh_next_monster_time},
    {"prop_scene_datax", SceneProp::prop_scene_datax},
    {"kill_monster_cnt", SceneProp::kill_monster_cnt},
    {"kill_boss_cnt", SceneProp::kill_boss_cnt},
    {"jyfb_wave_cnt", SceneProp::jyfb_wave_cnt},
    {"tafang_kill_monster_cnt", SceneProp::tafang_kill_monster_cnt},
    {"tafang_lose_monster_cnt", SceneProp::tafang_lose_monster_cnt},
    {"tafang_lose_exp", SceneProp::tafang_lose_exp},
    {"cmd_boss_is_dead", SceneProp::cmd_boss_is_dead},
    {"clfb_boss_sid", SceneProp::clfb_boss_sid},
    {"clfb_boss_status", SceneProp::clfb_boss_status},
    {"wxfb_nature", SceneProp::wxfb_nature},
    {"wxlgd_boss_state", SceneProp::wxlgd_boss_state},
    {"wxlgd_five_monster_state", SceneProp::wxlgd_five_monster_state},
    {"ssfb_monster_state", SceneProp::ssfb_monster_state},
    {"bsjd_boss_state", SceneProp::bsjd_boss_state},
    {"bsjd_boss_state2", SceneProp::bsjd_boss_state2},
    {"bsjd_boss_state3", SceneProp::bsjd_boss_state3},
    {"lhg_diamond_to_next_layer", SceneProp::lhg_diamond_to_next_layer},
    {"wmt_drop_remain_time", SceneProp::wmt_drop_remain_time},
    {"txdy_player_cnt", SceneProp::txdy_player_cnt},
    {"txdy_player_allcnt", SceneProp::txdy_player_allcnt},
    {"guild_team_person_cnt", SceneProp::guild_team_person_cnt},
    {"guild_team_reward_cnt", SceneProp::guild_team_reward_cnt},
    {"guild_team_teleport_time", SceneProp::guild_team_teleport_time},
    {"gcz_seize_guild", SceneProp::gcz_seize_guild},
    {"ghoul_refresh_time", SceneProp::ghoul_refresh_time},
    {"ghoul_player_id1", SceneProp::ghoul_player_id1},
    {"ghoul_player_id2", SceneProp::ghoul_player_id2},
    {"ghoul_player_name1", SceneProp::ghoul_player_name1},
    {"ghoul_player_name2", SceneProp::ghoul_player_name2},
    {"qmjb_biaoche_hp", SceneProp::qmjb_biaoche_hp},
    {"qmjb_biaoche_posx", SceneProp::qmjb_biaoche_posx},
    {"qmjb_biaoche_posy", SceneProp::qmjb_biaoche_posy},
    {"qmjb_curequip_owner", SceneProp::qmjb_curequip_owner},
    {"qmjb_curequip_owner_name", SceneProp::qmjb_curequip_owner_name},
    {"sjbs_boss_id", SceneProp::sjbs_boss_id},
    {"sjbs_boss_posx", SceneProp::sjbs_boss_posx},
    {"sjbs_boss_posy", SceneProp::sjbs_boss_posy},
    {"bhsh_shuijing_current_hp", SceneProp::bhsh_shuijing_current_hp},
    {"bhsh_shuijing_max_hp", SceneProp::bhsh_shuijing_max_hp},
    {"bhsh_boss1_sid", SceneProp::bhsh_boss1_sid},
    {"bhsh_boss2_sid", SceneProp::bhsh_boss2_sid},
    {"bhsh_boss3_sid", SceneProp::bhsh_boss3_sid},
    {"bhsh_boss4_sid", SceneProp::bhsh_boss4_sid},
    {"bhsh_boss5_sid", SceneProp::bhsh_boss5_sid},
    {"bhsh_boss6_sid", SceneProp::bhsh_boss6_sid},
    {"bhsh_boss7_sid", SceneProp::bhsh_boss7_sid},
    {"swmy_boss_dead", SceneProp::swmy_boss_dead},
    {"jjc3v3_win_faction", SceneProp::jjc3v3_win_faction},
    {"jjc3v3_list_faction_1", SceneProp::jjc3v3_list_faction_1},
    {"jjc3v3_list_name_1", SceneProp::jjc3v3_list_name_1},
    {"jjc3v3_list_job_1", SceneProp::jjc3v3_list_job_1},
    {"jjc3v3_list_combat_1", SceneProp::jjc3v3_list_combat_1},
    {"jjc3v3_list_killnum_1", SceneProp::jjc3v3_list_killnum_1},
    {"jjc3v3_list_score_1", SceneProp::jjc3v3_list_score_1},
    {"jjc3v3_list_addscore_1", SceneProp::jjc3v3_list_addscore_1},
    {"bhsh_rank1_name", SceneProp::bhsh_rank1_name},
    {"bhsh_rank1_score", SceneProp::bhsh_rank1_score},
    {"sjbs_rank_name_start", SceneProp::sjbs_rank_name_start},
    {"sjbs_rank_dmg_start", SceneProp::sjbs_rank_dmg_start},
    {"word_boss_rank_name_begin", SceneProp::word_boss_rank_name_begin},
    {"word_boss_rank_score_begin", SceneProp::word_boss_rank_score_begin},
    {"yzhc_rank_name_begin", SceneProp::yzhc_rank_name_begin},
    {"yzhc_rank_score_begin", SceneProp::yzhc_rank_score_begin},
    {"yzlxc_rank_name_start", SceneProp::yzlxc_rank_name_start},
    {"yzlxc_rank_score_start", SceneProp::yzlxc_rank_score_start},
    {"gcz_score_name_begin", SceneProp::gcz_score_name_begin},
    {"gcz_score_score_begin", SceneProp::gcz_score_score_begin},
};

// The number 12 becomes "prop_12". A name passed here by mistake isn't converted to its number:
// "is_pass" would become "prop_is_pass", a different entry. Code that reaches these values through
// gdvorlen directly has to use the same prefix.
Key stored(const Key& key) { return "prop_" + key.text(); }

Value read(const char* module, const Key& key) {
    const Value value = gdvorlen::get_data(module, stored(key));
    // A property that was never written reads as 0, so the caller gets a number instead of
    // nothing, but can't tell an unset property from one that is 0. Other stored values, texts
    // included, are returned unchanged.
    return value.isNothing() ? 0 : value;
}

} // namespace

// The name has to match an entry of the table exactly, including case. An unknown name is logged
// and gives 0, so the caller still gets a number that it can pass on as a key.
std::int64_t cb_get_scene_prop_key(std::string_view keyName) {
    // The map is keyed by string_view, so the lookup builds no string. The views point at string
    // literals, which last as long as the program; a new entry needs a name that lives as long.
    const auto member = members.find(keyName);
    if (member != members.end()) return member->second;
    Log::error("cb_get_scene_prop_key, unknown keyName:" + std::string(keyName));
    return 0;
}

Value cb_get_scene_prop(const Key& key) { return read("scene", key); }
// Reads the same key from another module: property 12 of the hero and property 12 of the scene are
// separate values.
Value cb_get_entity_prop(const Key& key) { return read("hero", key); }
void cb_set_scene_prop(const Key& key, const Value& value) {
    // set_data ignores nothing and false, so neither can reset a property. If property 12 holds 5,
    // writing nothing leaves the 5, and a later read returns 5; writing 0 replaces it. The first
    // write also creates the "scene" module if there is none.
    gdvorlen::set_data("scene", stored(key), value);
}
