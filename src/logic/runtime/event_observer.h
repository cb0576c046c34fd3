#pragma once

#include <cstdint>

struct Event;

// While it exists, an observer receives every event and message before any screen does. In these calls it may
// only record what it needs: it must not raise events, and must not create or destroy an observer.
class EventObserver {
public:
    EventObserver(const EventObserver&) = delete;
    EventObserver& operator=(const EventObserver&) = delete;

    static void notify(const Event& event);
    static void notify(std::uint32_t message);

protected:
    EventObserver();
    ~EventObserver();

private:
    virtual void observe(const Event& event) = 0;
    virtual void observe(std::uint32_t message) = 0;
};
