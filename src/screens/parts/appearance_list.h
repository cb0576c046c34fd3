#pragma once

#include "engine/widget.h"

// The looks of a piece of gear or of the mount, one for each level, three to a row.
class AppearanceList {
public:
    struct Looks {
        int count, inUse;
        std::function<bool(int level)> owns;
        std::function<std::string(int level)> name, icon;
        std::function<void(int level)> link; // of the chosen locked cell; without it none is chosen
        std::function<void(int level)> tapped;
        const char* cell = "AppearanceCell"; // its layout
        bool showsLocks = false, greysLocked = true;
    };

    explicit AppearanceList(TableView& view) : view(view) {}
    AppearanceList(const AppearanceList&) = delete;

    void show(Looks shown); // a chosen locked level stays chosen
    void markInUse(int level);
    void choose(int level) { locked = level; } // for the next show; 0 for none

private:
    void reload();
    void addCell(Node& row, int level);
    void tap(int level);

    TableView& view;
    Looks looks{};
    int locked = 0;
};
