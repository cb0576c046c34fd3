/*
 * Fills the dialog of an NPC and reacts to taps in it. For each text a list of current values is
 * chosen by NPC id, and filled() puts them in place of the placeholders. The values come from the
 * store, event counters and world data, so get_npc_requestwiddata() has to ask for the server's
 * part before the texts can show it. A tap leads either to a first-rank statue or to the screen
 * that fits the NPC and the button's data.
 */
#include "logic/quests/npc_talk.h"

#include "core/gd_game.h"
#include "core/vlnotification.h"
#include "logic/client/game_config.h"
#include "logic/enums.h"
#include "logic/events/event_counter.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/state/world_data.h"
#include "logic/world/map_rules.h"
#include "logic/world/scene_props.h"
#include "value/change_table.h"
#include "value/table_text.h"
#include "value/text.h"

#include <algorithm>
#include <map>

using namespace WorldProp;

namespace {

const StartupStep loaded("script/npc_fun");

using Values = std::vector<Value>;

constexpr int eliteTemple = 1294, templeGuard = 129;
bool isTooOldForTemple() { return getgameversion() < 9; }

Value orElse(const Value& value, const Value& unset) { return value.isNothing() ? unset : value; }
Value activity(const char* key, const Value& unset = 0) {
    return orElse(gdvorlen::get_data("activity", key), unset);
}
Value worldText(int property) {
    return orElse(
        gdvorlen::get_sub_data("activity", format("world_string_prop_%d", property), 0, "world_prop"), "无");
}

std::string againstPlan() {
    const std::size_t matches = gdvorlen::get_sub_size("WorldData", "WorldAgainstPlan");
    if (!matches) return "没有对战表！\n没有对战表！";
    std::string plan;
    for (std::size_t i = 1; i <= matches; ++i)
        plan += format("第%d场:%s        VS        %s\n", i,
                       gdvorlen::get_sub_data("WorldData", "WorldAgainstPlan", i, "CampA"),
                       gdvorlen::get_sub_data("WorldData", "WorldAgainstPlan", i, "CampB"));
    return plan;
}

// The position in the returned list is the placeholder's number: the first value replaces X1. An
// NPC without a case gets an empty list, which leaves its text unchanged.
Values talkValues(std::int64_t npc) {
    switch (npc) {
    case 53:
    case 5303:
    case 14301:
        return {1, 2};
    case 133:
        return {roleRebirths(), HeroData::getProp(EntityProp::attr_rebornrqeitem)};
    case 178:
        return {activity("zhu_mo_jie_zhen_0"), activity("zhu_mo_jie_zhen_1", "未刷新"), eventCounter(22).x};
    case 184:
        return {activity("qi_fu_shu_0"), activity("qi_fu_shu_1"), activity("qi_fu_shu_2")};
    case 1313:
        return {worldText(zszb)};
    case 1332:
        // Both amounts grow with the next rebirth: a player with 2 rebirths sees 3000 and 3000000.
        return {(roleRebirths() + 1) * 1000, (roleRebirths() + 1) * 1000000};
    case 1431:
        return {getWorldDataX(mobai_bishi_count), getWorldDataY(mobai_bishi_count),
                worldText(city_master_player), worldText(city_master_guild)};
    case 1433:
        return {getWorldDataX(mobai_bishi_count), getWorldDataY(mobai_bishi_count)};
    case 1434:
        return {getWorldDataX(mobai_money_count)};
    case 1793:
        return {eventCounter(EID::qfxzqfz).x};
    case 1794:
        return {worldText(qfxz_rank)};
    case 13111:
        return {worldText(ysjdc_rank)};
    case 20831:
        return {againstPlan()};
    default:
        return {};
    }
}

Values atonement() {
    // Points up to 99 carry no guilt. A value of 102 gives guilt 3, so the list holds 30000, then
    // 2 because the half is rounded up, then y minus x of the counter.
    const std::int64_t guilt = std::max<std::int64_t>(HeroData::getProp(EntityProp::attr_pkvalue) - 99, 0);
    const EventCounter free = eventCounter(EID::freeclearredname);
    return {guilt * 10000, (guilt + 1) / 2, free.y - free.x};
}

Values titleValues(std::int64_t npc) {
    using namespace EID;
    // Each event listed here becomes one "used/total" text, in the order of the row, so NPC 414
    // fills X1 from tf and X2 from lhg.
    static const std::map<std::int64_t, std::vector<int>> instances = {
        {1261, {jwxg}},  {1262, {gzlm}},  {1263, {mymy}},   {1264, {ygkd}},
        {1265, {hscbd}}, {1271, {embhs}}, {1272, {ymsm}},   {1273, {hjhd}},
        {1274, {mjfy}},  {1275, {syjj}},  {1291, {bwlb}},   {1292, {tdxm}},
        {1293, {sdmy}},  {1294, {mhsd}},  {414, {tf, lhg}}, {4141, {tdsl, lhg}}};
    if (const auto found = instances.find(npc); found != instances.end()) {
        Values entries;
        for (const int event : found->second) entries.emplace_back(getInstanceTimesString(event));
        return entries;
    }
    // With 2 rebirths and level 50 this is 80000 + 25000 = 105000.
    if (IdSet{101, 114, 162, 215}(npc)) return {roleRebirths() * 40000 + HeroData::getLevel() * 500};
    if (npc == 153) return atonement();
    if (npc == 300) return {cb_get_scene_prop(SceneProp::lhg_diamond_to_next_layer)};
    if (npc == 400) return {eventCounter(bsjd).y, eventCounter(bsjd).z};
    return {};
}

// Replaces the placeholders in a single pass, because a value can look like one: a player may be called "X4".
std::string filled(const std::string& text, const Values& values) {
    std::string result;
    for (std::size_t at = 0; at < text.size(); ++at) {
        // If X is the last character, text[at + 1] is the string's terminating zero, which yields
        // a negative number and so no match. A single digit is read, so X12 means X1 followed by a
        // 2.
        const int number = text[at] == 'X' ? text[at + 1] - '0' : 0;
        // A number beyond the list is no placeholder, and its X is copied like other text.
        if (number >= 1 && number <= std::ssize(values)) {
            result += values[number - 1].text();
            ++at;
        } else {
            result += text[at];
        }
    }
    return result;
}

// The row has to be replaced before the dialog of NPC 1294 is drawn, which is why the request for
// its guard, NPC 129, triggers this.
void closeEliteTemple() {
    constexpr char row[] = R"row(row = {
        id = 1294, name = "[g(新)]冥魂神殿[y（精英副本）][g（1转35级装备副本）] (X1)", anim = 0, hideInWorldMap = 1, lvl = 20,
        nFunction = { [4] = { nfunc = "129", ntype = 7, numid = 4, show = 1 } },
        text = { { color = "w", content = "客户端版本太低，无法进入，请升级到9版本" } } })row";
    changeTable(gdNPC, eliteTemple, readTableText(row, "NPC 1294").front().value);
}

