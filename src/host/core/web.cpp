// Plays the game's web services, which answer the client's forms. Nothing leaves the machine.
#include "host/core/web.h"

#include "core/common_func.h"
#include "core/http_post.h"
#include "core/settings.h"
#include "host/host.h"
#include "value/text.h"

#include <bit>
#include <cmath>

namespace {

using Digest = std::array<std::uint32_t, 4>;

// Adds one block of 64 bytes to an MD5 digest, as defined in RFC 1321.
void digestBlock(Digest& digest, std::string_view block) {
    // The rotations of the four rounds; each row repeats every four steps.
    constexpr int turns[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};
    std::uint32_t words[16] = {};
    // Words are little-endian, so the bytes are shifted in from the last to the first. The bytes
    // 61 62 63 80 give the word 0x80636261.
    for (int i = 63; i >= 0; --i) words[i / 4] = words[i / 4] << 8 | static_cast<unsigned char>(block[i]);
    auto [a, b, c, d] = digest;
    for (int i = 0; i < 64; ++i) {
        // The mixing functions of all four rounds are computed, and i / 16 picks the one in use.
        const std::uint32_t mixed[] = {(b & c) | (~b & d), (d & b) | (~d & c), b ^ c ^ d, c ^ (b | ~d)};
        // The order in which each round reads the words, taken modulo 16 below. Step 17 gives 5 *
        // 17 + 1 = 86 and so reads word 6.
        const int word[] = {i, 5 * i + 1, 3 * i + 5, 7 * i};
        const auto sine = static_cast<std::uint32_t>(std::ldexp(std::abs(std::sin(i + 1)), 32));
        const std::uint32_t sum = a + mixed[i / 16] + sine + words[word[i / 16] % 16];
        // Moves the registers on by one: a takes the old d, d the old c and c the old b. The sum
        // has to be computed before this, as it needs the old values.
        a = std::exchange(d, std::exchange(c, b));
        b += std::rotl(sum, turns[i / 16][i % 4]);
    }
    digest = {digest[0] + a, digest[1] + b, digest[2] + c, digest[3] + d};
}

// Created on first use, so that FormService objects in other files can register during static
// initialisation, whatever order the files are initialised in.
std::map<int, FormService::Answer>& services() {
    static std::map<int, FormService::Answer> all;
    return all;
}

// Returns the form if its signature is right. The last field is the signature of the others, sorted by name.
std::optional<FormService::Form> signedForm(std::string_view names, std::string_view values) {
    const std::vector<std::string> keys = split(names, '|'), texts = split(values, '|');
    // Each name needs its value, and an empty form has no signature to check.
    if (keys.empty() || keys.size() != texts.size()) return {};
    FormService::Form form;
    // Leaves out the last field, the signature. The map puts the names in order, whatever order
    // they were sent in.
    for (std::size_t i = 0; i + 1 < keys.size(); ++i) form[keys[i]] = Value(texts[i]).num();
    std::string text;
    // Fields b = 2 and a = 1 give the text "a=1&b=2". The key follows directly, without a
    // separator, before the digest is taken.
    for (const auto& [name, value] : form) text += format("%s%s=%d", text.empty() ? "" : "&", name, value);
    if (texts.back() != HttpPostFunc::getMD5Encryption(text + Settings::value("VORLEN_FORM_KEY"))) return {};
    return form;
}

} // namespace

// A second service with the same request code replaces the first.
FormService::FormService(int request, Answer answer) { services()[request] = std::move(answer); }

std::string HttpPostFunc::getMD5Encryption(std::string_view text) {
    // Pads to 56 bytes beyond a multiple of 64, so that the 8 bytes of the length complete the
    // last block. A text of 3 bytes fills one block; one of 56 bytes has no room left for the
    // length and needs two.
    std::string padded = std::string(text) + '\x80';
    while (padded.size() % 64 != 56) padded += '\0';
    // The length counts bits and is written with the lowest byte first.
    for (int bit = 0; bit < 64; bit += 8) padded += static_cast<char>(std::uint64_t{text.size()} * 8 >> bit);

    Digest digest{0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476};
    for (std::size_t at = 0; at < padded.size(); at += 64) digestBlock(digest, {&padded[at], 64});
    std::string written;
    for (const std::uint32_t word : digest)
        for (int bit = 0; bit < 32; bit += 4) written += "0123456789abcdef"[word >> (bit ^ 4) & 15];
    return written;
}

void HttpPostFunc::sendHttpPostForm(std::string_view names, std::string_view values, int request,
                                    std::string_view address) {
    Host& host = Host::current();
    host.called(format("sendHttpPostForm %s %s %d %s", names, values, request, address));
    // A request code without a service is recorded and gets no reply at all, unlike a wrong
    // signature.
    if (!host.answers || !services().contains(request)) return;
    // The form is checked and copied now, because the views of names and values may not outlive
    // this call.
    host.later(0.15, [request, form = signedForm(names, values)] {
        msgChange("MSGHttpPostFormRet", request, 0, form ? services()[request](*form) : "0");
    });
}

std::string CommonFunc::ParseHttpResponse(int, std::string_view body) { return std::string(body); }

int CommonFunc::getServerId() { return 17; }
