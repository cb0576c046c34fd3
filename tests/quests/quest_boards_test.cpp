/*
 * Drives the quest boards, the tracker and the quest tips by taps and waits, then checks texts,
 * open screens and sent requests. Player lets the host answer requests by itself; tests that need
 * a late answer switch this off, keep the sent message and hand it to serve() at the chosen
 * moment. Tests on plain Game put the quest into the wanted state directly. Reading sent messages
 * with sent() or allSent() also removes them, so a bare allSent() between steps discards what came
 * before, and its position matters.
 */
#include "play.h"

#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "value/text.h"

#include <algorithm>

using namespace QuestProp;

namespace {

constexpr char merit[] = "GongXunPanel", elite[] = "JingYingPanel", prestige[] = "WeiWangPanel",
               demons[] = "ChuMoPanel";

// The fixed gold lets a test measure a price as a drop from a known amount, and with no rebirths
// the level alone decides what the role may accept.
struct Player : Game {
    Player() {
        host.answers = true;
        setProps({{EntityProp::attr_gold, 1000}, {EntityProp::attr_reborn, 0}});
    }
    // The half second lets the host's answer arrive and the board react before the next step.
    // Tests about the moment before the answer call tap() directly instead.
    void press(const char* screen, const char* button) {
        tap(screen, button);
        wait(0.5);
    }
    // Goes by the tracker entry, whose widget is named after the number of its line.
    void follow(int line) {
        way::tap(format("quest%d", line))(host);
        wait(0.5);
    }
    // Goes by the NPC in the line's own data, so it doesn't depend on the tracker having an entry
    // for the line.
    void visit(int line) {
        host.goToNpc(questLine(line).npc);
        wait(0.5);
    }
    // The tracker's entries for quest lines on which the sample role has a quest.
    std::vector<std::string> tracker() {
        std::vector<std::string> entries;
        // Entries are named "quest" plus the line number, so dropping five characters leaves the
        // number, as "quest16" gives 16. An entry whose line has no quest is skipped.
        for (const NodePtr& entry : dynamic_cast<ListView&>(*host.interface.seek("Tracker")).items())
            if (g_get_questid_by_line(std::stoi(entry->name().substr(5))))
                entries.push_back(plainText(dynamic_cast<RichText&>(*entry->seek("text")).runs()));
        return entries;
    }
    // Counts and clears at once, because allSent() hands over the gathered messages. A second call
    // sees only what was sent since the first, so a test can't count two kinds of request one
    // after the other.
    std::ptrdiff_t count(std::uint32_t request) {
        return std::ranges::count(allSent(), request, &Message::id);
    }
    // The caption is a label inside the button, expected as its first child. A child of another
    // type makes the cast throw, which fails the test.
    std::string caption(const char* screen) {
        return dynamic_cast<Label&>(*widget<Button>(screen, "Button_Task").children().front()).text();
    }
};

} // namespace

TEST_CASE_FIXTURE(Player, "the tracker lists the quests in order, and a branch quest can be claimed there") {
    CHECK(tracker() == std::vector<std::string>{" 主线·洞中蝠影 完成\n 提交:城门老兵",
                                                " 支线·结交盟友 完成\n 加入一个行会(1/1)",
                                                " 每日·深入幽影洞 可接\n 接取:功勋使者(0/10)",
                                                " 技能·除魔卫道 进行中\n 消灭焰心谷中的魔物(35/100)"});
    // The branch line's entry opens its reward tip in place, without a walk to an NPC.
    follow(line_Branch);
    CHECK_FALSE(widget<Widget>("BranchQuestTips", "Image_IconBkg3").children().empty());
    // Drops the requests sent on the way, so that the comparison below sees the claim.
    allSent();
    tap("BranchQuestTips", "Button_GetReward");
    // This second tap comes before the answer to the first, and the claim must still go out as one
    // submit request.
    tap("BranchQuestTips", "Button_GetReward");
    CHECK(sent() == Message(Network::MsgQuestSubmitRequest).int16(line_Branch).int16(0));
    wait(0.5);
    CHECK_FALSE(isOpen("BranchQuestTips"));
    CHECK(host.interface.isVisible());
    // The claimed quest leaves its line without a quest, so tracker() skips that entry and three
    // of the four remain.
    CHECK(tracker().size() == 3);
}

