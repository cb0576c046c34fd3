#pragma once

#include "core/networks.h"
#include "logic/runtime/network_ids.h"

class Screen;

namespace Network {
// Used by Screen, which registers what is passed to Screen::onMessage for as long as the screen is open.
void addHandler(Screen& screen, std::uint32_t message);
void removeHandler(Screen& screen, std::uint32_t message);
void handleMessage(int category, int number); // the core's entry for a received message
} // namespace Network

// Sends a request and records it as pending. Where a second tap could pay twice, use the functions of
// requests.h instead, which check that record first.
void sendRequest(const Message& request);

// Most actions share one message, which carries a function id and three numbers. The answer arrives in
// Screen::onAnswer.
Message functionRequest(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);
void g_send_func_msg(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);

// Sends one of the requests that the core knows by name. The answer arrives as events.
void g_sendMessage(const std::string& message, const std::vector<Value>& values = {});

// Uses or moves one of the player's items. The target is a position, such as an equipment slot, for items
// that have one. The answer arrives as "msg_finish" from "MsgItemOperationNotify" with the result and the
// instance id.
Message itemUse(std::int64_t iid, std::int64_t target = 0, int count = 1);
void requestItemUse(std::int64_t iid, std::int64_t target = 0, int count = 1);
