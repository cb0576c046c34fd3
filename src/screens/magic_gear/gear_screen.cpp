#include "screens/magic_gear/gear_screen.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "engine/action.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/motion.h"
#include "screens/parts/numbered.h"
#include "screens/parts/stars.h"
#include "screens/parts/still_model.h"
#include "screens/popups/tips_panel.h"

GearScreen::GearScreen(const OpenArgs& open, const Gear& gear) : Screen(open), gear(gear) {
    offerHelp(find<Button>("Button_Tip"), *this, gear.help);
    find<Button>("Button_Show").onTap([this] { hide(false); });
    find<Button>("Button_Hide").onTap([this] { hide(true); });
    find<Button>("Button_attr").onTap([this] { showPane(false); });
    find<Button>("Button_huanhua").onTap([this] { showPane(true); });
    find<Button>("Button_jingtai").onTap([this] { showFigure(false); });
    find<Button>("Button_dongtai").onTap([this] { showFigure(true); });
    for (const char* caption : {"Label_8", "Label_9"})
        find<Label>(caption).run(forever(sequence({fadeIn(2), fadeOut(2)})));
    floatUpAndDown(find<Widget>("Panel_float"));
    showHidden(HeroData::getProp(gear.hidden) > 0);
}

int GearScreen::level() const { return HeroData::getProp(gear.level); }
int GearScreen::star() const { return HeroData::getPropOr(gear.star, gear.unset); }
int GearScreen::inUse() const { return HeroData::getPropOr(gear.look, gear.unset); }

Value GearScreen::nextStep() const {
    if (star() < gear.steps[level()]["maxstar"].num()) return gear.steps[level()][star() + 1];
    return level() < gear.steps[gear.topLevel].num() ? gear.steps[level() + 1][1] : Value();
}

void GearScreen::refresh() {
    if (std::exchange(shownLevel, level()) != level()) showPicture(level());
    find<Label>("Label_EquipName").setText(nameOf(level()));
    showStars(layout(), "Image_star%d", star(), {"label_xingxing.png", "label_xingxing_00.png"});
    const int before = std::exchange(shownStar, star());
    Node* newest = numbered(layout(), "Image_star%d", star());
    if (newest && before >= 0 && before != star()) addEffect(*newest, Effect::sparkle, true);
    showAttributes();
}

void GearScreen::followProperties() {
    onMessage(Network::MsgUpdPlayerPropsDataNotify, [this](MessageReader& in) {
        in.int32();
        const std::int64_t property = in.int16();
        if (property == gear.hidden) showHidden(HeroData::getProp(gear.hidden) > 0);
        if ((property == gear.star && star() != shownStar) ||
            (property == gear.level && level() != shownLevel))
            refresh();
        if (property == EntityProp::attr_fabao_upgrade_lib) showAttributes();
        if (property != gear.look || !showsLooks()) return;
        list.markInUse(inUse());
        preview(inUse());
    });
}

void GearScreen::showPair(const char* first, const char* second, bool offersFirst) {
    find<Button>(first).setEnabled(offersFirst);
    find<Button>(second).setEnabled(!offersFirst);
}

void GearScreen::showHidden(bool hidden) { showPair("Button_Show", "Button_Hide", hidden); }
void GearScreen::hide(bool hidden) { g_send_func_msg(FuncProp::player_setting, gear.hidden, hidden); }

void GearScreen::showPicture(int level) {
    showStill(picture, gear.folder, gear.steps[level][1]["model"].text());
}

void GearScreen::preview(int level) {
    showPicture(level);
    if (figure) dress(*figure, level);
}

void GearScreen::showFigure(bool on) {
    showPair("Button_jingtai", "Button_dongtai", on);
    find<Widget>("Panel_still").setEnabled(!on);
    auto& stand = find<Widget>("Panel_figure");
    stand.removeChildren();
    if (on) {
        figure = stand.add<AnimElementPanel>();
        figure->model().setEnable(true);
    }
    preview(!showsLooks() ? level() : tappedLevel ? tappedLevel : untapped());
}

void GearScreen::showPane(bool looks) {
    showPair("Button_attr", "Button_huanhua", looks);
    looksPane.setEnabled(looks);
    find<Widget>("Panel_attributes").setEnabled(!looks);
    if (!looks) {
        tappedLevel = 0;
        return showFigure(false);
    }
    std::function<void(int)> link;
    if (gear.lockedItems) link = [this](int look) { CommonFunc::showItemTips(gear.lockedItems + look); };
    list.show({.count = static_cast<int>(gear.steps[gear.topLevel].num()),
               .inUse = inUse(),
               .owns = [reached = level()](int look) { return look <= reached; },
               .name = [this](int level) { return nameOf(level); },
               .icon = [this](int level) { return gear.steps[level][1]["icon"].text(); },
               .link = link,
               .tapped = [this](int level) { lookTapped(tappedLevel = level); }});
    find<TableView>("TableView_looks").scrollTo({});
    showPicture(inUse());
}

void GearScreen::lookTapped(int look) {
    if (look > level() || look == inUse())
        preview(look);
    else
        wear(look);
}
