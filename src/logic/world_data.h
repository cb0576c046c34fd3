#pragma once

#include <cstdint>
#include <string>

// The server's world properties, each up to three numbers or one text. For an event X is its start and Y its
// end, in seconds of world time.
std::int64_t getWorldDataX(std::int64_t id);
std::int64_t getWorldDataY(std::int64_t id);
std::int64_t getWorldDataZ(std::int64_t id);
std::string getWorldDataS(std::int64_t id);
