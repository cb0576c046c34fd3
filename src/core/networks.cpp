/*
 * Collects a request's fields in call order and prints them without their widths: id 0x20005
 * without fields gives "message 2:5 ( )".
 */
#include "core/networks.h"

#include <ostream>

Message& Message::add(Width width, const Value& value) {
    fields.push_back({width, value});
    return *this;
}

std::ostream& operator<<(std::ostream& out, const Message& message) {
    out << "message " << (message.id >> 16) << ":" << (message.id & 0xffff) << " (";
    for (const Message::Field& field : message.fields) out << " " << field.value.text();
    return out << " )";
}
