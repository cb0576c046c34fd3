#pragma once

#include "value/value.h"

#include <type_traits>
#include <utility>

// What begins anew earlier than the run says so: `Run<bool> asked{Until::Reload};`
enum class Until { RunEnds, Reload, RoleReleased };

// Something that lasts for one run of the client. Tests start many runs in one process, so each piece of
// changing global state of the layer is a Run: it begins every run as it was written down.
class RunBase {
public:
    static void startAll(); // a new run begins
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
            now = initial.copy(); // a shared table would keep what the last run put in
        else
            now = initial;
    }

    T initial{};
    T now{};
};
