/*
 * Reads the fields of the message in the host's reading state, one after another. Each Pop
 * function takes the next field through pop() and converts its value, so the calls must follow the
 * order of the fields in the message. BeginRead() returns to the first field.
 */
#include "core/log.h"
#include "core/networks.h"
#include "host/host.h"

namespace {

// Reports a read with the wrong width, which would garble all further fields of a real message.
const Value& pop(Message::Width width) {
    auto& [message, next] = Host::current().reading;
    if (!message || next >= message->fields.size()) throw Networks::PastEnd();
    const Message::Field& field = message->fields[next++];
    // A wrong width is only logged: the value is still returned and the position has moved on.
    // Since next is already raised, the log counts fields from 1. A message id of 196613 appears
    // as 3:5.
    if (field.width != width)
        Log::error("field " + std::to_string(next) + " of message " + std::to_string(message->id >> 16) +
                   ":" + std::to_string(message->id & 0xffff) + " is read with the wrong width");
    return field.value;
}

} // namespace

void Networks::BeginRead() { Host::current().reading.next = 0; }
std::int64_t Networks::Pop_int16() { return pop(Message::Width::Int16).num(); }
std::int64_t Networks::Pop_int32() { return pop(Message::Width::Int32).num(); }
std::int64_t Networks::Pop_int64() { return pop(Message::Width::Int64).num(); }
std::string Networks::Pop_string() { return pop(Message::Width::String).text(); }
