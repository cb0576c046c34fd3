/*
 * Plays the guild screens from tap to result: a test opens a panel, taps and types, then checks
 * labels, list rows, stored data or the exact request that was sent. Where timing matters, a test
 * taps with game.tap() and supplies the answer itself: serve() has a captured request processed,
 * while finish() announces a response by name, with an error code for a refusal. allSent() also
 * empties the queue of requests, so tests call it first to ignore earlier traffic before they
 * check what a tap sends.
 */
#include "core/common_func.h"
#include "host/desk/situation.h"
#include "host/sample/guild.h"
#include "logic/activity/instances.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/guild_marks.h"
#include "logic/guild/guild_posts.h"
#include "logic/items/clear_picks.h"
#include "logic/items/useritem_fun.h"
#include "logic/runtime/requests.h"
#include "people.h"
#include "screens/tabs/tab_screen.h"

using namespace EntityProp;

namespace {

constexpr char hub[] = "GuildPanel", info[] = "GuildInfoPanel", guilds[] = "GuildListPanel",
               donation[] = "GuildDonatePanel", guide[] = "GuildyindaoPanel", tab[] = "GuildWarehousePanel",
               window[] = "GuildWarehouse", envelopes[] = "GuildRedbagPanel", history[] = "GuildEventInfo",
               halos[] = "GuildBuildingGuangHuan", land[] = "GuildJdLfPanel",
               bosses[] = "GuildBuildingBossInstance";

// The tip has to be open already, since the node that seek finds is dereferenced at once.
void inTip(Game& game, const char* name) { play(game, *game.host.tips.seek(name)); }

void fillEnvelope(Game& game) { // eight ingots in two shares
    for (const auto& [button, key] : {std::pair{"Button_GoldNum", "Key_8"}, {"Button_RedNum", "Key_2"}}) {
        play(game, envelopes, button);
        inTip(game, key);
        inTip(game, "Key_OK");
    }
}

// Ask for the tabs again after the player joins or leaves a guild: there are eight for a member
// and one for a player without a guild. The cast to a reference throws if the hub isn't a
// TabScreen.
std::vector<Widget*> tabs(Game& game) {
    return dynamic_cast<TabScreen&>(*game.host.screen(hub)).tabButtons();
}
Texts members(Game& game) { return columnOf(game, info, "ListView_Members", "guild.member.title.name"); }

Texts lines(Game& game, const char* screen, const char* list, std::size_t skipped = 0) {
    Texts texts;
    for (const NodePtr& row : game.widget<ListView>(screen, list).items())
        texts.push_back(plainText(dynamic_cast<RichText&>(*row->seek("Text_Line")).runs()).substr(skipped));
    return texts;
}
// The number of bytes before the words of a history line. lines() cuts them off, so the expected
// texts don't depend on the time of an event. A line shorter than this would make substr throw.
constexpr std::size_t stamp = 21;

// The cells with an item on a grid's first page.
std::vector<Node*> filledCells(const Node& within, std::size_t whenEmpty = 0) {
    const auto* pages = dynamic_cast<const PageView*>(&within);
    // A panel holds its PageView as its first child, so one more call reaches the pages. whenEmpty
    // is the number of children that a cell has even without an item: 0 on the warehouse tab, 1 in
    // the warehouse window.
    if (!pages) return filledCells(*within.children().at(0), whenEmpty);
    std::vector<Node*> cells;
    for (const NodePtr& cell : pages->inner().children().at(0)->children())
        if (cell->children().size() > whenEmpty) cells.push_back(cell.get());
    return cells;
}

// Counts the items whose position lies in the guild's cells, whatever a screen filters or shows.
// This tells an item that was destroyed from one that is merely hidden.
std::int64_t stored() {
    return std::ranges::count_if(gdUserItem.items(),
                                 [](const auto& item) { return guildCells.contains(item->position); });
}

constexpr char question[] = "guilddestroyconfirm";

} // namespace

TEST_CASE("a donation and a new member appear in the guild's figures and history") {
    Game game;
    game.reach(info);
    CHECK(tabs(game).size() == 8);
    CHECK(columnOf(game, info, "ListView_Members", "guild.member.title.onlinestate") ==
          Texts{"在线", "在线", "离线3小时", "离线2天"});
    play(game, info, "Button_donate");
    // One tap adds one unit of 10,000 coins, which the history further down reports as 1万金币.
    play(game, donation, "Button_plus1");
    game.widget<TextField>(donation, "Label_yuanbao").type("20");
    play(game, donation, "Button_donateover");
    CHECK(game.text(donation, "curcontribution") == "5410");
    play(game, donation, "Button_see");
    CHECK(game.text("GuildUpLevelPanel", "Label_cur5") == "4410");
    CHECK(game.text("GuildUpLevelPanel", "Label_next2") == "50");
    play(game, "GuildUpLevelPanel", "Button_close");
    play(game, donation, "Button_Close");
    CHECK(game.text(info, "guildcash") == "4410/8000");

    play(game, info, "Button_SQ");
    play(game, "GuildAppListPanel", "Button_Agree");
    play(game, "GuildAppListPanel", "Button_Disagree");
    // The two taps above have dealt with the applicants. Emptying the queue here makes sure that
    // the next tap on Button_Agree, with nobody left to accept, is what the check judges.
    game.allSent();
    play(game, "GuildAppListPanel", "Button_Agree");
    CHECK(game.allSent().empty());
    play(game, "GuildAppListPanel", "Button_Close");
    // The accepted applicant is 小楼听雨, who takes third place here rather than the last one. The
    // history below runs from the newest event to the oldest, so the same player comes first
    // there.
    CHECK(members(game) == Texts{"云中客", "沧海一粟", "小楼听雨", "听雪", "山间月"});

    play(game, *tabs(game)[5]);
    CHECK(lines(game, history, "ListView_SJ", stamp) == Texts{"小楼听雨 加入了行会",
                                                              "恭喜您行会升级了！当前行会等级为3级",
                                                              "听雪被云中客升职为元老", "山间月 加入了行会"});
    // With answers off, the test can change a stored row before the response is announced. The row
    // with an empty date has to be skipped, which leaves three of the four events.
    game.host.answers = false;
    game.tap(history, "Button_SJ");
    gdvorlen::set_sub_data("guild", GuildData::history, 3, "guild_History_Date", "");
    finish("HandleMessageMsgGuildLoadHistoryResponse");
    CHECK(lines(game, history, "ListView_SJ").size() == 3);
    play(game, history, "Button_GX");
    CHECK(lines(game, history, "ListView_GX", stamp) ==
          Texts{"云中客 捐献了1万金币", "云中客 捐献了20元宝", "听雪 捐献了12万金币"});
}

