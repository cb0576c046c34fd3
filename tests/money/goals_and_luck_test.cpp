/*
 * Plays the goal, money tree, treasure hunt, exchange, red packet and ranking screens, and checks
 * what they show and which requests they send. A Player opens its screen in the constructor, with
 * the sample server answering. After fallSilent a request stays pending until the test reports its
 * end with refuse, succeed or an event, which leaves room to act in between. Tests that prepare
 * data before a screen opens, or open it with values, use Customer or Game instead.
 */
#include "customer.h"

#include "core/common_func.h"
#include "core/items.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/companions/user_hero.h"
#include "logic/events/server_days.h"
#include "logic/runtime/store.h"

using namespace EntityProp;
using namespace FuncProp;

namespace {

struct Player : Customer {
    // Opens the screen. From then on the sample server answers.
    explicit Player(const char* file) : screen(file) {
        reach(file);
        host.answers = true;
        settle();
    }
    void settle() {
        // Twenty frames of 0.03 make 0.6 seconds. The steps are small so that work spread over
        // several frames, such as models that load one after another, can move on.
        for (int frame = 0; frame < 20; ++frame) wait(0.03);
    }
    void hit(std::string_view name) { press(screen, name); }
    std::string says(std::string_view name) { return text(screen, name); }
    std::size_t rows(std::string_view list) { return widget<ListView>(screen, list).items().size(); }
    Node& cell(std::string_view list, int number, std::string_view name) {
        return *row(screen, list, number).seek(name);
    }
    // The cast to a reference throws if the node isn't a label, so a wrong name ends the test
    // instead of reading through a null pointer.
    static std::string words(Node& label) { return dynamic_cast<Label&>(label).text(); }
    // Also discards what has been sent so far, so that the next look at the sent messages concerns
    // only what the test does from here on.
    void fallSilent() {
        host.answers = false;
        allSent();
    }

    // Keeps the pointer and not a copy of the text, so the name has to outlive the player. The
    // tests pass literals or constants that point to them.
    const char* const screen;
};

} // namespace

TEST_CASE("a reached goal is listed first, and moves to the end once it is claimed") {
    Player game("QiRiMuBiaoPanel");
    const auto goal = [&](int number) {
        return Player::words(game.cell("ListView_aim", number, "Label_name"));
    };
    const auto claimed = [&] {
        return Player::words(game.part(game.screen, "Button_item1", "Label_progress"));
    };
    CHECK(goal(1) == "结交10位好友");
    CHECK(claimed() == "1/12");
    // The server answers within the press, so the checks below already see the new order. The goal
    // is now in row 4 with its progress still at 10/10, while the counter has gone from 1/12 to
    // 2/12.
    game.press(game.cell("ListView_aim", 1, "Button_get"));
    CHECK(game.sent() == functionRequest(qrmb_get_reward, 1, 2));
    CHECK(goal(4) == "结交10位好友");
    CHECK(Player::words(game.cell("ListView_aim", 4, "Label_jindu")) == "10/10");
    CHECK(claimed() == "2/12");
    game.hit("Image_activereward1");
    CHECK(game.sent() == functionRequest(qrmb_get_active_reward, 1));

    // Discards the notes of the claims above, so that the next call returns just the one that the
    // tap causes.
    game.takeNotes();
    game.hit("Button_item5");
    CHECK(game.takeNotes() == std::vector<std::string>{"暂未开放，敬请期待！"});

    game.fallSilent();
    // This claim stays unanswered while the player switches to another list. Its success must
    // refresh the list that is chosen now, and not bring back the one from which it was sent.
    game.press(game.cell("ListView_aim", 1, "Button_get"));
    setProp(attr_treasure_lv_bloodjade, 10);
    game.hit("Button_item2");
    game.succeed(qrmb_get_reward); // the chosen list stays open
    CHECK(Player::words(game.cell("ListView_aim", 1, "Label_jindu")) == "1阶0星/1阶3星");
}

