// Screens that stay open when a new day begins on the server, and questions that were opened before.
#include "play.h"

#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/companions/user_pet.h"
#include "logic/role/hero_data.h"

using namespace EntityProp;

namespace {

// A hidden button counts as one that takes no taps, and its touch state is asked only when it is
// shown.
bool takesTaps(Game& game, const char* screen, const char* button) {
    return game.isShown(screen, button) && game.widget<Button>(screen, button).isTouchable();
}

// Moves the server's clock by whole days, then lets one second run so that open screens can notice
// the change.
void passDays(Game& game, int days) {
    game.host.worldTime += 86400.0 * days;
    game.wait(1);
}

} // namespace

// Each page is opened before the days pass and is not opened again. The offer is identified by the
// item number in the call for its tip, since a picture has no text to compare.
TEST_CASE("an open page shows the new day's offer") {
    struct Case {
        const char *page, *widget;
        int days;
        const char* call;
    };
    for (const Case& is : {
             Case{"OS_xianshitehui", "Image_6", 1, "showItemTips 30042 bound"},
             Case{"OS_mrthPanel", "Button_icon", 1, "showItemTips 53102 bound 1"},
             Case{"EverydayRechargePanel", "Image_reward3", 5, "showItemTips 51008 bound"},
             Case{"OS_xinyunzhuanpanPanel", "Image_7_1", 1, "showItemTips 51008"},
             Case{"OS_DanbiChongzhiPanel", "Image_item1", 5, "showItemTips 30042 bound"},
             Case{"TreasureHuntPanel", "Image_item1", 1, "showItemTips 51008 1"},
         }) {
        CAPTURE(std::string(is.page));
        Game game;
        // The server opened on the 24th, so the 27th is day 4, the last day of the first range.
        // One day later the second range applies, and item 51008 replaces 30003.
        game.load("gdCircleReward = { { minday = 1, maxday = 4, reward = { { sid = 30003 } } },"
                  "{ minday = 5, maxday = 9, reward = { { sid = 51008 } } } }"
                  "gdTreasureShowDynamic = { { [4] = { { sid = { { 51008 } } } } }, {} }");
        game.reach(is.page);
        passDays(game, is.days);
        game.tap(is.page, is.widget);
        CHECK(game.called(is.call));
    }
}

TEST_CASE("an open screen gives back the used-up attempts when a new day begins") {
    // The label has to read before while the counter holds used, and after once the counter is 0.
    // Labels may count up or down: three uses give 0/3 on one screen, five give (5/5) on another.
    // Without a button only the label is checked.
    struct Case {
        const char* screen;
        Counter counter;
        int used;
        const char *label, *before, *after;
        const char* button = nullptr; // disabled until the new day
    };
    constexpr const char *forSale = "今日可购买次数:", *free = "今日剩余任务次数:", *vote = "Button_left",
                         *accept = "Button_accept";
    for (const Case& is : {
             Case{"praypanel", {EID::qf_money}, 3, "Label_price", "20", "免费", "Button_pray"},
             Case{"RegalGiftPanel", {EID::lwcs}, 10, "Label_64", "购买赠送", "免费赠送"},
             Case{"CailiaoPanel", {1037}, 3, "Label_RemainCnt", "0/3", "3/3", "Button_Get"},
             Case{"FengMoGuPanel", {EID::jyfb}, 3, "Label_RemainCnt", "0次", "3次", "Button_Go"},
             Case{"PvpArenaPanel", {EID::mbkfjjcpp}, 5, "Label_MatchNum", "(5/5)", "(0/5)"},
             Case{"ResourceBack", {10701}, 1, "Label_left", "8", "9"},
             Case{"ChuMoPanel", {EID::qschumo}, 5, "Label_RemainCnt", "0", "5", "Button_Teleport"},
             Case{"WeiWangPanel", {EID::qsweiwang}, 15, "Label_TaskTarget", "30/30", "0/30", "Button_Task"},
             Case{"GongXunPanel", {EID::qsgongxun}, 10, "Label_CntTitle", forSale, free},
             Case{"JingYingPanel", {EID::qsjingying}, 10, "Label_CntTitle", forSale, free},
             Case{"OS_TiantianDafuwengPanel", {EID::richtz}, 3, "Label_13", "0次", "3次"},
             Case{"CityWorshipPanel", {EID::czmb, 'y'}, 10, "Label_surplus_times", "0/10", "10/10", vote},
             Case{"GuildActivityPanel", {EID::hhjd}, 3, "Label_cishu", "0/3", "3/3", "Button_104"},
             Case{"CangqiongFirePanel", {EID::cqsd, 'u'}, 0b1111, "Label_remaincnt", "0", "3", accept},
         }) {
        CAPTURE(std::string(is.screen));
        Game game;
        game.reach(is.screen);
        game.wait(0.5);
        // Set while the screen is open, so the label and the button have to follow the counter. In
        // the first row, three prayers change the price to 20 and block the button.
        setCounter(is.counter, is.used);
        CHECK(game.text(is.screen, is.label) == is.before);
        if (is.button) CHECK_FALSE(takesTaps(game, is.screen, is.button));
        // The clock is not moved in this test: the counter's return to zero stands for the new
        // day.
        setCounter(is.counter, 0);
        CHECK(game.text(is.screen, is.label) == is.after);
        if (is.button) CHECK(takesTaps(game, is.screen, is.button));
    }
}

