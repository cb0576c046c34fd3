/*
 * Puts equipment on the role or the companion, takes it off again, and keeps their attributes in
 * step with what they wear. Using a piece leads to wear, which picks the target place and checks
 * whether the wearer fits, and then to dress, which moves the item. The move runs inside
 * changeWorn, which reads both outfits before and after a change and passes on the difference.
 * Nothing is stored between calls: an outfit is gathered from the role's items each time, so other
 * changes to worn pieces have to run inside changeWorn as well.
 */
#include "host/sample/equipment.h"

#include "core/items.h"
#include "host/sample/companion.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "logic/companions/war_soul.h"
#include "logic/items/better_equipment.h"
#include "logic/items/rune.h"

#include <algorithm>

namespace {

constexpr int wrongGender = 217, wrongJob = 219;
// The rune sockets lie directly below ItemPosition_Rune_Begin, so the range ends one before it.
constexpr CellRange ownPlaces{ItemProp::ItemPosition_Equip_Shoes, ItemProp::ItemPosition_Equip_Weapon},
    runePlaces{ItemProp::ItemPosition_Rune_Begin - runeSockets, ItemProp::ItemPosition_Rune_Begin - 1};

// What somebody wears, and what it adds to their attributes.
struct Outfit {
    std::map<int, std::int64_t> pieces; // item ids by position
    Strength strength;
    // Strength is compared along with the ids, so a rune whose amount has changed counts as a new
    // outfit though its id and position are the same.
    bool operator==(const Outfit&) const = default;
};

Outfit wornIn(std::initializer_list<CellRange> places) {
    Outfit worn;
    for (const ItemPtr& item : gdUserItem.items()) {
        const auto holds = [&item](const CellRange& range) { return range.contains(item->position); };
        if (std::ranges::none_of(places, holds)) continue;
        worn.pieces[item->position] = item->sid;
        for (const Value& attribute : gdItems[item->sid]["attr"].list()) {
            // An attribute fills two neighbouring entries, the least amount at its type and the
            // greatest at the next number. Type 5 with 10 to 20 adds 10 to entry 5 and 20 to entry
            // 6. Entries add up over all worn pieces.
            const int least = static_cast<int>(attribute["type"].num());
            // The table only says which attribute a rune raises. The amount differs from rune to rune.
            worn.strength[least] += attribute["min"].num() + item->value(ItemProp::Item_Rune_Base_Data);
            worn.strength[least + 1] += attribute["max"].num();
        }
    }
    return worn;
}
Outfit ownOutfit() { return wornIn({ownPlaces, runePlaces}); }

// Puts a piece on in place of the worn one, or takes it off.
void dress(const Item& piece, int position) {
    changeWorn([&] {
        moveItem(piece, position, Opcode::Op_EquipPutOnOff);
        msgChange("HandleMessageItemUpdSidNotify", Opcode::Op_EquipPutOnOff, piece.iid);
    });
}

void requireFit(const Value& row, int job, int gender) {
    const std::int64_t forJob = row["class"].num(), forGender = row["gender"].num();
    // A 0 in the row means that any job or gender will do.
    require(!forJob || forJob == job, wrongJob);
    require(!forGender || forGender == gender, wrongGender);
}

void wear(const Item& piece, const Request& request) {
    // A negative position means that the piece is being worn, so using it takes it off. That needs
    // a free bag cell, and cell 0 stands for a full bag.
    if (piece.position < 0) {
        const int cell = freeBagCell();
        require(cell, Error::Item_Player_BagisFull);
        return dress(piece, cell);
    }
    const Value row = gdItems[piece.sid];
    const int place = static_cast<int>(request.y);
    // For a companion's place, the companion's own rebirths, job and gender count, not those of
    // the role.
    if (companionCells.contains(place)) {
        requireRebirths(row["rebornlvl"], companion()->exdata[EntityProp::attr_reborn]);
        requireFit(row, companion()->job, companion()->gender);
        return dress(piece, place);
    }
    requireGrownFor(row);
    requireFit(row, HeroData::getJob(), HeroData::getGender());
    // The requested place matters just for types that have a second one. Any other value falls
    // back to the first choice, and 0 there means that the item can't be worn.
    const int second = g_get_equip_other_by_type(row["type"].num()),
              first = Items::getEquipPutOnPositionByiid(piece.iid);
    require(first, Refused::NotUsable);
    dress(piece, second && place == second ? second : first);
}
const ItemRule wears{ItemRule::Kind{ItemCategory::EQUIP}, wear};

} // namespace

void changeWorn(const Callback& change) {
    // Both outfits have to be read before the change runs, since it alters the items they are
    // gathered from.
    const Outfit own = ownOutfit(), companions = wornIn({companionCells});
    change();
    // A change that touches nothing worn, such as a move within the bag, sends no notice and
    // leaves the attributes alone.
    if (const Outfit now = ownOutfit(); now != own) {
        msgChange("HandleMessageEntityEquipChangeNotify");
        replaceStrength(own.strength, now.strength);
    }
    if (const Outfit now = wornIn({companionCells}); now != companions)
        strengthenCompanion(strengthGained(companions.strength, now.strength));
}

int Items::getEquipPutOnPositionByiid(std::int64_t iid, bool onHero) {
    using namespace ItemPosition;
    // Indexed by the type in the item table, which starts at 1. The leading 0 fills the unused
    // index.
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
    // The second place of a pair is one below the first. It is chosen if the first is taken and
    // the second is free; with both taken, the new piece replaces the one in the first.
    const bool isPair = places[type] == ItemPosition_Equip_Bangle || places[type] == ItemPosition_Equip_Ring;
    return isPair && gdUserItem.at(place) && !gdUserItem.at(second) ? second : place;
}
