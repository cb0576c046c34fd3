/*
 * Names the integers and text keys that pass between the layer, the core, the server and the game
 * data. There is no logic here: callers hand a constant to a function of the core, or compare it
 * with a number that they received. A number has a meaning only within its block, so equal numbers
 * in two blocks are unrelated unless a comment links them. Many constants are the base of a range,
 * from which callers reach the other entries by adding an index or, for some negative positions,
 * by subtracting it. Such ranges often lie back to back, so an index that is too large lands in
 * the neighbouring range.
 */
#pragma once

// Numbers that the client core, the server and the game data share with the layer. A real client core brings
// its own file with the same names. Every number in a block must be unique. "and the next N" after a
// constant means that the N numbers after it belong to it, too.

namespace NetWorkCategory {
// The categories run from 1 to 18 without a gap; 0 is not a category.
inline constexpr int MC_Auth = 1;
inline constexpr int MC_Login = 2;
inline constexpr int MC_Scene = 3;
inline constexpr int MC_Player = 4;
inline constexpr int MC_Hero = 5;
inline constexpr int MC_Item = 6;
inline constexpr int MC_Quest = 7;
inline constexpr int MC_Guild = 8;
inline constexpr int MC_Pet = 9;
inline constexpr int MC_Test = 10;
inline constexpr int MC_Shop = 11;
inline constexpr int MC_Trade = 12;
inline constexpr int MC_Team = 13;
inline constexpr int MC_Activity = 14;
inline constexpr int MC_World = 15;
inline constexpr int MC_Relation = 16;
inline constexpr int MC_GM = 17;
inline constexpr int MC_Cross = 18;
} // namespace NetWorkCategory

