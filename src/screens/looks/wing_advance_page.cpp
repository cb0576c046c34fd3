// Advances the player's wings to the next level, by single attempts or by an automatic run of them.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/open_server_events.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/text/time_text.h"
#include "screens/looks/own_wings.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pictures.h"
#include "screens/parts/rest.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/wing_advance.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int feather = 51008, blessingGene = 100707;

// A tap sets the flags and calls advance(), which sends one request. onAnswer() then either sends
// the next attempt of an automatic run or ends the run through endRun(). A refused or unanswered
// request and the loss of the blessing also lead to endRun(), so the flags and the caption are put
// back in one place.
class WingJJPanel final : public Screen {
public:
    explicit WingJJPanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_help"), *this, 76);
        find<Button>("Button_kspy").onTap([this] { tapOnce(); });
        find<Button>("Button_zdpy").onTap([this] { tapAuto(); });
        // The property is read once, when the page opens, and its other bits are kept: a stored 4
        // is sent back as 5. The page switches to its active look at once and does not wait for an
        // answer.
        activate.onTap([this, flags = getProp(attr_client_data_jhsj)] {
            g_send_func_msg(FuncProp::save_client_data, attr_client_data_jhsj, flags | 1);
            isActive = true;
            refresh();
        });
        refresh();
        countBlessing();
        follow(
            *this, [] { return std::pair(heldFeathers(), ownCoins()); }, [this] { showPrice(); });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::player_upgrade_wings) return;
        // A refused attempt, for example for lack of feathers, ends the run and redraws nothing.
        if (result != Error::Success) return endRun();
        const int level = OwnWings::level();
        const bool isOfferLeft = canBuyPacks() && !(getProp(attr_os_fight_tehui_hasget2) & 1);
        // Must come before runLevel is updated below, since it detects the step from no wings to
        // level 1 by comparing the old level with the new one.
        if (runLevel == 0 && level == 1 && isOfferLeft) openScreen("ZiWingJJPanel");
        refresh();
        // An automatic run goes on only while the level stays the same. Started at level 3, it
        // sends again after each answer that still finds level 3; the answer that finds level 4
        // stores 4 and ends the run.
        if (busy && automatic && level == runLevel) return advance();
        runLevel = level;
        endRun();
    }

    void onNoAnswer(const Message& request) override {
        if (RequestKind(FuncProp::player_upgrade_wings).covers(request)) endRun();
    }

    void onEvent(const Event& event) override {
        if (event.name != "msg_change" || event.value(2).num() != blessingGene) return;
        if (event.source == "HandleMessagePlayerUpdGeneNotify") countBlessing();
        // A new or changed blessing only restarts the countdown. A removed one also redraws the
        // page and stops the run, so that no further attempt is sent on its own once the blessing
        // has gone.
        if (event.source != "HandleMessagePlayerRmvGeneNotify") return;
        refresh();
        endRun();
        countBlessing();
    }

