/*
 * Keeps a list of sent requests that still await something, to prevent double sends and to tell
 * which request an event or message answers. Each send function records the request with its
 * awaited outcomes before it calls Networks::SendMessage(). When an event or message arrives, a
 * RequestTracking has settle() look for the oldest request that awaits it, and answeredRequest()
 * returns that request while the tracking lives. Requests also leave the list after too long a
 * silence or when a lost connection returns. A record of the last touch catches repeated taps
 * whose first request is already answered.
 */
#include "logic/runtime/requests.h"

#include "core/clock.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "engine/stage.h"
#include "logic/runtime/screen.h"
#include "value/run.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace {

constexpr double answerTimeout = 10; // seconds

// The event by which the core reports the answer to a message. Its value 1 is the result.
struct AnswerSource {
    Network::Id request;
    const char* source;
    int named = -1; // index of the request's field that value 2 repeats, or -1
    const char* event = "msg_finish";
};
// Function requests need no row, because answerTo() handles them before it searches here. Any
// other request without a row has no known answer, so refuseUnanswerable() may drop it.
// MsgTradeBankBuyItemRequest and MsgTradeBankSetItemOnRequest share a source; if both wait, the
// older one gets the answer.
constexpr AnswerSource answerSources[] = {
    {Network::MsgAchieveMedalUpgradeRequest, "MsgAchieveMedalUpgradeResponse"},
    {Network::MsgApplicationResultRequest, "HandleMessageApplicationResultResponse"},
    {Network::MsgApplicationToGuildRequest, "HandleMessageApplicationToGuildResponse"},
    {Network::MsgBuyItemInShopRequest, "HandleMessageBuyItemInShopResponse"},
    {Network::MsgCancelApplicationToGuildRequest, "HandleMessageCancelApplicationToGuildResponse"},
    {Network::MsgClickNPCFunctionScriptRequest, "HandleMessageClickNPCFunctionScriptResponse"},
    {Network::MsgClickNPCRequest, "HandleMessageClickNPCResponse"},
    {Network::MsgCreateGuildRequest, "HandleMessageCreateGuildResponse"},
    {Network::MsgDailyQuestRefreshStarRequest, "HandleMessageDailyQuestRefreshStarResponse", -1,
     "msg_change"},
    {Network::MsgDeleteGuildMemberRequest, "HandleMessageDeleteGuildMemberResponse"},
    {Network::MsgDeleteMailReq, "HandleMessageDeleteMailAck"},
    {Network::MsgGetGiftByCodeRequest, "HandleMessageGetGiftByCodeResponse"},
    {Network::MsgGetGiftRequest, "MsgGetGiftResponse"},
    {Network::MsgGetReturnGoldRequest, "MsgGetReturnGoldResponse"},
    {Network::MsgGetGuildsInfoRequest, "HandleMessageGuildsInfoResponse"},
    {Network::MsgGrabHongBaoRequest, "HandleMessageGrabHongBaoResponse"},
    {Network::MsgGuildApplyGCZRequest, "HandleMessageGuildApplyGCZResponse"},
    {Network::MsgGuildDeclareWarRequest, "HandleMessageGuildDeclareWarResponse"},
    {Network::MsgGuildDonateRequest, "HandleMessageGuildDonateResponse"},
    {Network::MsgGuildGCZSetJobRequest, "HandleMessageGuildGCZSetJobResponse"},
    {Network::MsgGuildLoadHistoryRequest, "HandleMessageMsgGuildLoadHistoryResponse"},
    {Network::MsgGuildMasterResetRequest, "HandleMessageGuildMasterResetResponse"},
    {Network::MsgGuildMemberNicknameChangeRequest, "HandleMessageGuildMemberNicknameChangeResponse"},
    {Network::MsgHandoutHongBaoRequest, "HandleMessageHandoutHongBaoResponse"},
    {Network::MsgHuntTreasureRequest, "HandleMessageHuntTreasureResponse"},
    {Network::MsgItemOperationRequestUpgrade, "MsgItemOperationNotify", 0},
    {Network::MsgItemOperationRequestUse, "MsgItemOperationNotify", 0},
    {Network::MsgItemRuneRecycleRequest, "HandleMessageItemRuneRecycleResponse"},
    {Network::MsgLeaveGuildRequest, "HandleMessageLeaveGuildResponse"},
    {Network::MsgMeiNvHuSongRefreshRequest, "HandleMessageMeiNvHuSongRefreshResponse"},
    {Network::MsgMobaiBishiRequest, "HandleMsgMobaiBishiResponse"},
    {Network::MsgPickPlantRequest, "HandleMessagePickPlantResponse"},
    {Network::MsgPlayerUseSkillonEntityRequest, "HandleMessagePlayerUseSkillResponse", 1},
    {Network::MsgOneKeyRcvMailItemReq, "HandleMessageOneKeyRcvMailItemAck"},
    {Network::MsgQuestAcceptRequest, "HandleMessageQuestAcceptResponse"},
    {Network::MsgQuestBuyCountRequest, "HandleMessageQuestBuyCountResponse"},
    {Network::MsgQuestQuickFinishRequest, "HandleMessageQuestQuickFinishResponse"},
    {Network::MsgQuestSubmitRequest, "HandleMessageQuestSubmitResponse"},
    {Network::MsgRcvMailItemReq, "HandleMessageRcvMailItemAck"},
    {Network::MsgReNameRequest, "HandleMessageReNameResponse"},
    {Network::MsgReSignDayRequest, "MsgReSignDayResponse"},
    {Network::MsgRefreshMobaiPerRequest, "HandleMessageRefreshMobaiPerResponse"},
    {Network::MsgReviveEntityRequest, "HandleMessageReviveEntityResponse"},
    {Network::MsgSetPlayerPkModeRequest, "HandleMessageSetPlayerPkModeResponse"},
    {Network::MsgSpiderThorwItemRequest, "HandleMessageSpiderThorwItemResponse"},
    {Network::MsgTeamInviteRequest, "HandleMessageTeamInviteResponse"},
    {Network::MsgTeamJoinRequest, "HandleMessageTeamJoinResponse"},
    {Network::MsgTeamKickPlayerRequest, "HandleMessageTeamKickPlayerResponse"},
    {Network::MsgTeamMakeDecisionRequest, "HandleMessageTeamMakeDecisionResponse"},
    {Network::MsgTeamQuitRequest, "HandleMessageTeamQuitResponse"},
    {Network::MsgTeamSetLeaderRequest, "HandleMessageTeamSetLeaderResponse"},
    {Network::MsgTradeBankBuyItemRequest, "HandleMessageTradeBankResponse"},
    {Network::MsgTradeBankSetItemOffRequest, "HandleMessageTradeBankSetItemOffResponse", 0},
    {Network::MsgTradeBankSetItemOnRequest, "HandleMessageTradeBankResponse"},
    {Network::MsgUpgradeStoneRequest, "MsgUpgradeStoneResponse"},
};
constexpr const char* functionAnswer = "MsgFuncDataOperatorResponse"; // value 2 is the function

