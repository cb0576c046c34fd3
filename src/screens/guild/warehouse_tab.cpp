// The guild's warehouse beside the bag, in two of the core's grids.
#include "core/common_func.h"
#include "core/guild_warehouse.h"
#include "logic/client/user_data.h"
#include "logic/enums.h"
#include "logic/guild/guild_posts.h"
#include "logic/items/clear_picks.h"
#include "logic/notices/client_error.h"
#include "screens/guild/warehouse.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"

namespace {

// Used for the grid as well as for the search in pickTier, so that the picks cover the places on
// show.
constexpr int places = 300;

// Replaces the picks with the warehouse items that fit a tier. Both limits must hold: for tier 3,
// with limits 1 and 100, an item of reborn 1 and level 90 is picked, but one of reborn 2 and level
// 60 isn't.
void pickTier(std::int64_t number) {
    g_equip_clear_data_clear();
    // A number outside the table leaves the picks empty, so a following destroyPicks sends
    // nothing.
    if (number < 1 || number > std::ssize(destroyTiers)) return;
    const DestroyTier& tier = destroyTiers[number - 1];
    for (int place = 0; place < places; ++place) {
        const auto item = CommonFunc::getItemToGuildWarehouseByPos(CommonFunc::firstWarehousePlace + place);
        if (item && item->reborn <= tier.reborn && item->level <= tier.level)
            g_equip_clear_data_add(item->idx);
    }
}

class GuildWarehousePanel final : public Warehouse {
public:
    explicit GuildWarehousePanel(const OpenArgs& open) : Warehouse(open, "Label_Contribution") {
        showBagGrid(find<Panel>("Panel_Warehouse"),
                    {5, 5, places, SortBagType::Guild_Warehouse_Bag, BagType::Bag_Type_EquipExchange});
        showBagGrid(find<Panel>("Panel_Bag"),
                    {5, 5, ItemProp::Player_Bag_End, SortBagType::Self_Bag, BagType::Bag_Type_EquipDonate});
        for (const char* number : {"1", "2", "3"}) offerBox(number);
        follow(*this, ownContribution, redrawGrids); // the first box hides what the player can't afford
        for (const char* button : {"Button_click", "Button_J"})
            find<Button>(button).onTap([this] {
                if (isUnfolded)
                    fold();
                else
                    unfold();
            });
        find<Button>("bt_CuiHui").onTap([this] { askToDestroy(); });
        showControls();
        follow(*this, leadsGuild, [this] { showControls(); });
        choose(1);
    }

private:
    void offerBox(const std::string& number) {
        auto& box = find<CheckBox>("CheckBox" + number);
        const std::string setting = "guild_bag_check" + number;
        box.setTicked(savedForRole(setting).num() == 1);
        // The name is captured by value because the handler outlives this call.
        box.onChange([setting](bool ticked) {
            saveForRole(setting, ticked ? 1 : 0);
            redrawGrids();
        });
    }

    void showControls() {
        for (const char* control : {"bt_CuiHui", "Button_click", "Button_J", "Label_sel_0"})
            find<Widget>(control).setEnabled(leadsGuild());
    }

    void unfold() {
        isUnfolded = true;
        choices.setEnabled(true);
        for (int other = 1; other <= std::ssize(destroyTiers); ++other) {
            // The chosen tier is left out, as Label_sel_0 already shows it.
            if (other == tier) continue;
            Widget& row = choices.addItem();
            find<Label>("Label", &row).setText(destroyTiers[other - 1].text);
            row.onTap([this, other] { choose(other); });
        }
    }

    void fold() {
        isUnfolded = false;
        choices.clear();
        choices.setEnabled(false);
    }

    // The number must be from 1 to the count of destroyTiers. pickTier checks this, but the label
    // below uses it as an index unchecked.
    void choose(int number) {
        tier = number;
        pickTier(tier);
        find<Label>("Label_sel_0").setText(destroyTiers[tier - 1].text);
        fold();
    }

    void askToDestroy() {
        // Picks again so that the check below sees the warehouse as it is now. The tier goes along
        // to the popup, as destroyTier must be told which one was confirmed.
        pickTier(tier);
        if (g_equip_clear_data_size() == 0) return g_client_errorcode_notify_with_str("没有符合等级的装备！");
        addPopup(*this, "guilddestroyconfirm", {tier});
    }

    void changed() override {
        redrawGrids();
        // Picks are made from the items in the warehouse, so a new list makes the old ones stale.
        pickTier(tier);
    }

    void putIn(std::int64_t iid) override { send(Operation::Donation, {iid}); }

    void destroyTier(std::int64_t confirmed) override {
        pickTier(confirmed); // the drop-down may show another tier by now
        // Copies the ids into the request, so the next line can already restore the picks for the
        // tier in the drop-down.
        destroyPicks();
        pickTier(tier);
    }

    void answered(Operation operation, int result) override {
        // Someone who no longer leads the guild just sees the result of a destruction, and no new
        // list is requested. The picks are rebuilt in either case.
        if (operation == Operation::Destruction && !leadsGuild())
            uiNotify("", "", result);
        else
            Warehouse::answered(operation, result);
        pickTier(tier);
    }

    ListView& choices = find<ListView>("ch_EquipListLV");
    // Counts from 1, as in destroyTiers, so indexing needs tier - 1.
    int tier = 1;
    bool isUnfolded = false;
};

const ScreenOf<GuildWarehousePanel> registered{"GuildWarehousePanel"};

} // namespace
