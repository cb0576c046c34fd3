#include "host/core/core_dialog.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "host/host.h"
#include "logic/runtime/network.h"
#include "screens/parts/questions.h"

namespace {

constexpr int teamCalls = 37, guildCalls = 48, tooLittleGold = 20;

// A player who accepts a call from the team or the guild sends its function.
Choice follow(int kind) {
    if (kind != teamCalls && kind != guildCalls) return {};
    return [kind](bool confirmed) {
        if (confirmed) g_send_func_msg(kind == teamCalls ? FuncProp::team_call : FuncProp::guild_call);
    };
}

} // namespace

Screen* openCoreDialog(Node& parent) {
    const int kind = static_cast<int>(dataOfEvent("ui_open", 2).num());
    return &openFloatPanel(parent, kind, follow(kind), {dataOfEvent("ui_open", 3)});
}

void CommonFunc::showFloatPanelWithShopErrorTip(int kind) {
    Host& host = Host::current();
    host.called("showFloatPanelWithShopErrorTip " + std::to_string(kind));
    if (kind != tooLittleGold) return void(openFloatPanel(host.screens, kind));
    // The layer's dialog for too little gold confirms itself at once, so this asks with another kind.
    constexpr int asksForRecharge = 1020;
    askFirst(host.screens, asksForRecharge, [] { openScreen("RechargePanel"); });
}
