/*
 * Checks how a role looks and what its panels tell: the worn equipment, the figure in several
 * windows, tips, attributes, the five elements, soul stones and another player's role. Tests
 * change the role's state or tap a screen, let some game time pass and then read pictures and
 * texts from the node tree. The helpers below do that reading. The host answers requests only in
 * tests that switch its answers on, which matters wherever an item must really move.
 */
#include "play.h"

#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "logic/enums.h"
#include "logic/items/stone_set.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/five_power.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "value/text.h"

namespace {

constexpr int weapon = ItemPosition::ItemPosition_Equip_Weapon;

// The picture that the figure in a screen wears on a layer; "" for none.
std::string look(Game& game, const char* screen, int layer) {
    // The screen must be open and contain this node, since both are used without a check. The
    // layer's number is the tag of a node below one of the stand's children, and that node has to
    // be an Image.
    const Node& stand = *game.host.screen(screen)->seek("main_box_background1_0");
    for (const NodePtr& child : stand.children())
        if (const Node* worn = child->childByTag(layer)) return static_cast<const Image*>(worn)->picture();
    return "";
}

// The name in the open tip.
std::string tip(const Node& below) {
    if (const auto* text = dynamic_cast<const RichText*>(&below)) {
        const std::string words = plainText(text->runs());
        // Only the first row of the text is the name. Without a line break find gives npos, and
        // substr then returns the whole text.
        return words.substr(0, words.find('\n'));
    }
    // Searches depth first and stops at the first text that isn't empty. With two tips open the
    // earlier one would win, which is why the tests close a tip before they open the next.
    for (const NodePtr& child : below.children())
        if (const std::string name = tip(*child); !name.empty()) return name;
    return "";
}
std::string tip(Game& game) { return tip(game.host.tips); }

// Everything that a screen shows on boards and labels: pictures, levels and texts.
std::string drawn(const Node& node) {
    // A node adds at most one entry, because a later match replaces an earlier one. The line break
    // keeps neighbouring texts apart. A hidden child is left out with everything below it, so
    // showing or hiding a part changes the result too.
    std::string all;
    if (const auto* picture = dynamic_cast<const Image*>(&node)) all = picture->picture() + "\n";
    if (const auto* digits = dynamic_cast<const DigitLabel*>(&node)) all = digits->text() + "\n";
    if (const auto* label = dynamic_cast<const Label*>(&node)) all = label->text() + "\n";
    for (const NodePtr& child : node.children())
        if (child->isVisible()) all += drawn(*child);
    return all;
}

void openCharacter(Game& game) {
    HeroData::setProp(EntityProp::attr_client_data_jhsj, 1); // nothing can be raised, so the first tab opens
    HeroData::setProp(EntityProp::attr_neigong_exp, 0);
    game.host.openMenuWindow(TAGPanel::TAG_Role_Panel);
    // Discards the requests sent while the window opened, so that a test sees only those it causes
    // itself.
    game.allSent();
}

} // namespace

TEST_CASE("one tap on worn equipment shows its tip, and a double tap takes it off") {
    Game game;
    game.host.answers = true;
    openCharacter(game);
    // Fetched while it is still worn, because the slot no longer leads to the sword once it has
    // been taken off.
    const ItemPtr sword = gdUserItem.at(weapon);
    const auto tap = [&game](const char* slot, double wait) {
        game.tap("CharacterPanel", slot);
        game.wait(wait);
    };
    // After 0.1 the tap could still become a double tap, so no tip may appear yet. The waits of
    // 0.3 and 0.25 below are long enough for a single tap to count.
    tap("Image_Weapon", 0.1);
    CHECK(tip(game).empty());
    tap("Image_Helmet", 0.3); // a tap on another slot starts a new count
    CHECK(tip(game) == "断岳头盔");
    game.tapOutside();
    tap("Image_Weapon", 0.25);
    CHECK(tip(game) == "断岳战刀");
    game.tapOutside();
    CHECK(game.allSent().empty());

    // The second tap comes 0.1 after the first and makes a double tap, so the tip must stay away.
    // The request carries 1 as its int32, where using an item from the bag sends 0.
    tap("Image_Weapon", 0.1);
    tap("Image_Weapon", 0.5);
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestUse).int64(sword->iid).int32(1).int16(1));
    CHECK(tip(game).empty());
    CHECK(sword->position > 0);
    CHECK(game.isShown("CharacterPanel", "Image_equip"));
}

