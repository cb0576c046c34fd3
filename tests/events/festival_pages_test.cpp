/*
 * Opens the festival pages in a simulated game, taps their buttons, and checks the texts, the
 * requests sent and the goods received. Most cases follow one path: set the gold and the event's
 * time, reach the page, tap, answer the question, then look at the request or at the changed page.
 * With host.answers on, the sample server reacts to requests; otherwise the test reads them or
 * refuses them itself. Time is moved either by waiting or by shifting the world time, which is how
 * pages are made to change their offer while they are open. The small helpers before the first
 * case keep these steps short.
 */
#include "page.h"

#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/events/festival_events.h"
#include "logic/events/festival_offers.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "screens/figures/figure.h"
#include "value/text.h"

using namespace EntityProp;
using namespace FuncProp;
using namespace WorldProp;

namespace {

constexpr std::int64_t day = 86400;
constexpr const char *halloween = "OpenHalloween", *question = "FloatPanel";
using Notes = std::vector<std::string>;

bool has(const std::string& text, const char* part) { return text.find(part) != std::string::npos; }
std::int64_t gold() { return HeroData::getProp(attr_gold); }
void playWoman() { gdvorlen::set_data("hero", "gender", 2); }
// Looks at the last request to open a screen, so it holds even if the screen itself hasn't
// appeared.
bool asksForRecharge() { return eventRecord("ui_open").value(1).isText("RechargePanel"); }

// Adds up all stacks of the item, since one item may fill several places in the bag. The result is
// 0 if there is none.
std::int64_t held(std::int64_t item) {
    std::int64_t count = 0;
    for (const ItemPtr& own : gdUserItem.items())
        if (own->sid == item) count += own->count;
    return count;
}

// Needs an open question. The half second lets the consequences of the tap arrive before the
// caller checks them.
void confirm(Game& game) {
    game.tap(question, "Button_QD");
    game.wait(0.5);
}

// Fits buttons that ask first. If the tap brings up no question, there is nothing to confirm.
void buy(Game& game, const char* page, const char* button) {
    game.tap(page, button);
    confirm(game);
}

// Sets an event that lasts seven days and started `seconds` ago.
void startedSecondsAgo(int window, std::int64_t seconds) {
    setWorldData(window, storedWorldTime() - seconds);
    // The end is derived from the start, so 7 * day puts it at the current second. A negative
    // `seconds` gives an event that is still to come.
    setWorldData(window, storedWorldTime() - seconds + 7 * day, 1);
}

} // namespace

TEST_CASE("Halloween's notices count down and lose their red points, and the jade page leads to its NPC") {
    Game game;
    game.wait(0.5); // so that the countdown doesn't tick exactly when the second changes
    game.open(halloween);
    // Five days minus two full ticks leave 4 days, 23:59:58. After the next 1.1 seconds a third
    // tick has passed, and the other page shows 57.
    game.wait(2.1);
    CHECK(game.text("OH_caishenPanel", "txt_timeleft") == "4天23小时59分58秒");
    tapTabAt(game, halloween, 3);
    game.wait(1.1);
    CHECK(game.text("OH_DoubleexpPanel", "Label_36_0") == "4天23小时59分57秒");
    // In this text a space after a tab's name means no red point, an exclamation mark would mean
    // one, and brackets enclose the tab that is open.
    CHECK(has(tabsOf(game, halloween), "金猪送礼 "));
    CHECK(has(tabsOf(game, halloween), "[双倍经验] "));

    constexpr const char* jade = "OH_BiyuduihuanPanel";
    tapTabAt(game, halloween, 6);
    game.tap(jade, "btn_huoqu");
    CHECK(has(tabsOf(game, halloween), "[砸金蛋]"));
    // The button before has led to the tab of the eggs, so the jade page must be opened again.
    tapTabAt(game, halloween, 6);
    setLevel(49);
    // Drops older notes, so that the next check sees just the answer to the tap.
    game.takeNotes();
    game.tap(jade, "btn_hecheng");
    CHECK(game.takeNotes() == Notes{"您的等级不足"});
    // A refusal must leave no destination behind, or a later arrival could open the wrong screen.
    CHECK(sharedState->g_dTeleportToNpcData == 0);
    setLevel(50);
    game.host.answers = true;
    game.tap(jade, "btn_hecheng");
    CHECK(game.called("teleportToNpc 12106"));
    CHECK(sharedState->g_dTeleportToNpcData == 5);
    // The screen for the jade opens after the arrival, not at the tap itself.
    game.wait(0.5);
    CHECK(game.isOpen("HeChengBiyuEquipPanel"));
}

