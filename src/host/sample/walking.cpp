/*
 * Carries out one action of the role at a time, a walk or a gathering, by means of timers.
 * Starting an action first breaks off the current one, then stores the new one with its callbacks
 * in the shared activity and sets a timer. A walk sets a new timer for each tile until it reaches
 * its goal, while gathering needs just one; both then end in finishAction. The number in the
 * activity changes with each end, which makes timers left over from earlier actions do nothing.
 */
#include "host/sample/walking.h"

#include "core/anim_element.h"
#include "core/tables.h"
#include "host/desk/drawer.h"
#include "value/find_row.h"
#include "value/run.h"

#include <algorithm>
#include <utility>

namespace {

constexpr double secondsForTile = 0.2;

struct Activity {
    int number = 0; // increases when an action begins or ends
    int act = AnimElement::Idle;
    Callback done = {}, brokenOff = {};
};
Run<Activity> activity{Until::RoleReleased};

void goOnAfter(double seconds, Callback then) {
    // The number is taken now and compared when the time is up. If the action has ended by then,
    // its follow-up is dropped.
    Host::current().later(seconds, [then, number = activity->number] {
        if (activity->number == number) then();
    });
}

void finishAction() {
    // The activity is back to idle before the callback runs, because the callback may start a new
    // action. Resetting afterwards would wipe that one out.
    const Activity ended = std::exchange(*activity, {activity->number + 1});
    if (ended.done) ended.done();
}

void stepTowards(Host::Cell goal) {
    Host::Cell& at = Host::current().role.cell;
    if (at.x == goal.x && at.y == goal.y) return finishAction();
    // Both axes move at once, by one tile at most. From (0, 0) to (3, 1), the role passes (1, 1)
    // and (2, 1) and arrives after three steps.
    at.x += std::clamp(goal.x - at.x, -1, 1);
    at.y += std::clamp(goal.y - at.y, -1, 1);
    msgChange("HandleMessagePlayerMoveNotify");
    goOnAfter(secondsForTile, [goal] { stepTowards(goal); });
}

const DrawerRow rows[] = {{"角色动作", "走开几步",
                           [](Host& host) {
                               walkTo({host.role.cell.x + 3, host.role.cell.y});
                           }},
                          {"角色动作", "受到攻击", [](Host&) {
                               standStill();
                               msgChange("HandleMessageImBeAttackedDelayNotify");
                           }}};

} // namespace

void standStill() {
    const Activity ended = std::exchange(*activity, {activity->number + 1});
    if (ended.brokenOff) ended.brokenOff();
}

void stopWalking() {
    if (activity->act == AnimElement::Walk) standStill();
}

void walkTo(Host::Cell cell, Callback arrived) {
    // This raises the number even if the role was idle, so the number kept in the next statement
    // is one that no older timer has.
    standStill();
    *activity = {activity->number, AnimElement::Walk, std::move(arrived)};
    // Even if the role already stands on the cell, the arrival comes after one interval and not
    // within this call.
    goOnAfter(secondsForTile, [cell] { stepTowards(cell); });
}

void gather(double seconds, Callback done, Callback brokenOff) {
    standStill();
    *activity = {activity->number, AnimElement::gathering, std::move(done), std::move(brokenOff)};
    goOnAfter(seconds, finishAction);
}

void onArrival(Callback arrived) {
    // If the role isn't walking, the callback is dropped without being called.
    if (activity->act == AnimElement::Walk) activity->done = std::move(arrived);
}

std::optional<Host::Cell> cellOfNpc(std::int64_t npc) {
    const Value place = findRow(gdMaps[Host::current().role.map]["npcs"], {{"id", npc}}).row;
    if (!place) return {};
    return Host::Cell{static_cast<int>(place["posx"].num()), static_cast<int>(place["posy"].num())};
}

int AnimElement::getActState() { return activity->act; }
