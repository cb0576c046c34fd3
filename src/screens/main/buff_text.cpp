/*
 * Turns buffs into text and icons for the buff screens. shownBuffs picks the player's buffs that
 * have an icon and aren't in a hidden group. For one of these, textOfOwnBuff takes a snapshot in
 * Buff, and the first matching rule picks the values that are filled into the description.
 * textOfGhostBuff doesn't use that snapshot, which reads the hero's data, and takes values from a
 * skill instead.
 */
#include "screens/main/buff_text.h"

#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/role/ardent_ring.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/tables/id_sets.h"
#include "logic/text/colour.h"
#include "logic/text/count_text.h"
#include "logic/text/time_text.h"
#include "logic/world/hud_rules.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int attackOfSkill = 201;
constexpr IdSet hiddenGroups{{100101, 100112}, 100505, {100626, 100634}, {100636, 100637}};

using Values = std::vector<Value>;

struct Buff {
    // The remaining time is duration plus start minus now, but at least 0: 600 seconds from 1000
    // leave 400 at 1200 and 0 at 1700.
    explicit Buff(const Key& gene)
        : gene(gene.number()), group(gdGenes[gene]["groupid"].num()), x(data("buff_datax")),
          y(data("buff_datay")), z(data("buff_dataz")),
          left(std::max<std::int64_t>(0, HeroData::getBuffTime(this->gene) +
                                             HeroData::getBuffStartTime(this->gene) - storedWorldTime())) {}

    // gene has to stay the first member, because data reads it while x, y and z are being
    // initialised.
    const std::int64_t gene, group, x, y, z, left; // left: seconds

private:
    std::int64_t data(const char* key) const {
        return gdvorlen::get_sub_data("hero", "buff_list", gene, key).num();
    }
};

std::string percent(const Value& value) { return value.text() + "%"; }

// 5400 gives " 1小时30分钟", as %2d pads the hours with a space; less than a minute gives "00分钟".
std::string inMinutes(std::int64_t left) {
    const std::int64_t minutes = left % Seconds::hour / Seconds::minute;
    return left < Seconds::hour ? format("%02d分钟", minutes)
                                : format("%2d小时%02d分钟", left / Seconds::hour, minutes);
}

// Shows at most three units and drops the rest: 90061 gives "1天1小时1分钟" without its last second,
// 125 gives "2分钟5秒" and 0 gives "0秒".
std::string inSeconds(std::int64_t left) {
    const std::int64_t hours = left % Seconds::day / Seconds::hour,
                       minutes = left % Seconds::hour / Seconds::minute, seconds = left % Seconds::minute;
    if (left >= Seconds::day) return format("%d天%d小时%d分钟", left / Seconds::day, hours, minutes);
    if (hours > 0) return format("%d小时%d分钟", hours, minutes);
    return minutes > 0 ? format("%d分钟%d秒", minutes, seconds) : format("%d秒", seconds);
}

// Below an hour only the larger unit is shown, rounded down: 125 gives "2分钟" and 45 gives "45秒".
std::string inOneUnit(std::int64_t left) {
    const std::int64_t minutes = left % Seconds::hour / Seconds::minute, seconds = left % Seconds::minute;
    if (left < Seconds::hour && minutes > 0) return format("%d分钟", minutes);
    if (minutes == 0 && seconds > 0) return format("%d秒", seconds);
    return inSeconds(left);
}

// The bonus comes from the ring's present level, not from the buff's own data.
std::string ringBonus() { return percent(gdArdentRing[ArdentRing::level()]["atkadd"].num()); }

