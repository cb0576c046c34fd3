/*
 * Draws the stars, experience and readiness of the mount's pieces and sends the requests to forge
 * them or to advance the mount. Taps end in forge() or advance(), which send a request and leave
 * the display alone; the answers arrive in onEvent(), which redraws it. The selected slot and the
 * grade noted before an advance link the two halves. The surrounding window learns of a new
 * selection through the switchequip event, and of a coming advance through awaitAdvance() if the
 * parent is a MountStand.
 */
#include "core/common_func.h"
#include "core/tables.h"
#include "logic/companions/mount.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/mounts/mount_stand.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "value/text.h"

namespace {

constexpr int advanceQuestion = 66, fillQuestion = 87, tooFewIngots = 20;
constexpr int slotIsFull = 186, slotsAreNotFull = 12000;
constexpr int ironShop = 2, ironGoods = 30482;
constexpr const char* slotNames[] = {"", "Attack", "LifeMagic", "Defense"};
constexpr const char *forged = "HandleHorseEquipQiangHuaAck", *advanced = "HandleHorseJinJieAck";

// The slot is part of the kind, so a pending request for one piece does not block forging another.
RequestKind forging(int slot) { return {Network::MsgHorseEquipQiangHuaReq, {slot}}; }

// The player forges the mount's three pieces star by star. Once all are full, the mount can advance.
class HorseEquipPanel final : public Screen {
public:
    explicit HorseEquipPanel(const OpenArgs& open) : Screen(open) {
        find<Button>("Button_GoShop").onTap([] { openScreen("ShopPanel", ironShop, ironGoods); });
        find<Button>("Button_Forging").onTap([this] { strengthen(false); });
        find<Button>("Button_ForgingAKey").onTap([this] { strengthen(true); });
        upgrade.onTap([this] { advance(); });
        for (int slot = 1; slot <= mountSlots; ++slot) {
            button(slot).onTap([this, slot] {
                if (slot != selected) choose(slot);
            });
        }
        // Called directly because selected already starts at 1, and the tap handler ignores the
        // selected slot. This call draws the first state.
        choose(1);
        followNumber(find<Label>("Label_ItemCount"), heldIron);
        followNumber(find<Label>("Label_PointCount"),
                     [] { return HeroData::getProp(EntityProp::attr_horse_exp); });
    }

    void onEvent(const Event& heard) override {
        if (heard.is("msg_change", forged)) refreshEquip();
        if (heard.is("msg_change", advanced)) upgrageRefresh();
    }

private:
    void choose(int slot) {
        // The old button must lose its focus before selected is overwritten, or its number is
        // lost.
        button(selected).setFocused(false);
        selected = slot;
        button(slot).setFocused(true);
        find<Image>("Image_Select").setPosition(button(slot).position());
        refreshEquip();
        // HorsePanel listens for this and highlights the attribute row with the same number.
        g_dispatcherEvent("ui_msg", "switchequip", "", {slot});
    }

    // Shows all slots, because the player may have chosen another one before the answer.
    void refreshEquip() {
        for (int slot = 1; slot <= mountSlots; ++slot) showStars(slot, MountSlot(slot).isFull());
        showExperience(MountSlot(selected).isFull());
        showReady(areMountSlotsFull());
    }

    void upgrageRefresh() {
        // Compares the grade noted at sending with the present one and stores the present one. If
        // 3 was noted and the grade is now 4, 3 >= 4 is false and the display is reset; if it is
        // still 3, the method returns.
        if (std::exchange(knownGrade, mountGrade()) >= mountGrade()) return; // refused
        for (int slot = 1; slot <= mountSlots; ++slot) showStars(slot, false);
        showExperience(false);
        showReady(false);
    }

    static int heldIron() { return CommonFunc::getItemCount(blackIron); }

    void showStars(int slot, bool isFull) {
        const MountSlot piece(slot);
        auto& label = find<Label>(format("Label_%s", slotNames[slot]));
        label.setText(format("%d/%d", piece.star, piece.topStar));
        label.setColour(metColour(isFull));
        mark(button(slot), slot, isFull, Effect::fullSlotGlow);
    }