TEST_CASE("the money tree's free waterings are followed by paid ones, and return the next day") {
    Player game("MoneyTreePanel");
    CHECK(game.says("name_1") == "沧海一粟");
    CHECK(game.says("Label_50_0_1") == "第10名");
    // The bar measures what is still missing, so its percentage falls as the tree is watered.
    const double lacking = game.widget<ProgressBar>(game.screen, "ProgressBar").percent();
    for (int time = 0; time < 3; ++time) {
        // The check comes before the tap, so it covers the screen as it opens and after the first
        // and second watering. What the third one brings up is checked after the loop.
        CHECK_FALSE(game.isShown(game.screen, "Panel_baoji"));
        game.hit("Button_free");
        if (time == 1) game.tapOutside(); // closes the red packet of the second segment
    }
    CHECK(game.isShown(game.screen, "AtlasLabel_baoji"));
    CHECK(game.widget<DigitLabel>(game.screen, "AtlasLabel_baoji").text() == "2");
    CHECK(game.widget<ProgressBar>(game.screen, "ProgressBar").percent() < lacking);
    CHECK(game.widget<Widget>(game.screen, "hongbao_2").isGrey());

    game.fallSilent();
    // A paid watering asks first: nothing is sent until the question is confirmed. The second tap
    // falls into the time when that request is pending and must not open another question. The
    // refusal then ends the wait.
    setProp(attr_coupon, 19);
    game.hit("Button_liquan");
    CHECK(game.allSent().empty());
    game.confirm();
    CHECK(game.sent() == functionRequest(yqs_water, 1, 1));
    game.hit("Button_liquan");
    CHECK_FALSE(game.isOpen("FloatPanel"));
    game.refuse(yqs_water, Error::NotEnoughGold);

    setProp(attr_vip_level, 0);
    // With the same two counts the button is locked at VIP level 0 and usable at the highest
    // level. The limit thus depends on the level, and the open screen has to work it out again
    // when the level changes.
    setCounter({EID::yaoqianshubymf}, 3);
    setCounter({EID::yaoqianshuyb}, 10);
    CHECK_FALSE(game.widget<Button>(game.screen, "Button_liquan_1").isTouchable());
    setProp(attr_vip_level, 99); // a level beyond the table counts as the highest one
    CHECK(game.widget<Button>(game.screen, "Button_liquan_1").isTouchable());

    setCounter({EID::yaoqianshumf}, 0);
    setCounter({EID::yaoqianshulq}, 0);
    CHECK(game.isShown(game.screen, "Button_free"));
    CHECK(game.isShown(game.screen, "Label_cnt"));
    // The player's own counts have brought back the free button. The red packet's grey mark
    // depends on the shared progress instead, and goes when that returns to 0.
    setWorldData(EID::yqs, 0);
    CHECK_FALSE(game.widget<Widget>(game.screen, "hongbao_2").isGrey());
}

TEST_CASE("a new day brings back the free waterings, and a payment question still open charges nothing") {
    Player game("MoneyTreePanel");
    // Three used waterings bring up the paid button, with which the question is opened. The count
    // then returns to 0 behind the open question, so confirming it must not spend coupons on a
    // watering that is free again.
    setCounter({EID::yaoqianshumf}, 3);
    game.fallSilent();
    setProp(attr_coupon, 100);
    game.hit("Button_liquan");
    setCounter({EID::yaoqianshumf}, 0);
    CHECK(game.isShown(game.screen, "Button_free"));
    CHECK_FALSE(game.isShown(game.screen, "Button_liquan"));
    game.confirm();
    CHECK(game.allSent().empty());
}

