// The mine and its exchanges, and the other places that show a progress bar.
#include "core/common_func.h"
#include "core/items.h"
#include "host/desk/drawer.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "host/sample/shop.h"
#include "host/sample/walking.h"
#include "value/run.h"

using namespace EntityProp;

namespace {

constexpr int mineMap = 155, payingMap = 519, mineSeconds = 1800, tooLittleScore = 38, stopped = 417;
constexpr int veins[] = {51003, 51004, 51003, 51005, 51006, 51004, 51007};

// The number of ores handed out so far. It serves as a position in `veins`, wrapped by the
// remainder in dig.
Run<std::size_t> dug;

// An ore sells for 50 coins per point of its exchange score, so one worth 3 points brings 150.
std::int64_t coinsForOre(std::int64_t ore) { return 50 * gdMineStoneExchange[ore].num(); }

// Passes itself to whileOnMap again after writing the remaining time, which keeps the countdown
// going while the role stays on the map.
void tellTime() {
    setSceneProp(SceneProp::scene_time_remain, CommonFunc::getcurEventRemaintime());
    whileOnMap(1, tellTime);
}

const MapRule mine({.map = mineMap,
                    .event = EID::swkd,
                    .seconds = mineSeconds,
                    .screens = {"MineLeftTips"},
                    .entered = tellTime});
const MapRule resting({.map = payingMap, .seconds = 60, .screens = {"actbarpanel"}});

// One finished gathering starts the next one from its callback, so digging goes on until the bag
// is full.
void dig() {
    gather(6, [] {
        // Tested before a triple time is used up, so stopping at a full bag doesn't cost one.
        if (BagOperator::getBagEmptyCount() == 0)
            return finish("HandleMsgPlayerMineonEntityResponse", stopped);
        // Read before the property is lowered: with 1 triple time left, this ore still counts
        // three times and the property drops to 0.
        const bool triples = HeroData::getProp(attr_mine_triple_times) > 0;
        if (triples) addProp(attr_mine_triple_times, -1);
        dig();
        // The first ore is 51003, the seventh 51007, and the eighth starts again with 51003.
        giveReward({veins[(*dug)++ % std::size(veins)], triples ? 3 : 1});
    });
}

// Enters the event first if the role is elsewhere, and closes the old progress screens before new
// ones open for this digging.
void beginDigging(Host& host) {
    if (host.role.map != mineMap) enterEvent(EID::swkd);
    for (const char* shown : {"Actstdbprogresspanel", "DigminePanel", "activitybarpanel"}) closeScreen(shown);
    dig();
    openScreen("Actstdbprogresspanel");
    openScreen("DigminePanel");
}

const FunctionRule triples(FuncProp::buy_mine_triple_times, [](const Request&) {
    pay(ingots, 20);
    addProp(attr_mine_triple_times, 10);
    msgChange("HandleMessageDigmineBuyResponse", 0, Error::Success);
});

// Trades in the whole stock of the ores in the table, whose keys are item ids and whose values are
// points per piece.
const FunctionRule scores(FuncProp::mine_stone_exchange, [](const Request&) {
    std::int64_t score = 0;
    for (const Key& ore : gdMineStoneExchange.value().keys()) {
        const int count = CommonFunc::getItemCount(ore.number());
        score += count * gdMineStoneExchange[ore].num();
        pay(ore.number(), count);
    }
    // A role without ore reaches this line with a score of 0 and is refused.
    require(score > 0, Error::NotEnoughItem);
    addProp(attr_mine_score, score);
});

const FunctionRule trades(FuncProp::mine_score_exchange, [](const Request& request) {
    const Value row = gdMineScoreExchange[request.x];
    // A count of 0 or less would make both the price and the reward zero or negative.
    require(request.y > 0, tooLittleScore);
    spend(attr_mine_score, row["needScore"].num() * request.y, tooLittleScore);
    giveReward({row["item"].num(), row["count"].num() * request.y, true});
});

const ServerRule sells({Network::MsgItemOperationRequestSell, "DigminePanel"}, [](const Request& request) {
    const ItemPtr ore = gdUserItem.byIid(request.x);
    // Ore has a row in the exchange table and a fixed price here. Other goods go through the
    // ordinary sale.
    if (!gdMineStoneExchange[ore->sid]) return buyFromPlayer(request);
    require(ore->count >= request.y, Error::NotEnoughItem);
    takeFrom(*ore, static_cast<int>(request.y), Loss::Sold);
    giveReward({coins, coinsForOre(ore->sid) * request.y, true});
    g_dispatcherEvent("ui_notify", "MsgItemOperationNotify", "", {Error::Success, 0, 0, 0, 0});
});

const ServerRule picks(Network::MsgPickPlantRequest, "HandleMessagePickPlantResponse", [](const Request&) {
    standStill();
    giveReward({coins, 1000, true});
});

// No callback is given, so the end of the gathering gives nothing by itself. The coins come from
// `picks`, when the request for the plant arrives.
void pickPlant(Host&) {
    gather(6, {});
    openScreen("Actstdbprogresspanel", 1);
}

const DrawerRow rows[] = {{"矿洞", "开始挖矿", beginDigging},
                          {"角色动作", "采集", pickPlant, "Actstdbprogresspanel"},
                          {"角色动作", "静修领奖", [](Host& host) { host.enterMap(payingMap); }}};

const Way ways[] = {
    {"MineLeftTips", {way::to("KuangDong1Panel"), way::tap("Button_YB_0_0_0_0"), way::wait(1)}},
    {"DigminePanel activitybarpanel", {way::drawer("开始挖矿"), way::wait(2)}},
    {"KuangDongPanel", {way::to("KuangDong1Panel"), way::tap("Button_YB_0_0_0_0_1")}},
    {"actbarpanel", {way::drawer("静修领奖"), way::wait(4)}}};

} // namespace
