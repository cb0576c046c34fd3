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

// Reads the fields of a received message in their order. A read past the end ends the handler that reads.
class MessageReader {
public:
    struct PastEnd : std::runtime_error {
        using std::runtime_error::runtime_error;
    };

    explicit MessageReader(const Message& received) : message(received) {}
    std::int64_t int16() { return next().num(); }
    std::int64_t int32() { return next().num(); }
    std::int64_t int64() { return next().num(); }
    std::string string() { return next().text(); }

private:
    const Value& next();

    const Message& message;
    std::size_t read = 0;
};

namespace Networks {
void SendMessage(const Message& message);
MessageReader BeginRead(); // the message that is being handled, from its first field
} // namespace Networks
