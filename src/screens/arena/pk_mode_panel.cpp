/*
 * Offers a button for each targeting mode and asks the server to switch to the one tapped. The
 * choice is kept in sent until the response event arrives, which closes the panel and, on success,
 * names the new mode in a note. Closing brings the main interface back.
 */
#include "core/enums.h"
#include "core/layout_func.h"
#include "core/vlnotification.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/news.h"
#include "value/text.h"

namespace {

using namespace EntityProp;

constexpr int greenTip = 9;

struct Mode {
    int value;
    const char *name, *hint;
};
// The order is that of the buttons: the fourth entry, pk_Team, belongs to Button_PK4. The panel
// keeps pointers to the entries, which stay valid because the array lives as long as the program.
constexpr Mode modes[] = {
    {pk_Peace, "和平", ",上划可选中所有玩家"},          {pk_Red, "善恶", ",上划只选中灰名和红名玩家"},
    {pk_Guild, "行会", ",上划只选中非本行会玩家"},      {pk_Team, "组队", ",上划只选中队伍以外的玩家"},
    {pk_GuildEnemy, "敌对", ",上划只选中敌对行会玩家"}, {pk_Any, "全体", ",上划可选中所有玩家"}};

void frameWhilePressed(Button& button) {
    Node& frame = button.addChild(LayoutFunc::getScale9Sprite("main_ui", "pkBtnSel"));
    frame.setVisible(false);
    button.onTouch([&frame](const Touch& touch) {
        // A move leaves the frame as it is; any other phase after the start hides it.
        if (touch.phase != TouchPhase::Moved) frame.setVisible(touch.phase == TouchPhase::Began);
    });
}

// Chooses which other players count as targets.
class PkModePanel final : public Screen {
public:
    explicit PkModePanel(const OpenArgs& open) : Screen(open) {
        closeOnTap(layout());
        int tag = 0;
        for (const Mode& mode : modes) {
            auto& button = find<Button>(format("Button_PK%d", ++tag));
            frameWhilePressed(button);
            button.onTap([this, &mode] { ask(mode); });
        }
    }

    void onEvent(const Event& event) override {
        if (!event.is("msg_finish", "HandleMessageSetPlayerPkModeResponse")) return;
        // sent is null if a response arrives before a choice was made here; the panel then closes
        // without a note.
        if (sent && hasSucceeded(event))
            vlnotification::addNote({{format("已切换到%s模式", sent->name) + sent->hint, {}}}, greenTip);
        close();
    }

private:
    void onClosed() override { showMainInterface(); }

    void ask(const Mode& mode) {
        // Refused here without asking the server, so the panel stays open for another choice.
        if (mode.value == pk_GuildEnemy && HeroData::getProp(attr_guild_id) == 0)
            return g_client_errorcode_notify("error_guild_pkmode_cant_change");
        sent = &mode;
        sendRequest(Message(Network::MsgSetPlayerPkModeRequest).int32(mode.value));
    }

    const Mode* sent = nullptr;
};

const ScreenOf<PkModePanel> registered{"PkModePanel"};

} // namespace
