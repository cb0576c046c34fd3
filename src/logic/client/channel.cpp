/*
 * Answers the core's questions about a channel from its row in gdConfigSDK, with defaults for a
 * channel that has no row. The values in a group carry no names, so their order is part of the
 * agreement with the core.
 */
#include "logic/client/channel.h"

#include "core/application.h"
#include "core/settings.h"
#include "core/tables.h"
#include "logic/client/host_address.h"

std::vector<Value> g_getConfig_Channel_Type(ChannelSettings nType, int ChannelID) {
    const Value row = gdConfigSDK[ChannelID];
    // The default stands in for a missing row, not for a missing field: if the row exists, its
    // field is returned as it stands.
    const auto field = [&row](const char* name, const Value& otherwise) {
        return row.isNothing() ? otherwise : row[name];
    };
    switch (nType) {
    case ChannelSettings::ImageId:
        return {field("imgId", "13")};
    case ChannelSettings::IsKnown:
        return {!row.isNothing()};
    case ChannelSettings::OrderService:
        return {field("Url", hostAddress("VORLEN_ORDER_HOST", ":8091/api.php/Varnok/getOrderNumber")),
                field("strOrderIdKey", Settings::value("VORLEN_ORDER_KEY")), field("Appid", "varnok001")};
    case ChannelSettings::UsesUM:
        return {row["isUM"].num() > 0};
    case ChannelSettings::Resources:
        // The data version has no default, unlike the three values before it.
        return {field("port", 7002), field("zip_mini_file", "data-a_mini_2018-06-14-16-23.zip"),
                field("zip_mini_url", resourceAddress()), row["dataVersion"]};
    case ChannelSettings::Appid:
        return {field("Appid", "varnok001")};
    }
    return {};
}

void g_openURL(const std::string& url) {
    if (!url.empty()) Application::openURL(url);
}
