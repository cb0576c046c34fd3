/*
 * Turns table entries into names and value texts for display: a list is filtered by job, then each
 * entry that is kept is formatted by the caller's style.
 */
#include "logic/role/attribute_lines.h"

#include "core/tables.h"
#include "logic/tables/static_data.h"
#include "logic/text/count_text.h"
#include "value/text.h"

namespace {

std::string valueText(const Value& entry, int type, AttributeStyle style) {
    // The range test comes before the percentage test, so a range shows its ends as they are
    // stored, even for a percentage type.
    if (isAttributeRange(entry, style.range)) return format("%d%s%d", entry["min"], style.dash, entry["max"]);
    if (style.asStored || !g_get_attr_is_percent(type)) return entry["data"].text();
    return hundredthsText(entry["data"]);
}

} // namespace

bool isAttributeRange(const Value& entry, RangeIf rule) {
    if (rule == RangeIf::Always) return true;
    if (rule == RangeIf::MinAboveZero) return entry["min"].num() > 0;
    // An entry with data 0 and no max is a plain 0, while one with data 0, min 10 and max 25 is a
    // range.
    return entry["data"].isNothing() || (entry["data"].real() == 0 && !entry["max"].isNothing());
}

AttributeLine attributeLine(const Value& entry, AttributeStyle style) {
    const int type = static_cast<int>(entry["type"].num());
    const Value name = style.shortNames ? gdAttrRangeNameAbbr[type] : gdAttrRangeName[type];
    return {type, name.text(), valueText(entry, type, style)};
}

std::vector<AttributeLine> attributeLines(const Value& entries, int job, AttributeStyle style) {
    std::vector<AttributeLine> lines;
    for (const Value& entry : entries.list()) {
        const std::int64_t whose = entry["job"].num();
        if (whose == job || (style.withCommon && whose == 0)) lines.push_back(attributeLine(entry, style));
    }
    return lines;
}

std::vector<AttributeLine> atMax(std::vector<AttributeLine> lines) {
    // The parameter is a copy, so a list that the caller passes without moving it keeps its
    // values.
    for (AttributeLine& line : lines) line.value = "MAX";
    return lines;
}
