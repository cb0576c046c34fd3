/*
 * Runs the shared behaviour of a gear screen, whose state is kept in player properties and read
 * afresh for a redraw. A derived class supplies the attributes, the dressing and the request to
 * wear a look. It has to call followProperties and refresh itself, since refresh reaches pure
 * virtual methods that the base constructor can't use. From then on messages about those
 * properties drive the redraws.
 */
#include "screens/magic_gear/gear_screen.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "screens/parts/news.h"
#include "screens/parts/still_model.h"

// The hide tap just sends the setting; the switch turns when the property message reaches
// followProperties.
GearScreen::GearScreen(const OpenArgs& open, const Gear& gear)
    : Screen(open), gear(gear),
      view(*this, gear.help,
           {.hidden = [hidden =
                           gear.hidden](bool on) { g_send_func_msg(FuncProp::player_setting, hidden, on); },
            .looks = [this](bool on) { showLooks(on); },
            .figure = [this](bool on) { showFigure(on); }}) {
    showHidden();
}

Outcomes GearScreen::answerOrChange(int property) {
    return {Outcome::answer(), Outcome::event("msg_change", playerChanged, property)};
}

int GearScreen::level() const { return HeroData::getProp(gear.level); }
int GearScreen::star() const { return HeroData::getPropOr(gear.star, gear.unset); }
int GearScreen::inUse() const { return HeroData::getPropOr(gear.look, gear.unset); }

Value GearScreen::nextStep() const {
    // With a maxstar of 10, star 3 leads to star 4 of the same level, and star 10 to star 1 of the
    // next.
    if (star() < gear.steps[level()]["maxstar"].num()) return gear.steps[level()][star() + 1];
    return level() < topLevel() ? gear.steps[level() + 1][1] : Value();
}

void GearScreen::onEvent(const Event& event) {
    if (!changesItemCount(event)) return;
    for (const char* costs : {"items", "upitems"})
        for (const Value& cost : step()[costs].list())
            if (cost["itemid"] == event.value(2)) return showAttributes();
}

void GearScreen::refresh() {
    // shownLevel starts at -1, so the first call draws the preview; later a new star alone leaves
    // it as it is.
    if (std::exchange(shownLevel, level()) != level()) preview(level());
    view.showRank(nameOf(level()), star());
    showAttributes();
}

void GearScreen::followProperties(std::optional<int> bonus) {
    onMessage(Network::MsgUpdPlayerPropsDataNotify, [this, bonus](MessageReader& in) {
        in.int32();
        const std::int64_t property = in.int16();
        if (property == gear.hidden) showHidden();
        // Star and level are compared with what is drawn, so a message that changes neither causes
        // no redraw.
        if (property == gear.star && star() != view.shownStar()) refresh();
        if (property == gear.level && level() != shownLevel) refresh();
        if (property == bonus) showAttributes();
        if (property != gear.look || !view.showsLooks()) return;
        view.markInUse(inUse());
        preview(inUse());
    });
}

void GearScreen::showHidden() { view.showHidden(HeroData::getProp(gear.hidden) > 0); }

void GearScreen::showPicture(int level) {
    const std::string model = gear.steps[level][1]["model"].text();
    showStill(view.picture(), "weapon", model);
    pose(view.picture(), model);
}

void GearScreen::preview(int level) {
    showPicture(level);
    if (AnimElementPanel* figure = view.figure()) dress(figure->model(), level);
}

void GearScreen::showFigure(bool on) {
    // This comes first because it replaces the figure with an undressed one, which preview then
    // dresses.
    view.showFigure(on);
    if (!view.showsLooks()) return preview(level());
    preview(tappedLook ? tappedLook : inUse());
}

void GearScreen::showLooks(bool on) {
    view.showLooks(on);
    tappedLook = 0;
    if (!on) return showFigure(false);
    listLooks();
    showPicture(inUse());
}

void GearScreen::listLooks() {
    std::function<void(int)> link;
    if (gear.lockedItems) link = [this](int look) { CommonFunc::showItemTips(gear.lockedItems + look); };
    view.listLooks({.count = topLevel(),
                    .inUse = inUse(),
                    .owns = [reached = level()](int look) { return look <= reached; },
                    .name = [this](int look) { return nameOf(look); },
                    .icon = [this](int look) { return gear.steps[look][1]["icon"].text(); },
                    .link = link,
                    .tapped = [this](int look) { tapLook(look); }});
}

// A look that is reached but not worn is requested without a preview; followProperties shows it
// once the property changes.
void GearScreen::tapLook(int look) {
    tappedLook = look;
    if (look > level() || look == inUse())
        preview(look);
    else
        wear(look);
}
