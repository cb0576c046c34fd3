#include "screens/parts/held_request.h"

#include "core/enums.h"
#include "screens/parts/news.h"

#include <algorithm>

namespace {
constexpr double patience = 10;
}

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
    timer = owner->after(patience, [this] {
        release();
        silent();
    });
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
    const auto isIt = [&event](const Reply& reply) { return reply.isEvent && reply.isEvent(event); };
    if (std::ranges::any_of(awaited, isIt)) release();
}

void HeldRequest::overhear(std::uint32_t message) {
    if (std::ranges::any_of(awaited, [message](const Reply& reply) { return reply.id == message; }))
        release();
}