TEST_CASE("the guild's history shows the whole name of a player, also with spaces and digits") {
    // The words are one or two numbers followed by a name, and the name may itself consist of
    // numbers. In "3 20 34" the player 34 gave 20 ingots, but "40005 34" is an item number and the
    // name 34. Splitting at each space, or taking numbers greedily, would lose part of such names.
    const struct {
        const char *type, *words, *button, *list, *line;
    } cases[] = {
        {"join", "0 张 三", "Button_SJ", "ListView_SJ", "张 三 加入了行会"},
        {"leave", "2 7 8", "Button_SJ", "ListView_SJ", "7 8 被踢出了行会"},
        {"donate_money", "5 12 34", "Button_GX", "ListView_GX", "12 34 捐献了5万金币"},
        {"donate_item", "3 20 张 三", "Button_GX", "ListView_GX", "张 三 捐献了20元宝"},
        {"donate_item", "3 20 34", "Button_GX", "ListView_GX", "34 捐献了20元宝"},
        {"donate_item", "40005 张 三", "Button_GX", "ListView_GX", "张 三 捐献了强化石"},
        {"donate_item", "40005 34", "Button_GX", "ListView_GX", "34 捐献了强化石"},
        {"exchange_item", "40005 张 三", "Button_GX", "ListView_GX", "张 三 在行会仓库中兑换了强化石"}};
    for (const auto& is : cases) {
        Game game;
        game.reach(history);
        recordInGuild(is.type, is.words);
        play(game, history, is.button);
        // A new record comes first in its list, so front() is the one that was just written.
        CHECK(lines(game, history, is.list, stamp).front() == is.line);
    }
}

TEST_CASE("the guild's history draws only the answer for the list that is shown") {
    Game game;
    game.reach(history);
    recordInGuild("donate_money", "1 张三"); // as an event, this would mean that they have left
    const Texts events = lines(game, history, "ListView_SJ");
    // Both requests are now under way and the list of events is the one on show again. The answer
    // for the donations arrives first and must not be drawn as events.
    for (const char* button : {"Button_GX", "Button_SJ"}) game.tap(history, button);
    for (const Message& request : game.allSent()) {
        serve(request);
        CHECK(lines(game, history, "ListView_SJ") == events);
    }
}

TEST_CASE("the guild's history appears even if its answer takes more than ten seconds") {
    Game game;
    game.host.answers = false;
    game.open(hub);
    game.tap(*tabs(game)[5]);
    const std::vector<Message> requests = game.allSent();
    // Elsewhere a request counts as lost after ten seconds, but a late history is still welcome.
    // The request for it is the last one in the queue, because the tap on its tab came after the
    // hub was opened.
    game.wait(11);
    CHECK(lines(game, history, "ListView_SJ").empty());
    serve(requests.back());
    CHECK_FALSE(lines(game, history, "ListView_SJ").empty());
}

TEST_CASE("the chosen applicant stays chosen when the list changes") {
    constexpr const char* list = "GuildAppListPanel";
    Game game;
    game.reach(list);
    const std::int64_t chosen = GuildData::getGuildApplicationPID(2);
    // The second row is chosen because Button_Agree also works without a choice, as the first test
    // shows. The notification redraws the list, and the choice has to be kept by player id.
    game.tap(rowOf(game, list, "ListView_Applicants", 2));
    finish("HandleMessageGuildApplicationChangeNotify");
    game.tap(list, "Button_Agree");
    CHECK(game.sent().fields[0].value.num() == chosen);
}

TEST_CASE("coins are donated in units of 10,000, up to the player's coins and the remaining limit") {
    Game game;
    // With 123456 coins left to donate, the limit is 12 whole units, so the typed 20 is cut to 12.
    setCounter({EID::donatemoney}, 123456);
    game.reach(donation);
    auto& coinField = game.widget<TextField>(donation, "Label_jinbi");
    coinField.type("20");
    CHECK(coinField.text() == "12");
    // Now the purse is the tighter bound: 75000 coins make 7 whole units, fewer than the 12 that
    // the limit still allows.
    setProps({{attr_money, 0}, {attr_nobind_money, 75000}});
    play(game, donation, "Button_jinbi");
    inTip(game, "Key_Most");
    inTip(game, "Key_OK");
    CHECK(coinField.text() == "7");
    coinField.type("x");
    game.tap(donation, "Button_donateover");
    CHECK(game.isOpen("FloatPanel"));
    CHECK(game.allSent().empty());
}

