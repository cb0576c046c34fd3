// The bonuses for which all ten worn slots count. The pop-ups are opened with the job, and with true for the
// companion.
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/role/character.h"
#include "screens/parts/tier_popup.h"

namespace {

using Rank = std::pair<std::int64_t, std::int64_t>; // rebirths, then a level

// One row of the table below describes one pop-up: its layout, its tiers, how a slot is ranked and
// the list's height. SlotBonusTip has no branch for a particular bonus and works from these
// fields.
struct SlotBonus {
    ScreenInfo screen;
    const GameTable& tiers;
    // Ranks compare as pairs, rebirths first: {1, 10} beats {0, 90}. A bonus that doesn't ask for
    // rebirths returns 0 there, so the level alone decides.
    Rank (*rankOf)(const Character& who, int slot);
    const char* title;
    float oneRow, twoRows;
    const char* row = "ShowInfoPanel";
    bool asksRebirths = false;
    // An empty slot is shown as not meeting any tier. It still doesn't keep the player from reaching a tier
    // of level 0.
    bool needsPiece = false;
};

Rank strength(const Character& who, int slot) { return {0, who.enhanceLevel(slot)}; }
Rank soul(const Character& who, int slot) { return {0, who.worn(slot)->value(ItemProp::Item_SoulLevel)}; }
Rank requirement(const Character& who, int slot) {
    const Value piece = gdItems[who.worn(slot)->sid];
    return {piece["rebornlvl"].num(), piece["req_level"].num()};
}

ScreenInfo named(const char* file) { return {file, "ShowStrengthenSuiteInfoPanel", "ShowInfoBgPanel"}; }

const SlotBonus bonuses[] = {
    {named("ShowStrengthenSuiteInfoPanel"), gdEnhanceAttribute, strength, "str_enhanse_attr_title", 203, 406},
    {.screen = named("ShowEquipSuiteInfoPanel"),
     .tiers = gdSuitAttribute,
     .rankOf = requirement,
     .title = "str_suite_attr_title",
     .oneRow = 203,
     .twoRows = 403,
     .asksRebirths = true},
    {.screen = named("ShowSoulStoneSuiteInfoPanel"),
     .tiers = gdZhuhunAttribute,
     .rankOf = soul,
     .title = "str_soul_stone_attr_title",
     .oneRow = 280,
     .twoRows = 520,
     .row = "ShowStoneInfoPanel",
     .needsPiece = true}};

class SlotBonusTip final : public SlotTierPopup {
public:
    SlotBonusTip(const OpenArgs& open, const SlotBonus& member)
        : SlotTierPopup(open), bonus(member), job(static_cast<int>(open.value(1).num())),
          who(bool(open.value(2))) {
        // Without a reached tier, the first one is shown alone as the goal. Otherwise the reached
        // tier and the one after it are shown: reached 3 gives tiers 3 and 4. After the last tier,
        // next is empty and the list takes the height for one row.
        const std::size_t reached = reachedTier();
        const Value first = bonus.tiers[reached ? reached : 1],
                    next = reached ? bonus.tiers[reached + 1] : Value();
        setListHeight(next ? bonus.twoRows : bonus.oneRow);
        addTier(bonus.row, word + SystemFunc::getString(bonus.title), describe(first));
        if (next) addTier(bonus.row, "", describe(next));
    }

private:
    Rank needs(const Value& tier) const {
        return {bonus.asksRebirths ? tier["reqreborn"].num() : 0, tier["reqlvl"].num()};
    }

    // The weakest slot decides for the whole set, and the search runs down from the highest tier.
    // With nine slots at level 12 and one at 7, tiers that ask for 5 and 10 give tier 1. Returns 0
    // if no tier is reached.
    std::size_t reachedTier() const {
        Rank weakest = bonus.rankOf(who, 1);
        for (int slot = 2; slot <= wornSlots; ++slot) weakest = std::min(weakest, bonus.rankOf(who, slot));
        for (std::size_t number = bonus.tiers.value().length(); number > 0; --number) {
            const Value tier = bonus.tiers[number];
            if ((bonus.asksRebirths || tier["reqlvl"]) && weakest >= needs(tier)) return number;
        }
        return 0;
    }

    // Judges each slot on its own, so the player sees which ones hold the tier back. Slots count
    // from 1, but isMet counts from 0.
    SlotTier describe(const Value& tier) const {
        SlotTier shown{tier["name"].text()};
        for (int slot = 1; slot <= wornSlots; ++slot)
            shown.isMet[slot - 1] =
                bonus.rankOf(who, slot) >= needs(tier) && (!bonus.needsPiece || who.worn(slot));
        shown.lines =
            attributeLines(tier["attrs"], job, {.asStored = true, .withCommon = true, .dash = " - "});
        for (AttributeLine& line : shown.lines) line.name = word + line.name;
        return shown;
    }

    const SlotBonus& bonus;
    const int job;
    const Character who;
    // Has to stay below who: members are initialised in the order of their declaration, and this
    // one reads who.
    const std::string word = SystemFunc::getString(who.isCompanion() ? "str_yingxiong" : "str_zhujue");
};

// The frame alone, with two empty rows.
class ShowInfoBgPanel final : public SlotTierPopup {
public:
    explicit ShowInfoBgPanel(const OpenArgs& open) : SlotTierPopup(open) {
        setListHeight(bonuses[0].twoRows);
        for (const char* title : {"套装属性", ""}) addTier(bonuses[0].row, title, {});
    }
};

// The pages keep references to the elements of bonuses, so the table has to outlive them and is
// defined before this line.
const ScreensOf<SlotBonusTip> registered{bonuses};
const ScreenOf<ShowInfoBgPanel> bare{"ShowInfoBgPanel"};

} // namespace
