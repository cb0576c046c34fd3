#include "core/common_func.h"
#include "game.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "logic/record_lists.h"
#include "logic/role/hero_data.h"
#include "screens/wings/look_screen.h"

using namespace EntityProp;
using HeroData::getProp;

namespace {
constexpr char fashion[] = "FashionPanel", devour[] = "FashionDevourPanel";

std::string status(Game& game, const char* look) {
    return static_cast<Label*>(game.widget<Widget>(fashion, look).seek("Label_days"))->text();
}

void pickSilk() {
    for (const ItemPtr& item : gdUserItem.items())
        if (item->sid == 52701) g_dispatcherEvent("ui_change", "ItemThrow", "", {item->idx});
}
} // namespace

TEST_CASE("an automatic run stops at the first wings, which bring the offer") {
    Game game;
    game.reach("ZiWingJJPanel");
    CHECK(getProp(attr_client_data_jhsj) == 1);
    CHECK(getProp(attr_wing_level) == 1);
    CHECK(CommonFunc::getItemCount(51008) == 16);
    CHECK(game.text("WingJJPanel", "Label_9") == "自动进阶");
    CHECK(!game.isShown("WingButtonPanel", "Button_cl"));
}

TEST_CASE("a refining track rises") {
    Game game;
    game.reach("WingCuilianPanel");
    game.host.answers = true;
    game.tap("WingCuilianPanel", "Button_hunF");
    game.wait(0.3);
    CHECK(game.text("WingCuilianPanel", "Label_level") == "1/3");
}

TEST_CASE("a look is worn and taken off on both screens") {
    for (const char* screen : {fashion, "DressUpPanel"}) {
        Game game;
        game.reach(screen);
        game.host.answers = true;
        game.tap(screen, "Button_right3");
        game.tap(screen, "look1");
        game.tap("DressupTipsPanel", "Button_Close_0");
        for (const int worn : {1, 0}) {
            game.tap(screen, "Button_pdgy");
            game.wait(0.3);
            CHECK(getProp(attr_fashion_model) == worn);
        }
    }
}

TEST_CASE("owned looks come first with their time, and a title that has run out is not for good") {
    Game game;
    std::string titles;
    for (int id = 7; id <= 21; ++id) titles += "[" + std::to_string(id) + "] = { name = 'x' },";
    const Rows more("gdTitleModel", titles);
    for (const int id : {20, 21}) g_fashionDevour_data(3, id, 1, 0, 1);
    g_Fast_list_All(3, 20, CommonFunc::getWorldTime() - 5);
    game.reach(fashion);
    CHECK(status(game, "look20") == "未激活");
    CHECK(status(game, "look21") == "永久");
    game.tap(fashion, "Button_right3");
    CHECK(game.widget<ListView>(fashion, "PageView_left").items()[1]->name() == "look5");
    CHECK(status(game, "look5") == "剩余3天1小时");
}

TEST_CASE("clothes devour one item for each that is put in, and advance") {
    Game game;
    game.reach(devour);
    game.host.answers = true;
    for (int i = 0; i < 2; ++i) {
        pickSilk();
        game.tap(devour, "btn_devour");
        if (i == 0) game.tap(devour, "btn_devour");
        game.wait(0.3);
    }
    CHECK(CommonFunc::getItemCount(52701) == 3);
    CHECK(game.text(devour, "btn_devour") == "进阶");
    game.tap(devour, "btn_devour");
    game.wait(0.3);
    CHECK(game.text(devour, "Label_pro") == "0/40");

    g_fashionDevour_data(1, 1, 20, 0, 1);
    g_dispatcherEvent("msg_finish", "HandleMsgUpdFashionAttributeNotify", "", {0});
    CHECK(!game.isShown(devour, "AtlasLabel_stage"));
}

TEST_CASE("each timed title counts its own time") {
    Game game;
    game.load("gdHeadTitle = { { type = 1, durationgene = 71 }, { type = 1, durationgene = 72 } }");
    setProp(attr_has_headtitle, 6);
    HeroData::updateBuff(71, 3, CommonFunc::getWorldTime());
    HeroData::updateBuff(72, 100, CommonFunc::getWorldTime());
    game.reach("DesignationPanel");
    game.wait(5);
    const auto& rows = game.widget<ListView>("DesignationPanel", "ListView_titles").items();
    CHECK(!rows.at(0)->seek("Label_Time")->isVisible());
    CHECK(rows.at(1)->seek("Label_Time")->isVisible());
}

TEST_CASE("the companion's wing collection follows the companion's wings") {
    Game game;
    setCompanionProp(attr_wing_model, 2);
    game.attach(loadScene("WingTJPanel", {2}));
    g_dispatcherEvent("ui_msg", "WingChangeHeroMsg", "", {302});
    game.succeed(FuncProp::PutOnModel);
    CHECK(game.text("WingTJPanel", "Button_pdgy") == "卸 下");
}
