/*
 * Shows a role's equipment slots and its figure inside a layout, with everything about the role
 * supplied by a Wearer. The constructor draws both once, then hands equipment() and
 * showEquipment() to follow() and has the layout repeat showLooks(). Slots are handled by index,
 * and positionOf() turns the index into an item position of the normal or the legend set, so the
 * switch between the sets reaches drawing and comparing alike. A tap keeps the position it was
 * drawn with.
 */
#include "screens/figures/paper_doll.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/wear.h"
#include "logic/runtime/event.h"
#include "logic/tables/static_data.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/level_badge.h"
#include "screens/parts/middle.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"

namespace {

// Marks the icon on its board, so that show() can find and remove it before placing the next one.
constexpr int iconTag = 1;

// The grey icon in an empty slot of the legend equipment: an item that belongs there.
NodePtr legendPlaceholder(std::size_t slot) {
    // In the order of roleSlots(): slots 4 and 5, the bracelets, share 150003, and slots 6 and 7,
    // the rings, share 150004. A slot index above 9 would run past the end.
    constexpr int items[] = {150001, 150006, 150002, 150007, 150003, 150003, 150004, 150004, 150005, 150008};
    auto picture = std::make_unique<Image>(iconOf(gdItems[items[slot]]));
    picture->setSize({64, 64});
    picture->setGrey(true);
    return picture;
}

} // namespace

// show() puts "Image_" before a name to find the board, so "Weapon" stands for Image_Weapon. The
// order matters too, since legend positions and placeholders go by index.
std::vector<EquipSlot> roleSlots() {
    using namespace ItemPosition;
    return {{"Weapon", ItemPosition_Equip_Weapon},       {"Helmet", ItemPosition_Equip_Helmet},
            {"Clothes", ItemPosition_Equip_Cloth},       {"Necklace", ItemPosition_Equip_Neckless},
            {"LeftBracelet", ItemPosition_Equip_Bangle}, {"RightBracelet", ItemPosition_Equip_Bangle_Two},
            {"LeftRing", ItemPosition_Equip_Ring},       {"RightRing", ItemPosition_Equip_Ring_Two},
            {"Belt", ItemPosition_Equip_Belt},           {"Shoes", ItemPosition_Equip_Shoes}};
}

void showTipOfViewed(const Item& item) {
    CommonFunc::showItemTipsByIndex(item.idx, TipsType::TAG_Tips, false);
}

void showTipOfOwn(const Item& item) {
    // Both must hold: the item is not bound, and its table row has an insure value other than 0.
    const bool insurable = item.value(ItemProp::Item_Bind) == 0 && gdItems[item.sid]["insure"].num() != 0;
    CommonFunc::showItemTipsByIndex(item.idx, insurable ? TipsType::TAG_Tips_TBXX : TipsType::TAG_Tips_XX);
}

PaperDoll::PaperDoll(Widget& layout, Node& stand, Wearer wearer)
    : layout(layout), figure(stand.add<Figure>()), wearer(std::move(wearer)) {
    figure.setPosition(middleOf(stand));
    showEquipment();
    showLooks();
    follow(
        layout, [this] { return equipment(); }, [this] { showEquipment(); });
    // Repeating this costs little, because Figure::wear() returns at once for a model that the
    // layer already has. The closures here hold this, so the doll must neither move nor be
    // destroyed while the layout still runs them.
    layout.every(0, [this] { showLooks(); });
}

bool changesEquipment(const Event& event) {
    const bool moved = event.is("msg_change", "MsgItemUpdPositionNotify") &&
                       event.value(1).num() == Opcode::Op_EquipPutOnOff;
    // The two messages carry their code in different places: value 1 for a moved item, value 2 for
    // an answered request.
    const bool insured =
        event.is("msg_change", functionAnswered) && event.value(2).num() == FuncProp::Item_Insure;
    return moved || insured;
}

void PaperDoll::switchLegend() {
    showsLegend = !showsLegend;
    showEquipment();
}

void PaperDoll::showLooks() {
    for (const int layer : Figure::layers) figure.wear(layer, wearer.model(layer));
}

int PaperDoll::positionOf(std::size_t slot) const {
    // Legend positions start one after the Begin mark: slot 0 is Begin + 1 and slot 9 is Begin +
    // 10.
    return showsLegend ? ItemPosition::ItemPosition_Legend_Equip_Begin + static_cast<int>(slot) + 1
                       : wearer.slots[slot].position;
}

std::vector<std::int64_t> PaperDoll::equipment() const {
    std::vector<std::int64_t> values;
    for (std::size_t slot = 0; slot < wearer.slots.size(); ++slot) {
        const ItemPtr item = wearer.items.at(positionOf(slot));
        // Five values for each slot, so ten slots give 50. Whatever show() draws from an item
        // should be in here, or a change to it alone would not show up in the comparison.
        values.insert(values.end(), {item->sid, wearer.strength(*item, static_cast<int>(slot)),
                                     item->value(ItemProp::Item_Bind), item->value(ItemProp::Item_SoulLevel),
                                     item->value(ItemProp::Item_SpiritLevel)});
    }
    return values;
}

void PaperDoll::showEquipment() {
    for (std::size_t slot = 0; slot < wearer.slots.size(); ++slot) show(slot);
}

void PaperDoll::show(std::size_t slot) {
    const int position = positionOf(slot);
    auto* board = dynamic_cast<Widget*>(layout.seek(std::string("Image_") + wearer.slots[slot].name));
    if (!board) return;
    if (Node* before = board->childByTag(iconTag)) before->remove();
    const ItemPtr item = wearer.items.at(position);
    NodePtr icon =
        CommonFunc::getItemIcon(item->sid, 1, wearer.showsBound && item->value(ItemProp::Item_Bind) == 1);
    // The layout's own empty mark is hidden in the legend view, where a grey placeholder takes its
    // place.
    if (Node* empty = board->seek("Image_equip")) empty->setVisible(!icon && !showsLegend);
    // An empty callback replaces the one from an earlier item, so a slot that has become empty no
    // longer reacts. This and the line above test icon and must come before it is moved away.
    board->onTap(icon ? Callback([this, position] { tap(position); }) : Callback());
    // The legend view ends here, so its icons get no badges.
    if (showsLegend)
        return placeIcon(*board, icon ? std::move(icon) : legendPlaceholder(slot)).setTag(iconTag);
    if (!icon) return;
    showBadge(*icon, wearer.showsInfusions ? Badge::Strengthened : Badge::Plain,
              wearer.strength(*item, static_cast<int>(slot)));
    if (wearer.showsInfusions) {
        showBadge(*icon, Badge::Soul, item->value(ItemProp::Item_SoulLevel));
        showBadge(*icon, Badge::Spirit, item->value(ItemProp::Item_SpiritLevel));
    }
    placeIcon(*board, std::move(icon)).setTag(iconTag);
}

// The item is looked up only when it is needed, because the slot may have changed since the tap.
void PaperDoll::tap(int position) {
    const auto tell = [this, position] {
        if (const ItemPtr item = wearer.items.at(position)) wearer.tell(*item);
    };
    // Without takesOff a tap tells about the item at once; otherwise taps decides between telling
    // and taking off.
    if (!wearer.takesOff) return tell();
    taps.tap(position, tell, [this, position] {
        if (const ItemPtr item = wearer.items.at(position)) wearOrTakeOff(item->iid, 1);
    });
}
