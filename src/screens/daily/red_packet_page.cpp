#include "core/common_func.h"
#include "core/enums.h"
#include "logic/runtime/router.h"
#include "screens/parts/effect.h"
#include "screens/parts/held_request.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"
#include "screens/parts/unanswered.h"
#include "value/run.h"
#include "value/text.h"

namespace {

std::string headOf(std::int64_t giver) { return headPicture(giver >> 32, giver & 0xffff); }

// The grabs on their way, by the numbers of their pages. Results and answers name no packet, so they go by
// turns, and a page that was closed meanwhile keeps its turn.
class Grabs final : private Overhearer {
public:
    int newPage() { return ++pages; }
    bool isTurnOf(int page) const { return page == addressed; } // of the result or answer that is being told

    void send(int page, std::int64_t packet) {
        if (answers.contains(page)) return;
        latest = page;
        answers.add(page);
        results.add(page);
        g_send_func_msg(FuncProp::pd_grab_red, 1, packet);
    }

private:
    void overhear(const Event& event) override {
        if (event.is("msg_change", "HandleMessageFuncDataNotify") &&
            CommonFunc::getcurFuncId() == FuncProp::pd_send_grab_result)
            addressed = results.answered().value_or(latest);
        if (!Reply::function(FuncProp::pd_grab_red).isEvent(event)) return;
        addressed = answers.answered().value_or(latest);
        if (!hasSucceeded(event)) results.forget(addressed);
    }
    void overhear(std::uint32_t) override {}

    Unanswered<int> results, answers; // of one grab, either may come first
    int pages = 0, addressed = 0;
    int latest = 0; // takes what comes too late
};

// Made at the first packet, since it overhears every event from then on.
Grabs& grabs() {
    static Run<std::shared_ptr<Grabs>> kept;
    if (!*kept) *kept = std::make_shared<Grabs>();
    return **kept;
}

// A red packet of the bubble-point activity. Several may be open.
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
        for (const char* button : {"Button_close", "Button_close_0"}) closeOnTap(button);

        Button& grab = find<Button>("Button_grab");
        addScaledEffect(grab, Effect::iconShine, 1.5f);
        grab.onTap([this, packet = open.asked(2).num()] { grabs().send(number, packet); });
    }

    void onNotification(int function, const Event& event) override {
        if (function != FuncProp::pd_send_grab_result || !grabs().isTurnOf(number)) return;
        closedPacket.setEnabled(false);
        find<Button>("Button_close").setEnabled(true);
        find<Label>("Label_gold").setNumber(event.value(3).num());
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::pd_grab_red && result != Error::Success && grabs().isTurnOf(number))
            close();
    }

private:
    Image& closedPacket = find<Image>("Image_2");
    const int number = grabs().newPage();
};

const ScreenOf<RedPacketPage> registered{"PaodianRedBagPanel"};

} // namespace
