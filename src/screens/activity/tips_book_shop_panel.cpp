/*
 * Registers a dialog that builds two book captions from the name of the role's job and wires three
 * exchange buttons to one shared popup. The popup is told which button was tapped by a number from
 * 1 to 3.
 */
#include "logic/role/hero_data.h"
#include "logic/tables/static_data.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/tips_panel.h"

namespace {

const EntryDialog bookShop{.screen = "TipsBookShopPanel", .buttons = {}, .showsMain = true};

class TipsBookShopPanel final : public EntryDialogPanel {
public:
    explicit TipsBookShopPanel(const OpenArgs& open) : EntryDialogPanel(open, bookShop) {
        const std::string books = jobName(HeroData::getJob()) + "技能书";
        find<Label>("Label_13_0").setText("兑换" + books);
        find<Label>("Label_13_0_0").setText("合成" + books);
        for (int way = 1; way <= 3; ++way)
            find<Button>("Button_exchange" + std::to_string(way)).onTap([this, way] {
                // The number is captured by value, because the tap comes after the loop variable
                // is gone.
                addPopup(*this, "BookShopenterTips", {way});
            });
        offerHelp(find<Button>("Button_tips"), *this, 54);
    }
};

const ScreenOf<TipsBookShopPanel> registered{bookShop.screen};

} // namespace
