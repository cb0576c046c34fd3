// The sample role's achievements, their seal and its prestige.
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/role/achievements.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/store.h"
#include "logic/tables/static_data.h"

namespace {

using namespace EntityProp;

// Handles achievements, the seal bought with their score, and the chart of prestige leaders.
// Claiming an achievement's step or buying score raises attr_achievement_integral; activating and
// raising the seal both go through `reach`, which compares that score with a row of the seal's
// table and takes coins. The sample data puts the role just before an upgrade, and the ways at the
// end rely on that state.
constexpr int tooLittleScore = 18032;

// One more upgrade of the seal unlocks the cape.
const SampleData own([](Host&) {
    // The score is set high and the seal to level 10, star 9, so that the next upgrade can be
    // shown at once.
    setProps({{attr_achievement_medal_level, 10},
              {attr_achievement_medal_star, 9},
              {attr_achievement_integral, 101000},
              {attr_prestige_level, 3},
              {attr_prestige_value, 4200}});
    // The y part of an event's counter is where `claims` marks the steps already taken; here the
    // lowest bit is set in advance.
    setCounter({10851, 'y'}, 0b1);
    setCounter({10853}, 1200);
});

// The request names the achievement by its id in y and the step in z.
const FunctionRule claims(FuncProp::achieve_reward, [](const Request& request) {
    const Value achievement = findRow(gdAchievementGift, {{"id", request.y}}).row;
    const Value reward = achievement["rewards"][request.z];
    // Covers both a step that the table does not have and one that the role has not reached.
    require(reward && stateOfStep(achievement, static_cast<int>(request.z)) != AchievementStep::Unreached,
            Refused::NothingToClaim);
    // The step is marked first, so a refusal at this point leaves coins and score as they were.
    claimTier(Counter{static_cast<int>(achievement["eid"].num()), 'y'}, request.z);
    giveReward({coins, reward["money"].num()});
    addProp(attr_achievement_integral, reward["achieve"].num());
});

// The score must be high enough, but it is not spent.
void reach(SealStar price, SealStar star) {
    // `price` selects the row with the conditions and `star` is where the seal ends up; they
    // differ for the activation alone. A missing row means that there is no further star.
    const Value row = price.row();
    require(bool(row), Refused::TopLevel);
    require(roleHasReached(row["reborn"].num(), row["lvl"].num()), Error::NotEnoughLevel);
    require(HeroData::getProp(attr_achievement_integral) >= row["achive"].num(), tooLittleScore);
    // The last step that can refuse; level and star change together after it.
    pay(coins, row["money"].num());
    setProps({{attr_achievement_medal_level, star.level}, {attr_achievement_medal_star, star.star}});
}

const FunctionRule activates(FuncProp::open_achivement, [](const Request&) {
    // Activation is for a seal at level 0. Its price stands in the row for level 0, star 1, while
    // the role receives level 1, star 1.
    require(SealStar::held().level == 0, Refused::AlreadyClaimed);
    reach({0, 1}, {1, 1});
});

// Here the next star is both price and target. Both arguments are worked out before `reach`
// changes the seal.
const ServerRule raises(Network::MsgAchieveMedalUpgradeRequest, "MsgAchieveMedalUpgradeResponse",
                        [](const Request&) { reach(SealStar::held().next(), SealStar::held().next()); });

const FunctionRule sells(FuncProp::QuickBuyAchievement, [](const Request& request) {
    // x is the item and y the number bought. Price and score grow alike: three items at 50 ingots
    // cost 150 and bring three times the item's datax.
    pay(ingots, gdItems[request.x]["shopprice"].num() * request.y);
    addProp(attr_achievement_integral, gdItems[request.x]["datax"].num() * request.y);
});

const ServerRule leaders({Network::MsgGetWorldChartPreviewRequest, WorldBlob::blob_prestige_top},
                         "MsgGetWorldChartPreviewResponse", [](const Request&) {
                             struct Leader {
                                 const char* name;
                                 int prestige, gender, cloth, weapon;
                             };
                             constexpr Leader three[] = {{"醉卧沙场", 52000, 1, 120002, 100003},
                                                         {"月下独酌", 31000, 2, 120003, 110003},
                                                         {"青衫客", 12000, 1, 0, 100002}};
                             // Places count from 1 and serve both as the row's key and as its
                             // "rank". A repeated request writes the same rows again.
                             for (int place = 1; const Leader& leader : three) {
                                 // Wrapping numbers and text in Value lets one loop store columns
                                 // of different types.
                                 const std::pair<const char*, Value> fields[] = {
                                     {"rank", place},           {"name", leader.name},
                                     {"data", leader.prestige}, {"gender", leader.gender},
                                     {"cloth", leader.cloth},   {"weapon", leader.weapon}};
                                 for (const auto& [key, value] : fields)
                                     gdvorlen::set_sub_data("rank", "blob_prestige_top", place, key, value);
                                 ++place;
                             }
                         });

// Ways build on one another, so changing the one to MingyurMedalachievePanel also affects
// MinyurbuyPanel and CapePanel. The latter taps Button_up first and needs the sample's seal to be
// one upgrade short of the cape.
const Way ways[] = {{"MingyurmainPanel MingyurRoleachievePanel", {way::to("MingyurPanel")}},
                    {"MingyurMedalachievePanel", {way::to("MingyurPanel"), way::tap("Button_right2")}},
                    {"MinyurbuyPanel", {way::to("MingyurMedalachievePanel"), way::tap("Button_buy")}},
                    {"CapePanel",
                     {way::to("MingyurMedalachievePanel"), way::tap("Button_up"), way::tap("Button_right3"),
                      way::tap("Button_66_0")}},
                    {"MingyurFamePanel", {way::to("MingyurPanel"), way::tap("Button_fame")}},
                    {"Fametipspanel", {way::to("MingyurFamePanel"), way::tap("Image_progress")}},
                    {"weimingtips", {way::to("MingyurFamePanel"), way::tap("Image_Model1")}},
                    {"Famepanel", {way::sample("Famepanel")}}};

} // namespace
