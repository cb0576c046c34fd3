/*
 * Drives the wing, refining, look and title pages by widget name and checks what they show and
 * send. Where a test needs a particular state, it usually writes the properties, buffs or tables
 * before opening the page with reach, so that the page is built from them. Answers come in two
 * ways: with host.answers set, the sample server replies and the test waits 0.3 seconds; otherwise
 * the test replies itself through succeed or serve. The second way keeps a request pending, which
 * the tests of stopped runs and late answers depend on.
 */
#include "core/common_func.h"
#include "forge/forge.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/state/record_lists.h"
#include "logic/state/shared_state.h"
#include "screens/looks/look_screen.h"

using namespace EntityProp;
using HeroData::getProp;

namespace {
constexpr char fashion[] = "FashionPanel", devour[] = "FashionDevourPanel";

std::string status(Game& game, const char* look) {
    return static_cast<Label*>(game.widget<Widget>(fashion, look).seek("Label_days"))->text();
}

// Turns the visible digit labels directly under the holder into the numeral a player sees. Each
// digit is an index into the strip, so it is one less than the numeral it draws, and '9' draws
// ten: a label "91" reads 十二 and "190" reads 二十一. Text other than digits would index outside the
// strip.
std::string numeralIn(const Node& holder) {
    constexpr const char* strip[] = {"一", "二", "三", "四", "五", "六", "七", "八", "九", "十"};
    std::string numeral;
    for (const NodePtr& child : holder.children())
        if (const auto* label = dynamic_cast<const DigitLabel*>(child.get()); label && label->isVisible())
            for (const char digit : label->text()) numeral += strip[digit - '0'];
    return numeral;
}

// Puts the item in by tapping its bag cell. The bag is looked up under the fashion screen although
// callers are on the devour page. REQUIRE ends the test if the cell is missing, because the next
// line dereferences it.
void pickSilk(Game& game) {
    Node* cell = cellWith(game.widget<Widget>(fashion, "Panel_bag"), "云锦");
    REQUIRE(cell);
    game.tap(*cell);
    game.wait(0.5);
}

// Gives an empty string both when the figure has no wings and when they are hidden, so callers can
// compare with "" in either case.
std::string wingsOf(Screen& collection) {
    const Node* figure = collection.seek("figure");
    const auto* wings = static_cast<Image*>(figure->childByTag(HeroModelType::Type_Wing));
    return wings && wings->isShown() ? wings->picture() : "";
}
} // namespace

TEST_CASE("automatic upgrading stops at the first wings, which lead to the special offer") {
    Game game;
    game.reach("ZiWingJJPanel");
    CHECK(getProp(attr_client_data_jhsj) == 1);
    CHECK(getProp(attr_wing_level) == 1);
    CHECK(CommonFunc::getItemCount(51008) == 16);
    CHECK(game.text("WingJJPanel", "Label_9") == "自动进阶");
    // Level 1 is below five, where refining is unlocked, so its tab has to stay hidden.
    CHECK(!game.isShown("WingButtonPanel", "Button_cl"));

    game.tap("ZiWingJJPanel", "btn_mssj");
    game.wait(0.5);
    CHECK(game.isOpen("OS_tehuiPanel"));
    CHECK(!game.isOpen("ZiWingJJPanel"));
}

TEST_CASE("the first wings bring an offer only while its page is open") {
    constexpr std::int64_t day = 86400;
    // Ages are seconds since the server opened; merged is used as a yes or no. The last case is an
    // old server merged just now, which shows that a recent merge doesn't bring the offer back.
    const struct {
        std::int64_t age, merged;
        bool isOffered;
    } cases[] = {{5 * day, 0, true}, {8 * day, 0, false}, {40 * day, 1, false}};
    for (const auto& server : cases) {
        CAPTURE(server.age);
        Game game;
        const std::int64_t now = CommonFunc::getWorldTime();
        // The age is made by moving the opening back from the current time: eight days put it
        // 691200 seconds ago.
        gdvorlen::set_data("activity", "world_begin_time", now - server.age);
        setWorldData(WorldProp::prop_world_merge_time, server.merged ? now : 0);
        setProp(attr_wing_level, 0);
        game.reach("WingJJPanel");
        game.tap("WingJJPanel", "Button_kspy");
        // The level rises between the attempt and its answer, so the page sees the step from 0 to
        // 1 when success is reported.
        setProp(attr_wing_level, 1);
        game.succeed(FuncProp::player_upgrade_wings);
        CHECK(game.isOpen("ZiWingJJPanel") == server.isOffered);
    }
}

