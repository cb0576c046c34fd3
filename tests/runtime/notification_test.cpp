/*
 * Sends ui_notify and msg_change events and compares the toasts that come out, each written as its
 * kind followed by its plain text. Rows with known names and limits are put into the game tables
 * first, because the messages are built from them. Lists of cases run through check(), which
 * empties the toasts after each event so that a case sees only its own. The last cases cover
 * colours, listeners, and the state that the core reads back.
 */
#include "core/tables.h"
#include "game.h"
#include "logic/notices/notification.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/text/colour.h"

#include <utility>

namespace {

// The kind and text of the toasts, such as "8 你的金币不足!", or "" if there were none.
std::string told(Game& game) {
    std::string all;
    // Exchanging the list for an empty one means that a toast is reported once. Several toasts are
    // joined without a separator, so an unexpected second one also makes a comparison fail.
    for (const Host::Note& note : std::exchange(game.host.notes, {}))
        all += std::to_string(note.kind) + " " + note.plain();
    return all;
}

using Fields = std::initializer_list<std::pair<const char*, Value>>;
void putRow(const GameTable& table, int id, const Fields& fields) {
    Value row = Value::table();
    for (const auto& [key, value] : fields) row.set(key, value);
    // A table that exists keeps its other rows. Only the row with this id is replaced, and as a
    // whole, so fields that aren't listed are missing from it.
    if (!table.value().isTable()) globalValue(table.name) = Value::table();
    globalValue(table.name).set(id, row);
}

void fillTables() {
    putRow(gdItems, 2, {{"name", "金币"}, {"item_color", 0}});
    putRow(gdItems, 50132, {{"name", "经验丹"}, {"item_color", 2}, {"usecnt", 10}});
    putRow(gdItems, 50280, {{"name", "宝箱"}, {"item_color", 3}});
    putRow(gdItems, 99001, {{"name", "铁剑"}, {"item_color", 1}});
    putRow(gdItems, 99002, {{"name", "怪石"}, {"item_color", 12}});
    putRow(gdQuests, 99001, {{"name", "除害"}, {"target_datay", 10}});
    putRow(gdSkills, 99001, {{"name", "烈火"}});
    putRow(gdPets, 99001, {{"name", "白虎"}});
    putRow(gdVIP, 3, {{"expdancnt", 5}});
    putRow(gdFunctionList, 99001, {{"needLevel", 45}});
    putRow(gdEventData, 99001,
           {{"name", "攻城"}, {"reborn", 2}, {"requirelvl", 60}, {"end_desc", "{r攻城}结束"}});
    putRow(gdEventData, 99002, {{"name", "答题"}, {"requirelvl", 1}});
    // The same row is also stored under a name, because code 44 carries the function's name rather
    // than its number: "mount" leads to the level 45 in its message.
    globalValue("gdFunctionList").set("mount", gdFunctionList[99001]);
}

// A case needs at least one value, since check() reads the first one for its failure message.
struct Case {
    const char *event, *source, *target;
    std::vector<Value> values;
    const char* told;
};

void check(Game& game, const std::vector<Case>& cases) {
    for (const Case& c : cases) {
        CAPTURE(c.event);
        CAPTURE(c.source);
        CAPTURE(c.values[0].text());
        std::vector<Value> v = c.values;
        // An event carries five values. Cases give just the leading ones that matter, and the rest
        // become 0.
        v.resize(5, 0);
        g_dispatcherEvent(c.event, c.source, c.target, {v[0], v[1], v[2], v[3], v[4]});
        CHECK(told(game) == c.told);
    }
}

} // namespace

