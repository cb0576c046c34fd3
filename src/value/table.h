#pragma once

#include "value/value.h"

#include <memory>

// The keys of a table and their positions. Tables with the same keys, such as the rows of a static table,
// share one Keys object, which is then never changed.
class Keys {
public:
    explicit Keys(std::size_t expected);

    static constexpr std::uint32_t none = UINT32_MAX;

    std::uint32_t find(const Key& key) const {
        for (std::uint32_t slot = key.hash;; slot += stride(key)) {
            const std::uint32_t position = slots[slot & mask];
            if (position == none || keys[position] == key) return position;
        }
    }
    void add(const Key& key); // the key must not exist yet

    bool isFull() const { return keys.size() * 4 >= slots.size() * 3; }
    const Key& operator[](std::size_t position) const { return keys[position]; }

private:
    // Ids come in blocks, which fill consecutive slots. Linear probing would have to walk along a whole
    // block, so each key has its own stride.
    static std::uint32_t stride(const Key& key) { return key.hash * 0x9E3779B1u >> 12 | 1; }

    std::vector<Key> keys;
    std::vector<std::uint32_t> slots; // positions, by hash
    std::uint32_t mask;
};

// The content of a table: values, and the keys at the same positions. Without keys it is a list, whose keys
// are consecutive numbers starting at `first`. Removing a value leaves nothing in its place.
struct TableBody : Value::Shared {
    static Value make(std::size_t room, std::shared_ptr<Keys> keys = {}, std::uint64_t first = 1);
    TableBody(const TableBody&) = delete;
    ~TableBody();

    Value* find(const Key& key) {
        if (!keys && key.isText()) return nullptr;
        const std::uint64_t position =
            keys ? keys->find(key) : static_cast<std::uint64_t>(key.number()) - first;
        return position < size ? &values[position] : nullptr;
    }
    void add(const Key& key, Value value);
    Key keyAt(std::size_t position) const { return keys ? (*keys)[position] : Key(first + position); }
    void push(Value value) { // at the next position
        if (size == room) grow();
        filled += !value.isNothing();
        new (&values[size++]) Value(std::move(value));
    }

    std::uint32_t filled = 0, size = 0, room;
    const std::uint32_t places; // number of values that fit directly after the body
    Value* values;              // after the body, until they need more room
    std::shared_ptr<Keys> keys;
    std::uint64_t first;

private:
    TableBody(std::size_t valueRoom, std::shared_ptr<Keys> known, std::uint64_t firstKey)
        : room(static_cast<std::uint32_t>(valueRoom)), places(room), values(behind()), keys(std::move(known)),
          first(firstKey) {}

    Value* behind() { return reinterpret_cast<Value*>(this + 1); }
    void grow();
    void renewKeys();
};
