/*
 * Shows two ranking lists page by page and a tip with the reward of a rank. openTab loads the
 * layout of a list and requests its rows; the answer arrives as an event, which saves the list's
 * version and the player's place and then draws the page. Paging works on the rows the client
 * already holds, without a request. One method fills both the player's own row and the listed
 * rows, and its reward cell opens the tip with the tab, the row's position and the rank.
 */
#include "core/enums.h"
#include "core/game_data.h"
#include "core/other_players.h"
#include "core/tables.h"
#include "engine/palette.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/tables/static_data.h"
#include "screens/arena/arena_parts.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/tip.h"
#include "value/text.h"

namespace {

// The player's own row counts as the eighth, one below the seven of a page; the tip is placed by
// this number.
constexpr int rowsOfPage = 7, ownRowPlace = 8, medals = 3;
constexpr float rowHeight = 52;

struct List {
    int tab, type;
    const char *body, *version, *place; // its layout, and its keys in the saved settings
};
constexpr List lists[] = {
    {1, arenaListOfAll, "PvpInterServiceRank", "blob_cross_arena_all", "blob_cross_arena_all_selfRank"},
    {2, arenaListOfServer, "PvpThisServiceRank", "blob_cross_arena_server",
     "blob_cross_arena_server_selfRank"}};

struct Fighter {
    std::int64_t place;
    std::string name, server;
    std::int64_t job;
    Value score;
};

// Ranks the best arena fighters, of all servers or of the player's own.
class PvpRankPanel final : public ArenaWindow {
public:
    explicit PvpRankPanel(const OpenArgs& open) : ArenaWindow(open) {
        for (const List& each : lists) tabOf(each).onTap([this, &each] { openTab(each); });
        find<Button>("Button_First").onTap([this] { showPage(1); });
        find<Button>("Button_UpPage").onTap([this] { showPage(std::max(page - 1, 1)); });
        find<Button>("Button_DownPage").onTap([this] { showPage(std::min(page + 1, pageCount())); });
        find<Button>("Button_End").onTap([this] { showPage(pageCount()); });
        openTab(lists[0]);
    }

    void onEvent(const Event& event) override {
        // An answer for the list that isn't open is ignored here, version and place included.
        if (!event.is("msg_finish", "HandleMessageGetWorldChartPvpRankNotify") ||
            event.value(2).num() != list->type)
            return;
        UserData::setData(list->version, event.value(3).num());
        UserData::setData(list->place, event.value(4).num());
        showPage(page);
    }

private:
    Button& tabOf(const List& which) { return find<Button>(format("Button_Top%d", which.tab)); }
    // Rounds up: 14 rows make 2 pages, 15 make 3, and an empty list has none.
    int pageCount() const { return (g_pvp_rank_data_Size(list->type) + rowsOfPage - 1) / rowsOfPage; }

    void openTab(const List& chosen) {
        // list is null before the first call, so the constructor's call gets past this test.
        if (list == &chosen) return;
        list = &chosen;
        page = 1;
        for (const List& each : lists) tabOf(each).setFocused(&each == list);
        auto& holder = find<Widget>("Panel_Body");
        holder.removeChildren();
        if (auto body = loadWidget(list->body)) holder.addChild(std::move(body));
        // The saved version survives a restart of the client, but the rows don't. Without rows,
        // ask from version 0.
        const bool hasRows = g_pvp_rank_data_Size(list->type) > 0;
        sendRequest(Message(Network::MsgGetWorldCrossArenaChartRequest)
                        .int16(list->type)
                        .int32(hasRows ? UserData::getData(list->version).num() : 0));
    }

    void showPage(int number) {
        // An empty list has 0 pages, so the buttons for the next and the last page ask for page 0.
        // It is kept as page 1, and the label shows 0/0.
        page = std::max(number, 1);
        find<Label>("Label_24").setText(format("%d/%d", pageCount() ? page : 0, pageCount()));
        auto& view = find<PageView>("PageView_Name");
        view.removeChildren();
        // The own row is also the model from which the listed rows are cloned.
        auto& own = find<Widget>("Image_Model");
        const std::int64_t place = UserData::getData(list->place).num();
        fill(own, {place, GameData::getRoleName(), CommonFunc::getServerName(), HeroData::getJob(), ownScore},
             place, ownRowPlace);
        // Has to follow fill, which writes the place as a number.
        if (place <= 0) find<Label>("Label_Rank", &own).setText(::layout["pvp_rank_weishangbang"].text());

        Node& sheet = view.addPage(std::make_unique<Panel>(view.size()));
        // With 16 rows, page 3 gets 16 - 14 = 2; a page past the end gets 0 instead of a negative
        // count.
        const int rows =
            std::clamp(g_pvp_rank_data_Size(list->type) - (page - 1) * rowsOfPage, 0, rowsOfPage);
        rowByRow(sheet, rows, [this, &sheet, &own](int k) { addRow(sheet, own, k); });
    }

