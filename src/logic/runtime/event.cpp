/*
 * Raises events and carries their details to the listeners through the store. g_dispatcherEvent()
 * writes source, target and values to the "event" table under the event's name, then dispatches
 * that name; eventRecord() reads the same record back into an Event. A Delivery holds such a copy
 * and links itself into a chain, whose innermost event currentEvent() returns. The functions for
 * screens and messages only fix an event's name and fill in its values.
 */
#include "logic/runtime/event.h"

#include "core/dispatcher.h"
#include "logic/runtime/store.h"

#include <iterator>
#include <utility>

namespace {

constexpr const char* valueKeys[] = {"value_1", "value_2", "value_3", "value_4", "value_5"};

// Points into the innermost living Delivery. Each Delivery keeps the previous pointer in outer and
// restores it, so they must end in the reverse order of their creation.
const Event* delivered = nullptr;

} // namespace

const Value& Event::value(std::size_t index) const {
    // Static, because the caller gets a reference that must outlive the call.
    static const Value nothing;
    return index >= 1 && index <= values.size() ? values[index - 1] : nothing;
}

Delivery::Delivery(const std::string& name)
    : event(eventRecord(name)), outer(std::exchange(delivered, &event)) {}

Delivery::~Delivery() { delivered = outer; }

const Event& currentEvent() {
    static const Event none;
    return delivered ? *delivered : none;
}

void g_dispatcherEvent(const std::string& name, const Value& source, const Value& target,
                       std::initializer_list<Value> values) {
    const std::string event = name.empty() ? "event" : name;
    gdvorlen::set_sub_data("event", event, 1, "source", source);
    gdvorlen::set_sub_data("event", event, 1, "target", target);
    std::size_t index = 0;
    // Values after the fifth are ignored. {a, b} writes value_1 and value_2 and doesn't touch the
    // other three keys.
    for (const Value& value : values)
        if (index < std::size(valueKeys))
            gdvorlen::set_sub_data("event", event, 1, valueKeys[index++], value);
    VLEvtDispatcher::dispatcher(event);
}

Event eventRecord(const std::string& name) {
    // Entry 1 is the one that g_dispatcherEvent() writes.
    const Value record = gdvorlen::get_data("event", name)[1];
    Event event{name, record["source"].text(), record["target"].text(), {}};
    for (std::size_t i = 0; i < event.values.size(); ++i) event.values[i] = record[valueKeys[i]];
    return event;
}

std::string sourceOfEvent(const std::string& name) { return eventRecord(name).source; }
std::string targetOfEvent(const std::string& name) { return eventRecord(name).target; }
Value dataOfEvent(const std::string& name, std::size_t index) { return eventRecord(name).value(index); }

void raiseWithZeros(const std::string& event, std::string_view source, std::string_view target,
                    const Value& value1) {
    g_dispatcherEvent(event, source, target, {value1, 0, 0, 0, 0});
}

void openScreen(std::string_view screen, const Value& value2, const Value& value3, const Value& value4,
                const Value& value5, std::string_view source) {
    g_dispatcherEvent("ui_open", source, "GameUI", {screen, value2, value3, value4, value5});
}

void closeScreen(std::string_view screen) {
    g_dispatcherEvent("ui_close", "", "GameUI", {screen, 0, 0, 0, 0});
}

void uiMessage(std::string_view source) { g_dispatcherEvent("ui_msg", source, "", {""}); }

void uiChange(std::string_view source) { g_dispatcherEvent("ui_change", source, "", {0, 0, 0, 0, 0}); }

void msgChange(std::string_view source, const Value& value1, const Value& value2, const Value& value3,
               const Value& value4, const Value& value5) {
    g_dispatcherEvent("msg_change", source, "", {value1, value2, value3, value4, value5});
}

void uiNotify(std::string_view source, std::string_view target, const Value& value) {
    // The zeros clear the details that came with the last code.
    g_dispatcherEvent("ui_notify", source, target, {value, 0, 0, 0, 0});
}
