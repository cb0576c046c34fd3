/*
 * Lists the achievement rewards of one category at a time and lets the player claim a finished
 * step. Everything on screen is derived from gdAchievementGift: rows of the chosen type are
 * flattened into one entry per step, sorted, and handed to the list, which fills each row from its
 * entry. The constructor builds the category buttons before the first refresh, because the red
 * points are set on those buttons. An answer runs refresh, which may move to another category,
 * while a timer compares step states with those last drawn and redraws the category already shown.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/achievements.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"

#include <algorithm>

namespace {

constexpr Colour plainTitle{143, 114, 71}, chosenTitle{227, 202, 170};

struct Entry {
    // First sort key, so the order in which AchievementStep declares its values decides the order
    // of the rows.
    AchievementStep state;
    std::int64_t id;
    int step;
    Value reward;
};

// Claimable ones first, claimed ones last.
std::vector<Entry> entriesOf(int category) {
    std::vector<Entry> entries;
    for (const Value& row : gdAchievementGift.value().list()) {
        if (row["type"] != category) continue;
        // Steps count up from 1 and end at the first one without a reward, so a gap in the table
        // would cut off the steps after it.
        for (int step = 1; row["rewards"][step]; ++step)
            entries.push_back({stateOfStep(row, step), row["id"].num(), step, row["rewards"][step]});
    }
    // Id and step break ties, so rows with the same state keep a fixed order from one redraw to
    // the next.
    std::ranges::sort(entries, {},
                      [](const Entry& entry) { return std::tuple(entry.state, entry.id, entry.step); });
    return entries;
}

bool hasClaimable(int category) {
    return std::ranges::any_of(gdAchievementGift.value().list(), [category](const Value& row) {
        return row["type"] == category && hasClaimableStep(row);
    });
}

// Covers all categories, not just the shown one, because the red points depend on the others too.
std::vector<AchievementStep> statesOfAll() {
    std::vector<AchievementStep> states;
    for (const Value& row : gdAchievementGift.value().list())
        for (int step = 1; row["rewards"][step]; ++step) states.push_back(stateOfStep(row, step));
    return states;
}

// Divides as a real number, so 25000 becomes 2.5 and not 2 before the suffix is added.
std::string tenThousands(const Value& amount) { return Value(amount.real() / 10000).text() + "万"; }

class MingyurRoleachievePanel final : public Screen {
public:
    explicit MingyurRoleachievePanel(const OpenArgs& open) : Screen(open) {
        rewards.setModel(loadWidget("Mingyuritem"));
        for (const Value& title : gdAchievementType.value().list()) {
            Widget& button = find<ListView>("ListView_left").addItem();
            categories.push_back(&button);
            find<Label>("Label_title", &button).setText(title.text());
            // The size is read after push_back, so the first button gets category 1. These numbers
            // are compared with the type column of the table.
            button.onTap([this, category = static_cast<int>(categories.size())] {
                if (category != shown) show(category);
            });
        }
        refresh();
        followNumber(find<Label>("Label_19"), [] {
            return SealStar::held().scoreTowardsNextStar(
                HeroData::getProp(EntityProp::attr_achievement_integral));
        });
        every(1, [this] {
            // Rebuilding the rows is skipped while no step has changed state.
            if (drawn == statesOfAll()) return;
            afterTouch(rewards, [this] {
                // Also renews drawn. Without that the comparison above would fail again every
                // second.
                markCategories();
                // Passing the category already shown keeps the scroll position and plays no sound.
                show(shown);
            });
        });
    }

    void onAnswer(int, int) override {
        afterTouch(rewards, [this] { refresh(); });
    }

private:
    // Once the shown category has nothing to claim, switches to the first one that has.
    void refresh() {
        const int firstMarked = markCategories();
        // While shown is still 0, max turns it into category 1 if nothing is claimable anywhere.
        // With category 2 shown and empty, and 4 the first marked one, it moves to 4.
        show(firstMarked && !hasClaimable(shown) ? firstMarked : std::max(shown, 1));
    }

    int markCategories() { // returns the first one that has something to claim, or 0
        drawn = statesOfAll();
        int firstMarked = 0;
        for (int category = 1; category <= std::ssize(categories); ++category) {
            const bool isMarked = hasClaimable(category);
            find<Image>("red_point", categories[category - 1]).setVisible(isMarked);
            if (isMarked && !firstMarked) firstMarked = category;
        }
        return firstMarked;
    }

    void show(int category) {
        // Only a real change plays the sound and scrolls back. The first call counts as one,
        // because shown starts at 0.
        if (std::exchange(shown, category) != category) {
            AudioFunc::playSound(SoundEffect::book);
            rewards.scrollTo({});
        }
        for (int number = 1; Widget * button : categories) {
            const bool isChosen = number++ == category;
            button->setFocused(isChosen);
            find<Label>("Label_title", button).setColour(isChosen ? chosenTitle : plainTitle);
        }
        const std::vector<Entry> entries = entriesOf(category);
        // The callback holds its own copy of the entries, so it does not depend on this local
        // vector. Row numbers start at 1, hence the subtraction.
        fillList(rewards, entries.size(),
                 [this, entries](Widget& row, int number) { fill(row, entries[number - 1]); });
    }

    void fill(Widget& row, const Entry& entry) {
        find<RichText>("Label_name", &row).setRuns(richRuns(entry.reward["desc"].text()));
        find<Label>("Label_money", &row).setText(tenThousands(entry.reward["money"]));
        find<Label>("Label_cjnum", &row).setText(tenThousands(entry.reward["achieve"]));
        auto& claim = find<Button>("Button_get", &row);
        auto& mark = find<Image>("Image_noget", &row);
        const bool isClaimable = entry.state == AchievementStep::Claimable;
        claim.setVisible(isClaimable);
        mark.setVisible(!isClaimable);
        // A row that can't be claimed ends here: its button is hidden and needs neither a glow nor
        // a tap handler.
        if (!isClaimable)
            return mark.setPicture(entry.state == AchievementStep::Claimed ? "img_hasget.png"
                                                                           : "img_cantget.png");
        addButtonGlow(claim);
        claim.onTap([entry] { sendOnce(FuncProp::achieve_reward, 0, entry.id, entry.step); });
    }

    ListView& rewards = find<ListView>("ListView_right");
    // Category n sits at index n - 1.
    std::vector<Widget*> categories;
    std::vector<AchievementStep> drawn; // what the marks and rows are based on
    int shown = 0;
};

const ScreenOf<MingyurRoleachievePanel> registered{"MingyurRoleachievePanel"};

} // namespace
