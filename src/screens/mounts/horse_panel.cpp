/*
 * Shows the mount's picture, name and attribute rows beside a page for equipment, total bonus or
 * looks. The buttons change chosen or showsBonus, and refreshRightMenu() turns these into a page
 * and a matching look. Events from the server refresh the attribute rows, while the pages reach
 * back through the MountStand methods and the switchequip event. The grade noted in awaitAdvance()
 * tells a successful advance from a refusal.
 */
#include "core/tables.h"
#include "logic/companions/mount.h"
#include "logic/role/hero_data.h"
#include "logic/tables/layout_fun.h"
#include "screens/mounts/mount_stand.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/news.h"
#include "screens/parts/tips_panel.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

// The window's opening value and the tab numbers are cast straight to this type. A number outside
// it matches no case in refreshRightMenu(), which then closes the page.
enum class RightMenuTab { Equip = 1, Attribute, Magic };

constexpr int helpRow = 32, critRow = 4, critType = 29;
constexpr Point pageAt{480, 0};
constexpr Colour highlight{255, 195, 76};
constexpr const char* gradeNames[] = {"一阶", "二阶", "三阶", "四阶", "五阶",
                                      "六阶", "七阶", "八阶", "九阶", "十阶"};
constexpr const char* nextCaptions[] = {"Label_Blood_0", "Label_Attack_0", "Label_Magic_0"};

// Counts the looks of all grades up to this one, owned or not, and the rare looks that the player owns.
std::int64_t bonusAt(int grade, std::int64_t type) {
    std::vector<int> looks = ownedMountLooks();
    // Drops the owned grade looks before adding 1 to grade, so that none is counted twice. For
    // grade 3 the list is the owned rare looks plus 1, 2 and 3.
    std::erase_if(looks, [](int look) { return look < rareMountLooks; });
    for (int look = 1; look <= grade; ++look) looks.push_back(look);
    return mountBonus(looks)[type];
}

// The mount with its attributes, beside one of three pages.
class HorsePanel final : public TabScreen, public MountStand {
public:
    explicit HorsePanel(const OpenArgs& open)
        : TabScreen(open), chosen(static_cast<RightMenuTab>(open.value(1).num())) {
        // Needed for an opening value that selects no page, as refreshRightMenu() shows a look
        // only together with a page.
        showLook(mountGrade());
        refreshRightMenu();
        find<Button>("Button_Magic").onTap([this] { tapped(static_cast<int>(offered)); });
        find<Button>("Button_PlusAttribute").onTap([this] { showBonus(!showsBonus); });
        offerHelp(find<Button>("Button_Desc"), *this, helpRow);
        caption(highlighted).setColour(highlight);
        refreshAttribute(false);
        follow(*this, ownedMountLooks, [this] { refreshAttribute(false); });
    }

    void onEvent(const Event& heard) override {
        // A refusal raises the same event. An advance has succeeded if the grade is higher than when the
        // request was sent.
        if (heard.is("msg_change", "HandleHorseJinJieAck"))
            refreshAttribute(std::exchange(knownGrade, mountGrade()) < mountGrade());
        if (heard.is("msg_change", "HandleHorseUpgrade")) showLook(mountGrade());
        // Values 2 and 3 are read as the slot and a gain: a gain above zero refreshes and sparkles
        // just that slot's row.
        if (heard.is("msg_change", "HandleHorseEquipQiangHuaAck") && hasSucceeded(heard) &&
            heard.value(3).num() > 0)
            refreshAttribute(false, heard.value(2).num());
        if (heard.is("ui_msg", "switchequip")) highlightRow(heard.value(1).num());
    }

    void awaitAdvance() override { knownGrade = mountGrade(); }

    void reloadHorseModel(int look) override {
        const std::string body = gdHorseModel[look]["body"].text();
        const bool isTall = body == "zb_011";
        picture.setVisible(!body.empty());
        picture.setPicture("data-a/animation/static/horse/" + body + ".png");
        // Scale and height are set for both cases from the stored pictureY, so a look shown after
        // the tall one returns to normal and repeated previews do not shift the picture further.
        picture.setScale(1, isTall ? 0.8f : 1);
        picture.setY(pictureY - (isTall ? 30 : 0));
    }

    void refreshNameAndLevel(int look) override {
        if (!gdHorseModel[look]) return;
        find<Label>("Label_Name").setText(gdHorseModel[look]["name"].text());
        // A look outside 1 to 10 has no entry in gradeNames and leaves the level label as it was.
        if (look >= 1 && look <= std::ssize(gradeNames))
            find<Label>("Label_Level").setText(gradeNames[look - 1]);
    }

private:
    // The same button leads to the looks and back to the equipment.
    void tapped(int tab) override {
        chosen = static_cast<RightMenuTab>(tab);
        const bool toLooks = chosen == RightMenuTab::Magic;
        offered = toLooks ? RightMenuTab::Equip : RightMenuTab::Magic;
        find<Label>("Label_3").setText(getLayoutString("common", toLooks ? "text15" : "text16"));
        // Leaves the bonus page too, and thereby loads the chosen page.
        showBonus(false);
    }

