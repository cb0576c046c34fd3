#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <string_view>
#include <vector>

// The ways from the main screen to the other screens. Each of its four menus is a table of entries, in a file
// of this folder.

// How far the player has come: read once, for many questions whether a function is open.
class OpenQuery {
public:
    OpenQuery();
    bool isOpen(std::string_view key) const; // "" always is

private:
    std::int64_t quest;
    int level, rebirth;
};

// A reason for an entry to draw the player's eye, and the tab of its screen to which that leads.
struct EntryMark {
    template <std::predicate Test> EntryMark(Test test, int leadsTo = 0, int within = 0)
        : holds(test), tab(leadsTo), innerTab(within) {}

    std::function<bool()> holds;
    int tab, innerTab;
};

struct MainEntry {
    int number;                           // of its button
    const char* screen;                   // that a tap opens; "" for none
    const char* key;                      // of the function that must be open; "" for none
    std::function<bool()> rule = nullptr; // what else must hold for it to be shown
    std::vector<EntryMark> marks = {};    // any of them gives it its shine or red point
    const char* look = "";                // its words or its picture, where no layout has them
    int tab = 0;

    bool isShown(const OpenQuery& query) const { return query.isOpen(key) && (!rule || rule()); }
    const EntryMark* firstMark() const; // that holds
    bool isMarked() const { return firstMark(); }
};

using MainEntries = std::span<const MainEntry>;
MainEntries topBarEntries();
MainEntries leftMenuEntries(); // two of them share a button, and are never shown together
MainEntries promoteEntries();  // listed while they are marked, unless they have a rule
MainEntries functionMenuEntries();