// The host's answers stay off here, so the first request is still open when the second double tap
// arrives. Two rounds of two taps, or two uses of the piece from the bag, must therefore lead to
// one message.
TEST_CASE("until a piece has been put on or taken off, a second double tap doesn't undo that") {
    const struct {
        const char *screen, *slot; // without a slot, a piece from the bag is used
    } cases[] = {{"CharacterPanel", "Image_Weapon"},
                 {"YingxiongPanel", "Image_Weapon"},
                 {"YingxiongPanel", nullptr},
                 {"GoldEquipPanel", nullptr},
                 {"BagPanel", nullptr}};
    for (const auto& is : cases) {
        CAPTURE(std::string(is.screen));
        Game game;
        const ItemPtr sword = game.give(101080);
        game.reach(is.screen);
        for (int time = 0; time < 2; ++time) {
            for (int tap = 0; is.slot && tap < 2; ++tap) game.tap(is.screen, is.slot);
            if (!is.slot) game.use(sword);
            // Long enough to end the first double tap, so the next two taps count as a new one and
            // not as its continuation.
            game.wait(0.5);
        }
        CHECK(game.allSent().size() == 1);
    }
}

TEST_CASE("every window's figure wears the player's current equipment") {
    Game game;
    game.host.answers = true;
    openCharacter(game);
    game.open("BagMainPanel");
    CHECK(look(game, "MainPanel", HeroModelType::Type_Weapon) == "w_002.png");
    CHECK(look(game, "BagMainPanel", HeroModelType::Type_Weapon) == "w_002.png");
    // The character window stays open behind the bag. Its figure must lose the weapon without
    // being opened again.
    game.host.screen("BagMainPanel")->close();
    requestItemUse(gdUserItem.at(weapon)->iid, 1);
    game.wait(1);
    CHECK(look(game, "MainPanel", HeroModelType::Type_Weapon) == "");
}

// An upgrade changes the role's state directly while the bag is open. The first comparison proves
// that the open figure reacts at all. The second compares it with a newly opened one, so a figure
// that refreshes only some of its parts fails as well.
TEST_CASE("the figure in the bag shows what the player has upgraded in the windows above it") {
    using namespace EntityProp;
    const std::pair<std::string, void (*)()> upgrades[] = {
        {"strengthening", [] { addProp(attr_enhance_lv_weapon); }},
        {"a forged helmet",
         [] { turnItemInto(*gdUserItem.at(ItemPosition::ItemPosition_Equip_Helmet), 193004, 0); }},
        {"a soul infusion", [] { setItemValue(*gdUserItem.at(weapon), ItemProp::Item_SoulLevel, 7); }},
        {"the wings' rank", [] { addProp(attr_wing_level); }},
        {"the wings' look", [] { addProp(attr_wing_model); }},
        {"a rebirth", [] { addProp(attr_reborn); }},
    };
    for (const auto& [what, upgrade] : upgrades) {
        CAPTURE(what);
        Game game;
        const auto figure = [&game] {
            game.wait(0.1);
            return drawn(*game.host.screen("CharacterPanel"));
        };
        game.reach("BagMainPanel");
        const std::string before = figure();
        upgrade();
        const std::string after = figure();
        CHECK(after != before);
        game.host.closeScreens();
        game.reach("BagMainPanel");
        CHECK(after == figure());
    }
}

TEST_CASE("the bag shows its figure again when a side screen closes or is refused") {
    Game game;
    HeroData::setProp(EntityProp::attr_privilege_2_expire_time, 99999);
    game.open("BagMainPanel");
    game.tap("BagPanel", "Button_warehouse");
    CHECK_FALSE(game.isShown("CharacterPanel", "Image_Weapon"));
    // The privilege runs out while the warehouse is open. The second tap must not leave the
    // figure's place empty, even though the warehouse may no longer be opened.
    HeroData::setProp(EntityProp::attr_privilege_2_expire_time, 1);
    game.tap("BagPanel", "Button_warehouse");
    CHECK(game.isShown("CharacterPanel", "Image_Weapon"));
}