TEST_CASE("each full segment of the money tree bears a red packet for the player who has filled it") {
    constexpr const char* packet = "MoneyTreehongbaoPanel";
    Player game("MoneyTreePanel");
    for (const int segment : {80, 120}) {
        // The progress starts ten short of the segment's end, at 70 and then at 110. One watering
        // doesn't reach the end, the second one does. The count goes back to 0 in each round so
        // that both taps find the free button.
        setWorldData(EID::yqs, segment - 10);
        setCounter({EID::yaoqianshumf}, 0);
        game.hit("Button_free");
        CHECK_FALSE(game.isOpen(packet));
        game.hit("Button_free");
        REQUIRE(game.isOpen(packet));
        CHECK(game.widget<ListView>(packet, "ListView_28").items().size() == 3);
        game.press(packet, "Button_2");
        CHECK(game.widget<ListView>(packet, "ListView_28").items().size() == 4);
        // The packet closes by itself in this time. The next round needs that, as it checks after
        // its first watering that no packet is open.
        game.wait(5);
    }
}

TEST_CASE("the money tree's red packet can be grabbed once, and closes five seconds later") {
    // Opens the packet's screen directly, without filling a segment of the tree, so that only the
    // grab and the closing are tested.
    Player game("MoneyTreehongbaoPanel");
    CHECK(game.rows("ListView_28") == 3);
    game.hit("Button_2");
    CHECK(game.rows("ListView_28") == 4);
    CHECK_FALSE(game.widget<Button>(game.screen, "Button_2").isTouchable());
    game.wait(5);
    CHECK_FALSE(game.isOpen(game.screen));
}

TEST_CASE("a treasure draw adds a record and points, and its prize can be used or moved to the bag") {
    Player game("TreasureHuntPanel");
    game.give(51029, 2);
    game.hit("Button_one");
    CHECK(game.rows("ListView_own") == 1);
    CHECK(game.says("Label_integral") == "130");
    CHECK_FALSE(game.isOpen("TreasurefaseUsePanel"));
    game.hit("Button_one");
    CHECK(game.text("TreasurefaseUsePanel", "Label_5") == "小袋金币");
    // The exchange hides the offered prize, and the way back to the records shows it again, so the
    // offer isn't lost by changing the tab. The event that follows is what closes it.
    game.hit("Button_exchange");
    CHECK_FALSE(game.isShown("TreasurefaseUsePanel", "btn_useitem"));
    game.hit("Button_treasure_records_0");
    CHECK(game.isShown("TreasurefaseUsePanel", "btn_useitem"));
    g_dispatcherEvent("ui_msg", "istoOpennextItem", "", {50102});
    CHECK_FALSE(game.isOpen("TreasurefaseUsePanel"));

    // Either of the two prizes may be the one that is moved, so both are counted together.
    const auto prizesInBag = [] { return CommonFunc::getItemCount(41002) + CommonFunc::getItemCount(50102); };
    const int before = prizesInBag();
    while (BagOperator::getBagEmptyCount() > 1) game.give(100001);
    // The loop above has filled the bag up to its last free place, while two prizes lie in the
    // warehouse. Taking them out therefore stops after the first: 2/400 becomes 1/400, and the bag
    // holds one prize more.
    CHECK(game.says("Label_9") == "2/400");
    game.hit("Button_yjtq");
    CHECK(game.says("Label_9") == "1/400");
    CHECK(prizesInBag() == before + 1);
}

TEST_CASE("the records of the treasure hunt appear when the server has sent them") {
    Player game("TreasureHuntPanel");
    // Half a second without a record shows that the screen invents none. The data is written
    // before the message is delivered, because the message is what makes the screen read it.
    game.wait(0.5);
    REQUIRE(game.rows("ListView_own") == 0);
    gdvorlen::set_sub_data("activity", "treasure_my_record_list", 0, "treasure_record_sid", 41002);
    game.host.deliver(Message(Network::MsgListTreasureResponse));
    CHECK(game.rows("ListView_own") == 1);
}

TEST_CASE("an offered prize can be opened directly in the warehouse") {
    Player game("TreasurefaseUsePanel");
    const std::int64_t coins = HeroData::getProp(attr_money);
    game.hit("btn_useitem");
    CHECK(HeroData::getProp(attr_money) > coins);
    CHECK_FALSE(game.isOpen(game.screen));
}

