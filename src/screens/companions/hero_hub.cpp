/*
 * Declares the companion hub: five tabs, three of them with a check for whether the companion can
 * advance there now. The checks compare the companion's record and the player's holdings with rows
 * of the data tables. HeroMainPanel gives the tab list to TabHub, filters out tabs whose function
 * is not open yet, and chooses the tab that opens first. A tap on a tab refreshes the red points.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "core/tables.h"
#include "logic/companions/war_soul.h"
#include "logic/role/hero_data.h"
#include "screens/parts/own_role.h"
#include "screens/tabs/tab_hub.h"

#include <algorithm>

namespace {

using namespace EntityProp;

enum Tab { Equipment = 1, Meridians, Wings, Rebirth, Talents };

bool canRaiseSoul() {
    constexpr int opensAt = 85;
    const std::int64_t level = companion()->exdata[attr_soul_level];
    return companion() && HeroData::getLevel() >= opensAt && level < gdSoulPower["maxLv"].num() &&
           HeroData::getProp(attr_soul_power_cnt) > gdSoulPower[level + 1]["needSoulCnt"].num();
}

// The row of the current level holds the price of the step to the next one. The step needs a row
// for level + 1 in the table of the job, and a price of 0 in either field counts as no step.
bool canRaiseMeridians() {
    const std::int64_t level = companion()->exdata[attr_jingmai_level];
    const Value step = gdMeridianLv[level], next = gdMeridianData[companion()->job][level + 1];
    const std::int64_t money = step["needmoney"].num(), qi = step["needpower"].num();
    return next && money > 0 && qi > 0 && ownCoins() >= money && HeroData::getProp(attr_zhenqi) >= qi;
}

// The row is chosen by the rebirths already made, so it holds the requirements of the next one.
bool canBeReborn() {
    const UserHeroPtr hero = companion();
    const std::int64_t rebirths = hero->exdata[attr_reborn];
    const Value step = gdHeroRebornData[hero->job][rebirths];
    return step && rebirths < gdHeroRebornData["maxReborn"].num() &&
           hero->exdata[attr_xiuwei_value] >= step["reqxw"].num() && hero->lvl >= step["reqlvl"].num();
}

const Hub heroHub{
    .screen = "HeroMainPanel",
    .tabs = {{Equipment, "YingxiongPanel", "", "word_yingxiong", "", canRaiseSoul},
             {Meridians, "JingmaiPanel", "", "word_jingmai", "", canRaiseMeridians},
             {Wings, "GuangyiPanel", "hero_guang_yi", "word_guangyi"},
             {Rebirth, "ZhuanshengPanel", "hero_zhuan_sheng", "word_zhuansheng", "", canBeReborn},
             {Talents, "TianfuPanel", "hero_tian_fu", "word_tianfu"}},
    .list = "ListView_PanelList",
    .closeButton = "Button_Close",
    .functions = {FuncProp::jingmai_upgrade_onekey, FuncProp::exchange_zhenqi, FuncProp::hero_reborn,
                  FuncProp::hero_exchange_xiuwei, FuncProp::soul_upgrade},
    .isSilent = true};

class HeroMainPanel final : public TabHub {
public:
    explicit HeroMainPanel(const OpenArgs& open) : TabHub(open, heroHub) {
        closeOnTap("Button_Close");
        build();
    }

private:
    bool isListed(const HubTab& tab) const override {
        return !*tab.functionKey || gdGame::getHeroFunctionIsOpen(tab.functionKey);
    }

    // Openers ask for a position among the listed tabs.
    int firstTab(int asked) const override {
        // Turns a position into a tab number. With Wings unlisted the numbers are 1, 2, 4, 5, so
        // asking for 3 gives 4, which is Rebirth. A position past the end gives 0.
        std::vector<int> numbers;
        for (const HubTab& tab : heroHub.tabs)
            if (isListed(tab)) numbers.push_back(tab.number);
        if (asked > 1) return asked <= std::ssize(numbers) ? numbers[asked - 1] : 0;
        // better is 0 when nothing can advance. No tab has that number, so the count is 0 and
        // Equipment opens, as it also does while a guide is running.
        const int better = openPanelCanUp();
        return CommonFunc::getGuideNowState() == 0 && std::ranges::count(numbers, better) ? better
                                                                                          : Equipment;
    }

    static int openPanelCanUp() {
        if (canRaiseMeridians()) return Meridians;
        return canBeReborn() ? Rebirth : 0;
    }

    void tabTapped(const HubTab&) override { refreshRedPoints(); }
    void leave() override {} // a touch outside does not close it
};

const ScreenOf<HeroMainPanel> registered{heroHub.screen};

} // namespace