TEST_CASE("the buttons of notices open the shop and the recharge screen") {
    const struct {
        const char *page, *button, *screen;
    } cases[] = {{"OE_KuangHuanPanel", "btn_goshop", "ShopPanel"},
                 {"OY_KuangHuanPanel", "btn_gorecharge", "RechargePanel"},
                 {"OY_NewYearRedbag", "Button_charge", "RechargePanel"},
                 {"OT_ClothshowPanel", "btn_goto", "Com_ReRankPanel"}};
    for (const auto& is : cases) {
        Game game;
        game.reach(is.page);
        game.tap(is.page, is.button);
        CHECK_MESSAGE(game.isOpen(is.screen), is.page);
    }
}

TEST_CASE("the advert checks the level that the player had when it opened") {
    // The two levels lie on either side of the limit of 50. Both players are then raised to 60, so
    // a check at the time of the tap would wrongly let the first one through.
    for (const int level : {49, 50}) {
        Game game;
        setLevel(level);
        game.reach("OX_AdverPanel");
        setLevel(60);
        game.takeNotes();
        game.tap("OX_AdverPanel", "Button_20");
        CHECK(game.called("teleportToNpc 11123") == (level == 50));
        CHECK(game.takeNotes() == (level == 50 ? Notes{} : Notes{"等级不足！"}));
    }
}

TEST_CASE("opening a notice chooses its picture and marks it as seen") {
    Game game;
    // An end at the current second still counts as running and shows the first picture. One second
    // later the page takes the other one.
    for (const int over : {0, 1}) {
        setWorldData(prop_world_seventh, storedWorldTime() - over, 1);
        Screen* page = game.attach(loadScene("OR_doubelexpPanel"));
        CHECK(has(game.widget<Image>("OR_doubelexpPanel", "Image_1").picture(), over ? "summerexp" : "qixi"));
        // Closed before the next round, so that the lookup by name can't find the old page.
        page->close();
    }
    game.open("OM_doubelexpPanel");
    CHECK(!unviewedPages->g_os_midAutumnFestival_shuangbei);
}

TEST_CASE("each festival page sends its own request") {
    struct Case {
        const char *page, *button;
        // x is the argument that the request carries, with 0 for the functions that need none.
        int function, x;
    };
    const Case cases[] = {
        {"OQ_jinzhuPanel", "btn_goto", seventh_gotoAc_jzsl, 0},
        {"OG_CaiShenPanel", "btn_goto", thanksgiving_gotoAc_jzsl, 0},
        {"OK_CaiShenPanel", "btn_goto", doubledenier_gotoAc_jzsl, 0},
        {"OE_DengLuPanel", "btn_lingqu", doubleeleven_get_box, 0},
        {"OY_DengLuPanel", "btn_buy", happynewyear_buy_box_key, 0},
        {"OE_ZheKouTeMaiPanel", "btn_buy", womenday_buy_dominatesale, 1},
        {"OK_myfationPanel", "Button_15_0", doubledenier_buy_fasion, 1},
        {"OD_SummerCjPanel", "Button_15_0_0", ninthday_buy_fashion, 1},
        {"OR_SummerTehuiPanel", "Button_buy", summer_one_time_buy, 3},
        {"OR_SummerWingPanel", "Button_buy", summer_buy_gift, 2},
    };
    for (const Case& is : cases) {
        CAPTURE(std::string(is.page));
        Game game;
        // Enough gold for each purchase in the table, since a player who can't pay is sent to the
        // recharge and no request goes out.
        setProp(attr_gold, 49800);
        game.reach(is.page);
        game.tap(is.page, is.button);
        // Purchases ask first while visits and claims don't, so the question is answered only if
        // it is there.
        if (game.isOpen(question)) game.tap(question, "Button_QD");
        CHECK(game.sent() == functionRequest(is.function, is.x));
    }
}

TEST_CASE("the way to the golden pigs blocks no other entrance, because the role may already be there") {
    Game game;
    game.reach("OQ_jinzhuPanel");
    // The second tap comes before any answer. The first must not have locked the way, since a role
    // that is already there may cause no change of map that would unlock it.
    for (int tap = 0; tap < 2; ++tap) game.tap("OQ_jinzhuPanel", "btn_goto");
    CHECK(game.sent() == functionRequest(seventh_gotoAc_jzsl));
    CHECK_FALSE(isEntering());
}

