/*
 * Checks the player's figure and the windows around it: worn pieces and their tips, the use of
 * items, attributes, element bonuses and the view of another player. The tests drive the windows
 * by taps and events, then look at labels, tips and the messages sent. The tip helpers read the
 * name off an open tip, and openCharacter drops the messages of the opening so that a test sees
 * its own. Where host.answers is set, the host plays the server and the item data changes after a
 * request.
 */
#include "game.h"

#include "logic/enums.h"
#include "logic/hero_data.h"
#include "value/text.h"

namespace {

constexpr int weapon = ItemPosition::ItemPosition_Equip_Weapon;

// The name on the open tip.
std::string tip(const Node& below) {
    // Searches depth first and takes the first line of the first rich text that isn't empty. An
    // empty result means that no tip is open, which the tests rely on.
    if (const auto* text = dynamic_cast<const RichText*>(&below)) {
        const std::string words = plainText(text->runs());
        return words.substr(0, words.find('\n'));
    }
    for (const NodePtr& child : below.children())
        if (const std::string name = tip(*child); !name.empty()) return name;
    return "";
}
std::string tip(Game& game) { return tip(game.host.tips); }

void use(const ItemPtr& item) {
    // The event carries the item's iid alone, so whichever open window handles it has to look up
    // the item and decide what using it means.
    g_dispatcherEvent("item_state_change_event", "", "", {item->iid, 0, 0, 0, 0});
}

void openCharacter(Game& game) {
    HeroData::setProp(EntityProp::attr_client_data_jhsj, 1); // nothing to raise: the first tab
    HeroData::setProp(EntityProp::attr_neigong_exp, 0);
    game.host.openMenuWindow(TAGPanel::TAG_Role_Panel);
    game.allSent();
}

} // namespace

TEST_CASE("one tap on a worn piece tells of it, two take it off") {
    Game game;
    game.host.answers = true;
    openCharacter(game);
    // Fetched while it is worn, because the list is keyed by position and the sword leaves this
    // one later. The pointer still leads to it afterwards.
    const ItemPtr sword = gdUserItem.at(weapon);
    const auto tap = [&game](const char* slot, double wait) {
        game.tap("CharacterPanel", slot);
        game.wait(wait);
    };
    // After 0.1 seconds a single tap is still waiting for a second one, so there is no tip yet.
    // The checks below expect it within 0.25 seconds.
    tap("Image_Weapon", 0.1);
    CHECK(tip(game).empty());
    // Two quick taps on different slots are not a double tap: the helmet's tip opens and nothing
    // is taken off.
    tap("Image_Helmet", 0.3); // another slot begins anew
    CHECK(tip(game) == "断岳头盔");
    game.tapOutside();
    tap("Image_Weapon", 0.25);
    CHECK(tip(game) == "断岳战刀");
    game.tapOutside();
    CHECK(game.allSent().empty());

    tap("Image_Weapon", 0.1);
    tap("Image_Weapon", 0.5);
    // The int32 is 1 for taking off a worn piece; an item used from the bag sends 0 there.
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestUse).int64(sword->iid).int32(1).int16(1));
    CHECK(tip(game).empty());
    // The host's answer has moved the sword to a position above 0, away from its slot.
    CHECK(sword->position > 0);
    CHECK(game.isShown("CharacterPanel", "Image_equip"));
}

TEST_CASE("every figure wears what the player wears, whatever another one has shown") {
    Game game;
    game.host.answers = true;
    openCharacter(game);
    game.open("BagMainPanel");
    // The figure is the first child of its stand, and the weapon is a layer on it, found by tag. A
    // null model asks that there be no such layer at all.
    const auto wears = [&game](const char* window, const char* model) {
        const Node& stand = *game.host.screen(window)->seek("main_box_background1_0");
        const Node* layer = stand.children()[0]->childByTag(HeroModelType::Type_Weapon);
        return model ? layer && static_cast<const Image*>(layer)->picture() == model : !layer;
    };
    CHECK(wears("MainPanel", "w_002.png"));
    CHECK(wears("BagMainPanel", "w_002.png"));
    // The bag's figure goes away before the weapon comes off, and the main panel's must still
    // follow the change.
    game.host.screen("BagMainPanel")->close();
    requestItemUse(gdUserItem.at(weapon)->iid, 1);
    game.wait(1);
    CHECK(wears("MainPanel", nullptr));
}