TEST_CASE_FIXTURE(Player,
                  "a branch quest's rewards close once they are given, also if they were opened again") {
    constexpr char rewards[] = "BranchQuestTips";
    // With answers off, the claim stays pending while the tip is closed and opened again.
    host.answers = false;
    follow(line_Branch);
    allSent();
    tap(rewards, "Button_GetReward");
    const Message request = sent();
    tap(rewards, "Button_Close");
    follow(line_Branch);
    // If the tip didn't open again, the last check would pass without showing anything, so the
    // test ends here in that case.
    REQUIRE(isOpen(rewards));
    serve(request);
    CHECK_FALSE(isOpen(rewards));
}

TEST_CASE("the tracker's experience and material lines lead to their NPCs") {
    for (const auto& [line, screen] :
         {std::pair{line_Exp, "FengMoGuPanel"}, {line_Material, "CailiaoPanel"}}) {
        // A new game for each line keeps the first screen from being open during the second check.
        Player game;
        game.follow(line);
        CHECK(game.isOpen(screen));
    }
}

TEST_CASE_FIXTURE(Player, "a merit quest can be refreshed to ten stars, accepted, completed and handed in") {
    follow(line_Gongxun);
    CHECK(text(merit, "Label_Star") == "三星");
    CHECK(text(merit, "Label_Count1") == "90000");
    // The button works as a switch: this tap starts the refresh, the next one stops it and the
    // third starts it again.
    tap(merit, "Button_Auto");
    wait(1.5);
    CHECK(text(merit, "Label_Star") == "五星");
    takeNotes();
    // While the refresh runs, the accept button only shows a note that stars are being refreshed.
    tap(merit, "Button_Task");
    CHECK(takeNotes() == std::vector<std::string>{"正在刷新星级！"});
    tap(merit, "Button_Auto");
    wait(3);
    // Three seconds after the stop the stars are unchanged, so no refresh was left running.
    CHECK(text(merit, "Label_Star") == "五星");
    tap(merit, "Button_Auto");
    wait(12);
    CHECK(text(merit, "Label_Star") == "十星");
    // The reward grows by 30000 a star: 3 stars give 90000 and 10 give 300000.
    CHECK(text(merit, "Label_Count1") == "300000");
    // Seven requests cover the seven stars from three to ten, so neither the stop nor the restart
    // cost an extra one.
    CHECK(count(Network::MsgDailyQuestRefreshStarRequest) == 7);
    // The same button accepts the quest first and then, pressed again, takes the role to the
    // quest's map. Once the quest is accepted its stars are settled, so the refresh button goes
    // dead.
    press(merit, "Button_Task");
    CHECK_FALSE(widget<Button>(merit, "Button_Auto").isTouchable());
    press(merit, "Button_Task");
    CHECK(role.map == 1002);
    follow(line_Gongxun);
    // Handing in uses up one quest, which leaves 9, and the board goes straight on to offering the
    // next.
    press(merit, "Button_Times1");
    CHECK(text(merit, "Label_BuyCount") == "9");
    CHECK(caption(merit) == "接受任务");
}

TEST_CASE_FIXTURE(Player, "the automatic star refresh waits for each answer, and stops paying at ten stars") {
    // Makes the merit quest a guide quest for this test. Ten stars are then expected within 4
    // seconds.
    const Rows quests("gdQuests", "[2003] = { isguide = true, npc_src = 12127 }");
    visit(line_Gongxun);
    tap(merit, "Button_Auto");
    wait(4);
    CHECK(text(merit, "Label_Star") == "十星");
    // A request sent before the previous answer, or one more after ten stars, would push the count
    // above seven.
    CHECK(count(Network::MsgDailyQuestRefreshStarRequest) == 7);
}

TEST_CASE_FIXTURE(Player, "accepting the quest ends a star refresh that was started before the answer") {
    visit(line_Gongxun);
    // Holds back the answer to the accept request, so the refresh is started while the board still
    // shows the quest as not accepted.
    host.answers = false;
    tap(merit, "Button_Task");
    tap(merit, "Button_Auto");
    // Delivers the answers in the order of the requests.
    for (const Message& request : allSent()) serve(request);
    host.answers = true;
    wait(4);
    // The loop has already taken the earlier messages, so zero covers the 4 seconds after the
    // accept was answered.
    CHECK(count(Network::MsgDailyQuestRefreshStarRequest) == 0);
}

