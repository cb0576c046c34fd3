/*
 * Turns a tap on a widget into a slice number, using the angle of the finger around the widget's
 * middle.
 */
#include "screens/parts/wheel.h"

#include "screens/parts/middle.h"

#include <cmath>
#include <numbers>

namespace {

int sliceAt(Point fromMiddle) {
    const auto [x, y] = fromMiddle;
    if (x == 0 || y == 0 || std::abs(x) == std::abs(y)) return 0;
    // With x as the first argument, the angle starts at the top and grows clockwise, counted in
    // slices. (3, 1) gives about 1.59, so slice 2; (-1, 3) gives about -0.41, whose floor of -1
    // wraps to slice 8.
    const double eighths = std::atan2(double{x}, double{y}) * 4 / std::numbers::pi;
    return (static_cast<int>(std::floor(eighths)) + 8) % 8 + 1;
}

} // namespace

void onSliceTap(Widget& wheel, std::function<void(int slice)> picked) {
    // The tap callback receives no position, so the touch handler leaves it in a point that both
    // lambdas share and keep alive.
    const auto finger = std::make_shared<Point>();
    wheel.onTouch([finger](const Touch& touch) { *finger = touch.at; });
    wheel.onTap([&wheel, finger, picked = std::move(picked)] {
        const Point middle = wheel.toWorld(middleOf(wheel));
        if (const int slice = sliceAt(*finger - middle)) picked(slice);
    });
}
