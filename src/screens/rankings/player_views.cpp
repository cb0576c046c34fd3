// Shows other players and their companion heroes with what they wear, on the map and beside the rankings.
#include "core/common_func.h"
#include "core/game_data.h"
#include "core/log.h"
#include "core/other_players.h"
#include "logic/companions/user_hero.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "screens/figures/paper_doll.h"
#include "screens/figures/treasure_slots.h"
#include "screens/parts/effect.h"
#include "screens/parts/player_actions.h"
#include "value/text.h"

namespace {

using namespace EntityProp;

// The levels of enhancement lie one after another by slot, so slot 3 reads the property three
// after attr_enhance_lv_weapon.
Wearer viewedPlayer() {
    return {.items = gdOtherUserItem,
            .model = modelOfViewed,
            .strength = [](const Item&,
                           int slot) { return CommonFunc::getRoleExdata(attr_enhance_lv_weapon + slot); },
            .showsInfusions = true,
            .tell = [](const Item& item) { CommonFunc::showItemCompareTips(item.idx, TipsType::TAG_Tips); }};
}

// Changes a view of the player into one of that player's hero.
Wearer heroOf(std::int64_t player, Wearer wearer, decltype(&modelOfRole) modelOf) {
    // The hero's equipment is looked up 300 positions below the player's, so a slot at position 5
    // moves to -295. The wearer is a copy, which leaves the caller's slots as they were.
    constexpr int heroPositions = -300;
    for (EquipSlot& slot : wearer.slots) slot.position += heroPositions;
    // The hero is looked up by the player's id each time a layer is drawn, so no pointer to it is
    // kept in the figure. If the data has gone by then, the layer stays empty.
    wearer.model = [player, modelOf](int layer) -> std::string {
        using namespace HeroModelType;
        const OtherUserHeroPtr hero = g_other_user_hero_data_get(player);
        if (!hero || layer == Type_Shield) return "";
        const std::int64_t look = hero->exdata[layer == Type_Cloth    ? attr_player_cloth
                                               : layer == Type_Weapon ? attr_player_weapon
                                                                      : attr_wing_model];
        // Clothes are drawn even without a look of their own, by asking for -1. A weapon or wing
        // with look 0 gives an empty name.
        return look || layer == Type_Cloth ? modelOf(layer, look ? look : -1, hero->gender) : "";
    };
    return wearer;
}

// Common base of the views. The figure is made by dress() and not in the constructor, so a view
// can first check that it has something to show.
class PlayerView : public Screen {
public:
    using Screen::Screen;

protected:
    void dress(Wearer wearer) { doll.emplace(layout(), find<Widget>("Panel_Figure"), std::move(wearer)); }

    // The log names the screen that asked. Callers must stop on false, because the hero's data is
    // dereferenced without another check.
    bool hasHero(std::int64_t player) const {
        if (g_other_user_hero_data_get(player)) return true;
        Log::error(format("%s: player %d has no hero", info().file, player));
        return false;
    }

    std::optional<PaperDoll> doll;
};

// Shows the player that was touched on the map, or that player's hero if value 1 is true.
class ShowRolePanel final : public PlayerView {
public:
    explicit ShowRolePanel(const OpenArgs& open) : PlayerView(open) {
        const bool ofHero = bool(open.value(1));
        const std::int64_t player = GameData::getOtherRolePid();
        // This has to come before the name is set, which reads straight from the hero's data.
        if (ofHero && !hasHero(player)) {
            close();
            return;
        }
        closeOnTap(layout());
        closeOnTap("Button_close");
        find<Label>("Label_Name")
            .setText(ofHero ? g_other_user_hero_data_get(player)->name + "的英雄"
                            : GameData::getRoleName(false));
        const std::string guild = CommonFunc::getRoleExstr(attr_guild_id);
        // The brackets belong to the guild's name, so a player without a guild gets an empty label
        // and not "<>".
        find<Label>("Label_GuildName").setText(guild.empty() ? "" : "<" + guild + ">");
        dress(ofHero ? heroOf(player, viewedPlayer(), modelOfRole) : viewedPlayer());
        // The number of the button is cast to the action, so buttons and values of PlayerAction
        // have to be numbered alike from 1 to 5.
        for (int tag = 1; tag <= 5; ++tag)
            find<Button>(format("Button_right%d", tag)).onTap([this, tag] { act(PlayerAction{tag}); });
    }

private:
    void onOpened() override { uiMessage("isOpenShowRolePanel"); }
    void onClosed() override { uiMessage("isCloseShowRolePanel"); }

    void act(PlayerAction action) {
        // The player is asked for at the time of the tap. Choosing to chat closes the panel,
        // unless there is no player, in which case it stays open.
        const std::int64_t player = GameData::getRoleId(false);
        actTowards(action, player, GameData::getRoleName(false));
        if (player && action == PlayerAction::Chat) close();
    }
};

class RankCharacterPanel final : public PlayerView {
public:
    explicit RankCharacterPanel(const OpenArgs& open) : PlayerView(open) {
        dress(viewedPlayer());
        showTreasures(layout(), false, CommonFunc::showBaowuCompareTips);
        find<Label>("Label_Name_0").setText(GameData::getRoleName(false));
        // owner() is called on the tap and not here, because the view finds the screen around it
        // through its parents.
        find<Button>("Button_designation").onTap([this] { addPopup(owner(), "DressUpPanel"); });
        auto& stronger = find<Button>("Button_GetStrong");
        addEffect(stronger, Effect::roleSparks);
        stronger.onTap([] {
            openScreen("SmallAssistant");
            closeScreen("MainPanel");
        });
    }

    void onEvent(const Event& event) override {
        // This flips between two sets, so the sender must know which one is shown. The figure
        // exists by now, as the constructor makes it on every path.
        if (event.is("ui_msg", "ShowPassingEquipMsg")) doll->switchLegend();
    }

private:
    // The rankings replace this view when the player puts something on, which must not close its pop-up.
    Node& owner() {
        // Takes the nearest screen above this view. A view that stands alone has none and owns its
        // pop-up itself.
        for (Node* above = parent(); above; above = above->parent())
            if (dynamic_cast<Screen*>(above)) return *above;
        return *this;
    }
};

// Opened with the player and the row in the chart of heroes.
class OtherHeroPanel final : public PlayerView {
public:
    explicit OtherHeroPanel(const OpenArgs& open) : PlayerView(open) {
        const std::int64_t player = open.value(1).num();
        // Without a hero the view stays empty but open, with no name and no figure, unlike the
        // panel on the map, which closes.
        if (!hasHero(player)) return;
        find<Label>("Label_Name")
            .setText(
                gdvorlen::get_sub_data("rank", "rankTableName_888", open.value(2).num(), "str_4").text());
        // The empty model is a placeholder, since heroOf() puts its own in place. No `tell` or
        // `strength` is given here, so those keep their defaults.
        dress(heroOf(player, {.items = gdOtherUserItem, .model = {}}, modelOfHero));
    }
};

const ScreenOf<ShowRolePanel> onMap{"showRolePanel"};
const ScreenOf<RankCharacterPanel> ranked{"rankcharacterpanel"};
const ScreenOf<OtherHeroPanel> rankedHero{"OtherHeroPanel"};

} // namespace
