// The guild's activities, and the display over the map of the guild's forbidden land.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/activity/instances.h"
#include "logic/events/event_counter.h"
#include "logic/people/team_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/requests.h"
#include "logic/text/time_text.h"
#include "logic/world/scene_props.h"
#include "screens/activity/in_map_display.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

// Offers the guild's activities. The buttons depend on event states and counters, so the panel
// redraws itself whenever one of the three followed values changes.
class GuildActivityPanel final : public Screen {
public:
    explicit GuildActivityPanel(const OpenArgs& open) : Screen(open) {
        redraw();
        follow(
            *this,
            [] { return std::tuple(eventState(EID::gcz), eventState(EID::bhmj), eventCounter(EID::hhjd)); },
            [this] { redraw(); });
    }

private:
    static constexpr int entriesADay = 3, applicationTab = 4;

    void redraw() {
        // The counter's x holds the entries already used: 1 leaves 2/3, and 4 still shows 0/3, not
        // a negative number.
        const std::int64_t left = std::max<std::int64_t>(entriesADay - eventCounter(EID::hhjd).x, 0);
        auto& entries = find<Label>("Label_cishu");
        entries.setText(format("%d/%d", left, entriesADay));
        entries.setColour(metColour(left));
        offerEvent("Button_1", EID::gcz);
        offerEvent("Button_2", EID::bhmj);
        offer("Button_104", left > 0, [this] {
            // A player whose team isn't a guild team gets the main panel, just like one without a
            // team.
            const bool hasTeam = g_team_data_size() > 0 && g_Get_Myteam_isGuild();
            addPopup(*this, hasTeam ? "GuildJDteamPanel" : "GuildJDmainPanel");
        });
        offer("Button_104_0", true, [] { openScreen("GuildHegemonyPanel", applicationTab); });
    }

    void offer(const char* name, bool isUsable, Callback tap) {
        auto& button = find<Button>(name);
        setUsable(button, isUsable);
        button.onTap(std::move(tap));
    }

    // A state of 0 disables the button. The request is built at the tap, not when the button is
    // drawn.
    void offerEvent(const char* button, int event) {
        offer(button, eventState(event) != 0, [event] { sendEntry(instanceRequest(event)); });
    }
};

// Shows the countdown, the reward and the boss while the player is in the scene. Its one button
// claims the reward once the boss is dead and leaves the scene before that. A tick each second
// refreshes all three, and a faster timer handles the move to the next scene.
class GuildJdLfPanel final : public InMapDisplay {
public:
    explicit GuildJdLfPanel(const OpenArgs& open) : InMapDisplay(open) {
        playWindowSounds();
        offerHelp(find<Button>("Button_help"), *this, helpText);
        // The choice is made at the tap from claims, which showBoss keeps up to date, so the
        // handler needn't be replaced when the boss dies.
        button.onTap([this] {
            if (claims)
                sendOnce(FuncProp::guild_team_get_reward);
            else
                leave();
        });
        redraw();
        askForTime();
        every(0.5, [this] { showMove(); });
    }

    void onEvent(const Event& event) override {
        // The base class hears of successful events alone; the property messages below are handled
        // whatever the result.
        if (hasSucceeded(event)) InMapDisplay::onEvent(event);
        if (event.is("ui_msg", "is_prop_change_guild_team_change")) redraw();
        if (event.is("ui_msg", "is_prop_change_guild_enter_nextScene")) askForTime();
    }

private:
    static constexpr int lastFloor = 1150, helpText = 117, giveUpQuestion = 169, rewardItem = 1;

    static std::int64_t scene(int property) { return cb_get_scene_prop(property).num(); }
    static void askForTime() { sendRequest(Message(Network::MsgGetWorldTimeRequest)); }

    void onOpened() override { uiMessage("is_open_guildlfpanel"); }
    void onClosed() override { uiMessage("is_close_guildlfpanel"); }

