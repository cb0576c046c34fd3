// Starts guides: on entering a map, at an NPC, on the player's progress, and when a screen requests one.
#include "core/common_func.h"
#include "core/guide_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/guide/parts.h"
#include "logic/items/item_rules.h"
#include "logic/main/function_menu.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/store.h"
#include "logic/tables/layout_fun.h"

#include <algorithm>

using namespace vlguide;
using namespace EntityProp;
using namespace QuestProp;
using CommonFunc::checkIOSisInReview;

namespace {

constexpr int valley = 1033;
// A saved flag, not a number. While it is unset, a change of the claimed gifts refreshes the gift
// notice and sets it. From then on, changes of level do the refreshing.
constexpr char knowsGiftCount[] = "isreceiveguidstep";

// The lookups give an empty name if there is nothing to start. Passed on, it would find no steps
// and so hide a guide that is still running.
void start(const std::string& function) {
    if (!function.empty()) g_show_new_funcguide_start(function);
}

bool isMarked(const char* key) { return savedForRole(key) == 1; }

void mark(const char* key) { saveForRole(key, 1); }

// Marks before it starts, so the guide counts as seen even if the player leaves it halfway.
void startOnce(const char* key, const char* function) {
    if (isMarked(key)) return;
    mark(key);
    start(function);
}

void noteGiftCount() {
    // Avoids saving again on each call, since this runs at every entry into a map.
    if (UserData::getData(knowsGiftCount) == 1) return;
    UserData::setData(knowsGiftCount, 1);
    UserData::saveData();
}

std::int64_t scene(const char* key) { return gdvorlen::get_data("scene", key).num(); }

void enterFirstTime() {
    // The default settings also include the mark that the role has entered the game.
    if (const std::int64_t role = HeroData::getPID()) g_init_default_setting(role);
    // Only a new role is welcomed. One that has already gained a level or a rebirth just gets its
    // settings.
    if (roleRebirths() != 0 || HeroData::getLevel() != 1) return;
    showWelcome();
    noteGiftCount();
}

// True if the role has just left map 1006 during quest 640. It is then sent on with the main
// quest.
bool getNeedGuideMap(std::int64_t mapLeft, std::int64_t quest) {
    constexpr int personalLord = 1006, itsQuest = 640;
    return mapLeft == personalLord && quest == itsQuest;
}

// NPCs

std::string npcGuide(std::int64_t quest, std::int64_t npc) {
    // A row must fit both the quest and the NPC. Callers take an empty name to mean that no guide
    // is listed.
    return findRow(gdNPCGuideList, {{"needGuide", true}, {"needQuest", quest}, {"needNpcID", npc}})
        .key.text();
}

void guideAtValleyNpc() {
    if (scene("scene_id") == valley) return;
    // This guide isn't marked, so it comes at each talk while there is experience to collect. The
    // other one comes a single time.
    if (HeroData::getProp(attr_tafang_exp) > 0) return start("feng_mo_gu_ling_jiang");
    startOnce("fmgSign_first_guid_click_go", "feng_mo_gu");
}

void guideAtPrestigeNpc() {
    constexpr char done[] = "guidToWeiWangSign";
    const auto [quest, entry] = getFirstQuest(line_Weiwang);
    // No quest in this line means there is nothing to explain.
    if (isMarked(done) || quest <= 0) return;
    if (entry["state"] == state_Available) return start("wei_wang_ren_wu");
    if (entry["state"] == state_NotFinished) return start("wei_wang_ren_wu_go");
    // Only the guide to the hand-in sets the mark. Until then the two above can come at every
    // talk, and afterwards none of the three does.
    if (entry["state"] == state_Finished) startOnce(done, "wei_wang_ren_wu_ti_jiao");
}

// Refreshing is suggested while the stars are below the top and a free attempt is left: with 3
// free it is shown at 2 used, but not at 3.
void hintAtStars() {
    const QuestCounts counts = questCounts(line_Gongxun);
    if (meritStars(getFirstQuest(line_Gongxun).id) < topMeritStars && counts.used < counts.free)
        start("gong_xun_ren_wu_refresh_Star2");
}

void guideAtMeritNpc(bool isTutorial) {
    const auto [quest, entry] = getFirstQuest(line_Gongxun);
    if (quest <= 0) return;
    // Needed because some of the cases below start nothing, for instance a quest in progress
    // outside the tutorial. An older guide would then stay on the screen.
    hideAndReset();
    const Value state = entry["state"];
    if (state == state_Finished) start(isTutorial ? "gong_xun_ren_wu_ti_jiao" : "gong_xun_ren_wu_ti_jiao2");
    if (state == state_Available) {
        if (isTutorial)
            start("gong_xun_ren_wu_refresh_Star");
        else
            hintAtStars();
    }
    if (state == state_NotFinished && isTutorial) start("gong_xun_ren_wu_go");
}

// Screens and the core

constexpr struct {
    std::string_view source;
    void (*grant)();
} requests[] = {
    {"firstGuidToCloseGuangYiCloseBtn",
     [] {
         start("role_guang_yi_close");
         mark("firstGuidToCloseGuangYiCloseBtn");
     }},
    {"GameRole::firstEnterYXKD",
     [] {
         hideAndReset();
         start("yxkd_first_guid_click_heroskill");
     }},
    {"guidToClickReciveFengMoGuReward",
     [] { start(scene("scene_id") == valley ? "fengmogu_guid_to_receive_reward" : ""); }},
    {"showContinueToGuidGongXun", [] { start("gong_xun_ren_wu_accept"); }},
    {"showRefreshStarInGongXun", hintAtStars},
};

// Progress

void itemAdded(const Event& event) {
    constexpr int usable = 3, skillBook = 4;
    const std::int64_t item = event.value(2).num();
    // Things that come from the hunt bring no guide, nor do items of another category.
    if (event.target == "hunt" || gdItems[item]["cate"] != usable) return;
    if (item == get_layout_int("pet", "guidePetEggSid"))
        raiseWithZeros("lgc_guide", "guide:useEgg", "GameUI", item);
    // Both conditions are needed, as a book may be one that this role can't use. The panel gets
    // the item and the fourth value of the event.
    if (gdItems[item]["type"] == skillBook && g_check_skill_book_can_use(item))
        showNewSkill(item, event.value(4).num());
}

void propertyChanged(const Event& event) {
    constexpr int lastCard = 5;
    if (event.value(2) == attr_reborn && roleRebirths() > 0) onShowNewFunctionNotice();
    if (event.value(2) != attr_guide_step || checkIOSisInReview()) return;
    // A count of 5 still goes on to the refresh below, while 6 closes the notice.
    if (event.value(3).num() > lastCard) return hideNewFunctionNotice();
    // Must come before noteGiftCount, which sets the flag tested here.
    if (UserData::getData(knowsGiftCount).num() == 0) refreshGiftNotice();
    noteGiftCount();
}

void levelChanged(const Event&) {
    if (UserData::getData(knowsGiftCount) == 1) refreshGiftNotice();
}

void levelsGained(const Event& event) {
    const std::int64_t gained = event.value(2).num();
    if (checkIOSisInReview() || gained == 0) return;
    if (gained > 0) onShowNewFunctionNotice();
    // For a reborn role a loss of levels also looks up a guide: with -10 this line is reached and
    // returns. Without rebirths only a gain does so.
    if (roleRebirths() > 0)
        return start(gdGame::getOpenFunctionNameReborn(roleRebirths(), HeroData::getLevel()));
    if (gained > 0) start(gdGame::getOpenFunctionName(HeroData::getLevel()));
}

void questSubmitted(std::int64_t quest) {
    constexpr int beforeFirstCharge = 570;
    constexpr std::string_view recycling[] = {"zhuang_bei_hui_shou", "zhuang_bei_hui_shou2",
                                              "zhuang_bei_hui_shou3", "zhuang_bei_hui_shou4"};
    // The offer is for players who haven't recharged yet, and it opens before the quest's guide is
    // started.
    if (quest == beforeFirstCharge && HeroData::getProp(attr_recharge_money) <= 0)
        openScreen("FirstchargePanel");
    const std::string function = gdGame::getGuideFunctionName(quest, HeroData::getLevel());
    // A guide to recycling needs a piece of equipment to recycle. Guides with other names start
    // without this condition.
    if (!std::ranges::count(recycling, function) || CommonFunc::checkIsExistRecycleEquip() == 1)
        start(function);
    onShowNewFunctionNotice();
}

// Leads the player to the merit NPC, but only if the current main quest is the one that teaches
// merit quests and hasn't been accepted yet.
void meritQuestFinished() {
    const std::int64_t mainQuest = getMainLineQuest().id;
    const auto teachesMerit = [mainQuest](const Key& guide) {
        // Finds the text anywhere in the name, so "gong_xun_ren_wu_go" fits as well.
        return guide.text().find("gong_xun_ren_wu") != std::string::npos &&
               gdNPCGuideList[guide]["needQuest"] == mainQuest;
    };
    if (std::ranges::any_of(gdNPCGuideList.value().keys(), teachesMerit) &&
        g_get_quest_state(mainQuest) == state_Available)
        start("gong_xun_ren_wu_goto_npc");
}

void questUpdated(const Event& event) {
    const std::int64_t code = event.value(1).num(), quest = event.value(2).num(),
                       state = event.value(3).num();
    if (checkIOSisInReview() || quest <= 0) return;
    // Starts the guide alone, without the offer and the recycling condition that questSubmitted
    // adds.
    if (code == Opcode::Op_Client_Test && state == state_Submited)
        start(gdGame::getGuideFunctionName(quest, HeroData::getLevel()));
    if (code == Opcode::Op_Quest_Submit && state == state_Submited) questSubmitted(quest);
    // Of the quests that become ready for hand-in, only those of the merit line matter here.
    if (code == Opcode::Op_Quest_Finish && state == state_Finished &&
        g_get_questline_by_id(quest) == line_Gongxun)
        meritQuestFinished();
    mainQuestChanged(); // the next one only comes after the hand-in
}

// Gets GuideStep_XueYu plus the card's index from 0 to 4. Four members have a case, and the wings
// are left to the default.
void openClaimed(int member) {
    constexpr int honoursButton = 15, wingsTab = 4;
    switch (member) {
    case GuideStep_XueYu:
        return openScreen("BaoWuoUIPanel", 1);
    case GuideStep_ShenDun:
        return openScreen("BaoWuoUIPanel", 2);
    case GuideStep_LongXing:
        return openScreen("BaoWuoUIPanel", 3);
    case GuideStep_XunZhang:
        return g_top_button_call_back(honoursButton);
    default:
        return openScreen("MainPanel", wingsTab);
    }
}

void cardClaimed(const Event& event) {
    const auto found = std::ranges::find(cardFunctions, event.target);
    if (found == std::end(cardFunctions)) return;
    // The position in the list is the card's index, so "xun_zhang" gives 2. The order of
    // cardFunctions must therefore follow the members of EntityProp.
    const int card = static_cast<int>(found - cardFunctions);
    start(event.target);
    openClaimed(GuideStep_XueYu + card);
    // If card 2 was claimed and the property is still 2, it doesn't include this card yet. A
    // refresh would look up gift 2 and announce it again.
    if (HeroData::getProp(attr_guide_step) != card) refreshGiftNotice();
}

constexpr struct {
    std::string_view source;
    void (*follow)(const Event&);
} progress[] = {{"HandleMessageItemAddNotifyEx", itemAdded},
                {"HandleMessageUpdPlayerPropsDataNotify", propertyChanged},
                {"HandleMessageUpdPlayerLvlChangeNotify", levelChanged},
                {"HandleMessageUpdPlayerLvlExpNotify", levelsGained},
                {"HandleMessageQuestUpdate", questUpdated},
                {"NewFunctionDescGetResponse", cardClaimed},
                {"HandleMessageAddHeroNotify", [](const Event&) { onShowNewFunctionNotice(); }}};

} // namespace

