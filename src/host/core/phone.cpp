// The phone's services for the core: log, browser, clipboard, sound and saved numbers.
#include "core/application.h"
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/device_store.h"
#include "core/log.h"
#include "core/settings.h"
#include "host/host.h"
#include "value/run.h"
#include "value/table_text.h"

#include <fstream>
#include <sstream>

namespace {

// Until this holds a table the saved file has not been read, so code here reaches it through
// deviceNumbers() first.
Run<Value> device;

std::string deviceFile() { return Settings::writableFolder() + "device.lua"; }

// Reads the file on first use and returns the table in memory from then on. Callers get a
// reference, so what DeviceStore::set() changes is what it then writes out.
Value& deviceNumbers() {
    if (device->isTable()) return *device;
    std::ostringstream text;
    text << std::ifstream(deviceFile()).rdbuf();
    try {
        // The name in the file is not compared with anything; if there were several values, the
        // last would win.
        for (const NamedValue& read : readSavedText(text.str(), deviceFile())) *device = read.value;
    } catch (const TableTextError& failure) {
        Log::error(failure.what());
    }
    // Gives callers a table even after a failed parse, and keeps later calls from reading the file
    // again.
    if (!device->isTable()) *device = Value::table();
    return *device;
}

} // namespace

void Log::info(std::string_view line) { Host::log(line, false); }
void Log::error(std::string_view line) { Host::log(line, true); }

void Application::openURL(std::string_view url) { Host::current().called("openURL " + std::string(url)); }
void CommonFunc::copyToClipboard(const std::string& text) {
    Host::current().called("copyToClipboard " + text);
}
bool Application::isAndroid() { return Settings::value("VORLEN_PLATFORM") == "android"; }
bool Application::isIPhone() { return Settings::value("VORLEN_PLATFORM") == "iphone"; }
void AudioFunc::playSound(int sound) { Host::current().called("playSound " + std::to_string(sound)); }

bool CommonFunc::GetWifiState() { return Host::current().isOnWifi; }

std::int64_t DeviceStore::get(std::string_view key) { return deviceNumbers()[key].num(); }
void DeviceStore::set(std::string_view key, std::int64_t value) {
    deviceNumbers().set(key, value);
    // Each change writes the whole table. If that fails, the number still holds in memory.
    if (!writeFileSafely(deviceFile(), writeTableText("device", *device)))
        Log::error("could not write " + deviceFile());
}
