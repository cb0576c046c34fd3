#pragma once

#include <cstdint>

struct Event;

// While it exists, an Overhearer receives every event and message before any screen does. It may only take
// note: in these calls, it must not raise events, and must not create or destroy an Overhearer.
class Overhearer {
public:
    Overhearer(const Overhearer&) = delete;
    Overhearer& operator=(const Overhearer&) = delete;

    static void tell(const Event& event);
    static void tell(std::uint32_t message);

protected:
    Overhearer();
    ~Overhearer();

private:
    virtual void overhear(const Event& event) = 0;
    virtual void overhear(std::uint32_t message) = 0;
};
