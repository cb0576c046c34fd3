/*
 * Describes the tabs of a window in a table and leaves the general tab handling to TabHub. The
 * overrides decide which tabs are listed, which one opens first, and what happens on a tap or on
 * leaving. The background picture belongs to the first tab, and messages that this screen both
 * sends and receives switch it.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"
#include "screens/tabs/tab_hub.h"

namespace {

// Numbering starts at 1 because 0 means no tab. The range check in firstTab() needs Role first and
// Zodiac last, and isListed() needs Skills right after Role.
enum Tab { Role = 1, Skills, InnerPower, Wings, Rebirth, GodGear, Fashion, Zodiac };

// One possible upgrade out of the three is enough.
bool wingsHaveMore() {
    return g_function_guangyi_jihuo() || g_function_guanyi_shengji() || g_function_guangyi_cuilian();
}

// The last entry of a tab row is a check without arguments. GodGear and Fashion have none.
const Hub character{
    .screen = "MainPanel",
    .tabs = {{Role, "RolePanel", "main_jue_se", "word_juese", "word_juese_main", g_is_PEquip_up},
             {Skills, "SkillPanel", "ji_neng", "word_jineng", "skill_title_word", g_function_jineng_shengji},
             {InnerPower, "InternalworkPanel", "main_nei_gong", "word_neigong", "word_Top_neigong",
              g_function_neigong_shengji},
             {Wings, "WingButtonPanel", "main_guang_yi", "word_guangyi", "word_guangyi_title", wingsHaveMore},
             {Rebirth, "RebornPanel", "main_zhuan_sheng", "word_zhuansheng", "word_title_reborn",
              g_function_zhuansheng_shengji},
             {GodGear, "GoldMainPanel", "main_shen_zhuang", "word_shenzhuang", "word_shenzhuang"},
             {Fashion, "FashionPanel", "word_fashion_tips", "word_yq_shizhuang", "word_fashion_tips"},
             {Zodiac, "ShiErShengxPanel", "Zodiac", "word_shiershengxiaozi", "word_shengxiao",
              g_function_shengxiaomedal_equip_fast}},
    .list = "ListView_Main",
    .closeButton = "Button_Close",
    .title = "Image_72",
    .functions = {FuncProp::wing_refine_request, FuncProp::role_reborn, FuncProp::exchange_xiuwei,
                  FuncProp::xiuwei_buy, FuncProp::neigong_upgrade, FuncProp::save_client_data,
                  FuncProp::player_upgrade_wings},
    .sources = {"HandleMessageUpdSkillExpNotify", "HandleMessageAddSkillNotify",
                "HandleMessageSkillBookRmvNotify", "MsgItemOperationNotify"}};

// A tab where the player can upgrade something right now. It opens first if no other tab was requested.
int tabWithAnUpgrade() {
    // The order is the priority: wings, then rebirth, then inner power. Wings need all three
    // conditions, and 0 means that nothing can be upgraded.
    if (gdGame::getFunctionIsOpen("main_guang_yi") &&
        HeroData::getProp(EntityProp::attr_guide_step) >= EntityProp::GuideStep_Guangyi &&
        HeroData::getProp(EntityProp::attr_client_data_jhsj) <= 0)
        return Wings;
    if (g_function_zhuansheng_shengji()) return Rebirth;
    return g_function_neigong_shengji() ? InnerPower : 0;
}

// The character window.
class MainPanel final : public TabHub {
public:
    explicit MainPanel(const OpenArgs& open) : TabHub(open, character) {
        // Called from this constructor because virtual calls made while TabHub is being
        // constructed wouldn't reach the overrides below.
        build();
        // The event that usually does this doesn't reach the screen before it is open.
        ground.setVisible(tab() && tab()->number == Role);
    }

    void onEvent(const Event& event) override {
        TabHub::onEvent(event);
        if (event.name == "ui_close" && event.value(1).text() == "MainPanel") close();
        if (event.is("ui_change", "RemoveRoleBkg")) ground.setVisible(false);
        if (event.is("ui_change", "AddRoleBkg")) ground.setVisible(true);
    }

private:
    bool isListed(const HubTab& tab) const override {
        // On a cross server only Role and Skills remain, whatever TabHub would list.
        return isOnCrossServer() ? tab.number <= Skills : TabHub::isListed(tab);
    }

    int firstTab(int asked) const override {
        // Reading the stored tab also resets it to 0, so it counts for one opening only, even if
        // the cross-server rule then overrides it.
        int first = std::exchange(sharedState->g_nShowMainIndex, 0);
        if (isOnCrossServer()) return Role;
        // A valid request beats the stored tab: asked 5 with 4 stored opens 5, while asked 0 with
        // 4 stored opens 4.
        if (asked >= Role && asked <= Zodiac) first = asked;
        if (first == 0) first = Role;
        // An upgrade may replace only the Role tab, and only while no guide is running, so that a
        // guide finds the tab it expects.
        if (first != Role || CommonFunc::getGuideNowState() != 0) return first;
        const int better = tabWithAnUpgrade();
        return better ? better : first;
    }

    void tabTapped(const HubTab& tapped) override {
        // Compares addresses, and relies on tab() still being the tab that was open before this
        // tap.
        const bool again = tab() == &tapped;
        if (again && tapped.number == Skills) return; // its settings stay open
        uiChange("CloseSkillPanelSet");
        // The message comes back through onEvent(), which shows or hides the background. A
        // repeated tap leaves it as it is.
        if (!again) uiChange(tapped.number == Role ? "AddRoleBkg" : "RemoveRoleBkg");
    }

    void leave() override {
        // Sent before closing, so that the skill settings don't remain open without their window.
        uiChange("CloseSkillPanelSet");
        close();
    }

    Image& ground = find<Image>("img_role_panel_bkg.jpg");
};

const ScreenOf<MainPanel> registered{character.screen};

} // namespace
