#include "value/table_text.h"

#include "value/global.h"
#include "value/table.h"
#include "value/text.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <span>
#include <unistd.h>
#include <unordered_map>

namespace {

constexpr int deepest = 100; // tables within tables; the writer keeps to it too

bool isDigit(char c) { return c >= '0' && c <= '9'; }
bool isNameStart(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_'; }
bool isNamePart(char c) { return isNameStart(c) || isDigit(c); }

// The hash of all keys of a table, in their order
struct KeysHash {
    void add(const Key& key) { value = (value ^ key.hashed()) * 0x9E3779B97F4A7C15; }
    std::uint64_t value = 0;
};

class Reader {
public:
    Reader(std::string_view text, const std::string& fileName, const Decode& decodeBytes)
        : begin(text.data()), at(begin), end(begin + text.size()), file(fileName), decode(decodeBytes) {
        if (text.starts_with("\xEF\xBB\xBF")) at += 3;
    }

    std::vector<NamedValue> readAll() {
        std::vector<NamedValue> named;
        for (skipSpace(); at < end; skipSpace()) {
            const std::string name(readName());
            expect('=');
            Value value = readValue();
            take(';');
            const auto earlier = std::find_if(named.begin(), named.end(),
                                              [&](const NamedValue& one) { return one.name == name; });
            if (earlier == named.end())
                named.push_back({name, std::move(value)});
            else
                earlier->value = std::move(value);
        }
        return named;
    }

private:
    [[noreturn]] void fail(const std::string& what) const {
        const auto line = 1 + std::count(begin, std::min(at, end), '\n');
        throw TableTextError(file + ":" + std::to_string(line) + ": " + what);
    }

    char peek(std::ptrdiff_t ahead = 0) const { return end - at > ahead ? at[ahead] : '\0'; }

    void skipSpace() {
        for (; at < end; ++at) {
            while (peek() == '-' && peek(1) == '-') skipComment();
            if (peek() != ' ' && peek() != '\t' && peek() != '\n' && peek() != '\r') return;
        }
    }

    void skipComment() {
        const std::string_view rest(at, static_cast<std::size_t>(end - at));
        const bool block = rest.starts_with("--[[");
        const std::size_t length = rest.find(block ? "]]" : "\n");
        if (block && length == rest.npos) fail("this comment has no end");
        at = length == rest.npos ? end : at + length + (block ? 2 : 0);
    }

    bool take(char wanted) {
        skipSpace();
        if (peek() != wanted) return false;
        ++at;
        return true;
    }

    void expect(char wanted) {
        if (!take(wanted)) fail(std::string("expected '") + wanted + "'");
    }

    std::string_view readName() {
        skipSpace();
        if (!isNameStart(peek())) fail("expected a name");
        const char* start = at;
        while (isNamePart(peek())) ++at;
        return {start, at};
    }

    Value readValue() {
        skipSpace();
        const char c = peek();
        if (c == '{') return readTable();
        if (c == '"' || c == '\'') return readText();
        if (isDigit(c) || c == '-' || c == '.') return readNumber();
        const char* start = at;
        const std::string_view word = isNameStart(c) ? readName() : "";
        if (word == "true") return true;
        if (word == "false") return false;
        if (word == "nil") return {};
        if (word == "init_table_safely") {
            expect('(');
            readName();
            expect(')');
            return Value::table();
        }
        at = start;
        fail("expected a value");
    }

    Value readTable() {
        if (++depth > deepest) fail("too many tables within tables");
        expect('{');
        const std::size_t first = keys.size();
        std::int64_t position = 0;
        while (!take('}')) {
            Key key = readKey(position);
            Value value = readValue();
            keys.push_back(std::move(key));
            values.push_back(std::move(value));
            if (take(',') || take(';')) continue;
            expect('}');
            break;
        }
        --depth;
        return finishTable(first);
    }

    // A value without a key stands at the next position.
    Key readKey(std::int64_t& position) {
        if (take('[')) {
            Value key = readValue();
            expect(']');
            expect('=');
            if (key.isText()) return key.text();
            if (key == Value(key.num())) return key.num();
            fail("a key is a whole number or a text");
        }
        if (isNameStart(peek())) {
            const char* start = at;
            const std::string_view name = readName();
            if (take('=')) return Key::lasting(name);
            at = start;
        }
        return ++position;
    }

    // Makes a table of the keys and values read since the first one.
    Value finishTable(std::size_t first) {
        const auto firstKey = keys.begin() + static_cast<std::ptrdiff_t>(first);
        const auto firstValue = values.begin() + static_cast<std::ptrdiff_t>(first);
        std::vector<Value> own(std::make_move_iterator(firstValue), std::make_move_iterator(values.end()));
        const std::span<const Key> names(firstKey, keys.end());
        Value table;
        if (isList(names)) {
            table = TableBody::make({}, std::move(own));
        } else if (auto shared = sharedKeys(names)) {
            table = TableBody::make(std::move(shared), std::move(own));
        } else {
            table = Value::table(); // a key stands there twice: the last one counts
            for (std::size_t i = 0; i < names.size(); ++i) table.set(names[i], own[i]);
        }
        keys.erase(firstKey, keys.end());
        values.erase(firstValue, values.end());
        return table;
    }

    static bool isList(std::span<const Key> names) {
        for (std::size_t i = 0; i < names.size(); ++i)
            if (names[i] != Key(i + 1)) return false;
        return true;
    }

    // Rows of a static table mostly have the same keys in the same order.
    std::shared_ptr<Keys> sharedKeys(std::span<const Key> names) {
        KeysHash hash;
        for (const Key& name : names) hash.add(name);
        std::shared_ptr<Keys>& known = knownKeys[hash.value];
        if (known && std::equal(names.begin(), names.end(), known->begin(), known->end())) return known;
        auto fresh = std::make_shared<Keys>(names.size());
        for (const Key& name : names) {
            if (fresh->find(name) != Keys::none) return {};
            fresh->add(name);
        }
        return known = fresh;
    }

    Value readNumber() {
        const bool negative = take('-');
        const bool hex = peek() == '0' && (peek(1) == 'x' || peek(1) == 'X');
        if (hex) at += 2;

        std::uint64_t whole = 0;
        const auto [wholeEnd, tooLarge] = std::from_chars(at, end, whole, hex ? 16 : 10);
        const bool isWhole =
            tooLarge == std::errc() && (wholeEnd == end || (*wholeEnd != '.' && !isNamePart(*wholeEnd)));
        const std::uint64_t largest = static_cast<std::uint64_t>(INT64_MAX) + (negative ? 1 : 0);
        if (isWhole && (whole <= largest || hex)) {
            at = wholeEnd;
            return static_cast<std::int64_t>(negative ? 0 - whole : whole);
        }
        double real = 0;
        const auto [realEnd, wrong] =
            std::from_chars(at, end, real, hex ? std::chars_format::hex : std::chars_format::general);
        if (wrong != std::errc() || (realEnd < end && isNamePart(*realEnd))) fail("not a number");
        at = realEnd;
        return negative ? -real : real;
    }

    Value readText() {
        const char quote = *at++;
        const char* start = at;
        while (at < end && *at != quote && *at != '\\' && *at != '\n') ++at;
        if (peek() == quote) return makeText({start, at++});

        std::string bytes(start, at);
        while (at == end || *at != quote) {
            if (at == end || *at == '\n') fail("this text has no closing quote");
            const char c = *at++;
            bytes += c == '\\' ? readEscape() : c;
        }
        ++at;
        return makeText(bytes);
    }

    Value makeText(std::string_view bytes) {
        if (decode && !isUtf8(bytes)) return decode(bytes);
        if (bytes.size() > 32) return bytes;
        // Short texts come again and again.
        Value& recent = recentTexts[std::hash<std::string_view>()(bytes) % recentTexts.size()];
        if (!recent.isText(bytes)) recent = bytes;
        return recent;
    }

    char readEscape() {
        const char c = peek();
        if (isDigit(c)) {
            int code = 0;
            for (int digits = 0; digits < 3 && isDigit(peek()); ++digits) code = code * 10 + (*at++ - '0');
            if (code > 255) fail("no byte has this number");
            return static_cast<char>(code);
        }
        ++at;
        switch (c) {
        case 'n':
            return '\n';
        case 'r':
            return '\r';
        case 't':
            return '\t';
        case '\\':
        case '"':
        case '\'':
            return c;
        default:
            --at;
            fail("unknown escape");
        }
    }

    const char* const begin;
    const char* at;
    const char* const end;
    const std::string& file;
    const Decode& decode;
    int depth = 0;

    // What was read of the tables that are still open, the inner ones last
    std::vector<Key> keys;
    std::vector<Value> values;

    std::unordered_map<std::uint64_t, std::shared_ptr<Keys>> knownKeys;
    std::vector<Value> recentTexts = std::vector<Value>(4096);
};

std::string quoted(std::string_view text) {
    std::string result = "\"";
    for (const char c : text) {
        if (c == '\\' || c == '"') result += '\\';
        if (c == '\n')
            result += "\\n";
        else if (c == '\r')
            result += "\\r";
        else
            result += c;
    }
    return result + '"';
}

std::string numberText(double number) {
    if (!std::isfinite(number))
        return "0"; // nothing reads anything else back, and it would spoil the whole file
    char buffer[32];
    const auto write = [&](int digits) {
        return std::string(
            buffer,
            std::to_chars(buffer, buffer + sizeof buffer, number, std::chars_format::general, digits).ptr);
    };
    const std::string text = write(14);
    return Value(text).real() == number ? text : write(17);
}

std::string keyText(const Key& key) {
    if (!key.isText()) return "[" + key.text() + "]";
    std::string name = key.text();
    std::replace(name.begin(), name.end(), '.', '_');
    const bool plain =
        !name.empty() && isNameStart(name[0]) && std::all_of(name.begin(), name.end(), isNamePart);
    return plain ? name : "[" + quoted(name) + "]";
}

void writeEntries(std::string& out, const Value& table, std::size_t depth) {
    if (depth > deepest) throw TableTextError("a table holds too many tables within tables, or itself");
    for (const Key& key : table.keys()) {
        const Value value = table[key];
        out.append(depth, '\t').append(keyText(key)).append(" = ");
        if (value.isTable()) {
            out += "{\n";
            writeEntries(out, value, depth + 1);
            out.append(depth, '\t').append("}");
        } else if (value.isText()) {
            out += quoted(value.text());
        } else if (value.isBool()) {
            out += value ? "true" : "false";
        } else {
            out += value.isReal() ? numberText(value.real()) : value.text();
        }
        out += ",\n";
    }
}

} // namespace

std::vector<NamedValue> readTableText(std::string_view text, const std::string& file, const Decode& decode) {
    return Reader(text, file, decode).readAll();
}

void loadGlobals(const std::string& file, const Decode& decode) {
    std::ifstream stream(file, std::ios::binary | std::ios::ate);
    std::string text(stream ? static_cast<std::size_t>(stream.tellg()) : 0, '\0');
    if (!stream.seekg(0).read(text.data(), static_cast<std::streamsize>(text.size())))
        throw TableTextError(file + ":0: cannot be read");
    for (NamedValue& loaded : readTableText(text, file, decode))
        globalValue(loaded.name) = std::move(loaded.value);
}

std::string writeTableText(std::string_view name, const Value& table) {
    const std::string start(name);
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
    written = std::fflush(file) == 0 && written;
    written = fsync(fileno(file)) == 0 && written;
    written = std::fclose(file) == 0 && written;
    if (written && std::rename(fresh.c_str(), path.c_str()) == 0) return true;
    std::remove(fresh.c_str());
    return false;
}
