#pragma once

#include "core/common_func.h"
#include "core/layout_func.h"
#include "logic/items/item_store.h"
#include "screens/parts/item_cell.h"

// Shows a gem on the button of its socket. A tap opens the gem's tip, which offers to take it out. An empty
// socket ignores taps.
inline void showGem(Widget& socket, const ItemPtr& gem, int tip) {
    socket.removeChildren();
    socket.setTouchable(bool(gem));
    if (NodePtr icon = LayoutFunc::getItemIcon(gem->sid)) placeIcon(socket, std::move(icon));
    socket.onTap([iid = gem->iid, tip] {
        if (const ItemPtr item = gdUserItem.byIid(iid)) CommonFunc::showItemTipsByIndex(item->idx, tip);
    });
}
