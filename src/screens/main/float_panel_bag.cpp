#include "core/scene_func.h"
#include "logic/runtime/router.h"
#include "screens/parts/questions.h"

namespace {

// Opened by a chat link to an NPC: asks before it takes the player there.
class FloatPanelBag final : public Screen {
public:
    explicit FloatPanelBag(const OpenArgs& open) : Screen(open) {
        const std::int64_t npc = open.eventValue(2).num();
        const auto go = [npc](bool confirmed) {
            allowLastScreenAgain();
            if (confirmed) SceneFunc::teleportToNpc(npc);
        };
        openFloatPanel(*this, 185, go).setPosition({112, 66});
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_msg", "to_close_parentPanel")) close();
    }
};

const ScreenOf<FloatPanelBag> registered{"FloatPanelBag"};

} // namespace
