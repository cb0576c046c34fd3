/*
 * Changes the role's properties, level, buffs and counters, its companion, and the world's data,
 * and tells the layer about it. Most changes end in a few setters: pay() and giveReward() move
 * money through addProp() to setProp(), claims mark their tier through setProp() or setCounter(),
 * and experience goes through progress(). The setters write the store before they notify, so a
 * handler that reads it finds the new value. Rules refuse by throwing from require(), so the
 * checks have to come before the first change, as nothing here rolls one back.
 */
#include "host/sample/changes.h"

#include "core/common_func.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "host/host.h"
#include "host/sample/guild.h"
#include "host/sample/mail.h"
#include "host/sample/progress.h"
#include "host/sample/strength.h"
#include "logic/companions/user_hero.h"
#include "logic/events/event_counter.h"
#include "logic/events/reward_track.h"
#include "logic/items/shop_rules.h"
#include "logic/notices/func_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/network_ids.h"
#include "logic/runtime/store.h"
#include "logic/state/world_data.h"
#include "logic/world/scene_props.h"
#include "value/run.h"

#include <algorithm>
#include <utility>

namespace {

using namespace EntityProp;

// The function whose notification is being handled, for getcurFuncId().
Run<int> notifiedFunction;

// attr_money is written as the number of bound coins alone, but reads as the number of all coins.
std::int64_t stored(int property) {
    // addProp() builds on this value. With 300 bound and 200 unbound coins, adding 50 bound ones
    // has to write 350; starting from getProp() would write 550.
    return property == attr_money ? CommonFunc::getRoleBindMoneycnt() : HeroData::getProp(property);
}

// Letters other than u, x and y read as z, while setCounter() puts the letter into the field's
// name as it is.
std::int64_t valueOf(Counter counter) {
    const EventCounter all = eventCounter(counter.event);
    if (counter.number == 'u') return all.u;
    return counter.number == 'x' ? all.x : counter.number == 'y' ? all.y : all.z;
}

// The property that holds this kind of money, or 0 for an item that lies in the bag.
int purseOf(std::int64_t item) { return g_get_capital_prop_by_type(static_cast<int>(item)); }

// Whatever has no code of its own in the table, such as an ordinary item, counts as a missing
// item.
int shortOf(std::int64_t item) {
    using namespace ItemProp;
    static const std::map<std::int64_t, int> codes = {{coins, Error::NotEnoughMoney},
                                                      {ingots, Error::NotEnoughGold},
                                                      {coupons, 34},
                                                      {Things_nobind_money, 2019},
                                                      {Things_guanzhiexp, 18044},
                                                      {Things_reputation, 2004},
                                                      {Things_achievement, 18032},
                                                      {Things_neigongexp, 65},
                                                      {Things_zhenqi, 48},
                                                      {Things_score, 38},
                                                      {Things_stone_value, 18046}};
    const auto code = codes.find(item);
    return code == codes.end() ? Error::NotEnoughItem : code->second;
}

void toastAmount(std::int64_t item, std::int64_t amount, int why) {
    msgChange("", Opcode::Op_Item, item, amount, why);
}

void take(std::int64_t item, std::int64_t count) {
    if (!purseOf(item)) return takeItem(item, static_cast<int>(count));
    // Bound coins go first, and only the rest comes from the unbound ones. With 300 bound coins
    // and a price of 450, `unbound` is 150, so the two properties lose 300 and 150, and one toast
    // shows -450. The caller must have checked that the sum is there.
    const std::int64_t unbound = item == coins ? std::max<std::int64_t>(count - stored(attr_money), 0) : 0;
    if (count > unbound) addProp(purseOf(item), unbound - count);
    if (unbound) addProp(attr_nobind_money, -unbound);
    toastAmount(item, -count, 0);
}

// Tier 1 is bit 0, so claiming tier 3 adds 4 to the flags. The range check also keeps the shift
// between 0 and 63, outside of which it would be undefined.
std::int64_t withTier(std::int64_t flags, std::int64_t tier) {
    require(tier >= 1 && tier <= 64, Refused::NothingToClaim);
    require(!isClaimed(flags, static_cast<int>(tier)), Refused::AlreadyClaimed);
    return flags | std::int64_t{1} << (tier - 1);
}

// The level and the experience within it change together.
void progress(int level, std::int64_t exp, std::int64_t gained = 0, int why = 0) {
    constexpr int gainedExp = 205;         // an operation, like those in Opcode
    constexpr Counter highestLevel{10851}; // for the achievements, which a lost level doesn't take back
    // Has to be read before setLevel() overwrites it, since the steps below depend on the
    // difference.
    const int before = HeroData::getLevel();
    Host::Role& role = Host::current().role;
    role.level = level;
    role.exp = exp;
    HeroData::setLevel(level);
    // Only ever raised: a role that pays its way down from level 80 to 79 keeps 80 here.
    if (level > valueOf(highestLevel)) setCounter(highestLevel, level);
    if (level != before) growWithLevel(before, level);
    if (level != before) growInGuild();
    // setLevel() and payExp() pass no gain, so they send operation 0. The difference in levels is
    // negative after a loss.
    msgChange("HandleMessageUpdPlayerLvlExpNotify", gained ? gainedExp : 0, level - before, gained, why);
    if (level != before) msgChange("HandleMessageUpdPlayerLvlChangeNotify");
}

// At the top level, the experience only fills up.
void gainExp(std::int64_t amount, int why) {
    // Cuts off what exceeds the need of the level reached. If that level needs 1000 and the role
    // would have 1300 after gaining 500, then 300 are lost, and the notification reports a gain of
    // 200.
    const auto [level, exp] = progressAfterGaining(amount);
    const std::int64_t lost = std::max<std::int64_t>(exp - gdlevelupexp[level].num(), 0);
    progress(level, exp - lost, amount - lost, why);
}

// `flags` is a property or a Counter, and the overloads of claimTier() tell them apart. All
// refusals come before the row is marked, and the row is marked before its rewards are given.
template <class Flags> void claimRowIn(const RewardTrack& track, std::int64_t number, Flags flags) {
    const std::vector<RewardRow> rows = track.rows();
    const auto row = std::ranges::find(rows, number, &RewardRow::number);
    // An unknown number is refused like a row not yet reached. The test against end() must come
    // first, because the iterator can't be dereferenced otherwise.
    require(row != rows.end() && row->isReached(), Refused::NothingToClaim);
    require(!row->isClaimed, Refused::AlreadyClaimed);
    require(!row->isSoldOut, Refused::AllGone);
    requireRoom();
    claimTier(flags, number);
    if (track.stockProperty) {
        // Each row has its own world property, counted from the track's first: with a
        // stockProperty of 500, row 3 uses 502. It counts what was handed out, not what is left.
        const int handedOut = track.stockProperty + row->number - 1;
        setWorldData(handedOut, getWorldDataX(handedOut) + 1);
    }
    // Some tables keep the rewards in a "reward" field, others in the row itself. They also spell
    // the field for bound items in two ways, and the first cell decides for the whole list.
    const Value cells = row->data["reward"] ? row->data["reward"] : row->data;
    giveRewards(cells, {.bound = cells[1]["isBind"] ? "isBind" : "isbind"});
}

} // namespace

