/*
 * Shows the local player's figure, identity and treasures, and opens a menu beside them if the
 * first open argument asks for one. The name, guild, level and rebirths are followed and redrawn
 * when they change, while the buttons are set up once. Two interface messages switch the figure's
 * layout off and on, so that other screens can take its place.
 */
#include "core/cpp_ui.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/layout_func.h"
#include "logic/guild/guild_data.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "screens/bag/item_use.h"
#include "screens/figures/paper_doll.h"
#include "screens/figures/treasure_slots.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "value/text.h"

namespace {

// These are the values of the first open argument. Any other number opens no menu.
enum RightMenuTab { Attribute = 1, Bag, Skill };

// The set bonuses. Each has its own button.
struct Bonus {
    const char *button, *popup;
    // If set, the popup receives the player's job and false; otherwise it receives no arguments.
    bool asksForJob = false;
};
constexpr Bonus bonuses[] = {{"Button_Qianghua", "ShowStrengthenSuiteInfoPanel", true},
                             {"Button_Zhuangbei", "ShowEquipSuiteInfoPanel", true},
                             {"Button_Hunshi", "CharacterFivePanel"},
                             {"Button_Shenzhuang", "ShowSoulStoneSuiteInfoPanel", true},
                             {"Button_47", "GemStoneSuitAttribute"}};

// Describes to the paper doll how to draw the local player. The strength of a slot is read by
// adding the slot number to the weapon's property, so the strength properties must be consecutive
// and in slot order.
Wearer player() {
    return {.model = modelOfPlayer,
            .strength = [](const Item&,
                           int slot) { return HeroData::getProp(EntityProp::attr_enhance_lv_weapon + slot); },
            .showsInfusions = true,
            .tell = showTipOfOwn,
            .takesOff = true};
}

// The player's role with its worn equipment. The character window shows it beside the attributes. The bag
// shows it alone, and handles the use of items itself.
class CharacterPanel final : public Screen {
public:
    explicit CharacterPanel(const OpenArgs& open) : Screen(open) {
        // AddRolePanelMSG has to arrive even after RemoveRolePanelMSG has disabled the layout, or
        // the figure would stay off.
        alwaysReceiveEvents();
        showTreasures(layout(), true);
        showIdentity();
        follow(
            *this,
            [] {
                return std::tuple(GameData::getRoleName(), GuildData::getMyGuildName(), HeroData::getLevel(),
                                  roleRebirths());
            },
            [this] { showIdentity(); });
        setUpButtons();
        showRightMenu(open.value(1).num());
        // A second argument other than 0 leaves item use to whoever opened this screen, so that
        // one use isn't handled twice.
        if (open.value(2).num() == 0) onItemUse([this](std::int64_t iid) { useItem(user, iid); });
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_change", "RemoveRolePanelMSG")) layout().setEnabled(false);
        if (event.is("ui_change", "AddRolePanelMSG")) layout().setEnabled(true);
    }

private:
    void showIdentity() {
        find<Label>("Label_Name_0").setText(GameData::getRoleName());
        auto& guild = find<Label>("Label_Name");
        const std::string name = GuildData::getMyGuildName();
        guild.setText("<" + name + ">");
        // Both tests must pass, because the name can be "0". The brackets are already in the text,
        // so the label has to be hidden rather than left empty.
        guild.setVisible(GuildData::hasGuild() && name != "0");
        const std::int64_t reborn = roleRebirths();
        // Without rebirths the label is emptied, which also clears any earlier text.
        find<Label>("Label_Reborn").setText(reborn > 0 ? format("%d转", reborn) : "");
        find<Label>("Label_Level")
            .setText(std::to_string(HeroData::getLevel()) + getLayoutString("common", "level"));
        find<Label>("Label_Level_0").setText(jobName(HeroData::getJob()));
    }

    void setUpButtons() {
        // The lambda keeps a reference to the table entry. That is sound because the table is
        // static and outlives the screen.
        for (const Bonus& bonus : bonuses)
            find<Button>(bonus.button).onTap([this, &bonus] {
                show(bonus.popup,
                     bonus.asksForJob ? std::vector<Value>{HeroData::getJob(), false} : std::vector<Value>{});
            });
        find<Button>("Button_designation").onTap([this] { show("DressUpPanel"); });
        auto& advice = find<Button>("Button_GetStrong");
        addEffect(advice, Effect::roleSparks);
        advice.onTap([] {
            openScreen("SmallAssistant");
            closeScreen("MainPanel");
        });
        auto& legend = find<Button>("Button_50");
        legend.onTap([] {
            closeScreen("MainPanel");
            closeScreen("BagMainPanel");
            openScreen("PassingEquipPanel");
        });
        // The dot sits at the button's left edge, as high as the button is tall. Its visibility is
        // decided here once, and it isn't updated later by this screen.
        auto point = LayoutFunc::getSprite("common", "red_point");
        point->setPosition({0, legend.size().h});
        point->setVisible(g_is_PEquip_up());
        // The button takes ownership, so the dot must be fully set up before this line.
        legend.addChild(std::move(point));
    }

    void show(const char* popup, std::vector<Value> arguments = {}) {
        addPopup(*this, popup, std::move(arguments));
    }

    // The tests exclude each other, so one menu at most is added.
    void showRightMenu(std::int64_t tab) {
        if (tab == Attribute) addScene(*this, "AttributePanel", {true});
        // The skill panel is created only for its own tab. If none comes back, nothing is added.
        if (NodePtr skills = tab == Skill ? CppUI::createSkillPanel(1) : nullptr)
            addChild(std::move(skills)).setPosition({745, 275});
        // The figure is switched off only if the bag page was really added; otherwise it stays
        // visible.
        if (tab == Bag &&
            addScene(*this, "BagPanel", {5, 5, 50, SortBagType::Self_Bag, BagType::Bag_Type_Role, 0, 1}))
            layout().setEnabled(false); // the bag brings a figure of its own
    }

    // This and the doll are built before the constructor body, so the doll is in place when the
    // treasures are added.
    ItemUser user{*this, ItemUser::Character};
    PaperDoll doll{layout(), find<Widget>("main_box_background1_0"), player()};
};

const ScreenOf<CharacterPanel> registered{"CharacterPanel"};

} // namespace
