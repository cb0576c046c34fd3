/*
 * Runs the character window and the panels around it in a simulated game and reads the outcome
 * from widgets, notes and sent messages. Role values and closed functions are set before a window
 * opens, because they decide its tabs. Later cases follow a renaming from the input field to the
 * server's answer, and check that changes reach windows that are already open.
 */
#include "game.h"

#include "host/sample/server.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

namespace {

std::string title(Game& game) { return game.widget<Image>("MainPanel", "Image_72").picture(); }

std::size_t tabs(Game& game) { return game.widget<ListView>("MainPanel", "ListView_Main").items().size(); }

} // namespace

// A case sets the merit and the requested tab, and expects the title picture of the tab that
// opens. Requests 0 and 1 both give way to rebirth when the merit is 500. Request 2 is kept even
// then, and 12 ends on the role's own tab. With main_zhuan_sheng closed, 500 merit no longer leads
// to rebirth.
TEST_CASE("the character window opens on the requested tab, or else where something can be improved") {
    struct Case {
        int asked;
        std::int64_t merit;
        const char* title;
        const char* closed = "";
    };
    const Case cases[] = {
        {0, 0, "word_juese_main.png"},
        {0, 500, "word_title_reborn.png"},
        {1, 500, "word_title_reborn.png"},
        {2, 500, "skill_title_word.png"},
        {4, 0, "word_guangyi_title.png"},
        {12, 0, "word_juese_main.png"},
        {0, 500, "word_juese_main.png", "main_zhuan_sheng"},
    };
    for (const Case& is : cases) {
        CAPTURE(is.asked);
        Game game;
        game.role.closed = {is.closed};
        // Rebirth 0 asks for level 80, which the sample role has, so the merit alone decides: 500
        // is just enough, 0 is not.
        const Rows reborn("gdRoleReborn", "{ [0] = { req_lvl = 80, req_xiuwei = 500 }, {} }");
        HeroData::setProp(EntityProp::attr_reborn, 0);
        HeroData::setProp(EntityProp::attr_client_data_jhsj, 1); // the wings are activated
        // Together with the activated wings this leaves nothing else to improve; otherwise another
        // tab could open instead of the expected one.
        HeroData::setProp(EntityProp::attr_neigong_exp, 0);
        HeroData::setProp(EntityProp::attr_xiuwei_value, is.merit);
        game.open("MainPanel", is.asked);
        CHECK(title(game) == is.title);
    }
}

TEST_CASE("the character window shows only the tabs of unlocked functions") {
    Game game;
    game.role.closed = {"ji_neng", "Zodiac"};
    game.open("MainPanel");
    CHECK(tabs(game) == 6);
}

TEST_CASE("on a cross server the character window shows only the role and its skills") {
    Game game;
    game.enterCrossServer();
    // On an ordinary server tab 4 opens with word_guangyi_title.png. Here it isn't one of the two
    // tabs, so the request falls back to the role.
    game.open("MainPanel", 4);
    CHECK(tabs(game) == 2);
    CHECK(title(game) == "word_juese_main.png");
}

TEST_CASE("a rejected new name shows the reason and leaves the window open") {
    Game game;
    game.open("RenamePanel");
    game.tap("RenamePanel", "Button_confrim");
    CHECK(game.takeNotes() == std::vector<std::string>{"名字不能为空"});
    game.widget<TextField>("RenamePanel", "TextField_rename").setText("<b>");
    game.tap("RenamePanel", "Button_confrim");
    // An empty name is refused at once, but this one gets as far as the confirmation and is
    // refused after it.
    game.tap("FloatPanel", "Button_QD");
    CHECK(game.takeNotes() == std::vector<std::string>{"名字中含有非法字符！"});
    CHECK(game.allSent().empty());
    CHECK(game.isOpen("RenamePanel"));
}

TEST_CASE("changed attributes float up together and stay until they have faded") {
    Game game;
    game.open("RoleAttributeChangePanel");
    // Reports new values for the lower and the upper attack, followed by the refresh notice. A
    // least of 0 leaves out the first message, as if only the upper value had changed.
    const auto report = [](int least, int most) {
        if (least) msgChange("MsgUpdPlayerCombatDataExNotify", 0, Combat::prop_Physical_Attack, least);
        msgChange("MsgUpdPlayerCombatDataExNotify", 0, Combat::prop_Physical_Attack + 1, most);
        msgChange("HandlemessageRefreshItemUINotify", 1);
    };
    auto& list = game.widget<ListView>("RoleAttributeChangePanel", "ListView_1");
    gdvorlen::set_data("scene", "has_enter_scene", 0);
    report(10, 20); // what the role has at a login
    CHECK(list.items().empty());
    gdvorlen::set_data("scene", "has_enter_scene", 1);
    report(0, 25);
    CHECK(list.items().size() == 1);
    // The 10 comes from the login report, so values that didn't float up are remembered all the
    // same; 25 is the new upper value.
    CHECK(game.text("RoleAttributeChangePanel", "AtlasLabel_6") == "10/25");
    game.wait(1);
    CHECK(list.items().size() == 1);
    game.wait(1);
    CHECK(list.items().empty());
}

TEST_CASE("a new name is sent once the player has confirmed it") {
    Game game;
    game.open("RenamePanel");
    game.widget<TextField>("RenamePanel", "TextField_rename").setText("风清扬");
    game.tap("RenamePanel", "Button_confrim");
    game.tap("FloatPanel", "Button_QX");
    game.wait(0.3);
    // Cancelling sends nothing and keeps the window and its text, so the second attempt needs no
    // new input.
    CHECK(game.allSent().empty());
    game.tap("RenamePanel", "Button_confrim");
    game.tap("FloatPanel", "Button_QD");
    CHECK(game.sent() == Message(Network::MsgReNameRequest).int16(0).string("风清扬"));
    CHECK_FALSE(game.isOpen("RenamePanel"));
}

TEST_CASE("a role's new name is also shown by its guild, the city and the worship") {
    Game game;
    const std::string name = "风清扬";
    serve(Message(Network::MsgReNameRequest).int16(0).string(name));
    const std::vector<std::pair<const char*, const char*>> places = {
        {"GuildInfoPanel", "guilder"},
        {"LongChengHegemonyPanel", "Label_Holder"},
        {"CityWorshipPanel", "Label_city_name"}};
    for (const auto& [screen, label] : places) {
        CAPTURE(std::string(screen));
        game.reach(screen);
        CHECK(game.text(screen, label) == name);
    }
}

TEST_CASE("the role's background picture appears only on the first tab") {
    for (const int tab : {1, 2}) {
        Game game;
        game.role.closed = {"main_guang_yi"};
        game.open("MainPanel", tab);
        CHECK(game.isShown("MainPanel", "img_role_panel_bkg.jpg") == (tab == 1));
    }
}

TEST_CASE("a level gained while the character window or the bag is open is shown at once") {
    for (const char* window : {"MainPanel", "BagMainPanel"}) {
        Game game;
        game.reach(window);
        REQUIRE(game.text("CharacterPanel", "Label_Level") == "80级");
        setLevel(81);
        CHECK(game.text("CharacterPanel", "Label_Level") == "81级");
    }
}
