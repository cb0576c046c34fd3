/*
 * Draws the viewed player's figure, name and treasures, and disables the buttons that make sense
 * only for one's own role. It can also add the honour page, depending on the event that opened it.
 */
#include "core/game_data.h"
#include "logic/runtime/screen.h"
#include "screens/figures/paper_doll.h"
#include "screens/figures/treasure_slots.h"
#include "screens/parts/effect.h"

namespace {

// The viewed player with their worn equipment, which can only be looked at.
class CharacterRightPanel final : public Screen {
public:
    explicit CharacterRightPanel(const OpenArgs& open) : Screen(open) {
        showTreasures(layout(), false);
        find<Label>("Label_Name").setText(GameData::getRoleName(false));
        find<Button>("Button_shen").onTap([] { uiMessage("openrankshenzhuangpanel"); });
        for (const char* own : {"Button_designation", "Button_Honor", "Button_Hide"})
            find<Button>(own).setEnabled(false);
        // The doll is a member and therefore already on the stand, so this effect is added after
        // it.
        addEffect(stand, Effect::figureFront);
        if (open.eventValue(1).isText("MainPanel") && open.eventValue(4).num() == 2)
            addScene(*this, "HonorPanel");
    }

private:
    // Must stay declared before the doll, which is built from it; members are initialised in order
    // of declaration.
    Widget& stand = find<Widget>("Panel_Figure");
    PaperDoll doll{layout(), stand, {.items = gdOtherUserItem, .model = modelOfViewed}};
};

const ScreenOf<CharacterRightPanel> registered{"CharacterRightPanel"};

} // namespace
