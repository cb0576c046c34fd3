/*
 * Draws the goods of a shop as rows of a list or as pages, and opens the number keyboard to buy
 * them. The server's answer starts build, which sends each place through showGoods; the derived
 * class fills in the details in decorate. The cells are remembered by place, so later events only
 * repeat decorate and don't build again. Buy buttons and tips both lead to buy, where mayBuy has
 * the last word. The offer of the latest tip or purchase is kept for the event that the tip's
 * button causes.
 */
#include "screens/shops/goods_page.h"

#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/items/shop_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network_ids.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr int perRow = 3, perPage = 6;

struct PriceUnit {
    int property;
    const char* mark;
    int shortageToast;
};

// Types other than 4 and 8 are priced in attr_gold.
PriceUnit priceUnitOf(int buytype) {
    if (buytype == 4) return {EntityProp::attr_coupon, "label_lijuan.png", 44};
    if (buytype == 8) return {EntityProp::attr_intergration, "label_jifen.png", 45};
    return {EntityProp::attr_gold, "label_yuanbao.png", 20};
}

} // namespace

GoodsPage::GoodsPage(const OpenArgs& open, int firstShop, std::optional<Pages> paged)
    : Screen(open), shop(firstShop), pages(paged) {
    // Several shops share this message, so an answer for another shop number is ignored.
    onMessage(Network::MsgOpenShopResponse, [this](MessageReader& in) {
        if (in.int16() == shop) build();
    });
}

// Has to come before the request, or the answer would be compared with the old shop number and
// dropped.
void GoodsPage::setCurShopTag(int shown, std::int64_t item) {
    shop = shown;
    jumpItem = item;
}

void GoodsPage::onEvent(const Event& event) {
    if (event.is("msg_change", "openNumberKeyBoard") && current) buy(*current);
    if (countsPurchases(event)) redrawDetails();
    // Pages neither redraw nor play the sound after a purchase; only lists go on from here.
    if (!event.is("msg_finish", "HandleMessageBuyItemInShopResponse") || pages) return;
    redrawDetails();
    if (hasSucceeded(event)) AudioFunc::playSound(SoundEffect::buy);
}

// The server counts each purchase of limited goods, and starts again on a new day.
bool GoodsPage::countsPurchases(const Event& event) const {
    if (!event.is("msg_change", counterChanged) || !hasSucceeded(event)) return false;
    // The counter of place 0 serves as the base, and the distance from it is the place. If the
    // base were 500, counter 503 would mean place 3, and 500 itself is rejected.
    const std::int64_t place = event.value(2).num() - boughtCounter(shop, 0);
    return place > 0 && place <= std::ssize(gdShops[shop]["items"].list());
}

// The offer is replaced by the current one only if its place still holds the same item of the same
// shop. Otherwise the offer that was tapped is used as it is.
bool GoodsPage::buy(Offer offer) {
    // The price may have changed since the goods were drawn or their tip opened.
    if (const Offer now = offerAt(offer.place); now.shop == offer.shop && now.item == offer.item) offer = now;
    current = offer;
    if (!mayBuy(offer)) return false;
    CommonFunc::showNumberKeyBoard(1, offer.shop, offer.price, offer.item);
    return true;
}

bool GoodsPage::canPay(int buytype, std::int64_t price) {
    const PriceUnit unit = priceUnitOf(buytype);
    if (price <= HeroData::getProp(unit.property)) return true;
    CommonFunc::showFloatPanelWithShopErrorTip(unit.shortageToast);
    return false;
}

// In a list, three cells share a row and their widgets are numbered: place 5 gives "_2". On pages
// each cell is loaded separately, so its names need no number.
std::string GoodsPage::suffix(int place) const {
    return pages ? "" : format("_%d", (place - 1) % perRow + 1);
}

GoodsPage::Offer GoodsPage::offerAt(int place) const {
    const ShopGoods goods = g_shop_item_getItem(shop, place);
    return {shop, place, goods.sid, priceOf(goods)};
}

// The old cells are forgotten before new widgets replace them. The jump comes last, because it may
// turn the page view that has just been filled.
void GoodsPage::build() {
    beforeBuild();
    cells.clear();
    const int count = g_shop_item_getShopSize(shop);
    if (pages)
        buildPages(count);
    else
        buildRows(count);
    if (jumpItem) jump();
}

// Rounds up to whole rows: 7 goods need 3. The last row covers places 7 to 9, and showGoods hides
// the two without goods.
void GoodsPage::buildRows(int count) {
    fillList(find<ListView>("ListView_Goods"), (count + perRow - 1) / perRow,
             [this](Widget& row, int number) {
                 for (int place = (number - 1) * perRow + 1; place <= number * perRow; ++place)
                     showGoods(find<Widget>("Button_ItemBkg" + suffix(place), &row), place);
             });
}

