#pragma once

#include "engine/widget.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"
#include "logic/runtime/overhearer.h"
#include "screens/parts/unanswered.h"

// What ends the wait for a request.
struct Reply {
    static Reply function(int function);         // its answer, be it a refusal
    static Reply message(std::uint32_t message); // whether or not the screen reads it
    static Reply event(std::string name, std::string source);
    static Reply refusal(std::string source); // "msg_finish" with a result other than success
    static Reply refusal(int function);
    static Reply toastedRefusal();     // of any request: for one that has no answer of its own
    static Reply counter(int eventId); // the server has told that event's numbers

    std::function<bool(const Event&)> isEvent;
    std::optional<std::uint32_t> id; // of a message
};

// One request at a time, so that a double tap never pays twice. It is held until its own reply has come, or
// for ten seconds of silence, and is free again by the time the screen hears that reply.
//
//     HeldRequest request{*this};                           // a member of the screen
//     buy.onTap([this] { request.send(FuncProp::buy, id); });
//     request.send(Message(Network::MsgX).int16(a), {Reply::message(Network::MsgY), Reply::refusal("MsgZ")});
//
// The buttons stay touchable meanwhile: otherwise the second tap would fall through to what lies behind.
class HeldRequest final : private Overhearer {
public:
    explicit HeldRequest(Node& owner) : owner(owner) {}
    ~HeldRequest() { release(); }

    // The client's one hold for a function or a message. It outlasts every screen, so that neither another
    // tab, nor opening the window again, nor a second screen that sends the same gets round it. The next
    // role finds it free.
    static HeldRequest& of(std::int64_t request);

    // False, and nothing is sent, while the last one is held. Any one of the replies frees it.
    bool send(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);
    bool send(const Message& message, std::vector<Reply> replies);
    bool
    hold(std::vector<Reply> replies); // for what goes another way: `if (request.hold(…)) requestItemUse(…)`

    // For what has the held one's function and may go at any time. Answers come in order, so its answer is
    // not taken for that of a request that is held after it.
    void sendUnheld(int function, std::int64_t x = 0, std::int64_t y = 0);

    // For a tap that does more than send, such as asking first: none of it happens while the request is held.
    void onTap(Widget& button, Callback tap);
    void onSilence(Callback then) { silent = std::move(then); }

    bool isHeld() const { return timer.has_value(); }
    void release();

private:
    enum class Turn { Held, Unheld };

    void sendInTurn(Turn turn, int function, std::int64_t x, std::int64_t y, std::int64_t z);
    void overhear(const Event& event) override;
    void overhear(std::uint32_t message) override;

    NodeRef<> owner;
    std::vector<Reply> awaited;
    std::optional<int> timer;
    Hook<> silent;
    int lastFunction = 0;
    Unanswered<Turn> turns; // of that function
};
