// Rankings of a festival or of the server: the best players, and what each place requires and wins.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/events/server_days.h"
#include "logic/items/piece_levels.h"
#include "logic/role/five_element.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/network.h"
#include "logic/state/world_data.h"
#include "logic/text/colour.h"
#include "logic/text/count_text.h"
#include "logic/text/time_text.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/motion.h"
#include "screens/parts/new_day.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

#include <algorithm>
#include <array>
#include <numeric>

namespace {

using namespace EntityProp;
using namespace WorldProp;
using FuncProp::get_openserver_rank_data;
using HeroData::getProp;

// recharged is a property number, compared with the one carried by a change event; it is not an
// amount.
constexpr int places = 10, medals = 3, recharged = 801;
// Shown both for a place without a name and for an own place outside 1 to 10.
constexpr const char* unranked = "未上榜";

using Condition = std::string (*)(std::int64_t requirement);

// Common part of the ranking screens. Call showPlaces before showNames: the first creates the
// rows, the second only writes into rows that exist.
class PlacesScreen : public EventPageScreen {
protected:
    using EventPageScreen::EventPageScreen;

    // Rebuilds the list from scratch. Rows are counted from 1, as places are, and the table must
    // hold at least count of them.
    void showPlaces(const Value& rows, int count, Condition condition) {
        list.clear();
        for (int place = 1; place <= count; ++place) {
            const Widget& row = list.addItem();
            auto& medal = find<Image>("Image_rank", &row);
            // Places 1 to 3 get a medal picture, such as rank_2.png, and later places a number.
            // Both widgets are set on each row, so exactly one of them is visible.
            medal.setVisible(place <= medals);
            if (place <= medals) medal.setPicture(format("rank_%d.png", place));
            auto& number = find<DigitLabel>("AtlasLabel_55", &row);
            number.setVisible(place > medals);
            number.setNumber(place);
            showRewards(row, rows[place]["reward"]);
            find<Label>("Label_condition", &row).setText(condition(rows[place]["requirement"].num()));
        }
    }

    // Names lie in consecutive world properties: the row at index 0 shows property first, index 3
    // shows first + 3.
    void showNames(int first, int count = places) {
        // Bounded by the rows present, so 20 names with 10 rows fill 10 rows and do not run past
        // the list.
        for (int i = 0; i < std::min<int>(count, static_cast<int>(list.items().size())); ++i) {
            const std::string name = getWorldDataS(first + i);
            find<Label>("Label_56", list.items()[i].get()).setText(name.empty() ? unranked : name);
        }
    }

    void showShowcase(const std::string& picture) {
        auto& showcase = find<Image>("Image_20");
        showcase.setPicture(loosePicture(picture));
        // The screen with tabs calls this again for each chosen tab; children are removed first so
        // that effects do not pile up.
        showcase.removeChildren();
        addEffect(showcase, Effect::showcaseShine);
        floatUpAndDown(showcase, 15, 1);
    }

    // Looked up after the base constructor has run and before the constructor body of a derived
    // class, which may therefore fill the list at once.
    ListView& list = find<ListView>("ListView_detail");
};

// Rankings by recharge or by spending.

using ByClass = std::array<const char*, 3>;
// Pictures are indexed by class number minus 1. namedInTable holds three null pointers, which
// makes the page take the picture from the first row of its table.
constexpr ByClass trophy = {"xiaofeipaihangzhanshi.png", "xiaofeipaihangzhanshi.png",
                            "xiaofeipaihangzhanshi.png"},
                  weapons = {"bg_zwuqidao.png", "bg_fwuqizhang.png", "bg_dwuqijian.png"},
                  seventhSet = {"7z_zs.png", "7z_fs.png", "7z_ds.png"},
                  heroes = {"bg_zhanshi.png", "bg_fashi.png", "bg_daoshi.png"}, namedInTable = {};

// These match Condition, so a ranking can store either one as a plain function pointer.
std::string toRecharge(std::int64_t amount) { return "充值" + myriadText(amount); }
std::string toSpend(std::int64_t amount) { return "消费" + myriadText(amount); }

// What one ranking needs to be shown. The callbacks delay reading tables and world data until a
// page is open, since the rankings themselves are built at start-up.
struct Ranking {
    // Sent to the server with the request for the names.
    int kind;
    std::function<std::int64_t()> end;
    // A half-open range: endOfNames is one past the last name, so the difference is the number of
    // names.
    int firstName, endOfNames;
    // The property number of the player's own amount, not the amount itself.
    int ownAmount;
    std::function<Value()> rows;
    Condition condition = toRecharge;
    const char* background;
    ByClass showcase = trophy;
    bool hasAllRows = false; // false: only the first ten
    // Properties whose change makes the page request the ranking again.
    std::vector<int> asksAgainAfter = {recharged};
};

struct FestivalRanking {
    ScreenInfo screen;
    Ranking ranking;
};

// Shows one ranking at a time. Opening it draws the data already known and asks the server; the
// answer leads to refresh, which draws the names again. A derived class may switch to another
// ranking by overriding refresh.
class RankingPage : public PlacesScreen {
public:
    RankingPage(const OpenArgs& open, const FestivalRanking& member)
        : RankingPage(open, open.info.layout, member.ranking) {}

