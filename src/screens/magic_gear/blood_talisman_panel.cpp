/*
 * Feeds blood stones from the bag to the worn talisman and raises it level by level. The item id
 * carries the level, so the current and the next state are both worked out from it and shown side
 * by side. An item notice about the talisman redraws only the experience, while a successful
 * upgrade redraws both sides as well.
 */
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/item_store.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr int talismans = 800000; // item id, to which the level is added

ItemPtr talisman() { return gdUserItem.at(ItemProp::ItemPosition_Equip_Medal); }
// Item 800007 is level 7. An id of 0, with no talisman worn, counts as level 1.
std::int64_t talismanLevel() { return talisman()->sid ? talisman()->sid % talismans : 1; }
bool isTop() { return talismanLevel() >= std::ssize(gdMedalUpgrade.value().list()); }

// Three entries in a row hold the bonus, one for each job. Life starts at the first entry,
// magic at the fourth.
std::string bonusOf(std::int64_t item, int first) {
    std::int64_t bonus = 0;
    // For magic, with `first` at 4, this reads entries 4, 5 and 6 and keeps the one for the
    // player's job; without a match the bonus stays 0.
    for (int i = first; i < first + 3; ++i)
        if (const Value entry = gdItems[item]["attr"][i]; entry["job"].num() == HeroData::getJob())
            bonus = entry["data"].num();
    return std::to_string(bonus);
}

void feedAll() {
    // Each matching stack gets a request of its own that uses its full count.
    for (const ItemPtr& item : gdUserItem.items())
        if (const Value row = gdItems[item->sid]; row["cate"].num() == ItemCategory::EXTENSION &&
                                                  row["type"].num() == ItemType::ItemType_BloodStone)
            sendOnce(itemUse(item->iid, 1, item->count));
}

class BloodTalismanPanel final : public Screen {
public:
    explicit BloodTalismanPanel(const OpenArgs& open) : Screen(open) {
        showBagGrid(find<Widget>("Panel_bag"),
                    {5, 6, 150, SortBagType::Self_Bag, BagType::Bag_Type_BloodStone});
        find<Button>("Button_OneKeyThrow").onTap(feedAll);
        find<Button>("Button_Desc").onTap([this] {
            showHelp(*this, getLayoutString("design", "BloodTalismanPanelDesc"), {-300, -150});
        });
        upgrade.onTap([] {
            sendOnce(Message(Network::MsgMedalUpgradeRequest).int64(talisman()->iid),
                     {Outcome::message(Network::MsgMedalUpgradeResponse)});
        });
        onMessage(Network::MsgMedalUpgradeResponse, [this](MessageReader& in) {
            if (in.int16() == Error::Success) refresh();
        });
        onMessage(Network::MsgItemUpdDataNotify, [this](MessageReader& in) {
            // Fields are read in order, so this one has to be taken out before the item's own id
            // can be read.
            in.int32();
            if (in.int64() == talisman()->iid) showExperience();
        });
        refresh();
    }

private:
    void refresh() {
        // Without a talisman the two sides show levels 1 and 2.
        const std::int64_t item = talisman()->sid ? talisman()->sid : talismans + 1;
        showSide(1, item, false);
        // At the top level this side shows MAX in place of the values, and its icon is disabled.
        showSide(2, item + 1, isTop());
        showExperience();
    }

    void showSide(int side, std::int64_t item, bool isBeyond) {
        const auto write = [&](const char* label, const std::string& text, const std::string& unit = "") {
            find<Label>(format(label, side)).setText((isBeyond ? "MAX" : text) + unit);
        };
        write("Label_Level%d", std::to_string(item % talismans), getLayoutString("common", "level"));
        write("Label_Hp%d", bonusOf(item, 1));
        write("Label_Mp%d", bonusOf(item, 4));
        auto& icon = find<Widget>(format("Button_Icon%d", side));
        icon.setEnabled(!isBeyond);
        showItem(icon, {item, 1});
    }

    void showExperience() {
        const std::int64_t held = talisman()->value(ItemProp::Item_MedalExpBar),
                           needed = gdMedalUpgrade[talismanLevel()]["upgradeexp"].num();
        // Exactly the needed amount is enough. At the top level this stays false however much is
        // held, so the colour and the button both show that no upgrade is possible.
        const bool can = held >= needed && !isTop();
        find<Label>("Label_Exp").setNumber(needed);
        auto& label = find<Label>("Label_HasExp");
        label.setNumber(held);
        label.setColour(metColour(can));
        setUsableWithPicture(upgrade, can);
    }

    Button& upgrade = find<Button>("Button_Upgrade");
};

const ScreenOf<BloodTalismanPanel> registered{"BloodTalismanPanel"};

} // namespace
