/*
 * Checks how the client announces functions that are still locked, and how the player claims the
 * gifts and treasure cards that come with progress. The guide step counts what has been claimed:
 * it selects the next gift or card, and a claim sends a request to save it, in some cases beside
 * one for the treasure. Many tests hold the answers back to see what happens before they come,
 * when they are refused, or when the page has been opened again meanwhile. The last tests cover
 * the assistant, whose entries open screens and teleport.
 */
#include "game.h"

#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "host/sample/guide.h"
#include "host/sample/server.h"
#include "logic/client/user_data.h"
#include "logic/guide/guide.h"
#include "logic/items/bag_items.h"
#include "logic/role/hero_data.h"
#include "logic/state/shared_state.h"
#include "play.h"
#include "value/text.h"

using namespace FuncProp;

namespace {

constexpr char notice[] = "NewFunctionNoticePanel", picture[] = "NewFunctionOpenPanel",
               icon[] = "NewFunctionGetPanel", claim[] = "NewFunctionDescExPanel",
               card[] = "NewFunctionDescPanel", assistant[] = "SmallAssistant";

// This sound goes with a successful claim, so the tests also use its absence as the sign that
// nothing was celebrated.
bool sounded(const Game& game) { return game.called(format("playSound %d", SoundEffect::open)); }

// Rows count from 0. The button is sought inside its row because the rows use the same names, and
// a missing row throws instead of tapping another one.
void tapEntry(Game& game, std::size_t row, const char* button) {
    game.tap(*game.widget<ListView>(assistant, "ListView_RightContent").items().at(row)->seek(button));
}

} // namespace

TEST_CASE("the notice icon shows the next function to unlock, and its picture what is still missing") {
    Game game;
    game.host.enterMap(3);
    // The icon shows the level that is needed and the picture the difference: the player has level
    // 80, and 95 - 80 = 15. At level 95 the next function asks for 3 rebirths, so both texts
    // change to rebirths. With those reached nothing is left to announce, and the icon closes.
    CHECK(game.text(notice, "Label_OpenLvl") == "95");
    game.tap(notice, "Image_Icon");
    CHECK(game.text(picture, "Rich_Level") == "再升15级开启");
    game.tapOutside();
    setLevel(95);
    CHECK(game.text(notice, "Label_OpenLvl") == "3");
    game.tap(notice, "Image_Icon");
    CHECK(game.text(picture, "Rich_Level") == "升到3转开启");
    game.host.calls.clear();
    game.tap(picture, "Button_Go");
    CHECK(game.called("guide:startQuest 1010"));
    setProp(EntityProp::attr_reborn, 3);
    CHECK_FALSE(game.isOpen(notice));
}

TEST_CASE("the notice icon stays when the player gains a level or claims a treasure's card") {
    Game game;
    game.host.enterMap(3);
    setProp(EntityProp::attr_guide_step, 3); // from now on, each level also updates the notice of the cards
    CHECK(game.isOpen(notice));
    setLevel(84);
    CHECK(game.isOpen(notice));
    game.reach(card);
    game.host.answers = true;
    game.tap(card, "Button_Get");
    // The card has closed by now and its step is saved, and neither may take the notice icon
    // along.
    game.wait(1.5);
    CHECK(game.isOpen(notice));
}

TEST_CASE("icons that are updated behind a window stay hidden until the main interface is back") {
    Game game;
    game.host.enterMap(3);
    game.reach(icon);
    Screen& window = *game.open("BossPanel");
    // The new level updates both icons while BossPanel is open. They must be hidden rather than
    // closed, since isShown fails the test when its screen isn't open.
    setLevel(84);
    const auto areShown = [&game] {
        return std::pair(game.isShown(notice, "Image_Icon"), game.isShown(icon, "Image_Icon"));
    };
    CHECK(areShown() == std::pair(false, false));
    window.close();
    CHECK(areShown() == std::pair(true, true));
}

TEST_CASE("values that the next function doesn't have are reported as empty, not as those of the last one") {
    Game game;
    // This function has neither a level nor a name. After level 95 both must be reported as empty,
    // although the function before it set a level of 95.
    const Rows functions("gdFunctionList", "tian_jie = { needReborn = 3, icon = '天劫.png' }");
    setProp(EntityProp::attr_guide_step, 6); // no treasure is left whose level would replace the function's
    game.host.enterMap(3);
    CHECK(guidehelper::getGuideData("notice_level") == 95);
    setLevel(95);
    CHECK(guidehelper::getGuideData("notice_reborn") == 3);
    CHECK(guidehelper::getGuideData("notice_level") == 0);
    CHECK(guidehelper::getGuideData("notice_name") == "");
}

