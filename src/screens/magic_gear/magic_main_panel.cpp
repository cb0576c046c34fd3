/*
 * Shows a row of tab buttons for the gear functions that are open and swaps pages as they are
 * tapped. A tab with a page name goes through showPage; the one without gets a layer made by the
 * core, held in corePage. The two kinds replace each other, so tapped clears one before it shows
 * the other.
 */
#include "core/cpp_ui.h"
#include "core/gd_game.h"
#include "logic/enums.h"
#include "logic/runtime/screen.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

struct GearTab {
    const char *function, *page; // no page: the core draws it
};

constexpr GearTab gearTabs[] = {{"xue_yu", "BloodTalismanPanel"}, {"chi_bang", "WingPanel"},
                                {"huan_wu", "MagicWeaponPanel"},  {"shi_zhuang", nullptr},
                                {"hun_jie", "MarryPanel"},        {"fa_bao", "FaBaoPanel"}};

class MagicMainPanel final : public TabScreen {
public:
    explicit MagicMainPanel(const OpenArgs& open) : TabScreen(open) {
        const bool isAsked = open.eventValue(1).isText("MainPanel") &&
                             open.eventValue(2).num() == TAGPanel::TAG_MagicWeapon_Panel;
        std::vector<Point> slots;
        std::size_t used = 0;
        for (int number = 1; number <= std::ssize(gearTabs); ++number) {
            auto& button = find<Button>(format("Button_Top%d", number));
            slots.push_back(button.position());
            const bool isOpen = gdGame::getFunctionIsOpen(gearTabs[number - 1].function);
            button.setEnabled(isOpen);
            if (!isOpen) continue;
            // Open tabs move up into the first free positions: if tab 2 is closed, button 3 takes
            // the place of button 2.
            button.setPosition(slots[used++]);
            addTab(number, button);
            // Without a request for a particular tab, the first open one is chosen.
            if (isAsked ? number == open.eventValue(3).num() : used == 1) tapped(number);
        }
    }

private:
    void tapped(int number) override {
        // A second tap on the current tab doesn't rebuild its page.
        if (std::exchange(chosen, number) == number) return;
        light(number);
        if (corePage) corePage->remove();
        if (const char* file = gearTabs[number - 1].page) return showPage(file);
        if (page()) page()->close();
        if (NodePtr made = CppUI::createMagiChange()) corePage = addChild(std::move(made));
    }

    NodeRef<> corePage;
    int chosen = 0;
};

const ScreenOf<MagicMainPanel> registered{"MagicMainPanel"};

} // namespace
