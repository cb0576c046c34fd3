/*
 * Calls a long list of functions with ids and names that are meant to be unknown, and demands that
 * none throws. The list is the table coreCalls, where a row pairs a header's name with an
 * instantiation of callEach for functions of that header. The test starts a Game, brings the data
 * into one of three states and then runs the rows from top to bottom, so what one call leaves
 * behind is there for the next. Exceptions are reported at the call itself. Errors that the Game
 * has collected are looked through at the end.
 */
#include "whole/call_each.h"
#include "whole/every_screen.h"

#include "logic/activity/arena.h"
#include "logic/client/channel.h"
#include "logic/client/client_log.h"
#include "logic/client/files.h"
#include "logic/client/game_config.h"
#include "logic/client/preload.h"
#include "logic/client/test_script.h"
#include "logic/client/user_data.h"
#include "logic/client/voice_reply.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/user_pet.h"
#include "logic/dispatcher.h"
#include "logic/enums.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/activity_prices.h"
#include "logic/events/activity_records.h"
#include "logic/events/activity_status.h"
#include "logic/events/event_counter.h"
#include "logic/events/festival_events.h"
#include "logic/events/menu_icons.h"
#include "logic/events/merged_server_events.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/events/welfare_marks.h"
#include "logic/guild/guild_buildings.h"
#include "logic/guild/guild_data.h"
#include "logic/items/bag_filter.h"
#include "logic/items/bag_items.h"
#include "logic/items/better_equipment.h"
#include "logic/items/clear_picks.h"
#include "logic/items/enhance_set.h"
#include "logic/items/fashion_order.h"
#include "logic/items/gift_data.h"
#include "logic/items/item_marks.h"
#include "logic/items/item_rules.h"
#include "logic/items/merge_lists.h"
#include "logic/items/rune_power.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_goods.h"
#include "logic/items/shop_limits.h"
#include "logic/items/shop_rules.h"
#include "logic/items/storage_items.h"
#include "logic/items/trade_bank_items.h"
#include "logic/items/trade_requests.h"
#include "logic/items/useritem_fun.h"
#include "logic/main/function_menu.h"
#include "logic/main/main_entry.h"
#include "logic/main/window_menu.h"
#include "logic/notices/func_data.h"
#include "logic/notices/func_dialogs.h"
#include "logic/notices/notification.h"
#include "logic/people/chat_links.h"
#include "logic/people/chat_markup.h"
#include "logic/people/mailbox.h"
#include "logic/people/team_data.h"
#include "logic/quests/exp_refining.h"
#include "logic/quests/npc_talk.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_icon.h"
#include "logic/quests/quest_lines.h"
#include "logic/quests/quest_rules.h"
#include "logic/quests/tracker_texts.h"
#include "logic/role/head_titles.h"
#include "logic/role/hero_data.h"
#include "logic/role/marriage_looks.h"
#include "logic/role/player_text.h"
#include "logic/role/role_rules.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"
#include "logic/runtime/router.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "logic/skills/skill_effects.h"
#include "logic/state/addition_fun.h"
#include "logic/state/record_lists.h"
#include "logic/state/shared_state.h"
#include "logic/tables/id_sets.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/parse_prop.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "logic/world/anim_path.h"
#include "logic/world/hud_rules.h"
#include "logic/world/instance_rules.h"
#include "logic/world/map_rules.h"
#include "logic/world/minimap.h"
#include "logic/world/name_label.h"
#include "logic/world/scene_props.h"

