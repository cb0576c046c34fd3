/*
 * Drives the recycling screen from a filled bag to the server's answer, and checks the list, the
 * yield labels, the request and what remains afterwards. One helper fills the bag and opens the
 * screen, so a case starts with its list already made. The answer comes either from the sample
 * server, once it is switched on, or from finish(), which lets a case change the list between
 * request and answer. Today's count and the month card are shared state that the yield depends on,
 * so cases set them explicitly.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/sample/server.h"
#include "logic/items/bag_items.h"
#include "logic/items/recycling.h"
#include "logic/runtime/store.h"

namespace {

constexpr const char* panel = "RecyclePanel";
constexpr const char* response = "HandleMessageSpiderThorwItemResponse";
using Ids = std::vector<std::int64_t>;

// Gives sids rather than iids, so that a case can name the expected items in advance; equal items
// appear once per piece, in list order.
Ids listed() {
    Ids ids;
    for (const ItemPtr& item : RecycleList::items()) ids.push_back(item->sid);
    return ids;
}

// Opens the recycling screen with only these items in the bag, and adds the ordinary equipment to the list.
void recycleFrom(Game& game, const Ids& bag) {
    // Taking the full count of a stack uses it up, so nothing from the sample bag can get into the
    // list.
    for (const ItemPtr& item : bagItems()) takeFrom(*item, item->count);
    for (const std::int64_t sid : bag) game.give(sid);
    // A month card would raise the yield. A case that wants one must therefore set it after this
    // helper has run.
    HeroData::setProp(EntityProp::attr_months_card_type, 0);
    game.reach(panel);
}

} // namespace

TEST_CASE("adding everything spares better pieces, and recycling the rest shows the experience gained") {
    Game game;
    // A better sword, a mage's sword, a better ring and an equal one.
    recycleFrom(game, {101080, 101180, 106070, 106060});
    // Of the four, 101080 and 106070 are the better pieces and are spared; the sword of another
    // class and the equal ring go in.
    CHECK(listed() == Ids{101180, 106060});
    CHECK(game.text(panel, "Label_jy_num") == "42000");
    CHECK(game.text(panel, "Label_jb_num") == "8400");
    game.host.answers = true;
    // Built before the tap, because the iids can't be read from the list once the answer has
    // emptied it. The 2 is the number of iids that follow.
    const Message expected = Message(Network::MsgSpiderThorwItemRequest)
                                 .int16(2)
                                 .int64(RecycleList::at(1)->iid)
                                 .int64(RecycleList::at(2)->iid)
                                 .int16(0)
                                 .int16(0);
    game.tap(panel, "Button_Reward");
    game.tap(panel, "Button_Reward");
    CHECK(game.sent() == expected);
    CHECK_FALSE(game.isOpen("RecycleEffectPanel"));
    // The gain isn't shown at once: the effect is open 1.4 seconds after the taps and gone 1.5
    // seconds later.
    game.wait(1.4);
    CHECK(bagItems().size() == 2);
    CHECK(game.text("RecycleEffectPanel", "roll_number") == "42000");
    CHECK(game.text(panel, "Label_RecycleNum") == "今日已回收:42000(之后获得100%收益)");
    CHECK_FALSE(game.widget<Button>(panel, "Button_Reward").isTouchable());
    game.wait(1.5);
    CHECK_FALSE(game.isOpen("RecycleEffectPanel"));
}

TEST_CASE("a refused recycling shows no gain") {
    Game game;
    recycleFrom(game, {106060});
    game.tap(panel, "Button_Reward");
    finish(response, Error::NotEnoughItem);
    // The list is emptied by a refusal too, not just by a success.
    CHECK(listed().empty());
    CHECK_FALSE(game.isOpen("RecycleEffectPanel"));
}

TEST_CASE("an item that was put in before the last answer stays in the recycling list") {
    Game game;
    recycleFrom(game, {106060, 101080});
    REQUIRE(listed() == Ids{106060});
    for (const int result : {int(Error::NotEnoughItem), int(Error::Success)}) {
        game.tap(panel, "Button_Reward");
        // In the first round the late item is the sword that was spared and still lies in the bag;
        // in the second it is new, given after the request went out.
        const ItemPtr next = result == Error::Success ? game.give(102040) : bagItems().back();
        // Puts the item in while the request is unanswered, so the answer must clear what was sent
        // and not the whole list.
        msgChange("MsgItemUpdPositionNotifyThrow", next->idx);
        finish(response, result);
        CHECK(listed() == Ids{next->sid});
        CHECK(game.widget<Button>(panel, "Button_Reward").isTouchable());
    }
}

TEST_CASE("the recycling yield falls with the amount recycled today, and the month card raises it") {
    Game game;
    const Rows cards("gdPrivilege", "[9] = { backequip = 0.1 }");
    HeroData::setProp(EntityProp::attr_months_card_type, 9);
    // Pairs of today's amount and the yield of 100, on both sides of each step. The card
    // multiplies the rate by 1.1 and fractions are dropped: at 600,000,000 the rate is 35%, and
    // 38.5 becomes 38.
    constexpr int cases[][2] = {{300'000'000, 110}, {300'000'001, 66}, {600'000'000, 38}, {600'000'001, 5}};
    for (const auto& [today, gained] : cases) {
        setCounter({EID::hs_jyxz}, today);
        CHECK(recycleYield().of(100) == gained);
    }
}

TEST_CASE("the open recycling screen follows today's count and the month card") {
    Game game;
    const Rows cards("gdPrivilege", "[9] = { backequip = 0.2 }");
    // With 100 experience for the item, the label shows the rate itself.
    const Rows items("gdItems", "[7] = { cate = 1, type = 1, recycle_exp = 100 }");
    recycleFrom(game, {7});
    setCounter({EID::hs_jyxz}, 500'000'000);
    CHECK(game.text(panel, "Label_RecycleNum") == "今日已回收:500000000(之后获得35%收益)");
    CHECK(game.text(panel, "Label_jy_num") == "35");
    // The card is set while the screen is open, and the label must follow: 35 * 1.2 = 42.
    setProp(EntityProp::attr_months_card_type, 9);
    CHECK(game.text(panel, "Label_jy_num") == "42");
}

TEST_CASE("recycling asks first when it would give no experience, but not for ores") {
    Game game;
    const Rows items("gdItems", "[7] = { cate = 1, type = 1, recycle_exp = 15 }");
    // Beyond 600,000,000 so little is left of 15 experience that it rounds down to 0, which is
    // what triggers the question.
    setCounter({EID::hs_jyxz}, 700'000'000);
    recycleFrom(game, {7});
    game.tap(panel, "Button_Reward");
    CHECK(game.isOpen("FloatPanel"));
    CHECK(game.allSent().empty());
    // Closes the question without agreeing, so nothing has been sent when the ores go in.
    game.host.screen("FloatPanel")->close();
    game.give(51003, 20);
    game.tap(panel, "Button_Throw1_0");
    CHECK(game.text(panel, "Label_jb_num") == "2000");
    CHECK_FALSE(game.isShown(panel, "Label_jy"));
    game.tap(panel, "Button_Reward");
    // Three counts and a single iid make four fields; a second item would add a fifth.
    CHECK(game.sent().fields.size() == 4);
    finish(response);
    CHECK_FALSE(game.isOpen("RecycleEffectPanel"));
}

TEST_CASE("items leave the recycling list by a double tap, their tip or with the bag; others fill gaps") {
    Game game;
    recycleFrom(game, {102040, 103060, 107040, 106060});
    const ItemPtr helmet = RecycleList::at(1);
    game.tap(panel, "Image_Item_1");
    game.tap(panel, "Image_Item_1");
    game.tap(panel, "Image_Item_2");
    // The tip of the single tap needs this moment to appear before its button can be found.
    game.wait(0.3);
    game.tap(*game.host.tips.seek("Button_Offer"));
    CHECK(listed() == Ids{107040, 106060});
    msgChange("MsgItemUpdPositionNotifyThrow", helmet->idx);
    // The helmet comes back in front, since removed items leave gaps in the list and a new one
    // takes the first gap.
    CHECK(listed() == Ids{102040, 107040, 106060});

    game.take(107040);
    game.give(101080); // takes over the free slot in the item store
    // The sword must not show up in place of the item whose store slot it took.
    CHECK(listed() == Ids{102040, 106060});
    game.wait(0.1);
    CHECK(game.widget<Widget>(panel, "Image_Item_3").children().empty());
    game.host.closeScreens();
    CHECK(listed().empty());
}

TEST_CASE("tapping an item in the grid adds it to the recycling list") {
    Game game;
    game.reach("RecycleBagPanel");
    const Node& grid = *game.widget<Panel>("RecycleBagPanel", "Panel_Grid").children().at(0);
    // Heights count from the bottom, so this point is 40 below the top edge, in the first cell.
    game.host.stage.tap(grid.toWorld({40, grid.size().h - 40}));
    game.wait(0.3);
    CHECK(listed() == Ids{101080});
}

TEST_CASE("reborn equipment can be recycled from the third day on, up to the list's last slot") {
    for (const int beyond : {0, 1}) {
        Game game;
        const Rows items("gdItems", "[7] = { cate = 1, type = 1, recycle_exp = 15, rebornlvl = 1 }");
        // Exactly two days after the start the button is still hidden; one second more and the
        // third day has begun.
        gdvorlen::set_data("activity", "world_begin_time", CommonFunc::getWorldTime() - 2 * 86400 - beyond);
        // One piece more than the list has slots for.
        for (int i = 0; i < 26; ++i) game.give(7);
        game.open(panel);
        REQUIRE(game.isShown(panel, "Button_Throw2_0") == bool(beyond));
        if (!beyond) continue;
        game.tap(panel, "Button_Throw2_0");
        // Round brackets make 25 copies of 7; braces would make a list of the two numbers.
        CHECK(listed() == Ids(25, 7));
    }
}
