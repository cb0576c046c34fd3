#pragma once

#include <cstdint>

// One of the eight slots of the main screen's shortcut bar, in the player's saved settings. Whoever changes
// one saves them and tells the core, which draws the bar.
struct ShortcutSlot {
    enum Kind { Empty = 0, Skill = 1, Item = 2 };
    static constexpr int count = 8;

    // The core reloads its bar on this source of "ui_notify", and on these events of its own.
    static constexpr const char* notice = "uiNotifySetFastSkill";
    static constexpr int coreEvents[] = {5650, 1601};

    static ShortcutSlot firstToFill(); // the first empty one, else the first

    std::int64_t kind() const;
    std::int64_t id() const; // 0 while it is empty
    void fill(std::int64_t kind, std::int64_t id) const;
    void clear() const { fill(Empty, 0); }

    int number; // from 1
};
