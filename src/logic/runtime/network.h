#pragma once

#include "core/networks.h"
#include "logic/runtime/network_ids.h"

class Screen;

namespace Network {
// Screens register through Screen::onMessage, which also takes them off again.
void addHandler(Screen& screen, std::uint32_t message);
void removeHandler(Screen& screen, std::uint32_t message);
void handleMessage(int category, int number); // the core's entry for a received message
} // namespace Network

// Every request of the layer goes out here, or by the functions of requests.h, which also keep a second tap
// from paying twice. All of them are on the same record.
void sendRequest(const Message& request);

// Most actions are one message: a function and three numbers. The answer comes as Screen::onAnswer.
Message functionRequest(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);
void g_send_func_msg(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);

// Some requests go by name; their answer comes as events.
void g_sendMessage(const std::string& message, const std::vector<Value>& values = {});

// Uses or moves one of the player's items; the target is a position, where it has one. The answer comes as
// "msg_finish" from "MsgItemOperationNotify" with the result and the instance id.
Message itemUse(std::int64_t iid, std::int64_t target = 0, int count = 1);
void requestItemUse(std::int64_t iid, std::int64_t target = 0, int count = 1);
