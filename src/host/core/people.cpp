// The player's own role, and the player that was viewed last.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/other_players.h"
#include "core/tables.h"
#include "host/core/value_at.h"
#include "host/host.h"
#include "logic/enums.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/role/role_rules.h"

namespace {

// The result refers to data inside the current host, so it must not be kept after that host is
// gone.
const Host::Person& person(bool self) {
    const Host& host = Host::current();
    return self ? host.role : host.viewed;
}

} // namespace

// The player's role shows the clothes and the weapon that it wears, unless a special look covers them.
std::int64_t CommonFunc::getDressId(int layer, bool self) {
    using namespace ItemPosition;
    // layer is used directly as an index, so it must be a valid position in looks.
    const std::int64_t look = person(self).looks[static_cast<std::size_t>(layer)];
    // For a viewed player the stored look is final, even if it is 0. For the own role 0 means that
    // no special look is set, and the worn item decides.
    if (!self || look) return look;
    if (layer == HeroModelType::Type_Weapon) return gdUserItem.at(ItemPosition_Equip_Weapon)->sid;
    if (layer != HeroModelType::Type_Cloth) return 0;
    const ItemPtr clothes = gdUserItem.at(ItemPosition_Equip_Cloth);
    // Without clothes the result is -1, which callers can tell from the 0 of layers that have no
    // worn item to fall back on.
    return clothes ? clothes->sid : -1;
}
// This reads the viewed player and not the own role. getRoleExstr() does the same for texts.
std::int64_t CommonFunc::getRoleExdata(int property) { return valueAt(person(false).numbers, property); }

std::string GameData::getRoleName(bool self) { return person(self).name; }
std::int64_t GameData::getRoleId(bool self) { return person(self).id; }
int GameData::getRoleGender(bool self) { return person(self).gender; }
std::int64_t GameData::getCombatData(int attribute, bool self) {
    return valueAt(person(self).combat, attribute);
}
void GameData::updateStoneArray() { g_update_stone_array(gdUserItem.owner); }
std::string GameData::getStoneGrade(bool self) { return person(self).stoneGrade; }

int GameData::getOtherRoleJob() { return person(false).job; }
int GameData::getOtherRoleLevel() { return person(false).level; }
int GameData::getOtherRoleReborn() {
    return static_cast<int>(valueAt(person(false).numbers, EntityProp::attr_reborn));
}
std::int64_t GameData::getOtherRolePKValue() {
    return valueAt(person(false).numbers, EntityProp::attr_pkvalue);
}
std::string GameData::getOtherRoleExStr(int property) { return valueAt(person(false).texts, property); }
int GameData::getOtherGuildGuangHuanlvl(int halo) {
    return person(false).halos[static_cast<std::size_t>(halo)];
}
// An empty result is not the same as level 0, so callers have to check it before they use the
// number.
std::optional<int> GameData::getOtherRinglvl() { return person(false).ring; }

GameData::LevelExp GameData::getRoleCurExp() {
    // The second number is the table's value for the present level, not for the next one.
    return {Host::current().role.exp, gdlevelupexp[HeroData::getLevel()].num()};
}

bool GameData::isRoleDead() { return Host::current().role.dead; }
bool CommonFunc::isFriend(std::int64_t player) { return Host::current().role.friends.contains(player); }
std::int64_t CommonFunc::getRoleBindMoneycnt() {
    // Bound money has no property of its own here. It is what remains of the total after the
    // unbound part: 500 in total with 120 unbound gives 380.
    return HeroData::getProp(EntityProp::attr_money) - HeroData::getProp(EntityProp::attr_nobind_money);
}

std::int64_t CommonFunc::isSkillLearned(std::int64_t skill) {
    // The last digit is dropped before the lookup, so 1203 and 1207 both ask for 120. If the
    // lookup finds nothing, the result is 0.
    return g_isSkillLearned(skill / 10).value_or(0);
}

std::int64_t GameData::getOtherRolePid() { return getRoleId(false); }

std::string CommonFunc::getRoleExstr(int property) { return GameData::getOtherRoleExStr(property); }
