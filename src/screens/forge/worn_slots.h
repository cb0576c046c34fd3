#pragma once

#include "engine/widget.h"

// The ten slots of the layout "WornSlots". The chosen one is also shown in the middle.
class SlotRing {
public:
    SlotRing(Node& layout, const std::function<void(int slot)>& tapped);

    void choose(int slot);
    int chosen() const { return current; }

    Widget& operator[](int slot) const;
    Widget& centre() const;

private:
    Node& layout;
    int current = 1;
};
