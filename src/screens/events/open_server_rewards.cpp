// The races and milestones of a server's first days.
#include "core/enums.h"
#include "logic/colour.h"
#include "logic/events/open_server_events.h"
#include "logic/role/hero_data.h"
#include "logic/static_data.h"
#include "screens/events/reward_page.h"
#include "value/text.h"

namespace {

std::string counted(std::int64_t number, const char* unit) { return std::to_string(number) + unit; }
std::string countedAboveZero(std::int64_t number, const char* unit) {
    return number > 0 ? counted(number, unit) : "";
}

std::function<std::string()> ownCount(const RewardTrack& rewards, const char* unit) {
    return [&rewards, unit] { return counted(std::max<std::int64_t>(0, rewards.has()), unit); };
}

RowText needs(const char* unit) {
    return {"Label_condition", [unit](const RewardRow& row) {
                return TextRun{countedAboveZero(row.needs, unit), {}};
            }};
}

std::string ownLevel() {
    const std::int64_t rebirths = HeroData::getProp(EntityProp::attr_reborn);
    return (rebirths > 0 ? format("[%d转]", rebirths) : "") + counted(HeroData::getLevel(), "级");
}

TextRun neededLevel(const RewardRow& row) {
    return {countedAboveZero(row.data["reqReborn"].num(), "转") +
                countedAboveZero(row.data["reqLvl"].num(), "级"),
            {}};
}

TextRun stockLeft(const RewardRow& row) { return {std::to_string(row.left), {}}; }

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
            g_get_color(row.isReached() ? "g" : "r")};
}

// Every player who reaches a milestone has it, as long as the server's stock lasts.
RewardPage milestones(const char* screen, const RewardTrack& rewards, int kind, EventDays days,
                      const char* picture = nullptr) {
    return {.screen = screen,
            .rewards = rewards,
            .function = FuncProp::OpenServerActivityNew,
            .kind = kind,
            .days = days,
            .rowTexts = {needs("阶")},
            .title = picture ? rankPicture(picture) : nullptr,
            .fields = {.bound = ""},
            .stock = Stock::Live,
            .claimableFirst = false,
            .glows = false};
}

const std::vector<RewardPage> pages = {
    {.screen = "OS_mylevelPanel",
     .rewards = levelRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 2,
     .countDown = "Label_21_0_0",
     .texts = {{"Label_14_0_0", ownLevel}},
     .row = nullptr,
     .rowTexts = {{"Label_condition", neededLevel}, {"Label_left", stockLeft}},
     .stock = Stock::WithRows},
    {.screen = "OS_herolevelPanel",
     .rewards = heroLevelRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 3,
     .days = {.first = 2},
     .countDown = "Label_21_0_0",
     .texts = {{"Label_14_0_0_0", ownCount(heroLevelRace, "阶")}},
     .rowTexts = {needs("阶")},
     .stock = Stock::WithRows},
    {.screen = "OS_wingPanel",
     .rewards = wingRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 4,
     .days = {.first = 3},
     .countDown = "Label_21_0",
     .texts = {{"Label_14_0", ownCount(wingRace, "阶")}},
     .rowTexts = {{"Label_condition", neededWings}},
     .title = wingsPicture},
    {.screen = "OS_tianguanPanel",
     .rewards = dominateRoadRace,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 10,
     .dates = "Label_22",
     .countDown = "Label_21",
     .texts = {{"Label_14", ownCount(dominateRoadRace, "星")}},
     .rowTexts = {needs("星")}},
    {.screen = "OS_hanghuiPanel",
     .rewards = guildRace,
     .function = FuncProp::hhjj_get_reward,
     .days = {.event = 18},
     .dates = "Label_22",
     .countDown = "Label_21",
     .counters = {{"Label_14", ownCount(guildRace, "级")}},
     .row = nullptr,
     .rowTexts = {{"Label_condition_0", neededGuild}},
     .cells = "reward",
     .fields = {.bound = "isBind"}},
    milestones("OS_gjjjPanel", officialRanks, 6, {3, 5}, "guanyin"),
    milestones("OS_lxjjPanel", dragonHeartRanks, 7, {4, 6}, "longxin"),
    milestones("OS_hsjjPanel", gemLevels, 8, {5, 7}),
    {.screen = "OS_ljczPanel",
     .rewards = totalRecharge,
     .function = FuncProp::OpenServerActivityNew,
     .kind = 9,
     .rowTexts = {{"Label_left", rechargeProgress}},
     .title = [](const RewardRow&) { return getImagePath("i_20410.png"); },
     .fields = {.bound = ""},
     .claimableFirst = false,
     .glows = false},
};

const ScreensOf<RewardPagePanel> registered{pages};

} // namespace
