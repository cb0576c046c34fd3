// Encounters on the main screen, and the pop-ups that any screen may open.
#include "core/enums.h"
#include "core/tables.h"
#include "host/desk/drawer.h"
#include "host/host.h"
#include "logic/notices/func_dialogs.h"
#include "logic/runtime/event.h"
#include "logic/runtime/screen.h"
#include "screens/parts/approach_panel.h"
#include "screens/parts/item_reward.h"

namespace {

// `boss` is a row of gdMonsters, while `bossGhost` stands for the one monster that the role meets.
// The screens get both.
constexpr int boss = 5052, bossGhost = 900001;

const LivesOnMainScreen staying{"bossinform"};

void meetBoss(Host& host) {
    // The screen comes first, so that it is there when the message arrives. A second meeting
    // reuses the open one.
    if (!host.screen("bossinform")) openScreen("bossinform");
    msgChange("HandleMessageMapMeetMonsterNotify", bossGhost, boss);
}

void lookAtBoss(Host& host) {
    // The same row opens and closes the window, so an open one is closed and nothing else happens.
    if (Screen* open = host.screen("bossbuffintro")) return open->close();
    openScreen("bossbuffintro", bossGhost, boss);
}

const DrawerRow rows[] = {
    {"主界面", "被怪物击败", [](Host& host) { host.die(gdMonsters[boss]["name"].text()); }, "DeadPanel"},
    {"主界面", "遇到首领", meetBoss, "bossinform"},
    {"主界面", "首领状态 开/关", lookAtBoss, "bossbuffintro"},
    {"主界面", "聊天中的传送链接", way::open("FloatPanelBag", 2000), "FloatPanelBag"},
    {"主界面", "离开副本的询问", [](Host&) { g_reward_fuben_exit(); }, "FloatPanel"},
};

const Way descriptions{"buffintro", {way::to("BuffState"), way::tap("Image_11")}};
// Loaded as a bare scene and attached by hand, instead of going through `openScreen`.
const Way notice{"openerrorpanel", {[](Host& host) { host.attach(loadScene("openerrorpanel")); }}};
const Way help{"TipsPanel", {way::to("TipsBookShopPanel"), way::tap("Button_tips")}};

// Both pop-ups below are shown on the bag's window, which is why they reach it first. The entries
// here do nothing when chosen.
const Way approaches{"ApproachPanel", {[](Host& host) {
                         showApproaches(reach(host, "BagMainPanel"),
                                        {{"商城购买", [] {}}, {"挑战首领", [] {}}, {"每日活动", [] {}}});
                     }}};
const Way rewards{
    "ItemReward", {[](Host& host) {
        showItemReward(reach(host, "BagMainPanel"), {{51009, 2}, {60001, 1, true}, {101180, 1}});
    }}};

} // namespace
