// The treasure window, and the four treasures behind its tabs.
#include "logic/notices/client_error.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/growth_checks.h"
#include "logic/role/rebirth_level.h"
#include "screens/parts/effect.h"
#include "screens/parts/motion.h"
#include "screens/parts/quick_buy.h"
#include "screens/tabs/tab_hub.h"
#include "screens/treasures/treasure_page.h"

namespace {

using namespace FuncProp;

constexpr int hangUpNpc = 11123;

// The tabs are numbered from 1 without gaps, which firstTab relies on when it checks a number
// against their count. Their screen names must match those of the profiles below, and each tab
// uses the same upgrade check as its page.
const Hub treasureHub{
    .screen = "BaoWuoUIPanel",
    .tabs = {{1, "FloatxueyuPanel", "baowu_xue_yu", "word_xueyu", "", g_function_xueyu_jihuo_shengji},
             {2, "ShenDunPanel", "baowu_shen_dun", "word_shendun", "", g_function_shendun_jihuo_shengji},
             {3, "LongxinPanel", "baowu_long_xin", "word_longxin", "", g_function_longxin_jihuo_shengji},
             {4, "QilinBiPanel", "strongarm", "word_qilinbi", "", g_function_qilinbi_jihuo_shengji}},
    .closeButton = "Button_53",
    .functions = {treasure_upgrade, treasure_exp_buy},
    .opensClosedTabs = true};

class BaoWuoUIPanel final : public TabHub {
public:
    explicit BaoWuoUIPanel(const OpenArgs& open) : TabHub(open, treasureHub) {
        tabImage = "word_image_1";
        // Building belongs in this constructor, after tabImage is set. During the base class's
        // constructor, a virtual call wouldn't reach the firstTab of this class.
        build();
    }

private:
    // Zero means that the caller asks for no particular tab. Then the first listed tab with a red
    // point wins: with points on 2 and 4, it is 2. A number outside the tabs, such as 7, opens the
    // first one.
    int firstTab(int asked) const override {
        if (asked != 0) return asked >= 1 && asked <= std::ssize(treasureHub.tabs) ? asked : 1;
        for (const HubTab& tab : treasureHub.tabs)
            if (isListed(tab) && tab.hasRedPoint()) return tab.number;
        return 1;
    }