TEST_CASE("every offer can be bought, and is then shown as bought") {
    struct Case {
        // Several page names in one string, separated by spaces, because these pages share the
        // names of their button and mark.
        const char *pages, *button, *mark;
    };
    const Case cases[] = {
        {"OD_guangyitemaiPanel OT_WingsPanel OG_ZheKouSel OE_ZheKouTeMaiPanel OH_ZhuzaijingpoPanel "
         "OK_ZheKouTeMaiPanel",
         "btn_buy", "Image_buy"},
        {"OR_SummerTehuiPanel OR_SummerWingPanel", "Button_buy", "Image_buy_0_0"},
        {"OD_SummerCjPanel OR_SummerCjPanel", "Button_15_0_0", "Image_buy_0"},
        {"OK_myfationPanel", "Button_15_0", "Image_buy"},
    };
    for (const Case& is : cases)
        for (const std::string& page : split(is.pages, ' ')) {
            CAPTURE(page);
            Game game;
            setProp(attr_gold, 49800);
            game.reach(page);
            game.host.answers = true;
            buy(game, page.c_str(), is.button);
            // The prices differ from page to page, so it is enough that some gold is gone.
            CHECK(gold() < 49800);
            CHECK(game.isShown(page, is.mark));
            CHECK(!game.isShown(page, is.button));
        }
}

TEST_CASE("login chests and their keys") {
    constexpr const char* page = "OH_DenglubaoxiangPanel";
    Game game;
    game.reach(page);
    game.host.answers = true;
    // The lines above run again for each subcase, so each begins with a new Game and a newly
    // opened page.
    SUBCASE("the VIP level decides how many there are, and they are claimed once") {
        setProp(attr_vip_level, 3);
        CHECK(game.text(page, "lingqu_num") == "3");
        game.tap(page, "btn_lingqu");
        game.wait(0.5);
        CHECK(held(50587) == 3);
        CHECK(game.text(page, "lingqu_num") == "0");
        CHECK(has(tabsOf(game, halloween), "[登录宝箱] "));
        game.takeNotes();
        // Empties the record of requests, so that the check after the second tap proves that
        // nothing more was sent.
        game.allSent();
        game.tap(page, "btn_lingqu");
        CHECK(game.takeNotes() == Notes{"宝箱已经领取过了！"});
        CHECK(game.allSent().empty());
        setProp(attr_halloween_box_is_get, 0); // a new day
        CHECK(game.text(page, "lingqu_num") == "3");
    }
    SUBCASE("the price of a key is checked only after the question") {
        // A key costs 50: the first purchase leaves 49 of 99. The second still gets its question,
        // and fails only when the player agrees.
        setProp(attr_gold, 99);
        buy(game, page, "btn_buy");
        CHECK(gold() == 49);
        CHECK(held(50588) == 1);
        game.takeNotes();
        game.allSent();
        game.tap(page, "btn_buy");
        game.tap(question, "Button_QD");
        CHECK(game.takeNotes() == Notes{"你的元宝不足"});
        CHECK(asksForRecharge());
        CHECK(game.allSent().empty());
    }
}

TEST_CASE("a sale's day is counted from its start, and is the seventh before and after the sale") {
    Game game;
    // Started seconds are rounded up to days: exactly one day is still day 1, one second more is
    // day 2. The very first second gives 0, and both -1 and 7 * day + 1 give 7.
    const std::pair<std::int64_t, int> cases[] = {{-1, 7},      {0, 0},       {1, 1},          {day, 1},
                                                  {day + 1, 2}, {7 * day, 7}, {7 * day + 1, 7}};
    for (const auto& [ago, row] : cases) {
        startedSecondsAgo(prop_world_moon, ago);
        CHECK(saleDay(prop_world_moon) == row);
    }
}

