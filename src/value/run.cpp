#include "value/run.h"

namespace {

// Built on first use: the pieces of all files add themselves before main begins, in any order.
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
