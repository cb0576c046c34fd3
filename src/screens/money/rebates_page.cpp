/*
 * Shows the rewards for growth on four tracks as tabs over a single list of tiers. A refresh marks
 * the tabs with waiting rewards and picks the track to show, then the tiers of this track are
 * sorted and the rows built anew. The button of a row leads to the screen where the track is
 * raised, claims the reward, or is disabled once that is done. The page follows the reached and
 * claimed values of the tracks and refreshes when they change.
 */
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_data.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/role/medal_grade.h"
#include "logic/role/treasures.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Here tip is the file name of a picture, function is the row of gdFunctionList with the
// conditions for opening, and tab is passed on when the screen opens.
struct Track {
    const char *name, *tip, *function, *screen;
    int tab;
};
// The position plus one is the track number in the requests, the widgets and gdOpenServerData, so
// the order matters.
constexpr Track tracks[] = {{"神石", "qmhk_shenshi.png", "baowu_shen_dun", "BaoWuoUIPanel", 2},
                            {"仙玉", "qmhk_xianyu.png", "baowu_xue_yu", "BaoWuoUIPanel", 1},
                            {"灵珠", "qmhk_lingzhu.png", "baowu_long_xin", "BaoWuoUIPanel", 3},
                            {"官印", "qmhk_guanyin.png", "cheng_jiu", "MingyurPanel", 1}};
// The number of the medal track must match its row in the table above, because its names and its
// condition differ from the treasures.
constexpr int trackCount = std::size(tracks), medals = 4;
constexpr int event = 13;

std::string tierName(int track, int tier) {
    // A tier outside 1 to 10 gets no name, so its row shows the name of the track alone.
    if (tier < 1 || tier > 10) return "";
    return track == medals ? medalGrade(tier) : numeralText(tier) + "阶";
}

void goToRaise(int number) {
    const Track& track = tracks[number - 1];
    const Value needs = gdFunctionList[track.function];
    // The medal depends on the main quest and the treasures on the level. Reaching the value is
    // enough: with a needed level of 50, level 49 gets the message and level 50 opens the screen.
    if (number == medals && getMainLineQuest().id < needs["needQuest"].num())
        return g_client_errorcode_notify_with_str("功能尚未开启");
    if (number != medals && HeroData::getLevel() < needs["needLevel"].num())
        return g_client_errorcode_notify_with_str(format("等级不足，%d级开启!", needs["needLevel"]));
    openScreen(track.screen, track.tab, 2);
}

// Rewards after a merge: one for each rank of three treasures, and for each level of the medal.
class RebatesPage final : public Screen {
public:
    explicit RebatesPage(const OpenArgs& open) : Screen(open) {
        // The week starts at the merge plus an offset from the table. With an offset of 86400
        // seconds it begins one day after the merge and ends eight days after it.
        const std::int64_t begin = serverMergedAt() + gdOpenServerTime["activitytime"][event][1].num();
        countDown(find<Label>("Label_acttime1"), timeFrom(begin, Seconds::week).left);
        for (int track = 1; track <= trackCount; ++track) {
            // Tracks 1 to 4 use Label_20 to Label_23.
            find<Label>(format("Label_%d", 19 + track)).setText(format("%s回馈", tracks[track - 1].name));
            tabOf(track).onTap([this, track] { showTrack(track); });
        }
        refresh();
        // A refresh replaces the rows, so it waits for the end of a touch on the list and doesn't
        // take a row away from under the finger.
        follow(*this, progress,
               [this] { afterTouch(find<ListView>("ListView_detail"), [this] { refresh(); }); });
    }

private:
    static std::vector<std::int64_t> progress() {
        std::vector<std::int64_t> all;
        // Puts two values for each track into one flat list, so a change on a hidden track is
        // noticed as well.
        for (int track = 1; track <= trackCount; ++track)
            all.insert(all.end(), {growthRewards(track).reached, growthRewards(track).claimed});
        return all;
    }

