#include "core/layout_func.h"
#include "core/pets.h"
#include "core/system_func.h"
#include "logic/runtime/network.h"
#include "screens/pets/pet_page.h"

namespace {

constexpr Size area{675, 555};
constexpr int topStall = 2;

// The selected pet keeps the player's stall, which is the core's.
class PetBoothPanel final : public PetPage {
public:
    explicit PetBoothPanel(const OpenArgs& open) : PetPage(open) {}

private:
    void showAnother() override {
        sendRequest(Message(Network::MsgMarketSelectPetRequest).int32(pet->iid));
        shown.reset();
        redraw();
    }

    // A stall that is shown stays, with what the player does in it, until the pet keeps a larger one.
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

    std::optional<int> shown; // the stall's number; below 0 the notice in place of one
};

const ScreenOf<PetBoothPanel> registered{{"PetBoothPanel", nullptr, ""}};

} // namespace
