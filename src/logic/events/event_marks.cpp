/*
 * Works out whether the player has a reward to claim or an activity to join. A reward track
 * combines a list of rows, what a row needs, what the player has and which rows are claimed.
 * weChatMarks joins one such track with three plain checks, each tied to its own time window.
 * g_get_hd_isOpen stands apart and goes through the table of daily missions.
 */
#include "logic/events/event_marks.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/activity/escort.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/state/world_data.h"

#include <algorithm>

using namespace EntityProp;
using namespace WorldProp;

namespace {

bool hasFirstRechargePacket() {
    const std::int64_t claimed = eventCounter(EID::wechatschb).z;
    // If z is 1, the first packet is claimed and only the second can still be waiting.
    const auto isWaiting = [claimed](int number) {
        return isRechargePacketEarned(number) && !isClaimed(claimed, number);
    };
    return isWaiting(1) || isWaiting(2);
}

// The red point needs more combat power than the packet asks for. On the page, the same power is enough.
bool hasCombatPacket() {
    const std::int64_t power = HeroData::getProp(attr_combat_data_num);
    return std::ranges::any_of(combatPackets(), [power](const CombatPacket& packet) {
        return packet.isTierBought && !packet.isClaimed && power > packet.power;
    });
}

} // namespace

bool checkWeChatRedBagActBegin(int event) {
    // Events count from 1 and the array from 0. The range is tested first, so 0 or 5 gives false
    // instead of reading outside the array.
    return event >= 1 && event <= std::ssize(weChatWindows) &&
           isWithin(weChatWindows[event - 1], storedWorldTime());
}

bool isRechargePacketEarned(int number) {
    const EventCounter event = eventCounter(EID::wechatschb);
    // With x at 600 and y at 4, only packet 1 is earned.
    return event.x >= 600 && (number == 1 || event.y >= 5);
}

bool hasHighRechargePacket() {
    const EventCounter event = eventCounter(EID::wechatpttq);
    // There is a single packet here, so z is a plain mark and not a set of bits.
    return event.x >= 64800 && event.z <= 0;
}

std::vector<CombatPacket> combatPackets() {
    const EventCounter event = eventCounter(EID::wechatzlhb);
    std::vector<CombatPacket> packets;
    int tier = 0, flag = 0; // the flags are numbered across all tiers
    for (const Value& row : gdweChat_zlhb.value().list()) {
        ++tier;
        // A purchase is one bit per tier, a claim one bit per packet. If tier 1 has three packets,
        // the first of tier 2 has flag 4.
        for (const Value& power : row["combat"].list())
            packets.push_back({tier, power.num(), isClaimed(event.x, tier), isClaimed(event.z, ++flag)});
    }
    return packets;
}

const RewardTrack loginPackets{
    .window = {checkWeChatRedBagActBegin, 1},
    .list = [] { return gdweChatAct_ljdl.value(); },
    .needs = field("days"),
    .hasForRow = [](const RewardRow& row) -> std::int64_t {
        const bool mayClaim = roleRebirths() > 0 || HeroData::getLevel() >= row.data["level"].num();
        // A row can ask for a level, which a rebirth makes up for. Too low a level gives -1 rather
        // than 0, which is less than any number of days.
        return mayClaim ? eventCounter(EID::wechatlxdl).x : -1;
    },
    .claimed = eventZ(EID::wechatlxdl),
};

// The order is fixed: isMarked picks an entry by its position, which is also the number of its
// window.
const EventMarks weChatMarks{{
    loginPackets,
    {{checkWeChatRedBagActBegin, 2}, hasFirstRechargePacket},
    {{checkWeChatRedBagActBegin, 3}, hasHighRechargePacket},
    {{checkWeChatRedBagActBegin, 4}, hasCombatPacket},
}};

const RewardTrack goldenEggScores{
    .list = listIn(gdGoldenEggData, "ScoreData"),
    .needs = field("reqscore"),
    .has =
        [] {
            const std::int64_t score = HeroData::getProp(attr_golden_egg_score);
            // A score of 0 becomes -1, so that a row that needs 0 isn't reached before the player
            // has scored.
            return score ? score : -1;
        },
    .claimed = heroProp(attr_golden_egg_get_reward),
};

const RewardTrack teachersDayRecharge{
    .list = [] { return gTeacherLJCharge.value(); },
    .needs = field("reqLjczCnt"),
    .has = heroProp(attr_world_teachersday_recharge_gold),
    .claimed = heroProp(attr_teachersday_reward_state_lib),
};

bool g_get_os_Teacher_zjd() { return goldenEggScores.hasReward(); }
bool g_get_os_canget_teacher_ljcz() { return teachersDayRecharge.hasReward(); }

bool g_get_hd_isOpen() {
    for (const Value& mission : gdDailyMission.value().list()) {
        const std::int64_t event = mission["evtid"].num();
        if (event == EID::qsgongxun || event == EID::qschumo || event == EID::jyfb) continue;

        std::int64_t left = mission["count"].num();
        if (event == EID::mnhs) {
            // Escorts left are worked out elsewhere, so the count in the table isn't used for
            // them.
            left = escortsLeft();
        }
        const bool mayJoin = roleHasBoth(mission["reborn"].num(), mission["lvl"].num()) && left > 0;
        const int state = eventState(event);
        // Goes on to the next mission if this one isn't running, or the player lacks the level or
        // has no tries left.
        if (!mayJoin || state == 0) continue;

        // Only the first running activity counts. State 3 means that activity 127 is over.
        if (event != EID::mnhs) return event != 127 || state != 3;
        // The table's times are seconds since local midnight, so 36000 is 10:00. Both ends are
        // included.
        const std::int64_t now = CommonFunc::getWorldTime(), time = now - localMidnight(now);
        return time >= mission["startTime"].num() && time <= mission["stopTime"].num();
    }
    return false;
}
