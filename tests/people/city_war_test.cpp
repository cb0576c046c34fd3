/*
 * Plays through the screens of the city war: the officials and their appointment, the rewards, the
 * siege application and the worship of the lord. World data, counters and server answers are set
 * by hand, and the tests read back names, buttons and the clothes on the figures. With
 * host.answers off a request stays open until the test delivers its answer with serve() or
 * finish(), which makes late, foreign and refused answers possible. Several tests call allSent()
 * just to empty the list of messages before the step that matters.
 */
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "logic/events/server_days.h"
#include "logic/guild/city_war.h"
#include "logic/main/main_entry.h"
#include "logic/runtime/store.h"
#include "people.h"
#include "screens/figures/figure.h"
#include "value/text.h"

using namespace WorldProp;

namespace {

constexpr char hub[] = "GuildHegemonyPanel", officials[] = "LongChengHegemonyPanel",
               picker[] = "LongChengSetPanel", rewards[] = "LongChengRewardPanel",
               application[] = "LongChengApplicatePanel", worship[] = "CityWorshipPanel",
               playerData[] = "MsgSyncOtherPlayerDataNotify";
constexpr int day = 86400;

// The widgets have the same names for each post, so the search starts at the post's own title
// image. Posts count from 1. A widget of another type makes the cast throw.
template <class T> T& ofPost(Game& game, int post, const char* name) {
    return dynamic_cast<T&>(*game.widget<Widget>(officials, "Image_Title" + std::to_string(post)).seek(name));
}

// Returns the picture of the clothes on the first figure at that place, or an empty text if no
// figure stands there. Tests use this to tell a vacant post from one with plain clothes.
std::string bodyIn(Game& game, const char* screen, const std::string& place) {
    const auto& figures = game.widget<Widget>(screen, place).children();
    if (figures.empty()) return "";
    return dynamic_cast<Image&>(*figures[0]->childByTag(HeroModelType::Type_Cloth)).picture();
}

// Index 0 is post 1, and a vacant post gives an empty text.
Texts holders(Game& game) {
    Texts names;
    for (int post = 1; post <= cityPosts; ++post)
        names.push_back(ofPost<Label>(game, post, "Label_Holder").text());
    return names;
}

Message dataOf(std::int64_t player) {
    return Message(Network::MsgGetOtherPlayerDataRequest).int64(player).int32(0);
}

// Acts as the arrival of a player's data, whether or not it was asked for. Gender 1 leads to the
// m_ pictures and 2 to the f_ pictures.
void bring(Game& game, std::int64_t player, int gender) {
    game.host.viewed = {player, "", 1, gender, 80, {}};
    finish(playerData);
}

double bar(Game& game) { return game.widget<ProgressBar>(worship, "ProgressBar").percent(); }

} // namespace

TEST_CASE("the city master can appoint an official to the vacant post and enter the siege") {
    Game game;
    game.reach("ActivityTopPanel");
    const auto& icons = topBarEntries();
    // The button is found by the screen that it opens, so the test doesn't depend on the order of
    // the bar. Buttons count from 1, hence the + 1 below.
    const auto icon =
        std::ranges::find_if(icons, [](const auto& one) { return one.screen == std::string(hub); });
    play(game, "ActivityTopPanel", format("Button_Activity%d", icon - icons.begin() + 1).c_str());
    game.wait(2);
    CHECK(game.text(officials, "Label_28") == "12月27日20:00-21:00(周日)"); // day four of the server
    CHECK(game.text(officials, "Label_GuildName") == "长风阁");
    CHECK(game.text(officials, "Label_2_1") == "3");
    CHECK(holders(game) == Texts{"云中客", "沧海一粟", "听雪", "山间月", ""});
    CHECK(bodyIn(game, officials, "Panel_Model1") == "m_002.png"); // the clothes that the role is wearing
    // The first post belongs to the city's master and can't be given away here.
    CHECK(!ofPost<Button>(game, 1, "Button_Set").isTouchable());

    game.tap(ofPost<Button>(game, 5, "Button_Set"));
    // Empties the list, so that the check after the tap sees what this tap has sent.
    game.allSent();
    game.tap(picker, "Button_Agree"); // before the list has its first row
    CHECK(game.allSent().empty());
    game.wait(1);
    CHECK(columnOf(game, picker, "ListView_Name", "Label_Level").at(1) == "1转82级");
    game.tap(rowOf(game, picker, "ListView_Name", 2));
    // A response with code 903 has to leave the dialog open and the row chosen, as the next step
    // agrees in that same dialog.
    finish("HandleMessageGuildGCZSetJobResponse", 903);
    play(game, picker, "Button_Agree");
    CHECK(!game.isOpen(picker));
    CHECK(holders(game).back() == "听雪");
    CHECK(bodyIn(game, officials, "Panel_Model5") == "f_ty_01.png");

    finish("HandleMessageMapTransferNotify");
    CHECK(game.called("playSound " + std::to_string(SoundEffect::transmit)));

    setProp(EntityProp::attr_event_in, EID::mnhs);
    play(game, officials, "Button_Go");
    CHECK(wasTold(game, "押镖过程中无法参与攻城活动！"));
    setProp(EntityProp::attr_event_in, 0);
    // Without an automatic answer it can be seen that the hub closes on the tap itself; the role
    // is in the siege only after the request has been served.
    game.host.answers = false;
    game.allSent();
    game.tap(officials, "Button_Go");
    CHECK(!game.isOpen(hub));
    serve(game.sent());
    CHECK(HeroData::isInEvent(EID::gcz));
}