TEST_CASE("a tap on an offered prize is not lost when other items change meanwhile") {
    Player game("TreasurefaseUsePanel");
    const auto& use = game.widget<Button>(game.screen, "btn_useitem");
    // The tap is split by hand, since press would be over before anything could change. The point
    // is worked out beforehand, at the button's centre, and the new item arrives between touch and
    // release. If the screen replaced the button at that moment, the release would meet one that
    // was never touched.
    const Point finger = use.toWorld({use.size().w / 2, use.size().h / 2});
    game.host.stage.touch(TouchPhase::Began, finger);
    game.give(41003);
    game.host.stage.touch(TouchPhase::Ended, finger);
    CHECK(game.sent().id == Network::MsgItemOperationRequestUse);
}

TEST_CASE("an offered prize is shown as bound if its table row says so") {
    for (const int bound : {0, 1}) {
        Game game;
        // The row has to be loaded before the screen opens. In Lua, whose table syntax it uses, 0
        // counts as true, so a plain truth test of isbind would show this prize as bound. The
        // other round keeps the table as it is.
        if (!bound) game.load("gdLZBZ_FastItemData = { { id = 50102, isbind = 0 } }");
        game.reach("TreasurefaseUsePanel");
        game.tap("TreasurefaseUsePanel", "image_item");
        CHECK(game.called(bound ? "showItemTips 50102 bound" : "showItemTips 50102"));
    }
}

TEST_CASE("a draw is sent if the player has a tenth of its price, and only one can be pending") {
    Player game("TreasureHuntPanel");
    game.fallSilent();
    // This gold is enough for the request of Button_ten, whose second tap is ignored while the
    // first is pending. The reported error ends that wait; without it, the next tap would be
    // ignored as well. For Button_fifty the same gold is too little, so the recharge panel opens.
    setProp(attr_gold, 1950);
    game.hit("Button_ten");
    game.hit("Button_ten");
    CHECK(game.sent() == Message(Network::MsgHuntTreasureRequest).int32(2));
    g_dispatcherEvent("msg_finish", "HandleMessageHuntTreasureResponse", "", {Error::NotEnoughGold});
    game.hit("Button_fifty");
    CHECK(game.isOpen("RechargePanel"));
}

TEST_CASE("the points exchange lists what suits the player, and trades once per tap") {
    Player game("IntegrationEquipPanel");
    // Finds the button anew on each call, so that the test never holds on to a row that a redraw
    // has replaced.
    const auto button = [&](int number) -> Node& { return game.cell("ListView_item", number, "Button"); };
    // Two of the four entries are listed. Row 1 is entry 3, as its request carries 2 and 3: the
    // group and the place in the table, not the row in the list. Row 2 is entry 4, which also
    // costs the piece in req1 and says that it is lacking. Entry 1 is for another job, and entry 2
    // doesn't suit the player either.
    const Rows goods("gdTreasureIntegralExchange", R"([2] = {
        { type = 1, job = 2, sid = 120002, req = 1 }, { type = 1, job = 1, sid = 120003, req = 1 },
        { type = 1, job = 1, sid = 120002, cnt = 1, isBind = true, req = 80 },
        { type = 0, job = 0, sid = 41003, req = 1, req1 = 192028 } })");
    game.hit("Button_17_0");
    REQUIRE(game.rows("ListView_item") == 2);
    CHECK(Player::words(*button(2).seek("Label_name")) == "装备不足");

    game.fallSilent();
    game.press(button(1));
    game.press(button(1));
    CHECK(game.sent() == functionRequest(XBJF, 2, 3));
    game.refuse(XBJF, Error::NotEnoughItem);
    game.host.answers = true;
    // Entry 3 costs 80 points and leaves 40, so the player had 120. As 40 is less than 80, the
    // same row now says that points are lacking.
    const int robes = CommonFunc::getItemCount(120002);
    game.press(button(1));
    CHECK(CommonFunc::getItemCount(120002) == robes + 1);
    CHECK(game.text("TreasureHuntPanel", "Label_integral") == "40");
    CHECK(Player::words(*button(1).seek("Label_name")) == "积分不足");

    setProp(attr_treasure_integral, 100);
    game.hit("Button_17_3");
    game.allSent();
    game.press(button(3));
    CHECK(game.sent() == functionRequest(get_treasurefashion, 1, 100, 2));
}