    void redraw() override {
        const std::int64_t now = CommonFunc::getWorldTime();
        end = scene(SceneProp::prepare_time);
        // prepare_time is a moment, scene_time_remain a duration. With now at 1000, a preparation
        // until 1030 ends at 1030; if it ended at 990 and 600 seconds remain, the end is 1600.
        if (end <= now) end = now + scene(SceneProp::scene_time_remain);
        // redraw runs again on every team change, and without this stop the old timer would go on
        // ticking beside the new one.
        if (ticking) stop(*ticking);
        // The timer is stored before the direct call of tick, because tick dereferences it when
        // the time is already up.
        ticking = every(1, [this] { tick(); });
        tick();
    }

    void tick() {
        const std::int64_t left = end - CommonFunc::getWorldTime();
        if (left <= 0) stop(*ticking);
        find<Label>("zzzl_namre").setText("剩余时间:" + clockText(left - 1));
        showReward();
        showBoss();
    }

    void showReward() {
        const std::int64_t inside = scene(SceneProp::guild_team_person_cnt),
                           fixed = scene(SceneProp::guild_team_reward_cnt);
        // A fixed count, once set, takes precedence over the number of people inside. Without one,
        // a lone player gets no bonus, and the table isn't consulted.
        const bool isAlone = fixed <= 0 && inside <= 1;
        const std::int64_t bonus = isAlone ? 0 : gdHHFBRewardAdd[fixed > 0 ? fixed : inside].num();
        const std::int64_t base = gdMaps[lastFloor]["crossreward"][1]["cnt"].num();
        find<Label>("Label_53").setText(format("%d/%d", inside, teamPlaces));
        find<Label>("Label_55").setText(isAlone ? "0" : format("%d%%", bonus));
        // The bonus is a percentage, rounded down: a base of 15 with 10% gives 15 + 1 = 16.
        showItem(find<Widget>("Image_69"), {rewardItem, base + bonus * base / 100},
                 {.tip = TipsType::TAG_Tips});
    }

    void showBoss() {
        const std::int64_t kills = scene(SceneProp::kill_boss_cnt);
        const Value boss = gdMonsters[gdMaps[lastFloor]["monsters"][1]["id"].num()];
        // Decides what the button does, as well as its title and glow below.
        claims = kills > 0;
        auto& line = find<Label>("Label_48");
        line.setText(format("击败%s(%d/1)", boss["name"], kills));
        line.setColour(metColour(claims));
        find<Label>("Label_80").setText(claims ? "领取奖励" : "退 出");
        if (glow) glow->setVisible(claims);
    }

    // The teleport time is a moment in world time. Once it has passed, or while none is set, the
    // countdown is hidden.
    void showMove() {
        const std::int64_t seconds = scene(SceneProp::guild_team_teleport_time) - CommonFunc::getWorldTime();
        find<Widget>("bg_time").setVisible(seconds > 0);
        if (seconds > 0) find<DigitLabel>("label_time").setNumber(seconds);
    }

    static bool hasWon() { return scene(SceneProp::kill_boss_cnt) > 0; }

    void leave() {
        if (hasWon()) return SceneFunc::backToNormalMap();
        // The boss may die while the question is open, so the answer checks again before it gives
        // the reward up.
        openFloatPanel(*this, giveUpQuestion, onYes([] {
            if (!hasWon()) SceneFunc::backToNormalMap(); // otherwise the reward is waiting
        }));
    }

    Button& button = find<Button>("Button_back");
    // Initialized from button, which therefore has to be declared before it.
    Node* const glow = addButtonGlow(button);
    std::optional<int> ticking;
    std::int64_t end = 0; // of the preparation, or of the time in the scene
    bool claims = false;
};

const ScreenOf<GuildActivityPanel> tab{"GuildActivityPanel"};
const ScreenOf<GuildJdLfPanel> display{{"GuildJdLfPanel", nullptr, "Guild_JdTips"}};

} // namespace