TEST_CASE("the officials' models load despite a vacant post, another player's data and a refusal") {
    Game game;
    game.host.answers = false;
    // Vacates the first post, both the number and the name.
    setWorldData(prop_gcz_job_master, 0);
    setWorldText(prop_gcz_job_master, "");
    game.open(hub);
    // Loading skips the vacant first post and begins with the holder of the second.
    CHECK(game.allSent().at(0) == dataOf(100860004));
    // Data of a player who wasn't asked for must not count as the answer, so no further request
    // goes out.
    bring(game, 77, 2);
    CHECK(game.allSent().empty());
    // The looks are fetched one after another: each awaited answer sets off the request for the
    // next holder.
    bring(game, 100860004, 1);
    CHECK(game.sent() == dataOf(100860009));
    bring(game, 100860009, 2);
    CHECK(game.sent() == dataOf(100860031));
    // Five empty texts, because the names aren't shown before the last request has been settled.
    CHECK(holders(game) == Texts(5));
    // A refusal settles it too. The names appear, and the fourth figure falls back to m_ty_01.png.
    finish(playerData, 915);
    CHECK(holders(game) == Texts{"", "沧海一粟", "听雪", "山间月", ""});
    CHECK(bodyIn(game, officials, "Panel_Model3") == "f_ty_01.png");
    CHECK(bodyIn(game, officials, "Panel_Model4") == "m_ty_01.png");
    game.tap(ofPost<Button>(game, 1, "Button_Set"));
    game.tap(picker, "Button_Close");

    game.tap(ofPost<Button>(game, 2, "Button_Set"));
    game.tap(picker, "Button_Close");
    // Opening and closing the dialog for post 2 must not make the page take foreign data for that
    // post: the figure would change from m_ to f_ clothes.
    bring(game, 77, 2);
    CHECK(bodyIn(game, officials, "Panel_Model2") == "m_ty_01.png");
}

TEST_CASE("a post that was vacated doesn't show its old holder, whose name the core may keep") {
    Game game;
    // The post's text isn't touched and may still hold the old name, so the page has to go by the
    // number.
    setWorldData(cityPostProperty(2), -1, 2);
    game.reach(officials);
    game.host.answers = true;
    game.wait(2);
    CHECK(holders(game) == Texts{"云中客", "", "听雪", "山间月", ""});
}

TEST_CASE("the answer for one post fills that post, and leaves the dialog of the next one open") {
    Game game;
    game.reach(officials);
    for (const int post : {4, 5}) setWorldText(cityPostProperty(post), "");
    std::vector<Message> appointments;
    // Both requests are kept back. The dialog for post 4 is closed by hand before its answer,
    // while the one for post 5 stays open.
    for (const auto& [post, member] : {std::pair{4, 2}, {5, 3}}) {
        game.tap(ofPost<Button>(game, post, "Button_Set"));
        game.wait(1);
        game.tap(rowOf(game, picker, "ListView_Name", member));
        game.allSent();
        game.tap(picker, "Button_Agree");
        appointments.push_back(game.sent());
        if (post == 4) game.tap(picker, "Button_Close");
    }
    // This answer arrives under the dialog for post 5. It has to fill post 4 and leave that dialog
    // alone; the second answer is the one that closes it.
    serve(appointments[0]);
    CHECK(game.isOpen(picker));
    serve(appointments[1]);
    CHECK_FALSE(game.isOpen(picker));
    game.host.answers = true;
    // Serves the requests that have gathered since, so that the page can finish loading the new
    // holders.
    for (const Message& request : game.allSent()) serve(request);
    game.wait(1);
    CHECK(holders(game) == Texts{"云中客", "沧海一粟", "听雪", "听雪", "云中客"});
}

