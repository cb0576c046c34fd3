// Eight attributes that a member can raise with contribution.
#include "core/tables.h"
#include "logic/guild/guild_posts.h"
#include "logic/runtime/requests.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/tips_panel.h"
#include "value/find_row.h"

namespace {

using namespace EntityProp;

// The count comes from the distance between two property ids, so the totem properties must stay
// consecutive, with the minimum attack first and the mana level last.
constexpr int attributes = attr_totem_mp_level - attr_totem_atk_min_level + 1, helpText = 113;

// Attributes count from 1, so attribute 1 is attr_totem_atk_min_level itself.
int propertyOf(int attribute) { return attr_totem_atk_min_level + attribute - 1; }

// Looks up what an attribute gives at a level, in the row for the hero's job. Three of the
// properties take their number from the "max" column, the others from "data".
std::int64_t bonusOf(int attribute, std::int64_t level) {
    const int property = propertyOf(attribute);
    const bool readsMax = property == attr_totem_atk_min_level || property == attr_totem_phydef_min_level ||
                          property == attr_totem_phydef_max_level;
    const Value entry = findRow(gdTotem[attribute][level]["attr"], {{"job", HeroData::getJob()}}).row;
    return (readsMax ? entry["max"] : entry["data"]).num();
}

class GuildtutengPanel final : public Screen {
public:
    explicit GuildtutengPanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_57"), *this, helpText);
        for (int n = 1; n <= attributes; ++n)
            part<Button>("Button_upgrade", n).onTap([n] { sendOnce(FuncProp::totem_upgrade, n); });
        redraw();
        // Each row compares its cost with the player's contribution, so a change there redraws the
        // rows as well as the total.
        follow(*this, ownContribution, [this] { redraw(); });
    }

    void onAnswer(int function, int) override {
        // The second argument is ignored, so the rows are redrawn whatever it holds.
        if (function == FuncProp::totem_upgrade) redraw();
    }

private:
    template <class T = Label> T& part(const char* name, int n) { return find<T>(name + std::to_string(n)); }

    void redraw() {
        find<Label>("Label_69").setNumber(ownContribution());
        for (int n = 1; n <= attributes; ++n) show(n);
    }

    void show(int n) {
        const std::int64_t level = HeroData::getProp(propertyOf(n));
        const bool rises = level < gdTotem[n]["maxLevel"].num();
        // At the highest level, next stays at the current one, so no row beyond maxLevel is read.
        // With a maxLevel of 10, level 9 compares with 10, while level 10 compares with itself and
        // its button is disabled.
        const std::int64_t next = rises ? level + 1 : level;
        part("Label_attrdes", n).setNumber(bonusOf(n, level));
        part("Label_level", n).setNumber(level);
        part("Label_attribute", n).setNumber(bonusOf(n, next));
        showCost(part("Label_contribution", n), ownContribution(), gdTotem[n][next]["cost"].num());
        part<Widget>("Image_up", n).setVisible(rises);
        part("Label_max", n).setVisible(!rises);
        part<Button>("Button_upgrade", n).setEnabled(rises);
    }
};

const ScreenOf<GuildtutengPanel> registered{"GuildtutengPanel"};

} // namespace
