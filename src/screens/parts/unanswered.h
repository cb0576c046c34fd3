#pragma once

#include "core/clock.h"

#include <algorithm>
#include <deque>
#include <optional>

// Requests on their way whose answers name none of them, but come in their order. One that is unanswered for
// ten seconds is forgotten: otherwise every later answer would be taken for the one before.
template <class Request> class Unanswered {
public:
    void add(Request request) { waiting().push_back({std::move(request), Clock::device() + patience}); }
    bool contains(const Request& request) { return std::ranges::count(waiting(), request, &Sent::request); }
    std::int64_t count(const auto& counts) {
        return std::ranges::count_if(waiting(), counts, &Sent::request);
    }
    bool isEmpty() { return waiting().empty(); }
    void forget(const Request& request) {
        std::erase_if(sent, [&request](const Sent& one) { return one.request == request; });
    }

    // An answer has come: this is what it is for.
    std::optional<Request> answered() {
        if (waiting().empty()) return {};
        Request oldest = std::move(sent.front().request);
        sent.pop_front();
        return oldest;
    }

private:
    static constexpr double patience = 10;

    struct Sent {
        Request request;
        double until;
    };

    std::deque<Sent>& waiting() {
        std::erase_if(sent, [](const Sent& one) { return one.until <= Clock::device(); });
        return sent;
    }

    std::deque<Sent> sent;
};
