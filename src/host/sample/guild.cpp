// The sample role's guild and the other guilds: their members, and how players join, lead and leave a guild.
#include "host/sample/guild.h"

#include "core/common_func.h"
#include "core/login_func.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/sample/daily_activities.h"
#include "host/sample/players.h"
#include "logic/guild/guild_halos.h"
#include "logic/notices/client_error.h"
#include "logic/role/player_text.h"
#include "logic/role/rebirth_level.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using namespace GuildData;
using GuildProp::post_master, GuildProp::post_normal;

// One check can have several codes: otherMember refuses the player's own id with OfOneself,
// IsMaster or OfOwnPost, depending on the action.
enum Refusals {
    NameTaken = 911,
    NameTooLong = 916,
    OfOneself = 917,
    HandOverFirst = 950,
    IsMaster = 964,
    OfOwnPost = 965,
    NoWar = 999,
    AppliedTwice = 902,
    NotApplied = 942,
    HasGuild = 905
};
constexpr int answersApplicant = 2010; // an operation; 0 then means that the guild accepts
// The first two are the states that the list of guilds shows for each guild. The founding price is
// in ingots, while a donation of coins is counted in units of 10,000.
constexpr int hasApplied = 10, mayApply = 11, foundingPrice = 8888, coinUnit = 10'000;
// A new guild's id is this plus the number of guilds. With the twelve of the sample it is 3112,
// above the ids from 3054 to 3061 that the loop in sample hands out.
constexpr Number foundedGuild = 3100;

using Fields = std::initializer_list<std::pair<const char*, Value>>;

// Writes only the fields it is given and leaves the others in the row alone. So the same function
// serves for whole rows and for a change of one field.
void row(const char* list, Number id, Fields fields) {
    for (const auto& [key, value] : fields) gdvorlen::set_sub_data("guild", list, id, key, value);
}

Number now() { return CommonFunc::getWorldTime(); }

// warEnds is a world time, and 0 means that there was no war. The member count of the player's own
// guild is brought up to date by publish.
struct Guild {
    Text name, master;
    Number id, level, members = 1, warEnds = 0;
};
// The words are values separated by spaces, and their meaning depends on the type. For "appoint"
// they are the old post, the new post, the member and the one who appointed.
struct HistoryEntry {
    Text type, words;
    Number time;
};
// There is one history for the whole world, that of the player's guild. It is therefore cleared
// when the player enters another guild.
struct World {
    std::vector<Guild> guilds; // sorted by rank
    std::vector<HistoryEntry> history;
};
Run<World> world;
Run<std::set<Number>> applications{Until::RoleReleased}; // to guilds that haven't answered yet

// The caller chooses the refusal for an unknown id. The reference points into the vector, so it
// must not be used after guilds were added or erased.
Guild& guildWith(Number id, int otherwise) {
    const auto found = std::ranges::find(world->guilds, id, &Guild::id);
    require(found != world->guilds.end(), otherwise);
    return *found;
}
Guild& ownGuild() { return guildWith(getMyGuildID(), Error::err_guild_noguild); }

struct Member {
    Number id;
    Text name;
    Number level, rebirths, job, gender, post = post_normal, contribution = 0, today = 0, hoursAway = 0;
};

// The core has two lists of members. Each change goes to both, and dismiss clears a member from
// both, so that they agree.
void setMember(Number id, Fields fields) {
    for (const char* list : {members, allMembers}) row(list, id, fields);
}

void add(const Member& member) {
    if (member.post == post_master) gdvorlen::set_data("guild", "guild_masterid", member.id);
    // hoursAway gives two fields: 0 means online and last seen now, while 3 means offline and last
    // seen three hours ago.
    setMember(member.id, {{"guild_member_name", member.name},
                          {"guild_member_level", member.level},
                          {"guild_member_reborn", member.rebirths},
                          {"guild_member_job", member.job},
                          {"guild_member_gender", member.gender},
                          {"guild_member_nickname", member.post},
                          {"guild_member_contribution", member.contribution},
                          {"guild_member_todaycontribution", member.today},
                          {"guild_member_onlinestate", member.hoursAway == 0 ? 1 : 0},
                          {"guild_member_lastonline", now() - member.hoursAway * Seconds::hour}});
}

