#pragma once

#include "value/value.h"

inline constexpr int fiveElements = 5;

// One of the player's five elements.
struct FiveElement {
    enum Type { Wood, Water, Fire, Earth, Gold };
    int type;

    std::int64_t level() const; // 0 until it is activated
    std::int64_t fragments() const;
    Value row(std::int64_t level) const;
    Value next() const { return row(level() + 1); }
    double value(std::int64_t level) const; // of its attribute; for wood it depends on the job

    bool canActivate() const;
    bool meetsNext() const; // whether there is a next level and the player meets its requirements
    bool canRaise() const { return level() >= 1 && meetsNext(); }
    bool hasRedPoint() const { return next()["num"].num() != 0 && meetsNext(); }
};

std::int64_t fiveElementsCombat();
