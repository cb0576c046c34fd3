#pragma once

#include "engine/node.h"

#include <stdexcept>

// A widget that a part of a screen can't do without, by name and at any depth.
template <class T> T& widgetIn(const Node& layout, std::string_view name) {
    if (auto* found = dynamic_cast<T*>(layout.seek(name))) return *found;
    throw std::runtime_error("the layout lacks " + std::string(name));
}
