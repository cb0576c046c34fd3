/*
 * Plays the pages that combine, merge, exchange and bless items, and checks both what the player
 * sees and which requests go out. A test usually reaches a page in a fresh Game, puts items in
 * through the grid or an ItemThrow event, and taps a button. The answer comes from the sample
 * server through play, host.answers or serve, or as a chosen result through finish or refuse.
 * Holding a request back and serving it later lets a test change the page between the two. The
 * iids in sharedState tell which pieces lie in the slots.
 */
#include "forge.h"

#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/items/merge_lists.h"
#include "logic/state/shared_state.h"
#include "screens/parts/needs.h"

using CommonFunc::getItemCount;

namespace {

constexpr const char *goods = "HeChengGoodsPanel", *holy = "HolyEquipmentPanel", *stove = "StovePanel";

// The whole text of a row has to match: wordsIn ends each text with "|", so 技能书 doesn't hit the
// row 高级技能书. The first match is tapped and ends the search; without one the test fails here
// instead of at a later check.
void tapEntry(Game& game, const char* screen, const std::string& word) {
    for (const NodePtr& row : game.widget<ListView>(screen, "ScrollView_type").items())
        if (wordsIn(*row) == word + "|") return game.tap(*row);
    FAIL(word << " is not listed");
}

// Cards count from 0 in the order of the grid's children. The cast isn't checked at run time, so
// the card must exist and its Button_33 must really be a Button.
Button& cardButton(Game& game, const char* screen, const char* grid, std::size_t card) {
    return static_cast<Button&>(
        *game.widget<ScrollView>(screen, grid).inner().children().at(card)->seek("Button_33"));
}

} // namespace

TEST_CASE("three identical pieces are combined into the next better one") {
    constexpr const char* page = "CombinationPanel";
    Game game;
    game.reach(page);
    pick(game, page, "赤铜护腕");
    CHECK(game.text(page, "Label_gold") == "20000");
    CHECK(game.text(page, "Label_level") == "70级");
    // Kept now, because a finished combination resets the shared iid to 0.
    const std::int64_t picked = sharedState->special_in_mid_pos_item_iid;

    game.tap(page, "Button_equip_comb");
    finish("MsgItemOperationNotify", Error::NotEnoughItem, picked + 1); // answers for another item
    game.tap(page, "Button_equip_comb");
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestUpgrade).int64(picked).int16(0).int16(1));
    // This refusal names the right piece, so it ends the wait. The piece stays in its slot, and
    // the same button can send again.
    finish("MsgItemOperationNotify", Error::NotEnoughMoney, picked);
    play(game, page, "Button_equip_comb");
    // The picked piece keeps its iid and changes its sid, while the other copies are used up.
    CHECK(gdUserItem.byIid(picked)->sid == 105070);
    CHECK(getItemCount(105060) == 0);
    CHECK(game.text(page, "Label_level") == "角色等级");
    CHECK(sharedState->special_in_mid_pos_item_iid == 0);
}

TEST_CASE("combining two copies of a piece upgrades the worn one, and the missing third is grey") {
    constexpr const char* page = "CombinationPanel1";
    Game game;
    game.reach(page);
    // One copy lies in the bag and the other is worn. The page counts both, which fills two slots
    // and leaves the third grey.
    const ItemPtr inBag = gdUserItem.at(52), worn = gdUserItem.at(ItemPosition::ItemPosition_Equip_Ring_Two);
    g_dispatcherEvent("ui_change", "ItemThrow", "", {inBag->idx});
    CHECK(!game.widget<Widget>(page, "Image_item2").isGrey());
    CHECK(game.widget<Widget>(page, "Image_item3").isGrey());
    CHECK(sharedState->special_in_mid_pos_item_iid == inBag->iid);
    game.tap(page, "Button_equip_comb");
    const Message request = game.sent();
    // The bag copy was put in, but the request names the worn one, so the worn piece is the one
    // that lives on as 106070.
    CHECK(request.fields[0].value.num() == worn->iid);

    // The third copy arrives after the request was made but before serve, which needs it. Its sid
    // must be read now, since serve changes worn->sid.
    game.give(worn->sid);
    const auto attack = [&game] { return game.role.combat[Combat::prop_PATK_Max]; };
    // Looks the sid up at each call, so it gives the old piece's maximum before serve and the new
    // one's after it.
    const auto ofPiece = [&worn] { return gdItems[worn->sid]["attr"][1]["max"].num(); };
    const std::int64_t others = attack() - ofPiece();
    serve(request);
    CHECK(worn->sid == 106070);
    CHECK(attack() == others + ofPiece());
}