TEST_CASE("a guild master can hand over and leave, and then apply to another guild or found one") {
    Game game;
    game.reach(info);
    // The first confirmation leads a master to the panel where the post is handed over. The second
    // exit, as an ordinary member, leaves the guild and takes all tabs but one away.
    play(game, info, "Button_exit");
    confirm(game);
    play(game, "GuildOperatePanel", "Button_ChangeMaster");
    CHECK(game.text(info, "guilder") == "沧海一粟");
    CHECK(!game.isShown(info, "Button_SQ"));
    play(game, info, "Button_exit");
    confirm(game);
    REQUIRE(tabs(game).size() == 1);
    // The same button applies and withdraws, so after the first tap it offers to cancel and after
    // the second to apply again.
    for (const char* word : {"取消申请", "申请加入"}) {
        play(game, guilds, "guild.browse.list.operate");
        CHECK(game.text(guilds, "guild.browse.list.operate") == word);
    }
    play(game, guilds, "Button_pagedown");
    CHECK(columnOf(game, guilds, "ListView_Guilds", "guild.browse.list.rank") == Texts{"11", "12"});

    // 8888 is the price of founding a guild. One less is refused and leaves the single tab; the
    // exact amount is enough and brings the eight tabs of a member.
    for (const int gold : {8887, 8888}) {
        setProp(attr_gold, gold);
        play(game, guilds, "Button_create");
        game.widget<TextField>("GuildCreatePanel", "TextField_24_0").type("新月");
        play(game, "GuildCreatePanel", "Button_confirm");
        CHECK(tabs(game).size() == (gold == 8888 ? 8 : 1));
    }
    CHECK(game.text(info, "guildname") == "新月");
}

TEST_CASE("the list of members shows the player's own level and rebirths as they are now") {
    Game game;
    game.reach(info);
    const auto ownLevel = [&] {
        return columnOf(game, info, "ListView_Members", "guild.member.title.level")[0];
    };
    CHECK(ownLevel() == "0转80");
    // Nothing is tapped between the changes and the checks, so the open list has to follow the
    // player's own properties instead of the values it was filled with.
    setLevel(85, 9000000);
    CHECK(ownLevel() == "0转85");
    setProp(attr_xiuwei_value, 1000);
    serve(functionRequest(FuncProp::role_reborn));
    CHECK(ownLevel() == "1转85");
}

TEST_CASE("a guild whose master has left follows another member") {
    Game game;
    way::in(Situation::NewRole)(game.host);
    game.reach(guilds);
    CHECK(columnOf(game, guilds, "ListView_Guilds", "guild.browse.list.master")[1] == "沧海一粟");
}

TEST_CASE("a guild that was handed to a new member still has its master when the player comes back") {
    constexpr std::int64_t newMember = 100860052;
    Game game;
    game.host.answers = true;
    // The order matters: the applicant has to be a member before receiving the master's post, and
    // the player hands it over before leaving. The last request applies to the same guild again,
    // and the wait covers the few seconds until it accepts.
    serve(Message(Network::MsgApplicationResultRequest).int64(newMember).int16(0));
    serve(Message(Network::MsgGuildMasterResetRequest).int64(newMember));
    serve(Message(Network::MsgLeaveGuildRequest));
    serve(Message(Network::MsgApplicationToGuildRequest).int64(firstGuild));
    game.wait(6);
    game.reach(info);
    CHECK(members(game)[0] == "小楼听雨");
}

TEST_CASE("a guild with a free place accepts an applicant after a few seconds") {
    Game game;
    way::in(Situation::NoGuild)(game.host);
    game.reach(guilds);
    play(game, guilds, "guild.browse.list.operate"); // in the first row
    // An application isn't answered with membership at once. Until the guild accepts, the player
    // must still count as having no guild.
    CHECK_FALSE(GuildData::hasGuild());
    game.wait(6);
    CHECK(wasTold(game, "你已加入破晓行会!"));
    REQUIRE(tabs(game).size() == 8);
    CHECK(game.text(info, "guildname") == "破晓");
    CHECK(game.text(info, "guilder") == "惊鸿");
    CHECK_FALSE(leadsGuild());
    CHECK(std::ranges::count(members(game), game.role.name) == 1);
}

TEST_CASE(
    "the answer to an application or a declaration of war leaves the player on the page they turned to") {
    // For a member the row's button declares war, for a player without a guild it applies. Both
    // answers make the panel fetch its page again.
    for (const bool inGuild : {false, true}) {
        Game game;
        if (!inGuild) way::in(Situation::NoGuild)(game.host);
        game.reach(guilds);
        game.tap(guilds, "guild.browse.list.operate");
        game.tap(guilds, "Button_pagedown");
        const std::vector<Message> requests = game.allSent();
        REQUIRE(requests.size() == 2);
        // The application or declaration is answered while the request for page 2 is still open.
        // The refresh must ask for page 2 as well, so it equals requests[1].
        serve(requests[0]);
        CHECK(game.sent() == requests[1]);

        // Two requests for page 2 are open by now, the player's own and the refresh. Once both are
        // refused, the panel is back on page 1, and the next refresh has to ask for that one.
        for (int refused = 0; refused < 2; ++refused) finish("HandleMessageGuildsInfoResponse", 903);
        game.allSent();
        finish("HandleMessageApplicationToGuildResponse");
        CHECK(game.sent() == Message(Network::MsgGetGuildsInfoRequest).int16(1).int16(10));
    }
}

TEST_CASE("war is declared on the guild that the row shows, also if the guilds have been sorted again") {
    Game game;
    game.reach(guilds);
    const auto idAt = [](int rank) { return GuildData::getGuildID(rank); };
    const std::int64_t shown = idAt(1), other = idAt(3);
    // The ids of ranks 1 and 3 change places in the data while the rows on the screen stay as they
    // were. Looking the guild up by its rank at the time of the tap would declare war on the wrong
    // one.
    for (const auto& [rank, id] : {std::pair{1, other}, {3, shown}})
        gdvorlen::set_sub_data("guild", GuildData::guilds, rank, "guild_id", id);
    game.tap(guilds, "guild.browse.list.operate");
    CHECK(game.sent() == Message(Network::MsgGuildDeclareWarRequest).int32(shown).int32(1));
}

