/*
 * Finds the rule for each request and turns its outcome into an answer. The rule constructors fill
 * the static Books, and serve() looks up the message there. Requests for functions, NPCs and items
 * have message rules in this file that search a second book with the number in x. A rule refuses
 * by throwing a Refusal, which resultOf() turns into a code. hasRefused remembers this through
 * nested calls, so that serve() counts only requests in which nothing was refused.
 */
#include "host/sample/server.h"

#include "core/log.h"
#include "host/sample/maps.h"
#include "host/sample/progress.h"
#include "value/run.h"
#include "value/text.h"

namespace {

std::vector<std::string>& secondRules() {
    // The list is created on first use, because rules in other files are static objects too and
    // may be constructed before anything in this file. books() is built the same way for the same
    // reason.
    static std::vector<std::string> topics;
    return topics;
}

// Rules are registered before the log exists, so duplicates are reported later, here.
const SampleData complaints([](Host&) {
    for (const std::string& topic : secondRules()) Log::error("the sample server has two rules for " + topic);
});

template <class Answer> class Book {
public:
    explicit Book(const char* kindOfTopic) : kind(kindOfTopic) {}

    void add(const Topic& topic, Answer answer) {
        // emplace keeps the rule that is already there, so a second rule for the same topic is
        // dropped and only reported.
        if (rules.emplace(topic, std::move(answer)).second) return;
        reportSecondRule(
            format("%s %d%s %s", kind, topic.id, topic.x ? format(" with %d", *topic.x) : "", topic.screen));
    }

    // It walks all topics with this id, which must be neighbours in the order of Topic. A rule for
    // an open screen wins at once. Otherwise the last match stays: with rules for 7 and for 7 with
    // x = 1, a request with x = 1 gets the second and one with x = 2 the first. The result is null
    // if nothing matches.
    const Answer* find(std::int64_t id, std::int64_t x = 0, const std::set<std::string>& screens = {}) const {
        const Answer* found = nullptr;
        for (auto rule = rules.lower_bound(id); rule != rules.end() && rule->first.id == id; ++rule) {
            const Topic& topic = rule->first;
            // General rules come first, so a more specific one replaces them.
            if (topic.screen.empty() && topic.x.value_or(x) == x) found = &rule->second;
            if (screens.contains(topic.screen)) return &rule->second;
        }
        return found;
    }

private:
    const char* const kind;
    std::map<Topic, Answer> rules;
};

Run<bool> hasRefused; // whether any rule has refused something since the request arrived

struct Books {
    Book<Rule> messages{"message"}, functions{"function"}, npcs{"NPC"};
    Book<ItemRule::Use> items{"item"}, itemKinds{"item category"};
};
Books& books() {
    static Books all;
    return all;
}

Request requestFrom(const Message& message, std::size_t first, const std::set<std::string>& screens) {
    const auto number = [&](std::size_t i) {
        // A field that is not in the message counts as 0, so rules can read x, y and z of a short
        // message.
        return i < message.fields.size() ? message.fields[i].value.num() : 0;
    };
    return {message, number(first), number(first + 1), number(first + 2), screens};
}

void runFunction(const Request& whole) {
    const int function = static_cast<int>(whole.x);
    // The first field was the function's number, so the rest move up by one. Fields 5, 2 and 9
    // call function 5 with x = 2, y = 9 and z = 0.
    const Request request = requestFrom(whole.message, 1, whole.screens);
    const Rule* rule = books().functions.find(function, request.x, request.screens);
    if (!rule) Log::info(format("the sample server has no rule for function %d, and agrees", function));
    Host::current().answer(function, rule ? resultOf(*rule, request) : Error::Success);
}

// Answers before the role travels, because the journey closes the dialog.
void serveNpc(const Request& request) {
    constexpr const char* response = "HandleMessageClickNPCFunctionScriptResponse";
    if (const Rule* rule = books().npcs.find(request.x)) return finish(response, resultOf(*rule, request));
    const Activity activity{.npc = static_cast<int>(request.x)};
    // admit runs inside resultOf, so a refusal becomes the code in the answer, and the role then
    // stays where it is.
    const int result = resultOf([&](const Request&) { admit(activity); }, request);
    finish(response, result);
    if (result == Error::Success) enterActivity(activity);
}

// Without a rule of its own, an item can only be used if it is a pack.
void openPack(const Item& pack, const Request& request) {
    const std::vector<Reward> contents = g_gift_pack_table(pack.sid);
    require(!contents.empty(), Refused::NotUsable);
    useUp(pack, request);
    // z is the number of packs used, and each one gives the full contents.
    for (std::int64_t i = 0; i < request.z; ++i) giveRewards(contents);
}

void applyItem(const Request& request) {
    const ItemPtr item = gdUserItem.byIid(request.x);
    // The item is tested first, because an unknown iid gives no item and the count could not be
    // read.
    require(item && item->count >= request.z, Error::NotEnoughItem);
    const Value row = gdItems[item->sid];
    // A rule for the item itself comes before one for its category and type. If neither exists,
    // the item is treated as a pack.
    const ItemRule::Use* use = books().items.find(item->sid);
    if (!use) use = books().itemKinds.find(row["cate"].num(), row["type"].num());
    (use ? *use : openPack)(*item, request);
}

void useItem(const Request& request) {
    const int result = resultOf(applyItem, request);
    finish("MsgItemOperationNotify", result, request.x);
}

const ServerRule functions{Network::MsgFuncDataOperatorRequest, runFunction},
    services{Network::MsgClickNPCFunctionScriptRequest, serveNpc},
    uses{Network::MsgItemOperationRequestUse, useItem};

} // namespace

