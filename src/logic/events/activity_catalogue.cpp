/*
 * Turns a view and a position into a row of the game tables, and reads single fields from that row
 * for the activity hall. The view selects a list, the entry in it yields an id, and the id leads
 * to the data of an activity or of a boss event. The schedule functions compare the rows of
 * gdEventTime with the seconds since midnight instead. Announcing takes two calls in order:
 * g_check_dailyevent() remembers the row it found, and set_event_daily() marks that row.
 */
#include "logic/events/activity_catalogue.h"

#include "core/enums.h"
#include "core/log.h"
#include "core/seconds.h"
#include "logic/events/server_days.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/text/time_text.h"

#include <algorithm>
#include <set>

using namespace ActivityView;

namespace {

// These are row numbers of gdEventTime.
struct Announcements {
    // The rows already announced. As a set, it isn't changed by marking a row twice.
    std::set<int> tEventDaily;
    // Stays 0 until a check finds a row. Rows count from 1, so marking before that affects none of
    // them.
    int lastFound = 0;
};
Run<Announcements> announced{Until::Reload};
const StartupStep loaded("script/activity_func");

// For each view its list, and the field that holds the id if the entries are rows.
const struct {
    const GameTable& list;
    // Null if the entry itself is the id. The elements of `views` must stay in the order of the
    // ActivityView enum, because a view is used directly as the index.
    const char* idField;
} views[] = {{gdEventTime, "id"},    {gdEventInstance, nullptr}, {gdEventAllDay, nullptr},
             {gdWorldBoss, nullptr}, {gdMapBoss, nullptr},       {gdEventWeek, "eid"}};

using Views = std::initializer_list<int>;
// The order matters to activity_get_activity_type(), which returns the first view that lists an
// activity.
const Views allViews = {time_activity, daily_dungeon, day_activity, world_boss, scene_boss, week_activity};
const Views activityViews = {time_activity, daily_dungeon, day_activity, week_activity};
const Views bossViews = {world_boss, scene_boss};

bool isAmong(Views known, int view) { return std::ranges::find(known, view) != known.end(); }

// Must come before any use of views[view], since another number would read outside the array.
// `asker` is the name of the public function, so that the log shows which call was wrong.
bool accepts(const char* asker, Views known, int view) {
    if (isAmong(known, view)) return true;
    Log::error(std::string(asker) + ", unknown viewType:" + std::to_string(view));
    return false;
}

// Expects a view that was already accepted. Only the timed list goes through the lookup that
// reports an unknown row.
Value entryAt(int view, int position) {
    return view == time_activity ? get_time_activity_data(position) : views[view].list[position];
}

int idOf(int view, const Value& entry) {
    return (views[view].idField ? entry[views[view].idField] : entry).num();
}

// The row of an activity or a boss event.
Value rowAt(const char* asker, Views known, int view, int position) {
    if (!accepts(asker, known, view)) return {};
    const Value entry = entryAt(view, position);
    // Without this, a position past the end would go on to look up an id that doesn't exist and
    // log a misleading error.
    if (!entry) return {};
    const int id = idOf(view, entry);
    return isAmong(bossViews, view) ? get_world_boss_data(id) : get_activity_data(id);
}

// Counts from 0, whereas entryAt() counts from 1, so a caller has to add 1 to get a position.
// Empty if the view doesn't list the id.
std::optional<int> firstIndex(int view, int id) {
    const std::vector<Value> entries = views[view].list.value().list();
    const auto found =
        std::ranges::find(entries, id, [view](const Value& entry) { return idOf(view, entry); });
    if (found == entries.end()) return std::nullopt;
    return found - entries.begin();
}

// Prefers a row that is running, then one still to come, then one that is over. The last of several wins.
int timedIndex(int activity) {
    // Rows from this number on count as still to come, whatever their stored state says.
    const std::int64_t firstToCome = gdvorlen::get_data("activity", "unstart_id").num();
    int running = 0, toCome = 0, over = 0;
    for (int row = 1; row <= activity_get_activity_cnt(time_activity); ++row) {
        if (gdEventTime[row]["id"].num() != activity) continue;
        // With rows 3, 7 and 9 for the activity, 8 as the first to come and only state_7 equal to
        // 1, this sets over = 3, running = 7 and toCome = 9. The result is then 7 - 1 = 6.
        const bool runs = gdvorlen::get_data("activity", "state_" + std::to_string(row)) == 1;
        (row >= firstToCome ? toCome : runs ? running : over) = row;
    }
    // Row numbers start at 1, so 0 means that no such row was found. An activity without rows
    // gives index 0, not an empty result.
    return std::max(1, running ? running : toCome ? toCome : over) - 1;
}

RequiredLevel levelOf(const Value& row) { return {row["reborn"].num(), row["requirelvl"].num()}; }

BossPlace placeOf(const Value& boss) {
    const Value place = boss["refresh"];
    // Without a map the coordinates mean nothing, so all stay 0.
    if (!place["id"]) return {};
    return {static_cast<int>(place["id"].num()), static_cast<int>(place["x"].num()),
            static_cast<int>(place["y"].num())};
}

// `second` counts from midnight; a full timestamp has to be reduced first.
bool isDuring(const Value& row, std::int64_t second) {
    return row["starttime"].num() <= second && second <= row["stoptime"].num();
}

// Key 0 means every day, and Sunday is 7.
bool isHeldOn(const Value& dates, std::int64_t time) {
    const int weekday = localTime(time).weekday;
    // localTime() gives 0 for Sunday, but key 0 is taken by "every day", hence the change to 7.
    return dates[0] || dates[weekday ? weekday : 7];
}

Value tabOf(const char* asker, std::optional<int> view) {
    // Views count from 0 and the tabs of the table from 1.
    if (view) return gdEventByTab[*view + 1];
    Log::error(std::string(asker) + ", unknown viewType:");
    return {};
}

} // namespace