TEST_CASE("a row whose guild has left the page can be tapped, and the list can be filled again") {
    Game game;
    game.reach(guilds);
    // The new ids 9001 to 9010 leave no stored guild that matches a row on the screen. The tap and
    // the refill must cope with that, and the name beside the list stays.
    for (int rank = 1; rank <= 10; ++rank)
        gdvorlen::set_sub_data("guild", GuildData::guilds, rank, "guild_id", 9000 + rank);
    game.tap(rowOf(game, guilds, "ListView_Guilds", 3));
    CHECK(game.text(guilds, "Label_GuildName") == "破晓");
    finish("HandleMessageGuildsInfoResponse");
    CHECK(game.text(guilds, "Label_GuildName") == "破晓");
}

TEST_CASE("wars count down in the list of guilds, and end there without a tap") {
    Game game;
    game.reach(guilds);
    for (const int row : {1, 3})
        play(game, *rowOf(game, guilds, "ListView_Guilds", row).seek("guild.browse.list.operate"));
    const auto status = [&](std::size_t row) {
        return columnOf(game, guilds, "ListView_Guilds", "guild.browse.list.status").at(row - 1);
    };
    CHECK(status(3) == "宣战中(2时)");
    // One of the two hours passes, and the remaining time changes from hours to minutes. The wait
    // lets the panel notice the new world time.
    game.host.worldTime += 3600;
    game.wait(2);
    CHECK(status(3) == "宣战中(60分)");

    game.allSent();
    game.host.answers = false;
    // Both wars end in the same moment, and the panel asks for the list once. After the answer it
    // has to stop asking, which the second wait of five seconds checks.
    game.host.worldTime += 3600;
    game.wait(5);
    const Message request = game.sent(); // one for both
    serve(request);
    for (const int row : {1, 3}) CHECK(status(row) == "正常");
    game.allSent();
    game.wait(5);
    CHECK(game.allSent().empty());
}

TEST_CASE("a refused founding leaves the dialog open in which the player types the next name") {
    constexpr const char* founding = "GuildCreatePanel";
    Game game;
    way::in(Situation::NoGuild)(game.host);
    game.reach(founding);
    game.widget<TextField>(founding, "TextField_24_0").type("新月");
    // The refusal belongs to an earlier attempt. It must neither close the dialog nor clear the
    // field, or the confirmation below would have no name to send.
    finish("HandleMessageCreateGuildResponse", 903);
    game.allSent();
    game.tap(founding, "Button_confirm");
    CHECK(game.sent() == Message(Network::MsgCreateGuildRequest).string("新月"));
}

TEST_CASE("removing a member asks for confirmation, and a war is declared only once") {
    Game game;
    game.reach(info);
    play(game, *rowOf(game, info, "ListView_Members", 3).seek("guild.member.title.operate"));
    play(game, "GuildOperatePanel", "Button_DeleteMember");
    // Still four members: the tap on Button_DeleteMember has merely opened the question.
    CHECK(members(game).size() == 4);
    confirm(game);
    CHECK(members(game) == Texts{"云中客", "沧海一粟", "山间月"});
    play(game, *tabs(game)[1]);
    play(game, guilds, "guild.browse.list.operate");
    game.allSent();
    play(game, guilds, "guild.browse.list.operate");
    CHECK(wasTold(game, "宣战中"));
    CHECK(game.allSent().empty());
}

TEST_CASE("the guide proposes two guilds with free places, and stops searching after a refusal") {
    Game game;
    game.reach(guide);
    CHECK(columnOf(game, guide, "ListView_24", "Label_name") == Texts{"破晓", "长风阁"});
    for (const char* word : {"取消申请", "申请加入"}) {
        play(game, guide, "guild.yindao.State.operate");
        CHECK(game.text(guide, "guild.yindao.State.operate") == word);
    }
    game.host.answers = false;
    // With 999 members, the ten guilds of the first page have no free place, so the guide has to
    // look for its proposals on page 2.
    for (int rank = 1; rank <= 10; ++rank)
        gdvorlen::set_sub_data("guild", GuildData::guilds, rank, "guild_membercount", 999);
    finish("HandleMessageApplicationToGuildResponse");
    game.allSent();
    finish("HandleMessageGuildsInfoResponse");
    CHECK(game.sent() == Message(Network::MsgGetGuildsInfoRequest).int16(2).int16(10));
    // The refused page must end the search. Asking for it again after each refusal would go on
    // without end.
    finish("HandleMessageGuildsInfoResponse", 903);
    CHECK(game.allSent().empty());
}

TEST_CASE("the guide closes when a guild accepts the player") {
    Game game;
    game.reach(guide);
    play(game, guide, "guild.yindao.State.operate");
    CHECK(game.isOpen(guide));
    game.wait(6);
    CHECK_FALSE(game.isOpen(guide));
}

