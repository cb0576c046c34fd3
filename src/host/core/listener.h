#pragma once

#include "host/host.h"
#include "logic/runtime/event_observer.h"

// Lets the core react to an event of the layer for as long as this node lives. It reacts one step later, when
// all screens have received the event.
class Listener final : public Node, EventObserver {
public:
    Listener(std::string event, std::string source, Callback act)
        : awaited(std::move(event)), from(std::move(source)), then(std::move(act)) {}

private:
    void observe(const Event& event) override {
        if (event.is(awaited, from)) after(0, then);
    }
    void observe(std::uint32_t) override {}

    const std::string awaited, from;
    const Callback then;
};
