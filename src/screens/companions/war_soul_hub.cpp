/*
 * Holds the training and aptitude pages of the war soul as two tabs of one window. The opening
 * values and the growth checks choose the first tab, and the same checks drive the red points.
 * Taps pass through tapped(), which can refuse a locked tab, while the constructor and onAnswer()
 * call show() directly.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "logic/notices/client_error.h"
#include "logic/role/growth_checks.h"
#include "screens/parts/follow.h"
#include "screens/tabs/tab_screen.h"

namespace {

// Counting starts at 1, so an asked value of 0 matches neither tab and firstTab() chooses.
enum Tab { Training = 1, Aptitude };

int firstTab(std::int64_t asked) {
    if (asked == Training || asked == Aptitude) return static_cast<int>(asked);
    // Aptitude comes first only when it alone has something to raise; if both checks or neither
    // hold, Training does.
    return !g_function_zhanhun_jihuo_shengji() && g_function_zhanhun_xilian_shengji() ? Aptitude : Training;
}

class ZhanhunMainPanel final : public TabScreen {
public:
    explicit ZhanhunMainPanel(const OpenArgs& open)
        : TabScreen(open), first(firstTab(open.eventValue(2).num())) {
        setPosition(windowPlace);
        openAsWindow();
        closeOnTap("Button_Close");
        addTab(Training, find<Button>("Button_left1"), "word_zhanhun_yeqian.png",
               "word_zhanhun_yeqian_sel.png");
        addTab(Aptitude, find<Button>("Button_left2"), "word_xilian_yeqian.png",
               "word_xilian_yeqian_sel.png");
        show(first);
        refreshRedPoint();
        follow(
            *this,
            [] { return std::pair(g_function_zhanhun_jihuo_shengji(), g_function_zhanhun_xilian_shengji()); },
            [this] { refreshRedPoint(); });
    }

    void onAnswer(int function, int) override {
        // Goes back to the tab the window opened with, not the one showing now.
        if (function == FuncProp::Hero_Select) show(first);
    }

private:
    // Only a tap on the button checks whether the aptitude is unlocked. A screen that asks for this tab
    // always gets it.
    void tapped(int tab) override {
        AudioFunc::playSound(SoundEffect::book);
        if (tab == Training || !refusesLocked("ws_aptitude")) return show(tab);
        // Moves only the highlight; no page is exchanged here.
        light(Training);
    }

    void show(int tab) {
        light(tab);
        showPage(tab == Training ? "ZhanhunTrainPanel" : "ZhanhunXLPanel");
        // Gives tag 10 to training and 20 to aptitude, if there is a page.
        if (page()) page()->setTag(10 * tab);
    }

    void refreshRedPoint() {
        showRedPoint(Training, g_function_zhanhun_jihuo_shengji());
        showRedPoint(Aptitude, g_function_zhanhun_xilian_shengji());
    }

    const int first;
};

const ScreenOf<ZhanhunMainPanel> registered{"ZhanhunMainPanel"};

} // namespace
