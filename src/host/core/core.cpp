// The core's objects, played by the host.
#include "core/application.h"
#include "core/audio_func.h"
#include "core/clock.h"
#include "core/common_func.h"
#include "core/device_store.h"
#include "core/dispatcher.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/gd_game.h"
#include "core/log.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "core/task_func.h"
#include "core/vlnotification.h"
#include "host/core/item_tips.h"
#include "host/host.h"
#include "logic/role/hero_data.h"
#include "logic/role/role_rules.h"
#include "logic/runtime/event.h"
#include "logic/world/quest_data.h"
#include "value/run.h"
#include "value/text.h"

#include <chrono>
#include <cmath>
#include <iconv.h>

namespace {

Host& host() { return Host::current(); }

std::string convert(std::string_view text, const char* from, const char* to) {
    const iconv_t converter = iconv_open(to, from);
    // Text can grow, as two bytes of UTF-8 may become four in GB18030. The buffer must not run
    // full, because the loop takes each iconv error for a bad byte.
    std::string result(text.size() * 3 + 1, '\0');
    char* in = const_cast<char*>(text.data());
    char* out = result.data();
    std::size_t left = text.size(), room = result.size();
    // On an error iconv has left in at the byte it stopped at; that byte is replaced and the rest
    // tried again. A character cut off at the end becomes '?' in the same way.
    while (left && iconv(converter, &in, &left, &out, &room) == static_cast<std::size_t>(-1)) {
        *out++ = '?'; // a byte that is no text in that encoding
        --room, ++in, --left;
    }
    iconv_close(converter);
    result.resize(result.size() - room);
    return result;
}

Run<std::map<std::string, std::int64_t>> device;

// The space in front lets a call be strung together: showNumberKeyBoard with 3, 1, 50 and 7
// becomes "showNumberKeyBoard 3 1 50 7".
std::string written(std::int64_t number) { return " " + std::to_string(number); }

} // namespace

void Log::info(std::string_view line) { Host::log(line, false); }
void Log::error(std::string_view line) { Host::log(line, true); }

double Clock::world() { return host().worldTime; }
double Clock::device() { return host().deviceTime; }
int Clock::zone() { return host().zone; }

std::string CommonFunc::atou8(std::string_view gbk) { return convert(gbk, "GB18030", "UTF-8"); }
std::string CommonFunc::u8toa(std::string_view utf8) { return convert(utf8, "UTF-8", "GB18030"); }
std::int64_t CommonFunc::getWorldTime() { return static_cast<std::int64_t>(std::floor(Clock::world())); }
std::string CommonFunc::getFormatTime(std::int64_t time) {
    using namespace std::chrono;
    // Adds the zone's seconds and then reads the sum as if it were UTC. Time 90000 in zone 28800
    // gives 118800, one day and 32400 seconds, so the text is 01-02 09:00. Taking the floor to
    // days keeps the time of day from going negative before 1970.
    const sys_seconds local{seconds(time + Clock::zone())};
    const auto midnight = floor<days>(local);
    const year_month_day date(midnight);
    const hh_mm_ss clock(local - midnight);
    return format("%02d-%02d %02d:%02d", unsigned(date.month()), unsigned(date.day()), clock.hours().count(),
                  clock.minutes().count());
}

void CommonFunc::syncWorldDataRequire(const std::vector<int>& properties) {
    std::string call = "syncWorldDataRequire";
    for (const int property : properties) call += written(property);
    host().called(call);
    if (!host().answers) return;
    // The answer comes later, not within the call, so the caller has finished its own work when
    // the event arrives.
    host().later(0.15, [] {
        g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "", {0, 0, 0, 0, 0});
    });
}

void CommonFunc::showNumberKeyBoard(int shop, int least, std::int64_t price, std::int64_t item) {
    host().called("showNumberKeyBoard" + written(shop) + written(least) + written(price) + written(item));
    // The dialog starts with the price of the smallest amount: 50 each and at least 3 make 150.
    if (host().answers) showPurchase(item, least, price * least);
}

std::int64_t CommonFunc::getRoleBindMoneycnt() {
    // The bound part is not stored but worked out: 500 in all with 120 unbound leaves 380.
    return HeroData::getProp(EntityProp::attr_money) - HeroData::getProp(EntityProp::attr_nobind_money);
}

