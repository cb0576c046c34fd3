// The toasts for changes that the core reports. Value 1 of the event is the operation that caused the change.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/guide/guide.h"
#include "logic/items/item_rules.h"
#include "logic/notices/notification.h"
#include "logic/notices/toast.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/tables/parse_prop.h"
#include "logic/tables/static_data.h"
#include "value/numbers.h"

#include <algorithm>
#include <iterator>

namespace {

using namespace noteType;

// Returned where silence is intended. It has no text, so show() displays nothing.
const Toast noToast;
// Returned when an event doesn't fit its operation, for example because of a wrong source, an
// unknown item or a change of 0.
const Toast unexpected{DEBUG, {}};

// Reasons for a change that are not in Opcode.
enum Reason {
    Sold = 110,
    Used = 502,
    ThrownAway = 504,
    // Shop reasons are the shop's id plus 510, as in get_type_shop_buy, so 511 to 515 stand for
    // shops 1 to 5.
    FirstShop = 511,
    LastShop = 515,
    Donated = 2023,
    Arena = 10019,
    TreasureDraw = 10130,
    NewGift = 10600,
    ExpRefining = 12090,
};

// Item ids up to LastCurrency are treated as currencies: they get fixed colours when gained, and
// no "x" before the amount.
constexpr std::int64_t Gold = 2, Honour = 6, LastCurrency = 19;

// Taking the array by reference lets callers pass a braced list, from which N is deduced.
template <std::size_t N> bool isOneOf(std::int64_t value, const int (&values)[N]) {
    return std::find(values, values + N, value) != values + N;
}

// Items gained for these reasons get no toast of their own. itemCreated collects them in the
// treasure list instead.
bool isTreasureHunt(std::int64_t reason) {
    return reason == Opcode::Op_Treasure_hunt || reason == TreasureDraw;
}

bool isShop(std::int64_t reason) { return reason >= FirstShop && reason <= LastShop; }

// "获得 铁剑3": what happened, followed by the item in its own colour.
Toast itemLine(int kind, std::string_view wordColour, const std::string& word, std::string_view colour,
               std::string item) {
    return {kind, {coloured(wordColour, word + " "), coloured(colour, std::move(item))}};
}

// Value 3 is the signed change: -5 gives "花费" with the amount 5, while 5 gives "获得". An item
// without a row still gets a line, under a placeholder name, whereas itemCreated reports it as
// unexpected.
Toast itemChanged(const Event& event) {
    const std::int64_t id = event.value(2).num(), count = event.value(3).num(), reason = event.value(4).num();
    const Value item = gdItems[id];
    const std::string name = item ? item["name"].text() : "未知物品";
    // Item 22 is silent in both directions. For the treasure hunt only gains are, so what the
    // player pays for it is still shown.
    if (id == 22 || (count > 0 && isTreasureHunt(reason))) return noToast;
    if (count <= 0)
        return itemLine(NORMAL, "r", "花费", itemColour(item, "r"), name + std::to_string(-count));

    const std::string amount = std::to_string(count);
    if (reason == Opcode::Op_yqs_grap_hongbao || reason == Opcode::Op_qmhb_grab_packet)
        return toast(CENTER_TIP_GREEN, "{g获得 %s}{p%d}", name, amount);

    const bool offline = reason == Opcode::OP_Offline_Reward;
    // These reasons move the line to the centre of the screen. They also turn Honour from "p" to
    // "g": Honour from shop reason 511 is "g", but for a reason outside this list it is "p".
    const bool reward =
        offline || isShop(reason) ||
        isOneOf(reason, {Opcode::Op_xinopenserver, Opcode::Op_yqs_water, Opcode::Op_yqs_water_bind,
                         Opcode::Op_get_lj_online_reward, Opcode::Op_resource_back, Opcode::Op_Item_Upgrade,
                         Opcode::Op_AddSkill});
    // The order matters, because Gold and Honour also lie within the currency range and would
    // otherwise get its "g".
    const std::string_view colour = id == Gold                ? "y"
                                    : id == Honour && !reward ? "p"
                                    : id <= LastCurrency      ? "g"
                                                              : itemColour(item, "g");
    return itemLine(reward ? CENTER_TIP_GREEN : NORMAL, offline ? "p" : "g", "获得", colour, name + amount);
}

// The layout differs from itemChanged: value 4 is the created instance, and the reason is in value
// 5.
Toast itemCreated(const Event& event) {
    const std::int64_t id = event.value(2).num(), reason = event.value(5).num();
    if (reason == Opcode::Op_UseStone) return noToast;
    // This comes before the lookup in gdItems, so an item of the hunt is recorded even if it has
    // no row there.
    if (isTreasureHunt(reason)) {
        addTreasure(event.value(4));
        return noToast;
    }
    // The gift is announced by showNewGift, so a toast would announce it twice.
    if (reason == NewGift && id == 50000) {
        showNewGift(id);
        return noToast;
    }
    const Value item = gdItems[id];
    if (!item) return unexpected;

    const bool currency = id <= LastCurrency;
    const bool offline = reason == Opcode::OP_Offline_Reward;
    // The test relies on the drop opcodes being consecutive, with the monster drop first and the
    // player drop last.
    const bool fromGround = reason >= Opcode::Op_Itme_monster_drop && reason <= Opcode::Op_Itme_player_bao;
    const bool gathered = fromGround || isShop(reason) || reason == Opcode::Op_Quest_Submit;
    const std::string_view colour = currency ? "g" : itemColour(item, "");
    // Only these four items are called bought, whatever the reason. Item 50281 with a colour and
    // reason 511 counts as gathered too and gets CENTER_TIP_RED; with a reason that isn't gathered
    // it keeps the word "购买" but gets CENTER_TIP_GREEN.
    const bool bought = !currency && !offline && !colour.empty() && id >= 50280 && id <= 50283;
    const int kind = offline                ? CENTER_TIP_GREEN
                     : bought && gathered   ? CENTER_TIP_RED
                     : gathered || currency ? CENTER_TIP_NORMAL
                                            : CENTER_TIP_GREEN;
    // Three pieces of an item read "x3", three units of a currency just "3".
    const std::string amount = (currency ? "" : "x") + std::to_string(event.value(3).num());
    return itemLine(kind, offline ? "p" : "g", bought ? "购买" : "获得", colour.empty() ? "g" : colour,
                    item["name"].text() + amount);
}

// Value 2 is the number of levels gained, value 3 the change of the experience counter and value 4
// the reason.
Toast playerExperience(const Event& event) {
    const std::int64_t levels = event.value(2).num(), gained = event.value(3).num(),
                       reason = event.value(4).num();
    const bool refined = reason == ExpRefining || reason == Opcode::Op_use_exp_jad;
    // The arena comes before the general checks, because its result must be stored even if there
    // is nothing to show. A gain of 300 without a new level stores 300; with a new level it stores
    // -1.
    if (reason == Arena) {
        setArenaExp(levels > 0 || gained <= 0 ? -1 : gained);
        return levels <= 0 && gained <= 0 ? toast(NORMAL, "恭喜您,升级了!") : noToast;
    }
    if (levels <= 0 && gained <= 0) return noToast;
    // The counter restarts at each level, so the change can be negative.
    const std::int64_t shown = magnitude(gained);
    // Refined experience is tested before the level, so it keeps its place in the centre even if
    // it raises the level. A level gained with a change of -200 shows 200.
    if (refined) return toast(CENTER_TIP_GREEN, "{g获得 经验%d}", shown);
    if (levels > 0) return toast(NORMAL, "[g获得 经验%d]", shown);
    // From here on no level was gained, so `gained` is positive and can be shown without
    // magnitude().
    if (reason == Opcode::Op_Loot && HeroData::getProp(EntityProp::attr_gene_loot_exp) > 0)
        return toast(NORMAL, "[g击杀经验%d]", gained);
    if (reason == Opcode::OP_Offline_Reward) return toast(CENTER_TIP_GREEN, "{p获得} {g经验%d}", gained);
    return toast(NORMAL, "[g获得 经验%d]", gained);
}

// Only the properties in the table have toasts. Value 4 is the change and value 5 the reason.
Toast propertyChanged(const Event& event) {
    struct Row {
        int property;
        const char* name;
    };
    static constexpr Row rows[] = {
        {EntityProp::attr_rebornrqeitem, "转生灵魄"},
        {EntityProp::attr_pkvalue, "pk值"},
        {EntityProp::attr_horse_exp, "坐骑进阶点数"},
        {EntityProp::attr_guild_contribution, "行会贡献值"},
        {EntityProp::attr_treasure_exp_kilin, "麒麟臂精华"},
    };
    const std::int64_t property = event.value(2).num(), change = event.value(4).num(),
                       reason = event.value(5).num();
    const auto* row =
        std::find_if(std::begin(rows), std::end(rows), [=](const Row& r) { return r.property == property; });
    if (row == std::end(rows) || change == 0) return noToast;
    // A reason of 0 or less passes. Of the positive ones only Donated and 2024 do, so a guild
    // contribution that falls by 50 for reason 2023 shows "行会贡献值减少50".
    if (reason > 0 && reason != Donated && reason != 2024) return noToast;
    // A falling pk value stays silent, unlike the other properties, which report losses in red.
    if (property == EntityProp::attr_pkvalue)
        return change > 0 ? toast(NORMAL_RED, "%s增加%d", row->name, change) : noToast;
    return change > 0 ? toast(NORMAL, "[g%s增加%d]", row->name, change)
                      : toast(NORMAL, "[r%s减少%d]", row->name, magnitude(change));
}

// Combat power changes together with attributes. The core shows that change by itself.
constexpr int CombatPower = 117;

Toast attributeChanged(const Event& event) {
    const std::int64_t attribute = event.value(2).num(), change = event.value(3).num();
    if (change == 0) return unexpected;
    if (attribute == CombatPower) return noToast;
    const std::string name = attr_type_to_name[attribute].text();
    // A negative number brings its own sign, so only gains need the "+": type 5 with -3 reads
    // "物理攻击-3". Types without an entry in this table, such as 34, are unexpected.
    return name.empty() ? unexpected : toast(NORMAL, change > 0 ? "%s+%d" : "%s%d", name, change);
}

// Operations on equipment never show a toast from here. The change of combat power that belongs to
// them is accepted silently, and everything else is marked as unexpected.
Toast equipmentWorked(const Event& event) {
    return event.value(2).num() == CombatPower && event.value(3).num() != 0 ? noToast : unexpected;
}

// Experience of a pet or a companion, or inner power. Only events from `source` are expected.
Toast gained(const Event& event, std::string_view source, const char* text, std::int64_t amount) {
    // The source is checked first, so even an amount of 0 is unexpected if it comes from another
    // source.
    if (event.source != source) return unexpected;
    return amount ? toast(NORMAL, text, amount) : noToast;
}

Toast skillToast(const Event& event, int kind, const char* text) {
    const std::int64_t skill = event.value(2).num();
    // Ids that aren't positive skip the lookup and end as unexpected, like skills without a name.
    const std::string name = skill > 0 ? g_get_skill_name(skill) : "";
    return name.empty() ? unexpected : toast(kind, text, name);
}

Toast luckChanged(const Event& event, const char* blessed, const Toast& unchanged) {
    // This number doesn't follow attr_type_to_name, where luck is 19 and 14 is a defence value.
    constexpr int Luck = 14;
    if (event.source != "HandleMessageItemUpdData" || event.value(2).num() != Luck) return noToast;
    const std::int64_t change = event.value(3).num();
    if (change == 0) return unchanged;
    // Only the sign of the change counts. The amounts in the texts are fixed, so `blessed` must
    // fit the operation.
    return change > 0 ? toast(CENTER_TIP_GREEN, blessed) : toast(CENTER_TIP_RED, "祝福失败，诅咒+1");
}

// If `state` is given, value 3 must equal it; otherwise the event is ignored. An unknown quest is
// ignored too.
Toast questToast(const Event& event, int kind, const char* text, std::optional<int> state = {}) {
    const Value quest = gdQuests[event.value(2).num()];
    return quest && (!state || event.value(3).num() == *state) ? toast(kind, text, quest["name"]) : noToast;
}

Toast questProgress(std::int64_t quest) {
    const Value row = gdQuests[quest];
    // A quest without a target count has no progress to show. With a target of 10 and 3 done, the
    // line ends in ":3/10".
    const std::int64_t target = row["target_datay"].num();
    if (!target) return noToast;
    return toast(NORMAL_GREEN, "%s:%d/%d", row["name"], g_get_quest_data_ex(quest).y, target);
}

// How often the player can still use an item with a daily limit today. VIPs have extra uses of the pills.
std::string usesLeft(std::int64_t id, std::int64_t reason) {
    struct Pill {
        int item;
        const char* extraUses;
    };
    static constexpr Pill pills[] = {
        {50132, "expdancnt"},      {50133, "highlexpdancnt"}, {50134, "hyperexpdancnt"},
        {50141, "chujiexpdancnt"}, {50142, "gaojiexpdancnt"}, {50143, "chaojiexpdancnt"},
    };
    std::int64_t limit = gdItems[id]["usecnt"].num();
    const auto* pill =
        std::find_if(std::begin(pills), std::end(pills), [id](const Pill& p) { return p.item == id; });
    // Pills show the rest for every reason except being thrown away. Other items need a daily
    // limit of their own and must have been used.
    if (pill != std::end(pills)) {
        if (reason == ThrownAway) return "";
        limit += gdVIP[HeroData::getProp(EntityProp::attr_vip_level)][pill->extraUses].num();
    } else if (limit <= 0 || reason != Used) {
        return "";
    }
    // The item's counter is found at its id plus 100000, so 150132 for item 50132. With a limit of
    // 3, 2 extra uses and a counter of 4, 1 use is left. The result never falls below 0.
    const std::int64_t left = std::max<std::int64_t>(limit - eventCounter(id + 100000).x, 0);
    return "今日剩" + std::to_string(left) + "次";
}

// `times` is a text because some factors, such as 1.5, aren't whole numbers.
struct ExpTalisman {
    int item, hours;
    const char* times;
};
constexpr ExpTalisman expTalismans[] = {
    {30000, 1, "1.5"}, {30001, 1, "2"},  {30002, 1, "3"},   {30003, 1, "4"}, {30004, 1, "8"}, {30005, 1, "5"},
    {30054, 1, "6"},   {30055, 1, "10"}, {30158, 5, "1.5"}, {30159, 5, "2"}, {30160, 5, "3"}, {30161, 5, "4"},
    {30162, 5, "6"},   {30163, 5, "8"},  {30164, 5, "10"},  {30165, 5, "5"},
};

// Reasons not listed here, Used among them, are shown as "使用".
const char* verbForLoss(std::int64_t reason) {
    switch (reason) {
    case 106:
        return "失去";
    case Sold:
    case 500:
        return "卖出";
    case ThrownAway:
        return "丢弃";
    case 506:
    case 10031:
        return "掉落";
    case 880:
        return "分解";
    case Donated:
        return "捐献";
    default:
        return "使用";
    }
}

Toast itemCountChanged(const Event& event) {
    const std::int64_t id = event.value(2).num(), count = event.value(3).num(), second = event.value(5).num();
    std::int64_t reason = event.value(4).num();
    if ((id == 0 && reason == Donated) || second == 404) return unexpected;
    // In events from this source value 5 can hold the more exact reason and then replaces value 4.
    // This must happen before the next check: reason 503 alone is silent, but with 502 in value 5
    // it is handled as a use.
    if (event.source == "HandleMessageItemUpdCountNotify" &&
        isOneOf(second, {106, Sold, 500, Used, ThrownAway, 506, 880, Donated}))
        reason = second;
    if (reason == 503 || reason == 467) return noToast;
    if (reason == Used) {
        // This must run before the talismans return, so that every use is passed on. Their toast
        // names the bonus gained instead of the item lost.
        g_after_use_item(id, count);
        for (const ExpTalisman& talisman : expTalismans)
            if (talisman.item == id)
                return toast(NORMAL, "[g获得%d小时%s倍经验加成]", talisman.hours, talisman.times);
    }
    const Value item = gdItems[id];
    const std::string_view colour = item["item_color"].isNothing() ? "w" : itemColour(item, "r");
    // From here on the local variable hides the function toast(). The count is printed as it
    // arrives, without the change of sign that itemChanged makes for losses.
    Toast toast = itemLine(NORMAL, "r", verbForLoss(reason), colour,
                           parse_prop::get_prop("gdItems", id, "name").text() + "x" + std::to_string(count));
    // The rest of the daily uses follows in the item's colour; it is an empty text if no limit
    // applies.
    toast.text.push_back(coloured(colour, usesLeft(id, reason)));
    return toast;
}

// A `reborn` of 2 and a level of 80 give "2转80级以上的玩家". Parts with a value of 1 or less are left
// out.
std::string eligiblePlayers(const Value& event) {
    const std::int64_t reborn = event["reborn"].num(), level = event["requirelvl"].num();
    if (reborn == 0 && level == 1) return "所有玩家";
    return (reborn > 1 ? std::to_string(reborn) + "转" : "") +
           (level > 1 ? std::to_string(level) + "级以上的玩家" : "");
}

// Value 3 is the activity and value 4 its phase. Phase 1 builds its text from the name and the
// eligible players, while the other phases take theirs from the activity's row.
Toast activityPhase(const Event& event) {
    const Value activity = gdEventData[event.value(3).num()];
    if (event.value(2).num() != 1 || !activity || activity["hidetip"].num() == 1) return unexpected;
    switch (event.value(4).num()) {
    case 0:
        return toast(TOP_SCROLL, activity["end_desc"].text());
    case 1:
        return toast(TOP_SCROLL, "{g%s}{y将于}{r5分钟}{y后开启，请%s做好准备!}", activity["name"],
                     eligiblePlayers(activity));
    case 2:
        return toast(TOP_SCROLL, activity["start_desc"].text());
    case 3:
        return toast(TOP_SCROLL, activity["end_rukou_desc"].text());
    default:
        return unexpected;
    }
}

Toast memberToast(const Event& event, int kind, const char* text) {
    // The player is recognised by the id in value 3, not by the name in value 2, and is addressed
    // as "你".
    const bool self = event.value(3).num() == HeroData::getPID();
    return toast(kind, text, self ? Value("你") : event.value(2));
}

Toast guildAnswer(const Event& event) {
    switch (event.value(2).num()) {
    case 0:
        return toast(CENTER_TIP_GREEN, "你已加入%s行会!", event.value(3));
    case 1:
        return toast(CENTER_TIP_RED, "%s行会拒绝了你的申请!", event.value(3));
    default:
        return unexpected;
    }
}

} // namespace

