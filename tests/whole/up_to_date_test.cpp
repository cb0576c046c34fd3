// What the player has changes while a screen is open, for example in a shop to which the screen itself leads.
#include "whole/every_screen.h"

#include "core/common_func.h"
#include "core/settings.h"
#include "core/tables.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"
#include "logic/skills/skill_records.h"
#include "logic/state/world_data.h"
#include "logic/tables/static_data.h"
#include "value/random.h"
#include "value/text.h"

#include <cstdio>
#include <filesystem>
#include <iostream>
#include <regex>
#include <span>
#include <sstream>
#include <sys/wait.h>
#include <unistd.h>

using namespace EntityProp;

namespace {

// Matches the changes "strength", "levels" and "levels and rebirths".
constexpr const char* anyGrowth = "strength|levels.*";

// Screens that rightly differ from one that opens after the change.
const struct {
    // Both must match the whole name. compare skips such a pair before it looks at the screen, so
    // a row that is too wide hides real differences.
    const char *screen, *change; // regular expressions
    const char* reason;
} mayDiffer[] = {
    {"MainPanel|HeroMainPanel", "points|an empty purse",
     "the window opens on the page of what the player can upgrade"},
    {"TeamPanel|GuildJDteamPanel|TeamCaptainNotice", anyGrowth,
     "the levels are in the list of the team, which the sample server doesn't update"},
    {"LongChengSetPanel", anyGrowth, "the list of the members who can be appointed is filled once"},
    {"StallSellNote|TradeBankSellNote", "new items", "the way to it takes the first item in the bag"},
    {"DailyCheckInPanel|WelfarePanel", "VIP", "a VIP is signed in when the calendar opens"},
    {"PvpScorePanel", anyGrowth, "it shows the fighters as they were in the match"},
    {"PromoteBtnPanel", ".*",
     "it lists what the player could improve when it was opened, and closes on a tap"},
    {"GemstonePanel", "new items", "the core's grid lists gems in the order in which they arrived"},
    {"ShowStrengthenSuiteInfoPanel", "strength",
     "the pop-up closes before the player can strengthen a piece"},
    {"StrengthenPanel", "strength", "the test's way there only strengthens the pieces that have no level"},
    {"NewFunctionOpenPanel", "strength", "it describes the function whose icon the player tapped"},
    {"RankPanel", "strength|levels.*|skills, but.*", "the server sends each chart once"},
    {"GoldLeftEquipPanel|OtherHeroPanel|rankcharacterpanel", "levels and rebirths",
     "the way to it takes the first player in a chart"},
    {"RichangPanel|ActivityMainPanel|TipsdixiaPanel|zhuanshengshendianPanel|FivePanel", "levels.*|events.*",
     "the chosen activity, floor or element stays, even if another one would be chosen now"},
    {"OpenRechargePanel|OpenServerCHPanel|OpenSummerAct", "levels.*|an empty purse",
     "the open tab stays, although another one has a reward"},
    {"WelfarePanel", "levels.*", "it decides which tabs it has when it opens"},
    {"TowerDefenceExitPanel", "levels.*", "it shows the run that has just ended"},
    {"YaBiaoTipsPanel", "events.*|a new day",
     "it shows the escort that has just ended, which counts for the day"},
    {"NewFunctionNoticePanel", "levels and rebirths", "the guide closes it when nothing is left to announce"},
    {"GuildTaskPanel|GuildBuildingGuangHuanTips", "skills, but.*", "only the members of a guild can open it"},
    {"mysteriousshoptip", "a new day", "a question asks again if its price has changed"},
};

struct Change {
    // Matched against mayDiffer and printed when a check fails. Several changes may share a name,
    // as the portions of new items do.
    std::string name;
    // Runs either before the screen is opened or while it is open, so it must lead to the same
    // state both ways.
    Callback make;
};

struct Player {
    // If empty, the sample role is taken as it is.
    Callback start; // makes the sample role this player
    std::vector<Change> changes;
};

std::vector<std::int64_t> itemsThatStack() {
    constexpr std::int64_t token = 9; // never in the bag
    constexpr std::int64_t single[] = {ItemCategory::EQUIP, ItemProp::ItemCate_Rune, zodiacMedal, token};
    std::vector<std::int64_t> items;
    // Keeps the items whose category is not one of the single ones.
    for (const Key& key : gdItems.value().keys())
        if (std::ranges::find(single, gdItems[key]["cate"].num()) == std::end(single))
            items.push_back(key.number());
    return items;
}

// Chosen together with manyOrMore in comparable: a stack of 900 to 999 pieces is shown there as
// "(many)". With another amount, small differences in such stacks would no longer be hidden.
constexpr int manyItems = 900;

// Takes what the player has first, because some screens hear of a stack that grows, but not of a new one.
void giveAsNewStacks(const std::vector<std::int64_t>& items) {
    // Everything is taken before anything is given back. An item of which the player had 3 comes
    // back as 903, so the old pieces aren't lost.
    std::vector<int> held;
    for (const std::int64_t item : items) {
        held.push_back(CommonFunc::getItemCount(item));
        takeItem(item, held.back());
    }
    // Stops the test if an item can't be given, for otherwise the change would be smaller than its
    // name says.
    for (std::size_t i = 0; i < items.size(); ++i) REQUIRE(giveItem(items[i], held[i] + manyItems));
}

// What the player can spend.
constexpr int money[] = {attr_money, attr_nobind_money, attr_gold, attr_coupon};
// Both "points" and "an empty purse" go through this list, so an entry here is tested with growing
// and with vanishing values.
constexpr int points[] = {attr_guild_contribution,
                          attr_xiuwei_value,
                          attr_zhenqi,
                          attr_magic_value,
                          attr_magic_power,
                          attr_physical_power,
                          attr_score,
                          attr_intergration,
                          attr_fuwen_value,
                          attr_stone_value,
                          attr_soul_power_cnt,
                          attr_blessing,
                          attr_tickets_number,
                          attr_mine_score,
                          attr_achievement,
                          attr_achievement_integral,
                          attr_prestige_value,
                          attr_honor_cur,
                          attr_neigong_exp,
                          attr_treasure_integral,
                          attr_treasure_exp_bloodjade,
                          attr_treasure_exp_shield,
                          attr_treasure_exp_dragonsoul,
                          attr_treasure_exp_guanzhi,
                          attr_treasure_exp_kilin};
// What the player has recharged or spent in all.
constexpr int totals[] = {attr_recharge_money,
                          attr_gold_used,
                          attr_dayily_recharge,
                          attr_recharge_rank_gold,
                          attr_recharge_rank_gold2,
                          attr_recharge_rank_gold3,
                          attr_world_consume_gold_cnt,
                          attr_world_qx_recharge_gold,
                          attr_world_teachersday_recharge_gold,
                          attr_world_nationalday_recharge_gold,
                          attr_world_halloween_recharge_gold,
                          attr_world_thanksgiving_gold_cnt,
                          attr_world_doubleeleven_consume_gold,
                          attr_world_doubledenierext_gold_cnt,
                          attr_world_doubledenierext_gold_consumecnt,
                          attr_world_happynewyear_recharge_gold,
                          attr_world_happynewyear_consume_gold};

// The callback keeps a copy of the span, which points to the properties but doesn't hold them. The
// array has to outlive the callback, as the constants above do.
Callback add(std::int64_t amount, std::span<const int> properties) {
    return [=] {
        for (const int property : properties) addProp(property, amount);
    };
}

void getStronger() {
    constexpr int slots = 10;
    setLevel(HeroData::getLevel() + 1);
    addProp(attr_reborn);
    // Relies on the properties of the ten slots having consecutive numbers, starting with the
    // weapon and with the first stone.
    for (int slot = 0; slot < slots; ++slot) {
        addProp(attr_enhance_lv_weapon + slot);
        addProp(attr_stone_1_equip_1_lv + slot);
    }
    addProp(attr_combat_data_num, 100000);
}

void learnSkills() {
    for (const SkillRecord& skill : listedSkills()) {
        if (skill.learned) continue;
        // The experience is set before the message, so that it is already there when the screens
        // hear of the new skill.
        HeroData::setSkillExp(skill.id, 0);
        msgChange("HandleMessageAddSkillNotify", 0, skill.id);
    }
}

void loseGuild() {
    Host::current().answers = true; // the guild's window then asks for the list of all guilds
    way::in(Situation::NoGuild)(Host::current());
    // Sent last, when the role has already lost its guild, because a screen that is open learns of
    // it by this message.
    msgChange("HandleMsgUpdPlayerAllyIDNotify");
}

// What all players count together.
void countForAll() {
    using namespace WorldProp;
    // Raises the totals from whatever they are, so that the new values differ from those on the
    // open screen.
    for (const int total : {prop_world_vip_cnt, prop_qmhb_red_all_money, world_luckyDrawJackpot, EID::yqs})
        setWorldData(total, getWorldDataX(total) + 20);
    for (const int vote : {0, 1})
        setWorldData(mobai_bishi_count, getWorldData(mobai_bishi_count, vote) + 7, vote);
}

// Marks each event as running under a key made from its number: event 12 would be event_state_12.
void beginEvents() {
    for (const int event : {EID::mnhs, EID::gcz, EID::jqld, EID::txdy, EID::bhmj, EID::wmt, EID::czmb})
        gdvorlen::set_data("activity", "event_state_" + std::to_string(event), 1);
}

// What the role has used up is there again, and the other way round.
void changeCountsOfDay() {
    using namespace EID;
    constexpr int counts[] = {
        mnhs,         jyfb,           qsjingying,  qsgongxun, qschumo,    qscangqiong,
        richtz,       gfmrhyd,        xwdh,        ctg,       smsd,       zzzl_sd,
        hhjd,         czmb,           jb,          mbkfjjcpp, freerevive, freeclearredname,
        hdhxw,        hs_jyxz,        donatemoney, mrpgift,   qf_money,   qf_ticket,
        yaoqianshumf, yaoqianshubymf, lwcs};
    for (const int event : counts) {
        // Both counts are read before either is written. A count of 0 becomes 1, and any other
        // count becomes 0, so 3 turns into 0. Applying this twice doesn't restore the old value.
        const EventCounter before = eventCounter(event);
        setCounter({event}, !before.x);
        setCounter({event, 'y'}, !before.y);
    }
}

// The totals stay as they are, since an empty purse doesn't undo what was once recharged or spent.
void spendAll() {
    for (const int property : money) setProp(property, 0);
    for (const int property : points) setProp(property, 0);
}

// Needs a running game, because it reads the item table and the bag at once and not when a change
// is made.
std::vector<Change> changes() {
    constexpr std::size_t portions = 4; // which fit into the bag
    std::array<std::vector<std::int64_t>, portions> some;
    std::vector<std::int64_t> held;
    std::size_t next = 0;
    for (const std::int64_t item : itemsThatStack()) {
        // Deals the items out in turn: the first, fifth and ninth go into the first portion, the
        // second, sixth and tenth into the next.
        some[next++ % portions].push_back(item);
        // Only items that are already in the bag, so "more items" makes existing stacks grow,
        // while "new items" brings stacks that weren't there.
        if (CommonFunc::getItemCount(item)) held.push_back(item);
    }
    std::vector<Change> all{{"more items",
                             [=] {
                                 for (const std::int64_t item : held) giveItem(item, manyItems);
                             }},
                            {"VIP", [] { setProp(attr_vip_level, 9); }},
                            {"money", add(5000000, money)},
                            {"points", add(5000000, points)},
                            {"recharging and spending", add(5000000, totals)},
                            {"strength", getStronger},
                            {"skills, but no guild",
                             [] {
                                 learnSkills();
                                 loseGuild();
                                 countForAll();
                             }},
                            {"events and experience",
                             [] {
                                 beginEvents();
                                 giveReward({experience, 2500000}); // not enough for a level
                                 addProp(attr_bagslot, 5);
                             }},
                            {"a new day", changeCountsOfDay},
                            {"an empty purse", spendAll}};
    // Each portion becomes a change of its own and starts from an unchanged bag, since every look
    // has its own process. The callback copies its portion, because the local array is gone when
    // it runs.
    for (const auto& items : some) all.push_back({"new items", [=] { giveAsNewStacks(items); }});
    return all;
}

// The same for every role, whatever it has reached before.
Callback reach(int rebirths, int level) {
    // Sets fixed values instead of adding to them. So a role that goes from level 49 to 79 ends
    // like one that is set to 79 directly, which compare relies on.
    return [=] {
        setLevel(level);
        setProp(attr_reborn, rebirths);
    };
}

std::vector<Player> players() {
    return {{{}, changes()},
            {reach(0, 49), {{"levels", reach(0, 79)}, {"levels and rebirths", reach(7, 100)}}}};
}

// The components are converted to int so that they are printed as numbers and not as characters.
std::ostream& operator<<(std::ostream& out, Colour colour) {
    return out << " #" << int{colour.r} << "," << int{colour.g} << "," << int{colour.b} << " ";
}

// The checks don't exclude each other, so a widget that is of several of these types adds a part
// for each. The result is empty for any other widget. Colours are included, because a price that
// should turn red is out of date even if its text is right.
std::string contentOf(const Widget& widget) {
    std::ostringstream out;
    if (auto* label = dynamic_cast<const Label*>(&widget)) out << label->text() << label->colour();
    if (auto* digits = dynamic_cast<const DigitLabel*>(&widget)) out << digits->text();
    if (auto* bar = dynamic_cast<const ProgressBar*>(&widget)) out << bar->percent() << "%";
    if (auto* rich = dynamic_cast<const RichText*>(&widget))
        for (const TextRun& run : rich->runs()) out << run.text << run.colour.value_or(Colour{});
    // The word stands even for a button without a title, so that one that appears, vanishes or is
    // disabled makes a difference.
    if (auto* button = dynamic_cast<const Button*>(&widget))
        out << "button " << button->title() << (button->isTouchable() ? "" : " disabled");
    return out.str();
}

// Clocks may differ. So may the exact size of a large stack, because the way to some screens adds items.
std::string comparable(const std::string& content) {
    // "12:05:33" and "3天" become "(time)". Of the numbers, 903 becomes "(many)", but 1903 stays,
    // because the 9 must begin the number and exactly two digits must follow.
    static const std::regex clock("\\d+ *: *\\d+( *: *\\d+)?|\\d+(天|小时|分|秒)"),
        manyOrMore("\\b9\\d\\d\\b");
    return std::regex_replace(std::regex_replace(content, clock, "(time)"), manyOrMore, "(many)");
}

// Lists the visible texts, bars and buttons.
void describe(const Node& node, std::string& lines) {
    // Hides the whole branch, with all children, as it is for the player.
    if (!node.isVisible() || !node.isEnabled()) return;
    const auto* widget = dynamic_cast<const Widget*>(&node);
    // Writes one line for each widget with content, in the order of the tree. A widget without
    // content still has its children visited.
    if (const std::string content = widget ? contentOf(*widget) : ""; !content.empty())
        lines += node.name() + ": " + comparable(content) + "\n";
    for (const NodePtr& child : node.children()) describe(*child, lines);
}

// What a screen shows, or nothing if it can't be reached.
std::string look(Game& game, const std::string& screen, const Callback& before,
                 const Callback& after) noexcept {
    dropRedPointsOfMenu(game);
    // The same seed for every look, so that two looks don't differ merely by chance.
    seedRandom(1);
    if (before) before();
    std::string lines;
    // Only a runtime_error means that the screen can't be reached. Any other exception ends the
    // process, since this function is noexcept, and lookApart then reports the failure.
    try {
        game.reach(screen);
        if (after) after();
        game.host.step(1); // some screens only look once a second
        game.wait(1);      // long lists fill row by row
        // Stays empty if the change itself has closed the screen.
        if (const Screen* open = game.host.screen(screen)) describe(*open, lines);
    } catch (const std::runtime_error&) { // the change may have closed the way to the screen
    }
    game.host.closeScreens();
    return lines;
}

// Starting a game takes much longer than a look. So only one is started, and each look gets a copy of it, in
// a process of its own.
std::string lookApart(Game& game, const std::string& screen, const Callback& before, const Callback& after) {
    // The child writes its description into ends[1], and the parent reads it from ends[0].
    int ends[2];
    REQUIRE(pipe(ends) == 0);
    std::cout.flush();
    const pid_t child = fork();
    REQUIRE(child >= 0);
    if (child == 0) {
        std::filesystem::remove_all(Settings::writableFolder()); // what an earlier copy has saved
        const std::string lines = look(game, screen, before, after);
        for (const std::string& error : game.host.errors) std::cerr << "error line: " << error << "\n";
        std::FILE* out = fdopen(ends[1], "w");
        std::fputs(lines.c_str(), out);
        // Writes out the buffered text, which _exit would drop.
        std::fclose(out);
        _exit(game.host.errors.empty() ? 0 : 1);
    }
    // Without this the parent would hold the pipe open for writing, and its read below would never
    // come to an end.
    close(ends[1]);
    std::string lines;
    char part[4096];
    // Read to the end before waiting for the child. A pipe holds only a limited amount, so a child
    // with a long description would block in writing while the parent waited for it.
    for (ssize_t size = 0; (size = read(ends[0], part, sizeof part)) > 0;) lines.append(part, size);
    close(ends[0]);
    int status = 0;
    CHECK(waitpid(child, &status, 0) == child);
    // Covers a crash by a signal as well as the exit code 1 for error lines.
    CHECK_MESSAGE(status == 0, screen << " failed");
    return lines;
}

// Names only the first line that differs. If "gold: 5" was expected and "gold: 3" is shown, both
// are quoted; if one text ends earlier, "nothing" stands for the missing line. The split lines are
// kept in variables because the iterators point into them.
std::string difference(const std::string& expected, const std::string& shown) {
    const auto right = split(expected, '\n'), wrong = split(shown, '\n');
    const auto [a, b] = std::ranges::mismatch(right, wrong);
    return (b == wrong.end() ? "nothing" : "\"" + *b + "\"") + " instead of " +
           (a == right.end() ? "nothing" : "\"" + *a + "\"");
}

bool mayBeDifferent(const std::string& screen, const Change& change) {
    return std::ranges::any_of(mayDiffer, [&](const auto& row) {
        return std::regex_match(screen, std::regex(row.screen)) &&
               std::regex_match(change.name, std::regex(row.change));
    });
}

// Returns how many of the changes show on the screen.
int compare(Game& game, const std::string& screen, const Player& player) {
    // The screen before any change, against which the others are measured.
    const std::string without = lookApart(game, screen, player.start, {});
    if (player.start && without.empty()) return 0; // the level is too low to reach it
    int compared = 0;
    for (const Change& change : player.changes) {
        if (mayBeDifferent(screen, change)) continue;
        // Made without player.start, so a change has to set everything that the start would have
        // set.
        const std::string expected = lookApart(game, screen, change.make, {});
        // Nothing to compare if the change closes the way to the screen or doesn't show on it.
        // This also saves the third look.
        if (expected.empty() || expected == without) continue;
        // The change happens while the screen is open, so this must end up the same as opening it
        // afterwards.
        const std::string shown = lookApart(game, screen, player.start, change.make);
        const bool isUpToDate = shown == expected;
        CHECK_MESSAGE(isUpToDate, screen << " after " << change.name << ": " << difference(expected, shown));
        ++compared;
    }
    return compared;
}

} // namespace

TEST_CASE("an open screen shows what has changed since") {
    Game game;
    // After the game has started, because players reads its tables and bag.
    const std::vector<Player> all = players();
    const std::vector<std::string> screens = chosenScreens();
    int compared = 0;
    for (const std::string& screen : screens)
        for (const Player& player : all) compared += compare(game, screen, player);
    // Guards against a run that passes because hardly any change shows on a screen, for example
    // when most looks come back empty.
    if (screens.size() >= 50) CHECK(compared >= 20);
}
