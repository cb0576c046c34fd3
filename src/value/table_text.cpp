/*
 * Reads tables from text and writes them back. Reader goes through the text once, calling itself
 * for nested tables, and collects the entries of all open tables on one stack until makeTable
 * turns the innermost ones into a row with shared keys, a list or a general table. Errors travel
 * as TableTextError, which only readRecord turns into nothing. The writer produces assignments
 * that the reader accepts, and writeFileSafely replaces a file only once its new content is
 * complete.
 */
#include "value/table_text.h"

#include "value/global.h"
#include "value/real_number.h"
#include "value/table.h"
#include "value/text.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <deque>
#include <fcntl.h>
#include <span>
#include <sys/mman.h>
#include <unistd.h>

namespace {

constexpr int deepest = 100; // levels of nested tables; the writer has the same limit

bool isDigit(char c) { return c >= '0' && c <= '9'; }

bool isAscii(std::string_view text) {
    return std::ranges::none_of(text, [](char c) { return c & 0x80; });
}

// The loop also visits the zero that ends the literal and stores false for it. So '\0', which
// peek() gives at the end of the text, is no part of a name.
constexpr auto nameParts = [] {
    std::array<bool, 256> parts{};
    for (const char c : "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_")
        parts[static_cast<unsigned char>(c)] = c;
    return parts;
}();
bool isNamePart(char c) { return nameParts[static_cast<unsigned char>(c)]; }
bool isNameStart(char c) { return isNamePart(c) && !isDigit(c); }

// A text key, and the steps to the keys that have followed it so far. Most rows of a static table take the
// same steps, so their keys are found quickly and are shared.
struct Step {
    // Steps form a tree: newest leads to the last child, older to the sibling before it. After the
    // rows {id, name} and {id, icon}, the step id has icon as its newest, and the older of icon is
    // name. The root keeps the number 0 as its key, so it is never plain.
    const Key key = 0;
    Step* const older = nullptr; // the step that was found before this one
    const bool isPlain = key.isText() && isPlainName(key.view());
    Step* newest = nullptr;     // the latest step from here
    // A step is reached by a single path from the root, so the last step alone determines all keys
    // of a row and their order.
    std::shared_ptr<Keys> keys; // keys of the tables that end with this step
};

// An entry of a table that is being read. Its key is either a step or a number.
struct Entry {
    explicit Entry(Step* last) : step(last) {}
    explicit Entry(std::int64_t key) : number(key) {}

    Step* step = nullptr;
    std::int64_t number = 0;
    Value value;

    Key key() const { return step ? step->key : Key(number); }
};

// Full allows comments, nil, hexadecimal numbers and references to other tables. Saved restricts a
// reference to the name being assigned. Record allows none of these, and neither a byte order mark
// nor the escape \r.
enum class Syntax { Full, Saved, Record };

class Reader {
public:
    // The file name and the decoder are kept as references, so both must outlive the Reader.
    Reader(std::string_view text, const std::string& fileName, const Decode& decodeBytes,
           Syntax syntax = Syntax::Full)
        : begin(text.data()), at(begin), end(begin + text.size()), file(fileName), decode(decodeBytes),
          isEncoded(decode && !isUtf8(text)), isStrict(syntax == Syntax::Record),
          isSaved(syntax == Syntax::Saved) {
        if (!isStrict && text.starts_with("\xEF\xBB\xBF")) at += 3;
        // Reserved memory that stays unused costs nothing, but growing does.
        entries.reserve(text.size() / 128);
        skipSpace();
    }

    std::vector<NamedValue> readAll() {
        while (at < end) {
            // Remembered before the value is read, because readValue compares it with the name in
            // a reference of a saved table.
            assigned = readName();
            const std::string name(assigned);
            expect('=');
            Value value = readValue();
            take(';');
            // A name that is assigned again keeps its place and gets the new value. Written files
            // rely on this: their first line fetches the present table, and the second assignment
            // replaces it.
            const auto earlier = std::ranges::find(named, name, &NamedValue::name);
            if (earlier == named.end())
                named.push_back({name, std::move(value)});
            else
                earlier->value = std::move(value);
        }
        return std::move(named);
    }