namespace {

// The functions that the layer offers to the core and never calls itself, by area and by their header in
// src/logic. docs/core.md says which of them the core must call, and when.
const struct {
    // This is a label for the failure report. Nothing compares it with the place where the
    // functions are declared, so it must be changed by hand when a function moves to another
    // header.
    const char* header;
    // Points to an instantiation of callEach. That has no parameters and no result whatever
    // functions it is given, so rows with quite different signatures fit into one table. The names
    // are template arguments, so a function that was renamed or removed stops the build instead of
    // being skipped. A new function is tested only once it is added to a row. Within a row the
    // functions run from left to right, and each gets its three kinds before the next begins:
    // sethasSZ runs three times if it has a parameter or not, then gethasSZ, then clearhasSZ.
    void (*callAll)();
} coreCalls[] = {
    // Start-up, the phone and reports
    {"client/preload.h", callEach<get_plist_cnt, get_plist_file, g_get_effect_sound_cnt,
                                  g_get_music_sound_cnt, g_get_effect_sound_path, g_get_music_sound_path>},
    {"client/game_config.h", callEach<get_ip, g_is_base_package, g_get_mini_apk_zip_url>},
    {"client/channel.h", callEach<g_getConfig_Channel_Type, g_openURL>},
    {"client/files.h", callEach<os::mkdir, g_rmUpdateFiles>},
    {"client/user_data.h", callEach<UserData::loadData, g_Temp_Userdata_size, g_Temp_Userdata_clear>},
    {"client/client_log.h",
     callEach<record::msgsizerecord, record::saveRecord, g_get_client_data_is_open, g_get_client_data_url,
              g_add_client_data_log_cnt, g_get_client_data_log_info, g_get_client_data_log_info_by_data,
              g_clear_client_data_log_info>},
    {"client/voice_reply.h", callEach<g_parse_sound_record_info>},
    {"client/test_script.h", callEach<TestScript::sendCommands, TestScript::reloadLayout>},

    // Events, messages, screens and the store
    {"dispatcher.h", callEach<gdvorlen::dispatcher_event>},
    {"runtime/event.h", callEach<sourceOfEvent, targetOfEvent>},
    {"runtime/network.h", callEach<Network::handleMessage>},
    {"runtime/router.h", callEach<getGameUIShowPanel, getGameUIShowPanelByName, routedScreens,
                                  g_check_is_hide_panel, g_get_doublepanel>},
    {"runtime/screen.h", callEach<registeredScreens>},
    {"runtime/store.h",
     callEach<gdvorlen::get_size, gdvorlen::get_sub_data_type, gdvorlen::get_sub_id_vector>},

    // Rows of the static tables, and the texts and colours of the core's own widgets
    {"tables/static_data.h",
     callEach<g_get_item_cate, g_get_item_type, g_get_item_skill_id, g_get_item_suit_weapon_id,
              g_get_item_require_job, g_get_item_require_gender, g_get_item_data_str, get_item_anim,
              g_get_weapon_scale, g_get_zhanhun_scale, cb_get_item_icon_with_count, g_get_cloth_size_by_id,
              getAchievementMedalSize, getAchievementMedalData, get_prop_ItemInfoIsGangwen,
              g_get_pet_anim_name, g_get_wings_scale, g_get_monster_level, g_get_monster_scale,
              g_get_monster_plant_flag, g_get_monster_cant_select, g_get_monster_sel_flag,
              g_get_die_anim_by_id, g_get_monster_reward_id, g_get_monster_name_pos_y, g_get_hero_hp_pos_y,
              g_get_skill_need_mana, g_get_skill_cd, g_get_skill_sound, g_get_npc_scale,
              g_get_npc_hide_in_world_map_flag, g_get_npc_function_count, g_get_npc_function_caption,
              g_get_portal_npc_flag, g_get_guild_convoy_npc, g_get_first_rank_job_test,
              g_get_city_master_cloth, g_get_city_master_cloth_ex, cb_get_scene_type, cb_get_scene_event_id,
              g_get_map_mining_flag, g_get_map_world_order, g_get_map_hide_in_world_map_flag,
              g_get_map_peace_area_cnt, g_get_map_peace_area_id, g_get_scene_pk_red_flag, g_get_scene_music,
              g_get_map_monster_count, g_get_map_monster_data, g_get_map_monster_show_in_min_map,
              g_get_map_event_monster_count, g_get_map_event_monster_data, cb_get_map_monster_data,
              g_get_default_equip, g_get_tian_xia_di_yi_dress, g_get_cheng_ba_tian_xia_equip,
              g_get_pao_dian_lian_gong_dress, g_get_guan_gong_cloth, g_get_city_master_cloth_item_id,
              g_get_gene_data, g_get_gene_icon, g_get_effect_add_mode, g_get_effect_Scale, g_get_effect_Type,
              g_get_effect_id_by_color_id, g_get_warsoul_appear_effect, g_get_vip_data, g_get_vip_desc,
              get_recycle_exp, get_npc_shop_name, g_get_bosslvl_byname, g_get_bossfreshtimebyeid,
              get_world_mon_interval, g_get_magichange_prop, g_get_clear_cd_cost, g_funcid_with_funcname,
              g_get_playsound_type, g_get_link_name, g_get_sai_ma_chang_first_skill, g_get_guild_fu_li_item,
              g_get_vip_next_emigraded_cnt, g_get_anim_order_data>},
    {"tables/parse_prop.h",
     callEach<parse_prop::get_prop_size<Key>, parse_prop::get_prop_by_key, parse_prop::checkExist,
              parse_prop::get_sub_prop, parse_prop::get_prop_merge, parse_prop::get_prop_stone,
              parse_prop::get_prop_pet, parse_prop::get_prop_tips, parse_prop::get_prop_subprop,
              parse_prop::get_prop_subpropEx, parse_prop::getProp_merge, parse_prop::get_prop_for_rune,
              parse_prop::getProp_FundRewardTypeAndItemCount, parse_prop::get_prop_ItemInfo,
              parse_prop::getProp_FundRewardItemId, parse_prop::check_monsterinmap,
              parse_prop::getProp_Ghostpos, parse_prop::getprop_getnearestPos,
              parse_prop::getProp_MapConnCount, parse_prop::getProp_Map, parse_prop::getProp_mergefindtgt,
              parse_prop::getProp_mergefindsrc, parse_prop::getProp_NPCfunc, parse_prop::get_prop_spider,
              parse_prop::startSetId>},
    {"tables/id_sets.h",
     callEach<g_get_task_show_addInjury, g_get_can_attack_in_scene, g_can_fj_treasurehunt_equip_bag,
              g_is_learned_mining_skill, g_get_can_attack_by_id, g_is_skill_need_target, g_is_can_sign_out,
              g_is_autoattack_sceneid, g_is_last_in_jyfb, g_get_map_cheng_ba_tian_xia_flag,
              g_is_exit_btn_effect, g_is_exit_btn_effect_ex, g_is_req_refresh_activity_tgt_desc,
              g_is_req_guid_exit_btn, g_is_req_guid_punch_skill, g_is_req_guid_auto_attack,
              g_is_req_open_auto_attack, is_special_sceneid_in_select_aim, g_is_autoattack_activity,
              g_is_in_tower, g_get_spcieal_item_bool, g_is_new_firstcharge_weapon, g_get_item_mining_flag,
              g_is_open_protect_panel, ItemCheckSpecialReborn, ItemCheckSpecialUpgrade, ItemCheckSpecialMerge,
              g_need_show_lifebar, g_get_city_master_flag, g_is_monster_magic_skill,
              g_get_function_refresh_mergemenu, g_bool_mainline_require_exp>},
    {"tables/layout_fun.h",
     callEach<layoutEntry, get_layout_point, get_layout_size, get_layout_color, get_layout_rect,
              get_layout_sprite, get_layout_scale_sprite, get_layout_label, get_layout_edit_box,
              get_layout_check_box, get_layout_combo_box, get_layout_menu_item_img, get_layout_menu_item_font,
              get_layout_menu_item_label_image, get_layout_float>},
    {"text/colour.h", callEach<g_color_is_exist, g_init_rich_string_count, g_get_rich_string_data,
                               createRichText, g_get_vip_str_and_color, get_hero_name_color>},
    {"enums.h", callEach<get_node_unit_name>},

    // The world: models, names, effects, music and the minimap
    {"world/anim_path.h",
     callEach<g_get_anim_path, g_get_horse_anim_path, g_async_file_redirection, g_get_effect_sprite_delay>},
    {"world/name_label.h", callEach<getAliveGhostNameLabel, setLabelColorByGhostPkState>},
    {"world/map_rules.h",
     callEach<g_get_map_monster_equip, g_tafang_isTargetFriendly, g_map_ghost_touched,
              g_get_map_cant_use_skill_flag, g_check_jion_team, g_is_allowed_using_fly_shoes,
              g_get_can_auto_attack_in_map, g_need_clear_anim_cache, g_get_dxgd_boss_positon,
              g_get_is_block_2p, g_is_last_in_tianguan, g_get_first_rank_name, g_get_bgMusic_area,
              g_get_JieBiao_data, g_set_map_gd_monster, g_get_isneed_active_warsoul,
              g_levelchange_after_handle>},
    {"world/instance_rules.h",
     callEach<g_get_tg_random_reward, g_open_tgt_panel, g_check_is_open_reliveAlertPanel>},
    {"world/minimap.h",
     callEach<minimap::getMapList, minimap::getMapIconList, minimap::getMapPortals, minimap::getNPCList,
              minimap::getMonsterList, minimap::getMapNpcPos, map_instance_show_monster_in_min_map>},
    {"world/scene_props.h", callEach<g_is_has_item_not_pickup, cb_get_entity_prop>},
    {"skills/skill_effects.h", callEach<g_skill_no_direction_cast, g_skill_direction_cast>},
    {"role/head_titles.h", callEach<g_get_head_names_data, g_get_head_names_title, g_get_head_names_geneid,
                                    g_get_head_names_show_title_gray, g_get_head_names_add_prop_count,
                                    g_head_title_scale_value, g_head_title_oy_value>},
    {"role/marriage_looks.h", callEach<g_get_wedding_dress, g_get_other_marry_title>},

    // The main screen: menus, icon tips, buttons and the display of the activity
    {"world/hud_rules.h",
     callEach<g_is_szmg_need_show_btn, g_is_pdlg_need_show_btn, g_btn_inspire_isneedadd, g_cgdb_isneedrefresh,
              g_is_hide_yuandi_relive_btn, g_is_dxgd_need_show_btn, g_btn_cangqiongfish_isneedadd,
              g_bool_is_in_map_dixiagongdian, g_is_map_portal_visible, g_check_is_in_story, g_get_pkmode_open,
              g_buff_isneedshow, g_dbtx_isneedrefresh, g_activityclosetip_isneedshow, g_isneedgetreward>},
    {"main/function_menu.h",
     callEach<g_get_function_show_redpoint, g_get_function_refresh_redpoint,
              g_get_function_show_guild_redbackpoint, g_get_is_need_refresh_top_activity,
              g_get_activity_icon_enabled, g_get_boss_head_icon, g_reset_player_attrs>},
    {"main/main_entry.h", callEach<functionMenuEntries>},
    {"main/window_menu.h",
     callEach<getMainPanelCheckNum, getMainPanelCheckItem, getMainPanelAddPanel, getIconTipItemImage>},
    {"items/storage_items.h", callEach<g_icon_tip_panel_onvlevent, g_icon_tip_panel_showpanel>},
    {"events/activity_status.h",
     callEach<activity_build_activity_state, activity_has_boss, g_szmg_enter_portal_add>},
    {"events/menu_icons.h", callEach<g_get_turnTable_icon_show>},

    // Quests, their tracker and the dialogs of NPCs
    {"quests/tracker_texts.h", callEach<cb_build_appoint_task_desc, cb_build_task_desc, cb_build_task_desc_ex,
                                        cb_build_appoint_task_desc_ex, cb_build_cangqiong_task_progressbar,
                                        cb_build_cangqiong_task_special, tasktips::get_tasktips_color,
                                        tasktips::get_tasktips_fontsize>},
    {"quests/quest_data.h", callEach<g_get_quest_by_id, cb_get_quest_desc, g_get_task_get_fly_shoes_special,
                                     g_get_task_get_fly_shoes>},
    {"quests/quest_lines.h",
     callEach<g_weiwang_is_can_accept, g_jingying_is_can_accept, g_cangqiong_is_can_accept,
              g_special_taskpanel_is_show, g_special_taskpanel_item_priority>},
    {"quests/quest_rules.h",
     callEach<g_quest_do_other, g_is_quest_can_do_next, g_get_special_quest_change_id, g_is_task_do_something,
              g_is_task_show_tips, g_is_task_show_tips_ex, g_is_task_show_gift, g_get_task_show_tips_num,
              g_get_task_show_tips_text, g_get_task_show_tips_data, g_get_is_special_questid,
              is_special_questid_and_scene_to_limit_main_task_tip, g_guid_special_npc_req_show_npc_panel,
              g_get_req_auto_attack_in_map_and_qid, g_get_special_quest_npcid, g_rwzx_islasttastfinish,
              g_lineid_by_eventid, g_clear_guild_task_old_data, g_special_quest_handle>},
    {"quests/quest_icon.h", callEach<g_getQuestIconbyQid>},
    {"quests/exp_refining.h",
     callEach<g_get_expBall_show, g_get_expBall_DataList, g_get_expBall_SpecialQusetToOpenByLeftScene>},
    {"quests/npc_talk.h",
     callEach<on_npc_click, get_npc_requestwiddata, npc_talk_handler, get_npc_panelcolse, get_npc_talkcontent,
              get_npc_talkfuncname_sub, get_npc_talk_ext_text, itemdurablemoney, get_npc_task_progress>},

    // The role and its companions
    {"role/hero_data.h",
     callEach<HeroData::hasSkillByType, HeroData::getGlobalCD, HeroData::getCommonCD, HeroData::getCommonCDEx,
              HeroData::getRewardTime, HeroData::getRewardTimeEx, HeroData::setPID, HeroData::setJob,
              HeroData::setGender, HeroData::updateBuff, HeroData::removeBuff, HeroData::setSkillExp,
              HeroData::setSkillCD, HeroData::clearSkill, HeroData::clearAllSkill, HeroData::resetGlobalCD,
              HeroData::setCommonCD, HeroData::setRewardTime>},
    {"role/role_rules.h",
     callEach<g_get_My_Baowu_isOpen, g_get_normal_attack_skill_id, g_get_my_lieyanjianfa_id,
              g_get_my_shipotianjing_id, g_get_my_mofadun_id, g_hasSkill, g_is_jinengBuff_buff_exist,
              g_isChangePickUpItem, g_isChangePickUpToOld, g_fashi_reset_guaji_Skill, g_isChargeIsOpen,
              g_isChargeGet>},
    {"role/player_text.h", callEach<cb_get_random_name, g_get_random_tips, g_check_username>},
    {"companions/user_hero.h",
     callEach<g_user_hero_get_by_iid, g_user_hero_get_idx_by_id, g_get_user_hero_id, g_get_user_hero_sid,
              g_get_user_hero_lvl, g_get_user_hero_exp, g_get_user_hero_gender, g_get_user_hero_job,
              g_get_user_hero_name, g_all_user_hero_create, g_all_user_hero_delete, g_all_user_hero_clear,
              g_set_user_hero_id, g_set_user_hero_sid, g_set_user_hero_lvl, g_set_user_hero_exp,
              g_set_user_hero_gender, g_set_user_hero_job, g_set_user_hero_name, g_set_user_hero_cbtdata,
              g_set_user_hero_exdata, g_user_hero_add, g_user_hero_clear, g_user_hero_rmv_by_id,
              g_other_user_hero_data_add, g_other_user_hero_exdata_add, g_other_user_hero_clear>},
    {"companions/user_pet.h",
     callEach<g_get_user_pet_iid, g_get_user_pet_sid, g_get_user_pet_lvl, g_get_user_pet_exp,
              g_get_user_pet_state, g_get_user_pet_name, g_get_user_pet_data, g_get_user_pet_exdata,
              g_all_user_pet_create, g_all_user_pet_delete, g_all_user_pet_delete_by_iid,
              g_all_user_pet_clear, g_set_user_pet_iid, g_set_user_pet_sid, g_set_user_pet_lvl,
              g_set_user_pet_exp, g_set_user_pet_state, g_set_user_pet_data, g_set_user_pet_exdata,
              g_user_pet_add, g_user_pet_clear, g_user_pet_rmv_by_iid, pet_data_fun::get_pet_skill,
              pet_data_fun::get_all_pet_skill>},

    // Items, bags and shops
    {"items/useritem_fun.h",
     callEach<g_all_user_item_create, g_all_user_item_delete, g_set_user_item_iid, g_set_user_item_sid,
              g_set_user_item_pid, g_set_user_item_position, g_set_user_item_count, g_set_user_item_data,
              g_get_user_item_iid, g_get_user_item_sid, g_get_user_item_pid, g_get_user_item_position,
              g_get_user_item_count, g_get_user_item_data, g_check_item_is_insure, g_get_user_item_category,
              g_get_user_item_bind, g_get_user_item_type, g_get_user_item_max_stack,
              g_get_user_item_profession, g_get_user_item_order, g_user_item_add, g_other_user_item_add,
              g_stall_user_item_add, g_user_item_clear, g_other_user_item_clear, g_stall_user_item_clear,
              g_user_item_rmv_by_iid, g_other_user_item_rmv_by_iid, g_user_item_get_item_by_iid,
              g_user_item_get_item_by_position, g_other_user_item_by_iid,
              g_other_user_item_get_item_by_position, g_user_item_get_idx_by_iid,
              g_user_item_get_idx_by_position, g_other_user_item_get_idx_by_iid,
              g_other_user_item_get_idx_by_position, g_user_item_get_item_cnt, g_update_stone_array>},
    {"items/bag_items.h", callEach<g_test_bag_isfull>},
    {"items/bag_filter.h",
     callEach<g_bag_item_methodof_commonfunction, g_bag_item_methodof_commonfunction_ex>},
    {"items/item_marks.h",
     callEach<g_add_word_img_to_item_icon, g_add_characteristic_to_item, g_is_add_disable_png,
              g_is_my_job_stone, g_is_add_stone_up_flag_png, g_is_add_bag_stone_up_flag_png>},
    {"items/item_rules.h",
     callEach<g_get_Item_Position, ItemCheckRubish, checkBaiDa, g_get_equal_can_be_upgrade,
              g_get_libao_usecount, getitemspecialMergeLength, get_blood_can_update, g_get_Equip_Level,
              g_get_equal_can_be_upgrade_dst, g_get_stone_can_be_upgrade, ItemCheckPetDesc, ItemCheckPetSid,
              g_is_special_update_equip, g_judge_equip_is_mine, g_judge_Passing_Equip_is_mine, canuseitem,
              g_bhck_sort, g_get_equip_fuling_exp, g_get_bag_unlock_total_time, g_get_model_attribute_data,
              g_get_title_attribute_data>},
    {"items/better_equipment.h", callEach<g_get_equip_default_by_type, g_get_equip_other_by_type>},
    {"items/rune_power.h", callEach<g_getRune_combat, g_getonbodyRune_combat, g_getonbodysmallRune_combat>},
    {"items/enhance_set.h", callEach<getEquipDescStr>},
    {"items/fashion_order.h", callEach<g_fashion_model_data_clear_and_order, g_fashion_model_id_by_oldtag,
                                       g_fashion_model_oldtag_to_order>},
    {"items/gift_data.h",
     callEach<g_get_gift_data, g_get_activity_gift_data, g_get_activation_gift_item_count,
              g_get_activation_gift_item_data, g_get_level_sport_gift_data, g_get_mount_sport_gift_data,
              g_get_stone_sport_gift_data>},
    {"items/merge_lists.h", callEach<g_tgt_item_merge_data_type, g_tgt_item_merge_data_clear,
                                     g_tgt_item_merge_data_addItem, g_tgt_item_merge_data_getItem>},
    {"items/clear_picks.h", callEach<g_equip_clear_data_get>},
    {"items/shop_data.h",
     callEach<g_repo_item_clear, g_repo_item_add, g_repo_item_remove, g_get_shop_item_price_by_sid,
              g_get_guild_shop_item_count, g_get_guild_shop_item_data>},
    {"items/shop_goods.h", callEach<g_shop_item_clear, g_shop_item_resetVipVision, g_shop_item_addItem>},
    {"items/shop_limits.h",
     callEach<g_vip_shop_item_getShopSize, g_vip_shop_item_clear, g_vip_shop_item_addItem>},
    {"items/shop_rules.h", callEach<g_get_capital_prop_by_type, g_is_special_shop, g_shopitem_is_buy_over,
                                    g_get_buy_maxvalue, g_use_item_open_shop_panel>},
    {"items/trade_bank_items.h", callEach<g_trade_bank_item_addItem, g_trade_bank_item_clear,
                                          g_trade_bank_item_ex_addItem, g_trade_bank_item_ex_clear>},
    {"items/trade_requests.h", callEach<g_trade_request_data_add>},

    // Data that the server sends for single screens
    {"state/record_lists.h",
     callEach<g_stall_sell_record_clear, g_stall_sell_record_add, g_qmgb_donate_record_add,
              g_qmgb_accept_record_add, g_wqpd_list_clear, g_wqpd_list_add, g_xyzp_list_clear,
              g_ybzp_list_clear, g_xyzp_list_add, g_SomeData_CLear, g_Fast_list_All, g_fashionDevour_data,
              g_jbp_DataClear, g_jbp_Data>},
    {"state/shared_state.h", callEach<g_check_has_story_panel, g_clean_szmg_portaldata, g_get_getChuanshiIdx,
                                      get_nitify_random_rank_type, set_nitify_random_rank_type>},
    {"state/addition_fun.h",
     callEach<sethasSZ, gethasSZ, clearhasSZ, setEnterGame, getEnterGame, clearEnterGame>},
    {"activity/arena.h", callEach<g_pvp_rank_data_clear, g_pvp_rank_setVision, g_pvp_rank_data_getVision,
                                  g_pvp_rank_data_addIntData, g_pvp_rank_data_addStrData>},
    {"notices/notification.h",
     callEach<setIOSReviewState, setSwitchRoleIsHandled, getSwitchRoleIsHandled, clearTreasureList,
              getTreasureItemID, clearArenaExp, getArenaExp, get_type_shop_buy>},
    {"notices/func_data.h", callEach<showIconTips, translateMail, getNowMemory>},
    {"notices/func_dialogs.h", callEach<g_func_pop_panel, g_reward_fuben_exit>},

    // Activities and events
    {"events/activity_catalogue.h",
     callEach<get_activity_desc, get_activity_reward_desc, get_activity_reward_id, get_activity_npc_id,
              get_activity_data_z, get_activity_require_level, get_event_vip_add_count,
              get_activity_need_item_count, get_time_activity_visible_cnt, activity_get_activity_id,
              activity_get_activity_name, activity_get_activity_desc, activity_get_activity_reward,
              activity_get_activity_time, activity_get_activity_level, activity_get_activity_enter_max,
              activity_get_activity_npc, activity_get_boss_id, activity_get_boss_require_level,
              activity_get_boss_max_exp, activity_get_boss_map_id, activity_get_activity_index,
              activity_get_activity_type, activity_get_boss_pos, g_get_boss_require_level, copy_get_event_cnt,
              copy_get_event_id, get_treasure_house_reward_cnt, get_treasure_house_reward_sid,
              get_dark_palace_reward_cnt, get_dark_palace_reward_sid, g_get_gcz_state, g_check_dailyevent,
              set_event_daily, get_activity_id_by_id_name>},
    {"events/activity_prices.h",
     callEach<activity_bsjd_state, g_get_bsjd_gold, g_get_clone_double_saodang_price,
              g_get_material_rewardex_cnt, activity_has_crossreward, g_is_YB_Doing,
              g_copysceret_get_recommend_str, g_copysceret_get_map_name, g_copysceret_get_boss_id,
              get_single_recharge_table_length, get_single_recharge_article_id,
              get_single_recharge_label_data, get_single_recharge_label_desc,
              get_single_recharge_label_property, get_random_shine_position, g_get_fundid>},
    {"events/activity_records.h", callEach<activity_get_arena_record>},
    {"events/event_counter.h", callEach<g_get_stateByLshift>},
    {"events/server_days.h", callEach<g_get_arenareward_time>},
    {"events/welfare_marks.h", callEach<g_get_fl_canget_offineline>},
    {"events/open_server_events.h",
     callEach<g_get_os_canget_bhlb_gift, g_get_os_canget_gjjj, g_get_os_canget_lxjj, g_get_os_canget_hsjj,
              g_open_server_has_get>},
    {"events/merged_server_events.h", callEach<g_get_MS_canget_ZhuhunLevel>},
    {"events/festival_events.h",
     callEach<g_get_os_DouNF_zjd, g_get_os_DouNF_JinZhu, g_get_os_DouNF_double, g_get_os_DouNF_CJ,
              g_get_os_DouNF_Box, g_get_os_DouNF_zktm, g_get_os_shuangshier_Box, g_get_os_shuangshier_Adver,
              g_get_os_shuangdan_Box, g_get_os_xinchun_zjd, g_get_os_xichun_redbag,
              g_get_os_xichun_chongzhi>},

    // Chat, mail, teams and the guild
    {"people/chat_markup.h", callEach<cb_build_mini_chat_msg, cb_test_chat_send_item, cb_convert_top_note_msg,
                                      cb_convert_lower_top_note_msg, cb_convert_center_note_msg_red,
                                      cb_convert_center_note_msg_green>},
    {"people/chat_links.h", callEach<g_openui_byChatInfo>},
    {"people/mailbox.h", callEach<g_parse_mail_item_info>},
    {"people/team_data.h",
     callEach<g_team_data_add, g_team_data_update, g_team_level_update, g_team_data_reset_leader,
              g_team_data_remove, g_teamleader_data, g_nearby_team_data_Change, g_Get_Myteam,
              g_Myteam_data_clear, g_nearby_team_data_add, g_nearby_team_data_isexist, g_nearby_team_data_get,
              g_friends_data_add, g_friends_data_isexist, g_friends_data_get, g_friends_data_size,
              g_nearby_player_data_add, g_nearby_player_data_isexist, g_nearby_player_data_get,
              g_nearby_player_data_size, g_nearby_player_data_ismaxsize, g_guildmember_data_add,
              g_guildmember_data_update, g_guildmember_data_remove, g_guildmember_data_isexist,
              g_guildmember_data_get, g_guildmember_data_size, g_guildmember_data_clear,
              g_team_apply_data_add, g_team_apply_data_update, g_team_apply_data_isexist,
              g_team_apply_data_get, g_team_apply_data_clear, g_copy_of_team_data_add,
              g_copy_of_team_data_isexist, g_copy_of_team_data_clear, g_treasure_house_data_add,
              g_treasure_house_data_isexist, g_treasure_house_data_clear>},
    {"guild/guild_data.h",
     callEach<
         GuildData::getID, GuildData::getMyGuildRank, GuildData::getMyGuildLevel,
         GuildData::getMyGuildMemberCount, GuildData::getMyGuildMaxMember, GuildData::getMyGuildContribution,
         GuildData::getMyGuildMoney, GuildData::setGuildProp, GuildData::setGuildStringProp,
         GuildData::getMyJob, GuildData::getMyNickname, GuildData::getMyContribution,
         GuildData::getGuildMasterID, GuildData::getGuildBrowerTitleInfo, GuildData::getGuildBrowerTitlePage,
         GuildData::getGuildBrowerPlaceHolder, GuildData::getGuildMemberPage,
         GuildData::getGuildMemberMaxPage, GuildData::getGuildMemberJob, GuildData::getGuildMemberRankByPID,
         GuildData::getGuildMemberArenaRankByPID, GuildData::getGuildMemberTodayContributionByPID,
         GuildData::getGuildAllMemberCnt, GuildData::getGuildAllMemberPID, GuildData::getGuildAllMemberName,
         GuildData::getGuildAllMemberLevel, GuildData::getGuildAllMemberRank,
         GuildData::getGuildAllMemberArenaRank, GuildData::getGuildAllMemberNickname,
         GuildData::getGuildAllMemberContribution, GuildData::getGuildAllMemberTodayContribution,
         GuildData::getGuildAllMemberLastonline, GuildData::getGuildAllMemberJob,
         GuildData::getGuildApplicationCombatNum, GuildData::getMyGuildHistoryPid, GuildData::getRecord,
         GuildData::getGuildNicknameCnt, GuildData::getIndexByPID, GuildData::getGuildNickname,
         GuildData::getJobReward, GuildData::getJobRewardCount, GuildData::getNicknameSelectPid,
         GuildData::setNicknameSelectPid, GuildData::getNicknameTipPostion, GuildData::setNicknameTipPostion,
         GuildData::getGuildTanXianData, GuildData::setGuildTanXianData, GuildData::clearGuildTanXianData,
         GuildData::getGCZLastAttackGuildCnt, GuildData::getGCZLastAttackGuildName, GuildData::getAllyPerPage,
         GuildData::getAllyPage, GuildData::getAllyCurCnt, GuildData::getAllyId,
         GuildData::getAllyLeaderGuildId, GuildData::getAllyLeaderGuildMasterName, GuildData::getAllyGuildCnt,
         GuildData::getAllyLeaderGuildLvl, GuildData::getAllyMemberTotalCnt, GuildData::getAllyMemberPage,
         GuildData::getAllyMemberLeaderGuildName, GuildData::getAllyMemberLeaderGuildMasterName,
         GuildData::getAllyMemberCurCnt, GuildData::getAllyMemberAllyId, GuildData::getAllyMemberGuildId,
         GuildData::getAllyMemberGuildName, GuildData::getAllyMemberGuildMasterName,
         GuildData::getAllyMemberGuildMemberCnt, GuildData::getAllyMemberLvl,
         GuildData::getAllyMemberIsAllyLeader>},
    {"guild/guild_buildings.h",
     callEach<g_get_guild_building_data, g_get_guild_building_name, g_get_guild_building_open_level,
              g_get_guild_building_max_level, g_get_guild_building_level_up_data,
              g_guild_building_tan_xian_count, g_get_guild_pray_count, g_get_guild_pray_exp,
              g_get_guild_equip_contribution_point, g_get_guild_building_guang_huan,
              g_get_guild_building_guang_huan_float_panel, g_get_guild_building_guang_huan_item_count,
              g_get_guild_building_shen_shou>},
};

} // namespace

