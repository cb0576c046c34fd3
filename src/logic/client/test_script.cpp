/*
 * Points the "anim" field of a few item rows at other animations when its startup step runs, and
 * hands command lines to the core as events.
 */
#include "logic/client/test_script.h"

#include "core/tables.h"
#include "logic/runtime/event.h"
#include "logic/runtime/startup.h"
#include "value/change_table.h"

namespace {

constexpr char clothes[] = "m_001", weapon[] = "w_001", wings[] = "c_000";
constexpr struct {
    int item;
    const char* anim;
} looks[] = {{70000, clothes}, {70001, clothes}, {70002, weapon}, {80000, wings}};

// In no load list, so it only runs when it is reloaded by name.
const StartupStep test("script/test", [] {
    for (const auto& look : looks) changeTable(gdItems, look.item, "anim", look.anim);
});

} // namespace

void TestScript::sendCommands(const std::vector<std::string>& list) {
    // Each command is an event of its own, in list order, so by default "al 30" goes out before
    // the items.
    for (const std::string& command : list)
        g_dispatcherEvent("lua_change", "send_cmd", "CommandPanel", {command});
}

void TestScript::reloadLayout() { reload_script_data("layout/layout"); }
