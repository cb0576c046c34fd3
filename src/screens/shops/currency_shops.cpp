// The shops of the guild, the tortoise island and the field battle: their frames and their goods.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/guild/guild_data.h"
#include "logic/items/shop_data.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/shops/goods_page.h"

namespace {

constexpr int guildShop = 7, battleShop = 8, islandShop = 9;

std::int64_t guildLevel() { return GuildData::getGuildProp(GuildProp::guild_level); }

struct ShopCurrency {
    int property;
    const char* whenShort;
    const char* caption; // in place of the layout's, and then no guild level counts
};
constexpr ShopCurrency contribution{EntityProp::attr_guild_contribution, "行会贡献不足！", nullptr},
    spirit{EntityProp::attr_magic_value, "灵力值不足！", "灵力值"},
    points{EntityProp::attr_score, "积分不足！", "积分"};

struct GoodsKind {
    ScreenInfo screen;
    int shop;
    const ShopCurrency* currency = nullptr; // else the first goods tells
};

class CurrencyGoods final : public GoodsPage {
public:
    CurrencyGoods(const OpenArgs& open, const GoodsKind& member)
        : GoodsPage(open, member.shop), kind(member) {}

    void onEvent(const Event& event) override {
        GoodsPage::onEvent(event);
        if (!event.is("msg_change", counterChanged) || !hasSucceeded(event)) return;
        const std::int64_t place = event.value(2).num() - boughtCounter(shop, 0);
        if (place > 0 && place <= gdShops[shop]["itemcnt"].num()) redrawCurrent();
    }

private:
    const ShopCurrency* currency() const {
        if (kind.currency) return kind.currency;
        return firstBuytype() == 8 ? &contribution : firstBuytype() == 23 ? &spirit : nullptr;
    }

    std::int64_t condition(int place, const char* name) const {
        return gdShops[shop]["items"][place][name].num();
    }

    void decorate(const Cell& cell) override {
        constexpr float wide[] = {78, 394, 711};
        if (kind.currency || shop == islandShop) cell.root.setX(wide[(cell.place - 1) % 3]);
        part<Label>(cell, "lblOriginalNum").setNumber(cell.goods.newPrice);
        const char* caption = currency() ? currency()->caption : nullptr;
        if (caption) part<Label>(cell, "lblOriginalPrice").setText(caption);

        const std::int64_t level = condition(cell.place, "reqguildlvl");
        part<Label>(cell, "lblCurrentNum").setNumber(level);
        for (const char* name : {"lblCurrentNum", "lblCurrentPrice"}) {
            part<Label>(cell, name).setColour(metColour(guildLevel() >= level));
            part<Label>(cell, name).setVisible(!caption);
        }

        const std::int64_t limit = condition(cell.place, "limitcnt");
        part<Widget>(cell, "imgHotSell").setVisible(limit > 0);
        if (limit > 0) showLeft(cell, limit, boughtCounter(shop, cell.place));
        if (kind.currency) find<Label>("Label_xg", &cell.root).setVisible(true);
    }

    bool mayBuy(const Offer& offer) override {
        const ShopCurrency* paid = currency();
        const char* refusal = nullptr;
        if (paid == &contribution && condition(offer.place, "reqguildlvl") > guildLevel())
            refusal = "行会等级不足！";
        else if (paid && offer.price > HeroData::getProp(paid->property))
            refusal = paid->whenShort;
        if (refusal) g_client_errorcode_notify_with_str(refusal);
        return !refusal;
    }

    const GoodsKind& kind;
};

const GoodsKind goodsKinds[] = {
    {"CommonGuildShopGoods", guildShop},
    {{"CommonYzlxShopGoods", nullptr, "CommonGuildShopGoods"}, battleShop, &points}};
const ScreensOf<CurrencyGoods> goodsPages{goodsKinds};

struct ShopKind {
    ScreenInfo screen;
    int shop;
    const ShopCurrency& currency;
    const char* page = "CommonGuildShopGoods";
    const char* balance = "Label_Gold_0";
    const char* closeButton = nullptr; // without one it is a page of another window
    const char* level = nullptr;       // the label of the guild's
    bool isCovered = false, jumps = true;
};

class CurrencyShop final : public Screen {
public:
    CurrencyShop(const OpenArgs& open, const ShopKind& member) : Screen(open), kind(member) {
        if (kind.isCovered) darkCover();
        if (kind.level) find<Label>(kind.level).setNumber(guildLevel());
        if (kind.closeButton) {
            setPosition(WindowPlace);
            backdrop();
            closeOnTap(kind.closeButton);
        }
        showBalance();
        const Event asked = eventRecord("ui_open");
        const bool jumps = kind.jumps && asked.target == "GameUI" && asked.value(1) == info().file;
        openShopWithTag(addScene(find<Panel>("Panel_Goods"), kind.page), kind.shop,
                        jumps ? asked.value(3).num() : 0);
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageBuyItemInShopResponse")) showBalance();
    }

private:
    void showBalance() { find<Label>(kind.balance).setNumber(HeroData::getProp(kind.currency.property)); }

    void onClosed() override {
        if (kind.closeButton) uiMessage("Back_UI_Show");
    }

    const ShopKind& kind;
};

const ShopKind shopKinds[] = {
    {.screen = "GuildShopPanel", .shop = guildShop, .currency = contribution, .level = "Label_55"},
    {.screen = "YzlxShopPanel",
     .shop = battleShop,
     .currency = points,
     .page = "CommonYzlxShopGoods",
     .closeButton = "Button_Close",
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
