#include "logic/runtime/event_observer.h"

#include <vector>

namespace {

// Created on first use, because some observers are global objects, which exist before main.
std::vector<EventObserver*>& all() {
    static std::vector<EventObserver*> living;
    return living;
}

} // namespace

EventObserver::EventObserver() { all().push_back(this); }
EventObserver::~EventObserver() { std::erase(all(), this); }

void EventObserver::notify(const Event& event) {
    for (EventObserver* one : all()) one->observe(event);
}

void EventObserver::notify(std::uint32_t message) {
    for (EventObserver* one : all()) one->observe(message);
}
