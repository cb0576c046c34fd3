#pragma once

#include "value/value.h"

#include <array>
#include <initializer_list>

// One event as its listeners see it: a copy of the event's record, taken when its delivery began.
struct Event {
    std::string name, source, target;
    std::array<Value, 5> values;

    const Value& value(std::size_t index) const; // 1 to 5; any other index gives nothing
    bool is(std::string_view event, std::string_view from) const { return name == event && source == from; }
};

// Raises an event and returns when all listeners have handled it. A value that is left out keeps what the
// last event of that name set, so pass every value that a listener reads.
void g_dispatcherEvent(const std::string& name, const Value& source = {}, const Value& target = {},
                       std::initializer_list<Value> values = {});
// The same, but sets the other values to 0, so that nothing is left over from the last event of that name.
void raiseWithZeros(const std::string& event, std::string_view source, std::string_view target = "",
                    const Value& value1 = 0);

// The core holds a Delivery while it acts on an event and passes it to the layer. Listeners, and the screens
// that they open, read its copy of the record, so another event raised meanwhile changes nothing for them.
class Delivery {
public:
    explicit Delivery(const std::string& name);
    Delivery(const Delivery&) = delete;
    ~Delivery();

    const Event event;

private:
    const Event* const outer;
};
const Event& currentEvent(); // the event of the innermost delivery; its name is "" if there is none

// Read the store's record of the last event of that name.
Event eventRecord(const std::string& name);
std::string sourceOfEvent(const std::string& name);
std::string targetOfEvent(const std::string& name);
Value dataOfEvent(const std::string& name, std::size_t index);

// Opens a screen through the router, as the core does. Always sets all values, because one left over from an
// earlier "ui_open" could open the screen on the wrong page.
void openScreen(std::string_view screen, const Value& value2 = 0, const Value& value3 = 0,
                const Value& value4 = 0, const Value& value5 = 0, std::string_view source = "");

void closeScreen(std::string_view screen); // "ui_close"

void uiMessage(std::string_view source); // "ui_msg"
void uiChange(std::string_view source);  // "ui_change", without values
// "msg_change". Always sets all values: a value 1 left over from the last one would show its toast again.
void msgChange(std::string_view source, const Value& value1 = 0, const Value& value2 = 0,
               const Value& value3 = 0, const Value& value4 = 0, const Value& value5 = 0);
// "ui_notify": shows the toast of a result code.
void uiNotify(std::string_view source, std::string_view target, const Value& value);
