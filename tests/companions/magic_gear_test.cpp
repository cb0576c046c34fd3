#include "game.h"
#include "host/desk/drawer.h"
#include "host/sample/changes.h"
#include "logic/role/hero_data.h"

using namespace EntityProp;
using HeroData::getProp;

namespace {
void play(Game& game, const char* screen, std::initializer_list<const char*> taps) {
    game.host.answers = true;
    for (const char* widget : taps) {
        game.tap(screen, widget);
        game.wait(0.3);
    }
}
} // namespace

TEST_CASE("blood stones let the talisman rise, and the window closes") {
    Game game;
    game.reach("BloodTalismanPanel");
    play(game, "BloodTalismanPanel", {"Button_OneKeyThrow", "Button_Upgrade"});
    CHECK(game.text("BloodTalismanPanel", "Label_Level1") == "2级");
    game.tap("MenuFrame", "Button_CloseFrame");
    CHECK(!game.isOpen("MagicMainPanel"));
}

TEST_CASE("gear gains a star, and an earlier look is put in use") {
    const struct {
        const char *screen, *button;
        int star, look, first;
    } cases[] = {{"WingPanel", "wingPanelDevelop1", attr_wing_star, attr_player_wings, 65537},
                 {"MagicWeaponPanel", "Button_Forging", attr_huanwu_star, attr_huanwu_use_level, 1},
                 {"FaBaoPanel", "Button_Upgrade", attr_fabao_star, attr_fabao_use_level, 1}};
    for (const auto& gear : cases) {
        Game game;
        setProp(attr_player_wings, 2 * 65536 + 1);
        game.reach(gear.screen);
        play(game, gear.screen, {gear.button, "Button_dongtai", "Button_huanhua", "look1"});
        CHECK(getProp(gear.star) == 2);
        CHECK(getProp(gear.look) == gear.first);
        CHECK(game.widget<Widget>(gear.screen, "look1").seek("wingPanelHuanHua")->isShown());
    }
}

TEST_CASE("a refusal lights the forge again") {
    Game game;
    game.reach("MagicWeaponPanel");
    auto& forge = game.widget<Button>("MagicWeaponPanel", "Button_Forging");
    game.tap(forge);
    CHECK(!forge.isBright());
    game.refuse(41, Error::NotEnoughItem);
    CHECK(forge.isBright());
}

TEST_CASE("the fabao forgets its advance material with the level") {
    Game game;
    setProps({{attr_fabao_level, 1}, {attr_fabao_star, 3}});
    game.reach("FaBaoPanel");
    play(game, "FaBaoPanel", {"Image_Advance2", "Button_Advance"});
    CHECK(getProp(attr_fabao_upgrade_lib) == 2);
    setProp(attr_fabao_star, 3);
    play(game, "FaBaoPanel", {"Button_Advance"});
    CHECK(getProp(attr_fabao_level) == 2);
}

TEST_CASE("a refused special look loses the mark") {
    Game game;
    Screen& list = game.reach("MagiChangeRightSzList");
    const Node& mark = *list.seek("look3")->seek("Image_inUse");
    game.tap(*list.seek("look3"));
    CHECK(mark.isShown());
    game.host.deliver(Message(Network::MsgItemOperationResponseSetSpecialWeapon).int16(1));
    CHECK(!mark.isShown());
}

TEST_CASE("an artifact advances and is worn") {
    Game game;
    game.reach("ArtifactPanel");
    play(game, "ArtifactPanel", {"Button_up", "Button_wear"});
    CHECK(getProp(attr_artifact_level_start) == 2);
    CHECK(game.text("ArtifactPanel", "Button_wear") == "已佩戴");
}

TEST_CASE("a ready artifact activates itself, and after a refusal waits for the player") {
    Game game;
    game.reach("ArtifactTopDetail");
    game.wait(3);
    CHECK(game.sent() == Message(Network::MsgFuncDataOperatorRequest)
                             .int16(FuncProp::artifact_operate)
                             .int64(1)
                             .int64(2)
                             .int64(0));
    game.refuse(FuncProp::artifact_operate, Error::NotEnoughLevel);
    game.wait(10);
    CHECK(game.allSent().empty());
    game.tap("ArtifactTopAct", "Button_3");
    CHECK(game.isOpen("ArtifactTopDetail"));
}