void CommonFunc::addCover(Node&) {}
void CommonFunc::setJumpDispatcherBackUIShowHold(bool hold) { host().hidesInterface = hold; }
int CommonFunc::getcurFuncId() { return 0; }
// True means the name has none of these characters, so an empty name passes as well.
bool CommonFunc::testspecialword(std::string_view name) {
    return name.find_first_of("<>[]{}|'\"") == name.npos;
}
std::int64_t CommonFunc::isSkillLearned(std::int64_t skill) {
    // Drops the last digit before the lookup, so 12343 asks for 1234. No result counts as 0.
    return g_isSkillLearned(skill / 10).value_or(0);
}
std::int64_t TaskFunc::getFirstMainLineTask() { return getMainLineQuest().id; }
int CommonFunc::getNpcID() { return host().role.npc; }
// Gives the main quest only if it is finished and its npc_tgt is the NPC the role has now,
// otherwise 0.
std::int64_t CommonFunc::getMainQuestID() {
    const QuestOnLine quest = getMainLineQuest();
    const bool isDone = quest.entry["state"].num() == QuestProp::state_Finished;
    return isDone && gdQuests[quest.id]["npc_tgt"].num() == host().role.npc ? quest.id : 0;
}
NodePtr CommonFunc::createEffectSprite(int effect) {
    auto sprite = std::make_unique<Image>("effect_" + std::to_string(effect));
    sprite->setOwnOpacity(0); // an ornament: without its art it would only hide what it adorns
    return sprite;
}
int CommonFunc::getGuideNowState() { return 0; }
bool CommonFunc::checkIOSisInReview() { return false; }
bool CommonFunc::isFriend(std::int64_t player) { return host().role.friends.contains(player); }
bool CommonFunc::isDebugMode() { return false; }
bool CommonFunc::isHideNameDebugInfo() { return false; }

bool GameData::isRoleDead() { return host().role.dead; }

int SceneFunc::getCurrentMapID() { return host().role.map; }
void SceneFunc::teleportToNpc(std::int64_t npc) {
    host().called("teleportToNpc" + written(npc));
    // npc is copied into the callback, which runs after this call has returned. The SceneFunc
    // calls below only tell the host what was called.
    if (host().answers) host().later(0.15, [npc] { host().goToNpc(static_cast<int>(npc)); });
}
void SceneFunc::teleportToMap(std::int64_t map) { host().called("teleportToMap" + written(map)); }
void SceneFunc::backToNormalMap() { host().called("backToNormalMap"); }
void SceneFunc::openAutoAttack() { host().called("openAutoAttack"); }
void SceneFunc::closeAutoAttack() { host().called("closeAutoAttack"); }
void SceneFunc::stopAutoMoving() { host().called("stopAutoMoving"); }

void Application::openURL(std::string_view url) { host().called("openURL " + std::string(url)); }
void AudioFunc::playSound(int sound) { host().called("playSound" + written(sound)); }
// Open is the default: a key that closed doesn't list, even an unknown one, counts as open.
bool gdGame::getFunctionIsOpen(std::string_view key) { return !host().role.closed.contains(key); }
bool gdGame::getFunctionIsOpenFast(std::string_view key, std::int64_t, int, int) {
    return getFunctionIsOpen(key);
}
gdGame::FunctionNeed gdGame::getFunctionOpenNeed(std::string_view key) {
    if (getFunctionIsOpen(key)) return {};
    // The need moves with the role: at level 30 it is 31, at level 31 it is 32, as long as the key
    // stays in closed.
    return {.level = host().role.level + 1}; // in the sample world, what is closed opens with the next level
}

// A key that was never set reads as 0, and reading it adds it to the map with that value.
std::int64_t DeviceStore::get(std::string_view key) { return (*device)[std::string(key)]; }
void DeviceStore::set(std::string_view key, std::int64_t value) { (*device)[std::string(key)] = value; }

void vlnotification::addNote(const TextRuns& text, int kind) {
    if (plainText(text).empty()) return;
    host().notes.push_back({text, kind});
    host().toasts.show(text, kind);
}

void VLEvtDispatcher::dispatcher(const std::string& event) { host().dispatch(event); }
std::string VLEvtDispatcher::getCurrentEvent() {
    // With no event under way the name is empty, otherwise the last entry counts.
    return host().delivering.empty() ? "" : host().delivering.back();
}

void Networks::SendMessage(const Message& message) { host().receive(message); }
// Needs a message in reading, so call it only while one is being read.
MessageReader Networks::BeginRead() { return MessageReader(*host().reading); }

void VLMsgHandler::send(const std::string& message, const std::vector<Value>& values) {
    std::string call = "send " + message;
    for (const Value& value : values) call += " " + value.text();
    host().called(call);
}
