/*
 * Draws item icons from the item table, with the name, count and bound mark laid over the picture.
 * A request for an item's tips only leaves an entry in the host's list of calls.
 */
#include "core/common_func.h"
#include "core/tables.h"
#include "host/host.h"
#include "logic/colour.h"

#include <algorithm>

namespace {

constexpr Size iconSize{76, 76};

std::string inShort(std::int64_t count) {
    // Integer division drops the rest: 9999 stays as it is, while 19999 becomes 1万.
    return count < 10000 ? std::to_string(count) : std::to_string(count / 10000) + "万";
}

} // namespace

NodePtr CommonFunc::getItemIcon(std::int64_t item, std::int64_t count, bool bound) {
    const Value row = gdItems[item];
    // An item that the table doesn't know yields a null icon, so callers have to check the result.
    if (row.isNothing()) return nullptr;
    auto icon = std::make_unique<Image>("data-a/icon/" + row["icon"].text());
    icon->setSize(iconSize);
    icon->setTouchable(false);
    auto& name = icon->add<Label>(row["name"].text(), 14);
    name.setWrapWidth(iconSize.w - 8);
    name.setColour(g_get_color("itemname" + row["item_color"].text()).value_or(Colour{}));
    name.setPosition({iconSize.w / 2, iconSize.h / 2});
    if (count > 1) {
        auto& number = icon->add<Label>(inShort(count), 16);
        number.setAnchor({1, 0});
        number.setPosition({iconSize.w - 4, 2});
    }
    if (bound) icon->add<Label>("绑", 13).setPosition({12, 12});
    return icon;
}

void CommonFunc::showItemTips(std::int64_t item, bool bound) {
    Host::current().called("showItemTips " + std::to_string(item) + (bound ? " bound" : ""));
}
