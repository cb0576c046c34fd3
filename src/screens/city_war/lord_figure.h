#pragma once

#include "screens/figures/figure.h"
#include "screens/parts/middle.h"

// Shows the outfit of the city's lord in the middle of a widget.
inline void showLord(Widget& holder, std::int64_t gender) {
    auto& figure = holder.add<Figure>();
    figure.setPosition(middleOf(holder));
    figure.wear(HeroModelType::Type_Cloth, gender == 2 ? "d_005" : "d_006");
    figure.wear(HeroModelType::Type_Weapon, "w_czwq_001");
}
