#pragma once

#include "core/enums.h"
#include "logic/events/reward_track.h"

// Whether the player has something to do in an event. This file is for events whose dates the server sets.

// WeChat red packets: for logins, the first recharge, a high recharge and combat power.
inline constexpr int weChatWindows[] = {WorldProp::prop_world_wechat_ljdl, WorldProp::prop_world_wechat_schb,
                                        WorldProp::prop_world_wechat_pttq, WorldProp::prop_world_wechat_zlhb};
extern const RewardTrack loginPackets;
extern const EventMarks weChatMarks;
inline constexpr auto g_WeChat_LJDL_Act = isMarked<weChatMarks, 1>;
inline constexpr auto g_WeChat_SCLB_Act = isMarked<weChatMarks, 2>;
inline constexpr auto g_WeChat_PTTQ_Act = isMarked<weChatMarks, 3>;
inline constexpr auto g_WeChat_ZLHB_Act = isMarked<weChatMarks, 4>;
bool checkWeChatRedBagActBegin(int event);

bool isRechargePacketEarned(int number); // 1 for a first recharge, 2 for that and five days with a login
bool hasHighRechargePacket();            // whether the packet for a high recharge can be claimed

// The player buys a tier, and then claims each of its packets with enough combat power.
struct CombatPacket {
    int tier;
    std::int64_t power;
    bool isTierBought, isClaimed;
};
std::vector<CombatPacket> combatPackets();

// Teachers' Day. The golden eggs also belong to other festivals.
extern const RewardTrack goldenEggScores, teachersDayRecharge;
bool g_get_os_Teacher_zjd();
bool g_get_os_canget_teacher_ljcz();

bool g_get_hd_isOpen(); // whether the player can still join a daily activity that is running
