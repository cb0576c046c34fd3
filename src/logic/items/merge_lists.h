#pragma once

#include <cstdint>

// The items that the core's own composition screen lists on its tabs.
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

int g_tgt_item_merge_data_type(int tab);               // the tab's list; 0 for an unknown tab
void g_tgt_item_merge_data_clear();                    // clears all lists
void g_tgt_item_merge_data_addItem(int list, int job); // fills a list with the items that the job can use
int g_tgt_item_merge_data_getSize(int list);
std::int64_t g_tgt_item_merge_data_getItem(int list, int index); // from 1; 0 outside the list
