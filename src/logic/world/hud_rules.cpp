/*
 * Answers what the main screen should show, from the player's event, map, level and buffs and from
 * the game's tables. InEvent and OnMap test the current id against a fixed set. Two functions also
 * change state: markStorySeen saves the mark that unseenStory reads back, and g_dbtx_isneedrefresh
 * lowers a scene property.
 */
#include "logic/world/hud_rules.h"

#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/world/scene_props.h"
#include "value/find_row.h"

#include <algorithm>

namespace {

constexpr int countdown = 1910; // a property of the scene
constexpr IdSet hiddenBuffs{{100101, 100112}};

// Looks through all events in the table, not just the player's current one.
bool anyEventCloses() {
    const Value& times = gdEventTime;
    const std::vector<Key> events = times.keys();
    return std::ranges::any_of(events,
                               [&](const Key& event) { return !times[event]["closetime"].isNothing(); });
}

std::string seenMark(std::int64_t story) { return "story_id" + std::to_string(story); }

} // namespace

bool InEvent::operator()() const { return events(HeroData::getProp(EntityProp::attr_event_in)); }
bool OnMap::operator()() const { return maps(SceneFunc::getCurrentMapID()); }

bool g_is_map_portal_visible(int mapid, int portalid) {
    // A value of 0 shows the portal, and any other number hides it.
    return gdMaps[mapid]["portals"][portalid]["isvisible"].num() == 0;
}

std::int64_t unseenStory(int map) {
    const std::int64_t story = findRow(gdStory, {{"storyType", "map"}, {"storyData", map}}).key.num();
    // A seen story counts as none. The mark is kept for each role under a name such as
    // "story_id12".
    return savedForRole(seenMark(story)) == 1 ? 0 : story;
}

void markStorySeen(std::int64_t story) { saveForRole(seenMark(story), 1); }

bool g_check_is_in_story(int nSceneID) { return unseenStory(nSceneID) != 0; }

// A reborn role passes at any level.
bool g_get_pkmode_open() { return HeroData::getLevel() >= 40 || roleRebirths() > 0; }

bool buffHasIcon(const Key& buff) {
    const std::string icon = gdGenes[buff]["icon"].text();
    return !icon.empty() && icon != "0";
}

bool g_buff_isneedshow(int index) {
    const std::vector<Key> buffs = HeroData::getBuffs();
    if (index < 0 || index >= std::ssize(buffs)) return false;
    // Hidden buffs are matched by their group, not by their own id.
    return buffHasIcon(buffs[index]) && !hiddenBuffs(gdGenes[buffs[index]]["groupid"].num());
}

bool g_dbtx_isneedrefresh() {
    if (HeroData::isInEvent(EID::jqbg)) {
        // Each call takes off one, so how often this is called sets the pace of the countdown.
        cb_set_scene_prop(countdown, cb_get_scene_prop(countdown).num() - 1);
        return true;
    }
    return HeroData::isInEvent(EID::yctt);
}

bool g_activityclosetip_isneedshow() {
    return (HeroData::isInEvent(EID::cgdb) || HeroData::isInEvent(EID::hdhl)) && anyEventCloses();
}

bool g_isneedgetreward() {
    // The id of the event serves as a map id here.
    return gdMaps[HeroData::getProp(EntityProp::attr_event_in)]["crossreward"].isTable();
}
