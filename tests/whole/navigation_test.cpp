// The ways from one area to another, with the tables of the sample world.
#include "play.h"
#include "whole/every_screen.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/main/main_entry.h"
#include "logic/main/window_menu.h"
#include "logic/notices/func_data.h"
#include "logic/tables/id_sets.h"
#include "logic/tables/parse_prop.h"
#include "screens/npc/npc_services.h"
#include "value/text.h"

#include <algorithm>

namespace {

// A player for whom everything is open, with a server that answers.
struct Veteran : Game {
    // Ends with goBack(), so a test starts from the same view that it returns to between its
    // cases.
    Veteran() {
        host.answers = true;
        setProp(EntityProp::attr_reborn, 8);
        setProp(EntityProp::attr_wing_level, 9);
        goBack();
    }

    // The pause gives the server's answer and the opening screen time to arrive before the caller
    // checks anything.
    void take(const Step& step) {
        step(host);
        wait(0.4);
    }
    void press(const std::string& widget) { take(way::tap(widget)); }
    // For targets whose screen the test can't name: anything among the screens or the tips counts.
    bool hasWindow() const { return !host.screens.children().empty() || !host.tips.children().empty(); }
    // isOpen() comes first, so the host is asked only for a screen that is open.
    bool sees(const std::string& screen) const { return isOpen(screen) && host.screen(screen)->isShown(); }

    // Run between cases, because a window left over from the previous one could satisfy the next
    // check or cover the next button.
    void goBack() {
        host.closeScreens();
        uiMessage("Back_UI_Show");
        wait(0.1);
    }
};

// Searches gdMaps for the row whose npcs field has this NPC. Callers take a number above zero as a
// map.
std::int64_t mapOf(std::int64_t npc) { return parse_prop::getProp_GhostMapID("gdMaps", npc, "npcs").num(); }

} // namespace

TEST_CASE("every icon of the two bars opens its screen") {
    const struct {
        const char *bar, *button;
        MainEntries entries;
    } bars[] = {{"ActivityTopPanel", "Button_Activity%d", topBarEntries()},
                {"LeftMenuPanel", "Button_%d", leftMenuEntries()}};
    // Shared by both passes below. What the first pass can't show stays in the set and gets
    // another chance in the second.
    std::set<std::string> notReached;
    for (const auto& bar : bars)
        for (const MainEntry& entry : bar.entries) notReached.insert(entry.screen);

    // Some icons depend on whether the server is merged, so the bars are tried in both states,
    // each with a new game.
    for (const bool isMerged : {false, true}) {
        Veteran game;
        if (isMerged) {
            game.press("drawer");
            game.press("合服");
            game.host.worldTime += 2 * 86400; // the island opens on the third day
        }
        for (const auto& [bar, button, entries] : bars)
            for (const MainEntry& entry : entries) {
                // A screen that was reached before isn't tried again, neither in the second pass
                // nor through an icon of the other bar.
                if (!notReached.contains(entry.screen) || !entry.isShown(OpenQuery())) continue;
                INFO(std::string(entry.screen));
                game.goBack();
                game.wait(1);
                auto& icon = game.widget<Button>(bar, format(button, entry.number));
                // An entry without a screen is skipped but not erased, which is why the empty name
                // is among those accepted at the end.
                if (!*entry.screen || !icon.isShown()) continue;
                game.tap(icon);
                CHECK(game.sees(entry.screen));
                // Erased even if the check above failed, so one broken icon is reported once and
                // not again by the later passes or the final loop.
                notReached.erase(entry.screen);
            }
    }
    const std::set<std::string> neverShown{"", "OpenchongyangAct", "WeChatRedBagMainPanel", "WeixinPanel"};
    // Whatever neither pass could open has to be a known exception. A new entry that never shows
    // its icon therefore fails here instead of being skipped silently.
    for (const std::string& screen : notReached) CHECK_MESSAGE(neverShown.contains(screen), screen);
}

