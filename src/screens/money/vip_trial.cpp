// Two small screens that the core opens to lead the player to the VIP hub.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/tables.h"
#include "logic/items/item_store.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/pictures.h"

namespace {

// On purpose, the player can only leave this screen by using the card, and it uses the card by itself after
// four seconds: the player is meant to try it.
class VIPExperienceCardPanel final : public Screen {
public:
    explicit VIPExperienceCardPanel(const OpenArgs& open) : Screen(open), card(open.eventValue(2).num()) {
        constexpr double usedAfter = 4;
        if (!gdItems[card]) {
            close();
            return;
        }
        auto& icon = find<Image>("Image_icon");
        icon.setPicture(iconOf(gdItems[card]));
        icon.onTap([this] { showTip(); });
        find<Widget>("Panel_Root").onTap([this] { use(); });
        after(usedAfter, [this] { use(); });
    }

private:
    void showTip() const {
        if (const ItemPtr item = gdUserItem.byIid(Items::getItemIID(card)))
            CommonFunc::showItemTipsByIndex(item->idx, TipsType::TAG_Tips);
    }

    void use() {
        if (!isOnStage()) return;
        requestItemUse(Items::getItemIID(card));
        close();
        openScreen("VIPTopPanel");
    }

    const std::int64_t card;
};

class VipTiYanPanel final : public Screen {
public:
    explicit VipTiYanPanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        playWindowSounds();
        keepMainInterfaceHidden();
        closeOnTap("Button_close");
        auto& jump = find<Button>("Button_jump");
        addScaledEffect(jump, Effect::buttonGlow, 1.35f, 1.1f);
        jump.onTap([this] {
            openScreen("VIPTopPanel");
            close();
        });
    }
};

const ScreenOf<VIPExperienceCardPanel> prompt{"VIPExperienceCardPanel"};
const ScreenOf<VipTiYanPanel> notice{"VipTiYanPanel"};

} // namespace
