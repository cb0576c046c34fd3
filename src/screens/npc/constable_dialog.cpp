/*
 * Shows the player's PK value and offers to lower it with a potion or ingots, or to leave once it
 * is low enough. The three entry buttons are wired through the constable table to free functions,
 * while the ingot payment belongs to the class because it reads the text field. Requests do not
 * alter the shown value; the followed PK value and potion count trigger redraw().
 */
#include "core/common_func.h"
#include "core/items.h"
#include "logic/items/shop_rules.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/quick_buy.h"
#include "screens/parts/tips_panel.h"

#include <charconv>

namespace {

constexpr int potion = 50287, redFrom = 200, rules = 106;

std::int64_t pkValue() { return HeroData::getProp(EntityProp::attr_pkvalue); }
int potionsHeld() { return CommonFunc::getItemCount(potion); }

void leaveJail(EntryDialogPanel&) {
    // The same limit enables the button in redraw(), so at 199 the request goes out and at 200 it
    // does not.
    if (pkValue() < redFrom) sendEntry(functionRequest(FuncProp::hmjy_back));
}

// The potion and the ingots block each other, because either may leave no PK value for the other to clear.
RequestKind clearing() {
    return RequestKind(FuncProp::clear_pk_value) | potionPurchase |
           RequestKind(Network::MsgItemOperationRequestUse, {Items::getItemIID(potion)});
}

// A pending request stops the tap first, then a PK value of zero or less. After that a held potion
// is used, and the purchase popup opens only when none is held.
void drinkOrBuy(EntryDialogPanel& dialog) {
    if (isPending(clearing())) return;
    if (pkValue() <= 0) return g_client_errorcode_notify_with_str("当前PK值为0");
    if (potionsHeld() > 0) return sendRequest(itemUse(Items::getItemIID(potion), 1));
    addPopup(dialog, "MinyurbuyPanel", {potionPurchase, itemList({potion}), 0});
}

void explain(EntryDialogPanel& dialog) { showHelp(dialog, helpText(rules)); }

const EntryDialog constable{
    .screen = {"hongmingbukuaitips", nullptr, "HongmingPanel"},
    .buttons = {{"Button_HC", leaveJail}, {"Button_YS", drinkOrBuy}, {"Button_Tips", explain}}};

// Lowers the PK value, by a potion or for ingots.
class ConstableDialog final : public EntryDialogPanel {
public:
    explicit ConstableDialog(const OpenArgs& open) : EntryDialogPanel(open, constable) {
        layout().onTap([this] { leave(); });
        find<Button>("Button_XH").onTap([this] { pay(); });
        redraw();
        // Watches both numbers as a pair, so a change in either one redraws the dialog.
        follow(
            *this, [] { return std::pair(pkValue(), potionsHeld()); }, [this] { redraw(); });
    }

    void onAnswer(int function, int) override {
        // pay() refuses 0, so a second payment needs a newly typed amount.
        if (function == FuncProp::clear_pk_value) amount.setText("0");
    }

private:
    void redraw() {
        const std::int64_t value = pkValue();
        // Zero or less is white, 1 to 199 yellow, and 200 or more red.
        const Colour colour = value <= 0 ? Colour{255, 255, 255} : *g_get_color(value < redFrom ? "y" : "r");
        Label &number = find<Label>("Label_pk"), &state = find<Label>("Label_state");
        number.setNumber(value);
        state.setText(value <= 0 ? "白名" : value < redFrom ? "黄名" : "红名");
        number.setColour(colour);
        state.setColour(colour);

        showHeld(find<Label>("Label_159"), potionsHeld());
        find<Label>("Label_170").setText(potionsHeld() ? "使用" : "购买");
        find<Button>("Button_HC").setEnabled(value < redFrom);
    }

    void pay() {
        const char *first = amount.text().data(), *last = first + amount.text().size();
        std::int64_t gold = 0; // stays 0 if the number is too large
        // The whole text must be a number: "12a" stops at the letter and is refused, and an empty
        // field leaves gold at 0.
        if (std::from_chars(first, last, gold).ptr != last || gold <= 0)
            return g_client_errorcode_notify_with_str("请输入正确数字");
        sendUnlessPending(clearing(), functionRequest(FuncProp::clear_pk_value, gold));
    }

    TextField& amount = find<TextField>("TextField_12");
};

const ScreenOf<ConstableDialog> registered{constable.screen};

} // namespace
