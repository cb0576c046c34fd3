/*
 * Shows one chart at a time, nine rows to a page, with a view of the chosen player beside it.
 * Opening a tab sends a request, and a later notice makes refreash() fill the rows from the stored
 * tables and choose the first one. Choosing asks for that player's data, and when it arrives,
 * showFetched() decides whether to build a new view. These steps are separated by answers from the
 * server, so `chart`, `page`, `chosen`, `viewed` and `showsWorn` carry the state between them.
 */
#include "core/common_func.h"
#include "core/game_data.h"
#include "core/other_players.h"
#include "core/seconds.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "screens/figures/paper_doll.h"
#include "screens/parts/look_fetcher.h"
#include "screens/parts/player_actions.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

// Twelve pages of nine rows reach row 108, which makes place 100 the first line of the last page.
// Rows after it are listed without a number.
constexpr int rowsOfPage = 9, lastPage = 12, lastPlace = 100, wingChart = 889;
constexpr std::int64_t legendsAfter = 6 * Seconds::day; // after the server's opening

struct Chart {
    int id;
    const char* word; // the widget on its tab, and its picture
};
// Tab 1 is the first entry. The id is sent in the request and also forms the name of the table
// that the rows are read from.
constexpr Chart charts[] = {{810, "word_dengji"}, {801, "word_zhanli1"}, {802, "word_zhanshen"},
                            {803, "word_fashen"}, {804, "word_daozhun"}, {wingChart, "word_guangyi"}};
constexpr int tabs = std::size(charts);

const char* titleOfJob(std::int64_t job) {
    return job == 1 ? "战神" : job == 2 ? "法神" : job == 3 ? "道尊" : "";
}

// The row is the place in the whole chart, counted from 1, so the three special colours appear on
// the first page alone.
Colour colourOfRow(int row) {
    constexpr Colour best[] = {{231, 211, 10}, {175, 64, 182}, {11, 199, 234}};
    return row <= 3 ? best[row - 1] : Colour{227, 202, 170};
}

// The world's rankings, with the player chosen there beside them.
class RankPanel final : public Screen {
public:
    explicit RankPanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_close");
        for (int tab = 1; tab <= tabs; ++tab)
            find<Button>(format("Button_left%d", tab)).onTap([this, tab] { openTab(tab); });
        find<Button>("Button_addleft").onTap([this] { turnBack(); });
        next.onTap([this] { turnOn(); });
        offerActions();
        // A missing or unknown tab opens the first one.
        const std::int64_t asked = open.eventValue(2).num();
        openTab(asked >= 1 && asked <= tabs ? static_cast<int>(asked) : 1);
    }

    void onEvent(const Event& event) override {
        // The button for the next page is enabled again here, since it may have been disabled at
        // the end of the chart shown before.
        if (event.is("ui_notify", "RankPanelleftlua"))
            after(0.2, [this] {
                refreash();
                allowNext(true);
            });
        if (event.is("ui_msg", "SyncOtherPlayer")) showFetched(event.value(1).num());
        if (event.is("ui_msg", "openrankshenzhuangpanel")) showView("GoldLeftEquipPanel");
        if (event.is("ui_msg", "openrankzhanzhuangpanel")) showCharacter();
        // The data is asked for again, and the answer comes back through "SyncOtherPlayer" like
        // that of a first choice.
        if (changesEquipment(event)) fetchChosen();
    }

