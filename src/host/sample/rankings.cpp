// The server's rankings, and the windows that show the players in them.
#include "core/common_func.h"
#include "core/other_players.h"
#include "host/desk/drawer.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/companions/user_hero.h"
#include "logic/enums.h"
#include "logic/main/window_menu.h"
#include "logic/runtime/store.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;

// The charts of the three jobs follow powerChart.
constexpr int levelChart = 810, powerChart = 801, wingChart = 889;

// A job chart is powerChart plus the job, so 803 keeps only players of job 2. Charts 801, 810 and
// 889 give 0, 9 and 88, which are outside 1 to 3 and filter nobody. Players with equal scores keep
// the order of allPlayers(), because the sort is stable.
std::vector<SamplePlayer> ranking(std::int64_t chart) {
    std::vector<SamplePlayer> all = allPlayers();
    if (const std::int64_t job = chart - powerChart; job >= 1 && job <= 3)
        std::erase_if(all, [job](const SamplePlayer& player) { return player.job != job; });
    std::ranges::stable_sort(all, std::greater(), [chart](const SamplePlayer& player) {
        return chart == levelChart ? player.level : player.combat;
    });
    return all;
}

// The old rows go first, or a shorter ranking would leave stale ones behind its last place. The
// panel is told after the last row is written.
const ServerRule charts(Network::MsgGetWorldChartRequest, [](const Request& request) {
    const std::string table = format("rankTableName_%d", request.x);
    gdvorlen::clear_sub_all("rank", table);
    int row = 0;
    for (const SamplePlayer& player : ranking(request.x)) {
        // The capture raises the outer counter once for each player and keeps a copy, so all
        // values set through this lambda land in one row. The first row is 1.
        const auto set = [&table, row = ++row](const char* key, const Value& value) {
            gdvorlen::set_sub_data("rank", table, row, key, value);
        };
        set("int_100", player.pid);
        set("str_1", player.name);
        set("int_2", player.job);
        set("str_3", player.guild.empty() ? "0" : player.guild);
        if (request.x == wingChart)
            set("int_20", wingsOf(player));
        else
            set("int_6", player.level);
    }
    uiNotify("RankPanelleftlua", "", 0);
});

Step lookOnMap(bool atHero) {
    return [atHero](Host& host) {
        viewPlayer(samplePlayers().front().pid);
        host.attach(getMainPanelAddPanel(TAGPanel::TAG_Target_Role_Panel, atHero));
    };
}

// The reason in y decides the answer. A ranking request gets just the event, one from the main
// screen gets the window, and others get a finish whose code shows whether viewPlayer left the
// requested id in host.viewed.
const ServerRule players(Network::MsgGetOtherPlayerDataRequest, [](const Request& request) {
    constexpr int noSuchPlayer = 1202;
    viewPlayer(request.x);
    if (request.y == GetPlayerDataReason_Rank)
        return g_dispatcherEvent("ui_msg", "SyncOtherPlayer", "", {request.y, 0, 0, 0, 0});
    Host& host = Host::current();
    // Only a request from the main screen opens the window. Another window that wanted the data may have
    // closed by now.
    if (request.y == GetPlayerDataReason_MainUI)
        host.attach(getMainPanelAddPanel(TAGPanel::TAG_Target_Role_Panel, 0));
    else
        finish("MsgSyncOtherPlayerDataNotify", host.viewed.id == request.x ? Error::Success : noSuchPlayer);
});

void showRankedHero(Host& host) {
    gdvorlen::set_sub_data("rank", "rankTableName_888", 1, "str_4", host.viewed.name + "的战魂");
    g_dispatcherEvent("ui_msg", "SyncOtherPlayer", "", {GetHeroDataReason_Rank, 0, 0, 0, 0});
}

const DrawerRow rows[] = {{"其他玩家", "查看玩家", lookOnMap(false), "showRolePanel"},
                          {"其他玩家", "查看玩家的英雄", lookOnMap(true)}};

const Way ways[] = {{"RankPanel rankcharacterpanel", {way::tap("function17"), way::wait(1)}},
                    {"OtherHeroPanel", {way::to("RankPanel"), showRankedHero}}};

} // namespace

// It searches the stored rows instead of calling ranking(), so the place is as old as the table.
// Rows start at 1, which leaves 0 to mean that the role is not in the chart.
int CommonFunc::getSelfRank(int chart) {
    const std::string table = format("rankTableName_%d", chart);
    for (std::size_t place = gdvorlen::get_sub_size("rank", table); place > 0; --place)
        if (gdvorlen::get_sub_data("rank", table, place, "int_100") == Host::current().role.id)
            return static_cast<int>(place);
    return 0;
}