TEST_CASE("the player sees the result of a request") {
    Game game;
    fillTables();
    // A code without a text of its own, such as 99999, is shown with its number, while 0 and 11
    // stay silent. Missing details fall back to a general wording: 192 without a name says 有人.
    // Amounts lose their sign, and INT64_MIN, whose positive counterpart doesn't fit in 64 bits,
    // is shown as the largest value. For 1125 the level rises by 10 per slot: slot 0 gives 30 and
    // slot 9 gives 30 + 9 * 10 = 120.
    check(game, {
                    {"msg_finish", "", "", {-90007}, "8 修改失败!"},
                    {"msg_finish", "", "", {19165}, "8 活动周末开启!"},
                    {"msg_finish", "", "", {47}, "9 已达最大层!"},
                    {"msg_finish", "", "", {11}, ""},
                    {"ui_notify", "", "", {99999}, "1 错误 errorcode = 99999"},
                    {"ui_notify", "", "", {0}, ""},
                    {"ui_notify", "submitSuccess", "", {0}, "9 提交成功!"},
                    {"msg_finish", "HandleMsgCommonStrResponse", "", {0, "[r我]{g们}%d"}, "1 [r我]{g们}%d"},
                    {"ui_notify", "", "", {6}, "8 密码错误!"},
                    {"ui_notify", "", "", {44, "mount"}, "8 功能45级开启！"},
                    {"ui_notify", "", "", {44, "nothing"}, "8 功能暂未开启！"},
                    {"ui_notify", "", "", {90, 30}, "8 功能30级开启！"},
                    {"ui_notify", "", "", {109, 4}, "8 升至VIP4级将获取更多的重置机会！"},
                    {"ui_notify", "", "", {192, "[r甲]", 2}, "8 [r甲]击退了你的熊猫"},
                    {"ui_notify", "", "", {192, "乙", 3}, "8 乙击退了你的召唤兽"},
                    {"ui_notify", "", "", {192}, "8 有人击退了你的召唤兽"},
                    // In a function answer the second value is the number of the function.
                    {"msg_finish", "MsgFuncDataOperatorResponse", "", {44, 99001}, "8 功能暂未开启！"},
                    {"msg_finish", "MsgFuncDataOperatorResponse", "", {90, 412}, "8 功能暂未开启！"},
                    {"msg_finish", "MsgFuncDataOperatorResponse", "", {109, 412}, "8 没有足够的次数！"},
                    {"msg_finish", "MsgFuncDataOperatorResponse", "", {192, 412}, "8 有人击退了你的召唤兽"},
                    {"ui_notify", "", "99001", {280}, "11 获得 铁剑"},
                    {"ui_notify", "", "99001", {281}, "1 丢弃 铁剑"},
                    {"ui_notify", "", "none", {280}, "1 获得了一个未知物品!"},
                    {"ui_notify", "", "", {293, 0, -7}, "1 消耗仙玉经验7提升等级"},
                    {"ui_notify", "", "", {293, 0, INT64_MIN}, "1 消耗仙玉经验9223372036854775807提升等级"},
                    {"ui_notify", "", "", {1125, 0}, "1 宠物达到30级开启该技能槽！"},
                    {"ui_notify", "", "", {1125, 9}, "1 宠物达到120级开启该技能槽！"},
                    {"ui_notify", "", "", {1127, 99001}, "1 获得 宠物白虎"},
                });
    uiNotify("", "", 109);
    CHECK(told(game) == "8 没有足够的次数！"); // it doesn't use the values of earlier codes
    // The code comes without values, so the text follows from the hero's level alone. Levels 45
    // and 60 still belong to the lower step: 45 names level 50 as the next goal, 46 names 60, and
    // from 61 on there is none.
    for (const auto& [level, text] : std::map<int, const char*>{{45, "1 等级达到50级可以增加到3个宠物"},
                                                                {46, "1 等级达到60级可以增加到4个宠物"},
                                                                {60, "1 等级达到70级可以增加到5个宠物"},
                                                                {61, "1 已无法再增加宠物数量"}}) {
        HeroData::setLevel(level);
        uiNotify("", "", 101);
        CHECK(told(game) == text);
    }
}

