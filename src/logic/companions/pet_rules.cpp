/*
 * Works out what a pet shows and costs from its record, the hero's job and the configuration
 * tables. The four attributes share one calculation, which differs only in the table entry and in
 * a factor for the job. Daily feedings with coins are counted by the event counter, and the limit
 * comes from the table of events.
 */
#include "logic/companions/pet_rules.h"

#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"

#include <algorithm>

namespace {

// Factors are thousandths, so that rounding down never loses a whole point.
constexpr std::int64_t whole = 1000;
// One row for each job, in the order of the job numbers from 1, because petAttributes uses the job
// minus 1 as the index.
constexpr struct {
    int attackEntry;
    std::int64_t life, magic;
} jobs[] = {{3, whole, whole}, {4, 416, 7500}, {5, 750, 3330}};
constexpr int lifeEntry = 1, magicEntry = 2, defenceEntry = 7;

// The next level only changes the base value. The pet keeps what it has on top of that.
PetAttribute attribute(const UserPet& pet, int entry, std::int64_t factor = whole) {
    const Value base = gdPetAddAttr[pet.lvl]["attr"][entry];
    const std::int64_t now = pet.data[static_cast<int>(base["type"].num())];
    const std::int64_t step = gdPetAddAttr[pet.lvl + 1]["attr"][entry]["data"].num() - base["data"].num();
    // The sum is made in thousandths and divided once at the end. With now = 500, a step of 30 and
    // a factor of 416, this is (500000 + 12480) / 1000 = 512.
    return {now, (now * whole + step * factor) / whole};
}

int coinFeedings() { return static_cast<int>(gdEventAbbr["mrcwjbpy"].num()); }

} // namespace

std::string petName(const UserPet& pet) {
    return pet.name.empty() ? gdPets[pet.sid]["name"].text() : pet.name;
}

std::int64_t petHeadItem(const UserPet& pet) {
    return gdPets[pet.sid][pet.lvl >= 60 ? "headImageID_s" : "headImageID_n"].num();
}

std::string petHeadPicture(const UserPet& pet) {
    return "data-a/icon/" + cb_get_item_icon(static_cast<int>(petHeadItem(pet)));
}

Colour get_pet_quality_color(int level) {
    // petQuality gives 1 to 5, so colours named "petname1" to "petname5" are needed.
    return *g_get_color("petname" + std::to_string(petQuality(level)));
}

std::array<PetAttribute, 4> petAttributes(const UserPet& pet) {
    const auto& job = jobs[std::clamp<std::int64_t>(HeroData::getJob(), 1, std::ssize(jobs)) - 1];
    return {attribute(pet, job.attackEntry), attribute(pet, defenceEntry),
            attribute(pet, lifeEntry, job.life), attribute(pet, magicEntry, job.magic)};
}

std::int64_t sealingPrice(const UserPet& pet) {
    // Without rebirths the key is the level. After a rebirth the level no longer matters: two
    // rebirths give 2 * 10000 + 120 = 20120.
    return gdImprisonGold[pet.rebirths() > 0 ? pet.rebirths() * 10000 + topPetLevel : pet.lvl].num();
}

Value nextEvolution(const UserPet& pet) {
    // A pet that has reached the highest number of rebirths keeps getting the last row.
    return gdPetReborn[std::min(pet.rebirths() + 1, gdPetReborn["MaxRebornNum"].num())];
}

std::int64_t coinFeedingsDone() { return eventCounter(coinFeedings()).x; }
std::int64_t coinFeedingsLeft() { return gdEventData[coinFeedings()]["datax"].num() - coinFeedingsDone(); }