// Properties that the server keeps for a player, a companion hero or a pet, by number (16 bits).
namespace EntityProp {
// Who the entity is, and what state it is in
inline constexpr int attr_pkstate = 7;
// The numbers of this group are scattered from 7 to 666, so they can't be walked with an index;
// use the names.
inline constexpr int attr_guild_id = 10;
inline constexpr int attr_team_id = 11;
inline constexpr int attr_guildallyid = 17;
inline constexpr int attr_bagslot = 103;
inline constexpr int attr_reborn = 110;
inline constexpr int attr_bagslot_unlock_time = 193;
inline constexpr int attr_m_revive_monster_time = 570;
inline constexpr int attr_meinvhusong_mid = 602;
inline constexpr int attr_event_in = 666;

// Currencies
inline constexpr int attr_money = 141;
// A part of attr_money, not an addition to it. CommonFunc::getRoleBindMoneycnt takes the
// difference as the bound coins: with 500 in attr_money and 200 here, 300 are bound. Adding the
// two would count the 200 twice.
inline constexpr int attr_nobind_money = 142;
inline constexpr int attr_gold = 143;
// The four currencies are consecutive properties, 141 to 144. They are not the ids of the items
// that represent currencies: coupons are property 144 here but item 4 as ItemProp::Things_coupon.
inline constexpr int attr_coupon = 144;

// Recharge
inline constexpr int attr_recharge_money = 801;
inline constexpr int attr_os_fight_recharge_cnt = 879;
// The other attr_os_fight_ properties are far from this pair, from 21437 on, so a loop over that
// group doesn't reach 879 and 880.
inline constexpr int attr_os_fight_recharge_hasget = 880;

// Levels of the soul stones: add the slot and 10 times the stone, both counted from 0.
inline constexpr int attr_stone_1_equip_1_lv = 911; // and the next 59

// The role
inline constexpr int attr_vip_level = 20001;
// Its values are the pk_ constants further down. pk_Peace is 0, so 0 is a real mode and can't be
// taken as a sign of missing data.
inline constexpr int attr_pkmode = 20002;
inline constexpr int attr_pkvalue = 20003;
inline constexpr int attr_faction_id = 20004;
inline constexpr int attr_combat_data_num = 20005;
// Compare its value with the GuideStep_ constants. They share this namespace but are values, not
// numbers of properties.
inline constexpr int attr_guide_step = 20006;
inline constexpr int attr_marry_time = 20007;
inline constexpr int attr_login_days = 20008;
inline constexpr int attr_enter_portal = 20009;
inline constexpr int attr_enter_cross_next_tm = 20010;
inline constexpr int attr_market_state = 20011;
inline constexpr int attr_mobai_multiple = 20012;
inline constexpr int attr_client_data_jhsj = 20013;
inline constexpr int attr_get_graduation_gift = 20014;
inline constexpr int attr_player_first_lib = 20015;
inline constexpr int attr_restore_buff_value = 20016;
inline constexpr int attr_gene_loot_exp = 20017;
inline constexpr int attr_gold_used = 20018;
inline constexpr int attr_first_hasHansel_gold = 20019;
inline constexpr int attr_ghoul_cool_time = 20020;
inline constexpr int attr_in_fishing = 20021;
inline constexpr int attr_team_auto_accept = 20022;
inline constexpr int attr_team_auto_refuse = 20023;
inline constexpr int attr_guild_post = 20024;
inline constexpr int attr_guild_contribution = 20025;
inline constexpr int attr_guild_task_reward_addition = 20026;

// Points that are spent or gathered
inline constexpr int attr_xiuwei_value = 20027;
inline constexpr int attr_rebornrqeitem = 20028;
inline constexpr int attr_zhenqi = 20029;
// Some of these points also exist as items under the same word: attr_magic_value is 20030, while
// ItemProp::Things_magic_value is 12. No fixed offset converts one into the other: here the
// difference is 20018, for attr_zhenqi and Things_zhenqi it is 20011.
inline constexpr int attr_magic_value = 20030;
inline constexpr int attr_magic_power = 20031;
inline constexpr int attr_physical_power = 20032;
inline constexpr int attr_score = 20033;
inline constexpr int attr_intergration = 20034;
inline constexpr int attr_fuwen_value = 20035;
inline constexpr int attr_stone_value = 20036;
inline constexpr int attr_soul_power_cnt = 20037;
inline constexpr int attr_blessing = 20038;
inline constexpr int attr_tickets_number = 20039;
inline constexpr int attr_mine_score = 20040;
inline constexpr int attr_mine_triple_times = 20041;
inline constexpr int attr_achievement = 20042;
inline constexpr int attr_achievement_integral = 20043;
inline constexpr int attr_achievement_medal_level = 20044;
inline constexpr int attr_achievement_medal_star = 20045;
inline constexpr int attr_prestige_level = 20046;
inline constexpr int attr_prestige_value = 20047;
inline constexpr int attr_honor_cur = 20048;
inline constexpr int attr_honor_curmax = 20049;
// Here the exp has the number before the level. For treasures and mounts the level comes first, as
// in attr_horse_level 21215 and attr_horse_exp 21216, so a helper that adds 1 to a level to find
// its exp gives a wrong property for this pair.
inline constexpr int attr_neigong_exp = 20050;
inline constexpr int attr_neigong_lvl = 20051;
inline constexpr int attr_soul_level = 20052;
inline constexpr int attr_jingmai_level = 20053;

// What is worn, owned and hidden
inline constexpr int attr_player_cloth = 20054;
inline constexpr int attr_player_weapon = 20055;
inline constexpr int attr_player_wings = 20056;
inline constexpr int attr_wing_model = 20057;
// A model and its _lib partner are neighbours: 20057 and 20058 here, 20061 and 20062 for the
// fashion, 20063 and 20064 for huanwu. The mount differs: attr_horse_huanhua_model has two such
// partners, 21218 and 21219.
inline constexpr int attr_wing_model_lib = 20058;
inline constexpr int attr_open_headtitle = 20059;
inline constexpr int attr_has_headtitle = 20060;
inline constexpr int attr_fashion_model = 20061;
inline constexpr int attr_fashion_model_lib = 20062;
inline constexpr int attr_huanwu_model = 20063;
inline constexpr int attr_huanwu_model_lib = 20064;
inline constexpr int attr_hideWings = 20065;
inline constexpr int attr_hideHuanWu = 20066;
inline constexpr int attr_hideFabao = 20067;

// Wings, weapon looks and magic gear
inline constexpr int attr_wing_level = 20068;
inline constexpr int attr_wing_star = 20069;
inline constexpr int attr_wing_exp = 20070;
inline constexpr int attr_zhuhun_lvl = 20071;
inline constexpr int attr_juhun_lvl = 20072;
inline constexpr int attr_ninghun_lvl = 20073;
inline constexpr int attr_huanwu_level = 20074;
inline constexpr int attr_huanwu_star = 20075;
inline constexpr int attr_huanwu_use_level = 20076;
inline constexpr int attr_special_weapon_1_has = 20077;
inline constexpr int attr_special_weapon_1_on = 20078;
inline constexpr int attr_special_weapon_1_lv = 20079;
inline constexpr int attr_fashion_tupo_lv = 20080;
inline constexpr int attr_fabao_level = 20081;
inline constexpr int attr_fabao_star = 20082;
inline constexpr int attr_fabao_use_level = 20083;
inline constexpr int attr_fabao_upgrade_lib = 20084;
inline constexpr int attr_ring_level = 20085;
inline constexpr int attr_ring_convey_time = 20086;

// One level or one exp for each slot of equipment
inline constexpr int attr_enhance_lv_weapon = 20087;  // and the next 19
// The exp range starts where the level range ends, so the exp of a slot is the number of its level
// plus 20. Slot 3, counted from 0, has its level at 20090 and its exp at 20110. Slot 20 would be
// wrong in both ranges: its level would read the exp of slot 0, and its exp would read
// attr_treasure_lv_bloodjade at 20127.
inline constexpr int attr_enhance_exp_weapon = 20107; // and the next 19

// Treasures
inline constexpr int attr_treasure_lv_bloodjade = 20127;
// Levels and exp alternate from here, so the exp of a treasure is its level's number plus 1 and
// the next treasure is 2 further on. This holds from bloodjade at 20127 up to kilin at 20135 and
// 20136.
inline constexpr int attr_treasure_exp_bloodjade = 20128;
inline constexpr int attr_treasure_lv_shield = 20129;
inline constexpr int attr_treasure_exp_shield = 20130;
inline constexpr int attr_treasure_lv_dragonsoul = 20131;
inline constexpr int attr_treasure_exp_dragonsoul = 20132;
inline constexpr int attr_treasure_lv_guanzhi = 20133;
inline constexpr int attr_treasure_exp_guanzhi = 20134;
inline constexpr int attr_treasure_lv_kilin = 20135;
inline constexpr int attr_treasure_exp_kilin = 20136;
inline constexpr int attr_treasure_lv_cape = 20137;
// The number after attr_treasure_lv_cape, where the pattern of this group would put an exp. The
// cape has a level but no exp property, so a loop over the pairs must stop at kilin or it takes
// this value for an exp.
inline constexpr int attr_treasure_integral = 20138;
inline constexpr int attr_artifact_id = 20139;

// One star for each of the ten artifacts
inline constexpr int attr_artifact_level_start = 20140; // and the next 8
// Belongs to the ten artifacts itself: 20140 + 9 = 20149, so a loop must include it. That differs
// from attr_mystery_shop_item_idx_end, which lies one past its range. The ten numbers after it,
// 20150 to 20159, are taken as well and reach up to attr_five_wood_lvl.
inline constexpr int attr_artifact_level_end = 20149;   // and the next 10

// One for each element: wood, water, fire, earth, metal
inline constexpr int attr_five_wood_lvl = 20160;
inline constexpr int attr_five_water_lvl = 20161;
inline constexpr int attr_five_fire_lvl = 20162;
inline constexpr int attr_five_earth_lvl = 20163;
inline constexpr int attr_five_metal_lvl = 20164;
// The counts follow the levels in the same order of elements, so a count is its level's number
// plus 5: metal has its level at 20164 and its count at 20169.
inline constexpr int attr_five_wood_cnt = 20165; // and the next 4

// One for each card of the handbook
inline constexpr int attr_archive_lvl_begin = 20170; // and the next 499
// Starts 500 after the levels, so card 12, counted from 0, has its level at 20182 and its exp at
// 20682. The ranges touch: a card index of 500 would read the exp of card 0 as a level, or
// attr_totem_atk_min_level at 21170 as an exp.
inline constexpr int attr_archive_exp_begin = 20670; // and the next 499

// Totems, in the order of their table
inline constexpr int attr_totem_atk_min_level = 21170;
// The eight totems take 21170 to 21177, so a row of their table, counted from 0, is added to
// 21170. Row 6 gives 21176, attr_totem_hp_level. Changing the order of the table or of these
// numbers alone would attach levels to the wrong totem.
inline constexpr int attr_totem_atk_max_level = 21171;
inline constexpr int attr_totem_phydef_min_level = 21172;
inline constexpr int attr_totem_phydef_max_level = 21173;
inline constexpr int attr_totem_magdef_min_level = 21174;
inline constexpr int attr_totem_magdef_max_level = 21175;
inline constexpr int attr_totem_hp_level = 21176;
inline constexpr int attr_totem_mp_level = 21177;

// The companion hero and the war soul
inline constexpr int attr_hero_apt_lvl = 21178;
inline constexpr int attr_hero_aptitude = 21179;
inline constexpr int attr_hero_save_talent = 21180;
inline constexpr int attr_hero_clear_min_atk = 21181;
inline constexpr int attr_hero_clear_max_atk = 21182;
inline constexpr int attr_hero_clear_min_pdef = 21183;
inline constexpr int attr_hero_clear_max_pdef = 21184;
inline constexpr int attr_hero_clear_min_mdef = 21185;
inline constexpr int attr_hero_clear_max_mdef = 21186;
// The eight attr_hero_clear_ properties are consecutive, 21181 to 21188: three pairs of minimum
// and maximum, then hp and hpr. The last two are single values, so a loop over pairs must end
// before this one.
inline constexpr int attr_hero_clear_hp = 21187;
inline constexpr int attr_hero_clear_hpr = 21188;
inline constexpr int attr_hero_sleep = 21189;
inline constexpr int attr_hero_sleep_cd = 21190;
inline constexpr int attr_hero_revive = 21191;
inline constexpr int attr_hero_dead_time = 21192;
inline constexpr int attr_hero_skill_forbid = 21193;
// Takes 21194 to 21203, ten slots, directly before attr_genius_level.
inline constexpr int attr_hero_tslot_beg = 21194; // and the next 9
inline constexpr int attr_genius_level = 21204;
// Takes 21205 to 21214, directly after the level. An index of 10 would read attr_horse_level.
inline constexpr int attr_genius_point_start = 21205; // and the next 9

// Mounts and pets
inline constexpr int attr_horse_level = 21215;
inline constexpr int attr_horse_exp = 21216;
inline constexpr int attr_horse_huanhua_model = 21217;
inline constexpr int attr_horse_huanhua_model_lib_1 = 21218;
inline constexpr int attr_horse_huanhua_model_lib_2 = 21219;
inline constexpr int attr_horse_equip1_star = 21220;
inline constexpr int attr_horse_equip2_star = 21221;
inline constexpr int attr_horse_equip3_star = 21222;
inline constexpr int attr_horse_equip4_star = 21223;
inline constexpr int attr_horse_equip5_star = 21224;
inline constexpr int attr_horse_equip6_star = 21225;
// The exp numbers follow the six stars in the same order, so the exp of a piece is its star's
// number plus 6. Piece 4 has its star at 21223 and its exp at 21229.
inline constexpr int attr_horse_equip1_exp = 21226;
inline constexpr int attr_horse_equip2_exp = 21227;
inline constexpr int attr_horse_equip3_exp = 21228;
inline constexpr int attr_horse_equip4_exp = 21229;
inline constexpr int attr_horse_equip5_exp = 21230;
inline constexpr int attr_horse_equip6_exp = 21231;
inline constexpr int attr_pet_reborn_cnt = 21232;
inline constexpr int attr_pet_skill_id_begin = 21233;    // and the next 19
// Parallel to the skill ids, 20 numbers later: the skill in place 5, counted from 0, has its id at
// 21238 and its level at 21258. Keep the place when going from one range to the other, as nothing
// else connects an id with its level.
inline constexpr int attr_pet_skill_level_begin = 21253; // and the next 19

// Month cards, recharge and shops
inline constexpr int attr_months_card_type = 21273;
inline constexpr int attr_months_card_rest_days = 21274;
inline constexpr int attr_months_card_reward = 21275;
inline constexpr int attr_privilege_expire_time = 21276;
// The numbered privileges follow the plain attr_privilege_expire_time at 21276, so privilege n is
// at 21276 + n, for n from 1 to 3. With n = 4 the result would be attr_privilege_boss.
inline constexpr int attr_privilege_1_expire_time = 21277;
inline constexpr int attr_privilege_2_expire_time = 21278;
inline constexpr int attr_privilege_3_expire_time = 21279;
inline constexpr int attr_privilege_boss = 21280;
inline constexpr int attr_recharge_gift = 21281;
inline constexpr int attr_recharge_gift2 = 21282;
inline constexpr int attr_recharge_rank_gold = 21283;
inline constexpr int attr_recharge_rank_gold2 = 21284;
inline constexpr int attr_recharge_rank_gold3 = 21285;
inline constexpr int attr_dayily_recharge = 21286;
inline constexpr int attr_dayily_recharge_hasget = 21287;
inline constexpr int attr_ljczqd_days = 21288;
inline constexpr int attr_ljczqd_state_lib = 21289;
inline constexpr int attr_ljczqd_state_lib2 = 21290;
inline constexpr int attr_ljczqd_ex_state_lib = 21291;
// Takes 21292 to 21391. The count 1 in the name is the first entry, so entry n is at 21291 + n.
inline constexpr int attr_shop_curbuy_cnt1 = 21292; // and the next 99
inline constexpr int attr_mystery_shop_buystate = 21392;
// Eight entries, 21393 to 21400, which follow directly after the buy state at 21392.
inline constexpr int attr_mystery_shop_item_idx_begin = 21393; // and the next 7
// One past the last entry, so a loop runs while the number is smaller than this: 21401 - 21393 = 8
// entries. Including it would add a ninth.
inline constexpr int attr_mystery_shop_item_idx_end = 21401;
inline constexpr int attr_ms_buy_fashion = 21402;

// Instances and activities
inline constexpr int attr_jyfb_cnt = 21403;
inline constexpr int attr_jyfb_exp = 21404;
inline constexpr int attr_jyfb_star = 21405;
inline constexpr int attr_tafang_exp = 21406;
inline constexpr int attr_stdb_exp = 21407;
inline constexpr int attr_yctt_reward_status = 21408;
inline constexpr int attr_guaji_start_time = 21409;
inline constexpr int attr_wqpd_all_exp = 21410;
inline constexpr int attr_wqpd_all_neigong = 21411;
// From here on some names lack the attr_ prefix. They are properties like the others, and a lookup
// through memberNamed needs the name exactly as it stands here.
inline constexpr int timed_task_0_70 = 21412;
inline constexpr int timed_task_1_00 = 21413;
inline constexpr int timed_task_3_00 = 21414;
inline constexpr int attr_tg_evalution1_S = 21415;
inline constexpr int attr_tg_evalution1_SS = 21416;
inline constexpr int attr_tg_evalution1_SSS = 21417;
inline constexpr int attr_tg_evalution2_S = 21418;
inline constexpr int attr_tg_evalution2_SS = 21419;
inline constexpr int attr_tg_evalution2_SSS = 21420;
// The rewards repeat the order of the evaluations, six numbers later: attr_tg_evalution1_SS is
// 21416 and attr_tg_reward1_SS is 21422. Within both groups the digit changes after three numbers.
inline constexpr int attr_tg_reward1_S = 21421;
inline constexpr int attr_tg_reward1_SS = 21422;
inline constexpr int attr_tg_reward1_SSS = 21423;
inline constexpr int attr_tg_reward2_S = 21424;
inline constexpr int attr_tg_reward2_SS = 21425;
inline constexpr int attr_tg_reward2_SSS = 21426;
inline constexpr int bhsh_current_rank = 21427;
inline constexpr int bhsh_current_score = 21428;
inline constexpr int yzhc_current_rank = 21429;
inline constexpr int yzhc_kill_score = 21430;
inline constexpr int jqbg_get_pres = 21431;
inline constexpr int jqbg_get_exp = 21432;
// Here the damage comes before the rank. The neighbouring bhsh, yzhc and yzlxc have the rank first
// and the score second, so code that treats all of them alike would swap these two.
inline constexpr int sjbs_my_dmg = 21433;
inline constexpr int sjbs_my_rank = 21434;
inline constexpr int yzlxc_my_rank = 21435;
inline constexpr int yzlxc_my_score = 21436;

// Events of new servers
inline constexpr int attr_os_fight_lvl_hasget = 21437;
// The hasget numbers from 21437 to 21446 have much the same order as the ranges of remaining stock
// in WorldProp that begin at prop_os_fight_lvl_1. The match isn't complete: WorldProp has no range
// named for tgjj, so the entries after it are shifted by one.
inline constexpr int attr_os_fight_hero_lvl_hasget = 21438;
inline constexpr int attr_os_fight_wing_hasget = 21439;
inline constexpr int attr_os_fight_tgjj_hasget = 21440;
inline constexpr int attr_os_fight_gjjj_hasget = 21441;
inline constexpr int attr_os_fight_lxjj_hasget = 21442;
inline constexpr int attr_os_fight_hsjj_hasget = 21443;
inline constexpr int attr_os_fight_qhjj_hasget = 21444;
inline constexpr int attr_os_fight_sqjj_hasget = 21445;
inline constexpr int attr_os_fight_wxjj_hasget = 21446;
inline constexpr int attr_os_fight_boss_canget = 21447;
inline constexpr int attr_os_fight_boss_hasget = 21448;
inline constexpr int attr_os_fight_tehui_hasget = 21449;
// The digit is the distance from the plain attr_os_fight_tehui_hasget at 21449: hasget1 is 21450
// and hasget6 is 21455. The plain name thus acts as entry 0, and there are seven properties in
// all.
inline constexpr int attr_os_fight_tehui_hasget1 = 21450;
inline constexpr int attr_os_fight_tehui_hasget2 = 21451;
inline constexpr int attr_os_fight_tehui_hasget3 = 21452;
inline constexpr int attr_os_fight_tehui_hasget4 = 21453;
inline constexpr int attr_os_fight_tehui_hasget5 = 21454;
inline constexpr int attr_os_fight_tehui_hasget6 = 21455;
inline constexpr int attr_one_time_hasget = 21456;
inline constexpr int attr_rich_man_dice_cnt = 21457;
inline constexpr int attr_rich_man_reward_state = 21458;
inline constexpr int openserver_lxcz_reward_status = 21459;
// The seven my_rank numbers up to 21466 are in the order of the rankings in WorldProp that begin
// at prop_world_level_start. With i counted from 0, rank 21460 + i belongs to the ranking that
// starts at 6723 + 50 * i: for i = 3 these are attr_world_enhance_my_rank and
// prop_world_enhance_start at 6873.
inline constexpr int attr_world_level_my_rank = 21460;
inline constexpr int attr_world_hero_combat_my_rank = 21461;
inline constexpr int attr_world_wing_my_rank = 21462;
inline constexpr int attr_world_enhance_my_rank = 21463;
inline constexpr int attr_world_five_combat_my_rank = 21464;
inline constexpr int attr_world_chop_stars_my_rank = 21465;
inline constexpr int attr_world_player_combat_my_rank = 21466;
// Not a rank, although it follows the my_rank group directly. A loop over the ranks has to stop at
// 21466.
inline constexpr int attr_world_consume_gold_cnt = 21467;

// The seven-day goals
inline constexpr int attr_qrmb_active_value = 21468;
inline constexpr int attr_qrmb_active_hasget = 21469;
// The thirteen _data properties run from 21470 to 21482.
inline constexpr int attr_qrmb_guild_data = 21470;
inline constexpr int attr_qrmb_friend_data = 21471;
inline constexpr int attr_qrmb_merge_equip_data = 21472;
inline constexpr int attr_qrmb_yabiao_data = 21473;
inline constexpr int attr_qrmb_wxlgd_data = 21474;
inline constexpr int attr_qrmb_qmwk_data = 21475;
inline constexpr int attr_qrmb_gwgc_data = 21476;
inline constexpr int attr_qrmb_sjbs_data = 21477;
inline constexpr int attr_qrmb_cmrw_data = 21478;
inline constexpr int attr_qrmb_normal_monster_data = 21479;
inline constexpr int attr_qrmb_elite_monster_data = 21480;
inline constexpr int attr_qrmb_boss_data = 21481;
inline constexpr int attr_qrmb_treasure_data = 21482;
// The goals have fifteen _hasget properties, 21483 to 21497, against thirteen _data properties. No
// offset leads from one group to the other, so a goal needs both numbers named.
inline constexpr int attr_qrmb_hybp_hasget = 21483;
inline constexpr int attr_qrmb_sgbp_hasget = 21484;
inline constexpr int attr_qrmb_bsbp_hasget = 21485;
inline constexpr int attr_qrmb_bwbp_hasget = 21486;
inline constexpr int attr_qrmb_xbbp_hasget = 21487;
inline constexpr int attr_qrmb_sjbp_hasget = 21488;
inline constexpr int attr_qrmb_zhbp_hasget = 21489;
inline constexpr int attr_qrmb_zlbp_hasget = 21490;
inline constexpr int attr_qrmb_zhzz_hasget = 21491;
inline constexpr int attr_qrmb_tgbp_hasget = 21492;
inline constexpr int attr_qrmb_zbbp_hasget = 21493;
inline constexpr int attr_qrmb_zbqh_hasget = 21494;
inline constexpr int attr_qrmb_wxbp_hasget = 21495;
inline constexpr int attr_qrmb_zsbp_hasget = 21496;
inline constexpr int attr_qrmb_djbp_hasget = 21497;

// Festivals
inline constexpr int attr_golden_egg_score = 21498;
inline constexpr int attr_golden_egg_get_reward = 21499;
inline constexpr int attr_summer_by_fashion = 21500;
inline constexpr int attr_summer_one_time_hasget = 21501;
inline constexpr int attr_sumer_giftwing = 21502;
inline constexpr int attr_seventh_box_is_get = 21503;
// Not the same property as ninthday_attr_wing_gift_state at 21508. The festivals put their name
// before attr_ in some names and after it in others, so search for both forms before adding one.
inline constexpr int attr_wing_gift_state = 21504;
inline constexpr int attr_teachersday_reward_state_lib = 21505;
inline constexpr int attr_ninthday_box_is_get = 21506;
inline constexpr int attr_ninthday_by_fashion = 21507;
inline constexpr int ninthday_attr_wing_gift_state = 21508;
inline constexpr int attr_halloween_box_is_get = 21509;
inline constexpr int halloween_attr_soul_gift_state = 21510;
inline constexpr int attr_thanksgiving_box_is_get = 21511;
inline constexpr int thanksgiving_attr_soul_gift_state = 21512;
inline constexpr int attr_doubleleven_box_is_get = 21513;
// The eight gift states 21514 to 21521 have the order of the purchases from
// FuncProp::doubleeleven_buy_beadsale on. Gift 4, counted from 0, is
// doubleeleven_attr_fivesale_gift_state at 21518 and is bought with function 2211. A gift inserted
// in one list alone would break that match.
inline constexpr int doubleeleven_attr_beadsale_gift_state = 21514;
inline constexpr int doubleeleven_attr_dominatesale_gift_state = 21515;
inline constexpr int doubleeleven_attr_feathersale_gift_state = 21516;
inline constexpr int doubleeleven_attr_unicornsale_gift_state = 21517;
inline constexpr int doubleeleven_attr_fivesale_gift_state = 21518;
inline constexpr int doubleeleven_attr_annosale_gift_state = 21519;
inline constexpr int doubleeleven_attr_Strongfossil_gift_state = 21520;
inline constexpr int doubleeleven_attr_FixDan_gift_state = 21521;
inline constexpr int attr_doubledenier_box_is_get = 21522;
// The states for fasion, huanwu and title, 21523 to 21525, match the purchases 2218 to 2220 in
// FuncProp. The soul state after them has no purchase next to those three.
inline constexpr int doubledenier_attr_fasion_gift_state = 21523;
inline constexpr int doubledenier_attr_huanwu_gift_state = 21524;
inline constexpr int doubledenier_attr_title_gift_state = 21525;
inline constexpr int doubledenier_attr_soul_gift_state = 21526;
inline constexpr int attr_happynewyear_box_is_get = 21527;
inline constexpr int happynewyear_attr_discount_gift_state = 21528;
inline constexpr int attr_HappyNewYear_onLineTime = 21529;
inline constexpr int attr_HappyNewYear_onLineReward_status = 21530;
inline constexpr int attr_HappyNewYear_onLineReward_isGet = 21531;
inline constexpr int womenday_attr_dominatesale_gift_state = 21532;
inline constexpr int womenday_lxcz_reward_status = 21533;
inline constexpr int nationalday_lxcz_reward_status = 21534;
// The same name exists in EID with the number 12114. The namespace decides which one is meant, so
// a using directive for both would make the name ambiguous.
inline constexpr int nationdaylxcz = 21535;
// Despite `world` in the name, the attr_world_ numbers are properties in EntityProp. The rankings
// of the whole world are in WorldProp, under names that begin with prop_world_.
inline constexpr int attr_world_qx_recharge_gold = 21536;
inline constexpr int attr_world_teachersday_recharge_gold = 21537;
inline constexpr int attr_world_nationalday_recharge_gold = 21538;
inline constexpr int attr_world_halloween_recharge_gold = 21539;
inline constexpr int attr_world_thanksgiving_gold_cnt = 21540;
inline constexpr int attr_world_doubleeleven_consume_gold = 21541;
inline constexpr int attr_world_doubledenierext_gold_cnt = 21542;
inline constexpr int attr_world_doubledenierext_gold_consumecnt = 21543;
inline constexpr int attr_world_happynewyear_recharge_gold = 21544;
inline constexpr int attr_world_happynewyear_consume_gold = 21545;
inline constexpr int attr_qmhb_cool_time = 21546;
inline constexpr int attr_qmhb_last_gold = 21547;
inline constexpr int attr_qmhb_send_redmoney = 21548;
// Takes 27300 to 27399, the highest numbers in this block; they also fit a signed 16-bit integer.
// The ranges for the floors in WorldProp have 200 entries while this one has 100, so a limit taken
// from there doesn't apply here.
inline constexpr int tg_best_clearance_time_begin = 27300; // and the next 99
} // namespace EntityProp

