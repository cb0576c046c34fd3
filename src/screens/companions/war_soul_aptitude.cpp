/*
 * Shows the war soul's aptitude level, its progress, the pills it needs and its talent slots,
 * together with a tip that leads to places with more pills. refresh() stores the level and the
 * number of filled slots that it draws, and onEvent() compares fresh hero values with them to
 * decide which effects to play. The button for training only sends a request, so the page changes
 * when a later event or answer calls refresh(). The model, the stage and the needed level also
 * depend on training done elsewhere, so they are redrawn separately through showStage().
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "logic/text/count_text.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numeral.h"
#include "screens/parts/tip.h"
#include "screens/parts/ways_to_get.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;

// The last row of gdWSUpdAptitude that the page uses. From this level on Panel_2 replaces Panel_1
// and the button that sends the aptitude pill request is disabled.
constexpr std::int64_t topLevel = 15;

struct Grade {
    Colour colour;
    const char* word;
};
// The row's apt_order is a zero-based index: 2 gives the blue colour and "word_youxiu.png". Below
// 0 or above 4 the result is a fallback colour with an empty word, which refresh() must not turn
// into a picture name.
Grade gradeOf(const Value& row) {
    constexpr Grade grades[] = {{{255, 255, 255}, "word_putong.png"},
                                {{0, 255, 0}, "word_lianghao.png"},
                                {{3, 191, 239}, "word_youxiu.png"},
                                {{255, 0, 255}, "word_jiechu.png"},
                                {{250, 128, 10}, "word_zhuoyue.png"}};
    const std::int64_t order = row["apt_order"].num();
    return order >= 0 && order < std::ssize(grades) ? grades[order] : Grade{{239, 203, 155}, ""};
}

// The war soul's aptitude. Pills raise it, and it opens talent slots.
class ZhanhunXLPanel final : public WarSoulPage {
public:
    explicit ZhanhunXLPanel(const OpenArgs& open) : WarSoulPage(open) {
        showJointSkill();
        followCombatPower();
        find<Button>("Button_30_0").onTap([] {
            // An empty text means that nothing stands in the way; otherwise the reason is shown
            // and no request leaves.
            if (const std::string why = whyNoWashing(); !why.empty()) return g_client_errorcode_notify(why);
            sendOnce(FuncProp::wsAptitude, aptitudePill);
        });
        offer("Button_30", "ZhanhuntianfuPanel");
        g_AdjustSelecteImageToPress(offer("Button_79", "ZhanhunTips"), "zhanhun_huoqu.png");
        g_AdjustSelecteImageToPress(offer("Button_73", "ZHjinengPanel"), "zhanhun_jnhq.png");
        offerHelp("Button_help_0", 92);
        find<Button>("Button_Close_1_0").onTap([this] { closeWindow(); });
        // Sets level first, because showStage() takes the needed level from the row after it.
        refresh();
        showStage();
        follow(
            *this, [this] { return std::pair(companion()->lvl, heroValue(attr_jingmai_level)); },
            [this] {
                // The followed values can change while there is no hero, and showStage() reads
                // hero->lvl.
                if (hasHero()) showStage();
            });
    }

    // The result of the training shows when the bag reports the used pills, not when the request is answered.
    void onEvent(const Event& event) override {
        if (event.is("msg_change", "update_player_money")) refresh();
        if (!changesItemCount(event)) return;
        // Both comparisons must come before refresh(), which overwrites level and filled. With
        // level 4 stored and 5 now held, the aptitude effect plays; after refresh() the values
        // would be equal and nothing would.
        if (heroValue(attr_hero_apt_lvl) > level) addEffect(layout(), Effect::aptitudeRose, true);
        // The effect goes on the highest filled slot alone: from 1 to 2 it plays on Image_skill 2.
        if (const int now = filledTalentSlots(); now > filled)
            addEffect(nth<Image>("Image_skill", now), Effect::aptitudeSlot, true);
        refresh();
    }

    // Washing and placing a talent change what the slots show here, so both answers redraw the
    // page.
    void onAnswer(int function, int) override {
        if (function == FuncProp::hero_clear || function == FuncProp::hero_clear_ok) refresh();
    }

private:
    // Returns the button so that the caller can go on to adjust its pressed picture. The callback
    // keeps the bare pointer to the pop-up's name, so pass a string literal or something else that
    // outlives the button.
    Button& offer(const char* name, const char* popup) {
        auto& button = find<Button>(name);
        button.onTap([this, popup] { addPopup(*this, popup); });
        return button;
    }

    void refresh() {
        level = heroValue(attr_hero_apt_lvl);
        filled = filledTalentSlots();
        const Value now = gdWSUpdAptitude[level], next = nextRow();
        find<Widget>("Panel_2").setVisible(level >= topLevel);
        find<Widget>("Panel_1").setVisible(level < topLevel);
        find<Button>("Button_30_0").setEnabled(level < topLevel);
        showProgressTo(next);
        showPill(find<Widget>("Panel_washingPill"), "Image_33", washingPill, 1);
        // The number of aptitude pills comes from the row of the current level, not the next one,
        // while washing takes one pill at each level.
        showPill(find<Widget>("Panel_aptitudePill"), "Image_33_0", aptitudePill, now["apt_cost"].num());
        showGrade("now", now);
        showGrade("next", next);
        find<Label>("Label_38_2").setText(gdWSUpdAptitude[topLevel]["apt_name"].text());
        const std::string word = gradeOf(now).word;
        find<Image>("Image_61").setPicture(word.empty() ? "" : loosePicture(word));
        for (int slot = 1; slot <= talentSlots; ++slot) showSlot(slot);
        // The talent pop-up can be opened once at least one slot holds a talent.
        find<Button>("Button_30").setEnabled(filled > 0);
        showHint(next["add_talent"]);
    }

    // Stops at the top row: level 14 gives row 15, and level 15 gives row 15 again, so both grades
    // on the page are then the same.
    Value nextRow() const { return gdWSUpdAptitude[std::min(level + 1, topLevel)]; }

    // Training on the other tab raises the stage. Its answer may come after a change to this tab.
    void showStage() {
        showModel();
        showNumeral(find<DigitLabel>("AtlasLabel_69"), find<DigitLabel>("AtlasLabel_69_0"), hero->lvl);
        showNeededLevel();
    }

    void showProgressTo(const Value& next) {
        showProgress(find<ProgressBar>("ProgressBar"), heroValue(attr_hero_aptitude), next["apt_exp"].num());
        find<Label>("Label_Exp").setText(format("%d/%d", heroValue(attr_hero_aptitude), next["apt_exp"]));
        showNeededLevel();
    }

    // Called from two sides, because the requirement moves with the aptitude level and its colour
    // with attr_jingmai_level. Reaching the needed level exactly already counts as met.
    void showNeededLevel() {
        const std::int64_t needed = nextRow()["need_ws_lvl"].num();
        auto& label = find<Label>("Label_17_0");
        label.setText(format("%d阶%d星", stageOfLevel(needed), starOfLevel(needed)));
        label.setColour(heroValue(attr_jingmai_level) >= needed ? Colour{50, 205, 50} : pureRed);
    }

    // The labels have the same names in both cells, so each lookup is limited to the cell that is
    // passed in.
    void showPill(Widget& cell, const char* image, std::int64_t item, std::int64_t needed) {
        auto& icon = find<Image>(image, &cell);
        icon.setPicture(iconOf(gdItems[item]));
        icon.onTap([item] { CommonFunc::showItemTips(item, false, TipsType::TAG_Tips); });
        find<Label>("Label_name", &cell).setText(gdItems[item]["name"].text());
        showNeed(find<Label>("Label_count", &cell), CommonFunc::getItemCount(item), needed);
    }

    void showGrade(const std::string& which, const Value& row) {
        auto& name = find<Label>("Label_grade_" + which);
        name.setText(row["apt_name"].text());
        name.setColour(gradeOf(row).colour);
        find<Label>("Label_bonus_" + which).setText(hundredthsText(row["add_percent"]));
    }

    // Talent 0 means an empty slot: it gets the lock picture, its two labels appear and an empty
    // callback takes the place of an earlier one, so that a tap no longer opens a talent.
    void showSlot(int slot) {
        const std::int64_t talent = talentIn(slot);
        auto& icon = nth<Image>("Image_skill", slot);
        icon.setPicture(talent ? iconOf(gdGenes[talent]) : "zhanhun_lock.png");
        icon.onTap(talent ? Callback([this, talent] { addPopup(*this, "ZhanhunjinengPanel", {talent}); })
                          : Callback());
        for (const char* label : {"Label_des", "Label_des1"}) nth<Label>(label, slot).setVisible(!talent);
    }

    void showHint(const Value& opensSlot) {
        constexpr const char* numbers[talentSlots] = {"一", "二", "三", "四"};
        auto& hint = find<Label>("Label_38_1_2");
        // The count of filled slots is also the zero-based index of the next one: with 1 filled
        // the text names "二", the second. The check keeps a count of 4 from reading past the
        // array.
        if (filled < talentSlots) hint.setText(format("进度条满后开启第%s个天赋槽", numbers[filled]));
        // Shown only if the next row opens a slot; a missing value and a 0 both hide it.
        hint.setVisible(opensSlot && opensSlot != Value(0));
    }

    // The values that are shown now.
    std::int64_t level = 0;
    int filled = 0;
};

// The ways to get more pills. This pop-up stays open behind the screens that it opens.
class ZhanhunTips final : public Tip {
public:
    explicit ZhanhunTips(const OpenArgs& open) : Tip(open) {
        const auto buy = [this](std::int64_t pill) {
            // The buying screen reads the pill from the second value and ignores the first.
            return [this, pill] { addPopup(*this, "WarSoulXLBuyPanel", {4, pill}); };
        };
        // The order decides the buttons: the first entry belongs to Button_1 and the last, the
        // washing pill, to Button_5. A new entry in the middle shifts those after it.
        const Callback ways[] = {goToNpc(12109), openWelfare, goToScreen("TreasureHuntPanel"),
                                 buy(aptitudePill), buy(washingPill)};
        int number = 0;
        for (const Callback& way : ways) find<Button>(format("Button_%d", ++number)).onTap(way);
    }

private:
    static void openWelfare() {
        if (!refusesLocked("fu_li")) openScreen("WelfarePanel", 3);
    }
};

const ScreenOf<ZhanhunXLPanel> page{"ZhanhunXLPanel"};
const ScreenOf<ZhanhunTips> ways{"ZhanhunTips"};

} // namespace
