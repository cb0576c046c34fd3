/*
 * Keeps two separate statistics in memory and formats them as text; sending is left to the caller.
 * Message traffic is summed per name, and building its report also ends the period. Client events
 * are counted per key, and there reading and clearing are separate calls, so the caller chooses
 * when the counts go.
 */
#include "logic/client/client_log.h"

#include "core/clock.h"
#include "core/log.h"
#include "logic/client/host_address.h"
#include "logic/runtime/startup.h"
#include "value/run.h"
#include "value/text.h"

#include <array>
#include <cmath>
#include <map>

namespace {

struct Counted {
    std::int64_t count = 0, size = 0;
};

struct Traffic {
    std::int64_t begin = 0;
    Counted all;
    std::map<std::string, Counted> byName;
};
Run<Traffic> traffic;

std::int64_t now() { return static_cast<std::int64_t>(std::floor(Clock::device())); }

// Starts an empty period, so that the report's duration is measured from this step.
const StartupStep load("script/__record", [] { *traffic = {now(), {}, {}}; });

struct Peak {
    std::string name;
    std::int64_t value = 0;
};

// The member pointer lets one loop serve both counts and sizes. On a tie the name that sorts first
// wins, and without messages the peak is "" with 0.
Peak highest(std::int64_t Counted::*measure) {
    Peak peak;
    for (const auto& [name, counted] : traffic->byName)
        if (counted.*measure > peak.value) peak = {name, counted.*measure};
    return peak;
}

using LogKey = std::array<std::int64_t, 4>;
struct Logged {
    std::int64_t count = 0;
    std::string ext;
};
// Has no startup step that empties it, unlike `traffic`.
Run<std::map<LogKey, Logged>> gdClientDataLog;

// The count is written in quotes, the type and the three numbers are not.
std::string entry(const LogKey& key, const Logged& logged) {
    return format(R"({"type":%d,"datax":%d,"datay":%d,"dataz":%d,"ext":%s,"cnt":"%d"})", key[0], key[1],
                  key[2], key[3], jsonText(logged.ext), logged.count);
}

} // namespace

void record::msgsizerecord(const std::string& name, std::int64_t size) {
    // Each message goes into the total and into its name's entry, which is created at zero on
    // first use.
    for (Counted* counted : {&traffic->all, &traffic->byName[name]}) {
        ++counted->count;
        counted->size += size;
    }
}

std::string record::saveRecord() {
    // The peaks must be taken before the next line, which empties the counts they are read from.
    const Peak size = highest(&Counted::size), count = highest(&Counted::count);
    const Traffic period = std::exchange(*traffic, {now(), {}, {}});
    for (const char* total : {"_begintime", "_cnt", "_size"}) Log::info(total);
    for (const auto& message : period.byName) Log::info(message.first);
    const std::string address = hostAddress("VORLEN_TRAFFIC_HOST", "/bolt-gm/test/traffic");
    // By now the new period has begun, so the old counts are dropped even if there is no host.
    if (address.empty()) return "";
    return format("%s?recordtime=%d&sizeall=%d&cntall=%d"
                  "&maxsizemsgname=%s&size=%d&maxcntmsgname=%s&cnt=%d",
                  address, now() - period.begin, period.all.size, period.all.count, urlText(size.name),
                  size.value, urlText(count.name), count.value);
}

// Open for every channel; the arguments don't matter.
int g_get_client_data_is_open(std::string_view, std::string_view) { return 1; }

std::string g_get_client_data_url(std::string_view, std::string_view) {
    return hostAddress("VORLEN_STATISTICS_HOST", ":9000/Taldor-fms/api/appstatics/pushdata");
}

void g_add_client_data_log_cnt(std::int64_t type, std::int64_t x, std::int64_t y, std::int64_t z,
                               const std::string& ext) {
    Logged& logged = (*gdClientDataLog)[{type, x, y, z}];
    ++logged.count;
    // `ext` isn't part of the key. Two events with the same four numbers share one count, and the
    // later text replaces the earlier.
    logged.ext = ext;
}

// Leaves the counts in place. Without g_clear_client_data_log_info the next report contains them
// again.
std::string g_get_client_data_log_info() {
    std::string entries;
    for (const auto& [key, logged] : *gdClientDataLog)
        entries += (entries.empty() ? "" : ",") + entry(key, logged);
    return entries.empty() ? "" : "info=[" + entries + "]";
}

// Formats a single event with count 1 and doesn't touch the stored counts.
std::string g_get_client_data_log_info_by_data(std::int64_t type, std::int64_t x, std::int64_t y,
                                               std::int64_t z, const std::string& ext) {
    return "info=[" + entry({type, x, y, z}, {1, ext}) + "]";
}

void g_clear_client_data_log_info() { gdClientDataLog->clear(); }
