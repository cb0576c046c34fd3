#pragma once

#include <cstdint>

struct Event;

// For as long as it lives, it learns of every event and message before any screen does. It only takes note:
// it raises nothing and removes nothing.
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
