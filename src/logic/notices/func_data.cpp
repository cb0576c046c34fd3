/*
 * Carries out the function notifications of the server. FuncHandler looks up the function's number
 * in gdFuncData and passes the values to its handler, which usually opens a panel. For the use of
 * an item, the handler goes on to useItem, which finds the item's rule, runs its checks and then
 * its action. Numbers and items without an entry are ignored. The remaining functions stand apart
 * from this path: they split a mail into its parts, choose icon tips and rate the phone's free
 * memory.
 */
#include "logic/notices/func_data.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "core/log.h"
#include "core/vlnotification.h"
#include "logic/activity/escort.h"
#include "logic/enums.h"
#include "logic/events/server_days.h"
#include "logic/items/composition_master.h"
#include "logic/items/fragment_ids.h"
#include "logic/items/use_rules.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/event.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "value/real_number.h"
#include "value/text.h"

#include <algorithm>
#include <map>
#include <optional>

namespace {

using namespace UseRules;

constexpr std::string_view opener = "FuncHandler";

// Panels opened through this helper get the same opener name. Values that a panel doesn't need
// stay 0.
void openPanel(const char* screen, const Value& value2 = 0, const Value& value3 = 0, const Value& value4 = 0,
               const Value& value5 = 0) {
    openScreen(screen, value2, value3, value4, value5, opener);
}

// Items whose use the client handles by itself.
struct ItemRule {
    // Selects the rule by the item. The checks don't take part in the search: if one fails, no
    // later rule is tried.
    Test applies;
    std::vector<Check> checks;
    Act act;
};

Act notes(const char* text, int kind) {
    // The action keeps the pointer, not a copy of the text, so the text must live as long as the
    // rules. String literals do.
    return [=](const Use&) { vlnotification::addNote({{text, {}}}, kind); };
}

Check wings(int least) {
    // A check pairs a condition with the action for the case that it isn't met, here the toast
    // that the feature is not open yet.
    return {[least](const Use&) { return HeroData::getProp(EntityProp::attr_wing_level) >= least; },
            fails(notOpenYet)};
}

// A rebirth makes up for a level below 35.
bool isExperienced(const Use&) { return roleRebirths() > 0 || HeroData::getLevel() >= 35; }
bool hasBeast(const Use&) {
    constexpr int beast = 291;
    return HeroData::getJob() == JobType::TOAIST && HeroData::getProp(beast) > 0;
}
bool hasNoGuild(const Use&) { return HeroData::getProp(EntityProp::attr_guild_id) <= 0; }
bool isGuildMaster(const Use& use) {
    // The guild is tested first, because the stored master id says nothing about a player who has
    // no guild.
    return !hasNoGuild(use) && gdvorlen::get_data("guild", "guild_masterid").num() == HeroData::getPID();
}

bool hasArtifacts(const Use&) { return gdGame::getFunctionIsOpen("artifacts"); }
bool hasDailySpecials(const Use&) { return isDailySpecial(28); }

void launchFirework(const Use& use) {
    g_dispatcherEvent("ui_notify", "useFireworks", "GameUI", {0, use.sid});
}
// Unlike the fixed values in the other MainPanel rules, this passes on the item, so that the panel
// can tell which one was used.
void openWithItem(const Use& use) { openPanel("MainPanel", 1, 1, 11, use.sid); }
void composeJadeGear(const Use&) { Composition::goToMaster(Composition::JadeGear); }

// The first rule that applies is used, so an id that occurs in two rows would reach only the upper
// one. The rows without checks come first, followed by those that can refuse.
const ItemRule itemRules[] = {
    {is({{30144, 30156}}), {}, launchFirework},
    {is({{30613, 30622}}), {}, opens("MainPanel", 1, 1)},
    {is({{40008, 40012}}), {}, opens("MainPanel", 1, 1, 1)},
    {is({{40125, 40127}}), {}, openWithItem},
    {is({40041, 40042, 40060}), {}, opens("MainPanel", 1, 2)},
    {is({40014}), {}, opens("MainPanel", 1, 3)},
    {is({40043}), {}, opens("MainPanel", 1, 4, 7)},
    {is({40044}), {}, opens("MainPanel", 1, 4)},
    {is({40016}), {}, opens("MainPanel", 1, 5, 16)},
    {is({40148}), {}, opens("MainPanel", 1, 6, 18)},
    {is({40149, 40150}), {}, opens("MainPanel", 1, 6, 19)},
    {is({40022}), {}, opens("MainPanel", 1, 7)},
    {is({{40000, 40004}}), {}, opens("MainPanel", 2, 50)},
    {is({40015, 40136}), {}, opens("MainPanel", 2, 52)},
    {is({40005, 40006}), {}, opens("MainPanel", 2, 53, 1)},
    {is({40013}), {}, opens("MainPanel", 2, 53, 2)},
    {is({40007}), {}, opens("MainPanel", 2, 54, 2)},
    {is({40040, 40140, 40141, 40158}), {}, opens("MainPanel", 0, 12)},
    {is({51008}), {}, opens("MainPanel", 4)},
    {is({40132}), {}, opens("MainPanel", 6, 2)},
    {is({40053}), {}, opens("MainPanel", 9, 1)},
    {is({Fragment::lowPetSkill, Fragment::highPetSkill}), {}, opens("MainPanel", 9, 4)},
    {is({40161}), {}, opens("MainPanel", 10, 3)},
    {is({40045}), {}, opens("TaskPanel", 1)},
    {is({40068}), {}, opens("BagUnlock")},
    {is({40116}), {}, opens("TreasureHuntPanel")},
    {is({51010}), {}, opens("ChatPanel", 7)},
    {is({40143}), {}, opens("PanLongEquipPanel")},
    {is({40157}), {}, opens("ZhuShenEquipPanel")},
    {is({40200}), {}, opens("ShiFangEquipPanel")},
    {is({40147}), {}, opens("ItemBindListPanel")},
    {is({40133}), {}, opens("VLTips", "RenamePanel")},
    {is({40156}), {}, opens("NewServicePacksPanel")},
    {is({40144}), {}, notes("请联系vip客服", noteType::NORMAL)},
    {is({40146}), {}, notes("请联系平台VIP客服", noteType::NORMAL)},

    {is({40077}), {{isExperienced, fails(Error::NotEnoughLevel)}}, opens("MainPanel", 10, 2)},
    {is({40113}), {{hasBeast, notes("您还没有召唤兽！", noteType::DEBUG)}}, opens("FloatPanel", 12, "3")},
    {is({40134}),
     {{isGuildMaster, notes("只有行会会长才能更改行会名称。", noteType::NORMAL)}},
     opens("VLTips", "RenamePanel", 1)},
    {is({40057}), {{hasNoGuild, fails(Error::err_guild_hascreate_guild)}}, opens("MainPanel", 5, 1, 1)},
    {is({80999, 81110}), {level(20, fails(Error::NotEnoughLevel))}, opens("MainPanel", 10, 4)},
    {is({51011}), {level(70, fails(notOpenYet))}, opens("GuildPanel")},
    {is({51029}), {level(55, fails(notOpenYet))}, opens("TreasureHuntPanel")},
    {is({51030}), {level(70, fails(notOpenYet))}, opens("MainPanel", 5)},
    {is({51036}), {wings(5)}, opens("MainPanel", 4, 3)},
    {is({51037}), {wings(7)}, opens("MainPanel", 4, 3)},
    {is({51038}), {wings(9)}, opens("MainPanel", 4, 3)},
    {is({Fragment::lowArtifact}), {{hasArtifacts, fails(notOpenYet)}}, opens("ArtifactPanel")},
    {is({Fragment::middleArtifact, Fragment::highArtifact}),
     {level(26, fails(notOpenYet))},
     opens("ArtifactPanel", 4)},
    {is({{51052, 51064}}),
     {{hasDailySpecials, notes("活动已结束!", noteType::CENTER_TIP_RED)}},
     opens("OS_meiriPanel", 2, 28)},
    {is({51068}), {level(50, notes("活动尚未开启!", noteType::CENTER_TIP_RED))}, composeJadeGear},
};

void useItem(std::int64_t item) {
    const Use use{item, opener};
    const auto rule =
        std::ranges::find_if(itemRules, [&](const ItemRule& each) { return each.applies(use); });
    // With wings of level 6, item 51037 finds its rule, but wings(7) isn't met: the toast appears
    // and MainPanel stays closed. An item without a rule ends the search at the end of the array,
    // which must not be dereferenced.
    if (rule != std::end(itemRules) && passes(rule->checks, use)) rule->act(use);
}

// Function notifications.
struct Notice {
    std::int64_t x, y, z;
    // Refers to the caller's string, so a notice is valid only during the call. A handler that
    // needs the text later must copy it.
    const std::string& s;
};

// x is the result. 1 only leaves a mark in the shared state, 0 opens the result panel at once, and
// other values do nothing.
void showRoadResult(const Notice& notice) {
    if (notice.x == 1) sharedState->g_is_DominateData.isPassGame = true; // shown on arrival on the next map
    if (notice.x != 0) return;
    showMainInterface();
    openPanel("DominateRoadResultPanel", notice.x, notice.y, notice.z, notice.s);
}

void rechargeOnce(const Notice& notice) {
    // z selects the group of rewards and y the entry in it. With x = 1, y = 3 and z = 2, entry 3
    // of single_recharge_reward_2 is set; with x = 0, it is cleared.
    const std::string rewards = "single_recharge_reward_" + std::to_string(notice.z);
    if (notice.x == 0)
        gdvorlen::clear_sub_data("activity", rewards, notice.y);
    else
        gdvorlen::set_sub_data("activity", rewards, notice.y, "data", 1);
}

// The handlers are plain function pointers, so the lambdas can't capture anything. What they need
// has to come from the notice or from global state.
const std::map<int, void (*)(const Notice&)> gdFuncData = {
    {FuncProp::team_call, [](const Notice&) { openPanel("FloatPanel", 37, FuncProp::team_call); }},
    {FuncProp::item_use, [](const Notice& notice) { useItem(notice.x); }},
    {FuncProp::rob_goods,
     [](const Notice& notice) { openPanel("DugDartsTips", notice.x, notice.y, notice.z, notice.s); }},
    {FuncProp::ya_biao_failed,
     [](const Notice&) {
         openPanel("FloatPanel", 139);
         // Clears the mark together with the failed escort, so that it doesn't stay set
         // afterwards.
         setEscortInsured(false);
     }},
    {FuncProp::pop_settle_ui, showRoadResult},
    {FuncProp::player_relive,
     [](const Notice& notice) {
         // A repeated notice must not open the panel again while it is already listening. The
         // panel takes the text first and x last, unlike the other panels here.
         if (!vlscene::listener("DeadPanel")) openPanel("DeadPanel", notice.s, notice.y, notice.z, notice.x);
     }},
    {FuncProp::kick_from_guild, [](const Notice&) { openPanel("FloatPanel", 38); }},
    {FuncProp::guild_call, [](const Notice& notice) { openPanel("FloatPanel", 48, notice.s); }},
    {FuncProp::recharge_once, rechargeOnce},
    {FuncProp::CaiShenLanLu, [](const Notice& notice) { openPanel("ArenaFightPanel", notice.x, notice.y); }},
};

std::string between(std::string_view text, std::string_view start, std::string_view end) {
    const std::size_t begin = text.find(start);
    // Both marks are searched from the beginning of the text, and an empty end mark means the rest
    // of it. In "@title:Hi@issue:", the start mark is at 0 and 7 characters long, and the end mark
    // is at 9, which leaves the 2 characters "Hi". A missing mark or a wrong order gives an empty
    // string.
    const std::size_t stop = end.empty() ? text.size() : text.find(end);
    if (begin == text.npos || stop == text.npos || stop < begin + start.size()) return "";
    return std::string(text.substr(begin + start.size(), stop - begin - start.size()));
}

// Reads it from the phone's description: "model=…*availmemory=1.5GB*…".
std::optional<double> freeMemory(const std::string& phone, std::string_view unit) {
    constexpr std::string_view name = "availmemory=";
    for (const std::string& field : split(phone, '*')) {
        if (!field.starts_with(name) || !field.ends_with(unit)) continue;
        // "availmemory=1.5GB" has 17 characters; without the 12 of the name and the 2 of the unit,
        // 3 remain for "1.5". The name ends with "=", so it can't overlap with the unit, and the
        // length can't become negative.
        const std::size_t length = field.size() - name.size() - unit.size();
        // A field whose number can't be read is skipped, and the search goes on.
        if (const auto amount = realIn(field.substr(name.size(), length))) return amount;
    }
    return {};
}

const StartupStep loaded("script/func_data");

} // namespace

