// The results of an escort and of a robbery.
#include "core/scene_func.h"
#include "logic/activity/escort.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/text/colour.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/usable.h"
#include "value/text.h"

using namespace Escort;

namespace {

constexpr int nextEscortNpc = 12113, robberiesADay = 3;

// One layout serves every kind of result. A delivery shows only Image_20 and a robbery by the
// player only Image_21; any other kind shows both and keeps the line's text from the layout.
class YaBiaoTipsPanel final : public Screen {
public:
    explicit YaBiaoTipsPanel(const OpenArgs& open) : Screen(open), kind(open.eventValue(2).num()) {
        keepMainInterfaceHidden();
        // A delivery uses up the insurance, so the next cart starts without it. The other kinds
        // leave it as it is.
        if (kind == Delivered) setEscortInsured(false);
        find<Image>("Image_20").setVisible(kind != RobbedAnother);
        find<Image>("Image_21").setVisible(kind != Delivered);
        next.setEnabled(kind != RobbedAnother);
        showLeft();
        // The two counts are watched as a pair, so a change in either one refreshes the line and
        // the button.
        follow(
            *this, [] { return std::pair(escortsLeft(), robberiesLeft()); }, [this] { showLeft(); });
        // The event carries experience in value 3 and money in value 4, so the indexes don't
        // follow the order of the pictures.
        showItem(find<Image>("Image_22"), {moneyItem, open.eventValue(4).num()});
        showItem(find<Image>("Image_23"), {expItem, open.eventValue(3).num()});
        showItem(find<Image>("Image_24"), {exploitItem, open.eventValue(5).num()});
        next.onTap([this] {
            close();
            SceneFunc::teleportToNpc(nextEscortNpc);
        });
        closeOnTap("Button_26");
    }

private:
    // The counter holds the robberies already made: after 1 of the 3 allowed, 2 are left.
    static std::int64_t robberiesLeft() { return robberiesADay - eventCounter(EID::jb).x; }

    void showLeft() {
        setUsable(next, escortsLeft() > 0);
        if (kind == Delivered) line.setText(format("今天还可以押镖%d次", escortsLeft()));
        if (kind == RobbedAnother) line.setText(format("今天剩余劫镖次数:%d", robberiesLeft()));
        line.setColour(escortsLeft() > 0 ? plain : *g_get_color("r"));
    }

    // The flag is true exactly from opening to closing, so other code can tell from shared state
    // whether this result is on screen.
    void onOpened() override {
        sharedState->g_is_YB_Tip.PanelOpen = true;
        g_dispatcherEvent("ui_guide", "special_CloseTips", "");
    }

    void onClosed() override { sharedState->g_is_YB_Tip.PanelOpen = false; }

    const std::int64_t kind;
    Button& next = find<Button>("Button_25");
    Label& line = find<Label>("Label_21");
    // Stored before the constructor body first calls showLeft(), which may turn the line red.
    // Later calls need it to go back.
    const Colour plain = line.colour();
};

class DugDartsTips final : public Screen {
public:
    explicit DugDartsTips(const OpenArgs& open) : Screen(open) {
        // The value selects the sentence: 0 for an uninsured cart, 1 for an insured one. Any other
        // value keeps the text of the layout. The percentages are only wording; no reward is
        // calculated here.
        const std::int64_t insured = open.eventValue(2).num();
        const std::string robbed = "您的镖车已经被" + open.eventValue(5).text() + "截获，";
        auto& content = find<Label>("Label_Content");
        if (insured == 0) content.setText(robbed + "继续完成护送，仍可获得70%的奖励");
        if (insured == 1) content.setText(robbed + "因为你已经购买了保险，继续完成护送，仍可获得100%的奖励");
        closeOnTap(layout());
        for (const char* button : {"Button_Close", "Button_QD"}) closeOnTap(button);
    }
};

const ScreenOf<YaBiaoTipsPanel> result{{"YaBiaoTipsPanel", nullptr, "YaBiaoTips"}};
const ScreenOf<DugDartsTips> robbed{"DugDartsTips"};

} // namespace
