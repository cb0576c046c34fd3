/*
 * Checks the settings that are kept per role and the helpers around them. Settings go into the
 * shared store under the role's id, saveData writes them to userData.lua, and loadData brings them
 * back after startAll has emptied the store. The file outlives a single test, so tests that depend
 * on its content remove it first.
 */
#include "core/enums.h"
#include "core/settings.h"
#include "logic/client/files.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "value/run.h"

#include <doctest/doctest.h>
#include <filesystem>
#include <fstream>

namespace {

// 2^53 and its successor. A double can't hold the second and would round it to the first, so the
// tests would see the two roles' settings mixed if an id ever passed through one.
constexpr std::int64_t first = 9007199254740992, second = first + 1;

void fill(int slot, int id) { UserData::setSubData(first, VLUserData::FAST_NUM_ + std::to_string(slot), id); }

} // namespace

TEST_CASE("each role keeps its own settings from run to run") {
    RunBase::startAll();
    reload_script_data("script/init_data"); // the settings of a new role
    std::filesystem::remove(Settings::writableFolder() + "userData.lua");
    UserData::setSubData(first, "hide_wing", 1);
    UserData::setSubData(first, "story_id", 7);
    // The defaults overwrite hide_wing but leave story_id alone. The second role changes hide_wing
    // after its defaults are set, so its 1 has to survive.
    g_init_default_setting(first);
    g_init_default_setting(second);
    UserData::setSubData(second, "hide_wing", 1);
    UserData::saveData();

    RunBase::startAll();
    UserData::loadData();
    CHECK(UserData::getSubData(first, "hide_wing") == 0);
    CHECK(UserData::getSubData(first, "story_id") == 7);
    CHECK(UserData::getSubData(first, "update_functor_101_3") == 60);
    CHECK(UserData::getSubData(second, "hide_wing") == 1);

    UserData::setSubData(second, "hide_wing", 0);
    // Loading again must not bring back the saved 1 over a change that hasn't been saved yet.
    UserData::loadData();
    CHECK(UserData::getSubData(second, "hide_wing") == 0);
}

TEST_CASE("the settings outlast a core that clears the store") {
    RunBase::startAll();
    std::filesystem::remove(Settings::writableFolder() + "userData.lua");
    UserData::loadData();
    UserData::setSubData(first, "hide_wing", 1);
    UserData::saveData();
    gdvorlen::clear_all();
    // The whole test runs once for each subcase, so each is the first access after the store was
    // cleared. Changing or saving at that point must not replace the first role's saved settings
    // with an empty set.
    SUBCASE("and then reads one") {}
    SUBCASE("and then changes one") { UserData::setSubData(second, "hide_wing", 0); }
    SUBCASE("and then closes a screen that saves them") { UserData::saveData(); }
    CHECK(UserData::getSubData(first, "hide_wing") == 1);
    UserData::saveData();
    RunBase::startAll();
    UserData::loadData();
    CHECK(UserData::getSubData(first, "hide_wing") == 1);
}

TEST_CASE("the first free quick-use slot is found") {
    RunBase::startAll();
    HeroData::setPID(first);
    CHECK(UserData::getemptyFast() == 1);
    for (int slot : {1, 2, 4, 5, 6, 7, 8}) fill(slot, 121);
    // A slot that holds 0 counts as free. Slots are numbered from 1, which leaves 0 to mean that
    // all eight are taken.
    fill(3, 0);
    CHECK(UserData::getemptyFast() == 3);
    fill(3, 50017);
    CHECK(UserData::getemptyFast() == 0);
}

TEST_CASE("clearing a folder spares the saved settings") {
    const std::string folder = Settings::writableFolder() + "cleared/";
    // The empty name creates the folder itself, so it has to come before the two folders inside
    // it.
    for (const char* name : {"", "old/", "kept/"}) CHECK(os::mkdir(folder + name));
    for (const char* name : {"a.zip", "old/b.zip", "kept/userData.lua"}) std::ofstream(folder + name) << "x";
    os::rmFiles(folder);
    CHECK_FALSE(os::exists(folder + "a.zip"));
    CHECK_FALSE(os::exists(folder + "old"));
    CHECK(os::exists(folder + "kept/userData.lua"));
    std::filesystem::remove_all(folder);
}
