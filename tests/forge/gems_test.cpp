/*
 * Checks how gems move between the bag's stacks, the sockets of worn pieces and the refining
 * slots, mostly by counting them after each step. Both pages take gems from the same grid, where a
 * tap opens a tip whose button puts the gem in. A gem in a refining slot is already missing from
 * its stack's count, so leaving, sending and looting must each keep the total right.
 */
#include "forge.h"

#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/items/gems.h"
#include "logic/items/useritem_fun.h"
#include "logic/runtime/store.h"

namespace {

constexpr const char *inlay = "GemstonePanel", *refine = "GemstoneHCPanel";
constexpr int ruby = 41001, betterRuby = 41002; // the sample has 8 and 2

// Picks from the inlay page's grid even when the refining slots are the target. The tip's button
// decides how many go in: Button_SecondOffer fills the slots at once.
void putIn(Game& game, const char* gem, const char* offer = "Button_Offer") {
    pick(game, inlay, gem);
    acceptTip(game, offer);
}

} // namespace

TEST_CASE("tapping a socket inserts the best gem, and updates the summary and the set bonus") {
    Game game;
    game.reach(inlay);
    CHECK(wordsIn(game.widget<Widget>(inlay, "Label_com")) == "物理防御:4-10|准确:12|暴击:6|");
    // The cell is used without a check, so at least one such gem must still be in the grid.
    const auto improves = [&game](const char* gem) {
        return wordsIn(*gridCell(game, inlay, gem)).find("↑") != std::string::npos;
    };
    CHECK(improves("一级红玉"));
    play(game, inlay, "Button_stone1");
    CHECK_FALSE(improves("一级红玉"));
    CHECK(gdUserItem.at(gemPosition(1, 1))->sid == betterRuby);
    CHECK(shows(game, inlay, "生命上限:200|物理防御"));
    CHECK(game.widget<ProgressBar>(inlay, "ProgressBar_1").percent() == doctest::Approx(100.0 / 3));

    game.tap(inlay, "Button_suit");
    CHECK(shows(game, "GemStoneSuitAttribute", "全身宝石达到5级|(8/5)|生命上限:250|物理攻击:10-20|"));
    CHECK(shows(game, "GemStoneSuitAttribute", "全身宝石达到12级(8/12)|生命上限:600|"));
    game.tapOutside();

    game.tap(inlay, "Button_stone1");
    acceptTip(game);
    game.wait(0.4);
    CHECK(CommonFunc::getItemCount(betterRuby) == 2);
    CHECK(!shows(game, inlay, "生命上限"));
}

TEST_CASE("a socket and its piece are marked when a gem arrives that fits") {
    const auto prepare = [](Game& game) {
        // 99 is more than the sample holds, so none are left and the socket starts disabled.
        for (const int gem : {ruby, betterRuby}) game.take(gem, 99);
    };
    const auto giveGem = [](Game& game) { game.give(ruby); };
    checkFollows({{inlay, "Button_stone1", "disabled", giveGem, "usable"}}, prepare);
}

TEST_CASE("a second tap on a socket doesn't send the gem again while the first one is on its way") {
    Game game;
    game.reach(inlay);
    for (int tap = 0; tap < 2; ++tap) game.tap(inlay, "Button_stone1");
    CHECK(game.sent() == itemUse(bestBagGem(1)->iid, gemPosition(1, 1)));
}

TEST_CASE("a locked piece says what unlocks its sockets") {
    Game game;
    game.reach(inlay);
    game.tap(inlay, "Button_pos7");
    HeroData::setLevel(60);
    HeroData::setProp(EntityProp::attr_reborn, 1); // the socket looks open, but a tap still checks the level
    game.tap(inlay, "Button_pos2");
    CHECK(game.takeNotes() ==
          Texts{"开启条件:角色等级1转80级,主宰之路20关", "开启条件:角色等级65级,主宰之路0关"});
}

TEST_CASE("gems are bought with the core's number keyboard") {
    Game game;
    game.reach(inlay);
    game.tap(inlay, "Button_right1");
    game.tap(inlay, "Button_buy");
    CHECK(game.called("showNumberKeyBoard 1 20 10 41001"));
    game.host.answers = true;
    acceptTip(game, "Key_OK");
    game.wait(0.4);
    CHECK(CommonFunc::getItemCount(ruby) == 9);
}

