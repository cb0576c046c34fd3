#include "value/value.h"

#include <charconv>
#include <cmath>

namespace {

template <class Number> bool parse(std::string_view text, Number& number) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

std::int64_t whole(double number) {
    constexpr double beyond = 9223372036854775808.0; // the first one that no longer fits
    if (std::isnan(number)) return 0;
    if (number >= beyond) return INT64_MAX;
    return number < -beyond ? INT64_MIN : static_cast<std::int64_t>(std::floor(number));
}

} // namespace

Value::Value(const Key& key) {
    if (key.isText())
        data = key.text();
    else
        data = key.number();
}

Value Value::table() {
    Value value;
    value.data = std::make_shared<Table>();
    return value;
}

std::int64_t Value::num() const {
    if (const auto* number = std::get_if<std::int64_t>(&data)) return *number;
    if (const auto* text = std::get_if<std::string>(&data))
        if (std::int64_t number = 0; parse(*text, number)) return number;
    return isText() || isReal() ? whole(real()) : 0;
}

double Value::real() const {
    if (const auto* number = std::get_if<double>(&data)) return *number;
    if (const auto* text = std::get_if<std::string>(&data)) {
        double number = 0;
        return parse(*text, number) ? number : 0;
    }
    return static_cast<double>(num());
}

std::string Value::text() const {
    if (const auto* text = std::get_if<std::string>(&data)) return *text;
    if (const auto* whole = std::get_if<std::int64_t>(&data)) return std::to_string(*whole);
    if (const auto* number = std::get_if<double>(&data)) {
        char buffer[32];
        return {buffer, std::to_chars(buffer, buffer + sizeof buffer, *number).ptr};
    }
    return "";
}

Value Value::operator[](const Key& key) const {
    if (!isTable()) return {};
    const Table& table = *std::get<5>(data);
    const auto found = table.find(key);
    return found == table.end() ? Value() : found->second;
}

void Value::set(const Key& key, const Value& value) {
    if (!isTable()) return;
    Table& table = *std::get<5>(data);
    if (value.isNothing())
        table.erase(key);
    else
        table[key] = value;
}

Value Value::copy() const {
    if (!isTable()) return *this;
    Value fresh = table();
    for (const Key& key : keys()) fresh.set(key, (*this)[key].copy());
    return fresh;
}

std::size_t Value::size() const { return isTable() ? std::get<5>(data)->size() : 0; }

std::size_t Value::length() const {
    std::size_t count = 0;
    while (!(*this)[count + 1].isNothing()) ++count;
    return count;
}

std::vector<Key> Value::keys() const {
    std::vector<Key> keys;
    if (isTable())
        for (const auto& entry : *std::get<5>(data)) keys.push_back(entry.first);
    return keys;
}

std::vector<Value> Value::list() const {
    std::vector<Value> values(length());
    for (std::size_t i = 0; i < values.size(); ++i) values[i] = (*this)[i + 1];
    return values;
}

bool Value::operator==(const Value& other) const {
    if (isNumber() && other.isNumber() && isReal() != other.isReal()) return real() == other.real();
    return data == other.data;
}
