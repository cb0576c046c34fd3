#include "logic/activity/road_rewards.h"
#include "logic/runtime/requests.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/tip.h"
#include "value/text.h"

namespace {

// Shows the contents of a reward box on the dominate road, and what the player must do to unlock it. Its
// values are the gift, the state of the box, its number, the number again if it is a box for stages, the
// chapter, and the kind of box.
class DominateTipsOne final : public Tip {
public:
    explicit DominateTipsOne(const OpenArgs& open)
        : Tip(open),
          ownClaim(FuncProp::get_zzzl_gift, {open.value(6).num(), open.value(5).num(), open.value(3).num()}) {
        setPosition(windowPlace);
        darkCover();
        const std::vector<Reward> items = itemsOfRoadGift(open.value(1).num());
        for (int k = 1; k <= std::min<int>(cells, std::ssize(items)); ++k)
            showItem(find<Widget>(format("box%d", k)), items[k - 1]);

        const std::int64_t state = open.value(2).num(), box = open.value(3).num(),
                           stageBox = open.value(4).num();
        const std::int64_t chapter = open.value(5).num(), kind = open.value(6).num();
        const bool forStages = kind == RoadBox::ForStages;
        find<Label>("Label_30").setText(forStages ? "关卡奖励" : "星数奖励");
        find<Label>("Label_8").setVisible(state == RoadBox::Claimed);
        auto& condition = find<Label>("Label_9");
        condition.setVisible(state == RoadBox::Locked);
        condition.setText(forStages ? format("打通%d关可领取奖励", 3 * stageBox + (stageBox > 2))
                                    : format("通关副本获取%d星,可领取奖励", 10 * box));
        auto& claim = find<Button>("Button_get");
        claim.setEnabled(state == RoadBox::Claimable);
        claim.onTap([=] { sendOnce(FuncProp::get_zzzl_gift, kind, chapter, box); });
        if (state == RoadBox::Claimable) addButtonGlow(claim);
    }

    void onAnswer(int, int result) override {
        if (result == Error::Success && answersRequest(ownClaim)) close();
    }

private:
    static constexpr int cells = 5;
    const RequestKind ownClaim;
};

const ScreenOf<DominateTipsOne> registered{{"DominateTipsOne", nullptr, "DominateTips1"}};

} // namespace
