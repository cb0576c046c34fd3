// The core's objects, played by the host.
#include "core/common_func.h"
#include "core/log.h"
#include "core/settings.h"

#include <filesystem>
#include <iconv.h>
#include <iostream>

void Log::info(std::string_view line) { std::cout << line << '\n'; }
void Log::error(std::string_view line) { std::cerr << line << '\n'; }

std::string CommonFunc::atou8(std::string_view gbk) {
    const iconv_t converter = iconv_open("UTF-8", "GB18030");
    // Leaves ample room, because the loop below takes each iconv error for a bad byte, a full
    // buffer too.
    std::string result(gbk.size() * 3 + 1, '\0');
    char* in = const_cast<char*>(gbk.data());
    char* out = result.data();
    std::size_t left = gbk.size(), room = result.size();
    // After an error iconv has moved in to the byte it stopped at, so the loop can replace that
    // byte and go on behind it.
    while (left && iconv(converter, &in, &left, &out, &room) == static_cast<std::size_t>(-1)) {
        *out++ = '?'; // a byte that is no text in that encoding
        --room, ++in, --left;
    }
    iconv_close(converter);
    // room is what stayed unused: 13 - 7 leaves 6 bytes of text.
    result.resize(result.size() - room);
    return result;
}

std::string Settings::writableFolder() { return std::filesystem::temp_directory_path().string() + "/"; }
