#include "core/scene_func.h"
#include "screens/activity/gathering_bar.h"

namespace {

// Opens a treasure box of the island. With the id 0, it is a mining bar that waits for ore.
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
