#pragma once

#include "value/run.h"

#include <optional>

// Rules about the player's items that the core asks while it draws bags and tips.

int g_get_capital_prop_by_type(int currency);     // the property that holds a currency's amount, or 0
const char* g_get_Item_Position(int slot);        // the name of a worn slot, 1 to 10; "" for others
std::optional<int> g_get_libao_usecount(int sid); // the event that counts the uses of a gift pack

bool g_is_special_update_equip(int index); // orbs and special rings are upgraded apart
inline bool get_blood_can_update() { return true; }
bool g_judge_equip_is_mine(std::int64_t iid); // worn
bool g_judge_Passing_Equip_is_mine(std::int64_t iid);

// Gems. Those of three types belong to a job.
bool g_is_add_disable_png(int category, int type); // another job's
bool g_is_my_job_stone(int category, int type);

// Whether a gem fills a slot, or beats the gem that lies there.
bool g_is_add_stone_up_flag_png(int sid, int type);    // in the piece that the gem screen shows
bool g_is_add_bag_stone_up_flag_png(int sid);          // in any piece that takes gems by now
bool g_is_add_bag_shengxiaomedal_up_flag_png(int sid); // the same for a medal of the zodiac

// The search for gems that would improve a piece looks at one of the ten pieces at a time.
struct GemScan {
    int group = 1;
    bool found = false; // so far
    bool isUp = false;  // of the last search that went through all ten
};
inline Run<GemScan> gemScan;
bool g_is_stone_up_part(); // for the current piece
inline bool g_is_stone_up() { return gemScan->isUp; }

// What a piece gives to the spirit infusion of another, by its kind and rebirth level.
std::int64_t g_get_equip_fuling_exp(int idx, int pos, int rebornlvl);
std::int64_t g_get_equip_fuling_exp_Holy(int idx, int pos, int rebornlvl, int linglevel);

struct BagUnlock {
    std::int64_t gold, seconds;
    bool operator==(const BagUnlock&) const = default;
};
BagUnlock g_get_bag_unlock_total_time(int clickpos); // of all locked slots up to this one

// What a look or a title gives at its first level: life as data, the others from min to max.
struct LookAttribute {
    std::int64_t data = 0, min = 0, max = 0, type = 0;
};
struct LookAttributes {
    LookAttribute life, attack, magicDefence, physicalDefence;
};
LookAttributes g_get_model_attribute_data(int sid);
LookAttributes g_get_title_attribute_data(int sid);

// Whether a luck potion or an experience scroll would change the effect of one that still lasts. The player
// is asked first.
bool g_xingyun_isneedcover(int sid);
bool g_jyjz_isneedcover(int sid);
