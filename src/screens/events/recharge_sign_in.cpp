// A reward for each day with a recharge, and extra ones for certain numbers of such days.
#include "logic/events/welfare_marks.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/follow.h"
#include "value/text.h"

#include <algorithm>

namespace {

struct SignIn {
    ScreenInfo screen;
    // Turns a table row into a reward. showCell() calls it for every cell, so a page whose table
    // has other columns needs only another function here.
    Reward (*read)(const Value& row);
};

Reward forAll(const Value& row) { return rewardOf(row, {.bound = "isBind"}); }

Reward forAllOrClass(const Value& row) {
    // A row without `sid` has its goods by job and goes through rewardForJob(); a row with it is
    // read exactly as in forAll().
    Reward item = row["sid"].isNothing() ? rewardForJob(row, "isBind") : forAll(row);
    if (row["cnt"].isNothing()) item.count = 1;
    // The table may spell the flag `isBind` or `isbind`. Either one makes the reward bound, and
    // this line can set the flag but not clear it.
    item.bound = item.bound || bool(row["isbind"]);
    return item;
}

struct Grid {
    const char* list;
    const RewardTrack& track;
    int claim, columns;
    // Where the list scrolls for the first cell that can be claimed: to the top up to cell `atTop`, to the
    // bottom after cell `beforeBottom`, and between them by `percentPerRow` for each row.
    int atTop, beforeBottom;
    float percentPerRow;

    // Adding `columns - 1` before the division rounds up to the cell's row. In the list with 6
    // columns, cell 13 gives 18 / 6 = 3 and so 30 percent, cell 42 gives 47 / 6 = 7 and 70
    // percent, and cell 43 goes to the bottom.
    float percentFor(int cell) const {
        return cell <= atTop         ? 0
               : cell > beforeBottom ? 100
                                     : percentPerRow * static_cast<float>((cell + columns - 1) / columns);
    }
};

const Grid grids[] = {
    {.list = "ListView_daysign",
     .track = rechargeSignDays,
     .claim = FuncProp::ljcz_get_reward,
     .columns = 6,
     .atTop = 12,
     .beforeBottom = 42,
     .percentPerRow = 10},
    {.list = "ListView_specialdaysign",
     .track = rechargeSignExtras,
     .claim = FuncProp::ljcz_get_reward_ex,
     .columns = 2,
     .atTop = 4,
     .beforeBottom = 6,
     .percentPerRow = 100.f / 7},
};

const std::vector<PageButton> buttons = {{"Button_close", [](Screen& page) { page.close(); }},
                                         explaining("Button_tishi", 135),
                                         {"Button_recharge", [](Screen& page) {
                                              page.close();
                                              openScreen("RechargePanel");
                                          }}};

class SignInPage final : public EventPageScreen {
public:
    SignInPage(const OpenArgs& open, const SignIn& signIn) : EventPageScreen(open), member(signIn) {
        backdrop();
        keepMainInterfaceHidden();
        *g_firstRedPoint_rechargeSign = false;
        bind(buttons);
        showDays();
        // Both counts are watched as one pair, so a change of either redraws both grids. The
        // redraw clears the lists, which is why it goes through afterTouch().
        follow(
            *this, [] { return std::pair(rechargeSignDays.progress(), rechargeSignExtras.progress()); },
            [this] { afterTouch(*this, [this] { showDays(); }); });
    }

private:
    void showDays() {
        find<DigitLabel>("AtlasLabel_day").setNumber(rechargeSignDays.has());
        for (std::size_t i = 0; i < std::size(grids); ++i) showGrid(grids[i], hasJumped[i]);
    }

    void showGrid(const Grid& grid, bool& jumped) {
        auto& list = find<ListView>(grid.list);
        const std::vector<RewardRow> rows = grid.track.rows();
        list.clear();
        for (const RewardRow& row : rows) {
            const int column = (row.number - 1) % grid.columns + 1;
            // An item is added only at column 1, and the other cells go into the last item. The
            // rows must therefore come in order from number 1; with 6 columns, number 7 starts the
            // second item and number 12 fills it.
            if (column == 1) list.addItem();
            showCell(find<Widget>(format("Image_item_%d", column), list.items().back().get()), row,
                     grid.claim);
        }
        const auto first = std::ranges::find(rows, true, &RewardRow::isClaimable);
        // The flag is set only when there is a cell to jump to, since `||` stops before it
        // otherwise. So each list jumps at most once per opened page, and later redraws do not
        // scroll it.
        if (first == rows.end() || std::exchange(jumped, true)) return;
        list.scrollTo({0, list.range().y * grid.percentFor(first->number) / 100});
    }

    // `row` is a copy, so correcting its flag leaves the caller's rows alone. The tap handler
    // copies the number, because it runs after `row` is gone.
    void showCell(Widget& cell, RewardRow row, int claim) {
        // Claimed flags beyond the reached days are meaningless.
        row.isClaimed = row.isClaimed && row.isReached();
        find<Label>("Label_day", &cell).setText(format("第%d天", row.data["id"]));
        find<Widget>("Image_ke", &cell).setVisible(row.isClaimable);
        showChest(
            find<Widget>("Image_icon", &cell), find<Widget>("Image_lingqu", &cell), member.read(row.data),
            row, [claim, number = row.number] { sendOnce(claim, number); }, TipsType::TAG_Tips);
    }

    const SignIn& member;
    bool hasJumped[std::size(grids)] = {};
};

const SignIn members[] = {{"OD_rechargesign_main", forAllOrClass},
                          {{"OH_rechargesign_main", "OD_rechargesign_main", "OD_rechargesign_main"}, forAll}};
const ScreensOf<SignInPage> registered{members};

} // namespace