    // The result code is ignored: any answer to this function redraws from the current world data.
    void onAnswer(int function, int) override {
        if (function == get_openserver_rank_data) refresh();
    }

    // Value 2 of the event is compared with the property numbers in asksAgainAfter; other changes
    // are dropped. The page redraws at once and again when the answer arrives.
    void onEvent(const Event& event) override {
        if (!event.is("msg_change", playerChanged) ||
            !std::ranges::count(shown->asksAgainAfter, event.value(2).num()))
            return;
        refresh();
        ask();
    }

protected:
    // Takes the layout separately so that a derived class can choose another one than the opening
    // arguments give.
    RankingPage(const OpenArgs& open, const std::string& layout, const Ranking& ranking)
        : PlacesScreen(open, layout) {
        find<Button>("Button_re").onTap([] { openScreen("RechargePanel"); });
        // Must come before ask and followNumber, which both read through shown, still null here.
        // The virtual refresh would not do: it reads shown too, and an override is not reached
        // while the base is being constructed.
        showRanking(ranking);
        ask();
        // Reads shown on each call, so the number follows the new property after a switch to
        // another ranking.
        followNumber(find<DigitLabel>("AtlasLabel_19"), [this] { return getProp(shown->ownAmount); });
    }

    virtual void refresh() { showRanking(*shown); }
    void ask() const { g_send_func_msg(get_openserver_rank_data, shown->kind); }

    // Keeps the address of the ranking, so it must outlive the page; the rankings passed here sit
    // in static arrays.
    void showRanking(const Ranking& ranking) {
        // Stores the new pointer and compares the old one. Prizes are rebuilt only for a different
        // ranking, which includes the first call, while the end time and names below are renewed
        // on each call.
        if (std::exchange(shown, &ranking) != &ranking) showRewardsOf(ranking);
        countDown(find<Label>("Label_53"), untilEnd(ranking.end()));
        showNames(ranking.firstName, ranking.endOfNames - ranking.firstName);
    }

private:
    void showRewardsOf(const Ranking& ranking) {
        const Value rows = ranking.rows();
        find<Image>("Image_15").setPicture(loosePicture(ranking.background));
        // Without hasAllRows the table must have at least ten rows.
        showPlaces(rows, ranking.hasAllRows ? static_cast<int>(rows.length()) : places, ranking.condition);
        // Clamping keeps the index valid: class 0 uses entry 0 and class 5 uses entry 2.
        const char* picture = ranking.showcase[std::clamp(HeroData::getJob(), 1, 3) - 1];
        showShowcase(picture ? picture : rows[1]["showImg"].text());
    }