TEST_CASE("an item is used by the rules of the window on top, the character window or the bag") {
    struct Case {
        std::int64_t item;
        const char* row;
        const char* called = "";
        std::vector<std::string> told = {};
    };
    // The role is level 80, so req_level = 81 is refused with a note. The last row asks for nine
    // rebirths, yet no note is expected.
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
        // Drops the notes that receiving the item may have caused; those from using it are
        // compared exactly.
        game.takeNotes();
        game.use(item);
        CHECK(game.takeNotes() == is.told);
        if (*is.called) CHECK(game.called(is.called));
    }

    // The same item now leads to another NPC, because the bag lies on top of the character window:
    // 11127 instead of 59.
    Game game;
    const Rows items("gdItems", "[51018] = { name = 'A' }");
    openCharacter(game);
    game.open("BagMainPanel");
    game.use(game.give(51018));
    CHECK(game.called("teleportToNpc 11127"));
    CHECK_FALSE(game.called("teleportToNpc 59"));
}

TEST_CASE("the character screen shows the attributes, the bag or the skills, as its opener asks") {
    Game game;
    const struct {
        int menu;
        bool attributes, bag;
    } cases[] = {{0, false, false}, {1, true, false}, {2, false, true}, {3, false, false}};
    // Skills are recognised by a node in the character screen itself, the other two by a separate
    // panel. The reference to the screen is used before closeScreens ends the round.
    for (const auto& is : cases) {
        CAPTURE(is.menu);
        const Screen& character = *game.attach(loadScene("CharacterPanel", {is.menu}));
        CHECK(game.isOpen("AttributePanel") == is.attributes);
        CHECK(game.isOpen("BagPanel") == is.bag);
        CHECK((character.seek("Skill_141") != nullptr) == (is.menu == 3));
        game.host.closeScreens();
    }
}

TEST_CASE("using an item that lifts a curse asks for confirmation first") {
    Game game;
    openCharacter(game);
    const Rows items("gdItems", "[50174] = { name = 'A' }");
    const ItemPtr item = game.give(50174);
    // Cancelling comes first. The check at the start of the second round then also proves that the
    // cancelled use sent nothing, and that the item can still be used.
    for (const char* answer : {"Button_QX", "Button_QD"}) {
        game.use(item);
        CHECK(game.allSent().empty());
        game.tap("FloatPanel", answer);
    }
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestUse).int64(item->iid).int32(0).int16(1));
}

TEST_CASE("the attribute panel shows the player or the inspected player, as its opener asks") {
    Game game;
    const auto shows = [&game](const char* label) { return game.text("AttributePanel", label); };
    // With a maximum of 0 there is no ratio to work out, and the bar must show 0 percent. For life
    // the numbers are 8280 / 9200 = 0.9, so 90 percent.
    game.role.combat[Combat::prop_NP_MAX] = 0;
    game.role.combat[Combat::prop_NP] = 0;
    game.attach(loadScene("AttributePanel", {true}));
    CHECK(shows("Label_BloodValue") == "8280/9200");
    CHECK(game.widget<ProgressBar>("AttributePanel", "ProgressBar_Blood").percent() == 90);
    CHECK(game.widget<ProgressBar>("AttributePanel", "ProgressBar_NeiGong").percent() == 0);
    CHECK(shows("Label_PhysicsAttack") == "物攻");
    CHECK(game.isShown("AttributePanel", "Label_PhysicsAttackValue"));
    game.role.combat[Combat::prop_HP] = 4600;
    CHECK(game.isShown("AttributePanel", "Button_btn_bianqiang"));
    game.enterCrossServer();
    // The life was written straight into the role's attributes, so the panel learns of it through
    // this event. The same refresh hides the strengthening button, as the role is now on a cross
    // server.
    g_dispatcherEvent("msg_change", "HandlemessageRefreshItemUINotify", "", {0, 0, 0, 0, 0});
    CHECK(shows("Label_BloodValue") == "4600/9200");
    CHECK_FALSE(game.isShown("AttributePanel", "Button_btn_bianqiang"));

    game.attach(loadScene("AttributePanel", {false}));
    CHECK(shows("combat_number") == "41260");
    CHECK(shows("Label_Guild") == "听雨楼");
    // The same label names physical attack for the player and magic attack for the inspected one.
    // The values have separate labels, of which only the matching one may be visible.
    CHECK(shows("Label_PhysicsAttack") == "法攻");
    CHECK(game.isShown("AttributePanel", "Label_MagicAttackValue"));
    CHECK_FALSE(game.isShown("AttributePanel", "Label_PhysicsAttackValue"));
}

