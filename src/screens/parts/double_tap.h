#pragma once

#include "engine/node.h"

#include <optional>

// Tells one tap from two within 0.2 s. One of these serves all slots of a screen:
// `slot.onTap([this, k] { taps.tap(k, showTip, takeOff); });`
class DoubleTap {
public:
    explicit DoubleTap(Node& owner) : owner(owner) {}
    DoubleTap(const DoubleTap&) = delete;
    ~DoubleTap() { cancel(); }

    // `once` comes when no further tap has followed, on any slot. A third tap begins anew.
    void tap(std::int64_t slot, Callback once, const Callback& twice);
    void cancel(); // the tap that waits

private:
    NodeRef<> owner;
    std::optional<std::int64_t> waiting;
    int timer = 0;
};