TEST_CASE("the player sees what was gained, spent or changed") {
    using namespace Opcode;
    Game game;
    fillTables();
    HeroData::setProp(EntityProp::attr_vip_level, 3);
    // The uses left today are usecnt plus the bonus of the VIP level, less those already used: 10
    // + 5 - 12 = 3, as the message for 经验丹 expects. The key is the item's id plus 100000.
    gdvorlen::set_sub_data("activity", "ex_data_list", 150132, "ex_data_x", 12);
    // Quest progress comes from two places: data_2 of the running task gives the 4, and
    // target_datay of the quest's row gives the 10 in "除害:4/10". The task is found by its id, not
    // by its position 7.
    gdvorlen::set_sub_data("task", "current_task_list", 7, "id", 99001);
    gdvorlen::set_sub_data("task", "current_task_list", 7, "data_2", 4);
    // With this source, opcode 419 reports an item, and the fifth value tells its use (502) from
    // its being thrown away (504). Without the source, the same opcode announces an experience
    // bonus.
    const char* update = "HandleMessageItemUpdCountNotify";
    // Opcode 5001 compares its third value with the hero's own id to choose the wording "you left
    // the team".
    const Value me = game.role.id;
    // The opcode comes first, and the source can change how the values after it are read. For
    // Op_Item the sign chooses between 获得 and 花费, and an unknown id still gives a message. The
    // cause in the fourth value can change the kind of toast, as OP_Offline_Reward turns 1 into 9,
    // or silence it, as Op_Treasure_hunt does. Event 99002 requires level 1 and has no rebirth, so
    // it invites all players instead of naming a limit.
    check(
        game,
        {
            {"msg_change", "", "", {Op_Item, 2, 100}, "1 获得 金币100"},
            {"msg_change", "", "", {Op_Item, 2, 100, OP_Offline_Reward}, "9 获得 金币100"},
            {"msg_change", "", "", {Op_Item, 99001, -50}, "1 花费 铁剑50"},
            {"msg_change", "", "", {Op_Item, 99003, -50}, "1 花费 未知物品50"},
            {"msg_change", "", "", {Op_Item, 99001, 3, Op_Treasure_hunt}, ""},
            {"msg_change", "", "", {Op_Item, 99001, 3, Op_yqs_grap_hongbao}, "9 获得 铁剑3"},
            {"msg_change", "", "", {Op_Item_Create, 99001, 3, 0, 511}, "11 获得 铁剑x3"},
            {"msg_change", "", "", {Op_Item_Create, 99002, 3, 0, 0}, "9 获得 怪石x3"},
            {"msg_change", "", "", {Op_Item_Create, 50280, 1, 0, 511}, "8 购买 宝箱x1"},
            {"msg_change", "", "", {204, 0}, "9 宠物升级"},
            {"msg_change", "", "", {205, 0, 3000, OP_Offline_Reward}, "9 获得 经验3000"},
            {"msg_change", "", "", {205, 1, 3000, OP_Offline_Reward}, "1 获得 经验3000"},
            {"msg_change", "", "", {205, 1, -3000, 0}, "1 获得 经验3000"},
            {"msg_change", "", "", {205, 1, INT64_MIN, 0}, "1 获得 经验9223372036854775807"},
            {"msg_change", "", "", {210, EntityProp::attr_pkvalue, 0, 5}, "3 pk值增加5"},
            {"msg_change", "", "", {210, EntityProp::attr_horse_exp, 0, -5}, "1 坐骑进阶点数减少5"},
            {"msg_change",
             "",
             "",
             {210, EntityProp::attr_horse_exp, 0, INT64_MIN},
             "1 坐骑进阶点数减少9223372036854775807"},
            {"msg_change", "", "", {210, EntityProp::attr_horse_exp, 0, -5, 1}, ""},
            {"msg_change", "", "", {220, 1, 50}, "1 生命上限+50"},
            {"msg_change", "", "", {220, 1, -20}, "1 生命上限-20"},
            {"msg_change", "", "", {231, 99001}, "9 烈火升级"},
            {"msg_change", "HandleMessageItemUpdData", "", {548, 14, -1}, "8 祝福失败，诅咒+1"},
            {"msg_change", "", "", {602, 99001}, "5 除害:4/10"},
            {"msg_change", "", "", {603, 99001, 1}, ""},
            {"msg_change", "", "", {603, 99001, 2}, "10 完成任务：除害"},
            {"msg_change", "", "", {803, 1, 99001, 1}, "7 攻城将于5分钟后开启，请2转60级以上的玩家做好准备!"},
            {"msg_change", "", "", {803, 1, 99002, 1}, "7 答题将于5分钟后开启，请所有玩家做好准备!"},
            {"msg_change", "", "", {803, 1, 99001, 0}, "7 攻城结束"},
            {"msg_change", "", "", {2010, 0, "[r狼]"}, "9 你已加入[r狼]行会!"},
            {"msg_change", "", "", {5000, "甲", 5}, "9 甲进入了队伍"},
            {"msg_change", "", "", {5001, "甲", me}, "8 你离开了队伍"},
            {"msg_change", "", "", {419, 30000, 1, 502}, "1 获得1小时1.5倍经验加成"},
            {"msg_change", update, "", {419, 50132, 1, 0, 502}, "1 使用 经验丹x1今日剩3次"},
            {"msg_change", update, "", {419, 50132, 1, 0, 504}, "1 丢弃 经验丹x1"},
            {"msg_change", "", "", {777777, 1}, ""},
            {"msg_change", "refreshTimeLabel", "", {204, 0}, ""},
            {"msg_change", "MSGHttpPostFormRet", "", {204, 7}, "8 连接失败!"},
            {"msg_change", "MSGHttpPostFormRet", "", {204, 28}, ""},
            // Here 204 is a result, not the experience of a pet.
            {"msg_change", "HandleMessageFuncDataOperatorResponse", "", {204, 412}, ""},
            {"msg_change", "HandleMessageFuncDataNotify", "", {204, 412}, ""},
        });
    // An unknown opcode such as 777777 is ignored without a log entry. Checking this here also
    // ensures that the errors below come from the next two events.
    CHECK(game.takeErrors().empty());
    // These opcodes are known, but their second value isn't one they handle. That shows no toast
    // and logs an error with the opcode.
    check(game, {{"msg_change", "", "", {803, 2, 99001, 1}, ""}, {"msg_change", "", "", {220, 32, 5}, ""}});
    CHECK(game.takeErrors() ==
          std::vector<std::string>{"vlnotification.on_vl_event, msg_change, invalid noteType. opcode = 803",
                                   "vlnotification.on_vl_event, msg_change, invalid noteType. opcode = 220"});

    // Until the hero has entered a scene, msg_change shows nothing, not even a failed connection.
    // The first event is the one that gave "宠物升级" above.
    gdvorlen::set_data("scene", "has_enter_scene", 0);
    check(game, {{"msg_change", "", "", {204, 0}, ""}, {"msg_change", "MSGHttpPostFormRet", "", {0, 7}, ""}});
}