    const Ranking* shown = nullptr;
};

// Returns a function, so the end is read from world data on each redraw and a changed value is
// picked up.
auto endOf(int window) {
    return [window] { return getWorldDataY(window); };
}
// Captures the table by reference, so the table must live as long as the ranking does.
auto rowsOf(const GameTable& table) {
    return [&table] { return table.value(); };
}
// Picks one numbered set from a table that holds several rankings.
auto setOf(const GameTable& table, int set) {
    return [&table, set] { return table[set]; };
}

// Last second of a week that starts at the window's offset after the merge. With an offset of
// 86400 it ends 86400 + 604800 - 1 = 691199 seconds after the merge.
std::int64_t endOfMergedSpending() {
    return serverMergedAt() + gdOpenServerTime["activitytime"][32][1].num() + Seconds::week - 1;
}

ScreenInfo recharge(const char* file) { return {file, nullptr, "RankingPage"}; }
ScreenInfo spending(const char* file) { return {file, nullptr, "SpendingRankingPage"}; }

// The kind is not unique: 19 and 20 occur twice each, with different name properties.
// OE_RechargeRankPanel counts spending in spite of its name. Where endOfNames is start + places,
// the ranking has exactly ten names.
const FestivalRanking festivals[] = {
    {recharge("OY_ChargeRank"),
     {.kind = 19,
      .end = endOf(prop_world_happynewyear_rechargerank),
      .firstName = prop_world_happynewyear_recharge_start,
      .endOfNames = prop_world_happynewyear_recharge_end,
      .ownAmount = attr_world_happynewyear_recharge_gold,
      .rows = listIn(gdHappyNewYear, "OnrechargeRankData"),
      .background = "OY_chargerank.jpg"}},
    {spending("OY_XiaoFeiRank"),
     {.kind = 20,
      .end = endOf(prop_world_happynewyear_consumerank),
      .firstName = prop_world_happynewyear_consume_start,
      .endOfNames = prop_world_happynewyear_consume_end,
      .ownAmount = attr_world_happynewyear_consume_gold,
      .rows = listIn(gdHappyNewYear, "ConsumeRankData"),
      .condition = toSpend,
      .background = "OY_xiaofeirank.jpg",
      .hasAllRows = true}},
    {spending("OE_RechargeRankPanel"),
     {.kind = 19,
      .end = endOf(prop_world_doubleeleven_rechargerank),
      .firstName = prop_world_doubleeleven_consume_start,
      .endOfNames = prop_world_doubleeleven_consume_end,
      .ownAmount = attr_world_doubleeleven_consume_gold,
      .rows = rowsOf(gdDoubleelevenConsumeRankData),
      .condition = toSpend,
      .background = "OX_xiaofeirank.jpg"}},
    {{"Com_ReRankPanel", nullptr, "OT_RechargeRankPanel"},
     {.kind = 12,
      .end = endOf(prop_world_teacherday),
      .firstName = prop_world_teacherday_recharge_start,
      .endOfNames = prop_world_teacherday_recharge_start + places,
      .ownAmount = attr_world_teachersday_recharge_gold,
      .rows = rowsOf(gdJSJRechargeRankData),
      .background = "bg_term_rank.jpg",
      .showcase = weapons}},
    {spending("OG_XiaoFeiRank"),
     {.kind = 20,
      .end = endOf(prop_world_thanksgiving_rechargerank),
      .firstName = prop_world_thanksgiving_recharge_start,
      .endOfNames = prop_world_thanksgiving_recharge_end,
      .ownAmount = attr_world_thanksgiving_gold_cnt,
      .rows = setOf(gdThanksgivingConsumeRankData, 1),
      .condition = toSpend,
      .background = "OG_xiaofeirank.jpg",
      .showcase = seventhSet}},
    {recharge("OH_RechargeRankPanel"),
     {.kind = 14,
      .end = endOf(prop_world_halloween_rechargerank),
      .firstName = prop_world_halloween_recharge_start,
      .endOfNames = prop_world_halloween_recharge_end,
      .ownAmount = attr_world_halloween_recharge_gold,
      .rows = rowsOf(gdHalloweenRechargeRankData),
      .background = "bg_Halloween_chongzhipaihang.jpg",
      .showcase = heroes}},
    {recharge("OK_RechargeRankPanel"),
     {.kind = 21,
      .end = endOf(prop_world_doubledenier_rechargerank),
      .firstName = prop_world_doubledenier_recharge_start,
      .endOfNames = prop_world_doubledenier_recharge_end,
      .ownAmount = attr_world_doubledenierext_gold_cnt,
      .rows = rowsOf(gdDoubledenierRankData),
      .background = "OK_RechargeRank.jpg"}},
    {spending("OK_XiaoFeiRank"),
     {.kind = 22,
      .end = endOf(prop_world_doubledenier_consumerank),
      .firstName = prop_world_doubledenier_consume_start,
      .endOfNames = prop_world_doubledenier_consume_end,
      .ownAmount = attr_world_doubledenierext_gold_consumecnt,
      .rows = rowsOf(gdDoubledenierConsumeRankData),
      .condition = toSpend,
      .background = "OK_Shoping.jpg"}},
    {"ON_ConsumptionRankPanel",
     {.kind = 15,
      .end = endOfMergedSpending,
      .firstName = prop_world_consume_start,
      .endOfNames = prop_world_consume_end,
      .ownAmount = attr_world_consume_gold_cnt,
      .rows = rowsOf(gdConsumeRankData),
      .condition = toSpend,
      .background = "bg_ConsumptionRank.jpg",
      .showcase = seventhSet}},
    {{"ON_ReRankPanel", nullptr, "ON_RechargeRankPanel"},
     {.kind = 13,
      .end = endOf(prop_world_nationalday_rechargerank),
      .firstName = prop_world_nationalday_recharge_start,
      .endOfNames = prop_world_nationalday_recharge_start + places,
      .ownAmount = attr_world_nationalday_recharge_gold,
      .rows = rowsOf(gdNationalDayRechargeRankData),
      .background = "bg_guoqing_chongzhipaihang.jpg",
      .showcase = weapons,
      .asksAgainAfter = {879, 880, recharged, attr_world_nationalday_recharge_gold}}},
    {recharge("OQ_RechargeRankPanel"),
     {.kind = 11,
      .end = endOf(prop_world_seventh),
      .firstName = prop_world_qx_recharge_start,
      .endOfNames = prop_world_qx_recharge_start + places,
      .ownAmount = attr_world_qx_recharge_gold,
      .rows = rowsOf(gdQXRechargeRankData),
      .background = "bg_qixi_recharge.jpg",
      .showcase = namedInTable}},
};

// The server's own recharge ranking

std::int64_t endOfPeriod(int period) {
    // Periods 1 and 2 read the opening window, while the merge row serves periods 1 and 3.
    const Value window = gdOpenServerTime["activitytime"][25], merged = gdMergeEventTime[15];
    // begin_day counts from 1, so day 1 adds nothing and day 3 adds 2 * 86400 = 172800 seconds.
    const std::int64_t later = (merged["begin_day"].num() - 1) * Seconds::day;
    if (period == 1) return serverOpenedAt() + later + window[2].num() - 4 * Seconds::day - 1;
    // Offset plus length after the opening; the -1 gives the last second inside the period.
    if (period == 2) return serverOpenedAt() + window[1].num() + window[2].num() - 1;
    // Reached by every period other than 1 and 2. With begin_day 1 and end_day 7 it ends 604799
    // seconds after the merge.
    return serverMergedAt() + later + merged["end_day"].num() * Seconds::day - 1;
}

// The periods share kind 8 and the same ten name properties. They differ in end, own amount, prize
// set and pictures.
Ranking inPeriod(int period, int ownAmount, const char* background, const ByClass& showcase) {
    return {.kind = 8,
            .end = [period] { return endOfPeriod(period); },
            .firstName = prop_world_recharge_start,
            .endOfNames = prop_world_recharge_start + places,
            .ownAmount = ownAmount,
            .rows = setOf(gdRechargeRankData, period),
            .background = background,
            .showcase = showcase};
}

constexpr ByClass laterPrizes = {"czphzs.png", "czphfs.png", "bg_wuqijian.png"};
// Indexed by period minus 1, so the order of the entries matters.
const Ranking periods[] = {
    inPeriod(1, attr_recharge_rank_gold, "chongzhipaihang.jpg",
             {"bg_wuqidao.png", "bg_wuqizhang.png", "czphds.png"}),
    inPeriod(2, attr_recharge_rank_gold2, "chongzhipaihang2.jpg", laterPrizes),
    inPeriod(3, attr_recharge_rank_gold3, "bg_hefuczph.jpg", laterPrizes),
};

// A ranking page whose content follows the current period of the server, also while it stays open.
class ServerRechargeRanking final : public RankingPage {
public:
    // A merge time not earlier than the opening selects the merged layout. The period must lie
    // between 1 and 3 to be a valid index.
    explicit ServerRechargeRanking(const OpenArgs& open)
        : RankingPage(open,
                      serverMergedAt() >= serverOpenedAt() ? "MS_HFRechargeRankPanel" : open.info.layout,
                      periods[rechargeRankPeriod() - 1]) {
        // The base constructor has drawn the ranking but not the two period labels. If the period
        // is unchanged, this call does not rebuild the prizes.
        refresh();
        onNewDay(
            *this,
            [this] {
                // Picks the ranking of the new period first, because ask sends the kind of the
                // ranking now shown.
                refresh();
                ask();
            },
            rechargeRankPeriod);
    }

private:
    // Also reached through onAnswer and onEvent of the base, so each redraw checks the period
    // again.
    void refresh() override {
        const int period = rechargeRankPeriod();
        showRanking(periods[period - 1]);
        // One label belongs to period 1 and the other to period 2; in period 3 both are hidden.
        find<Label>("Label_20").setVisible(period == 1);
        find<Label>("Label_19").setVisible(period == 2);
    }
};

// A ranking for each day of the week after a merge.

struct Board {
    // firstName starts a run of ten name properties; ownPlace is the property with the player's
    // own place.
    int firstName, ownPlace;
    // rewards is the key of the prize list in gdOpenServerRankData.
    const char *rewards, *caption, *picture;
    // A plain function pointer, so a lambda given here cannot capture anything.
    std::int64_t (*own)();
    // Formats the value a place requires, while ownText formats the player's own value.
    Condition condition = [](std::int64_t amount) { return myriadText(amount); };
    Condition ownText = [](std::int64_t value) { return std::to_string(value); };
};

std::string levels(std::int64_t count) { return format("%d级", count); }
std::string ranks(std::int64_t count) { return format("%d阶", count); }
std::string stars(std::int64_t count) { return format("%d星", count); }

// The 64-bit zero sets the type of the sum, so adding is done in 64 bits whatever the type of the
// pieces.
std::int64_t enhancementSum() {
    const PieceLevels pieces = enhanceLevels();
    return std::accumulate(pieces.begin(), pieces.end(), std::int64_t{0});
}

// Ten stars to a level, with levels counted from 1: level 3 with 4 stars gives 24. Level 0 without
// stars would give -10, so it is raised to 0.
std::int64_t sealStars() {
    return std::max<std::int64_t>(0, (getProp(attr_achievement_medal_level) - 1) * 10 +
                                         getProp(attr_achievement_medal_star));
}

std::int64_t companionCombat() {
    return g_get_user_hero_exdata(g_user_hero_get_idx_by_num(1), attr_combat_data_num);
}

// The order is a contract: entry n - 1 is tab n, day n after the merge, picture word_rank n and
// the number sent to the server.
const Board boards[] = {
    {.firstName = prop_world_level_start,
     .ownPlace = attr_world_level_my_rank,
     .rewards = "level",
     .caption = "您的等级:",
     .picture = "xianfazhiren.png",
     .own = roleLevelWeight,
     .condition =
         [](std::int64_t level) {
             // Requirements below one rebirth are shown as a plain number; the player's own level
             // below uses the rebirth text in either case.
             return level >= levelsPerRebirth ? rebirthLevelText(level) : myriadText(level);
         },
     .ownText = [](std::int64_t level) { return rebirthLevelText(level); }},
    {.firstName = prop_world_wing_start,
     .ownPlace = attr_world_wing_my_rank,
     .rewards = "wing",
     .caption = "您的光翼等级:",
     .picture = "shenyitianxia.png",
     .own = [] { return getProp(attr_wing_level); },
     .condition = ranks,
     .ownText = ranks},
    {.firstName = prop_world_enhance_start,
     .ownPlace = attr_world_enhance_my_rank,
     .rewards = "enhance",
     .caption = "您的强化等级:",
     .picture = "qianghuazhuanjia.png",
     .own = enhancementSum,
     .condition = levels,
     .ownText = levels},
    {.firstName = prop_world_five_combat_start,
     .ownPlace = attr_world_five_combat_my_rank,
     .rewards = "fivecombat",
     .caption = "您的五行总战力:",
     .picture = "wuxingzhizun.png",
     .own = fiveElementsCombat},
    {.firstName = prop_world_chop_stars_start,
     .ownPlace = attr_world_chop_stars_my_rank,
     .rewards = "chopstars",
     .caption = "您的官印星级:",
     .picture = "guanyunhengtong.png",
     .own = sealStars,
     .condition = stars,
     .ownText = stars},
    {.firstName = prop_world_hero_combat_start,
     .ownPlace = attr_world_hero_combat_my_rank,
     .rewards = "herocombat",
     .caption = "您的战魂战力:",
     .picture = "wushuangzhanhun.png",
     .own = companionCombat},
    {.firstName = prop_world_player_combat_start,
     .ownPlace = attr_world_player_combat_my_rank,
     .rewards = "playercombat",
     .caption = "您的角色战力:",
     .picture = "aoshiqunxiong.png",
     .own = ownCombatPower},
};

// One tab per board. Choosing a tab draws prizes, dates and own value at once; names and own place
// follow with the server's answer.
class ServerBoards final : public PlacesScreen {
public:
    explicit ServerBoards(const OpenArgs& open) : PlacesScreen(open) {
        playWindowSounds();
        for (int number = 1; number <= std::ssize(boards); ++number) {
            // number is captured by value, since the loop variable is gone when the tab is tapped.
            tabs.addItem().onTap([this, number] { choose(number); });
            light(number, false);
        }
        // Opens on today's board. Outside days 1 to 7 no tab is chosen and chosen stays 0, which
        // the other methods check for.
        if (today >= 1 && today <= std::ssize(boards)) choose(static_cast<int>(today));
        follow(
            *this, [this] { return ownValue(); }, [this] { showOwnValue(); });
    }

