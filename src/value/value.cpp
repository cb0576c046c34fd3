#include "value/pool.h"
#include "value/real_number.h"
#include "value/table.h"

#include <algorithm>
#include <bit>
#include <charconv>
#include <cmath>
#include <memory>

namespace {

constinit const Value nothing;

bool parse(std::string_view text, std::int64_t& number) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

std::int64_t whole(double number) {
    constexpr double beyond = 9223372036854775808.0; // the lowest value that doesn't fit
    if (std::isnan(number)) return 0;
    if (number >= beyond) return INT64_MAX;
    return number < -beyond ? INT64_MIN : static_cast<std::int64_t>(std::floor(number));
}

} // namespace

// The bytes follow directly after this object.
struct Value::TextBody : Shared {
    std::uint32_t size;
    char* bytes() { return reinterpret_cast<char*>(this + 1); }
};

Keys::Keys(std::size_t expected)
    : slots(std::bit_ceil(std::max<std::size_t>(expected * 4 / 3 + 1, 4)), none) {
    keys.reserve(expected);
    mask = static_cast<std::uint32_t>(slots.size() - 1);
}

void Keys::add(const Key& key) {
    std::uint32_t slot = key.hash;
    while (slots[slot & mask] != none) slot += stride(key);
    slots[slot & mask] = static_cast<std::uint32_t>(keys.size());
    // The table may outlive the caller's text.
    keys.push_back(key.isText() && key.owner.isNothing() ? Key(key.view()) : key);
}

Value TableBody::make(std::size_t room, std::shared_ptr<Keys> keys, std::uint64_t first) {
    void* place = Pool::take(sizeof(TableBody) + room * sizeof(Value));
    Value table;
    table.data.shared = new (place) TableBody(room, std::move(keys), first);
    table.type = Value::Type::Table;
    return table;
}

TableBody::~TableBody() {
    std::destroy_n(values, size);
    if (values != behind()) ::operator delete(values);
}

void TableBody::add(const Key& key, Value value) {
    if (size == 0 && !keys && !key.isText()) first = static_cast<std::uint64_t>(key.number());
    const bool next = !keys && key == Key(first + size) && filled * 2 >= size;
    if (!next) {
        if (!keys || keys.use_count() > 1 || keys->isFull()) renewKeys();
        keys->add(key);
    }
    push(std::move(value));
}

void TableBody::grow() {
    room = std::max(room * 2, 4u);
    auto* larger = static_cast<Value*>(::operator new(room * sizeof(Value)));
    std::uninitialized_move_n(values, size, larger);
    if (values != behind()) ::operator delete(values);
    values = larger;
}

// Replaces the keys with an own copy that has room for more, and drops those that were removed.
void TableBody::renewKeys() {
    auto fresh = std::make_shared<Keys>(filled * 2 + 2);
    std::uint32_t kept = 0;
    for (std::uint32_t i = 0; i < size; ++i) {
        if (values[i].isNothing()) continue;
        fresh->add(keyAt(i));
        std::swap(values[kept++], values[i]);
    }
    keys = std::move(fresh);
    size = kept;
}

Value::Value(std::string_view text) : type(Type::Text) {
    auto* body = new (Pool::take(sizeof(TextBody) + text.size())) TextBody;
    body->size = static_cast<std::uint32_t>(text.size());
    std::copy(text.begin(), text.end(), body->bytes());
    data.shared = body;
}

Value::Value(const Key& key) : Value(key.owner) {
    if (isNothing()) *this = key.isText() ? Value(key.view()) : Value(key.number());
}

Value Value::table() { return TableBody::make(0); }

// Recursive: each table destroys the tables in it. Tables that were read from text are never deep enough to
// matter.
void Value::destroy() {
    const std::size_t size =
        isTable() ? sizeof(TableBody) + body().places * sizeof(Value) : sizeof(TextBody) + view().size();
    if (isTable()) body().~TableBody();
    Pool::giveBack(data.shared, size);
}

std::string_view Value::view() const {
    auto* body = static_cast<TextBody*>(data.shared);
    return {body->bytes(), body->size};
}

TableBody& Value::body() const { return *static_cast<TableBody*>(data.shared); }

std::int64_t Value::num() const {
    if (isText())
        if (std::int64_t number = 0; parse(view(), number)) return number;
    if (isText() || isReal()) return whole(real());
    return type == Type::Whole ? data.whole : 0;
}

double Value::real() const {
    if (isReal()) return data.real;
    if (isText()) return realIn(view()).value_or(0);
    return static_cast<double>(num());
}

std::string Value::text() const {
    if (isText()) return std::string(view());
    if (type == Type::Whole) return std::to_string(data.whole);
    return isReal() ? plainNumber(data.real) : "";
}

const Value& Value::at(const Key& key) const {
    const Value* found = isTable() ? body().find(key) : nullptr;
    return found ? *found : nothing;
}

void Value::set(const Key& key, Value value) {
    if (!isTable()) return;
    if (Value* place = body().find(key)) {
        body().filled += place->isNothing() - value.isNothing();
        *place = std::move(value);
    } else if (!value.isNothing()) {
        body().add(key, std::move(value));
    }
}

Value Value::copy() const {
    if (!isTable()) return *this;
    Value fresh = TableBody::make(body().size, body().keys, body().first);
    for (std::uint32_t i = 0; i < body().size; ++i) fresh.body().push(body().values[i].copy());
    return fresh;
}

std::size_t Value::size() const { return isTable() ? body().filled : 0; }

std::size_t Value::length() const {
    if (!isTable()) return 0;
    if (!body().keys && body().first == 1 && body().filled == body().size) return body().filled;
    std::size_t count = 0;
    while (!(*this)[count + 1].isNothing()) ++count;
    return count;
}

std::vector<Key> Value::keys() const {
    std::vector<Key> keys;
    if (!isTable()) return keys;
    keys.reserve(size());
    for (std::uint32_t i = 0; i < body().size; ++i)
        if (!body().values[i].isNothing()) keys.push_back(body().keyAt(i));
    if (!std::is_sorted(keys.begin(), keys.end())) std::sort(keys.begin(), keys.end());
    return keys;
}

std::vector<Value> Value::list() const {
    std::vector<Value> values(length());
    for (std::size_t i = 0; i < values.size(); ++i) values[i] = (*this)[i + 1];
    return values;
}

bool Value::operator==(const Value& other) const {
    if (isNumber() && other.isNumber() && type != other.type) return real() == other.real();
    if (type != other.type) return false;
    if (isReal()) return data.real == other.data.real;
    return isText() ? view() == other.view() : data.whole == other.data.whole;
}