TEST_CASE("every button of the two menus opens its window") {
    Veteran game;
    for (const MainEntry& entry : functionMenuEntries()) {
        constexpr int secondToCompanion = 18; // has no button, since 11 opens the same window
        if (entry.number == secondToCompanion) continue;
        game.goBack();
        game.press(format("function%d", entry.number));
        CHECK_MESSAGE(game.sees(entry.screen), std::string(entry.screen));
    }
    // These items are numbered from one, so the last index is the count itself.
    for (int index = 1; index <= getMainPanelCheckNum(); ++index) {
        game.goBack();
        game.press(format("menu%d", getMainPanelCheckItem(index).tag));
        // The item is described here by its image and not by a screen, so the test can only ask
        // for some window.
        CHECK_MESSAGE(game.hasWindow(), std::string(getMainPanelCheckItem(index).image));
    }
}

TEST_CASE("every hint of the promote pop-up opens the tab where the player can follow it") {
    // One screen per mark, in the order of the marks and separated by spaces. A name is repeated
    // when several marks lead to it: the third to fifth mark of the first caption all expect
    // WingButtonPanel.
    const std::map<std::string, std::string> pages = {
        {"角色", "SkillPanel InternalworkPanel WingButtonPanel WingButtonPanel WingButtonPanel RebornPanel "
                 "ShiErShengxPanel"},
        {"锻造", "StrengthenPanel CombinationPanel1 zhuzaopanel zhuhunpanel"},
        {"宝石", "GemstonePanel"},
        {"宝物", "FloatxueyuPanel ShenDunPanel LongxinPanel QilinBiPanel"},
        {"战魂", "ZhanhunTrainPanel ZhanhunXLPanel"},
        {"成就", "MingyurRoleachievePanel MingyurMedalachievePanel CapePanel"},
        {"行会", "GuildtutengPanel"}};
    Veteran game;
    for (const PromoteEntry& entry : promoteEntries()) {
        // A caption that isn't in the map expects the entry's own screen, which then has to have a
        // single mark.
        const auto wanted =
            split(pages.contains(entry.caption) ? pages.at(entry.caption) : entry.screen, ' ');
        // The loop uses one index for both lists. A mark added to the entry needs a name in the
        // map, or the test stops here.
        REQUIRE(wanted.size() == entry.marks.size());
        for (std::size_t i = 0; i < wanted.size(); ++i) {
            game.goBack();
            game.take(way::open(entry.screen, entry.marks[i].tab, entry.marks[i].innerTab));
            CHECK_MESSAGE(game.sees(wanted[i]), wanted[i]);
        }
    }
}

TEST_CASE("every row of the assistant leads to its screen, its NPC or its map") {
    Veteran game;
    setQuest(QuestProp::line_Main, {1030, QuestProp::state_NotFinished});
    for (std::size_t category = 1; category <= gdSmallassistant.value().length(); ++category) {
        // Counts the rows from zero, as the list view does, while the categories count from one.
        std::size_t row = 0;
        for (const Value& entry : gdSmallassistant[category]["attr"].list()) {
            INFO(entry["title"].text());
            game.goBack();
            game.reach("SmallAssistant");
            game.press(format("category%d", category));
            auto& list = game.widget<ListView>("SmallAssistant", "ListView_RightContent");
            // From the fourth row on, the list is scrolled to its end first, so that the button
            // can be touched.
            if (row > 2) list.scrollTo(list.range());
            const std::string screen = entry["openpanel"].text();
            // Without a panel the row offers a way to a place, so another button is tapped. The
            // row advances here, once per entry.
            game.tap(*list.items()[row++]->seek(screen.empty() ? "Button_Teleport" : "Button_Open"));
            game.wait(0.4);
            // Type 2 names a map, and arriving there is the whole result. For the others the
            // screen is either given in the row or found through the NPC.
            if (entry["tgttype"].num() == 2)
                CHECK(game.role.map == entry["tgtid"].num());
            else
                CHECK(game.sees(screen.empty() ? screenOfNpc(entry["tgtid"].num()) : screen));
        }
    }
}

