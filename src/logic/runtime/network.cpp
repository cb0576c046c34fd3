/*
 * Passes received messages to the screens registered for them, and builds and sends some of the
 * requests. handleMessage() turns category and number into one id, has it matched to a sent
 * request, tells the observers and then calls the handlers. Screens enter and leave the shared
 * handler list through addHandler() and removeHandler(), even while a message is being delivered.
 */
#include "logic/runtime/network.h"

#include "core/dispatcher.h"
#include "core/log.h"
#include "engine/stage.h"
#include "logic/runtime/event_observer.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/startup.h"
#include "value/run.h"

#include <algorithm>

namespace {

const StartupStep loaded1("script/network_factory"), loaded2("script/network");

struct Handler {
    Screen* screen;
    std::uint32_t message;
    bool operator==(const Handler&) const = default;
};

Run<std::vector<Handler>> handlers;

// Compares the screen's pointer without following it, so it may be asked about a screen that no
// longer exists.
bool isRegistered(const Handler& handler) {
    return std::find(handlers->begin(), handlers->end(), handler) != handlers->end();
}

// Catches the failure of one handler, so that the handlers after it still get the message.
void call(const Handler& handler) {
    try {
        handler.screen->receive(handler.message);
    } catch (const std::exception& failure) {
        Log::error(handler.screen->info().file + " could not read message " +
                   std::to_string(handler.message) + ": " + failure.what());
    }
}

} // namespace

void Network::addHandler(Screen& screen, std::uint32_t message) {
    const Handler handler{&screen, message};
    if (!isRegistered(handler)) handlers->push_back(handler);
}

void Network::removeHandler(Screen& screen, std::uint32_t message) {
    std::erase(*handlers, Handler{&screen, message});
}

void Network::handleMessage(int category, int number) {
    const std::uint32_t message = makeId(category, number);
    // Lives until the function returns, so that answeredRequest() holds for the observers and the
    // handlers.
    const RequestTracking requests(message);
    EventObserver::notify(message);
    const std::vector<Handler> called = *handlers; // a copy, because a handler may close screens
    Stage::current().guarded([&] {
        // A handler that an earlier one has removed is skipped. One added meanwhile isn't in the
        // copy and waits for the next message.
        for (const Handler& handler : called)
            if (handler.message == message && isRegistered(handler)) call(handler);
    });
}

// The function must come first, because answerTo() and RequestKind expect it in field 0.
Message functionRequest(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    return Message(Network::MsgFuncDataOperatorRequest).int16(function).int64(x).int64(y).int64(z);
}

void g_send_func_msg(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    sendRequest(functionRequest(function, x, y, z));
}

void g_sendMessage(const std::string& message, const std::vector<Value>& values) {
    VLMsgHandler::send(message, values);
}

Message itemUse(std::int64_t iid, std::int64_t target, int count) {
    return Message(Network::MsgItemOperationRequestUse).int64(iid).int32(target).int16(count);
}

void requestItemUse(std::int64_t iid, std::int64_t target, int count) {
    sendRequest(itemUse(iid, target, count));
}
