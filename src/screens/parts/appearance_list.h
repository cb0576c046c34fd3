#pragma once

#include "engine/widget.h"

// Shows the looks of a piece of gear or of the mount: one cell for each level, three to a row.
class AppearanceList {
public:
    struct Looks {
        int count, inUse;
        std::function<bool(int level)> owns;
        std::function<std::string(int level)> name, icon;
        // Called by the link under a chosen locked cell. Without it, locked cells can't be chosen.
        std::function<void(int level)> link;
        std::function<void(int level)> tapped;
        const char* cell = "AppearanceCell"; // the layout of a cell
        bool showsLocks = false, greysLocked = true;
    };

    explicit AppearanceList(TableView& view) : view(view) {}
    AppearanceList(const AppearanceList&) = delete;

    void show(Looks shown); // a chosen locked level stays chosen
    void markInUse(int level);
    void choose(int level) { locked = level; } // takes effect with the next show(); 0 for none

private:
    void reload();
    void addCell(Node& row, int level);
    void tap(int level);

    TableView& view;
    Looks looks{};
    int locked = 0;
};