TEST_CASE_FIXTURE(Player,
                  "without enough coins a star refresh is tried only once, and the player sees the refusal") {
    // Both kinds of coins are set, since either could otherwise pay for the refresh.
    setProps({{EntityProp::attr_money, 9999}, {EntityProp::attr_nobind_money, 0}});
    visit(line_Gongxun);
    takeNotes();
    tap(merit, "Button_Auto");
    wait(3);
    // Three seconds would be enough for several attempts. One request and one note show that the
    // refusal ends the automatic refresh instead of repeating it.
    CHECK(count(Network::MsgDailyQuestRefreshStarRequest) == 1);
    CHECK(takeNotes().size() == 1);
}

TEST_CASE_FIXTURE(Player,
                  "the day's last merit quest shows its gift, and further ones are bought one at a time") {
    // Nine quests are used, so the one on the board is the tenth and last, which brings the gift
    // icon.
    setCounter({EID::qsgongxun}, 9);
    visit(line_Gongxun);
    CHECK(isShown(merit, "Image_Icon3"));
    press(merit, "Button_Task");
    press(merit, "Button_OneKey");
    CHECK_FALSE(isShown(merit, "Image_Icon3"));
    CHECK(caption(merit) == "购买任务");
    // Just after a quest is completed the button ignores taps for a moment, so without this wait
    // the purchase below would not go through.
    wait(1);
    const std::int64_t held = HeroData::getProp(EntityProp::attr_gold);
    const std::string offer = text(merit, "Rich_Intro");
    // Two taps in a row must buy one quest. The price is then taken from the gold that was really
    // spent and looked up in the offer's text, so no fixed amount is written here.
    tap(merit, "Button_Task");
    press(merit, "Button_Task");
    const std::int64_t price = held - HeroData::getProp(EntityProp::attr_gold);
    CHECK(offer.find(format("%d元宝", price)) != std::string::npos);
    CHECK(count(Network::MsgQuestBuyCountRequest) == 1);
    CHECK(caption(merit) == "接受任务");
}

TEST_CASE("a player who taps to accept the next quest doesn't buy one after the day's last") {
    for (const auto& [line, board, counter] :
         {std::tuple{line_Gongxun, merit, EID::qsgongxun}, {line_Jingying, elite, EID::qsjingying}}) {
        CAPTURE(std::string(board));
        Player game;
        setCounter({counter}, 9);
        game.visit(line);
        game.press(board, "Button_Task");
        const auto& task = game.widget<Button>(board, "Button_Task");
        // The point is kept and tapped directly on the stage, like a finger that stays in place
        // while the button under it changes from accepting to buying.
        const Point at = task.toWorld(middleOf(task));
        game.press(board, "Button_OneKey");
        game.allSent();
        game.host.stage.tap(at);
        // A tap right after the last quest is done still belongs to the old button and must not
        // spend gold.
        CHECK(game.allSent().empty());
        game.wait(1);
        game.host.stage.tap(at);
        // The same tap a second later is meant for the new button, and does buy.
        CHECK(game.sent().id == Network::MsgQuestBuyCountRequest);
    }
}

TEST_CASE("a free quest shows no price, whatever was offered before it") {
    const struct {
        const char* board;
        int line, counter, used;
        // Pressed in turn to pass through a state that shows an offer: accept and complete at
        // once, or, with all ten used, buy one more. The quest shown after that is free to accept.
        std::vector<const char*> taps;
    } cases[] = {{merit, line_Gongxun, EID::qsgongxun, 0, {"Button_Task", "Button_OneKey"}},
                 {elite, line_Jingying, EID::qsjingying, 0, {"Button_Task", "Button_OneKey"}},
                 {elite, line_Jingying, EID::qsjingying, 10, {"Button_Task"}}};
    for (const auto& is : cases) {
        CAPTURE(std::string(is.board));
        Player game;
        setCounter({is.counter}, is.used);
        game.visit(is.line);
        for (const char* button : is.taps) game.press(is.board, button);
        CHECK(game.caption(is.board) == "接受任务");
        // The boards reuse these labels for paid offers, such as the 50 gold for a triple reward,
        // so text left from the state before would show here.
        CHECK(game.text(is.board, "Label_Title") == "");
        CHECK(game.text(is.board, "Label_Desc") == "");
    }
}