// Stays in the list until all awaited outcomes have come or something ends it early. isPending is
// what blocks another send. Once isSettled is true, the entry remains only to catch its other
// outcomes.
struct Sent {
    Message request;
    Outcomes awaited;
    bool isPending = true, isSettled = false, enters = false;
    double silence = 0; // seconds without an answer
};

Run<std::vector<Sent>> sent{Until::RoleReleased}; // oldest first
Run<double> countedUntil; // their silence, by the phone's clock; 0 before the first request
Run<bool> isDisconnected;
// Points into the innermost living RequestTracking, or is null if its event or message answers no
// request.
const Message* answering = nullptr;

struct TouchRecord {
    int number = 0;
    std::vector<Message> answered; // while the finger was down
    bool ignoresRepetition = false;
};
Run<TouchRecord> lastTouch;

// Starts a new record when the stage's touch number has changed, so what was answered or ignored
// in touch 7 doesn't count in touch 8.
TouchRecord& currentTouch() {
    const int number = Stage::current().touchNumber();
    if (lastTouch->number != number) *lastTouch = {.number = number};
    return *lastTouch;
}

// The finger may still be down although the touched row is gone. So this can't ask the stage, and also
// records what is answered between two touches.
void recordForTouch(const Message& request) {
    std::vector<Message>& answered = currentTouch().answered;
    if (!std::ranges::count(answered, request)) answered.push_back(request);
}

