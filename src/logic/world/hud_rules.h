#pragma once

#include "logic/tables/id_sets.h"
#include "value/value.h"

// What the core's main screen shows on the player's current map and in the current event. Rules for any given
// map or event are in id_sets.h.

// Whether the player is now in one of these events, or on one of these maps.
struct InEvent {
    IdSet events;
    bool operator()() const;
};
struct OnMap {
    IdSet maps;
    bool operator()() const;
};
inline constexpr InEvent g_is_szmg_need_show_btn{IdSet{EID::szmg}}; // buttons of an event
inline constexpr InEvent g_is_pdlg_need_show_btn{IdSet{EID::pdlg}};
inline constexpr InEvent g_btn_inspire_isneedadd{IdSet{EID::bhsh}};
inline constexpr InEvent g_cgdb_isneedrefresh{IdSet{EID::cgdb}};
inline constexpr InEvent g_is_hide_yuandi_relive_btn{IdSet{37, 500}}; // no reviving on the spot
inline constexpr OnMap g_is_dxgd_need_show_btn{IdSet{MapID::hssm, MapID::slyj, MapID::dxgd}};
inline constexpr OnMap g_btn_cangqiongfish_isneedadd{IdSet{120}};
inline constexpr OnMap g_bool_is_in_map_dixiagongdian{IdSet{{136, 138}}}; // the underground palace

bool g_is_map_portal_visible(int mapid, int portalid);
std::int64_t unseenStory(int map); // 0 if there is none
void markStorySeen(std::int64_t story);
bool g_check_is_in_story(int nSceneID); // the map has a story that the player hasn't seen
bool g_get_pkmode_open();
bool buffHasIcon(const Key& buff);
bool g_buff_isneedshow(int index); // index of a buff of the player, from 0
bool g_dbtx_isneedrefresh();       // on purpose, each call also lowers the scene's countdown
bool g_activityclosetip_isneedshow();
bool g_isneedgetreward(); // the current event has a map with rewards of its own
