/*
 * Checks that the price a player reads is the price that leaves the purse. A fresh Game opens one
 * screen per case, taps its buying button and accepts the question in FloatPanel if one appears.
 * The balances come from HeroData, and the sum paid or left is compared with what the page
 * promises.
 */
#include "play.h"

#include "host/sample/changes.h"
#include "logic/role/hero_data.h"
#include "value/text.h"

using namespace EntityProp;

TEST_CASE("the price is on the screen or in its question, and is what the server takes") {
    const struct {
        const char *screen, *button;
        // Cases that name no purse are paid in gold with the unit 元宝; the others give both, since
        // the unit belongs to the purse.
        int purse = attr_gold;
        const char* unit = "元宝";
    } cases[] = {{"StovePanel", "Button_BuyItem"},
                 {"inspirepanel", "Button_1", attr_money, "金币"},
                 {"inspirepanel", "Button_2"},
                 {"ZhanhunXilianPanel", "Button_up", attr_money, "金币"},
                 {"ZhanhunXilianPanel", "Button_buy"},
                 {"TipsJiuShiShenYiPanel", "Button_jb", attr_money, "金币"},
                 {"TipsJiuShiShenYiPanel", "Button_lj", attr_coupon, "礼券"},
                 {"CityWorshipPanel", "Button_refresh", attr_money, "金币"},
                 {"OY_zajindan", "zhengdan_1"},
                 {"OR_SummerZjdPanel", "zhengdan_1"},
                 {"MS_myZjdPanel", "zhengdan_1"}};
    for (const auto& is : cases) {
        INFO(std::string(is.screen), " ", std::string(is.button));
        Game game;
        setProp(attr_gold, 1000);
        game.reach(is.screen);
        std::string words = wordsIn(*game.host.screen(is.screen));
        if (const auto* button = dynamic_cast<Button*>(game.host.screen(is.screen)->seek(is.button)))
            words += button->title();
        // The balance is read only after the screen was reached, so that nothing but the purchase
        // counts as paid.
        const std::int64_t before = HeroData::getProp(is.purse);
        play(game, is.screen, is.button, 0.5);
        if (const Screen* question = game.host.screen("FloatPanel")) {
            words += wordsIn(*question);
            confirm(game);
        }
        const std::int64_t paid = before - HeroData::getProp(is.purse);
        CHECK(paid > 0);
        // Number and unit are searched together, so the right number in another currency doesn't
        // pass.
        CHECK(words.find(format("%d%s", paid, is.unit)) != std::string::npos);
    }
}

TEST_CASE("a golden egg costs what its page says, also if the player closes it before the answer") {
    for (const char* page : {"OR_SummerZjdPanel", "MS_myZjdPanel"}) {
        CAPTURE(std::string(page));
        Game game;
        setProp(attr_gold, 1000);
        game.reach(page);
        game.host.answers = true;
        game.tap(page, "zhengdan_1");
        if (game.isOpen("FloatPanel")) sayYes(game);
        game.host.closeScreens();
        game.wait(0.5);
        // 1000 - 200 = 800: one egg, charged once although its page is gone.
        CHECK(HeroData::getProp(attr_gold) == 800);
    }
}
