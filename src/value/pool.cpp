#include "value/pool.h"

#include <cstdlib>
#include <new>
#include <sys/mman.h>

namespace {

#ifndef __has_feature // Clang reports its sanitizers this way, GCC with a macro
#define __has_feature(name) 0
#endif
#if defined(__SANITIZE_ADDRESS__) || __has_feature(address_sanitizer)
constexpr std::size_t largest = 0; // the sanitizer has to see each allocation by itself
#else
constexpr std::size_t largest = 1024;
#endif
constexpr std::size_t step = 8;

// Large pages from the system are many times faster than small ones, which took half the loading time of a
// static table with many thousand rows.
constexpr std::size_t page = 2 << 20;

struct Piece {
    Piece* next;
};
Piece* returned[largest / step + 1]; // freed pieces, by size
char *fresh, *freshEnd;

void* takeFresh(std::size_t size) {
    if (static_cast<std::size_t>(freshEnd - fresh) < size) {
        void* const more = std::aligned_alloc(page, page);
        if (!more) throw std::bad_alloc();
#ifdef MADV_HUGEPAGE // not every phone has this
        madvise(more, page, MADV_HUGEPAGE);
#endif
        fresh = static_cast<char*>(more);
        freshEnd = fresh + page;
    }
    fresh += size;
    return fresh - size;
}

} // namespace

void* Pool::take(std::size_t size) {
    if (size > largest) return ::operator new(size);
    const std::size_t steps = (size + step - 1) / step;
    Piece* const piece = returned[steps];
    if (!piece) return takeFresh(steps * step);
    returned[steps] = piece->next;
    return piece;
}

void Pool::giveBack(void* piece, std::size_t size) {
    if (size > largest) return ::operator delete(piece);
    Piece*& last = returned[(size + step - 1) / step];
    last = new (piece) Piece{last};
}