TEST_CASE("a quest can be handed in again after a refusal, whichever event reports it") {
    const std::tuple<int, const char*, const char*> boards[] = {{line_Gongxun, merit, "Button_Times2"},
                                                                {line_Chumo, demons, "Button_56"}};
    for (const auto& [line, board, button] : boards)
        for (const char* event : {"msg_finish", "ui_notify"}) {
            Game game;
            setQuest(line, {g_get_questid_by_line(line), state_Finished, 0, 3});
            game.reach(board);
            game.tap(board, button);
            // Comes while the first submit is unanswered, when the board holds further taps back.
            game.tap(board, button);
            CHECK(game.sent().id == Network::MsgQuestSubmitRequest);
            // Raises the refusal as an event without a server answer. Either event name must
            // release the button, or the player could not hand in the quest until the board was
            // opened again.
            g_dispatcherEvent(event, "HandleMessageQuestSubmitResponse", "",
                              {Error::NotEnoughMoney, 0, 0, 0, 0});
            game.tap(board, button);
            CHECK(game.sent().id == Network::MsgQuestSubmitRequest);
        }
}

TEST_CASE("a player below a quest board's level is refused without a request to the server") {
    // Each level is one below the board's limit: 50 for merit and 70 for demon slaying. The merit
    // board's star refresh is held to the same limit as accepting.
    const std::tuple<int, const char*, const char*> cases[] = {
        {49, merit, "Button_Task"}, {49, merit, "Button_Auto"}, {69, demons, "Button_Teleport"}};
    for (const auto& [level, board, button] : cases) {
        Game game;
        setProp(EntityProp::attr_reborn, 0);
        setLevel(level);
        game.reach(board);
        game.tap(board, button);
        CHECK(game.takeNotes() == std::vector<std::string>{"您的等级不足！"});
        CHECK(game.allSent().empty());
    }
}

TEST_CASE("a quest board accepts the player's quest as soon as the level is reached") {
    const struct {
        const char *board, *button;
        int line, level, quest;
    } cases[] = {{merit, "Button_Task", line_Gongxun, 50, 2003},
                 {demons, "Button_Teleport", line_Chumo, 70, 4002},
                 {"CangqiongQuestPanel", "Button_Teleport", line_CangQiong, 70, 2471},
                 {prestige, "Button_Task", line_Weiwang, 60, 2300}};
    for (const auto& is : cases) {
        CAPTURE(std::string(is.board));
        Game game;
        setQuest(is.line, {is.quest, state_Available});
        if (is.line == line_Gongxun) setQuest(is.line, {is.quest, state_Available, 0, 3});
        setProp(EntityProp::attr_reborn, 0);
        // The board opens one level too low and stays open while the level rises. The limit
        // therefore has to be checked at the tap: for merit, 49 sends nothing and 50 sends the
        // request.
        setLevel(is.level - 1);
        game.reach(is.board);
        game.tap(is.board, is.button);
        CHECK(game.allSent().empty());
        setLevel(is.level);
        game.tap(is.board, is.button);
        CHECK(game.sent() == Message(Network::MsgQuestAcceptRequest).int16(is.line).int16(is.quest));
    }
}

TEST_CASE("a quest that is finished while its board is open can be handed in there") {
    const std::tuple<int, const char*, const char*> boards[] = {{line_Gongxun, merit, "Button_Times1"},
                                                                {line_Jingying, elite, "Button_Times1"},
                                                                {line_Weiwang, prestige, "Button_Task"},
                                                                {line_Chumo, demons, "Button_56"}};
    for (const auto& [line, board, button] : boards) {
        CAPTURE(std::string(board));
        Game game;
        const std::int64_t quest = g_get_questid_by_line(line);
        // The board must open on the unfinished quest, so that only the change made while it is
        // open can bring up the reward button.
        setQuest(line, {quest, state_NotFinished, 0, 3});
        game.reach(board);
        setQuest(line, {quest, state_Finished, 0, 3});
        game.wait(1.1); // a tap on the old button doesn't choose a reward
        game.tap(board, button);
        // The last number is 1 for the plain reward, also on the boards with a single button for
        // it, while a branch quest's claim sends 0.
        CHECK(game.sent() == Message(Network::MsgQuestSubmitRequest).int16(line).int16(1));
    }
}

