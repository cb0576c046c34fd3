// The pop-ups of the legend equipment screen.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/legend_slot.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/text/colour.h"
#include "screens/legend/legend_skills.h"
#include "screens/parts/tier_popup.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Opened with the slot.
class PassEquipSkillPanel final : public Tip {
public:
    // Only the slots listed in legendSkills have something to show. For the others the constructor
    // returns before it touches a widget, so the pop-up stays as loaded.
    explicit PassEquipSkillPanel(const OpenArgs& open) : Tip(open) {
        constexpr std::int64_t top = 10;
        const LegendSkill* skill = legendSkillOf(static_cast<int>(open.value(1).num()));
        if (!skill) return;
        const LegendSlot slot{skill->slot};
        // The next level stops at the top: level 0 gives 1, and level 10 gives 10 again rather
        // than a row past the tenth.
        const std::int64_t level = slot.level(), next = std::min(level + 1, top);
        const auto describe = [skill](std::int64_t at) {
            return richRuns(gdLegendGendData[skill->line]["elems"][at]["desc"].text());
        };
        find<Image>("Image_Icon").setPicture(skill->icon);
        find<Label>("Label_Name").setText(skill->name);

        // The learned and the coming panel both hold a widget named "Label_root", so each search
        // below names its parent panel.
        auto &unlearned = find<Widget>("Panel_75"), &learned = find<Widget>("Panel_76"),
             &coming = find<Widget>("Panel_Next");
        unlearned.setVisible(level <= 0);
        learned.setVisible(level > 0);
        find<Label>("Label_dec_1", &unlearned).setText(slot.pieceName() + "专属");
        find<Label>("Label_skill_1", &learned).setText(format("%d级", level));
        // The learned panel is filled even while it is hidden. At level 0 the clamp reads the text
        // of level 1, so the table is not asked for row 0.
        find<RichText>("Label_root", &learned).setRuns(describe(std::clamp<std::int64_t>(level, 1, top)));
        find<Label>("Label_skill_3").setText(format("%d级", next));
        find<RichText>("Label_root", &coming).setRuns(describe(next));
        // At the top level nothing is coming: its panel is hidden and the board grows by a
        // negative height, which closes the gap.
        if (level < top) return;
        coming.setVisible(false);
        growBoard(layout(), -coming.size().h);
    }
};

// The bonuses for a level that all ten pieces have reached.

std::vector<AttributeLine> soulRows(const Value& tier) {
    return attributeLines(tier["attrs"], HeroData::getJob(), {.asStored = true});
}

// Leaves out the attacks of other jobs. An attack's maximum is in the row after its minimum.
std::vector<AttributeLine> patternRows(const Value& tier) {
    constexpr int life = 1, crit = 21, critDamage = 26;
    const int job = HeroData::getJob(), attack = attackOf(job).least;
    const Value rows = tier["attr"];
    std::vector<AttributeLine> lines;
    for (std::size_t i = 1; i <= rows.length(); ++i) {
        // Rows count from 1, and a row is formatted before it is known whether it will be kept.
        AttributeLine line = attributeLine(rows[i], {.asStored = true});
        // A minimum of 100 followed by a row of 150 becomes "100-150". The row of the maximum has
        // a type of its own and is dropped by the test below.
        if (line.type == attack) line.value += "-" + rows[i + 1]["data"].text();
        // Both critical types are kept for every job, while a life row must also carry the
        // player's job.
        if (line.type == attack || line.type == crit || line.type == critDamage ||
            (line.type == life && rows[i]["job"].num() == job))
            lines.push_back(line);
    }
    return lines;
}

// Everything in which the two chains differ. ChainPopup holds the common logic and reads its
// table, levels and rows through this.
struct Chain {
    ScreenInfo screen;
    const char* heading;
    const GameTable& tiers;
    // A pointer to the getter, so that the same code can count either the piece's level or its
    // pattern level.
    std::int64_t (LegendSlot::*level)() const;
    int step; // from one tier to the next
    // The column of the tier's name, and the heading used when that column is empty.
    const char *nameField, *unnamed;
    std::vector<AttributeLine> (*rows)(const Value& tier);
};

constexpr const char* board = "GemStoneSuitAttribute";
const Chain chains[] = {
    {.screen = {"PassingEquipAttribute", board, board},
     .heading = "主宰灵魂锁链",
     .tiers = gdEquipSoulChainOpen,
     .level = &LegendSlot::level,
     .step = 1,
     .nameField = "name",
     .unnamed = "",
     .rows = soulRows},
    {.screen = {"PassingEquipGangwen", nullptr, board},
     .heading = "主宰钢纹锁链",
     .tiers = gdSteelPatternSoulChainOpen,
     .level = &LegendSlot::patternLevel,
     .step = patternsInTier,
     .nameField = "soulName",
     .unnamed = "套装属性",
     .rows = patternRows},
};

// Finds the tier that all pieces have reached, then lists that tier and the one after it.
class ChainPopup final : public TierPopup {
public:
    ChainPopup(const OpenArgs& open, const Chain& member) : TierPopup(open), chain(member) {
        // The pop-up is filled only when it is opened with 0 as value 1.
        if (open.value(1) != Value(0)) return;
        find<Label>("Label_dec1").setText(chain.heading);
        // The weakest piece decides, so the minimum runs over all slots, starting from slot 1.
        std::int64_t lowest = tierOf({1});
        for (int slot = 2; slot <= legendSlots; ++slot) lowest = std::min(lowest, tierOf({slot}));
        // With step 1 and a weakest piece at 3, tiers 3 and 4 are added. A weakest piece at 0
        // gives just the first tier, and the last tier of the table gives no successor.
        addTier(lowest ? lowest : chain.step);
        if (lowest && chain.tiers[lowest + chain.step]) addTier(lowest + chain.step);
    }

private:
    // Integer division rounds the level down to the start of its tier. With a step of 10, level 27
    // would give 20 and level 9 would give 0.
    std::int64_t tierOf(LegendSlot slot) const { return (slot.*chain.level)() / chain.step * chain.step; }

