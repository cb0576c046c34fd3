/*
 * The test cases cover the reward lists for recharging, spending and similar goals: which rows can
 * be claimed, in which order they stand, and what a claim sends. While the host does not answer, a
 * test reads the request itself and then refuses or serves it; with answers switched on, the claim
 * runs through to its reward. Counters and props may change while a page is open, and the page has
 * to follow. Rows move after a claim, so a place number holds only until then.
 */
#include "page.h"
#include "play.h"

#include "core/common_func.h"
#include "core/payment.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/runtime/store.h"

using namespace EntityProp;
using namespace FuncProp;

namespace {

void merge(Game& game) { way::in(Situation::MergedServer)(game.host); }

} // namespace

TEST_CASE("each recharge list shows its dates and sends its own claim; rewards fly only after a success") {
    constexpr const char* opened = "2026年12月24日-2026年12月30日23时59分59秒";
    constexpr const char* merged = "2026年12月27日-2027年1月2日23时59分59秒";
    constexpr const char* festival = "2026年12月25日-2027年1月1日0时0分0秒";
    // Counted from the start of the 27th, the first ends on the 31st at 10:00, seven full days
    // after the opening at that hour. The second ends seven days after the 27th began, and the
    // third at midnight on 1 January.
    constexpr const char *ofOpened = "4天9小时59分59秒", *ofMerged = "6天23小时59分59秒",
                         *ofFestival = "5天0小时0分0秒";
    // The dates are null for a page whose date label is not checked. The function with x and y is
    // the request expected for the first row, and flies tells whether a successful claim sends
    // items across the screen.
    struct Case {
        const char* file;
        const char *dates, *countDown, *left;
        int function, x, y;
        bool flies;
    };
    // Some lists share a function and differ only in the first argument: nationalday_lxzc gets 2
    // from the list of days in a row and 1 from the list of totals. In the double recharges, 600
    // is the key of the row labelled 6.
    const Case cases[] = {
        {"LeiJiChongZhiPanel", opened, "Label_21", ofOpened, OpenServerActivityNew, 9, 2, false},
        {"LeiJiXiaoFeiPanel", opened, "Label_21", ofOpened, ljxf_get_reward, 1, 0, true},
        {"OS_tujianPanel", opened, "Label_21", ofOpened, tjjj_get_reward, 1, 0, false},
        {"LXchongzhiPanel", merged, "Label_21", ofMerged, lxcz_get_reward, 2, 0, true},
        {"MS_myLXchongzhiPanel", merged, "Label_21", ofMerged, merge_lxcz_get_reward, 2, 0, true},
        {"MS_myLeiJiChongZhiPanel", merged, "Label_21", ofMerged, OpenServerActivityNew, 12, 2, false},
        {"MS_myLeiJiXiaoFeiPanel", merged, "Label_21", ofMerged, merge_ljxf_get_reward, 1, 0, true},
        {"MS_herolevelPanel", merged, "Label_21", ofMerged, merge_merge_activity, 3, 1, true},
        {"ON_LXchongzhiPanel", festival, "Label_21", ofFestival, nationalday_lxzc, 2, 0, true},
        {"OT_LianxuChongZhiPanel", festival, "Label_21_0", ofFestival, womenday_lxzc, 2, 0, true},
        {"Com_LjRechargePanel", nullptr, "Label_21", ofFestival, teacherday_lxcz_get_reward, 1, 0, false},
        {"ON_LjRechargePanel", nullptr, "Label_21", ofFestival, nationalday_lxzc, 1, 0, false},
        {"OE_DoubleCharge", nullptr, "Label_36", ofFestival, doubleeleven_getdoublegold, 600, 0, false},
        {"OY_DoubleCharge", nullptr, "Label_36", ofFestival, happynewyear_getdoublegold, 600, 0, false},
    };
    for (const Case& is : cases) {
        CAPTURE(std::string(is.file));
        Game game;
        // This compares pointers, not texts, so a row must use the constant itself. The merge has
        // to come before the page is made, because the dates depend on it.
        if (is.dates == merged) merge(game);
        setProp(attr_gold_used, 200);
        Page page(game, is.file);
        if (is.dates) CHECK(page.text("Label_acttime1") == is.dates);
        CHECK(page.text(is.countDown) == is.left);
        // A successful claim can move the row, so it is found again by its tag and not by its
        // place.
        const int row = page.row(1).tag();

        page.claim(1);
        CHECK(game.sent() == functionRequest(is.function, is.x, is.y));
        // The host is not answering yet, so the test refuses the claim itself. Nothing may fly,
        // and the button has to work again for the second claim.
        game.refuse(is.function, Error::Item_Player_BagisFull);
        CHECK(page.flying() == 0);

        game.host.answers = true;
        page.claim(1); // the button is enabled again
        game.wait(0.5);
        CHECK((page.flying() > 0) == is.flies);
        CHECK(!page.list().inner().childByTag(row)->seek("Button_get")->isShown());
    }
}

