#pragma once

#include "host/host.h"
#include "logic/runtime/overhearer.h"

// A part of the core that waits for an event of the layer, for as long as this node lives. It acts a moment
// later, when everybody has heard.
class Listener final : public Node, Overhearer {
public:
    Listener(std::string event, std::string source, Callback act)
        : awaited(std::move(event)), from(std::move(source)), then(std::move(act)) {}

private:
    void overhear(const Event& event) override {
        if (event.is(awaited, from)) after(0, then);
    }
    void overhear(std::uint32_t) override {}

    const std::string awaited, from;
    const Callback then;
};
