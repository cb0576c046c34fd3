#pragma once

#include "engine/node.h"

#include <optional>

// Tells a single tap from a double tap, which is two taps within 0.2 s. One object serves all slots of a
// screen: `slot.onTap([this, k] { taps.tap(k, showTip, takeOff); });`
class DoubleTap {
public:
    explicit DoubleTap(Node& owner) : owner(owner) {}
    DoubleTap(const DoubleTap&) = delete;
    ~DoubleTap() { cancel(); }

    // `once` is called after 0.2 s, unless another tap on any slot follows. A third tap starts over.
    void tap(std::int64_t slot, Callback once, const Callback& twice);
    void cancel(); // drops a tap that is still waiting for a second one

private:
    NodeRef<> owner;
    std::optional<std::int64_t> waiting;
    int timer = 0;
};