TEST_CASE("combining and forging don't wait for each other, and a changed piece ends the wait") {
    constexpr const char *combining = "CombinationPanel1", *forging = "zhuzaopanel";
    Game game;
    game.reach(forging);
    // The result is the number of messages sent since the last allSent: 1 if the tap got through,
    // 0 if it was held back.
    const auto forge = [&game](std::int64_t piece) {
        g_dispatcherEvent("ui_change", "ZhuHunEquipPutIn", "", {copiesOf(piece)[0]->idx});
        game.tap(forging, "Button_qh_0");
        return game.allSent().size();
    };
    // The index refers to the copies as they are now, sorted by position, so the same index can
    // mean another piece after a change.
    const auto combine = [&game](int copy) {
        throwIn(copiesOf(105060)[copy]);
        game.tap(combining, "Button_equip_comb");
        return game.allSent().size();
    };
    CHECK(forge(194102) == 1);
    game.reach(combining);
    CHECK(combine(0) == 1);
    // The first combination has no answer yet, so not even another copy can be sent.
    CHECK(combine(1) == 0);
    game.reach(forging);
    CHECK(forge(194103) == 1);

    game.reach(combining);
    // No answer is delivered here: the change of the awaited piece alone must end the wait. Index
    // 0 below then means the piece that was at index 1.
    turnItemInto(*copiesOf(105060)[0], 105070, Opcode::Op_Item_Upgrade);
    CHECK(combine(0) == 1);
}

TEST_CASE("the next piece is shown with the copies that the last composition has left") {
    constexpr const char* page = "CombinationPanel";
    Game game;
    game.reach(page);
    while (copiesOf(105060).size() < 5) game.give(105060);
    // Of five copies, the last is put in and becomes the next piece, and two more are used up from
    // the end. The first two remain, so after the answer the second slot is filled and the third
    // is grey.
    const std::vector<ItemPtr> copies = copiesOf(105060);
    throwIn(copies.back());
    game.tap(page, "Button_equip_comb");
    throwIn(copies.front());
    // The answer is still to come, so the copies it will use up are counted too.
    CHECK_FALSE(game.widget<Widget>(page, "Image_item3").isGrey());
    serve(game.sent());
    CHECK_FALSE(game.widget<Widget>(page, "Image_item2").isGrey());
    CHECK(game.widget<Widget>(page, "Image_item3").isGrey());
}

TEST_CASE("the preview of the next two holy pieces outlasts the answer for the last ones") {
    Game game;
    game.reach(holy);
    while (copiesOf(191002).size() < 4) game.give(191002);
    const std::vector<ItemPtr> blades = copiesOf(191002);
    for (const int blade : {0, 1}) throwIn(blades[blade]);
    game.tap(holy, "Button_equip_comb");
    // Taking both blades out frees the slots while their request is still on its way.
    for (const char* slot : {"Image_item1", "Image_item2"}) {
        game.tap(holy, slot);
        acceptTip(game);
    }
    for (const int blade : {2, 3}) throwIn(blades[blade]);
    // Answers for blades 0 and 1. It must not clear the slots, which hold blades 2 and 3 by now.
    serve(game.sent());
    game.tap(holy, "Image_item_bg");
    CHECK(game.called("showItemTipsBySidSoul 191003 0 0 0 0"));
}

