/*
 * Takes two identical pieces of holy equipment, previews what they become and requests the merge.
 * SlotPage supplies the two slots and the bag grid and calls putIn for a picked piece. The second
 * piece triggers showResult, which works out the result, the levels carried over and the rebirths
 * required. The level label is coloured through colourLevel, again whenever the role's rebirths
 * change. After an answer or a change of items it goes back to 1 unless both slots are still
 * filled.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/notices/client_error.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "screens/forge/slot_page.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Index of the slots, in the order in which the constructor hands them to SlotPage.
enum Side { Left, Right };
constexpr Colour enough{41, 190, 26};

// The result keeps the higher levels of the two pieces. If their spirit levels are equal, the later piece's
// spirit counts.
CommonFunc::CarriedLevels carriedBy(const Item& earlier, const Item& later) {
    using namespace ItemProp;
    const auto best = [&](int key) { return std::max(earlier.value(key), later.value(key)); };
    const std::int64_t spirit = best(Item_SpiritLevel);
    const Item& source = later.value(Item_SpiritLevel) == spirit ? later : earlier;
    // Without any spirit level there is no source, so its idx is 0. With spirit levels 5 and 3 the
    // earlier piece is the source, with 3 and 3 the later one.
    return {best(Item_SoulLevel), spirit, best(Item_Lucky), spirit ? source.idx : 0};
}

// Combines two identical holy pieces into the next one of their line.
class HolyEquipmentPanel final : public SlotPage {
public:
    explicit HolyEquipmentPanel(const OpenArgs& open)
        : SlotPage(open, composingEvents, {{"Image_item1", leftMark}, {"Image_item2", rightMark}}) {
        showGrid(SortBagType::Self_Role_Hero_Bag, BagType::Bag_Type_HolyEquipCom, ItemProp::Player_Bag_End);
        offerHelp(find<Button>("Button_help"), *this, 120);
        find<Button>("Button_equip_comb").onTap([this] { compose(); });
        colourLevel(1);
        follow(*this, roleRebirths, [this] { colourLevel(needed); });
    }

    void onEvent(const Event& event) override {
        // Runs first, so that isFull below sees the slots after the base class has dealt with the
        // event.
        SlotPage::onEvent(event);
        if (handleItemKindChange(event) && !isFull()) colourLevel(1);
    }

    void onAnswer(int function, int) override {
        if (function != FuncProp::holyequip_compose) return;
        emptyAnswered();
        if (!isFull()) colourLevel(1);
    }

private:
    bool isFull() const { return piece(Left) && piece(Right); }

    void putIn(const ItemPtr& picked) override {
        if (isFull()) return g_client_errorcode_notify_with_str("装备已满，请合成");
        // Holds the piece already placed, whichever side it is on, since either slot may have been
        // emptied. It is read before fill, so that showResult can tell the earlier piece from the
        // later one.
        const ItemPtr other = piece(Left) ? piece(Left) : piece(Right);
        // Picking the same piece again is ignored; otherwise one item could fill both slots.
        if (other == picked) return;
        if (other && other->sid != picked->sid) return g_client_errorcode_notify_with_str("请放入相同装备");
        fill(piece(Left) ? Right : Left, picked);
        if (other) showResult(picked->sid, carriedBy(*other, *picked));
    }

    void forgetChoice() override { clearBoard(preview); }

    void showResult(std::int64_t item, const CommonFunc::CarriedLevels& carried) {
        // The role needs one rebirth less than the rebornlvl of the pieces: for a rebornlvl of 3
        // the label says 2.
        const std::int64_t rebirths = gdItems[item]["rebornlvl"].num() - 1;
        level.setText(format("角色%d转", rebirths));
        colourLevel(rebirths);

        const std::int64_t result = gdHolyequipUpgrade[item]["dstequipsid"].num();
        showItem(preview, {result, 1});
        // The lambda copies carried although the parameter is a reference, so the tip has its
        // levels when the tap comes long after this call.
        preview.onTap([=] { CommonFunc::showItemTipsBySidSoul(result, TipsType::TAG_Tips, true, carried); });
    }

    void colourLevel(std::int64_t rebirths) {
        // Kept so that follow can colour the label again for the same requirement when the role's
        // rebirths change.
        needed = rebirths;
        level.setColour(needColour(roleRebirths(), needed, enough));
    }

    void compose() {
        if (!isFull()) return g_client_errorcode_notify_with_str("请放入装备");
        // sendUnlessPending is given the function as well, so that repeated taps do not send a
        // second merge while one waits for its answer.
        sendUnlessPending(FuncProp::holyequip_compose,
                          functionRequest(FuncProp::holyequip_compose, piece(Left)->iid, piece(Right)->iid));
    }

    Widget& preview = find<Widget>("Image_item_bg");
    Label& level = find<Label>("Label_level");
    std::int64_t needed = 0; // rebirths
};

const ScreenOf<HolyEquipmentPanel> registered{"HolyEquipmentPanel"};

} // namespace
