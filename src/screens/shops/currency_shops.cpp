// The shops of the guild, the tortoise island and the field battle, and the pages with their goods.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/guild/guild_data.h"
#include "logic/items/shop_data.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/shops/goods_page.h"

namespace {

constexpr int guildShop = 7, battleShop = 8, islandShop = 9;

// A plain function, so that it can be handed to follow and followNumber as the value to watch.
std::int64_t guildLevel() { return GuildData::getGuildProp(GuildProp::guild_level); }

struct ShopCurrency {
    int property;
    const char* shortageToast;
    bool needsGuildLevel = false; // the layout of the cells is made for this case
    const char* caption = "";     // caption of the price in all other cases
};
constexpr ShopCurrency contribution{.property = EntityProp::attr_guild_contribution,
                                    .shortageToast = "行会贡献不足！",
                                    .needsGuildLevel = true};
constexpr ShopCurrency spirit{
    .property = EntityProp::attr_magic_value, .shortageToast = "灵力值不足！", .caption = "灵力值"};
constexpr ShopCurrency points{
    .property = EntityProp::attr_score, .shortageToast = "积分不足！", .caption = "积分"};

// For other types the result is empty. CurrencyGoods then shows the guild level, and mayBuy has no
// currency to check.
std::optional<ShopCurrency> currencyOfBuytype(int buytype) {
    if (buytype == 8) return contribution;
    if (buytype == 23) return spirit;
    return {};
}

struct GoodsKind {
    ScreenInfo screen;
    int shop;
    std::optional<ShopCurrency> currency; // if empty, the currency of the first goods
    bool isAlwaysWide = false;            // otherwise only in the island's shop
    bool alwaysCaptionsLeft = false;      // shows "剩余" even for goods without a limit
};

// One page for several shops. Its kind stays fixed, but the shop number can change through
// setCurShopTag: the island's shop uses the same page as the guild's. What depends on the shop is
// therefore read from the current number and its goods.
class CurrencyGoods final : public GoodsPage {
public:
    CurrencyGoods(const OpenArgs& open, const GoodsKind& member)
        : GoodsPage(open, member.shop), kind(member) {
        // The colour of the required level depends on the player's guild level, so the details
        // have to be redrawn when that changes.
        follow(*this, guildLevel, [this] { redrawDetails(); });
    }

private:
    // A kind without its own currency takes it from the first goods of the shop, so this is only
    // meaningful once the goods have arrived.
    std::optional<ShopCurrency> currency() const {
        return kind.currency ? kind.currency : currencyOfBuytype(firstBuytype());
    }

    std::int64_t condition(int place, const char* name) const {
        return gdShops[shop]["items"][place][name].num();
    }

    void decorate(const Cell& cell) override {
        constexpr float wide[] = {78, 394, 711};
        // Puts the cells in three columns by place: place 5 gives index 1 and so x = 394.
        if (kind.isAlwaysWide || shop == islandShop) cell.root.setX(wide[(cell.place - 1) % 3]);
        // The widget names don't match their use here: lblOriginalNum holds the price to pay, and
        // lblCurrentNum the guild level that the goods require.
        part<Label>(cell, "lblOriginalNum").setNumber(cell.goods.newPrice);
        const std::optional<ShopCurrency> paid = currency();
        const bool showsLevel = !paid || paid->needsGuildLevel;
        if (!showsLevel) part<Label>(cell, "lblOriginalPrice").setText(paid->caption);

        const std::int64_t level = condition(cell.place, "reqguildlvl");
        part<Label>(cell, "lblCurrentNum").setNumber(level);
        // Number and caption are coloured and hidden together. Both are set again on each redraw,
        // because the cell may show an earlier state.
        for (const char* name : {"lblCurrentNum", "lblCurrentPrice"}) {
            part<Label>(cell, name).setColour(metColour(guildLevel() >= level));
            part<Label>(cell, name).setVisible(showsLevel);
        }

        const std::int64_t limit = condition(cell.place, "limitcnt");
        // A limit of 0 means that there is none, so the mark is hidden and no remaining number is
        // worked out.
        part<Widget>(cell, "imgHotSell").setVisible(limit > 0);
        if (limit > 0) showLeft(cell, limit, boughtCounter(shop, cell.place));
        if (kind.alwaysCaptionsLeft) find<Label>("Label_xg", &cell.root).setVisible(true);
    }

