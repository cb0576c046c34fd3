/*
 * Works out the visible signs of a marriage: an outfit that depends on the time since the wedding
 * and on gender, and titles that share one wording for the unmarried.
 */
#include "logic/role/marriage_looks.h"

#include "core/clock.h"
#include "core/marriage.h"
#include "value/text.h"

namespace {
constexpr char single[] = "无配偶";
}

int g_get_wedding_dress(std::int64_t marriedAt, int gender) {
    constexpr int wedding = 600, groom = 81135, bride = 81136;
    // After 599 seconds the outfit is still worn, after 600 it is gone.
    if (static_cast<std::int64_t>(Clock::device()) - marriedAt >= wedding) return 0;
    return gender == 1 ? groom : gender == 2 ? bride : 0;
}

std::string g_get_my_marry_title(const std::string& pattern) {
    const std::string name = CommonFunc::getMarryObjectInfo().name;
    // Without a space, find returns npos and the whole name is kept.
    return name.empty() ? single : format(pattern, name.substr(0, name.find(' ')));
}

std::string g_get_other_marry_title(const std::string& pattern, const std::string& spouse) {
    return spouse.empty() ? single : format(pattern, spouse);
}
