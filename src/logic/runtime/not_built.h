#pragma once

#include <string_view>

// The only modules that the start-up may find missing. Whoever builds one strikes it here.
// clang-format off
inline constexpr std::string_view modulesNotBuilt[] = {
    "data/activity_version_data",
    "data/area_checker",
    "data/copynotify_data",
    "data/definition",
    "data/dynamic_data",
    "data/effect_data",
    "data/emigrated_data",
    "data/keys",
    "data/maps_path",
    "data/opcode_definition",
    "data/reset_data",
    "data/rubish_data",
    "data/script_definition",
    "data/smallsecretary_data",
    "data/special_reborn_item",
    "data/stdb_data",
    "script/scene_fun",
};
// clang-format on
