/*
 * Lets the player pick a piece from two grids and forge it into the next grade. The picked piece
 * goes into the left slot, and its upgrade row supplies the result, the material and the costs
 * that onChanged shows. The button sends the request, and the change event that follows plays the
 * effect and empties the slot if that piece is still in it. Coins, rebirths and the material count
 * are watched as well, so the needs stay current without a new pick.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/forge_scan.h"
#include "logic/notices/client_error.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "screens/forge/two_list_page.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"
#include "value/text.h"

namespace {

// CombinationPanel sends the same message with 1 in this place, so this value tells the two apart.
constexpr int byForging = 4; // sent as the last field of an upgrade request

// Turns a piece into its next grade.
class EquipmentForging final : public TwoListPage {
public:
    explicit EquipmentForging(const OpenArgs& open)
        : TwoListPage(open, {{"Image_item1", leftMark}},
                      {{{SortBagType::Role_Bag, TAGType::TYPE_Equipzhuzao_Bag},
                        {SortBagType::Self_Bag, TAGType::TYPE_Equipzhuzao_Bag}}}) {
        find<Button>("Button_qh_0").onTap([this] { forge(); });
        find<Image>("Image_stone").onTap([] {
            CommonFunc::showItemTips(forgingStone, false, TipsType::TAG_Tips);
        });
        offerHelp(find<Button>("Button_help_1"), *this, 90);
        auto& more = find<Button>("Button_70");
        g_AdjustSelecteImageToPress(more, "zhuzao_huoqu.png");
        offerWays(more, *this,
                  {{"魔族入侵", 70, goToNpc(12110)},
                   {"主宰之路", 0, [this] { goToDominateRoad(); }},
                   eliteWay(),
                   bossWay(),
                   mysteriousShopWay()});
        onChanged();
        // The material is looked up anew at each reading, so the count belongs to the piece that
        // is in at that time. A change in any of the three values redraws the needs.
        follow(
            *this,
            [this] {
                return std::tuple(CommonFunc::getItemCount(material()["reqItemId"].num()), ownCoins(),
                                  roleRebirths());
            },
            [this] { onChanged(); });
    }

    void onEvent(const Event& event) override {
        TwoListPage::onEvent(event);
        // The event carries the operation first and then the instance id of the changed piece.
        if (event.is("msg_change", itemKindChanged))
            handleKindChange(event.value(1).num(), event.value(2).num());
    }

private:
    void putIn(const ItemPtr& picked) override { fill(Left, picked); }

    // The forged piece keeps its instance id, so a second request would forge it again.
    void forge() {
        if (!piece(Left)) return;
        sendOnce(Message(Network::MsgItemOperationRequestUpgrade)
                     .int64(piece(Left)->iid)
                     .int16(0)
                     .int16(byForging));
    }

    // The player may have put the next piece in since the request was sent. That one stays.
    void handleKindChange(std::int64_t operation, std::int64_t changed) {
        // After any other operation the piece stays in, and just the marks and grids are renewed.
        if (operation != Opcode::Op_Item_Upgrade && operation != Opcode::Op_EquipPutOnOff) {
            clearSlotMarks();
            return redrawGrids();
        }
        playEffect(Effect::forged, {290, 370});
        AudioFunc::playSound(SoundEffect::shengjie);
        if (changed == piece(Left)->iid) return empty(Left);
        redrawGrids();
    }

    void goToDominateRoad() {
        if (refusesLocked("dominate_road")) return;
        openScreen("DominateRoadPanel");
        // The new screen is opened first and the window closed last, because closing it may take
        // this page along. If the parent is no Screen, the cast gives null and nothing is closed.
        if (auto* hub = dynamic_cast<Screen*>(parent())) hub->close();
    }

    Value recipe() const { return gdEquipUpgrade[piece(Left)->sid]; }
    // Only entry 1 of reqItem is read, so one material is shown, counted and watched.
    Value material() const { return recipe()["reqItem"][1]; }

    void onChanged() override {
        const std::int64_t stone = material()["reqItemId"].num(), result = recipe()["dstEquipId"].num();
        for (const auto& [name, item] : {std::pair{"Image_item2", stone}, {"Image_item3", result}}) {
            // onChanged runs many times on the same boards, so the previous item is cleared before
            // the next is shown.
            clearBoard(find<Widget>(name));
            showItem(find<Widget>(name), {item, 1}, {.tip = TipsType::TAG_Tips});
        }
        showCost(find<Label>("Label_gold"), ownCoins(), recipe()["reqGold"].num());
        showNeed(find<Label>("Label_left"), find<Label>("Label_mid"), find<Label>("Label_right"),
                 CommonFunc::getItemCount(stone), material()["reqItemCnt"].num());
        // The rebirths come from the forged result, not from the piece put in. With an empty slot
        // the label shows 2.
        const std::int64_t rebirths = piece(Left) ? gdItems[result]["rebornlvl"].num() : 2;
        auto& needed = find<Label>("Label_76");
        needed.setText(format("角色%d转", rebirths));
        needed.setColour(needColour(roleRebirths(), rebirths));
    }
};

const ScreenOf<EquipmentForging> registered{"zhuzaopanel"};

} // namespace