// Shows the first-ranked player of a statue, or a toast if there is none.
void lookAtStatue(const JobAndGender& shown) {
    if (const int data = firstRankData(shown.job, shown.gender))
        return g_sendMessage("MsgGetOtherPlayerDataRequest", {getWorldDataX(data)});
    const char* gender = shown.gender == 2 ? "女" : "男";
    vlnotification::addNote({{format("暂无第一%s%s。", gender, jobName(shown.job)), {}}}, noteType::DEBUG);
}

// An empty name means that the tap opens no screen. For 192 and 2083 a single value of `data`
// opens one, so the other buttons of these NPCs do nothing here.
std::string screenOfFunction(std::int64_t npc, const Value& data) {
    if (IdSet{106, 117, 164, 216, 5301}(npc)) return "NPCbagPanel";
    switch (npc) {
    case 53:
        return "EmigratedPanel";
    case 107:
        return "ConvoyBeautyPanel";
    case 178:
        return "SpiderPanel";
    case 192:
        return data == 1 ? "EquipDecomposePanel" : "";
    case 434:
        // The number becomes part of the screen's name, so data 3 opens jiehunerciqueding3.
        return data.isNothing() ? "" : format("jiehunerciqueding%d", data);
    case 1431:
        return "WorshipPanel";
    case 2083:
        return data == 4 ? "MatchupsPanel" : "";
    default:
        return "";
    }
}

} // namespace

