/*
 * Turns the description in a RewardTrack into the current state of its rows and answers the red
 * point questions. Nothing is cached: rows() reads the claims and counts again on each call, and
 * hasReward() and progress() both go through it. EventMarks joins a condition, such as
 * hasReward(), with the event's window, which the track itself doesn't check.
 */
#include "logic/events/reward_track.h"

#include "core/enums.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"

#include <algorithm>

std::vector<RewardRow> RewardTrack::rows() const {
    std::vector<RewardRow> rows;
    const std::int64_t flags = claimed();
    const std::int64_t hero = has ? has() : 0;
    for (const Value& data : list().list()) {
        if (rows.size() == maxRows) break;
        // The number and data come first, as the measures called below may read them.
        RewardRow row{.number = static_cast<int>(rows.size()) + 1, .data = data};
        row.needs = needs(row);
        row.has = hasForRow ? hasForRow(row) : hero;
        row.isClaimed = isClaimed(flags, row.number);
        if (stockProperty || handedOut) {
            const std::int64_t gone =
                handedOut ? handedOut(row) : getWorldDataX(stockProperty + row.number - 1);
            // A stock of 10 with 12 handed out leaves 0, not -2, so the next line can compare with
            // 0.
            row.left = std::max<std::int64_t>(0, data[stock].num() - gone);
            row.isSoldOut = row.left == 0;
        }
        row.isClaimable = !row.isClaimed && row.isReached() && !(row.isSoldOut && pageHasStock);
        rows.push_back(std::move(row));
    }
    return rows;
}

bool RewardTrack::hasReward() const {
    return std::ranges::any_of(rows(), [this](const RewardRow& row) {
        // A sold-out row doesn't count here, even where pageHasStock is false and the page still
        // offers it.
        return row.number <= redPointRows && row.isReached() && !row.isSoldOut &&
               (keepsRedPointWhenClaimed || !row.isClaimed);
    });
}

std::vector<std::int64_t> RewardTrack::progress() const {
    // The claims are included so that claiming changes the result even when no count moves.
    std::vector<std::int64_t> counts{claimed()};
    for (const RewardRow& row : rows()) counts.push_back(row.has);
    return counts;
}

std::function<Value()> listIn(const GameTable& table, const char* key) {
    return [&table, key] { return table[key]; };
}

RowMeasure field(const char* name) {
    return [name](const RewardRow& row) { return row.data[name].num(); };
}

std::int64_t rowNumber(const RewardRow& row) { return row.number; }

Measure heroProp(int property) {
    return [property] { return HeroData::getProp(property); };
}
Measure eventX(int event) {
    return [event] { return eventCounter(event).x; };
}
Measure eventY(int event) {
    return [event] { return eventCounter(event).y; };
}
Measure eventZ(int event) {
    return [event] { return eventCounter(event).z; };
}

RowMeasure flagOf(const Measure& flags) {
    return [flags](const RewardRow& row) { return std::int64_t{isClaimed(flags(), row.number)}; };
}

bool EventMarks::isMarked(int event) const {
    const auto mark =
        std::ranges::find(marks, event, [](const EventMark& each) { return each.window.event; });
    // The condition runs only while the window is open. If two marks share an event number, only
    // the first one counts.
    return mark != marks.end() && mark->window.isOpen(event) && mark->condition();
}

std::optional<bool> EventMarks::ofTab(int event) const {
    if (std::ranges::find(unmarked, event) != unmarked.end()) return std::nullopt;
    return isMarked(event);
}
