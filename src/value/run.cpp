#include "value/run.h"

namespace {

// Created on first use, because the static Run objects of all files register themselves before main, in any
// order.
std::vector<RunBase*>& pieces() {
    static std::vector<RunBase*> all;
    return all;
}

} // namespace

RunBase::RunBase(Until end) : lasts(end) { pieces().push_back(this); }

void RunBase::startAll() {
    for (RunBase* piece : pieces()) piece->start();
}

void RunBase::startAll(Until reached) {
    for (RunBase* piece : pieces())
        if (piece->lasts == reached) piece->start();
}
