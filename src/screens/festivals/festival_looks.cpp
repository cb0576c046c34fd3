// The outfits, weapon skins and titles that festivals sell.
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/festival_offers.h"
#include "logic/role/hero_data.h"
#include "screens/events/offer_page.h"
#include "screens/events/showpieces.h"
#include "screens/figures/figure.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/pictures.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;
using namespace HeroModelType;
using namespace WorldProp;

// An outfit and its weapon skin at one price.

Offer setOffer(const LookSet& set, int bought, float scale) {
    // Captured by value: set is a reference parameter, so [=] copies the LookSet itself, and the
    // closure stays valid when the figure is built after setOffer has returned.
    const auto figure = [=] {
        // The gender, here 0, matters to modelOfRole only for a cloth look below zero; a collected
        // look or an item gives the same model for either gender.
        return stillFigure({{Type_Cloth, modelOfRole(Type_Cloth, set.bodyLook, 0)},
                            {Type_Weapon, modelOfRole(Type_Weapon, set.weaponLook, 0)}},
                           {{0, -215}, scale});
    };
    return {.goods = {set.outfit, set.weapon},
            .price = LookSet::price,
            .x = 1,
            .isBought = HeroData::getProp(bought) == 1,
            .showpieces = {{"Panel_model", figure}}};
}

Offer doubleNinthSet() { return setOffer(lookSet(false), attr_ninthday_by_fashion, 1); }

Offer summerSet() {
    const bool second = summerSellsSecondSet();
    // Whichever set is on sale, the same property tells whether it is bought. The flag above also
    // picks the picture, so the outfit and its background cannot disagree.
    Offer offer = setOffer(lookSet(second), attr_summer_by_fashion, 0.85f);
    offer.pictures = {
        {"Image_27_0_0", loosePicture(second ? "bg_kaixueshizhuang.jpg" : "bg_summercloth.png")}};
    return offer;
}

// The offer comes as a function and is not called here: sets is filled while static objects are
// built, and the hero's properties are read only once a page asks for its offer.
OfferPage setPage(const char* screen, Offer (*offer)(), int function, int window) {
    return {.screen = screen,
            .offer = offer,
            .function = function,
            .question = {.goldTest = LowIngots::Silent, .at = overPage},
            .time = {.days = whileWithin(window), .countDown = "Label_232"},
            .slots = {"Image_bg2_0_0", "Image_bg3_0_0"},
            .price = "AtlasLabel_2_0",
            .buy = "Button_15_0_0",
            .boughtMark = "Image_buy_0",
            .buyGlows = true};
}

// One screen for three tabs in a row: an outfit, a weapon skin and a title.

enum Kind { Outfit, WeaponSkin, Title };

// x, isBought and the label picture are set before the row is looked at, so an empty row still
// gives an offer with these, but without goods or prices. A null label adds no picture.
Offer lookOffer(const Value& row, const char* cells, std::int64_t x, bool isBought, const char* label) {
    Offer offer{.x = x, .isBought = isBought};
    if (label) offer.pictures = {{"Image_text", loosePicture(label)}};
    if (!row) return offer;
    // The first entry of the cell is both the look put forward and the only thing sold.
    offer.featured = lookOnSale(row[cells][1]);
    offer.goods = {offer.featured};
    offer.price = row["current_price"].num();
    offer.listPrice = row["original_price"].num();
    return offer;
}

// The page without an offer, as on a tab that sells nothing.
OfferPage lookPage(const ScreenInfo& screen, int window, const char* listPrice) {
    return {.screen = screen,
            .offer = [] { return Offer{}; },
            .function = 0,
            .question = {.goldTest = LowIngots::Silent},
            .time = {.days = whileWithin(window), .countDown = "Label_232"},
            .slots = {"Image_reward3"},
            .tipFrame = "Image_bg3_0",
            .listPrice = listPrice,
            .price = "AtlasLabel_2"};
}

// A kind outside the enum also gets the two figures. Both belong to the same node and stand apart
// by their x, 125 and -10.
std::vector<Showpiece> newYearPreview(std::int64_t kind) {
    if (kind == Title)
        return {{"Image_model", [] { return posedEffect(Effect::newYearTitle, {{15, 30}, 1, 8}); }}};
    const auto woman = [] { return stillFigure({{Type_Cloth, "d_010"}}, {{125, -130}}); };
    const auto man = [] {
        return stillFigure({{Type_Cloth, "d_009"}, {Type_Weapon, "w_czwq_003"}}, {{-10, -130}});
    };
    return {{"Image_model", woman}, {"Image_model", man}};
}