std::int64_t amountHeld(std::int64_t item) {
    return purseOf(item) ? HeroData::getProp(purseOf(item)) : CommonFunc::getItemCount(item);
}

void pay(std::int64_t item, std::int64_t count) { pay({Reward{item, count}}); }

void pay(std::initializer_list<Reward> price) {
    // Adds up parts that name the same item: two parts of 3 need 6, but checked one by one, both
    // would pass with only 5 held. Parts of 0 or less are dropped.
    std::map<std::int64_t, std::int64_t> sums;
    for (const Reward& part : price)
        if (part.count > 0) sums[part.item] += part.count;
    // Everything is checked before anything is taken, so these loops must not be merged.
    for (const auto& [item, count] : sums) require(amountHeld(item) >= count, shortOf(item));
    for (const auto& [item, count] : sums) take(item, count);
    // Spent ingots also count towards the running totals of consumption. Other prices end here.
    if (!sums.contains(ingots)) return;
    for (const int total : {attr_gold_used, attr_world_consume_gold_cnt, attr_world_thanksgiving_gold_cnt,
                            attr_world_doubleeleven_consume_gold, attr_world_doubledenierext_gold_consumecnt,
                            attr_world_happynewyear_consume_gold})
        addProp(total, sums[ingots]);
}

// Checks the same value that addProp() builds on, so for attr_money only bound coins count.
void spend(int property, std::int64_t amount, int shortageCode) {
    require(stored(property) >= amount, shortageCode);
    addProp(property, -amount);
}

