// A PaperDoll fills the boards of a layout with worn equipment and puts the figure between them. Hand it the
// screen's events and it follows every change.
#pragma once

#include "core/enums.h"
#include "logic/items/item_store.h"
#include "screens/figures/figure.h"
#include "screens/parts/double_tap.h"

struct Event;

// A place for a piece of equipment: "Weapon" is the widget Image_Weapon of the layout, with the picture
// Image_equip that it shows while it is empty.
struct EquipSlot {
    const char* name;
    int position;
};
std::vector<EquipSlot> roleSlots(); // the ten of a role

void showTipOfOwn(const Item& item); // with the insurance of what can be insured
void showTipOfViewed(const Item& item);

// Whose equipment a screen shows around the figure, and what the player can do with it.
struct Wearer {
    ItemSet items = gdUserItem;
    std::vector<EquipSlot> slots = roleSlots();
    std::function<std::string(int layer)> model; // what it looks like
    // How far a piece is strengthened. Some levels belong to the slot, from 0, and not to the piece.
    std::function<std::int64_t(const Item&, int slot)> strength = [](const Item& item, int) {
        return item.value(ItemAttribute::Item_EnhanceLevel);
    };
    bool showsInfusions = false; // of soul and spirit
    std::function<void(const Item&)> tell = showTipOfViewed;
    bool takesOff = false; // by a double tap; one tap then tells a little later
    bool showsBound = false;
};

bool changesEquipment(const Event& event); // a piece was put on, taken off or insured

// The worn equipment on the boards of a layout, and the figure in the middle.
class PaperDoll {
public:
    PaperDoll(Widget& layout, Node& stand, Wearer wearer);
    PaperDoll(const PaperDoll&) = delete;

    void hear(const Event& event); // draws what has changed; its screen asks to hearAlways()
    void switchLegend();           // between the worn pieces and the legend equipment

private:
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
