#pragma once

#include "value/value.h"

// The settings of the distribution channel that the client runs in. The core asks for a group of them at a
// time; there is none beyond the last.
enum class ChannelSettings { ImageId = 1, IsKnown, OrderService, UsesUM, Resources, Appid };
std::vector<Value> g_getConfig_Channel_Type(ChannelSettings nType, int ChannelID);

void g_openURL(const std::string& url);
