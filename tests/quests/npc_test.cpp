/*
 * Tests the way from touching an NPC to the request that its dialog sends. service() and MainQuest
 * supply the config rows and the quest that touchNpc() works with, so they have to exist before
 * the touch; the tests of single dialogs attach or open the screen without it. A tap leads to a
 * request, a question, a note or another screen, and the test then plays the server with refuse(),
 * succeed() or an event. Several cases check that further taps do nothing while a request is open.
 */
#include "game.h"

#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "play.h"
#include "value/text.h"

namespace {

constexpr int npc = 9901;

// Builds an NPC whose first function is a service with the given code. `more` becomes the next
// function; when it's empty, a trailing comma remains, which Lua accepts.
std::string service(int code, const char* more = "") {
    return format("[%d] = { name = '守卫', text = '你好', nFunction = { { ntype = 9, nfunc = %d }, %s } }",
                  npc, code, more);
}

Message click(int id) { return Message(Network::MsgClickNPCRequest).int32(id); }

// Hands the answer straight to the dispatcher, so a test decides when it comes. The first number
// is the result.
void answerClick(int result) {
    g_dispatcherEvent("msg_finish", "HandleMessageClickNPCResponse", "", {result, 0, 0, 0, 0});
}

// The player's main quest, which is handed in at NPC 9901.
struct MainQuest : Rows {
    // The base class puts in the quest's row first; then quest 5 becomes the current main quest.
    // Its state stays open until setState() is called.
    MainQuest()
        : Rows("gdQuests",
               "[5] = { npc_tgt = 9901, text_tgt = '辛苦了', reward = { { type = 51009, count = 2 } } }") {
        set("id", 5);
    }
    void setState(int state) const { set("state", state); }

private:
    static void set(const char* key, int value) {
        gdvorlen::set_sub_data("task", "current_task_list", QuestProp::line_Main, key, value);
    }
};

} // namespace

