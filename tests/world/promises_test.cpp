// What a row, a question or a button of the sample world announces is what the player has afterwards.
#include "play.h"

#include "core/common_func.h"
#include "core/items.h"
#include "core/tables.h"
#include "host/desk/situation.h"
#include "host/sample/server.h"
#include "logic/items/better_equipment.h"
#include "logic/items/item_rules.h"
#include "logic/items/legend_slot.h"
#include "logic/items/rune.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/achievements.h"
#include "logic/role/combat_power.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/static_data.h"
#include "screens/main/buff_text.h"

#include <set>

using namespace EntityProp;
using namespace QuestProp;

namespace {

constexpr std::int64_t prestige = ItemProp::Things_reputation;

// The player has done so many quests of this line today, and hands in the next one.
Step handsIn(int line, int done) {
    // The step copies both arguments because it runs only after handsIn has returned. It needs the
    // host to be set up already, and leaves the line's quest finished and its NPC touched, so that
    // a case only has to press the board's button.
    return [=](Host& host) {
        setQuest(line_CangQiong, {2471, state_Available, 0, 305}); // the sample role has all others already
        // The stored progress is read before it is overwritten, since the finished quest must keep
        // the z that it had.
        const QuestProgress quest = g_get_quest_data_ex(g_get_questid_by_line(line));
        setQuest(line, {g_get_questid_by_line(line), state_Finished, 0, quest.z});
        // For line_Weiwang no counter is set, so the value of done has no effect on that line.
        if (line != line_Weiwang) setCounter({questLine(line).event}, done);
        host.touchNpc(questLine(line).npc);
    };
}

} // namespace

// The cases lie on both sides of the limit: with 8 quests done the ninth brings no extra item,
// with 9 done the tenth brings 5 merit items or 2 elite ones. Only the difference in the amount
// held is compared, so what the sample role owns beforehand doesn't matter.
TEST_CASE("a quest gives what its board announces, also the extra reward of the day's last one") {
    const struct {
        const char* about;
        Step prepare;
        const char *screen, *button;
        std::int64_t item, gain;
    } cases[] = {
        {"a merit quest", handsIn(line_Gongxun, 8), "GongXunPanel", "Button_Times1", 40005, 0},
        {"the last merit quest", handsIn(line_Gongxun, 9), "GongXunPanel", "Button_Times1", 40005, 5},
        {"the last merit quest at level 60",
         [](Host& host) {
             // This has to come before handsIn, which asks for the line's current quest and marks
             // that one as finished. The extra reward is then 3 instead of the 5 in the case
             // above.
             setQuest(line_Gongxun, {2001, state_Available, 0, 2});
             handsIn(line_Gongxun, 9)(host);
         },
         "GongXunPanel", "Button_Times1", 40005, 3},
        {"the ninth elite quest", handsIn(line_Jingying, 8), "JingYingPanel", "Button_Times1", 51008, 0},
        {"the tenth elite quest", handsIn(line_Jingying, 9), "JingYingPanel", "Button_Times1", 51008, 2},
        {"the island's last quest", handsIn(line_CangQiong, 4), "CangqiongQuestPanel", "Button_56", coins,
         50000},
        {"a prestige quest", handsIn(line_Weiwang, 0), "WeiWangPanel", "Button_Task", prestige, 50},
    };
    // Each case gets a new Game, so the counters and items of one can't change the result of the
    // next.
    for (const auto& is : cases) {
        CAPTURE(std::string(is.about));
        Game game;
        game.host.answers = true;
        is.prepare(game.host);
        game.wait(0.5);
        // The amount is read after the preparation has settled and right before the press, so only
        // what the button brings is counted.
        const std::int64_t before = amountHeld(is.item);
        press(game, is.screen, is.button, 4);
        CHECK(amountHeld(is.item) - before == is.gain);
    }
}

TEST_CASE("a free revive takes no item, and is counted") {
    constexpr int reviveItem = 51009;
    Game game;
    game.host.answers = true;
    game.give(reviveItem, 5);
    setProp(attr_vip_level, 2); // one free revive a day
    // Both rounds use the same Game on purpose: the first death uses up the day's free revive, so
    // the second has to cost an item. Of the 5 items, 5 are left after the first round and 4 after
    // the second.
    for (const auto& [announced, price] : {std::pair{"免费复活:1/1", 0}, {"消耗复活丹", 1}}) {
        const std::int64_t before = amountHeld(reviveItem);
        game.host.die("赤焰兽");
        CHECK(game.text("DeadPanel", "Label_17_0") == announced);
        press(game, "DeadPanel", "Button_11_0", 4);
        CHECK_FALSE(game.role.dead);
        CHECK(amountHeld(reviveItem) == before - price);
    }
}

