#include "core/common_func.h"
#include "logic/colour.h"
#include "logic/role/hero_data.h"
#include "screens/activity/entry_dialog.h"
#include "screens/main/float_panel.h"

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
        go.onTap([this] { enter(); });
        showScrolls();
    }

    void onEvent(const Event& event) override {
        EntryDialogPanel::onEvent(event);
        if (event.is("msg_change", "HandleMessageItemUpdCountNotify") ||
            event.is("msg_change", "HandleMessageItemAddNotifyEx"))
            showScrolls();
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::GoToMYGD && result != Error::Success) go.setTouchable(true);
    }

private:
    void showScrolls() {
        scrolls = CommonFunc::getItemCount(scroll);
        coins = HeroData::getProp(EntityProp::attr_money);
        auto& label = find<Label>("Label_mayanum");
        label.setNumber(scrolls);
        label.setColour(*g_get_color(scrolls > 0 ? "g" : "r"));
    }

    void enter() {
        if (scrolls > 0) return request();
        if (coins < coinsForEntry) return openScreen("ShopPanel", shopTab, scroll);
        openFloatPanel(*this, 164, [this](bool confirmed) {
            if (confirmed) request();
        });
    }

    void request() {
        go.setTouchable(false);
        g_send_func_msg(FuncProp::GoToMYGD);
    }

    Button& go = find<Button>("Button_go");
    int scrolls = 0;
    std::int64_t coins = 0;
};

const ScreenOf<TipsMayaPanel> registered{maya.screen};

} // namespace
