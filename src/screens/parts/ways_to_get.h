#pragma once

#include "engine/widget.h"

// The ways to get more of something, one row each:
//
//     offerWays(more, *this, {{"材料副本", 69, goToNpc(materialNpc)},
//                             {"商城购买", 0, goToScreen("ShopPanel", 1, ore)}});
struct WayToGet {
    std::string label;
    int level; // required of the player; below it, a tap only shows a toast that says so
    Callback go;
    std::function<bool()> isOffered = {}; // checked when the list opens
};

void showWays(Node& screen, const std::vector<WayToGet>& ways); // the list stays open after a choice
// A tap on the button opens the list.
void offerWays(Widget& button, Node& screen, std::vector<WayToGet> ways);

Callback goToNpc(std::int64_t npc);
Callback goToScreen(std::string screen, Value value2 = 0, Value value3 = 0); // through the router
Callback openOver(Node& screen, std::string file, std::vector<Value> values = {});

WayToGet eliteWay();
WayToGet bossWay();

// The last row of many lists, offered while that shop is open. `leaving` is called just before the shop
// opens.
WayToGet mysteriousShopWay(Callback leaving = {});