TEST_CASE("an exchange is offered as soon as the player has the piece that it also costs") {
    Player game("IntegrationEquipPanel");
    const Rows goods("gdTreasureIntegralExchange",
                     "[2] = { { type = 0, job = 0, sid = 41003, req = 1, req1 = 192028 } }");
    game.hit("Button_17_0");
    const auto canTrade = [&] {
        // Gives the screen a second to notice the change in the bag before the button is looked
        // up.
        game.wait(1);
        return dynamic_cast<Button&>(game.cell("ListView_item", 1, "Button")).isTouchable();
    };
    CHECK_FALSE(canTrade());
    game.give(192028);
    CHECK(canTrade());
    game.take(192028);
    CHECK_FALSE(canTrade());
}

TEST_CASE("a piece that an exchange costs is taken from its wearer, with its attributes") {
    Game game;
    const auto defence = [&] { return game.role.combat[Combat::prop_PDEF_Max]; };
    const auto hers = [] { return g_user_hero_get_by_num(1)->cbtdata[Combat::prop_PDEF_Max]; };
    // The expected loss is read from the item table, so it stays right if the helmet's value
    // changes there. Both starting values are taken before the first exchange.
    const std::int64_t helmet = gdItems[102070]["attr"][1]["max"].num(), before = defence(),
                       hersBefore = hers();
    setProp(attr_treasure_integral, 1000);
    // Hands the request straight to the sample server, without a screen. The first exchange takes
    // the player's helmet and leaves the companion's defence alone; the second finds the player's
    // slot empty and takes the companion's.
    const auto exchange = [] { serve(functionRequest(XBJF, 1, 4)); };
    exchange();
    CHECK_FALSE(gdUserItem.at(ItemPosition::ItemPosition_Equip_Helmet));
    CHECK(defence() == before - helmet);
    CHECK(hers() == hersBefore);
    exchange();
    CHECK(hers() == hersBefore - helmet);
    exchange(); // nobody wears a third one
    // Two trades went through, not three. From 1000 points to 400 makes 300 for each, so the third
    // attempt neither gave anything nor cost points.
    CHECK(CommonFunc::getItemCount(193004) == 2);
    CHECK(HeroData::getProp(attr_treasure_integral) == 400);
}

TEST_CASE("the exchange lists gear for the next rebirths of its wearer, the player or the companion") {
    Player game("IntegrationEquipPanel");
    const Rows pieces("gdItems",
                      "[1005] = { rebornlvl = 5, gender = 2 }, [1006] = { rebornlvl = 6, gender = 2 }");
    // Group 1 holds the entries for the player's tab and group 4 those for the companion's. The
    // latter name job 3, which is why the companion is given that job and the pieces' gender
    // below.
    const Rows goods("gdTreasureIntegralExchange", R"(
        [1] = { { type = 1, job = 1, sid = 1005 }, { type = 1, job = 1, sid = 1006 } },
        [4] = { { type = 2, job = 3, sid = 1005 }, { type = 0, job = 3, sid = 1006 } })");
    const int hero = *g_user_hero_get_idx_by_num(1);
    g_set_user_hero_job(hero, 3);
    g_set_user_hero_gender(hero, 2);
    const auto listed = [&](const char* tab) {
        game.hit(tab);
        return game.rows("ListView_item");
    };
    // The pieces need 5 and 6 rebirths. Going from 2 to 3 adds a row, from 3 to 4 none, and from 4
    // to 5 another, so the list doesn't simply look a fixed number of rebirths ahead. While the
    // companion is at 0 its tab stays empty whatever the player has reached; with equal rebirths
    // both tabs agree.
    for (const auto& [rebirths, rows] : {std::pair{2, 0u}, {3, 1u}, {4, 1u}, {5, 2u}}) {
        setProp(attr_reborn, rebirths);
        g_set_user_hero_exdata(hero, attr_reborn, 0);
        CHECK(listed("Button_17") == rows);
        CHECK(listed("Button_17_2") == 0);
        g_set_user_hero_exdata(hero, attr_reborn, rebirths);
        CHECK(listed("Button_17_2") == rows);
    }
    // Without a companion there is nobody whose job and rebirths could be compared, and the tab
    // lists nothing.
    g_user_hero_clear();
    CHECK(listed("Button_17_2") == 0);
}

