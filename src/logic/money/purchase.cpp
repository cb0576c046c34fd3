#include "logic/money/purchase.h"

#include "core/common_func.h"
#include "core/device_store.h"
#include "core/enums.h"
#include "core/payment.h"
#include "logic/notices/client_error.h"
#include "value/run.h"

#include <algorithm>
#include <utility>

namespace {

constexpr int orderCommand = 100;
constexpr double lockSeconds = 5;
constexpr const char* orderStatus = "UMOrderStatus";

struct Seller {
    NodeRef<Screen> screen; // empty once it has closed
    Purchase* purchase = nullptr;
};
Run<std::vector<Seller>> sellers;

struct Order {
    Seller of;
    std::int64_t amount = 0;
};
Run<Order> order;

// Every seller hears a reply. The newest one deals with it for all.
const Purchase* newestSeller() {
    std::erase_if(*sellers, [](const Seller& seller) { return !seller.screen; });
    return sellers->empty() ? nullptr : sellers->back().purchase;
}

bool paysWithoutOrder(int channel) { return channel == 10030 || channel == 11030 || channel == 10031; }

} // namespace

Purchase::Purchase(Screen& seller, PurchaseTerms terms) : seller(seller), terms(terms) {
    sellers->push_back({seller, this});
}

bool Purchase::passesGate() const {
    if (!terms.gate || gdGame::canRecharge() == 1) return true;
    uiNotify("SocialPanel", "", Error::FeaturesNotYetOpen);
    return false;
}

void Purchase::start(std::int64_t amount) {
    if (!passesGate()) return;
    if (locked || order->of.screen) return g_client_errorcode_notify_with_str("请勿频繁点击");
    locked = terms.lock;
    if (terms.direct && paysWithoutOrder(CommonFunc::getChannelID())) return CommonFunc::recharge(amount);
    *order = {{seller, this}, amount};
    CommonFunc::GetUMOrderID(amount);
}

bool Purchase::awaitsOrder() const { return order->of.screen.get() == &seller; }

void Purchase::hear(const Event& event) {
    if (event.is("ui_notify", "Non-purchaseNotify") || event.is("ui_notify", "UMPayResultSuccess")) unlock();
    if (!event.is("msg_change", "MSGHttpPostFormRet") || event.value(1).num() != orderCommand) return;
    if (newestSeller() == this) settleOrder(event.value(3).text());
}

void Purchase::settleOrder(const std::string& reply) {
    DeviceStore::set(orderStatus, 0); // a failed request leaves it as it is
    CommonFunc::ParseOrderInfo(reply);
    const Order ended = std::exchange(*order, {});
    if (!ended.of.screen) return;
    if (DeviceStore::get(orderStatus))
        ended.of.purchase->pay(ended.amount);
    else
        ended.of.purchase->unlock();
}

void Purchase::pay(std::int64_t amount) {
    DeviceStore::set("UMRechargeValue", amount);
    DeviceStore::set(orderStatus, 0);
    if (locked) unlocking = seller.after(lockSeconds, [this] { unlock(); });
    CommonFunc::recharge(amount);
}

void Purchase::unlock() {
    locked = false;
    seller.stop(std::exchange(unlocking, 0)); // or it would free the next purchase
}
