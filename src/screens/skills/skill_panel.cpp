/*
 * Builds a row for each listed skill and opens SkillDetail for the selected one. A row and its
 * record share an index, which is also what a tap passes to select(). Rows stay current in two
 * ways: a notice reloads the records and redraws the row it concerns, and follow() watches which
 * skills can be raised and redraws the whole list.
 */
#include "core/common_func.h"
#include "logic/client/user_data.h"
#include "logic/role/growth_checks.h"
#include "logic/runtime/screen.h"
#include "logic/skills/skill_records.h"
#include "screens/parts/follow.h"
#include "screens/parts/tips_panel.h"
#include "screens/skills/skill_row.h"

namespace {

// select() finds the previous details by this tag.
constexpr int detailTag = 999;

// The skills of the player's job, with the details of the chosen one beside them.
class SkillPanel final : public Screen {
public:
    explicit SkillPanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_Tips"), *this, 80);
        closeOnTap("Button_close");
        for (const SkillRecord& record : records) addRow(record);
        if (!rows.empty()) select(0);
        follow(
            *this, [this] { return raisable(); },
            [this] {
                for (std::size_t i = 0; i < rows.size(); ++i) redraw(i);
            });
    }

    void onEvent(const Event& event) override {
        if (isSkillNotice(event) || isSkillExpNotice(event))
            noticed(event.value(2).num(), isSkillNotice(event));
    }

private:
    void onClosed() override { UserData::saveData(); }

    void addRow(const SkillRecord& record) {
        std::unique_ptr<Widget> made = loadWidget("SkillItem");
        if (!made) return;
        // Taken before the row is added, so it is the new row's own position. The tap handler
        // keeps it by value.
        const std::size_t index = rows.size();
        Widget& row = *rows.emplace_back(&find<ListView>("ListView_64").addItem(std::move(made)));
        showSkillIcon(find<Image>("skillitem", &row), record.id);
        show(row, record.id, record.learned);
        button(index).onTap([this, index] { select(index); });
    }

    Button& button(std::size_t row) { return find<Button>("Button_34", rows[row]); }

    void show(const Widget& row, std::int64_t skill, bool learned) {
        showSkillProgress(row, skill);
        for (const char* name : {"easylabel", "levellabel", "exp_bar bkg", "ProgressBar_27", "level",
                                 "curexp", "maxexp", "xiegang"})
            find<Widget>(name, &row).setVisible(learned);
        find<Label>("Label_88", &row).setVisible(!learned);
        find<Image>("skillitem", &row).setGrey(!learned);
        find<Image>("Image_hongdian", &row).setVisible(isSkillUpgradable(skill));
    }

    // The flags are in the order of the records, one for each.
    std::vector<bool> raisable() const {
        std::vector<bool> skills;
        for (const SkillRecord& record : records) skills.push_back(isSkillUpgradable(record.id));
        return skills;
    }

    void redraw(std::size_t row) {
        // The rows are made once, but noticed() replaces the records, so an index has to fit both.
        if (row >= rows.size() || row >= records.size()) return;
        // Asks anew whether the skill is learned, because the flag in the record dates from the
        // last listing.
        show(*rows[row], records[row].id, CommonFunc::isSkillLearned(records[row].id) != 0);
    }

    void select(std::size_t row) {
        if (row >= records.size()) return;
        for (std::size_t i = 0; i < rows.size(); ++i) button(i).setFocused(i == row);
        // Both use the same tag, so the old details must go before the new ones are added.
        if (Node* before = childByTag(detailTag)) before->remove();
        addScene(*this, "SkillDetail", {records[row].id}, 0, detailTag);
    }

    void noticed(std::int64_t skill, bool isNew) {
        records = listedSkills();
        std::optional<std::size_t> last;
        for (std::size_t i = 0; i < records.size(); ++i) {
            if (!isSameSkill(records[i].id, skill)) continue;
            // The id from the notice replaces the listed one, so the row shows the level that the
            // notice names: a listed id ending in 2 becomes one ending in 3. For a new skill each
            // matching record gets it, for exp only the last match.
            if (isNew) records[i].id = skill;
            last = i;
        }
        // A skill that isn't in the list changes no row.
        if (!last) return;
        records[*last].id = skill;
        redraw(*last);
    }

    // Filled before the constructor's body runs, which makes the rows from it.
    std::vector<SkillRecord> records = listedSkills();
    // The list view owns the widgets. These pointers only give access by index.
    std::vector<Widget*> rows;
};

const ScreenOf<SkillPanel> registered{"SkillPanel"};

} // namespace
