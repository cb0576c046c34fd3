// What the core asks of the phone: its log, browser, clipboard, speaker and saved numbers.
#include "core/application.h"
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/device_store.h"
#include "core/log.h"
#include "core/settings.h"
#include "host/host.h"
#include "value/run.h"

namespace {

Run<std::map<std::string, std::int64_t>> device;

} // namespace

void Log::info(std::string_view line) { Host::log(line, false); }
void Log::error(std::string_view line) { Host::log(line, true); }

void Application::openURL(std::string_view url) { Host::current().called("openURL " + std::string(url)); }
void CommonFunc::copyToClipboard(const std::string& text) {
    Host::current().called("copyToClipboard " + text);
}
bool Application::isAndroid() { return Settings::value("VORLEN_PLATFORM") == "android"; }
void AudioFunc::playSound(int sound) { Host::current().called("playSound " + std::to_string(sound)); }

std::int64_t DeviceStore::get(std::string_view key) { return (*device)[std::string(key)]; }
void DeviceStore::set(std::string_view key, std::int64_t value) { (*device)[std::string(key)] = value; }