// Once the first tap's request has been answered, isPending() no longer stops a second one. This
// does, if ignoreRepeatedTap() was called or the stage reports a changed row, and a request of
// this kind was answered under the same touch number.
bool isRepeatedTap(const RequestKind& kind) {
    const bool ignoresRepetition = currentTouch().ignoresRepetition || Stage::current().hasChangedRow();
    return ignoresRepetition && Stage::current().isHandlingTouch() &&
           std::ranges::any_of(currentTouch().answered,
                               [&kind](const Message& request) { return kind.covers(request); });
}

std::optional<Outcome> answerTo(const Message& request) {
    const auto field = [&request](int index) { return request.fields.at(index).value.num(); };
    if (request.id == Network::MsgFuncDataOperatorRequest)
        return Outcome::event("msg_finish", functionAnswer, field(0));
    const auto row = std::ranges::find(answerSources, request.id, &AnswerSource::request);
    if (row == std::end(answerSources)) return {};
    if (row->named < 0) return Outcome::event(row->event, row->source);
    // Captures the field's value and not the request, which may be gone when the event comes. For
    // MsgPlayerUseSkillonEntityRequest, named is 1, so value 2 must repeat the request's second
    // field or be 0.
    const auto isNamed = [row, target = field(row->named)](const Event& event) {
        const std::int64_t told = event.value(2).num(); // may be 0 in a refusal
        return event.is(row->event, row->source) && (told == target || told == 0);
    };
    return Outcome{.isEvent = isNamed};
}

// Replaces Outcome::answer() with the event that answers this request. That event is awaited even if it
// settles nothing, because later answers would otherwise be matched to the wrong requests.
Outcomes awaitedFor(const Message& request, Outcomes outcomes) {
    // True if the caller gave no outcomes or asked for Outcome::answer(), which is removed here.
    // Otherwise a successful answer leaves the request pending, but a refusal still ends it,
    // because hasResult is set below.
    const bool settles =
        outcomes.empty() || std::erase_if(outcomes, [](const Outcome& one) { return one.isAnswer; });
    if (std::optional answer = answerTo(request)) {
        answer->hasResult = true;
        answer->settles = settles;
        outcomes.push_back(std::move(*answer));
    }
    return outcomes;
}

// Takes each entry out before reporting it and then searches from the start, so the list may
// change during a report. Settled requests and queries go without a report.
void giveUpSilent() {
    for (;;) {
        const auto silent =
            std::ranges::find_if(*sent, [](const Sent& one) { return one.silence >= answerTimeout; });
        if (silent == sent->end()) return;
        const Sent ended = std::move(*silent);
        sent->erase(silent);
        if (ended.isPending) vlscene::reportNoAnswer(ended.request);
    }
}

// Reads the phone's clock, because the stage's time stands still while the player is in another app. After
// such a pause, each request has one more second, since its answer may be waiting to be read. The server's
// clock wouldn't do: it is corrected while the game is running.
void countSilence() {
    const double now = Clock::device();
    const double passed = std::max(now - std::exchange(*countedUntil, now), 0.0); // it may have been set back
    const double longest = passed > 1 ? answerTimeout - 1 : answerTimeout;
    // A request that was silent for 4 seconds before a pause of 60 gets min(64, 9) = 9 and so has
    // one second left. Without a pause the limit is 10, the value that giveUpSilent() looks for.
    for (Sent& one : *sent) one.silence = std::min(one.silence + passed, longest);
}

void record(Sent one) {
    // countSilence() below moves countedUntil off 0, so later requests don't start this job again.
    if (*countedUntil == 0)
        Stage::current().root().every(0, [] {
            countSilence();
            giveUpSilent();
        });
    countSilence(); // what has passed until now doesn't count for this one
    sent->push_back(std::move(one));
}

