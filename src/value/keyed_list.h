#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

// A short list that keeps its records in the order of their arrival, with at most one record for each key.
template <class Record, std::int64_t Record::*key> class KeyedList {
public:
    // Pointers returned from here are valid until the list changes.
    Record* find(std::int64_t id) {
        const auto found = std::ranges::find(records, id, key);
        return found == records.end() ? nullptr : &*found;
    }
    const Record* get(std::size_t index) const { // from 1
        return index >= 1 && index <= size() ? &records[index - 1] : nullptr;
    }
    template <class Test> Record* first(Test fits) {
        const auto found = std::ranges::find_if(records, fits);
        return found == records.end() ? nullptr : &*found;
    }
    const std::vector<Record>& all() const { return records; }
    std::size_t size() const { return records.size(); }

    void add(const Record& record) { // ignores a key that already exists
        if (!find(record.*key)) records.push_back(record);
    }
    void update(const Record& record) { // ignores a key that doesn't exist
        if (Record* present = find(record.*key)) *present = record;
    }
    void put(const Record& record) {
        if (find(record.*key))
            update(record);
        else
            add(record);
    }

    void remove(std::int64_t id, std::int64_t Record::*field = key) { // removes the first match only
        if (const auto found = std::ranges::find(records, id, field); found != records.end())
            records.erase(found);
    }
    void clear() { records.clear(); }

    template <class Field> void sortGreatestFirst(Field Record::*field) { // equal records keep their order
        std::ranges::stable_sort(records, std::greater(), field);
    }

private:
    std::vector<Record> records;
};