// Value 2 is read as `amount` for all operations, but its meaning depends on the case: it can be
// experience, a skill, a quest or a key of gdEmigrated. Operations without a case are silent.
Toast operationToast(const Event& event) {
    const std::int64_t amount = event.value(2).num();
    switch (event.value(1).num()) {
    case Opcode::Op_Item:
        return itemChanged(event);
    case Opcode::Op_Item_Create:
        return itemCreated(event);
    case 204:
        // No positive amount means that the pet rose a level.
        return amount <= 0 ? toast(CENTER_TIP_GREEN, "宠物升级") : toast(NORMAL, "[g宠物获得经验%d]", amount);
    case 205:
        return playerExperience(event);
    case 206:
        if (event.source != "HandleMessageUpdPetLvlExpNotify") return unexpected;
        return amount ? toast(NORMAL, "[r宠物死亡了，损失经验%d,回到休息状态]", amount)
                      : toast(NORMAL, "[r宠物死亡了,回到休息状态]");
    case 210:
        return propertyChanged(event);
    case 212:
        return gained(event, "HandleMessageUpdPetLvlExpNotify", "[g宠物获得经验%d]", amount);
    case 220:
        return attributeChanged(event);
    case 222:
        if (event.value(3).num() != Opcode::Op_Loot) return unexpected;
        return gained(event, "HandleMessageUpdHeroLvlExpNotify", "[g战魂获得经验%d]", amount);
    case 223:
        // Value 2 only decides whether there is something to show; the number comes from value 3.
        // If that is negative, it becomes 0 and gained() stays silent.
        return gained(event, "HandleMessageUpdPlayerNeigongExpNotify", "[g获得 内功%d]",
                      amount ? std::max<std::int64_t>(event.value(3).num(), 0) : 0);
    case 230:
        // These three skills are reported as unexpected instead of as newly learnt.
        return isOneOf(amount, {170, 270, 370}) ? unexpected : skillToast(event, NORMAL, "[g学会 新技能%s]");
    case 231:
        return skillToast(event, CENTER_TIP_GREEN, "{p%s}{g升级}");
    case 261:
        return toast(NORMAL_RED, "进入攻击状态");
    case 262:
        return toast(NORMAL_GREEN, "进入防御状态");
    case Opcode::Op_Item_Upgrade:
    case 406:
    case 407:
    case 412:
    case 415:
    case 416:
    case 421:
    case 422:
    case 423:
        return equipmentWorked(event);
    case 419:
        return itemCountChanged(event);
    case 502:
        // 502 is an operation here. The reason Used has the same number but arrives in value 4 or
        // 5.
        return luckChanged(event, "祝福成功，幸运+7", noToast);
    case 548:
        return luckChanged(event, "祝福成功，幸运+1", toast(CENTER_TIP_GREEN, "{y幸运值没有发生变化}"));
    case 601:
        return questToast(event, NORMAL_GREEN, "接受任务：%s");
    case Opcode::Op_Quest_Update:
        return questProgress(amount);
    case Opcode::Op_Quest_Finish:
        // The last argument is the state that value 3 must hold: 2 for finished, 1 for abandoned
        // and 0 for submitted quests.
        return questToast(event, NORMAL_YELLOW, "完成任务：%s", 2);
    case 604:
        return questToast(event, NORMAL_RED, "放弃任务：%s", 1);
    case Opcode::Op_Quest_Submit:
        return questToast(event, NORMAL_GREEN, "提交任务：%s", 0);
    case 803:
        return activityPhase(event);
    case 812:
        return gdEmigrated[amount] ? toast(NORMAL, "触发了%s事件！", gdEmigrated[amount]["name"]) : noToast;
    case 1026:
        return toast(CENTER_TIP_GREEN, "添加%s至黑名单成功", event.value(2));
    case 1027:
        return toast(CENTER_TIP_GREEN, "删除%s黑名单", event.value(2));
    case 2000:
        return toast(CENTER_TIP_RED, "请先加入一个行会");
    case 2008:
        return toast(CENTER_TIP_GREEN, "您已开启%s", event.value(2));
    case 2010:
        return guildAnswer(event);
    case 3002:
        return toast(CENTER_TIP_GREEN, "激活成功");
    case TeamOpcode::team_add_member:
        return memberToast(event, CENTER_TIP_GREEN, "%s进入了队伍");
    case TeamOpcode::team_del_member:
        return memberToast(event, CENTER_TIP_RED, "%s离开了队伍");
    case TeamOpcode::team_exit:
        return toast(CENTER_TIP_RED, "你已退出了当前队伍");
    case TeamOpcode::team_set_leader:
        return memberToast(event, CENTER_TIP_GREEN, "%s提升为队长！");
    default:
        return noToast;
    }
}

// showChange passes value 2 of the web event. A code without a case, 0 included, shows nothing and
// isn't logged either.
Toast webErrorToast(std::int64_t error) {
    switch (error) {
    case 2:
        return toast(CENTER_TIP_RED, "初始化失败!");
    case 3:
        return toast(CENTER_TIP_RED, "网址格式不正确!");
    case 7:
        return toast(CENTER_TIP_RED, "连接失败!");
    case 37:
        return toast(CENTER_TIP_RED, "文件路径不正确!");
    case 55:
        return toast(CENTER_TIP_RED, "无法发送网络数据!");
    case 56:
        return toast(CENTER_TIP_RED, "接收网络数据失败!");
    default:
        return noToast;
    }
}
