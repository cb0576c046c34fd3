/*
 * Covers the skill list, its detail and upgrade windows, the animated preview, and the pages where
 * skill books are obtained or merged. The cases change HeroData or the bag, in places also send
 * the message that announces the change, and then check that open windows show the new state. With
 * host.answers set, requests get a reply, so a test can tap, wait and look at the result; before
 * that wait it can inspect the request itself. Helpers look up rows and models in the widget tree.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "host/core/model.h"
#include "logic/role/hero_data.h"
#include "logic/skills/skill_effects.h"
#include "logic/skills/skill_records.h"
#include "logic/state/shared_state.h"
#include "play.h"

namespace {

using Ids = std::vector<std::int64_t>;

Ids idsOf(const std::vector<SkillRecord>& records) {
    Ids ids;
    for (const SkillRecord& record : records) ids.push_back(record.id);
    return ids;
}

// Rows count from 0, and an index beyond the list throws. The row is fetched anew on each call, so
// tests don't hold on to one that a refresh might replace.
Node& row(Game& game, std::size_t index) {
    return *game.widget<ListView>("SkillPanel", "ListView_64").items().at(index);
}

// isSkillLearned gives an id, not a yes or no: whatever level of the skill is known is cleared
// first, so that the new level replaces it. The message comes last, because windows that react to
// it must already find the new data.
void learn(std::int64_t skill, std::int64_t exp = 0) {
    HeroData::clearSkill(CommonFunc::isSkillLearned(skill));
    HeroData::setSkillExp(skill, exp);
    msgChange("HandleMessageAddSkillNotify", 0, skill);
}

// Collects models depth first, a parent before the models inside it, so the first result is the
// outermost model of the first branch that has one. The pointers don't own anything and are valid
// only while the nodes exist.
std::vector<AnimElement*> modelsIn(const Node& node) {
    std::vector<AnimElement*> found;
    for (const NodePtr& child : node.children()) {
        if (auto* model = dynamic_cast<AnimElement*>(child.get())) found.push_back(model);
        for (AnimElement* inner : modelsIn(*child)) found.push_back(inner);
    }
    return found;
}

} // namespace

TEST_CASE("skills are listed in the order in which they unlock, and each list has its own exceptions") {
    Game game;
    game.load("gdPlayerSkill = { { { 211 }, { 101 }, { 570 }, { 170 }, { 221 }, { 231 } } }"
              "gdSkills = { [211] = { reborn = 1 }, [221] = { reqlvl = 60 }, [222] = { reqlvl = 1 }, [231] = "
              "{ reqlvl = 20 } }");
    HeroData::clearAllSkill();
    for (const int skill : {211, 101, 570, 170, 222}) HeroData::setSkillExp(skill, 1);
    // Skill 222 is the learned level of the listed 221 and takes its place: it sorts by 221's
    // level of 60, after 231 with 20, and not by its own 1. Skill 211 needs a rebirth and comes
    // last. Skill 231 is listed though it isn't learned, while 101, 570 and 170 are left out.
    CHECK(idsOf(listedSkills()) == Ids{231, 222, 211});
    // Only learned skills can be placed, so 231 drops out.
    CHECK(idsOf(placeableSkills()) == Ids{222, 211});
    // Skills 101 and 570 can be raised although they aren't listed; 170 is in neither list.
    CHECK(idsOf(raisableSkills()) == Ids{101, 570, 222, 211});
}

TEST_CASE("using a skill book updates its count and the experience, and a toast says when none is left") {
    Game game;
    // Removing any books from the start makes the count begin at exactly two.
    game.take(50043, 999);
    const ItemPtr books = game.give(50043, 2);
    game.reach("SkillUpgrade");
    game.host.answers = true;
    CHECK(game.text("SkillUpgrade", "Button_86") == "使  用");
    Button& use = game.widget<Button>("SkillUpgrade", "Button_86");
    game.tap(use);
    // The button is locked until the reply arrives, so a second tap can't send another request for
    // the same book.
    CHECK_FALSE(use.isTouchable());
    CHECK(game.sent() ==
          Message(Network::MsgItemOperationRequestUse).int64(books->iid).int32(50043).int16(1));
    game.wait(0.6);
    // One reply has to reach three windows: the upgrade itself, the row in the list behind it and
    // the detail window.
    CHECK(game.text("SkillUpgrade", "Label_4") == "1");
    CHECK(game.text("SkillUpgrade", "curexp") == "8200");
    CHECK(textIn(row(game, 0), "curexp") == "8200");
    CHECK(game.text("SkillDetail", "exp1").starts_with("8200/"));
    game.tap(use);
    game.wait(0.6);
    CHECK(use.title() == "升  级");
    CHECK_FALSE(row(game, 0).seek("Image_hongdian")->isVisible());
    // Both calls are made for their side effect: they empty what has been collected so far, so
    // that the checks after the tap see only what it caused.
    game.takeNotes();
    game.allSent();
    game.tap(use);
    CHECK(game.takeNotes() == Texts{"道具不足"});
    CHECK(game.allSent().empty());
}

TEST_CASE("the skill upgrade shows the breakthrough's material, the required rebirth and the top level") {
    Game game;
    game.reach("SkillUpgrade");
    const std::int64_t target = gdSkills[115]["tgtexp"].num();
    // The panel for the material appears once no more than 3000 experience is missing: it is
    // hidden at 3001 and shown at 3000.
    learn(115, target - 3001);
    CHECK_FALSE(game.isShown("SkillUpgrade", "Panel_25"));
    CHECK(game.text("SkillUpgrade", "Label_6") == "1转");
    CHECK(game.widget<Label>("SkillUpgrade", "Label_6").colour() == Colour{255, 0, 0});
    learn(115, target - 3000);
    CHECK(game.isShown("SkillUpgrade", "Panel_25"));
    CHECK(game.text("SkillUpgrade", "Label_2_0") == "技能残页x5");
    // Experience for skill 141 is announced while the window shows the sword skill, and must not
    // switch it to the other one.
    msgChange("HandleMessageUpdSkillExpNotify", 0, 141);
    CHECK(game.text("SkillUpgrade", "skillname") == "中级基本剑术");
    learn(118);
    CHECK(game.isShown("SkillUpgrade", "Image_yszzgj"));
    CHECK_FALSE(game.isShown("SkillUpgrade", "Button_86"));
    // At the top level the row shows the target of the level before, 117, as its experience,
    // although learn passed 0.
    CHECK(textIn(row(game, 0), "curexp") == gdSkills[117]["tgtexp"].text());
}

TEST_CASE("a window about one skill ignores that another one is raised, unless it has none to show") {
    constexpr int charge = 151;
    const struct {
        const char *screen, *name;
    } windows[] = {
        {"SkillUpgrade", "skillname"}, {"SkillDetail", "skillName"}, {"zhanhundetail", "skillName"}};
    for (const auto& is : windows) {
        CAPTURE(std::string(is.screen));
        Game game;
        game.reach(is.screen);
        const std::string shown = game.text(is.screen, is.name);
        learn(charge);
        CHECK(game.text(is.screen, is.name) == shown);
    }
    Game game;
    // The skills have to be gone before the window opens; only a window without a skill of its own
    // takes on the one that is learned next.
    HeroData::clearAllSkill();
    game.open("SkillUpgrade");
    learn(charge);
    CHECK(game.text("SkillUpgrade", "skillname") == gdSkills[charge]["name"].text());
}

TEST_CASE("the skill list updates its rows when an item is used or a skill is learned") {
    Game game;
    game.reach("SkillPanel");
    msgChange("HandleMessageUpdSkillExpNotify", 0, 141);
    CHECK(row(game, 0).seek("Image_hongdian")->isVisible());
    // Taking all books hides the mark on the row without any message, while the message above was
    // needed for the experience.
    game.take(50043, 999);
    CHECK(textIn(row(game, 0), "skillname") == "基本剑术");
    CHECK_FALSE(row(game, 0).seek("Image_hongdian")->isVisible());

    // The fourth skill isn't learned yet, so its row has a label in place of the progress bar and
    // the detail window offers no upgrade. Learning it turns all of this round in the open
    // windows.
    game.tap(*row(game, 3).seek("Button_34"));
    CHECK(game.text("SkillDetail", "skillName") == "野蛮冲撞");
    CHECK(row(game, 3).seek("Label_88")->isVisible());
    CHECK_FALSE(row(game, 3).seek("ProgressBar_27")->isVisible());
    CHECK_FALSE(game.isShown("SkillDetail", "Button_86"));
    learn(151);
    CHECK_FALSE(row(game, 3).seek("Label_88")->isVisible());
    CHECK(game.isShown("SkillDetail", "Button_86"));
    game.enterCrossServer();
    // The button stays visible on a cross-server map, but a tap gives only the note.
    game.tap("SkillDetail", "Button_86");
    CHECK(game.takeNotes().back() == "跨服期间无法进行此操作!");
    CHECK_FALSE(game.isOpen("SkillUpgrade"));
}

TEST_CASE("the preview repeats the chosen skill without leaving old effects behind") {
    Game game;
    const Rows skills(
        "gdSkills",
        "[313] = { effect_mid = 'low' }, [317] = { effect_mid = 'high' }, [345] = { direction = 1 }");
    // Closes the other screens first, so each preview runs alone. References into an earlier
    // preview must not be used after the next call.
    const auto open = [&game](int skill) -> Screen& {
        game.host.closeScreens();
        return *game.attach(loadScene("SkillDetail", {skill}));
    };
    AnimElement& caster = *modelsIn(open(111)).at(0);
    // The three waits add up to 2.6, the length of one repetition, so each pass looks at the same
    // two moments: 0.1 into the attack and 0.7, when the caster stands still again.
    for (int cycle = 0; cycle < 3; ++cycle) {
        game.wait(0.1);
        CHECK(actOf(caster) == AnimElement::Attack);
        game.wait(0.6);
        CHECK(actOf(caster) == AnimElement::Idle);
        game.wait(1.9);
    }
    CHECK(modelsIn(open(181)).empty()); // a passive skill

    Screen& dash = open(151);
    // In the middle of the dash there are extra models besides the caster. At 2.4, shortly before
    // the next repetition, only the caster may be left, back at its starting point.
    game.wait(0.3);
    CHECK(modelsIn(dash).size() > 3);
    game.wait(2.1);
    REQUIRE(modelsIn(dash).size() == 1);
    CHECK(modelsIn(dash)[0]->position() == Point{});

    Screen& summons = open(345);
    // Two full repetitions and part of a third have run by now. With leftovers there would be more
    // than two models: the caster and the current summon.
    game.wait(2 * 2.6 + 1);
    REQUIRE(modelsIn(summons).size() == 2);
    CHECK(lookOf(*modelsIn(summons)[0], AnimElement::Cloth) == 2);

    Screen& talisman = open(313);
    CHECK(modelsIn(talisman)[0]->children().size() == 1);
    // The button switches the preview to the higher level: the node named high can only come from
    // the row of skill 317.
    game.tap("SkillDetail", "Button_48");
    CHECK(modelsIn(talisman)[0]->children().size() == 3);
    CHECK(talisman.seek("high"));
}

TEST_CASE("the ways to get skill books require a level") {
    Game game;
    // Level 60 lies below the 70 that the first way asks for, but is enough for the second, so
    // both outcomes show with the same hero.
    HeroData::setLevel(60);
    game.open("SkillBookGet");
    game.tap("SkillBookGet", "Button_87_0_0");
    CHECK(game.takeNotes() == Texts{"70级开启此功能!"});
    CHECK_FALSE(game.called("teleportToNpc 12116"));
    game.tap("SkillBookGet", "Button_90");
    CHECK(game.called("teleportToNpc 12106"));
    CHECK(sharedState->g_dTeleportToNpcData == 2);
}

TEST_CASE("the way to the mall closes the character window and opens the tab with the books") {
    Game game;
    game.reach("SkillBookGet");
    game.host.answers = true;
    game.tap("SkillBookGet", "Button_87");
    game.wait(1);
    CHECK_FALSE(game.isOpen("MainPanel"));
    CHECK(textIn(*game.widget<ListView>("CommonShopGoods1", "ListView_Goods").items().at(1), "lblName_3") ==
          gdItems[50043]["name"].text());
}

TEST_CASE("each button of the book shop opens what it says") {
    const std::string shop = "TipsBookShopPanel", exchange = "BookShopenterTips";
    Game game;
    game.reach(shop);
    for (const char* button : {"Button_exchange1", "Button_exchange2", "Button_exchange3"}) {
        game.tap(shop, button);
        // The size of the two-character word is counted in bytes, which cuts exactly the first two
        // characters from the label. The button must begin with the same word.
        const std::string does = game.text(exchange, "Label_23_1").substr(0, std::string("兑换").size());
        CHECK(game.text(shop, button).starts_with(does));
        // The exchange window has to go before the next button of the shop can be tapped.
        game.tap(exchange, "Button_close");
    }
}

TEST_CASE("books can be merged into a higher one until too few are left") {
    Game game;
    const char* shop = "BookShopenterTips";
    game.take(50043, 999);
    // Five books allow one merge of three. The two that are left are too few and turn the button
    // grey, until a single new book makes it three again.
    game.give(50043, 5);
    game.reach(shop);
    game.host.answers = true;
    CHECK(game.text(shop, "Label_descr1") == "基本剑术X3=中级基本剑术");
    CHECK_FALSE(game.isShown(shop, "Button_ex8"));
    game.tap(shop, "Button_ex1");
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestMerge).int32(50044).int16(0).int16(0));
    game.wait(0.3);
    CHECK(CommonFunc::getItemCount(50044) == 1);
    CHECK(game.widget<Button>(shop, "Button_ex1").isGrey());
    game.give(50043);
    CHECK(game.widget<Button>(shop, "Button_ex1").isTouchable());

    // The same window is opened again through another button of the shop and now offers different
    // exchanges, so the buttons have a new meaning from here on.
    game.tap(shop, "Button_return");
    game.tap("TipsBookShopPanel", "Button_exchange1");
    CHECK(game.text(shop, "Label_descr2") == "任意低级技能书X3=野蛮冲撞");
    game.take(30501, 999);
    game.take(50043, 999);
    game.give(50053, 3);
    game.tap(shop, "Button_ex2");
    CHECK(game.sent() == functionRequest(FuncProp::BookMerge, 50053));
    game.wait(0.3);
    CHECK(CommonFunc::getItemCount(50053) == 4); // they can't be exchanged for one of the same kind
    // Two books of one kind and one of the other make up the three that are asked for. Afterwards
    // both 50043 are gone and 50053 has risen from 4 to 5.
    game.give(50043, 2);
    game.give(30501);
    game.tap(shop, "Button_ex2");
    game.wait(0.3);
    CHECK(CommonFunc::getItemCount(50053) == 5);
    CHECK(CommonFunc::getItemCount(50043) == 0);
}

TEST_CASE("the pages for skills follow the books that the player gets elsewhere") {
    const auto giveBook = [](Game& game) { game.give(30501); };
    // Reads as a sequence: the button is disabled, giveBook adds a book while the window is open,
    // and the button becomes usable.
    checkFollows({{"BookShopenterTips", "Button_ex2", "disabled", giveBook, "usable"}});

    Game game;
    game.take(50043, 999);
    game.reach("SkillPanel");
    CHECK_FALSE(row(game, 0).seek("Image_hongdian")->isVisible());
    game.give(50043);
    // The row shows the new book only after the game has run for a moment.
    game.wait(0.1);
    CHECK(row(game, 0).seek("Image_hongdian")->isVisible());
}

TEST_CASE("only one skill family's effect is drawn below the caster") {
    Node effect;
    g_skill_no_direction_cast(effect, 221);
    CHECK(effect.zOrder() == 0);
    // The same node is used for both calls, with the lowered one last; in the other order, a -1
    // left behind could spoil the first check.
    g_skill_no_direction_cast(effect, 231);
    CHECK(effect.zOrder() == -1);
}
