// The top ten of an activity, over its map. The server keeps them in the scene's properties.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "logic/role/hero_data.h"
#include "logic/world/scene_props.h"
#include "screens/activity/in_map_display.h"
#include "screens/parts/news.h"
#include "value/text.h"

namespace {

using namespace SceneProp;

constexpr int ranks = 10, podium = 3;

// The properties of rank 1. Those of the other ranks follow in order.
struct Ranking {
    // Property numbers, not the names and values themselves.
    int names, values;
    const char* emptyMark = "";

    std::optional<std::string> name(int rank) const {
        const Value name = cb_get_scene_prop(names + rank - 1);
        // A rank is vacant if its property is 0 or its text equals `emptyMark`. Some rankings mark
        // vacancy with the text "0", which would otherwise appear as a player's name.
        if (name == 0 || name.isText(emptyMark)) return {};
        return name.text();
    }
    std::int64_t value(int rank) const { return cb_get_scene_prop(values + rank - 1).num(); }
};

struct BoardLook {
    std::array<const char*, 3> labels;      // of a row: rank, name, value
    std::array<Colour, podium + 1> colours; // the last one for all other ranks
};

// Gives the boards their exit button and a common way to fill a row. A board keeps a reference to
// its look, so the look must be a constant that outlives it.
class RankingBoard : public InMapDisplay {
protected:
    using Texts = std::array<std::string, 3>;

    RankingBoard(const OpenArgs& open, const BoardLook& is, const char* exit) : InMapDisplay(open), look(is) {
        leaveAfterQuestion(find<Button>(exit));
    }

    void showRow(const Node& row, int rank, const Texts& texts) {
        for (std::size_t k = 0; k < texts.size(); ++k) {
            // The search is limited to `row`, because all rows are copies of one model and share
            // their label names.
            Label& label = find<Label>(look.labels[k], &row);
            label.setText(texts[k]);
            // Ranks below the podium share the last colour: rank 2 takes index 1, while ranks 4
            // and 10 both take index 3.
            label.setColour(look.colours[std::min(rank, podium + 1) - 1]);
        }
    }

private:
    const BoardLook& look;
};

constexpr BoardLook sceneLook{{"Label_rank", "Label_player", "Label_score"},
                              {{{144, 59, 153}, {31, 187, 255}, {98, 162, 66}, {185, 170, 149}}}};

class LeaderBoardPanel final : public RankingBoard {
public:
    explicit LeaderBoardPanel(const OpenArgs& open) : RankingBoard(open, sceneLook, "Button_se") {
        list.setModel(loadWidget("LeaderBoardItem"));
        for (int rank = 1; rank <= ranks; ++rank) list.addItem();
        // Drawn here and not in a base constructor, where `list` wouldn't exist yet and the call
        // wouldn't reach this override.
        redraw();
    }

private:
    void redraw() override {
        constexpr int lordSlaying = 112;
        static const std::map<std::int64_t, Ranking> byEvent = {
            {lordSlaying, {word_boss_rank_name_begin, word_boss_rank_score_begin, "0"}},
            {EID::jqld, {yzhc_rank_name_begin, yzhc_rank_score_begin}},
            {EID::bhsh, {bhsh_rank1_name, bhsh_rank1_score, "0"}}};
        // The event that the role takes part in selects the properties. For an event that isn't in
        // the map, the rows stay untouched.
        const auto found = byEvent.find(HeroData::getProp(EntityProp::attr_event_in));
        if (found == byEvent.end()) return;
        for (int rank = 1; rank <= ranks; ++rank) {
            const auto name = found->second.name(rank);
            // A vacant rank keeps its row and number but gets blank texts, which also wipes a
            // player who was there before.
            const std::string score = name ? std::to_string(found->second.value(rank)) : "";
            showRow(*list.items()[rank - 1], rank, {std::to_string(rank), name.value_or(""), score});
        }
    }

    ListView& list = find<ListView>("ListView");
};

constexpr std::array<Colour, podium + 1> medals{
    {{246, 212, 0}, {211, 85, 210}, {23, 161, 208}, {255, 255, 255}}};
constexpr BoardLook bossLook{{"Label_rank_1", "Label_name_1", "Label_harm_1"}, medals};
constexpr BoardLook battleLook{{"Label_rank", "Label_name", "Label_harm"}, medals};

std::string rankText(std::int64_t rank) { return format("%d.", rank); }
// 万 is ten thousand, so a damage of 123456 reads 12.3万.
std::string damageText(std::int64_t damage) { return format("%.1f万", damage / 10000.0); }

// A board with a row for the player, which is part of one of the board's views.
class TimedBoard : public RankingBoard {
protected:
    TimedBoard(const OpenArgs& open, const BoardLook& is, const char* view)
        : RankingBoard(open, is, "Button_exit"), ownRank(find<Label>("Label_rank", seek(view))),
          ownName(find<Label>("Label_name", seek(view))), ownValue(find<Label>("Label_harm", seek(view))) {
        ownName.setText(GameData::getRoleName());
    }

    // Rank 0 means that the role has no place in the ranking and reads "10＋.". The lower bound in
    // the colour test matters for it: without that, rank 0 would read before the start of
    // `medals`.
    void showOwnRow(int rankProperty, std::string value) {
        const std::int64_t rank = HeroData::getProp(rankProperty);
        ownRank.setText(rank ? rankText(rank) : "10＋.");
        ownName.setText(GameData::getRoleName());
        ownValue.setText(std::move(value));
        for (Label* label : {&ownRank, &ownName, &ownValue})
            label->setColour(rank >= 1 && rank <= podium ? medals[rank - 1] : plain);
    }

