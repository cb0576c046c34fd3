#pragma once

#include <memory>

// Shares a record of a store, which stays readable when the core clears it and shows every change until then.
// Without a record everything reads as 0 or "".
template <class T> class Shared {
public:
    Shared() = default;
    Shared(std::shared_ptr<T> kept) : record(std::move(kept)) {}

    explicit operator bool() const { return record != nullptr; }
    const T* operator->() const { return &**this; }
    const T& operator*() const {
        static const T none{};
        return record ? *record : none;
    }
    bool operator==(const Shared&) const = default;

private:
    std::shared_ptr<const T> record;
};
