/*
 * Builds a tip with two columns of text, the reached layer of a bonus on the left and the
 * following one on the right. The kind selects a table and a function that tells the reached
 * layer. The columns are made first, because the longer one decides the height of the scroll area,
 * and show then places its labels down from that height.
 */
#include "core/enums.h"
#include "core/game_data.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/items/enhance_set.h"
#include "logic/items/stone_set.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/parts/tip.h"
#include "value/text.h"

#include <algorithm>

namespace {

enum Kind { Strength = 1, Stones, Rebirth };

// Has the signature that Bonus::reached needs, so rebirths can be treated like the other two
// kinds.
int rebirthsOf(bool isSelf) { return isSelf ? roleRebirths() : GameData::getOtherRoleReborn(); }

struct Bonus {
    const GameTable& layers;
    int (*reached)(bool isSelf);
    const char* nothing; // keys of the texts that replace the entries if there is no layer
};
const std::map<std::int64_t, Bonus> bonuses = {
    {Strength, {gdEnhanceAttribute, enhanceLayersReached, "Add_addition_%d"}},
    {Stones, {gdStoneAttribute, stoneLayersReached, "Add_addition_stone_%d"}},
    {Rebirth, {gdEvolutionAttribute, rebirthsOf, "Add_addition_reborn_%d"}}};

// Shows the layer of a bonus that the player has reached beside the next one. Opened with the kind, and with
// false for the viewed player.
class ForgingAdditionTip final : public Tip {
public:
    explicit ForgingAdditionTip(const OpenArgs& open)
        : Tip(open), kind(open.value(1).num()), isSelf(open.value(2) != Value(false)) {
        // column uses bonuses.at, which throws for an unknown kind, so such a tip stays empty
        // instead.
        if (!bonuses.contains(kind)) return;
        const int reached = bonuses.at(kind).reached(isSelf);
        const TextRuns left = column("Add_1_dangqianxiaoguo_2", "g", reached),
                       right = column("Add_1_xiajixiaoguo_2", "r", reached + 1);
        // Must come before show, which reads this height. Columns of 4 and 6 lines give 15 + 35 *
        // 6 = 225.
        view.setInnerSize(
            {view.size().w, margin + pitch * static_cast<float>(std::max(left.size(), right.size()))});
        show(left, 97);
        show(right, 332);
    }

private:
    static constexpr float margin = 15, pitch = 35;

    // Returns one run for each line.
    TextRuns column(const char* title, const char* colourKey, int number) const {
        const Bonus& bonus = bonuses.at(kind);
        const Value layer = bonus.layers[number];
        const auto colour = g_get_color(colourKey), white = g_get_color("w");
        TextRuns lines{{SystemFunc::getString(title), colour}};
        // Layer 0 and a layer without a name, such as one past the end of the table, get the
        // substitute texts further down.
        if (number > 0 && layer["name"]) {
            lines.push_back(
                {layer["name"].text() + (kind == Strength ? format("+%d", layer["reqlvl"]) : ""), colour});
            // The entries for everyone come first, then those for the job. For kinds other than
            // Rebirth the second list is empty.
            for (const Value& entries : {layer["attr"], jobEntries(layer)})
                for (const Value& entry : entries.list()) lines.push_back({entry["name"].text(), white});
            return lines;
        }
        lines.push_back({kind == Strength ? "无" : getLayoutString("common", "no"), white});
        // Adds one text for each entry and numbers the keys from 1. Since the entries are those of
        // layer 1, a column without a layer lists as many lines as the first layer would.
        const auto addBlanks = [&](const char* key, const Value& entries) {
            for (std::size_t i = 1; i <= entries.length(); ++i)
                lines.push_back({SystemFunc::getString(format(key, i)), white});
        };
        addBlanks(bonus.nothing, bonus.layers[1]["attr"]);
        addBlanks("Add_addition_reborn_job_%d", jobEntries(bonus.layers[1]));
        return lines;
    }

    // Job 1 reads zsattr and job 3 dsattr. Another job, or a kind other than Rebirth, gives an
    // empty value without entries.
    Value jobEntries(const Value& layer) const {
        constexpr const char* byJob[] = {"zsattr", "fsattr", "dsattr"};
        const int job = isSelf ? HeroData::getJob() : GameData::getOtherRoleJob();
        return kind == Rebirth && job >= 1 && job <= std::ssize(byJob) ? layer[byJob[job - 1]] : Value();
    }

    void show(const TextRuns& lines, float x) {
        float y = view.inner().size().h - margin;
        for (const TextRun& line : lines) {
            auto& label = view.add<Label>(line.text, 20);
            label.setColour(line.colour.value_or(Colour{}));
            label.setAnchor({0.5f, 1});
            // The exchange hands over the current height and lowers it for the next line: from 225
            // the labels hang at 210, 175, 140 and so on.
            label.setPosition({x, std::exchange(y, y - pitch)});
        }
    }

    const std::int64_t kind;
    const bool isSelf;
    ScrollView& view = find<ScrollView>("ScrollView_Layers");
};

const ScreenOf<ForgingAdditionTip> registered{"ForgingAdditionTip"};

} // namespace
