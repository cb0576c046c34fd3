/*
 * Tests the bookkeeping of pending requests: what blocks a repeat, what settles a request, and
 * what screens hear of it. A case sends something, lets the Game answer, refuse or wait, and then
 * asks isPending. Where the order matters, Witness writes answers and timeouts into heard, which
 * starts empty with each Game.
 */
#include "game.h"

#include "host/sample/changes.h"
#include "logic/notices/toast.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/startup.h"
#include "value/run.h"

namespace {

constexpr int buying = 4001, selling = 4002, luck = 4003;

// Raises the event that reports a result, with the result as its first value. An answer that
// carries its item has it in value2.
void finish(const char* source, int result, std::int64_t value2 = 0) {
    g_dispatcherEvent("msg_finish", source, "", {result, value2, 0, 0, 0});
}
void arrive() { msgChange("HandleMessageMapSelfEnterNotify"); }

// Logs the request behind each answer and each timeout, by its first value.
Run<std::vector<std::string>> heard;
class Witness final : public Screen {
public:
    explicit Witness(const OpenArgs& open) : Screen(open, "") {}
    void onAnswer(int, int) override {
        // The toast comes before the request is read, so answeredRequest has to keep its value
        // while something else is raised.
        uiMessage("something that is raised meanwhile");
        heard->push_back("answer to " + what(*answeredRequest()));
    }
    void onNoAnswer(const Message& request) override { heard->push_back("silence after " + what(request)); }

private:
    // Field 1 holds the first value behind the function's number: sendOnce(buying, 2) gives "2".
    static std::string what(const Message& request) { return request.fields.at(1).value.text(); }
};

void showWitness(Game& game) {
    // The static registration is made once for the whole process and has to precede loadScene,
    // which finds the class by this name.
    static const ScreenOf<Witness> registered{"Witness"};
    game.attach(loadScene("Witness"));
}

} // namespace

TEST_CASE("a request can't be repeated until it is settled, but one for another target can be sent") {
    const struct {
        const char* what;
        std::function<void(Game&)> settle;
    } cases[] = {{"its answer", [](Game& game) { game.succeed(buying); }},
                 {"its refusal", [](Game& game) { game.refuse(buying, Error::NotEnoughGold); }},
                 {"ten seconds of silence", [](Game& game) { game.wait(10.1); }},
                 {"another role", [](Game&) { g_release_game_data(); }}};
    for (const auto& is : cases) {
        INFO(std::string(is.what));
        Game game;
        CHECK(sendOnce(buying, 7));
        CHECK_FALSE(sendOnce(buying, 7));
        CHECK(isPending(buying));
        CHECK_FALSE(isPending({buying, {8}}));
        is.settle(game);
        CHECK_FALSE(isPending(buying));
        CHECK(sendOnce(buying, 8));
        CHECK(sendOnce(buying, 7));
        // The three are 7, then 8 and 7 again. The repeat that returned false has sent nothing.
        CHECK(game.allSent().size() == 3);
    }
}

TEST_CASE("a request kind matches requests by their first values, and several kinds can block together") {
    Game game;
    // The request has the values 1 and 5, so a kind that leaves the first one open is decided by
    // the second.
    sendOnce(functionRequest(buying, 1, 5));
    CHECK(isPending({buying, {anyValue, 5}}));
    CHECK_FALSE(isPending({buying, {anyValue, 6}}));
    // One pending kind is enough to block: nothing is selling, but buying with 1 is under way. In
    // the next line the 2 matches nothing, so the use of the item goes out.
    CHECK_FALSE(sendUnlessPending(RequestKind(selling) | RequestKind(buying, {1}), itemUse(3)));
    CHECK(sendUnlessPending(RequestKind(selling) | RequestKind(buying, {2}), itemUse(3)));
    CHECK(countPending(RequestKind(buying) | Network::MsgItemOperationRequestUse) == 2);
}

TEST_CASE("answers settle requests in the order of sending, queries included") {
    Game game;
    // A query doesn't block the request after it, but it takes a place in the order, so the first
    // answer to buying is used up by it.
    sendQuery(buying);
    CHECK(sendOnce(buying, 1));
    game.succeed(selling);
    game.succeed(buying); // this answers the query
    CHECK(isPending(buying));
    game.succeed(buying);
    CHECK_FALSE(isPending(buying));
}

TEST_CASE("an answer that carries its item settles the request for that item") {
    Game game;
    for (const int item : {11, 12}) sendOnce(itemUse(item));
    // 99 belongs to neither request, so this settles nothing. The 12 then settles the second
    // request although 11 was sent first.
    finish("MsgItemOperationNotify", Error::Success, 99); // answers a request of the core itself
    finish("MsgItemOperationNotify", Error::Success, 12);
    CHECK(isPending({Network::MsgItemOperationRequestUse, {11}}));
    CHECK_FALSE(isPending({Network::MsgItemOperationRequestUse, {12}}));
}

