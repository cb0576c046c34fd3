/*
 * Runs the windows that gather event screens behind a few buttons, with one panel class for all of
 * them. Each hub is a row of the members table: its request function turns values 2 and 3 of the
 * opening event into a side and a position, and tapped then shows that side's screen. Sides are
 * numbered from 1 in the order of the table, and the same numbers serve the tabs, the request and
 * the red points. Later events can close the hub or make it recompute its red points.
 */
#include "core/enums.h"
#include "logic/events/merged_server_events.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/role/growth_checks.h"
#include "logic/state/shared_state.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/effect.h"
#include "screens/parts/news.h"
#include "screens/tabs/tab_screen.h"

namespace {

// A tab at the top of a hub. It shows a column of events, or a single page.
struct HubSide {
    const char* button;
    const char* screen;
    std::vector<bool (*)()> rewards = {}; // it has a red point while one of these returns true
    // Asked for the first side only; null counts as offered.
    bool (*isOffered)() = nullptr;
};

// What an "ui_open" asks for.
struct HubRequest {
    int side;              // from 1; 0 opens none
    std::int64_t position; // of a tab in that side's column, 0 for none
};

// The full window that an entry of the main screen opens for a family of events.
struct EventHub {
    ScreenInfo screen;
    std::vector<HubSide> sides;
    HubRequest (*request)(std::int64_t value2, std::int64_t value3);
    bool repeatsRequest = false; // every side opens at the requested position, not only the first
    Point pageAt = {0, 0};
    const char* ground = "Image_bg";
    std::vector<bool SharedState::*> opened = {}; // flags that are set when the hub opens
    std::vector<EventRefresh> refreshes = {};
    bool leavesWhenNamed = false; // closes on an "ui_close" with its name
};

class EventHubPanel final : public TabScreen {
public:
    EventHubPanel(const OpenArgs& open, const EventHub& member)
        : TabScreen(open), member(member),
          request(member.request(open.eventValue(2).num(), open.eventValue(3).num())) {
        backdrop();
        playWindowSounds();
        keepMainInterfaceHidden();
        for (bool SharedState::*flag : member.opened) (*sharedState).*flag = true;
        closeOnTap("Button_close");
        addEffect(find<Image>(member.ground), Effect::eventSparks);
        // The tabs must exist before tapped lights one and before red points are put on them. Side
        // 0 leaves the hub without a page until the player taps a button.
        setUpSides();
        if (request.side) tapped(request.side);
        refreshRedPoints();
    }

    void onEvent(const Event& event) override {
        if (member.leavesWhenNamed && event.name == "ui_close" && event.value(1).isText(member.screen.file))
            return close();
        for (const EventRefresh& news : member.refreshes)
            if (news.isAfter(event)) return refreshRedPoints();
    }

private:
    void setUpSides() {
        int number = 0;
        for (const HubSide& side : member.sides) addTab(++number, find<Button>(side.button));
        const HubSide& first = member.sides.front();
        // If the first side isn't offered, its button is disabled and the last side's button moves
        // to its position. The table must give every hub at least one side.
        if (!first.isOffered || first.isOffered()) return;
        auto& button = find<Button>(first.button);
        button.setEnabled(false);
        find<Button>(member.sides.back().button).setPosition(button.position());
    }

    void tapped(int number) override {
        if (number == chosen) return;
        chosen = number;
        light(number);
        std::vector<Value> position;
        if (request.position) position = {request.position};
        showPage(member.sides[number - 1].screen, std::move(position), member.pageAt);
        // The position belongs to the column first shown. If a request opened side 2 at position
        // 4, side 1 must not open at 4 as well when the player changes over, unless the hub
        // repeats requests.
        if (!member.repeatsRequest) request.position = 0;
    }

    void refreshRedPoints() {
        int number = 0;
        for (const HubSide& side : member.sides) {
            const bool reward = std::ranges::any_of(side.rewards, [](auto holds) { return holds(); });
            ++number;
            if (!side.rewards.empty()) showRedPoint(number, reward);
        }
    }