// Values of attr_pkmode.
namespace EntityProp {
// Reopens EntityProp for values, so names must differ from those above but numbers need not:
// pk_Faction and attr_pkstate are both 7. Never pass a pk_ constant where the number of a property
// is expected; the compiler accepts it, because both are plain int.
inline constexpr int pk_Peace = 0;
inline constexpr int pk_Red = 1;
inline constexpr int pk_Guild = 2;
inline constexpr int pk_Team = 3;
// The numbers follow no scale: pk_Guild is 2, while the two other guild modes are 4 and 6. Compare
// with a named mode, and don't test for a range.
inline constexpr int pk_GuildEnemy = 4;
inline constexpr int pk_Any = 5;
inline constexpr int pk_GuildAlly = 6;
inline constexpr int pk_Faction = 7;
} // namespace EntityProp

// Values of attr_guide_step at which the treasures open.
namespace EntityProp {
// The steps are consecutive from 1 to 7, so 0 lies below all of them.
inline constexpr int GuideStep_XueYu = 1;
inline constexpr int GuideStep_ShenDun = 2;
inline constexpr int GuideStep_XunZhang = 3;
inline constexpr int GuideStep_LongXing = 4;
inline constexpr int GuideStep_Guangyi = 5;
inline constexpr int GuideStep_Shenbin = 6;
inline constexpr int GuideStep_QiLinBi = 7;
} // namespace EntityProp

// Reasons for requesting another player's data.
namespace EntityProp {
inline constexpr int GetPlayerDataReason_MainUI = 1;
inline constexpr int GetPlayerDataReason_Rank = 2;
// The reason for a companion hero continues the sequence of the reasons for players.
// GetPlayerDataReason_Rank is 2 and this is 3, so the number alone tells the two rank requests
// apart.
inline constexpr int GetHeroDataReason_Rank = 3;
} // namespace EntityProp

// Function ids (16 bits) of requests to the server and of its notifications.
namespace FuncProp {
// Function ids and properties are separate number spaces, though both have 16 bits. 2001 is
// player_data_request here and prop_world_merge_time in WorldProp.
inline constexpr int player_setting = 2;
inline constexpr int item_use = 3;
inline constexpr int achieve_reward = 121;
inline constexpr int open_achivement = 153;
inline constexpr int tejiejihuo = 162;
// Opcode has constants with similar names but other numbers: Op_use_exp_jad is 30013. An id from
// this block names a function, one from Opcode a reason for a change in the player's data.
inline constexpr int use_exp_jad = 200;
inline constexpr int use_kongfu_jad = 201;
inline constexpr int QuickBuyAchievement = 205;
inline constexpr int guild_team_invite = 320;
inline constexpr int guild_team_result = 321;
inline constexpr int guild_team_enter_scene = 322;
inline constexpr int guild_team_get_reward = 323;
inline constexpr int fashion_upgrade = 365;
inline constexpr int fashion_consume = 366;

// The role
inline constexpr int player_data_request = 2001;
inline constexpr int save_client_data = 2002;
inline constexpr int save_guide_step = 2003;
inline constexpr int function_get = 2004;
inline constexpr int get_lvl20_gift = 2005;
inline constexpr int get_lvl62_gift = 2006;
inline constexpr int role_reborn = 2007;
inline constexpr int exchange_xiuwei = 2008;
inline constexpr int xiuwei_buy = 2009;
inline constexpr int purchase_and_use = 2010;
inline constexpr int neigong_upgrade = 2011;
inline constexpr int totem_upgrade = 2012;
inline constexpr int archive_upgrade = 2013;
inline constexpr int clear_pk_value = 2014;
inline constexpr int hmjy_back = 2015;
inline constexpr int player_relive = 2016;
inline constexpr int player_upgrade_wings = 2017;
inline constexpr int player_select_wings = 2018;
inline constexpr int wing_refine_request = 2019;
inline constexpr int PutOnModel = 2020;
inline constexpr int use_hero_exp_jade = 2021;
inline constexpr int exp_refine = 2022;
inline constexpr int offline_guaji = 2023;
inline constexpr int GetOfflineExp = 2024;
inline constexpr int GetOfflineItem = 2025;

// Items and equipment
inline constexpr int shiyongcangku = 2026;
// ItemProp has a constant with this name too, the key 22 of an item's values. This one is the
// function.
inline constexpr int Item_Insure = 2027;
inline constexpr int BookMerge = 2028;
inline constexpr int material_merge = 2029;
inline constexpr int stove_merge = 2030;
inline constexpr int equip_enhance = 2031;
inline constexpr int hero_equip_enhance = 2032;
inline constexpr int equip_zhuhun = 2033;
inline constexpr int equip_zhuhun_inherit = 2034;
inline constexpr int equipment_upgrade = 2035;
inline constexpr int equipment_conversion = 2036;
inline constexpr int equipjasper_conversion = 2037;
inline constexpr int steelpattern_upgrade = 2038;
inline constexpr int holyequip_compose = 2039;
inline constexpr int add_spirit = 2040;
inline constexpr int transfer_spirit = 2041;
inline constexpr int bless_weapon = 2042;
inline constexpr int buy_bless_oil = 2043;
inline constexpr int hunshi_lvlup = 2044;
inline constexpr int hunshi_exp_buy = 2045;
inline constexpr int hero_hunshi_lvlup = 2046;

// The companion hero and the war soul
inline constexpr int Hero_Select = 2047;
inline constexpr int Hero_Model_Change = 2048;
inline constexpr int change_hero_job = 2049;
inline constexpr int hero_reborn = 2050;
inline constexpr int hero_exchange_xiuwei = 2051;
// Actions for the companion hero have function ids of their own, at no fixed distance from those
// for the role: wings 2017 and 2052, soul stones 2044 and 2046, enhancement 2031 and 2032. Code
// that serves both must pick the id by name.
inline constexpr int hero_upgrade_wings = 2052;
inline constexpr int hero_select_wings = 2053;
inline constexpr int hero_clear = 2054;
inline constexpr int hero_clear_ok = 2055;
inline constexpr int on_off_hero_skill = 2056;
inline constexpr int jingmai_upgrade_onekey = 2057;
inline constexpr int exchange_zhenqi = 2058;
inline constexpr int buy_and_use_zhanqidan = 2059;
inline constexpr int buy_and_use_xiuweidan = 2060;
inline constexpr int soul_upgrade = 2061;
inline constexpr int genius_activate = 2062;
inline constexpr int wsAptitude = 2063;
inline constexpr int ws_fight_sleep = 2064;
inline constexpr int ws_cancel_merge = 2065;
inline constexpr int ws_select_slot = 2066;
inline constexpr int palyer_hero_revive = 2067;

// Pets and treasures
inline constexpr int petInherit = 2068;
inline constexpr int petSkillXiLian = 2069;
inline constexpr int petSkillUpgrade = 2070;
inline constexpr int treasure_upgrade = 2071;
inline constexpr int treasure_exp_buy = 2072;
inline constexpr int artifact_operate = 2073;
inline constexpr int artifact_fragment_compose = 2074;
inline constexpr int FabaoUpgrade = 2075;
inline constexpr int FabaoAdvance = 2076;
inline constexpr int FabaoHuanHua = 2077;
inline constexpr int ardent_ring = 2078;
inline constexpr int upgrade_ring = 2079;
inline constexpr int upgrade_medal = 2080;
inline constexpr int convey_couple = 2081;
inline constexpr int get_treasurefashion = 2082;
inline constexpr int XBJF = 2083;

// Teams and guilds
inline constexpr int MJTZ_Create_Team = 2084;
inline constexpr int TeamConfig = 2085;
inline constexpr int team_call = 2086;
inline constexpr int guild_call = 2087;
inline constexpr int kick_from_guild = 2088;
inline constexpr int HHGH_UpLevel = 2089;
inline constexpr int GetGuildBossInstanceInfo = 2090;
inline constexpr int OpenGuildBossInstance = 2091;
inline constexpr int EnterGuildBossInstance = 2092;

// Activities and instances
inline constexpr int dailyReward = 2093;
inline constexpr int bc_position = 2094;
inline constexpr int give_up_yb = 2095;
inline constexpr int rob_goods = 2096;
inline constexpr int ya_biao_failed = 2097;
inline constexpr int pop_settle_ui = 2098;
inline constexpr int fuben_reward = 2099;
inline constexpr int jyfb_op = 2100;
// Out of sequence: the ids around it are 2100 and 2101, and the block otherwise ends at 2238.
// Sorting by position in the file thus doesn't sort by number, and 2901 is already taken when the
// sequence grows.
inline constexpr int get_eventdata = 2901;
inline constexpr int OneKeySaoDang = 2101;
inline constexpr int Restore = 2102;
inline constexpr int GoToDXGD = 2103;
inline constexpr int GoToMYGD = 2104;
inline constexpr int GoToLZSD = 2105;
inline constexpr int GoToTQJD = 2106;
inline constexpr int enter_zssd = 2107;
inline constexpr int wxlgd_go_2_floor = 2108;
inline constexpr int TG_getReward = 2109;
inline constexpr int get_zzzl_gift = 2110;
inline constexpr int zzzl_saodang = 2111;
inline constexpr int get_Weiwang_Reward = 2112;
inline constexpr int xsrw = 2113;
inline constexpr int word_boss_inspire = 2114;
inline constexpr int cross_fishing = 2115;
inline constexpr int cross_pickup_treasure_box = 2116;
inline constexpr int mine_score_exchange = 2117;
inline constexpr int mine_stone_exchange = 2118;
inline constexpr int buy_mine_triple_times = 2119;
inline constexpr int CaiShenLanLu = 2120;
inline constexpr int yctt_max_floor = 2121;
inline constexpr int yctt_failed = 2122;
inline constexpr int yctt_challenge_again = 2123;
inline constexpr int yctt_not_enough_level = 2124;
inline constexpr int yctt_fast_finish = 2125;
inline constexpr int applyKFJJC = 2126;
inline constexpr int kfjjc_pipeiReward = 2127;
inline constexpr int kfjjc_scoreReward = 2128;
inline constexpr int pd_get_girl_list = 2129;
inline constexpr int pd_send_gift = 2130;
inline constexpr int pd_mobai = 2131;
inline constexpr int pd_red_begin = 2132;
inline constexpr int pd_grab_red = 2133;
inline constexpr int pd_send_grab_result = 2134;

// Welfare, recharge and privileges
inline constexpr int gift_reward = 2135;
inline constexpr int maildata = 2136;
inline constexpr int get_sign_reward = 2137;
inline constexpr int get_7_days_reward = 2138;
inline constexpr int get_lj_online_reward = 2139;
inline constexpr int OnlineRepay = 2140;
inline constexpr int resource_back = 2141;
inline constexpr int get_stone_gift = 2142;
inline constexpr int qf = 2143;
inline constexpr int MRSC = 2144;
inline constexpr int first_recharge_gift = 2145;
inline constexpr int first_recharge_gift2 = 2146;
inline constexpr int recharge_once = 2147;
inline constexpr int lxcz_get_reward = 2148;
// Continues in ljcz_get_reward_ex, which is a function of its own with the next number and not a
// variant chosen by a parameter here.
inline constexpr int ljcz_get_reward = 2149;
inline constexpr int ljcz_get_reward_ex = 2150;
inline constexpr int ljxf_get_reward = 2151;
inline constexpr int dayily_recharge_get_reward = 2152;
inline constexpr int privilege_buy = 2153;
inline constexpr int privilege_reward = 2154;
inline constexpr int get_wechat_code = 2155;
inline constexpr int get_pttq_reward = 2156;

// Events of new and of merged servers
inline constexpr int OpenServerActivityNew = 2157;
inline constexpr int get_openserver_rank_data = 2158;
inline constexpr int all_player_vip = 2159;
inline constexpr int tjhk_get_reward = 2160;
inline constexpr int hhjj_get_reward = 2161;
inline constexpr int tjjj_get_reward = 2162;
inline constexpr int get_graduation_gift = 2163;
inline constexpr int mystery_shop_refresh = 2164;
inline constexpr int mystery_shop_buy = 2165;
inline constexpr int luckycircle = 2166;
// Requests and notifications share this number space, and the number doesn't show the direction.
// Some events have one id for the action and another for the result, such as luckycircle and this
// one, or beast_card_turn and beast_card_result.
inline constexpr int luckycircle_result = 2167;
inline constexpr int getLuckyDrawTicket = 2168;
inline constexpr int openServerLunckyDraw = 2169;
inline constexpr int LuckyDrawResult = 2170;
inline constexpr int getLuckyDrawTimesReward = 2171;
inline constexpr int rich_man_dice = 2172;
inline constexpr int rich_man_get_dice_reward = 2173;
inline constexpr int rich_man_get_score_reward = 2174;
inline constexpr int beast_card_turn = 2175;
inline constexpr int beast_card_result = 2176;
inline constexpr int beast_card_convert = 2177;
inline constexpr int jubaopen = 2178;
inline constexpr int FundRepay = 2179;
inline constexpr int CityFund = 2180;
inline constexpr int one_time_buy = 2181;
inline constexpr int singleRecharge = 2182;
inline constexpr int merge_merge_activity = 2183;
// Merged servers have their own ids for rewards that also exist without the prefix:
// lxcz_get_reward is 2148 and this is 2184. For ljxf the ids are 2151 and 2185, so the distance
// isn't constant.
inline constexpr int merge_lxcz_get_reward = 2184;
inline constexpr int merge_ljxf_get_reward = 2185;
inline constexpr int buy_fashion = 2186;

// Festivals
inline constexpr int smash_golden_egg = 2187;
inline constexpr int reset_golden_egg = 2188;
inline constexpr int get_egg_score_reward = 2189;
inline constexpr int summer_one_time_buy = 2190;
inline constexpr int summer_buy_gift = 2191;
inline constexpr int summer_buy_fashion = 2192;
inline constexpr int seventh_get_box = 2193;
inline constexpr int seventh_buy_box_key = 2194;
inline constexpr int seventh_gotoAc_jzsl = 2195;
// Capitals vary between the festivals, and both the compiler and memberNamed tell them apart:
// teacherday_buy_wingsale would not be found.
inline constexpr int teacherday_Buy_WingSale = 2196;
inline constexpr int teacherday_lxcz_get_reward = 2197;
inline constexpr int nationalday_lxzc = 2198;
inline constexpr int ninthday_buy_fashion = 2199;
inline constexpr int thanksgiving_get_box = 2200;
inline constexpr int thanksgiving_buy_box_key = 2201;
inline constexpr int thanksgiving_buy_material = 2202;
inline constexpr int thanksgiving_gotoAc_jzsl = 2203;
inline constexpr int doubleeleven_get_box = 2204;
inline constexpr int doubleeleven_buy_box_key = 2205;
inline constexpr int doubleeleven_getdoublegold = 2206;
// The first of eight purchases, 2207 to 2214, in the order of the gift states in EntityProp.
// Purchase number + 19307 gives the state: 2207 + 19307 = 21514 for the beadsale, 2214 + 19307 =
// 21521 for FixDan.
inline constexpr int doubleeleven_buy_beadsale = 2207;
inline constexpr int doubleeleven_buy_dominatesale = 2208;
inline constexpr int doubleeleven_buy_feathersale = 2209;
inline constexpr int doubleeleven_buy_unicornsale = 2210;
inline constexpr int doubleeleven_buy_fivesale = 2211;
inline constexpr int doubleeleven_buy_annosale = 2212;
inline constexpr int doubleeleven_buy_Strongfossil = 2213;
inline constexpr int doubleeleven_buy_FixDan = 2214;
inline constexpr int doubledenier_get_box = 2215;
inline constexpr int doubledenier_buy_box_key = 2216;
inline constexpr int doubledenier_buy_material = 2217;
// This and the next two ids match the states 21523 to 21525 in EntityProp, at a distance of 19305.
// The purchase of material before them has no place in that match.
inline constexpr int doubledenier_buy_fasion = 2218;
inline constexpr int doubledenier_buy_huanwu = 2219;
inline constexpr int doubledenier_buy_title = 2220;
inline constexpr int doubledenier_gotoAc_jzsl = 2221;
inline constexpr int happynewyear_get_box = 2222;
inline constexpr int happynewyear_buy_box_key = 2223;
inline constexpr int happynewyear_getOnlinereward = 2224;
inline constexpr int happynewyear_discountSales = 2225;
inline constexpr int happynewyear_getdoublegold = 2226;
inline constexpr int womenday_lxzc = 2227;
inline constexpr int womenday_buy_dominatesale = 2228;

// Other events
inline constexpr int yqs_water = 2229;
// The bound and the plain variant are separate functions. Opcode keeps the same distinction with
// other numbers, Op_yqs_water at 30018 and Op_yqs_water_bind at 30019.
inline constexpr int yqs_water_bind = 2230;
inline constexpr int yqs_reward_times = 2231;
inline constexpr int yqs_get_rank_data = 2232;
inline constexpr int yqs_get_hongbao_record = 2233;
inline constexpr int yqs_grap_hongbao = 2234;
inline constexpr int qmhb_grab_red_packet = 2235;
inline constexpr int qmhb_send_red_packet = 2236;
inline constexpr int qrmb_get_reward = 2237;
inline constexpr int qrmb_get_active_reward = 2238;
} // namespace FuncProp

