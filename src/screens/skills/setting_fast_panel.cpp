/*
 * Lets the player fill the shortcut bar by choosing a slot and then a skill or an item. The two
 * tabs show panels made by CppUI, and a choice reaches this screen as a "data_change" event, which
 * fills the selected slot. Filling and emptying both go through announce, which tells the core,
 * saves, and redraws the slots. The icons lie in a panel of their own over the slot buttons, so
 * they can be cleared and drawn afresh each time.
 */
#include "core/common_func.h"
#include "core/cpp_ui.h"
#include "core/layout_func.h"
#include "core/system_func.h"
#include "logic/client/user_data.h"
#include "logic/enums.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/screen.h"
#include "logic/skills/shortcut_slot.h"
#include "logic/skills/skill_records.h"
#include "logic/tables/static_data.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/middle.h"
#include "value/text.h"

#include <utility>

namespace {

// usualBagCells is the size of the bag grid when the game data gives none.
constexpr int pickingList = 2, usualBagCells = 125;

// Fills the shortcut bar from the core's skill list and bag grid. Here, several slots may have the same id.
class SettingFastPanel final : public Screen {
public:
    explicit SettingFastPanel(const OpenArgs& open) : Screen(open) {
        for (int slot = 1; slot <= ShortcutSlot::count; ++slot)
            button({slot}).onTap([this, slot] { empty({slot}); });
        drawSlots();
        for (Button* tab : {&skillTab, &bagTab}) tab->onTap([this, tab] { showTab(*tab); });
        showTab(skillTab);
        // The marker has to exist before the first select, which moves it to the chosen slot.
        if (NodePtr effect = CommonFunc::createEffectSprite(Effect::iconShine))
            marker = board.addChild(std::move(effect), 2);
        select(ShortcutSlot::firstToFill());
        follow(*this, HeroData::getSkills, [this] { afterTouch(content, [this] { listSkillsAgain(); }); });
    }

    void onEvent(const Event& event) override {
        if (event.name != "data_change") return;
        // Values 2 and 3 describe the choice. The same slot stays selected, so another choice
        // replaces this one.
        selected.fill(event.value(2).num(), event.value(3).num());
        announce();
    }

private:
    void onClosed() override { UserData::saveData(); }

    Button& button(ShortcutSlot slot) { return find<Button>(format("Button_ItemBg%d", slot.number)); }
    Label& number(ShortcutSlot slot) { return find<Label>(format("Label_ItemLabel%d", slot.number)); }

    void announce() {
        for (const int notice : ShortcutSlot::coreEvents) CommonFunc::dispatchEvent(notice);
        UserData::saveData();
        drawSlots();
    }

    // Tapping a slot both clears and selects it, ready for a new choice. The number is shown again
    // here because drawSlot hides it for a skill and leaves it alone for an empty slot.
    void empty(ShortcutSlot slot) {
        slot.clear();
        announce();
        select(slot);
        number(slot).setVisible(true);
    }

    void select(ShortcutSlot slot) {
        // The old slot loses its focus before the new one gains it, so selecting the same slot
        // again leaves it focused.
        button(selected).setFocused(false);
        selected = slot;
        button(slot).setFocused(true);
        if (marker) marker->setPosition(button(slot).position());
    }

    void drawSlots() {
        icons.removeChildren();
        for (int slot = 1; slot <= ShortcutSlot::count; ++slot) drawSlot({slot});
    }

    void drawSlot(ShortcutSlot slot) {
        const auto put = [&](NodePtr picture) {
            if (!picture) return;
            picture->setSize({76, 76});
            icons.addChild(std::move(picture)).setPosition(button(slot).position());
        };
        if (slot.kind() == ShortcutSlot::Skill) {
            put(std::make_unique<Image>(skillIcon(slot.id())));
            number(slot).setVisible(false);
        } else if (slot.kind() == ShortcutSlot::Item) {
            put(LayoutFunc::getItemIcon(slot.id(), 1));
        } else {
            return;
        }
        // Added after the icon, so it lies on top of it. Empty slots have returned by now and get
        // neither.
        put(SystemFunc::getSprite("main_ui.skill_bkg"));
    }

    void showTab(Button& tab) {
        // Stores the new tab and compares it with the old one in a single step. Tapping the open
        // tab changes nothing, and the first call always draws, as shownTab starts as null.
        if (std::exchange(shownTab, &tab) == &tab) return;
        for (Button* each : {&skillTab, &bagTab}) each->setFocused(each == &tab);
        content.removeChildren();
        if (&tab == &bagTab) return showBag();
        addContent(CppUI::createSkillPanel(pickingList));
    }

    void listSkillsAgain() {
        if (shownTab != &skillTab) return;
        // Looks the list up anew at each call, since rebuilding the content replaces it. It gives
        // null if the first child isn't a ScrollView.
        const auto list = [this] {
            return content.children().empty() ? nullptr
                                              : dynamic_cast<ScrollView*>(content.children()[0].get());
        };
        // The offset is read before the old list is removed and given to the new one, so the
        // player keeps their place when the skills change.
        const Point place = list() ? list()->offset() : Point{};
        content.removeChildren();
        addContent(CppUI::createSkillPanel(pickingList));
        if (list()) list()->scrollTo(place);
    }

    void showBag() {
        std::unique_ptr<Image> frame = SystemFunc::getSprite("ui_setting_value_border");
        frame->setNineSlice(true);
        frame->setSize({454, 390});
        // The frame goes in before the cells, so that it lies behind them.
        addContent(std::move(frame));
        const int cells = static_cast<int>(g_get_global_game_data("playerBagslotmax").num());
        addContent(CppUI::createBagCellPanel({5, 6, cells ? cells : usualBagCells, SortBagType::Setting_Bag,
                                              BagType::Bag_Type_Setting}),
                   0.95f);
    }

    void addContent(NodePtr node, float scale = 1) {
        // A panel that could not be made is left out.
        if (!node) return;
        node->setPosition(middleOf(content));
        node->setScale(scale);
        content.addChild(std::move(node));
    }

    // Starts at a real slot because the first select takes the focus from whatever is stored here.
    ShortcutSlot selected{1};
    NodeRef<> marker;
    Widget& board = find<Widget>("Image_LeftBoard");
    Panel& icons = find<Panel>("Panel_Icons");
    Panel& content = find<Panel>("Panel_Content");
    Button& skillTab = find<Button>("Button_Skill");
    Button& bagTab = find<Button>("Button_Bag");
    const Button* shownTab = nullptr;
};

const ScreenOf<SettingFastPanel> registered{"SettingFastPanel"};

} // namespace
