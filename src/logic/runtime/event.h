#pragma once

#include "value/value.h"

#include <array>
#include <initializer_list>

// One event as its listeners hear it: the record as it stood when the delivery began.
struct Event {
    std::string name, source, target;
    std::array<Value, 5> values;

    const Value& value(std::size_t index) const; // 1 to 5; nothing beyond
    bool is(std::string_view event, std::string_view from) const { return name == event && source == from; }
};

// Raises an event and returns when everybody has heard it. What is left out keeps the value that the last
// event of that name gave it: pass all that a listener reads.
void g_dispatcherEvent(const std::string& name, const Value& source = {}, const Value& target = {},
                       std::initializer_list<Value> values = {});
// The same, with nothing left over from the last event of that name.
void raiseWithZeros(const std::string& event, std::string_view source, std::string_view target = "",
                    const Value& value1 = 0);

// The core holds one while it acts on an event and hands it to the layer. It is the one copy of the record:
// what is raised meanwhile changes nothing for listeners and for the screens that are built.
class Delivery {
public:
    explicit Delivery(const std::string& name);
    Delivery(const Delivery&) = delete;
    ~Delivery();

    const Event event;

private:
    const Event* const outer;
};
const Event& currentEvent(); // of the innermost delivery; its name is "" outside any

namespace gdvorlen {
void dispatcher_event(const std::string& event); // the core's entry for every event
}

// The record of the last event of a name.
Event eventRecord(const std::string& name);
std::string sourceOfEvent(const std::string& name);
std::string targetOfEvent(const std::string& name);
Value dataOfEvent(const std::string& name, std::size_t index);

// Opens a screen through the router, as the core does it. Always writes all its values, so that no screen
// opens on a page that somebody else asked for.
void openScreen(std::string_view screen, const Value& value2 = 0, const Value& value3 = 0,
                const Value& value4 = 0, const Value& value5 = 0, std::string_view source = "");

void closeScreen(std::string_view screen); // "ui_close"

void uiMessage(std::string_view source); // "ui_msg"
void uiChange(std::string_view source);  // "ui_change", without values
// "msg_change", always with all its values: a value 1 left over from the last one would show its toast again.
void msgChange(std::string_view source, const Value& value1 = 0, const Value& value2 = 0,
               const Value& value3 = 0, const Value& value4 = 0, const Value& value5 = 0);
// "ui_notify": a code's toast
void uiNotify(std::string_view source, std::string_view target, const Value& value);
