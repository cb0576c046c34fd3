// The honour window. Its first tab has three inner tabs: achievements, their seal and the cape.
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "logic/notices/client_error.h"
#include "logic/role/achievements.h"
#include "logic/role/growth_checks.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

using namespace FuncProp;

bool isSealAnswer(const Event& event) { return event.is("msg_finish", "MsgAchieveMedalUpgradeResponse"); }

class MingyurPanel final : public TabScreen {
public:
    explicit MingyurPanel(const OpenArgs& open) : TabScreen(open) {
        openAsWindow();
        closeOnTap("Button_close");
        addTab(Achievements, find<Button>("Button_achieve"), "data-a/ui/unplist/word_chengjiu.png",
               "data-a/ui/unplist/word_chengjiu_sel.png");
        addTab(Prestige, find<Button>("Button_fame"));
        find<Button>("Button_fame").setEnabled(gdGame::getFunctionIsOpen("mingjiu_wei_ming"));
        // Takes the first page through the same path as a tap. A numeric value of 3 or more opens
        // the prestige tab. A smaller one, or something that isn't a number, opens the
        // achievements.
        tapped(open.eventValue(2).isNumber() && open.eventValue(2).num() >= 3 ? Prestige : Achievements);
    }

    void onEvent(const Event& event) override {
        if (isSealAnswer(event)) refreshRedPoint();
    }

    void onAnswer(int function, int) override {
        if (function == achieve_reward || function == open_achivement) refreshRedPoint();
    }

private:
    enum Tab { Achievements = 1, Prestige };

    void tapped(int tab) override {
        // Tapping the open tab does nothing. The call from the constructor gets through because
        // shownTab starts at 0 and the tabs at 1.
        if (std::exchange(shownTab, tab) == tab) return;
        light(tab);
        showPage(tab == Achievements ? "MingyurmainPanel" : "MingyurFamePanel");
    }

    void refreshRedPoint() {
        const SealStar seal = SealStar::held();
        // isLast is tested before next, so the price of a further star is looked up only if there
        // is one.
        showRedPoint(Achievements,
                     isAnyAchievementClaimable() || (!seal.isLast() && seal.next().isAffordable()));
    }

    int shownTab = 0;
};

// Serves as tab number, as the value compared with the opening event and, less 1, as index into
// pageTabs.
enum Page { Rewards = 1, Seal, Cape };

// The word is a stem that gets "_sel.png" or ".png" added, while title is a complete file name.
// The image is searched for inside the tab's own button, so two tabs can use the same widget name.
struct PageTab {
    Page number;
    const char *page, *image, *word, *title;
    bool (*hasRedPoint)();
};
// Must stay in the order of Page, because show finds a row by number - 1.
constexpr PageTab pageTabs[] = {
    {Rewards, "MingyurRoleachievePanel", "Image_20", "word_chengjiu", "word_mingyur.png",
     g_function_chengjiu},
    {Seal, "MingyurMedalachievePanel", "Image_21", "word_guanying", "word_top_guanyin.png",
     g_function_xunzhang_jihuo_shengji},
    {Cape, "CapePanel", "Image_21", "word_pifeng", "word_pifeng_sel.png", g_function_Cape_jihuo_shengji}};

class MingyurmainPanel final : public TabScreen {
public:
    explicit MingyurmainPanel(const OpenArgs& open) : TabScreen(open) {
        for (const PageTab& tab : pageTabs) addTab(tab.number, button(tab.number));
        // Reads the event's record in the store, because this page is rebuilt when the player comes back from
        // the prestige tab.
        const Value asked = dataOfEvent("ui_open", 3);
        // 2 opens the seal and 3 the cape. Any other value, or none, falls back to the rewards.
        show(asked == int{Seal} ? Seal : asked == int{Cape} ? Cape : Rewards);
        button(Seal).setEnabled(gdGame::getFunctionIsOpen("guanzhi"));
        refreshRedPoints();
        // The red points also depend on things that the handlers below don't report, so they are
        // checked again every second.
        every(1, [this] { refreshRedPoints(); });
    }

    void onEvent(const Event& event) override {
        if (isSealAnswer(event)) refreshRedPoints();
    }

    void onAnswer(int function, int) override {
        for (const int matters : {achieve_reward, open_achivement, QuickBuyAchievement, treasure_upgrade})
            if (function == matters) refreshRedPoints();
    }

private:
    Button& button(int number) { return find<Button>(format("Button_right%d", number)); }

    // Only a tap checks the seal. A screen that opens the cape directly always gets it.
    void tapped(int number) override {
        // Returns before show, so a refused tap leaves the current page and its lit button
        // untouched and plays no sound.
        if (number == Cape && !SealStar::held().isFull())
            return g_client_errorcode_notify_with_str("官印达到大元帅满星可开启！");
        // Tapping the open tab still plays the sound but doesn't load the page again.
        if (number != shownTab) show(number);
        AudioFunc::playSound(SoundEffect::book);
    }

    // Also called directly by the constructor, without the seal check or the sound. All three
    // words are set each time, so the tab left behind loses its selected picture:
    // word_pifeng_sel.png goes back to word_pifeng.png.
    void show(int number) {
        shownTab = number;
        light(number);
        for (const PageTab& tab : pageTabs)
            find<Image>(tab.image, &button(tab.number))
                .setPicture(format(tab.number == number ? "%s_sel.png" : "%s.png", tab.word));
        find<Image>("Image_title").setPicture(pageTabs[number - 1].title);
        showPage(pageTabs[number - 1].page);
    }

    void refreshRedPoints() {
        for (const PageTab& tab : pageTabs) showRedPoint(tab.number, tab.hasRedPoint());
    }

    int shownTab = 0;
};

// MingyurPanel asks showPage for the first tab by the name registered below, so the two strings
// must stay equal.
const ScreenOf<MingyurPanel> window{"MingyurPanel"};
const ScreenOf<MingyurmainPanel> firstTab{"MingyurmainPanel"};

} // namespace
