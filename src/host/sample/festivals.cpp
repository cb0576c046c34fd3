// All festivals run at once, each on its third day.
#include "host/sample/server.h"

namespace {

const SampleData festivals([](Host& host) {
    constexpr std::int64_t day = 86400;
    const auto now = static_cast<std::int64_t>(host.worldTime);
    for (int window = WorldProp::prop_world_golden_egg; window <= WorldProp::prop_world_womenday_salelegend;
         ++window) {
        setWorldData(window, now - 2 * day);
        setWorldData(window, now + 5 * day, 1);
    }
});

} // namespace