Value get_activity_data(int activity) {
    return rowOrError(gdEventData, activity, "get_activity_data, unknown activityID:");
}

RequiredLevel get_activity_require_level(int activity) { return levelOf(get_activity_data(activity)); }

std::int64_t get_event_vip_add_count(int activity, int vipLevel) {
    // Level 0 is no VIP, so gdVIP isn't consulted for it.
    return get_activity_data_x(activity) + (vipLevel ? gdVIP[vipLevel]["addcnt"].num() : 0);
}

std::optional<std::int64_t> get_activity_need_item_count(int activity) {
    for (const Value& tab : gdEventByTab.value().list())
        for (const Value& entry : tab.list())
            if (entry["eventid"] == activity)
                return entry["needItemCnt"] ? std::optional(entry["needItemCnt"].num()) : std::nullopt;
    return std::nullopt;
}

Value get_time_activity_data(int row) {
    return rowOrError(gdEventTime, row, "get_time_activity_data, unknown index:");
}

int get_time_activity_visible(int row) {
    const Value timed = get_time_activity_data(row), hidden = timed["visable"];
    // Despite its name, the field hides a row: a missing value or 0 leaves it visible, and any
    // other value hides it. The result is 0 or 1, so the count below can add it up.
    return timed && (hidden.isNothing() || hidden == 0);
}

int get_time_activity_visible_cnt() {
    int count = 0;
    for (int row = activity_get_activity_cnt(time_activity); row >= 1; --row)
        count += get_time_activity_visible(row);
    return count;
}

int activity_get_activity_cnt(int view) {
    return accepts(__func__, allViews, view) ? views[view].list.value().length() : 0;
}

int activity_get_activity_id(int view, int position) {
    return accepts(__func__, allViews, view) ? idOf(view, entryAt(view, position)) : 0;
}

std::string activity_get_activity_name(int view, int position) {
    const Value row = rowAt(__func__, allViews, view, position);
    // A boss without a row gets a substitute name made from its position, such as "Boss3". Other
    // views then give an empty name.
    return !row && isAmong(bossViews, view) ? "Boss" + std::to_string(position) : row["name"].text();
}

std::string activity_get_activity_desc(int view, int position) {
    // Bosses are answered before the lookup, which would log an error for their views.
    return isAmong(bossViews, view) ? "" : rowAt(__func__, activityViews, view, position)["summary"].text();
}

std::string activity_get_activity_reward(int view, int position) {
    return rowAt(__func__, activityViews, view, position)["mainreward"].text();
}

ActivityTime activity_get_activity_time(int view, int position) {
    // Only the entries of these two views are rows with times of their own.
    if (!accepts(__func__, {time_activity, week_activity}, view)) return {};
    const Value entry = entryAt(view, position);
    return {entry["starttime"].num(), entry["stoptime"].num()};
}

RequiredLevel activity_get_activity_level(int view, int position) {
    return levelOf(rowAt(__func__, activityViews, view, position));
}

