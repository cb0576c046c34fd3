#include "core/layout_func.h"
#include "core/pets.h"
#include "core/system_func.h"
#include "logic/runtime/network.h"
#include "screens/pets/pet_page.h"

namespace {

constexpr Size area{675, 555};
constexpr int topStall = 2;

// The selected pet keeps the player's market stall. The core draws the stall.
class PetBoothPanel final : public PetPage {
public:
    explicit PetBoothPanel(const OpenArgs& open) : PetPage(open) {}

private:
    void petChanged() override {
        sendRequest(Message(Network::MsgMarketSelectPetRequest).int32(pet->iid));
        shown.reset();
        redraw();
    }

    // Keeps the stall that is shown, so that the player's entries in it survive, until the pet can
    // keep a larger one.
    void redraw() override {
        const int stall = std::min(petGrade(pet->lvl) - 1, topStall);
        if (std::exchange(shown, stall) == stall) return;
        layout().removeChildren();
        if (stall < 0) return showTooYoung();
        if (NodePtr made = CppUI::createPetBoothPanel(stall)) layout().addChild(std::move(made));
    }

    void showTooYoung() {
        auto& shade = layout().add<Panel>(area);
        shade.setAnchor({0, 0});
        shade.setFill(Colour{0, 0, 0}, 200);
        const Point middle{area.w / 2, area.h / 2};
        shade.addChild(LayoutFunc::getScale9Sprite("pet", "noBoothBkg")).setPosition(middle);
        shade.addChild(SystemFunc::getLabelTTF("No_Booth_text")).setPosition(middle);
    }

    std::optional<int> shown; // number of the stall; below 0, a notice is shown instead
};

const ScreenOf<PetBoothPanel> registered{{"PetBoothPanel", nullptr, ""}};

} // namespace
