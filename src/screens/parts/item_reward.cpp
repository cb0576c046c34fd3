/*
 * Turns a list of received items into a popup. showItemReward opens the screen registered as
 * "ItemReward" and passes it the rewards in their order, and each becomes a new row at the next
 * place in the list view, with its icon and a text such as the name followed by "x3".
 */
#include "screens/parts/item_reward.h"

#include "core/common_func.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "screens/parts/close_soon.h"
#include "value/text.h"

namespace {

class ItemReward final : public Screen {
public:
    explicit ItemReward(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside([] {}); // only its button closes it
        CommonFunc::addCover(*this);
        find<Button>("Button_QD").onTap([this] { closeSoon(*this); });
    }

    void add(const Reward& reward) {
        Widget& row = find<ListView>("RewardListView").addItem();
        const Value item = gdItems[reward.item];
        if (item.isNothing()) return;
        find<Image>("ItemImage", &row).setPicture(getIconFullPath(reward.item));
        find<Label>("ItemName", &row).setText(format("%sx%d", item["name"], reward.count));
    }
};

const ScreenOf<ItemReward> registered{"ItemReward"};

} // namespace

void showItemReward(Node& parent, const std::vector<Reward>& items) {
    // The cast is unchecked, so this name has to stay the one under which ItemReward is registered
    // above.
    auto* list = static_cast<ItemReward*>(addPopup(parent, "ItemReward"));
    if (!list) return;
    for (const Reward& item : items) list->add(item);
}
