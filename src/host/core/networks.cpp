/*
 * Hands outgoing requests to the host in the same process. Messages reach it as objects, while the
 * other requests are recorded as a line of text with their values.
 */
#include "core/networks.h"
#include "core/common_func.h"
#include "core/dispatcher.h"
#include "host/host.h"
#include "logic/runtime/event.h"

void Networks::SendMessage(const Message& message) { Host::current().receive(message); }

void VLMsgHandler::send(const std::string& message, const std::vector<Value>& values) {
    std::string call = "send " + message;
    for (const Value& value : values) call += " " + value.text();
    Host::current().called(call);
}

void CommonFunc::syncWorldDataRequire(const std::vector<int>& properties) {
    std::string call = "syncWorldDataRequire";
    for (const int property : properties) call += " " + std::to_string(property);
    Host::current().called(call);
    // Without answers the request is only recorded, and no msg_finish follows. Otherwise the event
    // comes 0.15 seconds later, after the caller has finished its own work.
    if (!Host::current().answers) return;
    Host::current().later(0.15, [] {
        g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "", {0, 0, 0, 0, 0});
    });
}
