// The charm and the wealth ranking of the hot spring, and the window around them.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/other_players.h"
#include "core/tables.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"
#include "logic/state/record_lists.h"
#include "screens/figures/figure.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/look_fetcher.h"
#include "screens/parts/tips_panel.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Shows two rankings as tabs of one window. The hub opens a page by name, and the page's
// constructor requests its chart. When the matching answer arrives, the shared base class reads
// the rows from the store, draws the top three and hands the remaining places to the page. The
// charm page adds a list of bathers who can be sent gifts, and the wealth page adds figures of the
// winners. Before changing tabs the hub sends a notice on which the charm page stops filling its
// lists.
constexpr int topPlaces = 3, lastRanked = 10, help = 97;
constexpr double rowPause = 0.03;
// Sent by the hub and heard by CharmPage.
constexpr const char* stopLoading = "uiNotifyRegalFlowerPanelCloseSchedule";
// Store keys of a chart row: the player's name, place, score and id.
constexpr const char *nameColumn = "str_1", *placeColumn = "int_0", *valueColumn = "int_31",
                     *idColumn = "int_100";

// Holds what both pages share. A page supplies its Chart and two hooks, which are called from
// onEvent and not from the constructor, where a virtual call would not reach the derived class.
class RankingPage : public Screen {
public:
    // type goes into the request, the lookup of the own rank and the name of the store table.
    // answer is the msg_finish source to wait for, and list names the list widget.
    struct Chart {
        int type;
        const char *answer, *list;
    };

    RankingPage(const OpenArgs& open, const Chart& shown) : Screen(open), chart(shown) {
        sendRequest(Message(Network::MsgGetWorldChartRequest).int16(chart.type).int32(0));
        showOwnPlace();
        offerHelp(find<Button>("Button_36"), *this, help);
    }

    // Places after the third go to showOthers: 7 rows give 4, 5, 6 and 7. With 2 rows that vector
    // is empty and place 3 is drawn as vacant.
    void onEvent(const Event& event) override {
        if (!event.is("msg_finish", chart.answer)) return;
        showOwnPlace();
        const int places = static_cast<int>(gdvorlen::get_sub_size("rank", table));
        std::vector<int> others;
        for (int place = topPlaces + 1; place <= places; ++place) others.push_back(place);
        showOthers(std::move(others));
        for (int place = 1; place <= topPlaces; ++place) showTop(place, place <= places);
    }

protected:
    // Receives the places from 4 upwards, in order and as its own copy, so a page may filter them.
    // It is also called with an empty vector.
    virtual void showOthers(std::vector<int> places) = 0;
    // Called for vacant places too, so it has to undo what an earlier winner left behind.
    virtual void showWinner(int place, bool isTaken) = 0;

    Value column(int place, const char* key) const {
        return gdvorlen::get_sub_data("rank", table, place, key);
    }
    // Widgets of the top places carry the place as a suffix: "Label_name" and 2 find Label_name2.
    template <class T> T& ofPlace(const char* name, int place) {
        return find<T>(name + std::to_string(place));
    }

    void showRow(const Widget& row, int place) {
        find<Label>("Label_rank", &row).setText("NO. " + column(place, placeColumn).text());
        find<Label>("Label_name", &row).setText(column(place, nameColumn).text());
        find<Label>("Label_charm", &row).setText(column(place, valueColumn).text());
    }

    const Chart chart;
    // Its initialiser reads chart, as does that of table below, so chart must stay declared above
    // both.
    ListView& ranking = find<ListView>(chart.list);

private:
    // Rank 0 means no place and shows "无". Ranks 1 to 10 count as listed, while 11 still shows its
    // number but is marked as not listed.
    void showOwnPlace() {
        const int own = CommonFunc::getSelfRank(chart.type);
        find<Label>("Label_31").setText(own ? std::to_string(own) : "无");
        find<Label>("Label_32").setText(own >= 1 && own <= lastRanked ? "已上榜" : "未上榜");
    }

