#pragma once

#include <cstdint>
#include <string>

std::string screenOfNpc(std::int64_t npc); // the screen of its service; "" if it only talks