TEST_CASE("the sale of the day") {
    constexpr const char* sale = "OM_ZhuzaijingpoPanel";
    Game game;
    // Ten seconds before the third day begins, so a short wait is enough to cross into it.
    startedSecondsAgo(prop_world_moon, 2 * day - 10);
    game.reach(sale);
    Page page(game, sale);
    SUBCASE("is bought after a question, even if the first attempt was refused") {
        game.wait(2);
        // Seven days minus two days plus ten seconds, minus the two seconds waited, leave 5 days
        // and 8 seconds.
        CHECK(page.text("label_lefttime") == "5天0小时0分8秒");
        CHECK(page.text("Label_daytime") == "23小时59分57秒");
        CHECK(page.text("AtlasLabel_11") + " " + page.text("AtlasLabel_12") == "600 298");
        buy(game, sale, "btn_buy");
        // After the refusal the button must work again, which the second purchase proves.
        game.refuse(teacherday_Buy_WingSale, Error::NotEnoughGold);
        game.host.answers = true;
        // The bag may hold feathers from the start, so the gain is compared with this count.
        const std::int64_t feathers = held(51008);
        buy(game, sale, "btn_buy");
        CHECK(gold() == 1280 - 298);
        CHECK(held(51008) == feathers + 20);
        CHECK(game.isShown(sale, "Image_buy"));
        CHECK(!game.isShown(sale, "btn_buy"));
    }
    SUBCASE("changes with the day, and agreeing to yesterday's sale asks about today's") {
        game.tap(sale, "btn_buy");
        // The question about the second day stays open while the third begins and the price
        // changes.
        game.wait(12);
        CHECK(page.text("AtlasLabel_12") == "498");
        // Agreeing sends nothing, because the offer behind the question is gone. A new question
        // takes its place, and the next confirmation buys.
        confirm(game);
        CHECK(game.allSent().empty());
        confirm(game);
        CHECK(game.sent() == functionRequest(teacherday_Buy_WingSale, 1));
    }
    SUBCASE("is sold again once the server has cleared yesterday's purchase") {
        setProp(attr_wing_gift_state, 1);
        // The day has changed but the purchase is still recorded, so the button stays hidden until
        // the server clears it.
        game.wait(12);
        CHECK(!game.isShown(sale, "btn_buy"));
        setProp(attr_wing_gift_state, 0);
        game.wait(1);
        CHECK(game.isShown(sale, "btn_buy"));
    }
    SUBCASE("is empty on a day without a row in the table") {
        // The table is emptied while the page is open, so the change of day finds no row. Old
        // prices and the old icon must not stay.
        game.load("gdWingSale = {}");
        game.wait(12);
        CHECK(!game.isShown(sale, "btn_buy"));
        CHECK(page.text("AtlasLabel_12") == "");
        CHECK(game.widget<Image>(sale, "icon_giftitem").children().empty());
    }
}

TEST_CASE("an offer without a row in the tables has no buy button") {
    Game game;
    game.load("gdOneTime = {} gdHappyNewYear = {} gdDoubledenierGetTitle = {}");
    // Reads the button before it closes the page. Without the close, the next call with the same
    // page could find this one.
    const auto sells = [&game](const char* page, int tab, const char* button) {
        Screen* shown = game.attach(loadScene(page, {tab}));
        const bool hasButton = game.isShown(page, button);
        shown->close();
        return hasButton;
    };
    CHECK(!sells("OS_oncelifetimePanel", 0, "Button_15"));
    CHECK(!sells("OY_myfationPanel", 5, "Button_15_0"));
    CHECK(!sells("OK_myfationPanel", 5, "Button_15_0"));
    CHECK(!sells("OK_myfationPanel", 6, "Button_15_0"));
    // This tab still has its row, which proves that the helper can find a button and the checks
    // above don't pass by accident.
    CHECK(sells("OK_myfationPanel", 4, "Button_15_0"));
}

TEST_CASE("an open page switches to its new offer, and agreeing to the old one asks again") {
    struct Case {
        const char *page, *button;
        int window, function; // window 0: the days since the server opened
        int daysLater, x;
        const char *label, *next;
    };
    for (const Case& is : {
             Case{"OR_SummerTehuiPanel", "Button_buy", prop_world_summer, summer_one_time_buy, 1, 4,
                  "AtlasLabel_Gold_new", "888"},
             Case{"OR_SummerWingPanel", "Button_buy", prop_world_summer_wing, summer_buy_gift, 2, 3,
                  "AtlasLabel_Gold_new", "1980"},
             Case{"OS_oncelifetimePanel", "Button_15", 0, one_time_buy, 1, 4, "AtlasLabel_20", "388"},
         }) {
        CAPTURE(std::string(is.page));
        Game game;
        game.reach(is.page);
        setProp(attr_gold, 5000);
        game.tap(is.page, is.button);
        // Moves the clock by whole days at once, and the second that follows lets the page notice.
        // The summer offer goes from row 3 to row 4 after one day, for example.
        game.host.worldTime += double(is.daysLater * day);
        game.wait(1);
        CHECK(Page(game, is.page).text(is.label) == is.next);
        // This answers the question about the old offer, so no request may go out. The second
        // confirmation answers the new question and sends the new row.
        confirm(game);
        CHECK(game.allSent().empty());
        confirm(game);
        CHECK(game.sent() == functionRequest(is.function, is.x));
    }
}

