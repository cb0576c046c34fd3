// Gift packs that change with the day of their event. Each can be bought once.
#include "core/common_func.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"
#include "screens/events/offer_page.h"
#include "screens/events/showpieces.h"
#include "screens/parts/bare_item.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"

namespace {

using namespace EntityProp;

// Length of the one-time sale, cap of summerDay() and last day of the third wing gift; a change
// here changes all three.
constexpr std::int64_t days = 7;

// `flags` is the number of the player property that holds one flag for each tier, not the flags
// themselves.
bool hasBought(int flags, std::int64_t tier) {
    return isClaimed(HeroData::getProp(flags), static_cast<int>(tier));
}

void showPacked(Image& slot, const Reward& good, int tip, float lockScale) {
    // A slot that gets no item also gets no glow and no tap.
    if (!placeBareItem(slot, good, lockScale)) return;
    addQualityGlow(slot, good.item);
    slot.onTap([good, tip] { CommonFunc::showItemTips(good.item, good.bound, tip); });
}

Showpiece shineOn(const char* picture) {
    return {picture, [] { return posedEffect(Effect::showcaseShine); }};
}

Offer oneTimeOffer() {
    constexpr int window = 22;
    const std::int64_t start = serverOpenedAt() + gdOpenServerTime["activitytime"][window][1].num();
    // Before the start the day would be below 1. It is raised to 1, so that the first pack is
    // offered then.
    const std::int64_t today = std::max<std::int64_t>(runningDay(start, CommonFunc::getWorldTime()), 1);
    const SecondsLeft left = untilEnd(start + days * Seconds::day - 1);
    // The remainder gives the time to the end of the current sale day, not of the sale: 2 days and
    // 3 hours left, or 183600 seconds, show as 10800. These days count from `start`, so they need
    // not turn at midnight.
    Offer offer{.x = today, .lasts = [left] { return left() % Seconds::day; }};
    const Value row = gdOneTime[today];
    if (!row) return offer;
    offer.goods = g_gift_pack_table(row["itemid"].num());
    // The goods of the pack are shown as bound, whatever the pack table gave.
    for (Reward& good : offer.goods) good.bound = true;
    offer.price = row["current_price"].num();
    offer.listPrice = row["original_price"].num();
    offer.isBought = hasBought(attr_one_time_hasget, today);
    offer.pictures = {{"Image_libao", loosePicture(row["pic"].text())}, {"Image_14", row["word_pic"].text()}};
    return offer;
}

// Below 1 before the window's first date, and 7 from the seventh day on.
std::int64_t summerDay(int window) {
    return std::min(calendarDay(getWorldDataX(window), CommonFunc::getWorldTime()), days);
}

Offer summerOffer() {
    const std::int64_t today = summerDay(WorldProp::prop_world_summer);
    const Value row = gdSummerAct[today];
    // Without a start date, the days would be counted from time zero and capped at 7, so the first
    // test keeps the seventh pack from being offered then. The second rejects the days before the
    // start.
    if (getWorldDataX(WorldProp::prop_world_summer) <= 0 || today < 1 || !row) return {};
    const std::int64_t pack = row["giftID"].num();
    return {.goods = g_gift_pack_table(pack),
            .featured = {pack, 1, gdItems[pack]["bind_type"].num() > 0},
            .price = row["newPrice"].num(),
            .listPrice = row["oldPrice"].num(),
            .x = today,
            .isBought = hasBought(attr_summer_one_time_hasget, today),
            // Stays at 0 after midnight.
            .lasts = until(localMidnight(CommonFunc::getWorldTime()) + Seconds::day - 1),
            .pictures = {{"Ig_show_Special", loosePicture(row["imgShow"].text())},
                         {"Image_14_0", row["wordShow"].text()}}};
}

Offer wingGift() {
    const std::int64_t today = summerDay(WorldProp::prop_world_summer_wing);
    // Days 1 and 2 give gift 1 with last day 2, days 3 and 4 give gift 2 with last day 4, and days
    // 5 to 7 give gift 3 with last day 7.
    const std::int64_t gift = today <= 2 ? 1 : today <= 4 ? 2 : 3, lastDay = gift < 3 ? 2 * gift : days;
    const Value row = gdSummerWing[gift];
    if (today < 1 || !row) return {};
    // On day 3 the gift lasts until day 4 ends, so one day is added to the time until midnight; on
    // a gift's last day nothing is added.
    const std::int64_t left = untilMidnight()() + (lastDay - today) * Seconds::day;
    return {.goods = g_gift_pack_table(row["giftID"].num()),
            .price = row["price"].num(),
            .x = gift,
            .isBought = hasBought(attr_sumer_giftwing, gift + 1), // bit 0 belongs to no gift
            // A constant, so the clock changes only with a redraw.
            .lasts = [left] { return left; }};
}

// `offer` is passed as a function and not as its result, so the page can work it out again once
// the day or the bought flag has changed.
OfferPage summerPack(const char* screen, Offer (*offer)(), int function, Showpiece showpiece,
                     const char* tipFrame = nullptr, const char* listPrice = nullptr) {
    return {
        .screen = screen,
        .offer = offer,
        .function = function,
        .question = {.at = overPage},
        .news = {{functionAnswered, {FuncProp::OpenServerActivityNew}}, {goldChanged}},
        .clock = "Label_time",
        .clockText = clockText,
        .showpieces = {std::move(showpiece)},
        .slots = {"Ig_show_1", "Ig_show_2", "Ig_show_3", "Ig_show_4", "Ig_show_5"},
        .cell = {.tip = TipsType::TAG_Tips},
        .showGood = [](Image& slot, const Reward& good) { showPacked(slot, good, TipsType::TAG_Tips, 0.6f); },
        .tipFrame = tipFrame,
        .listPrice = listPrice,
        .price = "AtlasLabel_Gold_new",
        .buy = "Button_buy",
        .boughtMark = "Image_buy_0_0",
        .buyGlows = true};
}

NodePtr wings() { return stillFigure({{HeroModelType::Type_Wing, "c_011"}}, {{5, -250}}); }

// The two summer pages share a layout and differ only in what summerPack() takes. The first page
// has its own widget names, so it is written out.
const OfferPage pages[] = {
    {.screen = "OS_oncelifetimePanel",
     .offer = oneTimeOffer,
     .function = FuncProp::one_time_buy,
     .question = {.goldTest = std::nullopt},
     .clock = "Label_time",
     .showpieces = {shineOn("Image_libao")},
     .slots = {"Image_reward1", "Image_reward2", "Image_reward3", "Image_reward4", "Image_reward5"},
     .showGood = [](Image& slot, const Reward& good) { showPacked(slot, good, 0, 0.7f); },
     .listPrice = "AtlasLabel_19",
     .price = "AtlasLabel_20",
     .buy = "Button_15",
     .boughtMark = "Image_hasget"},
    summerPack("OR_SummerTehuiPanel", summerOffer, FuncProp::summer_one_time_buy, shineOn("Ig_show_Special"),
               "Ig_show_Special", "AtlasLabel_Gold_old"),
    summerPack("OR_SummerWingPanel", wingGift, FuncProp::summer_buy_gift, {"Ig_show_Special", wings}),
};

const ScreensOf<OfferPagePanel> registered{pages};

} // namespace
