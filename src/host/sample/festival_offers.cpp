// The offers and gifts of the festivals and of a new server, and the ways to their small pages.
#include "logic/events/festival_offers.h"
#include "host/desk/way.h"
#include "host/sample/entry_rule.h"
#include "host/sample/server.h"
#include "value/random.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using namespace FuncProp;
using namespace WorldProp;

// Answers purchases and claims of limited offers: it reads the offer's row, refuses what is gone
// or already bought, takes the price and hands out the goods. The sales come from small factories
// that end in `sell`, which keeps one bit for each tier bought. Chests are marked as claimed, keys
// are sold without a mark, and opening a chest uses up one of each. The tables at the end tie
// requests to these rules.
constexpr std::int64_t loginChest = 50587, chestKey = 50588;

// Sells something once for each tier of `flags`. A state that is 1 once bought counts as the first tier.
void sell(const Value& price, int flags, std::int64_t tier, std::initializer_list<Reward> goods) {
    require(!price.isNothing(), Refused::AllGone);
    // Both checks come before the payment, so a refused purchase costs nothing. Tier 1 is the
    // lowest bit: a state of 0b101 refuses tiers 1 and 3 and still sells tier 2.
    require(!isClaimed(HeroData::getProp(flags), static_cast<int>(tier)), Refused::AtLimit);
    pay(ingots, price.num());
    claimTier(flags, tier);
    giveRewards(goods);
}

// `saleDay` is asked at each request, so one rule sells a different row from day to day. The mark
// is tier 1 whatever the day, so `bought` must be clear again before the next day's goods can be
// sold. The table is held by reference and has to outlive the rule.
Rule dailySale(int window, const GameTable& table, int bought, const char* list = nullptr) {
    return [=, &table](const Request&) {
        const Value row = (list ? table[list] : table.value())[saleDay(window)];
        sell(row["current_price"], bought, 1, {saleGood(row)});
    };
}

// `request.x` chooses both the row and the tier, so each row has a mark of its own. `unusedBits`
// leaves low bits of the state free: with 1, row 1 is marked as tier 2, which is the state 0b10.
Rule pack(const GameTable& table, const char* item, const char* price, int flags, int unusedBits = 0) {
    return [=, &table](const Request& request) {
        const Value row = table[request.x];
        sell(row[price], flags, request.x + unusedBits, {{row[item].num(), 1, true}});
    };
}

void sellSet(const LookSet& set, int bought) { sell(LookSet::price, bought, 1, {set.outfit, set.weapon}); }

// Unlike `dailySale`, this reads row 1 at every request, so the offer doesn't change with the day.
Rule christmasLook(const GameTable& table, int bought) {
    return [=, &table](const Request&) {
        sell(table[1]["current_price"], bought, 1, {lookOnSale(table[1]["reward"][1])});
    };
}

void newYearLook(const Request& request) {
    constexpr const char* lists[] = {"gdFashionSale", "gdDancingSale", "gdHeadLineSale"};
    // Must stand before the list is chosen, because `lists` is indexed with x - 1: 0 would read
    // before the array and 4 past its end.
    require(request.x >= 1 && request.x <= std::ssize(lists), Refused::AllGone);
    const Value row = gdHappyNewYear[lists[request.x - 1]][1];
    // One state holds the purchases from all three lists, so x is the tier too: buying from
    // gdHeadLineSale sets the third bit, 0b100.
    sell(row["current_price"], happynewyear_attr_discount_gift_state, request.x,
         {lookOnSale(row["saleid"][1])});
}

Rule chests(int taken) {
    return [taken](const Request&) {
        const Value count = gdValentineDayBoxData["BoxVipData"][HeroData::getProp(attr_vip_level)]["boxCnt"];
        // Checked before the claim, so a VIP level without chests doesn't use up the mark.
        require(count.num() > 0, Refused::NothingToClaim);
        claimTier(taken, 1);
        giveReward({loginChest, count.num(), true});
    };
}

// Nothing is marked here, so keys can be bought repeatedly.
void sellKey(const Request&) {
    pay(ingots, gdValentineDayBoxData["KeyData"].num());
    giveReward({chestKey, 1, true});
}

// The key opens a chest, which contains one of the prizes that its page shows.
const ItemRule opensChest(loginChest, [](const Item& chest, const Request&) {
    // The key goes first, so that without one the chest stays in the bag.
    pay(chestKey);
    takeFrom(chest, 1);
    const Value prize = randomOf(gdValentineDayBoxData["ShowBestData"].list());
    // A prize whose count is 0 is still given once.
    giveReward({prize["sid"].num(), std::max<std::int64_t>(prize["cnt"].num(), 1)});
});

const Rule goToThePigs = entryTo({.event = EID::jzsl, .npc = 2011});

