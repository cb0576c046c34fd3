// The results at the end of an instance. The core removes them when the map changes.
#include "core/common_func.h"
#include "core/scene_func.h"
#include "logic/activity/instance_rewards.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/questions.h"
#include "value/text.h"

namespace {

// Shows how an instance ended: a reward to claim, a success with time and rating, or a failure
// with a countdown. The reward panel offers one free and two confirmed ways to claim, which share
// a single request, and fills itself again when the NPC script answer arrives. The success and
// failure panels lead back to the normal map through their quit buttons.
class FubenRewardPanel final : public Screen {
public:
    explicit FubenRewardPanel(const OpenArgs& open) : Screen(open) {
        addEffect(find<Image>("Image_2"), Effect::victory, true);
        find<Button>("Button_accept").onTap([] { claim(1); });
        offerPaid("Button_double", 135, 2);
        offerPaid("Button_25", 173, 3);
        fill();
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", "HandleMessageClickNPCFunctionScriptResponse")) fill();
    }

private:
    // Pending is checked at the tap, so no question opens for a reward already requested, and
    // again in claim, because another option may have been sent while the question was open.
    void offerPaid(const char* name, int question, int option) {
        Button& button = find<Button>(name);
        addButtonGlow(button, 1);
        button.onTap([=, this] {
            if (!isPending(FuncProp::fuben_reward))
                openFloatPanel(*this, question, onYes([option] { claim(option); }));
        });
    }

    // There is only one reward, so no option may be claimed while another is pending.
    static void claim(int option) {
        sendUnlessPending(FuncProp::fuben_reward, functionRequest(FuncProp::fuben_reward, option));
    }

    void fill() {
        const std::int64_t instance = HeroData::getProp(EntityProp::attr_event_in);
        const std::vector<Reward> rewards = clearRewards(instance);
        // With fewer than three rewards the widget is moved to a fixed position.
        if (rewards.size() < 3) find<Widget>("Image_32").setPosition({430, 53});
        showItems(layout(), "Image_7_%d", rewards);
        // Time taken is the map's limit minus what remains: 600 with 150 left shows 450.
        const std::int64_t limit = gdMaps[SceneFunc::getCurrentMapID()]["intime"].num();
        find<Label>("Label_passtime")
            .setText(clockText(limit - cb_get_scene_prop(SceneProp::scene_time_remain).num()));
        find<Label>("Label_fubenname").setText(gdEventData[instance]["name"].text());
    }
};

class SuccessPanel final : public Screen {
public:
    explicit SuccessPanel(const OpenArgs& open) : Screen(open) {
        // Nothing further happens on this way of closing; the return to the map is left to the
        // quit button.
        closeOnTouchOutside([] {});
        find<Button>("Button_Quit").onTap(SceneFunc::backToNormalMap);
        find<Label>("Label_Name").setText(gdMaps[SceneFunc::getCurrentMapID()]["name"].text());
        find<Label>("Label_Time").setText(clockText(open.event.value(2).num()));
        const std::int64_t rating = open.event.value(3).num();
        // Outside 1 to 3 the layout's own picture stays. Inside, the rating is the number of
        // letters: 2 gives word_ss.png.
        if (rating < 1 || rating > 3) return;
        find<Image>("Image_Evalution")
            .setPicture("data-a/ui/unplist/word_" + std::string(rating, 's') + ".png");
    }
};

class FailedPanel final : public Screen {
public:
    explicit FailedPanel(const OpenArgs& open) : Screen(open) {
        constexpr int seconds = 15;
        // A touch outside, a tap on the layout, the quit button and the end of the countdown all
        // lead back to the normal map.
        closeOnTouchOutside(SceneFunc::backToNormalMap);
        layout().onTap(SceneFunc::backToNormalMap);
        find<Button>("Button_Quit").onTap(SceneFunc::backToNormalMap);
        // Counts towards a point in world time, 15 seconds after opening. The text stops at 1, so
        // a remainder of 0 is not shown.
        countDown(
            find<Label>("Label_Time"), until(CommonFunc::getWorldTime() + seconds),
            [](std::int64_t left) { return format("倒计时:%d秒", std::max<std::int64_t>(left, 1)); },
            SceneFunc::backToNormalMap);
    }
};

const ScreenOf<FubenRewardPanel> rewards{"FubenRewardPanel"};
const ScreenOf<SuccessPanel> success{"SuccessPanel"};
const ScreenOf<FailedPanel> failure{"FailedPanel"};

} // namespace
