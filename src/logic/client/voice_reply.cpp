/*
 * Parses a voice reply into a record and copies its fields to one place in the store, then derives
 * the speaker's details from the download address.
 */
#include "logic/client/voice_reply.h"

#include "logic/runtime/store.h"
#include "value/table_text.h"

namespace {

void keep(const char* key, const Value& value) {
    gdvorlen::set_sub_data("voicoresponse", "baseinfo", 1, key, value);
}

// "<player>-<time>.amr"
void keepSpeaker(const std::string& address) {
    const std::size_t hyphen = address.find('-'), pcm = address.find("pcm");
    const std::size_t extension = pcm != address.npos ? pcm : address.find("amr");
    if (hyphen == address.npos || extension == address.npos) return;
    keep("spid", address.substr(0, hyphen));
    // The 2 leaves out the hyphen and the dot: in "12-345.amr" they are at 2 and 6 and the
    // extension is at 7, so 7 - 2 - 2 = 3 characters, "345". The condition keeps this unsigned
    // subtraction from wrapping around.
    keep("stime", extension > hyphen + 2 ? address.substr(hyphen + 1, extension - hyphen - 2) : "");
    keep("spcm", "1");
}

} // namespace

int g_parse_sound_record_info(std::string_view reply) {
    const Value record = readRecord(reply, "VoiceResponse");
    if (!record.isTable()) return 0;
    // A field that is absent is stored as "", which replaces the value from an earlier reply.
    for (const char* key : {"status", "result", "downUrl"}) keep(key, record[key] ? record[key] : "");
    keepSpeaker(record["downUrl"].text());
    return 1;
}
