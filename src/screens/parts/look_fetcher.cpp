/*
 * Works through a queue of players, one request at a time. fetch() appends and sends only when the
 * queue was empty; after that, an answer, a refusal or the timer leads to finish(), which takes
 * off the front entry and asks for the next. While the queue isn't empty, one timer runs for its
 * front entry.
 */
#include "screens/parts/look_fetcher.h"

#include "core/enums.h"
#include "core/game_data.h"
#include "logic/runtime/network.h"
#include "screens/parts/news.h"

namespace {

constexpr double patience = 10;

bool isResult(const Event& event) { return event.is("msg_finish", "MsgSyncOtherPlayerDataNotify"); }
bool isRefusal(const Event& event) { return isResult(event) && !hasSucceeded(event); }

} // namespace

void requestPlayerData(std::int64_t player, int reason) {
    sendRequest(Message(Network::MsgGetOtherPlayerDataRequest).int64(player).int32(reason));
}

bool bringsPlayer(const Event& event, std::int64_t player) {
    const bool bringsData = event.is("ui_msg", "SyncOtherPlayer") || (isResult(event) && !isRefusal(event));
    // The event alone doesn't tell whose data came, so the id that the core now holds is compared
    // as well.
    return bringsData && GameData::getRoleId(false) == player;
}

void LookFetcher::fetch(std::int64_t player, Then then) {
    wanted.push_back({player, std::move(then)});
    if (wanted.size() == 1) ask();
}

void LookFetcher::clear() {
    if (!wanted.empty()) owner.stop(timer);
    wanted.clear();
}

void LookFetcher::handleEvent(const Event& event) {
    if (wanted.empty()) return;
    if (isRefusal(event)) return finish(false);
    if (bringsPlayer(event, wanted.front().player)) finish(true);
}

void LookFetcher::ask() {
    timer = owner.after(patience, [this] { finish(false); });
    requestPlayerData(wanted.front().player, reason);
}

void LookFetcher::finish(bool isLoaded) {
    owner.stop(timer);
    const Then then = std::move(wanted.front().then);
    wanted.pop_front();
    // The next request goes out before the callback runs. If the callback came first and called
    // fetch() on an empty queue, fetch() would ask and this line would ask again. The callback was
    // moved out beforehand because pop_front() destroys its entry.
    if (!wanted.empty()) ask();
    then(isLoaded);
}
