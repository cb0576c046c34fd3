/*
 * Builds log lines as coloured runs. A line's wording is chosen first from a table or from flags,
 * richRuns turns it into runs, and formatRuns then fills in the names and numbers. In that order,
 * a bracket in a player's name is never read as a colour mark.
 */
#include "logic/events/activity_records.h"

#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Matches all data of a type, so a row with it must come after the type's exact rows: {1, 0} is
// joining, and type 1 with other data is leaving.
constexpr int any = -1;

// What the player did. The first matching row counts.
constexpr struct {
    int type, data;
    const char* deed;
} guildLines[] = {
    {1, 0, "玩家加入了行会"},
    {1, any, "玩家退出了行会"},
    {2, any, "（会长）开启了行会护送"},
    {3, any, "玩家捐献了[g%s]行会资金"},
    {4, any, "申请了行会战"},
    {5, any, "玩家被移除了行会"},
    {6, 0, "玩家被提拔为会员"},
    {6, 1, "玩家被提拔为会长"},
    {6, 2, "玩家被提拔为副会长"},
    {6, 3, "玩家被提拔为精英"},
    {6, 4, "玩家被提拔为元老"},
    {7, 1, "玩家开启了嗜血光环"},
    {7, 2, "玩家开启了圣盾光环"},
    {7, 3, "玩家开启了神赐光环"},
    {7, 4, "玩家开启了永恒光环"},
    {7, 5, "玩家开启了秘法光环"},
    {7, 6, "玩家开启了先祖光环"},
    {8, any, "玩家开启了行会福利"},
    {9, 0, "占领了龙城"},
    {9, 1, "失去了龙城"},
};

} // namespace

TextRuns activity_get_guild_record(const std::string& player, const std::string& time, std::int64_t type,
                                   std::int64_t data) {
    const auto* line = std::ranges::find_if(guildLines, [=](const auto& row) {
        return row.type == type && (row.data == data || row.data == any);
    });
    // Known types also end here if no row fits, such as type 6 with data 5.
    if (line == std::end(guildLines)) return {};
    // Only the donation line has a third marker, which shows data.
    return formatRuns(richRuns(std::string("%s[g%s]") + line->deed), {time, player, data});
}

TextRuns activity_get_arena_record(bool isNew, const std::string& opponent, bool challenged, bool won) {
    const std::string line = std::string(isNew ? "新战报：" : "") +
                             (challenged ? "你挑战[g%s]" : "[g%s]挑战你") +
                             (won ? "，你胜利了！" : "，你失败了。");
    return formatRuns(richRuns(line), {opponent});
}

TextRuns activity_get_treasure_record(const std::string& player) {
    return formatRuns(richRuns("[k%s] [q获得了]"), {player});
}

std::optional<std::string> g_is_formattime(std::optional<std::int64_t> time) {
    if (!time) return std::nullopt;
    return stampText(*time) + format(":%02d", localTime(*time).second);
}
