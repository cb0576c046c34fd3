/*
 * Looks up single fields of a title's row by the title's id and converts them to numbers or text.
 * The fields title, geneid and showtitlegray hold one entry for each result of byJobAndGender,
 * while the icon comes from a second table, gdTitleModel, under the same id.
 */
#pragma once

#include "logic/tables/static_data.h"

// The titles above players' heads, from the static tables.

inline Value g_get_head_names_data(int id) { return gdHeadTitle[id]; }
inline std::int64_t g_get_head_names_int_data(int id, const Key& key) { return gdHeadTitle[id][key].num(); }
inline std::string g_get_head_names_str_data(int id, const Key& key) { return gdHeadTitle[id][key].text(); }
inline std::string g_get_head_names_title(int id, int job, int gender) {
    return gdHeadTitle[id]["title"][byJobAndGender(job, gender)].text();
}
inline int g_get_head_names_geneid(int id, int job, int gender) {
    return gdHeadTitle[id]["geneid"][byJobAndGender(job, gender)].num();
}
inline std::string g_get_head_names_show_title_gray(int id, int job, int gender) {
    return gdHeadTitle[id]["showtitlegray"][byJobAndGender(job, gender)].text();
}
inline std::string g_get_head_names_attrstring(int id, int key) {
    return gdHeadTitle[id]["attrstring"][key].text();
}
inline int g_get_head_names_add_prop_count(int id) { return gdHeadTitle[id]["attrstring"].length(); }
inline int g_get_head_names_count() { return gdHeadTitle.value().size(); }
// Job and gender are accepted but ignored, because the icon depends on the id alone.
inline std::string g_get_head_names_show_title(int id, int = 0, int = 0) {
    return gdTitleModel[id]["icon"].text();
}

// A title of type 3, for example, gets 0.7, and one of type 5 keeps its full size.
inline double g_head_title_scale_value(int id) {
    const std::int64_t type = gdHeadTitle[id]["type"].num();
    return type == 1 || type == 2 ? 0.6 : type == 3 || type == 4 ? 0.7 : 1;
}
inline int g_head_title_oy_value(int) { return 50; } // offset above the name