TEST_CASE("each inspiration strengthens the role's fighting spirit") {
    constexpr int spirit = 4002;
    Game game;
    game.reach("inspirepanel");
    // The buff is removed first so that the count starts at nothing. The first press then has to
    // give 5% and the second, on top of it, 10%.
    HeroData::removeBuff(spirit);
    for (const char* attack : {"5%", "10%"}) {
        play(game, "inspirepanel", "Button_1");
        CHECK(HeroData::hasBuff(spirit));
        CHECK(plainText(textOfOwnBuff(spirit)).ends_with(attack));
    }
}

TEST_CASE("prestige brings the next title as soon as it is enough for it") {
    // A prestige quest brings 50, as the first test checks. So 5949 ends at 5999 and stays at
    // title 3, while 5950 reaches exactly 6000 and gets title 4 without any further request.
    for (const auto [before, title] : {std::pair{5949, 3}, {5950, 4}}) {
        Game game;
        game.host.answers = true;
        setProp(attr_prestige_value, before);
        handsIn(line_Weiwang, 0)(game.host);
        game.wait(0.5);
        press(game, "WeiWangPanel", "Button_Task");
        CHECK(HeroData::getProp(attr_prestige_level) == title);
    }
}

// Otherwise the game would take it off again for a weaker piece.
TEST_CASE("equipment that asks for more is stronger") {
    const Game game;
    std::vector<std::int64_t> pieces;
    for (const Key& item : gdItems.value().keys())
        if (gdItems[item]["cate"] == ItemCategory::EQUIP &&
            g_get_equip_default_by_type(gdItems[item]["type"].num()))
            pieces.push_back(item.number());
    // Rebirths and level are turned into one number, so that two pieces can be compared by a
    // single value.
    const auto needs = [](std::int64_t piece) {
        return levelWeight(gdItems[piece]["rebornlvl"].num(), gdItems[piece]["req_level"].num());
    };
    // With an empty or nearly empty list the loops below would pass without having compared
    // anything.
    CHECK(pieces.size() > 50);
    for (const std::int64_t piece : pieces) {
        CAPTURE(gdItems[piece]["name"].text());
        CHECK(g_get_item_combat_num(piece) > 0);
        // Only pieces of the same type and job compete with each other. The loops meet each pair
        // in both orders, but the last condition holds in at most one of them; pieces with equal
        // needs are not compared and may be equally strong.
        for (const std::int64_t other : pieces)
            if (g_check_equip_type_by_sid(piece, other) && g_check_equip_job_by_sid(piece, other) &&
                needs(other) < needs(piece))
                CHECK_MESSAGE(g_get_item_combat_num(piece) > g_get_item_combat_num(other),
                              gdItems[other]["name"].text());
    }
}

TEST_CASE("no two items share a name, except money") {
    const Game game;
    std::set<std::string> names;
    for (const Key& item : gdItems.value().keys())
        if (const std::string name = gdItems[item]["name"].text(); name != "金币")
            CHECK_MESSAGE(names.insert(name).second, name);
}

TEST_CASE("legend equipment that the hunt's points buy can be put on") {
    constexpr int legends = 3;
    // The rows count from 1, and the row number is also what the request sends to say which piece
    // is bought. A new Game for each row restores the points and empties what the previous
    // purchase filled.
    for (std::size_t row = 1; row <= gdLegendExchange.value().size(); ++row) {
        const std::int64_t piece = gdLegendExchange[row]["sid"].num();
        CAPTURE(gdItems[piece]["name"].text());
        Game game;
        setProps({{attr_reborn, 1}, {attr_treasure_integral, 9000}});
        serve(functionRequest(FuncProp::get_treasurefashion, static_cast<std::int64_t>(row), 0, legends));
        const std::int64_t bought = Items::getItemIID(piece);
        // Without a bought item the rest of the test has nothing to put on, so it stops here. The
        // purchase was handed directly to serve; putting the piece on goes through a request,
        // which is why answers are switched on only now.
        REQUIRE(bought);
        game.host.answers = true;
        requestItemUse(bought);
        game.wait(1);
        CHECK(LegendSlot{1}.piece()->sid == piece);
    }
}

TEST_CASE("the material page names an item that the instance gives") {
    const Game game;
    for (const Value& row : gdMaterialData.value().list()) {
        // The row leads to the map through its event id. The map lists its rewards by item id but
        // the page holds a name, so each id is translated into a name before the comparison, and
        // one match is enough.
        const Value rewards = gdMaps[g_get_mapid_by_eventid(row["evtid"].num())]["crossreward"];
        if (!rewards[1]["sid"]) continue; // one list for each element
        CAPTURE(row["reward"].text());
        CHECK(std::ranges::any_of(rewards.list(), [&row](const Value& reward) {
            return gdItems[reward["sid"].num()]["name"] == row["reward"];
        }));
    }
}

