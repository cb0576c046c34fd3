// The seal, which the player raises one star at a time. A star needs achievement score, money and a level.
#include "core/audio_func.h"
#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/role/achievements.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/role/medal_grade.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "logic/text/count_text.h"
#include "screens/honours/score_purchase.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/stars.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;

constexpr int help = 61;

// Levels 1 and 2 share a colour, as do 3 to 5 and 6 to 8. Everything from 9 up takes the last one,
// so level 6 gives "p" and level 9 "itemname4".
Colour gradeColour(std::int64_t level) {
    return *g_get_color(level <= 2 ? "g" : level <= 5 ? "b" : level <= 8 ? "p" : "itemname4");
}

std::string titleOf(SealStar seal) { return format("%s%d星", seal.sealName(), seal.star); }

// A requirement of 2 rebirths and level 0 reads "2转", without a level. All other combinations go
// to rebirthLevelText.
std::string levelText(std::int64_t rebirths, std::int64_t level) {
    return rebirths > 0 && level == 0 ? format("%d转", rebirths) : rebirthLevelText(rebirths, level);
}

// The seal field is a snapshot of SealStar::held() that the show methods read. Only showSeal
// renews it, so a change of star has to pass through showSeal before anything else is drawn.
class MingyurMedalachievePanel final : public Screen {
public:
    explicit MingyurMedalachievePanel(const OpenArgs& open) : Screen(open) {
        const int job = HeroData::getJob();
        // Without a valid job the captions are blanked, and attackOf is not called.
        for (const char* name : {"Label_jobdes1", "Label_jobdes2"})
            find<Label>(name).setText(isJob(job) ? attackOf(job).name + "：" : "");
        offerHelp(find<Button>("bt_ts"), *this, help);
        find<Button>("Button_buy").onTap(openScorePurchase(*this));
        up.onTap([this] { raise(); });
        find<Button>("Button_Jihuo").onTap([this] { raise(); });
        for (int level = 1; level <= SealStar::levels; ++level)
            levelButton(level).onTap([this, level] {
                // Remembers the tapped level and leaves the held seal alone. showSeal then decides
                // whether that counts as looking ahead.
                viewedLevel = level;
                showSeal();
            });
        redraw();
        // These four values feed only the needs and the score, so a change in them doesn't rebuild
        // the picture or the stars. A change of the star itself comes in through onEvent. The
        // redraw before this fills seal, which both methods read.
        follow(
            *this, [] { return std::tuple(score(), ownCoins(), HeroData::getLevel(), roleRebirths()); },
            [this] {
                showNeeds();
                showScore();
            });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "MsgAchieveMedalUpgradeResponse") && event.value(1) == Error::Success)
            AudioFunc::playSound(SoundEffect::shengjie);
        // The upgrade response only triggers the sound. The drawing waits for the star property
        // itself to change.
        if (!changesProperty(event, attr_achievement_medal_star)) return;
        redraw();
        // The redraw has already put the new star into seal. The exchange comes first in the
        // condition, so the flag is used up even if the star is outside 1 to SealStar::stars and
        // there is no image to flash.
        if (std::exchange(hasAsked, false) && seal.star >= 1 && seal.star <= SealStar::stars)
            addEffect(find<Image>(format("Image_star%d", seal.star)), Effect::starGained, true);
    }

    void onAnswer(int, int) override {
        hasAsked = false;
        redraw();
    }