TEST_CASE("on the warehouse tab the player can donate, exchange, filter and destroy equipment") {
    Game game;
    game.reach(tab);
    const auto cells = [&](const char* grid) { return filledCells(game.widget<Panel>(tab, grid)); };
    play(game, *cells("Panel_Bag").at(1));
    inTip(game, "Button_Offer");
    CHECK(game.text(tab, "Label_Contribution") == "5280");
    play(game, *cells("Panel_Warehouse").at(1));
    inTip(game, "Button_Offer");
    CHECK(game.text(tab, "Label_Contribution") == "5230");
    CHECK(cells("Panel_Warehouse").size() == 12);
    // The first check box hides what the player can't pay for. With no contribution the grid is
    // empty, and with 9000 the twelve items return although the box isn't touched again.
    setProp(attr_guild_contribution, 0);
    play(game, tab, "CheckBox1");
    CHECK(cells("Panel_Warehouse").empty());
    setProp(attr_guild_contribution, 9000);
    CHECK(cells("Panel_Warehouse").size() == 12);
    play(game, tab, "CheckBox2");
    CHECK(cells("Panel_Warehouse").size() == 3);

    const auto before = stored();
    play(game, tab, "bt_CuiHui");
    CHECK(game.text(question, "Text_Question") == "是否确认摧毁装备【70级及以下的装备】");
    play(game, question, "Button_QX");
    CHECK(stored() == before);
    play(game, tab, "Button_click");
    // The tier chosen here decides what is destroyed: the question changes from level 70 to one
    // rebirth, and confirming it leaves two items.
    play(game, rowOf(game, tab, "ch_EquipListLV", 2));
    play(game, tab, "bt_CuiHui");
    CHECK(game.text(question, "Text_Question") == "是否确认摧毁装备【1转及以下的装备】");
    play(game, question, "Button_QD");
    CHECK(stored() == 2);
    play(game, tab, "bt_CuiHui");
    CHECK(wasTold(game, "没有符合等级的装备！"));
    game.host.answers = false;
    game.allSent();
    const ItemPtr low = placeItem({guildCells.last, 164008});
    g_all_user_item_create(4); // the item's idx equals the number of a tier
    g_set_user_item_iid(4, low->iid);
    // The argument 4 could mean a tier or an item. The request has to name one item by its iid,
    // not a whole tier of equipment.
    game.open(question, 4);
    game.tap(question, "Button_QD");
    CHECK(game.sent() == Message(Network::MsgGuildItemDeleteRequest).int16(1).int64(low->iid));
}

TEST_CASE("in the warehouse window the player can donate several items, filter, and destroy a selection") {
    Game game;
    game.reach(window);
    const auto cells = [&] { return filledCells(game.widget<PageView>(window, "PageView_Items"), 1); };
    play(game, window, "Button_donate");
    play(game, *cells().at(2));
    inTip(game, "Button_Offer");
    CHECK(game.text(window, "Label_getPoint") == "300");
    play(game, window, "Button_all");
    CHECK(game.text(window, "Label_getPoint") == "430");
    game.take(164001); // items that are gone are not sent
    play(game, window, "Button_send");
    CHECK(game.text(window, "Label_contribution") == "5580");

    // Button_clear and Button_Clear differ in one letter: the first turns on the mode for
    // destroying, the second destroys the selection.
    play(game, window, "Button_clear");
    CHECK(game.text(window, "Label_num") == "14/200");
    play(game, rowOf(game, window, "ScrollViewType", 3));
    CHECK(cells().size() == 3);
    // This selects the three filtered items, and the tap on the first cell takes one out again.
    // Two are destroyed, so 14 becomes 12.
    play(game, window, "Button_SelectAll");
    play(game, *cells().at(0));
    play(game, window, "Button_Clear");
    CHECK(game.text(window, "Label_num") == "12/200");
    CHECK(g_equip_clear_data_size() == 0);
}

TEST_CASE("while the player chooses what to donate, the bag changes under the choice") {
    Game game;
    game.reach(window);
    play(game, window, "Button_donate");
    auto& grid = game.widget<PageView>(window, "PageView_Items");
    const auto offered = [&] { return filledCells(grid, 1).size(); };
    const auto stagedIn = [&](std::size_t slot) {
        return game.widget<Panel>(window, "Panel_Staging").children().at(slot)->children().size() > 1;
    };
    const std::size_t before = offered();
    for (int piece = 0; piece < 2; ++piece) {
        play(game, *filledCells(grid, 1).at(0));
        inTip(game, "Button_Offer");
        game.wait(1);
    }
    CHECK(offered() == before - 2);

    const Node& first = *filledCells(grid, 1).at(0);
    const Point at = first.toWorld(middleOf(first));
    // The finger is still down when the new item arrives. Rebuilding the grid now would remove the
    // touched cell and lose the tap, so the count stays at before - 2. It rises to before - 1
    // after the tip has closed, and the two staged items keep their slots.
    game.host.stage.touch(TouchPhase::Began, at);
    game.give(164008);
    game.wait(0.1);
    CHECK(offered() == before - 2);
    game.host.stage.touch(TouchPhase::Ended, at);
    CHECK(game.host.tips.seek("Button_Offer"));
    game.tapOutside();
    game.wait(0.1);
    CHECK(offered() == before - 1);
    CHECK(stagedIn(0));
    CHECK(stagedIn(1));
}

TEST_CASE("a filter chosen on a later page of the warehouse window shows the first page of what it finds") {
    Game game;
    game.reach(window);
    play(game, window, "Button_clear");
    auto& grid = game.widget<PageView>(window, "PageView_Items");
    // Pages count from 0, so this is the second one. The filter finds few items, and staying here
    // would show an empty page.
    grid.turnTo(1, false);
    play(game, rowOf(game, window, "ScrollViewType", 3));
    CHECK(grid.page() == 0);
}

