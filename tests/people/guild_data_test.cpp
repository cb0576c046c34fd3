/*
 * Checks the functions that read guild data, without opening a screen: each test writes rows
 * straight into the gdvorlen store or a config table and compares what the getters return. The
 * main concern is how positions map to stored rows, and what a reader gets for a row or value that
 * doesn't exist.
 */
#include "game.h"
#include "logic/guild/guild_data.h"

using namespace GuildData;

namespace {

void member(const char* list, std::int64_t player, const char* name, int job) {
    gdvorlen::set_sub_data("guild", list, player, "guild_member_name", name);
    gdvorlen::set_sub_data("guild", list, player, "guild_member_job", job);
}

} // namespace

TEST_CASE("guild members are sorted by player id, each with the right class") {
    const Game game;
    GuildData::clear();
    // The ids are written as 105, 7, 33, so insertion order can't pass for sorted order. Both
    // lists are filled because the two job getters are checked separately.
    for (const char* list : {"guild_member_list", "guild_all_member_list"}) {
        member(list, 105, "丙", 3);
        member(list, 7, "甲", 1);
        member(list, 33, "乙", -1);
    }
    CHECK(getGuildMemberCnt() == 3);
    using Ids = std::vector<std::optional<Number>>;
    CHECK(getID(gdvorlen::get_sub_id_vector("guild", "guild_member_list"), 2) == Ids{7, 33});
    // A part that isn't a number keeps its place as an empty optional, and the second argument
    // ends the reading before 12.
    CHECK(getID("3||a-7|12", 4) == Ids{3, std::nullopt, 7});
    // Positions run from 1 to 3, so 0 and 4 test both edges. The stored job -1 of player 33 reads
    // as 0.
    const struct {
        int position;
        std::int64_t player;
        const char* name;
        int job;
    } cases[] = {{0, 0, "", 0}, {1, 7, "甲", 1}, {2, 33, "乙", 0}, {3, 105, "丙", 3}, {4, 0, "", 0}};
    for (const auto& expected : cases) {
        CAPTURE(expected.position);
        CHECK(getGuildMemberPID(expected.position) == expected.player);
        CHECK(getGuildMemberName(expected.position) == expected.name);
        CHECK(getGuildMemberNameByPID(expected.player) == expected.name);
        CHECK(getGuildMemberJob(expected.position) == expected.job);
        CHECK(getGuildAllMemberJob(expected.position) == expected.job);
    }
}

TEST_CASE("the guild's history is numbered from 1, and a missing row reads as empty") {
    const Game game;
    GuildData::clear();
    gdvorlen::set_sub_data("guild", "guild_History_List", 0, "guild_History_Pid", 7);
    gdvorlen::set_sub_data("guild", "guild_History_List", 1, "guild_History_Pid", 8);
    CHECK(getMyGuildHistoryPid(1) == 7);
    CHECK(getMyGuildHistoryPid(2) == 8);
    // Position 901 reads stored row 900: the offset of one holds across a gap, and the rows in
    // between read as 0.
    gdvorlen::set_sub_data("guild", "guild_History_List", 900, "guild_History_Pid", 9);
    CHECK(getMyGuildHistoryPid(3) == 0);
    CHECK(getMyGuildHistoryPid(901) == 9);
}

TEST_CASE("a guild post without a title of its own uses the ordinary member's title") {
    const Game game;
    const Rows posts("gdGuildJobReward", "[0] = { nickname = '会员' }, [1] = { nickname = '会长' },"
                                         "[2] = { nickname = '0' }, [3] = { nickname = '' }, [4] = {}");
    // Posts 2 to 5 have the title '0', an empty one, none, and no row at all; they fall back to
    // the title of post 0.
    const char* const names[] = {"会员", "会长", "会员", "会员", "会员", "会员"};
    for (int post = 0; post < 6; ++post) CHECK(getDefaultNickname(post) == names[post]);
}

TEST_CASE("a line of the guild's log says who did what, even if the player's name looks like markup") {
    const Game game;
    const auto line = [](int type, int data) {
        const auto set = [](const char* key, const Value& value) {
            gdvorlen::set_sub_data("guild", "guild_record_list", 0, key, value);
        };
        set("guild_record_name", "[r%s]");
        set("guild_record_time", 1798300800);
        set("guild_record_type", type);
        set("guild_record_data", data);
        return getRecord(0);
    };
    CHECK(plainText(line(1, 0)) == "12-27 00:00[r%s]玩家加入了行会");
    CHECK(plainText(line(1, 5)) == "12-27 00:00[r%s]玩家退出了行会");
    CHECK(plainText(line(3, 2000)) == "12-27 00:00[r%s]玩家捐献了2000行会资金");
    // A type or a combination of type and data that has no sentence gives no text runs, not a
    // half-filled line.
    CHECK(line(6, 5).empty());
    CHECK(line(10, 0).empty());
}