// Several pages send the same function, so the page name in the key picks the table, window and
// mark. OT_WingsPanel and OM_ZhuzaijingpoPanel both use attr_wing_gift_state, so they count as one
// purchase.
const FunctionRule rules[] = {
    {{teacherday_Buy_WingSale, "OT_WingsPanel"},
     dailySale(prop_world_teacherday_wing_sale, gdWingSale, attr_wing_gift_state)},
    {{teacherday_Buy_WingSale, "OM_ZhuzaijingpoPanel"},
     dailySale(prop_world_moon, gdWingSale, attr_wing_gift_state)},
    {{teacherday_Buy_WingSale, "OD_guangyitemaiPanel"},
     dailySale(prop_world_dninthday_wingsale, gdWingSale, ninthday_attr_wing_gift_state)},
    {{teacherday_Buy_WingSale, "OH_ZhuzaijingpoPanel"},
     dailySale(prop_world_halloween_wingsale, gdSoulSale, halloween_attr_soul_gift_state)},
    {thanksgiving_buy_material, dailySale(prop_world_thanksgiving_wingsale, gdThanksgivingDominateSale,
                                          thanksgiving_attr_soul_gift_state)},
    {doubledenier_buy_material, dailySale(prop_world_doubledenier_wingsale, gdDoubledenierDominateSale,
                                          doubledenier_attr_soul_gift_state)},
    {womenday_buy_dominatesale, dailySale(prop_world_womenday_salelegend, gdHappyNewYear,
                                          womenday_attr_dominatesale_gift_state, "gdDominateSale")},

    {one_time_buy, pack(gdOneTime, "itemid", "current_price", attr_one_time_hasget)},
    {summer_one_time_buy, pack(gdSummerAct, "giftID", "newPrice", attr_summer_one_time_hasget)},
    {summer_buy_gift, pack(gdSummerWing, "giftID", "price", attr_sumer_giftwing, 1)},

    {ninthday_buy_fashion, [](const Request&) { sellSet(lookSet(false), attr_ninthday_by_fashion); }},
    {summer_buy_fashion,
     [](const Request&) { sellSet(lookSet(summerSellsSecondSet()), attr_summer_by_fashion); }},
    {doubledenier_buy_fasion, christmasLook(gdDoubledenierGetFasion, doubledenier_attr_fasion_gift_state)},
    {doubledenier_buy_huanwu, christmasLook(gdDoubledenierGetHuanWu, doubledenier_attr_huanwu_gift_state)},
    {doubledenier_buy_title, christmasLook(gdDoubledenierGetTitle, doubledenier_attr_title_gift_state)},
    {happynewyear_discountSales, newYearLook},

    {{seventh_get_box, "OQ_qixichestPanel"}, chests(attr_seventh_box_is_get)},
    {{seventh_get_box, "OD_qixichestPanel"}, chests(attr_ninthday_box_is_get)},
    {{seventh_get_box, "OH_DenglubaoxiangPanel"}, chests(attr_halloween_box_is_get)},
    {thanksgiving_get_box, chests(attr_thanksgiving_box_is_get)},
    {doubleeleven_get_box, chests(attr_doubleleven_box_is_get)},
    {doubledenier_get_box, chests(attr_doubledenier_box_is_get)},
    {happynewyear_get_box, chests(attr_happynewyear_box_is_get)},
    {seventh_buy_box_key, sellKey},
    {thanksgiving_buy_box_key, sellKey},
    {doubleeleven_buy_box_key, sellKey},
    {doubledenier_buy_box_key, sellKey},
    {happynewyear_buy_box_key, sellKey},

    {seventh_gotoAc_jzsl, goToThePigs},
    {thanksgiving_gotoAc_jzsl, goToThePigs},
    {doubledenier_gotoAc_jzsl, goToThePigs},
};

// The second string lists page names separated by spaces. A prefix doesn't tell where a page
// belongs: OR_SummerWingPanel is reached from OpenQixiAct.
const PagesOf pages[] = {
    {"OpenSeverZKPanel", "OS_oncelifetimePanel"},
    {"OpenSummerAct", "OR_SummerTehuiPanel OR_SummerCjPanel OR_doubelexpPanel"},
    {"OpenQixiAct", "OQ_qixichestPanel OQ_jinzhuPanel OR_SummerWingPanel"},
    {"OpenTeachersDayAct", "OT_doubelexpPanel OT_ClothshowPanel OT_WingsPanel OT_cydPanel"},
    {"OpenMidAutumnFestival", "OM_caishenPanel OM_doubelexpPanel OM_ZhuzaijingpoPanel"},
    {"OpenNationalDayAct", "ON_DoubleexpPanel"},
    {"OpenchongyangAct",
     "OD_caishenPanel OD_DoubleexpPanel OD_SummerCjPanel OD_qixichestPanel OD_guangyitemaiPanel"},
    {"OpenHalloween",
     "OH_caishenPanel OH_DoubleexpPanel OH_DenglubaoxiangPanel OH_ZhuzaijingpoPanel OH_BiyuduihuanPanel"},
    {"GanEnJie", "OG_CaiShenPanel OG_DoubleEXP OG_DengLuPanel OG_ZheKouSel"},
    {"OE_ShuangShiYiPanel", "OE_DengLuPanel OE_KuangHuanPanel OE_ZheKouTeMaiPanel OX_AdverPanel"},
    {"ShuangDanKuangHuan",
     "OK_DengLuPanel OK_myfationPanel OK_CaiShenPanel OK_DoubleExp OK_ZheKouTeMaiPanel"},
    {"NewYearACT",
     "OY_DengLuPanel OY_myfationPanel OY_NewYearRedbag OY_CaiShenPanel OY_DoubleEXP OY_KuangHuanPanel"},
};

} // namespace