OfferPage newYearLook(const ScreenInfo& screen, std::int64_t tab) {
    struct Look {
        const char *list, *label;
    };
    static constexpr Look looks[] = {{"gdFashionSale", "fation_shizhuang.png"},
                                     {"gdDancingSale", "fation_huanwu.png"},
                                     {"gdHeadLineSale", nullptr}};
    // Tabs 5, 6 and 7 become 0, 1 and 2, which are Outfit, WeaponSkin and Title and also the rows
    // of looks.
    const std::int64_t kind = tab - 5;
    OfferPage page = lookPage(screen, prop_world_happynewyear_fashion, "AtlasLabel1");
    page.function = happynewyear_discountSales;
    page.question.at = Point{105, 25};
    page.showpieces = newYearPreview(kind);
    // Must come before looks[kind]: tab 4 would give -1 and tab 8 would give 3, both outside the
    // array. Such a tab keeps the empty offer of lookPage.
    if (kind < Outfit || kind > Title) return page;
    // The row and x are copied into the closure, which runs after this function has returned. x
    // counts from 1, so the title on tab 7 has kind 2 and x 3.
    page.offer = [look = looks[kind], x = static_cast<int>(kind) + 1] {
        // One property holds the state of all three goods, so x selects the one to test; the same
        // x goes into the offer.
        const bool isBought = isClaimed(HeroData::getProp(happynewyear_attr_discount_gift_state), x);
        return lookOffer(gdHappyNewYear[look.list][1], "saleid", x, isBought, look.label);
    };
    return page;
}

NodePtr christmasPreview(std::int64_t kind) {
    if (kind == Title) return posedEffect(Effect::christmasTitle, {{}, 1.2f, 8});
    return stillFigure(
        {{Type_Cloth, HeroData::getGender() == 1 ? "d_015" : "d_016"}, {Type_Weapon, "w_czwq_005"}});
}

// Unlike on the New Year page, each tab has its own table, property and request, so x is 1 for all
// three.
OfferPage christmasLook(const ScreenInfo& screen, std::int64_t tab) {
    struct Look {
        const GameTable& table;
        int bought, function;
        const char* label;
    };
    // Static, because the offer's closure keeps a reference to its row after this function has
    // returned. The rows must follow the order of Kind.
    static const Look looks[] = {{gdDoubledenierGetFasion, doubledenier_attr_fasion_gift_state,
                                  doubledenier_buy_fasion, "fation_cloth.png"},
                                 {gdDoubledenierGetHuanWu, doubledenier_attr_huanwu_gift_state,
                                  doubledenier_buy_huanwu, "fation_weapon.png"},
                                 {gdDoubledenierGetTitle, doubledenier_attr_title_gift_state,
                                  doubledenier_buy_title, "fation_title.png"}};
    const std::int64_t kind = tab - 3;
    OfferPage page = lookPage(screen, prop_world_doubledenier_fasionsale, "AtlasLabel_1");
    // All three requests are listed whichever tab is shown, even one that sells nothing, since
    // this is set before the range check.
    page.news = {
        {functionAnswered, {doubledenier_buy_fasion, doubledenier_buy_huanwu, doubledenier_buy_title}}};
    page.showpieces = {{"Image_model", [kind] { return christmasPreview(kind); }}};
    // An unknown tab leaves here with function 0 and the empty offer, before kind is used as an
    // index.
    if (kind < Outfit || kind > Title) return page;
    page.function = looks[kind].function;
    page.offer = [&look = looks[kind]] {
        return lookOffer(look.table[1], "reward", 1, HeroData::getProp(look.bought) == 1, look.label);
    };
    return page;
}

const OfferPage sets[] = {
    setPage("OD_SummerCjPanel", doubleNinthSet, ninthday_buy_fashion, prop_world_dninthday_fashion),
    setPage("OR_SummerCjPanel", summerSet, summer_buy_fashion, prop_world_summer),
};
// These pages depend on the tab number, so their makers are registered instead of finished pages.
const OfferPageMaker byTab[] = {{"OY_myfationPanel", newYearLook}, {"OK_myfationPanel", christmasLook}};

// Static objects in one file are built from top to bottom, so both arrays must stay above this
// line.
const ScreensOf<OfferPagePanel> registered{sets}, tabPages{byTab};

} // namespace
