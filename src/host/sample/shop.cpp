// The sample server's shops.
#include "host/sample/server.h"

namespace {

void sell(const Request& asked) {
    const Reward goods{asked.y, asked.z};
    pay(ingots, gdItems[goods.item]["shopprice"].num() * goods.count);
    giveReward(goods);
}
const ServerRule sells{Network::MsgBuyItemInShopRequest, "HandleMessageBuyItemInShopResponse", sell};

} // namespace
