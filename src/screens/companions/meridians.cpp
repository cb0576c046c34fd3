/*
 * Shows the companion's meridians as a stage of stars, with their total attributes and the skills
 * they unlock. A tap on the activation button sends one step, and each successful answer sends the
 * next until the stage is complete or the means run out. The page draws from the companion's
 * record, while energy and blessing come from the player and are watched for changes.
 * JinmaiTipsPanel explains a single star, and the skill rows offer a detail popup and a switch.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/notices/notification.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/runtime/requests.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/effect.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/rest.h"
#include "screens/parts/tip.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;

// The blessing at which the exchange can be tapped and the bar is full.
constexpr std::int64_t fullBlessing = 100000;
constexpr int skillSlots = 6;
constexpr const char *switchedOff = "btn_jinmaihero.png", *switchedOn = "btn_jinmaihero_sel.png";

struct SkillSlot {
    std::int64_t skill;
    std::int64_t unlockLevel = 0, nextLevel = 0; // 0 for none
};

// Walks the job's rows in order of level and gathers what one slot holds. Take a base skill 101
// granted at level 5, with 102 at 12 and 103 at 25. At level 14 the result is skill 102, unlock
// level 5 and next level 25. Below level 5 the base skill itself stays in the result.
SkillSlot skillSlot(int job, int slot, std::int64_t level) {
    const std::int64_t base = gdHeroSkill[job][slot].num();
    SkillSlot found{base};
    std::int64_t at = 0;
    for (const Value& row : gdMeridianData[job].list()) {
        const std::int64_t skill = row["openskill"].num();
        ++at;
        // Comes before the test of the slot, so the row that grants the base skill is found by the
        // skill alone.
        if (skill && skill == base) found.unlockLevel = at;
        if (!skill || row["skillpos"].num() != slot) continue;
        if (at <= level) found.skill = skill;
        // The grades of a skill must be numbered in sequence for the next one to be found.
        // found.skill is already up to date for this row, so a grade reached at exactly this level
        // is not taken for the next.
        if (at >= level && skill == found.skill + 1) found.nextLevel = at;
    }
    return found;
}

// 23 is written as "two, ten, three, stage". The picture of the digit 0 is the numeral ten.
std::vector<std::string> stageGlyphs(std::int64_t stage) {
    // From 100 on, all stages share one fixed text. Below that, the tens digit is left out for 10
    // to 19: 15 gives 0, 5, jie, and 20 gives 2, 0, jie.
    if (stage >= 100) return {"1", "bai", "jie"};
    std::vector<std::string> glyphs;
    if (stage >= 20) glyphs.push_back(std::to_string(stage / 10));
    if (stage >= 10) glyphs.push_back("0");
    if (stage % 10) glyphs.push_back(std::to_string(stage % 10));
    glyphs.push_back("jie");
    return glyphs;
}

// The meridians and the skills that they grant. One tap lights star after star until the end of a stage.
class JingmaiPanel final : public CompanionPage {
public:
    explicit JingmaiPanel(const OpenArgs& open) : CompanionPage(open) {
        if (!hero) return;
        offerHelp("Button_tips", 65);
        find<Label>("Label_jobgongji").setText(attackOf(hero->job, MageWord::Spell).name + "：");
        find<Button>("Button_onekeyactive").onTap([this] { activate(); });
        find<Button>("Button_getzhenqi").onTap([this] { addPopup(*this, "Jinmaibuy"); });
        find<Widget>("Image_kuang").onTap([] {
            if (HeroData::getProp(attr_blessing) >= fullBlessing) sendOnce(FuncProp::exchange_zhenqi, 1);
        });
        skills.setModel(loadWidget("HeroskillItem"));
        // A level beyond the job's table has no row to draw.
        if (level() <= top) showLevel();
        listSkills();
        follow(
            *this, [] { return std::pair(HeroData::getProp(attr_zhenqi), HeroData::getProp(attr_blessing)); },
            [this] {
                showQi();
                showBlessing();
            });
    }

    void onAnswer(int function, int result) override {
        if (!hero) return;
        if (function == FuncProp::jingmai_upgrade_onekey) activated(result);
        if (function != FuncProp::on_off_hero_skill) return;
        // The slot is read back from the request that was answered, and only its row is updated.
        if (answeredRequest())
            showSwitched(answeredRequest()->fields.at(1).value.num());
        else
            listSkills(); // too late to tell which skill it was
    }

private:
    std::int64_t level() const { return heroValue(attr_jingmai_level); }
    // The shift binds tighter than the &, so this tests bit number slot: a value of 8 means that
    // slot 3 is off.
    bool isOff(std::int64_t slot) const { return heroValue(attr_hero_skill_forbid) >> slot & 1; }

    void activate() {
        // Set only if the request went out, so a tap while nothing can be sent does not start a
        // chain.
        if (sendOnce(FuncProp::jingmai_upgrade_onekey)) chains = true;
    }

    void activated(int result) {
        // The mark is cleared before anything else, so each answer can continue the chain once at
        // most, and a failure or an answer without its request ends it.
        const bool goesOn = std::exchange(chains, false) && answeredRequest() && result == Error::Success;
        if (level() > top) return;
        // The sound needs a level that really rose by one. After a failed step the level still
        // equals sounded, so nothing plays. The button rests when the new star completes a stage.
        if (level() == sounded + 1) {
            AudioFunc::playSound(SoundEffect::jingmai);
            ++sounded;
            if (level() % starsInStage == 0) restAfterRun(find<Button>("Button_onekeyactive"));
        }
        showLevel();
        // The list of skills is left alone between automatic steps and drawn once when the chain
        // stops.
        if (goesOn && level() % starsInStage != 0 && canPayNextStep()) return activate();
        listSkills();
    }

    // Automatic steps spend only bound coins.
    bool canPayNextStep() const {
        const Value step = gdMeridianLv[level()];
        // With 1000 coins, of which 300 are not bound, 700 can be spent here. The player's own tap
        // does not pass through this test.
        const std::int64_t bound = ownCoins() - HeroData::getProp(attr_nobind_money);
        return gdMeridianLv[level() + 1] && HeroData::getProp(attr_zhenqi) >= step["needpower"].num() &&
               bound >= step["needmoney"].num();
    }

    void showLevel() {
        // A completed stage gives way to the next, empty one, except at the top level, where the
        // last stage stays. If a stage has ten stars, level 23 shows stage 3, its stars stand for
        // 21 to 30, and the fourth is next.
        const std::int64_t stage = level() == top && top > 0 ? stageOfLevel(top) : level() / starsInStage + 1;
        showStage(stage);
        showBlessing();
        showTotals();
        for (int star = 1; star <= starsInStage; ++star) showStar(star, (stage - 1) * starsInStage + star);
        const Value step = gdMeridianLv[level()];
        find<Label>("Label_usemoney").setNumber(step["needmoney"].num());
        find<Label>("Label_usezhenqi").setNumber(step["needpower"].num());
        find<Label>("Label_activenum").setText(Value(step["percent"].real()).text() + "%");
        showQi();
    }

    void showStage(std::int64_t stage) {
        std::vector<std::string> glyphs = stageGlyphs(stage);
        // There are four places, and short texts start at the second. Stage 5 becomes empty, 5,
        // jie, empty; stage 15 becomes empty, 0, 5, jie; stage 23 fills all four. Empty places are
        // hidden.
        if (glyphs.size() < 4) glyphs.insert(glyphs.begin(), "");
        glyphs.resize(4);
        for (int i = 1; i <= 4; ++i) {
            auto& glyph = nth<Image>("Image_num", i);
            glyph.setVisible(!glyphs[i - 1].empty());
            if (!glyphs[i - 1].empty()) glyph.setPicture("word_num" + glyphs[i - 1] + ".png");
        }
    }

    void showBlessing() {
        const std::int64_t blessing = HeroData::getProp(attr_blessing);
        find<Label>("Label_rinum").setNumber(blessing);
        // Multiplying before dividing keeps the percentage in whole numbers: 45678 gives 45, where
        // dividing first would give 0.
        showProgress(find<ProgressBar>("ProgressBar_zhenqi"), blessing * 100 / fullBlessing, 100);
    }

    void showQi() {
        showHeld(find<Label>("Label_ownzhenqi"), HeroData::getProp(attr_zhenqi),
                 gdMeridianLv[level()]["needpower"].num());
    }

    void showTotals() {
        using namespace Combat;
        Numbers totals;
        for (const Value& entry : gdMeridianData[hero->job][level()]["totalattr"].list())
            totals.set(static_cast<int>(entry["type"].num()), entry["data"].num());
        const int attack = attackOf(hero->job).least;
        int line = 0;
        // The order of the types is the order of the labels. line is raised before a missing type
        // is skipped, so the later types keep their places. The attack type depends on the job.
        for (const int type : {prop_HPMax, prop_PDEF, prop_Hit, prop_Crit, prop_HPR, attack, prop_MDEF,
                               prop_RCrit, prop_Dodge, prop_MPR}) {
            auto& label = nth<Label>("Label_left", ++line);
            if (level() > 0 && !totals.contains(type)) continue;
            // Attack and the two defences have a least and a greatest value under neighbouring
            // type numbers. If the greatest is 0, only the first number is shown.
            const bool isRange =
                (type == attack || type == prop_PDEF || type == prop_MDEF) && totals[type + 1] > 0;
            label.setText(format(isRange ? "%d-%d" : "%d", totals[type], totals[type + 1]));
        }
    }

    void showStar(int number, std::int64_t standsFor) {
        const bool isLarge = number == 3 || number == 5 || number == 7 || number == 10;
        // The picture with _sel is the one for a star not yet reached. At the top level all stars
        // count as reached.
        const bool isReached = level() == top || standsFor <= level();
        auto& star = nth<Image>("Image_jmstar", number);
        // Removes the effect that marked this star as the next one on an earlier drawing.
        star.removeChildren();
        star.setPicture(format("bg_jingmai%s%s.png", isLarge ? "big" : "small", isReached ? "" : "_sel"));
        if (!isReached && standsFor == level() + 1) addEffect(star, Effect::nextMeridian);
        star.onTap([this, standsFor] { addPopup(*this, "JinmaiTipsPanel", {standsFor}); });
    }

    void listSkills() {
        fillList(skills, skillSlots, [this](Widget& row, int slot) { showSkill(row, slot); });
    }

    void showSkill(Widget& row, int number) {
        // Level 0 is treated as level 1 for finding the skill, while the lock below uses the real
        // level. The first two slots are never locked.
        const SkillSlot slot = skillSlot(hero->job, number, std::max<std::int64_t>(level(), 1));
        const Value skill = gdSkills[slot.skill];
        const bool isLocked = number > 2 && level() < slot.unlockLevel;
        // showSwitched finds the row again by this tag.
        row.setTag(number);
        find<Label>("Label_skillname", &row).setText(skill["name"].text());
        find<Label>("Label_skilllvl", &row).setNumber(skill["lvl"].num());
        if (const std::string picture = skillPicture(slot.skill); skill["icon"] && !picture.empty()) {
            auto& icon = find<Image>("Image_skill", &row);
            icon.setPicture(picture);
            icon.onTap([=, this, id = slot.skill] { describe(id, !isLocked); });
        }
        // A locked skill shows the level that unlocks it, an unlocked one the level of its next
        // grade, and 0 means that there is none.
        const std::int64_t needed = isLocked ? slot.unlockLevel : slot.nextLevel;
        find<Label>("Label_rightlv", &row)
            .setText(needed ? format("%d阶%d级", stageOfLevel(needed), starOfLevel(needed)) : "无");
        showSwitch(row, number, isLocked);
    }

    // Elsewhere the detail screen is a page, so it has no close button. Here a tap beside it closes it.
    void describe(std::int64_t skill, bool isLearned) {
        Screen* detail = addPopup(*this, "SkillDetail", {skill, isLearned});
        if (!detail) return;
        // Three times the canvas in both directions, so that it reaches past the screen's edges
        // from inside the popup. It lies behind the popup's content, so only taps beside that
        // content reach it.
        auto& cover = detail->add<Panel>(Size{canvasSize.w * 3, canvasSize.h * 3});
        cover.setZOrder(-1);
        cover.setFill(Colour{0, 0, 0}, 180);
        cover.onTap([detail] { detail->close(); });
    }

    void showSwitch(Widget& row, int slot, bool isLocked) {
        auto& toggle = find<Image>("Image_open", &row);
        if (slot == 1) return toggle.setVisible(false);
        // An unlocked slot shows switchedOff when its bit is set and switchedOn otherwise. A
        // locked slot whose bit is clear also shows switchedOff, and it returns below before it
        // gets a tap handler.
        toggle.setPicture(isOff(slot) != isLocked ? switchedOff : switchedOn);
        if (isLocked && !isOff(slot)) {
            for (const char* label : {"Label_skilllvl", "Label_skilllvlname"})
                find<Label>(label, &row).setVisible(false);
            return find<Label>("Label_upneed", &row).setText("激活需求：");
        }
        // The bit is read at the moment of the tap, so the handler stays right after showSwitched
        // has changed only the picture.
        toggle.onTap([this, slot] { g_send_func_msg(FuncProp::on_off_hero_skill, slot, !isOff(slot)); });
    }

    void showSwitched(std::int64_t slot) {
        // The row can be absent from the list, and then there is nothing to update.
        if (Node* row = skills.inner().childByTag(static_cast<int>(slot)))
            find<Image>("Image_open", row).setPicture(isOff(slot) ? switchedOff : switchedOn);
    }

    const std::int64_t top = static_cast<std::int64_t>(gdMeridianData[hero->job].length());
    // Starts at the present level, so opening the page plays no sound for stars lit before.
    std::int64_t sounded = level(); // the last level whose sound was played
    bool chains = false; // this page has sent the pending step, and sends the next one after its answer
    ListView& skills = find<ListView>("ListView_right");
};

// What one level adds, and what the step to it costs.
class JinmaiTipsPanel final : public Tip {
public:
    explicit JinmaiTipsPanel(const OpenArgs& open) : Tip(open) { setTipsType(open.value(1).num()); }

private:
    void setTipsType(std::int64_t level) {
        // The gain is in the row of the level itself, but the price is in the row before it: for
        // level 12 the attributes come from row 12 and the costs from row 11. If either is absent
        // the tip closes.
        const Value row = gdMeridianData[companion()->job][level], step = gdMeridianLv[level - 1];
        if (!row || !step) return close();
        find<Label>("Label_jinmainame")
            .setText(format("%d阶经脉：%d级", stageOfLevel(level), starOfLevel(level)));
        find<Label>("Label_prop5").setNumber(step["needpower"].num());
        find<Label>("Label_prop6").setNumber(step["needmoney"].num());
        for (int i = 1; i <= 4; ++i) showAttribute(i, row["attr"][i]);

        // The division drops the remainder, so one or two attributes give 0 and three to five give
        // 1. The costs then move by 100 or by 80, and the background loses 20 only in the first
        // case.
        const auto thirds = static_cast<float>(row["attr"].length() / 3);
        auto &costs = find<Widget>("Panel_20"), &ground = find<Widget>("Image_4");
        costs.setY(costs.position().y + 100 - 20 * thirds);
        if (thirds == 0) ground.setSize({ground.size().w, ground.size().h - 20});
    }

    void showAttribute(int line, const Value& entry) {
        // An absent entry leaves its line as the layout has it.
        if (!entry["type"]) return;
        auto &name = find<Label>(format("Label_up%d", line)),
             &value = find<Label>(format("Label_prop%d", line));
        name.setText(attr_type_to_name[entry["type"].num()].text() + ":");
        value.setText(entry["data"].text());
        // The name must have its text by now, because the value is placed right after the name's
        // width.
        value.setX(name.position().x + name.size().w);
    }
};

const ScreenOf<JingmaiPanel> page{"JingmaiPanel"};
const ScreenOf<JinmaiTipsPanel> tip{"JinmaiTipsPanel"};

} // namespace
