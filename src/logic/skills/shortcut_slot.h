#pragma once

#include <cstdint>

// One of the eight slots of the shortcut bar on the main screen, which is kept in the player's saved
// settings. After changing a slot, save the settings and notify the core, which draws the bar.
struct ShortcutSlot {
    enum Kind { Empty = 0, Skill = 1, Item = 2 };
    static constexpr int count = 8;

    // The core redraws the bar on "ui_notify" from this source, and on these events of its own.
    static constexpr const char* notice = "uiNotifySetFastSkill";
    static constexpr int coreEvents[] = {5650, 1601};

    static ShortcutSlot firstToFill(); // the first empty slot, or slot 1 if all are taken

    std::int64_t kind() const;
    std::int64_t id() const; // 0 while it is empty
    void fill(std::int64_t kind, std::int64_t id) const;
    void clear() const { fill(Empty, 0); }

    int number; // from 1
};
