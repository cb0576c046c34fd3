// The warehouse and recycling windows of NPCs. Each is a frame around two of the bag's screens.
#include "core/enums.h"
#include "screens/bag/bag_side.h"

namespace {

class NpcWarehouse final : public Screen {
public:
    explicit NpcWarehouse(const OpenArgs& open) : Screen(open) {
        backdrop();
        closeOnTap("Button_close");
        addScene(*this, "WarehousePanel");
        // The screen name must match the one in besideWarehouse, which describes this bag.
        addScene(*this, "NPCWarehouseBagPanel",
                 {5, 5, ItemProp::Player_Bag_End, SortBagType::Self_Bag, BagType::Bag_Type_NPCBag, 0});
    }
};

class NpcRecycling final : public Screen {
public:
    // Its close button is spelt Button_Close, unlike Button_close in NpcWarehouse.
    explicit NpcRecycling(const OpenArgs& open) : Screen(open) {
        backdrop();
        closeOnTap("Button_Close");
        addScene(*this, "RecycleBagPanel");
        addScene(*this, "RecyclePanel");
    }
};

// Describes the bag shown beside the warehouse: its bound-money label and the boxes around the
// money. BagSide supplies the screen itself, so there is no class for it here.
const BagSideKind besideWarehouse[] = {
    {.screen = "NPCWarehouseBagPanel",
     .boundMoney = "Label_Money_4",
     .moneyBoxes = {"Image_Info", "Image_Info_0", "Image_Info_1", "Image_4"}}};

const ScreenOf<NpcWarehouse> warehouse{"NPCWarehousePanel"};
// Registers a screen from the table above, so that NpcWarehouse can add it by name.
const ScreensOf<BagSide> bag{besideWarehouse};
const ScreenOf<NpcRecycling> recycling{"NPCRecoverPanel"};

} // namespace