TEST_CASE("the warehouse window stays on its page when its items change") {
    Game game;
    game.reach(window);
    // The version has to differ in each pass, because a repeated one is ignored. The second pass
    // checks the same in the mode for destroying. Page index 2 is shown to the player as 3.
    for (int version = 91; version <= 92; ++version) {
        if (version == 92) play(game, window, "Button_clear");
        game.widget<PageView>(window, "PageView_Items").turnTo(2, false);
        game.host.deliver(Message(Network::MsgGuildItemGetResponse).int32(version).int16(13));
        CHECK(game.text(window, "Label_num") == "13/200");
        CHECK(game.widget<PageView>(window, "PageView_Items").page() == 2);
        CHECK(game.text(window, "Label_24").starts_with("3/"));
    }
}

TEST_CASE("destroying an item never destroys another one that has taken its slot meanwhile") {
    Game game;
    game.reach(window);
    play(game, window, "Button_clear");
    const auto ask = [&] {
        play(game, *filledCells(game.widget<PageView>(window, "PageView_Items"), 1).at(0));
        inTip(game, "Button_Offer");
        // The event that opens the question carries the item's index, which gives the item that
        // the question is about.
        return gdAllUserItem[static_cast<int>(dataOfEvent("ui_open", 2).num())];
    };
    const auto before = stored();
    const ItemPtr first = ask();
    CHECK(game.text(question, "Text_Question") ==
          "是否确认摧毁装备【" + gdItems[first->sid]["name"].text() + "】");
    play(game, question, "Button_QD");
    CHECK(!gdUserItem.byIid(first->iid));
    CHECK(stored() == before - 1);

    const int slot = ask()->idx;
    // Another item now sits in the slot that the open question refers to. Confirming has to
    // compare the iid, send nothing and close the question.
    g_set_user_item_iid(slot, placeItem({guildCells.last, 164008})->iid);
    game.allSent();
    play(game, question, "Button_QD");
    CHECK(game.allSent().empty());
    CHECK(!game.isOpen(question));
}

TEST_CASE("a member is made an elder through the post selector") {
    Game game;
    game.reach(info);
    Node& button = *rowOf(game, info, "ListView_Members", 4).seek("Button_Post");
    play(game, button);
    game.tapOutside();
    CHECK(!game.isOpen("Combobox"));
    CHECK(game.allSent().empty());
    play(game, button);
    Node& elder = *game.host.screen("Combobox")->layout().children().at(1);
    // The title is read before the tap, since choosing an entry closes the Combobox that owns this
    // label.
    const std::string offered = dynamic_cast<Label&>(*elder.seek("Label_nickname")).text();
    play(game, elder);
    CHECK(!game.isOpen("Combobox"));
    CHECK(columnOf(game, info, "ListView_Members", "guild.member.title.nickname") ==
          Texts{"会长", "副会长", offered, "元老"});

    game.takeNotes();
    play(game, *rowOf(game, info, "ListView_Members", 1).seek("Button_Post"));
    play(game, *game.host.screen("Combobox")->layout().children().at(1));
    CHECK(wasTold(game, "无法对自己职位进行调整!"));
}

TEST_CASE("the first warehouse data is shown even with version 0, and a repeat is ignored") {
    Game game;
    game.host.answers = false;
    game.open(window);
    // Both messages carry version 0. The first is shown although nothing newer than 0 has come,
    // and the second, with five items, counts as a repeat.
    for (const int count : {0, 5})
        game.host.deliver(Message(Network::MsgGuildItemGetResponse).int32(0).int16(count));
    CHECK(game.text(window, "Label_num") == "0/200");
}

TEST_CASE("a red envelope can be handed out again if the answer to the first try is lost") {
    Game game;
    game.reach(envelopes);
    fillEnvelope(game);
    game.host.answers = false;
    game.allSent();
    // The second tap is ignored while the first request is open. After ten seconds without an
    // answer the request counts as lost, and the button sends again with the amounts still filled
    // in.
    for (int i = 0; i < 2; ++i) game.tap(envelopes, "Button_46");
    CHECK(game.allSent().size() == 1);
    game.wait(10.1);
    game.tap(envelopes, "Button_46");
    CHECK(game.allSent().size() == 1);
}

TEST_CASE("a red envelope is handed out only once and grabbed only once") {
    Game game;
    game.reach("GuildPanel"); // the usual way to the page would add an envelope
    game.tap(*tabs(game)[4]);
    game.wait(1);
    fillEnvelope(game);
    game.tap(envelopes, "Button_46");
    // Neither the answer to a grab nor a notice about envelopes concerns the handout that is still
    // open. If one of them released the button, the next tap would send a second request, and
    // sent() would not find just the one.
    finish("HandleMessageGrabHongBaoResponse");
    msgChange("HandleMessageUpdateSubHongBaoNotify", 974);
    play(game, envelopes, "Button_46");
    CHECK(game.sent() == Message(Network::MsgHandoutHongBaoRequest).int32(8).int32(2).string("").int16(0));
    CHECK(game.text(envelopes, "Label_total") == "请输入元宝数");
    game.wait(1);
    CHECK(tabs(game)[4]->seek("red_point")->isShown());
    play(game, envelopes, "Button_grab");
    CHECK(lines(game, envelopes, "ListView_14") == Texts{"云中客抢到了4元宝"});
    // The envelope now names a receiver other than the player's current name, as after a change of
    // name. It must still count as grabbed.
    gdvorlen::set_sub_data("red_envelop", "envelop1", 1, "receiver", "旧名字");
    CHECK(!g_getvalue_isGuildRedbag());
}

TEST_CASE("the envelopes of a guild don't stay with a player who has left it or was dismissed") {
    Game game;
    game.reach(envelopes);
    // Required first, because the check at the end would mean nothing if there had been no
    // envelope.
    REQUIRE(g_getvalue_isGuildRedbag());
    way::in(Situation::NoGuild)(game.host);
    CHECK_FALSE(g_getvalue_isGuildRedbag());
}

