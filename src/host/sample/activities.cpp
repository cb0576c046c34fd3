// Entering activities that are neither events nor NPC services.
#include "core/common_func.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"

namespace {

Rule letIn(int npc) {
    return [npc](const Request&) {
        admit({.npc = npc});
        enterActivity({.npc = npc});
    };
}
const FunctionRule temple{FuncProp::GoToLZSD, letIn(2007)}, privileges{FuncProp::GoToTQJD, letIn(2049)};

const FunctionRule palace(FuncProp::GoToMYGD, [](const Request&) {
    constexpr int scroll = 51018;
    constexpr Activity maya{.npc = 11127};
    admit(maya);
    if (CommonFunc::getItemCount(scroll))
        pay(scroll);
    else
        pay(coins, 2000000);
    enterActivity(maya);
});

} // namespace
