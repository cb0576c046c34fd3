#include "value/text.h"

#include "value/real_number.h"

#include <algorithm>
#include <bit>
#include <cctype>
#include <cstring>

namespace {

// A parsed placeholder, such as %05d, %-8s or %.2f.
struct Placeholder {
    bool left = false;
    bool zeros = false;
    std::size_t width = 0;
    int precision = -1;
    char kind = 0;
    std::size_t length = 0; // in the pattern, including the %
};

bool isDigit(char c) { return c >= '0' && c <= '9'; }

Placeholder readPlaceholder(std::string_view pattern) {
    Placeholder found;
    std::size_t at = 1;
    const auto next = [&] { return at < pattern.size() ? pattern[at] : '\0'; };
    // Reads two digits at most, so that a huge width in a data table can't exhaust the memory.
    const auto number = [&] {
        int value = 0;
        for (int digits = 0; digits < 2 && isDigit(next()); ++digits)
            value = value * 10 + (pattern[at++] - '0');
        return value;
    };
    for (; next() == '-' || next() == '0'; ++at) (next() == '-' ? found.left : found.zeros) = true;
    found.width = static_cast<std::size_t>(number());
    if (next() == '.') {
        ++at;
        found.precision = number();
    }
    found.kind = next();
    found.length = at + 1;
    return found;
}

std::string fill(const Placeholder& place, const Value& value) {
    std::string text = place.kind == 'd' ? std::to_string(value.num())
                       : place.kind == 'f'
                           ? fixedNumber(value.real(), place.precision < 0 ? 6 : place.precision)
                           : value.text();
    if (text.size() >= place.width) return text;
    const std::size_t missing = place.width - text.size();
    if (place.left) return text.append(missing, ' ');
    if (!place.zeros || place.kind == 's') return text.insert(0, missing, ' ');
    return text.insert(text[0] == '-' ? 1 : 0, missing, '0');
}

// The length in bytes of the first character; 0 when it isn't valid UTF-8.
std::size_t characterLength(std::string_view text) {
    const auto byte = [&](std::size_t i) {
        return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u;
    };
    const unsigned first = byte(0);
    if (first < 0x80) return 1;
    const std::size_t length = first >= 0xF0 ? 4 : first >= 0xE0 ? 3 : 2;
    if (first < 0xC2 || first > 0xF4) return 0;
    for (std::size_t i = 1; i < length; ++i)
        if ((byte(i) & 0xC0) != 0x80) return 0;
    // Rejects overlong encodings, surrogates, and anything above the last valid character.
    const unsigned start = first << 8 | byte(1);
    if (start < 0xE0A0 && first == 0xE0) return 0;
    if (start >= 0xEDA0 && first == 0xED) return 0;
    if (start < 0xF090 && first == 0xF0) return 0;
    if (start >= 0xF490) return 0;
    return length;
}

} // namespace

std::string formatValues(std::string_view pattern, std::span<const Value>& values) {
    std::string text;
    while (!pattern.empty()) {
        const std::size_t plain = std::min(pattern.find('%'), pattern.size());
        text += pattern.substr(0, plain);
        pattern.remove_prefix(plain);
        if (pattern.empty()) break;
        const Placeholder place = readPlaceholder(pattern);
        if (place.kind == '%') {
            text += '%';
        } else if (place.kind == 'd' || place.kind == 's' || place.kind == 'f') {
            text += fill(place, values.empty() ? Value() : values.front());
            if (!values.empty()) values = values.subspan(1);
        } else {
            text += pattern.substr(0, 1);
            pattern.remove_prefix(1);
            continue;
        }
        pattern.remove_prefix(place.length);
    }
    return text;
}

std::vector<std::string> split(std::string_view text, char separator) {
    std::vector<std::string> parts;
    if (text.empty()) return parts;
    for (std::size_t end; (end = text.find(separator)) != text.npos; text.remove_prefix(end + 1))
        parts.emplace_back(text.substr(0, end));
    parts.emplace_back(text);
    return parts;
}

std::string replaceAll(std::string_view text, std::string_view from, std::string_view to) {
    std::string result(text);
    if (from.empty()) return result;
    for (std::size_t at = 0; (at = result.find(from, at)) != result.npos; at += to.size())
        result.replace(at, from.size(), to);
    return result;
}

std::vector<std::string> characters(std::string_view utf8) {
    std::vector<std::string> all;
    while (!utf8.empty()) {
        const std::size_t length = std::max<std::size_t>(characterLength(utf8), 1);
        all.emplace_back(utf8.substr(0, length));
        utf8.remove_prefix(length);
    }
    return all;
}

std::size_t byteWidth(std::string_view utf8) {
    std::size_t width = 0;
    for (const char c : utf8) {
        const auto byte = static_cast<unsigned char>(c);
        width += byte < 0x80 ? 1 : byte >= 0xC0 ? 2 : 0;
    }
    return width;
}

// This checks whole table files, which are mostly ASCII with some Chinese, so both have a fast path.
bool isUtf8(std::string_view text) {
    static_assert(std::endian::native == std::endian::little);
    while (!text.empty()) {
        if (std::uint64_t eight; text.size() >= sizeof eight) {
            std::memcpy(&eight, text.data(), sizeof eight);
            if ((eight & 0xC0C0FC) == 0x8080E4 || (eight & 0xC0C0FC) == 0x8080E8) { // U+4000 to U+BFFF
                text.remove_prefix(3);
                continue;
            }
            const std::uint64_t high = eight & 0x8080808080808080;
            if (high == 0) {
                text.remove_prefix(sizeof eight);
                continue;
            }
            text.remove_prefix(static_cast<std::size_t>(std::countr_zero(high) / 8));
        }
        const std::size_t length = characterLength(text);
        if (length == 0) return false;
        text.remove_prefix(length);
    }
    return true;
}

std::string urlText(std::string_view text) {
    constexpr std::string_view digits = "0123456789ABCDEF";
    std::string result;
    for (const char c : text) {
        const auto byte = static_cast<unsigned char>(c);
        if ((byte < 0x80 && std::isalnum(byte)) || std::string_view("-._~").find(c) != std::string_view::npos)
            result += c;
        else
            result += {'%', digits[byte >> 4], digits[byte & 15]};
    }
    return result;
}

std::string jsonText(std::string_view utf8) {
    std::string result = "\"";
    for (const char c : utf8) {
        if (static_cast<unsigned char>(c) < 0x20) {
            result += c < 0x10 ? "\\u000" : "\\u001";
            result += "0123456789abcdef"[c & 15];
        } else {
            if (c == '"' || c == '\\') result += '\\';
            result += c;
        }
    }
    return result + '"';
}
