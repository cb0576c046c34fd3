#pragma once

#include "engine/node.h"
#include "logic/runtime/event.h"

#include <deque>

// The core keeps the data of one other player, the one fetched last. So several are fetched one after the
// other, and each is drawn while the core has it:
//
//     LookFetcher looks{*this, EntityProp::GetPlayerDataReason_Rank};     // hand it the screen's events
//     looks.fetch(pid, [&figure](bool hasCome) { if (hasCome) figure.wearViewed(); });
class LookFetcher {
public:
    // False: the server refused, or was silent for ten seconds. The next player is fetched all the same.
    using Then = std::function<void(bool hasCome)>;

    LookFetcher(Node& owner, int reason) : owner(owner), reason(reason) {}

    void fetch(std::int64_t player, Then then); // after those that wait already
    void clear();                               // none of them is called back
    void hear(const Event& event);

private:
    struct Wanted {
        std::int64_t player;
        Then then;
    };
    void ask();
    void finish(bool hasCome);

    Node& owner;
    const int reason;
    std::deque<Wanted> wanted; // the first has been asked for
    int timer = 0;
};

void requestPlayerData(std::int64_t player, int reason);
bool bringsPlayer(const Event& event, std::int64_t player); // and not one whom another screen asked for
