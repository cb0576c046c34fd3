// The sample role's treasures and rings, and how the server raises them.
#include "logic/role/treasures.h"
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/items/fragment_ids.h"
#include "logic/role/achievements.h"
#include "logic/role/ardent_ring.h"
#include "logic/runtime/screen.h"

namespace {

using namespace Treasures;
using HeroData::getProp;

constexpr int specialRings = 10641, invalid = Refused::NothingToClaim;

const SampleData own([](Host&) {
    setProps({{dragonSoul.level, 1},
              {dragonSoul.collected, 20},
              {kilinArm.level, 1},
              {kilinArm.collected, 150},
              {officialSeal.collected, 260}});
    // The lowest bit is ring 1. Rings 1 to 3 are marked in x, which specialRing accepts in place
    // of the VIP level, and ring 1 is already active in y.
    setCounter({specialRings}, 0b111);
    setCounter({specialRings, 'y'}, 0b1);
});

// What the rules for raising and buying need to know about a treasure besides its own data. The
// shortageCode is the refusal when too little has been collected or, for the cape, when it can't
// rise. A firstMaterial of 0 means that the treasure has no material for sale.
struct Trade {
    const RankedTreasure& treasure;
    int shortageCode;
    int firstMaterial = 0;
};
// The requests name a treasure by its place here, counted from 1: kind 3 is officialSeal. Moving
// an entry changes which treasure a request raises.
constexpr Trade trades[] = {{bloodJade, 18042},           {shield, 18043},
                            {officialSeal, 18044, 50115}, {dragonSoul, 18045, 50118},
                            {kilinArm, 19159, 60007},     {cape, 18032}};

const Trade& tradeOf(std::int64_t kind) {
    // Kinds start at 1, so 0 has to be refused as well, or the index below would be -1.
    require(kind >= 1 && kind <= std::ssize(trades), invalid);
    return trades[kind - 1];
}

// Activation is free. The cape requires a certain score, but does not spend it.
const FunctionRule raises(FuncProp::treasure_upgrade, [](const Request& request) {
    const auto& [treasure, shortageCode, material] = tradeOf(request.x);
    // Checked ahead of the branches, so a treasure at its last level refuses before anything is
    // spent.
    require(bool(treasure.levels[treasure.heldLevel() + 1]), Refused::TopLevel);
    // The entries of trades refer to the treasures themselves, so comparing addresses is enough to
    // recognize the cape.
    if (&treasure == &cape) {
        require(SealStar::held().isFull(), Error::NotEnoughLevel);
        require(treasure.canRise(), shortageCode);
    } else if (treasure.isOwned()) {
        // Skipped for a treasure that isn't owned yet. From the second level on, the price comes
        // out of the collected amount, not out of the bag.
        spend(treasure.collected, treasure.needed(), shortageCode);
    }
    addProp(treasure.level);
});

// The sample role may already own the treasure that the guide gives.
const FunctionRule gives({FuncProp::treasure_upgrade, "NewFunctionDescExPanel"}, [](const Request& request) {
    const RankedTreasure& treasure = tradeOf(request.x).treasure;
    // A treasure that the role owns is left alone, because setting 1 would throw it back from a
    // higher level.
    if (!treasure.isOwned()) setProp(treasure.level, 1);
});

const FunctionRule sells(FuncProp::treasure_exp_buy, [](const Request& request) {
    const Trade& trade = tradeOf(request.x);
    // The three materials of a treasure have consecutive sids. For officialSeal, y = 2 gives 50115
    // + 2 - 1 = 50116.
    require(trade.firstMaterial && request.y >= 1 && request.y <= 3, invalid);
    const Value material = gdItems[trade.firstMaterial + request.y - 1];
    pay(ingots, material["shopprice"].num());
    // The material never enters the bag. Its datax goes straight to the collected amount.
    addProp(trade.treasure.collected, material["datax"].num());
});

void tellRingRecords() {
    Host& host = Host::current();
    const bool hasRing = ArdentRing::level() > 0;
    Message records(Network::MsgSyncArdentRingRecordNotify);
    // The number of records comes before the records and must match them: two fixed ones, and a
    // third, placed first, if the role's ring has a level.
    records.int16(2 + hasRing);
    if (hasRing) records.string(host.role.name).int64(HeroData::getPID());
    host.deliver(records.string("醉卧沙场").int64(100860021).string("月下独酌").int64(100860022));
}

// x is 0 to request the records, 1 for the next level and 2 to renew the time.
const FunctionRule ardentRing(FuncProp::ardent_ring, [](const Request& request) {
    constexpr int lasts = Seconds::hour;
    if (request.x == 0) return tellRingRecords();
    const std::int64_t level = ArdentRing::level();
    const bool rises = request.x == 1;
    // A rise reads the row of the next level, but a renewal reads row 1 at any level. At level 3,
    // x = 1 takes its price and requirements from row 4, and x = 2 from row 1.
    const Value row = gdArdentRing[rises ? level + 1 : 1];
    require(bool(row), Refused::TopLevel);
    require(roleHasReached(row["reqreborn"].num(), row["reqlvl"].num()), Error::NotEnoughLevel);
    pay(ingots, row["reqgold"].num());
    // The hour starts anew with a renewal and with the rise from level 0. Later rises leave the
    // running time as it is.
    if (!rises || level == 0) HeroData::updateBuff(ArdentRing::buff, lasts, CommonFunc::getWorldTime());
    // y counts only the rises, while x counts rises and renewals together.
    if (rises) addCounter({EID::rxjz, 'y'});
    addCounter({EID::rxjz});
    tellRingRecords();
});

const FunctionRule specialRing(FuncProp::tejiejihuo, [](const Request& request) {
    constexpr int freeRings = 5, price = 8888;
    const Value row = gdTeJie[HeroData::getJob()][request.x];
    const EventCounter rings = eventCounter(specialRings);
    const int ring = static_cast<int>(request.x);
    require(bool(row), invalid);
    require(!isClaimed(rings.y, ring), Refused::AlreadyClaimed);
    // A bit in x waives the VIP level for that ring. It doesn't make the ring active; that is what
    // the bits in y are for.
    require(isClaimed(rings.x, ring) || getProp(attr_vip_level) >= row["requireVIP"].num(),
            Error::NotEnoughVipLevel);
    // Rings 1 to 5 cost nothing, and from ring 6 on the price is 8888 ingots. The payment follows
    // the checks above, so a refused request costs nothing.
    if (ring > freeRings) pay(ingots, price);
    claimTier(Counter{specialRings, 'y'}, ring);
});

// The page has no window of its own, so it gets a plain title. It also moves to the left, because it leaves
// room for tabs that only the treasures' window has.
void openOfficialSeal(Host& host) {
    way::sample("GuanZhiPanel")(host);
    // The page must already be open here, which the call above takes care of.
    Screen& page = requireOpen(host, "GuanZhiPanel");
    page.setX(page.position().x - 50);
    auto& head = page.layout().addChild(loadWidget("PlainWindowHead"));
    dynamic_cast<Label&>(*head.seek("Label_Title")).setText("官职");
    // The handler refers to the page without owning it. The button is part of that page's layout,
    // so the handler doesn't outlive what it closes.
    dynamic_cast<Button&>(*head.seek("Button_close")).onTap([&page] { page.close(); });
}

void openFragments(Host& host) {
    // Gives fragments only to a role that has none, so opening the page again doesn't pile them
    // up.
    if (CommonFunc::getItemCount(Fragment::lowArtifact) == 0) giveItem(Fragment::lowArtifact, 4);
    way::sample("shenqisuipianPanel", {0})(host);
}

const DrawerRow rows[] = {{"宝物", "官职", openOfficialSeal, "GuanZhiPanel"},
                          {"宝物", "特戒", way::open("SpecialRingPanel"), "SpecialRingPanel"},
                          {"宝物", "神器碎片", openFragments, "shenqisuipianPanel"}};

const PagesOf pages{"BaoWuoUIPanel", "FloatxueyuPanel ShenDunPanel LongxinPanel QilinBiPanel"};
const Way ways[] = {{"ItemTips", {way::to("FloatxueyuPanel"), way::tap("Image_img")}},
                    {"BaoWuoBuyPanel", {way::to("GuanZhiPanel"), way::tap("Button_buy")}},
                    {"SkillringPanel", {way::to("SpecialRingPanel"), way::tap("Image_skill")}},
                    {"shenqiTips", {way::to("shenqisuipianPanel"), way::tap("Button_exchange1_0")}}};

} // namespace
