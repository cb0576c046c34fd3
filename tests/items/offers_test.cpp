/*
 * Checks what the game offers the player unasked: better equipment, new items to use, a warning
 * about a full bag, and claims for full jades and pills. Most cases change the bag or the role,
 * let game time pass with wait, and then look at the screen and at the requests sent. When
 * host.answers is set, requests are answered and the role really changes; otherwise the request
 * itself is compared. Timing matters throughout, as offers appear, act and give way to the next
 * one after delays.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/sample/changes.h"
#include "host/sample/item_offers.h"
#include "logic/enums.h"
#include "logic/items/bag_items.h"
#include "logic/items/better_equipment.h"
#include "logic/items/storage_items.h"
#include "logic/items/trade_bank_items.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/state/shared_state.h"
#include "logic/text/colour.h"
#include "play.h"
#include "value/text.h"

using namespace ItemPosition;

namespace {

// Messages are compared whole, so the order and widths of these fields matter. Slot 0 is for items
// that are used and not worn.
Message useOf(const ItemPtr& item, int slot, int count = 1) {
    return Message(Network::MsgItemOperationRequestUse).int64(item->iid).int32(slot).int16(count);
}

void emptyBag(Game& game) {
    // Takes whole stacks, so that no sample item can be offered in place of the one a case gives.
    for (const ItemPtr& item : bagItems()) takeFrom(*item, item->count);
    // Notes left by the removal are thrown away and can't be mistaken for those of the case.
    game.takeNotes();
}

// A piece whose combat power equals its id. `more` adds fields.
std::string piece(int id, int type, const char* more = "") {
    // The comma at the end lets pieces be joined with +. An empty `more` leaves a comma before the
    // closing brace, which the table syntax accepts.
    return format("[%d] = { cate = 1, type = %d, attr = { { type = %d, data = %d } }, %s },", id, type,
                  Combat::prop_MPR, id, more);
}

} // namespace

TEST_CASE("the search for better equipment offers a piece that fits the role and beats the weaker worn one") {
    const struct {
        const char* why;
        std::vector<int> bag;
        // An offered id of 0 means no offer, and the slot is then not checked. Most cases expect
        // the second ring, as it is the weaker one.
        int offered, slot = ItemPosition_Equip_Ring_Two;
    } cases[] = {
        {"the weaker ring goes", {200}, 200},
        {"weaker than both", {90}, 0},
        {"another job, another gender, a rebirth short", {401, 402, 403}, 0},
        {"the best of its kind", {200, 401, 250, 220}, 250},
        {"a better one of a lower level does not stand in", {210, 250}, 210},
        {"an empty pair begins with its first place", {50}, 50, ItemPosition_Equip_Bangle},
        {"the first-charge weapon asks for no level", {100888}, 100888, ItemPosition_Equip_Weapon},
        {"a special item comes first", {60108, 200}, 60108, 1},
        {"one for the other gender is passed over", {60109, 200}, 200},
    };
    for (const auto& is : cases) {
        INFO(is.why);
        Game game;
        // With rings of 300 and 100 worn, 200 beats just the second and 90 beats neither. 210
        // needs level 50 and 250 names no level, so 210 is offered although its power is lower.
        // 100888 asks for level 99 and is offered all the same.
        const Rows items("gdItems", piece(300, 6) + piece(100, 6) + piece(200, 6) + piece(220, 6) +
                                        piece(250, 6) + piece(210, 6, "req_level = 50") + piece(90, 6) +
                                        piece(50, 5) + piece(401, 6, "class = 2") +
                                        piece(402, 6, "gender = 2") +
                                        piece(403, 6, "rebornlvl = 1, req_level = 1") +
                                        piece(100888, 1, "req_level = 99"));
        g_user_item_clear();
        placeItem({ItemPosition_Equip_Ring, 300});
        placeItem({ItemPosition_Equip_Ring_Two, 100});
        int cell = 0;
        for (const int sid : is.bag) placeItem({++cell, sid});
        const EquipOffer offer = g_auto_replace_equip();
        // Without an offer the lookup must still be readable and give the sid 0.
        CHECK(gdUserItem.byIid(offer.iid)->sid == is.offered);
        if (is.offered) CHECK(offer.slot == is.slot);
    }
}

TEST_CASE("a second after the start the better sword is offered, and a tap puts it on") {
    Game game;
    // With answers on, the tap below leads to a worn sword and not just to a request.
    game.host.answers = true;
    beginItemOffers(game.host);
    game.wait(0.9);
    CHECK_FALSE(game.isShown("BetterEquipItem", "Image_Bkg"));
    game.wait(0.2);
    CHECK(game.text("BetterEquipItem", "Label_equip_name") == "龙吟战刀");
    // The tap goes to the stage at a point 5, 5 inside the label, so it has to find its own way to
    // whatever handles it there.
    game.host.stage.tap(game.widget<Label>("BetterEquipItem", "Label_9").toWorld({5, 5}));
    game.wait(0.3);
    CHECK(gdUserItem.at(ItemPosition_Equip_Weapon)->sid == 101080);
    // The ring is put on automatically, and then no offer is left.
    game.wait(30);
    CHECK(gdUserItem.at(ItemPosition_Equip_Ring_Two)->sid == 106070);
    CHECK_FALSE(game.isShown("BetterEquipItem", "Image_Bkg"));
}

TEST_CASE("an offered piece is put on automatically, only once, and a level-up gift without an offer") {
    Game game;
    emptyBag(game);
    const ItemPtr sword = game.give(101080);
    beginItemOffers(game.host);
    game.host.enterMap(1033);
    // Drops the requests sent so far, so that what follows comes from the offer.
    game.allSent();
    game.wait(6.8);
    // The popup exists but stands far below its usual place, and nothing has been sent yet.
    CHECK(game.host.screen("BetterEquipItem")->position().y < -640);
    CHECK(game.allSent().empty());
    // The wait is much longer than the delay, so that a second request for the same sword would
    // have time to appear.
    game.wait(20);
    CHECK(game.sent() == useOf(sword, ItemPosition_Equip_Weapon));

    // The reason for the gift is what differs here: the request goes out at once, with no waiting,
    // and the popup stays hidden afterwards.
    const ItemPtr ring = giveItem(106070, 1, false, Opcode::Op_PlayerLvlup20);
    CHECK(game.sent() == useOf(ring, ItemPosition_Equip_Ring_Two));
    game.wait(7);
    CHECK_FALSE(game.host.screen("BetterEquipItem")->isVisible());
}

TEST_CASE("new items are offered one after another, and the button uses only the one shown") {
    Game game;
    const char* popup = "QuickUsePanel";
    const Rows items("gdItems",
                     "[7] = { name = '甲', QuickUse = 1 }, [8] = { name = '乙', QuickUse = 1 }, [12] = { "
                     "name = '丙', QuickUse = 1 },"
                     "[13] = { name = '丁', QuickUse = 1, rebornlvl = 1 }, [14] = { name = '戊' }");
    game.open(popup);
    // 13 needs a rebirth that the role lacks, and 14 isn't marked for quick use. They come first,
    // so they would be seen first if they were let through.
    for (const int unfit : {13, 14}) game.give(unfit);
    const ItemPtr first = game.give(7, 2);
    // This one joins the two given before, so the single request below has a count of 3.
    game.give(7);
    game.give(8, 9);
    game.give(12);
    game.wait(1.1);
    Button& use = game.widget<Button>(popup, "btn_useitem");
    game.tap(use);
    CHECK(game.sent() == useOf(first, 0, 3));
    CHECK_FALSE(use.isShown()); // a second tap finds no button

    game.wait(1);
    CHECK(game.text(popup, "Label_5") == "乙");
    // Taking away all nine while they are on offer must hide the button at once, without waiting
    // for the next step.
    game.take(8, 9);
    CHECK_FALSE(use.isShown());
    // Item 12 is next in line. First a message and then two shared flags hold it back, and it must
    // appear once they are lifted, not be lost.
    uiMessage("Back_UI_Hide");
    game.wait(2);
    CHECK_FALSE(use.isShown());
    uiMessage("Back_UI_Show");
    sharedState->isHideQuickItem = sharedState->isLoadingCrossServer = true;
    game.wait(1.1);
    CHECK_FALSE(use.isShown());
    sharedState->isHideQuickItem = sharedState->isLoadingCrossServer = false;
    game.wait(1);
    CHECK(use.isShown());
    CHECK(game.text(popup, "Label_5") == "丙");
    // A lost and regained connection drops the offer, although item 12 is still in the bag.
    for (const int state : {1, 0}) g_dispatcherEvent("net_change", "", "", {state});
    game.wait(2);
    CHECK_FALSE(use.isShown());
}

TEST_CASE("the next item is never offered between two quick taps") {
    constexpr const char* popup = "QuickUsePanel";
    Game game;
    const Rows items("gdItems", "[7] = { QuickUse = 1 }, [8] = { QuickUse = 1 }");
    game.open(popup);
    for (const int item : {7, 8}) game.give(item);
    // The tap comes at 1.9 seconds, just before a full second. A steady beat of one second would
    // show item 8 only 0.1 seconds later. The pause must start from the tap instead: nothing at
    // 2.4 seconds, the next item at 3.0.
    game.wait(1.9);
    Button& use = game.widget<Button>(popup, "btn_useitem");
    game.tap(use);
    game.wait(0.5);
    CHECK_FALSE(use.isShown());
    game.wait(0.6);
    CHECK(use.isShown());
}

TEST_CASE("a nearly full bag warns once at two, at one and at no free cells") {
    const struct {
        std::vector<int> free;
        std::size_t toasts;
    } cases[] = {{{5, 2, 1, 0}, 3}, {{5, 2, 2, 2}, 1}, {{0, 1, 2}, 1}, {{5, 1, 1, 0}, 2}, {{5, 2, 3, 2}, 2}};
    for (const auto& is : cases) {
        Game game;
        for (const int free : is.free) {
            // The bag's contents stay the same, and the number of open cells is set to leave the
            // wanted number free.
            HeroData::setProp(EntityProp::attr_bagslot, std::ssize(bagItems()) + free);
            g_test_bag_isfull();
            // This event tells the state at each step, even when no new toast appears.
            CHECK(sourceOfEvent("ui_change") == (free <= 2 ? "bagfullchangetrue" : "bagfullchangefalse"));
        }
        CHECK(game.takeNotes().size() == is.toasts);
    }
}

TEST_CASE("a full experience jade shows an icon that leads to its claim, and claiming removes both") {
    Game game;
    const char* claim = "TipsUseitemPanel1";
    // 498 is exactly the price of the third choice, so that price is green and the gold ends at 0.
    // The fourth asks for 1288 and is red.
    setProps({{EntityProp::attr_vip_level, 1}, {EntityProp::attr_gold, 498}});
    // The iid is kept now because the claim uses up the jade.
    const std::int64_t jade = gdUserItem.at(16)->iid;
    game.reach(claim);
    game.host.answers = true;
    CHECK(game.text(claim, "Label_iconname_0") == "经验:500000/500000");
    CHECK(game.text(claim, "Label_prop02") == "2倍领取1000000经验，VIP1免费领取");
    CHECK(game.text(claim, "Label_prop04") == "8倍领取4000000经验，需要1288元宝");
    CHECK(game.widget<RichText>(claim, "Label_prop03").placed().back().colour == g_get_color("g"));
    CHECK(game.widget<RichText>(claim, "Label_prop04").placed().back().colour == g_get_color("r"));
    game.tap(claim, "CheckBox_left03");
    // The second tap must not clear the tick: the boxes work as a choice of one, not as switches.
    game.tap(claim, "CheckBox_left03");
    CHECK(game.widget<CheckBox>(claim, "CheckBox_left03").isTicked());
    CHECK_FALSE(game.widget<CheckBox>(claim, "CheckBox_left01").isTicked());
    game.tap(claim, "Button_get01");
    // The third choice sends 4, so the number in the request isn't the place of the box.
    CHECK(game.sent() == functionRequest(FuncProp::use_exp_jad, jade, 4));
    CHECK_FALSE(game.isOpen(claim));
    game.wait(2);
    CHECK(HeroData::getProp(EntityProp::attr_gold) == 0);
    CHECK_FALSE(game.host.interface.seek("icon_tip33"));
}

TEST_CASE("full pills show their icon only on the cross server, and have a claim page of their own") {
    Game game;
    const ItemPtr pill = game.give(50213);
    setItemValue(*pill, ItemAttribute::Item_KongfuStore, 1999);
    const auto tip = [] { return g_icon_tip_panel_onvlevent("lgc_timer", "TimeManager").tip; };
    CHECK(tip() == IconTips::T_ExpJade);
    // The full jade's icon goes away on the cross server, and the pill is one short of 2000, so no
    // icon is left.
    game.enterCrossServer();
    CHECK(tip() == 0);
    CHECK_FALSE(g_icon_tip_panel_showpanel(IconTips::T_InternalDan).first);
    setItemValue(*pill, ItemAttribute::Item_KongfuStore, 2000);
    CHECK(tip() == IconTips::T_InternalDan);

    setProp(EntityProp::attr_vip_level, 4);
    // Two free claims are used and VIP4 still has one left, so the text offers it. The next case
    // uses the third and sees the offer disappear.
    setCounter({EID::jylblq}, 2);
    CHECK(g_icon_tip_panel_showpanel(IconTips::T_InternalDan).first);
    CHECK(game.text("TipsUseitemPanel", "Label_expl2") == "经验，VIP4免费领取");
    CHECK(game.text("TipsUseitemPanel", "Label_prop2") == "4000");
    // Drops what was sent while getting here, so that the claim is the one request left to
    // compare.
    game.allSent();
    game.tap("TipsUseitemPanel", "CheckBox_left2");
    game.tap("TipsUseitemPanel", "Button_get1");
    CHECK(game.sent() == functionRequest(201, pill->iid, 2));
}

TEST_CASE("the claim of a full item names its price as soon as the day's free claim is used") {
    // Each row names a label, its text before this change and its text after. Both claims share
    // one counter, so one change must alter both pages.
    const auto useFreeClaims = [](Game&) { setCounter({EID::jylblq}, 3); };
    checkFollows({{"TipsUseitemPanel1", "Label_prop02", "2倍领取1000000经验，VIP4免费领取", useFreeClaims,
                   "2倍领取1000000经验，需要100元宝"},
                  {"TipsUseitemPanel", "Label_expl2", "经验，VIP4免费领取", useFreeClaims, "内功经验"}},
                 [](Game&) { setProp(EntityProp::attr_vip_level, 4); });
}

TEST_CASE("a pill's progress bar opens only once, and closes when the role leaves its map") {
    Game game;
    const char* bar = "strengthjadepanel";
    const ItemPtr pill = game.give(50213);
    setItemValue(*pill, ItemAttribute::Item_KongfuStore, 500);
    game.host.enterMap(4);
    const Screen* first = game.open(bar, pill->iid);
    // 500 of the 2000 that a pill holds makes 25 percent.
    CHECK(game.widget<ProgressBar>(bar, "ProgressBar_8").percent() == 25);
    game.open("SkillBookGet");
    // Opening it again for the same pill must return the same screen, even with another one opened
    // in between.
    CHECK(game.open(bar, pill->iid) == first);
    // An iid of 0 belongs to no item, so no screen opens. The next line shows that this doesn't
    // block later attempts.
    CHECK_FALSE(game.open(bar, 0));
    CHECK(game.open(bar, pill->iid));
    // The bar was opened on map 4. It is checked a little over a second after the move, as it need
    // not close at once.
    game.host.enterMap(2);
    game.wait(1.1);
    CHECK_FALSE(game.isOpen(bar));
}

TEST_CASE("a list of the trade bank has the version of its last entry until it is cleared") {
    Game game;
    g_trade_bank_item_addItem(1, 5, 10, 101070, 1);
    g_trade_bank_item_addItem(1, 6, 11, 101080, 1);
    // Entries count from 0 here, so 1 is the second one added.
    CHECK((*gdTradeBankitemData)[1].entries.at(1).iid == 11);
    CHECK((*gdTradeBankitemData)[1].version == 6);
    g_trade_bank_item_clear(1);
    // Clearing must reset the version too, or an empty list would still pass for version 6.
    CHECK((*gdTradeBankitemData)[1].version == 0);
}
