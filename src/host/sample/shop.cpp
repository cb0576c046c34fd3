// The sample server's shops.
#include "core/enums.h"
#include "core/tables.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network_ids.h"

namespace {

int sell(std::int64_t item, int count) {
    const std::int64_t left =
        HeroData::getProp(EntityProp::attr_gold) - gdItems[item]["shopprice"].num() * count;
    if (left < 0) return Error::NotEnoughGold;
    HeroData::setProp(EntityProp::attr_gold, left);
    giveItem(item, count);
    g_dispatcherEvent("msg_change", "update_player_money", "", {0, 0, 0, 0, 0});
    return Error::Success;
}

const ServerRule sells{
    Network::MsgBuyItemInShopRequest, [](Host&, const Message& request) {
        const int result =
            sell(request.fields[1].value.num(), static_cast<int>(request.fields[2].value.num()));
        g_dispatcherEvent("msg_finish", "HandleMessageBuyItemInShopResponse", "", {result, 0, 0, 0, 0});
    }};

} // namespace