TEST_CASE("a claimed gift flies off, and the next one opens by itself") {
    Game game;
    game.reach(claim);
    CHECK(game.widget<Image>(icon, "Image_Icon").seek("effect_200"));
    CHECK_FALSE(sharedState->g_b_isOpenShowActivityAct);
    game.host.answers = true;
    game.tap(claim, "Panel_Active");
    // The second tap comes while the claim is under way and must not send the two requests again.
    game.tap(claim, "Panel_Active");
    CHECK(game.allSent() == std::vector{functionRequest(function_get, 1), functionRequest(save_guide_step)});
    game.wait(0.6);
    // Touching beside the gift while it flies only hides the rest of the page. The page itself
    // stays open, or the next check couldn't find the panel.
    game.tapOutside();
    CHECK_FALSE(game.isShown(claim, "Panel_BackUI"));
    CHECK(sounded(game));
    game.wait(0.8);
    CHECK(game.widget<Image>(claim, "Image_Word").picture() == "进阶礼包.png");
}

TEST_CASE("a claimed treasure flies to the portrait, and a gift that unlocks a screen opens it") {
    Game game;
    setProp(EntityProp::attr_guide_step, 2);
    setLevel(85);
    // Reaching level 85 may already have opened screens, so they are closed and the gift is
    // reached afresh.
    game.host.closeScreens();
    game.reach(claim);
    game.tap(claim, "Panel_Active");
    game.succeed(treasure_upgrade);
    // The test plays the server here, so it raises the step itself before it delivers the answer
    // that the step was saved.
    setProp(EntityProp::attr_guide_step, 3);
    game.succeed(save_guide_step);
    game.wait(1.2);
    CHECK(game.widget<Image>(claim, "Image_Icon").position() == Point{52, 664});
    game.wait(0.5);
    game.host.answers = true;
    game.tap(claim, "Panel_Active");
    game.wait(0.5);
    // The gift of step 3 unlocks the assistant, which takes the place of the claim page instead of
    // another gift.
    CHECK(game.isOpen(assistant));
    CHECK_FALSE(game.isOpen(claim));
    CHECK_FALSE(game.isShown(icon, "Image_Icon"));
}

TEST_CASE("a gift opens once when its level is reached") {
    Game game;
    setProp(EntityProp::attr_guide_step, 3);
    game.reach(icon);
    CHECK(game.text(icon, "Label_Get") == "85级可领取");
    setLevel(85);
    REQUIRE(game.isOpen(claim));
    game.tapOutside();
    // The gift is still unclaimed, but a further level must not open it a second time.
    setLevel(86);
    CHECK_FALSE(game.isOpen(claim));
}

TEST_CASE("a rebirth makes the next gift claimable, whatever its level") {
    // The row holds the text before the change, the change itself and the text expected after it.
    // The player is below level 85 throughout, so only the rebirth can make the gift claimable.
    checkFollows(
        {{icon, "Label_Get", "85级可领取", [](Game&) { setProp(EntityProp::attr_reborn, 1); }, "可领取"}},
        [](Game&) { setProp(EntityProp::attr_guide_step, 3); });
}

TEST_CASE("the notice icon no longer announces a function that the last main quest has opened") {
    using namespace QuestProp;
    Game game;
    way::in(Situation::NoCompanion)(game.host);
    setQuest(line_Main, {10, state_Finished});
    // With warsoul closed, the notice announces a function that a quest opens, and so shows the
    // quest's picture. Handing in the quest must move it on to the function of level 95 without
    // entering the map again.
    game.role.closed.insert("warsoul");
    game.host.enterMap(3);
    REQUIRE(game.isShown(notice, "Image_OpenQuest"));
    game.host.answers = true;
    Networks::SendMessage(Message(Network::MsgQuestSubmitRequest).int16(line_Main).int16(1));
    game.wait(0.3);
    CHECK(game.text(notice, "Label_OpenLvl") == "95");
}

TEST_CASE("a gift that could be claimed before the login doesn't open by itself") {
    Game game;
    // Two rebirths make the gift claimable before beginGifts runs. The later level only updates
    // the icon: a gift opens by itself when it becomes claimable during play, not when it already
    // was.
    setProps({{EntityProp::attr_reborn, 2}, {EntityProp::attr_treasure_lv_kilin, 0}});
    beginGifts(game.host);
    msgChange("HandleMessageQuestExDataUpdateListNotify");
    game.wait(0.6);
    setLevel(81);
    CHECK_FALSE(game.isOpen(claim));
    CHECK(game.text(icon, "Label_Get") == "可领取");
}