    Value readRecord(std::string_view name) {
        // With an empty name the text has to start with the table itself.
        if (!name.empty() && (readName() != name || !take('='))) fail("expected another name");
        Value record = readTable();
        if (at < end) fail("expected the end");
        return record;
    }

private:
    [[noreturn]] void fail(const std::string& what) const {
        const auto line = 1 + std::count(begin, std::min(at, end), '\n');
        throw TableTextError(file + ":" + std::to_string(line) + ": " + what);
    }

    // Gives '\0' behind the end, so that callers can look ahead without checking bounds.
    char peek(std::ptrdiff_t ahead = 0) const { return end - at > ahead ? at[ahead] : '\0'; }

    // Every function that reads a token also skips the space after it.
    void skipSpace() {
        skipBlanks();
        while (peek() == '-' && peek(1) == '-' && !isStrict) skipComment();
    }

    void skipBlanks() {
        const char* next = at;
        while (next < end && (*next == ' ' || *next == '\n' || *next == '\t' || *next == '\r')) ++next;
        at = next;
    }

    [[gnu::noinline]] void skipComment() {
        const std::string_view rest(at, static_cast<std::size_t>(end - at));
        const bool block = rest.starts_with("--[[");
        // A line comment ends before its line break, which skipBlanks then takes, or at the end of
        // the text. A block comment has to be closed.
        const std::size_t length = rest.find(block ? "]]" : "\n");
        if (block && length == rest.npos) fail("this comment has no end");
        at = length == rest.npos ? end : at + length + (block ? 2 : 0);
        skipBlanks();
    }

    // Moves only on success, so callers can use it to test for optional characters.
    bool take(char wanted) {
        if (peek() != wanted) return false;
        ++at;
        skipSpace();
        return true;
    }

    void expect(char wanted) {
        if (!take(wanted)) fail(std::string("expected '") + wanted + "'");
    }

    std::string_view readName() {
        if (!isNameStart(peek())) fail("expected a name");
        const char* past = at;
        while (past < end && isNamePart(*past)) ++past;
        const std::string_view name(at, past);
        at = past;
        skipSpace();
        return name;
    }

    Value readValue() {
        const char c = peek();
        if (c == '{') return readTable();
        if (c == '"' || c == '\'') return readText();
        if (isDigit(c) || c == '-' || c == '.') return readNumber();
        const char* start = at;
        const std::string_view word = isNameStart(c) ? readName() : "";
        if (word == "true") return true;
        if (word == "false") return false;
        if (word == "nil" && !isStrict) return {};
        if (word == "init_table_safely" && !isStrict) {
            expect('(');
            const std::string_view name = readName();
            // Only "name = init_table_safely(name)" at the top level passes in a saved text.
            if (isSaved && (depth > 0 || name != assigned)) fail("a saved table refers to another");
            const Value kept = valueOf(name);
            expect(')');
            // A table that exists is passed on as the same table, not as a copy. For anything else
            // the name starts with an empty table.
            return kept.isTable() ? kept : Value::table();
        }
        // readName may have skipped line breaks behind the word. Going back makes the error report
        // the line of the word.
        at = start;
        fail("expected a value");
    }

    // A name assigned earlier in this text hides the global one. Saved texts never see globals.
    Value valueOf(std::string_view name) const {
        const auto earlier = std::ranges::find(named, name, &NamedValue::name);
        if (earlier != named.end()) return earlier->value;
        const Value* global = isSaved ? nullptr : findGlobal(name);
        return global ? *global : Value();
    }