TEST_CASE("an open quest board sells as many quests as the new VIP level allows") {
    // Changes the level while the board is open, so the label has to follow from 5 to 9 without
    // being opened again.
    const auto reachVip9 = [](Game&) { setProp(EntityProp::attr_vip_level, 9); };
    checkFollows(
        {{merit, "Label_BuyCount", "5", reachVip9, "9"}, {elite, "Label_BuyCount", "5", reachVip9, "9"}},
        [](Game&) {
            setProp(EntityProp::attr_vip_level, 1);
            // With all ten free quests used, the label counts the quests still for sale and not
            // the free ones left.
            setCounter({EID::qsgongxun}, 10);
            setCounter({EID::qsjingying}, 10);
        });
}

TEST_CASE("the elite board shows all rewards of a quest that the server offers while it is open") {
    Game game;
    const Rows rewards("gdReward", "[102] = { basereward = { { type = 1, count = 200000 } }, "
                                   "finalReward = { { type = 51008, count = 3 } } }");
    game.reach(elite);
    // The last value picks the gdReward row, here 102. The quest arrives after the board was
    // opened, so both the base reward's label and the list of final rewards have to be filled
    // again.
    setQuest(line_Jingying, {2101, state_Available, 0, 102});
    CHECK(game.text(elite, "Label_Reward1") == "200000");
    CHECK(game.widget<ListView>(elite, "ListView_AdditionReward").items().size() == 1);
}

TEST_CASE_FIXTURE(Player,
                  "the elite board gives out a quest and accepts it, and sells more up to its limit") {
    visit(line_Jingying);
    press(elite, "Button_Task");
    CHECK(text(elite, "Label_Desc") == "消耗50元宝得3倍奖励");
    // For an accepted quest the same button leads to its goal, and the board closes on the way.
    press(elite, "Button_Task");
    CHECK_FALSE(isOpen(elite));
    // The counter marked 'z' holds the bought quests. It is set before the used ones because the
    // total read in the next line includes it; one less than that total makes the next quest the
    // very last.
    setCounter({EID::qsjingying, 'z'}, questBuyLimit());
    setCounter({EID::qsjingying}, questCounts(line_Jingying).total() - 1);
    visit(line_Jingying);
    // Hands in the last quest, so the board turns to selling, with none left to sell and a dead
    // button.
    press(elite, "Button_Times3");
    CHECK(text(elite, "Label_CntTitle") == "今日可购买次数:");
    CHECK(text(elite, "Label_BuyCount") == "0");
    CHECK_FALSE(widget<Button>(elite, "Button_Task").isTouchable());
}

TEST_CASE_FIXTURE(Player, "handing in a prestige quest greys its row and unlocks a reward box") {
    visit(line_Weiwang);
    CHECK(text(prestige, "Label_Reward") == "120万经验  50威望");
    // Chooses the second row, which stands for quest 2301, so the checks below can't pass with the
    // board's first choice.
    tap(prestige, "Image_Item2");
    press(prestige, "Button_Task");
    CHECK(g_get_quest_state(2301) == state_NotFinished);
    press(prestige, "Button_Task");
    visit(line_Weiwang);
    CHECK(text(prestige, "Label_TaskTarget") == "40/40");
    // The goal is reached, but a reward box counts quests handed in, so the first one is still
    // locked.
    CHECK_FALSE(widget<Widget>(prestige, "Button_GetExReward1").isTouchable());
    press(prestige, "Button_Task");
    CHECK(widget<Widget>(prestige, "Image_Item2").isGrey());
    // One quest handed in opens the first box and no more.
    CHECK_FALSE(widget<Widget>(prestige, "Button_GetExReward2").isTouchable());
    press(prestige, "Button_GetExReward1");
    CHECK(isShown(prestige, "Image_HasGet"));
    tap(prestige, "Button_GoWM");
    CHECK(eventRecord("ui_open").value(2) == 3);
}

