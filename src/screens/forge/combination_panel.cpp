/*
 * Combines equipment into the next piece of its upgrade row. Picking a piece fills the page,
 * showNeeds reads the price and the requirement of the result from the tables, and the button
 * sends the request for the piece that is in.
 */
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/role/character.h"
#include "logic/runtime/requests.h"
#include "screens/forge/three_piece_page.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

namespace {

constexpr Colour enough{0, 220, 0};
constexpr int byCombining = 1; // the last field of an upgrade request, which forging sends, too

// Finds a worn piece of the same kind as the picked one. Character(false) is searched before
// Character(true), and the first match wins. If neither wears one, the picked piece itself comes
// back.
ItemPtr wornCopy(const ItemPtr& picked) {
    for (const bool companion : {false, true})
        for (int slot = 1; slot <= wornSlots; ++slot)
            if (const ItemPtr worn = Character(companion).worn(slot); worn->sid == picked->sid) return worn;
    return picked;
}

// Used by the composition master and in the forge. Costs that the player can't pay are only shown in red: the
// server decides.
class CombinationPanel final : public ThreePiecePage {
public:
    explicit CombinationPanel(const OpenArgs& open)
        : ThreePiecePage(open, ItemProp::ItemPosition_Equip_Shoes) {
        offerHelp(find<Button>("Button_help"), *this, 51);
        showGrid(SortBagType::Self_Role_Hero_Bag, BagType::Bag_Type_EquipCom);
        find<Button>("Button_word_combination").onTap([this] {
            addPopup(*this, "ShowEquipSuiteInfoPanel", {player.job(), false});
        });
        find<Button>("Button_equip_comb").onTap([this] { combine(); });
    }

private:
    void putIn(const ItemPtr& picked) override {
        fill(0, copiesOf(picked->sid) == 2 ? wornCopy(picked) : picked, picked);
    }

    std::int64_t resultOf(std::int64_t item) const override {
        return gdEquipUpgrade[item]["dstEquipId"].num();
    }

    void showNeeds() override {
        if (!piece()) {
            gold.setNumber(0);
            return level.setText("角色等级");
        }
        const std::int64_t cost = gdEquipUpgrade[piece()->sid]["reqGold"].num();
        gold.setNumber(cost);
        gold.setColour(needColour(player.prop(EntityProp::attr_money), cost, enough));

        // The requirement is that of the result, not of the piece put in. A rebirth requirement
        // hides the level: with rebornlvl 2 and req_level 80 the label speaks of 2 rebirths only.
        const Value result = gdItems[resultOf(piece()->sid)];
        const bool byRebirth = result["rebornlvl"].num() > 0;
        const std::int64_t needed = result[byRebirth ? "rebornlvl" : "req_level"].num();
        level.setText(
            format(SystemFunc::getString(byRebirth ? "ui_com_role_reborn" : "ui_com_role_level"), needed));
        level.setColour(needColour(byRebirth ? player.rebirths() : player.level(), needed, enough));
    }

    void combine() {
        if (!piece()) return;
        const std::int64_t iid = piece()->iid;
        // The two wildcards make a pending combination of another piece count as well, while a
        // forging request, which ends in 4 instead of 1, doesn't match.
        sendUnlessPending(
            {Network::MsgItemOperationRequestUpgrade, {anyValue, anyValue, byCombining}},
            Message(Network::MsgItemOperationRequestUpgrade).int64(iid).int16(0).int16(byCombining),
            {Outcome::answer(), Outcome::event("msg_change", itemKindChanged, iid)});
    }

    const Character player;
    Label &gold = find<Label>("Label_gold"), &level = find<Label>("Label_level");
};

// The composition master's window opens the page by the first name and the forge's tab list by
// CombinationPanel1, so both must stay registered.
const ScreenOf<CombinationPanel> atTheMaster{"CombinationPanel"},
    inTheForge{{"CombinationPanel1", "CombinationPanel"}};

} // namespace
