#pragma once

#include "value/value.h"

#include <memory>

// The keys of a table and their positions. Tables with the same keys, like the rows of a static table, share
// one of these, which then never changes.
class Keys {
public:
    explicit Keys(std::size_t expected);

    static constexpr std::uint32_t none = UINT32_MAX;

    std::uint32_t find(const Key& key) const {
        for (std::uint32_t slot = key.hash;; ++slot) {
            const std::uint32_t position = slots[slot & mask];
            if (position == none || keys[position] == key) return position;
        }
    }
    void add(const Key& key); // one that isn't there

    bool isFull() const { return keys.size() * 4 >= slots.size() * 3; }
    std::size_t size() const { return keys.size(); }
    const Key& operator[](std::size_t position) const { return keys[position]; }
    auto begin() const { return keys.begin(); }
    auto end() const { return keys.end(); }

private:
    std::vector<Key> keys;
    std::vector<std::uint32_t> slots; // positions, by hash
    std::uint32_t mask;
};

// The inside of a table: values, and the keys that stand at the same positions. Without keys it is a list,
// and its values stand at 1, 2, 3 and so on. A removed value leaves a hole of nothing.
struct TableBody : Value::Shared {
    Value* find(const Key& key);
    void add(const Key& key, const Value& value);
    Key keyAt(std::size_t position) const { return keys ? (*keys)[position] : Key(position + 1); }

    // Takes the values, which may hold nothing.
    static Value make(std::shared_ptr<Keys> keys, std::vector<Value> values);

    std::uint32_t filled = 0;
    std::shared_ptr<Keys> keys;
    std::vector<Value> values;

private:
    void renewKeys();
};