TEST_CASE("an appointment closes its dialog and shows the new holder, even after more than ten seconds") {
    Game game;
    game.reach(officials);
    game.host.answers = false;
    game.tap(ofPost<Button>(game, 4, "Button_Set"));
    game.wait(1);
    game.tap(rowOf(game, picker, "ListView_Name", 2));
    game.allSent();
    game.tap(picker, "Button_Agree");
    const Message appointment = game.sent();
    // Long enough to outlast a limit of ten seconds on waiting for the answer, which must still be
    // accepted afterwards.
    game.wait(11);
    game.host.answers = true;
    serve(appointment);
    CHECK_FALSE(game.isOpen(picker));
    game.wait(1);
    CHECK(holders(game) == Texts{"云中客", "沧海一粟", "听雪", "听雪", ""});
}

TEST_CASE("officials can't be appointed during the siege, and a city without an owner opens on its rewards") {
    Game game;
    // Puts the host into the prepared situation with this name, here the beginning of the siege.
    way::drawer("攻城战开始")(game.host);
    game.host.answers = true;
    game.open(hub);
    game.wait(2);
    // The vacant post loses its button and shows the label for an empty post in its place.
    CHECK(!ofPost<Button>(game, 5, "Button_Set").isShown());
    CHECK(ofPost<Label>(game, 5, "Label_Empty").isShown());
    game.tap(hub, "Button_Close");

    way::drawer("龙城无主")(game.host);
    game.open(hub);
    REQUIRE(game.isOpen(rewards));
    // The officials' page can still be reached by its tab, but shows neither the days held nor any
    // title for the first post.
    game.tap(hub, "Button_Panel1");
    CHECK(!game.isShown(officials, "Label_day"));
    CHECK(!game.isShown(officials, "Image_Title1"));
}

TEST_CASE("a role that the player leaves behind keeps no post in the city") {
    Game game;
    // Adds two posts to the first one, which the role holds already. After the change of role
    // posts 1, 3 and 5 are empty, while 2 and 4 keep their holders.
    for (const int post : {3, 5})
        serve(Message(Network::MsgGuildGCZSetJobRequest).int16(cityPostProperty(post)).int64(game.role.id));
    way::in(Situation::NewRole)(game.host);
    Texts names;
    for (int post = 1; post <= cityPosts; ++post) names.push_back(getWorldDataS(cityPostProperty(post)));
    CHECK(names == Texts{"沧海一粟", "", "", "山间月", ""});
}

