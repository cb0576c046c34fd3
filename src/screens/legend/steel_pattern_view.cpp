/*
 * Draws a piece's steel pattern at its present level beside the next one, with the materials that
 * the next step takes, and sends the request to forge it. show() stores the slot and redraws
 * everything from it. The same redraw is hooked to the held materials, so it can run without a new
 * selection. Taps on the level pictures are turned into tiers and passed to the callback given at
 * construction.
 */
#include "screens/legend/steel_pattern_view.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

namespace {
constexpr int firstMaterial = 51065, secondMaterial = 51066;

// Both counts travel as one value, so that follow() can watch them together.
std::pair<int, int> heldMaterials() {
    return {CommonFunc::getItemCount(firstMaterial), CommonFunc::getItemCount(secondMaterial)};
}
} // namespace

// The parameter openTier is moved from before the body runs. The handlers therefore capture this
// and reach the member through tapTier().
SteelPatternView::SteelPatternView(Screen& screen, std::function<void(int tier)> openTier)
    : screen(screen), panel(screen.find<Widget>("Panel_Duanzao")), openTier(std::move(openTier)) {
    find<Button>("Button_zhuzao").onTap([this] { forge(); });
    offerHelp(find<Button>("Button_tips_help"), screen, 136);
    for (int level = 1; level <= topPattern; ++level)
        find<Widget>(format("Image_%d", level)).onTap([this, level] {
            // Subtracting 1 first keeps the last level of a tier in that tier: with ten to a tier,
            // 10 gives 1 and 11 gives 2.
            tapTier((level - 1) / patternsInTier + 1);
        });
    follow(screen, heldMaterials, [this] { show(slot); });
}

void SteelPatternView::show(LegendSlot selected) {
    slot = selected;
    constexpr Column now{"Label_name_now", {"Label_61", "Label_60"}, {"Label_value1", "Label_value2"}},
        next{"Label_name_next", {"Label_61_0", "Label_60_0"}, {"Label_value3", "Label_value4"}};
    const std::int64_t level = slot.patternLevel();
    const bool isAtTop = level >= topPattern;
    // The top level has no next row, so an empty value stands in for it.
    const Value step = isAtTop ? Value() : slot.patterns()[level + 1];
    showLevel(now, level);
    showLevel(next, isAtTop ? level : level + 1);
    showMaterials(step);
    write("Label_equipname", isAtTop ? "已铸造到最高等级" : slot.pieceName(step["equiplimit"].num()));
    if (isAtTop) {
        // Overwrites what showLevel() has just written in both columns, so this has to come after
        // those calls.
        write(now.title, slot.patterns()[level]["name"].text());
        write(next.title, "已达到当前最高等级");
        for (const char* value : next.values) write(value, "MAX");
    }
    for (const char* name : {"Panel_need", "Button_zhuzao"}) find<Widget>(name).setVisible(!isAtTop);
    find<Widget>("Image_max").setVisible(isAtTop);
    for (int each = 1; each <= topPattern; ++each)
        find<Widget>(format("Image_%d", each)).setGrey(each > level);
}

// Level 0 has no row. Its title then says that the pattern is not active, and the percentage is
// left blank.
void SteelPatternView::showLevel(const Column& column, std::int64_t level) {
    const Value row = level > 0 ? slot.patterns()[level] : Value();
    write(column.title, level > 0 ? format("%d级%s", stepInTier(level), row["name"]) : "钢纹尚未激活");
    for (const int i : {0, 1})
        write(column.names[i], gdAttrRangeNameAbbr[row["attr"][i + 1]["type"].num()].text());
    write(column.values[0], row["attr"][1]["data"].text());
    // Stored in tenths of a percent, so 25 reads 2.5%.
    write(column.values[1], row ? Value(row["attr"][2]["data"].real() / 10).text() + "%" : "");
}

void SteelPatternView::showMaterials(const Value& step) {
    const auto [first, second] = heldMaterials();
    showNeed(find<Label>("Label_num3"), find<Label>("Label_167"), find<Label>("Label_num1"), first,
             step["needbrickCnt"].num());
    showNeed(find<Label>("Label_num4"), find<Label>("Label_167_0"), find<Label>("Label_num2"), second,
             step["spiritStoneCnt"].num());
}

// A piece of level 0 gets a notice and nothing is sent.
void SteelPatternView::forge() {
    if (slot.level() <= 0) return g_client_errorcode_notify_with_str(slot.pieceName() + "尚未激活");
    // Asks for the level to reach, not the present one. The clamp keeps the request at topPattern
    // when the piece is already there.
    sendOnce(FuncProp::steelpattern_upgrade, slot.piece()->iid,
             std::clamp<std::int64_t>(slot.patternLevel() + 1, 1, topPattern));
}

// Without a forged level there is no tier to show, so a notice takes the place of the pop-up.
void SteelPatternView::tapTier(int tier) {
    if (slot.patternLevel() <= 0) return g_client_errorcode_notify_with_str("钢纹尚未铸造");
    openTier(tier);
}
