#pragma once

#include "value/value.h"

#include <functional>
#include <stdexcept>

// Table text: `name = { key = value, [1] = { ... }, "listed", }`, with comments after "--". Data modules,
// layout tables, the game configuration and the saved settings use this format. Reading it never runs any
// code.

struct TableTextError : std::runtime_error {
    using std::runtime_error::runtime_error; // "file:line: what is wrong"
};

// Converts the bytes of a quoted text to UTF-8. Used for files that aren't UTF-8 as a whole.
using Decode = std::function<std::string(std::string_view)>;

struct NamedValue {
    std::string name;
    Value value;
};

std::vector<NamedValue> readTableText(std::string_view text, const std::string& file,
                                      const Decode& decode = {});

// Reads a file that the client has saved, and that anybody may have edited since. It can't access globals,
// and its tables can't refer to each other, so the result can always be written again.
std::vector<NamedValue> readSavedText(std::string_view text, const std::string& file,
                                      const Decode& decode = {});

// Reads the restricted form that servers send: a single table, after `name =` if a name is given. Comments,
// `nil`, hexadecimal numbers and globals are not allowed. Returns nothing when any of it is invalid.
Value readRecord(std::string_view text, std::string_view name = "");

// Reads a file and stores each of its values under its global name.
void loadGlobals(const std::string& file, const Decode& decode = {});

std::string writeTableText(std::string_view name, const Value& table);
std::string quotedText(std::string_view text); // with quotes and escapes, so that it can be read back
bool isPlainName(std::string_view name);       // whether a key needs neither brackets nor quotes

// Replaces the file only after the whole text has been written to disk.
bool writeFileSafely(const std::string& path, std::string_view text);
