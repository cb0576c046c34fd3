// The teams that enter a guild's forbidden land: the list of nearby ones, and the player's own.
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/runtime/requests.h"
#include "screens/parts/count_down.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/tips_panel.h"
#include "screens/people/team_rows.h"
#include "value/text.h"

namespace {

// The map numbers of the floors, both ends included; kick refuses to remove members there.
constexpr int firstFloor = 1147, lastFloor = 1150;
constexpr int guildKind = 1, helpRow = 117, entryQuestion = 170;
constexpr int secondsBetweenInvitations = 10;

constexpr auto refuse = g_client_errorcode_notify_with_str;

// Opened by the router, or as a pop-up by the guild's activities. The position is the same in both cases.
class GuildTeamScreen : public Screen {
protected:
    explicit GuildTeamScreen(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        openAsWindow();
    }

    // Both screens close on this event.
    static bool changesMap(const Event& event) {
        return event.is("msg_change", "HandleMessageMapSelfEnterNotify");
    }
};

// Requests the nearby teams on opening and rebuilds its widgets with each response. Once a request
// to create or join a team succeeds, the screen is replaced by the one for the player's own team.
class GuildJDmainPanel final : public GuildTeamScreen {
public:
    explicit GuildJDmainPanel(const OpenArgs& open) : GuildTeamScreen(open) {}

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageNearTeamResponse")) build();
        if (changesMap(event)) close();
    }

    void onAnswer(int function, int result) override {
        // The exchange runs only for an answer about creating a team, and clears the flag even if
        // that answer is a failure. Without the flag, a team created from elsewhere would switch
        // the screen, too.
        const bool created = function == FuncProp::MJTZ_Create_Team && std::exchange(creating, false);
        if ((created || function == FuncProp::guild_team_result) && result == Error::Success) showOwnTeam();
    }

private:
    void onOpened() override { sendRequest(Message(Network::MsgNearTeamRequest).int32(guildKind)); }

    void build() {
        const std::vector<NearbyTeam> teams = nearbyTeamsSmallestFirst();
        // The old widgets must go before the new ones are searched, because both layouts use the
        // same names, such as "Button_1".
        if (content) content->remove();
        std::unique_ptr<Widget> widgets = loadWidget(teams.empty() ? "Guild_JDPanel" : "Guild_JD1Panel");
        if (!widgets) return;
        content = addChild(std::move(widgets));
        offerButtons();
        for (const NearbyTeam& team : teams) fill(find<ListView>("ListView_52").addItem(), team);
        if (teams.empty()) offerHelp(find<Button>("Button_36_0"), *this, helpRow);
    }

    static bool isInTeam() { return g_team_data_size() > 0; }

    void offerButtons() {
        closeOnTap("Button_Close");
        find<Button>("Button_1").onTap([this] {
            // Membership of either kind of team prevents creating one. The text depends on the
            // kind: an ordinary team has to be left first.
            if (isInTeam()) return refuse(g_Get_Myteam_isGuild() ? "您已在队列中！" : "请先退出普通队伍！");
            // Set before the request goes out, so that onAnswer recognises the answer as belonging
            // to this button.
            creating = true;
            sendOnce(FuncProp::MJTZ_Create_Team, guildKind);
        });
        find<Button>("Button_2").onTap([this] {
            if (!isInTeam()) return refuse("请先创建行会队伍！");
            if (g_Get_Myteam_isGuild())
                showOwnTeam();
            else
                refuse("请先退出普通队伍！");
        });
    }

    void fill(Widget& row, const NearbyTeam& team) {
        constexpr const char* jobs[] = {"zs", "fs", "ds"};
        find<Label>("Label_54", &row).setText(team.name);
        showHeadCount(find<Label>("Label_56", &row), team.membercnt);
        // The checks come first because the job is used as an index into `jobs`. Job 2 with gender
        // 1 gives "fstx_nan.png"; for other values the row keeps the picture of its layout.
        if (isJob(team.job) && (team.gender == 1 || team.gender == 2))
            find<Image>("Image_58", &row)
                .setPicture(format("%stx_%s.png", jobs[team.job - 1], team.gender == 1 ? "nan" : "nv"));
        // The leader's id is copied, since `team` belongs to a vector that is gone when build
        // returns.
        find<Button>("Button_57", &row).onTap([leader = team.pid] {
            sendOnce(FuncProp::guild_team_result, 1, leader); // as if accepting the leader's invitation
        });
    }

    void showOwnTeam() {
        // The new screen goes to this one's parent, as it has to outlive this one, which closes
        // below. A pop-up is followed by a pop-up, a scene by a scene.
        Node& opener = *parent();
        if (isFloating())
            addPopup(opener, "GuildJDteamPanel");
        else
            addScene(opener, "GuildJDteamPanel");
        close();
    }

    NodeRef<> content;
    bool creating = false;
};

