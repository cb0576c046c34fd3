// The page on which soul stones are inlaid.
#include "host/desk/drawer.h"
#include "host/desk/menu_frame.h"
#include "host/sample/own_items.h"
#include "screens/bag/item_use.h"

namespace {

using namespace ItemProp;

const Step stones = supplies({{ItemPosition_stone_begin - 1, 41002},
                              {ItemPosition_stone_begin - 2, 41021},
                              {ItemPosition_stone_begin - 4, 41001}});

// The page only reports which stone to use. Its window handles the use, as the bag's window does.
const ScreenInfo stoneWindow{"StoneWindow", nullptr, ""};
class StoneWindow final : public Screen {
public:
    StoneWindow() : Screen({stoneWindow}) {
        addScene(*this, "WraithstonePanel");
        onItemUse([this](std::int64_t iid) { useItem(user, iid); });
    }

private:
    ItemUser user{*this, ItemUser::Bag};
};

void showStones(Host& host) {
    stones(host);
    showInMenuFrame(host, std::make_unique<StoneWindow>(), "魂石镶嵌");
}

const DrawerRow row{"锻造", "魂石镶嵌", showStones, "WraithstonePanel"};

} // namespace