TEST_CASE_FIXTURE(Player,
                  "the prestige board marks the accepted quest, and keeps the one that was tapped last") {
    visit(line_Weiwang);
    const auto mark = [this](const char* row) { return widget<Widget>(prestige, row).seek("Image_State"); };
    const auto frame = [this] { return widget<Widget>(prestige, "Image_SelectedFrame").position().y; };
    const auto placeOf = [this](const char* row) { return widget<Widget>(prestige, row).position().y; };
    // Counts one quest as handed in, so that the first reward box can be claimed at the end.
    setCounter({EID::qsweiwang}, 1);
    host.answers = false;
    allSent();
    tap(prestige, "Image_Item2");
    tap(prestige, "Button_Task");
    // Moves the choice to row 3 while the request for row 2 is still unanswered.
    tap(prestige, "Image_Item3");
    serve(sent());
    // The answer must mark the row it was asked for and leave the frame on the row tapped since
    // then.
    CHECK(mark("Image_Item2")->isShown());
    CHECK(frame() == placeOf("Image_Item3"));
    // Claiming a box updates the board once more, and the choice has to survive that as well.
    play(*this, prestige, "Button_GetExReward1");
    CHECK(frame() == placeOf("Image_Item3"));
}

TEST_CASE_FIXTURE(Player,
                  "after the guide's prestige quest, the board lists the others and accepts the one shown") {
    setQuest(line_Main, {1030, state_NotFinished});
    setQuest(line_Weiwang, {2304, state_Finished});
    visit(line_Weiwang);
    // Hands in the guide's quest 2304, after which the board must move to another quest. The next
    // press must accept the quest whose title is shown, which is 2300.
    press(prestige, "Button_Task");
    CHECK(text(prestige, "Label_TaskTitle") == "扬威荒石岭");
    press(prestige, "Button_Task");
    CHECK(g_get_quest_state(2300) == state_NotFinished);
}

TEST_CASE_FIXTURE(Player,
                  "while the main quest introduces prestige, the board lists only the guide's quest") {
    setQuest(line_Main, {1030, state_NotFinished});
    // Gives the tracker time to take in the new main quest before its entry is tapped.
    wait(0.1);
    follow(line_Main);
    CHECK(text(prestige, "Label_TaskTitle") == "初露锋芒");
    CHECK_FALSE(isShown(prestige, "Image_Item2"));
}

TEST_CASE(
    "a prestige quest that is under way when the main quest introduces prestige can still be completed") {
    // A running quest is completed at once and a finished one is handed in. Both ways must finish
    // main quest 1030.
    for (const auto& [state, button] :
         {std::pair{state_NotFinished, "Button_OneKey"}, {state_Finished, "Button_Task"}}) {
        CAPTURE(std::string(button));
        Player game;
        setQuest(line_Main, {1030, state_NotFinished});
        setQuest(line_Weiwang, {2300, state});
        game.visit(line_Weiwang);
        game.press(prestige, button);
        CHECK(g_get_quest_state(1030) == state_Finished);
    }
}

TEST_CASE_FIXTURE(Player,
                  "the demon-slaying board accepts a finished quest and gives the next, up to five a day") {
    // Three of five are used, so there are two rounds: the first hand-in leaves 1, the second 0.
    setCounter({EID::qschumo}, 3);
    for (const char* left : {"1", "0"}) {
        follow(line_Chumo);
        // At the first tap the quest is still to be completed; this one brings up the board to
        // hand it in.
        follow(line_Chumo);
        CHECK(dynamic_cast<Label&>(*widget<Widget>(demons, "Image_Icon2").seek("count")).text() == "8.5万");
        press(demons, "Button_56");
        CHECK(text(demons, "Label_RemainCnt") == left);
        // After the fifth quest there is no next one to accept, so the loop ends before the button
        // is pressed.
        if (*left == '0') break;
        press(demons, "Button_Teleport");
        CHECK(text(demons, "Button_Teleport") == "前往任务");
        press(demons, "Button_Close");
    }
    CHECK_FALSE(widget<Button>(demons, "Button_Teleport").isTouchable());
}

