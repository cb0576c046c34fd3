// The rankings of the hot spring, and the gifts that raise a player's charm.
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/runtime/store.h"
#include "logic/state/record_lists.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Fills the charm and wealth charts of the hot spring and handles gifts to other players. Both
// charts come from the same rule builder, which differs by the function that values a player.
// Gifts add to a map by player id, and charmOf reads it, so a gift shows in the chart, the list of
// bathers and the tips the next time they are requested.
constexpr int charmChart = 890, wealthChart = 891, listed = 10, freeSends = 10;

Run<std::map<std::int64_t, std::int64_t>> gifted; // charm from gifts, by player id

// Combat strength counts ten times as much for gender 2: a strength of 50000 gives 5000 charm,
// otherwise 500. Looking up a player without gifts adds an entry of 0 to the map.
std::int64_t charmOf(const SamplePlayer& player) {
    return player.combat / (player.gender == 2 ? 10 : 100) + (*gifted)[player.pid];
}
std::int64_t wealthOf(const SamplePlayer& player) { return player.combat / 4; }

// Returns a rule that keeps the valuing function and the name of the answer, so another chart
// needs just those two.
Rule chart(std::int64_t (*valueOf)(const SamplePlayer&), const char* answer) {
    return [=](const Request& request) {
        // Sorted as a copy, because the order of the sample players matters elsewhere: the tips at
        // the end pick one by index.
        std::vector<SamplePlayer> players(samplePlayers().begin(), samplePlayers().end());
        // Highest value first; players with equal values keep their order from the sample.
        std::ranges::stable_sort(players, std::greater(), valueOf);
        for (int place = 1; place <= listed; ++place) {
            // The index is not checked, so the sample must hold at least `listed` players.
            const SamplePlayer& player = players[place - 1];
            const std::pair<const char*, Value> columns[] = {
                {"int_0", place},        {"str_1", player.name},   {"int_2", player.job},
                {"int_6", player.level}, {"int_8", player.gender}, {"int_31", valueOf(player)},
                {"int_100", player.pid}};
            // The chart's number is part of the table's name, which keeps charm and wealth apart.
            for (const auto& [key, value] : columns)
                gdvorlen::set_sub_data("rank", format("rankTableName_%d", request.x), place, key, value);
        }
        finish(answer);
    };
}

const ServerRule charm({Network::MsgGetWorldChartRequest, charmChart},
                       chart(charmOf, "HandleMessageGetWorldChartWenquanFlowerRankNotify"));
const ServerRule wealth({Network::MsgGetWorldChartRequest, wealthChart},
                        chart(wealthOf, "HandleMessageGetWorldChartWenquanRichRankNotify"));

const FunctionRule bathers(FuncProp::pd_get_girl_list, [](const Request&) {
    // Cleared first, or a second request would list the bathers twice.
    g_wqpd_list_clear();
    for (const SamplePlayer& player : samplePlayers())
        if (player.gender == 2)
            g_wqpd_list_add(player.pid, player.name, player.job, player.gender, player.reborn, player.level,
                            charmOf(player));
});

const FunctionRule gifts(FuncProp::pd_send_gift, [](const Request& request) {
    const Value gift = gdPDLGGift[request.x];
    // The events that count the gifts follow one another, so gift 1 uses wq_lw_1 and gift 3 the
    // event two places later.
    const int limit = EID::wq_lw_1 + static_cast<int>(request.x) - 1;
    require(gift && eventCounter(limit).x < gdEventData[limit]["datax"].num(), Refused::NoTimesLeft);
    // The first gift is free for ten sends, counted apart from its limit. From the eleventh on it
    // costs ingots like the others.
    if (request.x == 1 && eventCounter(EID::lwcs).x < freeSends)
        addCounter({EID::lwcs});
    else
        pay(ingots, gift["cost_gold"].num());
    // Free sends count towards the gift's limit as well, and they raise the receiver's charm by
    // the full price.
    addCounter({limit});
    (*gifted)[request.y] += gift["cost_gold"].num();
    // Experience and items go to the role that sends the gift; the receiver in y gains charm.
    giveReward({experience, gift["exp"].num()});
    giveRewards(gift["items"], {.item = "id"});
});

const FunctionRule worship(FuncProp::pd_mobai, [](const Request&) { giveReward({experience, 1000}); });

const MainControl button([](Host& host) { addOpener(host, "魅力榜", {480, 96}, "RegalMainPanel"); });

const PagesOf pages{"RegalMainPanel", "Regalflowerrank"};
const Way rich{"Regalrichrank", {way::to("RegalMainPanel"), way::tap("Button_64"), way::wait(1.5)}};
const Way gift{"RegalGiftPanel", {way::to("RegalMainPanel"), way::tap("Button_send1")}};
const DrawerRow tip{"其他玩家", "魅力榜上的玩家",
                    [](Host&) {
                        const SamplePlayer& player = samplePlayers()[1];
                        // Charm is worked out when the row is used, so it includes gifts sent
                        // before.
                        openScreen("RegalTips", player.name, player.pid, 2, charmOf(player));
                    },
                    "RegalTips"};

} // namespace
