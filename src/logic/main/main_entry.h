#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <string_view>
#include <vector>

// The entries by which the player opens other screens from the main screen. Each of its four menus is a table
// of entries, in a file of this folder.

// Checks which functions are open to the player. It reads the player's progress only once, so use the same
// object for many checks.
class OpenQuery {
public:
    OpenQuery();
    bool isOpen(std::string_view key) const; // always true for ""

private:
    std::int64_t quest;
    int level, rebirth;
};

// A condition under which an entry is highlighted, and the tab of its screen that the entry then opens.
struct EntryMark {
    template <std::predicate Test> EntryMark(Test test, int leadsTo = 0, int within = 0)
        : holds(test), tab(leadsTo), innerTab(within) {}

    std::function<bool()> holds;
    int tab, innerTab;
};
const EntryMark* firstThatHolds(std::span<const EntryMark> marks);

// A button of a bar or of the function menu.
struct MainEntry {
    int number;                        // number of its button
    const char* screen;                // the screen that a tap opens; "" for none
    const char* key;                   // the function that must be open; "" for none
    bool (*shownWhile)() = nullptr;    // a further condition for showing it
    std::vector<EntryMark> marks = {}; // if any of them holds, the button glows or has a red point
    const char* picture = "";          // replaces the picture of the layout
    int tab = 0;

    bool isShown(const OpenQuery& query) const { return query.isOpen(key) && (!shownWhile || shownWhile()); }
    bool isMarked() const { return firstThatHolds(marks); }
};

using MainEntries = std::span<const MainEntry>;
MainEntries topBarEntries();
MainEntries leftMenuEntries(); // two of them share a button, but are never shown at the same time
MainEntries functionMenuEntries();

// A line of the promote pop-up, which is shown while one of its marks holds.
struct PromoteEntry {
    int number;
    const char* caption;
    const char* screen;
    const char* key; // the function that must be open; "" for none
    std::vector<EntryMark> marks;
    // For marks that are only exact after a slow scan. The estimate decides whether to show the line. If so,
    // the scan runs, and then the marks decide which tab it opens.
    bool (*estimate)() = nullptr;
    void (*scan)() = nullptr;

    const EntryMark* firstMark() const { return firstThatHolds(marks); }
};

std::span<const PromoteEntry> promoteEntries();