TEST_CASE("on a merged server the showcase follows the days since the merge, if they have an entry") {
    for (const auto& [mergeDay, prize] : {std::pair{1, 41002}, {2, 40005}}) {
        Customer game;
        // The world began a day and a second ago, so this is the server's day 2. The merge was ten
        // seconds ago, which is day 1 after it. Both must be set before the screen opens.
        gdvorlen::set_data("activity", "world_begin_time", storedWorldTime() - 86401);
        setWorldData(2001, storedWorldTime() - 10);
        // Group 1 goes by the server's days, group 2 by those since the merge. With mergeDay 1
        // today has an entry in group 2, and 41002 is shown. With mergeDay 2 it has none, so the
        // showcase falls back to day 2 of group 1, which is 40005.
        const Rows days(
            "gdTreasureShowDynamic",
            format(
                "[1] = { [2] = { { sid = { { 40005 } } } } }, [2] = { [%d] = { { sid = { { 41002 } } } } }",
                mergeDay));
        game.open("TreasureHuntPanel");
        game.tap("TreasureHuntPanel", "Image_item1");
        CHECK(std::ranges::any_of(game.host.calls,
                                  [tip = format("showItemTips %d", prize)](const std::string& call) {
                                      return call.starts_with(tip);
                                  }));
    }
}

TEST_CASE("a red packet contains exactly the ingots that the input field shows") {
    Player game("QmMoneyPanel");
    auto& entry = game.widget<TextField>(game.screen, "TextField_18");
    entry.type("500");
    game.hit("Button_52");
    CHECK(game.says("Label_22") == "500");
    CHECK(game.says("Label_21") == "3");

    game.fallSilent();
    // An amount above the limit becomes 999999, and leading zeros are dropped. A sign, a fraction
    // or an empty field gives 0, which is still sent, so the server has to refuse it.
    for (const auto& [typed, amount] :
         {std::pair{"1234567", 999999}, {"-5", 0}, {"0050", 50}, {"1.5", 0}, {"", 0}}) {
        entry.setText("");
        // A digit is typed and erased first, so that the empty case is a field that the player has
        // edited, not one that was merely set to nothing.
        entry.type("7");
        entry.erase();
        entry.type(typed);
        game.hit("Button_52");
        CHECK(game.sent() == functionRequest(qmhb_send_red_packet, amount));
        game.refuse(qmhb_send_red_packet, Error::NotEnoughGold);
    }
}

TEST_CASE("the honour list follows all players, and only a sent packet clears what the player has typed") {
    Player game("QmMoneyPanel");
    auto& entry = game.widget<TextField>(game.screen, "TextField_18");
    entry.type("500");
    // The first place gets the player's own id under another name, so one change tests two things:
    // the list takes over the name, and the player's own rank becomes 1.
    setWorldData(WorldProp::prop_qmhb_rank_begin, game.role.id);
    setWorldText(WorldProp::prop_qmhb_rank_begin, "云中客");
    game.wait(1);
    CHECK(game.says("Label_rank1") == "云中客");
    CHECK(game.says("Label_21") == "1");
    game.fallSilent();
    game.hit("Button_52");
    game.refuse(qmhb_send_red_packet, Error::NotEnoughGold);
    CHECK(entry.text() == "500");
    // The field changes to 800 while the packet of 500 is pending. The success must leave it
    // alone, because it no longer holds what was sent. The last packet is answered without such a
    // change, and clears the field.
    game.hit("Button_52");
    entry.setText("800"); // for the next packet
    game.succeed(qmhb_send_red_packet);
    CHECK(entry.text() == "800");
    game.host.answers = true;
    game.hit("Button_52");
    CHECK(entry.text().empty());
}