TEST_CASE("the attribute panel follows the combat power and the guild") {
    // The sample role has 36820, so 40 more must show as 36860 in the open panel.
    const auto gainPower = [](Game&) { addProp(EntityProp::attr_combat_data_num, 40); };
    const auto loseGuild = [](Game& game) { way::in(Situation::NoGuild)(game.host); };
    checkFollows({{"AttributePanel", "combat_number", "36820", gainPower, "36860"},
                  {"AttributePanel", "Label_Guild", "长风阁", loseGuild, ""}});
}

TEST_CASE("the lowest of the five elements unlocks tiers, and the bonuses of all unlocked ones add up") {
    Game game;
    // A lowest level of 3 reaches the thresholds 1 and 3 but not 4, so tiers 0 and 1 count. Their
    // all values add up to 100 + 23 = 123, shown as 1.23%, and hit 5 becomes 0.05%. The exp of
    // tier 2 must not appear.
    const Rows open("gdFivePowerOpen", "[0] = 1, [1] = 3, [2] = 4");
    const Rows tiers("gdFivePowerTypeData",
                     "[0] = { [3] = { all = 100, hit = 5 } }, [1] = { [3] = { all = 23 } },"
                     "[2] = { [3] = { exp = 900 } }");
    // Gives the elements 8, 7, 6, 5 and 4 in turn, then sets fire to the wanted level. Fire is
    // therefore the lowest for any value below 4.
    const auto openAt = [&game](int lowest) {
        int level = 9;
        for (int element = EntityProp::attr_five_wood_lvl; element <= EntityProp::attr_five_metal_lvl;
             ++element)
            HeroData::setProp(element, --level);
        HeroData::setProp(EntityProp::attr_five_fire_lvl, lowest);
        return game.attach(loadScene("CharacterFivePanel"));
    };
    const Screen& popup = *openAt(3);
    // Gives an empty text for a hidden row, so the checks don't depend on what its label may still
    // contain.
    const auto percentage = [&game](int line) {
        const std::string name = "percentage" + std::to_string(line);
        return game.isShown("CharacterFivePanel", name) ? game.text("CharacterFivePanel", name) : "";
    };
    CHECK(percentage(1) == "1.23%");
    CHECK(percentage(2) == "");
    CHECK(percentage(4) == "0.05%");
    CHECK(percentage(7) == "");
    const auto at = [&game](const char* label) {
        return game.widget<Label>("CharacterFivePanel", label).position().y;
    };
    // Row 2 is hidden, so row 4 moves up and stands 30 below row 1.
    CHECK(at("Label_1") - at("Label_4") == 30);
    CHECK(popup.isOnStage());
    game.tap(popup.layout());
    CHECK_FALSE(game.isOpen("CharacterFivePanel"));
    // Level 0 is below the first threshold of 1, so no tier is unlocked.
    openAt(0);
    CHECK(percentage(1) == "");

    game.host.closeScreens();
    game.open("BagMainPanel");
    game.tap("CharacterPanel", "Button_Hunshi");
    game.tapOutside(); // closes the pop-up, but not the window behind it
    CHECK_FALSE(game.isOpen("CharacterFivePanel"));
    CHECK(game.isOpen("BagMainPanel"));
}

TEST_CASE("each of the five elements can be the lowest") {
    const Game game;
    // One element at a time gets 2 and the others 9. An element left out of the minimum would give
    // 9 in its round.
    for (int lowest = 0; lowest < 5; ++lowest) {
        for (int i = 0; i < 5; ++i)
            HeroData::setProp(EntityProp::attr_five_wood_lvl + i, i == lowest ? 2 : 9);
        CHECK(CalculationFivePowerLevel() == 2);
    }
}

TEST_CASE("another player is drawn with that player's clothes, weapon and wings") {
    using namespace HeroModelType;
    const struct {
        int layer, gender;
        std::int64_t look;
        const char* model;
    } cases[] = {
        {Type_Cloth, 1, -1, "man.png"},
        {Type_Cloth, 2, -1, "woman.png"},
        {Type_Cloth, 1, 500, "robe.png"},
        {Type_Weapon, 1, 7, "phantom.png"},
        {Type_Weapon, 1, 0, ""},
        {Type_Wing, 1, (3 << 16) + 2, "feather.png"},
        {Type_Wing, 1, (11 << 16) + 1, ""},
    };
    for (const auto& is : cases) {
        CAPTURE(is.look);
        Game game;
        const Rows items(
            "gdItems", "[500] = { anim = 'robe' }, [70000] = { anim = 'man' }, [70001] = { anim = 'woman' }");
        const Rows phantoms("gdHuanWuUpgradeEx", "[7] = { { model = 'phantom' } }");
        const Rows wings("gdWingUpgrade", "[3] = { { model = 'feather' } }, [11] = { { model = 'no' } }");
        game.host.viewed.gender = is.gender;
        game.host.viewed.looks[static_cast<std::size_t>(is.layer)] = is.look;
        game.attach(loadScene("TargetRolePanel"));
        CHECK(look(game, "TargetRolePanel", is.layer) == is.model);
    }
}

