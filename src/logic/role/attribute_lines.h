#pragma once

#include "value/value.h"

// The display text of the attributes that a level, a rank or a card gives.
// The tables list them as {job, type, data} or {job, type, min, max}.
struct AttributeLine {
    int type;
    std::string name, value; // "攻击"; "120", "10-25" or "1.5%"
    bool operator==(const AttributeLine&) const = default;
};

// How to recognise a range in a table's entry.
enum class RangeIf {
    NoData, // `data` is missing, or it is 0 and there is a `max`
    MinAboveZero,
    Always
};

// Options that differ between screens.
struct AttributeStyle {
    bool shortNames = false; // uses gdAttrRangeNameAbbr
    bool asStored = false;   // shows percentages as they are stored: "150" instead of "1.5%"
    RangeIf range = RangeIf::NoData;
    bool withCommon = false; // includes the entries of job 0, which apply to every job
    const char* dash = "-";  // between the ends of a range
};

bool isAttributeRange(const Value& entry, RangeIf rule = RangeIf::NoData);
AttributeLine attributeLine(const Value& entry, AttributeStyle style = {});
std::vector<AttributeLine> attributeLines(const Value& entries, int job, AttributeStyle style = {});

// For the next level's column when the top level is reached: the same names with "MAX" as every value.
std::vector<AttributeLine> atMax(std::vector<AttributeLine> lines);
