// Putting equipment on and taking it off.
#include "core/items.h"
#include "host/sample/companion.h"
#include "host/sample/server.h"
#include "host/sample/strength.h"
#include "logic/items/better_equipment.h"
#include "logic/role/combat_power.h"

#include <cmath>

namespace {

constexpr int wrongJob = 219;

void add(Strength& all, const Item& piece, int sign) {
    for (const Value& attribute : gdItems[piece.sid]["attr"].list()) {
        const int least = static_cast<int>(attribute["type"].num());
        all[least] += sign * attribute["min"].num();
        all[least + 1] += sign * attribute["max"].num();
    }
}

std::int64_t combatPowerOf(const Item& piece) { return std::llround(g_get_item_combat_num(piece.sid)); }

// Puts a piece on in place of the worn one, or takes it off.
void dress(const Item& piece, int position) {
    Strength change;
    const Item& worn = *gdUserItem.at(position < 0 ? position : piece.position);
    add(change, worn, -1);
    std::int64_t combatPower = -combatPowerOf(worn);
    if (position < 0) {
        add(change, piece, 1);
        combatPower += combatPowerOf(piece);
    }
    moveItem(piece, position, Opcode::Op_EquipPutOnOff);
    msgChange("HandleMessageItemUpdSidNotify", Opcode::Op_EquipPutOnOff, piece.iid);
    msgChange("HandleMessageEntityEquipChangeNotify");
    changeStrength(change, combatPower);
}

void wear(const Item& piece, const Request& request) {
    const int place = piece.position < 0 ? piece.position : static_cast<int>(request.y);
    if (place <= ItemProp::Hero_Equip_pos_Weapon && place >= ItemProp::Hero_Equip_pos_Shoes)
        return dressCompanion(piece, place);
    if (piece.position < 0) {
        const int cell = freeBagCell();
        require(cell, Error::Item_Player_BagisFull);
        return dress(piece, cell);
    }
    const Value row = gdItems[piece.sid];
    require(HeroData::getLevel() >= row["req_level"].num(), Error::NotEnoughLevel);
    require(!row["class"].num() || row["class"].num() == HeroData::getJob(), wrongJob);
    const int second = g_get_equip_other_by_type(row["type"].num()),
              first = Items::getEquipPutOnPositionByiid(piece.iid);
    require(first, Refused::NotUsable);
    dress(piece, second && request.y == second ? second : first);
}
const ItemRule wears{ItemRule::Kind{ItemCategory::EQUIP}, wear};

} // namespace

int Items::getEquipPutOnPositionByiid(std::int64_t iid, bool onHero) {
    using namespace ItemPosition;
    constexpr int places[] = {0,
                              ItemPosition_Equip_Weapon,
                              ItemPosition_Equip_Helmet,
                              ItemPosition_Equip_Cloth,
                              ItemPosition_Equip_Neckless,
                              ItemPosition_Equip_Bangle,
                              ItemPosition_Equip_Ring,
                              ItemPosition_Equip_Belt,
                              ItemPosition_Equip_Shoes};
    const Value row = gdItems[gdUserItem.byIid(iid)->sid];
    const std::int64_t type = row["type"].num();
    if (row["cate"].num() != ItemCategory::EQUIP || type < 1 || type >= std::ssize(places)) return 0;
    // The role wears two bracelets and two rings, so a new one goes to a place that is still empty.
    const int place = places[type] + (onHero ? ItemProp::Hero_Equip_pos_null : 0), second = place - 1;
    const bool isPair = places[type] == ItemPosition_Equip_Bangle || places[type] == ItemPosition_Equip_Ring;
    return isPair && gdUserItem.at(place) && !gdUserItem.at(second) ? second : place;
}
