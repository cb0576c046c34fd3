#pragma once

#include <cstdint>
#include <string_view>

// Purchases with real money. Amounts are in whole units of the currency.
namespace gdGame {
int canRecharge(); // 1 where the deployment accepts real money
}

namespace CommonFunc {
// Requests an order. The response arrives as "msg_change" from "MSGHttpPostFormRet", with the command 100.
// The core also raises it if the request has failed or timed out.
void GetUMOrderID(std::int64_t amount);
// Sets "UMOrderStatus" in the DeviceStore if the reply contains an order.
void ParseOrderInfo(std::string_view reply);
// Starts the channel's payment. The result arrives as "ui_notify" from "UMPayResultSuccess" or
// "Non-purchaseNotify".
void recharge(std::int64_t amount);
int getMonthCardState(); // 2 while its daily reward can be claimed
} // namespace CommonFunc