    Value readTable() {
        if (++depth > deepest) fail("too many tables within tables");
        expect('{');
        // Entries of this table start here. Nested tables put theirs behind them and remove them
        // again, so back() is this table's entry once its value has been read.
        const std::size_t first = entries.size();
        std::int64_t position = 0;
        Step* step = &steps.front();
        while (!take('}')) {
            entries.push_back(readKey(step, position));
            // Numbered entries don't move the step. A table that has them won't use the shared
            // keys anyway.
            if (entries.back().step) step = entries.back().step;
            // The value must be complete before back() is called, because reading a nested table
            // can make the vector grow and move its entries.
            Value value = readValue();
            entries.back().value = std::move(value);
            // After a separator the loop looks for the closing brace again, which permits a comma
            // behind the last value.
            if (take(',') || take(';')) continue;
            expect('}');
            break;
        }
        --depth;
        Value table = makeTable(std::span(entries).subspan(first));
        entries.erase(entries.begin() + static_cast<std::ptrdiff_t>(first), entries.end());
        return table;
    }

    // A value without a key gets the next position.
    Entry readKey(Step* step, std::int64_t& position) {
        if (take('[')) {
            const Value key = readValue();
            expect(']');
            expect('=');
            if (key.isText()) return Entry(follow(step, key.text()));
            // A real key passes only if it equals its whole number, and never in a Record.
            if (key == Value(key.num()) && !(isStrict && key.isReal())) return Entry(key.num());
            fail("a key is a whole number or a text");
        }
        if (isNameStart(peek())) {
            // First tries the key that followed here last time, which saves reading the name and
            // searching for it.
            if (step->newest && takeKey(*step->newest)) return Entry(step->newest);
            const char* start = at;
            const std::string_view name = readName();
            if (take('=')) return Entry(follow(step, name));
            // The word was a value such as true, not a key, so readValue has to see it again.
            at = start;
        }
        // Only values without a key advance the position: in {5, [7] = 1, 6} the 6 gets key 2.
        return Entry(++position);
    }

    // Most rows continue with the same key as the last row, written as "name = ".
    bool takeKey(const Step& expected) {
        // Comparing the " =" as well keeps the key "id" from matching the start of "id2 = ". Text
        // with other spacing fails here and takes the slower way through readName, with the same
        // result.
        const std::string_view rest(at, end), name = expected.key.view();
        if (!expected.isPlain || !rest.starts_with(name) || !rest.substr(name.size()).starts_with(" ="))
            return false;
        at += name.size() + 2;
        skipSpace();
        return true;
    }

    Step* follow(Step* step, std::string_view name) {
        // Giving up early can create a second step for the same name. That costs some sharing of
        // keys but doesn't change the table that is read.
        int tries = 8; // if the rows differ this much, searching on gains nothing
        for (Step* next = step->newest; next && tries-- > 0; next = next->older)
            if (next->key.view() == name) return next;
        return step->newest = &steps.emplace_back(name, step->newest);
    }

    static Value makeTable(std::span<Entry> own) {
        if (own.empty()) return Value::table();
        const auto hasName = [](const Entry& entry) { return entry.step; };
        if (const auto keys = std::all_of(own.begin(), own.end(), hasName) ? keysOf(own) : nullptr) {
            // The values can be pushed without any lookup, since the shared keys have the order of
            // the entries.
            Value row = TableBody::make(own.size(), keys);
            for (Entry& entry : own) row.body().push(std::move(entry.value));
            return row;
        }
        // Numbers that are close together become a list. Mixed, widely scattered or repeated keys
        // go through set(), where the last value of a key wins.
        Value table = std::none_of(own.begin(), own.end(), hasName) ? emptyList(own) : Value();
        if (table.isNothing()) table = TableBody::make(own.size(), std::make_shared<Keys>(own.size()));
        for (Entry& entry : own) table.set(entry.key(), std::move(entry.value));
        return table;
    }