TEST_CASE("wing refining is unlocked at level five, and using its material opens the tab") {
    Game game;
    setProp(attr_wing_level, 4);
    game.reach("WingJJPanel");
    game.tap("WingJJPanel", "Button_kspy");
    setProp(attr_wing_level, 5);
    game.succeed(FuncProp::player_upgrade_wings);
    CHECK(game.isShown("WingButtonPanel", "Button_cl"));
    // With the screens closed, the refining page checked below can't be one left over from the
    // wings page; using the item must have opened it.
    game.host.closeScreens();
    game.reach("BagMainPanel");
    game.use(game.give(51036));
    CHECK(game.isOpen("WingCuilianPanel"));
}

TEST_CASE("the wings' blessing counts down, and automatic upgrading stops when it ends") {
    Game game;
    setProp(attr_wing_level, 6);
    game.reach("WingJJPanel");
    // The buff's data is changed first and the page notified afterwards, so that the handler finds
    // the new value. 90000 seconds are 25 hours; after 1.1 seconds the label reads 24:59:59, with
    // hours running past 23 instead of turning into days.
    HeroData::updateBuff(100707, 90000, CommonFunc::getWorldTime());
    msgChange("HandleMessagePlayerUpdGeneNotify", 0, 100707);
    game.wait(1.1);
    CHECK(game.text("WingJJPanel", "Label_time") == "24:59:59");
    game.tap("WingJJPanel", "Button_zdpy");
    // The blessing ends while the automatic attempt still awaits its answer. A run that went on
    // after the success would have sent a second request.
    HeroData::removeBuff(100707);
    msgChange("HandleMessagePlayerRmvGeneNotify", 0, 100707);
    game.succeed(FuncProp::player_upgrade_wings);
    CHECK(game.allSent().size() == 1);
    CHECK(!game.isShown("WingJJPanel", "Label_time"));
}

TEST_CASE("an automatic run that was stopped with the button for single attempts doesn't go on") {
    constexpr char page[] = "WingJJPanel";
    Game game;
    game.reach(page);
    game.tap(page, "Button_zdpy");
    // Both taps come before the first answer. The single request counted below is the one the
    // automatic run had sent: neither the taps nor the success may add another.
    for (int i = 0; i < 2; ++i) game.tap(page, "Button_kspy");
    game.succeed(FuncProp::player_upgrade_wings);
    CHECK(game.allSent().size() == 1);
    game.tap(page, "Button_kspy");
    CHECK(game.allSent().size() == 1);
}

TEST_CASE("wings and refining at their highest level offer no upgrade") {
    Game game;
    // The refining limit depends on the wings' level, so it is read from the table's row 15
    // instead of being written here as a number.
    setProps({{attr_wing_level, 15}, {attr_zhuhun_lvl, gdWingRefineMaxLimit[15]["zhuhunMaxLvl"].num()}});
    game.reach("WingJJPanel");
    CHECK(game.isShown("WingJJPanel", "Image_top"));
    CHECK(!game.isShown("WingJJPanel", "CheckBox_value"));
    game.tap("WingButtonPanel", "Button_cl");
    CHECK(game.isShown("WingCuilianPanel", "Image_max"));
    CHECK(!game.widget<Button>("WingCuilianPanel", "Button_hunF").isTouchable());
}

TEST_CASE("refining the wings raises the chosen track") {
    Game game;
    game.reach("WingCuilianPanel");
    game.host.answers = true;
    game.tap("WingCuilianPanel", "Button_hunF");
    game.wait(0.3);
    // The label shows the track's level over the limit that the wings' level allows, so one
    // success turns 0/3 into 1/3.
    CHECK(game.text("WingCuilianPanel", "Label_level") == "1/3");
}

TEST_CASE("the refining page follows the wings' level and that of each track") {
    const char* page = "WingCuilianPanel";
    // Copies its arguments into the returned function, which runs after this call has ended;
    // references to them would dangle.
    const auto set = [](int property, int value) { return [=](Game&) { setProp(property, value); }; };
    // Each row holds a page, a widget, its text before, the change, and what is expected after it.
    // Raising the wings to 7 lifts the limit from 3 to 5 and hides the notice for stage seven.
    checkFollows({{page, "Label_level", "0/3", set(attr_wing_level, 7), "0/5"},
                  {page, "Image_LvOpen1", "七阶开启", set(attr_wing_level, 7), "hidden"},
                  {page, "Label_level", "0/3", set(attr_zhuhun_lvl, 2), "2/3"}});
    Game game;
    game.reach(page);
    const auto& wings = game.widget<Image>(page, "Image_wing");
    // The tolerance is about 19 around 387 and 16 around 317. That leaves room for the floating,
    // yet the two ranges don't meet, so wings that stayed at the old height would fail.
    for (const auto& [level, height] : {std::pair{5, 387}, {7, 317}}) {
        setProp(attr_wing_level, level);
        game.wait(4);
        CHECK(wings.position().y == doctest::Approx(height).epsilon(0.05)); // they float up and down
    }
}

