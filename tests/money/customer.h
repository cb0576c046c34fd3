/*
 * Adds shopping shortcuts to the test game: taps that let dialogs and answers run through, lookups
 * of nodes by screen and position, and a filter for the payment calls that the host records. Rows
 * and tiers count from 1. The lookups return references into the live screen, so don't keep one
 * across a redraw.
 */
#pragma once

#include "game.h"

#include "host/core/payment.h"
#include "host/sample/changes.h"
#include "logic/role/hero_data.h"
#include "value/text.h"

#include <algorithm>

// A game with helpers for buying things.
struct Customer : Game {
    using Calls = std::vector<std::string>;

    // Taps, then waits until dialogs have closed and the sample server has answered.
    void press(std::string_view screen, std::string_view name) { press(widget<Node>(screen, name)); }
    void press(Node& what) {
        tap(what);
        for (int step = 0; step < 5; ++step) wait(0.1);
    }
    void confirm() { press("FloatPanel", "Button_QD"); }

    Node& part(std::string_view screen, std::string_view holder, std::string_view name) {
        return *widget<Node>(screen, holder).seek(name);
    }
    Node& row(std::string_view screen, std::string_view list, int number) {
        return *widget<ListView>(screen, list).items().at(number - 1);
    }
    Node& tier(int number, std::string_view name = "Button_buy") {
        // Four tiers share a row: tier 6 is in row (6 + 3) / 4 = 2, and there in cell 5 % 4 + 1 =
        // 2.
        Node& cells = row("RechargePanel", "ListView_tiers", (number + 3) / 4);
        return *cells.seek(format("Image_28_%d", (number - 1) % 4 + 1))->seek(name);
    }

    // The orders and payments since the last call.
    Calls payments() {
        // Takes the whole record, so the calls that the filter drops are gone for later checks
        // too.
        Calls calls = std::exchange(host.calls, {});
        std::erase_if(calls, [](const std::string& call) {
            return !call.starts_with("recharge") && call.find("Order") == call.npos;
        });
        return calls;
    }
    void replyToOrder(const char* body = "order=1") { msgChange("MSGHttpPostFormRet", 100, 0, body); }

    std::ptrdiff_t flying(std::string_view screen) {
        return std::ranges::count(host.screen(screen)->children(), "FlyingItem", &Node::name);
    }
    static std::int64_t gold() { return HeroData::getProp(EntityProp::attr_gold); }
};