TEST_CASE("a request with an outcome of its own is settled by that or a refusal, not by a success") {
    Game game;
    // The outcome given here takes the place of the plain answer: a success leaves the draw
    // pending until the counter changes. A refusal still ends it.
    const auto draw = [] { return sendOnce(functionRequest(luck, 1), {Outcome::counter(EID::jbp)}); };
    CHECK(draw());
    game.succeed(luck);
    CHECK_FALSE(draw());
    setCounter({EID::jbp}, 1);
    CHECK(draw());
    game.refuse(luck, Error::NotEnoughGold);
    CHECK(draw());
}

TEST_CASE("a late second outcome of one request doesn't settle the next one") {
    Game game;
    // Whichever of the two outcomes comes first settles the request. The other one is still due
    // and has to be told from an outcome of the next request.
    const auto grab = [](int packet) {
        return sendOnce(functionRequest(luck, packet), {Outcome::answer(), Outcome::notification(selling)});
    };
    grab(1);
    notifyFunction(selling);
    CHECK_FALSE(isPending(luck));
    grab(2);
    // This answer is the second outcome of packet 1, which the notification has already settled,
    // so packet 2 stays pending. Only the next answer is its own.
    game.succeed(luck);
    CHECK(isPending({luck, {2}}));
    game.succeed(luck);
    CHECK_FALSE(isPending(luck));
}

TEST_CASE("while a map change is pending, only the arrival or a refusal allows another one") {
    Game game;
    const auto enter = [](int function) { return sendEntry(functionRequest(function)); };
    const Message withoutAnswer(Network::MsgInstanceFunctionRequest);
    CHECK(enter(buying));
    // The success of the request doesn't end the map change, as the role hasn't arrived yet.
    game.succeed(buying);
    CHECK_FALSE(enter(selling));
    arrive();
    CHECK(enter(selling));
    game.refuse(selling, Error::NotEnoughLevel);

    CHECK(sendEntry(withoutAnswer));
    // These codes come by the same event as the refusal below, so the code alone has to keep them
    // from ending the entry.
    for (const int success : {56, 936, 945, 1110, 1111, 1112}) uiNotify("", "", success);
    game.refuse(buying, Error::NotEnoughGold); // a refusal of another request
    CHECK_FALSE(enter(selling));
    uiNotify("", "", Error::NotEnoughLevel);
    CHECK(enter(selling));
}

TEST_CASE("a request without an answer of its own is settled by any refusal with a toast, and only by that") {
    const struct {
        const char* event;
        int code;
        bool settles;
    } cases[] = {{"msg_finish", Error::NotEnoughGold, true},
                 {"ui_notify", Error::NotEnoughLevel, true},
                 {"msg_finish", 1109, true},   // its toast is green
                 {"msg_finish", 987654, true}, // it has no text of its own
                 {"msg_finish", Error::Success, false},
                 {"msg_finish", 19151, false}, // it has no toast
                 {"ui_notify", 280, false},    // loot
                 {"ui_notify", 174, false},    // the companion was killed
                 {"ui_notify", 608, false},    // the partner has locked the trade
                 {"ui_notify", 18047, false},  // the bag is nearly full
                 {"ui_notify", 18112, false}}; // how to stop walking
    for (const auto& is : cases) {
        CAPTURE(is.code);
        Game game;
        sendOnce(Message(Network::MsgFeedPetRequest));
        // The source names another message, so nothing in the event points to the pet request, and
        // the code has to decide.
        g_dispatcherEvent(is.event, "HandleMessageLoginResponse", "", {is.code, 0, 0, 0, 0});
        CHECK(isPending(Network::MsgFeedPetRequest) != is.settles);
    }
}

TEST_CASE("after ten minutes in another app, a waiting answer comes before the request is given up") {
    Game game;
    showWitness(game);
    for (const int target : {1, 2}) sendOnce(buying, target);
    game.wait(0.9);
    // One step of 600 seconds is far beyond the limit of ten, yet 0.9 seconds later both requests
    // are still pending and the answer reaches the first. After another 0.2 seconds the second is
    // given up.
    game.host.step(600);
    game.wait(0.9);
    game.succeed(buying);
    game.wait(0.2);
    CHECK(*heard == std::vector<std::string>{"answer to 1", "silence after 2"});
}

