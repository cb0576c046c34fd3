// The goods of the mall, in rows and in pages.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_limits.h"
#include "logic/items/shop_rules.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "screens/parts/needs.h"
#include "screens/parts/new_day.h"
#include "screens/parts/own_role.h"
#include "screens/shops/goods_page.h"
#include "value/find_row.h"
#include "value/text.h"

namespace {

constexpr int hotShop = 1, guidedShop = 3, limitedShop = 5, vipShop = 17;
// Message numbers for uiNotify.
constexpr int vipTooLow = 11021, limitReached = 170;

bool lacksVip(const ShopLimit& limit) { return limit.viplimit > ownVipLevel(); }
// A limitcnt of 0 means no limit. With a limit of 5, the goods are used up from the fifth purchase
// on.
bool isUsedUp(const ShopLimit& limit) { return limit.limitcnt > 0 && limit.buycnt >= limit.limitcnt; }

class MallGoods : public GoodsPage {
public:
    // MallRows passes no Pages to get rows instead of pages of cells.
    explicit MallGoods(const OpenArgs& open, std::optional<Pages> paged = Pages{3, {276, 205}})
        : GoodsPage(open, hotShop, paged) {}

    void onEvent(const Event& event) override {
        GoodsPage::onEvent(event);
        // The VIP limits come in a message of their own, so cells that are already drawn must be
        // redrawn to show them.
        if (shop == vipShop && event.is("msg_finish", "HandleMessageShopVIPItemListNotify")) redrawDetails();
    }

protected:
    // In the limited shop each place has its own currency. In the other shops the goods at place 1
    // stand for the whole shop.
    int buytypeAt(int place) const {
        return g_shop_item_getItem(shop, shop == limitedShop ? place : 1).buytype;
    }

    // In the VIP shop this adds the required level and the count bought, such as "VIP3(2/5)". Each
    // part is coloured by whether its condition is met, and a limit of 0 leaves its part out.
    void decorate(const Cell& cell) override {
        showPrices(cell, buytypeAt(cell.place));
        if (shop != vipShop) return;
        const ShopLimit& limit = limitOf(cell.goods.sid);
        TextRuns line;
        if (limit.viplimit) line.push_back({format("VIP%d", limit.viplimit), metColour(!lacksVip(limit))});
        if (limit.limitcnt)
            line.push_back({format("(%d/%d)", limit.buycnt, limit.limitcnt), metColour(!isUsedUp(limit))});
        part<RichText>(cell, "vipLimit").setRuns(std::move(line));
    }

    // Checks money first, then the VIP level, then the purchase limit. A player who fails both of
    // the last two is told about the level alone.
    bool mayBuy(const Offer& offer) override {
        if (!canPay(buytypeAt(offer.place), offer.price)) return false;
        if (shop != vipShop) return true;
        const ShopLimit& limit = limitOf(offer.item);
        const int refusal = lacksVip(limit) ? vipTooLow : isUsedUp(limit) ? limitReached : 0;
        if (refusal) uiNotify("", "", refusal);
        return !refusal;
    }

    // The guide leads the player to the book for their job.
    void beforeBuild() override {
        if (shop != guidedShop || gdvorlen::get_data("guide", "guide_shop_item").num() != 1) return;
        const auto job = HeroData::getJob();
        jumpItem = job == 1 ? 50047 : job == 2 ? 50068 : 50089;
        // Clears the request, so the guide's jump happens once and later visits open normally.
        gdvorlen::set_data("guide", "guide_shop_item", 0);
    }

private:
    const ShopLimit& limitOf(std::int64_t item) const {
        return g_vip_shop_item_getItem(shop, static_cast<int>(item));
    }
};

// Unlike the pages, the rows have marks, limits and the discount.
class MallRows final : public MallGoods {
public:
    explicit MallRows(const OpenArgs& open) : MallGoods(open, std::nullopt) {
        onNewDay(
            *this, [this] { requestShop(shop); }, g_isNeedDiscount);
    }

private:
    // The price after today's discount, if there is one, replaces the plain newPrice in the rows.
    std::int64_t priceOf(const ShopGoods& goods) const override { return priceToday(goods.newPrice); }

    void decorate(const Cell& cell) override {
        MallGoods::decorate(cell);
        auto& mark = part<Image>(cell, "imgHotSell");
        mark.setVisible(shop == hotShop || shop == limitedShop);
        mark.setPicture(shop == hotShop ? "shop_rexiao.png" : "shop_xiangou.png");
        if (shop != limitedShop) return;
        // The counter of purchases goes by the row's key in the shop table, not by the item's sid,
        // so the row has to be found first.
        const FoundRow listed = findRow(gdShops[shop]["items"], {{"sid", cell.goods.sid}});
        if (listed.row)
            showLeft(cell, listed.row["limitcnt"].num(),
                     boughtCounter(shop, static_cast<int>(listed.key.num())));
    }

    // Adds a notice about missing ingots for buytypes other than 4 and 8. The notice doesn't
    // decide anything: MallGoods::mayBuy still gives the answer.
    bool mayBuy(const Offer& offer) override {
        const int buytype = buytypeAt(offer.place);
        if (buytype != 4 && buytype != 8 && offer.price > ownIngots())
            g_client_errorcode_notify_with_str("你的元宝不足");
        return MallGoods::mayBuy(offer);
    }
};

const ScreenOf<MallRows> rows{"CommonShopGoods1"};
const ScreenOf<MallGoods> pages{"CommonShopGoods"};

} // namespace
