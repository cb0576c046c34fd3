#pragma once

#include "value/value.h"

// The attributes that a level, a rank or a card gives, as players read them. The tables list them as
// {job, type, data} or {job, type, min, max}.
struct AttributeLine {
    int type;
    std::string name, value; // "攻击"; "120", "10-25" or "1.5%"
    bool operator==(const AttributeLine&) const = default;
};

// Where screens differ.
struct AttributeStyle {
    bool shortNames = false;  // those of gdAttrRangeNameAbbr
    bool asStored = false;    // 150 stays "150" also where the type is a percentage
    bool alwaysRange = false; // "data" is not read
    bool withCommon = false;  // entries of job 0 count for every job
    const char* dash = "-";   // within a range
};

bool isAttributeRange(const Value& entry); // also with a `data` of 0 beside its bounds
AttributeLine attributeLine(const Value& entry, AttributeStyle style = {});
std::vector<AttributeLine> attributeLines(const Value& entries, int job, AttributeStyle style = {});

// The next level's side at the top level: the same names, and "MAX" for every value.
std::vector<AttributeLine> atMax(std::vector<AttributeLine> lines);