    // Makes a row model from a widget of the layout. The copy is made visible whatever the state
    // of its source, and a clock inside it is hidden, since it would otherwise turn up in every
    // row.
    ListView& listIn(const char* view, const char* model) {
        NodePtr row = find<Widget>(model).clone();
        row->setVisible(true);
        if (Node* clock = row->seek("bz_time")) clock->setVisible(false);
        ListView& list = find<ListView>("ListView_77", seek(view));
        list.setModel(std::move(row));
        return list;
    }

    Label &ownRank, &ownName, &ownValue;

private:
    // Must be declared after `ownRank`, since members are initialised in that order and this reads
    // its colour. It is kept so that the row can return to it when the player drops off the
    // podium.
    const Colour plain = ownRank.colour();
};

// Ranks by damage. Shows either the top three with the player's own row, or the top ten.
class WorldBossBoard final : public TimedBoard {
public:
    explicit WorldBossBoard(const OpenArgs& open) : TimedBoard(open, bossLook, "Panel_2") {
        runClock(find<Label>("bz_time"));
        // All rows must exist before showDetail() below, because its redraw() reaches them by
        // index.
        for (int rank = 1; rank <= ranks; ++rank) topTen.addItem();
        for (int rank = 1; rank <= podium; ++rank) topThree.addItem();
        ownRank.setText("--");
        ownValue.setText("--");
        // The player's own figures are polled each second, apart from redraw(), which handles only
        // the lists. Until the first tick the row shows "--".
        every(1, [this] {
            const std::int64_t damage = HeroData::getProp(EntityProp::sjbs_my_dmg);
            showOwnRow(EntityProp::sjbs_my_rank, damage ? damageText(damage) : "0");
        });
        find<Button>("Button_detail").onTap([this] { showDetail(true); });
        find<Button>("Button_back").onTap([this] { showDetail(false); });
        showDetail(false);
    }

private:
    void showDetail(bool on) {
        find<Panel>("Panel_1").setEnabled(on);
        find<Panel>("Panel_2").setEnabled(!on);
        redraw();
    }

    // Fills both lists, whichever view is on, so they never differ in their top three ranks.
    void redraw() override {
        constexpr Ranking ranking{sjbs_rank_name_start, sjbs_rank_dmg_start};
        constexpr int rowsInSight = 6;
        int filled = 0;
        for (int rank = 1; rank <= ranks; ++rank) {
            const auto name = ranking.name(rank);
            const Texts texts =
                name ? Texts{rankText(rank), *name, damageText(ranking.value(rank))} : Texts{};
            filled += name.has_value();
            if (texts == shown[rank - 1]) continue; // the server sends an update with every hit
            // Remembers what the row now shows. Rows whose texts are the same next time are
            // skipped, which spares their labels the work.
            shown[rank - 1] = texts;
            showRow(*topTen.items()[rank - 1], rank, texts);
            if (rank <= podium) showRow(*topThree.items()[rank - 1], rank, texts);
        }
        // The list can be dragged only if there is something out of sight: with six names it stays
        // fixed, with seven it scrolls.
        topTen.setTouchable(filled > rowsInSight);
    }

    ListView &topTen = listIn("Panel_1", "Image_20"), &topThree = listIn("Panel_2", "Image_20");
    std::array<Texts, ranks> shown;
};

// Ranks by score. Players without one aren't listed.
class FieldBattleBoard final : public TimedBoard {
public:
    explicit FieldBattleBoard(const OpenArgs& open) : TimedBoard(open, battleLook, "Panel_1") {
        redraw();
        every(1, [this] {
            showOwnRow(EntityProp::yzlxc_my_rank,
                       std::to_string(HeroData::getProp(EntityProp::yzlxc_my_score)));
        });
    }

    // Two sources lead to a redraw: the scene's properties through the base class, and a sync of
    // the battle's counter here.
    void onEvent(const Event& event) override {
        constexpr int battleCounter = 10008;
        InMapDisplay::onEvent(event);
        if (isSyncOf(event, battleCounter)) redraw();
    }

private:
    void redraw() override {
        constexpr int asNumber = 1, asText = 2;
        // The rows are built anew each time, as their number varies. Without the clearing, each
        // update would append the ranking once more.
        list.clear();
        for (int rank = 1; rank <= ranks; ++rank) {
            const Value score = CommonFunc::getDataFuncId(asNumber, yzlxc_rank_score_start + rank - 1);
            const Value name = CommonFunc::getDataFuncId(asText, yzlxc_rank_name_start + rank - 1);
            // The row gets its rank from the loop and not from its place in the list, so number
            // and colour stay right even if an earlier rank is left out.
            if (score.num() > 0) showRow(list.addItem(), rank, {rankText(rank), name.text(), score.text()});
        }
        // Each redraw also takes the remaining time anew from the core, which corrects the clock
        // if the end has moved.
        runClock(find<Label>("bz_time"));
    }

    ListView& list = listIn("Panel_1", "Ig_model");
};

const ScreenOf<LeaderBoardPanel> scenes{"LeaderBoardPanel"};
const ScreenOf<WorldBossBoard> worldBoss{{"WordBossPanel", nullptr, "WordBoss"}};
const ScreenOf<FieldBattleBoard> fieldBattle{{"yzlxTipsPanel", nullptr, "yzlxTips"}};

} // namespace
