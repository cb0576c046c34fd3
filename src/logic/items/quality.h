#pragma once

#include "core/tables.h"
#include "logic/text/colour.h"

// The colour of an item's name in lists of prizes. Tips and toasts use other colours.
inline Colour qualityColour(std::int64_t item) {
    constexpr std::string_view byQuality = "wgbporcyyooy";
    const auto quality = static_cast<std::size_t>(gdItems[item]["item_color"].num());
    return *g_get_color(byQuality.substr(quality < byQuality.size() ? quality : 0, 1));
}

// The palette of most other screens, by colour class, such as `item_color`; nothing for an unknown class.
inline std::optional<Colour> colourOfClass(const Value& colourClass) {
    return g_get_color("itemname" + std::to_string(colourClass.num()));
}
