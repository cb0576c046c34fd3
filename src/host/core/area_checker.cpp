#include "core/area_checker.h"
#include "host/host.h"

GameData::Cell GameData::getRolePosition() {
    const Host::Cell cell = Host::current().role.cell;
    return {cell.x, cell.y};
}

// Works only for convex areas, which is enough for the sample. Points on an edge count as inside.
bool AreaChecker::isinAreaEx(const std::vector<GameData::Cell>& corners, int x, int y) {
    bool left = false, right = false;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const GameData::Cell from = corners[i], to = corners[(i + 1) % corners.size()];
        const int side = (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x);
        left |= side > 0;
        right |= side < 0;
    }
    return left != right;
}