// Events, activities and the player's counters for them, by number. 11401 to 11410 are the funds. The daily
// uses of an item are counted under its id + 100000.
namespace EID {
// The largest numbers of this block are the counters of shops. An item in place 7 of shop 12 has
// buylmtbegin + 100 * 12 + 7 = 16207. The range ends at 19999, so it has room for shops up to 49
// and places up to 99; place 100 would count for the next shop. The counters for items start far
// above, item 2501 at 102501, which no longer fits into 16 bits as the properties do.
inline constexpr int gcz = 15;
inline constexpr int mnhs = 113;
inline constexpr int jqld = 115;
inline constexpr int bhsh = 119;

// The floors of the dominate road have the same numbers as their maps
inline constexpr int zzzl1 = 1040;
// Follows directly after the floors of the dominate road, which use 1040 to 1129. It isn't the
// number of the map: MapID::jyfb is 1028.
inline constexpr int jyfb = 1130;
// Has the same number as MapID::fyzd. Since the limit for jyfb is kept in this row, a lookup of
// that limit needs 1027 and not 1130.
inline constexpr int fyzd = 1027; // the row of this event holds the limit for jyfb
inline constexpr int qsweiwang = 10100;
inline constexpr int qsjingying = 10101;
inline constexpr int qsgongxun = 10102;
// The four qs counters are consecutive from 10100, in the order weiwang, jingying, gongxun, chumo.
// The quest lines with those words have the numbers 5, 4, 2 and 8, so a line can't be turned into
// its counter by adding a base.
inline constexpr int qschumo = 10103;
inline constexpr int richtz = 10013;
inline constexpr int gfmrhyd = 10206;
inline constexpr int xwdh = 10625;

// Purchases in shops: add 100 times the shop and the item's place in it
inline constexpr int buylmtbegin = 15000; // and the next 4999

// Activities and instances
inline constexpr int txdy = 12001;
inline constexpr int pdlg = 12002;
inline constexpr int stdb = 12003;
inline constexpr int jqbg = 12004;
inline constexpr int qmjb = 12005;
inline constexpr int swd = 12006;
inline constexpr int swkd = 12007;
inline constexpr int wxlgd = 12008;
// The second constant for wxlgd has a number of its own, so a check for wxlgd alone doesn't cover
// it.
inline constexpr int wxlgd2 = 12009;
inline constexpr int cqsd = 12010;
inline constexpr int cbg = 12011;
// Separate from cbg, the number before it. Both are in use as names, so don't replace one by the
// other.
inline constexpr int cangbaoge = 12012;
inline constexpr int vipgj = 12013;
inline constexpr int cmd = 12014;
inline constexpr int ctg = 12015;
inline constexpr int szmg = 12016;
inline constexpr int skmg = 12017;
inline constexpr int yctt = 12018;
inline constexpr int cgdb = 12019;
inline constexpr int hdhl = 12020;
inline constexpr int sjbs = 12021;
inline constexpr int yzlxc = 12022;
inline constexpr int smsd = 12023;
inline constexpr int wmt = 12024;
inline constexpr int zzzl = 12025;
// Unlike zzzl1 above, zzzl and zzzl_sd are not floors: their numbers 12025 and 12026 belong to
// this sequence and match no map in MapID.
inline constexpr int zzzl_sd = 12026;
inline constexpr int bhmj = 12027;
inline constexpr int bhhd = 12028;
inline constexpr int hhjd = 12029;
inline constexpr int czmb = 12030;
inline constexpr int jb = 12031;
inline constexpr int jzsl = 12032;
inline constexpr int bsjd = 12033;
inline constexpr int tf = 12034;
inline constexpr int lhg = 12035;
inline constexpr int tdsl = 12036;
// The six cailiao numbers are consecutive, so number n is 12036 + n: cailiao4 is 12040. With n = 0
// the result would be tdsl and with n = 7 it would be jwxg.
inline constexpr int cailiao1 = 12037;
inline constexpr int cailiao2 = 12038;
inline constexpr int cailiao3 = 12039;
inline constexpr int cailiao4 = 12040;
inline constexpr int cailiao5 = 12041;
inline constexpr int cailiao6 = 12042;
inline constexpr int jwxg = 12043;
inline constexpr int gzlm = 12044;
inline constexpr int mymy = 12045;
inline constexpr int ygkd = 12046;
inline constexpr int hscbd = 12047;
inline constexpr int embhs = 12048;
inline constexpr int ymsm = 12049;
inline constexpr int hjhd = 12050;
inline constexpr int mjfy = 12051;
inline constexpr int syjj = 12052;
inline constexpr int bwlb = 12053;
inline constexpr int tdxm = 12054;
inline constexpr int sdmy = 12055;
inline constexpr int mhsd = 12056;
inline constexpr int bytq = 12057;
inline constexpr int hjtq = 12058;
inline constexpr int zztq = 12059;
inline constexpr int yxfyzd = 12060;
inline constexpr int mbkfjjc = 12061;
inline constexpr int mbkfjjcpp = 12062;
// Three numbers share the stem mbkfjjc: the plain one at 12061, then pp and reward. They are
// separate entries and are not added up here.
inline constexpr int mbkfjjcreward = 12063;

// The player's daily counts
inline constexpr int qscangqiong = 12064;
// The next entry, freeclearredname, is a separate count, so using up one of the two leaves the
// other as it was.
inline constexpr int freerevive = 12065;
inline constexpr int freeclearredname = 12066;
inline constexpr int qfxzqfz = 12067;
inline constexpr int pjylz = 12068;
inline constexpr int hdhxw = 12069;
inline constexpr int wjgyjy = 12070;
inline constexpr int mrcwjbpy = 12071;
inline constexpr int hs_jyxz = 12072;
inline constexpr int jylblq = 12073;
inline constexpr int yxjylblq = 12074;
inline constexpr int cjjllb = 12075;
inline constexpr int lqjllb = 12076;
inline constexpr int jbjllb = 12077;
inline constexpr int rxjz = 12078;
inline constexpr int donatemoney = 12079;
inline constexpr int guild_compete = 12080;
inline constexpr int lxjy = 12081;
inline constexpr int ljhyd = 12082;
inline constexpr int mrpgift = 12083;
inline constexpr int qf_money = 12084;
inline constexpr int qf_ticket = 12085;
inline constexpr int yqs = 12086;
inline constexpr int yaoqianshumf = 12087;
inline constexpr int yaoqianshubymf = 12088;
// This and the next two numbers, 12301 to 12303, leave the sequence, which goes on at 12089 after
// them. A new entry placed after them in the file must not continue from 12303 without a check of
// both sequences.
inline constexpr int yaoqianshulq = 12301;
inline constexpr int yaoqianshuyb = 12302;
inline constexpr int yaoqianshurank = 12303;
// Number n of this group is 12088 + n, up to wq_lw_5 at 12093. The base 12088 itself is
// yaoqianshubymf, so n must start at 1.
inline constexpr int wq_lw_1 = 12089;
inline constexpr int wq_lw_2 = 12090;
inline constexpr int wq_lw_3 = 12091;
inline constexpr int wq_lw_4 = 12092;
inline constexpr int wq_lw_5 = 12093;
inline constexpr int lwcs = 12094;

// Rewards and events
inline constexpr int gfmrqd = 12095;
inline constexpr int gfmrsc = 12096;
inline constexpr int gfmrdllb1 = 12097;
inline constexpr int gfmrzxlb1 = 12098;
inline constexpr int mzzxlj = 12099;
inline constexpr int lxcz = 12100;
inline constexpr int ljxf = 12101;
// FuncProp has the same name for the function 2159. This number is the event, so the two can't
// stand in for each other.
inline constexpr int all_player_vip = 12102;
inline constexpr int dbcz = 12103;
inline constexpr int doubleonedbcz = 12104;
inline constexpr int xsth = 12105;
inline constexpr int jbp = 12106;
inline constexpr int czzp = 12107;
inline constexpr int xydzp = 12108;
inline constexpr int ybdzp = 12109;
inline constexpr int richcz = 12110;
inline constexpr int richjf = 12111;
inline constexpr int richbs = 12112;
inline constexpr int zjd = 12113;
// The property with the same name is EntityProp::nationdaylxcz at 21535.
inline constexpr int nationdaylxcz = 12114;
inline constexpr int wechatlxdl = 12115;
inline constexpr int wechatschb = 12116;
inline constexpr int wechatpttq = 12117;
// The four wechat events are in the order lxdl, schb, pttq, zlhb. In WorldProp the matching group
// runs from 7863 to 7866, with ljdl in the first place.
inline constexpr int wechatzlhb = 12118;
} // namespace EID

