/*
 * Turns touches on listed skills and supplies into changes of the shortcut slots. offer() gives
 * each usable entry a hidden copy of its picture and a touch handler, drop() decides from the
 * finger's position which slot is meant, and place() moves the entry there. Changes to a slot go
 * through write(), which also saves, notifies and redraws. The selected slot receives an entry
 * that is tapped instead of dragged. When the learned skills change, the entries and their copies
 * are made again.
 */
#include "core/common_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/skills/shortcut_slot.h"
#include "logic/skills/skill_records.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/middle.h"
#include "screens/parts/numbered.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tips_panel.h"
#include "screens/skills/skill_row.h"

#include <algorithm>

namespace {

// The position in this array picks the widgets, itemicon1 for the first id and itemicon2 for the
// second. drawSlots() also uses the array to tell an item's id from a skill's.
constexpr std::int64_t placeableItems[] = {50278, 50158};
constexpr int listCells = 8;

// The finger is in world coordinates, so it is converted to the node's own before the test.
bool isUnder(const Node& node, Point finger) { return node.box().contains(node.fromWorld(finger)); }
Point middleOnCanvas(const Node& node) { return node.toWorld(middleOf(node)); }

// Fills the shortcut bar with skills and two supplies, by dragging or tapping. An id can be in only one slot.
class SkillPanelSet final : public Screen {
public:
    explicit SkillPanelSet(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        listEntries();
        drawSlots();
        // Made before select(), which moves it onto the slot. If the effect can't be created, only
        // the button's focus shows the selection.
        if (NodePtr effect = CommonFunc::createEffectSprite(Effect::iconShine)) {
            marker = addChild(std::move(effect));
            marker->setScale(1.3f);
        }
        select(ShortcutSlot::firstToFill());
        offerClearing();
        offerHelp(find<Button>("Button_Tips"), *this, 80);
        // The skill list hid itself for this screen, so both ways out bring it back.
        for (const char* name : {"Button_87_0", "Button_close"})
            find<Button>(name).onTap([this] {
                close();
                uiChange("ShowSkillPanelMSG");
            });
        // The new list removes the copies that touch handlers refer to, so it waits for a running
        // touch to end.
        follow(*this, HeroData::getSkills, [this] { afterTouch(*this, [this] { listEntries(); }); });
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_change", "CloseSkillPanelSet")) close();
    }

private:
    void offerClearing() {
        for (int slot = 1; slot <= ShortcutSlot::count; ++slot)
            button({slot}).onTap([this, slot] {
                // A tap on a slot both selects and empties it, so the next entry tapped goes
                // there.
                select({slot});
                write({slot}, ShortcutSlot::Empty, 0);
            });
        find<Button>("Button_86").onTap([this] {
            for (int slot = 1; slot <= ShortcutSlot::count; ++slot) write({slot}, ShortcutSlot::Empty, 0);
        });
    }

    struct Entry {
        ShortcutSlot::Kind kind;
        std::int64_t id;
        Widget* home; // its picture in the list
    };

    void onClosed() override { UserData::saveData(); }

    Button& button(ShortcutSlot slot) { return find<Button>(format("Button_%d", slot.number)); }
    Widget& holder(ShortcutSlot slot) { return find<Widget>(format("settingskill%d", slot.number)); }

    void listEntries() {
        // The old copies go first, or each new list would add another set. Both list methods then
        // replace the handlers that referred to them.
        copies.removeChildren();
        listSkills();
        listItems();
    }

    void listSkills() {
        const std::vector<SkillRecord> skills = placeableSkills();
        // The loop ends at the first number for which the layout has no cell. With five skills,
        // the cells from the sixth on are hidden and get no new handler.
        for (int k = 1; auto* cell = numbered<Widget>(*this, "skill_btn%d", k); ++k) {
            cell->onTouch({}); // refers to a copy that has been removed
            cell->setVisible(k <= std::ssize(skills));
            if (cell->isVisible()) showSkill(skills[k - 1].id, k, *cell);
        }
    }

    void showSkill(std::int64_t skill, int number, Widget& cell) {
        find<Label>(format("Label_%d", number), &cell).setText(gdSkills[skill]["name"].text());
        auto& icon = find<Image>("skillicon", &cell);
        showSkillIcon(icon, skill);
        // A passive skill or one without an icon is listed by name, but gets no handler and so
        // can't be placed.
        if (!skillIcon(skill).empty() && gdSkills[skill]["type"].num() != SkillKind::Passive)
            offer({ShortcutSlot::Skill, skill, &icon}, cell).setScale(0.9f);
    }

