/*
 * Keeps the player's role in the "hero" module of the gdvorlen store. The getters read from there
 * at each call, so there is no second copy to keep in step. Single values lie under plain keys,
 * properties under the keys that propKey makes, and buffs, skills, cooldowns and reward timers in
 * rows of named lists. The setters write the keys that the getters read, and clear() drops the
 * whole module.
 */
#include "logic/role/hero_data.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/job.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"

#include <algorithm>

namespace HeroData {
namespace {

const StartupStep loaded("script/hero_data");

Value read(const Key& key) { return gdvorlen::get_data("hero", key); }
void write(const Key& key, const Value& value) { gdvorlen::set_data("hero", key, value); }

std::int64_t readRow(const char* list, std::int64_t row, const char* key) {
    return gdvorlen::get_sub_data("hero", list, row, key).num();
}
void writeRow(const char* list, std::int64_t row, const char* key, std::int64_t value) {
    gdvorlen::set_sub_data("hero", list, row, key, value);
}

// Property 5, for example, is stored under "prop_5".
std::string propKey(int property) { return "prop_" + std::to_string(property); }

// Stops at the first skill that passes the test. Without skills the result is false.
template <class Test> bool anySkill(Test test) {
    const auto skills = getSkills();
    return std::any_of(skills.begin(), skills.end(), [&](const Key& skill) { return test(skill.number()); });
}

} // namespace

std::int64_t getPID() { return read("pid").num(); }
int getLevel() { return static_cast<int>(read("level").num()); }
int getJob() { return static_cast<int>(read("job").num()); }
int getGender() { return static_cast<int>(read("gender").num()); }

std::int64_t getProp(int property) {
    // Unbound money is a property of its own and is added on reading: 100 under attr_money and 30
    // unbound give 130. Writing such a sum back with setProp would count the unbound part twice.
    const std::int64_t unbound =
        property == EntityProp::attr_money ? read(propKey(EntityProp::attr_nobind_money)).num() : 0;
    return read(propKey(property)).num() + unbound;
}
// Falls back only if the property has no entry of its own. For attr_money, unbound money alone is
// therefore not enough to avoid `unset`.
std::int64_t getPropOr(int property, std::int64_t unset) {
    return read(propKey(property)).isNothing() ? unset : getProp(property);
}
bool isInEvent(int event) { return getProp(EntityProp::attr_event_in) == event; }

std::vector<Key> getBuffs() { return gdvorlen::get_sub_id_table("hero", "buff_list"); }
std::int64_t getBuffTime(std::int64_t buff) { return readRow("buff_list", buff, "duration"); }
std::int64_t getBuffStartTime(std::int64_t buff) { return readRow("buff_list", buff, "starttime"); }
// Only the stored duration counts. Nothing here compares it with the clock, so a buff lasts until
// it is removed or its duration is set to 0.
bool hasBuff(std::int64_t buff) { return getBuffTime(buff) > 0; }

std::vector<Key> getSkills() { return gdvorlen::get_sub_id_table("hero", "skill_list"); }
std::int64_t getSkillExp(std::int64_t skill) { return readRow("skill_list", skill, "skill_exp"); }
std::int64_t getSkillCD(std::int64_t skill) { return readRow("skill_list", skill, "skill_cd"); }
// Asks for the skill's row and not for a field in it, so experience and cooldown don't matter.
bool hasSkill(std::int64_t skill) { return bool(read("skill_list")[skill]); }

bool hasSkillByType(int type) {
    return anySkill([&](std::int64_t own) { return gdSkills[own]["skilltype"].num() == type; });
}

bool isSkillLearned(std::int64_t skill) {
    // Skills 121 and 123 both give 12, so having either one counts as having learned the other.
    return anySkill([&](std::int64_t own) { return own / 10 == skill / 10; }); // the last digit is its level
}

bool isLearnFirstSkill() {
    constexpr std::int64_t firstSkills[] = {0, 121, 211, 311}; // by job
    const int job = getJob();
    // A job outside 1 to 3 uses entry 0, which keeps the index inside the array and matches only
    // skill ids of a single digit.
    return isSkillLearned(firstSkills[isJob(job) ? job : 0]);
}

// Read as a fraction, unlike the other times, because resetGlobalCD can store parts of a second.
double getGlobalCD() { return read("global_cd").real(); }
std::int64_t getCommonCD(std::int64_t id) { return readRow("common_cd_list", id, "common_cd"); }
std::int64_t getCommonCDEx(std::int64_t id) { return readRow("common_cd_list", id, "common_cd_ex"); }

std::int64_t getRewardTime(std::int64_t timer) { return readRow("reward_time_list", timer, "reward_time"); }

std::array<std::int64_t, 3> getRewardTimeEx(std::int64_t timer) {
    return {readRow("reward_time_list", timer, "reward_time_ex_data_x"),
            readRow("reward_time_list", timer, "reward_time_ex_data_y"),
            readRow("reward_time_list", timer, "reward_time_ex_data_z")};
}

void setPID(std::int64_t role) { write("pid", role); }
void setLevel(int level) { write("level", level); }
void setJob(int job) { write("job", job); }
void setGender(int gender) { write("gender", gender); }
void setProp(int property, std::int64_t value) { write(propKey(property), value); }

// Overwrites both times, so a buff that is reported again gets the new duration and not the sum of
// both.
void updateBuff(std::int64_t buff, std::int64_t duration, std::int64_t startTime) {
    writeRow("buff_list", buff, "duration", duration);
    writeRow("buff_list", buff, "starttime", startTime);
}
void removeBuff(std::int64_t buff) { gdvorlen::clear_sub_data("hero", "buff_list", buff); }

void setSkillExp(std::int64_t skill, std::int64_t exp) { writeRow("skill_list", skill, "skill_exp", exp); }
void setSkillCD(std::int64_t skill, std::int64_t milliseconds) {
    // Without the check, the write would add a row, and hasSkill would then report a skill that
    // the player doesn't have. The division drops parts of a second: 1500 becomes 1, and 999
    // becomes 0.
    if (hasSkill(skill)) writeRow("skill_list", skill, "skill_cd", milliseconds / 1000);
}
void clearSkill(std::int64_t skill) { gdvorlen::clear_sub_data("hero", "skill_list", skill); }
void clearAllSkill() { gdvorlen::clear_sub_all("hero", "skill_list"); }

// The table holds milliseconds, so an interval of 1500 becomes 1.5 seconds.
void resetGlobalCD() { setGlobalCD(gdGameData["playerattackinterval"].real() / 1000); }
void setGlobalCD(double seconds) { write("global_cd", seconds); }

void setCommonCD(std::int64_t id, std::int64_t cd, std::int64_t extra) {
    writeRow("common_cd_list", id, "common_cd", cd);
    writeRow("common_cd_list", id, "common_cd_ex", extra);
}

void setRewardTime(std::int64_t timer, std::int64_t time, std::int64_t x, std::int64_t y, std::int64_t z) {
    writeRow("reward_time_list", timer, "reward_time", time);
    writeRow("reward_time_list", timer, "reward_time_ex_data_x", x);
    writeRow("reward_time_list", timer, "reward_time_ex_data_y", y);
    writeRow("reward_time_list", timer, "reward_time_ex_data_z", z);
}

void clear() { gdvorlen::clear_module("hero"); }

} // namespace HeroData
