/*
 * Shows the settings window and switches between its three pages. Tab numbers start at 1, and the
 * number minus 1 indexes the table that holds both the picture names of the buttons and the panel
 * to show. The constructor adds the tabs and opens the requested one. Later taps arrive in tapped,
 * which can turn one down with a notice before turnTo lights the tab and shows its page.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

enum { Base = 1, Auxiliary, Optimisation };

constexpr struct {
    const char *word, *page;
} pages[] = {
    {"jichu", "SettingBasePanel"}, {"fuzhu", "SettingProtectPanel"}, {"youhua", "SettingShieldPanel"}};

class SettingMainPanel final : public TabScreen {
public:
    explicit SettingMainPanel(const OpenArgs& open) : TabScreen(open) {
        openAsWindow();
        closeOnTap("Button_close");
        for (int tab = Base; tab <= Optimisation; ++tab)
            addTab(tab, find<Button>(format("Button_left%d", tab)),
                   format("set_%s_word_sel.png", pages[tab - 1].word),
                   format("set_%s_word.png", pages[tab - 1].word));
        const std::int64_t asked = open.eventValue(3).num();
        // A request outside 1 to 3 falls back to the first tab, because turnTo indexes the table
        // without a check.
        turnTo(asked >= Base && asked <= Optimisation ? static_cast<int>(asked) : Base);
    }

private:
    void tapped(int tab) override {
        if (tab == Optimisation && HeroData::getProp(EntityProp::attr_event_in) == EID::txdy)
            return g_client_errorcode_notify("errer_Txdy_Setting");
        turnTo(tab);
    }

    void turnTo(int tab) {
        light(tab);
        showPage(pages[tab - 1].page);
        if (page()) AudioFunc::playSound(SoundEffect::book);
    }
};

const ScreenOf<SettingMainPanel> registered{"SettingMainPanel"};

} // namespace
