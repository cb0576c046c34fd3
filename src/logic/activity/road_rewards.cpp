/*
 * Looks up the gifts in the boxes along the road, and the sweep and monster totals, straight from
 * the game tables. The number that giftOfRoadBox returns is the one that itemsOfRoadGift takes.
 */
#include "logic/activity/road_rewards.h"

#include "logic/role/hero_data.h"

std::int64_t giftOfRoadBox(RoadBox box) {
    const Value chapter = gdZZZLData[box.chapter];
    return (box.kind == RoadBox::ForStages ? chapter["roadreward"] : chapter["starsreward"])[box.box].num();
}

std::vector<Reward> itemsOfRoadGift(std::int64_t gift) {
    std::vector<Reward> items;
    for (const Value& listed : gdGiftPacks[gift]["items"].list()) {
        // An item here is either for everybody or by job. A cell without an `iid` must be by job.
        Value cell = listed.copy();
        // Rewritten on a copy, so the row of gdGiftPacks keeps its own type. A cell of type 2
        // becomes 0 if it has an `iid`, otherwise 1.
        cell.set("type", cell["type"].num() == 1 || !cell["iid"] ? 1 : 0);
        items.push_back(rewardOf(cell, {"iid", "count", "isBind"}));
    }
    return items;
}

std::int64_t sweepsOfRoad() {
    const Value base = gdEventData[EID::zzzl_sd]["datax"];
    // Without a `datax` in the table the base is 10 sweeps. The VIP bonus is added in either case.
    return (base ? base.num() : 10) +
           gdVIP[HeroData::getProp(EntityProp::attr_vip_level)]["addcnt_zzzlsd"].num();
}

std::int64_t minionsOfStage(RoadStage stage) {
    std::int64_t all = 0;
    for (const Value& kind : stage.row()["allMonsters"]["monster"].list()) all += kind["cnt"].num();
    return all;
}
