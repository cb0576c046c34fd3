// The guild's window. A player without a guild sees only the list of guilds in it.
#include "core/audio_func.h"
#include "core/enums.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/guild_marks.h"
#include "screens/parts/news.h"
#include "screens/tabs/tab_hub.h"

namespace {

// Sets up the guild window as a hub of tabs and decides which tabs are listed and which one opens
// first. Membership of a guild governs both: without one, the list of guilds is the sole tab.
// Events that found, leave, lose or switch a guild rebuild the tabs and send the player back to
// the start.
constexpr int listTab = 2;

const Hub guild{.screen = "GuildPanel",
                .tabs = {{1, "GuildInfoPanel", "", "guild_xinxi"},
                         {listTab, "GuildListPanel", "", "guild_liebiao"},
                         {3, "GuildWarehousePanel", "", "guild_cangku_t"},
                         {4, "GuildActivityPanel", "", "guild_huodong"},
                         {5, "GuildRedbagPanel", "", "guild_hb", "", g_getvalue_isGuildRedbag},
                         {6, "GuildEventInfo", "", "guild_shijian"},
                         {7, "GuildtutengPanel", "", "word_tuteng", "", g_getvalue_isGuildTuteng},
                         {8, "GuildShopPanel", "", "word_guildshop"}},
                .list = "ListView_18",
                .swapsTabPictures = true,
                .reloadsOpenTab = true};

class GuildPanel final : public TabHub {
public:
    // build is called here and not left to the base class, because during the base constructor the
    // overrides of isListed and firstTab below wouldn't be reached yet.
    explicit GuildPanel(const OpenArgs& open) : TabHub(open, guild) { build(); }

    void onEvent(const Event& event) override {
        const bool succeeded = hasSucceeded(event);
        const bool left = event.is("msg_finish", "HandleMessageLeaveGuildResponse") && succeeded;
        const bool founded = event.is("msg_finish", "HandleMessageCreateGuildResponse") && succeeded;
        // Opening the window builds the tabs again without touching returnsToFirstTab, so a tab
        // asked for by number can still be honoured.
        if (event.name == "ui_open" && event.target == "GuildPanel") return build();
        if (left) gdvorlen::clear_module("red_envelop");
        // Played here, because the guild list is closed before it hears of the new guild.
        if (founded) AudioFunc::playSound(SoundEffect::wing);
        if (left || founded || (event.is("ui_notify", "SwitchGuildInfoEx") && succeeded) ||
            (event.is("msg_change", "HandleMsgUpdPlayerAllyIDNotify") && !GuildData::hasGuild())) {
            // Set before build, so that firstTab sees it during the rebuild. It is not reset
            // afterwards.
            returnsToFirstTab = true;
            build();
        }
    }

private:
    bool isListed(const HubTab& tab) const override { return GuildData::hasGuild() || tab.number == listTab; }

    // Without a guild the answer is the list, whatever was wanted. With one, a wanted tab of 0
    // becomes 1 and 4 stays 4, until a change of guild has made the first tab the answer.
    int firstTab(int wanted) const override {
        if (!GuildData::hasGuild()) return listTab;
        return returnsToFirstTab ? 1 : std::max(wanted, 1);
    }

    bool returnsToFirstTab = false;
};

const ScreenOf<GuildPanel> registered{"GuildPanel"};

} // namespace