TEST_CASE("a treasure shows its icon and its tip once the player owns it, the medal after its quest") {
    Game game;
    HeroData::setProp(EntityProp::attr_achievement_medal_level, 2);
    HeroData::setProp(EntityProp::attr_treasure_lv_kilin, 0);
    const auto shown = [&game](int quest) {
        // The medal's level is 2 in both rounds; just the main quest differs. At 260 the medal
        // stays out of reach, at 261 it can be tapped. The screen is built anew because the quest
        // is set without any message.
        gdvorlen::set_sub_data("task", "current_task_list", QuestProp::line_Main, "id", quest);
        game.host.closeScreens();
        game.attach(loadScene("CharacterPanel"));
        return game.widget<Widget>("CharacterPanel", "Image_XZ").isTouchable();
    };
    CHECK_FALSE(shown(260));
    CHECK(shown(261));
    game.tap("CharacterPanel", "Image_XZ");
    CHECK(game.called("showItemTips 50001 1014"));
    CHECK_FALSE(game.widget<Widget>("CharacterPanel", "Image_qlb").isTouchable());
}

TEST_CASE("soul stones that fit their equipment count towards the next incomplete set") {
    Game game;
    const Rows sets(
        "gdStoneAttribute",
        "[1] = { name = 'A', reqlvl = 1, reqcnt = 2 }, [2] = { name = 'B', reqlvl = 2, reqcnt = 2 }");
    const Rows items("gdItems",
                     "[7] = { req_level = 50, rebornlvl = 1 }, [1] = { level = 1 }, [2] = { level = 2 },"
                     "[3] = { level = 2, need_equip_lvl = 60, need_equip_reborn = 1 },"
                     "[4] = { level = 2, need_equip_lvl = 60 }");
    const struct {
        std::vector<int> stones;
        const char* told;
    } cases[] = {{{1}, "装备A(1/2)"},
                 {{1, 2}, "装备B(1/2)"},
                 {{1, 3}, "装备A(1/2)"},
                 {{1, 4}, "装备B(1/2)"},
                 {{2, 2, 4}, "装备B(2/2)"}};
    for (const auto& is : cases) {
        // All cases share one Game, so the stones of the previous case must go first.
        g_user_item_clear();
        placeItem({weapon, 7});
        int position = ItemPosition::ItemPosition_stone_begin;
        for (const int stone : is.stones) placeItem({--position, stone});
        // The description relies on the stones collected here, so this has to follow their
        // placing.
        g_update_stone_array(1);
        CHECK(getStoneDescStr() == is.told + std::string("\n获得加成点击查看"));
    }
}

TEST_CASE("the player can inspect another player's equipment and bonuses") {
    Game game;
    const auto open = [&game] {
        game.host.closeScreens();
        game.attach(loadScene("TargetRolePanel"));
    };
    const auto tipLine = [&game](const char* tip, int line) {
        return game.text(tip, "Label_Num" + std::to_string(line));
    };
    open();
    CHECK(game.text("TargetRolePanel", "Label_Name") == "陆青衫");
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
    // Selecting another piece must also clear the stones of the one before: the second place,
    // which had a tip for the weapon, can no longer be tapped.
    game.tap("TargetRolePanel", "Button_Helmet"); // a piece without stones
    CHECK_FALSE(game.widget<Widget>("TargetRolePanel", "Image_Wraithstone2").isTouchable());
    game.tap("TargetRolePanel", "Image_Center");
    CHECK(tip(game) == "断岳头盔");
    game.tapOutside();

    // Without halos or a ring there is nothing to tell, so their buttons are gone. The panel is
    // opened again to be built from the changed data.
    game.host.viewed.halos = {};
    game.host.viewed.ring = 0;
    open();
    CHECK_FALSE(game.isShown("TargetRolePanel", "Button_GuangHuan"));
    CHECK_FALSE(game.isShown("TargetRolePanel", "Button_Ring"));
    CHECK(game.allSent().empty());
}