TEST_CASE("two holy pieces are combined into one, and the preview keeps the levels of both") {
    constexpr const char* blade = "神圣二转战刀";
    Game game;
    game.reach(holy);
    game.tap(holy, "Button_equip_comb");
    CHECK(game.takeNotes() == Texts{"请放入装备"});
    pick(game, holy, blade);
    // The first blade's record is replaced while it lies in its slot. The luck is then set on the
    // record that its iid finds, so the 4 in the preview shows that the page reads the current
    // record.
    relistItems();
    setItemValue(*gdUserItem.byIid(sharedState->special_in_left_pos_item_iid), ItemProp::Item_Lucky, 4);
    pick(game, holy, blade);
    CHECK(!gridCell(game, holy, blade));
    CHECK(game.text(holy, "Label_level") == "角色1转");

    game.tap(holy, "Image_item2");
    acceptTip(game);
    pick(game, holy, blade); // it is back in the grid at once
    game.tap(holy, "Image_item_bg");
    CHECK(game.called("showItemTipsBySidSoul 191003 0 0 4 0"));
    game.tapOutside();

    play(game, holy, "Button_equip_comb");
    CHECK(wasTold(game, "你的转生等级不够!"));
    setProp(EntityProp::attr_reborn, 1);
    // The refusal has emptied the slots: both picks need a blade in the grid, which had none while
    // the two were in their slots.
    pick(game, holy, blade);
    pick(game, holy, blade);
    play(game, holy, "Button_equip_comb");
    CHECK(getItemCount(191003) == 1);
    CHECK(getItemCount(191002) == 0);
}

TEST_CASE("a worn holy piece that becomes the next one is taken off, because that asks for more rebirths") {
    constexpr int weapon = ItemPosition::ItemPosition_Equip_Weapon;
    Game game;
    // Two rebirths are enough to wear 191002, as the REQUIRE confirms, but not to wear 191003.
    setProp(EntityProp::attr_reborn, 2);
    const ItemPtr worn = game.give(191002), other = game.give(191002);
    serve(itemUse(worn->iid));
    REQUIRE(worn->position == weapon);
    fillBag(); // the other piece makes room for it
    serve(functionRequest(FuncProp::holyequip_compose, worn->iid, other->iid));
    CHECK(worn->sid == 191003);
    CHECK(bagCells.contains(worn->position));
    CHECK_FALSE(gdUserItem.at(weapon));
}

TEST_CASE("using a fragment opens its recipes, and a recipe can be tried again after a refusal") {
    Game game;
    game.host.answers = true;
    game.give(51049, 44);
    way::use(51049)(game.host);
    game.wait(1);
    // From here the request stays unanswered, so that the disabled button can be checked.
    game.host.answers = false;
    CHECK(wordsIn(game.widget<ListView>(goods, "ScrollView_type")) ==
          "神器碎片|技能书|幻武|材料|时装|时限时装|永久时装|");
    CHECK(shows(game, goods, "金鳞袍|"));
    CHECK(!shows(game, goods, "金鳞裳"));
    CHECK(!cardButton(game, goods, "ScrollView_JN", 1).isTouchable());

    // Drops what was sent while the page opened, so that sent() sees the merge alone.
    game.allSent();
    game.tap(cardButton(game, goods, "ScrollView_JN", 0));
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestMerge).int32(195011).int16(0).int16(0));
    CHECK(!cardButton(game, goods, "ScrollView_JN", 0).isTouchable());
    finish("MsgItemOperationNotify", Error::Item_Player_BagisFull);
    game.host.answers = true;
    game.tap(cardButton(game, goods, "ScrollView_JN", 0));
    game.wait(0.4);
    CHECK(getItemCount(195011) == 1);
    CHECK(shows(game, goods, "25/20"));

    game.tap("HeChengDaShiPanel", "Button_close");
    CHECK(!game.isOpen("NpcMainPanel"));
    // A sum of 0 means that both are 0, as long as neither is negative.
    CHECK(sharedState->g_dTeleportToNpcData + sharedState->g_dOpenHeChengPanelTag == 0);
}