    // Returns null when a key appears twice.
    static std::shared_ptr<Keys> keysOf(std::span<const Entry> own) {
        // A reference into the step, so the assignment at the end stores the keys for the next
        // row. Repeated keys return before that and leave it empty.
        std::shared_ptr<Keys>& keys = own.back().step->keys;
        if (keys) return keys;
        auto fresh = std::make_shared<Keys>(own.size());
        for (const Entry& entry : own) {
            if (fresh->find(entry.step->key) != Keys::none) return {};
            fresh->add(entry.step->key);
        }
        return keys = std::move(fresh);
    }

    // Creates a list with a place for each number from the lowest to the highest. Returns nothing when too
    // many places would stay empty.
    static Value emptyList(std::span<const Entry> own) {
        const auto byNumber = [](const Entry& a, const Entry& b) { return a.number < b.number; };
        const auto [least, largest] = std::minmax_element(own.begin(), own.end(), byNumber);
        // Unsigned arithmetic lets the distance between any two keys be computed without overflow.
        const auto first = static_cast<std::uint64_t>(least->number);
        const std::uint64_t places = static_cast<std::uint64_t>(largest->number) - first + 1;
        // Keys 1, 2 and 9 need 9 places, and 8 is below 3 * 4, so they become a list. With 13 in
        // place of 9 the test is 12 >= 12, which refuses it. If the keys span all 64 bits, places
        // wraps to 0, and subtracting 1 gives the highest number, which is refused too.
        if (places - 1 >= own.size() * 4) return {};
        Value list = TableBody::make(places, {}, first);
        // Each place has to exist before makeTable sets the values, which may come in any order.
        for (std::uint64_t i = 0; i < places; ++i) list.body().push({});
        return list;
    }

    Value readNumber() {
        const bool negative = take('-');
        if (!isDigit(peek()) && peek() != '.') fail("not a number");
        const bool hex = peek() == '0' && (peek(1) == 'x' || peek(1) == 'X');
        if (hex && isStrict) fail("not a decimal number");
        if (hex) at += 2;

        std::uint64_t whole = 0;
        const auto [wholeEnd, tooLarge] =
            hex ? std::from_chars(at, end, whole, 16) : std::from_chars(at, end, whole);
        // A dot or a letter behind the digits, as in 12.5 or 1e3, means that only the start of a
        // real number was read. The position hasn't moved yet, so takeReal can begin again at the
        // first digit.
        const bool isWhole =
            tooLarge == std::errc() && (wholeEnd == end || (*wholeEnd != '.' && !isNamePart(*wholeEnd)));
        // The negative range reaches one further: -9223372036854775808 stays whole, while the same
        // digits without the sign become a real number. Hexadecimal numbers may use all 64 bits,
        // so 0xFFFFFFFFFFFFFFFF reads as -1.
        const std::uint64_t largest = static_cast<std::uint64_t>(INT64_MAX) + (negative ? 1 : 0);
        if (isWhole && (whole <= largest || hex)) {
            at = wholeEnd;
            skipSpace();
            return static_cast<std::int64_t>(negative ? 0 - whole : whole);
        }
        if (hex) fail("a hexadecimal number is a whole one of 64 bits");
        const std::optional<double> real = takeReal(at, end);
        if (!real || isNamePart(peek())) fail("not a number");
        skipSpace();
        return negative ? -*real : *real;
    }

    Value readText() {
        const char quote = *at++;
        const std::string_view rest(at, static_cast<std::size_t>(end - at));
        // Texts without escapes are taken straight from the input. If the first matching quote is
        // an escaped one, the backslash before it is in this part and leads to the slow way below.
        const std::string_view plain = rest.substr(0, rest.find(quote));
        if (plain.size() < rest.size() && plain.find('\\') == plain.npos && plain.find('\n') == plain.npos) {
            at += plain.size() + 1;
            skipSpace();
            return makeText(plain, isEncoded);
        }
        std::string bytes;
        // Enters the loop at the end of the text as well, so that a missing quote is reported
        // instead of read past.
        while (at == end || *at != quote) {
            if (at == end || *at == '\n') fail("this text has no closing quote");
            const char c = *at++;
            bytes += c == '\\' ? readEscape() : c;
        }
        ++at;
        skipSpace();
        return makeText(bytes, isEncoded || (decode && !isUtf8(bytes))); // escapes can produce any byte
    }

