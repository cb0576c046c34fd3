/*
 * Picks the item that a reward cell holds for this player's class and gender, and fits an item's
 * icon into a slot.
 */
#include "screens/item_cell.h"

#include "core/common_func.h"
#include "logic/hero_data.h"

#include <algorithm>

namespace {

// "z", "f" and "d" for the classes, "m" and "w" for the genders; "" for a role that has none yet.
std::string letter(const char* letters, std::int64_t number, std::size_t count) {
    // The cast turns a negative number into a huge one, so the range check rejects it just like 0.
    const auto index = static_cast<std::size_t>(number);
    return index >= 1 && index <= count ? std::string(1, letters[index - 1]) : "";
}

} // namespace

Reward rewardOf(const Value& cell, const RewardFields& fields) {
    const std::string job = letter("zfd", HeroData::getJob(), 3);
    const std::string gender = letter("mw", HeroData::getGender(), 2);
    // Indexed by the cell's type. For class 1 and gender 2 the keys are the common field, "z", "w"
    // and "zw".
    const std::string keys[] = {fields.item, job, gender, job.empty() || gender.empty() ? "" : job + gender};
    const std::int64_t type = cell["type"].num();
    if (type < 0 || type > 3) return {};
    return {cell[keys[type]].num(), cell[fields.count].num(), cell[fields.bound] == Value(true)};
}

void showItem(Widget& slot, const Reward& reward) {
    NodePtr icon = CommonFunc::getItemIcon(reward.item, reward.count, reward.bound);
    if (!icon) return;
    const Size room = slot.size(), own = icon->size();
    icon->setPosition({room.w / 2, room.h / 2});
    // The smaller ratio keeps the whole icon inside: 100 by 50 in a slot of 80 by 80 is scaled by
    // 0.8. An empty size skips the division.
    if (own.w > 0 && room.w > 0) icon->setScale(std::min(room.w / own.w, room.h / own.h));
    slot.removeChildren();
    slot.addChild(std::move(icon));
    slot.onTap([item = reward.item, bound = reward.bound] { CommonFunc::showItemTips(item, bound); });
}
