/*
 * Turns events into toasts and keeps a few values for the core. on_vl_event sends results to
 * showResult and changes to showChange; both get a Toast built for the event and pass it to show,
 * which drops a toast without text. A startup step clears the shared state and fills the three
 * attribute name tables, one of which operationToast reads. The accessors at the end work on the
 * same state, and operationToast writes the treasure list and the arena experience through them.
 */
#include "logic/notices/notification.h"

#include "core/log.h"
#include "core/tables.h"
#include "logic/notices/toast.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/startup.h"
#include "logic/world/scene_props.h"
#include "value/find_row.h"
#include "value/run.h"

#include <algorithm>

namespace {

struct State {
    bool inReview = false, switchedByHand = false;
    std::vector<std::int64_t> treasures;
    // 0 after a clear, -1 for a reward that has no amount to show, otherwise the amount gained.
    std::int64_t arenaExp = 0;
};
Run<State> state;

void show(const Toast& toast) {
    if (!toast.text.empty()) vlnotification::addNote(toast.text, toast.kind);
}

// An event without value 1 is ignored. The value 33 sends an extra notice to the screens first and
// then takes the same path to a toast as the other results.
void showResult(const Event& event) {
    if (event.value(1).isNothing()) return;
    if (event.value(1) == 33) uiNotify("uiNotifyGoldNotEnough", "", 0);
    if (isToastedRefusal(event)) refuseUnanswerable(event);
    show(resultToast(event));
}

// Value 1 of changes from these sources is a result or the position of an item, not an operation.
constexpr std::string_view withoutOperation[] = {"HandleMessageFuncDataOperatorResponse",
                                                 "HandleMessageFuncDataNotify",
                                                 "HandleHorseEquipQiangHuaAck",
                                                 "HandleHorseJinJieAck",
                                                 "HandleHorseHuanHuaAck",
                                                 "MsgItemUpdPositionNotifyThrow",
                                                 "HandleMessageDailyQuestRefreshStarResponse",
                                                 "HandleMessageItemUpdSidNotify",
                                                 "TradeBankSellPanel",
                                                 "HandleMessageTradeBankResponse",
                                                 "HandleMessageTradeBankSetItemOffResponse",
                                                 "refreshTimeLabel"};

void showChange(const Event& event) {
    // For web forms value 2 holds the error code, so this source must be handled before value 1 is
    // read as an operation.
    if (event.source == "MSGHttpPostFormRet") return show(webErrorToast(event.value(2).num()));
    if (std::ranges::find(withoutOperation, event.source) != std::end(withoutOperation)) return;
    const std::int64_t operation = event.value(1).num();
    if (operation == 0) return;
    const Toast toast = operationToast(event);
    // A kind above 0 goes to show, which still drops it if the text is empty. Other kinds are
    // logged with the number of the operation.
    if (toast.kind > 0) return show(toast);
    Log::error("vlnotification.on_vl_event, msg_change, invalid noteType. opcode = " +
               std::to_string(operation));
}

struct AttributeName {
    int type;
    const char *name, *bounds, *brief;
};
constexpr AttributeName attributeNames[] = {
    {1, "生命上限", "生命上限", "最小物攻"},
    {2, "魔法上限", "魔法上限", "最小道攻"},
    {3, "当前生命", "当前生命", "最小魔攻"},
    {4, "当前魔法", "当前魔法", "最大物攻"},
    {5, "物理攻击", "最小物理攻击", "最大道攻"},
    {6, "最大物理攻击", "最大物理攻击", "最大魔攻"},
    {7, "魔法攻击", "最小魔法攻击", "最小物防"},
    {8, "最大魔法攻击", "最大魔法攻击", "最大物防"},
    {9, "道术攻击", "最小道术攻击", "最小魔防"},
    {10, "最大道术攻击", "最大道术攻击", "最大魔防"},
    {11, "物理防御", "最小物理防御", "生命上限"},
    {12, "最大物理防御", "最大物理防御", "魔法上限"},
    {13, "魔法防御", "最小魔法防御", "幸运"},
    {14, "最大魔法防御", "最大魔法防御", ""},
    {15, "准确", "生命恢复", ""},
    {16, "闪避", "魔法恢复", ""},
    {17, "麻痹", "准确", ""},
    {18, "死亡恢复", "敏捷", ""},
    {19, "幸运", "魔法命中", ""},
    {20, "魔法值抵消伤害", "魔法闪避", ""},
    {21, "暴击", "毒物闪避", ""},
    {22, "暴击率", "毒物恢复", ""},
    {23, "韧性", "增加麻痹几率", ""},
    {24, "韧性率", "死亡恢复", ""},
    {25, "死亡复活CD", "幸运", ""},
    {26, "暴伤", "诅咒", ""},
    {27, "减伤", "神圣", ""},
    {28, "内功上限", "魔法值抵消伤害", ""},
    {29, "内功", "", ""},
    {30, "生命恢复", "韧性", ""},
    {31, "魔法恢复", "魔法上限", ""},
    {34, "", "减伤", ""},
    {73, "生命上限", "生命上限", ""},
    {74, "魔法上限", "魔法上限", ""},
    {108, "受战士伤害减少", "", ""},
    {109, "受法师伤害减少", "", ""},
    {110, "受道士伤害减少", "", ""},
    {111, "对战士伤害增加", "", ""},
    {112, "对法师伤害增加", "", ""},
    {113, "对道士伤害增加", "", ""},
    {114, "暴防", "", ""},
    {115, "对合击技能减伤", "", ""},
    {700, "经验玉", "经验玉", ""},
    {701, "杀怪经验额外", "杀怪经验额外", ""},
    {800, "道士毒", "道士毒", ""},
};

// The member pointer picks the column. An empty string gives the type no entry: type 34 has a name
// only in `bounds`, so the other two tables lack it. The new table is complete before it replaces
// the global one.
void nameAttributes(const GameTable& table, const char* AttributeName::*column) {
    Value names = Value::table();
    for (const AttributeName& row : attributeNames)
        if (*(row.*column)) names.set(row.type, row.*column);
    globalValue(table.name) = names;
}

const StartupStep load("script/notification", [] {
    *state = {};
    nameAttributes(attr_type_to_name, &AttributeName::name);
    nameAttributes(fm_attr_type_to_name, &AttributeName::bounds);
    nameAttributes(xb_attr_type_to_name, &AttributeName::brief);
});

} // namespace

