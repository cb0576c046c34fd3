/*
 * Fills a boss window from the tables and the pass state of the current map. Opening it and later
 * redraws go through the same redraw(), which looks up the map's first monster, writes its name
 * and a count of 0 or 1, and decorates the leave button once the boss is dead.
 */
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/world/scene_props.h"
#include "screens/activity/in_map_display.h"
#include "screens/parts/effect.h"
#include "screens/parts/needs.h"
#include "value/text.h"

namespace {

// The layout has room for a name of this many bytes. The count moves right for a longer one.
constexpr std::size_t shortName = 8;
constexpr float countX = 122, byteSpace = 8;

class PersonBossPanel final : public InMapDisplay {
public:
    explicit PersonBossPanel(const OpenArgs& open) : InMapDisplay(open) {
        leaveAfterQuestion(back);
        redraw();
    }

private:
    void redraw() override {
        const std::int64_t boss = gdMaps[SceneFunc::getCurrentMapID()]["monsters"][1]["id"].num();
        const std::string name = gdMonsters[boss]["name"].text();
        const bool killed = cb_get_scene_prop(SceneProp::is_pass) != 0;
        find<Label>("Label_boss").setText("击杀" + name);
        Label& count = find<Label>("Label_count");
        count.setText(killed ? "（1/1）" : "（0/1）");
        count.setColour(metColour(killed));
        // Eight units for each byte beyond eight: a width of 12 puts the count at 122 + 8 * 4 =
        // 154.
        if (byteWidth(name) > shortName) count.setX(countX + byteSpace * (byteWidth(name) - shortName));
        find<Image>("Image_9").setVisible(killed);
        runClock(find<Label>("bz_time"));
        // Clears the glow of an earlier redraw, so that glows don't pile up on the button.
        back.removeChildren();
        if (killed) addButtonGlow(back);
    }

    Button& back = find<Button>("Button_back");
};

const ScreenOf<PersonBossPanel> registered{{"PersonBossPanel", nullptr, "PersonBoss"}};

} // namespace
