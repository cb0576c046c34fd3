#pragma once

#include "logic/runtime/event.h"
#include "logic/runtime/network.h"

#include <functional>
#include <optional>

// The one record of the requests that the server has not settled yet, whichever screen sent them. It outlasts
// the screens: closing a window and opening it again does not let the player pay twice.
//
//     upgrade.onTap([] { sendOnce(FuncProp::upgrade_ring); });
//
//     if (isPending({FuncProp::packs, {kind}})) return;                // before it asks a question
//     sendUnlessPending({FuncProp::packs, {kind}}, functionRequest(FuncProp::packs, kind, tier));
//
// A request is pending until its answer has come, and at the latest for ten seconds. A screen that waits for
// something else, such as a counter, names it as the outcome; a refusal settles the request in any case. The
// record is up to date by the time a screen hears the event. A request that ends in silence is reported to
// Screen::onSilence.

// Requests to one function, or of one message, whose first values are these: {FuncProp::x, {1, anyValue, 5}}.
// `one | other` stands for both.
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

// What shows that the server has carried out a request. Where a request names several, the first settles it,
// and the others are still taken for this request rather than for the next one.
struct Outcome {
    static Outcome answer(); // the usual one
    static Outcome event(std::string name, std::string source, std::optional<std::int64_t> value2 = {});
    static Outcome message(Network::Id message);
    static Outcome counter(int eventId); // the server has sent that activity's counters
    static Outcome notification(int function);

    std::function<bool(const Event&)> isEvent = {};
    std::uint32_t messageId = 0;
    bool hasResult = false; // in value 1, so that it may be a refusal
    bool isAnswer = false, settles = true;
};
using Outcomes = std::vector<Outcome>;

// These return false, and send nothing, while such a request is pending.
bool sendOnce(const Message& request, Outcomes outcomes = {});
bool sendOnce(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);
bool sendUnlessPending(const RequestKind& kind, const Message& request, Outcomes outcomes = {});

// Asks to be let onto another map. There is one way in at a time, whichever screen asks, because each may
// cost a ticket: only the arrival or a refusal makes room for the next.
bool sendEntry(const Message& request);
bool isEntering();

// Only reads. Its answer keeps its place among the others, but it is never pending.
void sendQuery(const Message& request);
void sendQuery(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);

std::size_t countPending(const RequestKind& kind);
inline bool isPending(const RequestKind& kind) { return countPending(kind) > 0; }

// The request that the event now being handled belongs to; none for news that nobody asked for. Answers name
// no request, so they are matched in the order of sending, except where they carry an item or a skill.
const Message* answeredRequest();
inline bool answersRequest(const RequestKind& kind) {
    return answeredRequest() && kind.covers(*answeredRequest());
}

// For the runtime: the record hears each event and message before any listener does.
class RequestsHear {
public:
    explicit RequestsHear(const Event& event);
    explicit RequestsHear(std::uint32_t message);
    RequestsHear(const RequestsHear&) = delete;
    ~RequestsHear();

private:
    const std::optional<Message> answered;
    const Message* const outer;
};
// The player was told of a refusal. It settles the requests that have no answer of their own.
void refuseUnanswerable(const Event& event);