// Properties that the server keeps for the whole world, by number (16 bits).
namespace WorldProp {
// World properties don't arrive by themselves when a screen needs them at once:
// CommonFunc::syncWorldDataRequire requests them by these numbers, and "msg_finish" reports their
// arrival. Read them after that event and not right after the request.
inline constexpr int city_master_player = 1000;
inline constexpr int city_master_guild = 1001;
inline constexpr int prop_world_merge_time = 2001;
// The count of merges is far from the time of the merge, 6001 against 2001, so a request for both
// must name both.
inline constexpr int prop_world_merge_cnt = 6001;
inline constexpr int prop_world_vip_cnt = 6002;
inline constexpr int world_CheapGift = 6003;
inline constexpr int world_luckyDrawJackpot = 6004;
inline constexpr int ma_shang_qiang_gou = 6005;

// The siege war, statues and worship
inline constexpr int city_master_seize_time = 6006;
// The five jobs take 6007 to 6011. The city master's player and guild are separate properties, at
// 1000 and 1001.
inline constexpr int prop_gcz_job_master = 6007;
inline constexpr int prop_gcz_job_deputy = 6008;
inline constexpr int prop_gcz_job_general = 6009;
inline constexpr int prop_gcz_job_decree = 6010;
inline constexpr int prop_gcz_job_manager = 6011;
inline constexpr int mobai_bishi_count = 6012;
inline constexpr int mobai_money_count = 6013;
// The six numbers from here form three pairs, zs, fs and ds. In a pair the `other` number comes
// second: 6016 is the first fs and 6017 the other fs.
inline constexpr int prop_first_zs_data = 6014;
inline constexpr int prop_first_other_zs_data = 6015;
inline constexpr int prop_first_fs_data = 6016;
inline constexpr int prop_first_other_fs_data = 6017;
inline constexpr int prop_first_ds_data = 6018;
inline constexpr int prop_first_other_ds_data = 6019;
inline constexpr int ysjdc_rank = 6020;
inline constexpr int qfxz_rank = 6021;
inline constexpr int zszb = 6022;

// One for each floor of the sky pass
inline constexpr int tg_best_clearance_playerinfo_begin = 6023;  // and the next 199
// Starts 200 after the range for the player information, so both numbers of a floor differ by 200:
// the fifth floor has 6027 and 6227. The range ends at 6422, and 6423 to 6622 are not assigned
// before the rankings begin.
inline constexpr int tg_best_clearance_playermodel_begin = 6223; // and the next 199

// Rankings: one number for each place
inline constexpr int prop_yqs_rank_begin = 6623;                   // and the next 49
// The rankings with 50 places are spaced by exactly 50. With the place counted from 1, its number
// is the start + place - 1: place 12 of prop_world_wing_start is 6823 + 11 = 6834. Place 51 would
// be the first place of the next ranking, so a list must be cut at 50.
inline constexpr int prop_qmhb_rank_begin = 6673;                  // and the next 49
// This ranking and the six after it have the order of the my_rank properties in EntityProp, which
// start at attr_world_level_my_rank. Keep both lists in step when one of them changes.
inline constexpr int prop_world_level_start = 6723;                // and the next 49
inline constexpr int prop_world_hero_combat_start = 6773;          // and the next 49
inline constexpr int prop_world_wing_start = 6823;                 // and the next 49
inline constexpr int prop_world_enhance_start = 6873;              // and the next 49
inline constexpr int prop_world_five_combat_start = 6923;          // and the next 49
inline constexpr int prop_world_chop_stars_start = 6973;           // and the next 49
inline constexpr int prop_world_player_combat_start = 7023;        // and the next 49
inline constexpr int prop_world_recharge_start = 7073;             // and the next 49
// The name has qx where the player's own amount is EntityProp::attr_world_qx_recharge_gold. For
// the next festival the spelling differs, teacherday here and teachersday there.
inline constexpr int prop_world_qx_recharge_start = 7123;          // and the next 49
inline constexpr int prop_world_teacherday_recharge_start = 7173;  // and the next 49
// The last ranking with 50 places, 7223 to 7272. Those that follow have ten, so a page size of 50
// must not be carried over to them.
inline constexpr int prop_world_nationalday_recharge_start = 7223; // and the next 49

// More rankings: one number for each place, up to the one before the end
inline constexpr int prop_world_consume_start = 7273; // and the next 9
// No place has this number: the ranking holds 7273 to 7282, and the next one starts one after the
// end. A ranking thus uses 11 numbers, ten places and the end, and the starts are 11 apart.
inline constexpr int prop_world_consume_end = 7283;
inline constexpr int prop_world_halloween_recharge_start = 7284; // and the next 9
// Subtracting the start gives the number of places, 7294 - 7284 = 10, so a loop can take its
// length from the pair.
inline constexpr int prop_world_halloween_recharge_end = 7294;
inline constexpr int prop_world_thanksgiving_recharge_start = 7295; // and the next 9
inline constexpr int prop_world_thanksgiving_recharge_end = 7305;
inline constexpr int prop_world_doubleeleven_consume_start = 7306; // and the next 9
inline constexpr int prop_world_doubleeleven_consume_end = 7316;
inline constexpr int prop_world_doubledenier_recharge_start = 7317; // and the next 9
// This festival has two rankings, one for recharge and one for consumption. The start of the
// second, 7328, follows the end of the first directly, so going past the end by mistake shows
// players from the other ranking.
inline constexpr int prop_world_doubledenier_recharge_end = 7327;
inline constexpr int prop_world_doubledenier_consume_start = 7328; // and the next 9
inline constexpr int prop_world_doubledenier_consume_end = 7338;
inline constexpr int prop_world_happynewyear_recharge_start = 7339; // and the next 9
inline constexpr int prop_world_happynewyear_recharge_end = 7349;
inline constexpr int prop_world_happynewyear_consume_start = 7350; // and the next 9
// The last end, directly before the ranges of remaining stock at 7361.
inline constexpr int prop_world_happynewyear_consume_end = 7360;

// Remaining stock of the rewards on new servers: one number for each row of rewards
inline constexpr int prop_os_fight_lvl_1 = 7361;      // and the next 49
// The ranges of stock are spaced by 50, and the row of rewards is counted from 0: row 2 of the
// hero levels is 7411 + 2 = 7413. A table with more than 50 rows would show the stock of the next
// event.
inline constexpr int prop_os_fight_hero_lvl_1 = 7411; // and the next 49
inline constexpr int prop_ns_fight_wing_1 = 7461;     // and the next 49
// Follows the wing directly, because there is no range for tgjj in between. EntityProp does have
// attr_os_fight_tgjj_hasget at that place, so pair the stock with the player's own state by name
// and not by position.
inline constexpr int prop_ns_fight_gjjj_1 = 7511;     // and the next 49
inline constexpr int prop_ns_fight_lxjj_1 = 7561;     // and the next 49
inline constexpr int prop_ns_fight_hsjj_1 = 7611;     // and the next 49
inline constexpr int prop_ns_fight_qhjj_1 = 7661;     // and the next 49
inline constexpr int prop_ns_fight_sqjj_1 = 7711;     // and the next 49
inline constexpr int prop_ns_fight_wxjj_1 = 7761;     // and the next 49
// Ends at 7860, directly before prop_qmhb_first_person.
inline constexpr int tjjj_reward_begin = 7811;        // and the next 49

// Events. Those that mark a period hold when it begins and when it ends
inline constexpr int prop_qmhb_first_person = 7861;
inline constexpr int prop_qmhb_red_all_money = 7862;
inline constexpr int prop_world_wechat_ljdl = 7863;
inline constexpr int prop_world_wechat_schb = 7864;
inline constexpr int prop_world_wechat_pttq = 7865;
inline constexpr int prop_world_wechat_zlhb = 7866;
// An isopen property is separate from the one for the ranking's entries, which start at
// prop_world_consume_start.
inline constexpr int prop_world_consumerankisopen = 7867;
// Spelled with a double k, as is prop_world_doubledenier_rechargerankkisopen below, while the
// counterpart for the new year has a single one. A lookup by name needs each spelling exactly.
inline constexpr int prop_world_rechargerankkisopen = 7868;
inline constexpr int prop_world_golden_egg = 7869;
inline constexpr int prop_world_double_exp = 7870;
inline constexpr int prop_world_summer = 7871;
inline constexpr int prop_world_summer_wing = 7872;
inline constexpr int prop_world_seventh = 7873;
inline constexpr int prop_world_teacherday = 7874;
inline constexpr int prop_world_teacherday_double_exp = 7875;
inline constexpr int prop_world_teacherday_wing_sale = 7876;
inline constexpr int prop_world_moon = 7877;
inline constexpr int prop_world_moon_double_exp = 7878;
inline constexpr int prop_world_nationalday_recharge = 7879;
inline constexpr int prop_world_nationalday_rechargerank = 7880;
inline constexpr int prop_world_nationalday_doubleexp = 7881;
inline constexpr int prop_world_nationalday_kickegg = 7882;
// The five numbers for kickegg, doubleexp, piggift, loginbag and wingsale repeat for other
// festivals in the same order. Those of halloween are 7 higher: this is 7883, and
// prop_world_halloween_kickegg is 7890.
inline constexpr int prop_world_dninthday_kickegg = 7883;
inline constexpr int prop_world_dninthday_doubleexp = 7884;
inline constexpr int prop_world_dninthday_piggift = 7885;
inline constexpr int prop_world_dninthday_loginbag = 7886;
inline constexpr int prop_world_dninthday_wingsale = 7887;
inline constexpr int prop_world_dninthday_fashion = 7888;
// A number without a suffix, which comes before the parts of the festival. Thanksgiving has no
// such entry, so its first number is already a part.
inline constexpr int prop_world_halloween = 7889;
inline constexpr int prop_world_halloween_kickegg = 7890;
inline constexpr int prop_world_halloween_doubleexp = 7891;
inline constexpr int prop_world_halloween_piggift = 7892;
inline constexpr int prop_world_halloween_loginbag = 7893;
inline constexpr int prop_world_halloween_wingsale = 7894;
inline constexpr int prop_world_halloween_rechargerank = 7895;
// The six parts up to the rechargerank have the order of those for halloween, 6 numbers later:
// 7890 becomes 7896 and 7895 becomes 7901.
inline constexpr int prop_world_thanksgiving_kickegg = 7896;
inline constexpr int prop_world_thanksgiving_doubleexp = 7897;
inline constexpr int prop_world_thanksgiving_piggift = 7898;
inline constexpr int prop_world_thanksgiving_loginbag = 7899;
inline constexpr int prop_world_thanksgiving_wingsale = 7900;
inline constexpr int prop_world_thanksgiving_rechargerank = 7901;
inline constexpr int prop_world_doubleeleven = 7902;
inline constexpr int prop_world_doubleeleven_kickegg = 7903;
inline constexpr int prop_world_doubleeleven_doublerec = 7904;
inline constexpr int prop_world_doubleeleven_loginbox = 7905;
inline constexpr int prop_world_doubleeleven_rechargerank = 7906;
// The first five parts are 11 after those of thanksgiving. Then fasionsale is inserted, so the
// rechargerank is 12 after it, 7913 against 7901. A single offset for the whole festival would
// therefore pick the wrong part.
inline constexpr int prop_world_doubledenier_kickegg = 7907;
inline constexpr int prop_world_doubledenier_doubleexp = 7908;
inline constexpr int prop_world_doubledenier_piggift = 7909;
inline constexpr int prop_world_doubledenier_loginbag = 7910;
inline constexpr int prop_world_doubledenier_wingsale = 7911;
inline constexpr int prop_world_doubledenier_fasionsale = 7912;
inline constexpr int prop_world_doubledenier_rechargerank = 7913;
inline constexpr int prop_world_doubledenier_consumerank = 7914;
inline constexpr int prop_world_doubledenier_rechargerankkisopen = 7915;
inline constexpr int prop_world_doubledenier_consumerankisopen = 7916;
// Four parts, up to loginbag, match the doubledenier group at a distance of 10. After those the
// two lists differ: 7921 is online here, while 7911 is wingsale there.
inline constexpr int prop_world_happynewyear_kickegg = 7917;
inline constexpr int prop_world_happynewyear_doubleexp = 7918;
inline constexpr int prop_world_happynewyear_piggift = 7919;
inline constexpr int prop_world_happynewyear_loginbag = 7920;
inline constexpr int prop_world_happynewyear_online = 7921;
inline constexpr int prop_world_happynewyear_fashion = 7922;
inline constexpr int prop_world_happynewyear_redpackage = 7923;
inline constexpr int prop_world_happynewyear_secreatstore = 7924;
inline constexpr int prop_world_happynewyear_doublerecharge = 7925;
inline constexpr int prop_world_happynewyear_rechargerank = 7926;
inline constexpr int prop_world_happynewyear_consumerank = 7927;
// This name and the next have capitals in HappyNewYear, unlike the rest of the group.
inline constexpr int prop_world_HappyNewYear_rechargerankisopen = 7928;
inline constexpr int prop_world_HappyNewYear_consumerankisopen = 7929;
inline constexpr int prop_world_womenday_lxcz = 7930;
inline constexpr int prop_world_womenday_salelegend = 7931;
} // namespace WorldProp

// Properties that the server keeps for the current map, by number.
namespace SceneProp {
// CommonFunc::getDataFuncId reads these properties, and its caller chooses the type: kind 1 gives
// a number, kind 2 a text. The constant itself doesn't carry that choice, so it has to match what
// the property holds.
inline constexpr int is_pass = 3001;
inline constexpr int prepare_time = 3002;
inline constexpr int scene_time_remain = 3003;
inline constexpr int refresh_next_monster_time = 3004;
inline constexpr int prop_scene_datax = 3005;
inline constexpr int kill_monster_cnt = 3006;
inline constexpr int kill_boss_cnt = 3007;
// A count for one instance. The properties of this block belong to the current map, so a value
// that was read on one map must not be shown on the next.
inline constexpr int jyfb_wave_cnt = 3008;
inline constexpr int tafang_kill_monster_cnt = 3009;
inline constexpr int tafang_lose_monster_cnt = 3010;
inline constexpr int tafang_lose_exp = 3011;
inline constexpr int cmd_boss_is_dead = 3012;
inline constexpr int clfb_boss_sid = 3013;
inline constexpr int clfb_boss_status = 3014;
// Names that begin with wxfb and wxlgd stand side by side here; the boss and the five monsters of
// wxlgd are at 3016 and 3017.
inline constexpr int wxfb_nature = 3015;
inline constexpr int wxlgd_boss_state = 3016;
inline constexpr int wxlgd_five_monster_state = 3017;
inline constexpr int ssfb_monster_state = 3018;
inline constexpr int bsjd_boss_state = 3019;
// The digit starts at 2: the state before it has none, so the three are 3019, 3020 and 3021.
inline constexpr int bsjd_boss_state2 = 3020;
inline constexpr int bsjd_boss_state3 = 3021;
inline constexpr int lhg_diamond_to_next_layer = 3022;
inline constexpr int wmt_drop_remain_time = 3023;
inline constexpr int txdy_player_cnt = 3024;
inline constexpr int txdy_player_allcnt = 3025;
inline constexpr int guild_team_person_cnt = 3026;
inline constexpr int guild_team_reward_cnt = 3027;
inline constexpr int guild_team_teleport_time = 3028;
inline constexpr int gcz_seize_guild = 3029;
inline constexpr int ghoul_refresh_time = 3030;
inline constexpr int ghoul_player_id1 = 3031;
inline constexpr int ghoul_player_id2 = 3032;
// The two ids come first and the two names after them, so a player's name is the number of the id
// plus 2: 3031 goes with 3033 and 3032 with 3034. Adding 1 would lead from the first id to the
// second.
inline constexpr int ghoul_player_name1 = 3033;
inline constexpr int ghoul_player_name2 = 3034;
inline constexpr int qmjb_biaoche_hp = 3035;
inline constexpr int qmjb_biaoche_posx = 3036;
inline constexpr int qmjb_biaoche_posy = 3037;
inline constexpr int qmjb_curequip_owner = 3038;
// A name and thus a text, while the owner has the number before it. The two need different kinds
// in getDataFuncId.
inline constexpr int qmjb_curequip_owner_name = 3039;
inline constexpr int sjbs_boss_id = 3040;
inline constexpr int sjbs_boss_posx = 3041;
inline constexpr int sjbs_boss_posy = 3042;
inline constexpr int bhsh_shuijing_current_hp = 3043;
inline constexpr int bhsh_shuijing_max_hp = 3044;
// The seven sids are consecutive, boss n at 3044 + n.
inline constexpr int bhsh_boss1_sid = 3045;
inline constexpr int bhsh_boss2_sid = 3046;
inline constexpr int bhsh_boss3_sid = 3047;
inline constexpr int bhsh_boss4_sid = 3048;
inline constexpr int bhsh_boss5_sid = 3049;
inline constexpr int bhsh_boss6_sid = 3050;
inline constexpr int bhsh_boss7_sid = 3051;
// The states are not next to the sids, which are followed by other properties. Boss n has its
// state at 3600 + n and its sid at 3044 + n, a distance of 556: boss 4 has 3604 and 3048. These
// seven are also the highest numbers in the block.
inline constexpr int bhsh_boss1_status = 3601;
inline constexpr int bhsh_boss2_status = 3602;
inline constexpr int bhsh_boss3_status = 3603;
inline constexpr int bhsh_boss4_status = 3604;
inline constexpr int bhsh_boss5_status = 3605;
inline constexpr int bhsh_boss6_status = 3606;
inline constexpr int bhsh_boss7_status = 3607;

// One number for each boss, fighter or place in a ranking
inline constexpr int swmy_boss_dead = 3052; // and the next 19
// Directly after the range of swmy_boss_dead, which ends at 3071, and one before the lists of
// fighters.
inline constexpr int jjc3v3_win_faction = 3072;
// Seven lists with ten entries start here and form a table: a column every 10 numbers and a
// fighter every 1. For the fighter in row 3, counted from 0, the faction is at 3076, the name at
// 3086 and the number of kills at 3116. Use the same row in all seven lists, or the values of
// different fighters are mixed.
inline constexpr int jjc3v3_list_faction_1 = 3073;      // and the next 9
inline constexpr int jjc3v3_list_name_1 = 3083;         // and the next 9
inline constexpr int jjc3v3_list_job_1 = 3093;          // and the next 9
inline constexpr int jjc3v3_list_combat_1 = 3103;       // and the next 9
inline constexpr int jjc3v3_list_killnum_1 = 3113;      // and the next 9
inline constexpr int jjc3v3_list_score_1 = 3123;        // and the next 9
// The last of the seven lists, 3133 to 3142.
inline constexpr int jjc3v3_list_addscore_1 = 3133;     // and the next 9
// Six rankings with 30 places follow, with a range of names and then a range of values, so a value
// is the number of its name plus 30. Place 5 has its name at 3147 and its score at 3177. The next
// ranking begins 60 after this one.
inline constexpr int bhsh_rank1_name = 3143;            // and the next 29
inline constexpr int bhsh_rank1_score = 3173;           // and the next 29
inline constexpr int sjbs_rank_name_start = 3203;       // and the next 29
// A damage instead of a score, but in the same place of the pattern, 30 after the names.
inline constexpr int sjbs_rank_dmg_start = 3233;        // and the next 29
inline constexpr int word_boss_rank_name_begin = 3263;  // and the next 29
inline constexpr int word_boss_rank_score_begin = 3293; // and the next 29
inline constexpr int yzhc_rank_name_begin = 3323;       // and the next 29
inline constexpr int yzhc_rank_score_begin = 3353;      // and the next 29
inline constexpr int yzlxc_rank_name_start = 3383;      // and the next 29
inline constexpr int yzlxc_rank_score_start = 3413;     // and the next 29
inline constexpr int gcz_score_name_begin = 3443;       // and the next 29
// The last range, 3473 to 3502. From there to the states of the bosses at 3601 the numbers are not
// assigned.
inline constexpr int gcz_score_score_begin = 3473;      // and the next 29
} // namespace SceneProp

