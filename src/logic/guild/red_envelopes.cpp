/*
 * Collects the guild's red envelopes from the store and sorts out which ones the player can still
 * take from and who has taken what. Both queries walk the same list of ids and load the shares of
 * each envelope through `sharesOf`.
 */
#include "logic/guild/red_envelopes.h"

#include "core/game_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

#include <algorithm>

namespace {

std::vector<Key> envelopes() { return gdvorlen::get_sub_id_table("red_envelop", "send_list"); }

std::vector<Value> sharesOf(const Key& envelope) {
    // Each envelope has an entry of its own, named after its id: 12 is under "envelop12".
    const Value all = gdvorlen::get_data("red_envelop", "envelop" + envelope.text());
    std::vector<Value> shares;
    for (const Key& share : all.keys()) shares.push_back(all[share]);
    return shares;
}

// A share is free as long as it has no positive player id.
bool isGrabbed(const Value& share) { return share["recieve_pid"].num() > 0; }

// Also checks the id, because the player may have been renamed since.
bool isOwn(const Value& share) {
    return share["receiver"].isText(GameData::getRoleName()) ||
           (isGrabbed(share) && share["recieve_pid"].num() == HeroData::getPID());
}

} // namespace

std::vector<std::int64_t> grabbableEnvelopes() {
    std::vector<std::int64_t> ids;
    for (const Key& envelope : envelopes()) {
        const std::vector<Value> shares = sharesOf(envelope);
        // An envelope without shares is left out too, since `all_of` is true for an empty list.
        if (!std::ranges::all_of(shares, isGrabbed) && std::ranges::none_of(shares, isOwn))
            ids.push_back(envelope.number());
    }
    return ids;
}

std::vector<GrabbedShare> grabbedShares() {
    std::vector<GrabbedShare> grabbed;
    for (const Key& envelope : envelopes())
        for (const Value& share : sharesOf(envelope))
            if (isGrabbed(share))
                grabbed.push_back(
                    {share["receiver"].text(), share["recieve_gold"].num(), share["recieve_time"].num()});
    // Shares taken at the same time keep the order in which they were collected.
    std::ranges::stable_sort(grabbed, {}, &GrabbedShare::time);
    return grabbed;
}