TEST_CASE("the open page of the officials follows the city from owner to owner") {
    const auto conquer = [](Game& game, std::int64_t guild, const char* name, std::int64_t master,
                            const char* masterName) {
        // A conquest rewrites all posts: the first gets the new master and the others become
        // vacant, so nobody stays on from the previous owner.
        for (int post = 1; post <= cityPosts; ++post) {
            setWorldData(cityPostProperty(post), post == 1 ? master : 0);
            setWorldText(cityPostProperty(post), post == 1 ? masterName : "");
        }
        setWorldData(city_master_guild, guild);
        setWorldText(city_master_guild, name);
        // Gives the open page time to notice the new data and redraw itself.
        game.wait(2);
    };
    Game game;
    // Read while the player's guild still holds the city; after the first conquest it would be
    // another guild's id.
    const std::int64_t ownGuild = holdingGuildId();
    game.reach(officials);
    game.host.answers = true;
    conquer(game, 3002, "破晓", 100860009, "听雪");
    CHECK(game.text(officials, "Label_GuildName") == "破晓");
    CHECK(holders(game) == Texts{"听雪", "", "", "", ""});
    CHECK(bodyIn(game, officials, "Panel_Model1") == "f_ty_01.png");
    CHECK(bodyIn(game, officials, "Panel_Model2") == "");

    // Guild 0 stands for a city without an owner. The page then shows 无 and has to take down the
    // title and the figure of the previous lord.
    conquer(game, 0, "", 0, "");
    CHECK(game.text(officials, "Label_GuildName") == "无");
    CHECK_FALSE(game.isShown(officials, "Label_day"));
    CHECK_FALSE(game.isShown(officials, "Image_Title1"));
    CHECK(bodyIn(game, officials, "Panel_Model1") == "");

    // The own guild is back, though without a lord yet, and posts can be given away again.
    conquer(game, ownGuild, "长风阁", 0, "");
    game.tap(ofPost<Button>(game, 2, "Button_Set"));
    game.wait(1);
    game.tap(rowOf(game, picker, "ListView_Name", 2));
    setWorldData(cityPostProperty(1), HeroData::getPID()); // redraws the page behind the dialog
    setWorldText(cityPostProperty(1), "云中客");
    game.wait(2);
    // Chosen post and member have to survive the redraw behind the dialog, so that 听雪 ends up in
    // post 2.
    play(game, picker, "Button_Agree");
    CHECK(holders(game) == Texts{"云中客", "听雪", "", "", ""});
}

TEST_CASE(
    "the first post is filled and vacated on the open page, and the other officials keep their clothes") {
    // The number and the name are two separate pieces of data, and a page may see one of them
    // changed before the other.
    const auto appoint = [](std::int64_t player, const char* name) {
        setWorldData(cityPostProperty(1), player);
        setWorldText(cityPostProperty(1), name);
    };
    Game game;
    appoint(0, "");
    game.reach(officials);
    game.host.answers = true;
    game.wait(2);
    REQUIRE(bodyIn(game, officials, "Panel_Model3") == "f_ty_01.png");
    // From here on no looks arrive. The third figure must therefore keep the clothes that it has,
    // instead of losing them to a new round of loading.
    game.host.answers = false;
    appoint(HeroData::getPID(), "云中客");
    game.wait(2);
    CHECK(holders(game)[0] == "云中客");
    CHECK(bodyIn(game, officials, "Panel_Model3") == "f_ty_01.png");
    CHECK_FALSE(ofPost<Button>(game, 1, "Button_Set").isTouchable());

    appoint(0, "云中客"); // the name arrives later
    // Time enough for the page to meet the mixed state, with number 0 and the old name. Once the
    // name has gone as well, the post must be vacant and its button usable.
    game.wait(1.5);
    appoint(0, "");
    game.wait(2);
    CHECK(holders(game)[0] == "");
    CHECK(ofPost<Button>(game, 1, "Button_Set").isTouchable());
}

TEST_CASE(
    "the looks of a new lord are requested once, and until then he doesn't wear the old lord's clothes") {
    // Runs once with the same guild and once with a new guild name, since a change of owner must
    // not bring a different result.
    for (const bool changesGuild : {false, true}) {
        Game game;
        game.reach(officials);
        game.host.answers = true;
        game.wait(2);
        REQUIRE(bodyIn(game, officials, "Panel_Model1") == "m_002.png");
        game.host.answers = false;
        game.allSent();
        if (changesGuild) setWorldText(city_master_guild, "破晓");
        setWorldData(cityPostProperty(1), 100860009);
        setWorldText(cityPostProperty(1), "听雪");
        game.wait(2);
        // Any other picture, or no figure at all, is accepted while the answer is missing; just
        // the old lord's clothes are not.
        CHECK(bodyIn(game, officials, "Panel_Model1") != "m_002.png");
        CHECK(game.sent() == dataOf(100860009));
    }
}

TEST_CASE("the days for which a city is held count from 1 to 7 and then start again") {
    Game game;
    // The day of the conquest counts as 1. Six days later it is 7, and after seven days the count
    // is back at 1.
    for (const auto& [ago, held] : {std::pair{0, 1}, {3, 4}, {6, 7}, {7, 1}}) {
        setWorldData(city_master_seize_time, storedWorldTime() - ago * day);
        CHECK(daysCityHeld() == held);
    }
}

