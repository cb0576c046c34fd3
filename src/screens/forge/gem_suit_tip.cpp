/*
 * Fills a popup with the attribute bonus for the summed levels of the inlaid gems. The constructor
 * adds up the levels, finds the tier reached in gdStoneSuitAttribute and passes its rows through
 * linesOf and valueOf to get the lines for the player's job. Below them come the goal and the
 * lines of the following tier, if there is one. Before the first tier is reached, that tier is
 * shown alone as the goal.
 */
#include "core/tables.h"
#include "logic/items/gems.h"
#include "logic/role/hero_data.h"
#include "logic/text/colour.h"
#include "screens/parts/tier_popup.h"
#include "value/text.h"

namespace {

// Types that are the upper end of a range are left out, because the lower end's line shows both.
const std::map<std::int64_t, const char*> names = {{1, "生命上限"},
                                                   {2, "魔法上限"},
                                                   {3, "血量"},
                                                   {4, "魔法"},
                                                   {5, "物理攻击"},
                                                   {7, "魔法攻击"},
                                                   {9, "道术攻击"},
                                                   {11, "物理防御"},
                                                   {13, "魔法防御"},
                                                   {15, "准确"},
                                                   {16, "闪避"},
                                                   {17, "麻痹"},
                                                   {18, "死亡恢复百分比"},
                                                   {19, "幸运"},
                                                   {20, "魔法值抵消伤害"},
                                                   {21, "暴击"},
                                                   {22, "暴击率"},
                                                   {23, "韧性"},
                                                   {24, "韧性率"},
                                                   {25, "死亡复活CD间隔"},
                                                   {26, "暴击额外伤害"},
                                                   {27, "减伤"},
                                                   {28, "内功最大值"},
                                                   {29, "内功值"},
                                                   {30, "生命恢复"},
                                                   {31, "魔法恢复"},
                                                   {32, "内功恢复"}};

// Gives a range when there is no data and min is above 0, otherwise a single number, for which
// data goes before max. Min 10 and max 20 give "10-20", while min 0 and max 20 give "20". A number
// of zero or less gives an empty text, which linesOf takes as nothing to show.
std::string valueOf(const Value& entry) {
    if (!entry["data"] && entry["min"].num() > 0) return format("%d-%d", entry["min"], entry["max"]);
    const std::int64_t single = (entry["data"] ? entry["data"] : entry["max"]).num();
    return single > 0 ? std::to_string(single) : "";
}

// The map puts the lines in order of type, whatever the order in the table, and a later entry of
// the same type replaces an earlier one. Types missing from names are dropped.
std::vector<AttributeLine> linesOf(const Value& tier) {
    std::map<std::int64_t, std::string> values;
    for (const Value& entry : tier["attrs"].list())
        if (entry["job"].num() == HeroData::getJob()) values[entry["type"].num()] = valueOf(entry);
    std::vector<AttributeLine> lines;
    for (const auto& [type, value] : values)
        if (names.contains(type) && !value.empty())
            lines.push_back({static_cast<int>(type), names.at(type), value});
    return lines;
}

// The bonus for the sum of the levels of all inlaid gems.
class GemStoneSuitAttribute final : public TierPopup {
public:
    explicit GemStoneSuitAttribute(const OpenArgs& open) : TierPopup(open) {
        for (const ItemPtr& gem : inlaidGems()) total += gdItems[gem->sid]["level"].num();
        // Tiers count from 1, so 0 can mean that none is reached. The loop keeps the last match,
        // so the tiers must be listed by rising reqlvl. With tiers at 10, 20 and 30 and a total of
        // 25, reached is 2.
        std::size_t reached = 0;
        for (std::size_t tier = 1; tier <= gdStoneSuitAttribute.value().length(); ++tier)
            if (gdStoneSuitAttribute[tier]["reqlvl"].num() <= total) reached = tier;

        // Past the last tier there is no row to find, which the test of next below relies on to
        // leave out the second half.
        const Value shown = gdStoneSuitAttribute[reached ? reached : 1],
                    next = gdStoneSuitAttribute[reached + 1];
        if (!shown) return;
        find<Label>("Label_dec").setText(goalOf(shown));
        auto& progress = find<Label>("Label_dec_1");
        progress.setText(progressOf(shown));
        if (reached) progress.setColour(*g_get_color("g"));
        addAttributes(linesOf(shown), reached);
        if (!reached || !next) return;
        addHeading(goalOf(next) + progressOf(next));
        addAttributes(linesOf(next), false);
    }

private:
    static std::string goalOf(const Value& tier) { return format("全身宝石达到%d级", tier["reqlvl"]); }
    std::string progressOf(const Value& tier) const { return format("(%d/%d)", total, tier["reqlvl"]); }

    std::int64_t total = 0;
};

const ScreenOf<GemStoneSuitAttribute> registered{"GemStoneSuitAttribute"};

} // namespace
