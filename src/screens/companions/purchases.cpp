// The pills that the companion's pages sell.
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/companions/war_soul.h"
#include "logic/items/shop_data.h"
#include "logic/runtime/network.h"
#include "screens/parts/questions.h"
#include "screens/parts/quick_buy.h"

namespace {

// The function id goes into both the buy callback and the offer's function list. The callback
// leaves its last parameter unnamed, so one call sends one message for the item, whatever number
// is passed.
QuickOffer boughtAndUsed(int function, std::vector<std::int64_t> items) {
    return {.items = std::move(items),
            .buy = [function](Screen&, std::int64_t item, int) { g_send_func_msg(function, item); },
            .functions = {function}};
}

QuickOffer trueQiPills(const OpenArgs&) {
    QuickOffer offer = boughtAndUsed(FuncProp::buy_and_use_zhanqidan, {50147, 50148, 50149});
    // Cleared here for this offer only; cultivationPills() keeps the defaults of QuickOffer.
    offer.coloursNames = offer.rechargeClosesMain = false;
    return offer;
}

QuickOffer cultivationPills(const OpenArgs& open) {
    return boughtAndUsed(FuncProp::buy_and_use_xiuweidan, itemsIn(open.value(1)));
}

// Bought in the shop, but at a fixed price. The first value, a kind of purchase, is ignored.
QuickOffer aptitudeMaterial(const OpenArgs& open) {
    constexpr int shop = 1;
    requestShop(shop);
    // Whatever item is not the aptitude pill costs 198. ZhanhunTips opens this with {4, pill}, so
    // the pill is the second value and 4 goes unused.
    const std::int64_t price = open.value(2).num() == aptitudePill ? 100 : 198;
    return {.items = {open.value(2).num()},
            .buy =
                [price](Screen& popup, std::int64_t item, int) {
                    // Checks that one item can be paid before the keyboard opens, with the same
                    // price that the offer shows.
                    if (canPayIngots(popup, price)) CommonFunc::showNumberKeyBoard(1, shop, price, item);
                },
            .price = price,
            .caption = "购买"};
}

const QuickBuyKind kinds[] = {{{"Jinmaibuy", nullptr, "BaoWuoBuyPanel"}, trueQiPills},
                              {"WarSoulBuyPanel", cultivationPills},
                              {"WarSoulXLBuyPanel", aptitudeMaterial}};
const ScreensOf<QuickBuy> registered{kinds};

} // namespace
