#include "screens/parts/held_request.h"

#include "core/clock.h"
#include "core/enums.h"
#include "engine/stage.h"
#include "logic/notices/toast.h"
#include "screens/parts/news.h"
#include "value/run.h"

#include <algorithm>
#include <map>

namespace {

constexpr double patience = 10;

// Stands on the stage for its timer.
struct Keeper final : Node {
    HeldRequest request{*this};
};
Run<std::map<std::int64_t, NodeRef<Keeper>>> keepers;

} // namespace

Reply Reply::function(int function) {
    return {[function](const Event& event) {
        return event.is("msg_finish", "MsgFuncDataOperatorResponse") && event.value(2).num() == function;
    }};
}

Reply Reply::message(std::uint32_t message) { return {.id = message}; }

Reply Reply::event(std::string name, std::string source) {
    return {[name = std::move(name), source = std::move(source)](const Event& event) {
        return event.is(name, source);
    }};
}

Reply Reply::refusal(std::string source) {
    return {[source = std::move(source)](const Event& event) { return isRefusal(event, source); }};
}

Reply Reply::refusal(int function) {
    return {[answer = Reply::function(function)](const Event& event) {
        return answer.isEvent(event) && !hasSucceeded(event);
    }};
}

Reply Reply::toastedRefusal() { return {isToastedRefusal}; }

Reply Reply::counter(int eventId) {
    return {[eventId](const Event& event) { return isSyncOf(event, eventId); }};
}

HeldRequest& HeldRequest::of(std::int64_t request) {
    NodeRef<Keeper>& keeper = (*keepers)[request];
    if (!keeper) keeper = Stage::current().root().add<Keeper>();
    return keeper->request;
}

bool HeldRequest::send(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    return send(functionRequest(function, x, y, z), {Reply::function(function)});
}

bool HeldRequest::send(const Message& message, std::vector<Reply> replies) {
    if (!hold(std::move(replies))) return false;
    Networks::SendMessage(message);
    return true;
}

bool HeldRequest::hold(std::vector<Reply> replies) {
    if (isHeld()) return false;
    if (!owner) return true; // a screen that has just closed takes no second tap
    awaited = std::move(replies);
    forgetSilentUnheld();
    unheld.ahead = unheld.unanswered;
    timer = owner->after(patience, [this] {
        release();
        silent();
    });
    return true;
}

void HeldRequest::sendUnheld(int function, std::int64_t x, std::int64_t y) {
    forgetSilentUnheld();
    unheld = {function, unheld.unanswered + 1, unheld.ahead, Clock::device()};
    g_send_func_msg(function, x, y);
}

void HeldRequest::forgetSilentUnheld() {
    if (Clock::device() - unheld.lastSent > patience) unheld = {};
}

bool HeldRequest::answersUnheld(const Event& event) {
    const int comeFirst = isHeld() ? unheld.ahead : unheld.unanswered;
    if (comeFirst == 0 || !Reply::function(unheld.function).isEvent(event)) return false;
    unheld.ahead = comeFirst - 1;
    --unheld.unanswered;
    return true;
}

void HeldRequest::onTap(Widget& button, Callback tap) {
    button.onTap([this, tap = std::move(tap)] {
        if (!isHeld()) tap();
    });
}

void HeldRequest::release() {
    if (timer && owner) owner->stop(*timer);
    timer.reset();
    awaited.clear();
}

void HeldRequest::overhear(const Event& event) {
    if (answersUnheld(event) && hasSucceeded(event)) return;
    const auto isIt = [&event](const Reply& reply) { return reply.isEvent && reply.isEvent(event); };
    if (std::ranges::any_of(awaited, isIt)) release();
}

void HeldRequest::overhear(std::uint32_t message) {
    if (std::ranges::any_of(awaited, [message](const Reply& reply) { return reply.id == message; }))
        release();
}
