#pragma once

#include "value/value.h"

#include <functional>
#include <stdexcept>

// Table text: `name = { key = value, [1] = { ... }, "listed", }`, with comments behind "--". Data modules,
// layout tables, the game configuration and the saved settings are all written in it. Reading it never runs
// anything.

struct TableTextError : std::runtime_error {
    using std::runtime_error::runtime_error; // "file:line: what is wrong"
};

// Turns the bytes of a quoted text into UTF-8, in a file that is not UTF-8 as a whole.
using Decode = std::function<std::string(std::string_view)>;

struct NamedValue {
    std::string name;
    Value value;
};

std::vector<NamedValue> readTableText(std::string_view text, const std::string& file,
                                      const Decode& decode = {});

// The same for a file that the client saved, and that anyone may have changed since. It reaches no global,
// and no table of it refers to another, so what was read can be written again.
std::vector<NamedValue> readSavedText(std::string_view text, const std::string& file,
                                      const Decode& decode = {});

// The narrow form in which servers describe things: one table, behind `name =` where a name is given. It has
// no comments, no `nil`, no hexadecimal numbers and no globals. Nothing when any of it is unreadable.
Value readRecord(std::string_view text, std::string_view name = "");

// Reads a file and puts every value of it under its global name.
void loadGlobals(const std::string& file, const Decode& decode = {});

std::string writeTableText(std::string_view name, const Value& table);
std::string quotedText(std::string_view text); // as it is read back
bool isPlainName(std::string_view name);       // a key that needs neither brackets nor quotes

// Replaces the file only when all of the text is on the disk.
bool writeFileSafely(const std::string& path, std::string_view text);
