/*
 * Turns exported spreadsheets into tables and writes tables as Lua source or as lists of Java
 * arguments. export_csv lets a script write its files into a temporary folder, handle_file joins
 * and splits the lines of such a file and passes them on in batches, and clear_csv removes the
 * folder. Both writers sort their keys with compare_func and share the same rules for writing a
 * value, so equal tables give equal text.
 */
#include "engine.h"

#include "console.h"
#include "value/real_number.h"
#include "value/table_text.h"

#include <cstring>
#include <regex>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr std::size_t longFrom = 12; // keys
constexpr char exportFolder[] = "tmp";

std::vector<Key> sortedKeys(const Value& table, const Value& given) {
    const Value weights = given.isTable() ? given : Value::table();
    std::vector<Key> keys = table.keys();
    std::ranges::sort(keys, [&](const Key& a, const Key& b) { return compare_func(a, b, weights); });
    return keys;
}

bool isInQuotes(std::string_view text) {
    return text.size() >= 2 && text.front() == '"' && text.back() == '"';
}

// Looks for the quote that closes the text, stepping over escaped characters; it must be the last
// character. In "a"b" it is found at index 2 instead of 4, so the text is rejected. Whether the
// escapes are valid is left to the table reader.
bool readsAsOneText(const std::string& literal) {
    std::size_t at = 1;
    while (at < literal.size() && literal[at] != '"') at += literal[at] == '\\' ? 2 : 1;
    if (at != literal.size() - 1 || literal.find('\r') != literal.npos) return false;
    try {
        readTableText("text = " + literal, "");
        return true;
    } catch (const TableTextError&) {
        return false;
    }
}

// Texts from spreadsheets may contain their own quotes and escapes. These are kept if they are valid.
std::string valueText(const Value& value) {
    if (value.isBool()) return value ? "true" : "false";
    if (value.isNumber()) return shortNumber(value.real());
    // A text that already stands in quotes is tried as it is, so they become the quotes of the
    // literal and are not doubled.
    const std::string text = value.text(), literal = isInQuotes(text) ? text : '"' + text + '"';
    return readsAsOneText(literal) ? literal : quotedText(text);
}

std::string keyText(const Key& key) {
    if (!key.isText()) return "[" + valueText(key) + "]";
    return isPlainName(key.view()) ? key.text() : "[" + quotedText(key.view()) + "]";
}

// An empty field counts as the number 0, and a quoted one loses its outer quotes.
Value fieldOf(std::string_view text) {
    if (text.empty()) return 0;
    return isInQuotes(text) ? text.substr(1, text.size() - 2) : text;
}

// An open quote continues the line.
bool readLogicalLine(std::istream& file, std::string& line) {
    line.clear();
    for (std::string part; std::getline(file, part);) {
        if (part.ends_with('\r')) part.pop_back();
        line += part;
        // An odd number of quotes means that one is still open. The parts are joined without a
        // line break: 1,"a followed by b",2 becomes 1,"ab",2.
        if (std::ranges::count(line, '"') % 2 == 0) return true;
    }
    return false;
}

// Runs a program without a shell. Returns an error message, or "".
std::string run(std::vector<std::string> words) {
    // The array points into the strings of words and must end with a null pointer, so words may
    // not change until the program has started.
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    // Otherwise the program's own output could appear before lines printed earlier.
    std::cout.flush();
    pid_t child = 0;
    if (const int error = posix_spawnp(&child, arguments[0], nullptr, nullptr, arguments.data(), environ))
        return words[0] + " could not start: " + std::strerror(error);
    int status = 0;
    const bool succeeded =
        waitpid(child, &status, 0) == child && WIFEXITED(status) && WEXITSTATUS(status) == 0;
    return succeeded ? "" : words[0] + " failed";
}

} // namespace

// Number keys weigh their own value and text keys what the weights say; equal weights fall back to
// the order of the keys. Unless given otherwise, id comes first and name second. Copies of a Value
// share one table, so these two defaults are also stored in the table that the caller passed.
bool compare_func(const Key& a, const Key& b, Value weights) {
    if (!weights.isTable()) weights = Value::table();
    if (weights["id"].isNothing()) weights.set("id", -999);
    if (weights["name"].isNothing()) weights.set("name", -998);
    const auto weight = [&](const Key& key) { return (key.isText() ? weights[key] : Value(key)).real(); };
    return weight(a) != weight(b) ? weight(a) < weight(b) : a < b;
}

