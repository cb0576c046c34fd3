#include "core/scene_func.h"
#include "screens/activity/gathering_bar.h"

namespace {

// The player opens a treasure box of the island. Without a box it is a mining bar, which waits for its ore.
class Actcbgprogresspanel final : public GatheringBar {
public:
    explicit Actcbgprogresspanel(const OpenArgs& open) : GatheringBar(open) {
        start(id > 0 ? picking : mining);
    }

private:
    void onFull() override {
        if (id <= 0) return;
        openScreen("CangqiongdaoTreasureReward", id);
        SceneFunc::SetRoleIDLE();
        close();
    }
};

const ScreenOf<Actcbgprogresspanel> registered{"Actcbgprogresspanel"};

} // namespace
