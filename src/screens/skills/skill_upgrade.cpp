/*
 * Two popups: one spends books on a skill, the other leads to places where books can be had. The
 * first derives its row, costs and requirements from `current`, which show() sets to the learned
 * level. Using a book only sends a request. The display changes later, when a skill notice calls
 * show() or when a value watched by follow() changes and showBooks() runs.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/items/composition_master.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/skills/skill_records.h"
#include "screens/parts/follow.h"
#include "screens/skills/skill_row.h"
#include "value/text.h"

namespace {

// showRow() finds the row it has to replace by this tag.
constexpr int rowTag = 999, noBookToast = -9009;
constexpr double restSeconds = 0.5;
constexpr Colour tooFew{255, 0, 0}, enough{0, 255, 255}, met{0, 255, 0};

// The router opens it without a skill. It then shows the first one that can be raised.
std::int64_t askedSkill(const OpenArgs& open) {
    // An id of 0 counts as no skill asked for.
    if (const std::int64_t skill = open.value(1).num()) return skill;
    const std::vector<SkillRecord> learned = raisableSkills();
    return learned.empty() ? 0 : learned.front().id;
}

// Uses books to raise one skill. The server checks the material and the requirements.
class SkillUpgrade final : public Screen {
public:
    explicit SkillUpgrade(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        show(askedSkill(open));
        use.onTap([this] { useBook(); });
        closeOnTap("Button_Close");
        find<Button>("Button_86_0").onTap([this] {
            openScreen("SkillBookGet");
            close();
        });
        follow(
            *this,
            [this] {
                // Book and material are looked up through `current` each time, so after a new
                // level the watch moves on to what that level needs.
                return std::tuple(CommonFunc::getItemCount(book()), CommonFunc::getItemCount(material()),
                                  HeroData::getLevel(), roleRebirths());
            },
            [this] { showBooks(); });
    }

    void onEvent(const Event& event) override {
        if ((isSkillNotice(event) || isSkillExpNotice(event)) && concernsSkill(event, current))
            show(event.value(2).num());
    }

private:
    std::int64_t book() const { return gdSkills[current]["skillbook"].num(); }
    std::int64_t material() const { // 0 if the next level needs only books
        return isInBreakthrough(current) ? gdSkills[current]["skillbook2"].num() : 0;
    }

    void show(std::int64_t skill) {
        current = skill;
        // The caller may pass another level of the skill, such as the advanced form from the demo.
        // If the id passed ends in 6 and the learned one in 2, the learned one is shown. Without a
        // match the id stays as passed.
        for (const SkillRecord& learned : raisableSkills())
            if (isSameSkill(learned.id, skill)) current = learned.id;
        showRow();
        showBooks();
    }

    void showRow() {
        const bool isTop = current % 10 == topSkillLevel;
        find<Widget>("Image_title1").setEnabled(!isTop);
        find<Image>("Image_yszzgj").setVisible(isTop);
        // The old row goes before the new one is loaded, so a failed load leaves no row rather
        // than an outdated one.
        if (Node* before = childByTag(rowTag)) before->remove();
        std::unique_ptr<Widget> made = loadWidget("SkillUpgrade1");
        if (!made) return;
        const Node& row = addChild(std::move(made), 0, rowTag);
        showSkillIcon(find<Image>("skillitem", &row), current);
        showSkillProgress(row, current);
    }

    void showBooks() {
        find<Label>("Label_2").setText(gdItems[book()]["name"].text());
        // One use takes one book, so a single book is enough for the second colour.
        showCount("Label_4", CommonFunc::getItemCount(book()), 1);
        use.setTitle(isInBreakthrough(current) ? "升  级" : "使  用");
        showMaterial();
        // The requirements belong to the level to be reached, which is the next id: for an id
        // ending in 3 they are read from the one ending in 4.
        const Value next = gdSkills[current + 1];
        showRequirement("%d级", HeroData::getLevel(), next["reqlvl"].num());
        // Both requirements share one label and this call comes second, so a rebirth requirement
        // replaces the level requirement.
        showRequirement("%d转", roleRebirths(), next["reborn"].num());
    }

    void showMaterial() {
        const std::int64_t needed = gdSkills[current]["skillbook2_cnt"].num();
        // The panel needs both a material and a count above 0. Otherwise it is hidden, and without
        // a material its labels keep their old texts.
        find<Panel>("Panel_25").setVisible(material() && needed > 0);
        if (!material()) return;
        find<Label>("Label_2_0").setText(format("%sx%d", gdItems[material()]["name"], needed));
        showCount("Label_4_0", CommonFunc::getItemCount(material()), needed);
    }

    void showCount(const char* name, std::int64_t held, std::int64_t needed) {
        auto& label = find<Label>(name);
        label.setNumber(held);
        // Holding exactly the needed number is enough: 4 of 5 is red, 5 of 5 is not.
        label.setColour(held < needed ? tooFew : enough);
    }

    void showRequirement(const char* pattern, std::int64_t own, std::int64_t needed) {
        // 0 means no such requirement, and the label is left alone.
        if (needed == 0) return;
        auto& label = find<Label>("Label_6");
        label.setText(format(pattern, needed));
        label.setColour(own < needed ? tooFew : met);
    }

    void useBook() {
        // Without a book nothing is sent, and the button stays usable.
        if (CommonFunc::getItemCount(book()) <= 0) return uiNotify("", "", noBookToast);
        // The button rests for half a second, so quick repeated taps don't each send a request.
        use.setTouchable(false);
        after(restSeconds, [this] { use.setTouchable(true); });
        requestItemUse(Items::getItemIID(book()), book());
    }

    std::int64_t current = 0;
    Button& use = find<Button>("Button_86");
};

// Shows where to get skill books.
class SkillBookGet final : public Screen {
public:
    explicit SkillBookGet(const OpenArgs& open) : Screen(open) {
        constexpr int demonSlayer = 12116, booksShop = 4;
        // Read once when the window opens. Both level checks below use this number, even if the
        // role gains a level meanwhile.
        const int level = HeroData::getLevel();
        setPosition(windowPlace);
        closeOnTouchOutside();
        closeOnTap("Button_Close");
        find<Button>("Button_87_0_0").onTap([level] {
            // Level 69 gets the notice, level 70 is taken to the NPC.
            if (level < 70) return g_client_errorcode_notify("error_chumoquestlevelnotenough");
            SceneFunc::teleportToNpc(demonSlayer);
        });
        find<Button>("Button_87").onTap([this] {
            openScreen("ShopPanel", booksShop);
            closeScreen("MainPanel");
            close();
        });
        find<Button>("Button_90").onTap([level] {
            // The same kind of check, passed from level 50 on.
            if (level < 50) return g_client_errorcode_notify("error_combinequestlevelnotenough");
            Composition::goToMaster(Composition::Goods);
        });
    }
};

const ScreenOf<SkillUpgrade> upgrade{"SkillUpgrade"};
const ScreenOf<SkillBookGet> sources{"SkillBookGet"};

} // namespace
