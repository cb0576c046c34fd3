/*
 * Loads the client's start-up modules in a fixed order: layouts, animation data, game data, then
 * scripts. load() takes a path such as "data/item_data" and runs the C++ step registered under it
 * or, if there is none, loads the table file of that name. StartupStep objects fill the map of
 * steps as they are constructed, so they have to exist before the core calls main_initganconfig
 * and then main_initialize. A reload takes the same way through loadAll, but skips the animation
 * data and one script.
 */
#include "logic/runtime/startup.h"

#include "core/clock.h"
#include "core/common_func.h"
#include "core/log.h"
#include "core/settings.h"
#include "value/random.h"
#include "value/run.h"
#include "value/table_text.h"

#include <map>

namespace {

// loadAll puts the folder in front, so "layout_chat" is looked up as "layout/layout_chat". The
// path given to a StartupStep has to match that joined form exactly, or loadAll never runs the
// step.
const char* const layout_list[] = {"layout",         "layout_activity",     "layout_chat",
                                   "layout_common",  "layout_guide",        "layout_guild",
                                   "layout_loading", "layout_login",        "layout_main_ui",
                                   "layout_map",     "layout_notification", "layout_social",
                                   "layout_task",    "layout_team",         "layout_vip",
                                   "layout_design",  "layout_mail",         "layout_red_envelop",
                                   "layout_pet",     "layout_errorcode",    "layout_review"};

const char* const animation_list[] = {"animframes_data", "async_file_redirection", "effect_sprite_delay"};

// reset_data and reset_data_mini rewrite what the others loaded, so they come last.
const char* const data_list[] = {"definition",
                                 "script_definition",
                                 "area_checker",
                                 "event_data",
                                 "item_data",
                                 "equip_data",
                                 "item_data_ex",
                                 "gene_data",
                                 "skill_data",
                                 "loot_data_for_client",
                                 "monster_data_cli",
                                 "npc_data",
                                 "quest_data",
                                 "quest_data_ex",
                                 "maps_data",
                                 "jyfb_data",
                                 "maps_path",
                                 "shops_data",
                                 "pet_data",
                                 "tips_data",
                                 "attribute_data",
                                 "guild_data",
                                 "honor_data",
                                 "emigrated_data",
                                 "guide_data",
                                 "global_game_data",
                                 "sprider_data",
                                 "options_data",
                                 "bigcontent_data",
                                 "smallsecretary_data",
                                 "smallassistant_data",
                                 "activitygift_data",
                                 "giftpacks_data",
                                 "monstermap_data",
                                 "effect_data",
                                 "random_tips",
                                 "rewardex_data",
                                 "rubish_data",
                                 "vip_data",
                                 "anim_order_data",
                                 "headtitile_data",
                                 "special_reborn_item",
                                 "copynotify_data",
                                 "mini_pkg_res_map",
                                 "combinedserver_data",
                                 "activity_version_data",
                                 "keys",
                                 "fund_data",
                                 "soul_stone_data",
                                 "treasure_data",
                                 "wings_data",
                                 "prestige_data",
                                 "achievement_data",
                                 "level_data",
                                 "activity_fb_data",
                                 "item_enhhanse_data",
                                 "privilege_data",
                                 "welfare_data",
                                 "tejie",
                                 "model_data",
                                 "openserver_data",
                                 "qf_data",
                                 "timed_task_data",
                                 "five_data",
                                 "artifact_data",
                                 "warsoul_data",
                                 "mysteriousshops_data",
                                 "resourceback_data",
                                 "pdlg_data",
                                 "stdb_data",
                                 "yqs_data",
                                 "mine_data",
                                 "opcode_definition",
                                 "openserver_rank_data",
                                 "guaji_data",
                                 "qrmb_data",
                                 "wing_refine_data",
                                 "add_spirit_data",
                                 "totem_data",
                                 "stone_data",
                                 "rechargetrans_data",
                                 "dynamic_data",
                                 "archive_data",
                                 "reset_data",
                                 "reset_data_mini"};

// Loaded after the layouts and the data, in the order given here, so a script can rely on those
// and on the scripts before it while it loads.
const char* const script_list[] = {"name_data",      "object",          "plist_loader",
                                   "common_fun",     "quest_data_fun",  "debug_ex",
                                   "parse_prop",     "npc_fun",         "enum",
                                   "notification",   "tasktips",        "layer_data",
                                   "pet_data_fun",   "game_module_fun", "guide_fun",
                                   "event_listener", "layout_fun",      "minimap",
                                   "activity_func",  "chat_func",       "sound_loader",
                                   "init_data",      "func_data",       "itemspecial_data",
                                   "scene_fun",      "GameUIShowPanel", "MainPanelAddPanel",
                                   "__record",       "maps_ex_data",    "mail_fun",
                                   "useritem_fun",   "client_data_fun", "network_factory",
                                   "network",        "hero_data",       "userpet_fun",
                                   "userhero_fun",   "user_data",       "skill_fun",
                                   "shop_data_fun",  "AliveGhost",      "team_data_fun",
                                   "IconTip",        "hc_data_fun",     "pvp_data_fun",
                                   "guild_func",     "addition_fun",    "tempUser_data",
                                   "filter_data"};

// A local static exists from the first call on. StartupStep objects in other source files may be
// constructed before the globals of this one, and would then register in a map that isn't
// constructed yet if it were a plain global.
std::map<std::string, std::function<void()>>& steps() {
    static std::map<std::string, std::function<void()>> byPath;
    return byPath;
}

std::string fileOf(const std::string& path) { return Settings::gameFolder() + "/" + path + ".lua"; }

// A path without a step is loaded from its file, a step with a function is run, and a step without
// one does nothing. "script/enum", for example, is registered below without a function, so no file
// is opened for it, yet loadAll logs it as loaded.
void load(const std::string& path) {
    // Uses find() because [] would insert an empty function for an unknown path. The next load of
    // that path would then count as a step with nothing to do, and its file would no longer be
    // read.
    const auto step = steps().find(path);
    if (step == steps().end()) return loadModuleFile(path);
    if (step->second) step->second();
}

// Exceptions aren't caught here: the first module that throws ends the whole load, and the modules
// after it are not loaded.
void loadAll(bool again) {
    const std::string success = again ? "Success to reload " : "Success to load ";
    const auto loadOne = [&success](const char* folder, const std::string& name, const char* kind) {
        load(folder + name);
        Log::info(success + name + kind);
    };
    for (const char* name : layout_list) loadOne("layout/", name, "<layout>");
    if (!again) {
        for (const char* name : animation_list) load(std::string("data-a/") + name);
        Log::info("Success to load anim images cnt data");
    }
    for (const char* name : data_list) loadOne("data/", name, "");
    // On a reload useritem_fun is left out, so that the item store is kept. The string_view makes
    // the test compare characters; two plain pointers would compare addresses.
    for (const char* name : script_list)
        if (!again || std::string_view(name) != "useritem_fun") loadOne("script/", name, "<functions>");
}

// Modules that have nothing to do when they are loaded.
const StartupStep ready[] = {{"script/common_fun"},
                             {"script/debug_ex"},
                             {"script/enum"},
                             {"script/layer_data"},
                             {"script/addition_fun"}};

// These are compiled in: the enumerations of core/enums.h, and the core's AreaChecker and SceneFunc.
const StartupStep ofTheCore[] = {{"data/definition"},
                                 {"data/script_definition"},
                                 {"data/opcode_definition"},
                                 {"data/area_checker"},
                                 {"script/scene_fun"}};

// Called after the modules have loaded, so whatever they did to the random generator, the sequence
// that follows starts from the device time. A reload doesn't call it.
void seedByTime() { seedRandom(static_cast<std::uint64_t>(Clock::device())); }

} // namespace

// The object itself holds nothing; only the entry in the map matters afterwards. A second step
// with the same path replaces the first.
StartupStep::StartupStep(const char* path, std::function<void()> run) { steps()[path] = std::move(run); }

// Goes to the file without looking at the steps. A step that also has a file can therefore pass
// its own path; through load() it would find itself again and recurse without end.
void loadModuleFile(const std::string& path) { loadGlobals(fileOf(path), CommonFunc::atou8); }

// "data-a/gameconf" is in none of the lists, so neither main_initialize nor reload_client_data
// loads it.
void main_initganconfig() {
    load("data-a/gameconf");
    Log::info("Success to load game config data");
    seedByTime();
}

void main_initialize() {
    loadAll(false);
    seedByTime();
}

// The reset runs first, so that the modules load into state that has started afresh. In the other
// order it could discard what they had just filled in.
void reload_client_data() {
    RunBase::startAll(Until::Reload);
    loadAll(true);
}

void g_release_game_data() { RunBase::startAll(Until::RoleReleased); }

// Goes through load(), so a C++ module has its step run again instead of a file being read.
// Nothing is reset first, and the path needn't be in the lists.
void reload_script_data(const std::string& path) { load(path); }
