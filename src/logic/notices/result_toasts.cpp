// The toasts for results whose text depends on the event. The fixed texts are in result_texts.cpp.
#include "core/device_store.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/notices/notification.h"
#include "logic/notices/toast.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "value/numbers.h"

#include <algorithm>
#include <iterator>

namespace {

using namespace noteType;

// Only "ui_notify" events carry details for the toast. A server's answer uses these values for other things.
Value detail(const Event& event, std::size_t index) {
    // For other events this gives nothing, so a value that means something else never ends up in a
    // text as a level or a name.
    return event.name == "ui_notify" ? event.value(index) : Value();
}

// Code 0 does not say which request it answers, so the event's source picks the text. Some rows
// report failures in red, such as "submitFailed", which also arrive here with code 0. A source
// without a row gets an empty toast and shows nothing.
Toast success(const Event& event) {
    struct Row {
        std::string_view source, text;
        int kind;
    };
    static constexpr Row rows[] = {
        {"HandleMessageLoginResponse", "登录成功！", CENTER_TIP_GREEN},
        {"HandleMessageGetGiftByCodeResponse", "激活成功!", NORMAL},
        {"sendMorePicture", "上传图片不能超过5张!", CENTER_TIP_RED},
        {"ContactInfoNotEnough", "至少需要填写一个联系方式!", CENTER_TIP_RED},
        {"submitSuccess", "提交成功!", CENTER_TIP_GREEN},
        {"submitFailed", "提交失败!", CENTER_TIP_RED},
        {"HandleMessageGuildInviteResponse", "行会邀请已经发送!", CENTER_TIP_GREEN},
        {"HandleMessageTeamInviteResponse", "组队邀请已经发送!", CENTER_TIP_GREEN},
    };
    // The event brings its own text in value 2. It fills a %s instead of being the markup, so
    // brackets in it are not read as colours.
    if (event.source == "HandleMsgCommonStrResponse") return toast(NORMAL, "%s", event.value(2));
    for (const Row& row : rows)
        if (row.source == event.source) return toast(row.kind, row.text);
    return {};
}

Toast notOpen(std::int64_t level) {
    return level ? toast(CENTER_TIP_RED, "功能%d级开启！", level) : toast(CENTER_TIP_RED, "功能暂未开启！");
}

Toast noResetsLeft(std::int64_t vipLevel) {
    return vipLevel ? toast(CENTER_TIP_RED, "升至VIP%d级将获取更多的重置机会！", vipLevel)
                    : toast(CENTER_TIP_RED, "没有足够的次数！");
}

// Level 40 gives step 0, so the text promises 3 pets at level 50. Level 55 gives step 2, so it
// promises 5 pets at level 70. After a rebirth or above level 60 there is no further step to
// promise.
Toast petsAtLimit() {
    const int level = HeroData::getLevel();
    if (roleRebirths() > 0 || level > 60) return toast(NORMAL, "已无法再增加宠物数量");
    const int step = level <= 45 ? 0 : level <= 50 ? 1 : 2;
    return toast(NORMAL, "等级达到%d级可以增加到%d个宠物", 50 + 10 * step, 3 + step);
}

Toast summonDrivenOff(const Value& player, std::int64_t creature) {
    const bool panda = creature == 1 || creature == 2;
    // A name that is missing, empty or not a text is replaced with "有人" below.
    const bool unnamed = !player.isText() || player.isText("");
    return toast(CENTER_TIP_RED, panda ? "%s击退了你的熊猫" : "%s击退了你的召唤兽",
                 unnamed ? "有人" : player);
}

// The item's id is the event's target. An id without a row in gdItems gets a NORMAL toast whatever
// `kind` is. For a known item the runs are built directly, so its name is not parsed as markup.
Toast itemMoved(const Event& event, int kind, const std::string& word, std::string_view wordColour) {
    const Value item = gdItems[Value(event.target).num()];
    if (!item) return toast(NORMAL, word + "了一个未知物品!");
    return {kind,
            {coloured(wordColour, word + " "), coloured(itemColour(item, wordColour), item["name"].text())}};
}

// The sign chooses the text and is then dropped: -5 shows 5 as spent, while 0 counts as a gain.
Toast jadeChanged(std::int64_t change) {
    return change >= 0 ? toast(NORMAL, "仙玉值增加[g%d]", change)
                       : toast(NORMAL, "消耗仙玉经验[r%d]提升等级", magnitude(change));
}

Toast petSkillLocked(std::int64_t slot) {
    constexpr int petLevels[] = {30, 50, 70, 80, 90, 100, 110, 120};
    // Slots count from 1, and the clamp keeps the index inside the array. Slot 3 gives index 2 and
    // level 70; slot 0 is treated as 1 and slot 12 as 8.
    const auto index = std::clamp<std::int64_t>(slot, 1, std::size(petLevels)) - 1;
    return toast(NORMAL, "宠物达到[b%d]级开启该技能槽！", petLevels[index]);
}

} // namespace