void vlguide::onGameEntered(const Event& event) {
    // enterFirstTime sets this mark along with the default settings, so later entries take the
    // other branch.
    if (!isMarked("already_enter_game"))
        enterFirstTime();
    else if (getNeedGuideMap(scene("old_scene_id"), getMainLineQuest().id))
        guidehelper::startNextMainLineTask();
    if (!checkIOSisInReview()) {
        refreshGiftNotice();
        noteGiftCount();
    }
    onShowNewFunctionNotice();
    if (checkIOSisInReview()) return;
    const std::int64_t map = event.value(1).num();
    // The guide to the valley comes once per role, but the one below comes on each entry into one
    // of its maps, both ends of the range included.
    if (map == valley) startOnce("enterSceneTower", "ta_fang_enter");
    if (map >= MapID::jyfb && map <= MapID::jyfb4) start("dan_ren_fu_ben_gua_ji");
}

void vlguide::onNpcTalk(const Event& event) {
    constexpr int trialQuest = 730, valleyNpc = 50, valleyQuest = 1010, prestigeNpc = 52;
    if (checkIOSisInReview()) return;
    const std::int64_t npc = event.value(1).num(), quest = getMainLineQuest().id,
                       state = g_get_quest_state(quest);
    const std::string listed = npcGuide(quest, npc);
    // Doesn't return, so a guide listed for this NPC can still replace this one below.
    if (npc == trialNpc && quest == trialQuest && HeroData::getProp(attr_jyfb_exp) == 0) start("xxslnpc");
    // Returns before the general rule, so a guide listed for this NPC isn't started itself. While
    // the main quest is still to be accepted, it turns the talk into the tutorial.
    if (npc == meritNpc) return guideAtMeritNpc(state == state_Available && !listed.empty());
    // While the main quest is in progress, a listed guide goes first. The valley's own guide only
    // steps in if none is listed for its NPC.
    if (npc > 0 && state == state_NotFinished)
        return listed.empty() && npc == valleyNpc && quest == valleyQuest ? guideAtValleyNpc()
                                                                          : start(listed);
    if (npc == prestigeNpc && quest == questIntoPrestige) guideAtPrestigeNpc();
}

void vlguide::onGuideRequested(const Event& event) {
    for (const auto& row : requests)
        if (row.source == event.source && !checkIOSisInReview()) row.grant();
}

// Goes on after a match, unlike the table in machine.cpp. Two rows with the same source would both
// run, in the order of the table.
void vlguide::onProgress(const Event& event) {
    for (const auto& row : progress)
        if (row.source == event.source) row.follow(event);
}
