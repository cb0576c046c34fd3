#pragma once

#include "engine/node.h"
#include "logic/runtime/event.h"

#include <deque>

// The core keeps the data of only one other player: the last one that was fetched. A LookFetcher therefore
// fetches several players one after the other and calls back for each while the core still has its data. Its
// screen passes all events to handleEvent().
//
//     LookFetcher looks{*this, EntityProp::GetPlayerDataReason_Rank};
//     looks.fetch(pid, [&figure](bool isLoaded) { if (isLoaded) figure.wearViewed(); });
class LookFetcher {
public:
    // `isLoaded` is false when the server refused or didn't answer within ten seconds. The next player is
    // fetched either way.
    using Then = std::function<void(bool isLoaded)>;

    LookFetcher(Node& owner, int reason) : owner(owner), reason(reason) {}

    void fetch(std::int64_t player, Then then); // queued behind earlier calls
    void clear();                               // drops all of them without calling back
    void handleEvent(const Event& event);

private:
    struct Wanted {
        std::int64_t player;
        Then then;
    };
    void ask();
    void finish(bool isLoaded);

    Node& owner;
    const int reason;
    std::deque<Wanted> wanted; // the request for the first one has been sent
    int timer = 0;
};

void requestPlayerData(std::int64_t player, int reason);
// Whether the event brings this player's data. Another screen may have requested another player's.
bool bringsPlayer(const Event& event, std::int64_t player);