// Kinds of maps.
namespace SceneProp {
// The kinds begin at 2. They share a namespace with the properties above but describe a map and
// are not read through a property number.
inline constexpr int stSceneEvent = 2;
inline constexpr int stSceneInstance = 3;
inline constexpr int stScenePrison = 4;
} // namespace SceneProp

// Maps that have rules of their own.
namespace MapID {
inline constexpr int wc = 2;
inline constexpr int tc = 3;
inline constexpr int wcld = 7;
// The number of EID::fyzd is the same, 1027. For yxfyzd the two differ: 1033 here and 12057 + 3 =
// 12060 there.
inline constexpr int fyzd = 1027;
inline constexpr int jyfb = 1028;
// The digit is the distance from the plain jyfb at 1028, so jyfb3 is 1031. A check for the whole
// instance has to cover 1028 to 1032; a comparison with jyfb alone misses four maps.
inline constexpr int jyfb1 = 1029;
inline constexpr int jyfb2 = 1030;
inline constexpr int jyfb3 = 1031;
inline constexpr int jyfb4 = 1032;
inline constexpr int yxfyzd = 1033;

// The first and the last floor of the dominate road
inline constexpr int zzzl1 = 1040;
// Floor n is 1039 + n, so floor 90 is 1129, and both ends belong to the range. A map is on the
// road when its number is at least zzzl1 and at most this one, and the floor is the map - zzzl1 +
// 1. The same number serves as the event in EID.
inline constexpr int zzzl90 = 1129;
// Floor n of this group is 9000 + n, from 1 to 7.
inline constexpr int wmt1 = 9001;
inline constexpr int wmt2 = 9002;
inline constexpr int wmt3 = 9003;
inline constexpr int wmt4 = 9004;
inline constexpr int wmt5 = 9005;
inline constexpr int wmt6 = 9006;
inline constexpr int wmt7 = 9007;
inline constexpr int jqbg = 9101;
inline constexpr int lzsc = 9102;
inline constexpr int yxshg = 9103;
inline constexpr int hssm = 9104;
inline constexpr int slyj = 9105;
inline constexpr int dxgd = 9106;
} // namespace MapID

// Quest lines.
namespace QuestProp {
// The numbers of the lines have gaps, 3 and 6, so a loop up to line_Max has to cope with lines
// that have no name.
inline constexpr int line_Main = 1;
inline constexpr int line_Gongxun = 2;
inline constexpr int line_Jingying = 4;
inline constexpr int line_Weiwang = 5;
inline constexpr int line_Guild = 7;
inline constexpr int line_Chumo = 8;
inline constexpr int line_CangQiong = 9;

// Quest lines above this one are open while the player still has daily runs left for them
inline constexpr int line_Max = 10;
// The first line above line_Max, so the rule on daily runs applies from here. The test has to be
// line > line_Max; with >= it would take in 10, which is the limit and not a quest line of its
// own.
inline constexpr int line_Exp = 11;
inline constexpr int line_Material = 12;
inline constexpr int line_Skill = 13;
inline constexpr int line_Hero = 14;
inline constexpr int line_zzzZX = 15;
inline constexpr int line_Branch = 16;
inline constexpr int line_BranchSecond = 17;
// The named lines stop at 17, and 18 to 29 have no name here.
inline constexpr int line_End = 30;
} // namespace QuestProp

// States of a quest.
namespace QuestProp {
// 0 is a real state, the one after the quest was handed in. A test such as `if (state)` is
// therefore false for a submitted quest.
inline constexpr int state_Submited = 0;
inline constexpr int state_Available = 1;
inline constexpr int state_Finished = 2;
// The numbers don't grow with progress: this state is 3, above state_Finished at 2, and a
// submitted quest is 0. Compare for equality with a named state, because a test such as state >=
// state_Finished also accepts a quest that isn't finished.
inline constexpr int state_NotFinished = 3;
} // namespace QuestProp

// Kinds of quest goals.
namespace QuestProp {
// Lines, states and kinds of goals share the namespace QuestProp, and their numbers overlap: 1 is
// line_Main, state_Available and type_MonsterKill. The prefix of the name is the protection
// against a mix-up, as the type is int for all of them.
inline constexpr int type_MonsterKill = 1;
inline constexpr int type_MonsterKillInMap = 2;
inline constexpr int type_MonsterKillWithLvl = 3;
inline constexpr int type_CommonMonsterKillInMap = 4;
inline constexpr int type_KillBossMonsterInMap = 5;
inline constexpr int type_GoToMap = 6;
inline constexpr int type_AttrChange = 7;
inline constexpr int type_Equip_Lv = 8;
inline constexpr int type_StrongEquip = 9;
inline constexpr int type_MergeEquip = 10;
inline constexpr int type_MergeStone = 11;
inline constexpr int type_MergeSkillBook = 12;
inline constexpr int type_StoneInsert = 13;
inline constexpr int type_SkillLvlUp = 14;
inline constexpr int type_ShopBuy = 15;
inline constexpr int type_TreasureHunt = 16;
inline constexpr int type_FiveLvlUp = 17;
inline constexpr int type_RoleReborn = 18;
inline constexpr int type_HeroLvlUp = 19;
inline constexpr int type_HeroXiLian = 20;
inline constexpr int type_Join_Guild = 21;
// The last kind; 1 to 22 are used without a gap.
inline constexpr int type_GuildDonate = 22;
} // namespace QuestProp

// Combat attributes. Each maximum has the number after its minimum.
namespace Combat {
// The two maximums come first and the current values follow in the same order, so a current value
// is its maximum's number plus 2: health 1 and 3, mana 2 and 4.
inline constexpr int prop_HPMax = 1;
inline constexpr int prop_MPMax = 2;
inline constexpr int prop_HP = 3;
inline constexpr int prop_MP = 4;
// Five pairs start here, from 5 to 14, with the minimum at the odd number. To show a range, take
// the minimum and add 1: 9 and 10 for TATK.
inline constexpr int prop_PATK_Min = 5;
inline constexpr int prop_PATK_Max = 6;
inline constexpr int prop_MATK_Min = 7;
inline constexpr int prop_MATK_Max = 8;
inline constexpr int prop_TATK_Min = 9;
inline constexpr int prop_TATK_Max = 10;
inline constexpr int prop_PDEF_Min = 11;
inline constexpr int prop_PDEF_Max = 12;
inline constexpr int prop_MDEF_Min = 13;
inline constexpr int prop_MDEF_Max = 14;
inline constexpr int prop_Hit = 15;
inline constexpr int prop_Dodge = 16;
// Single attributes from prop_Hit on, with gaps between the numbers. The step from a minimum to a
// maximum doesn't apply to them.
inline constexpr int prop_Luck = 19;
inline constexpr int prop_Crit = 21;
inline constexpr int prop_RCrit = 23;
inline constexpr int prop_CritExtraDamage = 26;
// Here the current value is the next number, 29, and not 2 further on as for HP and MP.
inline constexpr int prop_NP_MAX = 28;
inline constexpr int prop_NP = 29;
inline constexpr int prop_HPR = 30;
inline constexpr int prop_MPR = 31;
inline constexpr int prop_zd_reduce = 108;
inline constexpr int prop_fd_reduce = 109;
inline constexpr int prop_dd_reduce = 110;
// The three add numbers follow the three reduce numbers in the same order zd, fd, dd, so the
// distance is 3: prop_fd_reduce is 109 and prop_fd_add is 112.
inline constexpr int prop_zd_add = 111;
inline constexpr int prop_fd_add = 112;
inline constexpr int prop_dd_add = 113;
inline constexpr int prop_crit_reduce = 114;
inline constexpr int prop_hj_reduce = 115;
inline constexpr int prop_Monster_Damage_Add_percent = 134;
inline constexpr int prop_Holy_Damage_ToMonster = 136;
// Far from prop_HPR and prop_MPR at 30 and 31, so the three can't be read as one range.
inline constexpr int prop_NPR = 201;
inline constexpr int prop_neigong_reduce_damage = 202;
inline constexpr int prop_Hero_Damage_Add = 205;
inline constexpr int prop_Hero_Damage_Reduce = 206;
inline constexpr int prop_Boss_Damage_Add = 207;
inline constexpr int prop_Boss_Damage_Reduce = 208;
inline constexpr int prop_Boss_Crit_Add = 209;
inline constexpr int prop_Boss_CritExtraDamage_Add = 210;
} // namespace Combat

// Aliases of the minimums.
namespace Combat {
// Stands for the whole pair by its minimum: 5 for this one, with the maximum at 5 + 1. A switch
// can't have both prop_PATK and prop_PATK_Min as cases, since equal case values don't compile.
inline constexpr int prop_PATK = 5;
inline constexpr int prop_MATK = 7;
inline constexpr int prop_TATK = 9;
inline constexpr int prop_PDEF = 11;
inline constexpr int prop_MDEF = 13;
} // namespace Combat

// More aliases of the minimums.
namespace Combat {
// Long names for the same five numbers as the short aliases. Code may mix the spellings, as a
// comparison sees just the number.
inline constexpr int prop_Physical_Attack = 5;
inline constexpr int prop_Magical_Attack = 7;
inline constexpr int prop_Taoism_Attack = 9;
inline constexpr int prop_Physical_Defense = 11;
inline constexpr int prop_Magical_Defense = 13;
} // namespace Combat

// Values of an item's `cate`.
namespace ItemCategory {
// Read the category before the `type`: the type has a meaning within its category, so the type
// alone doesn't identify a kind of item.
inline constexpr int EQUIP = 1;
inline constexpr int MEDICINE = 2;
inline constexpr int EXTENSION = 3;
inline constexpr int STONE = 4;
inline constexpr int MATERIAL = 5;
inline constexpr int FASHION = 6;
} // namespace ItemCategory

// Values of an item's `type`, within its category.
namespace ItemType {
// More types of equipment are in ItemProp, where the legend pieces and the god gear have ranges
// from 40 to 61.
inline constexpr int ItemType_Equip_Medal = 11;
inline constexpr int ItemType_Equip_Wings = 12;
inline constexpr int ItemType_Equip_Magic_Weapon = 13;
inline constexpr int ItemType_Equip_Material = 14;
inline constexpr int ItemType_Equip_Foot = 15;
inline constexpr int ItemType_Equip_Fashion = 16;

// In the category EXTENSION
inline constexpr int ItemType_BloodStone = 21;
// Valid together with ItemCategory::EXTENSION. Without a check of the category, another item with
// type 22 would be taken for this one.
inline constexpr int ItemType_FastSettting = 22;
} // namespace ItemType

// Positions of items. ItemPosition has more of them.
namespace ItemProp {
// Worn equipment
inline constexpr int ItemPosition_Null = 0;
// Worn positions are negative and bag positions are positive, with 0 for no position. This holds
// for the player's own gear; further blocks of negative positions below hold the hero's gear,
// medals and gems, so a negative number alone doesn't mean that the player wears the piece.
inline constexpr int ItemPosition_Equip_Weapon = -1;
inline constexpr int ItemPosition_Equip_Shoes = -10;
inline constexpr int ItemPosition_Equip_Medal = -14;
// Both ends belong to the bag, so it has 150 positions. A positive number isn't enough to
// recognise it: legend pieces, the market and the treasure warehouse also have positive positions,
// from 1000 on.
inline constexpr int Player_Bag_Start = 1;
inline constexpr int Player_Bag_End = 150;

// Equipment of the companion hero: Hero_Equip_pos_null + the player's position
inline constexpr int Hero_Equip_pos_null = -300;
// The base plus the player's position: -300 + -1 = -301. Going back, subtract the base: -310 -
// -300 = -10, the shoes.
inline constexpr int Hero_Equip_pos_Weapon = -301;
inline constexpr int Hero_Equip_pos_Shoes = -310;

// Slot k is at the beginning of its range minus k
inline constexpr int ItemPosition_Gold_Equip_Begin = -40;
// Slot 3 is at -60 - 3 = -63. The god gear begins at -40, so its slot 20 would already be the
// beginning of the runes.
inline constexpr int ItemPosition_Rune_Begin = -60;
inline constexpr int ItemPosition_Medal_Begin = -200;
// Slot 1 of the medals: -200 - 1.
inline constexpr int ItemPosition_Medal_Mouse = -201;
inline constexpr int ItemPosition_Medal_Pig = -212;
// One past the last of the twelve medals, which is at -212. Positions fall, so a loop runs while
// the position is greater than this.
inline constexpr int ItemPosition_Medal_End = -213;

// Soul stones are between these positions, ItemStone_MaxPerEquip for each worn piece
inline constexpr int ItemPosition_stone_begin = -400;
// The range goes down from -400, so a test needs position < begin and position > end. With the
// comparisons the other way round, as for the bag, no position would ever match.
inline constexpr int ItemPosition_stone_end = -500;

// Six gems for each worn piece, at descending positions
inline constexpr int Weapon_stone_begin = -100;
// The order of the pieces differs from that of the worn positions, so a base can't be computed
// from the piece: the helmet is worn at -2 but its gems begin at -150, and the cloth at -3 has
// -110. The bases are 10 apart and a piece has six gems, so the ranges don't meet.
inline constexpr int Cloth_stone_begin = -110;
inline constexpr int Bangle_stone_begin = -120;
inline constexpr int Ring_stone_begin = -130;
inline constexpr int Belt_stone_begin = -140;
inline constexpr int Helmet_stone_begin = -150;
inline constexpr int Neckless_stone_begin = -160;
// The second bangle and the second ring have ranges of their own. They are 50 below those of the
// first ones: -120 and -170, -130 and -180.
inline constexpr int Bangle_Two_stone_begin = -170;
inline constexpr int Ring_Two_stone_begin = -180;
inline constexpr int Shoes_stone_begin = -190;

// Slot k is at the beginning plus k
inline constexpr int ItemPosition_Legend_Equip_Begin = 1000;
// The market holds ten positions, 1101 to 1110, both ends included. The legend pieces in front of
// it count up from 1000, unlike the god gear, whose slots count down.
inline constexpr int Market_Bag_Start = 1101;
inline constexpr int Market_Bag_End = 1110;
inline constexpr int Treasure_Warehouse_Start = 1201;
// Included in the warehouse, which has 1600 - 1201 + 1 = 400 positions.
inline constexpr int Treasure_Warehouse_End = 1600;
} // namespace ItemProp

