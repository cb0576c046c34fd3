#pragma once

// Chat lines and notices are text with links, "[kind:id,arguments]". The core draws them; the layer reads
// them, and hands over a line as steps and a notice as colour segments "{rtext}".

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

enum Channel { System = 1, Private = 6, WithLogo = 8 }; // those that are worded apart

// The opcode, the channel, and up to three values. One that a step does not carry is nothing, also in its
// event.
using Step = std::array<Value, 5>;
using Dispatcher = std::function<void(const Step&)>;

std::string textOf(const Step& step); // as a notice shows it; "" for what has no words

} // namespace Chat

// Each step is a "lua_change" from the function's name, unless a dispatcher takes them. In a one-to-one
// channel a pid below 0 marks a line that the player sent to `playerName`.
void cb_build_chat_msg(int chatType, int gmtitle, std::int64_t pid, const std::string& playerName, int gender,
                       int vipLevel, const std::string& chatText, int job, int priType,
                       const Chat::Dispatcher& dispatcher = {});
void cb_build_mini_chat_msg(int chatType, std::int64_t pid, const std::string& playerName, int gender,
                            int vipLevel, const std::string& chatText, int job, int priType);

int cb_test_chat_send_item(std::string_view chatText); // 1 when it links an item that the player lacks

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
