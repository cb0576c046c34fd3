#pragma once

#include "value/run.h"

#include <cstdint>
#include <map>
#include <vector>

// Variables that screens of different areas and the core share while the client runs. Every run starts with
// the values below. `sharedState->g_is_YB_Tip.PanelOpen = true;`
struct SharedState {
    // The dominate road.
    struct {
        bool isPassGame = false;   // a floor was passed, and its result is still to be shown
        bool isOpenResult = false; // the result screen is open
    } g_is_DominateData;
    bool g_is_DominateData_goNextInstance = false; // the player goes straight on to the next floor

    // The slot of the legend equipment whose steel pattern is selected, 1 to 10; 0 for none. The combat power
    // includes the holy damage of this pattern.
    int n_GangwenIdx = 0;

    struct {
        bool PanelOpen = false; // the result of the escort is being shown
    } g_is_YB_Tip;

    bool g_show_story_panel = false; // the story of a map is being shown

    // The portals that the player took through the maze, by floor.
    struct {
        std::int64_t pid = 0;
        std::map<int, int> portals{};
    } tSzmgEnterPortal;

    // Where the window of the composition master opens next: its page, and on the page of goods the section
    // and the entry in it. 0 for the first.
    int g_dTeleportToNpcData = 0;
    int g_dOpenHeChengPanelTag = 0, g_dOpenHeChengPanelTagSelect = 0;

    // Instance ids of the items that are placed in open screens, 0 for none. Bag grids leave these items out.
    std::int64_t special_in_left_pos_item_iid = 0, special_in_mid_pos_item_iid = 0,
                 special_in_right_pos_item_iid = 0;
    std::vector<std::int64_t> gRuneRecycleTable, gVarRecycleIdx, TradeBankSellList;
    bool gequipandruneflag = false; // the bag grid contains runes that can be recycled

    int g_nShowMainIndex = 0; // the tab on which the character window opens next; 0 for none

    // The page of special offers opens next on the equipment pack, or on the wings pack.
    bool g_is_need_turn_to_tehui_equip = false, g_is_need_turn_to_tehui_shengyu = false;

    // Whether the player has opened the window of each event family. Its entry glows until then.
    bool g_b_isOpenopenserverpale = false;
    bool g_b_isOpenQMKHPanel = false;
    bool g_b_isOpenMRTHPanel = false;
    bool g_b_isOpenYYLBPanel = false;
    bool g_b_isOpenPoolingServerPanel = false;
    bool g_b_isOpenWeChatPanel = false;

    // The top activity bar resets these when it is built.
    bool g_b_isOpenShowActivityAct = true;     // no notice of a new function is shown
    bool g_b_ishideOrshowForBaowu = true;      // the artifact pop-up may show
    bool g_isOpenZX_DominateRoadPanel = false; // a quest opens the dominate road at the highest chapter
    bool isLoadingCrossServer = false;         // the player is on the way to the cross-server battle
    bool isHideQuickItem = false; // on the way there and while there, no items are offered for use

    // Only written and read by the core.
    int notifyRankType = 0;
};
inline Run<SharedState> sharedState;

// The guilds that attack the city. Their list is in the store, which is cleared when the role changes.
struct AttackList {
    int Version = 0;
};
inline Run<AttackList> g_is_LCZB_Applicate{Until::RoleReleased};

inline bool g_check_has_story_panel() { return sharedState->g_show_story_panel; }
inline void g_clean_szmg_portaldata() { sharedState->tSzmgEnterPortal = {}; }
inline int g_get_getChuanshiIdx() { return sharedState->n_GangwenIdx; }
inline int get_nitify_random_rank_type(int = 0) { return sharedState->notifyRankType; }
inline void set_nitify_random_rank_type(int type) { sharedState->notifyRankType = type; }

inline constexpr int g_WingsMaxOpenLv = 15; // the highest level of wings that players can reach