// The answers to all that was sent before the connection was lost will never arrive. A player whose taps did
// nothing would otherwise wait for them, and later answers would be matched to these requests.
void followConnection(const Event& event) {
    if (event.name != "net_change") return;
    // A nonzero value 1 means that the connection is lost. Only the change back to 0 empties the
    // list. That happens before the reports, so requests that are sent during them are kept.
    const bool wasLost = std::exchange(*isDisconnected, event.value(1).num() != 0);
    if (!wasLost || *isDisconnected) return;
    for (const Sent& lost : std::exchange(*sent, {}))
        if (lost.isPending) vlscene::reportNoAnswer(lost.request);
}

// Matches an event or message to the oldest request that awaits it. A failure ends that request. It is never
// matched to a request that has already succeeded and only awaits its other outcomes.
std::optional<Message> settle(const std::function<bool(const Outcome&)>& isOutcome, bool failed) {
    for (auto one = sent->begin(); one != sent->end(); ++one) {
        const auto come = std::ranges::find_if(one->awaited, isOutcome);
        if (come == one->awaited.end()) continue;
        const bool isRefused = failed && come->hasResult;
        // This request has already succeeded, so the refusal must belong to a later one and the
        // search goes on.
        if (isRefused && one->isSettled) continue;
        if (isRefused || come->settles) {
            one->isPending = false;
            one->isSettled = true;
        }
        one->awaited.erase(come);
        // Copied, because the entry may be erased before the return.
        const Message request = one->request;
        recordForTouch(request);
        // A refusal also drops the outcomes that are still awaited. After a success, the entry
        // stays until the last of them has come.
        if (isRefused || one->awaited.empty()) sent->erase(one);
        return request;
    }
    return {};
}

std::optional<Message> settledBy(const Event& event) {
    if (sent->empty()) return {};
    // Outcome::message() sets no isEvent, so it is tested before the call. A value 1 other than
    // success counts as a refusal only for outcomes with hasResult, since in other events it may
    // not be a result.
    return settle([&event](const Outcome& one) { return one.isEvent && one.isEvent(event); },
                  event.value(1).num() != Error::Success);
}

std::optional<Message> settledBy(std::uint32_t message) {
    return settle([message](const Outcome& one) { return one.messageId == message; }, false);
}

} // namespace

// The function goes before the given values, because it is field 0 of the request. Function 12
// with {5} becomes {12, 5} and covers each request of function 12 whose x is 5.
RequestKind::RequestKind(int function, const Values& first)
    : RequestKind(Network::MsgFuncDataOperatorRequest, first) {
    kinds[0].values.insert(kinds[0].values.begin(), Value(function));
}

RequestKind::RequestKind(Network::Id message, const Values& first)
    : kinds{{message, {first.begin(), first.end()}}} {}

RequestKind::RequestKind(const Message& same) : kinds{{same.id, {}}} {
    for (const Message::Field& field : same.fields) kinds[0].values.emplace_back(field.value);
}

// Compares only the beginning of the request, and an empty optional fits any value. {7, empty, 3}
// covers 7, 1, 3, 9 but not 7, 1, 4, 9. A kind without values covers every request with its
// message id.
bool RequestKind::covers(const Message& request) const {
    return std::ranges::any_of(kinds, [&request](const Beginning& kind) {
        // std::equal takes its length from the kind, so a request with fewer fields must be ruled
        // out first.
        if (kind.message != request.id || kind.values.size() > request.fields.size()) return false;
        return std::equal(kind.values.begin(), kind.values.end(), request.fields.begin(),
                          [](const std::optional<Value>& wanted, const Message::Field& field) {
                              return !wanted || *wanted == field.value;
                          });
    });
}

RequestKind operator|(RequestKind one, const RequestKind& other) {
    one.kinds.insert(one.kinds.end(), other.kinds.begin(), other.kinds.end());
    return one;
}

Outcome Outcome::answer() { return {.isAnswer = true}; }

Outcome Outcome::event(std::string name, std::string source, std::optional<std::int64_t> value2) {
    // Has to be worked out before the lambda moves the name away. For these two events, value 1 is
    // taken as a result that can refuse the request.
    const bool hasResult = name == "msg_finish" || name == "ui_notify";
    return {.isEvent =
                [name = std::move(name), source = std::move(source), value2](const Event& event) {
                    return event.is(name, source) && (!value2 || event.value(2).num() == *value2);
                },
            .hasResult = hasResult};
}