    void onAnswer(int function, int result) override {
        if (function != get_openserver_rank_data || result != Error::Success || !chosen) return;
        const Board& board = boards[chosen - 1];
        // A board whose day has not come counts as place 0, and like place 11 it is shown as
        // unranked. Its names are left out below as well.
        const std::int64_t place = today < chosen ? 0 : getProp(board.ownPlace);
        find<Label>("Label_94").setText(place >= 1 && place <= places ? std::to_string(place) : unranked);
        if (today >= chosen) showNames(board.firstName);
    }

private:
    static std::int64_t dayOfWeek() { return runningDay(serverMergedAt(), CommonFunc::getWorldTime()); }

    // Tabs are numbered from 1 and list items from 0; the item must already have been added.
    void light(int number, bool isLit) {
        auto& tab = static_cast<Widget&>(*tabs.items()[number - 1]);
        tab.setFocused(isLit);
        find<Image>("Image_73", &tab)
            .setPicture(format(isLit ? "word_rank%d_sel.png" : "word_rank%d.png", number));
    }

    void choose(int number) {
        // Tapping the open tab again neither redraws nor sends another request.
        if (number == chosen) return;
        if (chosen) light(chosen, false);
        chosen = number;
        light(chosen, true);
        // Read again on each choice, because the window may have been open past midnight; showDay
        // and onAnswer rely on it.
        today = dayOfWeek();
        const Board& board = boards[number - 1];
        find<Label>("Label_91").setText(board.caption);
        // Needs the new caption in place, since the value is positioned after the caption's width.
        showOwnValue();
        showDay();
        showPlaces(gdOpenServerRankData[board.rewards], places, board.condition);
        list.scrollTo({});
        showShowcase(board.picture);
        // Sent last, so the rows that the answer fills with names already exist.
        g_send_func_msg(get_openserver_rank_data, number);
    }

