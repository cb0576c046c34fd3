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

// A value in the store, the events or the static tables: nothing, a bool, a whole number, a real number, a
// text or a table. Copies of a table share it, and it lives as long as any of them. A table that contains
// itself, even indirectly, is never freed.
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
    Value(const void*) = delete; // prevents implicit conversion from a pointer to bool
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

    // Only nothing and false convert to false; 0 and "" convert to true.
    explicit operator bool() const { return !isNothing() && !(isBool() && !data.whole); }

    std::int64_t num() const; // 0 when it isn't a number; a text such as "12" counts as its number
    double real() const;
    std::string text() const; // "" when it is neither text nor number; numbers are written in full

    // Reading a missing key, or reading from something that isn't a table, returns nothing.
    Value operator[](const Key& key) const { return at(key); }
    const Value& at(const Key& key) const; // valid only until the table changes
    // Setting a key to nothing removes it. On a value that isn't a table this has no effect.
    void set(const Key& key, Value value);

    // A deep copy. Don't use it on a table that contains itself.
    Value copy() const;

    std::size_t size() const;        // counts all keys
    std::size_t length() const;      // counts the positions from 1 up to the first gap
    std::vector<Key> keys() const;   // sorted
    std::vector<Value> list() const; // the values at 1 to length()

    // 1 equals 1.0. A table equals only itself.
    bool operator==(const Value& other) const;

    TableBody& body() const; // only for tables, and only for the code in this folder

private:
    friend class Key;
    friend struct TableBody;

    enum class Type : std::uint8_t { Nothing, Bool, Whole, Real, Text, Table };

    // The reference count isn't atomic, because only the game thread uses values.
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
    std::string_view view() const; // only for texts
    void destroy();

    Type type = Type::Nothing;
    Data data{.whole = 0};
};

// A whole number or a text. 1 and "1" are different keys.
class Key {
public:
    template <std::integral T> Key(T number)
        : head(static_cast<std::uint64_t>(number)), tail(1), // no empty text has this tail
          hash(static_cast<std::uint32_t>(head ^ head >> 16 ^ head >> 32)) {}
    template <class T>
    requires std::is_enum_v<T> Key(T member) : Key(static_cast<std::int64_t>(member)) {}
    // A literal isn't copied, and the compiler can compute its hash.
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
    std::string_view view() const { return {chars, size}; } // only for texts; valid as long as the key
    // Whether this is a text that contains `c`.
    bool contains(char c) const { return view().find(c) != std::string_view::npos; }

    bool operator==(const Key& other) const {
        if (head != other.head || tail != other.tail || size != other.size) return false;
        return size <= 16 || view() == other.view();
    }
    // Numbers come first in ascending order, then texts in byte order.
    std::strong_ordering operator<=>(const Key& other) const {
        if (isText() != other.isText()) return isText() <=> other.isText();
        return isText() ? view() <=> other.view() : number() <=> other.number();
    }

private:
    friend class Value;
    friend class Keys;

    explicit Key(Value text) : Key(text.view(), text) {}
    Key(std::string_view text, Value holder);

    Value owner; // keeps the text alive
    const char* chars = nullptr;
    std::uint64_t head = 0; // the number, or the first eight bytes of the text
    // The last eight bytes, which may overlap `head`. Up to 16 bytes, the two are the whole text.
    std::uint64_t tail = 0;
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
