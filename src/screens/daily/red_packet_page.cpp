#include "core/common_func.h"
#include "core/enums.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/router.h"
#include "screens/parts/effect.h"
#include "screens/parts/pictures.h"

namespace {

std::string headOf(std::int64_t giver) { return headPicture(giver >> 32, giver & 0xffff); }

// A red packet of the bubble-point activity. Several can be open at once.
class RedPacketPage final : public Screen {
public:
    explicit RedPacketPage(const OpenArgs& open)
        : Screen(open), request(functionRequest(FuncProp::pd_grab_red, 1, open.eventValue(2).num())) {
        closeOnTouchOutside();
        allowLastScreenAgain();
        alwaysReceiveEvents();
        find<Label>("Label_num").setNumber(open.eventValue(4).num());
        find<Label>("Label_name").setText(open.eventValue(5).isText() ? open.eventValue(5).text() : "");
        const std::string picture = headOf(open.eventValue(3).num());
        Image& head = find<Image>("Image_head");
        head.setPicture(picture);
        head.setVisible(!picture.empty());
        for (const char* button : {"Button_close", "Button_close_0"}) closeOnTap(button);

        Button& grab = find<Button>("Button_grab");
        addScaledEffect(grab, Effect::iconShine, 1.5f);
        grab.onTap([this] {
            grabs = true;
            sendOnce(request, {Outcome::answer(), Outcome::notification(FuncProp::pd_send_grab_result)});
        });
    }

    void onNotification(int function, const Event& event) override {
        if (function != FuncProp::pd_send_grab_result || !isMine()) return;
        closedPacket.setEnabled(false);
        find<Button>("Button_close").setEnabled(true);
        find<Label>("Label_gold").setNumber(event.value(3).num());
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::pd_grab_red && result != Error::Success && isMine()) close();
    }

private:
    // A result doesn't say which packet it is for. If it comes too late to be matched to its request, every
    // packet that the player has tried to grab shows it.
    bool isMine() const { return answeredRequest() ? *answeredRequest() == request : grabs; }

    Image& closedPacket = find<Image>("Image_2");
    const Message request;
    bool grabs = false;
};

const ScreenOf<RedPacketPage> registered{"PaodianRedBagPanel"};

} // namespace
