// The pop-ups for adding members to a team: applications, invitations, and the settings for
// automatic answers.
#include "core/enums.h"
#include "core/team_data_func.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/pager.h"
#include "screens/parts/rest.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/tip.h"
#include "screens/people/team_rows.h"
#include "value/text.h"

namespace {

// Lists the applications that the core holds. A tap sends a decision, the response removes the
// application it was about, and the tip closes when none is left.
class TeamCaptainApply final : public Tip {
public:
    explicit TeamCaptainApply(const OpenArgs& open) : Tip(open) {
        keepMainInterfaceHidden();
        redraw();
    }

    // The application is used up even if the server refuses the decision.
    void onEvent(const Event& event) override {
        if (!event.is("msg_finish", "HandleMessageTeamMakeDecisionResponse")) return;
        // Field 0 is the `opid` that decide() stored with the request. It names the application
        // that was answered, whichever row that is in by now.
        if (answersRequest(Network::MsgTeamMakeDecisionRequest))
            g_team_apply_data_remove(answeredRequest()->fields[0].value.num());
        // Checked after the removal, so the answer to the last application closes the tip.
        if (g_team_apply_data_size() == 0) return close();
        afterTouch(list, [this] {
            redraw();
            letRest(list, 0.3); // another tap would decide about the next applicant
        });
    }

private:
    // These values are sent to the server.
    enum Decision { Agree = 1, Refuse = 2 };

    // Works on a copy of the applications, so all rows come from the same state even if the core's
    // list changes meanwhile. The button handlers take only the applicant's id and leave the rest
    // to decide(), which looks it up again.
    void redraw() {
        fillList(
            list, g_team_apply_data_size(), [this, all = gdTeamApplyData->all()](Widget& row, int number) {
                const TeamApplication& one = all[number - 1];
                showListedPlayer(row, {one.pid, one.name, one.reborn, one.level, one.job});
                find<Button>("Button_Agree", &row).onTap([this, pid = one.pid] { decide(pid, Agree); });
                find<Button>("Button_Refuse", &row).onTap([this, pid = one.pid] { decide(pid, Refuse); });
                selection.offer(row);
                if (number == 1) selection.select(row);
            });
    }

    // Finds the application by its applicant, who may have applied again since the row was drawn.
    void decide(std::int64_t applicant, Decision decision) {
        const TeamApplication* application = gdTeamApplyData->find(applicant);
        if (!application) return; // it has been answered since, while the finger was on its row
        // The key holds the `opid`, so a second tap on the same application sends nothing while
        // the first is unanswered, but other applications can still be decided. onEvent() relies
        // on the `opid` being the first field.
        sendUnlessPending(
            {Network::MsgTeamMakeDecisionRequest, {application->opid}},
            Message(Network::MsgTeamMakeDecisionRequest).int64(application->opid).int16(decision));
    }

    ListView& list = find<ListView>("ListView_Name");
    RowSelection selection;
};

// Offers players from three sources. Nearby players and guild members are drawn at once from the
// core's data. Friends have to be requested first and are drawn when the response arrives.
class TeamCaptainInvite final : public Tip {
public:
    explicit TeamCaptainInvite(const OpenArgs& open) : Tip(open) {
        for (const Tab each : {Nearby, Friends, Guild}) button(each).onTap([this, each] { choose(each); });
        choose(Nearby);
    }

    void onEvent(const Event& event) override {
        // players() goes by the current tab, so a response that comes after a change of tab just
        // draws the new tab again.
        if (event.is("ui_notify", "HandleMessageRelationListResponse")) redraw();
    }

private:
    // The values are also the numbers in the button names.
    enum Tab { Nearby = 1, Friends, Guild };

    Button& button(Tab of) { return find<Button>(format("Button_%d", of)); }

    // Keeps the page number.
    void choose(Tab chosen) {
        // Clears the old tab before it lights the new one. On the first call both are Nearby, and
        // the other order would leave its button unlit.
        button(tab).setFocused(false);
        tab = chosen;
        button(tab).setFocused(true);
        if (tab == Nearby) TeamDataFunc::getNearbyGhostData();
        if (tab != Friends) return redraw();
        // Removes the old tab's rows while the friends are on their way. Filling has to stop
        // first, or it could add more of the old rows to the cleared list.
        stopFilling(list);
        list.clear();
        sendRequest(Message(Network::MsgRelationListRequest).int8(0));
    }

