#pragma once

#include "engine/node.h"
#include "value/run.h"

// The marks that the core puts on item icons while it draws the player's bags.

// Marks god and holy equipment.
void g_add_word_img_to_item_icon(Node& icon, std::int64_t equipsid);
// Marks usable skill books or worn runes, depending on the kind of bag: `type2` is a member of BagType.
void g_add_characteristic_to_item(Node& icon, int idx, int type2);

// Three types of gems can only be used by one job each.
bool g_is_add_disable_png(int category, int type); // whether the gem is for another job
bool g_is_my_job_stone(int category, int type);    // whether it is for the player's job only

// Whether an item would fill an empty slot or beat the item that is in it.
bool g_is_add_stone_up_flag_png(int sid, int type);    // a gem, in the gear that the gem screen shows
bool g_is_add_bag_stone_up_flag_png(int sid);          // a gem, in any unlocked gear
bool g_is_add_bag_shengxiaomedal_up_flag_png(int sid); // a zodiac medal

// The state of a scan for possible improvements, such as better gems. Each step checks one of the ten pieces.
struct PieceScan {
    int group = 1;
    bool found = false; // in the current scan, so far
    bool isUp = false;  // result of the last complete scan
};
inline Run<PieceScan> gemScan;
bool g_is_stone_up_part(); // checks the current piece only
inline bool g_is_stone_up() { return gemScan->isUp; }
