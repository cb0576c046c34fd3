// The window of the city war, and its tab with the lord's rewards.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/tables.h"
#include "logic/guild/city_war.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"
#include "screens/city_war/lord_figure.h"
#include "screens/parts/item_cell.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

// The order has to match the buttons Button_Panel1 and up: tab 3 opens pages[2], the description.
// A new page needs a button with the next number.
constexpr const char* pages[] = {"LongChengHegemonyPanel", "LongChengRewardPanel", "LongChengDescPanel",
                                 "LongChengApplicatePanel"};
// Tab numbers count from 1, unlike the indices of pages.
constexpr int officialsTab = 1, rewardsTab = 2;

class GuildHegemonyPanel final : public TabScreen {
public:
    explicit GuildHegemonyPanel(const OpenArgs& open) : TabScreen(open) {
        darkCover();
        backdrop();
        keepMainInterfaceHidden();
        playWindowSounds();
        closeOnTap("Button_Close");
        for (int tab = 1; tab <= std::ssize(pages); ++tab)
            addTab(tab, find<Button>(format("Button_Panel%d", tab)));
        const std::int64_t asked = open.eventValue(2).num();
        // Without a wish from the opener, the officials come first if a guild holds the city,
        // otherwise the rewards. A number outside 1 to the count of pages opens no tab at all.
        if (asked == 0) tapped(holdingGuildId() ? officialsTab : rewardsTab);
        if (asked >= 1 && asked <= std::ssize(pages)) tapped(static_cast<int>(asked));
    }

    void onEvent(const Event& event) override {
        // The officials' tab sends this message after it has asked to enter the siege.
        if (event.is("ui_msg", "closeLongHegemonyPanel")) close();
    }

private:
    void tapped(int tab) override {
        light(tab);
        // Stores the new tab and compares it with the old one in one step. A second tap on the
        // open tab lights it again, but neither reloads the page nor plays the sound.
        if (std::exchange(current, tab) == tab) return;
        showPage(pages[tab - 1]);
        AudioFunc::playSound(SoundEffect::book);
    }

    // 0 matches no tab, so the first call of tapped() opens its page.
    int current = 0;
};

constexpr std::int64_t lordsRewards[] = {50226, 50227, 50228, 50229};
constexpr int firstLordsItem = 60099, firstLordsCount = 5;

class LongChengRewardPanel final : public Screen {
public:
    explicit LongChengRewardPanel(const OpenArgs& open) : Screen(open) {
        showLord(find<Widget>("Image_Cloth"), HeroData::getGender());
        // Pairs the items with slots from 1: 50226 goes to Image_Item1 and 50229 to Image_Item4.
        for (int k = 1; const std::int64_t item : lordsRewards)
            showReward(find<Widget>(format("Image_Item%d", k++)), item);
        if (NodePtr icon = CommonFunc::getItemIcon(firstLordsItem, firstLordsCount))
            placeIcon(find<Widget>("Image_21"), std::move(icon));
        find<Label>("Label_36")
            .setText(format("%sX%d", gdItems[firstLordsItem]["name"].text(), firstLordsCount));
        // With no guild name, the label keeps the text of the layout.
        if (const std::string guild = getWorldDataS(WorldProp::city_master_guild); !guild.empty())
            find<Label>("Label_GuildName").setText(guild);
    }

private:
    static void showReward(Widget& slot, std::int64_t item) {
        // If no icon comes back the slot stays without one, but a touch still shows the item's
        // tips.
        if (NodePtr icon = CommonFunc::getItemIcon(item, 1, true)) placeIcon(slot, std::move(icon));
        slot.onTouch([item](const Touch& touch) {
            // Reacts when the finger goes down, not on its release.
            if (touch.phase == TouchPhase::Began)
                CommonFunc::showItemTips(item, true, TipsType::TAG_Tips_LCZB_REWARD);
        });
    }

    void onOpened() override { requestAllianceCount(); }
};

const ScreenOf<GuildHegemonyPanel> hub{"GuildHegemonyPanel"};
const ScreenOf<LongChengRewardPanel> rewards{"LongChengRewardPanel"};

} // namespace
