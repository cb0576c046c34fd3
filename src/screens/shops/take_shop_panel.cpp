#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/shop_goods.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/screen.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"

namespace {

constexpr int shop = 6, tiers = 4; // of the first four goods, only the one for the player's level is shown

std::int64_t tierItem() {
    const std::int64_t rebirths = roleRebirths();
    if (rebirths == 0 && HeroData::getLevel() < 60) return 50280;
    return rebirths <= 2 ? 50281 : rebirths <= 6 ? 50282 : 50283;
}

// What the list depends on. The bag has requested the goods from the server, and they may still be on their
// way.
std::tuple<std::int64_t, std::int64_t, int> offer() {
    return {tierItem(), g_shop_item_getVision(shop), g_shop_item_getShopSize(shop)};
}

// Sells supplies beside the bag.
class TakeShopPanel final : public Screen {
public:
    explicit TakeShopPanel(const OpenArgs& open) : Screen(open) {
        after(0.3, [this] {
            showGoods();
            follow(*this, offer, [this] { afterTouch(list, [this] { showGoods(); }); });
        });
    }

private:
    void showGoods() {
        list.clear();
        for (int place = 1; place <= g_shop_item_getShopSize(shop); ++place) {
            const ShopGoods goods = g_shop_item_getItem(shop, place);
            if (place > tiers || goods.sid == tierItem()) addRow(goods);
        }
    }

    void addRow(const ShopGoods& goods) {
        Widget& row = list.addItem();
        find<Label>("Label_ItemName", &row).setText(gdItems[goods.sid]["name"].text());
        find<Label>("Label_ItemPrice", &row).setNumber(goods.newPrice);
        showItem(find<Widget>("Image_Icon", &row), {goods.sid, 1}, {.tip = TipsType::TAG_Tips});
        find<Button>("Button_5", &row).onTap([goods] {
            CommonFunc::showNumberKeyBoard(1, shop, goods.newPrice, goods.sid);
        });
    }

    ListView& list = find<ListView>("ListView_TShop");
};

const ScreenOf<TakeShopPanel> registered{"TakeShopPanel"};

} // namespace
