/*
 * Runs the overlay of a road stage while the fight lasts. The constructor resets the shared result
 * state, closes at once if the map isn't on the road, and otherwise places the star marks along
 * the time bar and starts a one-second clock. The clock moves the bar and greys the stars, while
 * messages about the player or the scene make redraw() read the goal again. Both a met goal and an
 * open result panel, which shared state reports, replace the bar and stars with the cleared
 * picture.
 */
#include "core/common_func.h"
#include "core/scene_func.h"
#include "logic/activity/road_rewards.h"
#include "logic/state/shared_state.h"
#include "logic/tables/static_data.h"
#include "logic/world/scene_props.h"
#include "screens/activity/in_map_display.h"
#include "screens/parts/effect.h"
#include "screens/parts/news.h"
#include "value/text.h"

namespace {

constexpr int stars = 3;
constexpr float barStart = 29, barLength = 192;

// Both ends of the range count. The map id also serves as the event id from which currentStage()
// finds the stage.
bool isOnRoad() {
    const int map = SceneFunc::getCurrentMapID();
    return map >= MapID::zzzl1 && map <= MapID::zzzl90;
}
RoadStage currentStage() { return RoadStage::ofEvent(SceneFunc::getCurrentMapID()); }

struct Goal {
    std::string text;
    bool met = false;
};
// Compares the scene's kill counters with the stage's row. An unknown requirement gives an empty
// text and an unmet goal, so such a stage shows as cleared only through the result flag.
Goal goalOf(RoadStage stage) {
    enum { KillBoss = 1, KillMinions, KillAll };
    const std::int64_t minions = cb_get_scene_prop(SceneProp::kill_monster_cnt).num(),
                       all = minionsOfStage(stage);
    const std::int64_t bosses = cb_get_scene_prop(SceneProp::kill_boss_cnt).num();
    const Value boss = stage.row()["allMonsters"]["boss"][1];
    switch (stage.row()["requirement"].num()) {
    case KillBoss:
        return {format("击杀%s(%d/%d)", g_get_monster_name(boss["sid"]), bosses, boss["cnt"]), bosses > 0};
    case KillMinions:
        // Without the second test, a stage that lists no minions would be met at 0 >= 0, before
        // any kill.
        return {format("击杀小怪(%d/%d)", minions, all), minions >= all && minions > 0};
    case KillAll:
        return {"全部击杀", minions >= all && bosses > 0};
    default:
        return {};
    }
}

// Shown while the player fights in a stage of the dominate road: the remaining time, how long each star can
// still be earned, and the goal of the stage.
class DominateTipsTwo final : public InMapDisplay {
public:
    explicit DominateTipsTwo(const OpenArgs& open) : InMapDisplay(open) {
        // Comes before anything reads the state, so a result flag left from an earlier stage can't
        // make this one look cleared.
        sharedState->g_is_DominateData = {};
        if (!isOnRoad()) {
            close();
            return;
        }
        // The bar shows the time left, so a mark sits where the bar ends when its star expires.
        // With a limit of 300 and a star time of 120, the mark is at 29 + 192 * 180 / 300 = 144.2.
        for (int k = 1; k <= stars; ++k)
            star(k).setX(barStart + barLength * partOfTime(limit - starTimes[k].num()));
        leaveAtOnce(leave);
        auto& shop = find<Button>("Button_15");
        shop.onTap([] { openScreen("ShopPanel", 2); });
        addButtonGlow(shop);
        every(1, [this] { showTime(); });
        showTime();
        redraw();
    }

    void onEvent(const Event& event) override {
        if (event.name != "msg_change" && event.name != "msg_finish") return;
        for (const char* source : {playerChanged, "HandleMessageUpdPlayerEventInNotify",
                                   "HandleMessageMapSelfEnterNotify", "HandleMessageUpdScenePropsNotify"})
            if (event.source == source) return redraw();
        if (event.source == "HandleMessageSceneMonstersCleanNotify" && event.value(2) == Value(0))
            addButtonGlow(leave);
    }

private:
    void onClosed() override { sharedState->g_is_DominateData.isOpenResult = false; }

    void redraw() override {
        if (!isOnRoad()) return close();
        const Goal goal = goalOf(currentStage());
        // The result panel sets the flag when it opens, so the display then counts as cleared
        // whatever the kill counters say.
        const bool cleared = goal.met || sharedState->g_is_DominateData.isOpenResult;
        find<Label>("zzzl_namre_1").setText(goal.text);
        find<Label>("Label_80").setVisible(!cleared);
        find<Label>("Label_80_0").setVisible(cleared);
        find<Image>("img_tongguan").setVisible(cleared);
        if (!cleared) return;
        // Nothing in this class shows the bar or the stars again, so hiding them lasts as long as
        // the display.
        find<Widget>("Image_progress_bg_0").setVisible(false);
        for (int k = 1; k <= stars; ++k) star(k).setVisible(false);
    }

    void showTime() {
        const int left = CommonFunc::getcurEventRemaintime();
        find<Label>("zzzl_namre_1_2").setText("剩余时间：" + clockText(left));
        find<ProgressBar>("ProgressBar").setPercent(100 * partOfTime(left));
        // The test is on elapsed time and is strict: with a limit of 300 and a star time of 120,
        // the star is still lit at 180 seconds left and turns grey at 179.
        for (int k = 1; k <= stars; ++k)
            if (limit - left > starTimes[k].num()) star(k).setGrey(true);
    }

    float partOfTime(std::int64_t seconds) const {
        // The cast prevents integer division, which would give 0 until the full limit. A limit of
        // 0 gives 0 instead of dividing.
        return limit > 0 ? static_cast<float>(seconds) / limit : 0;
    }
    Widget& star(int number) { return find<Widget>(format("star%d", number)); }

    const std::int64_t limit = gdMaps[SceneFunc::getCurrentMapID()]["intime"].num();
    const Value starTimes = currentStage().row()["startime"];
    Button& leave = find<Button>("Button_79");
};

const ScreenOf<DominateTipsTwo> registered{{"DominateTipsTwo", nullptr, "DominateTips2"}};

} // namespace
