#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/zodiac.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "screens/forge/three_piece_page.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

namespace {

constexpr int helpRow = 124, compositionFailed = 10111;

// Combines three identical zodiac medals into one of the next quality.
class ShiErshengxHecPanel final : public ThreePiecePage {
public:
    explicit ShiErshengxHecPanel(const OpenArgs& open)
        : ThreePiecePage(open, ItemProp::ItemPosition_Medal_End) {
        offerHelp(find<Button>("Button_1_0"), *this, helpRow);
        find<Widget>("Image_22").onTap([] {
            CommonFunc::showItemTips(zodiacStone, false, TipsType::TAG_Tips);
        });
        find<Button>("Button_285").onTap([this] {
            const std::int64_t medal = piece()->iid;
            if (medal)
                sendUnlessPending(FuncProp::upgrade_medal,
                                  functionRequest(FuncProp::upgrade_medal, medal, option.isTicked()));
        });
        showNeeds();
        follow(
            *this, [] { return CommonFunc::getItemCount(zodiacStone); }, [this] { showNeeds(); });
    }

    void onEvent(const Event& event) override {
        ThreePiecePage::onEvent(event);
        if (event.name == "msg_finish" || event.source == itemKindChanged) showRate();
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::upgrade_medal && (result == Error::Success || result == compositionFailed))
            emptyAnswered();
    }

private:
    std::int64_t resultOf(std::int64_t item) const override {
        return gdMedalUpgradeData[item]["dstid"].num();
    }

    void forgetChoice() override { option.setTicked(false); }

    void showNeeds() override {
        const Value row = gdMedalUpgradeData[piece()->sid];
        const std::int64_t money = row["reqmoney"].num(), stones = row["reqstone"].num();
        const std::int64_t held = piece() ? CommonFunc::getItemCount(zodiacStone) : 0;
        showLine("Label_2", format("%d", money), ownCoins(), money);
        showLine("Label_23", format("%d/%d", held, stones), held, stones);
        showLine("Label_1", piece() ? format("%d转", zodiacRebirths) : "0", roleRebirths(), zodiacRebirths);
        find<Widget>("Panel_12").setEnabled(medalQuality(piece()) > 1);
        showRate();
    }

    void showLine(const char* name, std::string text, std::int64_t held, std::int64_t needed) {
        auto& label = find<Label>(name);
        label.setText(std::move(text));
        label.setColour(piece() ? needColour(held, needed, {0, 220, 0}) : Colour{237, 228, 203});
    }

    void showRate() {
        const bool canGrow = gdUserItem.byIid(piece()->iid) && medalQuality(piece()) < zodiacTiers;
        // The digit strip has "%" after "9", so ":" shows a "%".
        if (canGrow) rate.setText(format("%d:", 100 - gdMedalUpgradeData[piece()->sid]["percent"].num()));
        rate.setVisible(bool(piece()));
        find<Widget>("Image_712").setVisible(bool(piece()));
        find<Widget>("Image_item_bg").setTouchable(canGrow);
    }

    CheckBox& option = find<CheckBox>("CheckBox_extPLG");
    DigitLabel& rate = find<DigitLabel>("AtlasLabel_713");
};

const ScreenOf<ShiErshengxHecPanel> registered{"ShiErshengxHecPanel"};

} // namespace