// Updates what the core stores about the player's guild from the server's own data.
void publish(const char* notice = nullptr) {
    // Refuses if the player has no guild, so the role's guild id must be set before this is
    // called.
    Guild& guild = ownGuild();
    // The rank is the guild's place in the vector, counted from 1: the guild at index 1 has rank
    // 2. This needs the reference itself, because a copy of the guild would lie outside the
    // vector.
    const Number rank = &guild - world->guilds.data() + 1;
    // The count is taken back from the core, so callers change the member lists first and publish
    // afterwards.
    guild.members = getGuildMemberCnt();
    for (const auto& [key, value] : Fields{{"guild_name", guild.name},
                                           {"guild_rank", rank},
                                           {"guild_level", guild.level},
                                           {"guild_money", getGuildProp(GuildProp::guild_money)},
                                           {"guild_mastername", guild.master},
                                           {"guild_membercount", guild.members},
                                           {"guild_maxmember", getGuildMaxmember(guild.level)}})
        gdvorlen::set_data("guild", key, value);
    // The level is stored under two properties, one for the guild and one for its hall. Both are
    // set here so that they can't differ.
    setGuildProp(GuildProp::guild_level, guild.level);
    setGuildProp(Halo::hallLevel, guild.level);
    setGuildProp(GuildProp::guild_rank, rank);
    if (notice) msgChange(notice);
}

void enter(const Guild& guild, Number post, Number contribution = 0) {
    // Entering a guild drops the applications to all others. An answer that is still due then
    // finds no application and does nothing.
    applications->clear();
    add({ownRole().id, ownRole().name, ownRole().level, roleRebirths(), ownRole().job, ownRole().gender, post,
         contribution});
    // These come before publish, which looks up the guild by the role's guild id. The contribution
    // is stored in the member row and in a role property, and addContribution later changes both.
    setProps({{attr_guild_id, guild.id}, {attr_guild_post, post}, {attr_guild_contribution, contribution}});
    publish();
    setProp(attr_qrmb_guild_data, 1); // a goal of the first days
}

// The other players in a guild. Its master may be one that the sample world doesn't know otherwise.
std::vector<Member> othersIn(const Guild& guild) {
    std::vector<Member> all;
    // Sample players name their guild by its name, not by its id.
    for (const SamplePlayer& one : samplePlayers())
        if (one.guild == guild.name)
            all.push_back({one.pid, one.name, one.level, one.reborn, one.job, one.gender,
                           one.name == guild.master ? post_master : post_normal});
    // If none of them is the master, a member is made up from the guild's own id and master name.
    // The result therefore has at least one entry, which quitGuild relies on.
    if (!std::ranges::count(all, post_master, &Member::post))
        all.push_back({guild.id, guild.master, 60, 0, 1, 1, post_master});
    return all;
}

// Counter x holds the coins that may still be donated, here 5,000,000. A donation moves its amount
// from x to y.
const RoleData allowance([](Host&) { setCounter({EID::donatemoney}, 500 * coinUnit); });

