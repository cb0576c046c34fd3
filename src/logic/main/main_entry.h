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
const EntryMark* firstThatHolds(std::span<const EntryMark> marks);

// A button of a bar or of the function menu.
struct MainEntry {
    int number;                        // of its button
    const char* screen;                // that a tap opens; "" for none
    const char* key;                   // of the function that must be open; "" for none
    bool (*shownWhile)() = nullptr;    // what else must hold
    std::vector<EntryMark> marks = {}; // any of them gives it its shine or red point
    const char* picture = "";          // in place of the layout's
    int tab = 0;

    bool isShown(const OpenQuery& query) const { return query.isOpen(key) && (!shownWhile || shownWhile()); }
    bool isMarked() const { return firstThatHolds(marks); }
};

using MainEntries = std::span<const MainEntry>;
MainEntries topBarEntries();
MainEntries leftMenuEntries(); // two of them share a button, and are never shown together
MainEntries functionMenuEntries();

// A line of the promote pop-up, listed while one of its marks holds.
struct PromoteEntry {
    int number;
    const char* caption;
    const char* screen;
    const char* key; // of the function that must be open; "" for none
    std::vector<EntryMark> marks;
    // Where the marks are exact only after a costly scan: the estimate lists the line, and the scan follows.
    bool (*estimate)() = nullptr;
    void (*scan)() = nullptr;

    const EntryMark* firstMark() const { return firstThatHolds(marks); }
};

std::span<const PromoteEntry> promoteEntries();
