/*
 * Blocks a request while an earlier one waits for its reply. hold() stores the accepted replies
 * and starts a timer; overheard events and messages are compared with them, and a match or the
 * timer runs release(), which frees the hold. Requests by function also go through sendInTurn(),
 * which records whether each was held, so that overhear() can pair answers with sends.
 * HeldRequest::of() keeps shared holds on the stage, one for each request id.
 */
#include "screens/parts/held_request.h"

#include "core/enums.h"
#include "engine/stage.h"
#include "logic/notices/toast.h"
#include "screens/parts/news.h"
#include "value/run.h"

#include <algorithm>
#include <map>
#include <set>

namespace {

// Stands on the stage for its timer.
struct Keeper final : Node {
    HeldRequest request{*this};
};
Run<std::map<std::int64_t, NodeRef<Keeper>>> keepers;
Run<std::set<std::int64_t>> knownToRole{Until::RoleReleased};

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
    HeldRequest& held = keeper->request;
    // The set lasts as long as the role, so the insert succeeds once for each role and request,
    // and that first use clears what the previous role left behind.
    if (knownToRole->insert(request).second) {
        held.release();
        held.turns = {};
    }
    return held;
}

bool HeldRequest::send(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    if (!hold({Reply::function(function)})) return false;
    sendInTurn(Turn::Held, function, x, y, z);
    return true;
}

bool HeldRequest::send(const Message& message, std::vector<Reply> replies) {
    if (!hold(std::move(replies))) return false;
    sendRequest(message);
    return true;
}

bool HeldRequest::hold(std::vector<Reply> replies) {
    if (isHeld()) return false;
    if (!owner) return true; // a screen that has just closed takes no second tap
    awaited = std::move(replies);
    timer = owner->after(requestPatience, [this] {
        // Frees the hold first, so that `silent` may send again.
        release();
        silent();
    });
    return true;
}

void HeldRequest::sendUnheld(int function, std::int64_t x, std::int64_t y) {
    sendInTurn(Turn::Unheld, function, x, y, 0);
}

void HeldRequest::sendInTurn(Turn turn, int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    // The record covers one function only; sending a different one drops it, since turns of two
    // functions can't be told apart.
    if (std::exchange(lastFunction, function) != function) turns = {};
    turns.add(turn);
    g_send_func_msg(function, x, y, z);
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
    // If an unheld send came before a held one, the first answer uses up the unheld turn and stops
    // here, and the second frees the hold.
    if (Reply::function(lastFunction).isEvent(event) && turns.answered() == Turn::Unheld) return;
    // Replies made from a message id have no `isEvent`, and calling an empty std::function would
    // throw.
    const auto isIt = [&event](const Reply& reply) { return reply.isEvent && reply.isEvent(event); };
    if (std::ranges::any_of(awaited, isIt)) release();
}

void HeldRequest::overhear(std::uint32_t message) {
    if (std::ranges::any_of(awaited, [message](const Reply& reply) { return reply.id == message; }))
        release();
}