TEST_CASE("every NPC stands on a map and opens its service, and every service has an NPC") {
    Veteran game;
    // The codes that NPCs offered with a screen of their own, for comparison with all codes at the
    // end.
    std::set<std::int64_t> served;
    for (const Key& key : gdNPC.value().keys()) {
        const int npc = static_cast<int>(key.number());
        CAPTURE(npc);
        CHECK(mapOf(npc) > 0);
        // An NPC without a function only has to stand somewhere, so the map check above is all it
        // gets.
        if (!gdNPC[npc]["nFunction"]) continue;
        game.goBack();
        // The role has to be on the NPC's map before the NPC can be pressed by name.
        game.host.enterMap(static_cast<int>(mapOf(npc)));
        game.press(gdNPC[npc]["name"].text());
        const std::string service = screenOfNpc(npc);
        // A service without a screen of its own still has to open some window, such as a dialogue.
        CHECK((service.empty() ? game.hasWindow() : game.sees(service)));
        if (!service.empty()) served.insert(gdNPC[npc]["nFunction"][1]["nfunc"].num());
    }
    for (int code = 1; code < 100; ++code) {
        // Gives NPC 1 nothing but this code, so that screenOfNpc(1) tells whether the code has a
        // screen. The check then fails for a code with a screen that no real NPC offered above.
        const Rows probe("gdNPC", format("[1] = { nFunction = { { ntype = 9, nfunc = %d } } }", code));
        CHECK_MESSAGE(served.contains(code) == !screenOfNpc(1).empty(), "service " << code);
    }
}

TEST_CASE("an item leads from the bag to the page where it is needed") {
    const std::pair<int, const char*> pages[] = {{40053, "PetGrowPanel"},
                                                 {40077, "WingPanel"},
                                                 {40161, "MagicWeaponPanel"},
                                                 {40166, "PetMainPanel"},
                                                 {41001, "GemstonePanel"},
                                                 {43001, "ShiErShengxPanel"},
                                                 {50191, "HeroTransferPanel"},
                                                 {50242, "RenamePanel"},
                                                 {50261, "ZhanhunXLPanel"},
                                                 {50264, "ZhanhuntianfuPanel"},
                                                 {50601, "IllustratedHandBookPanel"},
                                                 {51002, "StrengthenPanel"},
                                                 {51008, "WingJJPanel"},
                                                 {51018, "TipsMayaPanel"},
                                                 {51029, "TreasureHuntPanel"},
                                                 {51031, "zhuhunpanel"},
                                                 {51032, "zhuzaopanel"},
                                                 {51033, "ArtifactPanel"},
                                                 {51035, "zhuanshengshendianPanel"},
                                                 {51036, "WingCuilianPanel"},
                                                 {51041, "ZhuangBeiZYpanel"},
                                                 {51044, "lingxiaotaPanel"},
                                                 {51046, "OS_ZhuanpanPanel"},
                                                 {51048, "HeChengGoodsPanel"},
                                                 {51053, "OS_bsfpHFPanel"},
                                                 {51065, "PassingEquipPanel"},
                                                 {51068, "HeChengBiyuEquipPanel"},
                                                 {51069, "lingxiaota1Panel"},
                                                 {60003, "RandomStoneBoxPanel"}};
    Veteran game;
    for (const auto& [item, page] : pages) {
        game.goBack();
        game.take(way::use(item));
        CHECK_MESSAGE(game.sees(page), item);
        // Takes back at most one: if using the item consumed it and none is left, the minimum of 1
        // and 0 is 0. The next case thus doesn't start with leftovers of this one.
        takeItem(item, std::min<int>(1, CommonFunc::getItemCount(item)));
    }
}

TEST_CASE("using an item that opens a screen doesn't consume the item") {
    constexpr IdSet unusable{40005, 40132, 40158}; // the windows that would open have nothing to do with them
    Veteran game;
    for (const Key& key : gdItems.value().keys()) {
        const std::int64_t item = key.number();
        if (unusable(item)) continue;
        // A first try without the bag finds out whether the item opens anything. Only those that
        // do go through the real use below.
        FuncHandler(FuncProp::item_use, item);
        if (!game.hasWindow()) continue;
        game.goBack();
        game.reach("BagMainPanel");
        // Gives the item after the bag is open, then uses just that one.
        game.use(game.give(item));
        // Looks through all sent messages, since opening the screen may send requests of its own
        // that are allowed.
        CHECK_MESSAGE(!std::ranges::count(game.allSent(), Network::MsgItemOperationRequestUse, &Message::id),
                      item);
        // The item wasn't consumed, so it is removed by hand before the next one comes.
        takeItem(item, 1);
        game.goBack();
    }
}