    const EventHub& member;
    HubRequest request;
    int chosen = 0;
};

// Value 3 decides the side: 2 and 0 give side 1 at position 2, and 0 and 4 give side 2 at position
// 4. A negative value 3 gives side 0; the negative position then goes to whichever page the player
// opens first.
HubRequest eitherSide(std::int64_t value2, std::int64_t value3) {
    return {value3 > 0 ? 2 : value3 == 0 ? 1 : 0, value3 ? value3 : value2};
}
// Value 3 wins over value 2 if it is positive: 2 and 5 give position 5, 2 and 0 give 2, and two
// negative values give 0, for no position.
HubRequest onlySide(std::int64_t value2, std::int64_t value3) {
    return {1, value3 > 0 ? value3 : std::max<std::int64_t>(value2, 0)};
}

using namespace FuncProp;

// A side's place in its list is its number, so reordering sides also changes what the request
// functions select.
const EventHub members[] = {
    {
        .screen = {"OpenServerPanel1", nullptr, "OpenServerPanel"},
        .sides = {{"Button_records3",
                   "OpenServerPanel",
                   {g_get_os_canget_boss, g_get_os_canget_tianguan, g_get_os_canget_ljcz,
                    g_get_os_canget_ljxf, g_get_os_canget_qmvip}},
                  {"Button_records4",
                   "OpenRechargePanel",
                   {g_get_os_canget_mylevel, g_get_os_canget_herolevel, g_get_os_canget_wing,
                    g_get_os_canget_picture, g_get_os_canget_hhjj}}},
        .request = eitherSide,
        .opened = {&SharedState::g_b_isOpenopenserverpale},
        .refreshes = {{functionAnswered,
                       {OpenServerActivityNew, lxcz_get_reward, tjhk_get_reward, ljxf_get_reward,
                        hhjj_get_reward, all_player_vip, dayily_recharge_get_reward, FundRepay,
                        getLuckyDrawTicket, CityFund, tjjj_get_reward}},
                      {worldChanged, {WorldProp::prop_world_vip_cnt}},
                      {playerChanged,
                       {EntityProp::attr_os_fight_recharge_cnt, EntityProp::attr_os_fight_boss_canget}},
                      {counterChanged, {EID::lxcz, EID::ljxf}}},
    },
    {
        .screen = {"OpenServerCHPanel"},
        .sides = {{"Button_records4", "OpenRechargePanel"}},
        .request =
            [](std::int64_t, std::int64_t value3) {
                // Value 2 is ignored, and a negative value 3 is passed on to the page unchanged.
                return HubRequest{1, value3};
            },
        .leavesWhenNamed = true,
    },
    {
        .screen = {"OpenServerkhPanel"},
        .sides = {{"Button_records3", "OS_KFRankPanel"},
                  {"Button_records4",
                   "OpenqmthPanel",
                   {g_function_tjhk_lingqu_OsActivity_all, g_get_os_canget_lxcz}}},
        .request =
            [](std::int64_t value2, std::int64_t value3) {
                // Here value 2 selects the side and value 3 the position: 2 and 3 open side 2 at
                // position 3, while any value 2 other than 2 opens side 1.
                return HubRequest{value2 == 2 ? 2 : 1, std::max<std::int64_t>(value3, 0)};
            },
        .repeatsRequest = true,
        .pageAt = {9, -18.5f},
        .ground = "Image_bg_0",
        .opened = {&SharedState::g_b_isOpenQMKHPanel},
        .refreshes = {{functionAnswered,
                       {OpenServerActivityNew, lxcz_get_reward, tjhk_get_reward, ljxf_get_reward,
                        hhjj_get_reward, all_player_vip, dayily_recharge_get_reward, beast_card_turn,
                        beast_card_convert, tjjj_get_reward, treasure_upgrade}},
                      {playerChanged, {EntityProp::attr_achievement_medal_level}},
                      {itemCounted, {cardTicket}},
                      {itemAdded, {cardTicket}}},
    },
    {
        .screen = {"OS_meiriPanel"},
        .sides = {{"Button_records", "OpenSeverTHPanel"}},
        .request = onlySide,
        .opened = {&SharedState::g_b_isOpenMRTHPanel},
        .leavesWhenNamed = true,
    },
    {
        .screen = {"OS_yiyuanPanel"},
        .sides = {{"Button_records", "OpenSeverZKPanel"}},
        .request = onlySide,
        .opened = {&SharedState::g_b_isOpenYYLBPanel},
        .leavesWhenNamed = true,
    },
    {
        .screen = {"PoolingServerPanel", nullptr, "HeFuzhuJieMianPanel"},
        .sides = {{"Button_records3",
                   "MergeServerPanel",
                   {g_get_MS_canget_Qianghua, g_get_MS_canget_wing, g_get_MS_canget_herolevel,
                    g_get_MS_canget_WXLevel, g_get_MS_canget_SQLevel},
                   [] { return g_b_isMergeCnt() == 1; }},
                  {"Button_records4",
                   "MergeRechargePanel",
                   {g_get_MS_canget_ljcz, g_get_MS_canget_ljxf, g_get_MS_canget_lxcz,
                    afterFirstMerge<g_get_MS_canget_zjd>}}},
        .request =
            [](std::int64_t value2, std::int64_t value3) {
                HubRequest asked = eitherSide(value2, value3);
                // From the second merge on, the first side isn't offered, so whatever side was
                // asked for, even none, becomes the second. The position stays: 3 and 0 open side
                // 2 at position 3.
                if (g_b_isMergeCnt() > 1) asked.side = 2;
                return asked;
            },
        .opened = {&SharedState::g_b_isOpenPoolingServerPanel, &SharedState::g_b_isOpenopenserverpale},
        .refreshes = {{functionAnswered,
                       {merge_merge_activity, merge_ljxf_get_reward, merge_lxcz_get_reward, beast_card_turn,
                        beast_card_convert, OpenServerActivityNew, get_egg_score_reward}},
                      {"update_player_money"}},
    },
};

// Must stay below members, because objects in one file are initialised in the order of their
// definitions.
const ScreensOf<EventHubPanel> registered{members};

} // namespace
