/*
 * Asks whether to use a potion or scroll although a similar effect is running. The item's kind
 * picks the question, which names the current effect. Confirming sends the use and closes the
 * window, while the other taps only close it.
 */
#include "core/tables.h"
#include "logic/items/item_rules.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/id_sets.h"
#include "logic/text/colour.h"

namespace {

// Asks before a potion or a scroll replaces the effect of another one that is still active.
class BuffOverride final : public Screen {
public:
    explicit BuffOverride(const OpenArgs& open) : Screen(open), item(open.eventValue(3).num()) {
        // The rules in item_use.cpp open this screen with the item's sid and then its instance id,
        // which arrive as event values 2 and 3.
        const bool isLuck = luckPotions(open.eventValue(2).num());
        if (isLuck) find<Label>("Label_Desc_0_0").setText("幸运药水");
        ask(isLuck ? luckInEffect() : scrollInEffect());
        closeOnTap(layout());
        closeOnTap("Button_QX");
        closeOnTap("Button_Close");
        find<Button>("Button_QD").onTap([this] {
            sendOnce(itemUse(item)); // a second one would only replace the effect of the first
            close();
        });
    }

private:
    static TextRuns luckInEffect() {
        // For luck, the value of the active buff is itself the id of a potion, whose row gives the
        // name.
        const Value potion = gdItems[static_cast<std::int64_t>(buffInEffect(luckBuffs))];
        return {{"当前正在使用", g_get_color("m")},
                {potion["name"].text(), g_get_color("g")},
                {"是否需要覆盖", g_get_color("m")}};
    }
    static TextRuns scrollInEffect() {
        // The buff's value is a bonus in percent on top of the normal exp: 100 gives 100 / 100 + 1
        // = 2 times.
        const double times = buffInEffect({100025}) / 100 + 1;
        return {{"当前正在使用", g_get_color("m")},
                {Value(times).text(), g_get_color("g")},
                {"倍经验卷轴，是否需要覆盖", g_get_color("m")}};
    }

    void ask(const TextRuns& question) {
        auto& place = find<Widget>("Label_bei");
        auto& text = place.add<RichText>(question, 20);
        // Anchored at its left edge and half its height, so the text starts at the left of its
        // place and is centred vertically.
        text.setAnchor({0, 0.5f});
        text.setPosition({0, place.size().h / 2});
    }

    const std::int64_t item;
};

const ScreenOf<BuffOverride> registered{"jyjzconfirm"};

} // namespace
