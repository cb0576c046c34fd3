#pragma once

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <limits>
#include <map>

// The number without its sign. The lowest one has no positive counterpart, so it gives the highest.
inline std::int64_t magnitude(std::int64_t number) {
    return std::abs(std::max(number, -std::numeric_limits<std::int64_t>::max()));
}

// Numbers by id, such as the values of an item or a hero. One that was never set reads as 0.
class Numbers {
public:
    std::int64_t operator[](int id) const {
        const auto found = byId.find(id);
        return found == byId.end() ? 0 : found->second;
    }
    bool contains(int id) const { return byId.contains(id); }
    void set(int id, std::int64_t value) { byId[id] = value; }
    auto begin() const { return byId.begin(); }
    auto end() const { return byId.end(); }

private:
    std::map<int, std::int64_t> byId;
};
