#pragma once

// Everything that an area's file needs for its rules:
//
//     const FunctionRule raises(FuncProp::x, [](const Request& request) {
//         require(HeroData::getLevel() >= 40, Error::NotEnoughLevel);
//         pay({{coins, 5000}, {51001, request.x}});
//         addProp(EntityProp::attr_wing_level, 1);
//     });
//
// A rule succeeds when it returns. A refusal ends it but undoes nothing, so check everything before you
// change anything.

#include "core/tables.h"
#include "host/host.h"
#include "host/sample/changes.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network_ids.h"
#include "logic/state/world_data.h"

struct Request {
    const Message& message;
    // The first three fields. For a function request, the three fields after the function.
    std::int64_t x, y, z;
    // What was open when the player sent the request. It may be closed by now. A screen that sends a request
    // while it is being built isn't among them yet.
    const std::set<std::string>& screens;

    bool isFrom(const std::string& screen) const { return screens.contains(screen); }
    // Fields count from 1.
    const Value& field(std::size_t number) const { return message.fields.at(number - 1).value; }
};
using Rule = std::function<void(const Request&)>;

// Runs the rule and returns Success or the code of its refusal.
int resultOf(const Rule& rule, const Request& request);

// A rule that claims row x of an event. `claimed` is the property or the counter that holds the flags.
template <class Flags> Rule claimsRow(const RewardTrack& rewards, Flags claimed) {
    return [&rewards, claimed](const Request& request) { claimRow(rewards, request.x, claimed); };
}

// What a rule applies to. If several rules match, the most specific one answers. Two rules for the same topic
// are reported as an error in every run.
struct Topic {
    Topic(std::int64_t what) : id(what) {}
    // x is an NPC, a quest line or an event, for example.
    Topic(std::int64_t what, std::int64_t withX) : id(what), x(withX) {}
    Topic(std::int64_t what, std::string_view whileOpen) : id(what), screen(whileOpen) {}
    auto operator<=>(const Topic&) const = default;

    std::int64_t id;
    std::optional<std::int64_t> x;
    std::string screen;
};

// For requests from `g_send_func_msg`. They are answered after the rule has run.
struct FunctionRule {
    FunctionRule(Topic function, Rule rule);
};

struct ServerRule {
    // Raises "msg_finish" from `response` with the result of the rule.
    ServerRule(Topic message, const char* response, Rule rule);
    // The rule sends the answer itself. A refusal shows a toast.
    ServerRule(Topic message, Rule rule);
};

// For the service of one NPC; y is the chosen option. An NPC without a rule leads to the trial ground.
struct NpcRule {
    NpcRule(std::int64_t npc, Rule rule);
};

// For the use of an item that the player has; y is the target position, z the count. The rule itself takes
// away what is used up. Without a rule, packs give their contents, and all other items are refused.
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
void useUp(const Item& items, const Request& request); // takes away as many as the player has used

void finish(const char* response, int result = Error::Success, const Value& value2 = 0,
            const Value& value3 = 0);

// For the stand-in itself.
void serve(const Message& request, const std::set<std::string>& screens = Host::current().openScreens());
void reportSecondRule(const std::string& topic);
