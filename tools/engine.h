#pragma once

#include "value/value.h"

#include <functional>
#include <optional>
#include <ostream>

// What the tools of the build machine share. They report on the console.

// Keys go by weight: a number weighs itself, a text what the table says, or 0. "id" and "name" come first
// unless it has them, and are written into it.
bool compare_func(const Key& a, const Key& b, Value weights = {});

// As table text; on one line where it is small and flat.
void output_table(const Value& table, std::ostream& file, const std::string& indent = "", bool nested = false,
                  const Value& weights = {});
// Its plain values as the arguments of a call. Endings: 0 `, `, 1 `), `, 2 `));`, none `);`.
void output_java_table(const Value& table, std::ostream& file, std::optional<int> ending = {},
                       const std::string& indent = "", const Value& weights = {});

// CSV: a batch is a list of rows, a row a list of texts. An empty field before the last is the number 0.
void handle_line(Value rows, std::string_view line, std::int64_t x);
void handle_file(const std::string& name, std::int64_t start, std::int64_t step,
                 const std::function<void(const Value& batch)>& callback);

// The sheets of a workbook as CSV files in "tmp", by "export.vbs" of the current folder. False when it
// failed.
bool export_csv(const std::string& path, int sheets);
void clear_csv();

Value getFrametable(const std::string& name); // the position of each frame of a sprite file, from 0