TEST_CASE("a request is given up after ten seconds, even if a clock is set meanwhile") {
    constexpr double hour = 3600;
    const struct {
        const char* what;
        double world, device;
    } cases[] = {{"the server corrects its time", hour, 0}, {"the player sets the phone back", 0, -hour}};
    for (const auto& is : cases) {
        INFO(std::string(is.what));
        Game game;
        sendOnce(buying);
        // Only one of the two clocks is moved in each case. The limit must follow the time that
        // really passes: the request is pending after 9.9 seconds and gone after 10.1.
        game.host.worldTime += is.world;
        game.host.deviceTime += is.device;
        game.wait(9.9);
        CHECK(isPending(buying));
        game.wait(0.2);
        CHECK_FALSE(isPending(buying));
    }
}

TEST_CASE("screens learn which request was answered and which one timed out") {
    Game game;
    showWitness(game);
    for (const int target : {1, 2, 3}) sendOnce(buying, target);
    // An answer and a refusal both go to the oldest request that is pending, here 1 and then 2,
    // which leaves 3 for the timeout.
    game.succeed(buying);
    game.refuse(buying, Error::NotEnoughGold);
    game.wait(10.1);
    CHECK(*heard == std::vector<std::string>{"answer to 1", "answer to 2", "silence after 3"});
    // The answered request is known only while its answer is being handled, so a screen has to
    // read it in onAnswer.
    CHECK_FALSE(answeredRequest());
}

TEST_CASE("a tap on a row that was filled again doesn't repeat what was answered during it") {
    static constexpr Point finger{300, 300};
    for (const bool isFilledFirst : {false, true}) {
        CAPTURE(isFilledFirst);
        Game game;
        auto& list = game.host.tips.add<ListView>(Size{300, 300});
        list.setPosition(finger);
        // Filling removes the button that the finger is on and puts a new one with the same
        // handler in the same place.
        const auto fill = [&list] {
            list.clear();
            auto& row = static_cast<Button&>(list.addItem(std::make_unique<Button>()));
            row.setSize({300, 300});
            row.onTap([] { sendOnce(buying); });
        };
        const auto touch = [&game](TouchPhase phase) { game.host.stage.touch(phase, finger); };
        fill();
        touch(TouchPhase::Began);
        touch(TouchPhase::Ended);
        game.wait(0.5);
        // The second tap begins while the request is pending and ends after the answer, when
        // sendOnce would let it through again. The single message shows that the tap is dropped,
        // whether the row is filled before or after the answer.
        touch(TouchPhase::Began);
        if (isFilledFirst) game.host.stage.guarded(fill);
        game.succeed(buying);
        if (!isFilledFirst) game.host.stage.guarded(fill);
        touch(TouchPhase::Ended);
        CHECK(game.allSent().size() == 1);
    }
}

TEST_CASE("a visit to another app doesn't keep lost requests alive, even if one of them is sent again") {
    class Sender final : public Screen {
    public:
        explicit Sender(const OpenArgs& open) : Screen(open, "") {}
        // Sends the request again while the others are still being given up, so a new request
        // joins the pending ones in the middle of that.
        void onNoAnswer(const Message& request) override { sendRequest(request); }
    };
    static const ScreenOf<Sender> registered{"Sender"};
    Game game;
    game.attach(loadScene("Sender"));
    for (const int target : {1, 2}) sendOnce(buying, target);
    // Takes the first two messages away, so that only the repeats are counted at the end.
    game.allSent();
    game.host.deviceTime += 60;
    for (const int state : {1, 0}) g_dispatcherEvent("net_change", "", "", {state});
    // One repeat for each target. If the first repeat kept the other request alive, there would be
    // only one.
    CHECK(game.allSent().size() == 2);
}

TEST_CASE("what was lost with the connection ends when it is back") {
    enum { Lost = 1, Back = 0 };
    const struct {
        const char* what;
        std::vector<int> states;
        bool ends;
    } cases[] = {{"only lost", {Lost}, false}, {"back", {Lost, Back}, true}, {"never lost", {Back}, false}};
    for (const auto& [what, states, ends] : cases) {
        CAPTURE(std::string(what));
        Game game;
        showWitness(game);
        sendQuery(buying, 1);
        sendOnce(buying, 2);
        for (const int state : states) g_dispatcherEvent("net_change", "", "", {state});
        CHECK(isPending(buying) != ends);
        // The query ends as well, but without a word to the screens: two were pending and one
        // silence is heard. That the query is gone shows below, where the next answer belongs to
        // 3.
        CHECK(heard->size() == (ends ? 1 : 0));
        CHECK(sendOnce(buying, 3));
        game.succeed(buying);
        CHECK(heard->back() == (ends ? "answer to 3" : "answer to 1"));
    }
}