    // A vacant place hides its details and shows a placeholder in the main name label, which stays
    // visible either way.
    void showTop(int place, bool isTaken) {
        const std::string player = column(place, nameColumn).text();
        for (const char* part : {"Label_rank", "Image_getiao", "Label_name", "Label_charm", "Image_charmbg"})
            ofPlace<Widget>(part, place).setVisible(isTaken);
        ofPlace<Label>("Label_name", place).setText(player);
        ofPlace<Label>("Label_charm", place).setText(column(place, valueColumn).text());
        ofPlace<Label>("Label_mainname", place).setText(isTaken ? player : "虚位以待");
        showWinner(place, isTaken);
    }

    const std::string table = format("rankTableName_%d", chart.type);
};

class CharmPage final : public RankingPage {
public:
    explicit CharmPage(const OpenArgs& open)
        : RankingPage(open, {890, "HandleMessageGetWorldChartWenquanFlowerRankNotify", "ListView_75_0"}) {
        g_send_func_msg(FuncProp::pd_get_girl_list);
        // Three reward images per place, numbered straight through: place 2 with k 3 uses Image_6.
        for (int place = 1; place <= topPlaces; ++place)
            for (int k = 1; k <= 3; ++k)
                showItem(ofPlace<Widget>("Image_", 3 * (place - 1) + k),
                         rewardOf(gdPDLGReward[place]["item"][k], {.item = "itemid", .bound = "isBind"}),
                         {.tip = TipsType::TAG_Tips});
    }

    void onEvent(const Event& event) override {
        RankingPage::onEvent(event);
        // The base class has already handled the chart answer; here the notice from the hub ends
        // the filling of both lists.
        if (!event.is("ui_notify", stopLoading)) return;
        stopFilling(ranking);
        stopFilling(bathers);
    }

    void onAnswer(int function, int) override {
        if (function != FuncProp::pd_get_girl_list) return;
        // Works on a copy, so that dropping players does not change the shared list.
        std::vector<HotSpringPlayer> players = *gdWQPDDList;
        // A gift needs both a name and an id, so players lacking either are left out.
        std::erase_if(players,
                      [](const HotSpringPlayer& player) { return player.name.empty() || !player.pid; });
        // The callback keeps its own copy, because rows may still be added after this method has
        // returned. Row numbers start at 1, the vector at 0.
        const auto fill = [this, players](Widget& row, int number) { showBather(row, players[number - 1]); };
        fillList(bathers, players.size(), fill, {}, rowPause);
        find<Button>("Button_50").onTap([this] { showList(true); });
        find<Button>("Button_49").onTap([this] { showList(false); });
        // Keeps the list the player last chose when another answer comes in.
        showList(showsBathers);
    }

private:
    // Drops a place if any of six columns is absent. If 5 is incomplete among 4, 5 and 6, the
    // vector becomes 4, 6, and row number 2 shows place 6.
    void showOthers(std::vector<int> places) override {
        std::erase_if(places, [this](int place) {
            return std::ranges::any_of(
                std::array{nameColumn, placeColumn, valueColumn, "int_2", "int_6", "int_8"},
                [&](const char* key) { return column(place, key).isNothing(); });
        });
        const auto fill = [this, places](Widget& row, int number) { showRow(row, places[number - 1]); };
        fillList(ranking, places.size(), fill, {}, rowPause);
    }

    void showBather(const Widget& row, const HotSpringPlayer& player) {
        find<Label>("Label_name", &row).setText(player.name);
        find<Label>("Label_charm", &row).setNumber(player.score);
        find<Button>("Button_send", &row).onTap([player] {
            openScreen("RegalGiftPanel", player.name, player.pid);
        });
    }

    void showWinner(int place, bool isTaken) override {
        ofPlace<DigitLabel>("AtlasLabel_", place).setNumber(column(place, valueColumn).num());
        auto& gift = ofPlace<Button>("Button_send", place);
        gift.setEnabled(isTaken);
        // The columns are read at the tap, so the gift goes to whoever holds the place in the
        // store at that moment.
        gift.onTap([this, place] {
            openScreen("RegalGiftPanel", column(place, nameColumn), column(place, idColumn));
        });
    }

