#pragma once

#include <cstdint>
#include <string_view>

// The core's side of real money. Amounts are in whole units of the currency.
namespace gdGame {
int canRecharge(); // 1 where real money is taken
}

namespace CommonFunc {
// Asks the order service. Its reply comes as "msg_change" from "MSGHttpPostFormRet", with the command 100.
void GetUMOrderID(std::int64_t amount);
void ParseOrderInfo(std::string_view reply); // sets "UMOrderStatus" of the DeviceStore when it holds an order
// Starts the channel's payment. Its end comes as "ui_notify" from "UMPayResultSuccess" or
// "Non-purchaseNotify".
void recharge(std::int64_t amount);
int getMonthCardState(); // 2 while its reward waits
} // namespace CommonFunc