    void onClosed() override { uiMessage("showGongXunWeakGuid"); }
};

// showRankPicture either clears the showcase or keeps the old picture along with the shine. Only a
// cleared one has a single child, so the count prevents a second shine on top of the first.
void showFloating(Widget& showcase, const char* folder, const char* name, std::int64_t rank) {
    floatUpAndDown(showRankPicture(showcase, folder, name, rank));
    if (showcase.children().size() == 1) addEffect(showcase, Effect::showcaseShine);
}

// The kind and the item list must keep this order, in which the purchase window reads them.
WayToGet quickBuyWay(Screen& page, const RankedTreasure& treasure,
                     std::initializer_list<std::int64_t> items) {
    return {"快速购买", 0, openOver(page, "BaoWuoBuyPanel", {treasure.kind, itemList(items)})};
}

// These three treasures need no class of their own, because their differences fit into data. The
// ending is the part that page-specific widget names carry after their number. Blood jade and the
// shield celebrate both upgrades and purchases, but the shield does so only once it has a star.
// The dragon soul shows no more than its first two attribute lines.
const TreasureProfile pages[] = {
    {.screen = "FloatxueyuPanel",
     .ending = "",
     .treasure = Treasures::bloodJade,
     .canUpgrade = g_function_xueyu_jihuo_shengji,
     .essence = "仙玉精华",
     .shortageToast = 18042,
     .help = 57,
     .showLook = [](Widget& showcase, std::int64_t rank) { showFloating(showcase, "xueyu", "xueyu", rank); },
     .ways = [](Screen& page) -> std::vector<WayToGet> {
         // The profile is a constant, so the page arrives as an argument, and the ways are put
         // together when a page is constructed.
         return {{"野外挂机", 0, goToNpc(hangUpNpc)},
                 {"活跃度", 60, openOver(page, "ActiveDegreePanel")},
                 {"材料副本", 65, goToNpc(materialNpc)}};
     },
     .tipKind = 1,
     .style = {.asStored = true},
     .colon = " : ",
     .celebrated = {treasure_upgrade, treasure_exp_buy}},
    {.screen = "ShenDunPanel",
     .ending = "_0",
     .treasure = Treasures::shield,
     .canUpgrade = g_function_shendun_jihuo_shengji,
     .essence = "神石精华",
     .shortageToast = 18043,
     .help = 58,
     .showLook = [](Widget& showcase,
                    std::int64_t rank) { showFloating(showcase, "shendun", "dunpai", rank); },
     .ways = [](Screen& page) -> std::vector<WayToGet> {
         return {{"激战BOSS", 53, openOver(page, "BossPanel")}, {"材料副本", 67, goToNpc(materialNpc)}};
     },
     .tipKind = 2,
     .celebrated = {treasure_upgrade, treasure_exp_buy},
     .celebratesOnlyWithStar = true},
    {.screen = "LongxinPanel",
     .ending = "_0",
     .treasure = Treasures::dragonSoul,
     .canUpgrade = g_function_longxin_jihuo_shengji,
     .essence = "灵珠精华",
     .shortageToast = 18045,
     .help = 60,
     .showLook = [](Widget& showcase,
                    std::int64_t rank) { showFloating(showcase, "longxin", "longxin", rank); },
     .ways = [](Screen& page) -> std::vector<WayToGet> {
         return {{"材料副本", 66, goToNpc(materialNpc)},
                 quickBuyWay(page, Treasures::dragonSoul, {50118, 50119, 50120})};
     },
     .tipKind = 3,
     .lines = 2}};

// Serves as the tap action of a way to get essence, so the role's level is checked at the tap and
// not when the page opens.
void goForKilinEssence() {
    if (!roleHasReached(2, 80)) return g_client_errorcode_notify("errer_role_level_not_enough");
    // goToNpc only returns the action, and the second pair of parentheses runs it.
    goToNpc(materialNpc)();
}

// Stands apart from the other profiles because its page has a class of its own. The number of
// lines is unlimited, since a limit could cut off the last line, which that class picks out.
const TreasureProfile kilinArm{.screen = "QilinBiPanel",
                               .ending = "_0_0",
                               .treasure = Treasures::kilinArm,
                               .canUpgrade = g_function_qilinbi_jihuo_shengji,
                               .essence = "麒麟臂精华",
                               .shortageToast = 19159,
                               .help = 122,
                               .showLook =
                                   [](Widget& showcase, std::int64_t rank) {
                                       // This runs again with each redraw of an owned treasure, so
                                       // without clearing, the effects would pile up.
                                       showcase.removeChildren();
                                       addEffect(showcase, kilinEffect(rank));
                                   },
                               .ways = [](Screen& page) -> std::vector<WayToGet> {
                                   return {{"材料副本", 0, goForKilinEssence},
                                           quickBuyWay(page, Treasures::kilinArm, {60007, 60008, 60009})};
                               },
                               .tipKind = 4,
                               .style = {.range = RangeIf::Always},
                               .lines = SIZE_MAX,
                               .celebratesOnlyWithStar = true};

class QilinBiPanel final : public TreasurePage {
public:
    explicit QilinBiPanel(const OpenArgs& open) : TreasurePage(open, kilinArm) {}

private:
    // Shows one line in each column: the job's last one, or its first one next to a "MAX".
    void showAttributeLines() override {
        // At the top there is no next level, so both columns start from the same one. Both are
        // empty while the treasure isn't owned.
        auto now = linesAt(level), next = linesAt(isAtTop() ? level : level + 1);
        // The check is needed because back() has no meaning for an empty list. With lines A, B and
        // C, this column keeps C.
        if (!now.empty()) now = {now.back()};
        // Below the top this is the last line of the next level. At the top it is A, whose value
        // showColumns replaces with "MAX".
        if (!next.empty()) next = {isAtTop() ? next.front() : next.back()};
        // The single line goes into the labels numbered 2, not 1.
        showColumns(now, next, 2);
    }
};

const ScreenOf<BaoWuoUIPanel> window{treasureHub.screen};
const ScreensOf<TreasurePage> registered{pages};
// The arm is registered separately, so that its screen name creates the derived class and not a
// plain TreasurePage.
const ScreenOf<QilinBiPanel> kilinPage{kilinArm.screen};

} // namespace
