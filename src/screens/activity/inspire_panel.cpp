/*
 * Sends a request to inspire for either of two buttons, which differ only in the argument 0 or 1.
 */
#include "core/enums.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"

namespace {

// Each tap requests one inspiration. The server enforces the limit.
class InspirePanel final : public Screen {
public:
    explicit InspirePanel(const OpenArgs& open) : Screen(open) {
        // Read once on opening: both buttons keep sending this event, even if the property changes
        // later.
        const std::int64_t event = HeroData::getProp(EntityProp::attr_event_in);
        find<Button>("Button_1").onTap([event] { g_send_func_msg(FuncProp::word_boss_inspire, 0, event); });
        find<Button>("Button_2").onTap([event] { g_send_func_msg(FuncProp::word_boss_inspire, 1, event); });
    }
};

const ScreenOf<InspirePanel> registered{"inspirepanel"};

} // namespace
