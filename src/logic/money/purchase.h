#pragma once

#include "logic/runtime/screen.h"

// Lets a screen sell something for real money. It requests an order number and then starts the payment of the
// distribution channel. What was bought arrives later, as ordinary updates from the server.
//
//     Purchase purchase{*this};                 // a member of the screen
//     buy.onTap([this] { purchase.start(88); });
//     void onEvent(const Event& event) override { purchase.handleEvent(event); }
//
// A reply doesn't say which order it belongs to, so the whole client has at most one open order. It ends with
// its reply, or when its screen closes. In that case, the reply is ignored.
//
// The payment blocks the next purchase on its screen until the channel reports its end. If it has followed an
// order, it does so for five seconds at most.
struct PurchaseTerms {
    bool gate = false;   // sell only if the core allows recharges
    bool direct = false; // skip the order number in the channels that don't need one
};

class Purchase {
public:
    explicit Purchase(Screen& seller, PurchaseTerms terms = {});
    Purchase(const Purchase&) = delete;

    bool allowsPurchase() const; // shows a toast if purchases are not open yet
    void start(std::int64_t amount);
    void handleEvent(const Event& event);

private:
    void settleOrder(const std::string& reply);
    void pay(std::int64_t amount);
    void unlock();

    Screen& seller;
    const PurchaseTerms terms;
    bool locked = false;
    int unlocking = 0; // the timer that unlocks
};
