/*
 * Lets the player choose two pieces and asks the server to pass the soul level of one to the
 * other. A picked piece goes into the slot that belongs to the open list, and each change of a
 * slot redraws the badge, the costs, the list and a preview of the result. The button sends both
 * instance ids. The answer empties the slots it was for, whether the request succeeded or not.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/runtime/requests.h"
#include "screens/forge/two_list_page.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"

namespace {

// The panel with the cost in ingots is hidden at level 10 and shown from 11.
constexpr int lastLevelForCoins = 10;

// Passes the soul level of the left piece to the right one.
class SoulInheritance final : public TwoListPage {
public:
    explicit SoulInheritance(const OpenArgs& open)
        : TwoListPage(open, {{"Image_item1", leftMark}, {"Image_item2", rightMark}},
                      {{{SortBagType::Self_Role_Hero_Bag, TAGType::TYPE_EquipalreadyZhuHun_Bag},
                        {SortBagType::Self_Role_Hero_Bag, TAGType::TYPE_EquipNoZhuHun_Bag}}}) {
        find<Button>("Button_zdqh_0").onTap([this] {
            const std::int64_t from = piece(Left)->iid, to = piece(Right)->iid;
            // The request is keyed by both ids, so a second tap for the same pair is held back
            // until the answer, while another pair can still be sent.
            if (hasBoth())
                sendUnlessPending(
                    {FuncProp::equip_zhuhun_inherit, {from, to}},
                    functionRequest(FuncProp::equip_zhuhun_inherit, from, to, replace.isTicked()));
        });
        offerHelp(find<Button>("Button_help"), *this, 89);
        onChanged();
        follow(
            *this, [] { return std::pair(ownIngots(), ownCoins()); }, [this] { showCosts(); });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::equip_zhuhun_inherit) return;
        if (result == Error::Success) playEffect(Effect::soulInherited, {290, 400});
        AudioFunc::playSound(SoundEffect::shengjie);
        emptyAnswered();
    }

private:
    bool hasBoth() const { return piece(Left) && piece(Right); }
    void putIn(const ItemPtr& picked) override { fill(list(), picked); }

    // Called whenever a slot is filled or emptied, so a tick doesn't carry over to another pair.
    void forgetChoice() override { replace.setTicked(false); }

    std::int64_t level() const { return piece(Left)->value(ItemProp::Item_SoulLevel); }

    void showCosts() {
        // The costs stand in the row of the level that is passed on, not of the next one. Level 0
        // has no costs.
        const Value costs = level() ? gdEquipZhuhun[level()] : Value();
        find<Widget>("Panel_gold").setVisible(level() > lastLevelForCoins);
        showCost(find<Label>("Label_gold"), ownIngots(), costs["inheritgold"].num());
        showCost(find<Label>("Label_money"), ownCoins(), costs["inheritmoney"].num());
    }

    void onChanged() override {
        showBadgeOn(board(Left), Badge::Soul, level());
        showCosts();
        showList(list());

        auto& preview = find<Widget>("Image_item3");
        showPlainIcon(preview, hasBoth() ? piece(Right)->sid : 0);
        if (hasBoth())
            preview.onTap([this] {
                // Shows the right piece with the left one's level, which is read at the moment of
                // the tap.
                CommonFunc::showItemTipsByIndexSoul(piece(Right)->idx, TipsType::TAG_Tips, true, level());
            });
    }

    CheckBox& replace = find<CheckBox>("CheckBox_replace");
};

const ScreenOf<SoulInheritance> registered{"chuanchengpanel"};

} // namespace