TEST_CASE("the bag shows its figure again as soon as a side screen has gone, also by a refusal") {
    Game game;
    HeroData::setProp(EntityProp::attr_privilege_2_expire_time, 99999);
    game.open("BagMainPanel");
    game.tap("BagPanel", "Button_warehouse");
    CHECK_FALSE(game.isShown("CharacterPanel", "Image_Weapon"));
    // With this time the privilege has run out, so the second tap is refused. The figure must come
    // back although no new side screen has opened.
    HeroData::setProp(EntityProp::attr_privilege_2_expire_time, 1);
    game.tap("BagPanel", "Button_warehouse");
    CHECK(game.isShown("CharacterPanel", "Image_Weapon"));
}

TEST_CASE("the character window uses items in its own way, and the bag over it in the bag's") {
    struct Case {
        std::int64_t item;
        const char* row;
        const char* called = "";
        std::vector<std::string> told = {};
    };
    // The player is at level 80, so a required 81 is one too many. The row with rebornlvl expects
    // no note. An empty called means that no host call is checked.
    const Case cases[] = {
        {51018, "", "teleportToNpc 59"},
        {51010, "canuse = 1, req_level = 81", "", {"你的等级不够!"}},
        {51010, "canuse = 1, reqherolv = 72", "", {"你的等级不够!"}}, // the companion's level
        {51010, "canuse = 1, rebornlvl = 9", ""},
    };
    for (const Case& is : cases) {
        CAPTURE(is.row);
        Game game;
        const Rows items("gdItems", format("[%d] = { name = 'A', %s }", is.item, is.row));
        openCharacter(game);
        const ItemPtr item = game.give(is.item);
        // Drops the notes made so far, so that the next check sees those of the use alone.
        game.takeNotes();
        use(item);
        CHECK(game.takeNotes() == is.told);
        if (*is.called) CHECK(game.called(is.called));
    }

    // The same item leads to NPC 59 from the character window and to 11127 with the bag on top.
    // The event must be handled by the bag alone, or both calls would appear.
    Game game;
    const Rows items("gdItems", "[51018] = { name = 'A' }");
    openCharacter(game);
    game.open("BagMainPanel");
    use(game.give(51018));
    CHECK(game.called("teleportToNpc 11127"));
    CHECK_FALSE(game.called("teleportToNpc 59"));
}

TEST_CASE("an item that lifts a curse is asked about before it is used") {
    Game game;
    openCharacter(game);
    const Rows items("gdItems", "[50174] = { name = 'A' }");
    const ItemPtr item = game.give(50174);
    for (const char* answer : {"Button_QX", "Button_QD"}) {
        use(item);
        // Nothing may be sent before the answer. In the second round this also proves that
        // Button_QX sent nothing.
        CHECK(game.allSent().empty());
        game.tap("FloatPanel", answer);
    }
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestUse).int64(item->iid).int32(0).int16(1));
}

TEST_CASE("the attributes are those of whom the panel shows") {
    Game game;
    const auto shows = [&game](const char* label) { return game.text("AttributePanel", label); };
    // A maximum of 0 must give a bar at 0 percent and no division by zero.
    game.role.combat[Combat::prop_NP_MAX] = 0;
    game.role.combat[Combat::prop_NP] = 0;
    game.attach(loadScene("AttributePanel", {true}));
    CHECK(shows("Label_BloodValue") == "8280/9200");
    // 8280 / 9200 = 0.9.
    CHECK(game.widget<ProgressBar>("AttributePanel", "ProgressBar_Blood").percent() == 90);
    CHECK(game.widget<ProgressBar>("AttributePanel", "ProgressBar_NeiGong").percent() == 0);
    CHECK(shows("Label_PhysicsAttack") == "物攻");
    CHECK(game.isShown("AttributePanel", "Label_PhysicsAttackValue"));
    game.role.combat[Combat::prop_HP] = 4600;
    // The panel reads the new value on this event, without being opened again.
    g_dispatcherEvent("msg_change", "HandlemessageRefreshItemUINotify", "", {0, 0, 0, 0, 0});
    CHECK(shows("Label_BloodValue") == "4600/9200");

    // The flag chooses whom the panel shows. Here the attack line turns from 物攻 to 法攻, and the
    // value label changes with it.
    game.attach(loadScene("AttributePanel", {false}));
    CHECK(shows("combat_number") == "41260");
    CHECK(shows("Label_Guild") == "听雨楼");
    CHECK(shows("Label_PhysicsAttack") == "法攻");
    CHECK(game.isShown("AttributePanel", "Label_MagicAttackValue"));
    CHECK_FALSE(game.isShown("AttributePanel", "Label_PhysicsAttackValue"));
}

