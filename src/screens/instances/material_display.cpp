/*
 * Counts the kills in the instance that the player is in, and decides where its exit button leads.
 * The id of the event selects one of three ways of counting, and each gives the text of two labels
 * and whether the instance is won. The panel counts when it is built and again on each redraw. It
 * remembers a win, marks the exit once and from then on opens the reward from it instead of asking
 * whether to give up.
 */
#include "core/scene_func.h"
#include "logic/activity/instance_rewards.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/state/shared_state.h"
#include "logic/tables/id_sets.h"
#include "screens/activity/in_map_display.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/questions.h"
#include "value/text.h"

#include <utility>

namespace {

constexpr int spiritPearl = 1038, godStone = 1039, godStoneBoss = 5114, giveUpQuestion = 127;
constexpr IdSet plainInstances{1037, 1141, 1142, 1153, 1162};

struct Progress {
    // If `bosses` is empty, `monsters` covers the bosses too.
    std::string monsters, bosses;
    bool isWon = false;
};

std::int64_t instance() { return HeroData::getProp(EntityProp::attr_event_in); }
std::int64_t kills() { return cb_get_scene_prop(SceneProp::kill_monster_cnt).num(); }
std::int64_t bossKills() { return cb_get_scene_prop(SceneProp::kill_boss_cnt).num(); }

std::string killsLine(std::int64_t all) { return format("小怪 %d/%d", kills(), all); }
std::string lineOf(std::int64_t monster, bool killed) {
    return gdMonsters[monster]["name"].text() + (killed ? "1/1" : "0/1");
}

Progress byCounts(std::int64_t event) {
    std::int64_t small = 0, bosses = 0;
    // Counts of small monsters add up, so rows of 6 and 4 give "小怪 0/10" at the start. A boss row
    // sets the number instead of adding to it, so several boss rows still make one boss, or two in
    // spiritPearl.
    for (const Value& row : gdMaps[event]["monsters"].list()) {
        if (gdMonsters[row["id"].num()]["isBoss"] == 1)
            bosses = event == spiritPearl ? 2 : 1;
        else
            small += row["count"].num();
    }
    // In spiritPearl the win needs 2 bosses and 10 other kills whatever the table says. Elsewhere
    // both counts must match the table.
    const bool isWon =
        event == spiritPearl ? bossKills() == 2 && kills() == 10 : bossKills() == bosses && kills() == small;
    return {killsLine(small), format("BOSS %d/%d", bossKills(), bosses), isWon};
}

// The scene property has a bit for each guard, and after these a bit for the boss that follows them.
Progress byGuards() {
    const std::int64_t dead = cb_get_scene_prop(SceneProp::ssfb_monster_state).num();
    std::string lines;
    // Bits count from 1 in table order. With three guards the loop reads bits 1 to 3 and leaves
    // `bit` at 4, the boss's.
    int bit = 1;
    bool allDead = true;
    for (const Value& guard : gdMaps[godStone]["monsters"].list()) {
        const bool killed = isClaimed(dead, bit++);
        lines += (lines.empty() ? "" : "\n") + lineOf(guard["id"].num(), killed);
        allDead = allDead && killed;
    }
    if (!allDead) return {lines, ""};
    return {lineOf(godStoneBoss, isClaimed(dead, bit)), "", isClaimed(dead, bit)};
}

Progress byElement() {
    const Value element = gdWXFBMonsters[cb_get_scene_prop(SceneProp::wxfb_nature).num()];
    // An empty Progress blanks both labels, whereas the empty optional of progressIn() leaves them
    // as they are.
    if (!element["count"]) return {};
    // With a count of 20 and a boss, the kills show up to 19, and from 20 on the boss's line
    // replaces them. Without a boss this way of counting reports no win.
    if (!element["bossid"] || kills() < element["count"].num())
        return {killsLine(element["count"].num()), ""};
    return {lineOf(element["bossid"].num(), bossKills() == 1), "", bossKills() == 1};
}

std::optional<Progress> progressIn(std::int64_t event) {
    if (event == godStone) return byGuards();
    if (event == fiveElementsInstance) return byElement();
    if (event == spiritPearl || plainInstances(event)) return byCounts(event);
    return {};
}

// Once the instance is cleared, its exit leads to the reward.
class MaterialDisplay final : public InMapDisplay {
public:
    explicit MaterialDisplay(const OpenArgs& open) : InMapDisplay(open) {
        runClock(find<Label>("zzzl_time"), [](std::int64_t left) { return "剩余时间：" + clockText(left); });
        showItems(layout(), "Image_icon%d", clearRewards(instance()));
        exit.onTap([this] { leave(); });
        count();
    }

private:
    void count() {
        const std::optional<Progress> progress = progressIn(instance());
        if (!progress) return;
        find<Label>("Label_monster").setText(progress->monsters);
        find<Label>("Label_boss").setText(progress->bosses);
        // A win stays, even if a later count no longer matches.
        isWon = isWon || progress->isWon;
    }

    void redraw() override {
        count();
        // The exchange runs only after a win, so the first redraw that sees one marks the exit and
        // later ones stop here.
        if (!isWon || std::exchange(isMarked, true)) return;
        find<Image>("Image_94").setVisible(true);
        addButtonGlow(exit);
    }

    void leave() {
        if (isWon) return openScreen("FubenRewardPanel", 4);
        openFloatPanel(*this, giveUpQuestion, onYes([this] {
            if (isWon) return leave(); // meanwhile, so the reward is waiting
            SceneFunc::backToNormalMap();
        }));
    }

    void onClosed() override { sharedState->g_is_DominateData.isOpenResult = false; }

    Button& exit = find<Button>("Button_tuichu");
    bool isWon = false, isMarked = false;
};

const ScreenOf<MaterialDisplay> registered{"cailiaotips"};

} // namespace
