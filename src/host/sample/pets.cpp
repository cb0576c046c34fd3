// The sample role's pets, and the server's rules for them.
#include "core/pets.h"

#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/companions/pet_rules.h"
#include "logic/enums.h"
#include "logic/items/fragment_ids.h"

namespace {

using namespace EntityProp;

constexpr int notResting = 123, atTopLevel = 1109, noSuchPet = 1115, samePet = 1121, skillAtTop = 1126,
              fodderTooOld = 1129;
constexpr int fighting = 1, expOfFeeding = 100, skillKinds = 6;
constexpr std::int64_t egg = 38001, evolutionStone = 38100;

// The setters want an index while requests and messages name a pet by its iid, so the index is
// looked up anew for each change.
int indexOf(const UserPet& pet) { return g_user_pet_get_idx_by_iid(pet.iid); }
void deliver(const Message& message) { Host::current().deliver(message); }
void notifyPetsChanged() { deliver(Message(Network::MsgUpdPetInfoBaseNotify)); }

// Refuses an unknown iid, so callers can use the result without testing it.
UserPetPtr owned(std::int64_t iid) {
    const UserPetPtr pet = g_user_pet_get_by_iid(iid);
    require(bool(pet), noSuchPet);
    return pet;
}

// Slots count from 1 and the properties from offset 0: slot 1 is stored at the two begin
// properties.
void setSkill(const UserPet& pet, int slot, std::int64_t skill, std::int64_t level) {
    g_set_user_pet_exdata(indexOf(pet), attr_pet_skill_id_begin + slot - 1, skill);
    g_set_user_pet_exdata(indexOf(pet), attr_pet_skill_level_begin + slot - 1, level);
}

// Gives the pet this level with its attributes, and a skill in each slot that the level opens.
void grow(const UserPet& pet, int level, std::int64_t exp) {
    g_set_user_pet_lvl(indexOf(pet), level);
    g_set_user_pet_exp(indexOf(pet), exp);
    // Each rebirth adds a tenth of the table's value: 200 becomes 260 with three rebirths. The
    // product is formed before the division to lose less by rounding.
    for (const Value& entry : gdPetAddAttr[level]["attr"].list())
        g_set_user_pet_data(indexOf(pet), static_cast<int>(entry["type"].num()),
                            entry["data"].num() * (10 + pet.rebirths()) / 10);
    for (int slot = 1; slot <= petSkillSlots; ++slot) {
        // Requirements combine rebirths and level in one number: 2010 means two rebirths and level
        // 10. A pet with three rebirths passes it at any level.
        const bool isOpen = gdPetSkillOpen[slot]["level"].num() <= pet.rebirths() * 1000 + level;
        // A skill that the pet has is kept. An empty slot gets one by its position if it is open,
        // where slot 7 starts again with skill 1, and the bool serves as level 1 or 0.
        if (!pet.skill(slot)) setSkill(pet, slot, isOpen ? (slot - 1) % skillKinds + 1 : 0, isOpen);
    }
}

// Gives the player a pet like this one.
void hatch(const UserPet& like) {
    // One more than the last pet's iid, but at least 901, so that the index derived below starts
    // at 1.
    const std::int64_t iid =
        std::max<std::int64_t>(900, g_user_pet_get_by_num(g_user_pet_get_count())->iid) + 1;
    const int idx = static_cast<int>(iid - 900);
    g_all_user_pet_create(idx);
    g_set_user_pet_iid(idx, iid);
    g_set_user_pet_sid(idx, like.sid);
    g_set_user_pet_name(idx, like.name);
    g_set_user_pet_exdata(idx, attr_pet_reborn_cnt, like.rebirths());
    // Comes after the iid is set, because the lookup in the next line finds the pet by it.
    g_user_pet_add(idx);
    const UserPetPtr pet = owned(iid);
    // The skills and the rebirths are copied before grow runs: grow fills only empty slots and
    // reads the rebirths for the attributes.
    for (int slot = 1; slot <= petSkillSlots; ++slot)
        setSkill(*pet, slot, like.skill(slot), like.skillLevel(slot));
    grow(*pet, like.lvl, like.exp);
}

const SampleData raised([](Host&) {
    hatch({.sid = 1, .exp = 80, .lvl = 30, .name = "阿狸"});
    hatch({.sid = 2, .lvl = topPetLevel});
    hatch({.sid = 3, .lvl = topPetLevel});
    hatch({.sid = 3, .lvl = 8});
    placeItem({127, petCollar, 10});
    placeItem({128, Fragment::lowPetSkill, 12});
    placeItem({129, evolutionStone, 3});
    placeItem({130, petRenameCard});
});

// Wraps a rule that is answered with the message from `answer`. A refusal also shows its toast.
Rule answered(Rule rule, std::function<Message(const Request&, int result)> answer) {
    // The result of the rule goes into the response, which is delivered in both cases. The last
    // line then refuses again with the same number, after the message has gone out.
    return [=](const Request& request) {
        const int result = resultOf(rule, request);
        deliver(answer(request, result));
        require(result == Error::Success, result);
    };
}

// Only one pet can fight at a time.
Rule setsState(int state, std::uint32_t response) {
    return answered(
        [state](const Request& request) {
            // Looked up first, so a request for an unknown pet doesn't send the others to sleep.
            const UserPetPtr pet = owned(request.x);
            // For a state other than fighting, the loop ends at once. It also puts the chosen pet
            // to sleep, so that pet's own state has to be set after it.
            for (int number = 1; state == fighting && number <= g_user_pet_get_count(); ++number)
                g_set_user_pet_state(g_user_pet_get_idx_by_num(number), EntityPetState::pet_sleep);
            g_set_user_pet_state(indexOf(*pet), state);
        },
        [response](const Request& request, int result) {
            return Message(response).int32(request.x).int16(0).int16(result);
        });
}

// The egg's value counts them from 1; a bought egg has none.
Run<std::vector<UserPet>> sealedPets{Until::RoleReleased};
constexpr int sealedPet = ItemAttribute::Item_DataX;

void seal(const Request& request) {
    const UserPetPtr pet = owned(request.x);
    // The tests and the payment come before the first change, so a refusal leaves the pet where it
    // is.
    require(isResting(pet), notResting);
    requireRoom();
    pay(ingots, sealingPrice(*pet));
    // Stores a copy while the pet still exists, since the next line removes it from the player.
    sealedPets->push_back(*pet);
    g_user_pet_rmv_by_iid(pet->iid);
    // The size after adding is the egg's number: the first sealed pet gets 1 and is found at index
    // 0. Hatching doesn't erase the entry, because that would shift the numbers of other eggs.
    giveItem({0, egg, 1, {{sealedPet, std::ssize(*sealedPets)}}});
}

void rename(const Request& request) {
    const UserPetPtr pet = owned(request.x);
    // A rename card is used if the player has one. Otherwise the card's price is paid in ingots.
    if (CommonFunc::getItemCount(petRenameCard))
        pay(petRenameCard);
    else
        pay(ingots, gdItems[petRenameCard]["price"].num());
}

// Takes the payment and returns the number of feedings. The one-key options feed up to the next level.
std::int64_t payFood(const UserPet& pet, std::int64_t food) {
    // Rounds up: 830 missing points need 9 feedings of 100. The row of the pet's level must exist,
    // which feed ensures by refusing the top level first.
    const std::int64_t toNextLevel =
        (gdPetGrow[pet.lvl]["exp"].num() - pet.exp + expOfFeeding - 1) / expOfFeeding;
    std::int64_t times = 1;
    if (food == PetFood::ManyIngots) times = toNextLevel;
    // Limits the feedings to the collars at hand. With none it stays 1, so the payment below asks
    // for a collar instead of passing with 0. The clamp needs toNextLevel to be at least 1, which
    // holds while the pet's exp is below the cost of its level.
    if (food == PetFood::ManyCollars)
        times = std::clamp<std::int64_t>(CommonFunc::getItemCount(petCollar), 1, toNextLevel);
    if (food == attr_money) {
        require(coinFeedingsLeft() > 0, Refused::NoTimesLeft);
        // The price rises with the feedings already paid in coins: the third costs three times the
        // base. The counter goes up after the payment.
        pay(coins, gdGame::PetFeedMoney() * (coinFeedingsDone() + 1));
        addCounter({EID::mrcwjbpy});
    } else if (food == attr_achievement) {
        spend(attr_achievement, gdGame::PetFeedHonor(), Error::NotEnoughHonor);
    } else if (food == PetFood::Collar || food == PetFood::ManyCollars) {
        pay(petCollar, times);
    } else {
        // Covers a single feeding for ingots, where `times` is 1, as well as the one-key option.
        pay(ingots, gdGame::PetFeedGold() * times);
    }
    return times;
}

void feed(const Request& request) {
    const UserPetPtr pet = owned(request.x);
    require(pet->lvl < topPetLevel, atTopLevel);
    std::int64_t exp = pet->exp + payFood(*pet, request.y) * expOfFeeding;
    int level = pet->lvl;
    // Carries the exp through several levels: 380 points against costs of 150 and 200 give two
    // levels and leave 30. The post-increment subtracts the cost of the level being left, and at
    // the top level the rest stays.
    while (level < topPetLevel && exp >= gdPetGrow[level]["exp"].num())
        exp -= gdPetGrow[level++]["exp"].num();
    grow(*pet, level, exp);
    deliver(Message(Network::MsgUpdPetLvlExpNotify).int32(pet->iid).int32(level).int32(exp));
}

void evolve(const Request& request) {
    const UserPetPtr pet = owned(request.x), fodder = owned(request.y);
    // The fodder is removed below, so a pet must not serve as its own.
    require(pet != fodder, samePet);
    require(pet->lvl >= gdPetReborn["rebornlv"].num(), Error::MainPetLevelNotEnough);
    require(pet->rebirths() < gdPetReborn["MaxRebornNum"].num(), atTopLevel);
    require(fodder->rebirths() <= pet->rebirths(), fodderTooOld);
    const Value step = nextEvolution(*pet);
    // Paid after the checks and before the fodder is removed, so a role that can't pay keeps both
    // pets.
    pay({{step["reqItem"].num(), step["reqCount"].num()}, {coins, step["needmoney"].num()}});
    g_user_pet_rmv_by_iid(fodder->iid);
    g_set_user_pet_exdata(indexOf(*pet), attr_pet_reborn_cnt, pet->rebirths() + 1);
    // Level and exp stay the same, but attributes and open slots also depend on the rebirths, so
    // they are worked out again.
    grow(*pet, pet->lvl, pet->exp);
}

// Feeding isn't wrapped in `answered`: it reports success with a message of its own.
const ServerRule rules[] = {
    {Network::MsgActivePetStateRequest, setsState(fighting, Network::MsgActivePetStateResponse)},
    {Network::MsgSleepPetStateRequest,
     setsState(EntityPetState::pet_sleep, Network::MsgSleepPetStateResponse)},
    {Network::MsgFeedPetRequest, feed},
    {Network::MsgImprisonPetRequest,
     answered(seal,
              [](const Request& request, int result) {
                  return Message(Network::MsgImprisonPetResponse).int32(request.x).int16(result);
              })},
    {Network::MsgPetRenameRequest, answered(rename,
                                            [](const Request& request, int result) {
                                                return Message(Network::MsgPetRenameResponse)
                                                    .int16(result)
                                                    .int32(request.x)
                                                    .string(request.field(2).text());
                                            })},
    {Network::MsgpetRebornRequest, answered(evolve, [](const Request& request, int result) {
         return Message(Network::MsgpetRebornResponse).int32(request.x).int32(request.y).int16(result);
     })}};

const FunctionRule inherits(FuncProp::petInherit, [](const Request& request) {
    const UserPetPtr one = owned(request.x), other = owned(request.y);
    require(isResting(one) && isResting(other), Error::PetnotSleep);
    pay(ingots, gdPetReborn["inheritgold"].num());
    // A copy, because the first grow overwrites the level and exp that the second one needs.
    // Names, rebirths and existing skills stay with their pets.
    const UserPet before = *one;
    grow(*one, other->lvl, other->exp);
    grow(*other, before.lvl, before.exp);
    notifyPetsChanged();
});

const FunctionRule rolls(FuncProp::petSkillXiLian, [](const Request& request) {
    const UserPetPtr pet = owned(request.x);
    pay(gdPetSkillprobability[request.y]["materia"].num(), gdPetSkillprobability[request.y]["cnt"].num());
    // Moves each skill on by request.y within the six kinds and keeps its level: with 2, skill 5
    // becomes 1. Empty slots stay empty.
    for (int slot = 1; slot <= petSkillSlots; ++slot)
        if (pet->skill(slot))
            setSkill(*pet, slot, (pet->skill(slot) + request.y - 1) % skillKinds + 1, pet->skillLevel(slot));
});

const FunctionRule raisesSkill(FuncProp::petSkillUpgrade, [](const Request& request) {
    const UserPetPtr pet = owned(request.x);
    const int slot = static_cast<int>(request.y);
    const Value levels = gdPetSkill[pet->skill(slot)];
    const std::int64_t level = pet->skillLevel(slot);
    require(level < levels["maxlv"].num(), skillAtTop);
    // The material comes from the row of the current level, but the amount from the row of the
    // next.
    pay(levels[level]["material"].num(), levels[level + 1]["exp"].num());
    setSkill(*pet, slot, pet->skill(slot), level + 1);
});

const ItemRule hatches(egg, [](const Item& item, const Request&) {
    // Read before the egg is taken, since the item may be gone afterwards.
    const auto number = static_cast<std::size_t>(item.value(sealedPet));
    takeFrom(item, 1);
    // An egg without a number gives a new pet at level 1. Number 1 brings back the first sealed
    // pet with its level, exp, rebirths and skills.
    hatch(number ? sealedPets->at(number - 1) : UserPet{.sid = 1, .lvl = 1});
    notifyPetsChanged();
});

void giveMaterials(Host&) {
    constexpr std::int64_t materials[] = {petCollar, Fragment::lowPetSkill, Fragment::highPetSkill,
                                          evolutionStone};
    for (const std::int64_t item : materials) giveItem(item, 20);
    giveReward({coins, 200000});
    addProp(attr_achievement, 2000);
}

void losePets(Host&) {
    g_user_pet_clear();
    notifyPetsChanged();
}

const DrawerRow rows[] = {{"坐骑和宠物", "获得宠物的材料", giveMaterials},
                          {"坐骑和宠物", "没有宠物", losePets}};

using way::tap;
using way::to;

// Menu, tap and wait steps run in the order given, and the last three start from a pet screen that
// is reached first.
const Way ways[] = {{"PetMainPanel PetInfoPanel", {way::menu(TAGPanel::TAG_Pet_Panel), way::wait(1.1)}},
                    {"ChangeNamePanel", {to("PetInfoPanel"), tap("Button_ChangeName")}},
                    {"PreviewPetPanel", {to("PetInfoPanel"), tap("Button_Preview")}},
                    {"SelectPetPanel", {to("PetInheritPanel"), tap("Button_Add")}}};
const PagesOf pages{
    "PetMainPanel",
    "PetGrowPanel PetSettingPanel PetInheritPanel PetBoothPanel PetSkillPanel PetEvolutionPanel"};

} // namespace
