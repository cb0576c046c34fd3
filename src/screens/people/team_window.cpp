// The team window and its two tabs: the player's own team, and nearby teams.
#include "core/enums.h"
#include "core/team_data_func.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/follow.h"
#include "screens/parts/news.h"
#include "screens/parts/pager.h"
#include "screens/parts/player_menu.h"
#include "screens/parts/row_selection.h"
#include "screens/people/team_rows.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

// The frame around the two tabs. Their contents are screens of their own, TeamPanel and
// TeamNearPanel, which it shows by name.
class TeamMainPanel final : public TabScreen {
public:
    explicit TeamMainPanel(const OpenArgs& open) : TabScreen(open) {
        darkCover(); // the first tab plays the sounds
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close");
        addTab(MyTeam, find<Button>("Button_MyTeam"));
        addTab(Nearby, find<Button>("Button_NearTeam"));
        tapped(MyTeam);
    }

private:
    enum Tab { MyTeam = 1, Nearby };

    void tapped(int tab) override {
        // Stores the new tab and compares the old one, so a tap on the open tab doesn't load its
        // page again. `current` starts at 0, which is no tab, so the constructor's call goes
        // through.
        if (std::exchange(current, tab) == tab) return;
        light(tab);
        // Counts along with the buttons, so addTab() has to be called in the order of the enum.
        for (int each = MyTeam; const Widget* button : tabButtons()) {
            const bool isChosen = each++ == tab;
            find<Widget>("Image_WordSel", button).setVisible(isChosen);
            find<Widget>("Image_WordNormal", button).setVisible(!isChosen);
        }
        showPage(tab == MyTeam ? "TeamPanel" : "TeamNearPanel");
    }

    int current = 0;
};

bool hasTeamId() { return HeroData::getProp(EntityProp::attr_team_id) > 0; }
bool isInTeam() { return hasTeamId() && !g_Get_Myteam_isGuild(); } // a guild team has screens of its own
bool leadsTeam() { return g_team_data_isleader(HeroData::getPID()); }

// Refuses while the player is in a guild team that has members, and tells them to leave it first.
void createTeam() {
    if (g_Get_Myteam_isGuild() && g_team_data_size() > 0)
        return g_client_errorcode_notify_with_str("请先退出行会队伍！");
    sendOnce(FuncProp::MJTZ_Create_Team);
}

// Shows one row for each team place, occupied or not. Each change leads to a full redraw from the
// core's member list, put off with afterTouch() so as not to replace rows during a touch.
class TeamPanel final : public Screen {
public:
    explicit TeamPanel(const OpenArgs& open) : Screen(open) {
        playWindowSounds();
        create.onTap(createTeam);
        quit.onTap([] { sendOnce(Message(Network::MsgTeamQuitRequest)); });
        settings.onTap([this] { addPopup(*this, "TeamCaptainSet"); });
        redraw();
        // Covers changes of membership or leadership that come without an event handled below. The
        // buttons depend on both.
        follow(
            *this, [] { return std::pair(isInTeam(), leadsTeam()); },
            [this] { afterTouch(list, [this] { redraw(); }); });
    }

    void onEvent(const Event& event) override {
        // The same notice reports experience too. Only a gained level changes what the rows show.
        const bool hasGainedLevel =
            event.is("msg_change", "HandleMessageUpdPlayerLvlExpNotify") && event.value(2).num() > 0;
        if (isTeamNotice(event) || hasGainedLevel) afterTouch(list, [this] { redraw(); });
        if (event.is("msg_finish", "HandleMessageTeamQuitResponse") && hasSucceeded(event)) forgetTeam();
        // Catches the loss of the team by any other way than the player's own request, by the team
        // id that is gone.
        if (changesProperty(event, EntityProp::attr_team_id) && !hasTeamId()) {
            TeamDataFunc::clearData();
            forgetTeam();
        }
    }

private:
    void forgetTeam() {
        // Has to come before the redraw, which would otherwise show the old members again.
        g_team_data_clear();
        afterTouch(list, [this] { redraw(); });
    }

    void redraw() {
        const bool inTeam = isInTeam();
        // fill() fetches members by place, so the order must be settled before the first row.
        g_team_data_sort();
        list.clear();
        for (int slot = 1; slot <= teamPlaces; ++slot) fill(list.addItem(), slot, inTeam);
        create.setEnabled(!inTeam);
        quit.setEnabled(inTeam);
        settings.setEnabled(inTeam && leadsTeam());
    }

