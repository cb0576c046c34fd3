// The players who have put the most into the server's pool of red packets, and what they earn by it.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/world_data.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/follow.h"
#include "screens/parts/pictures.h"
#include "screens/parts/tip.h"
#include "value/text.h"

#include <algorithm>
#include <array>

namespace {

// The first five rewards belong to the places and use the rows of gdTitleModel from firstTitle on.
// The sixth uses the row geneForAll of gdGenes.
constexpr int places = 5, rewards = 6, firstTitle = 12, geneForAll = 100701, mostIngots = 999999;

// The players' ids and names.
std::array<std::pair<std::int64_t, std::string>, places> honourList() {
    std::array<std::pair<std::int64_t, std::string>, places> list;
    int property = WorldProp::prop_qmhb_rank_begin;
    for (auto& place : list) {
        // Each place has one world property that holds the id as its number and the name as its
        // text. The five properties follow one another, so place 5 reads the first one plus 4.
        place = {getWorldDataX(property), getWorldDataS(property)};
        ++property;
    }
    return list;
}

class HonoursPanel final : public Screen {
public:
    explicit HonoursPanel(const OpenArgs& open) : Screen(open) {
        entry.onChange([this] {
            // Read as a real number, so a text of twenty digits still compares as too large. The
            // text set in its place passes both checks, so a further change event would leave it
            // alone.
            const double typed = Value(entry.text()).real();
            if (typed > mostIngots) entry.setText(std::to_string(mostIngots));
            if (typed < 0) entry.setText("0");
        });
        every(2, [this] {
            std::string text = entry.text();
            // Removes leading zeros, so 007 becomes 7. A text of zeros alone has no other digit to
            // stop at and is cleared completely.
            entry.setText(text.erase(0, text.find_first_not_of('0')));
        });
        find<Button>("Button_52").onTap([this] {
            sendUnlessPending(FuncProp::qmhb_send_red_packet,
                              functionRequest(FuncProp::qmhb_send_red_packet, amount()));
        });
        for (int reward = 1; reward <= rewards; ++reward)
            find<Button>(format("Button_%d", reward)).onTap([this, reward] {
                // The number of the reward arrives in the tip as its first value.
                addPopup(*this, "HongBaoTips", {reward});
            });
        followNumber(find<Label>("Label_22"),
                     [] { return HeroData::getProp(EntityProp::attr_qmhb_send_redmoney); });
        showHonours();
        follow(
            *this, honourList, [this] { showHonours(); }, 1);
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::qmhb_send_red_packet || result != Error::Success) return;
        // The amount is read from the field as it is now. If 100 was sent and the player has typed
        // 200 since, the answer doesn't fit and the text stays.
        if (mayAnswer({function, {amount()}})) entry.setText(""); // unless it holds the next amount already
    }

private:
    std::int64_t amount() const {
        // A text with a sign, a point or a letter, such as 1.5 or -3, counts as 0. The upper limit
        // is applied here too, whatever the field holds.
        const bool isWhole = entry.text().find_first_not_of("0123456789") == std::string::npos;
        return isWhole ? std::min<std::int64_t>(Value(entry.text()).num(), mostIngots) : 0;
    }

    void showHonours() {
        int own = 0, place = 0;
        for (const auto& [player, name] : honourList()) {
            find<Label>(format("Label_rank%d", ++place)).setText(name.empty() ? "虚位以待" : name);
            // An empty place has the id 0, which must not match the player. If no place matches,
            // own stays 0 and the label says that the player isn't listed.
            if (player && player == HeroData::getPID()) own = place;
        }
        find<Label>("Label_21").setText(own ? std::to_string(own) : "未上榜");
    }

    TextField& entry = find<TextField>("TextField_18");
};

// Explains one of the six rewards. Those for the places come from a title with a range of attack
// and a value for life, and the last one shows a single attack value.
class RewardTip final : public Tip {
public:
    explicit RewardTip(const OpenArgs& open) : Tip(open) {
        // A number below 1 is shown as the first reward.
        const std::int64_t reward = std::max<std::int64_t>(open.value(1).num(), 1);
        closeOnTap("Button_close_0");
        find<Label>("Label_13_3_1_0").setText(getLayoutString("common", format("QmhbRequirement%d", reward)));
        find<Label>("Label_1").setText(getLayoutString("common", format("QmhbReward%d", reward)));
        if (reward <= places) {
            // Place 1 reads row 12 and place 3 reads row 12 + 3 - 1 = 14.
            const Value title = gdTitleModel[firstTitle + reward - 1], attack = title["attrs"][4];
            show(loosePicture(title["icon"].text()), title["name"].text(), attack["min"], attack["max"]);
            find<Label>("Label_des3").setNumber(title["attrs"][1]["data"].num());
            return;
        }
        const Value attack = gdGenes[geneForAll]["data"]["x"];
        // There is only one value here, so it serves as both ends of the range: 20 is shown as
        // 20-20.
        show("hongbao6.png", "全民福利", attack, attack);
        // This reward shows nothing for life, so both labels of that line are hidden.
        for (const char* life : {"Label_des3", "Label_13_2_0"}) find<Label>(life).setVisible(false);
    }

private:
    void show(const std::string& picture, const std::string& called, const Value& least, const Value& most) {
        find<Image>("Image_3_0").setPicture(picture);
        find<Label>("Label_des1").setText(called);
        find<Label>("Label_des2").setText(format("%d-%d", least, most));
    }
};

const ScreenOf<HonoursPanel> honours{"QmMoneyPanel"};
// The name must match the one the panel above uses to open the popup.
const ScreenOf<RewardTip> tip{"HongBaoTips"};

} // namespace
