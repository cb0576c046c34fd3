// The ways into a guild: the list of all guilds, the guide that proposes two, and founding one.
#include "core/enums.h"
#include "core/login_func.h"
#include "core/seconds.h"
#include "core/task_func.h"
#include "logic/events/server_days.h"
#include "logic/guild/guild_data.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/guild/guild_rows.h"
#include "screens/parts/count_down.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pager.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace GuildData;
// Offers the ways into a guild through three windows: a paged list, a guide that proposes guilds
// with free places, and a dialog for founding one. The list and the guide ask the server for pages
// and read the answers from the same stored page in GuildData, so an answer requested by one may
// also reach the other. Within that page a guild is found by its index or its rank, but both can
// shift with a new answer; its id is what taps and selections keep. Applying works the same way in
// both windows and leads to pages being asked for again.
constexpr Colour green{0, 255, 0}, red{255, 0, 0}, peaceful{199, 165, 109};
constexpr int hasApplied = 10, mayApply = 11, foundingPrice = 8888;

// Pages count from 1. The size sent here is also the one given to the list's pager, and the two
// must agree for the page numbers to match.
void askForPage(int page) {
    sendRequest(Message(Network::MsgGetGuildsInfoRequest).int16(page).int16(getPerPage()));
}

bool bringsPage(const Event& event) { return event.is("msg_finish", "HandleMessageGuildsInfoResponse"); }
bool answersApplication(const Event& event) {
    return isFrom(
        event, "msg_finish",
        {"HandleMessageApplicationToGuildResponse", "HandleMessageCancelApplicationToGuildResponse"});
}

// Takes the guild's rank, not its index on the page. With a limit of 50, 49 members leave room and
// 50 don't.
bool hasRoom(int rank) { return getGuildMemberCount(rank) < getGuildMaxmember(getGuildLevel(rank)); }

// One button serves for applying and for withdrawing. State 11 offers to apply in green, state 10
// shows the application made in red and a tap cancels it, and any other state hides the button.
void offerApplication(Button& item, Number guild, Number state) {
    const bool applies = state == mayApply;
    item.setVisible(applies || state == hasApplied);
    item.setTitle(guildText(applies ? "apply_join" : "hasApply"));
    item.setTitleColour(applies ? green : red);
    // Captures by value, because the arguments are gone by the time of the tap. The request
    // matches the state at filling, so a new state needs the row to be filled again.
    item.onTap([=] {
        sendOnce(Message(applies ? Network::MsgApplicationToGuildRequest
                                 : Network::MsgCancelApplicationToGuildRequest)
                     .int32(guild));
    });
}

// Rows are rebuilt with each page that arrives. The selection lives on in two forms, the guild's
// id and its row, so that it can be restored afterwards.
class GuildListPanel final : public Screen {
public:
    explicit GuildListPanel(const OpenArgs& open) : Screen(open) {
        auto& create = find<Button>("Button_create");
        // Founding is closed to a player who already belongs to a guild.
        create.setEnabled(!hasGuild());
        create.onTap([this] { addPopup(*this, "GuildCreatePanel"); });
        askForPage(1);
    }

    void onEvent(const Event& event) override {
        if (bringsPage(event) || event.is("msg_finish", "HandleMessageCreateGuildResponse")) refresh();
        // The stored page still holds the old states, so it is asked for again. The rows change
        // when that answer comes.
        if (answersApplication(event) || event.is("msg_finish", "HandleMessageGuildDeclareWarResponse"))
            askForPage(wantedPage());
    }

private:
    // The page that the player has turned to, even if it is still on its way.
    int wantedPage() const {
        // While page 4 is on its way and page 3 is shown, this gives 4. Once the request has been
        // answered, the stored page is the right one.
        return isPending({Network::MsgGetGuildsInfoRequest, {turnedTo}}) ? turnedTo : getGuildPage();
    }

