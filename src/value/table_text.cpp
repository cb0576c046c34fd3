#include "value/table_text.h"

#include "value/global.h"
#include "value/text.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <unistd.h>

namespace {

constexpr int deepest = 100; // tables within tables; the writer keeps to it too

bool isDigit(char c) { return c >= '0' && c <= '9'; }
bool isNameStart(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_'; }
bool isNamePart(char c) { return isNameStart(c) || isDigit(c); }

class Reader {
public:
    Reader(std::string_view all, const std::string& fileName, const Decode& decodeBytes)
        : text(all), file(fileName), decode(decodeBytes) {
        if (text.starts_with("\xEF\xBB\xBF")) at = 3;
    }

    std::vector<NamedValue> readAll() {
        std::vector<NamedValue> values;
        for (skipSpace(); at < text.size(); skipSpace()) {
            std::string name(readName());
            expect('=');
            Value value = readValue();
            take(';');
            const auto earlier = std::find_if(values.begin(), values.end(),
                                              [&](const NamedValue& v) { return v.name == name; });
            if (earlier == values.end())
                values.push_back({std::move(name), std::move(value)});
            else
                earlier->value = std::move(value);
        }
        return values;
    }

private:
    [[noreturn]] void fail(const std::string& what) const {
        const auto line =
            1 + std::count(text.begin(),
                           text.begin() + static_cast<std::ptrdiff_t>(std::min(at, text.size())), '\n');
        throw TableTextError(file + ":" + std::to_string(line) + ": " + what);
    }

    char peek(std::size_t ahead = 0) const { return at + ahead < text.size() ? text[at + ahead] : '\0'; }

    void skipSpace() {
        for (;; ++at) {
            while (peek() == '-' && peek(1) == '-') skipComment();
            if (at >= text.size() || std::string_view(" \t\r\n").find(peek()) == std::string_view::npos)
                return;
        }
    }

    void skipComment() {
        const bool block = text.substr(at).starts_with("--[[");
        const std::size_t end = text.find(block ? "]]" : "\n", at);
        if (block && end == text.npos) fail("this comment has no end");
        at = end == text.npos ? text.size() : block ? end + 2 : end;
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
        const std::size_t start = at;
        while (isNamePart(peek())) ++at;
        return text.substr(start, at - start);
    }

    Value readValue() {
        skipSpace();
        const char c = peek();
        if (c == '{') return readTable();
        if (c == '"' || c == '\'') return readText();
        if (isDigit(c) || c == '-' || c == '.') return readNumber();
        const std::size_t start = at;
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
        Value table = Value::table();
        std::int64_t position = 0;
        while (!take('}')) {
            if (peek() == '[') {
                const Key key = readBracketKey();
                expect('=');
                table.set(key, readValue());
            } else if (const std::string_view name = takeNameKey(); !name.empty()) {
                table.set(name, readValue());
            } else {
                table.set(++position, readValue());
            }
            if (take(',') || take(';')) continue;
            expect('}');
            break;
        }
        --depth;
        return table;
    }

    Key readBracketKey() {
        expect('[');
        const Value key = readValue();
        expect(']');
        if (key.isText()) return key.text();
        if (key == Value(key.num())) return key.num();
        fail("a key is a whole number or a text");
    }

    // The name before a '='; nothing is taken when a value stands here.
    std::string_view takeNameKey() {
        if (!isNameStart(peek())) return {};
        const std::size_t start = at;
        const std::string_view name = readName();
        if (take('=')) return name;
        at = start;
        return {};
    }

    Value readNumber() {
        const bool negative = take('-');
        const bool hex = peek() == '0' && (peek(1) == 'x' || peek(1) == 'X');
        if (hex) at += 2;
        const char* first = text.data() + at;
        const char* last = text.data() + text.size();

        std::uint64_t whole = 0;
        const auto [wholeEnd, tooLarge] = std::from_chars(first, last, whole, hex ? 16 : 10);
        double real = 0;
        const auto [realEnd, wrong] =
            std::from_chars(first, last, real, hex ? std::chars_format::hex : std::chars_format::general);
        if (wrong != std::errc() || (realEnd < last && isNamePart(*realEnd))) fail("not a number");
        at += static_cast<std::size_t>(realEnd - first);

        const std::uint64_t largest = static_cast<std::uint64_t>(INT64_MAX) + (negative ? 1 : 0);
        if (wholeEnd != realEnd || tooLarge != std::errc() || (whole > largest && !hex))
            return negative ? -real : real;
        return static_cast<std::int64_t>(negative ? 0 - whole : whole);
    }

    Value readText() {
        const char quote = text[at++];
        std::string bytes;
        while (peek() != quote || at >= text.size()) {
            if (at >= text.size() || peek() == '\n') fail("this text has no closing quote");
            const char c = text[at++];
            bytes += c == '\\' ? readEscape() : c;
        }
        ++at;
        return decode && !isUtf8(bytes) ? decode(bytes) : bytes;
    }

    char readEscape() {
        const char c = peek();
        if (isDigit(c)) {
            int code = 0;
            for (int digits = 0; digits < 3 && isDigit(peek()); ++digits)
                code = code * 10 + (text[at++] - '0');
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

    const std::string_view text;
    const std::string& file;
    const Decode& decode;
    std::size_t at = 0;
    int depth = 0;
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
    std::ifstream stream(file, std::ios::binary);
    if (!stream) throw TableTextError(file + ":0: cannot be opened");
    const std::string text{std::istreambuf_iterator<char>(stream), {}};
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
