// The guild of the sample role and its neighbours, as the core writes them to the store.
#include "host/sample/server.h"
#include "logic/guild/guild_data.h"

namespace {

constexpr std::int64_t guild = 3017;
constexpr int hour = 3600;

using Fields = std::initializer_list<std::pair<const char*, Value>>;

void own(Fields fields) {
    for (const auto& [key, value] : fields) gdvorlen::set_data("guild", key, value);
}
void row(const char* list, std::int64_t id, Fields fields) {
    for (const auto& [key, value] : fields) gdvorlen::set_sub_data("guild", list, id, key, value);
}

struct Member {
    std::int64_t id;
    const char* name;
    int level, rebirths, job, gender, post, contribution, today, hoursAway;
};

void add(const Member& member, std::int64_t now) {
    for (const char* list : {"guild_member_list", "guild_all_member_list"})
        row(list, member.id,
            {{"guild_member_name", member.name},
             {"guild_member_level", member.level},
             {"guild_member_reborn", member.rebirths},
             {"guild_member_job", member.job},
             {"guild_member_gender", member.gender},
             {"guild_member_nickname", member.post},
             {"guild_member_contribution", member.contribution},
             {"guild_member_todaycontribution", member.today},
             {"guild_member_onlinestate", member.hoursAway == 0 ? 1 : 0},
             {"guild_member_lastonline", now - member.hoursAway * hour}});
}

const SampleData sample([](Host& host) {
    const auto now = static_cast<std::int64_t>(host.worldTime);
    const Host::Role& role = host.role;
    const Member members[] = {
        {100860004, "沧海一粟", 84, 1, 2, 1, 1, 18600, 320, 0},
        {100860009, "听雪", 82, 1, 3, 2, 2, 12400, 0, 3},
        {role.id, role.name.c_str(), role.level, 0, role.job, role.gender, 4, 5200, 120, 0},
        {100860031, "山间月", 76, 0, 1, 2, 0, 900, 0, 50},
    };
    for (const Member& member : members) add(member, now);

    setProp(EntityProp::attr_guild_id, guild);
    setProp(EntityProp::attr_guild_post, 4);
    setProp(EntityProp::attr_guild_contribution, 5200);
    own({{"guild_name", "长风阁"},
         {"guild_rank", 2},
         {"guild_level", 3},
         {"guild_money", 4200},
         {"guild_mastername", members[0].name},
         {"guild_masterid", members[0].id},
         {"guild_membercount", std::size(members)},
         {"guild_maxmember", 40},
         {"guild_member_job", role.job},
         {"guild_member_nickname", 4},
         {"guild_member_contribution", 5200},
         {"guild_page", 1},
         {"guild_maxpage", 1},
         {"guild_member_page", 1},
         {"guild_member_maxpage", 1}});
    GuildData::setGuildProp(GuildProp::guild_level, 3);
    GuildData::setGuildProp(GuildProp::guild_money, 4200);
    GuildData::setGuildProp(GuildProp::guild_rank, 2);
    GuildData::setGuildStringProp(GuildProp::guild_public_notice, "今晚八点，行会大厅集合。");

    const struct {
        const char *name, *master;
        std::int64_t id;
        int level, members, state;
    } guilds[] = {{"破晓", "惊鸿", 3002, 4, 38, 11},
                  {"长风阁", members[0].name, guild, 3, 4, 0},
                  {"归云庄", "陌上花", 3040, 1, 6, 10}};
    int rank = 0;
    for (const auto& each : guilds)
        row("guild_list", ++rank,
            {{"guild_id", each.id},
             {"guild_name", each.name},
             {"guild_level", each.level},
             {"guild_state", each.state},
             {"guild_relation", 0},
             {"guild_mastername", each.master},
             {"guild_membercount", each.members}});

    row("guild_application_list", 100860052,
        {{"guild_application_name", "小楼听雨"},
         {"guild_application_level", 71},
         {"guild_application_job", 3},
         {"guild_application_reborn", 0},
         {"guild_application_combatdata", 15200}});

    const struct {
        const char *type, *words;
        int member, hoursAgo;
    } history[] = {{"join", "0 山间月", 3, 60}, {"upgrade", "0 3", 0, 20}, {"donate_money", "12 听雪", 1, 4}};
    int position = 0;
    for (const auto& each : history)
        row("guild_History_List", position++,
            {{"guild_History_Type", each.type},
             {"guild_History_Date", each.words},
             {"guild_History_Pid", members[each.member].id},
             {"guild_History_Time", now - each.hoursAgo * hour}});
});

} // namespace
