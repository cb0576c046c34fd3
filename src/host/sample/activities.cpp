// Entering activities that are neither events nor NPC services.
#include "core/common_func.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"

namespace {

void letIn(const Request&) { Host::current().enterMap(trialGround); }
const FunctionRule temple{FuncProp::GoToLZSD, letIn}, privileges{FuncProp::GoToTQJD, letIn};

const FunctionRule palace(FuncProp::GoToMYGD, [](const Request& request) {
    constexpr int scroll = 51018;
    if (CommonFunc::getItemCount(scroll))
        pay(scroll);
    else
        pay(coins, 2000000);
    letIn(request);
});

} // namespace
