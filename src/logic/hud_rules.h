#pragma once

#include "core/enums.h"

// What the core asks to know what the main screen shows on a map and in an event. Questions that are only
// lists of maps are in id_sets.h. An event is a member of EID.

bool g_is_map_portal_visible(int mapid, int portalid);
bool g_check_is_in_story(int nSceneID); // the map has a story that the player hasn't seen
bool g_get_pkmode_open();
bool g_buff_isneedshow(int index); // the player's buffs, from 0
bool g_dbtx_isneedrefresh();       // counts a property of the scene down with each question
bool g_activityclosetip_isneedshow();
bool g_is_szmg_need_show_btn(); // buttons of an event
bool g_is_pdlg_need_show_btn();
bool g_is_dxgd_need_show_btn();
bool g_is_hide_yuandi_relive_btn();
bool g_btn_inspire_isneedadd();
bool g_btn_cangqiongfish_isneedadd();
bool g_cgdb_isneedrefresh();
bool g_isneedgetreward(); // the current event is a map with rewards of its own
inline bool g_is_in_tower(int eventid) { return eventid == EID::jyfb; }
