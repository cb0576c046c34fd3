/*
 * Shows another player in a window with two tabs, whose content is rebuilt in one page node, while
 * the attributes stay beside it. The role tab loads a layout, fills in the identity, halos and
 * ring, and builds a paper doll on it. Switching tabs discards the doll and the page's widgets
 * first. Small tips with the bonuses of the halos and the ring open from buttons on the role tab.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "logic/people/wedding_ring.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "screens/figures/paper_doll.h"
#include "screens/parts/effect.h"
#include "screens/parts/tip.h"
#include "screens/role/wraithstone_panel.h"
#include "screens/tabs/tab_screen.h"

#include <optional>

namespace {

using namespace ItemPosition;

constexpr int halos = 5, magicBall = -16;
constexpr int RebirthBonus = 3; // a kind of ForgingAdditionTip

// Adds three more positions to the usual slots of a role, so that the doll covers them here too.
std::vector<EquipSlot> allSlots() {
    std::vector<EquipSlot> slots = roleSlots();
    slots.push_back({"Stone", ItemPosition_Equip_Stone});
    slots.push_back({"Medal", ItemPosition_Equip_Medal});
    slots.push_back({"MagicBall", magicBall});
    return slots;
}

// For worn wings, the core returns a look whose upper half is the level of the wings. Above level 10, this
// screen draws no wings.
std::string modelOf(int layer) {
    // The shift drops the lower 16 bits: a look of 196613 gives wings of level 3.
    const std::int64_t look = CommonFunc::getDressId(layer, false), wings = look >> 16;
    if (layer == HeroModelType::Type_Shield) return "";
    if (layer == HeroModelType::Type_Wing) return wings <= 10 ? gdWingUpgrade[wings][1]["model"].text() : "";
    // A negative look has no model of its own, so the picture comes from an item row chosen by
    // gender.
    if (look < 0) return gdItems[69999 + GameData::getRoleGender(false)]["anim"].text();
    return modelOfHero(layer, look, 0);
}

// Gives one number per halo, with 0 for a halo without a level, so each number keeps its place in
// the tip. The core counts halos from 0 and the table from 1, hence the halo - 1.
std::vector<Value> haloBonuses() {
    std::vector<Value> bonuses;
    for (int halo = 1; halo <= halos; ++halo) {
        const int level = GameData::getOtherGuildGuangHuanlvl(halo - 1);
        bonuses.push_back(level > 0 ? gdGuildGuanghuan[halo][level]["attr"][1]["avalue"].num() : 0);
    }
    return bonuses;
}

std::vector<Value> ringBonuses(int level) {
    const auto [least, most] = ringAttack(level);
    return {least, most};
}

// The bonuses of the halos or of the ring, with one number per line. A touch closes the tip.
class BonusTip final : public Tip {
public:
    // Values count from 1, and value 1 goes to "Label_Num1". The layout needs a label for every
    // number passed.
    explicit BonusTip(const OpenArgs& open) : Tip(open) {
        for (std::size_t i = 1; i <= open.values.size(); ++i)
            find<Label>("Label_Num" + std::to_string(i)).setText(open.value(i).text());
    }
};

// Another player's character: the equipment or the soul stones, beside the attributes.
class TargetRolePanel final : public TabScreen {
public:
    explicit TargetRolePanel(const OpenArgs& open) : TabScreen(open) {
        setPosition(windowPlace);
        openAsWindow([] {}); // only its button closes it
        closeOnTap("Button_Close");
        for (const Tab& tab : tabs) {
            auto& button = find<Button>(tab.button);
            // The leading :: reaches the global table; inside the class, plain layout would find
            // the inherited method.
            button.setTitle(::layout[tab.caption].text());
            addTab(tab.number, button);
        }
        // Fills the page at once, as if the tab had been tapped.
        tapped(Role);
        addScene(*this, "AttributePanel", {false});
    }

private:
    enum { Role = 1, Stones };
    struct Tab {
        int number;
        const char *button, *caption;
    };
    static constexpr Tab tabs[] = {{Role, "Button_Role", "ui.rolename"},
                                   {Stones, "Button_Stones", "ui.jewelname"}};

    void tapped(int number) override {
        // A second tap on the open tab does nothing, so its page isn't rebuilt.
        if (number == chosen) return;
        chosen = number;
        light(number);
        for (const Tab& tab : tabs)
            find<Button>(tab.button).setTitleColour(*g_get_color(tab.number == number ? "y" : "l"));
        // The doll goes first because it was built on widgets of the page, which the next line
        // removes.
        doll.reset();
        page.removeChildren();
        if (number == Role) return showRole();
        addScene(page, "WraithstonePanel", {WraithstonePanel::ofViewedPlayer});
    }

    // Loads a layout into the page, which then owns it. If loading fails, an empty panel takes its
    // place, so the returned reference is still valid.
    Widget& show(const char* layout) {
        std::unique_ptr<Widget> widgets = loadWidget(layout);
        return static_cast<Widget&>(page.addChild(widgets ? std::move(widgets) : std::make_unique<Panel>()));
    }

    // Searches the page only. AttributePanel, also inside this window, has a "Label_Job" of its
    // own that must not be found instead.
    template <class T> T& part(const std::string& name) { return find<T>(name, &page); }

    void showRole() {
        Widget& role = show("CharacterPanel");
        // The layout holds parts for both uses: the ones for the player's own role go off and the
        // ones for a viewed player come on.
        part<Widget>("Panel_Own").setEnabled(false);
        part<Widget>("Panel_Viewed").setEnabled(true);
        part<Button>("Button_Addition").onTap([this] {
            addPopup(*this, "ForgingAdditionTip", {RebirthBonus, false});
        });
        showIdentity();
        showHalos();
        showRing();
        auto& stand = part<Widget>("main_box_background1_0");
        // The order gives the layers: the back effect, then the doll, then the front effect.
        addEffect(stand, Effect::figureBack);
        doll.emplace(role, stand, Wearer{.items = gdOtherUserItem, .slots = allSlots(), .model = modelOf});
        addEffect(stand, Effect::figureFront);
    }

    void showIdentity() {
        part<Label>("Label_Name").setText(GameData::getRoleName(false));
        const TextRun reborn = g_get_reborn_str_and_color(GameData::getOtherRoleReborn());
        auto& rebirth = part<Label>("Label_Reborn");
        rebirth.setText(reborn.text);
        // Without a colour of its own, the text takes the default one.
        rebirth.setColour(reborn.colour.value_or(Colour{}));
        auto& level = part<Label>("Label_Level");
        level.setText(std::to_string(GameData::getOtherRoleLevel()) + getLayoutString("common", "level"));
        // The level follows directly after the rebirth text, so that text must be set first for
        // its width to be right.
        level.setX(rebirth.position().x + rebirth.size().w);
        const int job = GameData::getOtherRoleJob();
        auto& calling = part<Label>("Label_Job");
        calling.setText(jobName(job));
        calling.setColour(*g_get_color(job == 1 ? "o" : job == 2 ? "b" : "g"));
    }

    void showHalos() {
        auto& button = part<Button>("Button_GuangHuan");
        bool any = false;
        // One halo with a level is enough to enable the button.
        for (int halo = 0; halo < halos; ++halo) any = any || GameData::getOtherGuildGuangHuanlvl(halo) > 0;
        button.setEnabled(any);
        // The bonuses are worked out at the tap, not when the page is built.
        button.onTap([this] { addPopup(*this, "TargetGuangHuanTip", haloBonuses()); });
    }

    void showRing() {
        // If no ring level is known, level 1 is assumed and the button works; a level of 0
        // disables it. The tap uses the level read here.
        const int level = GameData::getOtherRinglvl().value_or(1);
        auto& button = part<Button>("Button_Ring");
        button.setEnabled(level > 0);
        part<Image>("Image_Ring").setPicture(getImagePath(gdRingUpgrade[level]["icon"].text()));
        button.onTap([this, level] { addPopup(*this, "TargetRingAttrTip", ringBonuses(level)); });
    }

    // A node of its own, so that clearing it on a tab change leaves the attributes and the tab
    // buttons alone.
    Node& page = add<Node>();
    // Empty while the stones tab is open.
    std::optional<PaperDoll> doll;
    // Starts at 0, which is no tab, so the first call of tapped() isn't taken for a repeat.
    int chosen = 0; // tab
};

const ScreenOf<TargetRolePanel> registered{"TargetRolePanel"};
// One class serves both names: the halo tip receives five numbers and the ring tip two.
const ScreenOf<BonusTip> haloTip{"TargetGuangHuanTip"}, ringTip{"TargetRingAttrTip"};

} // namespace