bool isToken(std::int64_t item) {
    constexpr int tokens = 9;
    return gdItems[item]["cate"] == tokens;
}

void requireRoom() { require(freeBagCell(), Error::Item_Player_BagisFull); }

void giveReward(const Reward& reward, int why) {
    if (!reward.item || reward.count <= 0) return;
    if (reward.item == experience) return gainExp(reward.count, why);
    // Unbound coins have a property of their own. All other money goes to the property of its
    // item, whether bound or not.
    const int purse = reward.item == coins && !reward.bound ? attr_nobind_money : purseOf(reward.item);
    if (purse) addProp(purse, reward.count);
    if (reward.item == coins) countCoins(reward.count);
    if (purse || isToken(reward.item)) return toastAmount(reward.item, reward.count, why);
    // Only real items get this far. giveItem() returns nothing if the bag is full, and then the
    // whole reward goes into a mail, so it isn't lost.
    if (giveItem(reward.item, static_cast<int>(reward.count), reward.bound, why)) return;
    sendMail("系统", "背包已满", "背包放不下的物品随信附上。", {reward});
    uiNotify("", "", Error::Item_Player_BagisFull);
}

void giveRewards(std::span<const Reward> rewards, int why) {
    for (const Reward& reward : rewards) giveReward(reward, why);
}

void giveRewards(const Value& cells, const RewardFields& fields) {
    for (const Value& cell : cells.list()) giveReward(rewardOf(cell, fields));
}

void setProp(int property, std::int64_t value, int code) {
    // Has to be computed before the write. When 500 ingots become 420, the gold notification
    // carries -80.
    const std::int64_t change = value - stored(property);
    HeroData::setProp(property, value);
    msgChange("HandleMessageUpdPlayerPropsDataNotify", code, property, value);
    Host::current().deliver(
        Message(Network::MsgUpdPlayerPropsDataNotify).int32(code).int16(property).int32(value));
    if (property == attr_reborn) growInGuild();
    if (property == attr_gold) msgChange("HandleMessageUpdPlayerGoldNotify", 0, ingots, change);
    if (property == attr_recharge_money) msgChange("PROPSDATANOTIFY_ATTR_RECHARGE_MONEY");
    for (const int money : {attr_money, attr_nobind_money, attr_gold, attr_coupon})
        if (property == money) msgChange("update_player_money");
}

void setProps(std::initializer_list<std::pair<int, std::int64_t>> values) {
    for (const auto& [property, value] : values) setProp(property, value);
}

// A negative amount subtracts, without a lower limit, so callers that spend have to check first,
// as pay() and spend() do.
void addProp(int property, std::int64_t amount) { setProp(property, stored(property) + amount); }

void setLevel(int level, std::int64_t exp) { progress(level, exp); }

void payExp(std::int64_t exp) {
    int level = HeroData::getLevel();
    // Goes below 0 if the level's own experience doesn't suffice. Then each lost level returns
    // what it took to complete it. At level 5 with 100 gained, a cost of 250 leaves -150; if level
    // 4 takes 200, the role ends at level 4 with 50. If level 1 is reached and it's still
    // negative, it refuses before changing anything.
    std::int64_t left = GameData::getRoleCurExp().gained - exp;
    while (left < 0 && level > 1) left += gdlevelupexp[--level].num();
    require(left >= 0, Refused::NotEnoughExp);
    progress(level, left);
}

void setCompanionProp(int property, std::int64_t value) {
    const HeroSlot slot = g_user_hero_get_idx_by_num(1);
    // Without a first companion, nothing is stored and the layer isn't notified.
    if (!slot) return;
    g_set_user_hero_exdata(*slot, property, value);
    msgChange("HandleMessageSyncHeroExPropDataNotify", 0, property, value);
}

void addCompanionProp(int property, std::int64_t amount) {
    setCompanionProp(property, g_get_user_hero_exdata(g_user_hero_get_idx_by_num(1), property) + amount);
}

void giveBuff(std::int64_t buff, std::int64_t seconds) {
    const std::int64_t group = gdGenes[buff]["groupid"].num();
    // Group 0 means no group, so such a buff ends no other. The same buff is left running, because
    // updateBuff() below renews it.
    for (const Key& running : HeroData::getBuffs())
        if (group && running != buff && gdGenes[running]["groupid"] == group) endBuff(running.number());
    HeroData::updateBuff(buff, seconds, CommonFunc::getWorldTime());
    msgChange("HandleMessagePlayerUpdGeneNotify", 0, buff);
}

