#pragma once

#include "value/value.h"

// The attributes that a level, a rank or a card gives, as players read them. The tables list them as
// {job, type, data} or {job, type, min, max}.
struct AttributeLine {
    int type;
    std::string name, value; // "攻击"; "120", "10-25" or "1.5%"
    bool operator==(const AttributeLine&) const = default;
};

// How a table tells a range from a single value.
enum class RangeIf {
    NoData, // it is left out, or 0 beside the bounds
    MinAboveZero,
    Always
};

// Where screens differ.
struct AttributeStyle {
    bool shortNames = false; // those of gdAttrRangeNameAbbr
    bool asStored = false;   // 150 stays "150" also where the type is a percentage
    RangeIf range = RangeIf::NoData;
    bool withCommon = false; // entries of job 0 count for every job
    const char* dash = "-";  // within a range
};

bool isAttributeRange(const Value& entry, RangeIf rule = RangeIf::NoData);
AttributeLine attributeLine(const Value& entry, AttributeStyle style = {});
std::vector<AttributeLine> attributeLines(const Value& entries, int job, AttributeStyle style = {});

// The next level's side at the top level: the same names, and "MAX" for every value.
std::vector<AttributeLine> atMax(std::vector<AttributeLine> lines);
