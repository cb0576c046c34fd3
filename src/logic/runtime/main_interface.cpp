#include "logic/runtime/main_interface.h"

#include "core/common_func.h"
#include "engine/stage.h"
#include "logic/runtime/screen.h"
#include "value/run.h"

namespace {

constexpr char hide[] = "Back_UI_Hide", show[] = "Back_UI_Show";

Run<int> windows;                  // how many open windows keep it hidden
Run<bool> isHidden{Until::Reload}; // after clear_all, no event arrives until the reload
Run<NodeRef<Screen>> awaited;      // the last screen that was passed to restoreMainInterface()

} // namespace

void hideMainInterface() { uiMessage(hide); }
void showMainInterface() { uiMessage(show); }
bool hidesMainInterface(const Event& event) { return event.is("ui_msg", hide); }
bool showsMainInterface(const Event& event) { return event.is("ui_msg", show); }

void leaveMainInterfaceHidden() {
    // If other full windows stay open, closing this one raises no "Back_UI_Show". The core would then skip
    // the event that the last of them raises.
    if (*windows == 1) CommonFunc::jumpDispatcherBackUIShowOnce();
}

void restoreMainInterface(Screen* opened) {
    if (opened) *awaited = *opened;
    Stage::current().root().after(0, [] {
        if (!*isHidden) return;
        if (*awaited || vlscene::isMainScreenCovered())
            restoreMainInterface();
        else
            showMainInterface();
    });
}

void holdMainInterfaceHidden(bool hidden) {
    *windows += hidden ? 1 : -1;
    if (*windows != (hidden ? 1 : 0)) return;
    CommonFunc::setJumpDispatcherBackUIShowHold(hidden);
    uiMessage(hidden ? hide : show);
}

bool isMainInterfaceHidden() { return *isHidden || *windows > 0; }

void followMainInterface(const Event& event) {
    if (hidesMainInterface(event)) *isHidden = true;
    if (showsMainInterface(event)) *isHidden = false;
}
