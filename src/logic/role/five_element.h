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
    double value(std::int64_t level) const; // of its attribute; wood's depends on the job

    bool canActivate() const;
    bool meetsNext() const; // there is a next level, and the player has all that it asks for
    bool canRaise() const { return level() >= 1 && meetsNext(); }
    bool hasRedPoint() const { return next()["num"].num() != 0 && meetsNext(); }
};

std::int64_t fiveElementsCombat();
