#pragma once

// The one way in which the sample server writes. The stores get the new value, and then the layer hears of it
// as from the core. Before the role has entered the game it hears nothing, so sample data come this way too.

#include "host/sample/bag.h"

#include <span>

struct RewardTrack;

// Ends a rule with a result code.
struct Refusal {
    int code;
};
inline void require(bool holds, int code) {
    if (!holds) throw Refusal{code};
}
namespace Refused { // codes that only the server gives
inline constexpr int AtLimit = 51, AlreadyClaimed = 53, AllGone = 55, NothingToClaim = 151, NoTimesLeft = 411,
                     TopLevel = 2103, NotEnoughExp = 2104;
}

// Money goes by the item that stands for it, as does every other member of ItemProp that begins with Things_.
inline constexpr std::int64_t coins = ItemProp::Things_money, ingots = ItemProp::Things_gold,
                              coupons = ItemProp::Things_coupon;

// Money and items alike: all of it, or a refusal that tells what is short. Bound coins go first.
void pay(std::int64_t item, std::int64_t count = 1);
void pay(std::initializer_list<Reward> price);
void spend(int property, std::int64_t amount, int whenShort); // what no item stands for

void requireRoom();                                 // in the bag, for one more item
void giveReward(const Reward& reward, int why = 0); // money or an item; why: a member of Opcode
void giveRewards(std::span<const Reward> rewards, int why = 0);
void giveRewards(const Value& cells, const RewardFields& fields = {}); // a table's list of them

// Members of EntityProp. A code is the operation that the notice names, mostly for its toast.
void setProp(int property, std::int64_t value, int code = 0);
void setProps(std::initializer_list<std::pair<int, std::int64_t>> values);
void addProp(int property, std::int64_t amount = 1);
void setLevel(int level);
void setCompanionProp(int property, std::int64_t value);
void addCompanionProp(int property, std::int64_t amount = 1);

// One of the three numbers that the server keeps for the player in an event: `Counter{EID::lxcz, 'y'}`.
struct Counter {
    int event;
    char number = 'x';
};
void setCounter(Counter counter, std::int64_t value);
void addCounter(Counter counter, std::int64_t amount = 1);
void useOneOf(Counter used, std::int64_t times); // counts a time, or refuses when all are used

// Sets the bit of a tier, from 1, or refuses when it is set.
void claimTier(int property, std::int64_t tier);
void claimTier(Counter counter, std::int64_t tier);
// A row of an event, whole: its refusals, its bit, its stock and its rewards.
void claimRow(const RewardTrack& track, std::int64_t row, int property);
void claimRow(const RewardTrack& track, std::int64_t row, Counter counter);

void setWorldData(int property, std::int64_t value, int index = 0);
void setWorldText(int property, const std::string& text);
void setSceneProp(int property, std::int64_t value);

struct QuestState {
    std::int64_t id;
    int state; // a member of QuestProp
    std::int64_t count = 0, reward = 0;
};
void setQuest(int line, const QuestState& quest, int why = Opcode::Op_Quest_Update);

// A function notification: to FuncHandler, as "msg_change" with x to the text in values 2 to 5, and as a
// message.
void notifyFunction(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0,
                    const std::string& text = "");

bool hasEnteredGame();
