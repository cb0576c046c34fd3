// Festival sales that offer a different item each day.
#include "core/tables.h"
#include "logic/events/festival_offers.h"
#include "logic/role/hero_data.h"
#include "screens/events/offer_page.h"
#include "screens/events/showpieces.h"
#include "screens/parts/pictures.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;
using namespace WorldProp;

// Holds what differs between the sales; pageOf() fills in the rest. The last two entries of
// `pages` give the first five members by position, so their order must not change.
struct DailySale {
    const char* screen;
    int window;
    const GameTable& table;
    int function, bought;
    const char* list = nullptr; // this sale's key in a table that holds several
    const char* slot = "icon_giftitem";
    const char* tipFrame = nullptr;
    bool showsRowsPicture = false;
    std::vector<Showpiece> showpieces = {};
    std::optional<Point> questionAt = {};
};

// Works out today's offer from the sale's table. On a day without a row it returns early, with the
// bought flag and the clock but no goods or prices.
Offer offerOf(const DailySale& sale) {
    Offer offer{.x = 1, .isBought = HeroData::getProp(sale.bought) == 1, .lasts = untilMidnight()};
    // With `list`, the table is first narrowed to that key, as for `gdDominateSale` in
    // gdHappyNewYear; then the day of the window picks the row.
    const Value row = (sale.list ? sale.table[sale.list] : sale.table.value())[saleDay(sale.window)];
    // Stands before the test for a missing row, so that such a day also gives an entry for
    // image_model, though with no picture.
    if (sale.showsRowsPicture)
        offer.pictures = {{"image_model", row ? loosePicture(row["ItemImg"].text() + ".png") : ""}};
    if (!row) return offer;
    offer.featured = saleGood(row);
    offer.goods = {offer.featured};
    offer.price = row["current_price"].num();
    offer.listPrice = row["original_price"].num();
    return offer;
}

// The offer's function holds a copy of `sale`, since the argument is a temporary that is gone once
// `pages` is built. The table in it is a reference, so the copy still reads the table itself.
OfferPage pageOf(const DailySale& sale) {
    return {.screen = sale.screen,
            .offer = [sale] { return offerOf(sale); },
            .function = sale.function,
            .question = {.goldTest = LowIngots::Silent, .at = sale.questionAt},
            .time = {.days = whileWithin(sale.window), .countDown = "label_lefttime"},
            .clock = "Label_daytime",
            .showpieces = sale.showpieces,
            .slots = {sale.slot},
            .tipFrame = sale.tipFrame,
            .listPrice = "AtlasLabel_11",
            .price = "AtlasLabel_12",
            .buy = "btn_buy"};
}

Showpiece wings(int look, float y, float scale) {
    // The model's name is looked up when the figure is built, not when `pages` is. For wings(12,
    // -230, 0.8f) the figure stands at height -230 with scale 0.8 and floats by 15; if it has no
    // art, stillFigure() uses height 0 and scale 1 but keeps the floating.
    return {"image_model", [=] {
                return stillFigure({{HeroModelType::Type_Wing, gdWingsModel[look]["model"].text()}},
                                   {{0, y}, scale, 15});
            }};
}

constexpr Point aside{105, 25};

// Four sales use teacherday_Buy_WingSale, and offerOf() gives each of them x = 1, so the function
// does not tell them apart. Two of them, OT_WingsPanel and OM_ZhuzaijingpoPanel, also read the
// same bought property, so both show as bought together.
const OfferPage pages[] = {
    pageOf({.screen = "OD_guangyitemaiPanel",
            .window = prop_world_dninthday_wingsale,
            .table = gdWingSale,
            .function = teacherday_Buy_WingSale,
            .bought = ninthday_attr_wing_gift_state,
            .slot = "Image_5",
            .showpieces = {wings(12, -230, 0.8f)},
            .questionAt = aside}),
    pageOf({.screen = "OT_WingsPanel",
            .window = prop_world_teacherday_wing_sale,
            .table = gdWingSale,
            .function = teacherday_Buy_WingSale,
            .bought = attr_wing_gift_state,
            .slot = "Image_5",
            .showpieces = {wings(13, -60, 0.55f)},
            .questionAt = aside}),
    pageOf({.screen = "OG_ZheKouSel",
            .window = prop_world_thanksgiving_wingsale,
            .table = gdThanksgivingDominateSale,
            .function = thanksgiving_buy_material,
            .bought = thanksgiving_attr_soul_gift_state,
            .questionAt = aside}),
    // Always sells the Women's Day offers, whichever festival's tab shows it.
    pageOf({.screen = "OE_ZheKouTeMaiPanel",
            .window = prop_world_womenday_salelegend,
            .table = gdHappyNewYear,
            .function = womenday_buy_dominatesale,
            .bought = womenday_attr_dominatesale_gift_state,
            .list = "gdDominateSale",
            .tipFrame = "Image_5",
            .showsRowsPicture = true,
            .questionAt = aside}),
    pageOf({.screen = "OK_ZheKouTeMaiPanel",
            .window = prop_world_doubledenier_wingsale,
            .table = gdDoubledenierDominateSale,
            .function = doubledenier_buy_material,
            .bought = doubledenier_attr_soul_gift_state,
            .tipFrame = "Image_5"}),
    pageOf({"OH_ZhuzaijingpoPanel", prop_world_halloween_wingsale, gdSoulSale, teacherday_Buy_WingSale,
            halloween_attr_soul_gift_state}),
    pageOf(
        {"OM_ZhuzaijingpoPanel", prop_world_moon, gdWingSale, teacherday_Buy_WingSale, attr_wing_gift_state}),
};

// Must stay below `pages`, since objects in one file are built from top to bottom.
const ScreensOf<OfferPagePanel> registered{pages};

} // namespace
