#pragma once

#include <memory>

// A shared reference to a record that the core maintains, such as an item. It shows every change of the
// record, and stays readable after the core has cleared it. Without a record, all fields read as 0 or "".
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