TEST_CASE("the pool of red packets and its lists follow what everybody sends") {
    Player game("QmMoney2Panel");
    const int held = std::stoi(game.says("Label_27"));
    game.host.answers = true;
    // The request goes out directly and not through a button of this screen. The pool must grow by
    // the 500 all the same, but the answer must not open a dialog here.
    g_send_func_msg(qmhb_send_red_packet, 500);
    game.wait(0.5);
    CHECK(game.says("Label_27") == std::to_string(held + 500));
    CHECK(game.rows("ListView_74_0_1") == 4);
    CHECK_FALSE(game.isOpen("FloatPanel"));
}

TEST_CASE("a red packet can be grabbed again after a refusal, and its screen counts down until it closes") {
    Player game("QmMoney2Panel");
    setProp(attr_recharge_money, 0);
    game.fallSilent();
    game.hit("Button_26");
    // The refusal has to end the wait, or the second tap on the same button would be swallowed.
    game.refuse(qmhb_grab_red_packet, Refused::AllGone);
    game.host.answers = true;
    game.hit("Button_26");
    CHECK(game.isOpen("FloatPanel"));
    CHECK(game.isShown(game.screen, "Label_66"));
    CHECK(game.says("Label_66") == "28");
    const std::string left = game.says("Label_68");
    game.wait(2);
    // Compares the texts, which puts times in the right order as long as both have the same number
    // of digits.
    CHECK(game.says("Label_68") < left);
    // Moves the clock half an hour on, past the end of the countdown. The second that follows lets
    // the screen notice.
    game.host.worldTime += 1800;
    game.wait(1);
    CHECK_FALSE(game.isOpen(game.screen));
}

TEST_CASE("the charm ranking skips incomplete rows, and sending a gift reduces the gifts left to send") {
    Player game("RegalMainPanel");
    CHECK(game.says("Label_mainname1") == "听雪");
    CHECK(game.rows("ListView_76") == 10);
    game.hit("Button_49");
    CHECK(game.rows("ListView_75_0") == 7);
    // Place 5 is emptied before a name alone is written, since its other fields would otherwise
    // remain and complete the row. The list reads the data when the ranking is reported as
    // finished, and then has six of its seven rows.
    gdvorlen::clear_sub_data("rank", "rankTableName_890", 5);
    gdvorlen::set_sub_data("rank", "rankTableName_890", 5, "str_1", "残缺");
    g_dispatcherEvent("msg_finish", "HandleMessageGetWorldChartWenquanFlowerRankNotify", "", {0});
    game.settle();
    CHECK(game.rows("ListView_75_0") == 6);

    game.hit("Button_send1");
    const auto gift = [&](const char* name) -> Node& {
        return *game.row("RegalGiftPanel", "ListView_13", 1).seek(name);
    };
    const std::string sound = format("playSound %d", SoundEffect::flower);
    // A refusal must stay silent. The sound is searched for among the recorded calls, so this has
    // to be checked before a gift succeeds.
    game.refuse(pd_send_gift, Error::NotEnoughGold);
    CHECK_FALSE(game.called(sound));
    game.allSent();
    game.press(gift("Button_63"));
    // The request names the gift's row and the id of the player next to whose name the button was
    // tapped.
    CHECK(game.sent() == functionRequest(pd_send_gift, 1, findPlayer(0, "听雪")->pid));
    CHECK(Player::words(gift("Label_count")) == "19次");
    CHECK(Player::words(gift("Label_62_0")) == "9");
    CHECK(game.called(sound));
}

