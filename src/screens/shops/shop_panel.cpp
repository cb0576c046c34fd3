/*
 * Frames the mall's goods with tabs, the player's money and buttons to recharge and to reach
 * another shop. The constructor works out the starting tab from the recorded "ui_open" event,
 * lights it, and loads its goods after the opening motion. Taps and that delayed start both end in
 * show, which puts up the goods page and hands it a shop number and, once, an item to jump to.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "logic/events/server_days.h"
#include "logic/main/window_menu.h"
#include "logic/role/hero_data.h"
#include "screens/parts/effect.h"
#include "screens/parts/motion.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"
#include "screens/shops/goods_page.h"
#include "screens/tabs/tab_screen.h"

namespace {

// Tab 3 opens shop 4, since shop 3 has no tab here. The tab titles count from 0 by shop, so that
// tab takes "shop.topbtn.word3".
constexpr int shops[] = {1, 2, 4, 5}; // by tab
constexpr int moneyHelp = 84, lastMysteriousDay = 7;

// The mall. It opens on the tab in value 2, with the tip of the item in value 3.
class ShopPanel final : public TabScreen {
public:
    explicit ShopPanel(const OpenArgs& open) : TabScreen(open) {
        openAsWindow();
        popIn(layout());
        addControls();
        offerMysteriousShop();
        addTabs();
        showMoney();

        const Event record = eventRecord("ui_open");
        // The record is used just when it names this screen. Otherwise, or if the tab asked for is
        // out of range, tab 1 opens.
        const bool isAsked = record.target == "GameUI" && record.value(1) == info().file;
        const std::int64_t asked = isAsked ? record.value(2).num() : 1;
        const int tab = asked >= 1 && asked <= std::ssize(shops) ? static_cast<int>(asked) : 1;
        if (isAsked) jumpItem = record.value(3).num();
        light(tab);
        firstRequest = after(popInSeconds, [this, tab] { show(tab); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "update_player_money")) showMoney();
    }

private:
    void addControls() {
        closeOnTap("Button_Close");
        for (const char* box : {"Image_Bottm", "Image_21"}) offerHelp(find<Widget>(box), *this, moneyHelp);

        auto& recharge = find<Button>("Button_Recharge");
        addEffect(recharge, Effect::rechargeGlow);
        recharge.onTap([] {
            openScreen("RechargePanel");
            closeMainPanel();
        });
    }

    void offerMysteriousShop() {
        const WayToGet way = mysteriousShopWay();
        auto& button = find<Button>("Button_28");
        const auto show = [&button, isOpen = way.isOffered] {
            button.setEnabled(isOpen() && g_get_openServer_time() <= lastMysteriousDay);
        };
        // Sets the button at once. The timer then repeats the check each second, as the shop can
        // open or close while the panel is up; from server day 8 on, the button is off.
        show();
        every(1, show);
        button.onTap(way.go);
    }

    void addTabs() {
        auto& row = find<ListView>("ScrollView_Button");
        for (int tab = 1; tab <= std::ssize(shops); ++tab) {
            Widget& holder = row.addItem();
            find<Label>("Label_15", &holder)
                .setText(SystemFunc::getString("shop.topbtn.word" + std::to_string(shops[tab - 1] - 1)));
            addTab(tab, find<Button>("Button_Top", &holder));
        }
    }

    void tapped(int tab) override {
        // A tap during the opening motion cancels the delayed first page, which would otherwise
        // replace the tab just chosen.
        stop(firstRequest);
        light(tab);
        show(tab);
        AudioFunc::playSound(SoundEffect::book);
    }

    void show(int tab) {
        showPage("CommonShopGoods1");
        // The exchange clears jumpItem, so just the first page shown jumps to it.
        openShopWithTag(page(), shops[tab - 1], std::exchange(jumpItem, 0));
    }

    void showMoney() {
        find<Label>("Label_Gold").setNumber(ownIngots());
        find<Label>("Label_Coupon").setNumber(HeroData::getProp(EntityProp::attr_coupon));
    }

    std::int64_t jumpItem = 0;
    int firstRequest = 0;
};

const ScreenOf<ShopPanel> registered{"ShopPanel"};

} // namespace
