/*
 * Answers requests to revive, heal, talk to NPCs, enter activities and submit the main quest.
 * Message rules report their end through finish(), where they report it at all, while function
 * rules return an error code. Services, instances and the three journeys all lead to the one map
 * in trialMap, whatever was asked for.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "host/desk/way.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network_ids.h"
#include "logic/runtime/store.h"
#include "logic/world/quest_data.h"

// What the sample server says to requests about the scene and its NPCs.
namespace {

constexpr int trialMap = 1101; // where all activities take place

// The code is fixed to Success, so a rule that can fail needs another way to report it, such as
// the return value of heals.
void finish(const char* source) { g_dispatcherEvent("msg_finish", source, "", {Error::Success, 0, 0, 0, 0}); }

const ServerRule revives{Network::MsgReviveEntityRequest, [](Host& host, const Message& request) {
                             constexpr int onTheSpot = 1, reviveItem = 51009;
                             // Field 1 holds the kind of revive, so the message needs at least two
                             // fields. Any kind other than 1 is free.
                             if (request.fields[1].value.num() == onTheSpot) takeItem(reviveItem);
                             finish("HandleMessageReviveEntityResponse");
                             host.revive();
                         }};

const FunctionRule heals{FuncProp::Restore, [](Host& host, std::int64_t payment, std::int64_t, std::int64_t) {
                             // A payment of 1 means 1000 coins, and any other value means 10
                             // coupons. If the payment fails, the function returns before the role
                             // is healed.
                             if (!(payment == 1 ? pay(coins, 1000) : pay(coupons, 10)))
                                 return Error::NotEnoughMoney;
                             host.heal();
                             return Error::Success;
                         }};

const ServerRule clicks{Network::MsgClickNPCRequest,
                        [](Host&, const Message&) { finish("HandleMessageClickNPCResponse"); }};

const ServerRule services{Network::MsgClickNPCFunctionScriptRequest, [](Host& host, const Message&) {
                              // The answer goes out before the role travels, because the journey
                              // closes the dialog.
                              finish("HandleMessageClickNPCFunctionScriptResponse");
                              host.enterMap(trialMap);
                          }};

const ServerRule instances{Network::MsgInstanceFunctionRequest,
                           [](Host& host, const Message&) { host.enterMap(trialMap); }};

// It has the parameters of a function rule, so it can be registered directly, and palace can end
// with it after taking its item.
int letIn(Host& host, std::int64_t, std::int64_t, std::int64_t) {
    host.enterMap(trialMap);
    return Error::Success;
}
const FunctionRule temple{FuncProp::GoToLZSD, letIn}, privileges{FuncProp::GoToTQJD, letIn};

const FunctionRule palace{FuncProp::GoToMYGD, [](Host& host, std::int64_t x, std::int64_t y, std::int64_t z) {
                              takeItem(51018);
                              return letIn(host, x, y, z);
                          }};

// The main line goes on with a quest that stays open.
const ServerRule rewards{
    Network::MsgQuestSubmitRequest, [](Host&, const Message&) {
        using namespace QuestProp;
        // The id is read first, because the lines below replace the current quest while the event
        // and the rewards still need the old one.
        const std::int64_t quest = getMainLineQuest().id;
        g_dispatcherEvent("msg_change", "", "", {Opcode::Op_Quest_Submit, quest, 0, 0, 0});
        for (const Value& entry : gdQuests[quest]["reward"].list()) giveReward(questReward(entry));
        gdvorlen::set_sub_data("task", "current_task_list", line_Main, "id", 1030);
        gdvorlen::set_sub_data("task", "current_task_list", line_Main, "state", state_NotFinished);
    }};

const Way talk{"NpcMainPanel NpcPanel", {way::npc(2000)}};

} // namespace
