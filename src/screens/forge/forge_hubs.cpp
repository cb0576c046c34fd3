// The windows that hold the pages of this folder.
#include "core/audio_func.h"
#include "core/enums.h"
#include "logic/items/forge_scan.h"
#include "logic/items/item_marks.h"
#include "screens/forge/slot_page.h"
#include "screens/parts/news.h"
#include "screens/tabs/tab_hub.h"

namespace {

// In StrengthenButtonPanel these values serve both as tab numbers and as the page's argument, so
// they can't be renumbered for the tabs alone.
enum Whose { Companion = 0, Player = 1 }; // the values that StrengthenPanel expects

// The tab numbers must run from 1 without gaps, because firstTab checks an asked number only
// against the count of tabs.
const Hub forge{.screen = "ForgeButtonPanel",
                .tabs = {{.number = 1,
                          .page = "StrengthenPanel",
                          .functionKey = "equip_enhanse",
                          .word = "word_qianghua",
                          .hasRedPoint = g_function_qianghua_shengji,
                          .arguments = {Player}},
                         {2, "CombinationPanel1", "equip_upgrade", "word_hecheng", "", g_function_hecheng},
                         {3, "zhuzaopanel", "equip_zhuzao", "word_zhuzao", "", g_function_zhuzao},
                         {4, "zhuhunpanel", "equip_shengxin", "word_zhuhun", "", g_function_zhuhun_shengji},
                         {5, "chuanchengpanel", "equip_chuancheng", "word_chuancheng"},
                         {6, "ZhuangBeiFuLingPanel", "equip_fuling", "word_fuling"},
                         {7, "ZhuangBeiZYpanel", "equip_transfer", "word_zhuanyi"},
                         {8, "GemstonePanel", "equip_baoshi", "word_baoshi", "", g_is_stone_up}},
                .functions = {FuncProp::hunshi_lvlup, FuncProp::hunshi_exp_buy, FuncProp::equip_enhance,
                              FuncProp::equip_zhuhun},
                .sources = {itemKindChanged, "MsgItemOperationNotify"},
                .scan = g_refresh_ForgeButton_Redpoint_all};

class ForgeButtonPanel final : public TabHub {
public:
    // build is called here, where virtual calls already reach the overrides below. From the
    // constructor of TabHub they wouldn't.
    explicit ForgeButtonPanel(const OpenArgs& open) : TabHub(open, forge) { build(); }

private:
    int firstTab(int asked) const override {
        // With eight tabs, 8 opens the last one, while 0 or 9 falls back to the first.
        return asked >= 1 && asked <= std::ssize(forge.tabs) ? asked : 1;
    }
    void tabTapped(const HubTab&) override { refreshRedPoints(); }
    // The marks are cleared on opening and again on closing, so none are carried into the window
    // or out of it.
    void onOpened() override { clearSlotMarks(); }
    void onClosed() override { clearSlotMarks(); }
};

// The composition master's window. Composition::goToMaster chooses the tab on which it opens.
class HeChengDaShiPanel final : public TabScreen {
public:
    explicit HeChengDaShiPanel(const OpenArgs& open) : TabScreen(open) {
        backdrop();
        closeOnTap("Button_close");
        // The layout needs one button for each page, here Button_Field1 to Button_Field5.
        for (int tab = 1; tab <= std::ssize(pages); ++tab)
            addTab(tab, find<Button>("Button_Field" + std::to_string(tab)));
        // The shared field holds the wanted tab, and 0 or less means the first. A number above 5
        // passes the maximum but fails the next check, so the window opens with no tab chosen.
        const int first = std::max(sharedState->g_dTeleportToNpcData, 1);
        if (first <= std::ssize(pages)) tapped(first);
    }

private:
    // In the order of Composition::Tab.
    static constexpr const char* pages[] = {"CombinationPanel", "HeChengGoodsPanel", "HolyEquipmentPanel",
                                            "HeChengPassEquipPanel", "HeChengBiyuEquipPanel"};

    void tapped(int tab) override {
        light(tab);
        // Tabs count from 1 and the array from 0: tab 3 shows HolyEquipmentPanel.
        showPage(pages[tab - 1]);
    }
    // Without this reset, the next opening would start on the tab that was asked for this time.
    void onClosed() override { sharedState->g_dTeleportToNpcData = 0; }
};

// The only window in which the companion's slots can be strengthened.
class StrengthenButtonPanel final : public TabScreen {
public:
    explicit StrengthenButtonPanel(const OpenArgs& open) : TabScreen(open) {
        addTab(Player, find<Button>("Button_role"), "word_jszb.png", "word_jszb_sel.png");
        addTab(Companion, find<Button>("Button_hero"), "word_yxzb.png", "word_yxzb_sel.png");
        tapped(Player);
    }

private:
    void tapped(int whose) override {
        constexpr Point withoutTabColumn{-50, 0};
        light(whose);
        // The page is the one the forge uses for its first tab, moved 50 to the left here.
        showPage("StrengthenPanel", {whose}, withoutTabColumn);
        AudioFunc::playSound(SoundEffect::uichange);
    }
};

// The hub description is defined above in the same source, so it is initialised before its screen
// name is read.
const ScreenOf<ForgeButtonPanel> forgeWindow{forge.screen};
const ScreenOf<HeChengDaShiPanel> master{"HeChengDaShiPanel"};
const ScreenOf<StrengthenButtonPanel> strengthening{"StrengthenButtonPanel"};

} // namespace
