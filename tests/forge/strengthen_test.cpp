/*
 * Plays the forge's pages for strengthening and for soul stones, for the player and for the
 * companion, and checks both what is shown and which requests leave the phone. The sample server
 * keeps silent unless a test switches its answers on, uses `play`, or gives an answer with succeed
 * or refuse. That makes the time between a request and its answer testable. Worn slots are
 * numbered from 1 on the screen and sent as negative positions, so slot 1 becomes -1.
 */
#include "forge.h"

#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/items/soul_stones.h"
#include "logic/state/shared_state.h"

using namespace EntityProp;

namespace {

constexpr const char* page = "StrengthenPanel";
constexpr int ore = 51001;

// The frame has the same name in the slots, so it is sought below the slot's own image instead of
// on the whole screen.
void tapSlot(Game& game, const char* screen, int slot) {
    game.tap(*game.widget<Widget>(screen, "Image_zb" + std::to_string(slot)).seek("Image_frame"));
}

} // namespace

TEST_CASE("using ore opens strengthening, which works by hand or automatically until the ore runs out") {
    Game game;
    game.host.answers = true;
    // Exactly 20 ores remain. The first step uses 3, which leaves the 17 that are checked below
    // against the 4 needed next.
    game.take(ore, CommonFunc::getItemCount(ore) - 20);
    way::use(ore)(game.host);
    game.wait(0.4);
    REQUIRE(game.isOpen(page));
    const std::int64_t money = HeroData::getProp(attr_money);

    play(game, page, "Button_qh");
    CHECK(game.widget<ProgressBar>(page, "ProgressBar").percent() == 25);
    CHECK(shows(game, page, "17|/|4|"));
    CHECK(HeroData::getProp(attr_money) == money - 5000);

    game.allSent();
    game.tap(page, "Button_zdqh");
    CHECK(game.text(page, "Button_zdqh") == "停 止");
    // An automatic run pauses before its first step: nothing is sent after 0.4 seconds, while 0.51
    // seconds are enough in a later test.
    game.wait(0.4);
    CHECK(game.allSent().empty());
    // Earlier toasts are dropped here, so the last check can only be met by one that the automatic
    // run itself has shown.
    game.takeNotes();
    game.wait(3);
    // The 0 says that the box for paying with ingots isn't ticked, and the 1 that the step is
    // automatic. A step by hand with the box ticked ends in 1, 0 instead.
    CHECK(game.allSent().at(0) == functionRequest(FuncProp::equip_enhance, -1, 0, 1));
    CHECK(game.text(page, "Button_zdqh") == "自 动");
    CHECK(HeroData::getProp(attr_enhance_lv_weapon) == 8);
    CHECK(CommonFunc::getItemCount(ore) == 0);
    CHECK(!game.takeNotes().empty());
}

TEST_CASE("ten minutes in another app send none of the automatic steps that were missed") {
    Game game;
    game.reach(page);
    game.tap(page, "CheckBox_replace"); // pays ingots when the ore runs out
    game.tap(page, "Button_zdqh");
    // This is a single frame of 600 seconds, unlike game.wait(600), which would play thousands of
    // short ones. A run that caught up on its pauses would send far more than two requests here.
    game.host.step(600);
    CHECK(game.allSent().size() <= 2);
}

TEST_CASE("an automatic run continues after ten minutes in another app") {
    Game game;
    game.reach(page);
    // The extra ore keeps the run from ending for want of it, so a stop could only come from the
    // long frame.
    game.give(ore, 200);
    game.host.answers = true;
    game.tap(page, "Button_zdqh");
    game.wait(0.51); // the first step is sent, but its answer can't be read yet
    REQUIRE(game.allSent().size() == 1);
    game.host.step(600);
    game.wait(2);
    CHECK(game.text(page, "Button_zdqh") == "停 止");
    // The REQUIRE above has already taken the first request, so these four or more were all sent
    // after it.
    CHECK(game.allSent().size() >= 4);
}

TEST_CASE("another slot can be chosen only after a step is answered, and a refused step isn't celebrated") {
    Game game;
    game.reach(page);
    game.tap(page, "CheckBox_replace");
    game.tap(page, "Button_qh");
    // The step is still unanswered, so this tap must do nothing. If it changed the slot, the
    // second request below would no longer name -1.
    tapSlot(game, page, 3);
    game.host.calls.clear();
    game.refuse(FuncProp::equip_enhance, Error::NotEnoughMoney);
    CHECK(game.host.calls.empty());
    game.tap(page, "Button_qh");
    CHECK(game.allSent() == std::vector(2, functionRequest(FuncProp::equip_enhance, -1, 1, 0)));

    // No server answers here, so the test raises the level itself and then delivers the answer
    // that sets off the effect.
    addProp(attr_enhance_lv_weapon);
    game.succeed(FuncProp::equip_enhance);
    CHECK(game.host.screen(page)->seek("effect_173"));
    tapSlot(game, page, 10); // already at the top level
    CHECK(shows(game, page, "物理防御：|20-40|"));
    CHECK(shows(game, page, "物理防御：|MAX|"));
    CHECK(!game.isShown(page, "Button_qh"));
    CHECK(game.isShown(page, "Image_top"));
}