TEST_CASE("a refused claim is not celebrated") {
    Game game;
    setProp(EntityProp::attr_guide_step, 2);
    game.reach(claim);
    game.tap(claim, "Panel_Active");
    CHECK(game.allSent() ==
          std::vector{functionRequest(treasure_upgrade, 4), functionRequest(save_guide_step)});
    // doctest runs the whole test anew for each subcase, so both begin with a fresh game and the
    // two unanswered requests. The check for the sound at the end applies to both.
    SUBCASE("saving the step is refused, and trying again doesn't upgrade the treasure twice") {
        game.succeed(treasure_upgrade);
        game.refuse(save_guide_step, Error::NotEnoughLevel);
        game.tap(claim, "Panel_Active");
        // The treasure was already given, so the second attempt may send only the request that
        // failed.
        CHECK(game.sent() == functionRequest(save_guide_step));
    }
    SUBCASE("the treasure is refused, so the page closes and the next gift follows") {
        // The next gift opens in a screen of the same name, so isOpen couldn't tell the two apart.
        // The reference follows this one screen and turns false once it is gone.
        const NodeRef<Screen> shown = *game.host.screen(claim);
        game.refuse(treasure_upgrade, Error::NotEnoughLevel);
        game.succeed(save_guide_step);
        CHECK_FALSE(shown);
    }
    CHECK_FALSE(sounded(game));
}

TEST_CASE("a gift that is opened again before the answer makes way for the next one") {
    Game game;
    game.reach(claim);
    game.tap(claim, "Panel_Active");
    // The requests are kept, and served only after the page has been closed and opened again. The
    // new page didn't send them, yet it must react to their answers and go on to the next gift.
    const std::vector<Message> requests = game.allSent();
    game.tapOutside();
    game.tap(icon, "Image_Icon");
    for (const Message& request : requests) serve(request);
    CHECK(game.widget<Image>(claim, "Image_Word").picture() == "进阶礼包.png");
}

TEST_CASE("the next treasure is offered after a login, and on a new phone as soon as its level is reached") {
    Game game;
    const auto isOffered = [&game] {
        // The notice needs a few frames to follow a change.
        game.wait(0.3);
        return game.host.interface.seek("card_notice")->isVisible();
    };
    CHECK(isOffered());
    setLevel(19);
    setProp(EntityProp::attr_guide_step, 1);
    UserData::setData("isreceiveguidstep", 0); // as on a new phone
    game.host.enterMap(3);
    // The next treasure needs level 20, so nothing may be offered at 19 even after entering the
    // map.
    CHECK_FALSE(isOffered());
    setLevel(20);
    CHECK(isOffered());
}

TEST_CASE("a card that is opened again before the answer closes once its treasure has been given") {
    Game game;
    game.reach(card);
    game.tap(card, "Button_Get");
    const Message request = game.sent();
    game.reach(card);
    serve(request);
    CHECK_FALSE(game.isOpen(card));
}

TEST_CASE("a card and the gift of the same step each give what both promise") {
    using namespace EntityProp;
    struct Step {
        std::vector<int> treasures;
        std::int64_t coins;
        const char* page; // of the card's treasure
    };
    // A row's position is the step before the claim. The third row gives two treasures at once,
    // and the last gives none and no coins, so only its step and its page can be checked.
    const Step steps[] = {{{attr_treasure_lv_bloodjade}, 50000, "FloatxueyuPanel"},
                          {{attr_treasure_lv_shield}, 50000, "ShenDunPanel"},
                          {{attr_achievement_medal_level, attr_treasure_lv_dragonsoul}, 0, "MingyurPanel"},
                          {{attr_treasure_lv_dragonsoul}, 0, "LongxinPanel"},
                          {{}, 0, "WingJJPanel"}};
    for (const auto& [offer, button] : {std::pair(card, "Button_Get"), {claim, "Panel_Active"}})
        for (const Step& step : steps) {
            // The distance from the start of the array is the row's index, which is also the
            // number of steps already claimed.
            const auto claimed = &step - steps;
            // gdFunctionGet counts from 1, and a step without a row there has a card but no gift.
            if (offer == claim && !gdFunctionGet[claimed + 1]) continue;
            INFO(std::string(offer), ", step ", claimed);
            Game game;
            // A new role owns no treasures and no money, so the checks below can compare with
            // exact values: level 1 and just the coins of the step.
            way::in(Situation::NewRole)(game.host);
            setCounter({static_cast<int>(gdEventAbbr["sqjh"].num()), 'y'}, 0b100); // the companion's artifact
            setLevel(85);
            setProp(attr_guide_step, claimed);
            game.reach(offer);
            play(game, offer, button, 1.5);
            CHECK(HeroData::getProp(attr_guide_step) == claimed + 1);
            for (const int treasure : step.treasures) CHECK(HeroData::getProp(treasure) == 1);
            CHECK(HeroData::getProp(attr_money) == step.coins);
            // Only the card leads to the page of its treasure; the gift of the same step doesn't.
            if (offer == card) CHECK(game.isOpen(step.page));
        }
}

