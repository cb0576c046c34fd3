/*
 * Plays the treasure, ring and fragment screens in a simulated Game: a case sets the player's
 * properties, taps widgets by name, and checks the texts, pictures, sounds and requests that
 * follow. With host.answers on, the sample server answers the requests; with it off, a case reads
 * the request through sent() and settles it with succeed, refuse or serve. succeed reports only
 * the outcome, so where new data matters, the case sets it first. allSent() and takeNotes() hand
 * over what has gathered, and a call whose result is ignored clears the ground for the next check.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/main/function_menu.h"
#include "logic/role/hero_data.h"
#include "logic/role/treasures.h"
#include "play.h"
#include "value/text.h"

using namespace EntityProp;
using namespace Treasures;
using FuncProp::treasure_upgrade;

namespace {

constexpr const char *hub = "BaoWuoUIPanel", *jade = "FloatxueyuPanel", *dragon = "LongxinPanel",
                     *seal = "GuanZhiPanel", *ring = "MagicalRingPanel", *rings = "SpecialRingPanel";

// Rows are counted from one, so number 1 is the row at index 0. at() checks the range, so a
// missing row stops the case instead of being read.
Node& itemOf(Game& game, const char* screen, const char* list, int number) {
    return *game.widget<ListView>(screen, list).items().at(number - 1);
}

bool sounded(const Game& game, int sound) { return game.called(format("playSound %d", sound)); }

} // namespace

TEST_CASE("the blood jade gains a star, needs essence for the next one, and previews its ranks") {
    Game game;
    game.host.answers = true;
    g_top_button_call_back(9);
    REQUIRE(game.isOpen(jade));
    CHECK(game.isShown(hub, "red_point"));
    CHECK(game.text(jade, "Label_dqsxz_1") == "120");

    press(game, jade, "Button_shengji");
    CHECK(game.widget<Image>(jade, "Image_star_2").picture() == "img_item_star.png");
    CHECK(game.text(jade, "Label_left") == "10");
    CHECK(game.text(jade, "Label_dqsxz_1") == "240");
    CHECK(sounded(game, SoundEffect::actioninlay));
    CHECK_FALSE(game.isShown(hub, "red_point"));

    // Drops the notes and requests of the successful upgrade, so that the two checks after the tap
    // see only what the refused one causes.
    game.takeNotes();
    game.allSent();
    game.tap(jade, "Button_shengji");
    CHECK(game.takeNotes() == std::vector<std::string>{"仙玉精华不足!"});
    CHECK(game.allSent().empty());
    // The essence changes here without a tap on the page, so the hub has to notice it by itself;
    // the wait gives it a little over a second to do so.
    addProp(attr_treasure_exp_bloodjade, 1000); // from a chest
    game.wait(1.1);
    CHECK(game.isShown(hub, "red_point"));
    game.tap(jade, "Button_shengji");
    CHECK(game.sent().id == Network::MsgFuncDataOperatorRequest);

    // The second row previews rank two. Its 2400 is twenty times the 120 of level one, which fits
    // level 20, the last star of that rank when a rank has ten levels.
    game.tap(*itemOf(game, jade, "ListView", 2).seek("Image_img"));
    CHECK(game.text("ItemTips", "Label_rank") == "二阶");
    CHECK(game.text("ItemTips", "Label_1_0") == "2400");
    CHECK_FALSE(game.isShown("ItemTips", "Label_2"));
}

TEST_CASE("a treasure's page shows a level that the server sends after its answer") {
    // The inner function takes its own copy of the property, because it runs only after raise has
    // returned.
    const auto raise = [](int property) { return [property](Game&) { addProp(property); }; };
    // Each row gives a screen, a label, the text before, the change, and the text expected after
    // it. Both texts double from level one to two: 120 becomes 240, and 6-14 becomes 12-28.
    checkFollows({{jade, "Label_dqsxz_1", "120", raise(attr_treasure_lv_bloodjade), "240"},
                  {"QilinBiPanel", "Label_dqsxz_2_0_0", "6-14", raise(attr_treasure_lv_kilin), "12-28"}});
}

TEST_CASE("the treasure window opens and marks only unlocked tabs, unless a locked one is requested") {
    Game game;
    game.role.closed = {"baowu_xue_yu"};
    // Without essence the shield gives no reason to stop at its tab, so the window goes on to the
    // kilin arm. doctest runs the case again from its start for each subcase, so both begin with
    // this state.
    setProp(shield.collected, 0);
    SUBCASE("no tab is requested") {
        game.open(hub);
        CHECK(game.isOpen("QilinBiPanel"));
        CHECK(itemOf(game, hub, "ListView_btn", 3).seek("red_point")->isShown());
    }
    SUBCASE("a locked tab is requested") {
        // The index asks for the blood jade, whose feature is closed above; a direct request has
        // to win over the lock.
        game.open(hub, 1);
        CHECK(game.isOpen(jade));
    }
}

TEST_CASE("a treasure's upgrade is celebrated only when it succeeds, and a new rank with its own effect") {
    const struct {
        const char *page, *button;
        const RankedTreasure& treasure;
    } cases[] = {{jade, "Button_shengji", bloodJade},
                 {"ShenDunPanel", "Button_shengji_0", shield},
                 {dragon, "Button_shengji_0", dragonSoul},
                 {"QilinBiPanel", "Button_shengji_0_0", kilinArm}};
    for (const auto& [page, button, treasure] : cases) {
        INFO(page);
        Game game;
        // Level 10 is the last star of rank one and level 11 the first of rank two, since (10 + 9)
        // / 10 is 1 and (11 + 9) / 10 is 2. The next upgrade is therefore a new rank, and the
        // label reads 进阶. The essence is plentiful, so that it can't be what stops the upgrade.
        setProps({{treasure.level, 10}, {treasure.collected, 5000}});
        const Screen& shown = game.reach(page);
        CHECK(game.text(page, "Label_10") == "进阶");
        game.tap(page, button);
        CHECK(game.sent() == functionRequest(treasure_upgrade, treasure.kind));
        // The refusal comes before the success, because a sound or effect left by a success would
        // hide whether the refusal had caused one. The doubled parentheses below are needed
        // because doctest doesn't accept a bare || or && in a check.
        game.refuse(treasure_upgrade, Refused::TopLevel);
        CHECK_FALSE((sounded(game, SoundEffect::shengjie) || shown.seek("effect_104")));

        game.host.answers = true;
        game.tap(page, button);
        game.wait(0.5);
        CHECK(treasure.heldLevel() == 11);
        // A new rank must show both effects: effect_104, whose absence was checked after the
        // refusal, and effect_272 beside it.
        CHECK((sounded(game, SoundEffect::shengjie) && shown.seek("effect_272") && shown.seek("effect_104")));
    }
}

TEST_CASE("a treasure isn't celebrated for the upgrade of another one") {
    Game game;
    game.reach(jade);
    game.tap(jade, "Button_shengji");
    // The tab changes while the request is still open. All treasures in the table above upgrade
    // through the same function, so a page that reacts to that function alone would celebrate the
    // blood jade's upgrade as its own.
    game.tap(itemOf(game, hub, "ListView_btn", 2));
    game.succeed(treasure_upgrade);
    CHECK_FALSE((sounded(game, SoundEffect::shengjie) || game.host.screen(hub)->seek("effect_104")));
}

TEST_CASE("a treasure at its highest level has no upgrade button") {
    Game game;
    setProp(kilinArm.level, 20);
    game.reach("QilinBiPanel");
    // Level 20 gives twenty times the 6-14 of level one: 20 * 6 is 120 and 20 * 14 is 280. With no
    // next level, the other label shows MAX and an image is shown while the button is hidden.
    CHECK(game.text("QilinBiPanel", "Label_dqsxz_2_0_0") == "120-280");
    CHECK(game.text("QilinBiPanel", "Label_xjsxz_2_0_0") == "MAX");
    CHECK(game.isShown("QilinBiPanel", "Image_53_0_0"));
    CHECK_FALSE(game.isShown("QilinBiPanel", "Button_shengji_0_0"));
}

TEST_CASE("ranks above ten are written with two numerals, and the kilin arm gets other frames and effects") {
    Game game;
    std::string levels;
    // Adds ranks 3 to 16 with ten stars each: level 21 becomes rank 3, star 1, and level 160
    // becomes rank 16, star 10. The division rounds down, so adding 9 makes every rank begin at a
    // level that ends in 1.
    for (int level = 21; level <= 160; ++level)
        levels += format("[%d] = { rank = %d, star = %d },", level, (level + 9) / 10, (level - 1) % 10 + 1);
    // The rows are held in a named object that lives to the end of the case, and they are in place
    // before the page is opened and builds its preview.
    const Rows ranks("gdKilin", levels);
    game.reach("QilinBiPanel");
    auto& preview = game.widget<ListView>("QilinBiPanel", "ListView_0_0");
    REQUIRE(preview.items().size() == 15);
    preview.scrollTo(preview.range());
    const Node& last = *preview.items().back();
    // The numerals start at one, so the digit 9 is drawn as ten and 4 as five. Together they say
    // fifteen, which agrees with the 十五阶 in the tip.
    CHECK(dynamic_cast<DigitLabel&>(*last.seek("AtlasLabel_11")).text() == "9");
    CHECK(dynamic_cast<DigitLabel&>(*last.seek("AtlasLabel_12")).text() == "4");
    game.tap(*last.seek("Image_img"));
    CHECK(game.text("ItemTips", "Label_rank") == "十五阶");
    CHECK(game.widget<Image>("ItemTips", "Image_name").picture() == "word_qilinbi_16.png");
    CHECK(game.isShown("ItemTips", "effect_392"));
}

TEST_CASE("each source of essence is available from its own level on") {
    const struct {
        const char* page;
        int way, level;
        const char* leadsTo; // a screen, or null for the NPC of the material instances
    } cases[] = {
        {jade, 2, 60, "ActiveDegreePanel"}, {jade, 3, 65, nullptr},   {"ShenDunPanel", 1, 53, "BossPanel"},
        {"ShenDunPanel", 2, 67, nullptr},   {dragon, 1, 66, nullptr}, {"QilinBiPanel", 1, 80, nullptr}};
    for (const auto& [page, way, level, leadsTo] : cases) {
        INFO(page, way);
        Game game;
        // The number of rebirths is the same for all rows, so only the level differs between the
        // two tries below.
        setProp(attr_reborn, 2);
        game.reach(page);
        game.tap(page, "Button_Get");
        // The level below the limit is tried first, since a screen opened or a call recorded by
        // the successful try could still be found afterwards. For the first row, 59 must lead
        // nowhere and 60 must open ActiveDegreePanel.
        for (const int held : {level - 1, level}) {
            HeroData::setLevel(held);
            game.tap(*itemOf(game, "ApproachPanel", "ListView_19", way).seek("Buttoncell"));
            CHECK((leadsTo ? game.isOpen(leadsTo) : game.called("teleportToNpc 11130")) == (held == level));
        }
    }
}

TEST_CASE("a tap outside closes the pop-up that sells score, but not the one that sells essence") {
    // Only the first element names std::pair; it fixes the type to which the second, plain braces
    // are converted.
    for (const auto& [popup, stays] : {std::pair{"MinyurbuyPanel", false}, {"BaoWuoBuyPanel", true}}) {
        Game game;
        game.reach(popup);
        game.tapOutside();
        CHECK(game.isOpen(popup) == stays);
    }
}

TEST_CASE("buying essence fills the dragon soul's bar and makes its upgrade button glow") {
    Game game;
    game.reach(dragon);
    game.host.answers = true;
    // The effect is looked up once and read again after the purchase, so the page has to show this
    // same node rather than put a new one in its place.
    const Node& glow = *game.widget<Button>(dragon, "Button_shengji_0").seek("effect_159");
    CHECK_FALSE(glow.isShown());
    const std::int64_t gold = HeroData::getProp(attr_gold);
    game.tap(dragon, "Button_Get");
    game.tap(*itemOf(game, "ApproachPanel", "ListView_19", 2).seek("Buttoncell"));
    press(game, "BaoWuoBuyPanel", "Button_buy_use");
    CHECK(game.sent() == functionRequest(FuncProp::treasure_exp_buy, 4, 1));
    // The pop-up stays open after the purchase and must show the new balance, ten less than the
    // amount read before it.
    CHECK(game.text("BaoWuoBuyPanel", "Label_yuanbao") == std::to_string(gold - 10));
    CHECK(game.widget<ProgressBar>(dragon, "ProgressBar").percent() == 100);
    CHECK(glow.isShown());
    // Buying essence succeeds too, but it isn't an upgrade, so the upgrade's sound must stay
    // silent.
    CHECK_FALSE(sounded(game, SoundEffect::shengjie));
}

TEST_CASE("the official seal is activated by one request, gains a star, and fills its preview once") {
    Game game;
    setProp(officialSeal.level, 0);
    game.reach(seal);
    game.tap(seal, "Button_66");
    // The second tap comes before any answer, when the level is still 0 and the button still
    // offers the activation; it must not add a request.
    game.tap(seal, "Button_66");
    CHECK(game.sent() == functionRequest(treasure_upgrade, 3));
    // Nobody answers for the server yet, so the new level is set by hand. It has to be there
    // before the success is reported, because the page reads it when it reacts.
    setProp(officialSeal.level, 1);
    game.succeed(treasure_upgrade);

    game.host.answers = true;
    press(game, seal, "Button_shengji");
    CHECK(game.widget<Image>(seal, "Image_star_2").picture() == "label_xingxing.png");
    // The activation and the upgrade both refresh the page. A preview that was filled again
    // without being emptied would have more than two rows.
    CHECK(game.widget<ListView>(seal, "ListView").items().size() == 2);
    CHECK(dynamic_cast<Label&>(*game.widget<Widget>(seal, "Image_name_bg").seek("Label_name")).text() ==
          "校尉");
    CHECK(game.text(seal, "Label_info") == "一阶十星");
    CHECK_FALSE(game.widget<Image>(seal, "Image_img").isTouchable());
    game.tap(seal, "Button_close");
    CHECK_FALSE(game.isOpen(seal));
}

TEST_CASE("the PK potion is sold only to a player with a PK value and enough ingots") {
    Game game;
    Value potions = Value::table();
    potions.set(1, 50287);
    // The pop-up gets the function to request, a table of items that starts at index 1, and a
    // further number. The first two come back in the request checked at the end: 207 with item
    // 50287.
    game.attach(loadScene("MinyurbuyPanel", {207, potions, 0}));
    // Both conditions fail at first, yet only the note about the PK value appears, so that value
    // is checked before the ingots. The price lies between the two amounts tried: 79 opens a
    // dialog, and 80 sends the request.
    setProps({{attr_pkvalue, 0}, {attr_gold, 79}});
    game.takeNotes();
    game.tap("MinyurbuyPanel", "Button_buy_use");
    CHECK(game.takeNotes() == std::vector<std::string>{"当前PK值为0"});
    setProp(attr_pkvalue, 5);
    game.tap("MinyurbuyPanel", "Button_buy_use");
    REQUIRE(game.isOpen("FloatPanel"));
    game.tapOutside();
    game.wait(1);
    setProp(attr_gold, 80);
    game.tap("MinyurbuyPanel", "Button_buy_use");
    CHECK(game.sent() == functionRequest(207, 50287, 1));
}

TEST_CASE("the ardent ring is activated, counts down, and can be upgraded until the next level is locked") {
    Game game;
    setProp(attr_gold, 1000);
    game.reach(ring);
    game.host.answers = true;
    game.tap(ring, "Button_jihuo");
    // The first tap only asks; the request must wait for the answer in the dialog.
    CHECK(game.allSent().empty());
    press(game, "FloatPanel", "Button_QD");
    CHECK(game.sent() == functionRequest(FuncProp::ardent_ring, 1));
    game.wait(5);
    // Five seconds into the hour about 59 minutes and 55 seconds are left. The check stops after
    // the first digit of the seconds, so a small delay doesn't break it.
    CHECK(game.text(ring, "refresTime").starts_with("59分钟5"));
    CHECK(game.text(ring, "Label_cost_1") == "花费200元宝");
    CHECK(game.text(ring, "Label_player") == game.role.name);
    CHECK_FALSE(game.widget<Label>(ring, "Label_player").isTouchable());
    game.tap(*itemOf(game, ring, "ListView_richText", 2).seek("Label_player"));
    CHECK(game.isShown(ring, "player_operations"));
    game.tapOutside();

    game.tap(ring, "Button_shengjie");
    press(game, "FloatPanel", "Button_QD");
    // After the upgrade the next level asks for three rebirths and level 85, so the label shows
    // this condition in place of a price and the button is off.
    CHECK(game.text(ring, "Label_cost_1") == "3转85级开启");
    CHECK_FALSE(game.widget<Button>(ring, "Button_shengjie").isTouchable());

    // With the buff gone, the ring's time is over and it can be extended. The requests of the
    // upgrade are dropped, so that sent() finds the extension.
    HeroData::removeBuff(100635);
    setProp(attr_gold, 100);
    game.allSent();
    game.tap(ring, "Button_yanshi");
    press(game, "FloatPanel", "Button_QD");
    CHECK(game.sent() == functionRequest(FuncProp::ardent_ring, 2));
}

TEST_CASE("the ring's upgrade follows the player's level, and ends with the ring's time") {
    const auto timeRunsOut = [](Game&) {
        // The buff is removed before the message is sent, so that the screen finds it gone when it
        // reacts.
        HeroData::removeBuff(100635);
        msgChange("HandleMessagePlayerRmvGeneNotify", 0, 100635);
    };
    checkFollows({{ring, "Button_shengjie", "disabled", [](Game&) { setLevel(85); }, "usable"},
                  {ring, "Button_shengjie", "disabled", timeRunsOut, "hidden"},
                  {ring, "Button_yanshi", "hidden", timeRunsOut, "usable"}},
                 [](Game&) {
                     // Prepares a ring of level two with an hour left, for a player who has the
                     // rebirths for level three and lacks only the player level.
                     setProp(attr_reborn, 3);
                     setCounter({EID::rxjz, 'y'}, 2);
                     HeroData::updateBuff(100635, 3600, CommonFunc::getWorldTime());
                 });
}

TEST_CASE("extending the ring skips the question only by the player's choice and right after a success") {
    Game game;
    setCounter({EID::rxjz, 'y'}, 1);
    game.reach(ring);
    HeroData::updateBuff(100635, 60, CommonFunc::getWorldTime()); // no event tells the screen
    game.tap(ring, "Button_yanshi");
    game.tap("FloatPanel", "CheckBox_gouxuan");
    press(game, "FloatPanel", "Button_QD");
    CHECK(game.sent() == functionRequest(FuncProp::ardent_ring, 2));
    HeroData::removeBuff(100635);
    // The extension succeeds with the box ticked, so the next tap must send its request without
    // opening the dialog.
    game.succeed(FuncProp::ardent_ring);
    game.tap(ring, "Button_yanshi");
    CHECK(game.sent() == functionRequest(FuncProp::ardent_ring, 2));

    game.succeed(FuncProp::ardent_ring);
    // This time the gold changes between the success and the tap, and the dialog has to come back
    // although the box was ticked.
    setProp(attr_gold, 500);
    game.tap(ring, "Button_yanshi");
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("an activated special ring is marked, and a ring without a skill shows no skill icon") {
    Game game;
    game.reach(rings);
    CHECK(game.text(rings, "Label_rightrname") == "神力戒指");
    game.tap(rings, "Image_skill");
    CHECK(game.text("SkillringPanel", "skilltype") == "被动技能");
    game.tapOutside();

    game.tap(rings, "Button_active");
    CHECK(game.sent() == functionRequest(FuncProp::tejiejihuo, 2));
    game.refuse(FuncProp::tejiejihuo, Error::NotEnoughVipLevel);
    // The exact note is counted, since other notes, such as the reason for the refusal, may be in
    // the list as well.
    CHECK(std::ranges::count(game.takeNotes(), "激活成功！") == 0);
    game.host.answers = true;
    press(game, rings, "Button_active");
    CHECK(std::ranges::count(game.takeNotes(), "激活成功！") == 1);
    // The page showed 神力戒指 when it opened; after the activation it goes on to another ring by
    // itself.
    CHECK(game.text(rings, "Label_rightrname") == "火焰戒指");

    game.tap(*itemOf(game, rings, "ListView_left", 2).seek("Image_board"));
    CHECK((game.isShown(rings, "Image_hasactive") && !game.isShown(rings, "Button_active")));
    game.tap(*itemOf(game, rings, "ListView_left", 4).seek("Image_board"));
    CHECK_FALSE(game.isShown(rings, "Image_skill"));
}

TEST_CASE("a late activation keeps the special ring that the player has chosen meanwhile") {
    Game game;
    game.reach(rings);
    game.tap(rings, "Button_active");
    // Keeps the request back, so that it can be served after the player has moved on to the fourth
    // ring.
    const Message request = game.sent();
    game.tap(*itemOf(game, rings, "ListView_left", 4).seek("Image_board"));
    const std::string chosen = game.text(rings, "Label_rightrname");
    // Finds the row anew at each call, so it also works if the list is rebuilt. It is checked as
    // false before the answer, which proves that the picture changes because of the activation.
    const auto looksActive = [&game] {
        const Node& row = itemOf(game, rings, "ListView_left", 2);
        return dynamic_cast<const Image&>(*row.seek("Image_board")).picture() == "bg_specialleft.png";
    };
    CHECK_FALSE(looksActive());
    serve(request);
    game.wait(0.5);
    CHECK(game.text(rings, "Label_rightrname") == chosen);
    CHECK(itemOf(game, rings, "ListView_left", 4).seek("Image_boardget")->isVisible());
    CHECK(looksActive());
}

TEST_CASE("a special ring can be activated as soon as a login day or a VIP level unlocks it") {
    for (const bool byLogin : {true, false}) {
        Game game;
        setCounter({10641}, 0);
        setProp(attr_vip_level, 0);
        game.reach(rings);
        game.tap(*itemOf(game, rings, "ListView_left", 3).seek("Image_board"));
        CHECK_FALSE(game.isShown(rings, "Button_active"));
        // 0b100 sets the third bit from the right, and the ring is number 3. Either change comes
        // while the page is open, and the tap follows without reopening it.
        if (byLogin)
            setCounter({10641}, 0b100);
        else
            setProp(attr_vip_level, 12);
        game.tap(rings, "Button_active");
        CHECK(game.sent() == functionRequest(FuncProp::tejiejihuo, 3));
    }
}

TEST_CASE("buying a special ring asks first, even if no ring is unlocked yet") {
    Game game;
    setCounter({10641}, 0);
    // One ingot short of the price: the question is still asked, but saying yes sends nothing.
    // With 8888 the same steps send the request.
    setProps({{attr_vip_level, 0}, {attr_gold, 8887}});
    game.reach(rings);
    game.tap(rings, "Button_active");
    press(game, "FloatPanel", "Button_QD");
    CHECK(game.allSent().empty());
    setProp(attr_gold, 8888);
    game.tap(rings, "Button_active");
    press(game, "FloatPanel", "Button_QD");
    CHECK(game.sent() == functionRequest(FuncProp::tejiejihuo, 6));
}

TEST_CASE("fragments are only combined as often as there are enough of them") {
    Game game;
    game.reach("shenqiTips");
    // Tops the bag up to eleven, whatever the sample player holds. Four are needed each time, so
    // eleven allow two combinations and leave three. The requests aren't answered here, so the
    // limit must hold even while they are open.
    game.give(51033, 11 - CommonFunc::getItemCount(51033));
    for (int tap = 0; tap < 3; ++tap) game.tap("shenqiTips", "Button_ex3_0");
    CHECK(game.allSent().size() == 2);
}

TEST_CASE("four low fragments become a middle one, as soon as they are there") {
    Game game;
    const auto before = CommonFunc::getItemCount(51039);
    game.reach("shenqiTips");
    game.host.answers = true;
    press(game, "shenqiTips", "Button_ex3_0");
    CHECK(game.sent() == functionRequest(FuncProp::artifact_fragment_compose, 1));
    CHECK(CommonFunc::getItemCount(51039) == before + 1);
    // One combination worked and a second isn't possible, so the sample bag began with four to
    // seven fragments. Four more must turn the button on at once, without reopening the screen.
    CHECK_FALSE(game.widget<Button>("shenqiTips", "Button_ex3_0").isTouchable());
    game.give(51033, 4);
    CHECK(game.widget<Button>("shenqiTips", "Button_ex3_0").isTouchable());
}