TEST_CASE("the lowest of the five elements opens tiers, and the bonuses of all open ones add up") {
    Game game;
    // A tier opens once the lowest element reaches its number. At 3, tiers 0 and 1 are open and
    // tier 2, which needs 4, is not.
    const Rows open("gdFivePowerOpen", "[0] = 1, [1] = 3, [2] = 4");
    const Rows tiers("gdFivePowerTypeData",
                     "[0] = { [3] = { all = 100, hit = 5 } }, [1] = { [3] = { all = 23 } },"
                     "[2] = { [3] = { exp = 900 } }");
    // The elements get falling levels from 8 on, and fire then gets the lowest. A sum, an average
    // or the first element would thus give a wrong tier.
    const auto openAt = [&game](int lowest) {
        int level = 9;
        for (int element = EntityProp::attr_five_wood_lvl; element <= EntityProp::attr_five_metal_lvl;
             ++element)
            HeroData::setProp(element, --level);
        HeroData::setProp(EntityProp::attr_five_fire_lvl, lowest);
        return game.attach(loadScene("CharacterFivePanel"));
    };
    const Screen& popup = *openAt(3);
    const auto percentage = [&game](int line) {
        const std::string name = "percentage" + std::to_string(line);
        return game.isShown("CharacterFivePanel", name) ? game.text("CharacterFivePanel", name) : "";
    };
    // 100 + 23 = 123 hundredths of a percent. The hit bonus of 5 comes from tier 0 alone, and the
    // 900 of the closed tier 2 must not show up.
    CHECK(percentage(1) == "1.23%");
    CHECK(percentage(2) == "");
    CHECK(percentage(4) == "0.05%");
    CHECK(percentage(7) == "");
    const auto at = [&game](const char* label) {
        return game.widget<Label>("CharacterFivePanel", label).position().y;
    };
    CHECK(at("Label_1") - at("Label_4") == 30);
    CHECK(popup.isOnStage());
    game.tap(popup.layout());
    CHECK_FALSE(game.isOpen("CharacterFivePanel"));
    // 0 is below the 1 of the first tier, so no bonus is shown.
    openAt(0);
    CHECK(percentage(1) == "");
}

TEST_CASE("the player looks at another one") {
    Game game;
    // Closes what is open and loads the panel anew, so that the second call picks up the changed
    // data of the viewed player.
    const auto open = [&game] {
        game.host.closeScreens();
        game.attach(loadScene("TargetRolePanel"));
    };
    const auto tipLine = [&game](const char* tip, int line) {
        return game.text(tip, "Label_Num" + std::to_string(line));
    };
    open();
    CHECK(game.text("TargetRolePanel", "Label_Name") == "陆青衫");
    // The tip is there at once, without the wait for a second tap that the player's own window
    // has.
    game.tap("TargetRolePanel", "Image_Weapon");
    CHECK(tip(game) == "星陨法杖");
    game.tapOutside();
    game.tap("TargetRolePanel", "Button_GuangHuan");
    CHECK(tipLine("TargetGuangHuanTip", 1) == "36");
    CHECK(tipLine("TargetGuangHuanTip", 2) == "0");
    game.tapOutside();
    game.tap("TargetRolePanel", "Button_Ring");
    CHECK(tipLine("TargetRingAttrTip", 1) == "20");
    CHECK(tipLine("TargetRingAttrTip", 2) == "45");
    game.tapOutside();

    game.tap("TargetRolePanel", "Button_Stones");
    game.tap("TargetRolePanel", "Image_Wraithstone2");
    CHECK(tip(game) == "一级青玉");
    game.tapOutside();
    // Choosing another piece has to clear the stones of the one before, or the second socket would
    // still react to taps.
    game.tap("TargetRolePanel", "Button_Helmet"); // without stones
    CHECK_FALSE(game.widget<Widget>("TargetRolePanel", "Image_Wraithstone2").isTouchable());
    game.tap("TargetRolePanel", "Image_Center");
    CHECK(tip(game) == "断岳头盔");
    game.tapOutside();

    // Without halos and with a ring of 0 there is nothing to tell, so both buttons are hidden.
    game.host.viewed.halos = {};
    game.host.viewed.ring = 0;
    open();
    CHECK_FALSE(game.isShown("TargetRolePanel", "Button_GuangHuan"));
    CHECK_FALSE(game.isShown("TargetRolePanel", "Button_Ring"));
    // Covers the whole test: looking at another player sends no message.
    CHECK(game.allSent().empty());
}
