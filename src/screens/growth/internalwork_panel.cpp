#include "core/audio_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "logic/text/count_text.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Shows the inner power at this level and the next. Only the server checks whether it can be raised.
class InternalworkPanel final : public Screen {
public:
    explicit InternalworkPanel(const OpenArgs& open) : Screen(open) {
        raise.onTap([] { sendOnce(FuncProp::neigong_upgrade); });
        refreshTab();
        follow(
            *this,
            [] {
                return std::pair(HeroData::getProp(EntityProp::attr_neigong_lvl),
                                 HeroData::getProp(EntityProp::attr_neigong_exp));
            },
            [this] { refreshTab(); });
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::neigong_upgrade) return;
        AudioFunc::playSound(SoundEffect::neigong);
        if (result == Error::Success) addEffect(layout(), Effect::innerPowerRaised, true);
    }

private:
    static Value ofJob(std::int64_t level, const char* field) {
        return gdNeiGongUpgrade[level][field][jobLetter(HeroData::getJob())];
    }

    void refreshTab() {
        const std::int64_t level = std::max<std::int64_t>(1, HeroData::getProp(EntityProp::attr_neigong_lvl));
        const std::int64_t exp = HeroData::getProp(EntityProp::attr_neigong_exp),
                           needed = ofJob(level, "exp").num();
        const bool isTop = !gdNeiGongUpgrade[level + 1];
        find<DigitLabel>("AtlasLabel_13").setNumber(level);
        showColumn(1, level);
        showColumn(2, level + 1);
        find<Label>("Label_exp").setText(isTop ? "MAX/MAX" : format("%d/%d", exp, needed));
        bar.setPercent(static_cast<double>(needed > 0 ? exp * 100 / needed : 0));
        for (Node* glow : glows)
            if (glow) glow->setVisible(exp > needed && !isTop);
        for (const char* arrow : {"Image_105", "Image_105_1"}) find<Widget>(arrow).setVisible(!isTop);
        raise.setEnabled(!isTop);
        find<Widget>("Image_top").setVisible(isTop);
    }

    void showColumn(int column, std::int64_t level) {
        auto &value = find<Label>(format("Label_interalvale%d", column)),
             &reduction = find<Label>(format("Label_dishangnum%d", column));
        value.setText(ofJob(level, "neigongvalue").text());
        reduction.setText(hundredthsText(ofJob(level, "neigongreduce")));
        if (gdNeiGongUpgrade[level]) return;
        for (Label* label : {&value, &reduction}) {
            label->setText("MAX");
            label->setColour({227, 201, 174});
        }
    }

    Button& raise = find<Button>("Button_uplevel");
    ProgressBar& bar = find<ProgressBar>("ProgressBar_color");
    Node* const glows[2] = {addEffect(raise, Effect::buttonGlow), addEffect(bar, Effect::barGlow)};
};

const ScreenOf<InternalworkPanel> registered{"InternalworkPanel"};

} // namespace