// Shows the members of the player's team, with buttons to remove, invite and enter for the leader.
// Each relevant team notice redraws the whole list, and `selected` carries the choice from one
// drawing to the next.
class GuildJDteamPanel final : public GuildTeamScreen {
public:
    explicit GuildJDteamPanel(const OpenArgs& open) : GuildTeamScreen(open) {
        closeOnTap("Button_Close");
        find<Button>("Button_ExitTeam").onTap([] { sendOnce(Message(Network::MsgTeamQuitRequest)); });
        find<Button>("Button_Setting").onTap([this] { kick(); });
        find<Button>("Button_invite").onTap([this] { invite(); });
        find<Button>("Button_enter").onTap([this] { askToEnter(); });
        add<CloseNotifier>();
        redraw();
    }

    void onEvent(const Event& event) override {
        using namespace TeamOpcode;
        const std::int64_t code = event.value(1).num();
        if (changesMap(event) ||
            (event.is("msg_finish", "HandleMessageTeamQuitResponse") && code == Error::Success))
            return close();
        // Compares by order, so the opcodes from team_add_member to team_set_leader must stay in
        // one unbroken range.
        if (!isTeamNotice(event) || code < team_add_member || code > team_set_leader) return;
        // With the last member gone there is no team left to show.
        if (code == team_del_member && g_team_data_size() == 0)
            close();
        else
            redraw();
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::guild_team_invite && result == Error::Success)
            vlnotification::addNote({{"你已发送邀请到行会频道!", {}}}, noteType::CENTER_TIP_GREEN);
    }

private:
    // A child is removed before its screen, so this message is raised before the main interface is back.
    struct CloseNotifier final : Node {
        void onExit() override { uiMessage("CloseGuildJDteamPanel"); }
    };

    void redraw() {
        // Checked on each redraw, because the leadership can pass to another member while the
        // screen is open.
        for (const char* button : {"Button_Setting", "Button_invite", "Button_enter"})
            find<Button>(button).setVisible(g_team_data_isleader(HeroData::getPID()));
        find<Label>("Label_count").setText(format("%d/%d", g_team_data_size(), teamPlaces));
        list.clear();
        // The core may still list a new leader second.
        g_team_data_sort();
        // Set to 0 while the rows are added, so that addRow can tell whether one of them has been
        // selected yet.
        const std::int64_t before = std::exchange(selected, 0); // this member may have left
        // A player who has just become the leader may be selected himself, but can only remove others.
        const bool staysSelected = before != HeroData::getPID();
        if (g_Get_Myteam_isGuild())
            for (const TeamMember& member : gdTeamData->all())
                addRow(member, staysSelected && member.pid == before);
        // The selected member has left, so another tap would remove the next one.
        if (before && selected && selected != before) letRest(find<Button>("Button_Setting"), 0.3);
    }

    // The second row is selected provisionally, until the row of the earlier selection turns up.
    // With members 10, 20 and 30, of whom 30 was selected, row 2 sets `selected` to 20 and row 3
    // sets it to 30. If 30 has left, 20 remains, and redraw sees the difference. The size of the
    // list already includes the row added here.
    void addRow(const TeamMember& member, bool isSelected) {
        Widget& row = list.addItem();
        showTeamMember(row, member);
        // The id is copied, as the row outlives this loop over the team's members.
        selection.offer(row, [this, pid = member.pid] { selected = pid; });
        // By default, selects the first member after the leader.
        if (!isSelected && (selected || list.items().size() != 2)) return;
        selection.select(row);
        selected = member.pid;
    }

    void kick() const {
        const int map = SceneFunc::getCurrentMapID();
        if (map >= firstFloor && map <= lastFloor) return refuse("行会禁地副本中不允许此操作");
        sendRequest(Message(Network::MsgTeamKickPlayerRequest).int64(selected));
    }

    void invite() {
        // The first invitation passes because there is no stopwatch yet.
        if (sinceInvitation && sinceInvitation->seconds() < secondsBetweenInvitations)
            return refuse("邀请速度过快，请10s后再次点击！");
        g_send_func_msg(FuncProp::guild_team_invite, 1);
        // Replaces the stopwatch by a new one that starts from zero. A refused tap doesn't get
        // here, so it doesn't prolong the wait: after an invitation at 0 seconds, a tap at 8 is
        // refused and one at 11 goes through.
        sinceInvitation.emplace();
    }

    void askToEnter() {
        // While an entry is under way, another tap doesn't even bring up the question.
        if (isEntering()) return;
        // Nothing is sent until the player confirms; a refusal leaves the screen open.
        openFloatPanel(*this, entryQuestion, [this](bool confirmed) {
            if (!confirmed) return;
            sendEntry(functionRequest(FuncProp::guild_team_enter_scene));
            close();
        });
    }

    ListView& list = find<ListView>("ListView_Team");
    RowSelection selection;
    // The id of the member that kick removes; 0 stands for nobody.
    std::int64_t selected = 0;
    std::optional<Stopwatch> sinceInvitation;
};

const ScreenOf<GuildJDmainPanel> teams{{"GuildJDmainPanel", nullptr, ""}};
const ScreenOf<GuildJDteamPanel> ownTeam{{"GuildJDteamPanel", nullptr, "Guild_JD2Panel"}};

} // namespace
