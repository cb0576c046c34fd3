#pragma once

#include "value/numbers.h"

#include <algorithm>
#include <memory>
#include <optional>

// Records that the core keeps in slots, and a list of those that belong to the player, sorted by id. The core
// creates a record, fills it and then lists it. An entry of the list can outlive its record.
template <class T, std::int64_t T::*id> class SlotRecords {
public:
    using Slot = std::optional<int>;

    std::shared_ptr<T> in(Slot slot) const {
        const auto found = slot ? bySlot.find(*slot) : bySlot.end();
        return found == bySlot.end() ? nullptr : found->second;
    }

    // Positions in the list start at 1; 0 means none.
    int count() const { return static_cast<int>(listed.size()); }
    Slot slotAt(int position) const {
        if (position < 1 || position > count()) return {};
        return std::next(listed.begin(), position - 1)->second;
    }
    int positionOf(std::int64_t wanted) const {
        const auto found = listed.find(wanted);
        return found == listed.end() ? 0 : static_cast<int>(std::distance(listed.begin(), found)) + 1;
    }

    // Writing to an empty slot does nothing.
    void create(int slot) { bySlot[slot] = std::make_shared<T>(); }
    template <class Field> void write(int slot, Field T::*field, const Field& value) {
        if (const auto record = in(slot)) (*record).*field = value;
    }
    void write(int slot, Numbers T::*numbers, int key, std::int64_t value) {
        if (const auto record = in(slot)) ((*record).*numbers).set(key, value);
    }
    void list(int slot) {
        if (const auto record = in(slot)) listed[(*record).*id] = slot;
    }

    // These delete records only. The list keeps its entries.
    void erase(int slot) { bySlot.erase(slot); }
    void eraseAllWith(std::int64_t wanted) {
        std::erase_if(bySlot, [wanted](const auto& kept) { return (*kept.second).*id == wanted; });
    }

    // These delete entries together with their records.
    void removeListed() {
        for (const auto& entry : listed) erase(entry.second);
        listed.clear();
    }
    void removeListed(std::int64_t wanted) {
        // Compares the record's current id, because the core may have changed it after listing the record.
        const auto found = std::find_if(listed.begin(), listed.end(), [&](const auto& entry) {
            const auto record = in(entry.second);
            return record && (*record).*id == wanted;
        });
        if (found == listed.end()) return;
        erase(found->second);
        listed.erase(found);
    }

private:
    std::map<int, std::shared_ptr<T>> bySlot;
    std::map<std::int64_t, int> listed; // slots, by id
};