TEST_CASE("recycling equipment announces experience and coins, but no essence") {
    Game game;
    game.reach("RecyclePanel");
    CHECK(shows(game, "RecyclePanel", "经验|"));
    CHECK_FALSE(shows(game, "RecyclePanel", "精华"));
}

TEST_CASE("every rune has a value, a picture and a set, and its lines cost something") {
    Game game;
    for (const Key& item : gdItems.value().keys()) {
        if (gdItems[item]["cate"] != ItemProp::ItemCate_Rune) continue;
        CAPTURE(gdItems[item]["name"].text());
        // Rune works on a placed item, not on a table row, so each rune of the table is placed
        // before its values are read.
        const Rune rune{placeItem({140, item.number()})};
        CHECK(rune.power() > 0);
        CHECK_FALSE(rune.row()["pic"].text().empty());
        CHECK(rune.set() > 0);
        // Only the first line of the rune's grade is looked up here.
        CHECK(gdRuneActivate[rune.gradeKey()][1]["reqItemCnt"].num() > 0);
    }
}

TEST_CASE("a ticket that a dialog asks for is sold in the mall that it opens") {
    for (const auto& [dialog, ticket] :
         {std::pair{"zhuanshengshendianPanel", 51035}, {"lingxiaotaPanel", 51044}}) {
        Game game;
        setProp(attr_reborn, 1);
        game.reach(dialog);
        play(game, dialog, "Button_go", 2);
        // The name comes from the item table, so the test still holds if the ticket is renamed
        // there.
        CHECK(shows(game, "ShopPanel", gdItems[ticket]["name"].text()));
    }
}

TEST_CASE("the temple guard takes players from level 50 on to the training ground") {
    for (const int level : {49, 50}) {
        Game game;
        game.host.answers = true;
        setLevel(level);
        game.host.goToNpc(11123);
        way::tap("前往练功场")(game.host);
        game.wait(0.5);
        // Comparing the two conditions covers both outcomes: at level 49 the role must not be on
        // map 1131, at level 50 it must be.
        CHECK((game.role.map == 1131) == (level == 50));
    }
}

TEST_CASE("a new role sees what the next cell of its bag costs, and its login counts as an activity") {
    Game game;
    way::in(Situation::NewRole)(game.host);
    // The cell asked for is the first one after those already open.
    CHECK(g_get_bag_unlock_total_time(openBagCells() + 1) == BagUnlock{6, 6 * 60});
    game.reach("ActiveDegreePanel");
    CHECK(game.text("ActiveDegreePanel", "AtlasLabel_num") == "5");
}

TEST_CASE("an achievement for a level or for rebirths can be claimed as soon as the role has them") {
    const auto stateOf = [](int achievement) { return stateOfStep(gdAchievementGift[achievement], 1); };
    Game game;
    way::in(Situation::NewRole)(game.host);
    setLevel(49);
    CHECK(stateOf(1) == AchievementStep::Unreached);
    setLevel(50);
    CHECK(stateOf(1) == AchievementStep::Claimable);
    setLevel(49); // by exchanging experience
    // The level has dropped from 50 to 49 again, so the state can't be worked out from the current
    // level alone: a step once reached has to stay claimable.
    CHECK(stateOf(1) == AchievementStep::Claimable);

    setProps({{attr_reborn, 2}, {attr_xiuwei_value, 1'000'000}});
    setLevel(200);
    CHECK(stateOf(2) == AchievementStep::Unreached);
    // Two rebirths and level 200 were not enough for this achievement; it becomes claimable
    // through the rebirth that this request carries out.
    serve(functionRequest(FuncProp::role_reborn));
    CHECK(stateOf(2) == AchievementStep::Claimable);
}

TEST_CASE("the merit board gives a role the quest that fits its level") {
    Game game;
    game.host.answers = true;
    way::in(Situation::NewRole)(game.host);
    setProp(attr_gold, 500);
    // The rounds build on each other. The quest that follows the first one is still 2001 although
    // the level has risen to 70 by then; only the one after it is 2003.
    for (const auto [level, quest] : {std::pair{55, 2001}, {70, 2001}, {70, 2003}}) {
        setLevel(level);
        game.reach("GongXunPanel");
        press(game, "GongXunPanel", "Button_Task");
        CHECK(g_get_quest_state(quest) == state_NotFinished);
        press(game, "GongXunPanel", "Button_OneKey");
        // The board is closed so that the next round opens it anew with the changed level.
        game.host.closeScreens();
    }
    setLevel(55);
    game.reach("GongXunPanel");
    press(game, "GongXunPanel", "Button_Task");
    // Back at level 55 the button must not accept the quest for the higher level, so it stays
    // available instead of becoming unfinished.
    CHECK(g_get_quest_state(2003) == state_Available);
}
