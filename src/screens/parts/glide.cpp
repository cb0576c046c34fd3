/*
 * Scrolls in equal steps, 30 a second: 0.5 s gives 15, and 0.05 s is rounded up to 2.
 */
#include "screens/parts/glide.h"

#include <cmath>

int glideTo(ScrollView& view, Point offset, double seconds, Callback afterEachStep) {
    constexpr double stepsASecond = 30;
    const auto steps = static_cast<float>(std::ceil(seconds * stepsASecond));
    // Shared, because the callback needs the id that `every` returns only after taking the
    // callback.
    const auto timer = std::make_shared<int>();
    return *timer = view.every(seconds / steps, [=, &view, from = view.offset(), step = 0.0f]() mutable {
        view.scrollTo(from + (offset - from) * (++step / steps));
        if (afterEachStep) afterEachStep();
        if (step >= steps) view.stop(*timer);
    });
}
