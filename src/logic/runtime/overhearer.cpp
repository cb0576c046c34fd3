#include "logic/runtime/overhearer.h"

#include "value/run.h"

#include <vector>

namespace {
Run<std::vector<Overhearer*>> all;
}

Overhearer::Overhearer() { all->push_back(this); }
Overhearer::~Overhearer() { std::erase(*all, this); }

void Overhearer::tell(const Event& event) {
    for (Overhearer* one : *all) one->overhear(event);
}

void Overhearer::tell(std::uint32_t message) {
    for (Overhearer* one : *all) one->overhear(message);
}
