/*
 * Tells the core which files to load ahead of time. Sprite sheets come from a fixed list in the
 * code, sounds and music from gdSoundData. The count and the single file are both derived from
 * get_plist_data, so they agree with each other and treat unknown keys alike.
 */
#include "logic/client/preload.h"

#include "core/log.h"
#include "core/tables.h"
#include "logic/runtime/startup.h"

#include <map>

namespace {

// Stages without sheets are listed too, because a key that is missing here is logged as an error.
const std::map<std::string, std::vector<SpriteSheet>> sheets = {
    {"common", {{"ui/plist/common.plist"}}},
    {"welcome", {}},
    {"login", {{"ui/plist/login_before.plist"}}},
    {"loading", {}},
    {"main",
     {{"ui/plist/login_after_icon0.plist"},
      {"ui/plist/login_after_panel0.plist"},
      {"ui/plist/login_after_panel1.plist"},
      {"ui/plist/login_after_text0.plist"},
      {"ui/plist/login_after_text1.plist"}}},
};

const StartupStep loaded("script/plist_loader");

} // namespace

std::vector<SpriteSheet> get_plist_data(const std::string& key) {
    const auto stage = sheets.find(key);
    if (stage != sheets.end()) return stage->second;
    Log::error("get_plist_data failed, unknown key:" + key);
    return {};
}

int get_plist_cnt(const std::string& key) { return get_plist_data(key).size(); }

SpriteSheet get_plist_file(const std::string& key, int index) {
    const std::vector<SpriteSheet> stage = get_plist_data(key);
    // "main" has five sheets: index 5 gives the last one, while 0 or 6 gives a SpriteSheet with an
    // empty file name.
    return index >= 1 && index <= std::ssize(stage) ? stage[index - 1] : SpriteSheet();
}

int g_get_effect_sound_cnt() { return gdSoundData["effect"].length(); }
int g_get_music_sound_cnt() { return gdSoundData["music"].length(); }
// The index is passed on unchanged, as the lists in the table count from 1 too.
std::string g_get_effect_sound_path(int index) { return gdSoundData["effect"][index].text(); }
std::string g_get_music_sound_path(int index) { return gdSoundData["music"][index].text(); }
