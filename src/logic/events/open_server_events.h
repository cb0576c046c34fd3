#pragma once

#include "logic/events/reward_track.h"
#include "logic/events/server_days.h"

// The events of a server's first days, and whether the player has something to do in each of them. Events are
// numbered as in gdOpenServerTime.
extern const RewardTrack levelRace, heroLevelRace, wingRace, dominateRoadRace, guildRace;
extern const RewardTrack officialRanks, dragonSoulRanks, gemLevels, handbookGoals;
extern const RewardTrack dailyRecharges, totalRecharge, totalSpending, singleRecharges;
extern const RewardTrack everyoneVip, ownVip; // one event, whose rows have two rewards each
extern const RewardTrack diceScores;
extern const RewardTrack longhunLevels; // only shown, can't be claimed

Value singleRechargeRewards(const RewardRow& tier); // depend on how many days the server has been open

extern const EventMarks openServerMarks;
std::optional<bool> g_check_openSever_IsVisible(int event); // nothing for tabs without a red point

inline constexpr auto g_get_os_canget_tehui = isMarked<openServerMarks, 1>; // a pack is left to buy
inline bool canBuyPacks() { return g_get_os_canget_tehui() && isDailySpecial(1); }
inline constexpr auto g_get_os_canget_mylevel = isMarked<openServerMarks, 2>;
inline constexpr auto g_get_os_canget_herolevel = isMarked<openServerMarks, 3>;
inline constexpr auto g_get_os_canget_wing = isMarked<openServerMarks, 4>;
inline constexpr auto g_get_os_canget_boss = isMarked<openServerMarks, 5>;
inline constexpr auto g_get_os_canget_bhlb_gift = isMarked<openServerMarks, 7>;
inline constexpr auto g_get_os_canget_gjjj = isMarked<openServerMarks, 8>;
inline constexpr auto g_get_os_canget_lxjj = isMarked<openServerMarks, 9>;
inline constexpr auto g_get_os_canget_hsjj = isMarked<openServerMarks, 10>;
inline constexpr auto g_get_os_canget_tianguan = isMarked<openServerMarks, 12>;
inline constexpr auto g_get_os_canget_lxcz = isMarked<openServerMarks, 14>;
inline constexpr auto g_get_os_canget_ljcz = isMarked<openServerMarks, 16>;
inline constexpr auto g_get_os_canget_ljxf = isMarked<openServerMarks, 17>;
inline constexpr auto g_get_os_canget_hhjj = isMarked<openServerMarks, 18>;
inline constexpr auto g_get_os_canget_qmvip = isMarked<openServerMarks, 19>;
inline constexpr auto g_get_os_canget_mrth = isMarked<openServerMarks, 20>;
inline constexpr auto g_get_os_canget_picture = isMarked<openServerMarks, 21>;
inline constexpr auto g_get_os_canget_ybzp = isMarked<openServerMarks, 23>;
inline constexpr auto g_get_os_jjfl_openRecharge = isMarked<openServerMarks, 24>;
inline constexpr auto g_get_os_canget_mysterious_shop = isMarked<openServerMarks, 26>; // the shop is open
inline constexpr auto g_ssfp_redPoint = isMarked<openServerMarks, 28>;
inline constexpr auto g_get_os_canget_dbcz = isMarked<openServerMarks, 29>;
inline constexpr auto g_get_os_canget_ttfw = isMarked<openServerMarks, 31>;

bool g_get_os_jjfl_topBtShow(); // whether an instalment of the growth fund is still unclaimed
// Whether a reward is claimed, according to the flags in a player property. Rewards count from 1.
bool g_open_server_has_get(int propsID, int index);

std::int64_t dominateRoadStars(); // the sum over all floors

// The games of luck.
inline constexpr int wheelTicket = 51046, cardTicket = 51052, firstZodiacCard = 51053,
                     endOfZodiacCards = 51065;
inline constexpr int anyCardExchange = 4; // the row of gdBeastCardConvert that accepts any zodiac card
bool canExchangeCards(int row);
std::int64_t diceThrowsLeft();
std::int64_t rechargeForThrows(std::int64_t throws); // the total that earns the player so many throws
Value luckyWheelTier();                              // today's row of gdCircleReward
