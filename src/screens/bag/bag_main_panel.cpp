/*
 * Puts the bag grid, added as a scene of its own, into a window and reacts to what the server
 * reports about it. A growing number of open cells plays an effect and requests the unlock time
 * again; the answer to that request redraws the grids. The result of an item operation decides
 * whether the handbook opens.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/enums.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "screens/bag/item_use.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/news.h"

namespace {

// The bag as a window of its own, which the main menu opens.
class BagMainPanel final : public Screen {
public:
    explicit BagMainPanel(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close");
        askForUnlockTime();
        addScene(*this, "BagPanel",
                 {5, 5, ItemProp::Player_Bag_End, SortBagType::Self_Bag, BagType::Bag_Type_Role, 0, 1});
        onItemUse([this](std::int64_t iid) { useItem(user, iid); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", playerChanged))
            propertyChanged(event.value(2).num(), event.value(3).num());
        if (event.is("msg_finish", "MsgItemOperationNotify"))
            itemUsed(event.value(2).num(), event.value(1).num());
        if (event.name == "ui_close" && event.value(1).text() == "BagMainPanel") close();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::player_data_request) redrawGrids();
    }

private:
    // Bag cells unlock one after another over time.
    static void askForUnlockTime() {
        constexpr int property = EntityProp::attr_bagslot_unlock_time;
        g_send_func_msg(FuncProp::player_data_request, property, HeroData::getProp(property));
    }

    void propertyChanged(std::int64_t property, std::int64_t value) {
        // Only growth counts. openCells starts with the number held when the window opens, so
        // cells unlocked earlier aren't celebrated, and a repeated value does nothing.
        if (property != EntityProp::attr_bagslot || value <= openCells) return;
        openCells = value;
        askForUnlockTime();
        celebrate();
    }

    void celebrate() {
        NodePtr sprite = CommonFunc::createEffectSprite(Effect::cellUnlocked, true);
        // While an effect is still showing, a further unlock adds no second one, and the new
        // sprite is dropped.
        if (effect || !sprite) return;
        sprite->setPosition({496, 290});
        effect = addChild(std::move(sprite));
        after(1, [this] {
            if (effect) effect->remove();
        });
    }

    // Opens the handbook after a card was added to it.
    void itemUsed(std::int64_t iid, std::int64_t result) {
        if (!iid || iid != user.handBookItem) return; // some operations concern no item
        // Cleared before the result is looked at, so a failed operation doesn't leave the item
        // waiting.
        user.handBookItem = 0;
        if (result == Error::Success) openScreen("IllustratedHandBookPanel");
    }

    ItemUser user{*this, ItemUser::Bag};
    std::int64_t openCells = HeroData::getProp(EntityProp::attr_bagslot);
    NodeRef<> effect;
};

const ScreenOf<BagMainPanel> registered{"BagMainPanel"};

} // namespace