TEST_CASE("fragments, books and materials are combined, and the page shows how many the player has") {
    Game game;
    game.reach(goods);
    CHECK(shows(game, goods, "古籍残页:10(拥有:30)"));
    tapEntry(game, goods, "高级技能书");
    game.give(30501);
    CHECK(shows(game, goods, "燃焰剑法|3/3|"));

    tapEntry(game, goods, "材料");
    game.tap(cardButton(game, goods, "ScrollView_JN", 1));
    CHECK(game.sent() == functionRequest(FuncProp::material_merge, 51031, 1));
    game.refuse(FuncProp::material_merge, Error::Item_Player_BagisFull);
    CHECK(cardButton(game, goods, "ScrollView_JN", 1).isTouchable());

    tapEntry(game, goods, "神器碎片");
    game.takeNotes();
    game.tap(goods, "Button_HC");
    CHECK(game.takeNotes() == Texts{"请输入合成个数！"});
    // Each new fragment costs 4, so ten allow 10 / 4 = 2. The count ends at 2 in spite of the
    // typed 5 and the plus: 2 * 4 = 8 are shown as needed, and 10 - 8 = 2 remain afterwards.
    game.widget<TextField>(goods, "Label_count").type("5");
    game.tap(goods, "Button_plus");
    CHECK(shows(game, goods, "初级神器碎片:8(拥有:10)"));
    play(game, goods, "Button_HC");
    CHECK(getItemCount(51039) == 2);
    CHECK(shows(game, goods, "初级神器碎片:0(拥有:2)"));
}

TEST_CASE(
    "the number of fragments to make is kept until its own answer, and the held ones are counted live") {
    Game game;
    game.reach(goods);
    tapEntry(game, goods, "神器碎片");
    game.give(51039, 9);
    game.tap(goods, "Button_plus");
    game.tap(goods, "Button_HC");
    const Message request = game.sent();
    tapEntry(game, goods, "高级神器碎片");
    game.widget<TextField>(goods, "Label_count").type("2");
    // Makes one more of the nine, hence 10. The typed 2 belongs to the other recipe and must
    // survive this answer, so 2 * 4 = 8 are needed.
    serve(request);
    game.wait(0.1);
    CHECK(shows(game, goods, "中级神器碎片:8(拥有:10)"));
    // Seven are enough for 7 / 4 = 1, so the count drops from 2 to 1 and the need to 4.
    game.take(51039, 3);
    game.wait(0.1);
    CHECK(shows(game, goods, "中级神器碎片:4(拥有:7)"));
    CHECK(game.widget<TextField>(goods, "Label_count").text() == "1");
    game.take(51039, 4);
    game.wait(0.1);
    CHECK(game.widget<Label>(goods, "Label_23").colour() == needColour(3, 4));
}

TEST_CASE("dominator equipment is made and split, and a refused jasper exchange is reported") {
    constexpr const char *dominator = "HeChengPassEquipPanel", *jasper = "HeChengBiyuEquipPanel";
    Game game;
    game.reach(dominator);
    game.host.answers = true;
    game.tap(cardButton(game, dominator, "ScrollView_Right", 2));
    game.wait(0.4);
    tapEntry(game, dominator, "主宰装备分解");
    game.allSent();
    // Index 2 is the third card, which the request calls 3.
    game.tap(cardButton(game, dominator, "ScrollView_Right", 2));
    CHECK(game.sent() == functionRequest(FuncProp::equipment_conversion, 3, Opcode::Op_EuipmentToBrick));
    game.wait(0.4);
    CHECK(getItemCount(190001) == 30);

    game.tap("HeChengDaShiPanel", "Button_Field5");
    game.takeNotes();
    game.refuse(FuncProp::equipjasper_conversion, Error::NotEnoughItem);
    CHECK(std::ranges::count(game.takeNotes(), "兑换的材料不足") == 1);
    CHECK(shows(game, jasper, "碧玉战刀"));
}

