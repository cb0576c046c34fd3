#pragma once

#include "value/value.h"

namespace VLEvtDispatcher {
// The core acts on the event when it is addressed to it, and hands it to the layer, before this returns.
// It holds a Delivery for all of that time, as for the events that it raises itself.
void dispatcher(const std::string& event);
std::string getCurrentEvent(); // "" outside any delivery
} // namespace VLEvtDispatcher

namespace VLMsgHandler {
// Sends a request by its name; the answer comes as events.
void send(const std::string& message, const std::vector<Value>& values);
} // namespace VLMsgHandler
