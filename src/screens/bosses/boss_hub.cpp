#include "screens/tabs/tab_screen.h"

#include <algorithm>

namespace {

// In the order of BossInnerPanel's kinds, which start at 1.
constexpr const char* kindButtons[] = {"Button_Refresh",      "Button_Personal",  "Button_Field",
                                       "Button_Secret",       "Button_Elite",     "Button_Lingxiao",
                                       "Button_weizhiandian", "Button_lingxiaota"};

// The kinds of boss as tabs, beside the list of the chosen kind. Opened with the kind and the
// row to select first.
class BossPanel final : public TabScreen {
public:
    explicit BossPanel(const OpenArgs& open)
        : TabScreen(open), startKind(std::max<std::int64_t>(1, open.event.value(2).num())),
          startRow(std::max<std::int64_t>(1, open.event.value(3).num())) {
        openAsWindow();
        closeOnTap("Button_Close");
        chosenTabIsUnfocused = true;
        for (int kind = 1; kind <= std::ssize(kindButtons); ++kind)
            if (Widget* button = buttonOf(kind)) addTab(kind, *button);
        if (startKind <= std::ssize(kindButtons) && buttonOf(startKind)) tapped(startKind);
    }

private:
    Widget* buttonOf(int kind) const { return dynamic_cast<Widget*>(layout().seek(kindButtons[kind - 1])); }

    void tapped(int kind) override {
        if (std::exchange(chosen, kind) == kind) return;
        light(kind);
        mark.setVisible(true);
        mark.setY(buttonOf(kind)->position().y);
        showPage("BossInnerPanel", {kind, kind == startKind ? startRow : 1});
    }

    const std::int64_t startKind, startRow;
    Widget& mark = find<Widget>("Label_Chosen");
    int chosen = 0;
};

const ScreenOf<BossPanel> registered{"BossPanel"};

} // namespace