    bool mayBuy(const Offer& offer) override {
        const std::optional<ShopCurrency> paid = currency();
        if (!paid) return true;
        // The guild level is checked before the balance, so a player who lacks both is told about
        // the level. The balance has to cover one piece, and an equal amount is enough.
        if (paid->needsGuildLevel && condition(offer.place, "reqguildlvl") > guildLevel())
            return refuse("行会等级不足！");
        if (offer.price > HeroData::getProp(paid->property)) return refuse(paid->shortageToast);
        return true;
    }

    // Returns false so that mayBuy can give the reason and refuse in one statement.
    static bool refuse(const char* why) {
        g_client_errorcode_notify_with_str(why);
        return false;
    }

    // Refers to an entry of the table below, which exists for the whole program and so outlives
    // the page.
    const GoodsKind& kind;
};

const GoodsKind goodsKinds[] = {
    {.screen = "CommonGuildShopGoods", .shop = guildShop},
    {.screen = {"CommonYzlxShopGoods", nullptr, "CommonGuildShopGoods"},
     .shop = battleShop,
     .currency = points,
     .isAlwaysWide = true,
     .alwaysCaptionsLeft = true},
};
const ScreensOf<CurrencyGoods> goodsPages{goodsKinds};

// The defaults describe a window with the guild's goods page, and the table names only what
// differs. The currency is a reference to one of the constants above, and here only its property
// is used, for the balance.
struct ShopKind {
    ScreenInfo screen;
    int shop;
    const ShopCurrency& currency;
    const char* page = "CommonGuildShopGoods";
    const char* balance = "Label_Gold_0";
    bool isWindow = true; // otherwise it is a page of another window
    const char* closeButton = "Button_Close";
    bool showsGuildLevel = false, isCovered = false, jumps = true;
};

class CurrencyShop final : public Screen {
public:
    CurrencyShop(const OpenArgs& open, const ShopKind& member) : Screen(open), kind(member) {
        if (kind.isCovered) darkCover();
        if (kind.showsGuildLevel) followNumber(find<Label>("Label_55"), guildLevel);
        if (kind.isWindow) {
            setPosition(windowPlace);
            backdrop();
            closeOnTap(kind.closeButton);
        }
        followNumber(find<Label>(kind.balance),
                     [property = kind.currency.property] { return HeroData::getProp(property); });
        // The last "ui_open" record may belong to another screen. Its jump item counts only if the
        // record names this screen's file; otherwise 0 is passed, and no tip opens.
        const Event asked = eventRecord("ui_open");
        const bool jumps = kind.jumps && asked.target == "GameUI" && asked.value(1) == info().file;
        // The page has to exist before the shop is requested, because the page itself handles the
        // server's answer.
        openShopWithTag(addScene(find<Panel>("Panel_Goods"), kind.page), kind.shop,
                        jumps ? asked.value(3).num() : 0);
    }

private:
    // A shop that is a page of another window leaves the main interface alone, since that window
    // is still open.
    void onClosed() override {
        if (kind.isWindow) showMainInterface();
    }

    const ShopKind& kind;
};

const ShopKind shopKinds[] = {
    {.screen = "GuildShopPanel",
     .shop = guildShop,
     .currency = contribution,
     .isWindow = false,
     .showsGuildLevel = true},
    {.screen = "YzlxShopPanel",
     .shop = battleShop,
     .currency = points,
     .page = "CommonYzlxShopGoods",
     .isCovered = true},
    {.screen = "TortoiseShopPanel",
     .shop = islandShop,
     .currency = spirit,
     .balance = "Label_142",
     .closeButton = "Button_Close_0",
     .jumps = false},
};
const ScreensOf<CurrencyShop> shops{shopKinds};

} // namespace
