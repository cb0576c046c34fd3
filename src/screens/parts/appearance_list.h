#pragma once

#include "engine/widget.h"

// The looks of a piece of gear, one for each level, three to a row.
class AppearanceList {
public:
    struct Looks {
        int count, reached, inUse;
        std::function<std::string(int level)> name, icon;
        int lockedItems; // plus the level: the item that a chosen locked cell links to; 0 for no links
        std::function<void(int level)> tapped;
    };

    explicit AppearanceList(TableView& view) : view(view) {}
    AppearanceList(const AppearanceList&) = delete;

    void show(Looks shown); // a chosen locked level stays chosen
    void markInUse(int level);

private:
    void reload();
    void addCell(Node& row, int level);
    void tap(int level);

    TableView& view;
    Looks looks{};
    int locked = 0;
};
