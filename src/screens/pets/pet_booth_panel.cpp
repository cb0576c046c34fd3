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
    void redraw() override {
        sendRequest(Message(Network::MsgMarketSelectPetRequest).int32(pet->iid));
        layout().removeChildren();
        const int grade = petGrade(pet->lvl);
        if (grade < 1) return showTooYoung();
        if (NodePtr stall = CppUI::createPetBoothPanel(std::min(grade - 1, topStall)))
            layout().addChild(std::move(stall));
    }

    void showTooYoung() {
        auto& shade = layout().add<Panel>(area);
        shade.setAnchor({0, 0});
        shade.setFill(Colour{0, 0, 0}, 200);
        const Point middle{area.w / 2, area.h / 2};
        shade.addChild(LayoutFunc::getScale9Sprite("pet", "noBoothBkg")).setPosition(middle);
        shade.addChild(SystemFunc::getLabelTTF("No_Booth_text")).setPosition(middle);
    }
};

const ScreenOf<PetBoothPanel> registered{{"PetBoothPanel", nullptr, ""}};

} // namespace
