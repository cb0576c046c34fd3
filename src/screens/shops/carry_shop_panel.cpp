/*
 * Shows a shop with two lists, one of goods and one of items to buy back, and opens the bag next
 * to it. The constructor requests the shop, and the cards are built when the answer arrives as an
 * event. Purchases from a card or a tip both end in buy, which opens the number keyboard. Opening
 * a tip only remembers its goods or item, and a later event completes the deal. The tab number
 * decides which list is visible and whether changes to the sold items are drawn at once.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_goods.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/network.h"
#include "logic/tables/static_data.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/own_role.h"
#include "screens/tabs/tab_screen.h"

namespace {

constexpr int shop = 13, goodsTab = 1, buyBackTab = 2;
constexpr Size rowSize{450, 125};

// Sells goods for coins, and lets the player buy back what they have sold. The bag beside it is for selling.
// This screen is closed by the one that opened it.
class CarryShopPanel final : public TabScreen {
public:
    explicit CarryShopPanel(const OpenArgs& open) : TabScreen(open) {
        setPosition(windowPlace);
        for (const int number : {goodsTab, buyBackTab})
            addTab(number, find<Button>("Button_switch" + std::to_string(number)));
        light(tab);
        constexpr int withoutFigure = 2;
        if (Screen* bag =
                addScene(*this, "BagPanel",
                         {5, 6, 150, SortBagType::Self_Bag, BagType::Bag_Type_Carryshop, 1, withoutFigure}))
            find<Panel>("Panel_Grid", bag).setScale(0.84f); // makes room for an additional row
        requestShop(shop);
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageOpenShopResponseEx")) addShopMenu();
        // The remembered goods are dropped only if the keyboard has opened. With too few coins
        // they stay, so the player can try again from the same tip.
        if (event.is("msg_change", "openNumberKeyBoard") && viewed && buy(*viewed)) viewed.reset();
        if (event.is("msg_change", "HandleMessageShopBackItemChange") && tab == buyBackTab) refreshRepo();
        if (event.is("msg_change", "BuyBackNpcShopItem")) repoItem();
    }

private:
    void tapped(int number) override {
        if (number == tab) return;
        tab = number;
        light(tab);
        goods.setVisible(tab == goodsTab);
        sold.setVisible(tab == buyBackTab);
        // Changes that arrive while the goods are shown aren't drawn, so the list is rebuilt each
        // time the player turns to it.
        if (tab == buyBackTab) refreshRepo();
    }

    void addShopMenu() {
        goods.setRows((g_shop_item_getShopSize(shop) + 1) / 2, rowSize, [this](int line) {
            auto row = std::make_unique<Panel>(rowSize);
            for (const int side : {0, 1})
                if (NodePtr card = makeCard(g_shop_item_getItem(shop, 2 * line + side + 1)))
                    row->addChild(std::move(card)).setPosition({side ? 340.0f : 120.0f, rowSize.h / 2});
            return row;
        });
    }

    NodePtr makeCard(const ShopGoods& offered) {
        // An sid of 0 marks an empty place. It gives no card, just like a layout that can't be
        // loaded.
        std::unique_ptr<Widget> card = offered.sid ? loadWidget("CarryShopCard") : nullptr;
        if (!card) return nullptr;
        const auto addLabel = [&card](const char* key) -> Label& {
            return static_cast<Label&>(card->addChild(SystemFunc::getLabelTTF(key)));
        };
        const Value item = gdItems[offered.sid];
        addLabel("npcshop.lbl.itemname").setText(item["name"].text());
        addLabel("npcshop.lbl.current_price").setNumber(offered.newPrice);
        if (roleRebirths() < item["rebornlvl"].num()) addLabel("npcshop.lbl.rebornlvl1");
        // The handlers outlive this call, so they capture a copy of the goods and not the
        // reference.
        card->onTap([offered] { buy(offered); });

        auto& board = find<Widget>("Image_Icon", card.get());
        showItem(board, {offered.sid, 1});
        board.onTap([this, offered] {
            viewed = offered;
            CommonFunc::showItemTips(offered.sid, false, TipsType::TAG_Tips_GM);
        });
        return card;
    }

    // Compares the coins with the price of a single piece, since the number is only chosen on the
    // keyboard. An exact match is enough.
    static bool buy(const ShopGoods& offered) {
        const bool canPay = offered.newPrice <= ownCoins();
        if (canPay)
            CommonFunc::showNumberKeyBoard(1, shop, offered.newPrice, offered.sid);
        else
            uiNotify("", "", Error::NotEnoughMoney);
        return canPay;
    }

    // Rebuilds the list with two entries to a row, counted from 1. With 3 entries the second row
    // asks for 3 and 4, and showSold hides the half whose entry is empty.
    void refreshRepo() {
        sold.clear();
        for (int first = 1; first <= g_repo_item_size(); first += 2) {
            Widget& row = sold.addItem();
            showSold(find<Widget>("Panel_Left", &row), g_repo_item_get(first));
            showSold(find<Widget>("Panel_Right", &row), g_repo_item_get(first + 1));
        }
    }

    void showSold(Widget& card, const std::optional<RepoItem>& entry) {
        card.setVisible(entry.has_value());
        if (!entry) return;
        const int item = static_cast<int>(entry->itemsid);
        find<Label>("Label_Name", &card).setText(g_get_item_name(item));
        find<Label>("Label_Price", &card).setNumber(entry->price);
        // The number of rebirths is part of the text's key: 2 reads "npcshop.lbl.rebornlvl2". With
        // 0 the label isn't touched.
        if (const std::int64_t rebirths = g_get_item_require_level(item).reborn; rebirths > 0)
            find<Label>("Label_RebornLv", &card)
                .setText(SystemFunc::getString("npcshop.lbl.rebornlvl" + std::to_string(rebirths)));
        // A tap on the background buys the item back immediately. A tap on the icon below only
        // remembers its id and opens the tip, and the request follows with the event
        // "BuyBackNpcShopItem".
        find<Widget>("Image_Bkg", &card).onTap([this, iid = entry->itemiid] {
            repoIid = iid;
            repoItem();
        });
        auto& board = find<Widget>("Image_Icon", &card);
        showItem(board, {item, entry->count, entry->isbind != 0});
        board.onTap([this, item, iid = entry->itemiid] {
            repoIid = iid;
            CommonFunc::showItemTips(item, false, TipsType::TAG_Tips_HG);
        });
    }

    // Taking the id also resets it to 0, so a repeated event sends no second request for the same
    // item.
    void repoItem() {
        if (repoIid)
            sendRequest(Message(Network::MsgShopBackBuyItemRequest).int64(std::exchange(repoIid, 0)));
    }

    // These members are set up after the base class and before the constructor's body, which
    // already uses the tab number.
    TableView& goods = find<TableView>("TableView_Goods");
    ListView& sold = find<ListView>("ScrollView_Repo");
    int tab = goodsTab;
    std::optional<ShopGoods> viewed; // the goods whose tip was opened
    std::int64_t repoIid = 0;
};

const ScreenOf<CarryShopPanel> registered{"CarryShopPanel"};

} // namespace
