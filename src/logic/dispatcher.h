#pragma once

#include <string>

namespace gdvorlen {
// The core's entry for every event. Passes it to the rules that listen, and then to the open screens.
void dispatcher_event(const std::string& event);
} // namespace gdvorlen
