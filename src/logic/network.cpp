/*
 * Connects the core's network layer with the client's logic. An incoming message is reduced to one
 * id, made of its category and number, and handed to vlscene. The other functions fill in outgoing
 * requests.
 */
#include "logic/network.h"

#include "core/dispatcher.h"
#include "engine/stage.h"
#include "logic/screen.h"
#include "logic/startup.h"

namespace {

const StartupStep loaded1("script/network_factory"), loaded2("script/network");

} // namespace

void Network::handleMessage(int category, int number) {
    Stage::current().guarded([=] { vlscene::receive(makeId(category, number)); });
}

Message functionRequest(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    // The order and width of the fields form the message's layout, so they can't be changed on the
    // client alone.
    return Message(Network::MsgFuncDataOperatorRequest).int16(function).int64(x).int64(y).int64(z);
}

void g_send_func_msg(int function, std::int64_t x, std::int64_t y, std::int64_t z) {
    Networks::SendMessage(functionRequest(function, x, y, z));
}

void g_sendMessage(const std::string& message, const std::vector<Value>& values) {
    VLMsgHandler::send(message, values);
}

void requestItemUse(std::int64_t iid, std::int64_t target, int count) {
    Networks::SendMessage(Message(Network::MsgItemOperationRequestUse).int64(iid).int32(target).int16(count));
}