void output_table(const Value& table, std::ostream& file, const std::string& indent, bool nested,
                  const Value& weights) {
    if (!table.isTable()) return print("Invalid table to output!");
    const std::vector<Key> keys = sortedKeys(table, weights);
    // A table is written on one line if it has fewer than 12 keys and contains no other table.
    const bool isLong = keys.size() >= longFrom ||
                        std::ranges::any_of(keys, [&](const Key& key) { return table[key].isTable(); });
    const std::string inner = isLong ? indent + '\t' : "", lineEnd = isLong ? "\n" : "";
    file << '{' << lineEnd;
    for (const Key& key : keys) {
        file << inner << keyText(key) << '=';
        if (table[key].isTable())
            output_table(table[key], file << ' ', inner + '\t', true);
        else
            file << valueText(table[key]) << ',' << lineEnd;
    }
    file << (isLong ? indent : "") << (nested ? "},\n" : "}\n");
}

// Writes only the values, without their keys, and leaves out inner tables.
void output_java_table(const Value& table, std::ostream& file, std::optional<int> ending,
                       const std::string& indent, const Value& weights) {
    if (!table.isTable()) return print("Invalid table to output!");
    const char* between = "";
    for (const Key& key : sortedKeys(table, weights))
        if (!table[key].isTable()) file << std::exchange(between, ", ") << valueText(table[key]);
    constexpr const char* endings[] = {", ", "), ", "));\n"};
    if (!ending) file << indent << ");\n";
    // An empty optional compares as less than 0, so this never follows the line above; a number
    // outside 0 to 2 writes no ending.
    if (ending >= 0 && ending < std::ssize(endings)) file << indent << endings[*ending];
}

// Commas within quotes don't separate: 1,"a,b",2 gives three fields, numbered from 1. The loop
// stores a field when it meets the comma behind it, so the last one is added afterwards.
void handle_line(Value rows, std::string_view line, std::int64_t x) {
    Value row = Value::table();
    std::size_t from = 0, fields = 0;
    bool quoted = false;
    for (std::size_t at = 0; at < line.size(); ++at) {
        if (line[at] == '"') quoted = !quoted;
        if (line[at] != ',' || quoted) continue;
        row.set(++fields, fieldOf(line.substr(from, at - from)));
        from = at + 1;
    }
    row.set(++fields, line.substr(from));
    rows.set(x, row);
}

void handle_file(const std::string& name, std::int64_t start, std::int64_t step,
                 const std::function<void(const Value&)>& callback) {
    std::ifstream file(name);
    if (!file) return print("Failed to open file:", name);
    if (!callback) return print("Failed to handle file:", name, " invalid call back function");
    print("Handling file :", name, start, step);
    Value batch = Value::table();
    std::string line;
    for (std::int64_t number = 1; readLogicalLine(file, line); ++number) {
        if (number < start) continue;
        if (number >= start + step) {
            callback(std::exchange(batch, Value::table()));
            start += step;
        }
        handle_line(batch, line, number - start + 1);
    }
    // Passes on the remaining rows; the batch is empty if the file ends before the start line.
    callback(batch);
}

bool export_csv(const std::string& path, int sheets) {
    std::error_code error;
    const std::string here = std::filesystem::current_path(error).string() + "/";
    if (!error) std::filesystem::create_directory(exportFolder, error);
    // The script gets absolute paths, so path has to be relative to the current folder. It isn't
    // run if the folder couldn't be prepared.
    const std::string failure =
        error
            ? error.message()
            : run({"cscript", "export.vbs", here + path, here + exportFolder + "/", std::to_string(sheets)});
    if (!failure.empty()) print("Failed to export:", path, failure);
    return failure.empty();
}

void clear_csv() {
    std::error_code error;
    std::filesystem::remove_all(exportFolder, error);
    if (error) print("Failed to remove:", exportFolder, error.message());
}

// Maps each frame name to its place in the file, counted from 0. A repeated name keeps its last
// place, and an unreadable file gives nothing instead of an empty table.
Value getFrametable(const std::string& name) {
    const auto text = readFile(name);
    if (!text) {
        print("Failed to load frame table, invalid sprite file: ", name);
        return {};
    }
    const std::regex frame(R"re(FRAME\s+"([^"]*)")re");
    Value positions = Value::table();
    int position = 0;
    for (std::sregex_iterator found(text->begin(), text->end(), frame), end; found != end; ++found)
        positions.set(found->str(1), position++);
    return positions;
}