TEST_CASE("every way to get more items leads where its label says") {
    const std::pair<const char*, const char*> lists[] = {
        {"StrengthenPanel", "Button_69"}, {"zhuzaopanel", "Button_70"},      {"zhuhunpanel", "Button_71"},
        {"ArtifactPanel", "Button_68"},   {"FloatxueyuPanel", "Button_Get"}, {"ShenDunPanel", "Button_Get"},
        {"LongxinPanel", "Button_Get"},   {"QilinBiPanel", "Button_Get"},    {"CapePanel", "Button_Get"}};
    // Maps the label of a way to its screen. Two names mean that either will do, and an empty one
    // that the way ends in an NPC dialogue.
    const std::map<std::string, std::string> ends = {{"材料副本", "CailiaoPanel"},
                                                     {"全民挖矿", "KuangDong1Panel"},
                                                     {"全民劫镖", "TipsAllJieBiaoPanel"},
                                                     {"魔族入侵", "MoZuRuQinPanel"},
                                                     {"成就任务", "GongXunPanel"},
                                                     {"神器合成", "HeChengGoodsPanel"},
                                                     {"激战BOSS", "BossInnerPanel"},
                                                     {"精英掉落", "BossInnerPanel"},
                                                     {"商城购买", "ShopPanel"},
                                                     {"神秘商店", "OS_smsdPanel"},
                                                     {"主宰之路", "DominateRoadPanel"},
                                                     {"活跃度", "ActiveDegreePanel"},
                                                     {"快速购买", "BaoWuoBuyPanel MinyurbuyPanel"},
                                                     {"野外挂机", ""}};
    for (const auto& [page, button] : lists)
        for (std::size_t row = 0, rows = 1; row < rows; ++row) {
            Veteran game;
            game.reach(page);
            game.press(button);
            const auto& ways = game.widget<ListView>("ApproachPanel", "ListView_19").items();
            rows = ways.size();
            const std::string words = dynamic_cast<Label&>(*ways[row]->seek("Label")).text();
            INFO(std::string(page), " ", words);
            // A label that is missing from the map stops the test here with the page and the words
            // in the message, before at() would throw.
            REQUIRE(ends.contains(words));
            game.tap(*ways[row]->seek("Buttoncell"));
            game.wait(0.4);
            if (ends.at(words).empty())
                CHECK(game.host.tips.seek("NpcDialog"));
            else
                CHECK(std::ranges::any_of(split(ends.at(words), ' '),
                                          [&](auto& end) { return game.sees(end); }));
        }
}

TEST_CASE("buttons that lead to another part of the game open the right screen") {
    const struct {
        const char *from, *button, *to;
    } roads[] = {{"GuanZhiPanel", "Button_trans1", "YaBiaoExtPLGdetailPanel"},
                 {"GuanZhiPanel", "Button_trans2", "GongXunPanel"},
                 {"GuanZhiPanel", "Button_trans3", "LongChengHegemonyPanel"},
                 {"ZhanhunTips", "沙滩夺宝", "StdbPanel"},
                 {"ZhanhunTips", "福利大厅", "OnlineRewardPanel"},
                 {"ZhanhunTips", "寻宝", "TreasureHuntPanel"},
                 {"MingyurFamePanel", "Button_rank", "RankPanel"},
                 {"GuildActivityPanel", "Button_104_0", "LongChengApplicatePanel"},
                 {"ShopPanel", "Button_28", "OS_smsdPanel"},
                 {"HorseEquipPanel", "Button_GoShop", "ShopPanel"}};
    for (const auto& [from, button, to] : roads) {
        INFO(std::string(from), " ", std::string(button));
        // A new game per road, so that a screen opened by the previous road can't satisfy the
        // check.
        Veteran game;
        game.reach(from);
        // A missing button is recorded as a failure of this road, and the remaining roads are
        // still tried.
        CHECK_NOTHROW(game.press(button));
        CHECK(game.sees(to));
    }
}

