/*
 * Adds an icon for each reward that has one to the page or the flight's owner, and lets actions
 * move, shrink, fade and finally remove it.
 */
#include "screens/parts/flying_items.h"

#include "core/layout_func.h"
#include "engine/action.h"
#include "logic/runtime/screen.h"

void flyItems(Node& page, const std::vector<Reward>& items, const Flight& flight) {
    const auto* screen = dynamic_cast<const Screen*>(&page);
    const Node& space = screen ? screen->layout() : page;
    Node& sky = flight.owner ? *flight.owner : page;
    // Both ends go through world coordinates, because the owner may be another node than the page.
    const auto inSky = [&](Point inPage) { return sky.fromWorld(space.toWorld(inPage)); };
    for (std::size_t i = 0; i < items.size(); ++i) {
        NodePtr icon = LayoutFunc::getItemIcon(items[i].item);
        if (!icon) continue;
        icon->setName("FlyingItem");
        icon->setPosition(inSky(flight.from + Point{flight.step * static_cast<float>(i), 0}));
        // With `slower` 0 an icon has faded after 1.8 s, arrives after 2 s and is removed after
        // 2.8 s by default. `lasts` doesn't grow with `slower`.
        const double more = flight.slower * static_cast<double>(i + 1);
        icon->run(ease(Ease::RatedOut, moveTo(2 + more, inSky(flight.to)), 1.3f));
        icon->run(scaleTo(2 + more, 0.2f));
        icon->run(sequence({delay(1 + more), fadeOut(0.8 + more)}));
        icon->run(sequence({delay(flight.lasts), removeSelf()}));
        sky.addChild(std::move(icon), 1);
    }
}

Node& flightOwner(Node& page) {
    for (Node* above = page.parent(); above; above = above->parent())
        if (dynamic_cast<Screen*>(above)) return *page.parent();
    return page;
}