    // A row has three states: a member, a free place in a team, which offers an invitation, or no
    // team. With three members, places 1 to 3 show them and the rest invite. Without a team no
    // place invites.
    void fill(Widget& row, int slot, bool inTeam) {
        const TeamMember* member = inTeam ? g_team_data_get(slot) : nullptr;
        const bool invites = inTeam && !member;
        find<Widget>("Panel_Member", &row).setVisible(member);
        find<Widget>("Label_59", &row).setVisible(!member);
        find<Widget>("Image_Invite", &row).setVisible(invites);
        if (member) showTeamMember(row, *member);

        auto& add = find<Button>("Button_58", &row);
        add.setEnabled(!member);
        // The first place creates a team instead of inviting. It returns here, so this row takes
        // no part in the selection and opens no member menu.
        if (slot == 1) return add.onTap(createTeam);
        add.onTap([this, &row, invites] {
            if (invites) addPopup(*this, "TeamCaptainInvite");
            selection.select(row);
        });
        // Keeps the id and not the pointer, because the core's list may be sorted or cleared
        // before the tap. A free place has id 0 and opens no menu.
        selection.offer(row, [this, pid = member ? member->pid : 0] {
            if (pid) showPlayerMenu(*this, "TeamCaptainFunction", pid);
        });
    }

    ListView& list = find<ListView>("ListView_Team");
    Button &create = find<Button>("Button_CreateTeam"), &quit = find<Button>("Button_ExitTeam"),
           &settings = find<Button>("Button_Setting");
    RowSelection selection;
};

// Asks for the nearby teams when it opens and at each tap on the button, draws them when the
// response arrives, and clears the core's copy when it closes.
class TeamNearPanel final : public Screen {
public:
    explicit TeamNearPanel(const OpenArgs& open) : Screen(open) {
        find<Button>("Button_44").onTap(ask);
        pager.setRows(g_nearby_team_data_size());
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageNearTeamResponse")) redraw();
    }

private:
    static void ask() { sendRequest(Message(Network::MsgNearTeamRequest).int32(0)); }
    void onOpened() override { ask(); }
    void onClosed() override { g_nearby_team_data_clear(); }

    void redraw() {
        const std::vector<NearbyTeam> teams = nearbyTeamsSmallestFirst();
        list.clear();
        pager.setRows(teams.size());
        // Read after setRows(), and counted through all pages: with 8 teams to a page, the first
        // row of page 2 is place 9.
        std::size_t place = pager.rowsBefore();
        for (const NearbyTeam& team : pager.onPage(teams)) fill(list.addItem(), team, ++place);
    }

    void fill(Widget& row, const NearbyTeam& team, std::size_t place) {
        // Darkens every second row. A page has an even number of rows, so each page starts with a
        // light one.
        if (auto* ground = dynamic_cast<Image*>(&row); ground && place % 2 == 0)
            ground->setPicture("team_ground_grounddark.png");
        // Its level text goes to "Label_Level". This layout's "Label_Lvl" gets a format of its own
        // from the line below.
        showListedPlayer(row, {team.pid, team.name, team.reborn, team.level, team.job});
        find<Label>("Label_Lvl", &row)
            .setText(format(getLayoutString("team", "teamNearLvlStr"), team.reborn, team.level));
        showHeadCount(find<Label>("Label_Num", &row), team.membercnt);
        find<Button>("Button_Apply", &row).onTap([this, leader = team.pid] { apply(leader); });
        selection.offer(row);
        // Only the first team of all is selected beforehand, not the first of each page.
        if (place == 1) selection.select(row);
    }

    // The toast only says that the request was sent. A refusal follows with a toast of its own.
    void apply(std::int64_t leader) {
        if (!selection.hasRow()) return uiNotify("", "", Error::Pls_Select_A_Team);
        // No toast if sendOnce() reports that it sent nothing.
        if (sendOnce(Message(Network::MsgTeamJoinRequest).int64(leader)))
            uiNotify("", "", Error::Send_Chat_Text_Success);
    }

    ListView& list = find<ListView>("ListView_NearTeam");
    RowSelection selection;
    Pager pager{find<Widget>("Button_down1"), find<Widget>("Button_down2"), find<Label>("Label_page"), 8,
                [this] { redraw(); }};
};

// The server checks whether the player may use these actions.

const PlayerMenu::Kind menus[] = {
    {.screen = "TeamCaptainFunction",
     .actions = {{"btn_Transfer", PlayerMenu::sendAbout<Network::MsgTeamSetLeaderRequest>},
                 {"btn_KickOut", PlayerMenu::sendAbout<Network::MsgTeamKickPlayerRequest>}},
     .isCover = true}};

// These names have to match the strings given to showPage() and showPlayerMenu() above.
const ScreenOf<TeamMainPanel> window{"TeamMainPanel"};
const ScreenOf<TeamPanel> myTeam{"TeamPanel"};
const ScreenOf<TeamNearPanel> nearby{"TeamNearPanel"};
const ScreensOf<PlayerMenu> memberMenu{menus};

} // namespace
