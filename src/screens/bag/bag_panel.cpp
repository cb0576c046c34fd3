#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/events/welfare_marks.h"
#include "logic/items/shop_data.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/state/world_data.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/bag/bag_side.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"

#include <algorithm>

namespace {

constexpr int suppliesShop = 6;

// A panel that opens beside the bag and replaces the figure. It is added to the window that holds the bag.
struct Side {
    int tag;
    const char* file;
    int items = 0, use = 0; // what the bag grid shows meanwhile; 0 leaves it as it is
};
constexpr Side recycling{777, "RecyclePanel", SortBagType::Spider_Bag, BagType::Bag_Type_Spider};
constexpr Side warehouse{888, "WarehousePanel", SortBagType::Self_Bag, BagType::Bag_Type_NPCBag};
constexpr Side supplies{999, "TakeShopPanel"};

const BagSideKind withFigure{.screen = "BagPanel",
                             .sortSound = SoundEffect::packsack,
                             .boundMoney = "Label_bj",
                             .moneyBoxes = {"Image_Info", "Image_48", "Image_49", "Image_48_1"}};

constexpr int warehouseCard = 2;

bool mayRecycle() {
    const auto isRecycleBuff = [](const Key& buff) { return gdGenes[buff]["groupid"].num() == 100505; };
    const std::vector<Key> buffs = HeroData::getBuffs();
    const auto buff = std::ranges::find_if(buffs, isRecycleBuff);
    return ownVipLevel() >= 2 ||
           (buff != buffs.end() && endOfBuff(buff->number()) > CommonFunc::getWorldTime());
}

// The bag grid beside the figure with the worn equipment, and the buttons for warehouse, recycling and shop.
class BagPanel final : public BagSide {
public:
    explicit BagPanel(const OpenArgs& open) : BagSide(open, withFigure) {
        playWindowSounds();
        requestShop(suppliesShop);
        // Beside the companion there is no figure, because the companion must stay visible.
        const bool isBesideCompanion = open.value(7).num() == 2;
        if (Screen* figure = isBesideCompanion ? nullptr : addScene(*this, "CharacterPanel", {0, 1}, -1))
            figure->setPosition({-50, 0}); // there are no tabs beside it here
        const bool sells = own.items == SortBagType::Self_Bag && own.use == BagType::Bag_Type_Carryshop;
        find<Button>("Button_Sort").setVisible(!sells);
        find<Button>("Button_break").setVisible(!sells);
        find<Button>("Button_warehouse").onTap([this] { openWarehouse(); });
        find<Button>("Button_break").onTap([this] { openRecycling(); });
        find<Button>("Button_Shop").onTap([this] { openSupplies(); });
        // The grids mark the skill books that can be learned.
        follow(
            *this, [] { return std::pair(roleLevelWeight(), HeroData::getSkills()); }, redrawGrids);
    }

private:
    void openWarehouse() {
        if (g_is_getHasBuyPrivilege(warehouseCard)) return toggle(warehouse);
        closeSides();
        openFloatPanel(*parent(), 118, [](bool confirmed) {
            if (confirmed) return;
            if (HeroData::getLevel() < gdMaps[2]["lvl"].num()) return uiNotify("", "", Error::NotEnoughLevel);
            SceneFunc::teleportToNpc(11125);
        }).setText(richRuns(getLayoutString("common", "specialwarehouse")));
    }

    void openRecycling() {
        if (isOnCrossServer()) return g_client_errorcode_notify("error_CrossServerCantuse");
        if (HeroData::getLevel() < 44) return g_client_errorcode_notify("errer_Recycle_Function_open");
        if (mayRecycle()) return toggle(recycling);
        closeSides();
        openFloatPanel(*this, 122, [](bool confirmed) {
            if (confirmed) return openScreen("RechargePanel");
            SceneFunc::closeAutoAttack();
            SceneFunc::teleportToNpc(11122);
        }).setText(richRuns(getLayoutString("common", "bagrecycle")));
    }

    void openSupplies() {
        if (HeroData::getLevel() < 20) return g_client_errorcode_notify_with_str("功能20级开启");
        toggle(supplies);
    }

    void onClosed() override {
        if (beside) beside->remove(); // the window may stay open and show something else here
    }

    void toggle(const Side& side) {
        const bool wasOpen = beside && besideKind == &side;
        closeSides();
        if (!wasOpen) open(side);
        redrawGrids();
    }

    void open(const Side& side) {
        ScreenPtr opened = loadScene(side.file);
        if (!opened) return;
        opened->setPosition(position());
        if (own.use == BagType::Bag_Type_Hero_Bag) { // keeps the window's tabs and switches visible
            opened->setPosition({93, 66});
            opened->setScale(0.848f);
        }
        beside = parent()->addChild(std::move(opened), 0, side.tag);
        besideKind = &side;
        if (side.use) showGrid({own.columns, own.rows, own.cells, side.items, side.use, own.flag});
        uiChange("RemoveRolePanelMSG");
        uiChange("RemoveRoleBkg");
    }

    // Returns to the bag alone, even if the panel that the player asked for is refused.
    void closeSides() {
        if (beside) beside->remove();
        showGrid(own);
        uiChange("AddRolePanelMSG");
        uiChange("AddRoleBkg");
    }

    NodeRef<> beside;
    const Side* besideKind = nullptr;
};

const ScreenOf<BagPanel> registered{withFigure.screen};

} // namespace
