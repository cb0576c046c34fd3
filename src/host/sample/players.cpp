/*
 * Supplies the other players from one constant table and copies a chosen one into the state behind
 * the windows about other players. samplePlayers and findPlayer give access to the table itself,
 * while allPlayers copies it and appends a fresh row for the sample role. viewPlayer searches that
 * longer list and hands the match to view, which works out the looks first, because the equipment
 * takes its weapon from them.
 */
#include "host/sample/players.h"

#include "core/common_func.h"
#include "host/desk/way.h"
#include "host/sample/bag.h"
#include "logic/companions/user_hero.h"
#include "logic/enums.h"
#include "logic/guild/guild_data.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

#include <algorithm>

namespace {

// clang-format off
const SamplePlayer players[] = {
    // name      gender job level combat guild     id         online rebirths
    {"沧海一粟", 1,     2,  84,   52400, "长风阁", 100860004, true,  1},
    {"听雪",     2,     3,  82,   47100, "长风阁", 100860009, false, 1},
    {"山间月",   2,     1,  76,   21800, "长风阁", 100860031, false, 0},
    {"苏晚晴",   2,     3,  79,   33500, "",       100860101, true,  0},
    {"惊鸿",     1,     1,  88,   80200, "破晓",   100860102, true,  2},
    {"陌上花",   2,     2,  72,   18900, "归云庄", 100860103, true,  0},
    {"白衣渡江", 1,     3,  68,   14300, "",       100860104, false, 0},
    {"一剑霜寒", 1,     1,  81,   39800, "破晓",   100860105, true,  1},
    {"南风知意", 2,     2,  65,   12600, "",       100860106, true,  0},
    {"青石巷",   1,     2,  74,   20500, "归云庄", 100860107, false, 0},
    {"半盏流年", 2,     3,  70,   16400, "听雨楼", 100860108, true,  0},
    {"踏歌行",   1,     1,  77,   27700, "",       100860109, true,  0},
    {"竹里馆",   1,     3,  66,   13100, "",       100860110, true,  0},
    {"落日孤烟", 1,     2,  83,   45900, "破晓",   100860111, true,  1},
    {"小桥流水", 2,     1,  61,   9800,  "",       100860112, true,  0},
    {"夜未央",   2,     2,  75,   24200, "听雨楼", 100860113, true,  0},
    {"醉卧沙场", 1,     1,  80,   36100, "破晓",   100860114, true,  0},
    {"北辰",     1,     3,  73,   19600, "",       100860115, true,  0},
    {"拾光",     2,     3,  69,   15000, "",       100860116, true,  0},
    {"陆青衫",   2,     2,  83,   41260, "听雨楼", 100860231, true,  1},
};
// clang-format on
constexpr std::size_t friendsOfRole = 12;

// The sample role shows the clothes and the weapon that it wears.
std::array<std::int64_t, 6> looksOf(const SamplePlayer& player) {
    // The layer is the index into this array, so the order of the values matters. 沧海一粟, with job 2
    // and 52400 combat, gets weapon 101180 and wings 3.
    std::array<std::int64_t, 6> looks{-1, weaponOfJob(player.job), wingsOf(player), 0, 0, player.reborn};
    // The role's row, which allPlayers adds, carries its id; for this row the two layers are
    // replaced by what getDressId returns.
    if (player.pid == ownRole().id)
        for (const int layer : {HeroModelType::Type_Cloth, HeroModelType::Type_Weapon})
            looks[static_cast<std::size_t>(layer)] = CommonFunc::getDressId(layer);
    return looks;
}

// All players are shown with the same equipment, except for the weapon.
void equip(std::int64_t weapon) {
    using namespace ItemPosition;
    // An item that is already in the weapon slot just gets another sid. With an empty slot,
    // nothing changes here.
    if (const ItemPtr item = gdOtherUserItem.at(ItemPosition_Equip_Weapon))
        g_set_user_item_sid(item->idx, weapon);
    // Each piece is placed only where its position is still empty, so viewing several players in a
    // row doesn't place it again.
    for (const PlacedItem& piece : {PlacedItem{ItemPosition_Legend_Equip_Begin + 1, 150001},
                                    PlacedItem{-301, 101070, 1, {{ItemAttribute::Item_EnhanceLevel, 5}}}})
        if (!gdOtherUserItem.at(piece.position)) placeItem(piece, gdOtherUserItem);
}

void view(const SamplePlayer& player) {
    Host::Person& viewed = Host::current().viewed;
    viewed.id = player.pid;
    viewed.name = player.name;
    viewed.job = player.job;
    viewed.gender = player.gender;
    viewed.level = player.level;
    viewed.looks = looksOf(player);
    viewed.texts[EntityProp::attr_guild_id] = player.guild;
    equip(viewed.looks[HeroModelType::Type_Weapon]);
    for (const auto& [treasure, level] : {std::pair{"otherrole_wing", wingsOf(player)},
                                          {"otherrole_shield", player.reborn},
                                          {"otherrole_medallevel", 1}})
        gdvorlen::set_sub_data("otherrolerank", "propdata", player.pid, treasure, level);
    // Apart from the name, the hero is the same for all players: one of level 60 even for a player
    // of level 88.
    g_other_user_hero_data_add(player.pid, {.hid = 1, .name = player.name, .gender = 1, .job = 1, .lvl = 60});
    g_other_user_hero_exdata_add(player.pid, EntityProp::attr_player_weapon, 101070);
}

// The order of the table decides who is a friend: the first twelve rows, up to 踏歌行. A row inserted
// among them pushes the twelfth out.
const SampleData friends([](Host& host) {
    for (const SamplePlayer& player : samplePlayers().first(friendsOfRole))
        host.role.friends.insert(player.pid);
});

const Way friendMenu{"SocialtipsPanel", {way::to("SocialPanel"), way::tap("Image_midboard2")}};
const Way blacklistMenu{"EnemytipsPanel",
                        {way::to("SocialtipsPanel"), way::tap("Button_6"), way::tap("Button_right2"),
                         way::tap("Image_midboard1")}};
const Way byName{"AddFriend", {way::sample("AddFriend", {1})}};

} // namespace

