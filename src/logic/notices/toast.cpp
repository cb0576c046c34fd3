/*
 * Turns markup and values into the coloured runs of a toast. Square brackets are split first, then
 * braces in the uncoloured rest, and only then are the values filled in.
 */
#include "logic/notices/toast.h"

#include "logic/text/colour.h"

namespace {

TextRuns segments(std::string_view markup) {
    TextRuns runs;
    for (TextRun& run : richRuns(markup, "[", "]")) {
        if (run.colour)
            runs.push_back(std::move(run));
        else
            for (TextRun& inner : richRuns(run.text, "{", "}")) runs.push_back(std::move(inner));
    }
    std::erase_if(runs, [](const TextRun& run) { return run.text.empty(); });
    return runs;
}

} // namespace

Toast fillToast(int kind, std::string_view markup, const std::vector<Value>& values) {
    return {kind, formatRuns(segments(markup), values)};
}

TextRun coloured(std::string_view colourKey, std::string text) {
    return {std::move(text), g_get_color(colourKey)};
}

std::string_view itemColour(const Value& item, std::string_view otherwise) {
    // The quality is a position in this string, so 2 gives "b". A missing quality becomes -1 and,
    // like 12 or more, gives `otherwise`.
    constexpr std::string_view byQuality = "wgbporcyyaad";
    const Value quality = item["item_color"];
    const std::int64_t index = quality.isNothing() ? -1 : quality.num();
    return index >= 0 && index < std::int64_t(byQuality.size()) ? byQuality.substr(index, 1) : otherwise;
}