    // Shares equal texts that were read recently.
    Value makeText(std::string_view bytes, bool encoded) {
        // Each slot remembers one text, and a newer one replaces it. The content is compared after
        // the hash, so different texts with equal hashes can't be mixed up.
        const std::size_t hash = std::hash<std::string_view>()(bytes);
        RecentText& recent = recentTexts[hash % recentCount];
        if (recent.hash != hash || !recent.text.isText(bytes))
            recent = {hash, encoded && !isAscii(bytes) ? decode(bytes) : bytes};
        return recent.text;
    }

    char readEscape() {
        const char c = peek();
        if (isDigit(c)) {
            int code = 0;
            // Takes at most three digits: in "\0651" the code is 65, and the 1 stays an ordinary
            // character.
            for (int digits = 0; digits < 3 && isDigit(peek()); ++digits) code = code * 10 + (*at++ - '0');
            if (code > 255) fail("no byte has this number");
            return static_cast<char>(code);
        }
        ++at;
        switch (c) {
        case 'n':
            return '\n';
        case 'r':
            if (isStrict) fail("unknown escape");
            return '\r';
        case 't':
            return '\t';
        case '\\':
        case '"':
        case '\'':
            return c;
        default:
            // Steps back so that an escaped line break isn't counted into the line number of the
            // error.
            --at;
            fail("unknown escape");
        }
    }

    // Members are initialized in the order of their declaration: begin has to precede at and end,
    // and decode has to precede isEncoded.
    const char* const begin;
    const char* at;
    const char* const end;
    const std::string& file;
    const Decode& decode;
    const bool isEncoded; // decided for the whole file, because many short GBK texts are also valid UTF-8
    const bool isStrict, isSaved;
    int depth = 0;
    std::string_view assigned; // the name whose value is being read
    std::vector<NamedValue> named;

    std::vector<Entry> entries; // entries of all tables that are still open, the innermost last
    // Starts with one root step. A deque doesn't move its elements when it grows at the end, so
    // the pointers between steps and from entries stay valid.
    std::deque<Step> steps{1};
    struct RecentText {
        std::size_t hash = 0;
        Value text;
    };
    static constexpr std::size_t recentCount = 1024;
    std::vector<RecentText> recentTexts = std::vector<RecentText>(recentCount);
};

std::string numberText(double number) {
    if (!std::isfinite(number))
        return "0"; // infinity and nan can't be read back and would make the whole file unreadable
    const std::string text = shortNumber(number);
    // 0.1 survives with 14 digits. A third doesn't, so it is written with 17, which are enough to
    // restore any double.
    return Value(text).real() == number ? text : shortNumber(number, 17);
}

std::string keyText(const Key& key) {
    // A number needs the brackets, because a bare one would be read as a value. A text key with
    // dots is written, and so read back, with underscores: a.b becomes a_b.
    if (!key.isText()) return "[" + key.text() + "]";
    std::string name = key.text();
    std::replace(name.begin(), name.end(), '.', '_');
    return isPlainName(name) ? name : "[" + quotedText(name) + "]";
}

void writeEntries(std::string& out, const Value& table, std::size_t depth) {
    // The depth is also the number of tabs. A table that contains itself ends here with an
    // exception instead of endless recursion.
    if (depth > deepest) throw TableTextError("a table holds too many tables within tables, or itself");
    for (const Key& key : table.keys()) {
        const Value value = table[key];
        out.append(depth, '\t').append(keyText(key)).append(" = ");
        if (value.isTable()) {
            out += "{\n";
            writeEntries(out, value, depth + 1);
            out.append(depth, '\t').append("}");
        } else if (value.isText()) {
            out += quotedText(value.text());
        } else if (value.isBool()) {
            out += value ? "true" : "false";
        } else {
            out += value.isReal() ? numberText(value.real()) : value.text();
        }
        out += ",\n";
    }
}

// Maps a file into memory. Copying it would make loading a large table a quarter slower.
class FileText {
public:
    explicit FileText(const std::string& path) {
        const int file = open(path.c_str(), O_RDONLY);
        const off_t length = file < 0 ? -1 : lseek(file, 0, SEEK_END);
        // An empty file can't be mapped. It keeps a null start and gives an empty view.
        if (length > 0) {
            size = static_cast<std::size_t>(length);
            start = mmap(nullptr, size, PROT_READ, MAP_PRIVATE, file, 0);
        }
        // A mapping stays valid after its file is closed.
        if (file >= 0) close(file);
        // The destructor doesn't run when the constructor throws, so MAP_FAILED never reaches
        // munmap.
        if (length < 0 || start == MAP_FAILED) throw TableTextError(path + ":0: cannot be read");
    }
    FileText(const FileText&) = delete;
    ~FileText() {
        if (start) munmap(start, size);
    }