TEST_CASE("the carnival's recharge reward can be claimed, and the handbook shows progress and stock") {
    Game game;
    game.host.answers = true;
    game.tap("LeftMenuPanel", "Button_2");
    tapTabAt(game, "OpenServerPanel", 4);
    // The tab has already opened this page, so Page attaches no second copy and works with the one
    // in the window.
    Page page(game, "LeiJiChongZhiPanel");
    CHECK(page.text("AtlasLabel_66") == "680");
    CHECK(page.rows("Label_left").starts_with("500元宝 Button_get\n2000元宝 Image_cantget\n"));
    page.claim(1);
    game.wait(0.5);
    CHECK(page.rows("Label_left").ends_with("100元宝 Image_hasget\n500元宝 Image_hasget\n"));
    // The space after the bracket matters: a lit red point would put an exclamation mark there. So
    // this checks that the point went out with the claim.
    CHECK(tabsOf(game, "OpenServerPanel").find("[累计充值] ") != std::string::npos);
    // Exactly the amount that the next row requires, which has to be enough to make it claimable.
    setProp(attr_os_fight_recharge_cnt, 2000);
    CHECK(page.rows("Label_left").starts_with("2000元宝 Button_get\n"));

    game.tap("OpenServerPanel1", "Button_records4");
    tapTabAt(game, "OpenRechargePanel", 5);
    Page goals(game, "OS_tujianPanel");
    CHECK(goals.text(1, "Label_31") == "2/2");
    CHECK(goals.text(1, "Label_left") == "212");
    CHECK(goals.text(2, "Label_31") == "1/3");
}

TEST_CASE("a handbook goal without a requirement can be claimed, and used-up goals are listed last") {
    Game game;
    // The order expected is claimable, unreached, claimed, used up. The free goal can be claimed
    // at 0/3 because it names neither a level nor a quality. The claimed goal has no stock left
    // but still shows as claimed, not as used up.
    game.load(R"(gdOpenServerData = { picture = {
        { name = "gone", reqlevel = 1, reqcnt = 1, rewardcnt = 88 },
        { name = "claimed", reqlevel = 1, reqcnt = 1, rewardcnt = 0 },
        { name = "far", reqquality = 4, reqcnt = 9, rewardcnt = 5 },
        { name = "free", reqcnt = 3, rewardcnt = 5 },
    } })");
    // Bit 1 marks the second goal of the table as claimed.
    setCounter({10690}, 0b10);
    Page page(game, "OS_tujianPanel");
    CHECK(page.rows() == "free Button_get\nfar Image_cantget\nclaimed Image_hasget\ngone Image_notget\n");
    CHECK(page.text(1, "Label_31") == "0/3");
}

TEST_CASE("a claim disables only its own button until it is answered") {
    for (const auto& [file, function] : {std::pair{"LeiJiXiaoFeiPanel", ljxf_get_reward},
                                         {"MS_myLeiJiXiaoFeiPanel", merge_ljxf_get_reward},
                                         {"OS_QmVipPanel", all_player_vip}}) {
        CAPTURE(std::string(file));
        Game game;
        if (function == merge_ljxf_get_reward) merge(game);
        setProp(attr_gold_used, 1000);
        setWorldData(WorldProp::prop_world_vip_cnt, 200);
        Page page(game, file);
        // Taps both rows twice. The second round meets disabled buttons, so two requests leave
        // instead of four.
        const auto claimBoth = [&] {
            for (const int place : {1, 2, 1, 2}) page.claim(place);
            return game.allSent();
        };
        const std::vector<Message> both = claimBoth();
        REQUIRE(both.size() == 2);
        // One refusal frees one button, that of the claim sent first; the second row stays blocked
        // and sends nothing.
        game.refuse(function, Error::Item_Player_BagisFull);
        CHECK(claimBoth() == std::vector{both[0]});
        // After ten and a half seconds without an answer both buttons have to work again.
        game.wait(10.5);
        CHECK(claimBoth() == both);

        // The answers are served one after the other with no wait, so the first items are still
        // flying when the second ones join them. Each answer must launch only its own reward,
        // hence twice the count.
        serve(both[0]);
        const long ofOne = page.flying();
        CHECK(ofOne > 0);
        serve(both[1]);
        CHECK(page.flying() == 2 * ofOne);
    }
}

