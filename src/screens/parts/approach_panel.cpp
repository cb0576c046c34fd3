/*
 * Opens a popup and then fills it with a row for each way, fitting the list and its background to
 * their number.
 */
#include "screens/parts/approach_panel.h"

#include "logic/runtime/screen.h"

namespace {

constexpr float width = 110, rowHeight = 46;

class ApproachPanel final : public Screen {
public:
    explicit ApproachPanel(const OpenArgs& open) : Screen(open) {
        playWindowSounds();
        closeOnTap(layout());
    }

    void show(const std::vector<Approach>& ways) {
        // Three ways give 3 * 46 = 138, so the list is 141 high and the background 143.
        const float height = static_cast<float>(ways.size()) * rowHeight;
        auto& list = find<ListView>("ListView_19");
        list.setSize({width, height + 3});
        find<Widget>("Image_5_0").setSize({width, height + 5});
        for (const Approach& way : ways) {
            Widget& row = list.addItem();
            find<Label>("Label", &row).setText(way.name);
            find<Button>("Buttoncell", &row).onTap(way.go);
        }
    }
};

const ScreenOf<ApproachPanel> registered{"ApproachPanel"};

} // namespace

Node* showApproaches(Node& parent, const std::vector<Approach>& ways) {
    // The cast relies on this name being registered for ApproachPanel above.
    auto* panel = static_cast<ApproachPanel*>(addPopup(parent, "ApproachPanel"));
    if (panel) panel->show(ways);
    return panel;
}
