// A PaperDoll shows worn equipment on the boards of a layout, with the figure in the middle, and follows
// every change.
#pragma once

#include "core/enums.h"
#include "logic/items/item_store.h"
#include "screens/figures/figure.h"
#include "screens/parts/double_tap.h"

struct Event;

// A slot for a piece of equipment. The slot named "Weapon" uses the widget Image_Weapon of the layout. Its
// child Image_equip is only visible while the slot is empty.
struct EquipSlot {
    const char* name;
    int position;
};
std::vector<EquipSlot> roleSlots(); // the ten slots of a role

void showTipOfOwn(const Item& item); // offers insurance if the item can be insured
void showTipOfViewed(const Item& item);

// Whose equipment a screen shows around the figure, and what the player can do with it.
struct Wearer {
    ItemSet items = gdUserItem;
    std::vector<EquipSlot> slots = roleSlots();
    std::function<std::string(int layer)> model; // the model of each layer of the figure
    // The level to which a piece is strengthened. Some levels belong to the slot (counted from 0) instead of
    // the piece.
    std::function<std::int64_t(const Item&, int slot)> strength = [](const Item& item, int) {
        return item.value(ItemAttribute::Item_EnhanceLevel);
    };
    bool showsInfusions = false; // the soul and spirit levels
    std::function<void(const Item&)> tell = showTipOfViewed;
    // A double tap takes a piece off. A single tap then shows the tip a little later, because it waits for a
    // second tap.
    bool takesOff = false;
    bool showsBound = false;
};

bool changesEquipment(const Event& event); // a piece was put on, taken off or insured

class PaperDoll {
public:
    PaperDoll(Widget& layout, Node& stand, Wearer wearer);
    PaperDoll(const PaperDoll&) = delete;

    void switchLegend(); // between the worn pieces and the legend equipment

private:
    int positionOf(std::size_t slot) const;
    std::vector<std::int64_t> equipment() const; // everything that the slots show
    void showEquipment();
    void showLooks();
    void show(std::size_t slot);
    void tap(int position);

    Widget& layout;
    Figure& figure;
    const Wearer wearer;
    DoubleTap taps{layout};
    bool showsLegend = false;
};
