/*
 * Draws the companion's portrait, life, level and experience, and refreshes them on life notices,
 * a timer event and job changes. update() re-reads the record and tells showFate() whether the
 * player and the companion live. showFate() compares this with the state shown last and acts only
 * on a change, so frequent updates do not restart the grey sweep that covers the portrait after a
 * death.
 */
#include "core/clock.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "logic/runtime/network.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

#include <algorithm>

namespace {

// At this speed the sweep is full after about 59 seconds (100 / 1.7).
constexpr double sweepTick = 0.1, sweepSpeed = 1.7; // per cent a second

std::string headOf(const UserHero& hero) {
    return format("bg_%s_%s", jobInPictures(hero.job), hero.gender == 2 ? "nv" : "nan");
}

// The companion on the main screen: its portrait, its life, and the button that switches between assault and
// tank mode.
class HeroHeadUIPanel final : public CompanionPage {
public:
    explicit HeroHeadUIPanel(const OpenArgs& open) : CompanionPage(open) {
        if (!hero) return;
        head.setPicture(headOf(*hero));
        mode.onTap([this] { switchMode(); });
        update();
    }

    void onEvent(const Event& event) override {
        if (isFrom(event, "msg_change",
                   {"HandleMessageHeroHpChangeNotify", "HandleMessageHeroHpChangeDelayNotify",
                    "HandleMessageEntityHpChangeDelayNotify"}))
            update();
        if (event.is("lgc_timer", "TimeManager")) update();
    }

    void onAnswer(int function, int) override {
        // follows() has to run before the portrait is chosen, because it fetches the record that
        // holds the new job.
        if (function != FuncProp::change_hero_job || !follows()) return;
        head.setPicture(headOf(*hero));
        update();
    }

private:
    // The server never reports the mode, so the button shows the last one that was requested.
    void switchMode() {
        tanks = !tanks;
        g_send_func_msg(FuncProp::Hero_Model_Change, tanks);
        const std::string word = tanks ? "btn_word_kangguai" : "btn_word_qianggong";
        mode.setPictures(word + ".png", word + "_sel.png");
    }

    // Reads the record again, because the core may have replaced it. If there was no companion when this
    // screen was built, it stays idle.
    bool follows() { return hero && companion() && hasHero(); }

    void update() {
        if (!follows()) return;
        const std::int64_t life = hero->cbtdata[Combat::prop_HP], most = hero->cbtdata[Combat::prop_HPMax];
        find<Label>("Label_level").setNumber(hero->lvl);
        find<DigitLabel>("AtlasLabel").setNumber(heroValue(EntityProp::attr_combat_data_num));
        showProgress(find<ProgressBar>("ProgressBar_HP"), life, most);
        find<Label>("Label_HP").setText(format("%d/%d", life, most));
        // The divisor is at least 1, even if the table gives 0 for this level.
        showProgress(find<ProgressBar>("ProgressBar_Exp"), hero->exp,
                     std::max<std::int64_t>(gdlevelupexp[hero->lvl].num(), 1));
        showFate(GameData::getCombatData(Combat::prop_HP) > 0, life > 0);
    }

    // When the companion dies, or the player returns to life, the portrait gives way to the sweep.
    // After the player's return this happens even if the companion lives, and the next update then
    // takes the second branch and restores the portrait. While the player is dead, a still grey
    // copy is shown and the companion's own state is not looked at.
    void showFate(bool playerLives, bool heroLives) {
        if (playerLives && (!playerAlive || (!heroLives && heroAlive))) {
            heroAlive = false;
            playerAlive = true;
            greyCopy.setVisible(false);
            head.setVisible(false);
            startSweep();
        } else if (playerLives && heroLives && !heroAlive) {
            heroAlive = true;
            stopSweep();
            head.setVisible(true);
            greyCopy.setVisible(false);
        } else if (!playerLives && playerAlive) {
            playerAlive = false;
            stopSweep();
            // Copied at this moment, so the grey picture matches a job changed earlier.
            greyCopy.setPicture(head.picture());
            greyCopy.setVisible(true);
        }
    }

    void startSweep() {
        // Removes a sweep that is still running, so there is at most one.
        stopSweep();
        auto& fill = head.parent()->add<ProgressBar>(head.picture(), Fill::Radial);
        fill.setName("sweep");
        fill.setSize(greyCopy.size());
        fill.setScale(greyCopy.scale().x);
        fill.setPosition(head.position());
        fill.setGrey(true);
        fill.setPercent(0);
        // The timer belongs to the bar it captures, so it ends with it. The fill follows elapsed
        // time, not the number of ticks, so late ticks do not slow it: 30 seconds give 51 per
        // cent.
        fill.every(sweepTick, [&fill, start = Clock::world()] {
            fill.setPercent(sweepSpeed * (Clock::world() - start));
        });
        sweep = fill;
    }

    void stopSweep() {
        if (sweep) sweep->remove();
    }

    Image& head = find<Image>("Image_head");
    Image& greyCopy = find<Image>("Image_grey");
    Button& mode = find<Button>("Button_se");
    NodeRef<> sweep;
    // Both start as alive, so a companion that is already dead when the panel is built starts the
    // sweep at the first update.
    bool tanks = false, heroAlive = true, playerAlive = true; // the state that is shown now
};

const ScreenOf<HeroHeadUIPanel> registered{"HeroHeadUIPanel"};

} // namespace
