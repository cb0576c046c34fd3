/*
 * Prints a value recursively, with its kind behind it; {a = 5} gives a brace, " a: 5 (number)" and
 * a closing brace on three lines. The indent is also the nesting level.
 */
#include "value/dump.h"

namespace {

constexpr int deepest = 5;

// Tables don't get here, as tostringex handles them first.
const char* kindOf(const Value& value) {
    if (value.isNothing()) return "nothing";
    if (value.isBool()) return "boolean";
    return value.isNumber() ? "number" : "string";
}

std::string plain(const Value& value) {
    if (value.isBool()) return value ? "true" : "false";
    return value.isNothing() ? "nil" : value.text();
}

} // namespace

std::string tostringex(const Value& value, int indent) {
    const std::string prefix(static_cast<std::size_t>(indent), ' ');
    if (!value.isTable()) return prefix + plain(value) + " (" + kindOf(value) + ")";
    // Levels 0 to 5 are written out. The limit also ends the recursion for a table that contains
    // itself.
    if (indent > deepest) return " { ... }";
    // The address shows whether two printed tables are the same one.
    const std::string identity = "(" + std::to_string(reinterpret_cast<std::uintptr_t>(&value.body())) + ")";
    if (value.size() == 0) return prefix + "{ } " + identity;
    std::string text = (indent > 0 ? " " + identity + "\n" : "") + prefix + "{";
    for (const Key& key : value.keys())
        text += "\n " + prefix + key.text() + ":" + tostringex(value[key], indent + 1);
    return text + "\n" + prefix + "}";
}
