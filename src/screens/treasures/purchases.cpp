// Quick purchases of essences, achievement score, and the potion that lowers the PK value.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/shop_rules.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/quick_buy.h"

namespace {

// The server identifies a treasure's materials by their rows.
QuickOffer essences(const OpenArgs& open) {
    // The first opening value is the treasure kind and the second the item list. The kind is
    // copied into the callback, which sends it with the row and ignores the item.
    return {.items = itemsIn(open.value(2)),
            .buy =
                [kind = open.value(1).num()](Screen&, std::int64_t, int row) {
                    g_send_func_msg(FuncProp::treasure_exp_buy, kind, row);
                },
            .functions = {FuncProp::treasure_exp_buy},
            .closeShowsMain = true};
}

// The PK value is checked before the price, so a player with nothing to lower isn't asked to
// recharge. Owning exactly the price is enough.
bool mayBuyPotion(Screen& popup, std::int64_t potion) {
    if (HeroData::getProp(EntityProp::attr_pkvalue) <= 0) {
        g_client_errorcode_notify_with_str("当前PK值为0");
        return false;
    }
    if (ownIngots() >= gdItems[potion]["shopprice"].num()) return true;
    askThenOpenRecharge(popup);
    return false;
}

// Here the first opening value is the function to send, not a treasure kind. A third value of any
// content switches the layout.
QuickOffer byFunction(const OpenArgs& open) {
    return {.items = itemsIn(open.value(2)),
            .buy =
                [function = static_cast<int>(open.value(1).num())](Screen& popup, std::int64_t item, int) {
                    // Functions other than the potion's go out without a check of funds here.
                    if (function != potionPurchase) return g_send_func_msg(function, item, 1);
                    const RequestKind clearing = RequestKind(potionPurchase) | FuncProp::clear_pk_value;
                    // The pending check comes first, so further taps during a request bring
                    // neither the notice nor the recharge question.
                    if (!isPending(clearing) && mayBuyPotion(popup, item)) g_send_func_msg(function, item, 1);
                },
            .functions = {FuncProp::QuickBuyAchievement, potionPurchase},
            .closeShowsMain = true,
            .coverCloses = true,
            .layout = open.value(3).isNothing() ? "" : "HongMingItem"};
}

// Both windows share QuickBuy and differ in the function that turns their opening values into an
// offer.
const QuickBuyKind kinds[] = {{"BaoWuoBuyPanel", essences},
                              {{"MinyurbuyPanel", nullptr, "BaoWuoBuyPanel"}, byFunction}};
const ScreensOf<QuickBuy> registered{kinds};

} // namespace