    Button& tabOf(int track) { return find<Button>(format("Button_Refresh%d", track)); }

    // Switches to the first track with a reward if the shown one has none.
    void refresh() {
        int next = shown;
        for (int track = 1; track <= trackCount; ++track) {
            const bool waits = g_function_tjhk_lingqu_OsActivity(track);
            find<Image>("redpoint", &tabOf(track)).setVisible(waits);
            // Checks the candidate again at each step, so the first match stays. If 1 is shown
            // without a reward and 2 and 4 have one, track 2 is taken and 4 no longer replaces it.
            if (waits && !g_function_tjhk_lingqu_OsActivity(next)) next = track;
        }
        showTrack(next);
    }

    void showTrack(int number) {
        auto& list = find<ListView>("ListView_detail");
        // Returns to the start only for another track. After a claim, the same track is drawn
        // without this jump.
        if (std::exchange(shown, number) != number) list.scrollTo({});
        for (int track = 1; track <= trackCount; ++track) {
            const char* picture = track == shown ? "btn_qmhk_sel.png" : "btn_qmhk.png";
            tabOf(track).setPictures(picture, picture);
            tabOf(track).setFocused(track == shown);
        }
        find<Image>("Image_302").setPicture(tracks[shown - 1].tip);

        const GrowthRewards growth = growthRewards(shown);
        std::vector<int> tiers;
        for (const Key& tier : gdOpenServerData["tjhk"][shown].keys())
            tiers.push_back(static_cast<int>(tier.number()));
        // Rewards to claim come first, then tiers not reached, then claimed ones, each group in
        // table order. With 3 reached and 1 claimed, tiers 1 to 5 are shown as 2, 3, 4, 5, 1.
        std::ranges::stable_sort(tiers, {}, [&](int tier) {
            return isClaimed(growth.claimed, tier) ? 2 : tier > growth.reached ? 1 : 0;
        });
        list.clear();
        for (const int tier : tiers) showTier(list.addItem(), tier, growth);
    }

    void showTier(const Widget& row, int tier, const GrowthRewards& growth) {
        find<Label>("Label_condition", &row).setText(tierName(shown, tier) + tracks[shown - 1].name);
        auto& picture = find<Image>("Image_327", &row);
        if (growth.treasure) {
            // Each tier spans ten entries, and the last one gives the icon: tier 1 reads index 9
            // and tier 3 reads index 29.
            picture.setPicture(iconOf((*growth.treasure)[10 * tier - 1]));
        } else {
            picture.setPicture(format("data-a/ui/unplist/guanyin_%d.png", tier));
            picture.setSize({200, 200});
            picture.setScale(0.38f);
        }

        std::vector<Reward> items = rewardsIn(gdOpenServerData["tjhk"][shown][tier]);
        if (items.size() == 1) items.insert(items.begin(), Reward{}); // a single item is shown in the middle
        showItems(row, "Image_item%d", items, {.tip = TipsType::TAG_Tips});
        showButton(row, tier, growth);
    }

    void showButton(const Widget& row, int tier, const GrowthRewards& growth) {
        auto& button = find<Button>("Button_get", &row);
        if (tier > growth.reached) {
            find<Label>("Label_134", &row).setText("了解详情");
            // The track is copied when the row is built, so a tap acts on the track of this row.
            button.onTap([track = shown] { goToRaise(track); });
        } else if (isClaimed(growth.claimed, tier)) {
            // Nothing has to be switched back for the other states, because the rows are new at
            // each draw.
            button.setEnabled(false);
            find<Widget>("Image_hasget", &row).setVisible(true);
        } else {
            addEffect(button, Effect::buttonGlow);
            button.onTap([track = shown, tier] { sendOnce(FuncProp::tjhk_get_reward, track, tier); });
        }
    }

    int shown = 1;
};

const ScreenOf<RebatesPage> registered{{"OS_tjhkPanel", nullptr, "QMhuikuiPanel"}};

} // namespace
