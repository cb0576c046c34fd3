/*
 * Adds up the attributes of several entries, either as one line of text per type or as a single
 * combat power. Both functions go by one constant table: it decides which types count, and for the
 * lines also their order, their names and the job that sees them.
 */
#include "logic/role/attribute_summary.h"

#include "core/enums.h"
#include "logic/client/user_data.h"
#include "logic/role/combat_power.h"
#include "value/text.h"

#include <algorithm>
#include <cmath>

namespace {

struct Line {
    int type;
    const char* name;
    bool isRange = false;
    int job = 0; // 0: all jobs
};

// A type that is added here appears in the summary and also counts towards its combat power.
constexpr Line order[] = {
    {Combat::prop_HPMax, "生命上限"},
    {Combat::prop_MPMax, "魔法上限"},
    {Combat::prop_Physical_Attack, "物理攻击", true, UserData::CARRER_ZS},
    {Combat::prop_Magical_Attack, "魔法攻击", true, UserData::CARRER_FS},
    {Combat::prop_Taoism_Attack, "道术攻击", true, UserData::CARRER_DS},
    {Combat::prop_Physical_Defense, "物理防御", true},
    {Combat::prop_Magical_Defense, "魔法防御", true},
    {Combat::prop_Hit, "准确"},
    {Combat::prop_Crit, "暴击"},
    {Combat::prop_CritExtraDamage, "暴伤"},
    {Combat::prop_RCrit, "韧性"},
    {Combat::prop_crit_reduce, "暴防"},
};

} // namespace

std::vector<AttributeLine> attributeSummary(const std::vector<Value>& entries, int job) {
    std::vector<AttributeLine> lines;
    for (const Line& line : order) {
        if (line.job && line.job != job) continue;
        std::int64_t least = 0, most = 0;
        for (const Value& entry : entries) {
            if (entry["type"].num() != line.type) continue;
            least += entry[line.isRange ? "min" : "data"].num();
            most += entry["max"].num();
        }
        // The lower end alone decides: 0-5 and 3-5 add up to 3-10, but 0-5 on its own gets no
        // line.
        if (least > 0)
            lines.push_back({line.type, line.name, format(line.isRange ? "%d-%d" : "%d", least, most)});
    }
    return lines;
}

std::int64_t summaryCombatPower(const std::vector<Value>& entries, int job) {
    double sum = 0;
    for (const Value& entry : entries)
        if (std::ranges::count(order, entry["type"].num(), &Line::type))
            sum += wholeCombatPowerOf(entry, job);
    // Rounding up once, after the sum, keeps the fractions: 1.5 and 1.5 give 3 and not 4.
    return static_cast<std::int64_t>(std::ceil(sum));
}
