#include "logic/money/purchase.h"

#include "core/clock.h"
#include "core/common_func.h"
#include "core/device_store.h"
#include "core/enums.h"
#include "core/payment.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/event_observer.h"
#include "value/run.h"

#include <algorithm>
#include <utility>

namespace {

constexpr int orderCommand = 100;
constexpr double lockSeconds = 5, replySeconds = 30;
constexpr const char* orderStatus = "UMOrderStatus";

struct Seller {
    NodeRef<Screen> screen; // empty once it has closed
    Purchase* purchase = nullptr;
};
Run<std::vector<Seller>> sellers;

struct Order {
    Seller of;
    std::int64_t amount = 0;
    double lostAfter = 0; // an order without a screen is dropped if it has no reply by this time
};
Run<std::vector<Order>> unanswered; // oldest first; at most one of them still has its screen
Run<Order> answered;                // the order of the reply that is now being handled

bool isOpen(const Order& order) { return bool(order.of.screen); }

bool isReply(const Event& event) {
    return event.is("msg_change", "MSGHttpPostFormRet") && event.value(1).num() == orderCommand;
}

// Assigns each reply to the oldest order, even while no seller is open. Otherwise a reply that arrives after
// its screen has closed would start the payment of a later order.
class Replies final : EventObserver {
    void observe(const Event& event) override {
        if (!isReply(event)) return;
        std::erase_if(*unanswered,
                      [](const Order& one) { return !isOpen(one) && one.lostAfter <= Clock::world(); });
        *answered = {};
        if (unanswered->empty()) return;
        *answered = unanswered->front();
        unanswered->erase(unanswered->begin());
    }
    void observe(std::uint32_t) override {}
} const replies;

// All open sellers receive a reply. Only the newest one handles it, for whichever seller has ordered.
const Purchase* newestSeller() {
    std::erase_if(*sellers, [](const Seller& seller) { return !seller.screen; });
    return sellers->empty() ? nullptr : sellers->back().purchase;
}

bool paysWithoutOrder(int channel) { return channel == 10030 || channel == 11030 || channel == 10031; }

} // namespace

Purchase::Purchase(Screen& seller, PurchaseTerms terms) : seller(seller), terms(terms) {
    sellers->push_back({seller, this});
}

bool Purchase::allowsPurchase() const {
    if (!terms.gate || gdGame::canRecharge() == 1) return true;
    uiNotify("SocialPanel", "", Error::FeaturesNotYetOpen);
    return false;
}

void Purchase::start(std::int64_t amount) {
    if (!allowsPurchase()) return;
    if (locked || std::ranges::any_of(*unanswered, isOpen))
        return g_client_errorcode_notify_with_str("请勿频繁点击");
    locked = true;
    if (terms.direct && paysWithoutOrder(CommonFunc::getChannelID())) return CommonFunc::recharge(amount);
    unanswered->push_back({{seller, this}, amount, Clock::world() + replySeconds});
    CommonFunc::GetUMOrderID(amount);
}

void Purchase::handleEvent(const Event& event) {
    if (event.is("ui_notify", "Non-purchaseNotify") || event.is("ui_notify", "UMPayResultSuccess")) unlock();
    if (isReply(event) && newestSeller() == this) settleOrder(event.value(3).text());
}

void Purchase::settleOrder(const std::string& reply) {
    DeviceStore::set(orderStatus, 0); // ParseOrderInfo doesn't change it if the request has failed
    CommonFunc::ParseOrderInfo(reply);
    const Order ended = std::exchange(*answered, {});
    if (!isOpen(ended)) return;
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
    seller.stop(std::exchange(unlocking, 0)); // otherwise the timer would unlock the next purchase
}
