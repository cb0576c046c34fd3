#pragma once

#include "value/value.h"

#include <functional>
#include <optional>
#include <ostream>

// Functions shared by the tools of the build machine. They report problems on the console.

// Sorts keys by weight. A number is its own weight; a text has its weight in the table, or 0. "id" and "name"
// come first unless the table says otherwise, and are added to the table.
bool compare_func(const Key& a, const Key& b, Value weights = {});

// Writes table text, on a single line if the table is small and contains no tables.
void output_table(const Value& table, std::ostream& file, const std::string& indent = "", bool nested = false,
                  const Value& weights = {});
// Writes the table's plain values as arguments of a call. `ending` closes it: 0 `, `, 1 `), `, 2 `));`, none
// `);`.
void output_java_table(const Value& table, std::ostream& file, std::optional<int> ending = {},
                       const std::string& indent = "", const Value& weights = {});

// These read CSV. A batch is a list of rows, and a row is a list of texts. Empty fields, except the last, are
// the number 0.
void handle_line(Value rows, std::string_view line, std::int64_t x);
void handle_file(const std::string& name, std::int64_t start, std::int64_t step,
                 const std::function<void(const Value& batch)>& callback);

// Exports the sheets of a workbook as CSV files to "tmp", with the "export.vbs" of the current folder.
// Returns false on failure.
bool export_csv(const std::string& path, int sheets);
void clear_csv();

Value getFrametable(const std::string& name); // the position of each frame in a sprite file, from 0