FunctionRule::FunctionRule(Topic function, Rule rule) { books().functions.add(function, std::move(rule)); }

ServerRule::ServerRule(Topic message, Rule rule) { books().messages.add(message, std::move(rule)); }

// The inner resultOf catches the refusal and sends it in the response, so serve() sees success and
// shows no second notice. Only the pointer to the response name is copied, so the name must live
// as long as the rule, as a literal does.
ServerRule::ServerRule(Topic message, const char* response, Rule rule)
    : ServerRule(std::move(message),
                 [=](const Request& request) { finish(response, resultOf(rule, request)); }) {}

NpcRule::NpcRule(std::int64_t npc, Rule rule) { books().npcs.add(npc, std::move(rule)); }

ItemRule::ItemRule(std::int64_t first, std::int64_t last, Use use) {
    // Both ends belong to the range, and each item gets its own copy of the answer.
    for (std::int64_t item = first; item <= last; ++item) books().items.add(item, use);
}

ItemRule::ItemRule(Kind kind, Use use) {
    // A kind without a type becomes a topic without x, which matches every type. A rule that names
    // the type takes precedence over it.
    books().itemKinds.add(kind.type ? Topic(kind.category, *kind.type) : Topic(kind.category),
                          std::move(use));
}

int resultOf(const Rule& rule, const Request& request) {
    try {
        // Only a Refusal is turned into a code; other exceptions pass through. Changes made before
        // the throw are not undone, so rules should check first and change afterwards.
        rule(request);
        return Error::Success;
    } catch (const Refusal& refusal) {
        *hasRefused = true;
        return refusal.code;
    }
}

void useUp(const Item& items, const Request& request) { takeFrom(items, static_cast<int>(request.z)); }

void finish(const char* response, int result, const Value& value2, const Value& value3) {
    g_dispatcherEvent("msg_finish", response, "", {result, value2, value3, 0, 0});
}

void serve(const Message& message, const std::set<std::string>& screens) {
    const Request request = requestFrom(message, 0, screens);
    const Rule* rule = books().messages.find(message.id, request.x, screens);
    if (!rule) return;
    *hasRefused = false;
    // A code other than 0 is shown as a notice. It comes from rules without a response of their
    // own, because the others have already reported theirs.
    if (const int refused = resultOf(*rule, request)) uiNotify("", "", refused);
    if (!*hasRefused) countRequest(request);
}

void reportSecondRule(const std::string& topic) { secondRules().push_back(topic); }
