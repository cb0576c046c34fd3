#pragma once

#include <cstdint>

struct Event;

// While it exists, an Overhearer receives every event and message before any screen does. It may only take
// note: in these calls, it must not raise events, and must not create or destroy an Overhearer.
class EventObserver {
public:
    EventObserver(const EventObserver&) = delete;
    EventObserver& operator=(const EventObserver&) = delete;

    static void tell(const Event& event);
    static void tell(std::uint32_t message);

protected:
    EventObserver();
    ~EventObserver();

private:
    virtual void observe(const Event& event) = 0;
    virtual void observe(std::uint32_t message) = 0;
};
