/*
 * Implements the guild getters that need more than one plain read: they build numbered keys, turn
 * positions into ids or substitute defaults. Reads and writes of guild state go to module "guild"
 * of the store, while the player's guild id comes from the hero's properties and rewards and
 * limits from static tables. Lookups by position go through `idAt`, which fetches the ids again on
 * every call, so a position is only good until the list changes.
 */
#include "logic/guild/guild_data.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/activity_records.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "value/text.h"

#include <algorithm>

using namespace GuildProp;

namespace GuildData {
namespace {

const StartupStep loaded("script/guild_func");

constexpr char expedition[] = "guild_building_tanxian_item_list",
               expeditionItem[] = "guild_building_tanxian_item";

// Numbers and texts have separate keys, so property 17 is "guild_prop_17" here and
// "guild_string_prop_17" below. A value set as one can't be read as the other.
std::string numberKey(int property) { return "guild_prop_" + std::to_string(property); }
std::string textKey(int property) { return "guild_string_prop_" + std::to_string(property); }

// Replaces a negative job by `post_normal`; 0 and above pass through.
Number classOf(Number stored) { return stored < 0 ? post_normal : stored; }

} // namespace

std::optional<Number> idAt(const char* list, int position) {
    const std::vector<Key> ids = gdvorlen::get_sub_id_table("guild", list);
    // Positions outside 1 to the size of the list give nothing, which `IdAt` turns into 0 and `At`
    // into an empty value. An empty list thus rejects every position.
    if (position < 1 || position > static_cast<int>(ids.size())) return std::nullopt;
    return ids[position - 1].number();
}

std::vector<std::optional<Number>> getID(std::string_view ids, int count) {
    std::vector<std::string> entries = split(ids, '|');
    if (!entries.empty()) entries.pop_back(); // what follows the last bar isn't an entry
    std::vector<std::optional<Number>> first;
    for (const std::string& entry : entries) {
        // Checked before an entry is added, so a `count` of 0 or less gives an empty result.
        if (std::ssize(first) >= count) break;
        // Keeps the digits at the end of the entry: "a12" gives "12" and "12a" gives "". If all
        // characters are digits, the search returns npos, and adding 1 wraps it to 0, so the whole
        // entry is kept.
        const std::string digits = entry.substr(entry.find_last_not_of("0123456789") + 1);
        // An entry without digits still takes a place, so that the numbers after it keep their
        // positions.
        first.push_back(digits.empty() ? std::nullopt : std::optional(Value(digits).num()));
    }
    return first;
}

Number getMyGuildID() { return HeroData::getProp(EntityProp::attr_guild_id); }
bool hasGuild() { return getMyGuildID() > 0; }

Number getGuildProp(int property) { return gdvorlen::get_data("guild", numberKey(property)).num(); }
Text getGuildStringProp(int property) { return gdvorlen::get_data("guild", textKey(property)).text(); }
void setGuildProp(int property, Number value) { gdvorlen::set_data("guild", numberKey(property), value); }
void setGuildStringProp(int property, const Text& value) {
    gdvorlen::set_data("guild", textKey(property), value);
}

// Row 0 of page 3 has rank (3 - 1) * 10 + 0 + 1 = 21.
int getRankByIndex(int row) { return (getGuildPage() - 1) * getPerPage() + row + 1; }
Number getGuildMaxmember(Number level) { return gdGuilddata[level]["maxmember"].num(); }
Text getGuildBrowerTitleInfo() { return layout["guild.browse.title.info"].text(); }
Text getGuildBrowerTitlePage() { return layout["guild.browse.title.page"].text(); }
Text getGuildBrowerPlaceHolder() {
    return layout["guild.browse.label.guildname.inputframe.placeholder"].text();
}

Number getGuildMemberJob(int position) { return getGuildMemberJobByPID(getGuildMemberPID(position)); }
Number getGuildMemberJobByPID(Number player) {
    // Built on the spot instead of being a constant like its neighbours, because the stored value
    // has to pass through `classOf`.
    return classOf(ById<Number>{members, "guild_member_job"}(player));
}
Number getGuildAllMemberJob(int position) {
    return classOf(At<Number>{allMembers, "guild_member_job"}(position));
}

TextRuns getRecord(int row) {
    // Rows are used directly as keys from 0, unlike the positions that `idAt` takes.
    const Value record = gdvorlen::get_data("guild", "guild_record_list")[row];
    return activity_get_guild_record(record["guild_record_name"].text(),
                                     CommonFunc::getFormatTime(record["guild_record_time"].num()),
                                     record["guild_record_type"].num(), record["guild_record_data"].num());
}

int getIndexByPID(Number post) {
    const std::vector<Key> ids = gdvorlen::get_sub_id_table("guild", getGuildNicknameJob.list);
    // Compares whole keys, so the post has to be wrapped in a `Key` first. The result counts from
    // 1, which leaves 0 free for "not found".
    const auto found = std::ranges::find(ids, Key(post));
    return found == ids.end() ? 0 : static_cast<int>(found - ids.begin()) + 1;
}
// The names are consecutive string properties, starting with index 0 at `guild_nick_normal`.
Text getGuildNickname(int index) { return getGuildStringProp(guild_nick_normal + index); }

Text getDefaultNickname(Number post) {
    const std::string name = gdGuildJobReward[post]["nickname"].text();
    // Both an empty text and "0" mean that the table has no name for this post; the name of the
    // normal post then stands in.
    return name.empty() || name == "0" ? gdGuildJobReward[post_normal]["nickname"].text() : name;
}
Value getJobReward(Number post) { return gdGuildJobReward[post]["reward"]; }
Number getJobRewardCount(Number post) { return gdGuildJobReward[post]["count"].num(); }

void setNicknameSelectPid(Number post) { gdvorlen::set_data("guild", "guild_nickname_select", post); }
Point getNicknameTipPostion() {
    const auto coordinate = [](const char* key) {
        return static_cast<float>(gdvorlen::get_data("guild", key).real());
    };
    // The two coordinates are stored under separate keys, and a tip that was never placed is at 0,
    // 0.
    return {coordinate("guild_nickname_tip_x"), coordinate("guild_nickname_tip_y")};
}
void setNicknameTipPostion(Point position) {
    gdvorlen::set_data("guild", "guild_nickname_tip_x", position.x);
    gdvorlen::set_data("guild", "guild_nickname_tip_y", position.y);
}

std::optional<Number> getGuildTanXianData(int slot) {
    const Value item = gdvorlen::get_sub_data("guild", expedition, slot, expeditionItem);
    // Tells an unfilled slot from one that holds 0, which `num()` alone would not.
    return item.isNothing() ? std::nullopt : std::optional(item.num());
}
void setGuildTanXianData(int slot, Number item) {
    gdvorlen::set_sub_data("guild", expedition, slot, expeditionItem, item);
}
// Empties only the expedition's slots; the rest of the module stays.
void clearGuildTanXianData() { gdvorlen::clear_sub_all("guild", expedition); }

// Drops everything in the module, including the selected post and the tip position. `getMyGuildID`
// and `hasGuild` are unaffected, since they read the hero's properties.
void clear() { gdvorlen::clear_module("guild"); }

} // namespace GuildData
