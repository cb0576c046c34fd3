/*
 * Builds a calendar of numbered days once, then repaints it from the server's counter, which holds
 * both the current day and the days already signed. Opening the page signs today by itself for a
 * player with a VIP level of at least 1. Taps on open days send the same sign request with the
 * day's number, after a question if no free re-sign is left. A successful answer or a sync of the
 * counter repaints everything, so the page keeps no record of signed days itself.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/events/welfare_marks.h"
#include "logic/money/welfare.h"
#include "logic/runtime/requests.h"
#include "screens/parts/effect.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "value/text.h"

namespace {

constexpr int reSignQuestion = 151, daysInRow = 7;
constexpr ItemCell withTip{.tip = TipsType::TAG_Tips};
constexpr const char* signAnswer = "MsgReSignDayResponse";

// The month's calendar: a reward for each signed day, and five more for the number of signed days.
class DailyCheckInPanel final : public Screen {
public:
    explicit DailyCheckInPanel(const OpenArgs& open) : Screen(open) {
        auto& weeks = find<ListView>("ListView_weeks");
        // With 30 days, the rows start at 1, 8, 15, 22 and 29, and the last row has five cells too
        // many.
        for (int first = 1; first <= calendarDays; first += daysInRow) addWeek(weeks.addItem(), first);
        const bool hasDay = today() >= 1 && today() <= calendarDays; // there is no day 31
        if (ownVipLevel() >= 1 && hasDay && !isSigned(today())) sign(today());
        redraw();
    }

    void onEvent(const Event& event) override {
        // Either event can bring the new state. A failed answer changes nothing, so it needs no
        // redraw.
        if ((event.is("msg_finish", signAnswer) && hasSucceeded(event)) || isSyncOf(event, EID::gfmrqd))
            redraw();
    }

    void onAnswer(int function, int) override {
        // Claiming one of these rewards leaves the days as they are, so the totals alone are
        // redrawn.
        if (function == FuncProp::get_sign_reward) showTotals();
    }

private:
    // The day comes from the server's counter, not from the device's clock.
    static int today() { return static_cast<int>(eventCounter(EID::gfmrqd).u); }
    static bool isSigned(int day) { return isClaimed(eventCounter(EID::gfmrqd).x, day); }

    void addWeek(Widget& row, int first) {
        for (int column = 1; column <= daysInRow; ++column) {
            auto& cell = find<Widget>(format("Image_sign%d", column), &row);
            const int day = first + column - 1;
            cell.setEnabled(day <= calendarDays);
            // Cells are added in the order of their days, so `cells[day - 1]` belongs to `day`.
            // Surplus cells are disabled and left out, and redraw() never reaches them.
            if (day <= calendarDays) cells.push_back(&cell);
            find<Label>("Label_day", &cell).setText(format("第%d天", day));
        }
    }

    void redraw() {
        // The date is stored only when the server's day number differs from the one shown last. A
        // redraw after midnight that still has the old number keeps the old date, and that is how
        // a tap notices that the day is outdated.
        if (std::exchange(shownToday, today()) != today()) todaysDate = serverDate();
        int missed = 0;
        for (int day = 1; day <= calendarDays; ++day) {
            showDay(*cells[day - 1], day);
            // Today isn't missed yet. On day 10 with seven of the first nine days signed, this
            // gives 2.
            missed += day < today() && !isSigned(day);
        }
        find<Label>("Label_signed").setNumber(signedDayCount());
        find<Label>("Label_missed").setNumber(missed);
        showTotals();
    }

    void showDay(Widget& cell, int day) {
        // An open day has been reached but not signed. If today is 5 and neither 3 nor 5 is
        // signed, day 3 shows the re-sign mark, day 5 shows the panel for today, and day 6 shows
        // neither.
        const bool isOpenDay = day <= today() && !isSigned(day), isToday = day == today();
        auto& slot = find<Widget>("Image_icon", &cell);
        showItem(slot, calendarReward(gdQdgb[day]), withTip);
        find<Widget>("Image_signed", &cell).setVisible(day <= today() && isSigned(day));
        find<Widget>("Image_resign", &cell).setVisible(isOpenDay && !isToday);
        find<Widget>("Panel_today", &cell).setVisible(isOpenDay && isToday);
        if (!isOpenDay) return;
        // The glow is drawn behind the slot's content. It is skipped for past days, and
        // addEffect() may return null.
        if (Node* glow = isToday ? addEffect(slot, Effect::todayGlow) : nullptr) glow->setZOrder(-1);
        // After midnight, the last day counts as missed until the server has sent the new day.
        slot.onTap([this, day, isToday] {
            // The date is compared at the tap, because the page can stay open past midnight.
            if (isToday && todaysDate == serverDate())
                sign(day);
            else
                reSign(day);
        });
    }

    // The server handles the pending re-signs before this one, so they count against the free ones already.
    void reSign(int day) {
        // Today's own request uses the same message but costs no re-sign, so it is taken out. With
        // two free re-signs and three pending requests, one of them for today, two are coming, 2 >
        // 2 fails, and the player is asked.
        const auto coming = countPending(Network::MsgReSignDayRequest) - countPending(signingOf(today()));
        // A second tap on a day whose request is still pending does nothing.
        if (isPending(signingOf(day))) return;
        if (freeReSignsLeft() > std::int64_t(coming)) return sign(day);
        askFirst(*this, reSignQuestion, [day] { sign(day); });
    }

    // The day is part of the kind, so a pending request for one day doesn't block the others.
    static RequestKind signingOf(int day) { return {Network::MsgReSignDayRequest, {day}}; }
    static void sign(int day) { sendOnce(Message(Network::MsgReSignDayRequest).int16(day)); }

    void showTotals() {
        RewardTrack totals = signedDayRewards;
        totals.has = signedDayCount; // the red point ignores days after today
        for (const RewardRow& row : totals.rows()) {
            auto& slot = find<Widget>(format("Image_reward%d", row.number));
            showItem(slot, calendarReward(row.data), withTip);
            slot.setGrey(row.isClaimed);
            find<Label>(format("Label_days%d", row.number)).setText(format("签到%d天", row.needs));
            find<Widget>(format("Image_hasget%d", row.number)).setVisible(row.isClaimed);
            // Rewards that are claimed or not reached yet get neither the glow nor the tap that
            // claims.
            if (!row.isClaimable) continue;
            addEffect(slot, Effect::waitingGlow);
            slot.onTap([number = row.number] { sendOnce(FuncProp::get_sign_reward, number); });
        }
    }

    std::vector<Widget*> cells;
    // No day has the number 0, so the first redraw with a valid day stores the date.
    int shownToday = 0;
    std::int64_t todaysDate = serverDate(); // on which the server's count reached that day
};

const ScreenOf<DailyCheckInPanel> registered{"DailyCheckInPanel"};

} // namespace
