/*
 * Runs the progress bar of a gathering action on a repeating timer and closes it when an event
 * ends the action. A derived class calls start(), which leads to a tick per percent, then onFull()
 * and onStopped(). Events take a separate path through isEndedBy(), which a derived class can
 * replace.
 */
#include "screens/activity/gathering_bar.h"

#include "core/enums.h"
#include "logic/items/item_rules.h"
#include "logic/runtime/main_interface.h"
#include "logic/world/scene_props.h"
#include "screens/parts/effect.h"
#include "screens/parts/news.h"

namespace {

constexpr int full = 100;

bool bringsOre(const Event& event) {
    return isFrom(event, "msg_change", {itemAdded, itemCounted}) && isOre(event.value(2).num());
}

} // namespace

GatheringBar::GatheringBar(const OpenArgs& open) : Screen(open), id(open.eventValue(2).num()) {}

void GatheringBar::start(const Pace& pace) {
    stop(timer);
    percent = pace.start;
    bar.setPercent(percent);
    Panel& place = find<Panel>("Panel_Effect");
    place.removeChildren();
    addEffect(place, pace.effect);
    timer = every(pace.step, [this] { tick(); });
}

void GatheringBar::tick() {
    if (percent > full) {
        // The timer is stopped before the call, so onStopped() may call start() without losing the
        // new timer.
        stop(timer);
        return onStopped();
    }
    bar.setPercent(percent);
    // At 100 this calls onFull() and leaves 101, which makes the next tick stop. Mining starts at
    // 4 and so shows 100 on its 97th tick.
    if (percent++ == full) onFull();
}

bool GatheringBar::isEndedBy(const Event& event) const {
    if (event.is("msg_change", "HandleMessageEntityHpChangeDelayMyNotify"))
        return isEndedByLoss(event.value(3).num());
    if (event.is("msg_finish", "HandleMsgPlayerMineonEntityResponse")) return !hasSucceeded(event);
    return event.is("msg_change", "HandleMessagePlayerMoveNotify") ||
           event.is("msg_change", "HandleMessageImBeAttackedDelayNotify") ||
           event.is("msg_change", "HandleMessageMapSelfEnterNotify") ||
           event.is("ui_notify", "UINotifyPlayerUseSkill") ||
           event.is("msg_finish", "HandleMessagePickPlantResponse");
}

void GatheringBar::onEvent(const Event& event) {
    if (isEndedBy(event)) return close();
    if (id != 0 || !bringsOre(event) || !hasEnteredGame()) return;
    close();
    openScreen("Actstdbprogresspanel");
}

void GatheringBar::onClosed() { showMainInterface(); }
