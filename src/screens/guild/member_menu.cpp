// The menu of what the player can do with one member of the guild.
#include "core/enums.h"
#include "core/game_data.h"
#include "logic/guild/guild_data.h"
#include "logic/people/social.h"
#include "screens/parts/look_fetcher.h"
#include "screens/parts/player_menu.h"
#include "screens/parts/questions.h"

namespace {

constexpr int removeQuestion = 27;

using Target = PlayerMenu::Target;

void viewMember(const Target& member) {
    requestPlayerData(member.pid, EntityProp::GetPlayerDataReason_MainUI);
}

// Pairs each button with the function that receives the chosen member. The button for removal is
// missing here because it needs the menu itself, and is set up in the constructor.
const PlayerMenu::Kind operations{
    "GuildOperatePanel",
    {{"Button_Detail", viewMember},
     {"Button_AddFriend", [](const Target& member) { g_request_add_friend(member.pid); }},
     {"Button_InviteTeam", PlayerMenu::sendAbout<Network::MsgTeamInviteRequest>},
     {"Button_ChangeMaster", PlayerMenu::sendAbout<Network::MsgGuildMasterResetRequest>}}};

class GuildOperatePanel final : public PlayerMenu {
public:
    explicit GuildOperatePanel(const OpenArgs& open) : PlayerMenu(open, operations) {
        const Target member{open.value(1).num(), GuildData::getGuildMemberNameByPID(open.value(1).num())};
        setTipsType(member.pid, member.name);
        // The menu closes even if dismiss does nothing because a request is pending.
        find<Button>("Button_DeleteMember").onTap([this, member] {
            dismiss(member);
            close();
        });
    }

private:
    void dismiss(const Target& member) {
        if (isPending({Network::MsgDeleteGuildMemberRequest, {member.pid}})) return;
        // The answer captures the member by value and not the menu, which is closed by the time
        // the player replies.
        const auto answer = onYes([member] { sendAbout<Network::MsgDeleteGuildMemberRequest>(member); });
        // Players who remove themselves aren't asked: the answer is called as if they had said
        // yes. They are recognised by name, not by id.
        if (member.name == GameData::getRoleName()) return answer(true);
        openFloatPanel(*parent(), removeQuestion, answer, {member.name}); // the question outlasts this menu
    }
};

// Reads operations while the program starts, so operations must stay defined above it.
const ScreenOf<GuildOperatePanel> registered{operations.screen};

} // namespace
