/*
 * Shows one stage's reward, sends the claim on a tap and closes when the answer to this claim
 * arrives. The stage is chosen once, on opening, and the request and the check of the answer both
 * use it, so they always name the same stage.
 */
#include "logic/activity/dominate_road.h"
#include "logic/quests/quest_lines.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/item_cell.h"
#include "value/text.h"

namespace {

// Shows the reward of the first cleared stage of the dominate road that hasn't been claimed yet.
class RoadRewardTip final : public Screen {
public:
    explicit RoadRewardTip(const OpenArgs& open) : Screen(open) {
        if (clearedStages() <= 0) {
            close();
            return;
        }
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap(layout());
        closeOnTap("Button_23");

        // With 3 floors claimed and 5 stages cleared this is stage 4. With 5 of 5 claimed it falls
        // back to stage 1.
        stage = RoadStage::ofNumber(claimedFloors() < clearedStages() ? claimedFloors() + 1 : 1);
        // Keeps the chapter within the road when the number leads past its last chapter.
        stage.chapter = std::min(stage.chapter, roadChapters);
        find<Label>("Label_1").setText(format("%d-%d奖励", stage.chapter, stage.stage));
        std::vector<Reward> rewards;
        for (const Value& cell : stage.row()["questReward"].list())
            rewards.push_back(rewardOf(cell, {.bound = "isBind"}));
        showItems(layout(), "Image_1%d", rewards, {.tip = TipsType::TAG_Tips});
        find<Button>("Button_11").onTap([this] {
            sendOnce(FuncProp::get_zzzl_gift, ofOneStage, stage.chapter, stage.stage);
        });
    }

    void onAnswer(int, int) override {
        // Answers to other requests leave the screen open.
        if (answersRequest({FuncProp::get_zzzl_gift, {ofOneStage, stage.chapter, stage.stage}})) close();
    }

private:
    static constexpr int ofOneStage = 3;
    RoadStage stage;
};

const ScreenOf<RoadRewardTip> registered{"TianGuanzxTips"};

} // namespace