void vlnotification::on_vl_event(const Event& event) {
    if (event.name == "msg_finish" || event.name == "ui_notify") return showResult(event);
    // Changes that arrive before the player has entered the game are dropped, while results are
    // shown even then.
    if (event.name == "msg_change" && hasEnteredGame()) showChange(event);
}

void setIOSReviewState(bool inReview) { state->inReview = inReview; }
bool getIOSisInReview() { return state->inReview; }
void setSwitchRoleIsHandled(bool byHand) { state->switchedByHand = byHand; }
bool getSwitchRoleIsHandled() { return state->switchedByHand; }

// A numeric 0 is stored, but a text whose number is 0 is ignored.
void addTreasure(const Value& item) {
    if (item.isNumber() || item.num()) // a text that contains a number is accepted too
        state->treasures.push_back(item.num());
}
void clearTreasureList() { state->treasures.clear(); }
std::size_t getTreasureSize() { return state->treasures.size(); }
// An index of 0 or beyond the size gives an empty Value. With three treasures, index 3 reads
// element 2 and index 4 gives nothing.
Value getTreasureItemID(std::size_t index) {
    return index >= 1 && index <= getTreasureSize() ? Value(state->treasures[index - 1]) : Value();
}

void setArenaExp(std::int64_t exp) { state->arenaExp = exp; }
void clearArenaExp() { setArenaExp(0); }
std::int64_t getArenaExp() { return state->arenaExp; }

// Reason 511 reads shop 1. The item is matched by its `sid`, and the result is the `buytype` of
// the row found.
Value get_type_shop_buy(int reason, const Value& item) {
    return findRow(gdShops[reason - 510]["items"], {{"sid", item.num()}}).row["buytype"];
}
