#pragma once

// Returns the value of a key. As in the core, a value that was never set reads as 0 or as an empty text.
template <class Map> typename Map::mapped_type valueAt(const Map& map, const typename Map::key_type& key) {
    const auto found = map.find(key);
    return found == map.end() ? typename Map::mapped_type() : found->second;
}
