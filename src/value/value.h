#pragma once

#include <compare>
#include <concepts>
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

class Key;
struct TableBody;

// What the store, the events and the static tables hold: nothing, true or false, a whole number, a real
// number, a text, or a table that all its holders share. A table lives as long as anything holds it; one that
// holds itself, also through others, lives for ever.
class Value {
public:
    Value() = default;
    Value(bool flag) : type(Type::Bool), data{.whole = flag} {}
    template <std::integral T> Value(T number)
        : type(Type::Whole), data{.whole = static_cast<std::int64_t>(number)} {}
    template <class T>
    requires std::is_enum_v<T> Value(T member) : Value(static_cast<std::int64_t>(member)) {}
    Value(double number) : type(Type::Real), data{.real = number} {}
    Value(const char* text) : Value(std::string_view(text)) {}
    Value(const std::string& text) : Value(std::string_view(text)) {}
    Value(std::string_view text);
    Value(const Key& key);
    Value(const void*) = delete; // a pointer is no flag
    static Value table();

    Value(const Value& other) : type(other.type), data(other.data) {
        if (isShared()) ++data.shared->holders;
    }
    Value(Value&& other) noexcept : type(std::exchange(other.type, Type::Nothing)), data(other.data) {}
    Value& operator=(Value other) noexcept {
        std::swap(type, other.type);
        std::swap(data, other.data);
        return *this;
    }
    ~Value() {
        if (isShared() && --data.shared->holders == 0) destroy();
    }

    bool isNothing() const { return type == Type::Nothing; }
    bool isBool() const { return type == Type::Bool; }
    bool isNumber() const { return type == Type::Whole || type == Type::Real; }
    bool isReal() const { return type == Type::Real; }
    bool isText() const { return type == Type::Text; }
    bool isText(std::string_view text) const { return isText() && view() == text; }
    bool isTable() const { return type == Type::Table; }

    // Only nothing and false are false: 0 and "" are ordinary values.
    explicit operator bool() const { return !isNothing() && !(isBool() && !data.whole); }

    std::int64_t num() const; // 0 when there is none; a text that is a number counts as that number
    double real() const;
    std::string text() const; // "" when there is none; a number is written in full

    // Reading a missing step, or a step into something that is no table, gives nothing.
    Value operator[](const Key& key) const { return at(key); }
    const Value& at(const Key& key) const; // for a moment: until the table changes
    // Writing: nothing removes the key. Does nothing on a value that is no table.
    void set(const Key& key, Value value);

    // A table of its own, with copies of the tables within. Not for one that holds itself.
    Value copy() const;

    std::size_t size() const;        // all keys
    std::size_t length() const;      // positions filled without a gap from 1
    std::vector<Key> keys() const;   // in key order
    std::vector<Value> list() const; // the values at 1 to length()

    // 1 and 1.0 are equal; tables are equal only to themselves.
    bool operator==(const Value& other) const;

    TableBody& body() const; // of a table; only this folder sees inside

private:
    friend class Key;
    friend struct TableBody;

    enum class Type : std::uint8_t { Nothing, Bool, Whole, Real, Text, Table };

    // The count of holders is a plain one: values belong to the game's thread.
    struct Shared {
        std::uint32_t holders = 1;
    };
    struct TextBody;
    union Data {
        std::int64_t whole;
        double real;
        Shared* shared;
    };

    bool isShared() const { return type >= Type::Text; }
    std::string_view view() const; // of a text
    void destroy();

    Type type = Type::Nothing;
    Data data{.whole = 0};
};

// A whole number or a text. 1 and "1" are different keys.
class Key {
public:
    template <std::integral T> Key(T number)
        : head(static_cast<std::uint64_t>(number)), tail(1), // no empty text has such a tail
          hash(static_cast<std::uint32_t>(head ^ head >> 16 ^ head >> 32)) {}
    template <class T>
    requires std::is_enum_v<T> Key(T member) : Key(static_cast<std::int64_t>(member)) {}
    // A literal is read where it stands, and the compiler works out its hash.
    template <std::size_t size> Key(const char (&literal)[size]) : Key(lasting(literal)) {}
    template <std::size_t size> Key(char (&buffer)[size]) = delete;
    template <std::same_as<const char*> T> Key(const T& text) : Key(std::string_view(text)) {}
    Key(const std::string& text) : Key(std::string_view(text)) {}
    Key(std::string_view text) : Key(Value(text)) {}

    // For a text that outlives the key: it isn't copied.
    static Key lasting(std::string_view text) { return {text.data() ? text : "", {}}; }

    bool isText() const { return chars; }
    std::int64_t number() const { return isText() ? 0 : static_cast<std::int64_t>(head); }
    std::string text() const { return isText() ? std::string(view()) : std::to_string(number()); }
    std::string_view view() const { return {chars, size}; } // a text, for as long as the key lives
    bool contains(char c) const { return view().find(c) != std::string_view::npos; } // a text, and in it

    bool operator==(const Key& other) const {
        if (head != other.head || tail != other.tail || size != other.size) return false;
        return size <= 16 || view() == other.view();
    }
    // Numbers come first, ascending, then texts by their bytes.
    std::strong_ordering operator<=>(const Key& other) const {
        if (isText() != other.isText()) return isText() <=> other.isText();
        return isText() ? view() <=> other.view() : number() <=> other.number();
    }

private:
    friend class Value;
    friend class Keys;

    explicit Key(Value text) : Key(text.view(), text) {}
    Key(std::string_view text, Value holder);

    Value owner; // keeps the text
    const char* chars = nullptr;
    std::uint64_t head = 0; // the number, or the first eight bytes
    std::uint64_t tail = 0; // the last eight, which may overlap: up to 16 bytes, these two are the text
    std::uint32_t size = 0;
    std::uint32_t hash = 0;
};

inline Key::Key(std::string_view text, Value holder)
    : owner(std::move(holder)), chars(text.data()), size(static_cast<std::uint32_t>(text.size())) {
    constexpr std::uint64_t spread = 0x9E3779B97F4A7C15;
    const auto eight = [&](std::size_t at) {
        std::uint64_t word = 0;
        std::memcpy(&word, chars + at, 8);
        return word;
    };
    const auto four = [&](std::size_t at) {
        std::uint32_t word = 0;
        std::memcpy(&word, chars + at, 4);
        return word;
    };
    const auto one = [&](std::size_t at) { return std::uint64_t{static_cast<unsigned char>(chars[at])}; };

    if (size >= 8) {
        head = eight(0);
        tail = eight(size - 8);
        for (std::size_t at = 8; at + 8 < size; at += 8) head = head * spread ^ eight(at);
    } else if (size >= 4) {
        head = four(0);
        tail = four(size - 4);
    } else if (size > 0) {
        head = one(0) << 8 | one(size / 2);
        tail = one(size - 1);
    }
    const std::uint64_t mixed = (head * spread ^ tail) * spread;
    hash = static_cast<std::uint32_t>((mixed ^ mixed >> 32) * spread >> 32);
}