TEST_CASE("the guild's totem and halos are upgraded with contribution points") {
    Game game;
    game.reach("GuildtutengPanel");
    for (int level = 1; level <= 2; ++level) play(game, "GuildtutengPanel", "Button_upgrade3");
    CHECK(game.text("GuildtutengPanel", "Label_attrdes3") == "6");
    CHECK(!game.isShown("GuildtutengPanel", "Button_upgrade3"));
    play(game, hub, "Button_close");

    game.reach(halos);
    game.host.answers = false;
    // Two taps before an answer make one request. The refusal has to free the button again, or the
    // three upgrades below could not start.
    for (int taps = 0; taps < 2; ++taps) game.tap(halos, "Button_SJ");
    CHECK(game.allSent().size() == 1);
    game.refuse(FuncProp::HHGH_UpLevel, 940);
    for (int level = 1; level <= 3; ++level) play(game, halos, "Button_SJ");
    CHECK(game.text(halos, "Label_contribution") == "900");
    CHECK(game.text(halos, "Label_Button") == "MAX");
    CHECK(game.text(halos, "Label_ReqContribute") == "");
}

TEST_CASE("a halo's upgrade button dims when the contribution is spent elsewhere, and explains why") {
    Game game;
    game.reach(halos);
    CHECK(game.widget<Button>(halos, "Button_SJ").isBright());
    setProp(attr_guild_contribution, 0);
    CHECK_FALSE(game.widget<Button>(halos, "Button_SJ").isBright());
    // A dim button still takes taps, so that it can tell the player what is missing.
    game.tap(halos, "Button_SJ");
    CHECK(wasTold(game, "个人贡献点不足"));
    CHECK(game.allSent().empty());
}

TEST_CASE("a halo's upgrade button stays dim until the answer, even if contribution arrives meanwhile") {
    Game game;
    game.reach(halos);
    game.host.answers = false;
    game.tap(halos, "Button_SJ");
    // The change of contribution makes the panel judge the button again. The open request must
    // outweigh it, and the refusal ends that state.
    addProp(attr_guild_contribution);
    game.wait(0.1);
    CHECK_FALSE(game.widget<Button>(halos, "Button_SJ").isBright());
    game.refuse(FuncProp::HHGH_UpLevel, 940);
    CHECK(game.widget<Button>(halos, "Button_SJ").isBright());
}

TEST_CASE("the guild's boss instance can be opened and entered, and its quest reward claimed") {
    Game game;
    game.reach("GuildBuildingBossInstance");
    // The first tap opens the instance and turns the button into the one for travelling there,
    // which the second tap uses.
    play(game, "GuildBuildingBossInstance", "Button_Open");
    CHECK(game.text("GuildBuildingBossInstance", "Button_Open") == "传送");
    play(game, "GuildBuildingBossInstance", "Button_Open");
    CHECK(game.role.map == 1161);

    game.reach("GuildTaskPanel");
    game.wait(1);
    const auto& leaders = game.widget<Panel>("GuildTaskPanel", "Panel_Leaders").children();
    // The third one looks like a vice master, but is an elder.
    REQUIRE(leaders.size() == 3);
    CHECK(dynamic_cast<Label&>(*leaders[2]->seek("guild.city.label.rolename1")).text() == "元老");
    const int before = CommonFunc::getItemCount(30003);
    play(game, "GuildTaskPanel", "Button_GetReward");
    CHECK(game.text("GuildTaskPanel", "Button_GetReward") == "已领取");
    CHECK(CommonFunc::getItemCount(30003) == before + 5);
}

TEST_CASE("a guild team goes through the forbidden land and claims its reward") {
    Game game;
    game.reach("GuildActivityPanel");
    play(game, "GuildActivityPanel", "Button_104");
    play(game, "GuildJDmainPanel", "Button_1");
    play(game, "GuildJDteamPanel", "Button_invite");
    play(game, "GuildJDteamPanel", "Button_enter");
    confirm(game);
    CHECK(game.text(land, "Label_55") == "10%");
    const std::string time = game.text(land, "zzzl_namre");
    game.wait(2);
    // The times are compared as text, which gives the right order as long as the number of digits
    // stays the same.
    CHECK(game.text(land, "zzzl_namre") < time);
    play(game, land, "Button_back");
    play(game, "FloatPanel", "Button_QX");
    game.wait(40);
    CHECK(game.text(land, "Label_80") == "领取奖励");
    game.allSent();
    // This tap isn't answered before the next one, so the reward could be claimed twice. One
    // request and a closed panel are expected.
    game.tap(land, "Button_back");
    play(game, land, "Button_back");
    CHECK(std::ranges::count(game.allSent(), functionRequest(FuncProp::guild_team_get_reward)) == 1);
    CHECK(!game.isOpen(land));
    game.reach("GuildActivityPanel");
    CHECK(game.text("GuildActivityPanel", "Label_cishu") == "2/3");
}

TEST_CASE("a guild team that is founded while the list of teams is open can be shown from there") {
    constexpr const char* list = "GuildJDmainPanel";
    Game game;
    game.reach(list);
    game.tap(list, "Button_2");
    CHECK(wasTold(game, "请先创建行会队伍！"));
    // The team is founded behind the open list, without a tap in it. Both buttons must notice: one
    // refuses a second team, the other shows the new one.
    serve(functionRequest(FuncProp::MJTZ_Create_Team, 1));
    game.tap(list, "Button_1");
    CHECK(wasTold(game, "您已在队列中！"));
    game.tap(list, "Button_2");
    CHECK(game.isOpen("GuildJDteamPanel"));
}

