#pragma once

#include "core/clock.h"

#include <algorithm>
#include <optional>
#include <vector>

// For so many seconds of silence a request counts as being on its way.
inline constexpr double requestPatience = 10;

// Requests on their way whose answers name none of them, but come in their order. One that is unanswered for
// ten seconds is forgotten: otherwise every later answer would be taken for the one before.
template <class Request> class Unanswered {
public:
    void add(Request request) {
        waiting().push_back({std::move(request), Clock::device() + requestPatience});
    }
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
        sent.erase(sent.begin());
        return oldest;
    }

private:
    struct Sent {
        Request request;
        double until;
    };

    std::vector<Sent>& waiting() {
        std::erase_if(sent, [](const Sent& one) { return one.until <= Clock::device(); });
        return sent;
    }

    std::vector<Sent> sent;
};
