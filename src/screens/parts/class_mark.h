#pragma once

#include "core/tables.h"
#include "engine/widget.h"

// Marks an item's icon with the job that can use it. An item for any job gets the taoist's mark.
inline void addClassMark(Node& board, std::int64_t item, Point at) {
    const std::int64_t job = gdItems[item]["class"].num();
    auto& mark = board.add<Image>(job == 1   ? "img_icon_zhan.png"
                                  : job == 2 ? "img_icon_fa.png"
                                             : "img_icon_dao.png");
    mark.setSize({20, 20});
    mark.setPosition(at);
}