    // Valid only while this object lives.
    std::string_view view() const { return {static_cast<const char*>(start), size}; }

private:
    void* start = nullptr;
    std::size_t size = 0;
};

} // namespace

std::vector<NamedValue> readTableText(std::string_view text, const std::string& file, const Decode& decode) {
    return Reader(text, file, decode).readAll();
}

std::vector<NamedValue> readSavedText(std::string_view text, const std::string& file, const Decode& decode) {
    return Reader(text, file, decode, Syntax::Saved).readAll();
}

Value readRecord(std::string_view text, std::string_view name) {
    try {
        return Reader(text, "record", {}, Syntax::Record).readRecord(name);
    } catch (const TableTextError&) {
        return {};
    }
}

void loadGlobals(const std::string& file, const Decode& decode) {
    const FileText text(file);
    // The whole file has been read before the first global changes, so a syntax error leaves all
    // of them as they were.
    for (NamedValue& loaded : readTableText(text.view(), file, decode))
        globalValue(loaded.name) = std::move(loaded.value);
}

std::string quotedText(std::string_view text) {
    std::string result = "\"";
    for (const char c : text) {
        if (c == '\\' || c == '"') result += '\\';
        // readText refuses a raw line break within quotes, so it has to be escaped.
        if (c == '\n')
            result += "\\n";
        else if (c == '\r')
            result += "\\r";
        else
            result += c;
    }
    return result + '"';
}

bool isPlainName(std::string_view name) {
    // Words such as true count as plain, too: readKey takes any name with a "=" behind it as a
    // key.
    return !name.empty() && isNameStart(name[0]) && std::ranges::all_of(name, isNamePart);
}

std::string writeTableText(std::string_view name, const Value& table) {
    const std::string start(name);
    // For the name bag this writes "bag = init_table_safely(bag)" and then "bag = {". Without a
    // table only the first line is written, which reads back as the existing table or an empty
    // one.
    std::string out = start + " = init_table_safely(" + start + ")\n";
    if (!table.isTable()) return out;
    out += start + " = {\n";
    writeEntries(out, table, 1);
    return out + "}\n";
}

bool writeFileSafely(const std::string& path, std::string_view text) {
    const std::string fresh = path + ".new";
    std::FILE* file = std::fopen(fresh.c_str(), "wb");
    if (!file) return false;
    bool written = std::fwrite(text.data(), 1, text.size(), file) == text.size();
    // Each call stands before "&& written", so that it also runs after an earlier failure.
    // Otherwise the file could stay open.
    written = std::fflush(file) == 0 && written;
    // The content has to reach the storage before the rename, or a power failure could leave the
    // final name with incomplete data.
    written = fsync(fileno(file)) == 0 && written;
    written = std::fclose(file) == 0 && written;
    // The rename replaces the old file in one step. Until then a failure costs only the ".new"
    // file, and the old content remains.
    if (written && std::rename(fresh.c_str(), path.c_str()) == 0) return true;
    std::remove(fresh.c_str());
    return false;
}