Toast resultToast(const Event& event) {
    const std::int64_t code = event.value(1).num();
    switch (code) {
    case 0:
        return success(event);
    case 1:
        // The empty toast also makes isToastedRefusal false for this code.
        return getIOSisInReview() ? Toast() : toast(CENTER_TIP_RED, "未知错误!");
    case 6:
        // Code 6 has two meanings, and the stored state tells a registration from a login.
        return toast(CENTER_TIP_RED,
                     DeviceStore::get("data_register_state") ? "该用户名已注册!" : "密码错误!");
    case 44:
        // Here value 2 is a key of gdFunctionList, whose row has the level. With code 90, value 2
        // is the level itself.
        return notOpen(gdFunctionList[detail(event, 2).text()]["needLevel"].num());
    case 90:
        return notOpen(detail(event, 2).num());
    case 101:
        return petsAtLimit();
    case 109:
        return noResetsLeft(detail(event, 2).num());
    case 192:
        return summonDrivenOff(detail(event, 2), detail(event, 3).num());
    case 280:
        return itemMoved(event, CENTER_TIP_NORMAL, "获得", "g");
    case 281:
        return itemMoved(event, NORMAL, "丢弃", "r");
    case 293:
        // This code, 1125 and 1127 read their values without detail(), so events with other names
        // than "ui_notify" supply them too.
        return jadeChanged(event.value(3).num());
    case 1125:
        return petSkillLocked(event.value(2).num());
    case 1127:
        return toast(NORMAL, "[g获得 宠物%s]", gdPets[event.value(2).num()]["name"]);
    default:
        // A code unknown to both places still shows its number.
        return plainResultToast(code).value_or(toast(NORMAL, "错误 errorcode = %d", code));
    }
}

bool isToastedRefusal(const Event& event) {
    // These codes report what happens to the player, such as loot, a full bag, an effect, a companion's death
    // or what the partner does in a trade. They don't answer a request.
    constexpr std::int64_t news[] = {88,  166, 167, 168, 174, 192, 280,  281,   293,   294,   417,
                                     510, 605, 606, 607, 608, 959, 1127, 18030, 18047, 18049, 18112};
    // A success code that is missing here counts as a refusal as soon as its toast has a text.
    constexpr std::int64_t successes[] = {-9000, -5000, -4000, -1000, 56,   206,  935,  936,  941,
                                          945,   1110,  1111,  1112,  1319, 2105, 2106, 17001};
    if (event.name != "msg_finish" && event.name != "ui_notify") return false;
    const std::int64_t code = event.value(1).num();
    const auto isIn = [code](const auto& codes) { return std::ranges::find(codes, code) != std::end(codes); };
    if (code == Error::Success || isIn(news) || isIn(successes)) return false;
    // Asking for the toast itself keeps this answer in step with resultToast.
    return !plainText(resultToast(event).text).empty();
}