TEST_CASE("a tap on a chat link opens its target") {
    Veteran game;
    for (const Value& link : gdMaterialOpenScene.value().list()) {
        INFO(link["btname"].text());
        game.goBack();
        game.press("link:" + link["btname"].text());
        // A link to an NPC asks for confirmation first, while a link to a scene opens at once.
        if (link["NpcID"]) game.press("Button_QD");
        CHECK(game.sees(link["NpcID"] ? screenOfNpc(link["NpcID"].num()) : link["scene"].text()));
    }
    game.goBack();
    // This link names a thing instead of a place, so any window will do as its target.
    game.press("link:星陨法杖");
    CHECK(game.hasWindow());
    game.goBack();
    // Starts on another map, so that being on map 2 afterwards can only come from the link.
    game.host.enterMap(1);
    game.press("link:落霞城(80,72)");
    CHECK(game.role.map == 2);
}

TEST_CASE("a double tap on a button doesn't reach what the button opens or uncovers") {
    const struct {
        std::string screen, button;
        std::string next; // is under the finger after the first tap
        int row = 1;
    } cases[] = {
        {"GuiZuPrivilegePanel", "Button_Renew", "Button_QD"}, // pays ingots
        {"FengMoGuPanel", "Button_onekey", "Button_QD"},      // pays ingots
        {"RegalTips", "Button_QD_0", "Button_63"},            // buys a gift
        {"timedtaskpanel", "Button_check", "Button_rightd2"}, // buys a pill
        {"TeamPanel", "Image_Model", "btn_Transfer", 2},      // hands over the lead
        {"ChuMoPanel", "Button_Close", "Button_Activity17"},  // opens another window
        {"CangQiongDaoPanel", "Panel_Root", "独步武林使者"},  // walks to an NPC
    };
    for (const auto& [screen, button, next, row] : cases) {
        CAPTURE(screen);
        Game game;
        game.host.answers = true;
        setProp(EntityProp::attr_gold, 90000);
        // The list has parents before their descendants and may hold several widgets of one name,
        // as in a list with equal rows.
        std::vector<Widget*> buttons = touchables(game.reach(screen));
        std::erase_if(buttons, [&](const Widget* widget) { return widget->name() != button; });
        // Rows count from one: row 2 of TeamPanel is the element at index 1. With too few matches,
        // at() throws instead of reading past the end.
        const Widget& first = *buttons.at(row - 1);
        // The point is computed before the first tap, because the widget may be gone after it
        // while the second tap still has to hit the same spot.
        const Point at = first.toWorld({first.size().w / 2, first.size().h / 2});
        game.host.stage.touch(TouchPhase::Began, at);
        game.host.stage.touch(TouchPhase::Ended, at);
        // Long enough for the next window to come under the finger, yet short enough to count as a
        // double tap.
        game.wait(0.35);
        const Widget* under = game.host.stage.widgetAt(at);
        REQUIRE(under);
        // Proves that the dangerous button really is under the finger. Otherwise the check below
        // would pass without testing anything.
        CHECK(under->name() == next);
        game.host.stage.touch(TouchPhase::Began, at);
        // Has to be asked between Began and Ended, since a widget is pressed only while the finger
        // is down.
        CHECK_FALSE(under->isPressed());
        game.host.stage.touch(TouchPhase::Ended, at);
    }
}

TEST_CASE("a double tap that hands in a quest doesn't pay for refreshing the stars of the next one") {
    Game game;
    setQuest(QuestProp::line_Gongxun, {2003, QuestProp::state_Finished, 0, 3});
    game.reach("GongXunPanel");
    const auto& button = game.widget<Button>("GongXunPanel", "Button_Times1");
    // Kept from before the double tap, since the page may have changed its buttons by the time the
    // point is used again.
    const Point at = button.toWorld(middleOf(button));
    doubleTap(game, "GongXunPanel", "Button_Times1");
    game.wait(0.3);
    // Shows that the second tap fell on the place of a different button, which is the case this
    // test is about.
    CHECK(game.host.stage.widgetAt(at)->name() == "Button_Auto");
    // Leaves time for a request caused by the second tap to show up before the messages are
    // compared.
    game.wait(3);
    CHECK(game.sent() == Message(Network::MsgQuestSubmitRequest).int16(QuestProp::line_Gongxun).int16(1));
}
