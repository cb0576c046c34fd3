#pragma once

#include "value/value.h"

#include <type_traits>
#include <utility>

// Something that lasts for one run of the client. Tests start many runs in one process, so each piece of
// changing global state of the layer is a Run: it begins every run as it was written down.
class RunBase {
public:
    static void startAll(); // a new run begins
    virtual void start() = 0;

protected:
    RunBase();
    RunBase(const RunBase&) = delete;
    ~RunBase() = default;
};

template <class T> class Run final : RunBase {
public:
    Run() = default;
    explicit Run(T first) : initial(std::move(first)) { start(); }

    T& operator*() { return now; }
    T* operator->() { return &now; }

private:
    void start() override {
        if constexpr (std::is_same_v<T, Value>)
            now = initial.copy(); // a shared table would keep what the last run put in
        else
            now = initial;
    }

    T initial{};
    T now{};
};
