// The city, which belongs to the sample role's guild: its posts, its attackers, and the votes on its lord.
#include "logic/guild/city_war.h"

#include "core/common_func.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/guild.h"
#include "host/sample/players.h"
#include "logic/guild/guild_data.h"
#include "logic/runtime/screen.h"
#include "logic/world/scene_props.h"
#include "value/text.h"

namespace {

using namespace GuildData;
using namespace WorldProp;
using EntityProp::attr_mobai_multiple;

// Seeds a city held by the role's own guild and answers the requests about its posts, its
// attackers, the alliances and the votes. World data carries the holders and the vote counts, and
// every change of holder goes through appoint. The list of applied guilds is shared by the siege,
// the attacker list and new applications. The rules table ties each network request to its
// function. In those functions the checks stand before the changes, so keep that order when you
// add one.
enum Refusals { AppliedTwice = 920, HolderCannotApply = 10023 };
constexpr int palace = 181, rollPrice = 5000, raisePrice = 20, votePay = 1000;
// The last index of worshipMultiples, so a table of five multiples gives 4. changeMultiple refuses
// at this stage, which keeps the index that vote uses inside the table.
constexpr int topStage = std::ssize(worshipMultiples) - 1;
constexpr Number viceMaster = 100860004;
constexpr Counter votesUsed{EID::czmb, 'y'};
constexpr const char* allianceLeaders[] = {"破晓", "归云庄"};

// Guilds are kept by name, in the order in which they applied, and that order decides their rows
// in the siege and in the list.
Run<std::vector<Text>> applied;

// Looks at the role first and then among the sample players. The result is empty for an unknown
// id, so a caller that dereferences it directly must pass an id that is known to exist.
std::optional<Host::Person> personWith(Number id) {
    if (const Host::Role& role = Host::current().role; id == role.id) return role;
    const SamplePlayer* player = findPlayer(id);
    if (!player) return {};
    return Host::Person{id, player->name, player->job, player->gender, player->level, {}};
}

// Writes the id, the gender under index 2 and the name together, so a holder is replaced as a
// whole. An empty person vacates the post, which is how loseCity and leaveCity use it.
void appoint(int property, const Host::Person& holder) {
    setWorldData(property, holder.id);
    setWorldData(property, holder.gender, 2);
    setWorldText(property, holder.name);
}

void setRunning(int event, bool runs) {
    gdvorlen::set_data("activity", format("event_state_%d", event), runs ? 1 : 0);
}

const SampleData sample([](Host& host) {
    setWorldData(city_master_guild, firstGuild);
    setWorldText(city_master_guild, "长风阁");
    setWorldData(city_master_seize_time, static_cast<Number>(host.worldTime) - 2 * Seconds::day);
    appoint(city_master_player, host.role);
    // Posts count from 1, so the role takes post 1 and viceMaster post 2. Every id here needs a
    // person, because the result of personWith is dereferenced unchecked.
    const Number holders[] = {host.role.id, viceMaster, 100860009, 100860031};
    for (int post = 1; const Number holder : holders) appoint(cityPostProperty(post++), *personWith(holder));
    *applied = {"破晓", "听雨楼"};
    setWorldData(mobai_bishi_count, 30);
    // The third argument is the side, the same index that vote uses, so side 1 starts from 10
    // votes.
    setWorldData(mobai_bishi_count, 10, 1);
    setRunning(EID::czmb, true);
});

// While the role is in the palace, its guild holds it, and the attackers gain points.
void defend(int round) {
    using namespace SceneProp;
    cb_set_scene_prop(gcz_seize_guild, getMyGuildName());
    for (int row = 0; const Text& attacker : *applied) {
        // The row is raised here and used again for the score below, so a name and its points
        // share one offset. In round 2 the third attacker gets 10 * 2 * 3 = 60 points.
        cb_set_scene_prop(gcz_score_name_begin + ++row, attacker);
        cb_set_scene_prop(gcz_score_score_begin + row, 10 * round * row);
    }
    msgChange("HandleMessageUpdScenePropsNotify");
    // Each round arranges the next one. The round number is captured by value, since this call is
    // over when the next begins.
    whileOnMap(3, [round] { defend(round + 1); });
}
const MapRule
    siege({.map = palace, .event = EID::gcz, .seconds = Seconds::hour, .entered = [] { defend(1); }});
const NpcRule tunnel(24, entryTo({.event = EID::gcz, .npc = 24}));

// The posts

void fillPost(const Request& request) {
    require(isCityMaster(), noRightInGuild);
    // The name doubles as the test for membership: an empty one means that the guild has no such
    // member.
    const Text name = getGuildMemberNameByPID(request.y);
    require(!name.empty(), noSuchMember);
    // request.x is used as the world property itself, not as a post number for cityPostProperty. A
    // member without a sample record still gets the post, with 1 for job, gender and level.
    appoint(static_cast<int>(request.x),
            personWith(request.y).value_or(Host::Person{request.y, name, 1, 1, 1, {}}));
}

// Attackers and alliances

void listAttackers() {
    // Cleared first, so that no rows of an earlier, longer list remain.
    gdvorlen::clear_sub_all("guild", attackers);
    for (int row = 0; const Text& name : *applied)
        gdvorlen::set_sub_data("guild", attackers, row++, "guild_name", name);
}

void tellAttackers(const Request&) {
    listAttackers();
    finish("HandleMessageGuildGCZAttackListResponse", Error::Success, std::ssize(*applied));
}

void apply(const Request&) {
    require(hasGuild(), Error::err_guild_noguild);
    require(getMyGuildID() != holdingGuildId(), HolderCannotApply);
    requireGuildLeader();
    // Compares names because the list holds names, so a guild can stand in it only once.
    require(!std::ranges::count(*applied, getMyGuildName()), AppliedTwice);
    applied->push_back(getMyGuildName());
    listAttackers();
}

// Counts the same array that listAlliances writes out, so the number and the rows agree.
void countAlliances(const Request&) {
    gdvorlen::set_data("guild", "guild_ally_cnt", std::ssize(allianceLeaders));
}

void listAlliances(const Request&) {
    for (int row = 0; const char* leader : allianceLeaders)
        gdvorlen::set_sub_data("guild", alliances, row++, "guild_ally_leader_name", leader);
}

// Worship

Number stage() { return HeroData::getProp(attr_mobai_multiple); }

void vote(const Request& request) {
    require(HeroData::getLevel() >= worshipLevel, Error::NotEnoughLevel);
    useOneOf(votesUsed, worshipVotesADay);
    // Only 1 counts for side 0; any other value goes to side 1.
    const int side = request.x == 1 ? 0 : 1;
    setWorldData(mobai_bishi_count, getWorldData(mobai_bishi_count, side) + 1, side);
    // The reward has to be worked out before the stage goes back to 0 on the next line, or the
    // raised multiple would be lost.
    giveReward({coins, votePay * worshipMultiples[stage()]});
    setProp(attr_mobai_multiple, 0);
}

// Every roll succeeds in the sample.
void changeMultiple(const Request& request) {
    require(stage() < topStage, Refused::AtLimit);
    if (request.x)
        pay(ingots, raisePrice);
    else
        pay(coins, rollPrice);
    // A nonzero x costs 20 ingots and jumps to the top stage, while 0 costs 5000 coins and climbs
    // one stage.
    setProp(attr_mobai_multiple, request.x ? topStage : stage() + 1);
}

// tellAttackers has no response name here because it finishes with its own message, which carries
// the number of attackers.
const ServerRule rules[] = {
    {Network::MsgGuildGCZSetJobRequest, "HandleMessageGuildGCZSetJobResponse", fillPost},
    {Network::MsgGuildGCZAttackListRequest, tellAttackers},
    {Network::MsgGuildApplyGCZRequest, "HandleMessageGuildApplyGCZResponse", apply},
    {Network::MsgGetGuildAllyCntRequest, "HandleMessageGetGuildAllyCntResponse", countAlliances},
    {Network::MsgGetGuildAllyPageRequest, "HandleMessageGetGuildAllyPageResponse", listAlliances},
    {Network::MsgMobaiBishiRequest, "HandleMsgMobaiBishiResponse", vote},
    {Network::MsgRefreshMobaiPerRequest, "HandleMessageRefreshMobaiPerResponse", changeMultiple},
};

void loseCity(Host&) {
    for (int post = 1; post <= cityPosts; ++post) appoint(cityPostProperty(post), {});
    appoint(city_master_player, {});
    // appoint also serves for the guild, whose id and name lie in the same places as those of a
    // person.
    appoint(city_master_guild, {});
}
const DrawerRow rows[] = {{"行会", "龙城无主", loseCity},
                          {"行会", "攻城战开始", [](Host&) { setRunning(EID::gcz, true); }}};

const PagesOf tabs{"GuildHegemonyPanel",
                   "LongChengHegemonyPanel LongChengRewardPanel LongChengDescPanel LongChengApplicatePanel"};
const Way ways[] = {
    {"GuildHegemonyPanel", {way::open("GuildHegemonyPanel"), way::wait(2)}}, // its holders appear one by one
    {"LongChengSetPanel",
     {way::to("LongChengHegemonyPanel"), way::wait(2), way::tap("Button_Set"), way::wait(1)}},
    {"LongChengAppDesSM", {way::to("LongChengApplicatePanel"), way::tap("Button_24")}},
    {"LongChengAppDesGZ", {way::to("LongChengApplicatePanel"), way::tap("Button_24_0")}},
};

} // namespace

void leaveCity() {
    for (int post = 1; post <= cityPosts; ++post) {
        const Number holder = getWorldDataX(cityPostProperty(post));
        // Empties the vice master's old post too, so that he does not hold two after his
        // promotion. This must come before the appointments below, which would otherwise be wiped
        // out again.
        if (holder == ownRole().id || holder == viceMaster) appoint(cityPostProperty(post), {});
    }
    // The lord is recorded twice, as city_master_player and as the holder of post 1, and both must
    // change together.
    for (const int post : {city_master_player, cityPostProperty(1)}) appoint(post, *personWith(viceMaster));
}

// The core's own screen can do more. This one only lists the alliances and closes on a touch.
void CommonFunc::showGuildAlliancePanel() {
    std::unique_ptr<Widget> board = loadWidget("CoreAlliances");
    std::string names;
    for (const char* leader : allianceLeaders) names += format("%s的联盟\n", leader);
    static_cast<Label&>(*board->seek("Label_Alliances")).setText(names);
    // The plain pointer is taken before the next line moves the ownership of the board to the tips
    // layer.
    board->onTap([shown = board.get()] { shown->remove(); });
    Host::current().tips.addChild(std::move(board));
}