TEST_CASE("a look is worn and taken off on both screens") {
    for (const char* screen : {fashion, "DressUpPanel"}) {
        Game game;
        game.reach(screen);
        game.host.answers = true;
        game.tap(screen, "Button_right3");
        game.tap(screen, "look1");
        // Tapping the look brings up its tips, which are closed before the button on the screen
        // behind them is used.
        game.tap("DressupTipsPanel", "Button_Close_0");
        // The same button does both: the first tap wears look 1, the second resets the property to
        // 0.
        for (const int worn : {1, 0}) {
            game.tap(screen, "Button_pdgy");
            game.wait(0.3);
            CHECK(getProp(attr_fashion_model) == worn);
        }
    }
}

TEST_CASE("owned looks come first with their time left, and an expired title isn't shown as permanent") {
    Game game;
    std::string titles;
    for (int id = 7; id <= 21; ++id) titles += "[" + std::to_string(id) + "] = { name = 'x' },";
    const Rows more("gdTitleModel", titles);
    // Titles 20 and 21 are both owned, but only 20 gets an end time, five seconds in the past. It
    // must therefore read as not activated, while 21, without an end, reads as permanent.
    for (const int id : {20, 21}) g_fashionDevour_data(3, id, 1, 0, 1);
    g_Fast_list_All(3, 20, CommonFunc::getWorldTime() - 5);
    game.reach(fashion);
    CHECK(status(game, "look20") == "未激活");
    CHECK(status(game, "look21") == "永久");
    game.tap(fashion, "Button_right3");
    CHECK(game.widget<ListView>(fashion, "PageView_left").items()[1]->name() == "look5");
    CHECK(status(game, "look5") == "剩余3天1小时");
}

TEST_CASE("feeding a fashion uses up one item for each one put in, and a full bar lets it advance") {
    Game game;
    game.reach(devour);
    game.host.answers = true;
    for (int i = 0; i < 2; ++i) {
        pickSilk(game);
        game.tap(devour, "btn_devour");
        // This second tap comes before the answer and must not use up another item. Two rounds
        // leave 3 items; a counted double tap would leave 2.
        if (i == 0) game.tap(devour, "btn_devour");
        game.wait(0.3);
    }
    CHECK(CommonFunc::getItemCount(52701) == 3);
    CHECK(game.text(devour, "btn_devour") == "进阶");
    game.tap(devour, "btn_devour");
    game.wait(0.3);
    CHECK(game.text(devour, "Label_pro") == "0/40");
}

TEST_CASE("an item that is put in while the last one is being devoured can be devoured next") {
    Game game;
    game.reach(devour);
    pickSilk(game);
    // The item's id is read before devouring starts, so that the same item can be put in again
    // below while the request is pending.
    const std::int64_t silk = sharedState->special_in_left_pos_item_iid;
    game.tap(devour, "btn_devour");
    const Message request = game.sent();
    // Puts the item in through the event, before serve delivers the first answer. The answer must
    // not clear the new item: the next tap has to send an equal request.
    g_dispatcherEvent("ui_change", "ItemThrow", "", {gdUserItem.byIid(silk)->idx});
    serve(request);
    game.tap(devour, "btn_devour");
    CHECK(game.sent() == request);
}

TEST_CASE("a look's stage is written as the right numeral on the devour page and in the list behind it") {
    // The order matters: shorter numerals follow longer ones, as 十 after 十二 and 九 after 二十一, so a
    // digit left over from the previous stage would show.
    const std::pair<int, std::string> stages[] = {{1, "一"},    {12, "十二"},   {10, "十"},
                                                  {20, "二十"}, {21, "二十一"}, {9, "九"}};
    Game game;
    game.reach(devour);
    for (const auto& [level, numeral] : stages) {
        g_fashionDevour_data(1, 1, level, 0, 1);
        g_dispatcherEvent("msg_finish", "HandleMsgUpdFashionAttributeNotify", "", {0});
        CHECK(numeralIn(game.widget<Widget>(devour, "Panel_Root")) == numeral);
    }
    auto& list = game.widget<ListView>(fashion, "PageView_left");
    list.scrollTo(list.range());
    const Point seen = list.offset();
    // A list that hadn't moved would make the comparison of offsets after the return pass without
    // proving anything.
    REQUIRE(seen.y > 0);
    game.tap(fashion, "btn_return");
    CHECK(list.offset() == seen);
    for (const auto& [level, numeral] : stages) {
        g_fashionDevour_data(1, 1, level, 0, 1);
        // Switching to another tab and back makes the list show the stage just set.
        for (const char* tab : {"Button_right4", "Button_right3"}) game.tap(fashion, tab);
        CHECK(numeralIn(*game.widget<Widget>(fashion, "look1").seek("Image_jie")) == numeral);
    }
}