// doctest runs this body once for each subcase, from the first line on, so the three states don't
// build on each other. A row such as the one for client/game_config.h, with three functions, makes
// 3 * 3 = 9 calls in a run and 27 in the whole test. A throw is recorded by CHECK and the walk
// continues, so one run can report several functions.
TEST_CASE("functions that only the core calls accept unknown ids and names") {
    // It must exist before the tables are emptied and before the first call, and it has to outlive
    // the loop, because its errors are read after the last row. Each subcase gets a new one.
    Game game;
    // The empty body is needed. doctest enters one of these neighbouring subcases in each run, so
    // without this one there would be no run in which the tables keep their rows. Here an unknown
    // id is looked up among existing ones, and an id that does exist, perhaps 0, leads further
    // into the function.
    SUBCASE("with the sample") {}
    // With the tables emptied, no id can be found by chance, and code that reads a fixed row or
    // the first one of a table has to manage without it too.
    SUBCASE("with empty tables") { emptyTables(); }
    // The tables are emptied again because this run starts from a new Game and hasn't been through
    // the subcase above. Clearing the store as well covers functions that combine a row with
    // stored data, when both are missing at the same time.
    SUBCASE("with empty tables and an empty store") {
        emptyTables();
        gdvorlen::clear_all();
    }
    // The order of the rows is part of the test. Many functions are setters or clear something,
    // and nothing is reset between two rows, so a function may meet values such as -1 or 999999
    // that an earlier one was given. If a failure disappears when a row is run alone, the rows
    // before it are the place to look.
    for (const auto& calls : coreCalls) {
        // The label is added to a failure within this turn of the loop. Together with the text
        // from callWithUnknowns it leads from the report to the row and on to the function.
        CAPTURE(calls.header);
        // Nothing is checked here, because the checks are inside callWithUnknowns, which catches
        // what a function throws. The loop therefore reaches the last row even if a function in
        // the first one fails.
        calls.callAll();
    }
    // An error that was caught and written down on the way never reaches the checks above, so the
    // collected messages are searched as well. Only those that contain " failed on " count as
    // failures; other messages are accepted, since unknown ids may well be reported. The loop is
    // over by now and its label is gone, so the message itself is shown to tell where the error
    // came from.
    for (const std::string& error : game.takeErrors())
        CHECK_MESSAGE(error.find(" failed on ") == error.npos, error);
}
