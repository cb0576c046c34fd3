/*
 * Turns a floor and a rank into the place of one flag among the player's properties, and answers
 * questions about ratings and claims from there. Ratings and claims share the same layout and
 * differ just in their table of properties. The guardian's outfit comes from world data instead,
 * at an index derived from the floor.
 */
#include "logic/activity/sky_pass.h"

#include "core/enums.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"

namespace {

using namespace EntityProp;

constexpr int skyPassMap = 4, bankSize = 50;

using Banks = int[2][topRating];
constexpr Banks ratings = {{attr_tg_evalution1_S, attr_tg_evalution1_SS, attr_tg_evalution1_SSS},
                           {attr_tg_evalution2_S, attr_tg_evalution2_SS, attr_tg_evalution2_SSS}};
constexpr Banks claims = {{attr_tg_reward1_S, attr_tg_reward1_SS, attr_tg_reward1_SSS},
                          {attr_tg_reward2_S, attr_tg_reward2_SS, attr_tg_reward2_SSS}};

// Floor 49 is bit 50 of the first bank, floor 50 is bit 1 of the second. `rank` must be 1 to
// topRating, because it indexes the bank.
FloorBit bitOf(const Banks& banks, int floor, int rank) {
    const int bank = floor >= bankSize;
    return {banks[bank][rank - 1], floor - bank * bankSize + 1};
}

} // namespace

bool FloorBit::isSet() const { return isClaimed(HeroData::getProp(property), tier); }

FloorBit ratingBit(int floor, int rating) { return bitOf(ratings, floor, rating); }
FloorBit claimBit(int floor, int tier) { return bitOf(claims, floor, tier); }

// Counts down from SSS, so the highest flag that is set decides, whatever the lower ones say.
int bestRating(int floor) {
    int rating = topRating;
    while (rating > 0 && !ratingBit(floor, rating).isSet()) --rating;
    return rating;
}

Value floorMap(int floor) { return findRow(gdMaps, {{"special", skyPassMap}, {"sp_datax", floor}}).row; }

// The field's name has one "s" per tier: tier 2 reads "reward_ss".
std::int64_t floorGift(int floor, int tier) {
    return gdTGGiftData[floor]["reward_" + std::string(tier, 's')].num();
}

Outfit g_get_best_clearance_player_equip(int map) {
    constexpr Outfit plain{60802, 60349, 655361};
    if (gdMaps[map]["special"] != skyPassMap) return plain;
    const std::int64_t looks = WorldProp::tg_best_clearance_playermodel_begin + gdMaps[map]["sp_datax"].num();
    // Each part falls back on its own, so a stored body can go with the plain weapon.
    const auto either = [](std::int64_t worn, int otherwise) {
        return worn ? static_cast<int>(worn) : otherwise;
    };
    return {either(getWorldDataX(looks), plain.body), either(getWorldDataY(looks), plain.weapon),
            either(getWorldDataZ(looks), plain.wings)};
}