const SampleData sample([](Host&) {
    // The order gives the ranks. The role's guild is second, and the call of enter below takes it
    // by its index 1.
    world->guilds = {{"破晓", "惊鸿", 3002, 4},
                     {"长风阁", ownRole().name, firstGuild, 3},
                     {"听雨楼", "半盏流年", 3021, 2},
                     {"归云庄", "陌上花", 3040, 1}};
    // The number of guilds already in the vector goes into the id, so the first of these gets 3054
    // and the last 3061.
    for (const char* name : {"青云", "山河", "逍遥谷", "烟雨盟", "铁血", "星落", "问剑", "归墟"})
        world->guilds.push_back({name, name + Text("之主"), 3050 + std::ssize(world->guilds), 1});
    // This counts only the sample players and a made-up master. For the role's own guild, publish
    // replaces the number when the role enters.
    for (Guild& guild : world->guilds) guild.members = std::ssize(othersIn(guild));
    // The oldest entry comes first, so that recordInGuild can simply append newer ones.
    world->history = {{"join", "0 山间月", now() - 60 * Seconds::hour},
                      {"appoint", "0 4 听雪 " + ownRole().name, now() - 30 * Seconds::hour},
                      {"upgrade", "0 3", now() - 20 * Seconds::hour},
                      {"donate_money", "12 听雪", now() - 4 * Seconds::hour}};
    // These members come before enter, because its publish counts the member lists.
    add({100860004, "沧海一粟", 84, 1, 2, 1, viceMasterPost, 18600, 320, 0});
    add({100860009, "听雪", 82, 1, 3, 2, 4, 12400, 0, 3});
    add({100860031, "山间月", 76, 0, 1, 2, post_normal, 900, 0, 50});
    // The money also has to be set before enter, since publish copies it to the core.
    setGuildProp(GuildProp::guild_money, 4200);
    setGuildStringProp(GuildProp::guild_public_notice, "今晚八点，行会大厅集合。");
    enter(world->guilds[1], post_master, 5200);
    // Applicants have a list of their own with other field names. decide reads these fields when
    // it makes an applicant a member.
    for (const Member& one : {Member{100860052, "小楼听雨", 71, 0, 3, 2}, {100860053, "长亭外", 80, 2, 2, 1}})
        row(applicants, one.id,
            {{"guild_application_name", one.name},
             {"guild_application_level", one.level},
             {"guild_application_job", one.job},
             {"guild_application_reborn", one.rebirths}});
});

// Finding a guild

const ServerRule
    lists(Network::MsgGetGuildsInfoRequest, "HandleMessageGuildsInfoResponse", [](const Request& request) {
        // The division rounds up: with 5 guilds on a page, 12 guilds would need (12 + 4) / 5 = 3
        // pages.
        const Number count = std::ssize(world->guilds), pages = (count + getPerPage() - 1) / getPerPage();
        // A page outside the range becomes the nearest one, so of three pages 0 gives the first
        // and 9 the last.
        const Number page = std::clamp<Number>(request.x, 1, pages);
        gdvorlen::clear_sub_all("guild", guilds);
        // The page is stored before the loop, because getRankByIndex isn't told the page and has
        // to find it in the core.
        gdvorlen::set_data("guild", "guild_page", page);
        gdvorlen::set_data("guild", "guild_maxpage", pages);
        // The last page may be shorter, so the loop ends at the number of guilds. Rank 1 is index
        // 0 in the vector.
        for (Number rank = getRankByIndex(0); rank <= std::min(page * getPerPage(), count); ++rank) {
            const Guild& guild = world->guilds[rank - 1];
            row(guilds, rank,
                {{"guild_id", guild.id},
                 {"guild_name", guild.name},
                 {"guild_level", guild.level},
                 {"guild_state", applications->contains(guild.id) ? hasApplied : mayApply},
                 {"guild_relation", guild.warEnds > now() ? 1 : 0},
                 {"guild_declare", guild.warEnds},
                 {"guild_mastername", guild.master},
                 {"guild_membercount", guild.members}});
        }
    });

// A guild with a free place accepts everybody who is still waiting for its answer.
void answerApplication(Number id) {
    Guild& guild = guildWith(id, Error::err_guild_noguild);
    // Much may have happened since the player applied, so everything is checked again. If the
    // player has a guild, has withdrawn or finds the guild full, no answer comes. A full guild
    // keeps the application.
    if (hasGuild() || !applications->contains(id) || guild.members >= getGuildMaxmember(guild.level)) return;
    // The old guild's history goes first, so the new one starts with the entry for this join.
    world->history.clear();
    // The others are added before the player enters, so that the count in publish includes them.
    for (const Member& member : othersIn(guild)) add(member);
    enter(guild, post_normal);
    recordInGuild("join", "0 " + ownRole().name);
    msgChange("HandleMessageApplicationResultNotify", answersApplicant, 0, guild.name);
    uiNotify("SwitchGuildInfoEx", "", Error::Success);
}

void apply(const Request& request) {
    // insert reports whether the id is new, which makes one call both the check and the change. An
    // unknown guild is refused with the same code.
    require(applications->insert(guildWith(request.x, AppliedTwice).id).second, AppliedTwice);
    // Only the id is captured, because the request may be gone when the answer is due.
    Host::current().later(5, [id = request.x] { answerApplication(id); });
}