    std::vector<ListedPlayer> players() const {
        std::vector<ListedPlayer> listed;
        if (tab == Nearby)
            for (const NearbyPlayer& one : gdNearbyPlayerData->all())
                listed.push_back({one.pid, one.name, one.reborn, one.level, one.job});
        else
            for (const Acquaintance& one : (tab == Friends ? gdFriendsData : gdGuildMemberData)->all())
                listed.push_back({one.pid, one.name, one.reborn, one.level, 0});
        return listed;
    }

    void redraw() {
        const std::vector<ListedPlayer> all = players();
        pager.setRows(all.size());
        // Row numbers start at 1 on each page, while `all` holds every page. On page 2, with 6
        // rows to a page, `before` is 6, so row 1 shows all[6], the seventh player.
        fillList(list, pager.onPage(all).size(),
                 [this, all, before = pager.rowsBefore()](Widget& row, int number) {
                     const ListedPlayer& player = all[before + number - 1];
                     showListedPlayer(row, player);
                     selection.offer(row);
                     find<Button>("Button_Invite", &row).onTap([pid = player.pid] {
                         sendRequest(Message(Network::MsgTeamInviteRequest).int64(pid));
                     });
                 });
    }

    // Drops the friends and nearby players but keeps the guild members.
    void onClosed() override {
        g_friends_data_clear();
        g_nearby_player_data_clear();
    }

    Tab tab = Nearby;
    ListView& list = find<ListView>("ListView_Name");
    RowSelection selection;
    Pager pager{find<Widget>("Button_down1"), find<Widget>("Button_down2"), find<Label>("Label_page"), 6,
                [this] { redraw(); }};
};

// The server stores the two switches. Each time this opens, it sends the saved choice again. Only then does
// the server learn of a box that was cleared by ticking the other one.
class TeamCaptainSet final : public Tip {
public:
    explicit TeamCaptainSet(const OpenArgs& open) : Tip(open) {
        // Both boxes first take the state from the role's properties. A saved choice to accept or
        // refuse then overrides it, while Neither leaves it as it is.
        offer(accept, refuse);
        offer(refuse, accept);
        const std::int64_t saved = savedForRole(savedKey).num();
        if (saved == Refuses) restore(refuse, accept);
        if (saved != Accepts && saved != AcceptsOfOld) return;
        restore(accept, refuse);
        // Replaces a saved 1 with 2, the present value for accepting.
        save();
    }

private:
    // The numbers are saved for the role, so they must keep their meaning.
    enum Choice { AcceptsOfOld = 1, Accepts, Refuses, Neither };
    static constexpr char savedKey[] = "team_captain_set";

    // send() reports the box as it is at that moment, so set the tick before calling it.
    struct Switch {
        CheckBox& box;
        int property;
        void send() const { g_send_func_msg(FuncProp::TeamConfig, property, box.isTicked()); }
    };

    // The handler keeps references to both switches. Pass only the members `accept` and `refuse`,
    // which live as long as the tip, and no temporaries.
    void offer(const Switch& own, const Switch& other) {
        own.box.setTicked(HeroData::getProp(own.property) > 0);
        own.box.onChange([this, &own, &other](bool ticked) {
            if (ticked) other.box.setTicked(false);
            own.send();
            save();
        });
    }

    static void restore(const Switch& on, const Switch& off) {
        on.box.setTicked(true);
        on.send();
        off.box.setTicked(false);
        off.send();
    }

    // Asks `accept` first, so it wins if both boxes are ticked.
    void save() const {
        const Choice choice = accept.box.isTicked() ? Accepts : refuse.box.isTicked() ? Refuses : Neither;
        saveForRole(savedKey, choice);
    }

    const Switch accept{find<CheckBox>("CheckBox_1"), EntityProp::attr_team_auto_accept},
        refuse{find<CheckBox>("CheckBox_2"), EntityProp::attr_team_auto_refuse};
};

const ScreenOf<TeamCaptainApply> applications{"TeamCaptainApply"};
const ScreenOf<TeamCaptainInvite> invitations{"TeamCaptainInvite"};
const ScreenOf<TeamCaptainSet> settings{"TeamCaptainSet"};

} // namespace
