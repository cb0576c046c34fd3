/*
 * Holds the text and drawing helpers that the VIP screens share. The two show functions look
 * widgets up by name and do without what a layout lacks, so different layouts can use them.
 */
#include "screens/money/vip_parts.h"

#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"

namespace {

TextRuns vipText(const char* key, std::int64_t number) {
    return formatRuns(richRuns(getLayoutString("vip", key)), {number});
}

// Null if the layout has no such node or if it is of another type.
template <class T> T* in(const Node& layout, const char* name) { return dynamic_cast<T*>(layout.seek(name)); }

} // namespace

TextRuns stillToRecharge(std::int64_t ingots) { return vipText("recharge1", ingots); }
TextRuns nobleLevel(int level) { return vipText("recharge2", level); }

void showVipBar(const Node& layout, const VipProgress& progress, const std::optional<std::string>& full) {
    if (auto* bar = in<ProgressBar>(layout, "ProgressBar_vip"))
        bar->setPercent(full ? 100 : progress.percent());
    if (auto* label = in<Label>(layout, "Label_progress")) label->setText(full.value_or(progress.text()));
}

void showNextVipLevel(const Node& layout, const VipProgress& progress, const std::optional<TextRuns>& top) {
    auto* line = in<RichText>(layout, "Rich_recharge");
    auto* badge = in<Widget>(layout, "Image_next");
    auto* number = in<DigitLabel>(layout, "AtlasLabel_next");
    if (!line || !badge || !number) return;
    line->setRuns(top.value_or(stillToRecharge(progress.missingFor(progress.next()))));
    badge->setVisible(!top);
    // Comes after setRuns(), since the badge is placed by the width of the new text.
    badge->setX(line->position().x + line->size().w);
    number->setNumber(progress.next());
}