void endBuff(std::int64_t buff) {
    HeroData::removeBuff(buff);
    msgChange("HandleMessagePlayerRmvGeneNotify", 0, buff);
}

void setCounter(Counter counter, std::int64_t value) {
    gdvorlen::set_sub_data("activity", "ex_data_list", counter.event,
                           std::string("ex_data_") + counter.number, value);
    msgChange("HandleMessageSyncPlayerEventDataNotify", Error::Success, counter.event);
}

void addCounter(Counter counter, std::int64_t amount) { setCounter(counter, valueOf(counter) + amount); }

void useOneOf(Counter used, std::int64_t times) {
    // The counter holds the uses so far, not those left. With 3 times, values of 0, 1 and 2 pass,
    // and the fourth use is refused.
    require(valueOf(used) < times, Refused::NoTimesLeft);
    addCounter(used);
}

// Uses the same bits as withTier(). If tiers 1 to 3 need 10, 50 and 100, an amount of 60 gives
// bits 0 and 1, which is 3.
std::int64_t tiersReached(const RewardTrack& tiers, const char* needs, std::int64_t amount) {
    std::int64_t flags = 0;
    for (const RewardRow& tier : tiers.rows())
        if (tier.data[needs].num() <= amount) flags |= std::int64_t{1} << (tier.number - 1);
    return flags;
}

void claimTier(int property, std::int64_t tier) { setProp(property, withTier(stored(property), tier)); }
void claimTier(Counter counter, std::int64_t tier) { setCounter(counter, withTier(valueOf(counter), tier)); }
void claimRow(const RewardTrack& track, std::int64_t row, int property) { claimRowIn(track, row, property); }
void claimRow(const RewardTrack& track, std::int64_t row, Counter counter) {
    claimRowIn(track, row, counter);
}

// The property is part of the table's name, and the index selects a value within it. The
// notification names only the property, so a handler can't tell from it which index changed.
void setWorldData(int property, std::int64_t value, int index) {
    gdvorlen::set_sub_data("activity", "world_int_prop_" + std::to_string(property), index, "world_prop",
                           value);
    msgChange("HandleMessageSyncWorldDataExNotify", Error::Success, property);
}

// Texts have tables of their own, so a text and a number of the same property don't overwrite each
// other.
void setWorldText(int property, const std::string& text) {
    gdvorlen::set_sub_data("activity", "world_string_prop_" + std::to_string(property), 0, "world_prop",
                           text);
    msgChange("HandleMessageSyncWorldDataExNotify", Error::Success, property);
}

void setSceneProp(int property, std::int64_t value) {
    // Must run before the new value is stored, because it counts the difference: going from 7 to
    // 10 counts three kills.
    if (property == SceneProp::kill_monster_cnt)
        countKills(Prey::Monster, value - cb_get_scene_prop(property).num());
    cb_set_scene_prop(property, value);
    msgChange("HandleMessageUpdScenePropsNotify", Error::Success);
}

// A line holds one quest, so this overwrites whatever was there, and data_1 goes back to 0. A
// single notification follows once all fields are written.
void setQuest(int line, const QuestState& quest, int why) {
    const std::pair<const char*, std::int64_t> fields[] = {{"id", quest.id},        {"state", quest.state},
                                                           {"line", line},          {"data_1", 0},
                                                           {"data_2", quest.count}, {"data_3", quest.reward}};
    for (const auto& [key, value] : fields)
        gdvorlen::set_sub_data("task", "current_task_list", line, key, value);
    msgChange("HandleMessageQuestUpdate", why, quest.id, quest.state);
}

void notifyFunction(int function, std::int64_t x, std::int64_t y, std::int64_t z, const std::string& text) {
    // Set before the handlers run, because they ask getcurFuncId() which function they are
    // handling. A handler may send another notification, so the outer number is put back at the
    // end: if handling 12 sends 30, the rest of 12 reads 12 again.
    const int outer = std::exchange(*notifiedFunction, function);
    FuncHandler(function, x, y, z, text);
    msgChange("HandleMessageFuncDataNotify", Error::Success, x, y, z, text);
    Host::current().deliver(
        Message(Network::MsgFuncDataNotify).int16(function).int64(x).int64(y).int64(z).string(text));
    *notifiedFunction = outer;
}

// Meaningful while notifyFunction() is running. Afterwards it gives the value from before that
// call.
int CommonFunc::getcurFuncId() { return *notifiedFunction; }