private:
    static std::int64_t score() { return HeroData::getProp(attr_achievement_integral); }
    // Levels start at 1 but the widget names at 0, so level 1 is bt_Yg_0.
    Button& levelButton(int level) { return find<Button>(format("bt_Yg_%d", level - 1)); }
    // True only for a level above the held one. Viewing the held level or a lower one, or none at
    // all, shows the normal page.
    bool looksAhead() const { return viewedLevel > seal.level; }

    // Serves both the activation and the upgrade button. The held level picks the request: level 0
    // opens the seal, anything higher asks for the next star. It reads SealStar::held() afresh and
    // not the snapshot.
    void raise() {
        const bool isActive = SealStar::held().level > 0;
        // Only the activation is checked for score here. The threshold is the one in the row of
        // level 0, star 1.
        if (!isActive && score() < SealStar{0, 1}.row()["achive"].num())
            return vlnotification::addNote({{"成就积分不足！", {}}}, noteType::NORMAL_RED);
        const Message request = isActive ? Message(Network::MsgAchieveMedalUpgradeRequest)
                                         : functionRequest(FuncProp::open_achivement);
        // The request stays pending until the new star arrives, because the next price depends on it.
        if (sendOnce(request, {Outcome::event("msg_change", playerChanged, attr_achievement_medal_star)}))
            hasAsked = true;
    }

    // showSeal must come first, because the other three draw from the seal it fetches.
    void redraw() {
        showSeal();
        showStars(layout(), "Image_star%d", seal.star, {"bg_star.png", "bg_star_sel.png"});
        showLevelButtons();
        showScore();
    }

    void showSeal() {
        seal = SealStar::held();
        const bool isActive = seal.level > 0;
        find<Button>("Button_Jihuo").setEnabled(!isActive);
        for (const char* name : {"Panel_Right", "Image_title_bg", "Button_up"})
            find<Widget>(name).setEnabled(isActive);
        // Before activation there is no seal to describe, so the labels below are left as they are
        // and only the activation button can be used.
        if (!isActive) return;

        // looksAhead adds 0 or 1. With a seal of level 3, viewing level 4 shows picture 4, and
        // viewing level 3 shows picture 3. The cap keeps the number at or below SealStar::levels.
        showPicture(std::min<std::int64_t>(seal.level + looksAhead(), SealStar::levels));
        find<Label>("Label_medalname").setText(seal.sealName());
        // The digits count from 0: level 1 shows 0 and level 3 shows 2.
        find<DigitLabel>("AtlasLabel_num")
            .setNumber(std::min<std::int64_t>(seal.level, SealStar::levels) - 1);
        find<Label>("Label_level").setText(medalGrade(static_cast<int>(seal.level)));
        showColumn("Label_midmedalname1", "Label_curnum%d", seal);
        // The last star has no next one to compare with, so the second column and the needs are
        // skipped.
        if (seal.isLast()) return showTop();
        showColumn("Label_midmedalname2", "Label_nextnum%d", seal.next());
        showNeeds();
    }

    void showPicture(std::int64_t level) {
        auto& picture = find<Image>("Image_micon");
        picture.setPicture(format("data-a/ui/unplist/guanyin_%d.png", level));
        // This runs on every redraw, so the effect added last time has to go or the effects would
        // pile up.
        picture.removeChildren();
        addEffect(picture, Effect::showcaseShine);
        floatUpAndDown(picture);
    }

    // Fills one side of the comparison. The labels argument is a name pattern that is numbered
    // from 1. Five values make four texts, because the second and third form a range: 120, 30 and
    // 50 start the column with "120" and "30-50".
    void showColumn(const char* titleLabel, const char* labels, SealStar step) {
        auto& title = find<Label>(titleLabel);
        title.setText(titleOf(step));
        title.setColour(gradeColour(step.level));
        const auto data = [gives = step.row()["attr"]](int i) { return gives[i]["data"].num(); };
        int row = 0;
        for (const std::string& text : {format("%d", data(1)), format("%d-%d", data(2), data(3)),
                                        hundredthsText(data(4)), hundredthsText(data(5))})
            find<Label>(format(labels, ++row)).setText(text);
    }

    // Lists what the next star asks for, taken from the next step's row. The first line is the
    // title of the seal held now.
    void showNeeds() {
        const Value next = seal.next().row();
        const std::int64_t rebirths = next["reborn"].num(), level = next["lvl"].num();
        find<Label>("Label_need1").setText(titleOf(seal));
        showCost(find<Label>("Label_need2"), ownCoins(), next["money"].num());
        auto& grown = find<Label>("Label_need3");
        grown.setText(levelText(rebirths, level));
        grown.setColour(metColour(roleHasReached(rebirths, level)));
        find<Label>("Label_need4").setText("");
        // Looking ahead replaces all four lines, including the fourth, which is otherwise empty.
        // It has to run last to overwrite the texts set above.
        for (int i = 1; looksAhead() && i <= 4; ++i) find<Label>(format("Label_need%d", i)).setText("未获得");
    }

    // Nothing in this class undoes these changes, so it must be reached only with the last star.
    void showTop() {
        find<Widget>("Image_highlvel").setVisible(true);
        for (const char* name : {"Image_touming", "bt_ts", "Image_midright", "Image_19"})
            find<Widget>(name).setVisible(false);
        for (const char* name : {"Button_up", "Button_buy"}) setUsable(find<Widget>(name), false);
    }

    void showLevelButtons() {
        auto& marker = find<Widget>("Ig_OpenSel");
        marker.setVisible(seal.level > 0);
        for (int level = 1; level <= SealStar::levels; ++level) {
            Button& button = levelButton(level);
            button.setFocused(level <= seal.level);
            // Only the held level and the one after it can be tapped. At level 3, buttons 1 to 3
            // are lit, and 3 and 4 react.
            button.setTouchable(level == seal.level || level == seal.level + 1);
            // The marker follows the held level, not the viewed one.
            if (level == seal.level) marker.setX(button.position().x);
        }
    }

    void showScore() {
        SealStar target = seal.next();
        target.level = std::min<std::int64_t>(target.level, SealStar::levels);
        // The achive column holds running totals, so the length of the bar is the difference
        // between two rows: 500 for the held star and 800 for the next give 300. The max keeps it
        // from going negative.
        const std::int64_t earned = seal.scoreTowardsNextStar(score()),
                           needed = std::max<std::int64_t>(0, target.row()["achive"].num() -
                                                                  seal.row()["achive"].num());
        find<Label>("Label_num").setText(format("%d/%d", earned, needed));
        showProgress(bar, earned, needed);
        bar.setVisible(needed > 0 && !seal.isFull());

        const Value next = seal.next().row();
        // Without the test for needed > 0, a step of length 0 would count as reached, since 0 >=
        // 0.
        const bool hasScore = needed > 0 && earned >= needed;
        if (barGlow) barGlow->setVisible(hasScore);
        // This glow promises that the button will work, so it also asks for the money and the
        // level. The glow on the bar needs the score alone.
        if (upGlow)
            upGlow->setVisible(hasScore && ownCoins() >= next["money"].num() &&
                               roleHasReached(next["reborn"].num(), next["lvl"].num()));
        for (const char* name : {"Panel_1", "Image_74", "Label_num"})
            find<Widget>(name).setVisible(!seal.isFull());
        find<Widget>("Image_bar_bg").setVisible(seal.isFull());
    }

    Button& up = find<Button>("Button_up");
    ProgressBar& bar = find<ProgressBar>("ProgressBar_color");
    // Members are initialised in the order of declaration, so up and bar must stay above the glows
    // that are attached to them. Either pointer is tested before use in showScore.
    Node *upGlow = addButtonGlow(up, 1), *barGlow = addEffect(bar, Effect::barGlow);
    SealStar seal{};
    int viewedLevel = 0;
    bool hasAsked = false; // the next star to arrive flashes
};

const ScreenOf<MingyurMedalachievePanel> registered{"MingyurMedalachievePanel"};

} // namespace