TEST_CASE("the player's own rank is updated when the requested ranking arrives") {
    Player game("RegalMainPanel");
    // Joins two labels so that one check covers both: the rank and the remark beside it. The id in
    // int_100 is what makes place 5 the player's own.
    CHECK(game.says("Label_31") + game.says("Label_32") == "无未上榜");
    gdvorlen::set_sub_data("rank", "rankTableName_890", 5, "int_100", game.role.id);
    g_dispatcherEvent("msg_finish", "HandleMessageGetWorldChartWenquanFlowerRankNotify", "", {0});
    CHECK(game.says("Label_31") + game.says("Label_32") == "5已上榜");
}

TEST_CASE("the richest players' models load one by one, and another player's data is ignored") {
    Player game("Regalrichrank");
    // A model counts as drawn once the first child of its panel has children of its own.
    const auto isDrawn = [&](int place) {
        return !game.widget<Node>(game.screen, format("Panel_model%d", place))
                    .children()
                    .at(0)
                    ->children()
                    .empty();
    };
    CHECK(isDrawn(3));
    game.fallSilent();
    g_dispatcherEvent("msg_finish", "HandleMessageGetWorldChartWenquanRichRankNotify", "", {0});
    CHECK(game.rows("ListView_75") == 7);
    // The request names the player in first place. The loop answers with a different id first, and
    // as it checks before each answer, its second round proves that the foreign data drew nothing.
    // The right id draws place 1 and leads to the request for the second player, whose place stays
    // empty until that is answered.
    const std::int64_t first = game.sent().fields[0].value.num();
    for (const std::int64_t player : {first + 1, first}) {
        CHECK_FALSE(isDrawn(1));
        game.host.viewed.id = player;
        uiMessage("SyncOtherPlayer");
    }
    CHECK(isDrawn(1));
    CHECK_FALSE(isDrawn(2));
    CHECK(game.sent().fields[0].value.num() == findPlayer(0, "沧海一粟")->pid);
}

TEST_CASE("a ranking of two leaves the third place vacant") {
    for (const bool isCharm : {true, false}) {
        Player game(isCharm ? "Regalflowerrank" : "Regalrichrank");
        // The server is silent while the places are cleared and the ranking is reported, so that
        // no answer interferes. It answers again afterwards, because the models of the two
        // remaining players still have to be requested.
        game.fallSilent();
        for (int place = 3; place <= 10; ++place)
            gdvorlen::clear_sub_data("rank", format("rankTableName_%d", isCharm ? 890 : 891), place);
        g_dispatcherEvent(
            "msg_finish",
            format("HandleMessageGetWorldChartWenquan%sRankNotify", isCharm ? "Flower" : "Rich"), "", {0});
        game.host.answers = true;
        game.settle();
        CHECK(game.says("Label_mainname3") == "虚位以待");
        CHECK_FALSE(game.isShown(game.screen, isCharm ? "Button_send3" : "Label_maincharm3"));
        CHECK(game.rows(isCharm ? "ListView_75_0" : "ListView_75") == 0);
    }
}

TEST_CASE("a ranked player's tip shows only that player's model, and offers worship or gifts") {
    Customer game;
    constexpr const char* tip = "RegalTips";
    // 77 is the player's id, and the value after it decides what the button does: with 1 it sends
    // worship, with 2, as below, it opens the gifts.
    game.open(tip, "听雪", 77, 1, 5);
    const Node& figure = *game.widget<Node>(tip, "Panel_model").children().at(0);
    // The data of player 78 comes first and must draw nothing, which the check at the start of the
    // second round confirms.
    for (const std::int64_t player : {78, 77}) {
        CHECK(figure.children().empty());
        game.host.viewed.id = player;
        uiMessage("SyncOtherPlayer");
    }
    CHECK_FALSE(figure.children().empty());
    game.allSent();
    game.press(tip, "Button_QD_0");
    CHECK(game.sent() == functionRequest(pd_mobai, 77));

    game.press(tip, "Button_Close_0");
    game.open(tip, "听雪", 77, 2, 5);
    game.allSent();
    game.press(tip, "Button_QD_0");
    game.press(*game.row("RegalGiftPanel", "ListView_13", 2).seek("Button_63"));
    CHECK(game.sent() == functionRequest(pd_send_gift, 2, 77));
}
