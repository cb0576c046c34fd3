// Lists the guilds that attack the city and the alliances. The player's guild can apply to attack, too.
#include "core/social_func.h"
#include "logic/guild/city_war.h"
#include "logic/guild/guild_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "screens/guild/guild_rows.h"

#include <algorithm>

namespace {

using namespace GuildData;
// Returns a reference, because the panel both sends this number and overwrites it. It lives
// outside the panel, so the next panel that opens sends the number stored by the last one.
int& listVersion() { return g_is_LCZB_Applicate->Version; }

// The total goes into the request, so it has to be known first. At zero nothing is sent; the
// answer with the count calls this again.
void requestAlliances() {
    if (getAllyTotalCnt() > 0)
        sendRequest(Message(Network::MsgGetGuildAllyPageRequest).int32(1).int32(getAllyTotalCnt()));
}

class LongChengApplicatePanel final : public Screen {
public:
    explicit LongChengApplicatePanel(const OpenArgs& open) : Screen(open) {
        find<Label>("Label_1_2_3_0").setText(holdingGuild().value_or("无"));
        showNextSiege(find<Label>("Label_1_2_3"));
        offerRules("Button_24", "LongChengAppDesSM");
        offerRules("Button_24_0", "LongChengAppDesGZ");
        // A tap on the panel itself closes the open rules page, if there is one.
        layout().onTap([this] {
            if (rules) rules->close();
        });
        find<Button>("Button_50").onTap(CommonFunc::showGuildAlliancePanel);
        find<Button>("Button_accept_0").onTap([] { sendOnce(Message(Network::MsgGuildApplyGCZRequest)); });
        // The constructor leaves both lists unfilled. They are built by refreshView() when answers
        // arrive.
        sendRequest(Message(Network::MsgGuildGCZAttackListRequest).int32(listVersion()));
        requestAlliances();
    }

    // Alliance news runs in steps: a created, joined or left alliance asks for the count, the
    // count asks for the page, and the page redraws the lists.
    void onEvent(const Event& event) override {
        const auto answers = [&event](std::initializer_list<std::string_view> sources) {
            return isFrom(event, "msg_finish", sources);
        };
        if (answers({"HandleMessageCreateGuildAllyResponse", "HandleMessageJoininGuildAllyResponse",
                     "HandleMessageLeaveGuildAllyResponse"})) {
            requestAllianceCount();
        } else if (answers({"HandleMessageGetGuildAllyCntResponse"})) {
            requestAlliances();
            refreshView();
        } else if (answers({"HandleMessageGuildGCZAttackListResponse"}) && hasSucceeded(event)) {
            // Stored after a success alone, so a failed answer leaves the old version for the next
            // request.
            listVersion() = static_cast<int>(event.value(2).num());
            refreshView();
        } else if ((answers({"HandleMessageGuildApplyGCZResponse"}) && hasSucceeded(event)) ||
                   answers({"HandleMessageGuildGCZAttackListNotify", "HandleMessageGetGuildAllyPageResponse",
                            "HandleMessageGetGuildAllyMemberPageResponse"})) {
            refreshView();
        }
    }

private:
    // It has no close button. Opened on its own, it closes with a touch outside.
    void onOpened() override {
        // Inside another screen, such as a tab of the city war window, it keeps the place given by
        // its parent.
        if (dynamic_cast<Screen*>(parent())) return;
        setPosition(windowPlace);
        closeOnTouchOutside();
    }

    void offerRules(const char* button, const char* page) {
        find<Button>(button).onTap([this, page] {
            // Both rule buttons share this reference, so the second button does nothing while the
            // page of the first is open.
            if (rules) return;
            rules = addPopup(*this, page);
        });
    }

    // Builds both lists anew from the guild data, which makes it fit for repeated calls.
    void refreshView() {
        const int applied = getGCZAttackGuildCnt();
        auto& left = find<ListView>("ListView_103_L");
        left.clear();
        for (int row = 0; row < applied; ++row)
            find<Label>("Label_LModel", &left.addItem()).setText(getGCZAttackGuildName(row));

        auto& right = find<ListView>("ListView_103_R");
        right.clear();
        // The total can be ahead of the rows received: with a total of 12 and 10 at hand, rows 0
        // to 9 are read.
        for (int row = 0; row < std::min(getAllyTotalCnt(), getAllyCurCnt()); ++row) {
            const std::string leader = getAllyLeaderGuildName(row);
            if (leader.empty()) continue;
            Widget& item = right.addItem();
            find<Label>("Label_RModel", &item).setText(leader + "的联盟");
            // While no guild has applied, the alliances get their rows but these stay hidden.
            item.setVisible(applied > 0);
        }
    }

    NodeRef<Screen> rules; // the page that is open
};

const ScreenOf<LongChengApplicatePanel> registered{{"LongChengApplicatePanel", nullptr, "LongChengApply"}};

} // namespace