TEST_CASE("a touched reward shows one tip, and the rules can be scrolled") {
    Game game;
    game.reach(rewards);
    CHECK(bodyIn(game, rewards, "Image_Cloth") == "d_006.png");
    CHECK(game.text(rewards, "Label_36") == "龙城宝箱X5");
    const Point at = game.widget<Widget>(rewards, "Image_Item2").toWorld({40, 40});
    game.host.stage.touch(TouchPhase::Began, at);
    REQUIRE(!game.host.tips.children().empty());
    // The tip is removed by hand while the finger is still down, so one found after the later
    // phases would have been opened by them. Just the beginning of a touch may show a tip.
    game.host.tips.removeChildren();
    for (const TouchPhase phase : {TouchPhase::Moved, TouchPhase::Cancelled})
        game.host.stage.touch(phase, at);
    CHECK(game.host.tips.children().empty());

    game.tap(hub, "Button_Panel3");
    CHECK(game.text("LongChengDescPanel", "Text_Rules").ends_with("称号。"));
    // A range above 0 means that the rules are taller than their view and can be scrolled.
    CHECK(game.widget<ListView>("LongChengDescPanel", "ListView").range().y > 0);
}

TEST_CASE("the guild's activity tab leads to the siege application with its lists and rules") {
    Game game;
    const auto alliances = [&] { return columnOf(game, application, "ListView_103_R", "Label_RModel"); };
    const auto attackers = [&] { return columnOf(game, application, "ListView_103_L", "Label_LModel"); };
    game.reach("GuildActivityPanel");
    play(game, "GuildActivityPanel", "Button_104_0");
    CHECK(attackers() == Texts{"破晓", "听雨楼"});
    // The alliances aren't filled in yet on this way in; they appear after the tab has been opened
    // from the hub.
    CHECK(alliances().empty());
    play(game, hub, "Button_Panel2");
    game.allSent();
    play(game, hub, "Button_Panel4");
    CHECK(game.allSent().at(0) == Message(Network::MsgGuildGCZAttackListRequest).int32(2));
    CHECK(alliances() == Texts{"破晓的联盟", "归云庄的联盟"});

    game.tap(application, "Button_24_0");
    // With the first explanation open, a tap on the other button must not open a second one on
    // top. It works once the first has been closed.
    game.tap(application, "Button_24");
    CHECK(!game.isOpen("LongChengAppDesSM"));
    game.tap("LongChengAppDesGZ", "Panel_Root");
    game.tap(application, "Button_24");
    CHECK(game.text("LongChengAppDesSM", "Label_20_0") == "2.创建联盟的行会会长成为盟主。");
    // A touch on the page below, next to the explanation, is enough to close it.
    for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended})
        game.host.stage.touch(phase, game.host.screen(application)->layout().toWorld({20, 500}));
    CHECK(!game.isOpen("LongChengAppDesSM"));
    game.tap(application, "Button_50");
    game.tap(*game.host.tips.seek("Panel_Root"));

    play(game, application, "Button_accept_0");
    CHECK(wasTold(game, "守城方无法报名攻城战!"));
    // The player's guild holds the city and can't attack it. Once another guild is the owner, the
    // same button adds it to the attackers.
    setWorldData(city_master_guild, 3002);
    play(game, application, "Button_accept_0");
    CHECK(attackers().back() == "长风阁");

    gdvorlen::set_data("guild", "guild_ally_cnt", 2'000'000'000); // from a broken server
    finish("HandleMessageGuildGCZAttackListNotify");
    // The length of the list has to come from the alliances at hand and not from the stated count,
    // which would ask for two billion rows.
    CHECK(alliances().size() == 2);
    gdvorlen::set_data("guild", "guild_ally_cnt", 0);
    game.allSent();
    finish("HandleMessageJoininGuildAllyResponse");
    game.wait(1);
    // After the player has joined an alliance the count is asked for first and then the page.
    CHECK(game.allSent() == std::vector{Message(Network::MsgGetGuildAllyCntRequest).int32(0),
                                        Message(Network::MsgGetGuildAllyPageRequest).int32(1).int32(2)});

    gdvorlen::clear_sub_all("guild", "gcz_attack_guild_list");
    finish("HandleMessageGuildGCZAttackListNotify");
    // The row still exists in the list and is hidden, so visibility is checked here and not the
    // number of rows.
    CHECK(!rowOf(game, application, "ListView_103_R", 1).isVisible());
}

