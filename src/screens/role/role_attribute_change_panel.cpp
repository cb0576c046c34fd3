/*
 * Gathers attribute changes from server messages and shows them as a rising list that fades row by
 * row. Values are stored as they arrive, and an item refresh message with a positive value starts
 * the display. Lower ends of ranges are kept apart from the changes, since they are needed only to
 * complete the text of an upper end.
 */
#include "core/enums.h"
#include "engine/action.h"
#include "logic/role/role_rules.h"
#include "logic/runtime/screen.h"
#include "logic/world/scene_props.h"
#include "value/text.h"

#include <algorithm>
#include <array>

namespace {

constexpr double rowDelay = 0.3, fadeTime = 1;

// An attribute that isn't listed keeps the picture its row was created with. The three attacks
// share picture 2.
const std::map<int, int> namePictures = {
    {Combat::prop_HPMax, 1},
    {Combat::prop_Physical_Attack + 1, 2},
    {Combat::prop_Magical_Attack + 1, 2},
    {Combat::prop_Taoism_Attack + 1, 2},
    {Combat::prop_PDEF_Max, 3},
    {Combat::prop_MDEF_Max, 4},
    {Combat::prop_Hit, 5},
    {Combat::prop_Dodge, 6},
    {Combat::prop_Crit, 7},
    {Combat::prop_RCrit, 8},
    {Combat::prop_Holy_Damage_ToMonster, 9},
};

// Attributes that are the upper end of a range. The lower end is the attribute before it.
constexpr std::array rangeEnds{6, 8, 10, 12, 14};

// Collects the attributes that change. When the server has sent all of them, they float up the screen.
class RoleAttributeChangePanel final : public Screen {
public:
    explicit RoleAttributeChangePanel(const OpenArgs& open) : Screen(open) { setZOrder(999); }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "MsgUpdPlayerCombatDataExNotify") ||
            event.is("msg_change", "HandleMessageUpdPlayerCombatSpecial"))
            collect(static_cast<int>(event.value(2).num()), event.value(3).num());
        if (event.is("msg_change", "HandlemessageRefreshItemUINotify") && event.value(1).num() > 0) show();
    }

private:
    struct Change {
        int attribute;
        std::int64_t value;
    };

    void collect(int attribute, std::int64_t value) {
        // A negative value is dropped entirely and doesn't replace a stored lower end either.
        if (value < 0) return;
        // Values that arrive before the player has entered the game aren't shown as changes, but
        // the lower ends among them are still remembered by the next line.
        if (hasEnteredGame() && g_is_attribute_need_show(attribute)) changes.push_back({attribute, value});
        if (g_is_attribute_min_value_need_show(attribute)) least[attribute] = value;
    }

    std::string textOf(const Change& change) const {
        if (std::ranges::find(rangeEnds, change.attribute) == rangeEnds.end())
            return std::to_string(change.value);
        // For attribute 8 at 20 with attribute 7 at 12, the text is "12/20". If attribute 7 was
        // never received, it is "0/20".
        const auto from = least.find(change.attribute - 1);
        return format("%d/%d", from == least.end() ? 0 : from->second, change.value);
    }

    void show() {
        // Also cancels the pending clear of an earlier display, which would otherwise remove the
        // new rows. The position is reset because the movement below is relative.
        list.stopActions();
        list.clear();
        list.setPosition(start);
        double wait = 0;
        // Takes the changes out, so the next display starts with an empty collection.
        for (const Change& change : std::exchange(changes, {})) {
            Widget& row = list.addItem();
            const auto picture = namePictures.find(change.attribute);
            if (picture != namePictures.end())
                find<Image>("Image_7", &row).setPicture(format("img_attrchangename%d.png", picture->second));
            find<DigitLabel>("AtlasLabel_6", &row).setText(textOf(change));
            // Each row waits 0.3 longer than the one before: the first fades from 0.3 to 1.3, the
            // third from 0.9 to 1.9.
            wait += rowDelay;
            row.run(sequence({delay(wait), fadeOut(fadeTime)}));
        }
        list.run(moveBy(4.8, {0, 250}));
        // Runs alongside the movement and clears the list when the last row has faded, at 1.9 for
        // three rows.
        list.run(sequence({delay(wait + fadeTime), call([this] { list.clear(); })}));
    }

    ListView& list = find<ListView>("ListView_1");
    // Read before the list ever moves, so it must be declared after the list.
    const Point start = list.position();
    std::vector<Change> changes;
    std::map<int, std::int64_t> least;
};

const ScreenOf<RoleAttributeChangePanel> registered{"RoleAttributeChangePanel"};

} // namespace