// Keys of an item's values. ItemAttribute has more of them.
namespace ItemProp {
// These keys start above those of ItemAttribute, which run from 1 to 12. Both sets address the
// values of the same item, so a new key must be free in both namespaces and not just in one.
inline constexpr int Item_Lucky = 14;
inline constexpr int Item_Bind = 18;
// The key of a value in an item. FuncProp::Item_Insure with the same name is the function 2027.
inline constexpr int Item_Insure = 22;
inline constexpr int Item_SoulLevel = 23;
// The level has the number before: 23 for the level and 24 for the exp. The spirit follows the
// same pattern with 27 and 28.
inline constexpr int Item_SoulExp = 24;
inline constexpr int Item_LegendLvl = 25;
inline constexpr int Item_SteelPatternLvl = 26;
inline constexpr int Item_SpiritLevel = 27;
inline constexpr int Item_SpiritExp = 28;
inline constexpr int Item_MedalExpBar = 29;
inline constexpr int Item_Rune_Base_Data = 30;
inline constexpr int Item_Market_Type = 31;
inline constexpr int Item_Market_Price = 32;
inline constexpr int Item_TradeBank_Price = 33;
inline constexpr int Item_TradeBank_MoneyType = 34;
inline constexpr int Item_TradeBank_ExpireTime = 35;
// Six indexes and then six data values: number n has its index at 35 + n and its data at 41 + n,
// so the two are 6 apart. For n = 3 these are 38 and 44. ItemAttribute::Item_SpecialIdx and
// Item_SpecialData, without a digit, are other keys, 3 and 5.
inline constexpr int Item_SpecialIdx1 = 36;
inline constexpr int Item_SpecialIdx2 = 37;
inline constexpr int Item_SpecialIdx3 = 38;
inline constexpr int Item_SpecialIdx4 = 39;
inline constexpr int Item_SpecialIdx5 = 40;
inline constexpr int Item_SpecialIdx6 = 41;
inline constexpr int Item_SpecialData1 = 42;
inline constexpr int Item_SpecialData2 = 43;
inline constexpr int Item_SpecialData3 = 44;
inline constexpr int Item_SpecialData4 = 45;
inline constexpr int Item_SpecialData5 = 46;
// The last key, 47; an index n of 7 would lead past the known ones.
inline constexpr int Item_SpecialData6 = 47;
} // namespace ItemProp

// Ids of the items that represent currencies.
namespace ItemProp {
// These are ids for functions that take an item, such as CommonFunc::getItemIcon. The player's
// balance is a property with another number, for instance EntityProp::attr_money at 141.
inline constexpr int Things_money = 2;
inline constexpr int Things_gold = 3;
inline constexpr int Things_coupon = 4;
inline constexpr int Things_nobind_money = 5;
inline constexpr int Things_guanzhiexp = 6;
inline constexpr int Things_reputation = 7;
inline constexpr int Things_achievement = 8;
// The ids have gaps: 9 to 11 are missing before this one, and 22 before Things_soul_power_cnt. A
// test for a currency by a range would therefore accept ids that have no name here.
inline constexpr int Things_magic_value = 12;
inline constexpr int Things_magicpower = 13;
inline constexpr int Things_neigongexp = 14;
inline constexpr int Things_bloodjadeexp = 15;
inline constexpr int Things_shieldexp = 16;
inline constexpr int Things_dragonsoulexp = 17;
inline constexpr int Things_zhenqi = 18;
inline constexpr int Things_score = 19;
inline constexpr int Things_fuwen_value = 20;
inline constexpr int Things_stone_value = 21;
inline constexpr int Things_soul_power_cnt = 23;
} // namespace ItemProp

// Categories of items, in addition to ItemCategory.
namespace ItemProp {
// Equal to ItemCategory::EQUIP, so either name can be compared with `cate`.
inline constexpr int ItemCate_Equip = 1;
// Continues the numbers of ItemCategory, whose last is FASHION at 6. A new category has to avoid
// 7, although that block doesn't show it.
inline constexpr int ItemCate_Rune = 7;
} // namespace ItemProp

// Types of equipment. Legend pieces are between the first two, god gear is between the other two.
namespace ItemProp {
// The two ranges, 40 to 49 and 50 to 61, don't overlap, so a type belongs to one of them at most.
// They are types of items and not positions: the legend pieces have their positions from 1000 on.
inline constexpr int ItemType_Legend_Equip_Begin = 40;
inline constexpr int ItemType_Legend_Equip_Max = 49;
inline constexpr int ItemType_Gold_Equip_Start = 50;
inline constexpr int ItemType_Gold_Equip_End = 61;
} // namespace ItemProp

// Lists of the trade bank.
namespace ItemProp {
// Numbers of lists, not of categories, although some words are the same. 2 is Cloth here but
// MEDICINE in ItemCategory. Material happens to be 5 in both.
inline constexpr int Weapon = 1;
inline constexpr int Cloth = 2;
inline constexpr int Jewelry = 3;
inline constexpr int Armor = 4;
inline constexpr int Material = 5;
// Stands apart from the five lists by kind of item before it.
inline constexpr int Self = 6;
} // namespace ItemProp

// A value of Item_Bind, the first position when counting in the whole bag, and the number of soul stones in a
// worn piece.
namespace ItemProp {
// A value stored under the key Item_Bind, which is 18; don't use it as a key. Being 0, it makes an
// unbound item false in a condition.
inline constexpr int Item_No_Bind = 0;
// The same position as Player_Bag_Start.
inline constexpr int Role_Bag_Start = 1;
inline constexpr int ItemStone_MaxPerEquip = 5;
} // namespace ItemProp

// More keys of an item's values.
namespace ItemAttribute {
// The same number as Item values of other blocks, such as ItemCate_Equip; as a key it addresses
// the enhancement level. The keys from 1 to 12 are free of gaps.
inline constexpr int Item_EnhanceLevel = 1;
inline constexpr int Item_RebornLvl = 2;
// The index, its level and the data are three neighbouring keys, 3 to 5. The numbered variants for
// up to six entries are in ItemProp from 36 on.
inline constexpr int Item_SpecialIdx = 3;
inline constexpr int Item_SpecialIdxLvl = 4;
inline constexpr int Item_SpecialData = 5;
inline constexpr int Item_DataCombo = 6;
inline constexpr int Item_DataX = 7;
inline constexpr int Item_DataY = 8;
inline constexpr int Item_DataZ = 9;
// The three stores 10 to 12 are separate values of an item, one each for exp, hero exp and kongfu.
inline constexpr int Item_ExpStore = 10;
inline constexpr int Item_HeroExpStore = 11;
inline constexpr int Item_KongfuStore = 12;
} // namespace ItemAttribute

// Positions of items. The core uses many of them under both names, here and in ItemProp.
namespace ItemPosition {
// Taken from ItemProp, so both names follow one definition. Change such a position there and not
// here. Those below that are written as plain numbers have their definition in this block.
inline constexpr int ItemPosition_Equip_Weapon = ItemProp::ItemPosition_Equip_Weapon;
inline constexpr int ItemPosition_Equip_Helmet = -2;
inline constexpr int ItemPosition_Equip_Cloth = -3;
inline constexpr int ItemPosition_Equip_Neckless = -4;
inline constexpr int ItemPosition_Equip_Bangle = -5;
// The second bangle is -6 and the second ring is -8, each one below its first piece. The gems
// don't follow that distance.
inline constexpr int ItemPosition_Equip_Bangle_Two = -6;
inline constexpr int ItemPosition_Equip_Ring = -7;
inline constexpr int ItemPosition_Equip_Ring_Two = -8;
inline constexpr int ItemPosition_Equip_Belt = -9;
inline constexpr int ItemPosition_Equip_Shoes = ItemProp::ItemPosition_Equip_Shoes;
// Lies after the shoes at -10, so a loop over the ten pieces from the weapon to the shoes must end
// before it. -12 and -13 have no name here.
inline constexpr int ItemPosition_Equip_Stone = -11;
inline constexpr int ItemPosition_Equip_Medal = ItemProp::ItemPosition_Equip_Medal;
// The limit on the far side of the worn positions. Because they fall, a loop starts at -1, counts
// down and runs while the position is greater than -15; its last position is then the medal at
// -14.
inline constexpr int ItemPosition_Equip_Max = -15;
inline constexpr int ItemPosition_Legend_Equip_Begin = ItemProp::ItemPosition_Legend_Equip_Begin;
// The base 1000 minus the worn position: the weapon at -1 gives 1001, and the shoes at -10 give
// 1010 below.
inline constexpr int ItemPosition_Legend_Equip_Weapon = 1001;
inline constexpr int ItemPosition_Legend_Equip_Shoes = 1010;
inline constexpr int ItemPosition_stone_begin = ItemProp::ItemPosition_stone_begin;
inline constexpr int ItemPosition_stone_end = ItemProp::ItemPosition_stone_end;
// The ten bases are aliases too, and the warning on their order in ItemProp applies here as well.
inline constexpr int Weapon_stone_begin = ItemProp::Weapon_stone_begin;
inline constexpr int Cloth_stone_begin = ItemProp::Cloth_stone_begin;
inline constexpr int Bangle_stone_begin = ItemProp::Bangle_stone_begin;
inline constexpr int Ring_stone_begin = ItemProp::Ring_stone_begin;
inline constexpr int Belt_stone_begin = ItemProp::Belt_stone_begin;
inline constexpr int Helmet_stone_begin = ItemProp::Helmet_stone_begin;
inline constexpr int Neckless_stone_begin = ItemProp::Neckless_stone_begin;
inline constexpr int Bangle_Two_stone_begin = ItemProp::Bangle_Two_stone_begin;
inline constexpr int Ring_Two_stone_begin = ItemProp::Ring_Two_stone_begin;
inline constexpr int Shoes_stone_begin = ItemProp::Shoes_stone_begin;
} // namespace ItemPosition

// The number of soul stones in a worn piece.
namespace ItemPosition {
inline constexpr int ItemStone_MaxPerEquip = ItemProp::ItemStone_MaxPerEquip;
} // namespace ItemPosition

// Reasons for which the server sends a list of items.
namespace ItemListType {
// Other reasons may arrive, so a receiver compares with this one and must not assume that a list
// is meant for it.
inline constexpr int RICHMAN = 31;
} // namespace ItemListType

// Views of the bag. Most have the same number as the BagType whose grid shows them.
namespace TAGType {
// These views share one number space with the computed ones further down, which start at 100. A
// fixed view therefore has to stay below 100.
inline constexpr int Type_Stone = 4;
inline constexpr int TYPE_Stallsell_Bag = 5;
inline constexpr int Type_Npcshop = 7;
inline constexpr int TYPE_Sort_Trade_Bag = 9;
inline constexpr int TYPE_Recovery = 12;
inline constexpr int Type_Setting = 13;
inline constexpr int Type_Chart = 15;
inline constexpr int Type_BloodStone = 19;
inline constexpr int Type_GoldEquip = 26;
inline constexpr int Type_Rune = 27;
inline constexpr int Type_RuneRecycle = 28;
inline constexpr int Type_EquipCom = 30;
inline constexpr int Type_EquipDonate = 31;
inline constexpr int Type_EquipExchange = 32;
// The views from 34 to 49 are nearly consecutive; 44 has no name here.
inline constexpr int TYPE_Hero_Bag = 34;
inline constexpr int TYPE_EquipZhuHun_Bag = 35;
inline constexpr int TYPE_EquipNoZhuHun_Bag = 36;
inline constexpr int TYPE_EquipalreadyZhuHun_Bag = 37;
inline constexpr int TYPE_Equipzhuzao_Bag = 38;
inline constexpr int TYPE_Fuling_Source_Bag = 39;
inline constexpr int TYPE_Fuling_Material_Bag = 40;
inline constexpr int TYPE_fuling_transfer_source_Bag = 41;
inline constexpr int TYPE_fuling_transfer_material_Bag = 42;
inline constexpr int Type_Gemstone_Bag = 43;
inline constexpr int Type_HolyEquipCom = 45;
inline constexpr int Type_Zodiac = 46;
inline constexpr int Type_Zodiac_Com = 47;
inline constexpr int TYPE_TradeBanksell_Bag = 48;
inline constexpr int TYPE_FashionDevour_Bag = 49;
// A separate group of views from 61 to 71.
inline constexpr int Type_rubbish = 61;
inline constexpr int TYPE_OTHER = 62;
inline constexpr int TYPE_JPQX = 63;
inline constexpr int TYPE_JPXL = 64;
inline constexpr int TYPE_JPZY = 65;
inline constexpr int TYPE_JDZY = 66;
inline constexpr int TYPE_QHZY = 67;
inline constexpr int TYPE_ZBFM = 68;
inline constexpr int TYPE_ZBJD = 69;
inline constexpr int TYPE_ZBQH = 70;
inline constexpr int TYPE_ZSDZ = 71;

// Views for compositions, between these two: 100 + the kind of composition
inline constexpr int TYPE_HC = 100;
// Kind 1 of the compositions: 100 + 1. To get the kind back, subtract TYPE_HC.
inline constexpr int TYPE_LingZhu = 101;
// Kind 9. The kinds between 1 and 9 have no name, yet their views are valid, so don't limit a
// check to the two named ones.
inline constexpr int TYPE_QiangHuaShi = 109;
// Lies outside the views for compositions, which are 101 to 199, so kinds go from 1 to 99. The
// numbers from 200 to 299 belong to no range.
inline constexpr int TYPE_HCMAX = 200;

// Views for one type of items: the start of a range + the type. Each range ends where the next one starts.
inline constexpr int Type_special = 300;
// Three ranges with 100 views follow one another from 300. A type of 13 gives 313, 413 or 513,
// depending on the range. The type must stay below 100, or the view falls into the next range; the
// highest type named in ItemProp is 61.
inline constexpr int Type_enhance = 400;
inline constexpr int Type_wing = 500;
// The end of the last range and not a view for type 0. A check for wings is view >= Type_wing and
// view < Type_max.
inline constexpr int Type_max = 600;
} // namespace TAGType

// Actions that an item's tip can offer.
namespace TipsType {
// The modes start at 1. The default of CommonFunc::showItemTips is 0, which matches none of them.
inline constexpr int TAG_Tips = 1;
inline constexpr int TAG_Tips_XX = 2;
inline constexpr int TAG_Tips_TBXX = 3;
inline constexpr int TAG_Tips_WPXX = 4;
inline constexpr int TAG_Tips_QCQX3 = 5;
inline constexpr int TAG_Tips_GM = 6;
inline constexpr int TAG_Tips_GMQX = 7;
inline constexpr int TAG_Tips_XJQX = 8;
inline constexpr int TAG_Tips_HG = 9;
inline constexpr int TAG_Tips_STONE_RESET = 10;
inline constexpr int TAG_Tips_HC_STONE_RESET = 11;
inline constexpr int TAG_Tips_ZBSJ_RESET = 12;
inline constexpr int TAG_Tips_ZBZH_RESET = 13;
inline constexpr int TAG_Tips_LCZB_REWARD = 14;
// The prefix is TAG_Tps_ here and TAG_Tips_ in the rest of the block, which matters for a search
// and for memberNamed.
inline constexpr int TAG_Tps_JR = 15;
} // namespace TipsType

