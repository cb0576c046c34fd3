#include "core/common_func.h"
#include "logic/role/hero_data.h"
#include "screens/activity/entry_dialog.h"
#include "screens/main/float_panel.h"
#include "screens/parts/needs.h"

namespace {

constexpr int scroll = 51018, shopTab = 3;
constexpr std::int64_t coinsForEntry = 2000000;

const EntryDialog maya{.screen = "TipsMayaPanel",
                       .buttons = {},
                       .travelEvent = "msg_change",
                       .travelSource = "HandleMessageMapTransferNotify"};

// The way in costs a scroll; without one the player may pay in coins, after a question.
class TipsMayaPanel final : public EntryDialogPanel {
public:
    explicit TipsMayaPanel(const OpenArgs& open) : EntryDialogPanel(open, maya) {
        request.onTap(find<Button>("Button_go"), [this] { enter(); });
        showScrolls();
    }

    void onEvent(const Event& event) override {
        EntryDialogPanel::onEvent(event);
        if (event.is("msg_change", "HandleMessageItemUpdCountNotify") ||
            event.is("msg_change", "HandleMessageItemAddNotifyEx"))
            showScrolls();
    }

private:
    void showScrolls() {
        scrolls = CommonFunc::getItemCount(scroll);
        coins = HeroData::getProp(EntityProp::attr_money);
        showHeld(find<Label>("Label_mayanum"), scrolls);
    }

    void enter() {
        if (scrolls > 0) return travel();
        if (coins < coinsForEntry) return openScreen("ShopPanel", shopTab, scroll);
        openFloatPanel(*this, 164, [this](bool confirmed) {
            if (confirmed) travel();
        });
    }

    // After a success it stays held: the role is on its way, and a second tap would pay again.
    void travel() { request.send(functionRequest(FuncProp::GoToMYGD), {Reply::refusal(FuncProp::GoToMYGD)}); }

    int scrolls = 0;
    std::int64_t coins = 0;
};

const ScreenOf<TipsMayaPanel> registered{maya.screen};

} // namespace