    static Text headCount(int rank) {
        return format("%d/%d", getGuildMemberCount(rank), getGuildMaxmember(getGuildLevel(rank)));
    }

    // From one hour on, whole hours are shown, rounded down: 7300 seconds give 2. Below that the
    // figure is in minutes, rounded up, so 61 seconds give 2 and the last second still gives 1. A
    // time already past gives 0.
    static Text warText(Number left) {
        const bool hours = left >= Seconds::hour;
        return format("%s(%d%s)", guildText("declaring"),
                      hours ? left / Seconds::hour : (std::max<Number>(left, 0) + 59) / 60,
                      guildText(hours ? "hour" : "sec"));
    }

    // Its place on the page, or -1. The server may have sorted the guilds again since the rows were filled.
    static int indexOf(Number guild) {
        int index = getGuildCnt() - 1;
        while (index >= 0 && getGuildID(getRankByIndex(index)) != guild) --index;
        return index;
    }

    void countWar(Label& status, Number end) {
        const auto left = [end] { return end - storedWorldTime(); };
        const auto ask = [this] { // only the server can end it, and several may end together
            if (!isPending(Network::MsgGetGuildsInfoRequest)) askForPage(wantedPage());
        };
        // A war whose time is already up when the row is filled gets no callback. Otherwise the
        // answer would fill the row, the finished countdown would ask again, and the requests
        // would never stop.
        countDown(status, left, warText, left() > 0 ? ask : Callback());
    }

    // The relation is looked up at the time of the tap, since the page may have changed since the
    // row was filled. A guild that has left the page can't be checked, so the request goes out for
    // it. For the player's own guild nothing is sent.
    static void declareWar(Number guild) {
        const int place = indexOf(guild);
        if (place >= 0 && getGuildRelation(getRankByIndex(place)) > 0)
            return g_client_errorcode_notify_with_str("宣战中");
        if (guild == getMyGuildID()) return;
        sendOnce(Message(Network::MsgGuildDeclareWarRequest).int32(guild).int32(1));
    }

    void refresh() {
        // Has to come before the pager gets the new page. A refill of the same page doesn't ask
        // for a scroll to the start.
        if (pager.page() != getGuildPage()) table.scrollTo({});
        table.clear();
        for (int index = 0; index < getGuildCnt(); ++index) addRow(index);
        pager.setPages(getGuildMaxPage());
        pager.setPage(getGuildPage());
        // The selection follows the guild if it is still on the page: from row 3 to row 5, say. If
        // the guild is gone, row 3 stays selected, and on a page with two rows the selection falls
        // back to row 0.
        if (const int again = indexOf(selectedGuild); again >= 0) selected = again;
        if (selected >= getGuildCnt()) selected = 0;
        // On an empty page there is no row to select or describe, and the index below would be out
        // of range.
        if (table.items().empty()) return;
        selection.select(*table.items()[selected]);
        describe(selected);
    }

    void addRow(int index) {
        const int rank = getRankByIndex(index);
        const Number guild = getGuildID(rank);
        const bool atWar = getGuildRelation(rank) != 0;
        Widget& row = addGuildRow(table, 48);
        addFrame(row, "checkBox");
        selection.offer(row, [this, guild] {
            // The row remembers the guild's id and finds its place anew. If the guild is no longer
            // on the stored page, the tap describes nothing.
            if (const int place = indexOf(guild); place >= 0) describe(place);
        });
        const auto cell = [&row](const char* column, const Value& text) -> Label& {
            return addCell(row, std::string("guild.browse.list.") + column, text.text());
        };
        cell("rank", rank);
        cell("name", getGuildName(rank));
        cell("master", getGuildMasterName(rank));
        cell("num", headCount(rank)).setColour(metColour(hasRoom(rank)));
        cell("level", getGuildLevel(rank));
        Label& status = cell("status", guildText("regular"));
        status.setColour(atWar ? red : peaceful);
        // The countdown replaces the regular status text that was written just above.
        if (atWar) countWar(status, getGuildDeclareTime(rank));
        cell("relationship", guildText(atWar ? "enemy" : "normal")).setColour(atWar ? red : peaceful);

        Button& item = addTextItem(row, "guild.browse.list.operate");
        // A player without a guild gets the button for applying. Everyone else gets the one for
        // declaring war, which on the row of their own guild shows membership instead.
        if (!hasGuild()) return offerApplication(item, guild, getGuildState(rank));
        item.setTitle(guildText(guild == getMyGuildID() ? "hasJoin" : "declare"));
        item.onTap([guild] { declareWar(guild); });
    }

