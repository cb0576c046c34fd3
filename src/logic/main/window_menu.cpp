/*
 * Describes the buttons of the window menu and loads the window for a tag. The two tables are
 * independent: Enhance and Merge have a button but no window here, while Honor and Wing have a
 * window but no button. It also closes the main panel through an event and plays the arrival of
 * icon tips.
 */
#include "logic/main/window_menu.h"

#include "core/log.h"
#include "engine/action.h"
#include "logic/enums.h"
#include "logic/runtime/event.h"
#include "logic/runtime/startup.h"

#include <algorithm>
#include <iterator>

namespace {

const StartupStep loaded("script/MainPanelAddPanel");

constexpr WindowMenuEntry menu[] = {
    {TAGPanel::TAG_Role_Panel, "ui_func.juese", ""},
    {TAGPanel::TAG_Pet_Panel, "ui_func.pet", "chong_wu"},
    {TAGPanel::TAG_MagicWeapon_Panel, "ui_func.shenbing", "shen_bing"},
    {TAGPanel::TAG_Horse_Panel, "ui_func.zuoqi", "zuo_qi"},
    {TAGPanel::TAG_Enhance_Panel, "ui_func.qianghua", "zhuang_bei_qiang_hua"},
    {TAGPanel::TAG_Merge_Panel, "ui_func.hecheng", "he_cheng"},
    {TAGPanel::TAG_Guild_Panel, "ui_func.hanghui", "hang_hui"},
    {TAGPanel::TAG_Friend_Panel, "ui_func.shejiao", ""},
    {TAGPanel::TAG_Setting_Panel, "ui_func.shezhi", ""},
};

// The values are handed to the scene as it loads. Only the horse window gets one.
struct MenuWindow {
    int tag;
    const char* file;
    std::vector<Value> values = {};
};

// On purpose, some tags open a window that their name doesn't suggest.
const MenuWindow windows[] = {
    {TAGPanel::TAG_Role_Panel, "RolePanel"},        {TAGPanel::TAG_Honor_Panel, "HonorPanel"},
    {TAGPanel::TAG_Wing_Panel, "WingPanel"},        {TAGPanel::TAG_MagicWeapon_Panel, "MagicMainPanel"},
    {TAGPanel::TAG_Pet_Panel, "PetMainPanel"},      {TAGPanel::TAG_Setting_Panel, "InternalworkPanel"},
    {TAGPanel::TAG_Horse_Panel, "HorsePanel", {1}}, {TAGPanel::TAG_Friend_Panel, "RebornPanel"},
    {TAGPanel::TAG_Guild_Panel, "GoldMainPanel"},
};

} // namespace

int getMainPanelCheckNum() { return static_cast<int>(std::size(menu)); }

WindowMenuEntry getMainPanelCheckItem(int index) {
    // Index 1 is menu[0] and 9 is menu[8]. Others, such as 0 or 10, give an entry with tag -1 and
    // empty texts instead of reading past the array.
    return index >= 1 && index <= getMainPanelCheckNum() ? menu[index - 1] : WindowMenuEntry{-1, "", ""};
}

// The target's window comes before the table because its value depends on kind, which the other
// tags ignore.
ScreenPtr getMainPanelAddPanel(int tag, int kind) {
    // Shows another player, or that player's companion hero if kind is 1.
    if (tag == TAGPanel::TAG_Target_Role_Panel) return loadScene("showRolePanel", {kind == 1});
    const auto window = std::find_if(std::begin(windows), std::end(windows),
                                     [tag](const MenuWindow& row) { return row.tag == tag; });
    if (window != std::end(windows)) return loadScene(window->file, window->values);
    Log::info("the menu has no window with tag " + std::to_string(tag));
    // Callers must expect null for a tag that isn't in the table.
    return nullptr;
}

void closeMainPanel() { g_dispatcherEvent("ui_close", "closeMainPanel", "", {0}); }

void getIconTipItemImage(Widget& icon, int kind) {
    if (kind != IconTips::T_Trade && kind != IconTips::T_TeamOperation) return;
    // Has to be read before the icon is moved to the centre, as it is where the flight ends.
    const Point place = icon.position();
    icon.setTouchable(false);
    icon.setPosition(canvasCentre);
    // Grows to double size, waits, flies to its place and settles at 0.9, which takes 0.1 + 1 +
    // 0.3 + 0.3 = 1.7 in all. The last step holds the icon by reference, so the widget must exist
    // until then.
    icon.run(sequence({scaleTo(0.1, 2), delay(1), ease(Ease::SineOut, moveTo(0.3, place)), scaleTo(0.3, 0.9f),
                       call([&icon] { icon.setTouchable(true); })}));
}
