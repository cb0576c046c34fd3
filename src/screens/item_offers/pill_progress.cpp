#include "core/enums.h"
#include "core/scene_func.h"
#include "logic/items/storage_items.h"
#include "logic/runtime/screen.h"

namespace {

bool isWherePillsFill() { return SceneFunc::getCurrentMapID() == 4; }

// Shows how full an inner-power pill is. The core requests it again whenever the pill gains something.
class PillProgress final : public Screen {
public:
    explicit PillProgress(const OpenArgs& open) : Screen(open) {
        if (vlscene::listener(info().name)) close(); // the one already open hears this request too
        setVisible(false);
        every(1, [this] {
            if (!isWherePillsFill()) close();
        });
    }

    void onEvent(const Event& event) override {
        const bool isAsked =
            event.name == "ui_open" && event.target == "GameUI" && event.value(1).text() == info().file;
        if (!isAsked || !isWherePillsFill()) return;
        if (event.value(2).num() == 0) return close();
        const ItemPtr pill = gdUserItem.byIid(event.value(2).num());
        const auto stored = static_cast<double>(pill->value(ItemAttribute::Item_KongfuStore));
        const auto capacity = static_cast<double>(capacityOf(pill->sid));
        find<ProgressBar>("ProgressBar_8").setPercent(capacity == 0 ? 0 : 100 * stored / capacity);
        setVisible(true);
    }
};

const ScreenOf<PillProgress> registered{"strengthjadepanel"};

} // namespace