TEST_CASE("closing an NPC's service also closes the NPC's window and shows the main interface again") {
    Game game;
    const Rows npcs("gdNPC", service(9));
    game.host.touchNpc(npc);
    CHECK(game.sent() == click(npc));
    CHECK_FALSE(game.host.interface.isVisible());
    game.tap("TipsChuangguanPanel", "Button_go");
    CHECK(game.sent() == Message(Network::MsgClickNPCFunctionScriptRequest).int32(npc).int32(1));
    // The tap closes the service alone. The NPC's window has to follow within 0.1 s, or the main
    // interface would stay hidden.
    game.tap("TipsChuangguanPanel", "Button_close");
    game.wait(0.1);
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("an NPC without a service leaves no invisible window open") {
    // No dialog opens for these codes. The click is still sent, but the window that would hold the
    // service must close again, since it hides the main interface.
    for (const int code : {53, 99}) {
        Game game;
        const Rows npcs("gdNPC", service(code));
        game.host.touchNpc(npc);
        CHECK(game.sent() == click(npc));
        game.wait(0.3);
        CHECK_FALSE(game.isOpen("NpcMainPanel"));
        CHECK(game.host.interface.isVisible());
    }
}

TEST_CASE("a finished main quest is handed in before the NPC offers its service") {
    Game game;
    // The quest function stands after the service in the row, yet it has to win as soon as the
    // quest is finished.
    const Rows npcs("gdNPC", service(9, "{ ntype = 4 }"));
    const MainQuest quest;
    for (const bool finished : {false, true}) {
        quest.setState(finished ? QuestProp::state_Finished : QuestProp::state_NotFinished);
        game.host.touchNpc(npc);
        CHECK(game.isOpen("NpcPanel") == finished);
        CHECK(game.isOpen("TipsChuangguanPanel") == !finished);
        // Without this, the dialog of the first pass would still be open when the NPC is touched
        // again.
        game.host.closeScreens();
    }
}

TEST_CASE("a finished quest is handed in automatically after ten seconds, and only once") {
    Game game;
    const Rows npcs("gdNPC", format("[%d] = { name = '村长', nFunction = { { ntype = 4 } } }", npc));
    const MainQuest quest;
    quest.setState(QuestProp::state_Finished);
    game.host.touchNpc(npc);
    // Drops the click, so that what is sent later can only come from the countdown.
    game.allSent();
    answerClick(Error::Success);
    // The quest's row has one reward, so the second place stays hidden.
    CHECK(game.isShown("NpcPanel", "Image_Reward1"));
    CHECK_FALSE(game.isShown("NpcPanel", "Image_Reward2"));
    // Nothing may be sent after 9.5 s, and the quest must be handed in by 10.5 s.
    game.wait(9.5);
    CHECK(game.allSent().empty());
    game.wait(1);
    CHECK(game.sent().id == Network::MsgQuestSubmitRequest);
    // Another ten seconds and more: a countdown that starts again would hand the quest in twice.
    game.wait(11);
    CHECK(game.allSent().empty());
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
}

TEST_CASE("each entry dialog sends its own request") {
    const auto instance = [](int event) {
        return Message(Network::MsgInstanceFunctionRequest).int32(event).int32(1).int64(0).int64(0).int64(0);
    };
    // Hides the function of the same name above: here it builds the expected message, not an NPC.
    const auto service = [](int id) {
        return Message(Network::MsgClickNPCFunctionScriptRequest).int32(id).int32(1);
    };
    struct Case {
        const char* screen;
        const char* button;
        Message request;
    };
    // The scenes are all given NPC 9901, but among these requests just the one from TipsDubuPanel
    // contains it. TipsGongChengMiDaoPanel asks for 24 whatever it was given.
    const Case cases[] = {
        {"TianxiadiyiPanel", "Button_go", instance(EID::txdy)},
        {"TipsAllJieBiaoPanel", "Button_YB", instance(EID::qmjb)},
        {"TipsCangqiongPanel", "Button_go", instance(EID::cqsd)},
        {"TipsShiWangDianPanel", "Button_go", instance(EID::swd)},
        {"TipsDubuPanel", "Button_go", service(npc)},
        {"TipsGongChengMiDaoPanel", "Button_2", service(24)},
        {"TipsExtrPrivilegePanel", "Button_YB_0", functionRequest(FuncProp::GoToTQJD)},
        {"TipsJiuShiShenYiPanel", "Button_lj", functionRequest(FuncProp::Restore, 2)},
        {"TipsLinZhuShenDianPanel", "Button_50", functionRequest(FuncProp::GoToLZSD)},
    };
    for (const Case& is : cases) {
        CAPTURE(is.screen);
        Game game;
        game.attach(loadScene(is.screen, {npc}));
        game.tap(is.screen, is.button);
        CHECK(game.sent() == is.request);
    }
}

TEST_CASE("the travel sound plays only if the player is let into the cross maze") {
    Game game;
    game.attach(loadScene("TipsShiZiMiGongPanel", {npc}));
    const std::string journey = "playSound " + std::to_string(SoundEffect::transmit);
    // The refusal comes first, while no travel sound has been recorded that the check could find.
    for (const int result : {Error::NotEnoughLevel, Error::Success}) {
        g_dispatcherEvent("msg_finish", "HandleMessageClickNPCFunctionScriptResponse", "",
                          {result, 0, 0, 0, 0});
        CHECK(game.called(journey) == (result == Error::Success));
    }
}

TEST_CASE("the Maya palace takes a scroll, else coins after a question, else it opens the shop") {
    Game game;
    // Takes the scrolls away, since with one in the bag the coins wouldn't matter.
    game.take(51018, 9);
    game.attach(loadScene("TipsMayaPanel"));
    // One coin short of 2000000 in both purses together, so the shop opens for the missing scroll.
    HeroData::setProp(EntityProp::attr_money, 1999999);
    HeroData::setProp(EntityProp::attr_nobind_money, 0);
    game.tap("TipsMayaPanel", "Button_go");
    CHECK(dataOfEvent("ui_open", 3) == Value(51018));
    REQUIRE(game.isOpen("ShopPanel"));
    game.host.screen("ShopPanel")->close();

    // 1999999 + 1 = 2000000: the two kinds of coins are added up, and now the question appears
    // instead of the shop. Nothing may be sent before it is answered.
    HeroData::setProp(EntityProp::attr_nobind_money, 1);
    game.tap("TipsMayaPanel", "Button_go");
    CHECK(game.allSent().empty());
    game.tap("FloatPanel", "Button_QD");
    CHECK(game.sent() == functionRequest(FuncProp::GoToMYGD));
    game.wait(0.3);
    // The first request is still open, so this tap must not even ask again.
    game.tap("TipsMayaPanel", "Button_go");
    CHECK_FALSE(game.isOpen("FloatPanel"));

    // doctest runs the case from the start for each subcase. A refusal and ten seconds of silence
    // must both free the button.
    SUBCASE("refused") { game.refuse(FuncProp::GoToMYGD, Error::NotEnoughLevel); }
    SUBCASE("never answered") { game.wait(10); }
    game.tap("TipsMayaPanel", "Button_go");
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("a double tap at the healer pays once") {
    Game game;
    game.attach(loadScene("TipsJiuShiShenYiPanel"));
    // The two ways to pay share one lock: while the first request is open, neither a repeated tap
    // nor the other button may send anything.
    for (const char* button : {"Button_jb", "Button_jb", "Button_lj"})
        game.tap("TipsJiuShiShenYiPanel", button);
    CHECK(game.sent() == functionRequest(FuncProp::Restore, 1));
    game.succeed(FuncProp::Restore);
    game.tap("TipsJiuShiShenYiPanel", "Button_lj");
    CHECK(game.sent() == functionRequest(FuncProp::Restore, 2));
}

TEST_CASE("the healer takes nothing from a role that lacks neither life nor magic") {
    Game game;
    constexpr const char* healer = "TipsJiuShiShenYiPanel";
    game.reach(healer);
    // Returns how much the purse has shrunk. play() lets the sample server answer and waits a
    // second, so the price is already gone when the purse is read again.
    const auto paid = [&](const char* button, int purse) {
        const std::int64_t before = HeroData::getProp(purse);
        play(game, healer, button);
        return before - HeroData::getProp(purse);
    };
    // The role starts out hurt, and this payment heals it completely. The next two taps therefore
    // cost nothing, and each leaves a note.
    CHECK(paid("Button_jb", EntityProp::attr_money) == 1000);
    game.takeNotes();
    CHECK(paid("Button_jb", EntityProp::attr_money) == 0);
    CHECK(paid("Button_lj", EntityProp::attr_coupon) == 0);
    CHECK(game.takeNotes() == Texts(2, "状态已满！"));
    // One missing point of either kind is enough to pay for. Each pass also heals the role, so the
    // second starts with full life.
    for (const int lost : {Combat::prop_HP, Combat::prop_MP}) {
        --game.role.combat[lost];
        CHECK(paid("Button_lj", EntityProp::attr_coupon) == 10);
    }
}

TEST_CASE("the ghoul hall says how long the player must still wait") {
    Game game;
    game.attach(loadScene("TipsShiWangDianPanel"));
    // The event has to be running, so that just the waiting time keeps the player out.
    gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::swd), 1);
    HeroData::setProp(EntityProp::attr_ghoul_cool_time, static_cast<std::int64_t>(game.host.worldTime) + 30);
    game.tap("TipsShiWangDianPanel", "Button_go");
    CHECK(game.takeNotes() == std::vector<std::string>{"冷却中！还剩30秒进入!"});
    CHECK(game.allSent().empty());
    // One second more than the 30 that were left, after which the same dialog sends the request.
    game.wait(31);
    game.tap("TipsShiWangDianPanel", "Button_go");
    CHECK(game.allSent().size() == 1);
}

TEST_CASE("the hunt for golden pigs starts only during its event") {
    Game game;
    const std::string state = "event_state_" + std::to_string(EID::jzsl);
    gdvorlen::set_data("activity", state, 0);
    game.attach(loadScene("TipsJingzhuPanel"));
    game.tap("TipsJingzhuPanel", "Button_go");
    CHECK(game.takeNotes().size() == 1);
    CHECK_FALSE(game.called("openAutoAttack"));
    // The dialog was loaded while the event was off, so it has to read the state again at the tap.
    gdvorlen::set_data("activity", state, 1);
    game.tap("TipsJingzhuPanel", "Button_go");
    CHECK(game.called("openAutoAttack"));
    CHECK_FALSE(game.isOpen("TipsJingzhuPanel"));
}
