/*
 * Shows a skill at its current level beside the requirements of the next one, which is the row
 * with the following id. The constructor settles the skill and whether the view is plain, and
 * refresh() fills the labels from gdSkills and the hero's data. Later, followed level and
 * experience values or a notice of a newly learned level call refresh() again. Opening the
 * shortcuts hides the owner of this screen until an event shows it again.
 */
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/text/colour.h"
#include "screens/companions/companion_page.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/tips_panel.h"
#include "screens/skills/skill_row.h"

namespace {

// A missing value reads as "0". This covers the lookups of skill + 1 when there is no row for a
// further level.
std::string field(std::int64_t skill, const char* name) {
    const Value value = gdSkills[skill][name];
    return value ? value.text() : "0";
}

// Shows one level of a skill and what the next level requires. Its values are the skill, and whether it is a
// plain view, which has no buttons and closes on a touch. The router passes no values, and so opens a plain
// view of the player's joint skill.
class WarSoulSkillDetail final : public Screen {
public:
    explicit WarSoulSkillDetail(const OpenArgs& open)
        : Screen(open), skill(open.value(1) ? open.value(1).num() : jointSkill().id) {
        setPosition(windowPlace);
        // Either a second value or the lack of a first one makes the view plain.
        const bool isPlain = open.value(2) || !open.value(1);
        if (isPlain) closeOnTap(layout());
        find<Widget>("Panel_buttons").setEnabled(!isPlain);
        find<Button>("Button_87").onTap([this] { openShortcuts(); });
        find<Button>("Button_86").onTap([this] { addPopup(*this, "SkillUpgrade", {skill}); });
        find<Button>("Button_Tips").onTap([this] {
            // The cast yields null if no TipsPanel was opened, and then no text is set.
            if (auto* help = dynamic_cast<TipsPanel*>(addPopup(*this, "TipsPanel")))
                help->setTipsTypeShort(helpText(87));
        });
        refresh();
        // These two values decide the colours of the requirements. The lambda reads skill anew on
        // each call, so after an upgrade it follows the experience of the new id.
        follow(
            *this, [this] { return std::pair(HeroData::getLevel(), HeroData::getSkillExp(skill)); },
            [this] { refresh(); });
    }

    void onEvent(const Event& event) override {
        // Undoes the hiding done by openShortcuts().
        if (event.is("ui_change", "ShowSkillPanelMSG")) flightOwner(*this).setVisible(true);
        if (event.is("ui_change", "TransferSetSkillPanelMSG")) openShortcuts();
        if (!isSkillNotice(event)) return;
        const std::int64_t learned = event.value(2).num();
        if (learned / 10 != skill / 10) return; // isSameSkill would put the joint skill, 170, with 161 to 169
        // The new id replaces the old one, so the upgrade button and all lookups move to the
        // learned level: with 163 shown, a notice for 164 passes the check because both give 16.
        skill = learned;
        refresh();
    }

private:
    void openShortcuts() {
        openScreen("SkillPanelSet");
        flightOwner(*this).setVisible(false);
    }

    void refresh() {
        for (const auto& [label, name] : {std::pair{"skillName", "name"},
                                          {"skilllvl", "lvl"},
                                          {"skillcost", "mana"},
                                          {"skillrange", "range"},
                                          {"exp2", "tgtexp"}})
            find<Label>(label).setText(field(skill, name));
        find<Label>("nextlvl").setText(field(skill + 1, "lvl"));
        find<Label>("reqlvl").setText(field(skill + 1, "reqlvl"));
        find<Label>("exp1").setNumber(HeroData::getSkillExp(skill));
        // Without a picture for the skill, the one already showing stays.
        if (const std::string icon = skillPicture(skill); !icon.empty())
            find<Image>("skillimage").setPicture(icon);
        constexpr const char* kinds[] = {"主动技能", "被动技能", "开关技能"};
        const std::int64_t kind = gdSkills[skill]["type"].num();
        // Types count from 1, so type 2 reads kinds[1]. For other types the label keeps its text.
        if (kind >= 1 && kind <= std::ssize(kinds)) find<Label>("skilltype").setText(kinds[kind - 1]);
        find<RichText>("skillintro").setRuns(richRuns("技能说明：" + field(skill, "desc")));
        find<RichText>("Label_16").setRuns(richRuns("技能特效：" + field(skill, "illustration")));
        find<RichText>("Label_20").setRuns(richRuns("技能特效：" + field(skill + 1, "illustration")));
        // The hero's level is measured against the next level's row, but the experience below
        // against the current row, whose tgtexp is the amount shown in "exp2".
        mark({"reqlvl", "Label_18"}, HeroData::getLevel() >= gdSkills[skill + 1]["reqlvl"].num());
        mark({"exp1", "exp2", "Label_19", "Label_25"},
             HeroData::getSkillExp(skill) >= gdSkills[skill]["tgtexp"].num());
    }

    void mark(std::initializer_list<const char*> labels, bool isMet) {
        for (const char* label : labels) find<Label>(label).setColour(isMet ? Colour{0, 220, 0} : pureRed);
    }

    std::int64_t skill;
};

const ScreenOf<WarSoulSkillDetail> registered{"zhanhundetail"};

} // namespace