TEST_CASE("the island's board shows a third reward with the day's last quest") {
    for (const int used : {3, 4}) {
        Game game;
        setCounter({EID::qscangqiong}, used);
        game.reach("CangqiongQuestPanel");
        // With 4 used, the quest on the board is the fifth and last of the day.
        CHECK(game.isShown("CangqiongQuestPanel", "Image_Icon3") == (used == 4));
    }
}

TEST_CASE("the quest description updates when its quest changes") {
    Game game;
    game.reach("TaskDescPanel");
    CHECK(game.text("TaskDescPanel", "Rich_Desc") == "消灭焰心谷中的魔物(35/100)");
    // With the quest gone, the text falls back to empty counts instead of keeping the old goal.
    setQuest(line_Chumo, {0, state_Submited});
    CHECK(game.text("TaskDescPanel", "Rich_Desc") == "(0/0)");
}

TEST_CASE("the tip for a blocked main quest offers refining only while refinements are left") {
    // The first number holds when the tip opens and the second when its button is tapped. The
    // middle pair uses up the fifth refinement while the tip is open.
    for (const auto& [before, refined] : {std::pair{4, 4}, {4, 5}, {5, 5}}) {
        CAPTURE(before);
        Game game;
        // Lets the world begin now, since refining is also tied to its first days.
        gdvorlen::set_data("activity", "world_begin_time", static_cast<std::int64_t>(game.host.worldTime));
        setCounter({EID::pjylz}, before);
        game.reach("MainLineExpApproachTip");
        setCounter({EID::pjylz}, refined);
        const auto& first = game.widget<Button>("MainLineExpApproachTip", "Button_1");
        CHECK((first.picture() == "xiuxianshilian.png") == (refined == 5));
        game.tap("MainLineExpApproachTip", "Button_1");
        // Exactly one of the two ways is taken: the NPC once five are used, the refining panel
        // before that.
        CHECK(game.called("teleportToNpc 11128") == (refined == 5));
        CHECK((eventRecord("ui_open").value(1) == "ExpRefinePanel") == (refined == 4));
    }
}

TEST_CASE("a tap on a reward that comes too late neither buys the next quest nor refreshes its stars") {
    const struct {
        const char* board;
        int line, counter, used;
        const char* reward;
        Point touched; // on the reward's button, and then on one of the next quest
        const char* next;
        // How long after the answer taps are ignored, in seconds: longer where the next button
        // spends gold on a quest.
        double rest;
    } cases[] = {{merit, line_Gongxun, EID::qsgongxun, 10, "Button_Times3", {130, 10}, "Button_Task", 1},
                 {elite, line_Jingying, EID::qsjingying, 10, "Button_Times3", {130, 10}, "Button_Task", 1},
                 {merit, line_Gongxun, EID::qsgongxun, 0, "Button_Times1", {95, 30}, "Button_Auto", 0.5}};
    for (const auto& is : cases) {
        INFO(std::string(is.board), " ", std::string(is.reward));
        Game game;
        setProp(EntityProp::attr_gold, 1000);
        setCounter({is.counter}, is.used);
        setQuest(is.line, {g_get_questid_by_line(is.line), state_Finished, 0, 3});
        game.reach(is.board);
        const Point at = game.widget<Button>(is.board, is.reward).toWorld(is.touched);
        // Touches a fixed point whatever lies there, since the button changes between the taps.
        const auto tap = [&] {
            game.host.stage.touch(TouchPhase::Began, at);
            game.host.stage.touch(TouchPhase::Ended, at);
        };
        tap();
        game.wait(0.5);
        serve(game.sent());
        // Stops a tenth of a second before the pause ends, so the late tap falls just inside it:
        // 0.9 seconds where quests are bought, 0.4 at the star refresh.
        game.wait(is.rest - 0.1);
        tap();
        game.wait(0.5);
        CHECK(game.allSent().empty());
        // Shows that the next quest's button really lay under the late tap, so the silence didn't
        // come from an empty spot.
        CHECK(game.host.stage.widgetAt(at)->name() == is.next);
        // The pause is over by now, so the same touch has to work again.
        tap();
        game.wait(1.5);
        CHECK_FALSE(game.allSent().empty());
    }
}