    std::string ownValue() const {
        return chosen ? boards[chosen - 1].ownText(boards[chosen - 1].own()) : "";
    }

    void showOwnValue() {
        const auto& caption = find<Label>("Label_91");
        auto& own = find<Label>("Label_92");
        own.setText(ownValue());
        // A caption at x 40 with width 120 puts the value at 170.
        own.setX(caption.position().x + caption.size().w + 10);
    }

    void showDay() {
        const std::int64_t merged = serverMergedAt();
        // The -1 keeps the date on the chosen day: for a merge at midnight, day 1 ends at 23:59:59
        // instead of falling on the next date.
        const std::string date = dateText(merged + chosen * Seconds::day - 1);
        if (merged > 0) find<Label>("Label_89").setText(date + "0时-" + date + "24时");
        auto& state = find<Label>("Label_88");
        // The previous tab may have left a countdown on this label, which would overwrite the text
        // set below.
        stopCountDown(state);
        // Captures only this, because the countdown keeps it after showDay has returned.
        const auto lock = [this] { write("Label_88", {"已结束(榜单已锁定)", g_get_color("r")}); };
        if (today < chosen) return write("Label_88", {"未开启", g_get_color("r")});
        const std::int64_t end = merged + Seconds::week - 1;
        // Past days are locked, and so are all boards once the week after the merge is over.
        if (today > chosen || end <= CommonFunc::getWorldTime()) return lock();
        state.setColour({1, 219, 0});
        // The countdown runs to the end of the week, but the remainder by a day shows the time
        // left today: 200000 seconds left become 27200.
        countDown(
            state, untilEnd(end), [](std::int64_t left) { return hoursLeft(left % Seconds::day); }, lock);
    }

    ListView& tabs = find<ListView>("ListView_70");
    std::int64_t today = dayOfWeek();
    // 0 means that no tab is chosen; boards count from 1.
    int chosen = 0;
};

// The arrays and tables used here are defined above, so they are initialised before the pages are
// registered.
const ScreensOf<RankingPage> registered{festivals};
const ScreenOf<ServerRechargeRanking> serverRecharge{"OS_KFRechargeRankPanel"};
const ScreenOf<ServerBoards> serverBoards{"OS_KFRankPanel"};

} // namespace
