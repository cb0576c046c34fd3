// The guild's figures, its notice and its members.
#include "core/common_func.h"
#include "core/layout_func.h"
#include "core/seconds.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/guild_posts.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/guild/guild_rows.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/pager.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace GuildData;
using namespace GuildProp;
// Shows the guild's figures, funds, notice and a paged table of its members, and starts the
// actions on them. refresh takes a sorted snapshot of the members, and the figures, the pager and
// the table are all filled from it. Events that may alter the members or the figures lead to a new
// snapshot, while a changed notice redraws just the notice. The question about leaving also reads
// the snapshot, to see whether others remain and who is next in line.
constexpr int leaveQuestion = 25, handOverQuestion = 71, dissolveQuestion = 72;
constexpr int helpText = 109, upkeepPerLevel = 500, onlineChanged = 2011;

struct Member {
    Number pid, online, post, contribution, level;

    // The order of the tuple is the order of importance: online state, then rank of the post, then
    // contribution, then level. A later value counts just when the earlier ones are equal.
    auto standing() const { return std::tuple(online, guildPost(post).rank, contribution, level); }
};

// Sorted from the highest standing down, so an online member with a low post comes before an
// offline one with a high post. Members of equal standing keep their stored order. askToLeave
// depends on this order for its second entry.
std::vector<Member> sortedMembers() {
    std::vector<Member> all;
    for (const Key& id : gdvorlen::get_sub_id_table("guild", members)) {
        const Number pid = id.number();
        all.push_back({pid, getGuildMemberOnlineStateByPID(pid), getGuildMemberNicknameByPID(pid),
                       getGuildMemberContributionByPID(pid), getGuildMemberLevelByPID(pid)});
    }
    std::ranges::stable_sort(all, std::greater{}, &Member::standing);
    return all;
}

