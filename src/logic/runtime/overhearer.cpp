#include "logic/runtime/overhearer.h"

#include <vector>

namespace {

// Created on first use, because some Overhearers are global objects, which exist before main.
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
