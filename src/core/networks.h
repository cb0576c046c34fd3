#pragma once

#include "value/value.h"

#include <iosfwd>
#include <stdexcept>

// A request, built field by field: `Message(Network::MsgReviveEntityRequest).int32(role).int16(2)`.
class Message {
public:
    enum class Width : std::uint8_t { Int8, Int16, Int32, Int64, String };
    struct Field {
        Width width;
        Value value;
        bool operator==(const Field&) const = default;
    };

    explicit Message(std::uint32_t messageId) : id(messageId) {}
    Message& int8(std::int64_t value) { return add(Width::Int8, value); }
    Message& int16(std::int64_t value) { return add(Width::Int16, value); }
    Message& int32(std::int64_t value) { return add(Width::Int32, value); }
    Message& int64(std::int64_t value) { return add(Width::Int64, value); }
    Message& string(std::string_view utf8) { return add(Width::String, utf8); }
    bool operator==(const Message&) const = default;

    std::uint32_t id;
    std::vector<Field> fields;

private:
    Message& add(Width width, const Value& value);
};

std::ostream& operator<<(std::ostream& out, const Message& message);

namespace Networks {
void SendMessage(const Message& message);

// Readers of the message that is being handled. The core doesn't know the width of its fields: each read must
// use the right one.
void BeginRead(); // returns to the first field
std::int64_t Pop_int16();
std::int64_t Pop_int32();
std::int64_t Pop_int64();
std::string Pop_string();

// Thrown by a read past the end. It ends the handler, so a wrong count in the message can't keep a loop
// running.
struct PastEnd : std::runtime_error {
    PastEnd() : std::runtime_error("read past the end of the message") {}
};
} // namespace Networks

// Reads the fields of the message that is being handled. Read them in order, each with its own width.
class MessageReader {
public:
    MessageReader() { Networks::BeginRead(); }
    std::int64_t int16() { return Networks::Pop_int16(); }
    std::int64_t int32() { return Networks::Pop_int32(); }
    std::int64_t int64() { return Networks::Pop_int64(); }
    std::string string() { return Networks::Pop_string(); }
};