void withdraw(const Request& request) { require(applications->erase(request.x) > 0, NotApplied); }

void found(const Request& request) {
    const Text name = request.field(1).text();
    // The checks come before the payment, so a refused name costs nothing.
    require(!hasGuild(), HasGuild);
    require(!std::ranges::count(world->guilds, name, &Guild::name), NameTaken);
    pay(ingots, foundingPrice);
    world->history.clear();
    // The new guild goes to the end and so gets the last rank. Its id is worked out before the
    // vector grows, and the reference that emplace_back returns is the guild in the vector, as
    // publish needs.
    enter(
        world->guilds.emplace_back(Guild{name, ownRole().name, foundedGuild + std::ssize(world->guilds), 1}),
        post_master);
}

void declareWar(const Request& request) {
    requireGuildLeader();
    // A second declaration doesn't add to the first: the war then ends two hours after the later
    // one.
    guildWith(request.x, NoWar).warEnds = now() + 2 * Seconds::hour;
}

// Members

Text otherMember(Number pid, int whenOneself) {
    // Returns the member's name. The own id is refused with the caller's code, and an id without a
    // name in the guild isn't a member.
    require(pid != ownRole().id, whenOneself);
    require(!getGuildMemberNameByPID(pid).empty(), noSuchMember);
    return getGuildMemberNameByPID(pid);
}

void decide(const Request& request) {
    requireGuildLeader();
    // The application is fetched before it is cleared, because the name and the other fields are
    // read from it afterwards.
    const Value one = gdvorlen::get_data("guild", applicants)[request.x];
    require(bool(one), noSuchMember);
    gdvorlen::clear_sub_data("guild", applicants, request.x);
    // Any request.y other than 0 rejects the applicant. The application is gone in both cases.
    if (request.y != 0) return;
    const Text name = one["guild_application_name"].text();
    add({request.x, name, one["guild_application_level"].num(), one["guild_application_reborn"].num(),
         one["guild_application_job"].num(), 1});
    recordInGuild("join", "0 " + name);
    publish("HandleMessageGuildMemberChangeNotify");
}

void dismiss(const Request& request) {
    requireGuildLeader();
    // The name has to be read before the rows are cleared. A refusal by otherMember also comes
    // before anything is recorded or removed.
    recordInGuild("leave", "2 " + otherMember(request.x, OfOneself));
    for (const char* list : {members, allMembers}) gdvorlen::clear_sub_data("guild", list, request.x);
    publish("HandleMessageGuildMemberChangeNotify");
}

void handOver(const Request& request) {
    require(ownGuildPost() == post_master, noRightInGuild);
    const Text heir = otherMember(request.x, IsMaster);
    // The entry holds the heir's old post, so it is written before setMember replaces that post.
    recordInGuild("appoint",
                  format("%d 1 %s %s", getGuildMemberNicknameByPID(request.x), heir, ownRole().name));
    // The master is known in four places: the member rows, the role's post, the guild's master
    // name and guild_masterid. All of them change here, and publish comes last to pass the new
    // name on.
    setMember(request.x, {{"guild_member_nickname", post_master}});
    setMember(ownRole().id, {{"guild_member_nickname", post_normal}});
    setProp(attr_guild_post, post_normal);
    ownGuild().master = heir;
    gdvorlen::set_data("guild", "guild_masterid", request.x);
    publish("HandleMessageGuildMasterResetResponse");
}

void givePost(const Request& request) {
    requireGuildLeader();
    const Text name = otherMember(request.x, OfOwnPost);
    // As in handOver, the old post is read for the entry before the new one is stored.
    recordInGuild("appoint", format("%d %d %s %s", getGuildMemberNicknameByPID(request.x), request.y, name,
                                    ownRole().name));
    setMember(request.x, {{"guild_member_nickname", request.y}});
    publish("HandleMessageGuildMemberChangeNotify");
}

void leave(const Request&) {
    // A master can leave only as the last member. Otherwise the guild has to be handed over first.
    require(ownGuildPost() != post_master || ownGuild().members == 1, HandOverFirst);
    way::in(Situation::NoGuild)(Host::current());
}

