#include "logic/notices/func_data.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "core/log.h"
#include "core/scene_func.h"
#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/events/server_days.h"
#include "logic/items/fragment_ids.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/event.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "value/real_number.h"
#include "value/text.h"

#include <algorithm>
#include <functional>
#include <map>
#include <numeric>
#include <optional>

namespace {

void openPanel(const char* screen, const Value& value2 = 0, const Value& value3 = 0, const Value& value4 = 0,
               const Value& value5 = 0) {
    openScreen(screen, value2, value3, value4, value5, "FuncHandler");
}

// Items whose use the client handles by itself.
using Use = std::function<void(int item)>;
using Condition = std::function<bool()>;

struct ItemUse {
    std::vector<int> items;
    Use use;
    Condition allowed = {};
    Use refuse = {};
};

std::vector<int> from(int first, int last) {
    std::vector<int> items(last - first + 1);
    std::iota(items.begin(), items.end(), first);
    return items;
}

Use opens(const char* screen, const Value& value2 = 0, const Value& value3 = 0, const Value& value4 = 0,
          const Value& value5 = 0) {
    return [=](int) { openPanel(screen, value2, value3, value4, value5); };
}

Use says(const char* text, int kind) {
    return [=](int) { vlnotification::addNote({{text, {}}}, kind); };
}

Use fails(int error) {
    return [=](int) { uiNotify("", "", error); };
}

Condition level(int least) {
    return [=] { return HeroData::getLevel() >= least; };
}

Condition wings(int least) {
    return [=] { return HeroData::getProp(EntityProp::attr_wing_level) >= least; };
}

bool isExperienced() { return heroRebirths() > 0 || HeroData::getLevel() >= 35; }
bool hasBeast() {
    constexpr int beast = 291;
    return HeroData::getJob() == JobType::TOAIST && HeroData::getProp(beast) > 0;
}
bool isInGuild() { return HeroData::getProp(EntityProp::attr_guild_id) > 0; }
bool isGuildMaster() {
    return isInGuild() && gdvorlen::get_data("guild", "guild_masterid").num() == HeroData::getPID();
}

bool hasArtifacts() { return gdGame::getFunctionIsOpen("artifacts"); }
bool hasDailySpecials() { return checkOpenServerIsHave(28); }

void launchFirework(int item) { g_dispatcherEvent("ui_notify", "useFireworks", "GameUI", {0, item}); }
void goToCompositionMaster(int) {
    sharedState->g_dTeleportToNpcData = 5;
    SceneFunc::teleportToNpc(12106);
}

constexpr int notOpenYet = 18051;

const ItemUse itemSwitch[] = {
    {from(30144, 30156), launchFirework},
    {from(30613, 30622), opens("MainPanel", 1, 1)},
    {from(40008, 40012), opens("MainPanel", 1, 1, 1)},
    {from(40125, 40127), [](int item) { openPanel("MainPanel", 1, 1, 11, item); }},
    {{40041, 40042, 40060}, opens("MainPanel", 1, 2)},
    {{40014}, opens("MainPanel", 1, 3)},
    {{40043}, opens("MainPanel", 1, 4, 7)},
    {{40044}, opens("MainPanel", 1, 4)},
    {{40016}, opens("MainPanel", 1, 5, 16)},
    {{40148}, opens("MainPanel", 1, 6, 18)},
    {{40149, 40150}, opens("MainPanel", 1, 6, 19)},
    {{40022}, opens("MainPanel", 1, 7)},
    {from(40000, 40004), opens("MainPanel", 2, 50)},
    {{40015, 40136}, opens("MainPanel", 2, 52)},
    {{40005, 40006}, opens("MainPanel", 2, 53, 1)},
    {{40013}, opens("MainPanel", 2, 53, 2)},
    {{40007}, opens("MainPanel", 2, 54, 2)},
    {{40040, 40140, 40141, 40158}, opens("MainPanel", 0, 12)},
    {{51008}, opens("MainPanel", 4)},
    {{40132}, opens("MainPanel", 6, 2)},
    {{40053}, opens("MainPanel", 9, 1)},
    {{Fragment::lowPetSkill, Fragment::highPetSkill}, opens("MainPanel", 9, 4)},
    {{40161}, opens("MainPanel", 10, 3)},
    {{40045}, opens("TaskPanel", 1)},
    {{40068}, opens("BagUnlock")},
    {{40116}, opens("TreasureHuntPanel")},
    {{51010}, opens("ChatPanel", 7)},
    {{40143}, opens("PanLongEquipPanel")},
    {{40157}, opens("ZhuShenEquipPanel")},
    {{40200}, opens("ShiFangEquipPanel")},
    {{40147}, opens("ItemBindListPanel")},
    {{40133}, opens("VLTips", "RenamePanel")},
    {{40156}, opens("NewServicePacksPanel")},
    {{40144}, says("请联系vip客服", noteType::NORMAL)},
    {{40146}, says("请联系平台VIP客服", noteType::NORMAL)},

    {{40077}, opens("MainPanel", 10, 2), isExperienced, fails(Error::NotEnoughLevel)},
    {{40113}, opens("FloatPanel", 12, "3"), hasBeast, says("您还没有召唤兽！", noteType::DEBUG)},
    {{40134},
     opens("VLTips", "RenamePanel", 1),
     isGuildMaster,
     says("只有行会会长才能更改行会名称。", noteType::NORMAL)},
    {{40057}, fails(Error::err_guild_hascreate_guild), isInGuild, opens("MainPanel", 5, 1, 1)},
    {{80999, 81110}, opens("MainPanel", 10, 4), level(20), fails(Error::NotEnoughLevel)},
    {{51011}, opens("GuildPanel"), level(70), fails(notOpenYet)},
    {{51029}, opens("TreasureHuntPanel"), level(55), fails(notOpenYet)},
    {{51030}, opens("MainPanel", 5), level(70), fails(notOpenYet)},
    {{51036}, opens("MainPanel", 4, 3), wings(5), fails(notOpenYet)},
    {{51037}, opens("MainPanel", 4, 3), wings(7), fails(notOpenYet)},
    {{51038}, opens("MainPanel", 4, 3), wings(9), fails(notOpenYet)},
    {{Fragment::lowArtifact}, opens("ArtifactPanel"), hasArtifacts, fails(notOpenYet)},
    {{Fragment::middleArtifact, Fragment::highArtifact},
     opens("ArtifactPanel", 4),
     level(26),
     fails(notOpenYet)},
    {from(51052, 51064), opens("OS_meiriPanel", 2, 28), hasDailySpecials,
     says("活动已结束!", noteType::CENTER_TIP_RED)},
    {{51068}, goToCompositionMaster, level(50), says("活动尚未开启!", noteType::CENTER_TIP_RED)},
};

void useItem(int item) {
    for (const ItemUse& entry : itemSwitch) {
        if (std::find(entry.items.begin(), entry.items.end(), item) == entry.items.end()) continue;
        return !entry.allowed || entry.allowed() ? entry.use(item) : entry.refuse(item);
    }
}

// Function notifications.
struct Notice {
    std::int64_t x, y, z;
    const std::string& s;
};

void settle(const Notice& told) {
    if (told.x == 1) sharedState->g_is_DominateData.isPassGame = true; // shown on arrival on the next map
    if (told.x != 0) return;
    uiMessage("Back_UI_Show");
    openPanel("DominateRoadResultPanel", told.x, told.y, told.z, told.s);
}

void rechargeOnce(const Notice& told) {
    const std::string rewards = "single_recharge_reward_" + std::to_string(told.z);
    if (told.x == 0)
        gdvorlen::clear_sub_data("activity", rewards, told.y);
    else
        gdvorlen::set_sub_data("activity", rewards, told.y, "data", 1);
}

const std::map<int, void (*)(const Notice&)> gdFuncData = {
    {FuncProp::team_call, [](const Notice&) { openPanel("FloatPanel", 37, FuncProp::team_call); }},
    {FuncProp::item_use, [](const Notice& told) { useItem(told.x); }},
    {FuncProp::rob_goods,
     [](const Notice& told) { openPanel("DugDartsTips", told.x, told.y, told.z, told.s); }},
    {FuncProp::ya_biao_failed,
     [](const Notice&) {
         openPanel("FloatPanel", 139);
         setEscortInsured(false);
     }},
    {FuncProp::pop_settle_ui, settle},
    {FuncProp::player_relive,
     [](const Notice& told) {
         if (!vlscene::listener("DeadPanel")) openPanel("DeadPanel", told.s, told.y, told.z, told.x);
     }},
    {FuncProp::kick_from_guild, [](const Notice&) { openPanel("FloatPanel", 38); }},
    {FuncProp::guild_call, [](const Notice& told) { openPanel("FloatPanel", 48, told.s); }},
    {FuncProp::recharge_once, rechargeOnce},
    {FuncProp::CaiShenLanLu, [](const Notice& told) { openPanel("ArenaFightPanel", told.x, told.y); }},
};

std::string between(std::string_view text, std::string_view start, std::string_view end) {
    const std::size_t begin = text.find(start);
    const std::size_t stop = end.empty() ? text.size() : text.find(end);
    if (begin == text.npos || stop == text.npos || stop < begin + start.size()) return "";
    return std::string(text.substr(begin + start.size(), stop - begin - start.size()));
}

// Reads it from the phone's description: "model=…*availmemory=1.5GB*…".
std::optional<double> freeMemory(const std::string& phone, std::string_view unit) {
    constexpr std::string_view name = "availmemory=";
    for (const std::string& field : split(phone, '*')) {
        if (!field.starts_with(name) || !field.ends_with(unit)) continue;
        const std::size_t length = field.size() - name.size() - unit.size();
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
    return {between(text, "@title:", "@issue:"), between(text, "@issue:", "@gift:"),
            between(text, "@gift:", "")};
}

int getNowMemory() {
    const std::string phone = gdvorlen::get_data("platform", "phone_info").text();
    if (phone.empty()) return 0;
    for (const auto& [unit, megabytes] : {std::pair("GB", 1024), std::pair("MB", 1)}) {
        const std::optional<double> amount = freeMemory(phone, unit);
        if (!amount) Log::info(std::string("error,not found memory ") + unit);
        if (amount && *amount * megabytes <= 200) return 2;
        if (amount && *amount * megabytes <= 400) return 1;
    }
    return 0;
}
