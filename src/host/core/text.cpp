/*
 * Converts texts between UTF-8 and the Chinese encoding of the core, and checks names for reserved
 * characters. Both directions share convert(), which replaces what it cannot read and carries on.
 */
#include "host/core/text.h"

#include "core/common_func.h"

#include <iconv.h>

namespace {

std::string convert(std::string_view text, const char* from, const char* to) {
    const iconv_t converter = iconv_open(to, from);
    // Three times the input is enough: two GBK bytes become at most three in UTF-8, and two UTF-8
    // bytes at most four in GB18030.
    std::string result(text.size() * 3 + 1, '\0');
    char* in = const_cast<char*>(text.data());
    char* out = result.data();
    std::size_t left = text.size(), room = result.size();
    // On an error iconv has already moved the pointers past everything converted, so the loop
    // replaces one byte and resumes behind it.
    while (left && iconv(converter, &in, &left, &out, &room) == static_cast<std::size_t>(-1)) {
        *out++ = '?'; // this byte is invalid in the source encoding
        --room, ++in, --left;
    }
    iconv_close(converter);
    // What is left of the room was not written and is cut off.
    result.resize(result.size() - room);
    return result;
}

} // namespace

std::string CommonFunc::atou8(std::string_view gbk) { return convert(gbk, "GB18030", "UTF-8"); }
std::string CommonFunc::u8toa(std::string_view utf8) { return convert(utf8, "UTF-8", "GB18030"); }

// Returns true if none of these characters occurs, which includes an empty name.
bool CommonFunc::testspecialword(std::string_view name) {
    return name.find_first_of("<>[]{}|'\"") == name.npos;
}
