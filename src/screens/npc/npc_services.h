#pragma once

#include <cstdint>
#include <string>

std::string screenOfNpc(std::int64_t npc); // the file of its service; "" when it only talks
