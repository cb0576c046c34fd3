#pragma once

#include "value/value.h"

#include <initializer_list>
#include <span>

// Fills in the first values and removes them from `values`, so that several patterns can share one list.
std::string formatValues(std::string_view pattern, std::span<const Value>& values);

// Fills the placeholders of a text, which may come from a data table: %d, %s, %.2f, %02d and %%. A missing
// value reads as 0 or "", surplus values are ignored, and unknown placeholders stay in the text.
template <class... Values> std::string format(std::string_view pattern, const Values&... values) {
    const std::initializer_list<Value> all = {Value(values)...};
    std::span<const Value> left(all.begin(), all.size());
    return formatValues(pattern, left);
}

std::vector<std::string> split(std::string_view text, char separator); // "" has no parts
std::string replaceAll(std::string_view text, std::string_view from, std::string_view to);

std::vector<std::string> characters(std::string_view utf8); // one entry per character
std::size_t byteWidth(std::string_view utf8);               // counts each character outside ASCII as two
bool isUtf8(std::string_view text);

std::string urlText(std::string_view text);  // escapes a value for a web address
std::string jsonText(std::string_view utf8); // escapes and quotes it