void on_npc_click(std::int64_t npc) {
    if (npc == 208) msgChange("GetWorldAgainstPlan", "");
}

void get_npc_requestwiddata(std::int64_t npc) {
    // The kind goes out as its number, 0 or 1, so the order of the enumerators matters.
    enum Kind { number, text };
    struct Wanted {
        int npc, property;
        Kind kind;
    };
    constexpr Wanted wanted[] = {{1313, zszb, text},
                                 {1431, mobai_bishi_count, number},
                                 {1431, city_master_guild, text},
                                 {1431, city_master_player, text},
                                 {1433, mobai_bishi_count, number},
                                 {1434, mobai_money_count, number},
                                 {1794, qfxz_rank, text},
                                 {13111, ysjdc_rank, text}};
    // The loop runs through the whole table because an NPC can have several rows: 1431 sends three
    // requests.
    for (const Wanted& row : wanted)
        if (row.npc == npc)
            g_dispatcherEvent("npc_requestdata", "getdynamictabel", "server", {row.property, row.kind});
    if (npc == templeGuard && isTooOldForTemple()) closeEliteTemple();
    if (IdSet{126, 127, templeGuard}(npc))
        g_dispatcherEvent("npc_requestinstancedata", "getdynamictabel", "server");
}

void npc_talk_handler(std::int64_t npc, const Value& data) {
    // Statues come first: a nonzero job marks one, and then `data` is not looked at.
    if (const JobAndGender statue = g_get_first_rank_job_test(static_cast<int>(npc)); statue.job)
        return lookAtStatue(statue);
    const std::string screen = screenOfFunction(npc, data);
    if (!screen.empty()) openScreen(screen, 0, 0, 0, 0, "npc_talk_handler");
}

bool get_npc_panelcolse(std::int64_t npc, int button) {
    // Only a `stay` of 1 in the tapped button's row keeps the dialog open.
    return gdNPC[npc]["nFunction"][button]["stay"].num() != 1;
}

std::string get_npc_talkcontent(std::int64_t npc) {
    return get_npc_talkcontent_sub(npc, gdNPC[npc]["text"].text());
}
std::string get_npc_talkcontent_sub(std::int64_t npc, const std::string& text) {
    return filled(text, talkValues(npc));
}

std::string get_npc_talkfuncname_sub(std::int64_t npc, const std::string& title) {
    // The closed temple's title is returned as it stands, without run counts, and a title of "0"
    // becomes blank.
    if (npc == eliteTemple && isTooOldForTemple()) return title == "0" ? "" : title;
    return filled(title, titleValues(npc));
}

std::string get_npc_talk_ext_text(std::int64_t npc) { return gdNPC[npc]["ext_text"].text(); }

std::string getInstanceTimesString(int event) {
    const auto count = [event](const char* key) {
        return gdvorlen::get_sub_data("activity", "instance_list", event, key).num();
    };
    // Extra entries raise only the total: 2 entered, 4 from the event row and 2 extra give "2/6".
    return format("%d/%d", count("instance_enter_count"),
                  gdEventData[event]["datax"].num() + count("instance_enter_allcount"));
}

std::int64_t itemdurablemoney(std::int64_t item, std::int64_t durability) {
    return gdGame::getItemRepairMoney(item, durability);
}

NpcTaskProgress get_npc_task_progress(std::int64_t line) {
    constexpr int free = 10; // fixed on purpose, whatever the event's row says
    // Lines outside QuestTable have no count here and get "[NA]" in colour "r".
    if (!QuestTable(line)) return {false, "r", "[NA]"};
    const QuestCounts counts = questCounts(line);
    // With 2 runs bought and 11 used, `all` is 12 and `left` is 1: isLast is true and the text is
    // "[1/12]" in colour "g".
    const std::int64_t all = free + counts.bought, left = all - counts.used;
    return {left == 1, left == 0 ? "r" : "g", format("[%d/%d]", left, all)};
}