    // The index must be valid for the stored page. Both forms of the selection are updated
    // together here, because refresh needs the id first and the row as its fallback.
    void describe(int index) {
        const int rank = getRankByIndex(index);
        selected = index;
        selectedGuild = getGuildID(rank);
        find<Label>("Label_GuildName").setText(getGuildName(rank));
        find<Label>("Label_GuildMaster").setText(getGuildMasterName(rank));
        find<Label>("Label_GuildMemberNum").setText(headCount(rank));
        find<Label>("Label_GuildLvl").setNumber(getGuildLevel(rank));
        // The notice isn't part of the page, so it is requested separately for the guild
        // described.
        sendRequest(Message(Network::MsgGuildGetStringDataRequest)
                        .int32(getGuildID(rank))
                        .int16(GuildProp::guild_public_notice));
    }

    void turn() {
        // The pager has already moved when this runs, so its page must be read before it is set
        // back. wantedPage later uses the stored number to recognise the request.
        turnedTo = pager.page();
        askForPage(turnedTo);
        pager.setPage(getGuildPage()); // shows the current page until the answer arrives
    }

    ListView& table = find<ListView>("ListView_Guilds");
    RowSelection selection;
    int turnedTo = 1;
    int selected = 0; // its row; a new page keeps it if it doesn't have the selected guild
    Number selectedGuild = 0;
    Pager pager{find<Widget>("Button_pageup"), find<Widget>("Button_pagedown"), find<Label>("Label_Page"),
                getPerPage(), [this] { turn(); }};
};

// Asks for a name and shows the price, which is coloured according to the player's ingots and
// follows them while the dialog is open.
class GuildCreatePanel final : public Screen {
public:
    explicit GuildCreatePanel(const OpenArgs& open) : Screen(open) {
        showPrice();
        follow(*this, ownIngots, [this] { showPrice(); });
        closeOnTap(layout());
        for (const char* button : {"Button_cancel", "Button_Close"}) closeOnTap(button);
        find<Button>("Button_confirm").onTap([this] {
            const std::string name = find<TextField>("TextField_24_0").text();
            // An empty name is sorted out before the name test. If either check fails nothing is
            // sent, but the dialog closes all the same.
            if (!name.empty() && LoginFunc::testCreateName(name))
                sendRequest(Message(Network::MsgCreateGuildRequest).string(name));
            close();
        });
    }

private:
    void showPrice() {
        find<RichText>("Label_16")
            .setRuns({{"是否消耗 ", g_get_color("k")},
                      {std::to_string(foundingPrice), metColour(ownIngots() >= foundingPrice)},
                      {" 元宝创建行会", g_get_color("k")}});
    }
};

// Searches the list page by page until it has found two guilds with free places.
class GuildyindaoPanel final : public Screen {
public:
    explicit GuildyindaoPanel(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        closeOnTap("Button_Close");
        find<Button>("Button_2").onTap([this] { addPopup(*this, "GuildCreatePanel"); });
        find<Button>("Button_1").onTap([this] {
            openScreen("GuildPanel");
            close();
        });
        // Joining by whatever way makes the guide pointless, so it closes once the player has a
        // guild.
        follow(*this, hasGuild, [this] {
            if (hasGuild()) close();
        });
    }