void changeNotice(const Request& request) {
    requireGuildLeader();
    setGuildStringProp(GuildProp::guild_public_notice, request.field(1).text());
    // This request has no response in the table of rules, unlike the others there, so its message
    // is named here.
    finish("HandleMessageGuildPublicNoticeNotify");
}

// Funds and history

void donate(const Request& request) {
    Guild& guild = ownGuild();
    const bool isCoins = request.x == 2;
    // Three units of coins cost 30,000 coins, and three ingots cost 3. Both are worth 30 to the
    // guild and to the player's contribution.
    const Number amount = isCoins ? request.y * coinUnit : request.y, worth = request.y * 10;
    // Zero and negative amounts are refused for both kinds, but only coins have a limit.
    require(amount > 0 && (!isCoins || amount <= eventCounter(EID::donatemoney).x), Refused::AtLimit);
    pay(isCoins ? coins : ingots, amount);
    if (isCoins) {
        // After three units, x falls from 5,000,000 to 4,970,000 and y rises by 30,000.
        addCounter({EID::donatemoney}, -amount);
        addCounter({EID::donatemoney, 'y'}, amount);
    }
    // The two entries differ in their words: an entry for ingots starts with an extra 3 before the
    // amount and the name.
    recordInGuild(isCoins ? "donate_money" : "donate_item",
                  format(isCoins ? "%d %s" : "3 %d %s", request.y, ownRole().name));
    addContribution(worth);
    countTask(Task::Donation, worth);

    const Number funds = getGuildProp(GuildProp::guild_money) + worth;
    // The price of a level stands in the row of the level to be reached. A price of 0 never raises
    // the guild, however much money it has.
    const Number cost = gdGuilddata[guild.level + 1]["upgrade"].num();
    const bool rises = cost > 0 && funds >= cost;
    // A rise takes only its price and leaves the rest: funds of 4,230 and a price of 4,200 would
    // leave 30. One donation raises the guild by one level at most.
    setGuildProp(GuildProp::guild_money, rises ? funds - cost : funds);
    // The level goes up inside this call. It has to happen before publish, which copies the level
    // to the core, and the message about the rise follows last.
    if (rises) recordInGuild("upgrade", format("0 %d", ++guild.level));
    publish();
    if (rises) finish("HandleMessageGuildLevelUpResponse");
}

void tellHistory(const Request& request) {
    gdvorlen::clear_sub_all("guild", history);
    int position = 0;
    // A request.y of 1 asks for donations and exchanges, and any other value for the remaining
    // entries. Comparing the two conditions covers both: "join" is kept for 0 and left out for 1.
    for (const HistoryEntry& each : world->history)
        if ((each.type.starts_with("donate") || each.type == "exchange_item") == (request.y == 1))
            row(history, position++,
                {{"guild_History_Type", each.type},
                 {"guild_History_Date", each.words},
                 {"guild_History_Time", each.time}});
}

// The table checks no rights. Handlers that need a leader or the master check this themselves
// before they change anything.
const ServerRule rules[] = {
    {Network::MsgApplicationToGuildRequest, "HandleMessageApplicationToGuildResponse", apply},
    {Network::MsgCancelApplicationToGuildRequest, "HandleMessageCancelApplicationToGuildResponse", withdraw},
    {Network::MsgCreateGuildRequest, "HandleMessageCreateGuildResponse", found},
    {Network::MsgGuildDeclareWarRequest, "HandleMessageGuildDeclareWarResponse", declareWar},
    {Network::MsgApplicationResultRequest, "HandleMessageApplicationResultResponse", decide},
    {Network::MsgDeleteGuildMemberRequest, "HandleMessageDeleteGuildMemberResponse", dismiss},
    {Network::MsgGuildMasterResetRequest, "HandleMessageGuildMasterResetResponse", handOver},
    {Network::MsgGuildMemberNicknameChangeRequest, "HandleMessageGuildMemberNicknameChangeResponse",
     givePost},
    {Network::MsgLeaveGuildRequest, "HandleMessageLeaveGuildResponse", leave},
    {Network::MsgGuildPublicNoticeChangeRequest, changeNotice},
    {Network::MsgGuildDonateRequest, "HandleMessageGuildDonateResponse", donate},
    {Network::MsgGuildLoadHistoryRequest, "HandleMessageMsgGuildLoadHistoryResponse", tellHistory},
};

