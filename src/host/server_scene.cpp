/*
 * Answers four kinds of request by raising dispatcher events. Three report plain success through
 * finish and differ only in the source name, while the instance request raises msg_change instead.
 * No handler reads its message, so repeated requests of a kind get the same answer.
 */
#include "core/enums.h"
#include "host/host.h"
#include "logic/event.h"
#include "logic/network_ids.h"

// What the sample server says to requests about the scene and its NPCs.
namespace {

void finish(const char* source) { g_dispatcherEvent("msg_finish", source, "", {Error::Success, 0, 0, 0, 0}); }

const ServerRule revives{Network::MsgReviveEntityRequest, [](Host& host, const Message&) {
                             finish("HandleMessageReviveEntityResponse");
                             // Comes after the response, so msg_finish is raised before the host
                             // revives.
                             host.revive();
                         }};

const ServerRule clicks{Network::MsgClickNPCRequest,
                        [](Host&, const Message&) { finish("HandleMessageClickNPCResponse"); }};

const ServerRule services{Network::MsgClickNPCFunctionScriptRequest, [](Host&, const Message&) {
                              finish("HandleMessageClickNPCFunctionScriptResponse");
                          }};

const ServerRule travels{
    Network::MsgInstanceFunctionRequest, [](Host&, const Message&) {
        g_dispatcherEvent("msg_change", "HandleMessageMapTransferNotify", "", {0, 0, 0, 0, 0});
    }};

} // namespace
