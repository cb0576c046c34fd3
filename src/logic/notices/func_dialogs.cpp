/*
 * Opens confirmation panels in which the player either leaves for the normal map or carries on.
 * Both entry points go through leaveOr, which hands the panel its kind and its callback.
 */
#include "logic/notices/func_dialogs.h"

#include "core/enums.h"
#include "core/scene_func.h"
#include "logic/notices/float_panel.h"
#include "logic/runtime/event.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/network.h"

namespace {

void leaveOr(int kind, std::function<void()> stay) {
    *nextFloatPanel = {kind, [stay](bool confirmed) {
                           if (confirmed)
                               SceneFunc::backToNormalMap();
                           else if (stay)
                               stay();
                       }};
    // The panel's data must be stored before this call, since the screen gets no arguments here.
    openScreen("FloatPanelEx");
}

struct FuncDialog {
    int function, kind;
    void (*stay)();
};
// A null third field becomes an empty std::function, so declining then does nothing.
const FuncDialog g_float_func_table[] = {
    {FuncProp::yctt_max_floor, 113, nullptr},
    {FuncProp::yctt_failed, 114, [] { g_send_func_msg(FuncProp::yctt_challenge_again); }},
    {FuncProp::yctt_not_enough_level, 115, nullptr},
};

} // namespace

void g_func_pop_panel(int funcid) {
    for (const FuncDialog& dialog : g_float_func_table)
        if (dialog.function == funcid) leaveOr(dialog.kind, dialog.stay);
}

void g_reward_fuben_exit() {
    leaveOr(127, [] { showMainInterface(); });
}
