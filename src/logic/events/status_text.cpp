#include "logic/events/status_text.h"

#include "logic/runtime/event.h"
#include "logic/runtime/store.h"

namespace StatusText {
namespace {

void raise(std::initializer_list<Value> values) {
    gdvorlen::clear_sub_all("event", event); // otherwise values of the previous step would remain
    g_dispatcherEvent(event, source, "", values);
}

} // namespace

void send(const Block& block, TimeLabel time) {
    raise({start});
    for (const Segment& each : block) raise({add, each.text, each.size, each.ink, each.state});
    raise({stop, time, 0, -1});
}

} // namespace StatusText
