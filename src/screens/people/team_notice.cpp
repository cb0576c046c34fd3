/*
 * A tip whose four buttons each post a different call for team members. A call is put together
 * from numbered text pieces, the leader's id and, for two of the calls, a map. The treasure house
 * map is picked when the tip opens, the instance in a drop-down box; both end up in `maps`, where
 * post() finds them. The leader's rebirths and level decide which calls are allowed, and success
 * is reported only when the chat response arrives.
 */
#include "core/enums.h"
#include "core/system_func.h"
#include "core/team_data_func.h"
#include "logic/role/hero_data.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/news.h"
#include "screens/parts/tip.h"
#include "screens/people/team_rows.h"
#include "value/text.h"

namespace {

// The values are also the numbers in the names of the buttons and images, the indexes of
// `levelNeeded` and the keys of `maps`, so they can't be reordered alone.
enum Call { General = 1, Instance, TreasureHouse, OwnWords };
constexpr int levelNeeded[] = {0, 60, 65, 50, 0}; // indexed by Call; after a rebirth, no level is needed

// Pieces 3 to 5 end with the start of a team link.
std::string piece(int number) {
    return SystemFunc::getString(format("team_panel_sendword_chat_text%d", number));
}

// Posts a call for members to the chat. The core opens it with the leader's id, rebirths and level.
class TeamCaptainNotice final : public Tip {
public:
    // If one of the three arguments is missing, the tip still opens, but post() does nothing.
    explicit TeamCaptainNotice(const OpenArgs& open)
        : Tip(open), leader(open.value(1).num()), reborn(int(open.value(2).num())),
          level(int(open.value(3).num())), knowsLeader(open.value(1) && open.value(2) && open.value(3)) {
        for (int call = General; call <= OwnWords; ++call)
            find<Button>(format("Button_%d", call)).onTap([this, call] { post(call); });
        find<Widget>("Image_2").onTap([this] { unfold(); });
        // Shows the level that is needed, "0转65级", in the place where the chosen instance would
        // stand.
        if (!mayPost(Instance)) words(Instance).setText(teamLevelText(0, levelNeeded[Instance]));
        if (const TeamMap* house = g_treasure_house_data_get(reborn, level)) choose(TreasureHouse, *house);
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageChatResponse") && hasSucceeded(event))
            uiNotify("", "", Error::Send_Chat_Text_Success);
    }

private:
    // Without a rebirth, a leader of level 62 may post General and TreasureHouse but not Instance,
    // which needs 65.
    bool mayPost(int call) const { return reborn > 0 || level >= levelNeeded[call]; }
    Label& words(Call call) { return find<Label>("Label_Text", &find<Widget>(format("Image_%d", call))); }

    void choose(Call call, const TeamMap& map) {
        maps[call] = map.mapid;
        words(call).setText(teamLevelText(map.reborn, map.level));
    }

    void post(int call) {
        if (!knowsLeader || !HeroData::getPID()) return;
        if (!mayPost(call)) return uiNotify("", "", Error::Team_Leader_Not_Enough_Lvl);
        // Empty if nothing was typed or no map has been chosen for the call.
        const std::string text = wordsAndLink(call);
        if (text.empty()) return uiNotify("ChatPanelHelper::testChatText", "", Error::PlayerSpeakNothing);
        TeamDataFunc::sendWordChatText(format("%s%d%s]", piece(1), HeroData::getPID(), text));
    }

    std::string wordsAndLink(int call) {
        if (call == General) return format("%s%d", piece(3), leader);
        if (call == OwnWords) {
            const std::string& typed = find<TextField>("TextField_1").text();
            return typed.empty() ? "" : format("%s%s%d", typed, piece(5), leader);
        }
        // Has to come before maps[call], which would add a missing call with map 0.
        if (!maps.contains(call)) return "";
        // The map id is used twice, in the words and in the link. Leader 42 and map 7 give piece
        // 2, "7", piece 4 and "42,7".
        return format("%s%d%s%d,%d", piece(2), maps[call], piece(4), leader, maps[call]);
    }

    void unfold() {
        if (!mayPost(Instance) || dropBox) return;
        std::unique_ptr<Widget> box = loadWidget("TeamCaptainDropBox");
        if (!box) return;
        // A tap on the box itself closes it without a choice.
        box->onTap([this] { dropBox->remove(); });
        dropBox = addChild(std::move(box));
        const std::vector<TeamMap> instances = g_copy_of_team_data_get(reborn, level);
        // The rows get their own copy of the instances, so they don't depend on this function's
        // variable. Row numbers start at 1.
        fillList(find<ListView>("ListView_Item"), instances.size(),
                 [this, instances](Widget& row, int number) {
                     const TeamMap map = instances[number - 1];
                     find<Label>("Label_Name", &row).setText(teamLevelText(map.reborn, map.level));
                     row.onTap([this, &row, map] {
                         find<Widget>("Image_Select", &row).setVisible(true);
                         choose(Instance, map);
                         // Comes last, because the row that is handling the tap is part of the
                         // box.
                         dropBox->remove();
                     });
                 });
    }

    const std::int64_t leader;
    const int reborn, level;
    const bool knowsLeader;
    std::map<int, std::int64_t> maps; // by call
    NodeRef<> dropBox;
};

const ScreenOf<TeamCaptainNotice> registered{"TeamCaptainNotice"};

} // namespace