TEST_CASE("a closed card's icon flies on, and then opens the treasure's tab") {
    Game game;
    setProp(EntityProp::attr_guide_step, 3);
    game.reach(card);
    CHECK_FALSE(game.isShown(card, "Button_Close"));
    game.tap(card, "Button_Get");
    // For this step the claim sends only the request to save it, and none to upgrade a treasure.
    CHECK(game.sent() == functionRequest(save_guide_step));
    CHECK_FALSE(game.isOpen(card));
    game.wait(1.1);
    // The icon is found from the root of the stage after its card has closed, so it doesn't depend
    // on that screen. It is still flying at 1.1 seconds, and the tab must be open by 1.25.
    CHECK(game.host.stage.root().seek("flying_treasure"));
    game.wait(0.15);
    CHECK((game.isOpen("BaoWuoUIPanel") && game.isOpen("LongxinPanel")));
}

TEST_CASE("the last card requires a level, and gives the weapon") {
    Game game;
    setProp(EntityProp::attr_guide_step, 5);
    game.reach(card);
    CHECK(game.text(card, "Label_Level") == "90");
    // Unlike the card of step 3, this one has a close button, so the player can leave it and come
    // back at level 90.
    game.tap(card, "Button_Close");
    setLevel(90);
    game.reach(card);
    game.tap(card, "Button_Get");
    CHECK(game.allSent() == std::vector{functionRequest(save_guide_step), functionRequest(get_lvl62_gift)});
}

TEST_CASE("the last card's weapon is one for the player's job") {
    for (const int job : {1, 2, 3}) {
        Game game;
        HeroData::setJob(job);
        // The bag is emptied first, so the one item found afterwards must be the weapon that the
        // server gave.
        for (const ItemPtr& item : bagItems()) takeFrom(*item, item->count);
        serve(functionRequest(get_lvl62_gift));
        REQUIRE(bagItems().size() == 1);
        CHECK(gdItems[bagItems()[0]->sid]["class"] == job);
    }
}

TEST_CASE("the assistant opens screens and teleports, or says why it can't") {
    Game game;
    game.reach(assistant);
    CHECK_FALSE(game.isOpen("MainPanel"));
    CHECK_FALSE(game.host.interface.isVisible());
    // Both entries are still locked, one by rebirth and level and the other by a quest. Each must
    // say so in a toast, and the toasts come in the order of the taps.
    tapEntry(game, 3, "Button_Teleport");
    tapEntry(game, 4, "Button_Teleport");
    CHECK(game.takeNotes() == std::vector<std::string>{"2转80级开启", "功能暂未开启，请继续主线任务"});
    tapEntry(game, 2, "Button_Teleport");
    CHECK(game.called("teleportToMap 3"));

    // Another category is opened first, so the rows below also show that the list is filled again
    // after a switch.
    game.tap(assistant, "category5");
    game.tap(assistant, "category2");
    tapEntry(game, 1, "Button_Teleport");
    CHECK(game.called("teleportToNpc 12106"));
    CHECK(sharedState->g_dTeleportToNpcData == 2);
    tapEntry(game, 0, "Button_Open");
    CHECK(game.isOpen("BossPanel"));
    // A screen opened from an entry leaves the assistant open.
    CHECK(game.isOpen(assistant));
}

TEST_CASE("the assistant opens silently, and closing it always shows the main interface again") {
    Game game;
    // The main interface is already hidden before the assistant opens. Closing must show it all
    // the same, and not merely restore what was there before.
    uiMessage("Back_UI_Hide");
    game.host.calls.clear();
    game.open(assistant);
    CHECK_FALSE(game.called(format("playSound %d", SoundEffect::uiopen)));
    game.tap(assistant, "Button_Close");
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("an assistant entry that needs an item ignores its level") {
    Game game;
    // The row replaces category 2, which open then asks for. Its level of 99 is far above the
    // player's, so the entry can open only if the item alone decides.
    const Rows rows("gdSmallassistant",
                    "[2] = { attr = { { reqlvl = 99, needItem = '7/50059:9', openpanel = 'BossPanel' } } }");
    game.open(assistant, 2);
    tapEntry(game, 0, "Button_Open");
    CHECK(game.takeNotes() == std::vector<std::string>{"祝福油不足，击杀BOSS可以获得"});
    game.give(50059);
    // Item 50059 is a skill book, so giving it also opens the offer to learn it. That window is
    // closed so that it can't cover the button.
    game.host.screen("NewSkillPanel")->close();
    tapEntry(game, 0, "Button_Open");
    CHECK(game.isOpen("BossPanel"));
}
