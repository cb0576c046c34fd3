#include "logic/runtime/overhearer.h"

#include <vector>

namespace {

// Built on first use: some begin before main, and outlast every run.
std::vector<Overhearer*>& all() {
    static std::vector<Overhearer*> living;
    return living;
}

} // namespace

Overhearer::Overhearer() { all().push_back(this); }
Overhearer::~Overhearer() { std::erase(all(), this); }

void Overhearer::tell(const Event& event) {
    for (Overhearer* one : all()) one->overhear(event);
}

void Overhearer::tell(std::uint32_t message) {
    for (Overhearer* one : all()) one->overhear(message);
}
