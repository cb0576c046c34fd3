// The treasure that grows with the achievement score.
#include "logic/notices/client_error.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "screens/honours/score_purchase.h"
#include "screens/parts/effect.h"
#include "screens/parts/numbered.h"
#include "screens/parts/usable.h"
#include "screens/treasures/treasure_page.h"

#include <algorithm>

namespace {

// Upper limit for browsing, also when the cape has reached it.
constexpr std::int64_t topRank = 10;

// TreasurePage receives this in the constructor and the registration below takes the screen name
// from it. The upgrade check is the same function that lights the cape's red point in the honour
// window.
const TreasureProfile cape{
    .screen = "CapePanel",
    .ending = "_0",
    .treasure = Treasures::cape,
    .canUpgrade = g_function_Cape_jihuo_shengji,
    .essence = "成就积分",
    .help = 140,
    .showLook =
        [](Widget& showcase, std::int64_t rank) {
            // Removes the effect of the rank shown before, so that two capes never overlap.
            showcase.removeChildren();
            // Rank 1 maps to firstCape and rank 3 to firstCape + 2, so the cape effects must be
            // numbered without gaps.
            addEffect(showcase, Effect::firstCape + static_cast<int>(rank) - 1);
        },
    .ways = [](Screen& page) -> std::vector<WayToGet> {
        return {{"成就任务", 50, goToNpc(meritNpc)}, {"快速购买", 0, openScorePurchase(page)}};
    },
    .starlessLevel = 100,
    .activatesHere = true,
    .listsRanks = false};

// The layout has fixed captions for the rows. A range fills two of them, its upper end first. A plain
// value fills none.
std::vector<std::string> valuesAt(std::int64_t level) {
    std::vector<std::string> values;
    for (const Value& entry : gdCapeAttr[level]["attrs"].list()) {
        // The table mixes lines for several jobs. Only those for the player's own job take up a
        // row.
        if (entry["job"] != HeroData::getJob()) continue;
        // An entry without data is a range and adds two values, max and then min. Any other entry
        // is kept only if its text ends in a percent sign.
        if (entry["data"].isNothing())
            values.insert(values.end(), {entry["max"].text(), entry["min"].text()});
        else if (const std::string value = attributeLine(entry).value; value.ends_with('%'))
            values.push_back(value);
    }
    return values;
}

class CapePanel final : public TreasurePage {
public:
    explicit CapePanel(const OpenArgs& open) : TreasurePage(open, cape) {
        back.onTap([this] { browse(browsed - 1); });
        forth.onTap([this] { browse(browsed + 1); });
    }

private:
    // The base draws first. Browsing then returns to the cape's own rank, so a redraw drops
    // whatever rank the player was looking at.
    void redraw() override {
        TreasurePage::redraw();
        browse(row()["rank"].num());
    }

    // The player can look at one rank beyond the cape's own.
    void browse(std::int64_t rank) {
        // A cape of rank 4 can be browsed up to 5. At rank 10 the limit stays 10.
        const std::int64_t last = std::min(row()["rank"].num() + 1, topRank);
        // The buttons pass browsed - 1 or + 1 unchecked, and the clamp catches both ends.
        browsed = std::clamp<std::int64_t>(rank, 1, last);
        setUsable(back, browsed > 1);
        setUsable(forth, browsed < last);
        showRank(browsed);
        find<Image>("Image_Name").setPicture(format("pifeng_name%d.png", browsed));
    }

    void showAttributeLines() override {
        const std::vector<std::string> now = valuesAt(level), next = valuesAt(level + 1);
        // The layout sets the number of rows: the loop ends at the first missing frame. Frames are
        // numbered from 1, the values from 0.
        for (std::size_t i = 0; Node* frame = numbered(layout(), "frame_attri_%d", static_cast<int>(i) + 1);
             ++i) {
            // Frames beyond the end of a list are blanked, so no text from an earlier level stays
            // behind. The arrow appears only where the next level has a value.
            find<Label>("base_attribute", frame).setText(i < now.size() ? now[i] : "");
            find<Label>("bonus_attribute", frame).setText(i < next.size() ? next[i] : "");
            find<Widget>("Image_arrow", frame).setVisible(i < next.size());
        }
    }

    void showShortage() override { g_client_errorcode_notify_with_str("成就积分不足！"); }

    Button &back = find<Button>("Button_83"), &forth = find<Button>("Button_84");
    std::int64_t browsed = 1;
};

const ScreenOf<CapePanel> registered{cape.screen};

} // namespace
