/*
 * Keeps one skill id as shared state and derives the texts, the usable buttons and the demo from
 * it. show() sets that id first, because describe(), showLearned() and restartDemo() read it. A
 * notice about the same skill comes back through show() with the id it carries, so a new level
 * redraws the whole screen, while an exp notice rewrites only the exp label. The form button moves
 * the id to the other form and restarts the demo alone, until the next show() sets it again.
 */
#include "core/common_func.h"
#include "core/tables.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/skills/skill_records.h"
#include "logic/state/world_data.h"
#include "logic/text/colour.h"
#include "screens/parts/tips_panel.h"
#include "screens/skills/cast_demo.h"
#include "screens/skills/skill_row.h"
#include "value/text.h"

namespace {

constexpr int advancedStep = 4; // levels between a skill's normal and its advanced form

const std::map<std::int64_t, const char*> kindNames = {
    {SkillKind::Active, "主动技能"}, {SkillKind::Passive, "被动技能"}, {SkillKind::Toggle, "开关技能"}};

// Shows one skill and its cast, with buttons to raise it and to put it on the shortcut bar. Its values are
// the skill, and whether the companion has learned it.
class SkillDetail final : public Screen {
public:
    explicit SkillDetail(const OpenArgs& open) : Screen(open), companionKnowsIt(open.value(2)) {
        show(open.value(1).num());
        toggle.onTap([this] { showOtherForm(); });
        toShortcuts.onTap([this] { openShortcuts(); });
        toUpgrade.onTap([this] {
            if (isOnCrossServer()) return g_client_errorcode_notify("error_CrossServerCantuse");
            addPopup(*this, "SkillUpgrade", {skill});
        });
        offerHelp(find<Button>("Button_Tips"), *this, 87);
    }

    void onEvent(const Event& event) override {
        // The match is by skill and not by level, so a notice still counts while the demo shows
        // the other form. The id from the notice is used because `skill` may then be the wrong
        // level.
        if (isSkillNotice(event) && concernsSkill(event, skill)) show(event.value(2).num());
        if (isSkillExpNotice(event) && concernsSkill(event, skill)) showExp(event.value(2).num());
        if (event.is("ui_change", "ShowSkillPanelMSG")) parent()->setVisible(true);
        if (event.is("ui_change", "TransferSetSkillPanelMSG")) openShortcuts();
    }

private:
    void show(std::int64_t shown) {
        skill = shown;
        // The last digit of an id is the level, so the form follows from the id alone.
        advanced = skill % 10 >= firstAdvancedSkillLevel;
        toggleWord.setPicture("skill_word_jinjie1.png");
        // Because the button is off for an advanced skill, its first tap goes up and the next one
        // comes back down. A passive skill gets no second form here.
        toggle.setEnabled(!advanced && gdSkills[skill]["type"].num() != SkillKind::Passive);
        find<Image>("Image_18").setVisible(!advanced);
        describe();
        showLearned(CommonFunc::isSkillLearned(skill) != 0);
        restartDemo();
    }

    void describe() {
        const Value row = gdSkills[skill];
        find<Label>("skillName").setText(row["name"].text());
        showSkillIcon(find<Image>("skillimage"), skill);
        // A type that isn't in the map leaves the label as it was.
        if (const auto kind = kindNames.find(row["type"].num()); kind != kindNames.end())
            find<Label>("skillrange_0_1").setText(kind->second);
        find<Label>("Label_45").setNumber(row["lvl"].num());
        find<RichText>("skillrange").setRuns(richRuns(row["desc"].text()));
        showExp(skill);
    }

    // `learned` differs from `skill` while the demo shows the other form.
    void showExp(std::int64_t learned) {
        const std::int64_t exp = HeroData::getSkillExp(learned), target = gdSkills[learned]["tgtexp"].num();
        find<Label>("exp1").setText(format("%d/%d", exp, target));
        // Reaching the target is enough: 99/100 is red, 100/100 is green.
        find<Label>("exp1").setColour(exp < target ? Colour{255, 0, 0} : Colour{0, 220, 0});
    }

    // A companion's knowledge lifts the grey and shows the level, but the exp and both buttons
    // need the skill to be the player's own. At the top level the exp disappears, while the
    // upgrade button stays enabled.
    void showLearned(bool learned) {
        const std::int64_t level = skill % 10;
        const bool isKnown = learned || companionKnowsIt;
        find<Label>("Label_87").setVisible(!isKnown);
        for (const char* name : {"label-20", "Label_45"}) find<Label>(name).setVisible(isKnown);
        for (const char* name : {"Label_19", "exp1"})
            find<Label>(name).setVisible(learned && level != topSkillLevel);
        find<Image>("skillimage").setGrey(!isKnown);
        toShortcuts.setEnabled(learned);
        toUpgrade.setEnabled(learned && level <= topSkillLevel);
    }

    // Changes only the demo. The texts still describe the player's own level.
    void showOtherForm() {
        advanced = !advanced;
        // The level digit moves by 4, so an id ending in 2 becomes one ending in 6, and the next
        // tap takes it back to 2.
        skill += advanced ? advancedStep : -advancedStep;
        toggleWord.setPicture(advanced ? "skill_word_jinjie.png" : "skill_word_jinjie1.png");
        restartDemo();
    }

    void restartDemo() {
        // The old demo goes first, or two would play in the same place. On the first call there is
        // none yet.
        if (demo) demo->remove();
        demo = add<CastDemo>(skill, advanced);
        demo->setPosition({380, 100});
    }

    void openShortcuts() {
        openScreen("SkillPanelSet");
        // The parent stays hidden until ShowSkillPanelMSG arrives in onEvent().
        if (parent()) parent()->setVisible(false);
    }

    const bool companionKnowsIt;
    std::int64_t skill = 0;
    bool advanced = false;
    NodeRef<> demo;
    // These widgets are looked up before the constructor's body runs, so its first show() can
    // already use them.
    Button& toggle = find<Button>("Button_48");
    Image& toggleWord = find<Image>("Image_49");
    Button& toShortcuts = find<Button>("Button_87");
    Button& toUpgrade = find<Button>("Button_86");
};

const ScreenOf<SkillDetail> registered{"SkillDetail"};

} // namespace
