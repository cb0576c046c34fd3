// Shows what one rank of a treasure gives at its tenth star.
#include "logic/role/hero_data.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/motion.h"
#include "screens/parts/tip.h"
#include "screens/treasures/treasure_page.h"
#include "value/text.h"

namespace {

// A null icon marks the treasure that is shown with an effect instead of a picture.
struct Kind {
    const RankedTreasure& treasure;
    const char *icon, *name; // picture names, formatted with the rank
    const char* word;
};
// The order is part of the interface: callers pass the position plus one, and the tipKind of the
// treasure pages relies on it. Number 2 is the shield, for example.
constexpr Kind kinds[] = {{Treasures::bloodJade, "xueyu_%02d.png", "yupei_%02d.png", "仙玉"},
                          {Treasures::shield, "shendun_%02d.png", "shenshi_%02d.png", "神石"},
                          {Treasures::dragonSoul, "longxin_%02d.png", "lingzhu_%02d.png", "灵珠"},
                          {Treasures::kilinArm, nullptr, "word_qilinbi_%02d.png", "麒麟臂"},
                          {Treasures::cape, "pifeng_%02d.png", "pifeng_name%d.png", "披风"}};

class ItemTips final : public Tip {
public:
    // The second opening value is a position in the rank list, counted from zero, so position 2
    // means rank 3.
    explicit ItemTips(const OpenArgs& open) : Tip(open), rank(open.value(2).num() + 1) {
        const std::int64_t number = open.value(1).num();
        // Numbers outside the table leave the texts and pictures of the layout as they are.
        if (number < 1 || number > std::ssize(kinds)) return;
        const Kind& kind = kinds[number - 1];
        find<Label>("Label_type").setText(kind.word);
        find<Label>("Label_rank").setText(numeralText(rank) + "阶");
        find<Label>("Label_player").setText("主角");
        find<Label>("Label_job").setText("全职");
        // Attribute rows are numbered by level, so the last star of a rank is at rank times the
        // stars of a rank. With ten stars, rank 3 reads row 30.
        showAttributes(
            layout(), {"Label_%d", "Label_%d_0", 1, ":", {"Label_%d", "Label_%d_0"}, true},
            attributeLines(kind.treasure.attributes[rank * starsOfRank]["attrs"], HeroData::getJob()));
        if (kind.icon)
            showIcon(kind);
        else
            showKilinArm(kind);
    }

private:
    void showIcon(const Kind& kind) {
        name.setPicture(format(kind.name, rank));
        // The picture name is formatted with the rank in two digits, so rank 3 of the shield gives
        // shendun_03.png.
        icon.setPicture("data-a/icon/" + format(kind.icon, rank));
        floatUpAndDown(icon);
        addEffect(stand, Effect::showcaseShine);
    }

    void showKilinArm(const Kind& kind) {
        // Rank 10 still uses picture 10, while rank 11 uses picture 12.
        name.setPicture(format(kind.name, rank > 10 ? rank + 1 : rank)); // picture 11 is the title
        find<Image>("Image_title").setVisible(true);
        find<Image>("Image_bg").setPicture("data-a/ui/unplist/baowu_tips_qlb.jpg");
        icon.setVisible(false);
        // The effect stands in for the hidden icon and changes with the rank.
        addScaledEffect(stand, kilinEffect(rank), 0.7f);
        for (const char* label : {"Label_3", "Label_3_0"}) find<Label>(label).setVisible(false);
    }

    const std::int64_t rank;
    // These lookups run after the base class is constructed and before the constructor's body,
    // which already uses them.
    Widget& stand = find<Widget>("Image_3_0_0");
    Image &icon = find<Image>("Image_icon"), &name = find<Image>("Image_name");
};

const ScreenOf<ItemTips> registered{"ItemTips"};

} // namespace
