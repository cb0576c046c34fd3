#pragma once

#include "logic/items/item_store.h"
#include "value/value.h"

inline constexpr int runeSockets = 8, runeLines = 6, godGearSlots = 10;
namespace RuneFunction {
inline constexpr int activate = 108, exchange = 109;
}

int godGearPosition(std::int64_t slot); // slots and sockets count from 1
int runePosition(std::int64_t socket);

struct RuneYield {
    std::int64_t essence = 0, coins = 0;
    void operator+=(const RuneYield& more) {
        essence += more.essence;
        coins += more.coins;
    }
};

// A rune has a base attribute and special lines, which are activated one by one.
struct Rune {
    ItemPtr item;

    static Rune worn(std::int64_t socket, const ItemSet& owner = gdUserItem);

    struct LineKeys {
        int id, value; // members of ItemProp
    };
    static LineKeys keysOf(int line); // from 1

    Value row() const; // in gdItems
    std::int64_t set() const { return row()["suite_id"].num(); }
    std::int64_t socket() const { return row()["type"].num(); }
    std::int64_t gradeKey() const; // key in gdRuneActivate and gdRuneRecycle
    std::string icon() const;

    bool isActive(int line) const { return item->value(keysOf(line).id) != 0; }
    int activeLines() const;
    int nextLine() const; // the first inactive line, or 0

    RuneYield yield() const; // what recycling it gives: coins if it is bound, otherwise essence

    std::string baseText() const;
    std::string lineText(int line, bool withRange = false) const; // "攻击:12", or "攻击:12-12"
    double power() const; // combat power with the warrior's weights, whatever the player's job
};
