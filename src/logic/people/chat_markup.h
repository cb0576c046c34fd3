#pragma once

// Chat lines and notices are texts that can contain links, "[kind:id,arguments]". The layer parses them for
// the core, which draws them. The core gets a chat line as a sequence of steps, and a notice as a text with
// coloured segments, "{rtext}".

#include "value/value.h"

#include <array>
#include <functional>

namespace Chat {

enum Opcode {
    Begin = 1,
    End = 2,
    PlainLabel = 3,
    Picture = 4,
    PlayerName = 5,
    ItemLink = 7,
    MapLink = 8,
    NpcLink = 9,
    MonsterLink = 10,
    ActivityLink = 11,
    PositionLink = 12,
    JoinTeam = 13,
    TeleportLink = 14,
    MarketLink = 15,
    GmTitle = 16,
    RedEnvelope = 17,
    Voice = 18,
    ChannelTag = 19,
    LogoName = 20,
    VipMark = 21,
    ColouredText = 23,
    ColouredName = 24,
    RichLabel = 25,
    PrivilegeCard = 26,
    ScreenLink = 27,
};

enum Channel { System = 1, Private = 6, WithLogo = 8 }; // only those whose lines have a different wording

// The opcode, the channel, and up to three values. Values that a step doesn't have are nothing, also in its
// event.
using Step = std::array<Value, 5>;
using Dispatcher = std::function<void(const Step&)>;

std::string textOf(const Step& step); // the text of the step in a notice; "" if it has none

} // namespace Chat

// Without a dispatcher, each step is raised as the event "lua_change", with the name of the function as its
// source. In a one-to-one channel, a negative pid means that the player sent the line to `playerName`.
void cb_build_chat_msg(int chatType, int gmtitle, std::int64_t pid, const std::string& playerName, int gender,
                       int vipLevel, const std::string& chatText, int job, int priType,
                       const Chat::Dispatcher& dispatcher = {});
void cb_build_mini_chat_msg(int chatType, std::int64_t pid, const std::string& playerName, int gender,
                            int vipLevel, const std::string& chatText, int job, int priType);

int cb_test_chat_send_item(std::string_view chatText); // 1 if it has a link to an item that the player lacks

std::string cb_convert_top_note_msg(std::string_view text);
std::string cb_convert_lower_top_note_msg(std::string_view text);
std::string cb_convert_center_note_msg_red(std::string_view text);
std::string cb_convert_center_note_msg_green(std::string_view text);

namespace gdChatBuilderHelper {
void start(const Chat::Dispatcher& dispatcher);
void stop(const Chat::Dispatcher& dispatcher, int chatType, const Value& pid = {});
void sendLabel(const Chat::Dispatcher& dispatcher, int chatType, std::string_view text);
void sendChatText(const Chat::Dispatcher& dispatcher, int chatType, std::string_view chatText);
} // namespace gdChatBuilderHelper
