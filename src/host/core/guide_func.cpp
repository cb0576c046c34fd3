/*
 * Answers which game function opens, or is announced, at a level or quest, by searching
 * gdFunctionList. Names for the guide also need a row in gdGuide, while names for notices do not.
 * The rest are small services for the guide: bag checks, item use, and a stored projection. Calls
 * for drawing order, story silence and ripples are only reported to the host as text.
 */
#include "core/guide_func.h"

#include "core/gd_game.h"
#include "core/items.h"
#include "core/tables.h"
#include "host/host.h"
#include "logic/items/item_store.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/network.h"
#include "value/find_row.h"
#include "value/run.h"
#include "value/text.h"

#include <algorithm>

namespace {

Run<Director::Projection> projection;

const gdGame::FunctionGift cards[] = {
    {20, "血玉.png", 0, "血玉护体.png"}, {30, "神盾.png", 1, "神盾御敌.png"},
    {40, "勋章.png", 2, "荣誉勋章.png"}, {50, "龙魂.png", 3, "远古龙魂.png"},
    {85, "光翼.png", 4, "华丽光翼.png"}, {90, "", 5, "绝世神兵.png"}};

// Gives "" for a function without a row in gdGuide, so callers see only functions that have a
// guide.
std::string guided(const FoundRow& function) {
    return gdGuide[function.key.text()] ? function.key.text() : "";
}

} // namespace

std::string gdGame::getOpenFunctionName(int level) { return getOpenFunctionNameReborn(0, level); }

std::string gdGame::getOpenFunctionNameReborn(int rebirth, int level) {
    return guided(findRow(gdFunctionList, {{"needReborn", rebirth}, {"needLevel", level}}));
}

std::string gdGame::getGuideFunctionName(std::int64_t quest, int) {
    return guided(findRow(gdFunctionList, {{"needQuest", quest}}));
}

std::string gdGame::getNewFunctionNoticeNameByQuest(std::int64_t quest) {
    return findRow(gdFunctionList, {{"noticeQuest", quest}}).key.text();
}

// Finds the next announced function above the player's level. With weights 20, 30 and 40 and a
// player at 20, it skips 20, takes 30 and rejects 40. On a tie the first one found stays, and ""
// means that nothing lies ahead.
std::string gdGame::getNewFunctionNoticeNameByLvl(int rebirth, int level) {
    std::string nearest;
    std::int64_t least = INT64_MAX;
    for (const Key& function : gdFunctionList.value().keys()) {
        const Value row = gdFunctionList[function];
        const std::int64_t need = levelWeight(row["needReborn"].num(), row["needLevel"].num());
        if (!row["icon"] || need <= levelWeight(rebirth, level) || need >= least) continue;
        nearest = function.text();
        least = need;
    }
    return nearest;
}

// Accepts 0 to 5, the indexes of the six cards, and gives an empty result for others.
std::optional<gdGame::FunctionGift> gdGame::getNewFunctionNoticeDataByIdx(std::int64_t index) {
    if (index < 0 || index >= std::ssize(cards)) return {};
    return cards[index];
}

bool CommonFunc::canOpenFunction(std::string_view key) { return gdGame::getFunctionIsOpen(key); }

// Gives 1 if the bag, both end positions included, holds an item with recycle_exp above 0,
// otherwise 0.
int CommonFunc::checkIsExistRecycleEquip() {
    return std::ranges::any_of(gdUserItem.items(), [](const ItemPtr& item) {
        return item->position >= ItemProp::Player_Bag_Start && item->position <= ItemProp::Player_Bag_End &&
               gdItems[item->sid]["recycle_exp"].num() > 0;
    });
}

void Items::useItemBySID(std::int64_t item) {
    // An IID of 0 sends no request.
    if (const std::int64_t iid = getItemIID(item)) requestItemUse(iid);
}

void CommonFunc::setDrawNotificationNodeFirst(bool first) {
    Host::current().called(format("setDrawNotificationNodeFirst %d", first ? 1 : 0));
}
void AudioFunc::setSilentForStory(bool silent) {
    Host::current().called(format("setSilentForStory %d", silent ? 1 : 0));
}

Director::Projection Director::getProjection() { return *projection; }
void Director::setProjection(Projection chosen) { *projection = chosen; }
void Director::ripple(Node&, const Ripple&, int amplitude) {
    Host::current().called(format("ripple %d", amplitude));
}
