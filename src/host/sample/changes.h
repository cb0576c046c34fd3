#pragma once

// The sample server makes all its changes with these functions. They update the stores and then notify the
// layer as the core does. Sample data uses them, too, so this core also reports everything at a login.

#include "host/sample/bag.h"

#include <span>

struct RewardTrack;

// Thrown to end a rule with a result code.
struct Refusal {
    int code;
};
inline void require(bool holds, int code) {
    if (!holds) throw Refusal{code};
}
namespace Refused { // result codes that only the server sends
inline constexpr int AtLimit = 51, AlreadyClaimed = 53, AllGone = 55, NothingToClaim = 151,
                     NotOnThisMap = 210, NotUsable = 249, NoTimesLeft = 411, TopLevel = 2103,
                     NotEnoughExp = 2104, NoCompanion = 18031;
}

// Money is named by the item that represents it, like all members of ItemProp that begin with Things_.
inline constexpr std::int64_t experience = 1, coins = ItemProp::Things_money, ingots = ItemProp::Things_gold,
                              coupons = ItemProp::Things_coupon;
std::int64_t amountHeld(std::int64_t item); // how much of the money or the item the role has

// Takes money or items from the role. If anything is missing, takes nothing and refuses with a code that says
// what is missing. Bound coins are spent first.
void pay(std::int64_t item, std::int64_t count = 1);
void pay(std::initializer_list<Reward> price);
void spend(int property, std::int64_t amount, int shortageCode); // for a property that no item represents

bool isToken(std::int64_t item);                    // represents an amount, and never goes into the bag
void requireRoom();                                 // refuses if the bag is full
void giveReward(const Reward& reward, int why = 0); // an item, money or experience; why: a member of Opcode
void giveRewards(std::span<const Reward> rewards, int why = 0);
void giveRewards(const Value& cells, const RewardFields& fields = {}); // a list of rewards in a table

// `property` is a member of EntityProp. `code` is the operation in the notification, mostly for its toast.
void setProp(int property, std::int64_t value, int code = 0);
void setProps(std::initializer_list<std::pair<int, std::int64_t>> values);
void addProp(int property, std::int64_t amount = 1);
void setLevel(int level, std::int64_t exp = 0); // exp: what the role has gained towards the next level
void payExp(std::int64_t exp); // costs whole levels only if the experience within the level doesn't suffice
void setCompanionProp(int property, std::int64_t value);
void addCompanionProp(int property, std::int64_t amount = 1);

// A new buff replaces the one of its group. It ends after `seconds`, or never if they are 0.
void giveBuff(std::int64_t buff, std::int64_t seconds);
void endBuff(std::int64_t buff);

// One of the four numbers that the server keeps for the player in an event: `Counter{EID::lxcz, 'y'}`.
struct Counter {
    int event;
    char number = 'x';
};
void setCounter(Counter counter, std::int64_t value);
void addCounter(Counter counter, std::int64_t amount = 1);
void useOneOf(Counter used, std::int64_t times); // counts one use, or refuses if none is left

// The flags of all tiers that need no more than this amount. `needs` is a field of the tier's row.
std::int64_t tiersReached(const RewardTrack& tiers, const char* needs, std::int64_t amount);
// Marks a tier as claimed, or refuses if it already is. Tiers count from 1.
void claimTier(int property, std::int64_t tier);
void claimTier(Counter counter, std::int64_t tier);
// Claims a row of an event: checks whether it can, marks it, updates its stock and gives its rewards.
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

// Sends a function notification in all three forms: to FuncHandler, as "msg_change" with x, y, z and the text
// in values 2 to 5, and as a message.
void notifyFunction(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0,
                    const std::string& text = "");
