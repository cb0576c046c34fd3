#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "screens/activity/entry_dialog.h"
#include "screens/popups/tips_panel.h"

namespace {

const EntryDialog bookShop{.screen = "TipsBookShopPanel", .buttons = {}, .showsMain = true};

class TipsBookShopPanel final : public EntryDialogPanel {
public:
    explicit TipsBookShopPanel(const OpenArgs& open) : EntryDialogPanel(open, bookShop) {
        const char* const jobs[] = {"", "战士", "法师", "道士"};
        const std::string books =
            jobs[HeroData::getJob() <= 3 ? HeroData::getJob() : 0] + std::string("技能书");
        find<Label>("Label_13_0").setText("兑换" + books);
        find<Label>("Label_13_0_0").setText("合成" + books);
        for (int way = 1; way <= 3; ++way)
            find<Button>("Button_exchange" + std::to_string(way)).onTap([this, way] {
                if (ScreenPtr books = loadScene("BookShopenterTips", {way})) addChild(std::move(books));
            });
        find<Button>("Button_tips").onTap([this] { showHelp(*this, gddescription[54]["content"].text()); });
    }
};

const ScreenOf<TipsBookShopPanel> registered{bookShop.screen};

} // namespace