    // Switches between the bathers and the ranking, and remembers the choice for the next
    // onAnswer.
    void showList(bool ofBathers) {
        showsBathers = ofBathers;
        for (const char* part : {"ListView_76", "Image_17"}) find<Widget>(part).setEnabled(ofBathers);
        for (const char* part : {chart.list, "Image_62", "Image_17_0"})
            find<Widget>(part).setEnabled(!ofBathers);
        find<Button>("Button_50").setFocused(ofBathers);
        find<Button>("Button_49").setFocused(!ofBathers);
    }

    ListView& bathers = find<ListView>("ListView_76");
    bool showsBathers = true;
};

class WealthPage final : public RankingPage {
public:
    explicit WealthPage(const OpenArgs& open)
        : RankingPage(open, {891, "HandleMessageGetWorldChartWenquanRichRankNotify", "ListView_75"}) {}

    void onEvent(const Event& event) override {
        // Has to come before the base call, whose showWinner starts new fetches and removes the
        // figures that earlier callbacks refer to.
        if (event.is("msg_finish", chart.answer)) looks.clear();
        looks.handleEvent(event);
        RankingPage::onEvent(event);
    }

private:
    void showOthers(std::vector<int> places) override {
        // A later answer would otherwise append the same places again.
        ranking.clear();
        for (const int place : places) showRow(ranking.addItem(), place);
    }

    void showWinner(int place, bool isTaken) override {
        auto& wealth = ofPlace<Label>("Label_maincharm", place);
        wealth.setText("财富值  " + column(place, valueColumn).text());
        wealth.setVisible(isTaken);
        ofPlace<Image>("Image_title", place).setVisible(isTaken);

        // The figure is made anew for each answer. A vacant place wears a fixed model and fetches
        // nothing.
        auto& stand = ofPlace<Widget>("Panel_model", place);
        stand.removeChildren();
        auto& figure = stand.add<Figure>();
        if (!isTaken) return figure.wear(HeroModelType::Type_Cloth, "m_ty_02");
        // wearViewed is not told which player to show, so it is called as this id's data arrives
        // and not later.
        looks.fetch(column(place, idColumn).num(), [&figure](bool isLoaded) {
            if (isLoaded) figure.wearViewed();
        });
    }

    LookFetcher looks{*this, EntityProp::GetPlayerDataReason_Rank};
};

class RankingHub final : public TabScreen {
public:
    explicit RankingHub(const OpenArgs& open) : TabScreen(open) {
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close_0");
        // Tabs are numbered in the order of pages, so a tab's number is also its index there. All
        // must be added before the first is chosen.
        for (int number = 0; const Page& page : pages) addTab(number++, find<Button>(page.button));
        tapped(0);
    }

private:
    // file must match a name registered at the end for the page to open.
    static constexpr struct Page {
        const char *button, *file, *title;
    } pages[] = {{"Button_63", "Regalflowerrank", "Regal_top_baihua.png"},
                 {"Button_64", "Regalrichrank", "Regal_top_fuhao.png"}};

    void tapped(int number) override {
        // exchange stores the new number and returns the old one, so a second tap on the open tab
        // does nothing. The first call finds -1 and goes through.
        if (std::exchange(current, number) == number) return;
        // Sent before showPage, while the page being left can still hear it.
        uiNotify(stopLoading, "", 0);
        light(number);
        for (int each = 0; const Widget* tab : tabButtons()) {
            const bool isChosen = each++ == number;
            find<Image>("Image_WordSel", tab).setVisible(isChosen);
            find<Image>("Image_WordNormal", tab).setVisible(!isChosen);
        }
        find<Image>("Image_72").setPicture(pages[number].title);
        showPage(pages[number].file);
    }

    int current = -1;
};

const ScreenOf<RankingHub> hub{"RegalMainPanel"};
const ScreenOf<CharmPage> charm{{"Regalflowerrank", "Regalflowerrank", "RegalBaiHuaPanel"}};
const ScreenOf<WealthPage> wealth{{"Regalrichrank", "Regalrichrank", "RegalPanel"}};

} // namespace