TEST_CASE("New Year's outfit, weapon skin and title are sold separately") {
    constexpr const char* page = "OY_myfationPanel";
    Game game;
    playWoman();
    game.reach(page);
    game.host.answers = true;
    buy(game, page, "Button_15_0");
    CHECK(held(50582) == 1);
    CHECK(game.isShown(page, "Image_buy"));
    tapTabAt(game, "NewYearACT", 6);
    // Owning the outfit must not hide the button of the weapon skin, although both tabs use the
    // same page.
    CHECK(game.isShown(page, "Button_15_0"));
    tapTabAt(game, "NewYearACT", 7);
    CHECK(game.isShown(page, "effect_511"));
    buy(game, page, "Button_15_0");
    // Bit 0 is the outfit and bit 2 the title. Bit 1 stays clear because the weapon skin was not
    // bought.
    CHECK(HeroData::getProp(happynewyear_attr_discount_gift_state) == 0b101);
    game.tap(page, "Image_bg3_0");
    CHECK(game.called("showItemTips 50584 bound"));
}

TEST_CASE("the summer's look set") {
    constexpr const char* page = "OR_SummerCjPanel";
    Game game;
    SUBCASE("leads to the recharge when the player can't afford it") {
        game.reach(page);
        game.tap(page, "Button_15_0_0");
        CHECK(asksForRecharge());
        // The gold is checked before the question here, unlike with the keys of the login chests.
        CHECK(!game.isOpen(question));
        CHECK(game.takeNotes().empty());
    }
    SUBCASE("is the second one after a week, with its own weapon for women too") {
        playWoman();
        // Exactly seven days still belong to the first set, and one second more brings the second.
        startedSecondsAgo(prop_world_summer, 7 * day);
        CHECK(!summerSellsSecondSet());
        startedSecondsAgo(prop_world_summer, 7 * day + 1);
        Page shown(game, page);
        CHECK(lookSet(true).outfit.item == 50545);
        CHECK(modelOfRole(HeroModelType::Type_Cloth, lookSet(true).bodyLook, 2) == "d_020");
        game.tap(page, "Image_bg3_0_0");
        CHECK(game.called("showItemTips 50546 bound"));
    }
    SUBCASE("turns into the second one while the page is open") {
        // Two more seconds pass the limit, so a wait of three is enough.
        startedSecondsAgo(prop_world_summer, 7 * day - 1);
        Page shown(game, page);
        game.wait(3);
        game.tap(page, "Image_bg3_0_0");
        CHECK(game.called("showItemTips 50546 bound"));
    }
}

TEST_CASE("a new server's pack of the day is bought once") {
    constexpr const char* page = "OS_oncelifetimePanel";
    Game game;
    // Bit 1 belongs to yesterday. The purchase must set bit 2 and keep the old one, which gives
    // 0b110.
    setProp(attr_one_time_hasget, 0b10); // the pack of yesterday
    game.reach(page);
    game.host.answers = true;
    CHECK(game.text(page, "Label_time").starts_with("9小时59分"));
    game.tap(page, "Image_reward5");
    CHECK(game.called("showItemTips 51009 bound")); // bound, although the pack itself isn't
    // Closes the tips, which would otherwise lie over the button.
    game.tapOutside();
    buy(game, page, "Button_15");
    CHECK(held(53133) == 1);
    CHECK(HeroData::getProp(attr_one_time_hasget) == 0b110);
    // A page that is opened anew must find the purchase in the stored data, not in what the old
    // page remembered.
    game.reach(page);
    CHECK(game.isShown(page, "Image_hasget"));
    CHECK(!game.isShown(page, "Button_15"));
}
