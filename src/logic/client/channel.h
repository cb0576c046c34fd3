#pragma once

#include "value/value.h"

// Settings of the distribution channel through which the client was installed. The core reads one group at a
// time; an unknown group is empty.
enum class ChannelSettings { ImageId = 1, IsKnown, OrderService, UsesUM, Resources, Appid };
std::vector<Value> g_getConfig_Channel_Type(ChannelSettings nType, int ChannelID);

void g_openURL(const std::string& url);
