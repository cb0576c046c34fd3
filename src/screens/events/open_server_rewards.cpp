// The races and milestones of a server's first days.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/open_server_events.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "screens/events/reward_page.h"
#include "screens/parts/needs.h"
#include "value/text.h"

namespace {

std::string counted(std::int64_t number, const char* unit) { return std::to_string(number) + unit; }
std::string countedAboveZero(std::int64_t number, const char* unit) {
    return number > 0 ? counted(number, unit) : "";
}

std::string ownLevel() {
    const std::int64_t rebirths = roleRebirths();
    return (rebirths > 0 ? format("[%d转]", rebirths) : "") + counted(HeroData::getLevel(), "级");
}

TextRun neededLevel(const RewardRow& row) {
    return {countedAboveZero(row.data["reqReborn"].num(), "转") +
                countedAboveZero(row.data["reqLvl"].num(), "级"),
            {}};
}

TextRun neededGuild(const RewardRow& row) { return {counted(row.needs, "级行会"), {}}; }

TextRun neededWings(const RewardRow& row) {
    if (row.needs <= 0) return {};
    return {gdWingsModel[row.needs]["name"].text() + "\n" + counted(row.needs, "阶"), {}};
}

std::string wingsPicture(const RewardRow& row) {
    const std::string icon = gdWingsModel[row.needs]["icon"].text();
    return icon.empty() ? "" : getImagePath(icon);
}

std::function<std::string(const RewardRow&)> rankPicture(const char* name) {
    return [name](const RewardRow& row) { return getImagePath(format("%s_%02d.png", name, row.needs)); };
}

TextRun rechargeProgress(const RewardRow& row) {
    if (row.needs <= 0) return {};
    return {format("%d元宝(%d/%d)", row.needs, std::min(row.has, row.needs), row.needs),
            metColour(row.isReached())};
}

bool asksForNothing(const RewardRow& goal) {
    return goal.data["reqlevel"].isNothing() && goal.data["reqquality"].isNothing();
}

// A goal without requirements gets no red point, but the player can claim it.
void grantEmptyGoals(RewardTrack& goals) {
    goals.hasForRow = [cards = goals.hasForRow](const RewardRow& goal) {
        return asksForNothing(goal) ? goal.needs : cards(goal);
    };
}

TextRun goalName(const RewardRow& goal) { return {goal.data["name"].text(), {}}; }
TextRun goalQuota(const RewardRow& goal) { return {std::to_string(goal.left), g_get_color("g")}; }

TextRun goalProgress(const RewardRow& goal) {
    if (asksForNothing(goal)) return {format("0/%d", goal.needs), g_get_color("r")};
    return {format("%d/%d", std::min(goal.has, goal.needs), goal.needs), metColour(goal.isReached())};
}

// On purpose, the handbook's count-down ignores when its window begins, and at the end it keeps showing the
// last value above 0.
EventTime handbookTime() {
    const std::vector<Value> pages = gdOpenServerTime["panelstr"].list();
    const auto position = std::ranges::find(pages, Value("OS_tujianPanel")) - pages.begin() + 1;
    EventTime time = openServerWindow(static_cast<int>(position))();
    const std::int64_t end = serverOpenedAt() + gdOpenServerTime["activitytime"][position][2].num() - 1;
    time.left = [end, shown = std::int64_t{0}]() mutable {
        if (const std::int64_t left = end - CommonFunc::getWorldTime(); left > 0) shown = left;
        return shown;
    };
    return time;
}

// Every player who reaches a milestone gets its reward, while the server's stock lasts.
RewardPage milestones(const char* screen, const RewardTrack& rewards, int kind, int firstDay, int lastDay,
                      const char* picture = nullptr) {
    return {.screen = screen,
            .rewards = rewards,
            .function = FuncProp::OpenServerActivityNew,
            .kind = kind,
            .time = {daysFrom(serverOpenedAt, firstDay, lastDay), "Label_acttime1"},
            .row = "OS_item",
            .order = RowOrder::AsListed,
            .rowTexts = {needs("阶")},
            .title = picture ? rankPicture(picture) : nullptr,
            .fields = {.bound = ""},
            .stock = Stock::Live,
            .glows = false};
}

const std::vector<RewardPage> pages = {
    {.screen = "OS_mylevelPanel",
     .rewards = levelRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 2,
     .time = {daysFrom(serverOpenedAt), "Label_acttime1", "Label_21_0_0"},
     .texts = {{"Label_14_0_0", ownLevel}},
     .rowTexts = {{"Label_condition", neededLevel}, {"Label_left", stockLeft}},
     .stock = Stock::WithRows},
    {.screen = "OS_herolevelPanel",
     .rewards = heroLevelRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 3,
     .time = {daysFrom(serverOpenedAt, 2), "Label_acttime1", "Label_21_0_0"},
     .texts = {{"Label_14_0_0_0", ownCount(heroLevelRace, "阶")}},
     .row = "OS_item",
     .rowTexts = {needs("阶")},
     .stock = Stock::WithRows},
    {.screen = "OS_wingPanel",
     .rewards = wingRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 4,
     .time = {daysFrom(serverOpenedAt, 3), "Label_acttime1", "Label_21_0"},
     .texts = {{"Label_14_0", ownCount(wingRace, "阶")}},
     .row = "OS_item",
     .rowTexts = {{"Label_condition", neededWings}},
     .title = wingsPicture},
    {.screen = "OS_tianguanPanel",
     .rewards = dominateRoadRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 10,
     .time = {daysFrom(serverOpenedAt), "Label_22", "Label_21"},
     .texts = {{"Label_14", ownCount(dominateRoadRace, "星")}},
     .row = "OS_item",
     .rowTexts = {needs("星")}},
    {.screen = "OS_hanghuiPanel",
     .rewards = guildRace,
     .function = FuncProp::hhjj_get_reward,
     .time = {openServerWindow(18), "Label_22", "Label_21"},
     .texts = {{"Label_14", ownCount(guildRace, "级")}},
     .rowTexts = {{"Label_condition_0", neededGuild}},
     .cells = cellsIn("reward"),
     .fields = {.bound = "isBind"}},
    {.screen = "OS_tujianPanel",
     .rewards = handbookGoals,
     .ownRules = grantEmptyGoals,
     .function = FuncProp::tjjj_get_reward,
     .flight = std::nullopt,
     .time = {handbookTime, "Label_acttime1", "Label_21"},
     .order = RowOrder::SoldOutLast,
     .rowTexts = {{"Label_condition", goalName}, {"Label_31", goalProgress}, {"Label_left", goalQuota}},
     .cells = cellsIn("reward"),
     .fields = {.bound = "isBind"}},
    milestones("OS_gjjjPanel", officialRanks, 6, 3, 5, "guanyin"),
    milestones("OS_lxjjPanel", dragonSoulRanks, 7, 4, 6, "longxin"),
    milestones("OS_hsjjPanel", gemLevels, 8, 5, 7),
    {.screen = "OS_ljczPanel",
     .rewards = totalRecharge,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 9,
     .row = "OS_item",
     .order = RowOrder::AsListed,
     .rowTexts = {{"Label_left", rechargeProgress}},
     .title = [](const RewardRow&) { return getImagePath("i_20410.png"); },
     .fields = {.bound = ""},
     .glows = false},
    {.screen = "OS_longhunPanel",
     .rewards = longhunLevels,
     .time = {},
     .row = "OS_item",
     .order = RowOrder::AsListed,
     .rowTexts = {needs("级"),
                  {"Label_left",
                   [](const RewardRow&) {
                       return TextRun{"1000", {}};
                   }}},
     .fields = {.bound = ""}},
};

const ScreensOf<RewardPagePanel> registered{pages};

} // namespace