// Reasons for a change in the player's data.
namespace Opcode {
// The reason tells why data changed, not which property did. A screen that reacts to one cause
// compares with it here.
inline constexpr int Op_EquipPutOnOff = 250;
inline constexpr int Op_Item_Upgrade = 405;
inline constexpr int Op_Quest_Update = 602;
// Finishing and submitting are separate reasons, 603 and 605, and 604 has no name here. Code that
// waits for the end of a quest has to choose the right one.
inline constexpr int Op_Quest_Finish = 603;
inline constexpr int Op_Quest_Submit = 605;
inline constexpr int Op_Client_Test = 30001;
inline constexpr int Op_Item = 30002;
// The sequence that starts at 30001 has no 30004; Op_AddSkill follows with 30005.
inline constexpr int Op_Item_Create = 30003;
inline constexpr int Op_AddSkill = 30005;
inline constexpr int Op_PlayerLvlup20 = 30006;
inline constexpr int Op_UseStone = 30007;
inline constexpr int Op_UseRune = 30008;
inline constexpr int Op_BrickToEuipment = 30009;
inline constexpr int Op_EuipmentToBrick = 30010;
// Not part of the pick-ups below: 30011 lies outside their range from 30101 to 30109, so a range
// test there misses it.
inline constexpr int Op_Loot = 30011;
inline constexpr int Op_Treasure_hunt = 30012;
inline constexpr int Op_use_exp_jad = 30013;
inline constexpr int OP_Offline_Reward = 30014;
inline constexpr int Op_get_lj_online_reward = 30015;
inline constexpr int Op_resource_back = 30016;
inline constexpr int Op_xinopenserver = 30017;
inline constexpr int Op_yqs_water = 30018;
inline constexpr int Op_yqs_water_bind = 30019;
inline constexpr int Op_yqs_grap_hongbao = 30020;
inline constexpr int Op_qmhb_grab_packet = 30021;

// Pick-ups: the whole range from the first to the last of these
inline constexpr int Op_Itme_monster_drop = 30101;
inline constexpr int Op_pet_pick_up = 30102;
// Included in the range. 30103 to 30108 have no name but count as pick-ups as well, so test with
// both ends and not with the three names: a reason of 30105 must be accepted.
inline constexpr int Op_Itme_player_bao = 30109;
} // namespace Opcode

// Reasons for a change in the team.
namespace TeamOpcode {
// The four reasons are consecutive from 5000. Leaving on one's own and being taken out of the team
// are told apart, as 5002 and 5001.
inline constexpr int team_add_member = 5000;
inline constexpr int team_del_member = 5001;
inline constexpr int team_exit = 5002;
inline constexpr int team_set_leader = 5003;
} // namespace TeamOpcode

// Result codes. Their toasts are in logic/notices/.
namespace Error {
// 0 means success, so a code used as a condition is true for anything else.
inline constexpr int Success = 0;
inline constexpr int NotEnoughLevel = 22;
inline constexpr int NotEnoughItem = 24;
// Coins and ingots have separate codes, 32 and 33. These numbers are not the kinds that
// showFloatPanelWithShopErrorTip expects, where 20 stands for ingots.
inline constexpr int NotEnoughMoney = 32;
inline constexpr int NotEnoughGold = 33;
inline constexpr int NotEnoughHonor = 36;
inline constexpr int SOCIAL_NAME_EMPTY = 84;
inline constexpr int ThisIsYourself = 85;
inline constexpr int NotEnoughVipLevel = 108;
inline constexpr int PlayerSpeakNothing = 136;
inline constexpr int time3sspan = 163;
inline constexpr int FeaturesNotYetOpen = 173;
inline constexpr int HasNotOffExp = 180;
inline constexpr int Item_Player_BagisFull = 251;
inline constexpr int err_guild_noguild = 907;
inline constexpr int err_SubHongBaoIsGetOut = 973;
inline constexpr int err_guild_hascreate_guild = 996;
inline constexpr int PetnotSleep = 1116;
inline constexpr int MainPetLevelNotEnough = 1118;
inline constexpr int EPetRrror_NotSelectPetSkill = 1128;
inline constexpr int SOCIAL_ALREADY_FRIEND = 1210;
inline constexpr int Error_Select_Unit_NULL = 12050;
inline constexpr int TREASURESELECTDATA_IS_NULL = 13001;
// Reports a success although it isn't 0. A test for a code other than Success doesn't prove a
// failure, so a handler that colours or counts errors has to treat this one separately.
inline constexpr int Send_Chat_Text_Success = 17001;
inline constexpr int Team_Leader_Not_Enough_Lvl = 17002;
inline constexpr int Pls_Select_A_Team = 17003;
} // namespace Error

// Properties that the server keeps for the guild, by number.
namespace GuildProp {
// Properties of the guild as a whole. The numbers also occur in EntityProp, where 103 is
// attr_bagslot and not a rank, so the request must go to the guild's data.
inline constexpr int guild_level = 101;
inline constexpr int guild_money = 102;
inline constexpr int guild_rank = 103;
inline constexpr int guild_public_notice = 104;

// One name for each post
inline constexpr int guild_nick_normal = 105; // and the next 9
} // namespace GuildProp

// Posts in the guild.
namespace GuildProp {
// A post is added to guild_nick_normal to find its name: 105 + 0 for this one and 105 + 1 = 106
// for the master. The range ends at 114, which leaves room for posts up to 9.
inline constexpr int post_normal = 0;
inline constexpr int post_master = 1;
} // namespace GuildProp

// Rankings whose first places are shown in a preview.
namespace WorldBlob {
// The number 3001 is also SceneProp::is_pass; the two spaces are unrelated.
inline constexpr int blob_prestige_top = 3001;
} // namespace WorldBlob

// Sound effects, by their slot in gdSoundData.
namespace SoundEffect {
// Argument of AudioFunc::playSound. The slots have gaps, 3 to 12 for instance, so a loop over them
// isn't meaningful.
inline constexpr int shengji = 2;
inline constexpr int huodejinbi = 13;
inline constexpr int uiopen = 23;
// Opening and closing a screen are two sounds with neighbouring slots, 23 and 24.
inline constexpr int uiclose = 24;
inline constexpr int uichange = 25;
inline constexpr int actioninlay = 26;
inline constexpr int shengjie = 28;
inline constexpr int qianghua1 = 29;
inline constexpr int jingmai = 31;
// Listed after 31 although its slot is 30, so the order of the lines doesn't give the next free
// number.
inline constexpr int neigong = 30;
inline constexpr int duihuan = 32;
inline constexpr int buy = 34;
inline constexpr int packsack = 35;
inline constexpr int flower = 37;
inline constexpr int transmit = 38;
inline constexpr int book = 47;
inline constexpr int recycle = 49;
inline constexpr int wing = 52;
inline constexpr int lose = 53;
// Not the sound for opening a screen, which is uiopen at 23.
inline constexpr int open = 58;

// Has no sound file yet
inline constexpr int longZuXunBao1 = 60;
} // namespace SoundEffect

namespace SoundType {
// A kind of sound and not a slot: don't pass it to playSound, which expects a member of
// SoundEffect.
inline constexpr int DROP_EQUIP = 1;
} // namespace SoundType

// Visual effects of the core. screens/parts/effect_ids.h adds those of the screens.
namespace Effect {
// An id from 901 on has to be checked against the other header before it is used for a new effect.
inline constexpr int effect_begin_trip = 901;
} // namespace Effect

// Events of the core's own screens.
namespace EventProtocol {
// Raised with CommonFunc::dispatchEvent. A grid from CppUI::createBagCellPanel then asks the
// layer's filter again, so raise it after the filter's answer has changed; if it is raised before,
// the grid still gets the old answer.
inline constexpr int EVENT_ITEM_UPDDATE = 4800;
} // namespace EventProtocol

namespace EntityPetState {
// 0 is the sleeping state itself, so it can't also mean that there is no pet.
inline constexpr int pet_sleep = 0;
} // namespace EntityPetState

// Keys of the saved settings. A number is appended to keys that end in "_".
namespace VLUserData {
// The text on the right is what finds a saved value, so changing it leaves the values on players'
// devices behind under the old key. The name on the left can differ from it without effect on
// saved data.
inline constexpr char DATA_DEPEND_PID[] = "data_depend_pid";

// Turn the key into a std::string before appending. The constants are char arrays, so FAST_NUM_ +
// 3 moves a pointer and yields "t_num_", whereas std::string(FAST_NUM_) + "3" gives "fast_num_3".
inline constexpr char FAST_NUM_[] = "fast_num_";
// Belongs to the same number as the key before it: entry 3 has "fast_num_3" and "fast_type_3".
inline constexpr char FAST_TYPE_[] = "fast_type_";
// The name has no underscore at its end but the text does, so this key needs a number as well.
// Judge by the text.
inline constexpr char UPDATE_FUNCTOR_ID[] = "update_functor_";

// The keys differ in their sense: _OFF and HIDE_ are negative, SHOW_ and _ON are positive. Code
// that links a check box to a key must know which sense it has, or the box shows the opposite.
inline constexpr char BGM_OFF[] = "bgm_off";
inline constexpr char EFFECT_OFF[] = "effect_off";
inline constexpr char CONTROL_OFF[] = "control_off";
inline constexpr char BEATTACK_EFFECT_OFF[] = "beattack_effect_off";

// Separate from the narrower keys below; nothing here ties their values together.
inline constexpr char HIDE_ALL[] = "hide_all";
inline constexpr char HIDE_SETTING[] = "hide_setting";
inline constexpr char HIDE_EYE_SETTING[] = "hide_eye_setting";
inline constexpr char HIDE_EYE_OPEN[] = "hide_eye_open";
inline constexpr char HIDE_GUILD[] = "hide_guild";
inline constexpr char HIDE_MONSTER[] = "hide_monster";
// NOMAL is the spelling in the name and in the text. Correcting the text would lose the saved
// choice.
inline constexpr char HIDE_NOMAL_MONSTER[] = "hide_nomal_monster";
inline constexpr char HIDE_ELITE_MONSTER[] = "hide_elite_monster";
inline constexpr char HIDE_SKILL_EFFECT[] = "hide_skill_effect";
inline constexpr char HIDE_DEADEFFECT[] = "hide_deadeffect";
inline constexpr char HIDE_PHONEINFO[] = "hide_phoneinfo";
inline constexpr char HIDE_HERO[] = "hide_hero";
inline constexpr char HIDE_HERONAME[] = "hide_heroname";
inline constexpr char HIDE_HEADNAME[] = "hide_headname";
inline constexpr char HIDE_PET[] = "hide_pet";
// The creature and its name have separate keys, here "hide_dog" and "hide_dogname"; the companion
// hero has the same split.
inline constexpr char HIDE_DOG[] = "hide_dog";
inline constexpr char HIDE_DOGNAME[] = "hide_dogname";
inline constexpr char HIDE_WING[] = "hide_wing";
inline constexpr char HIDE_ARTIFACT[] = "hide_artifact";

// Positive sense from here on, in contrast to the HIDE_ keys before it. A value can't be copied
// between the two groups without inverting it.
inline constexpr char SHOW_BAGWARM[] = "show_bagwarm";
inline constexpr char SHOW_MONSTERNAME[] = "show_monstername";
inline constexpr char SHOW_ITEMNAME[] = "show_itemname";
inline constexpr char SHOW_MY_GUILD_PLAYER[] = "show_my_guild_player";
inline constexpr char SHOW_MY_SOCIAL_PLAYER[] = "show_my_social_player";
inline constexpr char USE_DEFAULT_EQUIP[] = "use_default_equip";
inline constexpr char NPC_DEFAULT_EQUIP[] = "npc_default_equip";

inline constexpr char CHAT_TYPE_SYSTEM[] = "chat_type_system";
// The seven chat keys name their channel in the text, so no number is appended to them, even
// though the word type suggests one.
inline constexpr char CHAT_TYPE_WORLD[] = "chat_type_world";
inline constexpr char CHAT_TYPE_NEARBY[] = "chat_type_nearby";
inline constexpr char CHAT_TYPE_GROUP[] = "chat_type_group";
inline constexpr char CHAT_TYPE_GUILD[] = "chat_type_guild";
inline constexpr char CHAT_TYPE_PRIVATE[] = "chat_type_private";
inline constexpr char CHAT_TYPE_HORN[] = "chat_type_horn";
// Negative sense: the key is set to stop voices from playing on their own. The four keys differ in
// the last two letters alone, which are easy to confuse.
inline constexpr char NO_AUTO_PLAY_VOICE_BH[] = "no_auto_play_voice_bh";
inline constexpr char NO_AUTO_PLAY_VOICE_ZD[] = "no_auto_play_voice_zd";
inline constexpr char NO_AUTO_PLAY_VOICE_SJ[] = "no_auto_play_voice_sj";
inline constexpr char NO_AUTO_PLAY_VOICE_SL[] = "no_auto_play_voice_sl";

// The digit is part of the fixed key. Don't append a number, as the text doesn't end in an
// underscore.
inline constexpr char GUAJISKILL_DANTI1[] = "guajiskill_danti1";
inline constexpr char GUAJISKILL_DANTI2[] = "guajiskill_danti2";
inline constexpr char GUAJISKILL_QUNGONG[] = "guajiskill_qungong";
// Four separate keys with the digits 1 to 4 written out. A loop has to list them or build the text
// from "protectskill_data" itself.
inline constexpr char PROTECTSKILL_DATA1[] = "protectskill_data1";
inline constexpr char PROTECTSKILL_DATA2[] = "protectskill_data2";
inline constexpr char PROTECTSKILL_DATA3[] = "protectskill_data3";
inline constexpr char PROTECTSKILL_DATA4[] = "protectskill_data4";
inline constexpr char GUAJI_HUICHENGJUAN_SHOW[] = "guaji_huichengjuan_show";
inline constexpr char GUAJI_SUIJIJUAN_SHOW[] = "guaji_suijijuan_show";
inline constexpr char USE_SHOUHUTIANSHI[] = "use_shouhutianshi";

// Holds a value, whereas the _ON keys around it are switches.
inline constexpr char PICKITEM_LEVEL_VALUE[] = "pickitem_level_value";
// Neighbouring bands name the same limit, 35 here and in the next key, so the names don't settle
// to which band an item of level 35 belongs. Take that from the code that reads the keys.
inline constexpr char PICKITEM_1_35_ON[] = "pickitem_1_35_on";
inline constexpr char PICKITEM_35_40_ON[] = "pickitem_35_40_on";
inline constexpr char PICKITEM_40_45_ON[] = "pickitem_40_45_on";
inline constexpr char PICKITEM_45_50_ON[] = "pickitem_45_50_on";
inline constexpr char PICKITEM_50_55_ON[] = "pickitem_50_55_on";
inline constexpr char PICKITEM_55_60_ON[] = "pickitem_55_60_on";
inline constexpr char PICKITEM_60_65_ON[] = "pickitem_60_65_on";
// The band without an upper limit. The double underscore stands in the middle and the text ends in
// "on", so no number is appended.
inline constexpr char PICKITEM_65__ON[] = "pickitem_65__on";
inline constexpr char PICKITEM_CAILIAO_ON[] = "pickitem_cailiao_on";
inline constexpr char PICKITEM_SHIYONG_ON[] = "pickitem_shiyong_on";
inline constexpr char PICKITEM_SHUNHUIYAO_ON[] = "pickitem_shunhuiyao_on";
inline constexpr char PICKITEM_CHIXUYAO_ON[] = "pickitem_chixuyao_on";
inline constexpr char PICKITEM_AUTOPICK_ON[] = "pickitem_autopick_on";
inline constexpr char PICKITEM_TIPS_ON[] = "pickitem_tips_on";
// Coins have a key in this group and another one in JINZHU_PICK_MONEY; they are separate settings
// with separate texts.
inline constexpr char PICKITEM_PICKMONEY_ON[] = "pickitem_pickmoney_on";
inline constexpr char PICKITEM_EQUIP_ON[] = "pickitem_equip_on";
inline constexpr char JINZHU_PICK_MONEY[] = "jinzhu_pick_money";
} // namespace VLUserData