    void onEvent(const Event& event) override {
        // Comes before the check for success, so a refused application starts a new search just as
        // an accepted one does.
        if (answersApplication(event)) return searchAgain();
        if (!hasSucceeded(event)) return; // otherwise it would ask for a refused page forever
        if (bringsPage(event)) return search();
        if (isFrom(event, "msg_finish",
                   {"HandleMessageCreateGuildResponse", "HandleMessageGuildApplicationChangeNotify",
                    "HandleMessageApplicationResultResponse", "HandleMessageGuildInviteResultResponse"}))
            close();
    }

private:
    static constexpr std::size_t wanted = 2;

    struct Proposal {
        Number id, level, state;
        Text name;
    };

    // The first page starts the chain: its answer calls search, which asks for the next page if
    // needed.
    void onOpened() override {
        askForPage(1);
        CommonFunc::setQuestDoingForLua(false);
    }

    static bool isWithinPages() { return getGuildPage() <= getGuildMaxPage(); }

    // Runs once for each page that arrives and adds to what earlier pages gave. If page 1 yields
    // one guild, page 2 is asked for. The search ends with two guilds, an empty page or the last
    // page, and then what was found is shown.
    void search() {
        const int rows = getGuildCnt();
        for (int row = 0; row < rows && found.size() < wanted; ++row) consider(getRankByIndex(row));
        const bool goesOn = found.size() < wanted && rows > 0 && getGuildPage() < getGuildMaxPage();
        if (goesOn)
            askForPage(getGuildPage() + 1);
        else
            redraw();
    }

    void consider(int rank) {
        // The same page can come in more than once, so a guild already found is passed over, as is
        // a full one.
        if (!hasRoom(rank) || std::ranges::count(found, getGuildID(rank), &Proposal::id)) return;
        found.push_back({getGuildID(rank), getGuildLevel(rank), getGuildState(rank), getGuildName(rank)});
        // Finding a guild on the first remembered page again means that a new round has begun, so
        // the old pages are dropped. With pages 2 and 5 remembered, a find on 2 leaves just 2, and
        // a find on 5 then adds 5.
        if (!pages.empty() && pages.front() == getGuildPage()) pages.clear();
        if (!std::ranges::count(pages, getGuildPage())) pages.push_back(getGuildPage());
        redraw();
    }

    // Forgets the guilds but keeps their pages, so that the same ones can be shown with their new
    // state. Without remembered pages it goes on to the page after the stored one. Nothing is
    // asked for if the stored page lies beyond the last.
    void searchAgain() {
        found.clear();
        if (!isWithinPages()) return;
        for (const int page : pages.empty() ? std::vector{getGuildPage() + 1} : pages) askForPage(page);
    }

    void redraw() {
        list.clear();
        for (std::size_t place = 0; place < found.size(); ++place) {
            const Proposal& guild = found[place];
            Widget& row = list.addItem();
            find<Label>("Label_name", &row).setText(guild.name);
            find<Label>("Label_level", &row).setNumber(guild.level);
            Button& item = addTextItem(row, "guild.yindao.State.operate");
            // The middle of the row's height, 70 from its right edge: a row of 400 by 80 gives 330
            // and 40.
            item.setPosition({row.size().w - 70, row.size().h / 2});
            offerApplication(item, guild.id, guild.state);
            // The place is kept, not the guild, so after a redraw the highlight stays on the same
            // row even if another guild is there.
            selection.offer(row, [this, place] { highlighted = place; });
            if (place == highlighted) selection.select(row);
        }
    }

    ListView& list = find<ListView>("ListView_24");
    RowSelection selection{"Image_kuang1"};
    std::vector<Proposal> found;
    std::vector<int> pages; // the pages on which they were found
    std::size_t highlighted = 0;
};

const ScreenOf<GuildListPanel> tab{"GuildListPanel"};
const ScreenOf<GuildCreatePanel> dialog{"GuildCreatePanel"};
const ScreenOf<GuildyindaoPanel> guide{{"GuildyindaoPanel", nullptr, "Guildyindao"}};

} // namespace