TEST_CASE("a single recharge gives the day's reward, and moves to the end of the list once it is claimed") {
    Game game;
    // Puts the opening twenty days back, which makes this the server's day 21. It is set before
    // the page opens, so the list is built for that day.
    gdvorlen::set_data("activity", "world_begin_time",
                       static_cast<std::int64_t>(game.host.worldTime) - 20 * 86400);
    game.reach("OS_DanbiChongzhiPanel");
    Page page(game, "OS_DanbiChongzhiPanel");
    game.host.answers = true;
    const std::int64_t before = CommonFunc::getItemCount(30042);
    page.claim(1);
    game.wait(0.5);
    CHECK(CommonFunc::getItemCount(30042) == before + 1);
    CHECK(page.rows("AtlasLabel_18") == "30 Ig_NoOver\n98 Ig_NoOver\n6 Ig_Over\n");

    game.tap(page.file, "Button_19");
    CHECK(game.isOpen("TipsPanel"));
}

TEST_CASE("double recharges are sorted by amount, and the list scrolls to a claim beyond the third row") {
    Game game;
    // The keys are out of order on purpose, so sorting has to happen in the page. A row's label is
    // its key divided by 100: 650 is shown as 6.5.
    game.load("gdDoubleGold = { [3000] = {}, [100] = {}, [650] = {}, [9000] = {}, [5000] = {} }");
    // Bit 3 belongs to the third row, and bit 0 lights none. The third row is in view without
    // scrolling, so the offset stays 0.
    setCounter({EID::doubleonedbcz}, 0b1001);
    Page page(game, "OE_DoubleCharge");
    CHECK(page.rows("AtlasLabel_18").starts_with("1 Ig_NoOver\n6.5 Ig_NoOver\n30 Button_get\n"));
    CHECK(page.list().offset().y == 0);
    // Bit 4 makes the fourth of five rows claimable, and the list scrolls to 4/5 of its range. The
    // claim then sends the key 5000, not the amount on the label.
    setCounter({EID::doubleonedbcz}, 0b10000);
    game.wait(0.3);
    CHECK(page.list().offset().y == doctest::Approx(0.8 * page.list().range().y));
    page.claim(4);
    CHECK(game.sent() == functionRequest(doubleeleven_getdoublegold, 5000));
}

TEST_CASE("a payment updates the open lists, and only a day's first one counts as another day in a row") {
    Game game;
    game.host.answers = true;
    // The four pages are open in the same game, so one payment has to reach them all without
    // reopening.
    Page days(game, "ON_LXchongzhiPanel"), total(game, "Com_LjRechargePanel");
    Page single(game, "OS_DanbiChongzhiPanel"), doubled(game, "OE_DoubleCharge");
    // Two payments on one day: both amounts become claimable, but the days in a row rise only to
    // 3, so the fourth day stays out of reach.
    for (const int amount : {30, 6}) CommonFunc::recharge(amount);
    game.wait(0.5);
    CHECK(days.text("Label_274") == "3");
    CHECK(days.rows().starts_with(
        "连续充值2天 Button_get\n连续充值3天 Button_get\n连续充值4天 Image_cantget\n"));
    CHECK(total.text("AtlasLabel_66") == "36680");
    for (Page* page : {&single, &doubled})
        CHECK(page->rows("AtlasLabel_18").starts_with("6 Button_get\n30 Button_get\n98 Ig_NoOver\n"));
}

TEST_CASE("the dragon soul's rewards are listed without a claim button") {
    Game game;
    Page page(game, "OS_longhunPanel");
    // rows() adds the name of any claim button or picture that is shown, so a bare label proves
    // that none is.
    CHECK(page.rows() == "10级\n30级\n60级\n");
    CHECK(page.text(1, "Label_left") == "1000");
}

TEST_CASE("event pages show what the player has recharged or reached since they opened") {
    // Two pages read this counter, so one change serves both rows.
    const auto recharge = [](Game&) { setCounter({EID::gfmrsc}, 30000); };
    checkFollows(
        {{"LXchongzhiPanel", "Label_276", "0元宝", recharge, "30000元宝"},
         {"OS_xinyunzhuanpanrukouPanel", "AtlasLabel_28", "0", recharge, "30000"},
         {"OS_KFRankPanel", "Label_92", "80级", [](Game&) { setLevel(90); }, "90级"},
         {"OS_QmVipPanel", "AtlasLabel_66", "63",
          [](Game&) { setWorldData(WorldProp::prop_world_vip_cnt, 100); }, "100"},
         {"VIPTopPanel", "Rich_count", "全服已有63位玩家成为尊贵的VIP",
          [](Game&) { setWorldData(WorldProp::prop_world_vip_cnt, 100); }, "全服已有100位玩家成为尊贵的VIP"},
         {"OD_rechargesign_main", "AtlasLabel_day", "3", [](Game&) { setProp(attr_ljczqd_days, 4); }, "4"},
         {"QiRiMuBiaoPanel", "AtlasLabel_78", "10",
          [](Game& game) {
              // Starting at 10, five more points give 15. This change also waits a second before
              // the label is compared.
              addProp(attr_qrmb_active_value, 5);
              game.wait(1);
          },
          "15"}});
}
