// Rewards for the number of VIPs on the server. Each row has one for everybody and one for VIPs.
#include "logic/events/event_counter.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"

#include <map>

namespace {

struct Kind {
    int number;
    const RewardTrack& track;
    RewardFields fields;
    const char *slot, *claim;
};

const Kind kinds[] = {{1, everyoneVip, {"allReward", "datax", "aisBind"}, "Image_item1", "Panel_All"},
                      {2, ownVip, {"vipReward", "datay", "visBind"}, "Image_item4", "Panel_Vip"}};

class EveryoneVipPage final : public EventPageScreen {
public:
    explicit EveryoneVipPage(const OpenArgs& open) : EventPageScreen(open) {
        find<Button>("Button_52").onTap([] { openScreen("RechargePanel"); });
        showTime({.days = daysFrom(serverOpenedAt), .countDown = "Label_21"});
        showRows();
        follow(
            *this, [] { return std::pair(everyoneVip.progress(), ownVip.progress()); },
            [this] { afterTouch(list, [this] { showRows(); }); });
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::all_player_vip && result == Error::Success) flyClaimed();
    }

private:
    void flyClaimed() {
        for (const Kind& kind : kinds)
            for (const RewardRow& row : kind.track.rows()) {
                if (!row.isClaimed) continue;
                if (const auto tap = tapped.extract({kind.number, row.number}))
                    flyItems(*this, {rewardOf(row.data, kind.fields)},
                             {.from = layout().fromWorld(tap.mapped())});
            }
    }

    void showRows() {
        find<DigitLabel>("AtlasLabel_66").setNumber(everyoneVip.has());
        list.clear();
        for (const RewardRow& row : everyoneVip.rows())
            find<Label>("Label_number", &list.addItem()).setNumber(row.needs);
        for (const Kind& kind : kinds)
            for (const RewardRow& row : kind.track.rows()) showReward(kind, row);
    }

    void showReward(const Kind& kind, const RewardRow& row) {
        const Node* line = list.items()[row.number - 1].get();
        showItem(find<Widget>(kind.slot, line), rewardOf(row.data, kind.fields), {.tip = TipsType::TAG_Tips});
        showClaim(find<Widget>(kind.claim, line), row, [this, &kind, number = row.number](Point finger) {
            if (sendOnce(FuncProp::all_player_vip, number, kind.number))
                tapped[{kind.number, number}] = finger;
        });
    }

    ListView& list = find<ListView>("ListView_detail");
    std::map<std::pair<int, int>, Point> tapped; // by kind and row, until the reward is received
};

const ScreenOf<EveryoneVipPage> registered{"OS_QmVipPanel"};

} // namespace
