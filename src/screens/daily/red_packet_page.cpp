#include "core/enums.h"
#include "logic/runtime/router.h"
#include "screens/parts/effect.h"
#include "screens/parts/held_request.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

namespace {

std::string headOf(std::int64_t giver) { return headPicture(giver >> 32, giver & 0xffff); }

// A red packet of the bubble-point activity. Several may be open, and answers name none: each page takes only
// what it is waiting for.
class RedPacketPage final : public Screen {
public:
    explicit RedPacketPage(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside();
        allowLastScreenAgain();
        hearAlways();
        find<Label>("Label_num").setNumber(open.asked(4).num());
        find<Label>("Label_name").setText(open.asked(5).isText() ? open.asked(5).text() : "");
        Image& head = find<Image>("Image_head");
        head.setPicture(headOf(open.asked(3).num()));
        head.setVisible(!head.picture().empty());
        for (const char* button : {"Button_close", "Button_close_0"})
            find<Button>(button).onTap([this] { close(); });

        Button& grab = find<Button>("Button_grab");
        addScaledEffect(grab, 4, 1.5f);
        grab.onTap([this, packet = open.asked(2).num()] {
            if (request.send(FuncProp::pd_grab_red, 1, packet)) hasGrabbed = awaitsAnswer = true;
        });
    }

    void onNotification(int function, const Event& event) override {
        if (function != FuncProp::pd_send_grab_result || !hasGrabbed || !closedPacket.isEnabled()) return;
        closedPacket.setEnabled(false);
        find<Button>("Button_close").setEnabled(true);
        find<Label>("Label_gold").setNumber(event.value(3).num());
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::pd_grab_red && std::exchange(awaitsAnswer, false) &&
            result != Error::Success)
            close();
    }

private:
    Image& closedPacket = find<Image>("Image_2");
    HeldRequest request{*this};
    bool hasGrabbed = false, awaitsAnswer = false;
};

const ScreenOf<RedPacketPage> registered{"PaodianRedBagPanel"};

} // namespace
