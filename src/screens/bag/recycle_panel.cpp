/*
 * Lets the player gather items and recycle them for exp, coins and a third yield. The chosen items
 * live in RecycleList, which is shared state outside the screen: buttons, messages and taps change
 * it, and redraw() then brings the slots, the yield, the recycle button and the bag grids in line
 * with it. Recycling sends the list and notes the exp to expect, and the answer removes the items
 * and starts the exp effect. The bag grid that sits beside it is a BagSide with a fixed grid.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/recycling.h"
#include "screens/bag/bag_side.h"
#include "screens/parts/answered_item.h"
#include "screens/parts/class_mark.h"
#include "screens/parts/double_tap.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr const char* response = "HandleMessageSpiderThorwItemResponse";
constexpr int noGainQuestion = 156;

// With `byCount` a stack counts as often as it has pieces: 3 pieces with a value of 10 give 30,
// otherwise 10.
std::int64_t sumOf(const Key& field, bool byCount = false) {
    std::int64_t sum = 0;
    for (const ItemPtr& item : RecycleList::items())
        sum += gdItems[item->sid][field].num() * (byCount ? item->count : 1);
    return sum;
}

// Applies today's rate to the plain sum, so the result can be 0 although the items carry exp.
// askOrSend() relies on that difference.
std::int64_t expToGain() { return recycleYield().of(sumOf("recycle_exp")); }

// Shows the items to recycle and what they would yield. Sits beside a bag grid, in a window that closes it.
class RecyclePanel final : public Screen {
public:
    explicit RecyclePanel(const OpenArgs& open) : Screen(open) {
        redraw();
        // Both values can change without a change to the list, for instance when today's count
        // goes up. Only the yield needs an update then, not the slots.
        follow(
            *this, [] { return std::pair(recycleYield().today, expToGain()); }, [this] { showYield(); });
        recycle.onTap([this] { askOrSend(); });
        putInOnTap("Button_Throw1_0", RecycleList::fillWithOres);
        putInOnTap("Button_Throw2_1", [] { RecycleList::fillWithEquipment(false); });
        putInOnTap("Button_Throw2_0", [] { RecycleList::fillWithEquipment(true); });
        find<Button>("Button_help").onTap([this] {
            if (TipsPanel* help = showHelp(*this, helpText(91), {-335, -10})) popIn(help->layout());
        });
        // What follows is only for players who can't recycle reborn equipment yet: one fill button
        // is switched off and the other one moved.
        if (recyclesRebornEquipment()) return;
        find<Button>("Button_Throw2_0").setEnabled(false);
        find<Button>("Button_Throw2_1").setPosition({227, 134});
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", response)) return answered(event.value(1).num());
        if (event.is("msg_change", "MsgItemUpdPositionNotifyThrow")) {
            RecycleList::put(*gdAllUserItem[static_cast<int>(event.value(1).num())]);
            return redraw();
        }
        // The event isn't asked for an item, so the one that showTip() noted is taken. The
        // exchange resets the note, so a second event can't take the same item out again.
        if (event.is("ui_change", "ItemTakeFromRecovery")) return takeOut(std::exchange(inTip, 0));
        if (event.name != "msg_change") return;
        // Any other message may mean that listed items have left the bag, so the list is checked
        // at each one.
        if (RecycleList::dropLost()) redrawSoon();
        if (event.source == "RecyclePutIntoMsg") redraw();
    }

private:
    // The list outlives this screen, so without this the next opening would start with the old
    // items.
    void onClosed() override { RecycleList::clear(); }

    // The message comes back to onEvent(), which does the redraw, so the fill functions needn't
    // know this screen.
    void putInOnTap(const char* button, void (*fill)()) {
        find<Button>(button).onTap([fill] {
            fill();
            msgChange("RecyclePutIntoMsg");
        });
    }

    void takeOut(std::int64_t iid) {
        RecycleList::takeOut(iid);
        redraw();
    }

    // Recycled items disappear one by one within a single frame, so one redraw covers them all.
    void redrawSoon() {
        // The first call in a frame sets the flag and plans a redraw, and further calls find it
        // set and leave.
        if (std::exchange(isStale, true)) return;
        // A direct redraw() in the meantime clears the flag, and the planned one is then skipped.
        after(0, [this] {
            if (isStale) redraw();
        });
    }

    void redraw() {
        isStale = false;
        for (int slot = 1; slot <= RecycleList::slots; ++slot)
            showSlot(find<Widget>(format("Image_Item_%d", slot)), RecycleList::at(slot));
        showYield();
        setUsable(recycle, !RecycleList::items().empty());
        redrawGrids();
        after(0.3, [] { uiChange("recoverymessagechangebutton"); });
    }

    void showYield() {
        const RecycleYield yield = recycleYield();
        // Coins count each piece of a stack, while exp and the third yield count each listed item
        // once.
        const std::int64_t coins = sumOf("price", true), third = sumOf("recycle_jh");
        // Visibility depends on the plain sum, so the line stays and shows 0 when today's rate
        // leaves nothing.
        preview("Label_jy", sumOf("recycle_exp") > 0, expToGain());
        preview("Label_jb", coins > 0, coins);
        preview("Label_xy", third > 0, third);
        find<Label>("Label_xy_gl").setVisible(sumOf("type") > 0);
        auto& line = find<Label>("Label_RecycleNum");
        line.setText(format("今日已回收:%d(之后获得%d%%收益)", yield.today, yield.percent));
        line.setColour(yield.colour);
    }

    void showSlot(Widget& slot, const ItemPtr& item) {
        slot.removeChildren();
        // Removes the previous item's handler, or an emptied slot would still react to taps.
        slot.onTap({});
        if (!item) return;
        if (NodePtr icon = CommonFunc::getItemIcon(item->sid, item->count)) placeIcon(slot, std::move(icon));
        addClassMark(slot, item->sid, {slot.size().w / 2 - 20, slot.size().h / 2 - 20});
        // Captures the instance id and not the slot's number, so the handler keeps to its item
        // even if the list shifts. One tap shows the tip, two take the item out.
        slot.onTap([this, iid = item->iid] {
            taps.tap(
                iid, [this, iid] { showTip(iid); }, [this, iid] { takeOut(iid); });
        });
    }

    void showTip(std::int64_t iid) {
        // Noted for the tip's button, whose event onEvent() answers by taking this item out.
        inTip = iid;
        if (const ItemPtr item = gdUserItem.byIid(iid))
            CommonFunc::showItemTipsByIndex(item->idx, TipsType::TAG_Tips_QCQX3, true);
    }

    void preview(const std::string& caption, bool shown, std::int64_t amount) {
        auto& number = find<Label>(caption + "_num");
        find<Label>(caption).setVisible(shown);
        number.setVisible(shown);
        number.setNumber(amount);
    }

    void askOrSend() {
        if (isPending(Network::MsgSpiderThorwItemRequest)) return;
        // Asks only if the items carry exp but the player would get none of it. A sum of 500 with
        // a gain of 0 asks, while a gain of 250, or a sum of 0, is sent straight away.
        if (sumOf("recycle_exp") <= 0 || expToGain() > 0) return send();
        FloatPanel& question = openFloatPanel(*this, noGainQuestion, onYes([this] { send(); }));
        question.setY(question.position().y + 30);
    }

    void send() {
        // The list may have emptied while the question was open. The redraw then also disables the
        // button.
        if (RecycleList::items().empty()) return redraw();
        // The gain is noted only if the request really went out, so a tap during a pending one
        // can't overwrite it.
        if (sendUnlessPending(Network::MsgSpiderThorwItemRequest, RecycleList::request())) gain = expToGain();
    }

    void answered(std::int64_t result) {
        // Taken and reset before the result is known, so a refused request leaves no gain behind
        // for the next answer.
        const std::int64_t gained = std::exchange(gain, 0);
        for (const ItemPtr& item : RecycleList::items())
            if (isAnswered(item->iid)) RecycleList::takeOut(item->iid);
        redraw();
        if (result != Error::Success) return;
        AudioFunc::playSound(SoundEffect::recycle);
        // Without exp there is nothing to fly to the bar, so only the sound plays.
        if (gained > 0) openScreen("RecycleEffectPanel", gained);
    }

    std::int64_t gain = 0;  // calculated when sending, but shown only once the server has accepted
    std::int64_t inTip = 0; // the item whose open tip offers to take it out
    bool isStale = false;
    DoubleTap taps{*this};
    Button& recycle = find<Button>("Button_Reward");
};

const ScreenOf<RecyclePanel> registered{"RecyclePanel"};

class RecycleBagPanel final : public BagSide {
public:
    RecycleBagPanel(const OpenArgs& open, const BagSideKind& member) : BagSide(open, member) {
        CommonFunc::setPagePointVisible(true);
    }
};

const BagSideKind bagSide[] = {
    {.screen = "RecycleBagPanel",
     .boundMoney = "Label_Money_4",
     .moneyBoxes = {"Image_Info", "Image_Info_1_1", "Image_Info_1", "Image_4"},
     .moneyHelpShift = {-360, -80},
     .fixedGrid =
         CppUI::BagGrid{5, 5, ItemProp::Player_Bag_End, SortBagType::Spider_Bag, BagType::Bag_Type_Spider}}};
const ScreensOf<RecycleBagPanel> beside{bagSide};

} // namespace