Outcome Outcome::message(Network::Id message) { return {.messageId = message}; }

Outcome Outcome::counter(int eventId) {
    return event("msg_change", "HandleMessageSyncPlayerEventDataNotify", eventId);
}

// The function isn't read from the event: getcurFuncId() is asked at the moment when the event is
// matched.
Outcome Outcome::notification(int function) {
    return {[function](const Event& event) {
        return event.is("msg_change", "HandleMessageFuncDataNotify") &&
               CommonFunc::getcurFuncId() == function;
    }};
}

void sendRequest(const Message& request) { sendRequest(request, {}); }

void sendRequest(const Message& request, Outcomes outcomes) {
    record({.request = request, .awaited = awaitedFor(request, std::move(outcomes))});
    Networks::SendMessage(request);
}

// The kind may be wider than the request. One that gives just a function blocks this request while
// any other of that function is pending, whatever its numbers. False means that nothing was sent.
bool sendUnlessPending(const RequestKind& kind, const Message& request, Outcomes outcomes) {
    if (isPending(kind) || isRepeatedTap(kind)) return false;
    sendRequest(request, std::move(outcomes));
    return true;
}

// Only a request with the same fields blocks this one: function 12 with x 1 doesn't hold up
// function 12 with x 2.
bool sendOnce(const Message& request, Outcomes outcomes) {
    return sendUnlessPending(RequestKind(request), request, std::move(outcomes));
}

bool sendOnce(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    return sendOnce(functionRequest(function, x, y, z));
}

void ignoreRepeatedTap() { currentTouch().ignoresRepetition = true; }

// One pending entry blocks every other, whatever its request. The outcomes lack Outcome::answer(),
// so a successful answer alone doesn't end the entering, while a refusal, the timeout or a
// restored connection does.
bool sendEntry(const Message& request) {
    if (isEntering()) return false;
    const Outcomes arrival = {Outcome::event("msg_change", "HandleMessageMapSelfEnterNotify")};
    record({.request = request, .awaited = awaitedFor(request, arrival), .enters = true});
    Networks::SendMessage(request);
    return true;
}

bool isEntering() {
    return std::ranges::any_of(*sent, [](const Sent& one) { return one.enters && one.isPending; });
}

// Never pending, so it blocks nothing. It is recorded so that its answer isn't matched to another
// request and answeredRequest() can return it.
void sendQuery(const Message& request) {
    record({.request = request, .awaited = awaitedFor(request, {}), .isPending = false});
    Networks::SendMessage(request);
}

void sendQuery(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    sendQuery(functionRequest(function, x, y, z));
}

std::size_t countPending(const RequestKind& kind) {
    return std::ranges::count_if(
        *sent, [&kind](const Sent& one) { return one.isPending && kind.covers(one.request); });
}

const Message* answeredRequest() { return answering; }

// Trackings nest when a listener raises another event. One that answers nothing sets null, so the
// outer request isn't taken for its own; the destructor brings the outer one back.
RequestTracking::RequestTracking(const Event& event) : answered(settledBy(event)), outer(answering) {
    answering = answered ? &*answered : nullptr;
    followConnection(event);
}

RequestTracking::RequestTracking(std::uint32_t message) : answered(settledBy(message)), outer(answering) {
    answering = answered ? &*answered : nullptr;
}

RequestTracking::~RequestTracking() { answering = outer; }

// The caller must know that the event is a refusal, because its result isn't checked here.
void refuseUnanswerable(const Event& event) {
    // A refusal during a tap comes from the client itself, so it says nothing about the requests that were
    // sent.
    if (Stage::current().isHandlingTouch()) return;
    const bool isAnswer = answering || event.source == functionAnswer ||
                          std::ranges::any_of(answerSources, [&event](const AnswerSource& row) {
                              return event.source == row.source;
                          });
    if (isAnswer) return;
    // Nothing tells which of these requests was refused, so all without a known answer are
    // dropped, and without a report. They can then be sent again at once.
    std::erase_if(*sent, [](const Sent& one) { return !answerTo(one.request); });
}
