/*
 * Plays the part of the payment channel. Queries read their values from till, while orders and
 * payments are recorded and, if the host answers, get their reply shortly afterwards. A payment
 * first runs the callbacks registered through OnPayment and then notifies the UI, so screens find
 * the amount already counted.
 */
#include "host/core/payment.h"

#include "core/common_func.h"
#include "core/device_store.h"
#include "core/payment.h"
#include "host/host.h"
#include "value/text.h"

namespace {

constexpr double replySeconds = 0.1;
constexpr int orderCommand = 100;

std::vector<std::function<void(std::int64_t)>>& accounts() {
    // Created at first use, so that OnPayment objects with static lifetime can register in any
    // order of initialisation. Entries are not removed, so a callback must remain valid until the
    // program ends.
    static std::vector<std::function<void(std::int64_t)>> all;
    return all;
}

void callOut(const std::string& call, Callback reply) {
    Host& host = Host::current();
    host.called(call);
    if (host.answers) host.later(replySeconds, std::move(reply));
}

} // namespace

OnPayment::OnPayment(std::function<void(std::int64_t)> paid) { accounts().push_back(std::move(paid)); }

int gdGame::canRecharge() { return till->sells; }
int CommonFunc::getChannelID() { return till->channel; }
int CommonFunc::getMonthCardState() { return till->monthCardState; }
bool CommonFunc::NewCheckIOSisInReview() { return till->inReview; }

void CommonFunc::GetUMOrderID(std::int64_t amount) {
    callOut(format("GetUMOrderID %d", amount),
            [] { msgChange("MSGHttpPostFormRet", orderCommand, 0, "order=1"); });
}

void CommonFunc::ParseOrderInfo(std::string_view reply) {
    Host::current().called("ParseOrderInfo");
    // Accepts replies in the form that GetUMOrderID() produces. Any other text leaves the stored
    // order unchanged.
    if (!reply.starts_with("order=")) return;
    DeviceStore::set("UMOrderStatus", 1);
    DeviceStore::set("UMOrderChannelid", till->channel);
}

void CommonFunc::recharge(std::int64_t amount) {
    callOut(format("recharge %d", amount), [amount] {
        for (const auto& paid : accounts()) paid(amount);
        uiNotify("UMPayResultSuccess", "", 0);
    });
}