    void addRow(Node& sheet, const Widget& model, int k) {
        using namespace ArenaField;
        Node& row = sheet.addChild(model.clone());
        row.setName(format("Row%d", k));
        // k counts from 1, so with a row height of 52 the rows stand 26, 78 and so on below the
        // top.
        row.setPosition({sheet.size().w / 2, sheet.size().h - rowHeight * (k - 0.5f)});
        if (k % 2) row.setOwnOpacity(0);
        // Row 3 of page 2 is entry 7 + 3 = 10.
        const Value listed = g_pvp_rank_data_getItem(list->type, (page - 1) * rowsOfPage + k);
        const std::int64_t place = listed[Place].num();
        // Medals go by position, so only to rows of the first page. The last argument turns a
        // place into a row of its page: place 10 gives 9 % 7 + 1 = 3.
        fill(row, {place, listed[Name].text(), listed[Server].text(), listed[Job].num(), listed[Score]},
             page == 1 ? k : 0, (place - 1) % rowsOfPage + 1);
    }

    void fill(const Node& row, const Fighter& fighter, std::int64_t medal, std::int64_t rowPlace) {
        constexpr const char* pictures[] = {"label_rank_first.png", "label_rank_second.png",
                                            "label_rank_third.png"};
        const auto label = [&](const char* name) -> Label& { return find<Label>(name, &row); };
        const bool hasMedal = medal >= 1 && medal <= medals;
        auto& picture = find<Image>("Image_Rank", &row);
        picture.setVisible(hasMedal);
        if (hasMedal) picture.setPicture(pictures[medal - 1]);
        label("Label_Rank").setVisible(!hasMedal);
        label("Label_Rank").setNumber(fighter.place);
        label("Label_Name").setText(fighter.name);
        if (list->type == arenaListOfAll) label("Label_Service").setText(fighter.server);
        label("Label_Job").setText(jobName(static_cast<int>(fighter.job)));
        label("Label_Integration").setText(fighter.score.text());
        label("Label_Dan").setText(fighter.score ? g_dan_name_by_danIntegration(fighter.score.num()) : "");
        offerReward(label("Label_Reward"), fighter.place, rowPlace);
    }

    void offerReward(Label& cell, std::int64_t place, std::int64_t rowPlace) {
        const bool rewarded = place > 0 && std::cmp_less_equal(place, arenaRankRewards(list->type).length());
        cell.setText(rewarded ? ::layout["pvp_rank_reward_check"].text() : "---");
        cell.setColour(rewarded ? palette::Green : palette::White);
        cell.setTouchable(rewarded);
        // place and rowPlace are copied into the handler, but list->tab is read at the tap.
        cell.onTap([=, this] { addPopup(*this, "PvpRewardShowPanel", {list->tab, rowPlace, place}); });
    }

    // Read once, so the own row keeps the score from when the window was opened.
    const std::int64_t ownScore = arenaScore();
    const List* list = nullptr;
    int page = 1;
};

// Shows a rank's reward beside its row. Opened with the tab, the row's position on the page and the rank.
class PvpRewardShowPanel final : public Tip {
public:
    explicit PvpRewardShowPanel(const OpenArgs& open) : Tip(open) {
        auto& board = find<Widget>("Image_Bkg");
        // Row 1 puts the board at a height of 450, row 3 at 346 and the player's own row, number
        // 8, at 86.
        board.setPosition({820, 450 - rowHeight * (open.value(2).num() - 1)});
        const int type = open.value(1).num() == 1 ? arenaListOfAll : arenaListOfServer;
        const Value rewards = arenaRankRewards(type)[open.value(3).num()];
        const int count = static_cast<int>(rewards.length());
        // One or two rewards are centred by hand: one at the middle, two at 50 to either side. Any
        // other count leaves all three cells visible where the layout has them.
        const bool few = count == 1 || count == 2;
        for (int k = 1; k <= 3; ++k) {
            auto& cell = find<Widget>(format("Image_Reward%d", k));
            cell.setVisible(!few || k <= count);
            if (few)
                cell.setPosition({board.size().w / 2 + 50.0f * (2 * k - count - 1), board.size().h / 2 - 18});
            showItem(cell, rewardOf(rewards[k], {"sid", "count", "isBind"}), {.tip = TipsType::TAG_Tips});
        }
    }
};

const ScreenOf<PvpRankPanel> ranks{{"PvpRankPanel", nullptr, "PvpRankMainPanel"}};
const ScreenOf<PvpRewardShowPanel> preview{"PvpRewardShowPanel"};

} // namespace