private:
    struct Ranked {
        int row = 0;
        std::int64_t player = 0;
        std::string name;
    };

    void offerActions() {
        const auto button = [this](int tag) -> Button& {
            return find<Button>(format("Button_right%d", tag));
        };
        // The handlers read `chosen` when tapped, so they are set once and act on whoever is
        // selected then.
        for (int tag = 1; tag <= 5; ++tag)
            button(tag).onTap([this, tag] { actTowards(PlayerAction{tag}, chosen.player, chosen.name); });
        button(6).onTap([this] {
            if (chosen.player) addPopup(*this, "ShiErshengxiaoTipsPanel");
        });
        button(7).onTap([this] {
            if (!chosen.player) return;
            // The flag and the view must flip together: the message makes the view switch its
            // equipment, and the flag remembers which set it shows.
            showsWorn = !showsWorn;
            uiMessage("ShowPassingEquipMsg");
        });
        const std::int64_t opened = gdvorlen::get_data("activity", "world_begin_time").num();
        // Checked once, as the panel opens, so a panel left open past the sixth day keeps the
        // button disabled until it is opened again.
        button(7).setEnabled(CommonFunc::getWorldTime() >= opened + legendsAfter);
    }

    void openTab(int opened) {
        for (int tab = 1; tab <= tabs; ++tab) {
            const char* word = charts[tab - 1].word;
            find<Button>(format("Button_left%d", tab)).setFocused(tab == opened);
            find<Image>(word).setPicture(format(tab == opened ? "%s_sel.png" : "%s.png", word));
        }
        showsWorn = true;
        chart = charts[opened - 1].id;
        page = 1;
        // The rows are not cleared here, so the old chart stays visible until the notice for the
        // new one arrives.
        sendRequest(Message(Network::MsgGetWorldChartRequest).int16(chart).int32(0));
    }

    void turnOn() {
        showsWorn = true;
        // The end is noticed on the tap that would go past it. With 20 rows, page 2 covers 18 and
        // the next one opens, while page 3 covers 27, so a tap there just disables the button.
        if (page * rowsOfPage >= rowCount()) return allowNext(false);
        if (page == lastPage) return;
        ++page;
        refreash();
    }

    void turnBack() {
        showsWorn = true;
        if (page == 1) return;
        --page;
        refreash();
        // Having gone back, there is a page ahead again, so the button must work even if the end
        // was reached before.
        allowNext(true);
    }

    void allowNext(bool allowed) { setUsableWithPicture(next, allowed); }

    std::string table() const { return format("rankTableName_%d", chart); }
    int rowCount() const { return static_cast<int>(gdvorlen::get_sub_size("rank", table())); }
    Value field(int row, const char* key) const { return gdvorlen::get_sub_data("rank", table(), row, key); }
    int rowAt(int line) const { return (page - 1) * rowsOfPage + line; }
    Label& cell(const char* column, int line) { return find<Label>(format("Label_%s%d", column, line)); }

    void refreash() {
        selection.clear();
        board.removeChildren();
        // With no viewed player, the next answer counts as another player and builds a view, even
        // if it is the same player as before.
        viewed = 0;
        // On an empty chart this stays blank, so no data is requested and buttons 6 and 7 do
        // nothing.
        chosen = {};
        // The page counts as filled when its first row has a player. This one test covers all nine
        // lines, and later ones may still be empty.
        const bool filled = bool(field(rowAt(1), "int_100"));
        for (int line = 1; line <= rowsOfPage; ++line) {
            if (filled)
                showRow(line);
            else
                clearRow(line);
        }
        const int own = filled ? CommonFunc::getSelfRank(chart) : 0;
        find<Label>("Label_myRank").setText(own > 0 && own <= lastPlace ? std::to_string(own) : "未上榜");
        if (!filled) return;
        // The number of pages is rounded up: 20 rows give (20 + 8) / 9 = 3.
        find<Label>("Label_page").setText(format("%d/%d", page, (rowCount() + rowsOfPage - 1) / rowsOfPage));
        find<Label>("Label_topname").setText(chart == wingChart ? "阶数" : "等级");
        // The first row of the page is chosen each time, which also requests that player's data.
        choose(1, rankedAt(rowAt(1)));
    }

    Ranked rankedAt(int row) const { return {row, field(row, "int_100").num(), field(row, "str_1").text()}; }

    void clearRow(int line) {
        for (const char* column : {"rank", "name", "level", "job", "guild"}) cell(column, line).setText("");
        // Removing the handler keeps an emptied line from selecting the player it showed before.
        find<Widget>(format("Image_leftboard%d", line)).onTap({});
    }

    void showRow(int line) {
        const int row = rowAt(line);
        const Value name = field(row, "str_1"), guild = field(row, "str_3");
        // The wing chart ranks by another column, and its values get the unit "阶" unless they are
        // missing.
        const Value level = field(row, chart == wingChart ? "int_20" : "int_6");
        cell("rank", line).setText(row <= lastPlace ? std::to_string(row) : "");
        cell("name", line).setText(name.text());
        cell("level", line).setText(level.text() + (level && chart == wingChart ? "阶" : ""));
        cell("job", line).setText(titleOfJob(field(row, "int_2").num()));
        // Both "0" and a missing name within the first hundred places mean no guild. Past that, a
        // missing name leaves the cell blank.
        cell("guild", line)
            .setText(guild.text() == "0" || (!guild && row <= lastPlace) ? "无" : guild.text());
        for (const char* column : {"name", "level", "job", "guild"})
            cell(column, line).setColour(colourOfRow(row));
        // On a page that is partly filled, lines past the end would still show a number and "无",
        // so these two cells are hidden when there is no name.
        for (const char* column : {"rank", "guild"}) cell(column, line).setVisible(bool(name));
        // The old rows stay while another chart is on its way, so a tap selects the player
        // that its row shows.
        find<Widget>(format("Image_leftboard%d", line)).onTap([this, line, ranked = rankedAt(row)] {
            showsWorn = true;
            choose(line, ranked);
        });
    }

    // The selection changes at once, while the view beside it waits for the answer to the request.
    void choose(int line, Ranked ranked) {
        selection.showFrame(find<Widget>(format("Image_kuang%d", line)));
        chosen = std::move(ranked);
        fetchChosen();
    }

    void fetchChosen() const {
        if (chosen.player) requestPlayerData(chosen.player, EntityProp::GetPlayerDataReason_Rank);
    }

    void showFetched(std::int64_t reason) {
        // An answer about the player already in view comes from a repeated request. While the
        // legend equipment is shown, the view is then left alone, so it does not jump back or
        // flicker.
        const bool isAnother = GameData::getRoleId(false) != viewed;
        if (reason == EntityProp::GetPlayerDataReason_Rank && (showsWorn || isAnother)) showCharacter();
        // The view of the hero reads these as its values 1 and 2, the player and the row, so their
        // order matters.
        if (reason == EntityProp::GetHeroDataReason_Rank && chosen.player)
            showView("OtherHeroPanel", {chosen.player, chosen.row});
    }

    void showCharacter() {
        // Must be set whenever this view is built, because showFetched() compares the next answer
        // with it.
        viewed = GameData::getRoleId(false);
        showView("rankcharacterpanel");
        if (!showsWorn) uiMessage("ShowPassingEquipMsg"); // a new view starts with the worn equipment
    }

    void showView(const char* screen, std::vector<Value> values = {}) {
        // The board holds one view at a time, so the old one goes before the new one is added.
        board.removeChildren();
        addScene(board, screen, std::move(values));
    }

    Widget& board = find<Widget>("Panel_View");
    Button& next = find<Button>("Button_addright");
    RowSelection selection;
    int chart = 0, page = 1;
    Ranked chosen;
    std::int64_t viewed = 0; // the player whose figure is shown
    bool showsWorn = true;   // otherwise the legend equipment
};

const ScreenOf<RankPanel> registered{"RankPanel"};

} // namespace