    void showExperience(bool isFull) {
        const MountSlot piece(selected);
        find<Label>("Label_Exp").setText(isFull ? "MAX/MAX" : format("%d/%d", piece.exp, piece.neededExp));
        showProgress(find<ProgressBar>("ProgressBar_Exp"), piece.exp, piece.neededExp);
    }

    void showReady(bool ready) {
        // advance() reads this flag, so what the button shows and what a tap permits stay in step.
        isReady = ready;
        upgrade.setBright(isReady);
        mark(upgrade, 0, isReady, Effect::iconShine, 1.3f);
    }

    // Brings the effect on a node into line with the wanted state. The tag identifies an effect
    // added earlier, so repeated refreshes neither stack a second one nor restart the first. If
    // addEffect gives nothing, no tag is set and the next refresh tries again.
    static void mark(Node& over, int tag, bool on, int effect, float scale = 1) {
        Node* shown = over.childByTag(tag);
        if (shown && !on) shown->remove();
        if (shown || !on) return;
        if (Node* added = addEffect(over, effect)) {
            added->setTag(tag);
            added->setScale(scale);
        }
    }

    void strengthen(bool wholeStar) {
        if (isPending(forging(selected))) return;
        if (MountSlot(selected).isFull()) return uiNotify("", "", slotIsFull);
        if (!wholeStar) return forge(selected, 1);
        // Calculated after the question, because an answer may have arrived while it was open.
        askFirst(*this, fillQuestion, [this, slot = selected] {
            // The slot was copied when the question opened, so a later change of selection does
            // not redirect the iron to another piece.
            const MountSlot piece(slot);
            // Rounds up to whole pieces of iron. If one gave 10 experience, a piece at 35 of 100
            // would need (100 - 35 + 9) / 10 = 7. The minimum of 1 covers a piece whose remaining
            // need has dropped to zero in the meantime.
            forge(slot, std::max<std::int64_t>(1, (piece.neededExp - piece.exp + expOfIron - 1) / expOfIron));
        });
    }

    // The player needs at least one piece of iron or its price. The server checks the rest.
    void forge(int slot, std::int64_t count) {
        const bool useIngots = find<CheckBox>("CheckBox_isUseGold").isTicked();
        if (heldIron() < 1) {
            if (!useIngots) return uiNotify("", "", Error::NotEnoughItem);
            if (ownIngots() < ironPrice()) return CommonFunc::showFloatPanelWithShopErrorTip(tooFewIngots);
        }
        sendUnlessPending(
            forging(slot),
            Message(Network::MsgHorseEquipQiangHuaReq).int32(slot).int32(count).int32(useIngots),
            {Outcome::event("msg_change", forged)});
    }

    void advance() {
        const Message advancing = Message(Network::MsgHorseJinJieReq).int32(1);
        if (isPending(RequestKind(advancing))) return;
        // Captures the message by value because the question may be answered after advance() has
        // returned. The grade is noted here and in the parent before sending, since both compare
        // it with the grade found when the answer arrives.
        const auto request = [this, advancing] {
            knownGrade = mountGrade();
            if (auto* stand = dynamic_cast<MountStand*>(parent())) stand->awaitAdvance();
            sendOnce(advancing, {Outcome::event("msg_change", advanced)});
        };
        // The top grade goes straight to the server, so neither the readiness check nor the price
        // lookup below applies to it.
        if (mountGrade() >= topMountGrade()) return request(); // the refusal says why
        if (!isReady) return uiNotify("", "", slotsAreNotFull);
        askFirst(*this, advanceQuestion, request, {gdHorseJinJie[mountGrade()]["exp"].num()});
    }

    Button& button(int slot) { return find<Button>(format("Button_%s", slotNames[slot])); }

    int selected = 1, knownGrade = mountGrade();
    bool isReady = false; // all three pieces are shown as full
    // Initialised before the constructor body runs, which already uses it for the tap handler and
    // through choose(1).
    Button& upgrade = find<Button>("Button_Upgrade");
};

const ScreenOf<HorseEquipPanel> registered{"HorseEquipPanel"};

} // namespace
