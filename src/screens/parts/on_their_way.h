#pragma once

#include "screens/parts/held_request.h"
#include "screens/parts/unanswered.h"
#include "value/run.h"

// The unanswered requests of one kind, where several may go. It stands beside a screen's class, and hears the
// answering event while the screen is away too. An answer is counted by the time the screen hears it.
class OnTheirWay final : private Overhearer {
public:
    explicit OnTheirWay(Reply reply) : answer(std::move(reply)) {}

    void add(std::int64_t about = 0) { requests->add(about); }
    std::int64_t count(const std::function<bool(std::int64_t)>& counts) { return requests->count(counts); }
    bool any() { return !requests->isEmpty(); }

private:
    void overhear(const Event& event) override {
        if (answer.isEvent(event)) requests->answered();
    }
    void overhear(std::uint32_t) override {}

    const Reply answer;
    Run<Unanswered<std::int64_t>> requests{Until::RoleReleased};
};