TEST_CASE("the siege application closes on a touch outside if it was opened without the hub") {
    Game game;
    game.open(application);
    game.tapOutside();
    CHECK(!game.isOpen(application));
}

TEST_CASE("a vote on the city's lord counts with the rolled multiplier, which then resets") {
    Game game;
    game.reach(worship);
    CHECK(game.text(worship, "Label_city_name") == "云中客");
    CHECK(game.text(worship, "Label_support2") == "75%");
    play(game, worship, "Button_refresh");
    CHECK(bar(game) == doctest::Approx(100.0 / 3));
    play(game, worship, "Button_right");
    confirm(game);
    CHECK(game.text(worship, "Label_surplus_times") == "9/10");
    CHECK(game.text(worship, "Label_support1") == "27%");
    // The vote has used up the rolled multiplier, so the bar falls from a third back to 0.
    CHECK(bar(game) == 0);

    play(game, worship, "Button_one_to_ten");
    confirm(game);
    // Answers are held back, so the second of the two taps below comes while the first vote is
    // still open.
    game.host.answers = false;
    game.allSent();
    game.tap(worship, "Button_left"); // a high multiple needs no confirmation
    game.tap(worship, "Button_left");
    CHECK(game.sent() == Message(Network::MsgMobaiBishiRequest).int16(1));
    // A refused vote must not cost the multiplier: the bar stays at 100 and falls to 0 only with
    // the success that follows.
    finish("HandleMsgMobaiBishiResponse", Refused::AtLimit);
    CHECK(bar(game) == 100);
    finish("HandleMsgMobaiBishiResponse", Error::Success);
    CHECK(bar(game) == 0);
    finish("HandleMessageRefreshMobaiPerResponse", Error::Success); // the same as before the vote
    // The refresh brings the same value as before the vote, and the bar still has to fill again.
    CHECK(bar(game) == 100);

    // Nine of the ten votes are used, so the next one is the last; after it even the refresh
    // button is disabled.
    setCounter({EID::czmb, 'y'}, 9);
    play(game, worship, "Button_left");
    CHECK(game.text(worship, "Label_surplus_times") == "0/10");
    CHECK(!game.widget<Button>(worship, "Button_refresh").isTouchable());
    game.tap(worship, "Button_Close");
    CHECK(!game.isOpen("NpcMainPanel"));
}

TEST_CASE("worship becomes available when its event starts, even without a lord or any votes") {
    Game game;
    const std::string state = "event_state_" + std::to_string(EID::czmb);
    gdvorlen::set_data("activity", state, 0);
    setWorldData(city_master_guild, 0);
    // Neither side has votes, so the total is 0. The share has to come out as 0% without a
    // division by it.
    for (const int side : {0, 1}) setWorldData(mobai_bishi_count, 0, side);
    game.reach(worship);
    CHECK(game.text(worship, "Label_city_name") == "无");
    CHECK(bodyIn(game, worship, "Image_80") == "");
    CHECK(game.text(worship, "Label_support1") == "0%");
    CHECK(!game.widget<Button>(worship, "Button_left").isTouchable());
    gdvorlen::set_data("activity", state, 1);
    // There is no wait in between: the button has to react to the new event state at once.
    CHECK(game.widget<Button>(worship, "Button_left").isTouchable());
}

TEST_CASE("the worship of the lord follows the votes of others, the player's level and a new lord") {
    const auto scorn = [](Game&) { setWorldData(mobai_bishi_count, 90, 1); };
    // One level below the required one, the nearest value that must disable the button.
    const auto fall = [](Game&) { setLevel(worshipLevel - 1); };
    const auto conquer = [](Game& game) {
        setWorldText(prop_gcz_job_master, "惊鸿");
        game.wait(1);
    };
    // A row gives the screen, the widget, what it shows at first, the change and what it has to
    // show afterwards while the page stays open.
    checkFollows({{worship, "Label_support2", "75%", scorn, "25%"},
                  {worship, "Button_left", "usable", fall, "disabled"},
                  {worship, "Label_city_name", "云中客", conquer, "惊鸿"}});
}

TEST_CASE("the city's master can't appoint anybody once the siege has begun") {
    const auto begin = [](Game&) {
        gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::gcz), 1);
    };
    // Before the siege this button is visible but disabled; its start has to hide it on a page
    // that is already open.
    checkFollows({{officials, "Button_Set", "disabled", begin, "hidden"}});
}
