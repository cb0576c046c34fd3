/*
 * Joins host and `rest` as they stand, so `rest` must begin with its own slash or port.
 */
#include "logic/client/host_address.h"

#include "core/settings.h"

std::string hostAddress(std::string_view setting, std::string_view rest) {
    const std::string host = Settings::value(setting);
    if (host.empty()) return "";
    return (host.find("://") == host.npos ? "http://" : "") + host + std::string(rest);
}