TEST_CASE("a toast colours an item by its quality, but never interprets markup in a name") {
    Game game;
    fillTables();
    g_dispatcherEvent("msg_change", "", "", {Opcode::Op_Item, 99001, 3, 0, 0});
    g_dispatcherEvent("msg_change", "", "", {1026, "[r红]{g绿}", 0, 0, 0});
    // The checks below index the list, so the test has to stop here if a toast is missing.
    REQUIRE(game.host.notes.size() == 2);
    // The item's name and amount form the last run of the toast, in the colour that belongs to
    // item_color 1.
    CHECK(game.host.notes[0].text.back() == TextRun{"铁剑3", g_get_color("g")});
    // The name comes from another player and must stay literal: the whole message is one run
    // without a colour, brackets included.
    CHECK(game.host.notes[1].text == TextRuns{{"添加[r红]{g绿}至黑名单成功", {}}});
}

TEST_CASE("too little gold raises an extra event, and listeners still receive the original one") {
    // Records the source and the first two values of each event it receives, in the order of
    // arrival.
    struct Listener : Screen {
        using Screen::Screen;
        void onEvent(const Event& event) override {
            heard.push_back(event.source + " " + event.value(1).text() + " " + event.value(2).text());
        }
        std::vector<std::string> heard;
    };
    Game game;
    const ScreenInfo info("Listener", "Listener", "");
    // The game takes ownership of the screen; the plain pointer is only for reading what it heard
    // and is valid as long as the game keeps it.
    auto* listener = static_cast<Listener*>(game.attach(std::make_unique<Listener>(OpenArgs{info, {}, {}})));
    g_dispatcherEvent("ui_notify", "shop", "", {33, 5, 0, 0, 0});
    CHECK(told(game) == "8 你的元宝不足!");
    // The extra event arrives before the one that caused it and carries zeros, while the original
    // keeps its source and its values 33 and 5.
    CHECK(listener->heard == std::vector<std::string>{"uiNotifyGoldNotEnough 0 0", "shop 33 5"});
}

TEST_CASE("the core can read the rewards of the treasure hunt and the arena") {
    Game game;
    // Rewards of the hunt are collected instead of shown. Their ids come from the fourth value,
    // not from the item id 2, and are read back by positions starting at 1; a position past the
    // end gives nothing.
    for (const int treasure : {501, 502})
        g_dispatcherEvent("msg_change", "", "",
                          {Opcode::Op_Item_Create, 2, 1, treasure, Opcode::Op_Treasure_hunt});
    CHECK(getTreasureSize() == 2);
    CHECK(getTreasureItemID(1) == 501);
    CHECK(getTreasureItemID(3).isNothing());

    // With the cause 10019, the experience is kept for the core and no toast appears. An amount of
    // 0 stands for a level gained: it is stored as -1 and announced to the player.
    g_dispatcherEvent("msg_change", "", "", {205, 0, 3000, 10019, 0});
    CHECK(getArenaExp() == 3000);
    CHECK(told(game) == "");
    g_dispatcherEvent("msg_change", "", "", {205, 0, 0, 10019, 0});
    CHECK(getArenaExp() == -1);
    CHECK(told(game) == "1 恭喜您,升级了!");

    // While this state is on, code 1 shows no toast.
    setIOSReviewState(true);
    uiNotify("", "", 1);
    CHECK(told(game) == "");
    // Reloading the script resets its state: the toast for code 1 is back and the collected
    // treasures are gone.
    reload_script_data("script/notification");
    uiNotify("", "", 1);
    CHECK(told(game) == "8 未知错误!");
    CHECK(getTreasureSize() == 0);
}
