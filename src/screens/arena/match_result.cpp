/*
 * Reads the result of a match from scene properties, turns each occupied slot into a line of texts
 * keyed by label name, and puts the winning camp on top. The panel takes these lines once, in its
 * constructor, and leaves the arena map when it closes.
 */
#include "core/enums.h"
#include "core/scene_func.h"
#include "logic/tables/static_data.h"
#include "logic/world/scene_props.h"
#include "screens/arena/arena_parts.h"
#include "screens/parts/fill_list.h"

#include <algorithm>

namespace {

using namespace SceneProp;

constexpr int slots = 6;

struct Line {
    std::int64_t camp;
    std::vector<std::pair<const char*, std::string>> texts; // by label
};

std::vector<Line> resultLines() {
    std::vector<Line> lines;
    for (int slot = 0; slot < slots; ++slot) {
        // The properties of one kind have consecutive ids, so slot 2 reads first + 2.
        const auto read = [slot](int first) { return cb_get_scene_prop(first + slot); };
        if (const std::int64_t camp = read(jjc3v3_list_faction_1).num(); camp > 0)
            lines.push_back({camp,
                             {{"Label_Name", read(jjc3v3_list_name_1).text()},
                              {"Label_Job", jobName(static_cast<int>(read(jjc3v3_list_job_1).num()))},
                              {"Label_CombatNum", read(jjc3v3_list_combat_1).text()},
                              {"Label_Kills", read(jjc3v3_list_killnum_1).text()},
                              {"Label_CurrentIntegration", read(jjc3v3_list_score_1).text()},
                              {"Label_TheIntegral", read(jjc3v3_list_addscore_1).text()}}});
    }
    const int order = cb_get_scene_prop(jjc3v3_win_faction).num() == 1 ? 1 : -1;
    // With camps 1 and 2, a win of camp 1 gives the keys 1 and 2, so camp 1 leads; otherwise they
    // are -1 and -2 and camp 2 leads. Being stable, the sort keeps the slot order within a camp.
    std::ranges::stable_sort(lines, {}, [order](const Line& line) { return order * line.camp; });
    return lines;
}

// Lists the fighters of a finished match, winners first. Closing it takes the player out of the arena.
class PvpScorePanel final : public ArenaWindow {
public:
    explicit PvpScorePanel(const OpenArgs& open) : ArenaWindow(open) {
        closeOnTap("Button_Quit");
        const std::vector<Line> lines = resultLines();
        // Rows are numbered from 1, the lines from 0.
        fillList(find<ListView>("ListView_Name"), lines.size(), [this, lines](Widget& row, int number) {
            for (const auto& [label, text] : lines[number - 1].texts) find<Label>(label, &row).setText(text);
        });
    }

private:
    void onClosed() override { SceneFunc::backToNormalMap(); }
};

const ScreenOf<PvpScorePanel> registered{"PvpScorePanel"};

} // namespace
