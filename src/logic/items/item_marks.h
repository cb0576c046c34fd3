#pragma once

#include "engine/node.h"
#include "value/run.h"

// The marks that the core puts on items' icons while it draws the player's bags.

// On god and holy equipment; on skill books that can be used and runes that are worn, by the kind of bag, a
// member of BagType.
void g_add_word_img_to_item_icon(Node& icon, std::int64_t equipsid);
void g_add_characteristic_to_item(Node& icon, int idx, int type2);

// On gems. Those of three types belong to a job.
bool g_is_add_disable_png(int category, int type); // another job's
bool g_is_my_job_stone(int category, int type);

// On a gem that fills a slot, or beats the gem that lies there.
bool g_is_add_stone_up_flag_png(int sid, int type);    // in the piece that the gem screen shows
bool g_is_add_bag_stone_up_flag_png(int sid);          // in any piece that takes gems by now
bool g_is_add_bag_shengxiaomedal_up_flag_png(int sid); // the same for a medal of the zodiac

// A search for what would improve a piece, such as gems, looks at one of the ten pieces at a time.
struct PieceScan {
    int group = 1;
    bool found = false; // so far
    bool isUp = false;  // of the last search that went through all ten
};
inline Run<PieceScan> gemScan;
bool g_is_stone_up_part(); // for the current piece
inline bool g_is_stone_up() { return gemScan->isUp; }
