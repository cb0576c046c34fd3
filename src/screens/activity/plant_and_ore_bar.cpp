#include "logic/runtime/network.h"
#include "screens/activity/gathering_bar.h"

namespace {

// Picks the plant with the given id, or mines if the id is 0. A full bar stays until an event closes it.
class Actstdbprogresspanel final : public GatheringBar {
public:
    explicit Actstdbprogresspanel(const OpenArgs& open) : GatheringBar(open) { begin(); }

    void onEvent(const Event& event) override {
        if (event.name == "ui_open" && event.target == "GameUI" &&
            event.value(1).text() == "activitybarpanel")
            return begin();
        GatheringBar::onEvent(event);
    }

private:
    void begin() { start(id > 0 ? picking : mining); }

    void onFull() override {
        if (id > 0) sendRequest(Message(Network::MsgPickPlantRequest).int32(id));
    }
};

const ScreenOf<Actstdbprogresspanel> registered{"Actstdbprogresspanel"};

} // namespace
