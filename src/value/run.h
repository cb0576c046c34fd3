#pragma once

#include "value/value.h"

#include <type_traits>
#include <utility>

// How long a Run keeps its value. Every new run of the client resets it. Reload and RoleReleased also reset
// it when the data is reloaded, or when the core releases the role: `Run<bool> asked{Until::Reload};`
enum class Until { RunEnds, Reload, RoleReleased };

// A value that lasts for one run of the client. Tests start many runs in one process, so all mutable global
// state of the layer is kept in a Run, which returns to its initial value whenever a run starts.
class RunBase {
public:
    static void startAll(); // called when a new run starts
    static void startAll(Until reached);
    virtual void start() = 0;

protected:
    explicit RunBase(Until end = Until::RunEnds);
    RunBase(const RunBase&) = delete;
    ~RunBase() = default;

private:
    const Until lasts;
};

template <class T> class Run final : RunBase {
public:
    Run() = default;
    explicit Run(T first) : initial(std::move(first)) { start(); }
    explicit Run(Until end) : RunBase(end) {}
    Run(Until end, T first) : RunBase(end), initial(std::move(first)) { start(); }

    T& operator*() { return now; }
    T* operator->() { return &now; }

private:
    void start() override {
        if constexpr (std::is_same_v<T, Value>)
            now = initial.copy(); // a shared table would keep the changes of the last run
        else
            now = initial;
    }

    T initial{};
    T now{};
};
