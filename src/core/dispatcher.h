#pragma once

#include "value/value.h"

namespace VLEvtDispatcher {
// Raises an event. Before this returns, the core has handled it, if it is meant for the core, and has passed
// it to the layer. The core holds a Delivery during all of that time, also for the events that it raises
// itself.
void dispatcher(const std::string& event);
} // namespace VLEvtDispatcher

namespace VLMsgHandler {
// Sends a request by its name. The answer arrives as events.
void send(const std::string& message, const std::vector<Value>& values);
} // namespace VLMsgHandler
