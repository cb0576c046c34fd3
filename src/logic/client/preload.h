#pragma once

#include <string>
#include <vector>

// What the core loads in advance: sprite sheets for each stage of the start, and sounds and music by number.
struct SpriteSheet {
    std::string file;
    int mode = 0; // pixel format: 0 is 32 bits with alpha, 6 is 16 bits with alpha
};
// The keys are "common", "welcome", "login", "loading" and "main".
std::vector<SpriteSheet> get_plist_data(const std::string& key);
int get_plist_cnt(const std::string& key);
SpriteSheet get_plist_file(const std::string& key, int index); // index from 1

int g_get_effect_sound_cnt();
int g_get_music_sound_cnt();
std::string g_get_effect_sound_path(int index); // index from 1; "" if there is no such sound
std::string g_get_music_sound_path(int index);
