#pragma once

#include <concepts>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

class Value;

// A whole number or a text. 1 and "1" are different keys.
class Key {
public:
    template <std::integral T> Key(T number) : data(static_cast<std::int64_t>(number)) {}
    template <class T>
    requires std::is_enum_v<T> Key(T member) : data(static_cast<std::int64_t>(member)) {}
    Key(const char* text) : data(std::string(text)) {}
    Key(std::string_view text) : data(std::string(text)) {}
    Key(const std::string& text) : data(text) {}

    bool isText() const { return data.index() == 1; }
    std::int64_t number() const { return isText() ? 0 : std::get<0>(data); }
    std::string text() const { return isText() ? std::get<1>(data) : std::to_string(std::get<0>(data)); }
    bool contains(char c) const { return isText() && std::get<1>(data).find(c) != std::string::npos; }

    // Numbers come first, ascending, then texts by their bytes.
    auto operator<=>(const Key&) const = default;

private:
    std::variant<std::int64_t, std::string> data;
};

// What the store, the events and the static tables hold: nothing, true or false, a whole number, a real
// number, a text, or a table that all its holders share.
class Value {
public:
    using Table = std::map<Key, Value>;

    Value() = default;
    Value(bool flag) : data(flag) {}
    template <std::integral T> Value(T number) : data(static_cast<std::int64_t>(number)) {}
    template <class T>
    requires std::is_enum_v<T> Value(T member) : data(static_cast<std::int64_t>(member)) {}
    Value(double number) : data(number) {}
    Value(const char* text) : data(std::string(text)) {}
    Value(std::string_view text) : data(std::string(text)) {}
    Value(const std::string& text) : data(text) {}
    Value(const Key& key);
    static Value table();

    bool isNothing() const { return data.index() == 0; }
    bool isBool() const { return data.index() == 1; }
    bool isNumber() const { return data.index() == 2 || data.index() == 3; }
    bool isReal() const { return data.index() == 3; }
    bool isText() const { return data.index() == 4; }
    bool isTable() const { return data.index() == 5; }

    // Only nothing and false are false: 0 and "" are ordinary values.
    explicit operator bool() const { return !isNothing() && !(isBool() && !std::get<1>(data)); }

    std::int64_t num() const; // 0 when there is none; a text that is a number counts as that number
    double real() const;
    std::string text() const; // "" when there is none; a number is written in full

    // Reading a missing step, or a step into something that is no table, gives nothing.
    Value operator[](const Key& key) const;
    // Writing: nothing removes the key. Does nothing on a value that is no table.
    void set(const Key& key, const Value& value);

    // A table of its own, with copies of the tables within.
    Value copy() const;

    std::size_t size() const;        // all keys
    std::size_t length() const;      // positions filled without a gap from 1
    std::vector<Key> keys() const;   // in key order
    std::vector<Value> list() const; // the values at 1 to length()

    // 1 and 1.0 are equal; tables are equal only to themselves.
    bool operator==(const Value& other) const;

private:
    std::variant<std::monostate, bool, std::int64_t, double, std::string, std::shared_ptr<Table>> data;
};
