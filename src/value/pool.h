#pragma once

#include <cstddef>

// Memory for the texts and tables of values: small pieces in great number, all of them the game thread's.
namespace Pool {
void* take(std::size_t size);
void giveBack(void* piece, std::size_t size); // the size that it was taken with
} // namespace Pool
