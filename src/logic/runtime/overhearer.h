#pragma once

#include <cstdint>

struct Event;

// Is told of every event and message before any screen is, for as long as it exists. It may only take note:
// while it is called, it must not raise events, or create or destroy an Overhearer.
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
