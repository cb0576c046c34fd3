/*
 * Drives FuncHandler and a few neighbouring helpers and checks what the player would see. Most
 * cases go through outcome(), which sends one notification and reduces the reaction to a single
 * string, so that expectations are plain text. The hero's level, the world time and the phone's
 * description are shared state: a case has to set them before the call whose result depends on
 * them.
 */
#include "game.h"

#include "logic/activity/escort.h"
#include "logic/notices/func_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"

namespace {

// What the client did after a notification: "open MainPanel 1 1 0 0", a toast, or the code of a toast.
std::string outcome(Game& game, int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0,
                    const std::string& s = "") {
    // Event records outlive the call that made them. Blank ones are written and waiting toasts are
    // dropped first, or a notification without effect would report the outcome of the one before.
    g_dispatcherEvent("ui_open", "", "", {"", 0, 0, 0, 0});
    g_dispatcherEvent("ui_notify", "", "", {0, 0});
    game.takeNotes();
    FuncHandler(function, x, y, z, s);
    const Event opened = eventRecord("ui_open");
    // The blank event has an empty source, so this is true only for an opening that FuncHandler
    // itself raised. An opened screen hides a code or toast from the same call.
    if (opened.source == "FuncHandler") {
        std::string line = "open";
        for (const Value& value : opened.values) line += " " + value.text();
        return line;
    }
    // The first value of ui_notify is the code; the 0 from the blank event means that none was
    // raised.
    const Value code = dataOfEvent("ui_notify", 1);
    if (code.num()) return "code " + code.text();
    const std::vector<std::string> notes = game.takeNotes();
    return notes.empty() ? "" : notes[0];
}

} // namespace

TEST_CASE("an item opens its screen, or says why not") {
    Game game;
    HeroData::setProp(EntityProp::attr_guild_id, 0);
    const std::string levelTooLow = "code " + std::to_string(Error::NotEnoughLevel);
    struct Case {
        int item, level;
        std::string outcome;
    };
    // Two items are tried just below and exactly at their level: 81110 is refused at 19 and opens
    // at 20, 40077 changes at 35. The last id has no effect even at level 99.
    const Case cases[] = {
        {40008, 1, "open MainPanel 1 1 1 0"},
        {40126, 1, "open MainPanel 1 1 11 40126"},
        {40133, 1, "open VLTips RenamePanel 0 0 0"},
        {40144, 1, "请联系vip客服"},
        {81110, 19, levelTooLow},
        {81110, 20, "open MainPanel 10 4 0 0"},
        {40077, 34, levelTooLow},
        {40077, 35, "open MainPanel 10 2 0 0"},
        {40057, 1, "open MainPanel 5 1 1 0"},
        {40134, 1, "只有行会会长才能更改行会名称。"},
        {51011, 69, "code 18051"},
        {12345, 99, ""},
    };
    for (const Case& one : cases) {
        CAPTURE(one.item);
        HeroData::setLevel(one.level);
        CHECK(outcome(game, FuncProp::item_use, one.item) == one.outcome);
    }
}

TEST_CASE("daily specials open on the days of their event") {
    Game game;
    game.load("gdOpenServerTime = { activitytime = { [28] = { 86400, 172800 } } }"); // on the second day
    // 1798300800 is midnight in UTC+8. The event's range is counted from the midnight that begins
    // the opening day, not from the opening itself, so the second day starts only 3600 seconds
    // after it.
    const std::int64_t opened = 1798300800 - 3600; // at 23:00 on the first day
    gdvorlen::set_data("activity", "world_begin_time", opened);
    const auto use = [&](std::int64_t now) {
        gdvorlen::set_data("activity", "world_time", now);
        return outcome(game, FuncProp::item_use, 51060);
    };
    // The start of the range is inside and the end is outside: offset 86399 is too early, 86400
    // opens the panel and 172800 is too late.
    CHECK(use(opened + 3599) == "活动已结束!");
    CHECK(use(opened + 3600) == "open OS_meiriPanel 2 28 0 0");
    CHECK(use(opened + 3600 + 86400) == "活动已结束!");
}

TEST_CASE("function notifications open their screens") {
    Game game;
    CHECK(outcome(game, FuncProp::rob_goods, 1, 2, 3, "李四") == "open DugDartsTips 1 2 3 李四");
    CHECK(outcome(game, FuncProp::pop_settle_ui, 2) == "");
    CHECK(outcome(game, FuncProp::pop_settle_ui, 1) == "");
    CHECK(sharedState->g_is_DominateData.isPassGame);
    // The trailing space stands for the empty text argument, since outcome() puts a space before
    // each value.
    CHECK(outcome(game, FuncProp::pop_settle_ui, 0, 5, 6) == "open DominateRoadResultPanel 0 5 6 ");

    // Set beforehand so that the check below proves that the failure clears it.
    setEscortInsured(true);
    CHECK(outcome(game, FuncProp::ya_biao_failed) == "open FloatPanel 139 0 0 0");
    CHECK_FALSE(isEscortInsured());

    const auto reward = [] {
        return gdvorlen::get_sub_data("activity", "single_recharge_reward_2", 7, "data");
    };
    FuncHandler(FuncProp::recharge_once, 5, 7, 2);
    CHECK(reward().num() == 1);
    FuncHandler(FuncProp::recharge_once, 0, 7, 2);
    CHECK(reward().isNothing());
}

TEST_CASE("the death screen opens once per death") {
    Game game;
    game.role.dead = true;
    CHECK(outcome(game, FuncProp::player_relive, 0, 1, 0, "李四") == "open DeadPanel 李四 1 0 0");
    CHECK(game.isOpen("DeadPanel"));
    // The hero is still dead and the panel still open, so a repeated notification must not open a
    // second one. Once it is closed, the next notification opens it again.
    CHECK(outcome(game, FuncProp::player_relive, 0, 1, 0, "李四") == "");
    game.host.screen("DeadPanel")->close();
    CHECK(outcome(game, FuncProp::player_relive) == "open DeadPanel  0 0 0");
}

TEST_CASE("a mail's text is split into title, issue and gift at its tags") {
    const MailText all = translateMail("@title:奖励@issue:第3期@gift:金币@gift:");
    CHECK(all.title == "奖励");
    CHECK(all.issue == "第3期");
    // The gift is the last part and takes the rest of the text, even if its own tag occurs there
    // again.
    CHECK(all.gift == "金币@gift:");
    CHECK(translateMail("@gift:abc").gift == "abc");
    CHECK(translateMail("@gift:abc").title == "");
    CHECK(translateMail("@issue:b@title:a").title == ""); // the parts are in the wrong order
}

TEST_CASE("a shortage of memory is recognised from the phone's description") {
    Game game;
    // Grade 2 means the least memory. 0.15GB and 100MB give 2, 300MB gives 1, and 2GB gives 0, as
    // does an amount without a readable number. In the entry with two amounts, the 100MB after the
    // 2GB decides.
    const std::pair<const char*, int> phones[] = {
        {"", 0},
        {"model=a*availmemory=0.15GB*os=9", 2},
        {"availmemory=300MB", 1},
        {"availmemory=2GB", 0},
        {"availmemory=2GB*availmemory=100MB", 2},
        {"availmemory=manyMB", 0},
        {"availmemory=MB", 0},
    };
    for (const auto& [phone, grade] : phones) {
        CAPTURE(phone);
        gdvorlen::set_data("platform", "phone_info", phone);
        CHECK(getNowMemory() == grade);
    }
}