TEST_CASE("while another map change is pending, the guild team's leader is not asked to enter") {
    Game game;
    game.reach("GuildJDteamPanel");
    // Starts another map change and leaves it unanswered; otherwise Button_enter would ask for
    // confirmation, as in the run through the forbidden land.
    sendEntry(instanceRequest(EID::txdy));
    game.tap("GuildJDteamPanel", "Button_enter");
    CHECK_FALSE(game.isOpen("FloatPanel"));
}

TEST_CASE("a fraction can be typed, and only its whole part is donated") {
    Game game;
    game.reach(donation);
    auto& field = game.widget<TextField>(donation, "Label_yuanbao");
    // The amount is capped at 999999. Later the button adds one to 1.5, and of the resulting 2.5
    // the whole part 2 is sent, while 0.5 has no whole part and sends nothing.
    field.type("1e30");
    CHECK(field.text() == "999999");
    field.setText("");
    field.type("1.5");
    game.tap(donation, "Button_plus2");
    CHECK(field.text() == "2.5");
    game.tap(donation, "Button_donateover");
    CHECK(game.sent() == Message(Network::MsgGuildDonateRequest).int32(3).int32(2));
    field.type("0.5");
    game.tap(donation, "Button_donateover");
    CHECK(game.allSent().empty());
}

TEST_CASE("the answer to a donation leaves alone what the player has typed meanwhile") {
    Game game;
    game.reach(donation);
    auto& field = game.widget<TextField>(donation, "Label_yuanbao");
    field.type("20");
    game.tap(donation, "Button_donateover");
    field.type("30");
    serve(game.sent());
    CHECK(field.text() == "30");
}

TEST_CASE("funds that others donate appear at once, and a typed amount stays") {
    const auto setFunds = [](int funds) { GuildData::setGuildProp(GuildProp::guild_money, funds); };
    Game game;
    game.reach(donation);
    auto& field = game.widget<TextField>(donation, "Label_yuanbao");
    field.type("20");
    // The funds change without a donation by this player, so the label has to follow the guild's
    // property and leave the field alone.
    setFunds(9000);
    CHECK(game.text(donation, "curmoney") == "9000");
    CHECK(field.text() == "20");
    play(game, donation, "Button_see");
    setFunds(9500);
    CHECK(game.text("GuildUpLevelPanel", "Label_cur5") == "9500");
}

TEST_CASE("the guild's first tab updates after a new notice, a level-up and an emptied member list") {
    Game game;
    game.reach("GuildDeclarationPanel");
    game.widget<TextField>("GuildDeclarationPanel", "TextField_24").type("明晚攻城");
    play(game, "GuildDeclarationPanel", "Button_QD_0");
    CHECK(game.text(info, "Label_22") == "明晚攻城");

    play(game, info, "Button_6");
    const Node& levels = game.host.screen("GuildUpLevelPanel")->layout();
    // Counted before the level-up, so that one more child afterwards proves that something was
    // added to the layout.
    const std::size_t plain = levels.children().size();
    setProp(attr_gold, 400);
    serve(Message(Network::MsgGuildDonateRequest).int32(3).int32(400));
    CHECK(game.text("GuildUpLevelPanel", "Label_cur1") == "4级");
    CHECK(levels.children().size() == plain + 1); // the effect was added
    CHECK(game.text(info, "guildlvl") == "4");

    // Without members there are no pages, yet the current page is still shown as 1.
    gdvorlen::clear_sub_all("guild", GuildData::members);
    msgChange("HandleMessageGuildMemberChangeNotify");
    CHECK(game.text(info, "Label_Page") == "1/0");
}

TEST_CASE("the activity tab enters the siege and the secret realm only while they run") {
    for (const auto& [button, event] : {std::pair{"Button_1", EID::gcz}, {"Button_2", EID::bhmj}}) {
        Game game;
        game.reach("GuildActivityPanel");
        CHECK(!game.widget<Button>("GuildActivityPanel", button).isTouchable());
        // This state is what makes the button touchable; until then it takes no taps. A new Game
        // for each event keeps one from opening the other.
        gdvorlen::set_data("activity", "event_state_" + std::to_string(event), 1);
        game.tap("GuildActivityPanel", button);
        CHECK(game.sent() ==
              Message(Network::MsgInstanceFunctionRequest).int32(event).int32(1).int64(0).int64(0).int64(0));
    }
}

TEST_CASE("a member who becomes vice master can open a boss and destroy stored items at once") {
    const auto promote = [](Game&) { setProp(attr_guild_post, viceMasterPost); };
    // Each row names a screen, a widget, its state as an elder, the change, and the state expected
    // right after it. The last argument sets the elder's post.
    checkFollows({{bosses, "Button_Open", "disabled", promote, "usable"},
                  {window, "Button_clear", "hidden", promote, "usable"},
                  {tab, "bt_CuiHui", "hidden", promote, "usable"}},
                 [](Game&) { setProp(attr_guild_post, elderPost); });
}

TEST_CASE("the arrows scroll the list of bosses to its end and back") {
    Game game;
    game.reach(bosses);
    const auto& list = game.widget<ListView>(bosses, "ListView_Item");
    game.tap(bosses, "Panel_Right");
    // The scrolling takes a moment, so right after the tap the end isn't reached. The arrow
    // disappears once it is.
    CHECK(list.offset().x < list.range().x);
    game.wait(0.3);
    CHECK(!game.isShown(bosses, "Panel_Right"));
    play(game, bosses, "Panel_Left");
    CHECK(list.offset().x == 0);
}

TEST_CASE("the reward of the guild's quest rises with its multiplier") {
    const auto triple = [](Game&) { setProp(attr_guild_task_reward_addition, 3); };
    // The basic reward is 5, so a multiplier of 3 gives 15.
    checkFollows({{"GuildTaskPanel", "Label_Reward", "5", triple, "15"}});
}