TEST_CASE("a look's new stage shows in the list if its advance is answered after the return") {
    Game game;
    game.reach(fashion);
    game.tap(fashion, "Button_right3");
    // Stage 2 is stored with 1000 where other tests pass 0, so the button asks for the advance at
    // once, with no item put in.
    g_fashionDevour_data(1, 1, 2, 1000, 1);
    game.tap(fashion, "look1");
    game.tapOutside();
    game.tap(fashion, "Button_devour");
    game.tap(devour, "btn_devour");
    const Message request = game.sent();
    game.tap(fashion, "btn_return");
    // Another look is chosen before the answer arrives. The late answer has to change look 1's
    // numeral to three and leave the selection on look 5.
    game.tap(fashion, "look5");
    game.tapOutside();
    serve(request);
    game.wait(0.1);
    CHECK(numeralIn(*game.widget<Widget>(fashion, "look1").seek("Image_jie")) == "三");
    CHECK(game.widget<Widget>(fashion, "look5").seek("model_select")->isShown());
}

TEST_CASE("the sample has a look beyond the tenth stage") {
    Game game;
    way::drawer("十一阶幻武")(game.host);
    game.reach(fashion);
    game.tap(fashion, "Button_right4");
    // Eleven needs two digits, "90" on the strip, where stages up to ten need one.
    CHECK(numeralIn(*game.widget<Widget>(fashion, "look2").seek("Image_jie")) == "十一");
}

TEST_CASE("each timed title has its own countdown") {
    Game game;
    game.load("gdHeadTitle = { { type = 1, durationgene = 71 }, { type = 1, durationgene = 72 } }");
    // Ownership is a bit mask in which bit n stands for title n: 6 is binary 110, titles 1 and 2.
    // After five seconds the buff of 3 seconds is over and the one of 100 still runs, so just the
    // first row loses its time.
    setProp(attr_has_headtitle, 6);
    HeroData::updateBuff(71, 3, CommonFunc::getWorldTime());
    HeroData::updateBuff(72, 100, CommonFunc::getWorldTime());
    game.reach("DesignationPanel");
    game.wait(5);
    const auto& rows = game.widget<ListView>("DesignationPanel", "ListView_titles").items();
    CHECK(!rows.at(0)->seek("Label_Time")->isVisible());
    CHECK(rows.at(1)->seek("Label_Time")->isVisible());
}

TEST_CASE("the titles follow the server, and one can be worn again if its request gets no answer") {
    const char* page = "DesignationPanel";
    Game game;
    game.load("gdHeadTitle = { { type = 1 } }");
    setProp(attr_has_headtitle, 0);
    game.reach(page);
    game.wait(0.1);
    const std::string notOwned = game.text(page, "Label_Btn");
    // Bit 1 is set, so title 1 becomes owned while the page is open, and the caption must change
    // without reopening it.
    setProp(attr_has_headtitle, 2);
    CHECK(game.text(page, "Label_Btn") != notOwned);
    for (int attempt = 0; attempt < 2; ++attempt) {
        for (int tap = 0; tap < 2; ++tap) game.tap(page, "Button_Click");
        CHECK(game.sent() == Message(Network::MsgOpenHeadTitleRequest).int16(1));
        // No answer is given. After this wait the button must send the same request again, which
        // the second attempt checks.
        game.wait(10.5);
    }
}

TEST_CASE("the wing collection previews a look, wears it and takes it off") {
    Game game;
    Screen& collection = game.reach("WingTJPanel");
    game.host.answers = true;
    game.tap("WingPagePanel", "look2");
    // Nothing has been worn yet; choosing a look is enough to show it on the figure.
    CHECK(wingsOf(collection) == "c_002.png");
    for (const auto& [wings, caption] : {std::pair{"c_002.png", "卸 下"}, {"", "佩 戴"}}) {
        game.tap("WingTJPanel", "Button_pdgy");
        game.wait(0.3);
        CHECK(wingsOf(collection) == wings);
        CHECK(game.text("WingTJPanel", "Button_pdgy") == caption);
    }
}

TEST_CASE("the companion's wing collection follows the companion's wings") {
    Game game;
    // The companion's model is set before the scene is loaded. Model 2 gives the same picture as
    // look2 in the hero's collection, and the caption offers to take it off.
    setCompanionProp(attr_wing_model, 2);
    Screen& collection = *game.attach(loadScene("WingTJPanel", {2}));
    game.succeed(FuncProp::PutOnModel);
    CHECK(wingsOf(collection) == "c_002.png");
    CHECK(game.text("WingTJPanel", "Button_pdgy") == "卸 下");
}
