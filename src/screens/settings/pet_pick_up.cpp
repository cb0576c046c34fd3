#include "core/enums.h"
#include "logic/runtime/network.h"
#include "screens/settings/switch_screen.h"

namespace {

using namespace VLUserData;

// In the order of their bits.
constexpr const char* flags[] = {PICKITEM_1_35_ON,     PICKITEM_35_40_ON,     PICKITEM_40_45_ON,
                                 PICKITEM_45_50_ON,    PICKITEM_50_55_ON,     PICKITEM_55_60_ON,
                                 PICKITEM_60_65_ON,    PICKITEM_65__ON,       PICKITEM_CAILIAO_ON,
                                 PICKITEM_SHIYONG_ON,  PICKITEM_PICKMONEY_ON, PICKITEM_SHUNHUIYAO_ON,
                                 PICKITEM_CHIXUYAO_ON, PICKITEM_AUTOPICK_ON};

struct Member {
    ScreenInfo screen;
    bool numbersBoxes; // otherwise the boxes are named after their keys
};

// Settings for what the pet picks up. They are sent to the server once, when the page closes.
class PetPickUpPage final : public SwitchScreen {
public:
    PetPickUpPage(const OpenArgs& open, const Member& member) : SwitchScreen(open) {
        for (int number = 0; const char* flag : flags)
            addSwitch({.key = flag,
                       .box = "CheckBox_" + (member.numbersBoxes ? std::to_string(++number) : flag),
                       .turn = SwitchRow::TakesState});
    }

private:
    void onClosed() override {
        int packed = 0;
        for (int bit = 0; const char* flag : flags) packed |= isOn(flag) << bit++;
        sendRequest(Message(Network::MsgSetPetPickSettingRequest).int16(packed));
        SwitchScreen::onClosed();
    }
};

const Member members[] = {{"SettingTakePanel", false}, {"PetSettingPanel", true}};
const ScreensOf<PetPickUpPage> registered{members};

} // namespace