// The values in a buff's description, by buff or by group of buffs. The first rule that matches applies.
struct Rule {
    IdSet genes, groups;
    Values (*values)(const Buff&);
};
// Each function returns the values in the order in which formatRuns gets them, which differs from
// rule to rule: z, y, x for buff 201. A rule applies if either the buff or its group is in its
// sets, so where two rules overlap, the narrower one has to stand first.
const Rule rules[] = {
    {{200}, {}, [](const Buff& b) -> Values { return {hundredthsText(b.x)}; }},
    {{201},
     {},
     [](const Buff& b) -> Values {
         return {b.z, b.y, b.x};
     }},
    {{12},
     {},
     [](const Buff& b) -> Values {
         return {percent(b.y), b.z};
     }},
    {{31},
     {},
     [](const Buff& b) -> Values {
         return {b.x, format("%d秒", b.left)};
     }},
    {{},
     {100602},
     [](const Buff& b) -> Values {
         return {b.x, inOneUnit(b.left)};
     }},
    {{},
     {100007},
     [](const Buff&) -> Values { return {HeroData::getProp(EntityProp::attr_restore_buff_value)}; }},
    {{}, {100504}, [](const Buff& b) -> Values { return {b.x}; }},
    {{}, {100604}, [](const Buff& b) -> Values { return {-b.x}; }},
    {{}, {{100001, 100006}, 100025}, [](const Buff& b) -> Values { return {inMinutes(b.left)}; }},
    {{}, {100324}, [](const Buff& b) -> Values { return {percent(b.x)}; }},
    {{},
     {{100325, 100326}},
     [](const Buff& b) -> Values {
         return {b.z, percent(b.x)};
     }},
    {{},
     {ArdentRing::buff},
     [](const Buff& b) -> Values {
         return {ringBonus(), inSeconds(b.left)};
     }},
    {{70102, 70103},
     {{100010, 100024}, 100711, 100715, 70102, 70103},
     [](const Buff& b) -> Values { return {inSeconds(b.left)}; }},
};
constexpr IdSet onlyTime{{30011, 30012}}; // described only by the time that is left

TextRuns named(const Key& buff, const TextRuns& description) {
    TextRuns text = {{gdGenes[buff]["name"].text(), g_get_color("o")}, {":", {}}};
    text.insert(text.end(), description.begin(), description.end());
    return text;
}

} // namespace

std::vector<Key> shownBuffs() {
    std::vector<Key> buffs = HeroData::getBuffs();
    std::erase_if(buffs, [](const Key& buff) {
        return !buffHasIcon(buff) || hiddenGroups(gdGenes[buff]["groupid"].num());
    });
    return buffs;
}

TextRuns textOfOwnBuff(const Key& key) {
    const Buff buff(key);
    // These buffs are settled before the description is read, so no rule can apply to them.
    if (onlyTime(buff.group)) return named(key, {{minutesText(buff.left), {}}});
    const TextRuns description = richRuns(gdGenes[key]["desc"].text());
    const auto rule = std::ranges::find_if(
        rules, [&](const Rule& one) { return one.genes(buff.gene) || one.groups(buff.group); });
    // Without a rule, the description is shown as it stands.
    return named(key, rule == std::end(rules) ? description : formatRuns(description, rule->values(buff)));
}

TextRuns textOfGhostBuff(const Key& buff, std::int64_t skill) {
    const std::string description = gdGenes[buff]["desc"].text();
    if (buff == Key(attackOfSkill)) {
        // The values of this buff come from the row of the skill that caused it. If there is no
        // such row, the description is returned without values.
        const Value row = gdSkills[skill];
        if (!row) return richRuns(description);
        return named(
            buff, formatRuns(richRuns(description),
                             {percent(row["datau"].num()), percent(row["datay"].num()), row["dataz"].num()}));
    }
    return named(buff, richRuns(description.empty() ? "描述为空。" : description));
}

// The caller owns the icon. It has to test for null or, like BuffState, pass only buffs that come
// from shownBuffs.
std::unique_ptr<Image> iconOfBuff(const Key& buff) {
    if (!buffHasIcon(buff)) return nullptr;
    auto icon = std::make_unique<Image>(gdGenes[buff]["icon"].text());
    icon->setSize({40, 40});
    return icon;
}
