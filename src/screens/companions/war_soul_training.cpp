/*
 * Draws the war soul's training window and the attribute tip opened from it. refresh() redraws the
 * whole window, once on opening and again after the answers that onAnswer() picks out. Between
 * answers, two followers redraw just the experience and the fight buttons, and a timer redraws the
 * rest countdown. The stage kept by refresh() is what celebrate() compares a new stage with, so a
 * successful raise must be celebrated before the window is refreshed.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/numeral.h"
#include "screens/parts/quick_buy.h"
#include "screens/parts/tip.h"
#include "value/text.h"

#include <cmath>

namespace {

using namespace EntityProp;

constexpr int topLevel = 110, lastStage = 15;

bool isInHotSpring() { return HeroData::getProp(attr_event_in) == EID::pdlg; }

// The war soul's level and stage, and whether it fights or rests.
class ZhanhunTrainPanel final : public WarSoulPage {
public:
    explicit ZhanhunTrainPanel(const OpenArgs& open) : WarSoulPage(open) {
        showRest();
        every(1, [this] { showRest(); });
        find<Button>("Button_Close_1").onTap([this] { closeWindow(); });
        showJointSkill();
        followCombatPower();
        raise.onTap([] {
            // A non-empty reason is shown to the player and ends the tap, so no request goes out.
            if (const std::string why = whyNoTraining(); !why.empty()) return g_client_errorcode_notify(why);
            sendOnce(FuncProp::jingmai_upgrade_onekey);
        });
        refresh();
        follow(
            *this, [] { return companion()->exp; },
            [this] {
                if (hasHero()) showExp();
            });
        // These are the four values that offerFight() reads, so a change in one of them redraws
        // both buttons without waiting for an answer.
        follow(
            *this,
            [this] { return std::tuple(isWarSoulMerged(), isWarSoulDead(), isInHotSpring(), rests()); },
            [this] {
                if (hasHero()) offerFight();
            });
    }

    // celebrate() has to run before refresh(), which overwrites `stage`; in the other order no
    // rise would be noticed. Answers about fighting, resting or ending the merge redraw the window
    // but are not celebrated.
    void onAnswer(int function, int result) override {
        const bool raised = function == FuncProp::jingmai_upgrade_onekey || function == FuncProp::Hero_Select;
        if (raised && result == Error::Success) celebrate();
        if (raised || function == FuncProp::ws_fight_sleep || function == FuncProp::ws_cancel_merge)
            refresh();
    }

private:
    std::int64_t level() const { return heroValue(attr_jingmai_level); }
    bool rests() const { return heroValue(attr_hero_sleep) == 1; }

    // Called by the first refresh() that finds a companion and not again, because nothing here
    // empties `stage` afterwards. Later refreshes therefore add no second set of effects.
    void offerControls() {
        for (int i = 1; i <= starsInStage; ++i) addEffect(nth<Widget>("point", i), Effect::trainingPoint);
        addEffect(find<Widget>("Panel_ready"), Effect::buttonGlow);
        addEffect(find<Widget>("Panel_barReady"), Effect::barGlow);
        find<Button>("Button_72").onTap([this] { addPopup(*this, "ZhanhunAttributePanel"); });
        find<Button>("Button_buy").onTap([this] {
            addPopup(*this, "WarSoulBuyPanel", {itemList({50139, 50140})});
        });
        offerHelp("Button_help_0", 92);
        part.onTap([] { g_send_func_msg(FuncProp::ws_cancel_merge); });
        fight.onTap([this] {
            if (isInHotSpring()) return g_client_errorcode_notify("error_warsoulcannot_fight");
            // Sends the opposite of the present rest state: false while the soul rests, true while
            // it does not.
            g_send_func_msg(FuncProp::ws_fight_sleep, !rests());
        });
    }

    // The cooldown is an end time on the world clock. With an end of 1000 and a clock of 970 the
    // label shows 30; it is still visible at 0 and hidden from -1 on.
    void showRest() {
        const std::int64_t left = HeroData::getProp(attr_hero_sleep_cd) - CommonFunc::getWorldTime();
        auto& label = find<Label>("Label_56");
        label.setVisible(left >= 0);
        label.setText(format("休息中:%d秒", left));
    }

    void celebrate() {
        AudioFunc::playSound(SoundEffect::shengjie);
        const int now = companion()->lvl;
        if (now == lastStage) raise.setEnabled(false);
        // The sound plays for each success, but the burst needs a known earlier stage, a real rise
        // and no burst still held. Going from stage 3 to 4 shows it; gaining a star within stage 3
        // does not.
        if (!stage || now <= *stage || burst) return;
        Node* effect = addEffect(layout(), Effect::stageBurst, true);
        if (!effect) return;
        burst = *effect;
        effect->after(1, [effect] { effect->remove(); });
    }

    void refresh() {
        if (!hasHero()) return;
        // The exchange stores the new stage and tests the old one. The test asks whether a stage
        // was held, not whether it was nonzero, so stage 0 counts as already shown.
        if (!std::exchange(stage, hero->lvl)) offerControls();
        find<Widget>("Image_yszzgj").setVisible(level() >= topLevel);
        find<Widget>("Panel_66").setEnabled(level() < topLevel);
        showModel();
        showStageName();
        showExp();
        showGains();
        showStarPoints();
        showStage();
        // Adds a tenth of each base value and rounds the total up: values of 12 and 15 give 2.7,
        // shown as 3.
        double bonus = 0;
        for (const BaseValue& value : warSoulBaseValues)
            bonus += gdWSBaseData[level()][value.field].real() * 0.1;
        find<Label>("Label_83").setNumber(static_cast<std::int64_t>(std::ceil(bonus)));
        offerFight();
    }

    // The two buttons exclude each other, since one needs a merged soul and the other an unmerged
    // one. The fight button stays usable in the hot spring, where its tap explains the refusal
    // instead.
    void offerFight() {
        setUsable(part, isWarSoulMerged() && !isInHotSpring());
        setUsable(fight, !isWarSoulMerged() && !isWarSoulDead());
        find<Label>("Label_52").setText(rests() ? "出  战" : "休  息");
    }

    void showExp() {
        // The cost of a level is kept in the row of the level it leads to. Past the last row the
        // current row's cost is shown, and the missing `next` keeps both glows hidden.
        const Value next = gdWSUpdateStar[level() + 1];
        const std::int64_t needed = (next ? next : gdWSUpdateStar[level()]).num();
        find<Label>("Label_Exp").setText(format("%d/%d", hero->exp, needed));
        auto& bar = find<ProgressBar>("ProgressBar");
        showProgress(bar, hero->exp, needed);
        // Experience may exceed the cost, for example 150 of 100; the bar is then simply full.
        if (hero->exp > needed) bar.setPercent(100);
        for (const char* glow : {"Panel_ready", "Panel_barReady"})
            find<Widget>(glow).setVisible(next && hero->exp >= needed && hero->exp != 0);
    }

    void showGains() {
        auto& list = find<ListView>("ListView_Attributes");
        list.clear();
        for (const BaseValue& value : warSoulBaseValues) {
            const std::int64_t now = gdWSBaseData[level()][value.field].num();
            // Only the increase is shown, beside the current value: 120 now and 150 at the next
            // level give 120 and 30. Values that do not grow get no row.
            const std::int64_t gain = gdWSBaseData[level() + 1][value.field].num() - now;
            if (gain <= 0) continue;
            Widget& row = list.addItem();
            find<Label>("Attributename", &row).setText(value.name);
            find<Label>("nub1", &row).setNumber(now);
            find<Label>("nub2", &row).setNumber(gain);
        }
    }

    void showStage() {
        showNumeral(find<DigitLabel>("AtlasLabel_69"), find<DigitLabel>("AtlasLabel_69_0"), hero->lvl);
    }

    // These references are bound before the constructor body runs, which wires them and calls
    // refresh().
    Button& raise = find<Button>("Button_up");
    Button& fight = find<Button>("Button_fight");
    Button& part = find<Button>("Button_56"); // ends the merge
    std::optional<int> stage;                 // the shown stage; none while there is no companion
    // The last burst started; while it is held, celebrate() starts no other.
    NodeRef<> burst;
};

class ZhanhunAttributePanel final : public Tip {
public:
    explicit ZhanhunAttributePanel(const OpenArgs& open) : Tip(open) {
        using namespace Combat;
        setPosition(windowPlace);
        // The order of the list is the order of the labels: prop_HPMax fills Label_attribute1 and
        // prop_Hit fills Label_attribute9. A new value must go where its label stands.
        int line = 0;
        for (const int value : {prop_HPMax, prop_PATK_Min, prop_PATK_Max, prop_PDEF_Min, prop_PDEF_Max,
                                prop_MDEF_Min, prop_MDEF_Max, prop_HPR, prop_Hit})
            find<Label>(format("Label_attribute%d", ++line)).setNumber(companion()->cbtdata[value]);
    }
};

const ScreenOf<ZhanhunTrainPanel> page{"ZhanhunTrainPanel"};
const ScreenOf<ZhanhunAttributePanel> attributes{"ZhanhunAttributePanel"};

} // namespace
