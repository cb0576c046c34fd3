#pragma once

#include "logic/runtime/event.h"
#include "logic/runtime/network.h"

#include <functional>
#include <optional>

// Keeps one record of all requests that the server has not settled yet, whichever screen sent them. The
// record outlives the screens, so closing a window and opening it again doesn't let the player pay twice.
//
//     upgrade.onTap([] { sendOnce(FuncProp::upgrade_ring); });
//
//     const RequestKind gift = FuncProp::pd_send_gift; // any gift, to anyone
//     if (isPending(gift)) return;                     // before asking the player a question
//     sendUnlessPending(gift, functionRequest(FuncProp::pd_send_gift, kind, player));
//
// A request is pending until its answer arrives, but for ten seconds at most, and only until a lost
// connection is back. A screen that waits for something else, such as a counter, passes that as the outcome;
// a refusal settles the request in any case. The record is updated before screens receive the event. A
// request without an answer is reported to Screen::onNoAnswer.

// Matches requests to one function, or of one message, by their first values. Example:
// {FuncProp::x, {1, anyValue, 5}}. `one | other` matches both.
inline constexpr std::nullopt_t anyValue = std::nullopt;
class RequestKind {
public:
    using Values = std::vector<std::optional<std::int64_t>>;
    RequestKind(int function, const Values& first = {});
    RequestKind(Network::Id message, const Values& first = {});
    explicit RequestKind(const Message& same);

    bool covers(const Message& request) const;
    friend RequestKind operator|(RequestKind one, const RequestKind& other);

private:
    struct Beginning {
        std::uint32_t message;
        std::vector<std::optional<Value>> values;
    };
    std::vector<Beginning> kinds;
};

// A sign that the server has carried out a request. If a request has several, the first to arrive settles it.
// The others are still matched to this request, not to the next one.
struct Outcome {
    static Outcome answer(); // the request's own answer, which is the default
    static Outcome event(std::string name, std::string source, std::optional<std::int64_t> value2 = {});
    static Outcome message(Network::Id message);
    static Outcome counter(int eventId); // the server has sent that activity's counters
    static Outcome notification(int function);

    std::function<bool(const Event&)> isEvent = {};
    std::uint32_t messageId = 0;
    bool hasResult = false; // value 1 holds a result code, so this may be a refusal
    bool isAnswer = false, settles = true;
};
using Outcomes = std::vector<Outcome>;

void sendRequest(const Message& request, Outcomes outcomes); // even while such a request is pending

// These return false, and send nothing, while such a request is pending.
bool sendOnce(const Message& request, Outcomes outcomes = {});
bool sendOnce(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);
bool sendUnlessPending(const RequestKind& kind, const Message& request, Outcomes outcomes = {});

// For a list that is redrawn only after the player's touch, so that the touched row may still offer what has
// just been claimed. For the rest of the touch, these functions don't repeat what was answered during it.
void ignoreRepeatedTap();

// Sends a request to enter another map. Only one can be pending at a time, whichever screen sends it, because
// each may cost a ticket. The player's arrival settles it, not the answer, unless that is a refusal.
bool sendEntry(const Message& request);
bool isEntering();

// Sends a request that only reads data. It is never pending, but its answer is still matched in order.
void sendQuery(const Message& request);
void sendQuery(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);

std::size_t countPending(const RequestKind& kind);
inline bool isPending(const RequestKind& kind) { return countPending(kind) > 0; }

// The request that is answered by the event now being handled; null if the server sent that event by itself.
// Answers don't say which request they belong to. Those of the same kind are matched in the order of sending,
// or by the item or skill that they name.
const Message* answeredRequest();
inline bool answersRequest(const RequestKind& kind) {
    return answeredRequest() && kind.covers(*answeredRequest());
}
// Also true for an answer that came too late to be matched to its request. Without it, a screen that waits
// for one answer would wait forever.
inline bool mayAnswer(const RequestKind& kind) { return !answeredRequest() || answersRequest(kind); }

// For the runtime only: updates the record with an event or message before any listener receives it, and sets
// answeredRequest() for as long as this object exists.
class RequestTracking {
public:
    explicit RequestTracking(const Event& event);
    explicit RequestTracking(std::uint32_t message);
    RequestTracking(const RequestTracking&) = delete;
    ~RequestTracking();

private:
    const std::optional<Message> answered;
    const Message* const outer;
};
// For a refusal that the player is shown. If it doesn't belong to an answer, it settles all requests that
// have no answer of their own.
void refuseUnanswerable(const Event& event);