TEST_CASE("a blessing uses one oil, and asks first from luck 6 on") {
    Game game;
    game.reach(stove);
    play(game, stove, "Button_RoleLucky");
    CHECK(game.text(stove, "Label_RoleLucky") == "4");
    CHECK(game.text(stove, "Label_ZhuFuCnt") == "2");

    game.allSent();
    setItemValue(*gdUserItem.at(ItemProp::Hero_Equip_pos_Weapon), ItemProp::Item_Lucky, 6);
    // Cancelling comes first: the empty allSent in the second round then also shows that it sent
    // nothing, and that the button asks again.
    for (const char* answer : {"取消", "祝福"}) {
        game.tap(stove, "Button_HeroLucky");
        REQUIRE(game.isOpen("FloatPanel"));
        game.wait(0.4);
        CHECK(game.allSent().empty());
        way::tap(answer)(game.host);
        game.wait(0.4);
    }
    CHECK(game.sent() == functionRequest(FuncProp::bless_weapon, 2));
}

TEST_CASE("the stove's menus lead to the right recipes and back") {
    Game game;
    game.give(190002, 10);
    game.reach(stove);
    // Seeks inside one panel because the names recur: Button_Merge1 is in Panel_Main and
    // Panel_Second, Button_Return in Panel_Second and Panel_Third.
    const auto tapIn = [&](const char* panel, const char* button) {
        game.tap(*game.widget<Widget>(stove, panel).seek(button));
    };
    tapIn("Panel_Main", "Button_Merge1");
    CHECK(game.takeNotes() == Texts{"该功能暂未开放，敬请期待!"});
    tapIn("Panel_Main", "Button_Merge4");
    tapIn("Panel_Second", "Button_Merge11");
    CHECK(shows(game, stove, "[法师] 神圣-8转装备"));
    tapIn("Panel_Third", "Button_Return");
    tapIn("Panel_Second", "Button_Return");
    tapIn("Panel_Main", "Button_Merge3");
    tapIn("Panel_Second", "Button_Merge1");
    play(game, stove, "Button_Merge");
    CHECK(getItemCount(191002) == 1);
}

TEST_CASE("an open list of the stove's recipes shows that the material has arrived") {
    Game game;
    game.take(190002, CommonFunc::getItemCount(190002));
    game.reach(stove);
    game.tap(*game.widget<Widget>(stove, "Panel_Main").seek("Button_Merge3"));
    game.tap(*game.widget<Widget>(stove, "Panel_Second").seek("Button_Merge1"));
    // Finds the label again at each call, so the check holds even if the list is rebuilt when the
    // material arrives.
    const auto colour = [&game] { return game.widget<Label>(stove, "Label_Material").colour(); };
    const Colour lacking = colour();
    game.give(190002, 10);
    CHECK(colour() != lacking);
}

TEST_CASE("the core's lists of products hold only what the player's job can use") {
    Game game;
    // Sids 1 to 4 get the classes 2, 0, none and 1. Class 2 is left out, and so is the entry
    // without a sid, which leaves 2, 3 and 4 in this order. Positions count from 1, so position 4
    // is past the end and gives 0.
    game.load("gdItems = { { class = 2 }, { class = 0 }, {}, { class = 1 } }"
              "gdtgtItemMergeType = { [2] = { { sid = 1 }, { sid = 2 }, {}, { sid = 3 }, { sid = 4 } } }");
    const int list = g_tgt_item_merge_data_type(MergeTag::TAG_ZhuangBei);
    g_tgt_item_merge_data_addItem(list, 1);
    CHECK(g_tgt_item_merge_data_getSize(list) == 3);
    CHECK(g_tgt_item_merge_data_getItem(list, 1) == 2);
    CHECK(g_tgt_item_merge_data_getItem(list, 4) == 0);
    g_tgt_item_merge_data_clear();
    CHECK(g_tgt_item_merge_data_getSize(list) == 0);
}