    // Adds the heading with its count, two lines of piece names and then the bonuses. The number
    // is a level at which a tier is reached, not the tier's position.
    void addTier(std::int64_t number) {
        TextRuns captions;
        int count = 0;
        for (int each = 1; each <= legendSlots; ++each) {
            const LegendSlot slot{each};
            // A piece in a higher tier counts for the lower ones too, provided that its own tier
            // has a row in the table.
            const bool counts = tierOf(slot) >= number && chain.tiers[tierOf(slot)];
            count += counts;
            captions.push_back({format("%s ", slot.label()), g_get_color(counts ? "g" : "z")});
        }
        const Value tier = chain.tiers[number], name = tier[chain.nameField];
        addHeading(format("%s(%d/10)", name ? name.text() : chain.unnamed, count));
        // Splits the names into two lines of equal length, which needs an even number of slots.
        for (const auto half : {captions.begin(), captions.begin() + legendSlots / 2})
            addLine({half, half + legendSlots / 2}, TierColour::unreached, 18);
        // The bonuses get their own colours only when every piece counts. The tier after the
        // lowest one stays unlit, because the weakest piece is still below it.
        const auto lit = [count](const char* key) {
            return count == legendSlots ? g_get_color(key) : std::nullopt;
        };
        for (const AttributeLine& line : chain.rows(tier))
            addLine({{line.name + ":", lit("e")}, {line.value, lit("m")}}, TierColour::unreached);
    }

    // Refers to an element of the static array chains, which outlives the pop-ups.
    const Chain& chain;
};

// Shows one tier of a piece's steel pattern beside the piece's whole pattern. Opened with the slot as value 2
// and the tier as value 3.
class PassingGangwenPanel final : public Screen {
public:
    explicit PassingGangwenPanel(const OpenArgs& open)
        : Screen(open), slot{within(open.value(2), legendSlots)} {
        openAsWindow();
        closeOnTap(layout());
        const int tier = within(open.value(3), patternTiers);
        // The tier covers the levels from before + 1 to last. With ten patterns to a tier, tier 3
        // would have before 20 and last 30.
        const std::int64_t level = slot.patternLevel(), before = (tier - 1) * patternsInTier,
                           last = before + patternsInTier;
        // Shows the steps done within this tier: none if the piece has not reached it, the full
        // number if it is past it. In the same example level 24 gives 4.
        write("Label_name_now", titleOf(std::clamp(level, before, last) - before, tier));
        // The title of the whole pattern. At level 0 the step is 0 and the clamp in within()
        // settles on the first tier.
        write("Label_name_next", titleOf(level > 0 ? stepInTier(level) : 0,
                                         within((level - 1) / patternsInTier + 1, patternTiers)));
        write("Label_jingpo", slot.pieceName(slot.patterns()[last]["equiplimit"].num()));
        // The first pair covers only this tier's levels, and its range is empty if the piece has
        // not got that far. The second pair covers every level reached.
        showValues("Label_value1", "Label_value2", before + 1, std::min(level, last));
        showValues("Label_value3", "Label_value4", 1, level);
    }

private:
    static int within(const Value& number, int most) {
        return static_cast<int>(std::clamp<std::int64_t>(number.num(), 1, most));
    }

    // The tier indexes the names from 1, so callers must pass it through within() first.
    static std::string titleOf(std::int64_t step, int tier) {
        constexpr const char* names[patternTiers] = {"青铜纹", "白银纹", "黄金纹", "铂金纹",
                                                     "钻石纹", "星辰纹", "王者纹"};
        return format("%d级%s", step, names[tier - 1]);
    }

    void write(const char* label, std::string text) { find<Label>(label).setText(std::move(text)); }

    // The levels hold totals, so the highest level that lists an attribute counts.
    void showValues(const char* holy, const char* onMonsters, std::int64_t first, std::int64_t last) {
        // Levels are visited in rising order and later entries overwrite earlier ones, so the
        // direction of the loop matters.
        std::map<std::int64_t, double> values;
        for (std::int64_t level = first; level <= last; ++level)
            for (const Value& entry : slot.patterns()[level]["attr"].list())
                values[entry["type"].num()] = entry["data"].real();
        // Looking up a type that no level listed inserts 0, so an empty range is written as zeros.
        write(holy, Value(values[Combat::prop_Holy_Damage_ToMonster]).text());
        // The percentage is stored in tenths: 35 is shown as 3.5%.
        write(onMonsters, Value(values[Combat::prop_Monster_Damage_Add_percent] / 10).text() + "%");
    }

    const LegendSlot slot;
};

const ScreenOf<PassEquipSkillPanel> skillPopup{"PassEquipSkillPanel"};
// Must stay below chains, since objects in one source file are initialised in the order of their
// definition.
const ScreensOf<ChainPopup> chainPopups{chains};
const ScreenOf<PassingGangwenPanel> tierPopup{{"PassingGangwenPanel", nullptr, "Gangwen_panel"}};

} // namespace
