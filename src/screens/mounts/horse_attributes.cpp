// Shows the attributes that mount looks grant: a page for all owned looks, and a tip for a single one.
#include "logic/companions/mount.h"
#include "screens/parts/follow.h"
#include "screens/parts/numbered.h"
#include "screens/parts/tip.h"

namespace {

// Adds up the bonus of the given looks once, then writes one attribute type per label, so type 6
// goes to Label_CurrentValue1 and type 29 to Label_CurrentValue4. The row number rises even when a
// label is absent, which keeps the later types on their own labels.
void showBonus(const Node& root, const std::vector<int>& looks) {
    auto bonus = mountBonus(looks);
    int row = 0;
    for (const int type : {6, 12, 73, 29})
        if (auto* label = numbered<Label>(root, "Label_CurrentValue%d", ++row)) label->setNumber(bonus[type]);
}

class HorseAttributePanel final : public Screen {
public:
    explicit HorseAttributePanel(const OpenArgs& open) : Screen(open) {
        showBonus(layout(), ownedMountLooks());
        // Redraws when the owned looks change while the page is open.
        follow(*this, ownedMountLooks, [this] { showBonus(layout(), ownedMountLooks()); });
    }
};

class HorseShowAttributePanel final : public Tip {
public:
    explicit HorseShowAttributePanel(const OpenArgs& open) : Tip(open) {
        setLevel(static_cast<int>(open.value(1).num()));
    }

    // A list of one look gives that look's own bonus, whether or not the player owns it.
    void setLevel(int look) { showBonus(layout(), {look}); }
};

const ScreenOf<HorseAttributePanel> page{"HorseAttributePanel"};
const ScreenOf<HorseShowAttributePanel> tip{{"HorseShowAttributePanel", "TipsPanel"}};

} // namespace