// Amounts up to 9,999,999 are written in full. Above that they are cut to units of ten thousand,
// not rounded: 12,345,678 becomes 1234万.
std::string contributionText(Number amount) {
    return amount > 9'999'999 ? format("%d万", amount / 10'000) : std::to_string(amount);
}

// An online state other than 1 counts as offline. Without a stored time the text gives no
// duration, and the same holds below one hour. 24 hours still read as hours, 25 as 1 day and 50 as
// 2 days.
std::string presenceText(const Member& member) {
    if (member.online == 1) return guildText("zaixian");
    const Number seen = getGuildMemberLastonlineByPID(member.pid);
    // A last visit later than the present world time would give a negative span, so it is raised
    // to 0.
    const Number hours = seen ? std::max<Number>(CommonFunc::getWorldTime() - seen, 0) / Seconds::hour : 0;
    return hours > 24 ? format("离线%d天", hours / 24) : hours ? format("离线%d小时", hours) : "离线";
}

class GuildInfoPanel final : public Screen {
public:
    explicit GuildInfoPanel(const OpenArgs& open) : Screen(open) {
        opens("Button_donate", "GuildDonatePanel");
        opens("Button_6", "GuildUpLevelPanel");
        opens("Button_SQ", "GuildAppListPanel");
        // Looked up with seek first, because this button may be absent from the layout.
        if (seek("Button_list")) opens("Button_list", "GuildAppListPanel");
        opens("Button_changeNotice", "GuildDeclarationPanel");
        offerHelp(find<Button>("Button_help_0_0"), *this, helpText);
        find<Button>("Button_exit").onTap([this] { askToLeave(); });
        refresh();
        showNotice();
    }

    void onEvent(const Event& event) override {
        // A refresh clears and refills the table, so it is handed to afterTouch together with the
        // table instead of being run at once.
        if (changesMembers(event)) afterTouch(table, [this] { refresh(); });
        if (isFrom(event, "msg_finish",
                   {"HandleMessageGuildPlacardNotify", "HandleMessageGuildPublicNoticeNotify"}) ||
            (event.is("msg_change", "HandleMessageSyncGuildExStringDataNotify") &&
             event.value(2) == guild_public_notice))
            showNotice();
        if (event.is("msg_finish", "HandleMsgGetGuildOpRecordResponse")) addPopup(*this, "GuildRecordPanel");
    }

private:
    // Donations and level-ups count when they succeeded. A changed player property counts just
    // when it is the guild contribution, and an online notice just when its first value is the
    // code for a changed state. The remaining notices count without further conditions.
    static bool changesMembers(const Event& event) {
        if (isFrom(event, "msg_finish",
                   {"HandleMessageGuildDonateResponse", "HandleMessageGuildLevelUpResponse"}))
            return hasSucceeded(event);
        if (event.is("msg_change", playerChanged))
            return hasSucceeded(event) && event.value(2) == EntityProp::attr_guild_contribution;
        if (event.is("msg_change", "HandleMessageSyncGuildMemberOnlineNotify"))
            return event.value(1) == onlineChanged;
        return event.is("msg_finish", "HandleMessageMyGuildInfoNotify") ||
               isFrom(event, "msg_change",
                      {"HandleMessageGuildMemberChangeNotify", "HandleMessageGuildMemberInfoNotify",
                       "HandleMessageGuildMasterResetResponse", "HandleMessageGuildMemberChangeNotifyEx"});
    }

    // The name of the screen is kept as a bare pointer until the tap, so it must be a literal or
    // live at least as long as the button.
    void opens(const char* button, const char* screen) {
        find<Button>(button).onTap([this, screen] { addPopup(*this, screen); });
    }

    // The snapshot comes first, because everything after it reads listed. The new list may be
    // shorter, so the page is brought back into range before its rows are shown.
    void refresh() {
        listed = sortedMembers();
        pager.setRows(listed.size());
        pager.stayWithinPages();
        // Written after the pager has been set, so that this text is the one that stays for an
        // empty list.
        if (listed.empty()) find<Label>("Label_Page").setText("1/0");
        showFigures();
        showFunds();
        showPage();
    }

    void showFigures() {
        // The master is looked up among the members first. If none of them holds that post, as
        // with an empty list, the name stored for the guild is used.
        const auto master = std::ranges::find(listed, post_master, &Member::post);
        const Number level = getGuildProp(guild_level);
        find<Label>("guildname").setText(getMyGuildName());
        find<Label>("guilder").setText(master == listed.end() ? getMyGuildMasterName()
                                                              : getGuildMemberNameByPID(master->pid));
        find<Label>("guildrank").setNumber(getGuildProp(guild_rank));
        find<Label>("guildlvl").setNumber(level);
        // Counts the members in the snapshot against the limit for the guild's level.
        find<Label>("guildpeople").setText(format("%d/%d", listed.size(), getGuildMaxmember(level)));
        find<Label>("mydevote").setText(contributionText(ownContribution()));
        find<Label>("myduty").setText(getDefaultNickname(ownGuildPost()));
        find<Button>("Button_SQ").setEnabled(leadsGuild());
    }

    // The cost is read from the row of the next level. At the top that row doesn't apply, so the
    // text is fixed and the bar is given 1 of 1, which fills it. The upkeep grows with the level:
    // level 3 needs 3 * 500 = 1500.
    void showFunds() {
        const Number level = getGuildProp(guild_level), funds = getGuildProp(guild_money);
        const Number cost = gdGuilddata[level + 1]["upgrade"].num(), upkeep = level * upkeepPerLevel;
        const bool isAtTop = level >= Number(gdGuilddata.value().length());
        find<Label>("guildcash").setText(isAtTop ? "已满阶" : format("%d/%d", funds, cost));
        showProgress(find<ProgressBar>("ProgressBar_zj"), isAtTop ? 1 : funds, isAtTop ? 1 : cost);
        find<Label>("Label_11")
            .setText(format("每周一凌晨0：00，扣除%d行会资金，资金不足时，行会将自动解散。", upkeep));
        showNeed(find<Label>("guildcash_0"), funds, upkeep);
    }

    // An empty notice is replaced by a hint in grey, and a real one is white. The colour has to be
    // set in both cases, since the same label is used again.
    void showNotice() {
        const Text notice = getGuildStringProp(guild_public_notice);
        auto& label = find<Label>("Label_22");
        label.setText(notice.empty() ? SystemFunc::getString("guild.label.guildinfo.Placrad.tip") : notice);
        label.setColour(notice.empty() ? Colour{166, 166, 166} : Colour{255, 255, 255});
    }

    // Rows exist for the current page alone, so turning the page rebuilds the table.
    void showPage() {
        table.clear();
        for (const Member& member : pager.onPage(listed)) addRow(member);
    }

    void addRow(const Member& member) {
        // Copied because the taps below capture it. The member itself belongs to listed, which the
        // next refresh replaces.
        const Number pid = member.pid;
        const bool isOnline = member.online == 1;
        Widget& row = addGuildRow(table, 49);
        offerPosts(row, pid, isOnline);
        // Returns the label, so that a column can override the common colour, as the post does for
        // members who are online.
        const auto cell = [&](const char* column, const Text& text) -> Label& {
            Label& label = addCell(row, std::string("guild.member.title.") + column, text);
            label.setColour(isOnline ? Colour{204, 193, 189} : Colour{137, 122, 117});
            return label;
        };
        cell("name", getGuildMemberNameByPID(pid));
        cell("job", jobText(getGuildMemberJobByPID(pid)));
        cell("level", format("%d%s%d", getGuildMemberRebornByPID(pid),
                             LayoutFunc::getString("common", "reborn"), member.level));
        cell("contribution", contributionText(member.contribution));
        cell("onlinestate", presenceText(member));
        Label& post = cell("nickname", getDefaultNickname(member.post));
        if (isOnline) post.setColour(*g_get_color(guildPost(member.post).colour));
        // The row's action gets the player's id and not a position, so it still means the same
        // player after the list has been sorted again.
        addTextItem(row, "guild.member.title.operate").onTap([this, pid] { operateOn(pid); });
    }

    void offerPosts(Widget& row, Number pid, bool isOnline) {
        std::unique_ptr<Widget> made = loadWidget("GuildPostButton");
        if (!made) return;
        // Ownership passes to the row, and the reference stays valid as long as the row does. The
        // tap handler sits on the button itself and can rely on it.
        auto& button = static_cast<Widget&>(row.addChild(std::move(made)));
        find<Widget>("nickname_bg", &button).setGrey(!isOnline);
        button.onTap([this, &button, pid] {
            Screen* posts = addPopup(*this, "Combobox", {pid});
            if (!posts) return;
            const Point corner = button.toWorld({});
            // Keeps the whole list on the canvas.
            posts->setPosition({corner.x, std::max(corner.y, posts->layout().size().h)});
        });
    }

    void operateOn(Number pid) { addPopup(*this, "GuildOperatePanel", {pid}); }

    // Three cases: a master with other members is asked to hand over first, a master alone is
    // asked about dissolving, and anyone else about leaving. The last two send the same request on
    // a yes.
    void askToLeave() {
        const bool isMaster = ownGuildPost() == post_master;
        if (isMaster && listed.size() > 1) {
            openFloatPanel(*this, handOverQuestion, [this](bool confirmed) {
                // The members may have been refreshed while the question was open, so the size is
                // checked again. The second in order of standing is the one offered.
                if (confirmed && listed.size() > 1) operateOn(listed[1].pid);
            });
            return;
        }
        openFloatPanel(*this, isMaster ? dissolveQuestion : leaveQuestion,
                       onYes([] { sendRequest(Message(Network::MsgLeaveGuildRequest)); }));
    }

    std::vector<Member> listed;
    ListView& table = find<ListView>("ListView_Members");
    // Ten members to a page. Turning the page also scrolls the table back to its start, which
    // refresh doesn't ask for. The pager is declared after the table because its callback uses it.
    Pager pager{find<Widget>("Button_pageup"), find<Widget>("Button_pagedown"), find<Label>("Label_Page"), 10,
                [this] {
                    table.scrollTo({});
                    showPage();
                }};
};

const ScreenOf<GuildInfoPanel> registered{"GuildInfoPanel"};

} // namespace