void guideToGuild(Host& host) {
    // The player leaves the guild first, because the window guides players who have none.
    way::in(Situation::NoGuild)(host);
    openScreen("GuildyindaoPanel");
}
const DrawerRow guide{"行会", "入会引导", guideToGuild, "GuildyindaoPanel"};

const PagesOf tabs{"GuildPanel", "GuildInfoPanel GuildListPanel GuildActivityPanel "
                                 "GuildEventInfo GuildtutengPanel GuildShopPanel"};
// The way to GuildCreatePanel also leaves the guild first, since found refuses a player who has
// one.
const Way ways[] = {
    {"GuildDonatePanel", {way::to("GuildInfoPanel"), way::tap("Button_donate")}},
    {"GuildUpLevelPanel", {way::to("GuildInfoPanel"), way::tap("Button_6")}},
    {"GuildAppListPanel", {way::to("GuildInfoPanel"), way::tap("Button_SQ")}},
    {"Combobox", {way::to("GuildInfoPanel"), way::tap("Button_Post")}},
    {"GuildOperatePanel", {way::to("GuildInfoPanel"), way::tap("guild.member.title.operate")}},
    {"GuildDeclarationPanel",
     {way::to("GuildInfoPanel"), way::sample("GuildDeclarationPanel", {}, "GuildInfoPanel")}},
    {"GuildCreatePanel", {way::in(Situation::NoGuild), way::to("GuildListPanel"), way::tap("Button_create")}},
};

} // namespace

void recordInGuild(const Text& type, const Text& words) { world->history.push_back({type, words, now()}); }

void renameInGuild(const Text& name) {
    if (!hasGuild()) return;
    setMember(ownRole().id, {{"guild_member_name", name}});
    // A master's name is stored with the guild as well. It changes before publish, which passes it
    // on to the core.
    if (ownGuildPost() == post_master) ownGuild().master = name;
    publish("HandleMessageGuildMemberChangeNotify");
}

void growInGuild() {
    // Without this check, setMember would write a row with only a level and rebirths for a role
    // that isn't in the list.
    if (getGuildMemberNameByPID(ownRole().id).empty()) return;
    setMember(ownRole().id,
              {{"guild_member_level", HeroData::getLevel()}, {"guild_member_reborn", roleRebirths()}});
    // A message is enough here, because publish copies neither the level nor the rebirths of a
    // member.
    msgChange("HandleMessageGuildMemberChangeNotify");
}

void quitGuild() {
    if (!hasGuild()) return;
    Guild& guild = ownGuild();
    // The count is lowered by hand, because publish isn't called here.
    --guild.members;
    if (ownGuildPost() == post_master) guild.master = othersIn(guild).front().name;
    // A guild without members disappears, and those behind it move up a rank. The reference to the
    // guild may be invalid from here on, so this comes after its last use.
    std::erase_if(world->guilds, [](const Guild& each) { return each.members == 0; });
    for (Guild& each : world->guilds) each.warEnds = 0; // only the role's own guild declares wars
}

void addContribution(Number amount) {
    // A negative amount spends contribution. The check keeps the total from falling below 0: with
    // 5200, spending 6000 is refused and nothing changes.
    require(ownContribution() + amount >= 0, tooLittleContribution);
    setMember(ownRole().id, {{"guild_member_contribution", ownContribution() + amount}});
    addProp(attr_guild_contribution, amount);
}

bool LoginFunc::testCreateName(std::string_view name) {
    if (name.empty()) {
        g_client_errorcode_notify_with_str("名字不能为空");
        return false;
    }
    // The name is looked up in the permit only if it has passed the word test.
    const bool isClean = CommonFunc::testspecialword(name) && g_get_string_permit(Text(name)).permitted;
    if (!isClean) g_client_errorcode_notify_with_str("名字含有非法字符！");
    // The length is reported only for a name that passed both tests, so the player sees one
    // message at a time. A width of 14 is still accepted, and 15 is not.
    if (isClean && byteWidth(name) > 14) uiNotify("", "", NameTooLong);
    return isClean && byteWidth(name) <= 14;
}