std::span<const SamplePlayer> samplePlayers() { return players; }

// An id other than 0 decides alone, and the name is ignored. The result points into the constant
// table, so the caller must not free it; it is null when no row matches.
const SamplePlayer* findPlayer(std::int64_t pid, const std::string& name) {
    const auto* found = std::ranges::find_if(
        players, [&](const SamplePlayer& player) { return pid ? player.pid == pid : player.name == name; });
    return found == std::end(players) ? nullptr : found;
}

Host::Role& ownRole() { return Host::current().role; }

std::vector<SamplePlayer> allPlayers() {
    const Host::Role& role = ownRole();
    std::vector<SamplePlayer> all(std::begin(players), std::end(players));
    // Combat and guild are read from the game's data at each call, so the row must not be kept for
    // later.
    all.push_back({role.name, role.gender, role.job, role.level,
                   HeroData::getProp(EntityProp::attr_combat_data_num), GuildData::getMyGuildName(), role.id,
                   true, 0});
    return all;
}

std::int64_t weaponOfJob(int job) {
    // The job is the index and must be from 0 to 3.
    constexpr std::int64_t weapons[] = {0, 101080, 101180, 120001};
    return weapons[job];
}

// Begins at 1 and adds one stage for each full 25,000 of combat: 9800 gives 1, 52400 gives 3 and
// 80200 gives 4.
int wingsOf(const SamplePlayer& player) { return 1 + static_cast<int>(player.combat / 25000); }

// An id that nobody has leaves the previously viewed player in place.
void viewPlayer(std::int64_t pid) {
    for (const SamplePlayer& player : allPlayers())
        if (player.pid == pid) view(player);
}