TEST_CASE("a page that announces the next city war names the one after it from 22:00 on") {
    // The game starts in the first second of the 27th, so 22 hours more lead just past 22:00. The
    // wait is slightly longer than a second, which leaves room for an update that runs once a
    // second.
    const auto until22 = [](Game& game) {
        game.host.worldTime += 22 * 3600;
        game.wait(1.1);
    };
    const std::string today = "12月27日20:00-21:00(周日)", next = "12月30日20:00-21:00(周三)";
    // Each row gives the page, its label, the text before the change, the change and the text
    // after it. The third page names only the date, without the hours or the weekday.
    checkFollows({{"LongChengHegemonyPanel", "Label_28", today, until22, next},
                  {"LongChengApplicatePanel", "Label_1_2_3", today, until22, next},
                  {"OS_gczPanel", "Label_18", "2026年12月27日", until22, "2026年12月30日"}});
}

TEST_CASE("an open shop shows the full price once the discount is over") {
    for (const auto& [shop, holder, label] :
         {std::tuple{"CommonShopGoods1", "ListView_Goods", "lblCurrentNum_1"},
          {"OS_smsdPanel", "Image_price_2", "Label_price"}}) {
        CAPTURE(std::string(shop));
        Game game;
        const auto now = static_cast<std::int64_t>(game.host.worldTime);
        setWorldData(WorldProp::prop_world_happynewyear_secreatstore, 0, 1);
        // The discount began ten seconds ago and ends in sixty. Both bounds are set before the
        // shop opens, so the first price read is the reduced one.
        setWorldData(WorldProp::prop_world_doubleeleven, now - 10);
        setWorldData(WorldProp::prop_world_doubleeleven, now + 60, 1);
        game.reach(shop);
        game.host.answers = true;
        // Waits a second so that the label can catch up, then reads it as a number. The label is
        // sought inside its holder.
        const auto price = [&, holder = holder, label = label] {
            game.wait(1);
            return std::atoll(textIn(game.widget<Widget>(shop, holder), label).c_str());
        };
        const std::int64_t half = price();
        // Together with the second that each price reading waits, this passes the end of the
        // discount, which lay sixty seconds ahead.
        game.wait(60);
        // The full price is halved with integer division, so an odd price fits as well: 1001 / 2
        // gives 500, the same as a half that was rounded down.
        CHECK(price() / 2 == half);
    }
}

// The change happens between the question and the answer, so the player agrees to a price that no
// longer holds. Every row goes through the same steps, and only the way the price changes differs.
TEST_CASE("agreeing pays only the price that was named in the question, and asks again if it has changed") {
    struct Case {
        const char *screen, *button;
        std::function<void(Game&)> change;
        std::optional<Message> request = {}; // none: the request doesn't contain the price
    };
    const Case cases[] = {
        {"PetGrowPanel", "Button_HonorOrMoneyUp", [](Game&) { setCounter({EID::mrcwjbpy}, 3); }},
        {"PetInfoPanel", "Button_Release",
         [](Game&) { g_set_user_pet_lvl(g_user_pet_get_idx_by_iid(901), 31); }},
        {"OS_tehuiPanel", "Button_buy", [](Game&) { setProp(attr_os_fight_tehui_hasget1, 1); }},
        {"MagicalRingPanel", "Button_jihuo",
         [](Game&) {
             // The counter is 0 when the question is asked and 1 when it is answered; the request
             // sent after the second question has to carry 2.
             setCounter({EID::rxjz, 'y'}, 1);
         },
         functionRequest(FuncProp::ardent_ring, 2)},
        {"OS_xianshitehui", "Button_buy", [](Game& game) { passDays(game, 1); },
         functionRequest(FuncProp::OpenServerActivityNew, 11, 4, 1)},
    };
    for (const Case& is : cases) {
        CAPTURE(std::string(is.screen));
        Game game;
        // Enough gold and money that a shortage does not stop the purchase before or after the
        // price changes.
        setProps({{attr_gold, 90000}, {attr_money, 9000000}});
        setCounter({EID::rxjz, 'y'}, 0);
        game.reach(is.screen);
        game.tap(is.screen, is.button);
        is.change(game);
        sayYes(game);
        game.wait(0.5);
        // The first agreement must send nothing, because it was given for the old price. The next
        // sayYes answers the question that names the new one.
        CHECK(game.allSent().empty());
        sayYes(game);
        const Message sent = game.sent();
        // Where no request is given, the message is compared with itself, so such a row checks
        // when the request is sent but not what it contains.
        CHECK(sent == is.request.value_or(sent));
    }
}