int activity_get_activity_enter_max(int view, int position) {
    return rowAt(__func__, {daily_dungeon}, view, position)["datax"].num();
}

ActivityNpc activity_get_activity_npc(int view, int position) {
    const int npc = rowAt(__func__, activityViews, view, position)["npc"].num();
    // A number of 0 or less means that there is no NPC, so no name is requested.
    return npc > 0 ? ActivityNpc{npc, cb_get_npc_name(npc)} : ActivityNpc{};
}

int activity_get_boss_id(int view, int position) {
    return rowAt(__func__, bossViews, view, position)["bossid"].num();
}

RequiredLevel activity_get_boss_require_level(int view, int position) {
    return levelOf(rowAt(__func__, bossViews, view, position));
}

std::int64_t activity_get_boss_max_exp(int view, int position) {
    return rowAt(__func__, bossViews, view, position)["boss"]["exp"].num();
}

BossPlace activity_get_boss_map_id(int view, int position) {
    const Value boss = rowAt(__func__, bossViews, view, position);
    BossPlace place = placeOf(boss);
    // A boss without a map gets the name "scene". For a view that isn't a boss view, the name
    // stays empty.
    if (isAmong(bossViews, view))
        place.mapName = boss["refresh"]["id"] ? cb_get_scene_name(place.map) : "scene";
    return place;
}

// Empty only if an accepted view other than the timed one lacks the activity. An unknown view
// gives 0, and the timed view gives 0 for an activity without rows.
std::optional<int> activity_get_activity_index(int view, int activity) {
    if (!accepts(__func__, allViews, view)) return 0;
    return view == time_activity ? timedIndex(activity) : firstIndex(view, activity);
}

int activity_get_activity_type(int activity) {
    for (const int view : allViews)
        if (firstIndex(view, activity)) return view;
    // Also the answer for an activity that no view lists, so this result alone doesn't prove that
    // it is a timed one.
    return time_activity;
}

Value get_world_boss_data(int event) {
    return rowOrError(gdWorldMonEvent, event, "get_world_boss_data, unknown bossID:");
}
BossPlace activity_get_boss_pos(int event) { return placeOf(get_world_boss_data(event)); }
// Reads the table directly, without the error that get_world_boss_data() reports for an unknown
// id.
RequiredLevel g_get_boss_require_level(int event) { return levelOf(gdWorldMonEvent[event]); }

int copy_get_event_cnt(std::optional<int> view) { return tabOf(__func__, view).length(); }
int copy_get_event_id(std::optional<int> view, int position) {
    return tabOf(__func__, view)[position + 1]["eventid"].num();
}

int g_get_activity_state(std::int64_t time, int activity) {
    // Tells "has no times" apart from "not running now" before the date is considered.
    if (!firstIndex(time_activity, activity)) return -1;
    // At 20:00 on a day without a clock change this is 72000, so a row from 72000 to 75600 matches
    // through 21:00:00.
    const std::int64_t second = time - localMidnight(time);
    return isHeldOn(gdEventData[activity]["dates"], time) &&
           std::ranges::any_of(gdEventTime.value().list(), [=](const Value& row) {
               return row["id"] == activity && isDuring(row, second);
           });
}

int g_get_gcz_state(std::int64_t time) {
    const Value siege = findRow(gdEventTime, {{"id", EID::gcz}}).row;
    if (!siege || time % Seconds::day < siege["starttime"].num()) return 0;
    // The start has been reached here, so not being inside the period means it is over. With a
    // siege from 72000 to 75600, second 71999 gives 0, both limits give 1, and 75601 gives 2.
    return isDuring(siege, time % Seconds::day) ? 1 : 2;
}

bool g_check_dailyevent(std::int64_t time) {
    int number = 0;
    for (const Value& row : gdEventTime.value().list()) {
        ++number;
        // Stricter than get_time_activity_visible(): a row with any value in this field is passed
        // over, even 0.
        if (!row["visable"].isNothing() || !isDuring(row, time - localMidnight(time))) continue;
        // The first match decides the answer, also when it was announced before. If nothing
        // matches, the number from an earlier check remains.
        announced->lastFound = number;
        return !announced->tEventDaily.contains(number);
    }
    return false;
}

void set_event_daily() { announced->tEventDaily.insert(announced->lastFound); }

std::int64_t GetActivityCfgVer(std::int64_t script) {
    const Value version = (*tActivityCfgVer)[script]["Ver"];
    return version ? version.num() : 1;
}
