#pragma once

#include "engine/widget.h"

// The ways to get more of something, a row each:
//
//     offerWays(more, *this, {{"材料副本", 69, goToNpc(11130)}, {"商城购买", 0, goToScreen("ShopPanel", 1,
//     ore)}});
struct WayToGet {
    std::string label;
    int level; // of the player; below it a tap only says so
    Callback go;
    std::function<bool()> isOffered = {}; // asked as the list opens
};

void showWays(Node& screen, const std::vector<WayToGet>& ways); // the list stays open after a choice
void offerWays(Widget& button, Node& screen, std::vector<WayToGet> ways); // on each tap

Callback goToNpc(std::int64_t npc);
Callback goToScreen(std::string screen, Value value2 = 0, Value value3 = 0); // through the router
Callback openOver(Node& screen, std::string file, std::vector<Value> values = {});

WayToGet eliteWay();
WayToGet bossWay();

// The last row of many lists, while that shop is open. `leaving` is called just before it opens.
WayToGet mysteriousShopWay(Callback leaving = {});