void GoodsPage::buildPages(int count) {
    auto& view = find<PageView>("PageView_Goods");
    view.removeChildren();
    // All pages are created empty first, because the cells are added later by page index. 13 goods
    // give 3 pages, and place 8 goes to index 1 as its second cell.
    for (int first = 0; first < count; first += perPage) view.addPage(std::make_unique<Panel>(view.size()));
    view.turnTo(0, false);
    addDots(view);
    rowByRow(view, count, [this, &view](int place) {
        NodePtr cell = loadWidget("ShopItemView");
        // The first empty place, or a cell that can't be loaded, ends the filling.
        if (!cell || !g_shop_item_getItem(shop, place).sid) return stopFilling(view);
        const int onPage = (place - 1) % perPage;
        // The position is the middle of the cell, with y counted down from the top edge. With 2
        // columns, the fourth cell is 1.5 pitches from the left and 1.5 from the top. Column and
        // row need the integer division before the conversion to float.
        cell->setPosition(
            {pages->pitch.w * (static_cast<float>(onPage % pages->columns) + 0.5f),
             view.size().h - pages->pitch.h * (static_cast<float>(onPage / pages->columns) + 0.5f)});
        showGoods(
            static_cast<Widget&>(view.inner().children()[(place - 1) / perPage]->addChild(std::move(cell))),
            place);
    });
}

void GoodsPage::addDots(PageView& view) {
    auto& row = find<Panel>("Panel_Dots");
    row.removeChildren();
    // The old handler refers to the mark that was just removed, so it is cleared before anything
    // can turn the page.
    view.onTurn({});
    const int count = view.pageCount();
    const auto add = [&row](const char* picture) -> Node& {
        Node& dot = row.addChild(SystemFunc::getSprite(picture));
        dot.setSize({42, 42});
        dot.setScale(0.7f);
        return dot;
    };
    // Dots are 30 apart and centred as a group: 3 pages give offsets of -30, 0 and 30. The count
    // is copied because the turn handler keeps this function after addDots has returned.
    const auto placeOf = [&row, count](int page) {
        return Point{row.size().w / 2 + static_cast<float>(30 * page - 15 * (count - 1)), row.size().h / 2};
    };
    for (int page = 0; page < count; ++page) add("shop.btn.curpage").setPosition(placeOf(page));
    if (count == 0) return;
    Node& mark = add("shop.btn.curpage.sel");
    mark.setPosition(placeOf(0));
    view.onTurn([&mark, placeOf](int page) { mark.setPosition(placeOf(page)); });
}

// If the item is listed twice, pages select the first entry, and rows the last one.
void GoodsPage::jump() {
    // Taking the item resets it to 0, so building the same shop again doesn't open the tip a
    // second time.
    const std::int64_t item = std::exchange(jumpItem, 0);
    CommonFunc::showItemTips(item, false, TipsType::TAG_Tips_GM);
    // If the shop doesn't list the item, nothing stays selected, and the tip's button can't buy
    // goods chosen earlier.
    current.reset();
    for (int place = 1; place <= g_shop_item_getShopSize(shop) && !(pages && current); ++place)
        if (g_shop_item_getItem(shop, place).sid == item) current = offerAt(place);
    if (pages && current) find<PageView>("PageView_Goods").turnTo((current->place - 1) / perPage, false);
}

void GoodsPage::showGoods(Widget& root, int place) {
    const Cell cell{root, place, g_shop_item_getItem(shop, place)};
    // Set in both directions, because a row's widget may be hidden from an earlier build.
    root.setVisible(cell.goods.sid != 0);
    if (!cell.goods.sid) return;
    cells[place] = root;
    const Offer offer = offerAt(place);
    const Value item = gdItems[offer.item];
    part<Label>(cell, "lblName").setText(item ? item["name"].text() : "????");
    (root.name() == buyControl ? root : part<Widget>(cell, buyControl)).onTap([this, offer] { buy(offer); });

    auto& board = part<Widget>(cell, "imgItemBoard");
    const bool bound = cell.goods.isBind != 0;
    showItem(board, {offer.item, 1, bound});
    // Only remembers the offer and shows the tip. The purchase starts when the tip's event reaches
    // onEvent.
    board.onTap([this, offer, bound] {
        current = offer;
        CommonFunc::showItemTips(offer.item, bound, TipsType::TAG_Tips_GM);
    });
    decorate(cell);
}

// Reads the goods again for each cell and skips cells whose widget no longer exists.
void GoodsPage::redrawDetails() {
    for (const auto& [place, root] : cells)
        if (root) decorate({*root, place, g_shop_item_getItem(shop, place)});
}

void GoodsPage::showPrices(const Cell& cell, int buytype) {
    part<Label>(cell, "lblOriginalNum").setNumber(cell.goods.oldPrice);
    part<Label>(cell, "lblCurrentNum").setNumber(priceOf(cell.goods));
    for (const char* mark : {"imgGold", "imgGold1"})
        part<Image>(cell, mark).setPicture(priceUnitOf(buytype).mark);
}

void GoodsPage::showLeft(const Cell& cell, std::int64_t limit, int counter) {
    // The counter holds what has been bought: a limit of 5 with 2 bought shows "3/5". At 0 the
    // colour changes and the buy button is switched off.
    const std::int64_t left = limit - eventCounter(counter).x;
    find<Widget>("Image_14", &cell.root).setVisible(true);
    auto& label = find<Label>("Label_14", &cell.root);
    label.setText(format("%d/%d", left, limit));
    label.setColour(metColour(left > 0));
    auto& button = part<Widget>(cell, buyControl);
    setUsable(button, left > 0);
}

void openShopWithTag(Screen* page, int shop, std::int64_t jumpItem) {
    // If the page is null or of another type, the cast gives null, and the shop is still
    // requested.
    if (auto* goods = dynamic_cast<GoodsPage*>(page)) goods->setCurShopTag(shop, jumpItem);
    requestShop(shop);
}
