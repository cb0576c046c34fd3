/*
 * Finds the widgets of a gear layout by name, switches them and passes taps on. A tap on a switch
 * changes nothing here by itself: it calls the owner's function with the wanted state, and the
 * owner calls back to showHidden, showLooks or showFigure to turn the buttons. The star count, the
 * open pane and the moving figure are remembered for the owner to query.
 */
#include "screens/magic_gear/gear_view.h"

#include "engine/action.h"
#include "screens/parts/effect.h"
#include "screens/parts/motion.h"
#include "screens/parts/numbered.h"
#include "screens/parts/stars.h"
#include "screens/parts/tips_panel.h"

GearView::GearView(Screen& screen, int help, const Switches& tapped) : screen(screen) {
    offerHelp(find<Button>("Button_Tip"), screen, help);
    wire(hideSwitch, tapped.hidden);
    wire(looksSwitch, tapped.looks);
    wire(figureSwitch, tapped.figure);
    for (const char* caption : {"Label_8", "Label_9"})
        find<Label>(caption).run(forever(sequence({fadeIn(2), fadeOut(2)})));
    floatUpAndDown(find<Widget>("Panel_float"));
}

void GearView::showRank(const std::string& name, int star) {
    find<Label>("Label_EquipName").setText(name);
    showStars(screen, "Image_star%d", star, {"label_xingxing.png", "label_xingxing_00.png"});
    // The count is -1 before the first call, so opening the screen adds no sparkle; going from 3
    // to 4 stars adds one to star 4.
    const int before = std::exchange(litStars, star);
    Node* newest = numbered(screen, "Image_star%d", star);
    if (newest && before >= 0 && before != star) addEffect(*newest, Effect::sparkle, true);
}

void GearView::showHidden(bool on) { turn(hideSwitch, on); }

void GearView::showLooks(bool on) {
    isOnLooks = on;
    turn(looksSwitch, on);
    find<Widget>("Panel_looks").setEnabled(on);
    find<Widget>("Panel_attributes").setEnabled(!on);
}

void GearView::showFigure(bool on) {
    turn(figureSwitch, on);
    find<Widget>("Panel_still").setEnabled(!on);
    auto& stand = find<Widget>("Panel_figure");
    // The previous figure goes first, so that switching on twice doesn't leave two in the stand.
    stand.removeChildren();
    if (!on) return;
    moving = stand.add<AnimElementPanel>();
    moving->model().setEnable(true);
}

void GearView::listLooks(AppearanceList::Looks looks) {
    list.show(std::move(looks));
    table.scrollTo({});
}

void GearView::wire(Switch buttons, const std::function<void(bool on)>& tapped) {
    find<Button>(buttons.turnsOn).onTap([tapped] { tapped(true); });
    find<Button>(buttons.turnsOff).onTap([tapped] { tapped(false); });
}

void GearView::turn(Switch buttons, bool on) {
    find<Button>(buttons.turnsOn).setEnabled(!on);
    find<Button>(buttons.turnsOff).setEnabled(on);
}
