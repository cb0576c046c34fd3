// The races of the week after a merge. Each reward has a stock for the whole server.
#include "core/enums.h"
#include "logic/events/merged_server_events.h"
#include "screens/events/reward_page.h"

namespace {

// A player without a companion or an artifact has a negative measure, which keeps the red point off. The page
// shows it as 0.
void fromZero(RewardTrack& race) {
    race.has = [has = race.has] { return std::max<std::int64_t>(0, has()); };
}

struct Race {
    const char *screen, *layout;
    const RewardTrack& rewards;
    int kind;
    const char* unit;
    RowOrder order = RowOrder::ReachedFirst;
    std::int64_t (*start)() = mergedOrOpenedAt;
};

TextRun bareNeed(const RewardRow& row) { return {std::to_string(row.needs), {}}; }

RewardPage pageOf(const Race& race) {
    return {.screen = {race.screen, nullptr, race.layout},
            .rewards = race.rewards,
            .ownRules = fromZero,
            .function = FuncProp::merge_merge_activity,
            .kind = race.kind,
            .time = {daysFrom(race.start), "Label_acttime1", "Label_21"},
            .texts = {{"Label_14", ownCount(race.rewards, race.unit)}},
            .order = race.order,
            .rowTexts = {*race.unit ? needs(race.unit) : RowText{"Label_condition", bareNeed},
                         {"Label_left", stockLeft}},
            .stock = Stock::Passive};
}

const RewardPage pages[] = {
    pageOf({"MS_qianghuaPanel", "MS_myQiangHuaPanel", mergedEnhancementRace, 1, "级"}),
    pageOf({"MS_wingPanel", "MS_myGuangYiPanel", mergedWingRace, 2, "阶"}),
    pageOf({"MS_herolevelPanel", "MS_myZhanHunPanel", mergedHeroRace, 3, "阶"}),
    pageOf({"MS_zhuhunPanel", "MS_myZhuHunPanel", mergedSoulRace, 4, "级", RowOrder::ClaimedLast,
            serverMergedAt}),
    pageOf({"MS_FiveElementsPanel", "MS_myWuHingPanel", mergedElementRace, 5, "级", RowOrder::ClaimedLast}),
    pageOf({"MS_ArtifactPanel", "MS_myShenQiPanel", mergedArtifactRace, 6, ""}),
};

const ScreensOf<RewardPagePanel> registered{pages};

} // namespace
