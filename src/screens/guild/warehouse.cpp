/*
 * Carries the traffic between a warehouse screen and the server. Opening the screen asks for the
 * list, and readList calls changed if the version is new. A choice in an item's tips arrives in
 * onEvent, which routes it to putIn, send or destroyTier, and the reply ends in answered. The
 * messages table ties each operation to its request and reply, so its rows must follow the order
 * of Operation.
 */
#include "screens/guild/warehouse.h"

#include "core/guild_warehouse.h"
#include "logic/guild/guild_posts.h"
#include "logic/items/clear_picks.h"
#include "logic/runtime/requests.h"
#include "screens/parts/follow.h"

namespace {

// Indexed by Deed.
constexpr struct {
    Network::Id request, reply;
} messages[] = {{Network::MsgGuildItemPutInRequest, Network::MsgGuildItemPutInResponse},
                {Network::MsgGuildItemPutOutRequest, Network::MsgGuildItemPutOutResponse},
                {Network::MsgGuildItemDeleteRequest, Network::MsgGuildItemDeleteResponse}};

} // namespace

Warehouse::Warehouse(const OpenArgs& open, const char* contributionLabel) : Screen(open) {
    followNumber(find<Label>(contributionLabel), ownContribution);
    onMessage(Network::MsgGuildItemGetResponse, [this](MessageReader& in) { readList(in); });
    for (const Operation operation : {Operation::Donation, Operation::Exchange, Operation::Destruction})
        onMessage(messages[int(operation)].reply, [this, operation](MessageReader& in) {
            answered(operation, static_cast<int>(in.int32()));
        });
}

void Warehouse::onEvent(const Event& event) {
    if (event.name != "ui_change") return;
    // Looked up only in the branches that use it, since value 1 can be a tier instead of a slot.
    const auto item = [&] { return CommonFunc::getItemIidByIdx(static_cast<int>(event.value(1).num())); };
    if (event.source == "GuildWavehousePutIn") putIn(item());
    if (event.source == "GuildWavehouseExchange") send(Operation::Exchange, {item()});
    if (event.source != "GuildWavehouseDestory") return;
    // Value 1 is a tier or a slot. Both start at 1, so only value 2 tells them apart.
    if (event.value(2) == 1)
        destroyTier(event.value(1).num());
    else
        send(Operation::Destruction, {item()});
}

void Warehouse::answered(Operation, int result) {
    if (result == Error::Success)
        askForList();
    else
        uiNotify("", "", result);
}

void Warehouse::send(Operation operation, std::vector<std::int64_t> iids) {
    // Callers may pass zeros for empty slots. They must go before the count is written, because
    // the count has to match the ids that follow it.
    std::erase_if(iids, [](std::int64_t iid) { return iid <= 0 || !gdUserItem.byIid(iid); });
    if (iids.empty()) return;
    Message request(messages[int(operation)].request);
    request.int16(std::ssize(iids));
    for (const std::int64_t iid : iids) request.int64(iid);
    sendOnce(request, {Outcome::message(messages[int(operation)].reply)});
}

// Copies the ids and leaves the picks as they are; clearing or rebuilding them is up to the
// screens.
void Warehouse::destroyPicks() {
    std::vector<std::int64_t> iids;
    for (const ClearPick& pick : *gdEquipClearData) iids.push_back(pick.iid);
    send(Operation::Destruction, std::move(iids));
}

void Warehouse::onClosed() { g_equip_clear_data_clear(); }

void Warehouse::askForList() const {
    // Before the first list there is no version, and 0 is sent.
    sendRequest(Message(Network::MsgGuildItemGetRequest).int32(version.value_or(0)));
}

void Warehouse::readList(MessageReader& in) {
    const std::int64_t current = in.int32();
    // Stored before the versions are compared, so it is up to date even when changed isn't called.
    count = in.int16();
    // An empty optional equals no number, so the first list counts as new even if its version is
    // 0.
    if (std::exchange(version, current) == current) return;
    changed();
}