TEST_CASE("three identical gems are refined by one request, and the answer empties the slots") {
    Game game;
    game.reach(refine);
    // The best gem is the 二级红玉, of which there are 2. One goes into a slot and comes back when the
    // lower gems replace it, so this stack must end at 2 again, while the lower ones go from 8 to
    // 5.
    const std::int64_t stack = bestBagGem(1)->iid;
    putIn(game, "二级红玉");
    for (int i = 0; i < 3; ++i) putIn(game, "一级红玉"); // these replace the gem of another kind
    CHECK(gdUserItem.byIid(stack)->count == 2);
    CHECK(CommonFunc::getItemCount(ruby) == 5);
    CHECK(game.text(refine, "AtlasLabel_713") == "50:");

    // Read before sending, which empties the slots. Three slots share this iid, and the two empty
    // ones are sent as 0.
    const std::int64_t iid = special_in_HC_left_pos_item_iid->front();
    game.tap(refine, "CheckBox_replace");
    game.host.answers = true;
    game.tap(refine, "Button_hc");
    game.tap(refine, "Button_hc");
    CHECK(
        game.sent() ==
        Message(Network::MsgUpgradeStoneRequest).int16(1).int64(iid).int64(iid).int64(iid).int64(0).int64(0));
    game.wait(0.4);
    CHECK(CommonFunc::getItemCount(ruby) == 5);
    CHECK(CommonFunc::getItemCount(betterRuby) == 3);
    CHECK(game.widget<Button>(refine, "Button_HC1").children().empty());
}

TEST_CASE("gems that were put in before the last answer stay in the refining slots") {
    Game game;
    game.reach(refine);
    for (int i = 0; i < 3; ++i) putIn(game, "一级红玉");
    game.tap(refine, "Button_hc");
    const Message request = game.sent();
    // Sending has freed the slots: the first three and these four wouldn't fit into five.
    for (int i = 0; i < 4; ++i) putIn(game, "一级红玉");
    game.tap(refine, "CheckBox_replace");
    serve(request);
    CHECK(game.text(refine, "AtlasLabel_713") == "75:");
    const int held = CommonFunc::getItemCount(ruby);
    game.tap(refine, "Button_hc");
    CHECK(game.sent().fields[0].value.num() == 1);
    // Sending puts the four back into the count until the server's answer takes them away.
    CHECK(CommonFunc::getItemCount(ruby) == held + 4);
}

TEST_CASE("a gem that is refined with a full bag comes by mail") {
    Game game;
    const ItemPtr gems = bestBagGem(2); // sapphires
    // Without a stack of the next better gem, the result can't join one and needs a cell of its
    // own.
    game.take(gems->sid + 1, 99);
    fillBag();
    Message request = Message(Network::MsgUpgradeStoneRequest).int16(0);
    for (int gem = 0; gem < 5; ++gem) request.int64(gems->iid);
    // Five of six are used, so the stack keeps its cell and the full bag has no room for the
    // result.
    g_set_user_item_count(gems->idx, 6);
    const std::size_t mails = gdvorlen::get_sub_size("mail", "maillist");
    serve(request);
    CHECK(gems->count == 1);
    CHECK(gdvorlen::get_sub_size("mail", "maillist") == mails + 1);
}

TEST_CASE(
    "a gem that is looted while others of its stack lie in the refining slots is added to all of them") {
    Game game;
    game.reach(refine);
    for (int i = 0; i < 3; ++i) putIn(game, "一级红玉");
    // With three of the eight in slots, 5 are counted. Two looted ones make 7, and the three that
    // return on leaving make 10.
    game.give(ruby);
    game.give(ruby);
    game.tap(inlay, "Button_xq");
    CHECK(CommonFunc::getItemCount(ruby) == 10);
}

TEST_CASE("unused gems return to their stack on every way out, unless the server has updated the stack") {
    for (const char* way : {"Button_xq", "Button_right1"})
        for (const bool counted : {false, true}) {
            Game game;
            game.reach(refine);
            putIn(game, "一级红玉", "Button_SecondOffer");
            CHECK(game.text(refine, "AtlasLabel_713") == "100:");
            CHECK(!game.isShown(refine, "CheckBox_replace"));
            putIn(game, "一级红玉");
            CHECK(game.takeNotes() == Texts{"插槽已满，无法投入宝石!"});
            // Stands for the server's own count after five of eight were put in. Returning the
            // five on top of it would give 8 again, so the way out must leave the 3 alone.
            if (counted)
                g_set_user_item_count(gdUserItem.byIid(special_in_HC_left_pos_item_iid->front())->idx, 3);
            game.tap(inlay, way);
            CHECK(CommonFunc::getItemCount(ruby) == (counted ? 3 : 8));
        }
}
