/*
 * Decides what a tapped chat link does, from its row in gdMaterialOpenScene. The tests run in a
 * fixed order, and the first that fails shows its message and ends the call. Only a link that
 * passes them all reaches follow. An id without a row does nothing.
 */
#include "logic/people/chat_links.h"

#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/main/main_entry.h"
#include "logic/notices/client_error.h"
#include "logic/quests/exp_refining.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/event.h"
#include "logic/state/world_data.h"

namespace {

constexpr int homeServerOnly = 1005, refining = 1008, weekend = 1011, firstSpecial = 1013, lastSpecial = 1018,
              growthFund = 1022;
constexpr const char* closedText = "功能已关闭！";

bool isOpen(std::string_view function) { return OpenQuery().isOpen(function); }

bool isOver(int id, const Value& link) {
    // An openday of 0 sets no limit. With 7, the link still works when g_get_openServer_time()
    // gives 7 and is closed at 8.
    const std::int64_t lastDay = link["openday"].num();
    if (lastDay > 0 && g_get_openServer_time() > lastDay) return true;
    if (id >= firstSpecial && id <= lastSpecial) return !canBuyPacks();
    return id == growthFund && !g_get_os_jjfl_topBtShow();
}

// Returns "" if nothing is missing. A row that names a task is judged by that alone, and its
// rebirths and level are not looked at.
std::string missingRequirement(const Value& link) {
    if (const std::string function = link["task"].text(); !function.empty())
        return isOpen(function) ? "" : "功能尚未开启！";
    const std::int64_t rebirths = link["reborn"].num(), level = link["lv"].num();
    if (roleHasReached(rebirths, level)) return "";
    return "该功能" + rebirthLevelText(rebirths, level) + "开启!";
}

// An NPC takes precedence over a screen, so "scene" is read only in a row without a positive
// NpcID.
void follow(const Value& link) {
    if (const std::int64_t npc = link["NpcID"].num(); npc > 0) {
        if (g_Temp_Userdata_isexist("chatCLJ_data")) return SceneFunc::teleportToNpc(npc);
        return openScreen("FloatPanelBag", npc);
    }
    if (!link["scene"]) return;
    uiMessage("TO_CLOSE_CHAT");
    openScreen(link["scene"].text(), link["indexA"].num(), link["indexB"].num());
}

} // namespace

void g_openui_byChatInfo(int indexUI) {
    const auto refuse = g_client_errorcode_notify_with_str;
    const Value link = gdMaterialOpenScene[indexUI];
    if (!link) return;
    if (isOver(indexUI, link)) return refuse(closedText);
    if (indexUI == weekend && !g_check_is_weekend()) return refuse("活动周末开启！");
    if (indexUI == homeServerOnly && isOnCrossServer())
        return g_client_errorcode_notify("error_CrossServerCantuse");
    if (const std::string lack = missingRequirement(link); !lack.empty()) return refuse(lack);
    // Having used up the refinings gives the same message as a closed function.
    if (indexUI == refining && (!isOpen(expRefiningKey) || expRefiningsDone() >= mostExpRefinings))
        return refuse(closedText);
    follow(link);
}