    void listItems() {
        int number = 0;
        for (const std::int64_t item : placeableItems) {
            auto& icon = find<Image>(format("itemicon%d", ++number));
            icon.setPicture(iconOf(gdItems[item]));
            find<Label>(format("Label_item%d", number)).setText(gdItems[item]["name"].text());
            // An item's icon is both the picture to copy and the handle. For a skill the whole
            // cell is the handle.
            offer({ShortcutSlot::Item, item, &icon}, icon);
        }
    }

    // A copy of the entry's picture follows a finger that started on the handle. Otherwise the copy is
    // hidden, because it would blur the picture below it.
    Node& offer(const Entry& entry, Widget& handle) {
        Node& copy = copies.addChild(entry.home->clone());
        // Without the name, a search for the original, such as itemicon1, can't find the copy
        // instead.
        copy.setName("");
        copy.setVisible(false);
        handle.onTouch([this, entry, &handle, &copy](const Touch& touch) {
            // The copy appears with the first movement, so a plain tap doesn't show it. Each phase
            // other than Began and Moved counts as the release.
            if (touch.phase == TouchPhase::Began) return;
            const bool moves = touch.phase == TouchPhase::Moved;
            copy.setPosition(fromWorld(touch.at));
            copy.setVisible(moves);
            if (!moves) drop(entry, handle, touch.at);
        });
        return copy;
    }

    void drop(const Entry& entry, const Widget& handle, Point finger) {
        // The role may have lost the skill while the finger was down.
        if (entry.kind == ShortcutSlot::Skill && !HeroData::isSkillLearned(entry.id)) return;
        // The slots are tested first, so a release on a slot goes to that slot whichever one is
        // selected.
        for (int slot = 1; slot <= ShortcutSlot::count; ++slot)
            if (isUnder(button({slot}), finger)) return place(entry, {slot});
        // A release on its own handle is a tap and fills the selected slot. A skill may also be
        // released on another cell of the list, which allows for a finger that slipped. Elsewhere
        // the release changes nothing.
        if (isUnder(handle, finger) || (entry.kind == ShortcutSlot::Skill && isOnList(finger)))
            place(entry, selected);
    }

    bool isOnList(Point finger) {
        for (int cell = 1; cell <= listCells; ++cell)
            if (isUnder(find<Widget>(format("skill_btn%d", cell)), finger)) return true;
        return false;
    }

    // A slot keeps the id of the level at which its skill was placed.
    static bool holds(ShortcutSlot slot, const Entry& entry) {
        // Two skills match whatever their levels, so a slot with an id ending in 2 holds the entry
        // whose id now ends in 3. Other pairs need equal ids.
        const bool bothSkills = slot.kind() == ShortcutSlot::Skill && entry.kind == ShortcutSlot::Skill;
        return bothSkills ? isSameSkill(slot.id(), entry.id) : slot.id() == entry.id;
    }

    void place(const Entry& entry, ShortcutSlot into) {
        // Clearing comes before writing, or it would remove the entry just placed. Moving a skill
        // from slot 2 to slot 4 empties 2 and then overwrites what was in 4.
        for (int slot = 1; slot <= ShortcutSlot::count; ++slot)
            if (holds({slot}, entry)) write({slot}, ShortcutSlot::Empty, 0);
        write(into, entry.kind, entry.id);
    }

    void write(ShortcutSlot slot, ShortcutSlot::Kind kind, std::int64_t id) {
        // The slot is filled first because drawSlots() reads the slots back.
        slot.fill(kind, id);
        UserData::saveData();
        uiNotify(ShortcutSlot::notice, "", 0);
        drawSlots();
    }

    void select(ShortcutSlot slot) {
        selected = slot;
        for (int other = 1; other <= ShortcutSlot::count; ++other)
            button({other}).setFocused(other == slot.number);
        // The button's middle is taken in world coordinates and converted to this screen's,
        // because the marker is a child of the screen and not of the button.
        if (marker) marker->setPosition(fromWorld(middleOnCanvas(button(slot))));
    }

    void drawSlots() {
        for (int slot = 1; slot <= ShortcutSlot::count; ++slot) {
            const std::int64_t id = ShortcutSlot{slot}.id();
            // The id alone chooses the table here. The slot's kind isn't asked.
            const std::string picture =
                std::ranges::count(placeableItems, id) ? iconOf(gdItems[id]) : skillIcon(id);
            // The holder is emptied before the check, so a cleared slot loses its old icon too.
            holder({slot}).removeChildren();
            if (id == 0 || picture.empty()) continue;
            auto icon = std::make_unique<Image>(picture);
            icon->setSize(holder({slot}).size());
            placeIcon(holder({slot}), std::move(icon));
        }
    }

    // One parent for the copies lets listEntries() remove them together. Its order of 1 draws them
    // above children of order 0.
    Node& copies = addChild(std::make_unique<Node>(), 1);
    ShortcutSlot selected{1};
    NodeRef<> marker;
};

const ScreenOf<SkillPanelSet> registered{"SkillPanelSet"};

} // namespace
