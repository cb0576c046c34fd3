#pragma once

// All that the file of an area needs for its rules:
//
//     const FunctionRule raises(FuncProp::x, [](const Request& asked) {
//         require(HeroData::getLevel() >= 40, Error::NotEnoughLevel);
//         pay({{coins, 5000}, {51001, asked.x}});
//         addProp(EntityProp::attr_wing_level, 1);
//     });
//
// A rule that comes to its end has succeeded. A refusal ends it and undoes nothing: ask first, then write.

#include "core/tables.h"
#include "host/host.h"
#include "host/sample/changes.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network_ids.h"
#include "logic/state/world_data.h"

struct Request {
    const Message& message;
    std::int64_t x, y, z; // its first three fields; of a function, those behind the function

    const Value& field(std::size_t number) const { return message.fields.at(number - 1).value; } // from 1
};
using Rule = std::function<void(const Request&)>;

int resultOf(const Rule& rule, const Request& asked); // runs it: success, or the code of its refusal

// The rule for the row x of an event. Its flags are a property or a counter.
template <class Flags> Rule claimsRow(const RewardTrack& rewards, Flags claimed) {
    return [&rewards, claimed](const Request& asked) { claimRow(rewards, asked.x, claimed); };
}

// What a rule is for. The narrower of two rules answers; two for the same are an error line in every run.
struct Topic {
    Topic(std::int64_t what) : id(what) {}
    Topic(std::int64_t what, std::int64_t withX) : id(what), x(withX) {} // an NPC, a quest line, an event
    Topic(std::int64_t what, std::string_view whileOpen) : id(what), screen(whileOpen) {}
    auto operator<=>(const Topic&) const = default;

    std::int64_t id;
    std::optional<std::int64_t> x;
    std::string screen;
};

// For `g_send_func_msg`. Its answer follows the rule.
struct FunctionRule {
    FunctionRule(Topic function, Rule rule);
};

struct ServerRule {
    ServerRule(Topic message, const char* response, Rule rule); // then "msg_finish" from it, with the result
    ServerRule(Topic message, Rule rule);                       // answers by itself; a refusal is a toast
};

// For the service of one NPC; y is the option. Without a rule it leads to the trial ground.
struct NpcRule {
    NpcRule(std::int64_t npc, Rule rule);
};

// For the use of an item that the player has; y is the target position, z the count. It takes what is used
// up.
struct ItemRule {
    using Use = std::function<void(const Item&, const Request&)>;
    struct Kind {
        int category;
        std::optional<int> type = {};
    };
    ItemRule(std::int64_t item, Use use) : ItemRule(item, item, std::move(use)) {}
    ItemRule(std::int64_t first, std::int64_t last, Use use);
    ItemRule(Kind kind, Use use);
};

void useUp(const Item& item, const Request& asked); // what an item without a rule does: its buff, if any

void finish(const char* response, int result = Error::Success, const Value& value2 = 0,
            const Value& value3 = 0);

// For the stand-in itself.
void serve(const Message& request);
void reportSecondRule(const std::string& topic);
