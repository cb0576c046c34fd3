#pragma once

#include "value/text.h"

// A picture that has its own file instead of a place in a sheet.
inline std::string loosePicture(const std::string& file) { return "data-a/ui/unplist/" + file; }
// The icon that a table row names, such as an item's or a gene's.
inline std::string iconOf(const Value& row) { return "data-a/icon/" + row["icon"].text(); }

// The job as picture names spell it. An unknown number counts as the nearest job.
inline const char* jobInPictures(std::int64_t job) {
    return job <= 1 ? "zhanshi" : job == 2 ? "fashi" : "daoshi";
}

// The portrait of a player; "" for an unknown job or gender.
inline std::string headPicture(std::int64_t job, std::int64_t gender) {
    if (job < 1 || job > 3 || gender < 1 || gender > 2) return "";
    return format("bg_main_%s_%s.png", jobInPictures(job), gender == 1 ? "nan" : "nv");
}
