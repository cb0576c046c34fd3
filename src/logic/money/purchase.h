#pragma once

#include "logic/runtime/screen.h"

// A screen's way to sell for real money: an order number, then the channel's payment. What was bought comes
// later, as ordinary updates from the server.
//
//     Purchase purchase{*this};                 // a member of the screen
//     buy.onTap([this] { purchase.start(88); });
//     void onEvent(const Event& event) override { purchase.hear(event); }
//
// A reply does not say which order it is for, so the whole client has one order out at most. It ends with its
// reply, or with its screen; then its reply is ignored.
struct PurchaseTerms {
    bool gate = false;   // only where the core allows recharges
    bool direct = false; // some channels pay without an order number
    bool lock = false;   // no second purchase while a payment is under way
};

class Purchase {
public:
    explicit Purchase(Screen& seller, PurchaseTerms terms = {});
    Purchase(const Purchase&) = delete;

    bool passesGate() const; // tells the player when it doesn't
    void start(std::int64_t amount);
    void hear(const Event& event);
    bool awaitsOrder() const;

private:
    void settleOrder(const std::string& reply);
    void pay(std::int64_t amount);
    void unlock();

    Screen& seller;
    const PurchaseTerms terms;
    bool locked = false;
    int unlocking = 0; // its timer
};
