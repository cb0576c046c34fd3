#pragma once

#include "value/value.h"

#include <initializer_list>
#include <span>

// Takes the values that it fills in off the front, so that a text in several pieces shares one list.
std::string formatValues(std::string_view pattern, std::span<const Value>& values);

// Fills the placeholders of a text that may come from a data table: %d, %s, %.2f, %02d and %%. A value that
// is missing reads as 0 or "", one too many is left out, and an unknown placeholder stays as it stands.
template <class... Values> std::string format(std::string_view pattern, const Values&... values) {
    const std::initializer_list<Value> all = {Value(values)...};
    std::span<const Value> left(all.begin(), all.size());
    return formatValues(pattern, left);
}

std::vector<std::string> split(std::string_view text, char separator); // "" gives no parts
std::string replaceAll(std::string_view text, std::string_view from, std::string_view to);

std::vector<std::string> characters(std::string_view utf8); // one entry a character
std::size_t byteWidth(std::string_view utf8);               // counts two for each character outside ASCII
bool isUtf8(std::string_view text);

std::string urlText(std::string_view text);  // for a value in a web address
std::string jsonText(std::string_view utf8); // with its quotes
