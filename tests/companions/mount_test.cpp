/*
 * Drives the mount's windows in a simulated game as a player would, and compares labels, widget
 * states and sent requests with expected values. Each case creates its own Game, sets role
 * properties where it needs them, and opens a window with reach before it taps. Properties set
 * before reach test how the window opens, and those set later test how it follows a change.
 * Reading the sent requests also removes them, so a later check sees just what came after.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/companions/mount.h"
#include "logic/role/hero_data.h"
#include "play.h"

using namespace EntityProp;

namespace {

constexpr const char *hub = "HorsePanel", *equip = "HorseEquipPanel", *looks = "HorseMagicPanel";

// At grade 2 a mount whose slots aren't full gets a note instead of sending a request, so cases
// about a refusal start from full slots. Three stars are full.
void fillSlots() { setProps({{attr_horse_equip1_star, 3}, {attr_horse_equip2_star, 3}}); }
// Counts direct children of whatever kind, so it suits labels that have none until an effect is
// added.
std::size_t effectsOn(Game& game, const char* screen, const char* widget) {
    return game.widget<Widget>(screen, widget).children().size();
}

} // namespace

TEST_CASE("a forged slot shows its stars, also if another slot was chosen before the answer") {
    Game game;
    game.reach(hub);
    play(game, equip, "Button_Forging");
    // From here the forging request stays unanswered until serve is called, which leaves time to
    // choose the other slot.
    game.host.answers = false;
    game.allSent();
    game.tap(equip, "Button_Forging");
    game.tap(equip, "Button_LifeMagic");
    // The answer belongs to the first slot although the second is chosen now. The first forging
    // took the slot to 20/30, so this one completes a star.
    serve(game.sent());
    CHECK(game.text(equip, "Label_Attack") == "2/3");
}

TEST_CASE("iron fills the mount's slots, and the mount can advance when all are full") {
    Game game;
    game.reach(hub);
    // 20 from the star, the rest from the looks 1, 2, 34 and 37.
    CHECK(game.text(hub, "Label_CurAttr1") == "+160");
    // The slot is full, so this is the next grade with one star and its look.
    CHECK(game.text(hub, "Label_NextAttr3") == "+123");
    CHECK(game.text(hub, "Label_Magic_0") == "下一阶");
    // The slots aren't full yet, so the tap ends in a note and no request.
    play(game, equip, "Button_Upgrade");
    CHECK(game.allSent().empty());
    CHECK(game.takeNotes().size() == 1);

    play(game, equip, "Button_Forging");
    CHECK(game.text(equip, "Label_Exp") == "20/30");
    play(game, equip, "Button_Forging");
    CHECK(game.text(equip, "Label_Attack") == "2/3");
    // The new star adds 5 to the 160 above.
    CHECK(game.text(hub, "Label_CurAttr1") == "+165");
    game.tap(equip, "Button_ForgingAKey");
    confirm(game);
    CHECK(game.text(equip, "Label_Exp") == "MAX/MAX");
    play(game, equip, "Button_LifeMagic");
    CHECK(game.widget<Label>(hub, "Label_Cur2").colour() == Colour{255, 195, 76});
    game.tap(equip, "Button_ForgingAKey");
    confirm(game);
    CHECK(game.text(equip, "Label_ItemCount") == "20");

    game.tap(equip, "Button_Upgrade");
    confirm(game);
    CHECK(game.text(hub, "Label_Name") == "踏雪");
    CHECK(game.text(hub, "Label_Level") == "三阶");
    CHECK(game.widget<Image>(hub, "Image_Horse").picture().ends_with("zb_003.png"));
    CHECK(effectsOn(game, hub, "Label_Cur4") == 3);
    CHECK(game.text(equip, "Label_PointCount") == "60");
    CHECK_FALSE(game.widget<Button>(equip, "Button_Upgrade").isBright());
    game.tap("MenuFrame", "Button_CloseFrame");
    CHECK_FALSE(game.isOpen(hub));
}

TEST_CASE("a grade that can't exist doesn't freeze the mount's window") {
    Game game;
    // The largest 32-bit int, so the grade after it doesn't fit in the type.
    setProp(attr_horse_level, 2'147'483'647);
    game.reach(hub);
    CHECK(game.text(hub, "Label_NextAttr4") == "MAX");
}

TEST_CASE("the mount can try to advance again after a refusal") {
    Game game;
    fillSlots();
    setProp(attr_horse_exp, 0);
    game.reach(hub);
    game.tap(equip, "Button_Upgrade");
    confirm(game);
    CHECK(game.takeNotes() == std::vector<std::string>{"坐骑进阶点数不足"});
    CHECK(effectsOn(game, hub, "Label_Cur1") == 0);
    CHECK(game.widget<Button>(equip, "Button_Attack").childByTag(1));
    // The window is still open. With enough points the same button has to work, so a refusal may
    // not leave it blocked.
    setProp(attr_horse_exp, 200);
    game.tap(equip, "Button_Upgrade");
    confirm(game);
    CHECK(mountGrade() == 3);
}

TEST_CASE("a refused advance isn't celebrated, even if the mount's grade has changed before") {
    Game game;
    fillSlots();
    setProp(attr_horse_exp, 0);
    setProp(attr_horse_level, 1);
    game.reach(hub);
    // The grade rises from 1 to 2 before the player asks for anything. If the window compared the
    // grade with the one it opened with, the refusal below would look like an advance.
    setProp(attr_horse_level, 2);
    msgChange("HandleHorseUpgrade");
    game.tap(equip, "Button_Upgrade");
    confirm(game);
    CHECK(wasTold(game, "坐骑进阶点数不足"));
    CHECK(effectsOn(game, hub, "Label_Cur1") == 0);
    CHECK(game.widget<Button>(equip, "Button_Upgrade").isBright());
}

TEST_CASE("the iron needed to fill a star is rounded up, and ingots replace it only when that is ticked") {
    Game game;
    game.reach(hub);
    // A star takes 30 experience and one iron gives 10. From 10, 20 are needed, so 2 iron. From
    // 15, 15 are needed, rounded up to 2. From 30 nothing is needed, but the request still asks
    // for 1.
    for (const auto& [exp, count] : {std::pair{10, 2}, {15, 2}, {30, 1}}) {
        game.tap(equip, "Button_ForgingAKey");
        setProp(attr_horse_equip1_exp, exp); // while the question is open
        // The count is worked out on confirmation, so it follows the property set a moment ago and
        // not the value from when the question opened.
        way::tap("确定")(game.host);
        game.wait(0.3);
        CHECK(game.sent() == Message(Network::MsgHorseEquipQiangHuaReq).int32(1).int32(count).int32(0));
        msgChange("HandleHorseEquipQiangHuaAck");
    }
    game.take(blackIron, 30);
    game.tap(equip, "Button_Forging");
    CHECK(game.allSent().empty());
    game.tap(equip, "CheckBox_isUseGold");
    game.tap(equip, "Button_Forging");
    CHECK(game.sent() == Message(Network::MsgHorseEquipQiangHuaReq).int32(1).int32(1).int32(1));
    msgChange("HandleHorseEquipQiangHuaAck");
    // 19 ingots don't pay for the missing iron, so a window opens in place of a request.
    setProp(attr_gold, 19);
    game.tap(equip, "Button_Forging");
    CHECK(game.allSent().empty());
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("a new mount look raises the attributes that are shown") {
    // Bits 2 and 5 fit the looks 34 and 37 that the player has already, counted from 32, so bit 3
    // is the new one. It adds 50 in both windows.
    const auto getLook = [](Game&) { setProp(attr_horse_huanhua_model_lib_2, 0b101100); };
    checkFollows({{hub, "Label_CurAttr1", "+160", getLook, "+210"},
                  {"HorseAttributePanel", "Label_CurrentValue1", "140", getLook, "190"}});
}

TEST_CASE("the mount's shop button leads to where iron is sold") {
    Game game;
    game.reach(hub);
    play(game, equip, "Button_GoShop");
    game.wait(2);
    CHECK_FALSE(game.host.tips.children().empty());
    game.open("BagMainPanel");
    game.use(game.give(30482)); // the pack that is sold there
    game.wait(1);
    CHECK(CommonFunc::getItemCount(blackIron) == 31);
}

TEST_CASE("at the mount's top grade, only slots that aren't full show a next value") {
    Game game;
    setProp(attr_horse_level, 8);
    game.reach(hub);
    CHECK(game.text(hub, "Label_NextAttr1") != "MAX");
    CHECK(game.text(hub, "Label_NextAttr3") == "MAX");
    CHECK(game.text(hub, "Label_NextAttr4") == "MAX");
    // Unlike at grade 2, the request goes out at once, without a question and although a slot
    // isn't full.
    game.tap(equip, "Button_Upgrade");
    CHECK(game.sent() == Message(Network::MsgHorseJinJieReq).int32(1));
}

TEST_CASE("unlocked mount looks can be worn and add to the bonus, and the others show a tip") {
    Game game;
    game.reach(looks);
    play(game, looks, "look2"); // the look that is worn already
    play(game, looks, "look3");
    CHECK(game.allSent().empty());
    CHECK(game.text(hub, "Label_Name") == "踏雪");
    CHECK_FALSE(static_cast<Widget*>(game.widget<Widget>(looks, "look3").seek("Image_icon"))->isGrey());
    way::tap("wingPanelItemName")(game.host);
    CHECK(game.text("HorseShowAttributePanel", "Label_CurrentValue3") == "150");
    game.tap("HorseShowAttributePanel", "Button_Close");

    play(game, looks, "Button_Rare");
    play(game, looks, "look1");
    CHECK(game.allSent().empty());
    // Row names count within the tab, so look5 under Button_Rare is look 37.
    play(game, looks, "look5");
    CHECK(HeroData::getProp(attr_horse_huanhua_model) == 37);
    CHECK(game.widget<Widget>(looks, "look5").seek("wingPanelHuanHua")->isVisible());

    auto& list = game.widget<TableView>(looks, "TableView_Looks");
    game.tap(looks, "Button_Common");
    list.scrollTo(list.range());
    const Point seen = list.offset();
    // At offset 0 the next check would also pass for a list that jumps to the top.
    REQUIRE(seen.y > 0);
    msgChange("HandleHorseHuanHuaAck");
    CHECK(list.offset() == seen);
    game.tap(looks, "Button_Rare");
    CHECK(list.offset().y == 0);

    play(game, hub, "Button_PlusAttribute");
    CHECK(game.text("HorseAttributePanel", "Label_CurrentValue1") == "140");
    // The button toggles: the first tap opened the attributes, and this one brings the looks back.
    play(game, hub, "Button_PlusAttribute");
    CHECK(game.isOpen(looks));
    CHECK(game.text(hub, "Label_Name") == "冰狼");
    play(game, hub, "Button_Magic");
    CHECK(game.isOpen(equip));
}
