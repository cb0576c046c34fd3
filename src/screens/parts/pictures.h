#pragma once

#include "value/text.h"

inline std::string loosePicture(const std::string& file) {
    return "data-a/ui/unplist/" + file;
} // in no sheet
inline std::string iconOf(const Value& row) {
    return "data-a/icon/" + row["icon"].text();
} // an item's, a gene's

// As the names of pictures spell it. An unknown job reads as the nearest.
inline const char* jobInPictures(std::int64_t job) {
    return job <= 1 ? "zhanshi" : job == 2 ? "fashi" : "daoshi";
}

// The portrait of a player; "" for an unknown job or gender.
inline std::string headPicture(std::int64_t job, std::int64_t gender) {
    if (job < 1 || job > 3 || gender < 1 || gender > 2) return "";
    return format("bg_main_%s_%s.png", jobInPictures(job), gender == 1 ? "nan" : "nv");
}