TEST_CASE("the companion's slots are strengthened for the companion's job and with their own request") {
    Game game;
    game.reach("StrengthenButtonPanel");
    game.tap("StrengthenButtonPanel", "Button_hero");
    CHECK(shows(game, page, "魔法攻击：|4-9|"));
    play(game, page, "Button_qh");
    // The slot is -1 as for the player, and only the function differs. The progress must therefore
    // reach the companion's piece alone: 10 there, 0 on the player's.
    CHECK(game.sent() == functionRequest(FuncProp::hero_equip_enhance, -1));
    CHECK(Character(true).enhanceExp(1) == 10);
    CHECK(Character().enhanceExp(1) == 0);
}

TEST_CASE("the forge opens on the requested tab, unless that is locked") {
    // Tab 9 falls back on the first page, while 8 belongs to the closed function and opens
    // nothing. The empty name equals none of the tabs, so all three must then be closed.
    const std::pair<int, const char*> cases[] = {{0, page}, {9, page}, {2, "CombinationPanel1"}, {8, ""}};
    for (const auto& [asked, shown] : cases) {
        Game game;
        game.role.closed = {"equip_baoshi"};
        // An item left over from an earlier visit must be forgotten when the forge opens.
        sharedState->special_in_left_pos_item_iid = 5;
        game.open("ForgeButtonPanel", asked);
        for (const char* tab : {page, "CombinationPanel1", "GemstonePanel"})
            CHECK(game.isOpen(tab) == (std::string(tab) == shown));
        CHECK(sharedState->special_in_left_pos_item_iid == 0);
    }
}

TEST_CASE("the stone picker reports the stone that is tapped") {
    Game game;
    Screen& picker = game.reach("StrengthenStoneSelect");
    game.wait(1.2);
    Node* cell = cellWith(picker, "强化石");
    REQUIRE(cell);
    game.tap(*cell);
    CHECK(sourceOfEvent("ui_msg") == "SelectStrengthenStone");
    // The event carries the item's key in the bag, not its kind, so the kind is looked up through
    // gdAllUserItem.
    CHECK(gdAllUserItem[static_cast<int>(dataOfEvent("ui_msg", 1).num())]->sid == 40005);
    CHECK(!game.isOpen("StrengthenStoneSelect"));
}

TEST_CASE("a piece's soul stones can be chosen as soon as the player has enough rebirths") {
    constexpr const char* stones = "SpiritStonePanel";
    Game game;
    game.reach(stones);
    tapSlot(game, stones, 9);
    CHECK(shows(game, stones, "需要角色转生"));
    addProp(attr_reborn);
    // The page stays open, so it has to notice the new rebirth by itself before the same slot is
    // tapped again.
    game.wait(0.1);
    tapSlot(game, stones, 9);
    CHECK(!shows(game, stones, "需要角色转生"));
}

TEST_CASE("soul stones of the player and of the companion are upgraded with the player's essence") {
    constexpr const char* stones = "SpiritStonePanel";
    Game game;
    game.reach(stones);
    CHECK(game.text(stones, "Label_stone_num") == "消耗魂石精华：40");
    play(game, stones, "Button_yjsj");
    CHECK(game.allSent().size() == 3);
    CHECK(game.text(stones, "Label_yjh") == "已激活： 4/6");
    CHECK(game.text(stones, "Label_cur_stone_num") == "380");

    game.tap(stones, "Button_hero");
    tapSlot(game, stones, 10);
    CHECK(shows(game, stones, "需要英雄转生：|2转|"));
    tapSlot(game, stones, 2);
    CHECK(!shows(game, stones, "需要英雄转生"));
    game.tap(*game.widget<Widget>(stones, "Panel_stones").childByTag(3));
    play(game, stones, "Button_sj");
    CHECK(game.sent() == functionRequest(FuncProp::hero_hunshi_lvlup, -2, 3));
    CHECK(game.text(stones, "Label_stone3") == "一阶魔御魂石");

    // The companion's stones are paid from the player's own amount: 100 is too little for this
    // upgrade, and the purchase raises that same amount to 200.
    setProp(attr_stone_value, 100);
    game.succeed(FuncProp::hunshi_exp_buy);
    game.takeNotes();
    game.tap(stones, "Button_sj");
    CHECK(game.takeNotes() == Texts{"魂石精华不足!"});
    play(game, stones, "Button_buy_use");
    CHECK(game.sent() == functionRequest(FuncProp::hunshi_exp_buy, 3));
    CHECK(game.text(stones, "Label_cur_stone_num") == "200");
}
