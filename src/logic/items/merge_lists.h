#pragma once

#include <cstdint>

// What the core's own composition screen lists on its tabs.
namespace MergeTag {
enum : int {
    TAG_LingZhu,
    TAG_WuPin,
    TAG_ChiBang,
    TAG_MoJingShi,
    TAG_ZhuangBei,
    TAG_JiNengShu,
    TAG_QiangHuaShi
};
}

int g_tgt_item_merge_data_type(int tab);               // the list that it reads; 0 for no tab
void g_tgt_item_merge_data_clear();                    // all lists
void g_tgt_item_merge_data_addItem(int list, int job); // appends all that this job can use
int g_tgt_item_merge_data_getSize(int list);
std::int64_t g_tgt_item_merge_data_getItem(int list, int index); // from 1; 0 outside the list
