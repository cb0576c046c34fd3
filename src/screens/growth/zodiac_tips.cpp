#include "core/tables.h"
#include "logic/items/zodiac.h"
#include "screens/parts/numbered.h"
#include "screens/parts/tier_popup.h"

#include <algorithm>

namespace {

// Shows what each tier of the set gives, and the player's progress towards it.
class ShiErShengxAttributePanel final : public Tip {
public:
    explicit ShiErShengxAttributePanel(const OpenArgs& open) : Tip(open) {
        for (int tier = 1; tier <= zodiacTiers; ++tier) addTier(tier);
        find<Widget>("Image_board").setSize({250, 520 - cursor.y});
    }

private:
    void addTier(int tier) {
        const bool isActive = set.tier() == tier;
        auto& title = find<Label>(format("Label_suitname%d", tier));
        if (tier > 1) title.setPosition(nextLine());
        addText(isActive ? "(已激活)" : format("(%d/12)", set.count(tier)),
                isActive ? Colour{0, 220, 0} : Colour{255, 0, 0},
                title.position() + Point{title.size().w, 0});
        for (const Value& entry : gdMedalSuitAttribute[tier]["attrs"].list()) {
            const bool gives = entry["min"].num() > 0 || entry["data"].num() > 0;
            if (entry["job"].num() != set.job() || !gives) continue;
            const AttributeLine line =
                attributeLine(entry, {.asStored = true, .range = RangeIf::MinAboveZero});
            addText(line.name + ":" + line.value, isActive ? Colour{199, 165, 109} : TierColour::unreached,
                    nextLine());
        }
    }

    Point nextLine() { return std::exchange(cursor, cursor + Point{0, -25}); }

    void addText(std::string text, Colour colour, Point at) {
        auto& line = layout().add<RichText>(TextRuns{{std::move(text), colour}}, 18);
        line.setAnchor({0, 1});
        line.setPosition(at);
    }

    const ZodiacSet set;
    Point cursor{260, 450};
};

constexpr struct {
    const char *icon, *block;
    Colour name;
    int gene;
} skills[zodiacTiers] = {{"img_shengxiaoskill1.png", "Label_first%d", {185, 0, 250}, 100712},
                         {"img_shengxiaoskill2.png", "Label_second%d", {250, 144, 0}, 100713},
                         {"img_shengxiaoskill3.png", "Label_third%d", {250, 144, 0}, 100714},
                         {"img_shengxiaoskill7.png", "Label_yu_%d", {250, 144, 0}, 100716}};

// Shows the skill of the set. Its opening value says whether the set is the player's own.
class ShiErshengxiaoTips final : public Tip {
public:
    explicit ShiErshengxiaoTips(const OpenArgs& open) : Tip(open) {
        const int tier = ZodiacSet{bool(open.value(1))}.tier();
        const auto& skill = skills[std::max(tier, 1) - 1];
        find<Image>("Image_skillicon").setPicture(skill.icon);
        find<Label>("Label_skillname").setText(gdGenes[skill.gene]["name"].text());
        if (tier == 0) {
            auto& status = find<Label>("Label_226");
            status.setText("未激活");
            status.setColour(TierColour::unreached);
            return;
        }
        for (int i = 1; i <= 10; ++i) {
            auto* label = numbered<Label>(layout(), skill.block, i);
            if (!label) continue;
            label->setColour(i == 2 ? skill.name : i <= 4 ? TierColour::reached : Colour{255, 255, 0});
            if (i == 3) label->setText("");
        }
    }
};

const ScreenOf<ShiErShengxAttributePanel> summary{"ShiErShengxAttributePanel"};
const ScreenOf<ShiErshengxiaoTips> skillTip{"ShiErshengxiaoTips"};

} // namespace