    void showBonus(bool on) {
        showsBonus = on;
        find<Label>("Label_2").setText(getLayoutString("common", on ? "text8" : "text7"));
        refreshRightMenu();
    }

    void refreshRightMenu() {
        const auto worn = static_cast<int>(HeroData::getProp(EntityProp::attr_horse_huanhua_model));
        // The bonus page overrides chosen without changing it, so switching the bonus off returns
        // to the former page.
        switch (showsBonus ? RightMenuTab::Attribute : chosen) {
        case RightMenuTab::Equip:
            return show("HorseEquipPanel", mountGrade());
        case RightMenuTab::Attribute:
            return show("HorseAttributePanel", mountGrade());
        case RightMenuTab::Magic:
            // Without a worn look the value is raised to 1, the first grade's look.
            return show("HorseMagicPanel", std::max(worn, 1));
        }
        closePage();
    }

    void show(const char* file, int look) {
        showLook(look);
        showPage(file, {}, pageAt);
    }

    void showLook(int look) {
        reloadHorseModel(look);
        refreshNameAndLevel(look);
    }

    // Redraws the attribute rows, or just the row of equipId if one is given. The captions sparkle
    // after an advance or for a single forged row, but not on a plain refresh.
    void refreshAttribute(bool isJinJie, std::optional<std::int64_t> equipId = {}) {
        find<Widget>("Panel_AttrLayer").setVisible(mountGrade() > 1);
        find<Widget>("Label_OpenBaoji").setVisible(mountGrade() == 1);
        for (int row = 1; row <= critRow; ++row) {
            if (equipId && row != *equipId) continue;
            // This row has no piece behind it: its value comes from looks alone and can grow by an
            // advance, hence the zeros and needsAdvance.
            if (row == critRow)
                showRow(row, critType, 0, 0, true);
            else
                showSlotRow(row);
            if (isJinJie || equipId) playEffect(caption(row));
        }
    }

    void showSlotRow(int slot) {
        const auto given = [slot](int grade, std::int64_t star) {
            return gdHorseEquipQiangHua[slot][grade][star]["attr"][1];
        };
        const MountSlot piece(slot);
        const int grade = mountGrade();
        const Value now = given(grade, piece.star);
        // A full piece is compared with star 1 of the next grade, another with its next star: at
        // grade 3, star 7 leads to star 8, and a full piece to grade 4, star 1. At the top grade
        // the full piece's value goes unused, because showRow() writes MAX.
        const Value next = piece.isFull() ? given(grade + 1, 1) : given(grade, piece.star + 1);
        showRow(slot, now["type"].num(), now["value"].num(), next["value"].num(), piece.isFull());
        find<Label>(nextCaptions[slot - 1])
            .setText(piece.isFull() && grade < topMountGrade() ? "下一阶" : "下一级");
    }

    // Adds the look bonus to the piece's own value. needsAdvance counts as 1 in the grade: at
    // grade 3 with next 60 and a bonus of 25 at grade 4, the label shows +85.
    void showRow(int row, std::int64_t type, std::int64_t now, std::int64_t next, bool needsAdvance) {
        const int grade = mountGrade();
        find<Label>(format("Label_CurAttr%d", row)).setText(format("+%d", now + bonusAt(grade, type)));
        find<Label>(format("Label_NextAttr%d", row))
            .setText(needsAdvance && grade >= topMountGrade()
                         ? "MAX"
                         : format("+%d", next + bonusAt(grade + needsAdvance, type)));
    }

    static void playEffect(Label& over) {
        for (const float shift : {-20.f, 5.f, 30.f})
            if (Node* effect = addEffect(over, Effect::sparkle, true))
                effect->setX(effect->position().x + shift);
    }

    void highlightRow(std::int64_t row) {
        if (row < 1 || row > mountSlots) return;
        // Restoring the plain colour first also makes it harmless to highlight the same row again.
        caption(highlighted).setColour(plainCaption);
        highlighted = row;
        caption(highlighted).setColour(highlight);
    }

    Label& caption(std::int64_t row) { return find<Label>(format("Label_Cur%d", row)); }

    RightMenuTab chosen, offered = RightMenuTab::Magic;
    bool showsBonus = false;
    int knownGrade = mountGrade();
    std::int64_t highlighted = 1;
    Image& picture = find<Image>("Image_Horse");
    // This and plainCaption record the layout's original state. They are initialised before the
    // constructor body moves the picture and colours the first caption.
    const float pictureY = picture.position().y;
    const Colour plainCaption = caption(1).colour();
};

const ScreenOf<HorsePanel> registered{"HorsePanel"};

} // namespace