private:
    // If an automatic run starts while a request is pending, it continues when that request is answered.
    void advance() {
        sendUnlessPending(FuncProp::player_upgrade_wings,
                          functionRequest(FuncProp::player_upgrade_wings, buys.isTicked()));
    }

    void tapOnce() {
        // Stopping clears busy at once, but once or automatic stays set until the pending answer
        // reaches endRun(). In between this button does nothing. Tapped during an automatic run,
        // it sets busy to false, and the next answer then ends the run instead of continuing it.
        if (!busy && (once || automatic)) return;
        busy = once = !busy;
        if (busy) advance();
    }

    void tapAuto() {
        if (locked || (!busy && automatic)) return;
        // Further taps are ignored for 0.6 seconds, so a double tap does not start a run and stop
        // it again.
        locked = true;
        after(0.6, [this] { locked = false; });
        // Has to be asked before the next line changes automatic: only a run that was going is
        // followed by the rest.
        if (automatic) restAfterRun(find<Button>("Button_zdpy"));
        busy = automatic = !busy;
        caption.setText(busy ? "停 止" : "自动进阶");
        if (busy) advance();
    }

    void endRun() { // also after a single attempt
        if (automatic) restAfterRun(find<Button>("Button_zdpy"));
        busy = once = automatic = false;
        caption.setText("自动进阶");
    }

    // Redraws everything that depends on level, activation or blessing. It can be called at any
    // time and as often as needed, because showTop() guards its own one-time change.
    void refresh() {
        const int level = OwnWings::level();
        const bool isTop = level >= g_WingsMaxOpenLv;
        activate.setEnabled(!isActive);
        for (const char* name : {"Panel_Right", "CheckBox_value", "Label_56"})
            find<Widget>(name).setEnabled(isActive && !isTop);
        showSide(WingAdvance::Current, level);
        // At the top level there is no next level to show, and before activation the right side
        // stays disabled, so the second column is filled in neither case.
        if (isActive && !isTop) showSide(WingAdvance::Next, level + 1);
        if (isTop) showTop();
        find<Widget>("Image_arrow").setVisible(level > 0 && !isTop && isActive);
        find<Widget>("Image_OpenCL").setVisible(level >= 1 && level < OwnWings::refiningLevel);
        const std::int64_t blessing = eventCounter(EID::wjgyjy).x;
        // The bar is full at the experience that the row of the next level asks for, not the row
        // of the current one.
        view.showBar(blessing, gdWings[level + 1]["exp"].num());
        find<Label>("Label_ts").setVisible(level >= 6 && blessing == 0);
        showPrice();
    }

    static int heldFeathers() { return CommonFunc::getItemCount(feather); }

    void showPrice() {
        const Value next = gdWings[OwnWings::level() + 1];
        showNeed(find<Label>("Label_feather_num"), heldFeathers(), next["itemcnt"].num());
        showCost(find<Label>("Label_gold_num"), ownCoins(), next["gold"].num());
    }

    void showSide(WingAdvance::Side side, int level) {
        for (const char* part : {"Image_bg_level%d", "Image_title_bg%d"})
            find<Widget>(format(part, side)).setVisible(level > 0);
        // The test uses the player's own level, not the level of this side. Without wings the
        // right side still shows the name and picture of level 1, but both attribute lists stay
        // empty.
        showLines(side, OwnWings::level() > 0 ? linesAt(level) : std::vector<AttributeLine>{});
        if (level < 1) return;
        const std::string digit = side == WingAdvance::Current ? "AtlasLabel_14" : "AtlasLabel_15";
        OwnWings::showStage(find<DigitLabel>(digit), find<DigitLabel>(digit + "_Sub"), level);
        view.showName(side, OwnWings::namePicture(level));
        view.showWings(side, level);
    }

    // Attributes without a value are hidden but keep their row, so that the rows of both columns match.
    void showLines(WingAdvance::Side side, const std::vector<AttributeLine>& lines) {
        view.showLines(side, lines);
        // The left column uses the widgets numbered from 1 and the right one those from 21, so the
        // third line is row 3 on the left and row 23 on the right.
        int row = side == WingAdvance::Current ? 1 : 21;
        for (const AttributeLine& line : lines) {
            for (const char* part : {"Label_attr_name%d", "Image_attr_bg%d"})
                if (Node* shown = numbered(layout(), part, row))
                    shown->setVisible(line.value != "0-0" && line.value != "0");
            ++row;
        }
    }

    static std::vector<AttributeLine> linesAt(int level) {
        const int job = HeroData::getJob();
        auto lines = attributeLines(gdWings[level]["attrs"], job, {.shortNames = true, .asStored = true});
        // Attribute types 5 to 10 all take the short name of the attack that belongs to the
        // player's job, in place of the name from the attribute itself.
        for (AttributeLine& line : lines)
            if (line.type >= 5 && line.type <= 10) line.name = attackOf(job).shortName;
        return lines;
    }

    void showTop() {
        // refresh() comes here each time it finds the top level, but the rows may be moved only
        // once: a row at x 100 goes to 316, and a second pass would push it to 532.
        if (std::exchange(showsTop, true)) return;
        find<Image>("Image_top").setVisible(true);
        constexpr float toMiddle = 216;
        for (const char* part : {"Label_attr_name%d", "Image_attr_bg%d"})
            for (int i = 1; Node* row = numbered(layout(), part, i); ++i)
                row->setX(row->position().x + toMiddle);
    }

    void countBlessing() {
        const std::int64_t end = endOfBuff(blessingGene);
        auto& time = find<Label>("Label_time");
        auto& both = find<Widget>("Panel_time");
        // Stops the countdown of an earlier call first, because this method runs again whenever
        // the blessing is updated or removed.
        stopCountDown(time);
        const bool isBlessed = HeroData::hasBuff(blessingGene) && end >= CommonFunc::getWorldTime();
        both.setVisible(isBlessed);
        // When the countdown runs out it hides the panel itself, without waiting for a message
        // that the blessing is gone.
        if (isBlessed) countDown(time, until(end), clockText, [&both] { both.setVisible(false); });
    }

    WingAdvance view{layout(), loosePicture("JJ_bg.jpg"), Effect::stageBurst};
    Button& activate = find<Button>("Button_Jihuo");
    CheckBox& buys = find<CheckBox>("CheckBox_value");
    Label& caption = find<Label>("Label_9");
    bool isActive = getProp(attr_client_data_jhsj) > 0;
    // busy means that the next answer may continue the run; once and automatic tell which button
    // started it and can outlast busy until that answer arrives. locked belongs to the pause after
    // a tap on the automatic button.
    bool busy = false, once = false, automatic = false, locked = false;
    bool showsTop = false;
    int runLevel = OwnWings::level(); // a run ends when the wings have left this level
};

const ScreenOf<WingJJPanel> registered{"WingJJPanel"};

} // namespace
