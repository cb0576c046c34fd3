// Tips for the items that other players sell.
#include "core/common_func.h"
#include "core/enums.h"
#include "host/core/item_tips.h"
#include "host/core/number_boards.h"
#include "logic/items/trade_bank_items.h"
#include "logic/runtime/event.h"

namespace {

// The stall's count is the upper limit, and the price of one piece lets the board show a total.
// The callback copies seller and index, because it runs after this function has returned and must
// not depend on the reference to the item.
void buyFromStall(const Item& good) {
    askHowMany(good.sid, good.count, good.value(ItemProp::Item_Market_Price),
               [seller = good.pid, idx = good.idx](std::int64_t count) {
                   openScreen("StallBuyNote", seller, idx, count);
               });
}

} // namespace

void CommonFunc::showStallItemTipsByIndex(int idx, int mode, bool) {
    if (mode != TipsType::TAG_Tips_GMQX) return showItemTipsByIndex(idx, mode);
    showTip(gdAllUserItem[idx], {"购买", buyFromStall});
}

void CommonFunc::showTreadBankItemTipsByIid(std::int64_t iid, int mode) {
    const Numbers& values = (*gdTradeBankitemExData)[iid];
    // Searches the lists of all types. The first entry with this iid ends the search, and an
    // unknown iid shows nothing.
    for (const auto& [type, list] : *gdTradeBankitemData)
        for (const TradeBankList::Entry& listing : list.entries)
            if (listing.iid == iid)
                return showItemTipsBySidSoul(
                    listing.sid, mode, false,
                    {values[ItemProp::Item_SoulLevel], values[ItemProp::Item_SpiritLevel]});
}
