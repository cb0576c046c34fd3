#pragma once

#include <cstddef>

// Allocates the many small pieces of memory for the texts and tables of values. Only for the game thread.
namespace Pool {
void* take(std::size_t size);
void giveBack(void* piece, std::size_t size); // needs the size that was passed to take()
} // namespace Pool