void FuncHandler(int funcid, std::int64_t x, std::int64_t y, std::int64_t z, const std::string& s) {
    const auto entry = gdFuncData.find(funcid);
    if (entry != gdFuncData.end()) entry->second({x, y, z, s});
}

int showIconTips(int funcid) { return funcid == FuncProp::gift_reward || funcid == FuncProp::maildata; }

MailText translateMail(std::string_view text) {
    // The marks must come in the order title, issue, gift, as each part ends where the next mark
    // begins. Without "@issue:", the first two parts are empty, but the gift is still found.
    return {between(text, "@title:", "@issue:"), between(text, "@issue:", "@gift:"),
            between(text, "@gift:", "")};
}

// Rates how scarce the free memory is: 2 up to 200 MB, 1 up to 400 MB, otherwise 0. "0.3GB" is
// 307.2 MB and gives 1, while "1.5GB" is 1536 MB and gives 0.
int getNowMemory() {
    const std::string phone = gdvorlen::get_data("platform", "phone_info").text();
    if (phone.empty()) return 0;
    // Gigabytes are tried first. A phone that reports megabytes therefore logs one miss before its
    // amount is found.
    for (const auto& [unit, megabytes] : {std::pair("GB", 1024), std::pair("MB", 1)}) {
        const std::optional<double> amount = freeMemory(phone, unit);
        if (!amount) Log::info(std::string("error,not found memory ") + unit);
        if (amount && *amount * megabytes <= 200) return 2;
        if (amount && *amount * megabytes <= 400) return 1;
    }
    // Also the result if the amount is unknown, so a phone without this information is treated
    // like one with enough memory.
    return 0;
}
