#include "logic/client/user_data.h"

#include "core/enums.h"
#include "core/settings.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "value/run.h"
#include "value/text.h"

#include <set>

namespace {

// What a new role starts with.
constexpr struct {
    int value;
    const char* keys;
} settings[] = {
    {1, "already_enter_game"},

    // Display.
    {0, "hide_wing hide_all hide_phoneinfo hide_deadeffect hide_pet hide_dog"},
    {1, "show_monstername show_itemname show_bagwarm"},
    {0, "show_my_guild_player show_my_social_player"},

    // Chat channels that are shown, and those whose voice messages play automatically. -1 is on.
    {-1, "chat_type_system chat_type_world chat_type_nearby chat_type_group chat_type_guild"},
    {-1, "chat_type_private chat_type_horn"},
    {-1, "no_auto_play_voice_bh no_auto_play_voice_zd no_auto_play_voice_sj no_auto_play_voice_sl"},

    // Automatic fighting.
    {0, "use_default_equip auto_attack_on play_skill use_shouhutianshi"},
    {1, "auto_fs_tianleishu auto_fs_zidongkaidun auto_ds_zhaohuanshu"},
    {1, "auto_zs_daocimijian auto_zs_huoyanzhan auto_zs_xuanyuejianfa auto_zs_lingfengjianfa"},
    {1, "protectskill_data1 protectskill_data2 protectskill_data3 protectskill_data4"},
    {1, "guajiskill_danti1 guajiskill_qungong"},
    {0, "protectskill_heji guajiskill_danti2"},
    {0, "guaji_huichengjuan_show guaji_suijijuan_show"},

    // Items that are picked up automatically: equipment by its level, then the rest.
    {1, "pickitem_1_35_on pickitem_35_40_on pickitem_40_45_on pickitem_45_50_on"},
    {1, "pickitem_50_55_on pickitem_55_60_on pickitem_60_65_on pickitem_65__on"},
    {1, "pickitem_cailiao_on pickitem_shiyong_on pickitem_chixuyao_on pickitem_autopick_on"},
    {1, "pickitem_tips_on pickitem_pickmoney_on pickitem_equip_on"},
    {0, "pickitem_shunhuiyao_on"},

    {0, "team_captain_set"},
    {1, "team_invite_set"},
    {0, "guild_bag_check1 guild_bag_check2 guild_bag_check3"},
    {-100, "selectPosGemStoneBegin"},
};

// Items that are used or bought automatically.
constexpr struct {
    int rule, on, seconds, percent, item, otherItem;
} autoUses[] = {
    {0, 0, 0, 0, 0, 0},
    {101, 1, 2, 60, 50017, 50019}, // life
    {102, 1, 0, 60, 50017, 50019},
    {103, 0, 5, 20, 50159, 0},     // back to town
    {121, 1, 2, 20, 50017, 50019}, // mana
    {122, 1, 1, 60, 39009, 0},
    {140, 0, 5, 10, 50158, 0}, // to a random place
    {180, 1, 1, 10, 50018, 0}, // buys potions
    {181, 1, 1, 10, 50028, 0}, // buys a restoring pill
    {182, 1, 1, 50, 50278, 0}, // sun water
};

Value firstSettings() {
    Value all = Value::table();
    for (const auto& setting : settings)
        for (const std::string& key : split(setting.keys, ' ')) all.set(key, setting.value);
    for (const auto& use : autoUses) {
        const std::string key = "update_functor_" + std::to_string(use.rule) + "_";
        all.set(key + "1", use.on);
        all.set(key + "2", use.seconds);
        all.set(key + "3", use.percent);
        all.set(key + "4", use.item);
        if (use.otherItem) all.set(key + "5", use.otherItem);
    }
    return all;
}

const StartupStep defaults("script/init_data", [] { globalValue(gdgameinit_data.name) = firstSettings(); });
const StartupStep loaded1("script/user_data"), loaded2("script/tempUser_data");

Run<bool> isSaved; // the settings of this run are in the file, because they were read from it or saved to it
Run<std::set<std::string>> notAskedAgain;

std::string savedFile() { return Settings::writableFolder() + UserData::fileName; }

// The name of the settings' module in the store. The core may have cleared the whole store, for example
// because the player has changed the role. Then this reads the file again. Otherwise the next save would
// overwrite the settings of all roles.
const char* settingsModule() {
    constexpr const char* name = "userData";
    if (*isSaved && gdvorlen::get_size(name) == 0) gdvorlen::load_module(name, savedFile());
    return name;
}

} // namespace

void UserData::loadData() {
    const char* module = settingsModule();
    if (!*isSaved) *isSaved = gdvorlen::load_module(module, savedFile());
}
void UserData::saveData() {
    if (gdvorlen::save_module(settingsModule(), savedFile())) *isSaved = true;
}

void UserData::setData(const Key& key, const Value& value) {
    gdvorlen::set_data(settingsModule(), key, value);
}
Value UserData::getData(const Key& key) { return gdvorlen::get_data(settingsModule(), key); }

void UserData::setSubData(std::int64_t role, const Key& key, const Value& value) {
    gdvorlen::set_sub_data(settingsModule(), VLUserData::DATA_DEPEND_PID, role, key, value);
}
Value UserData::getSubData(std::int64_t role, const Key& key) {
    return gdvorlen::get_sub_data(settingsModule(), VLUserData::DATA_DEPEND_PID, role, key);
}

int UserData::getemptyFast() {
    for (int slot = 1; slot <= 8; ++slot)
        if (savedForRole(VLUserData::FAST_NUM_ + std::to_string(slot)).num() == 0) return slot;
    return 0;
}

Value savedForRole(const Key& key) { return UserData::getSubData(HeroData::getPID(), key); }
void saveForRole(const Key& key, const Value& value) {
    UserData::setSubData(HeroData::getPID(), key, value);
    UserData::saveData();
}

void g_init_default_setting(std::int64_t role) {
    for (const Key& key : gdgameinit_data.value().keys())
        UserData::setSubData(role, key, gdgameinit_data[key]);
    UserData::saveData();
}

void g_Temp_Userdata_add(const std::string& key) { notAskedAgain->insert(key); }
bool g_Temp_Userdata_isexist(const std::string& key) { return notAskedAgain->contains(key); }
std::size_t g_Temp_Userdata_size() { return notAskedAgain->size(); }
void g_Temp_Userdata_clear() { notAskedAgain->clear(); }
