// The red-packet events of the sample world, with the web service that hands out their codes.
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/core/web.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/events/event_marks.h"
#include "logic/runtime/store.h"
#include "value/run.h"
#include "value/text.h"

namespace {

constexpr int codeState = 4104, codeClaim = 4105, combatEvent = 4;

using CodeId = std::array<std::int64_t, 3>;
// The claims service adds to this set, and the state service and the list of codes read it. An id
// is the event followed by two numbers whose meaning depends on the event.
Run<std::set<CodeId>> granted{Until::RoleReleased};

const SampleData account([](Host&) { gdvorlen::set_data("login", "aid", 7300412); });

const FormService state(codeState, [](const FormService::Form&) { return granted->empty() ? "0" : "1"; });

const FormService claims(codeClaim, [](FormService::Form form) {
    static const std::map<std::int64_t, int> counters = {
        {1, EID::wechatlxdl}, {2, EID::wechatschb}, {combatEvent, EID::wechatzlhb}};
    const CodeId id{form["id1"], form["id2"], form["id3"]};
    // The event is checked before the insertion, so an unknown one leaves no id behind. An id that
    // is already in the set also gets "0", and its counter is not raised again.
    if (!counters.contains(id[0]) || !granted->insert(id).second) return "0";
    // The flag is the number of the mark, counted from 1. For the combat event, id2 is a tier and
    // id3 a place in it, so the lengths of all earlier tiers are added. If tiers 1 and 2 had 3 and
    // 4 entries, {4, 3, 2} would give 2 + 3 + 4 = 9, which is bit 8.
    std::int64_t flag = id[0] == combatEvent ? id[2] : id[1];
    for (int tier = 1; id[0] == combatEvent && tier < id[1]; ++tier)
        flag += gdweChat_zlhb[tier]["combat"].length();
    addCounter({counters.at(id[0]), 'z'}, std::int64_t{1} << (flag - 1));
    return "1";
});

const FunctionRule lists(FuncProp::get_wechat_code, [](const Request&) {
    Message own(Network::MsgPlayerWeChatInfoListNotify);
    // The count goes first and must match the entries after it, each with three numbers and the
    // code made from them. The second message below follows the same pattern, with a fixed count
    // of 2.
    own.int16(std::ssize(*granted));
    for (const auto& [event, first, second] : *granted)
        own.int32(event).int32(first).int32(second).string(format("HB%d%d%d-7K2M", event, first, second));
    Host::current().deliver(own);
    Host::current().deliver(Message(Network::MsgPlayerWeChatPTTQListNotify)
                                .int16(2)
                                .int64(100860021)
                                .string("月下独酌")
                                .string("PT01-9X4C")
                                .int64(100860022)
                                .string("一剑霜寒")
                                .string("PT02-3R8D"));
});

const FunctionRule topRecharge(FuncProp::get_pttq_reward, [](const Request&) {
    // beginEvents sets this counter to exactly 64800, so the sample role can claim the reward at
    // once.
    require(eventCounter(EID::wechatpttq).x >= 64800, Refused::NothingToClaim);
    claimTier(Counter{EID::wechatpttq, 'z'}, 1);
    giveRewards(gdweChat_pttq.value());
});

void beginEvents(Host&) {
    // Each window opened three days ago and closes in four, so the events are running whatever the
    // world time is. The last argument, 1, selects the end.
    for (const int window : weChatWindows) {
        setWorldData(window, CommonFunc::getWorldTime() - 3 * Seconds::day);
        setWorldData(window, CommonFunc::getWorldTime() + 4 * Seconds::day, 1);
    }
    setCounter({EID::wechatlxdl}, 3);
    setCounter({EID::wechatschb}, 600);
    setCounter({EID::wechatschb, 'y'}, 3);
    setCounter({EID::wechatpttq}, 64800);
    setCounter({EID::wechatzlhb}, 0b1);
    openScreen("WeChatRedBagMainPanel");
}

const DrawerRow events{"福利", "微信红包", beginEvents, "WeChatRedBagMainPanel"};
const PagesOf pages{"WeChatRedBagMainPanel",
                    "WeixinGiftDLPanel WeixinGiftSCPanel WeixinGiftPTPanel WeixinGiftZLPanel"};

} // namespace
