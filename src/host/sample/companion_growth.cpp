// How the sample server improves the companion. If two windows send the same function, the open one decides
// what it does.
#include "core/common_func.h"
#include "host/sample/companion.h"
#include "host/sample/server.h"
#include "logic/companions/war_soul.h"
#include "logic/role/job.h"
#include "value/random.h"

namespace {

using namespace EntityProp;

// Turns the requests for growth into payments and changes of the companion's properties. Most
// rules read a table row for the present or the next step, check that the step exists and can be
// paid for, and then pay and raise. Levels, soul, wings and aptitude end in strengthen, while a
// rebirth changes real combat values through strengthenCompanion. Talents are first drawn into a
// waiting place and then put into a slot. What a step costs belongs partly to the role and partly
// to the companion, so look at which of the two a helper changes.
constexpr int tooLittleSoul = 25, tooLittleQi = 48, tooLittleCultivation = 68, tooLittleExp = 78,
              tooFewPills = 263, talentHeld = 2011, levelTooLow = 10201, tooLittleMagic = 18013;

// Dereferences the companion without a test, so it may be called only when there is one.
std::int64_t held(int property) { return companion()->exdata[property]; }
int slot() { return g_user_hero_get_idx_by_num(1).value_or(0); }

// Adds a flat 120 to the combat number and leaves the single combat values as they are, unlike
// strengthenCompanion.
void strengthen() {
    addCompanionProp(attr_combat_data_num, 120);
    msgChange("HandleMessageUpdHeroCombatNotify");
}

void raiseLevel() {
    addCompanionProp(attr_jingmai_level);
    // The level follows from the star level that has just been raised, so it changes only when
    // stageOfLevel gives a new stage.
    g_set_user_hero_lvl(slot(), static_cast<int>(stageOfLevel(held(attr_jingmai_level))));
    msgChange("HandleMessageUpdHeroLvlExpNotify");
    strengthen();
}

std::int64_t buy(std::int64_t pill) { // returns the amount that the pill gives
    // The payment comes before the yield is returned, so a caller has nothing to add until it is
    // made.
    pay(ingots, gdItems[pill]["shopprice"].num());
    return gdItems[pill]["datax"].num();
}

const FunctionRule trains(FuncProp::jingmai_upgrade_onekey, [](const Request&) {
    // The row of the next star holds the experience needed. At star level 14 this reads row 15,
    // and a missing row means that the top is reached.
    const Value needed = gdWSUpdateStar[held(attr_jingmai_level) + 1];
    require(bool(needed), Refused::TopLevel);
    require(companion()->exp >= needed.num(), tooLittleExp);
    addCompanionExp(-needed.num());
    raiseLevel();
});

const CompanionRule lightsStar({FuncProp::jingmai_upgrade_onekey, "JingmaiPanel"}, [](const Request&) {
    // The price stands in the row of the present level; the next row is only asked for to see
    // whether there is a further level.
    const Value step = gdMeridianLv[held(attr_jingmai_level)];
    require(bool(gdMeridianLv[held(attr_jingmai_level) + 1]), Refused::TopLevel);
    require(HeroData::getProp(attr_zhenqi) >= step["needpower"].num(), tooLittleQi);
    pay(coins, step["needmoney"].num());
    addProp(attr_zhenqi, -step["needpower"].num());
    addProp(attr_blessing, 6000);
    raiseLevel();
});

// Each lit star gives 6000 blessing, so the sample's 64000 reaches the 100000 needed here after
// six stars.
const FunctionRule exchangesBlessing(FuncProp::exchange_zhenqi, [](const Request&) {
    spend(attr_blessing, 100000, Error::NotEnoughItem);
    addProp(attr_zhenqi, 2000);
});

const FunctionRule sellsQi(FuncProp::buy_and_use_zhanqidan,
                           [](const Request& request) { addProp(attr_zhenqi, buy(request.x)); });

const FunctionRule switchesSkill(FuncProp::on_off_hero_skill, [](const Request& request) {
    // Clears bit x and then puts y in its place, leaving the other skills alone. From 0b101, x = 1
    // with y = 1 gives 0b111, and x = 2 with y = 0 gives 0b001. y must be 0 or 1, or it would
    // spill into the neighbouring bits.
    setCompanionProp(attr_hero_skill_forbid,
                     (held(attr_hero_skill_forbid) & ~(1 << request.x)) | request.y << request.x);
});

const CompanionRule imprints(FuncProp::soul_upgrade, [](const Request&) {
    require(held(attr_soul_level) < gdSoulPower["maxLv"].num(), Refused::TopLevel);
    spend(attr_soul_power_cnt, gdSoulPower[held(attr_soul_level)]["needSoulCnt"].num(), tooLittleSoul);
    addCompanionProp(attr_soul_level);
    strengthen();
});

const CompanionRule advancesWings(FuncProp::hero_upgrade_wings, [](const Request&) {
    const Value next = gdHeroWings[held(attr_wing_level) + 1];
    require(bool(next), Refused::TopLevel);
    pay(coins, next["gold"].num());
    addCompanionProp(attr_wing_exp, 60);
    if (held(attr_wing_exp) < next["exp"].num()) return;
    // Starts again from 0, and what exceeds the threshold is dropped: 120 + 60 against a need of
    // 170 leaves 0, not 10.
    setCompanionProp(attr_wing_exp, 0);
    addCompanionProp(attr_wing_level);
    setCompanionProp(attr_wing_model, next["rank"].num());
    strengthen();
});

const CompanionRule savesTalents(FuncProp::genius_activate, [](const Request& request) {
    const Value talents = gdGeniusData[companion()->job][request.x];
    // Each talent page has its own mask, and pages count from 1, so page 1 uses
    // attr_genius_point_start itself.
    const int saved = attr_genius_point_start + static_cast<int>(request.x) - 1;
    std::int64_t price = 0, open = 0;
    for (int i = 1; i <= talents["maxCnt"].num(); ++i) {
        const bool was = isClaimed(held(saved), i), is = isClaimed(request.y, i);
        // Only differences between the old and the new mask cost anything. A new talent costs its
        // full price and a dropped one returns half: taking one for 100 and dropping one for 60
        // makes 100 - 30 = 70. The sum is negative when more is returned than taken.
        if (was != is) price += talents[i]["reqpower"].num() / (is ? 1 : -2);
        open += is;
    }
    spend(attr_magic_power, price, tooLittleMagic);
    setCompanionProp(saved, request.y);
    // Opens the page after this one, and only if it is not open yet. Saving page 1 again therefore
    // never lowers a level that later pages have raised.
    if (open >= talents["canopencnt"].num() && held(attr_genius_level) <= request.x)
        setCompanionProp(attr_genius_level, request.x + 1);
});

Strength strengthFrom(const Value& row) {
    using namespace Combat;
    // Only the attack attribute depends on the job; the other seven are the same for all.
    return strengthFromRebirths(row, {prop_HPMax, attackOf(companion()->job).least, prop_PDEF, prop_MDEF,
                                      prop_Hit, prop_Dodge, prop_Crit, prop_RCrit});
}

const FunctionRule rebirth(FuncProp::hero_reborn, [](const Request&) {
    // Both rows are read before attr_reborn is raised, since the same indexes would afterwards
    // point one rebirth too far. The gain is the difference between them.
    const Value rows = gdHeroRebornData[companion()->job], now = rows[held(attr_reborn)],
                next = rows[held(attr_reborn) + 1];
    const std::int64_t needed = now["reqxw"].num();
    require(held(attr_reborn) < gdHeroRebornData["maxReborn"].num(), Refused::TopLevel);
    require(held(attr_xiuwei_value) >= needed, tooLittleCultivation);
    addCompanionProp(attr_xiuwei_value, -needed);
    addCompanionProp(attr_reborn);
    strengthenCompanion(strengthGained(strengthFrom(now), strengthFrom(next)));
});

const CompanionRule exchangesExp(FuncProp::hero_exchange_xiuwei, [](const Request&) {
    const Value rate = gdHeroXWExchange[companion()->lvl];
    // The x of this event counts the exchanges made, and addCounter below raises it after the
    // payment.
    require(eventCounter(EID::hdhxw).x < gdHeroXWExchange["exchangeCnt"].num(), Refused::NoTimesLeft);
    require(companion()->exp >= rate["needExp"].num(), tooLittleExp);
    pay(coins, rate["needMoney"].num());
    addCounter({EID::hdhxw});
    addCompanionExp(-rate["needExp"].num());
    addCompanionProp(attr_xiuwei_value, rate["getPower"].num());
});

// The two listed pills give experience, and every other pill gives cultivation. Bought and eaten
// pills both come through here.
void feed(std::int64_t pill, std::int64_t amount) {
    if (pill == 50139 || pill == 50140) return addCompanionExp(amount);
    addCompanionProp(attr_xiuwei_value, amount);
}

const CompanionRule sellsPill(FuncProp::buy_and_use_xiuweidan,
                              [](const Request& request) { feed(request.x, buy(request.x)); });

void eatPill(const Item& pill, const Request& request) {
    // An ItemRule does not go through the check in CompanionRule, so it is made here.
    require(bool(companion()), Refused::NoCompanion);
    // The yield of one pill is multiplied by the number eaten, so three pills of 200 give 600.
    feed(pill.sid, gdItems[pill.sid]["datax"].num() * request.z);
    useUp(pill, request);
}
const ItemRule pills[] = {{50139, 50140, eatPill}, {50145, 50146, eatPill}};

// Changes the companion before the pills are taken, because the page redraws when the bag changes.
const CompanionRule raisesAptitude(FuncProp::wsAptitude, [](const Request& request) {
    const std::int64_t cost = gdWSUpdAptitude[held(attr_hero_apt_lvl)]["apt_cost"].num();
    const Value next = gdWSUpdAptitude[held(attr_hero_apt_lvl) + 1];
    require(bool(next), Refused::TopLevel);
    require(held(attr_jingmai_level) >= next["need_ws_lvl"].num(), levelTooLow);
    // Counted here because the payment comes only at the end, when the companion is already
    // changed.
    require(CommonFunc::getItemCount(request.x) >= cost, tooFewPills);
    addCompanionProp(attr_hero_aptitude, 50 * cost);
    if (held(attr_hero_aptitude) >= next["apt_exp"].num()) {
        // The surplus is kept, unlike with the wings. With 350 held and a cost of 5, the pills add
        // 250, and a threshold of 500 leaves 100 for the next level.
        addCompanionProp(attr_hero_aptitude, -next["apt_exp"].num());
        addCompanionProp(attr_hero_apt_lvl);
        // Counted before the new talent is placed. With two slots filled, the new one goes to
        // offset 2 and comes from row 3 of the talent list.
        const int filled = filledTalentSlots();
        if (next["add_talent"])
            setCompanionProp(attr_hero_tslot_beg + filled, gdWSTalentViewList[filled + 1]["gene_id"].num());
        strengthen();
    }
    pay(request.x, cost);
});

bool isHeld(std::int64_t talent) {
    for (int i = 1; i <= talentSlots; ++i)
        if (talentIn(i) == talent) return true;
    return false;
}

const CompanionRule washesTalent(FuncProp::hero_clear, [](const Request&) {
    std::vector<Value> fresh = gdWSTalentViewList.value().list();
    // Removes the talents that the companion already has, so a draw cannot repeat one. If none is
    // left, the next line refuses before a pill is paid.
    std::erase_if(fresh, [](const Value& row) { return isHeld(row["gene_id"].num()); });
    require(!fresh.empty(), Error::NotEnoughItem);
    pay(washingPill);
    const Value drawn = randomOf(fresh);
    // The drawn talent only waits here. It takes effect when hero_clear_ok puts it into a slot.
    setCompanionProp(attr_hero_save_talent, drawn["gene_id"].num());
});

const CompanionRule washesValues({FuncProp::hero_clear, "ZhanhunXilianPanel"}, [](const Request& request) {
    // Ingots buy the wider range: 10 of them draw from 0 to 60, and 20000 coins from 0 to 30. Each
    // value is drawn afresh, so it can also fall.
    pay(request.x ? ingots : coins, request.x ? 10 : 20000);
    for (const BaseValue& value : warSoulBaseValues)
        if (value.washed) setCompanionProp(value.washed, randomBetween(0, request.x ? 60 : 30));
});

const FunctionRule placesWashed(FuncProp::hero_clear_ok, [](const Request& request) {
    // The same talent may not stand in two slots, and placesBook keeps this rule too.
    require(!isHeld(request.y), talentHeld);
    setCompanionProp(attr_hero_tslot_beg + static_cast<int>(request.x), request.y);
    setCompanionProp(attr_hero_save_talent, 0);
});

const CompanionRule placesBook(FuncProp::ws_select_slot, [](const Request& request) {
    const std::int64_t talent = gdItems[request.y]["datax"].num();
    require(!isHeld(talent), talentHeld);
    // The slot is overwritten before the book is paid, so its presence must be certain first.
    require(CommonFunc::getItemCount(request.y) > 0, Error::NotEnoughItem);
    setCompanionProp(attr_hero_tslot_beg + static_cast<int>(request.x), talent);
    pay(request.y);
});

} // namespace

// Also takes negative amounts, with which trains and exchangesExp spend experience. It sets no
// lower limit, so those callers check the amount held beforehand.
void addCompanionExp(std::int64_t exp) {
    g_set_user_hero_exp(slot(), companion()->exp + exp);
    msgChange("HandleMessageUpdHeroLvlExpNotify");
}
