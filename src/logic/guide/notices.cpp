// Announces the next function, gift or skill that the player gets.
#include "core/gd_game.h"
#include "core/guide_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/companions/user_hero.h"
#include "logic/guide/parts.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "value/numbers.h"
#include "value/run.h"

namespace {

constexpr char noticeIcon[] = "NewFunctionNoticePanel";

// Set on each refresh, even if there is nothing to announce, so that mainQuestChanged doesn't
// repeat the search for the same quest.
Run<std::int64_t> noticedDuring; // the main quest

// What the main quest announces goes before what rebirths and level announce. The quest's
// "warsoul" is passed over once the player has a hero. The result is empty if the function found
// by level is already open.
std::string nextFunction() {
    const std::string byQuest = gdGame::getNewFunctionNoticeNameByQuest(getMainLineQuest().id);
    if (!byQuest.empty() && !(byQuest == "warsoul" && g_user_hero_get_count() > 0)) return byQuest;
    const std::string byLevel = gdGame::getNewFunctionNoticeNameByLvl(roleRebirths(), HeroData::getLevel());
    return gdGame::getFunctionIsOpen(byLevel) ? "" : byLevel;
}

const char* weaponIcon() {
    if (HeroData::getJob() == UserData::CARRER_ZS) return "new_func_shenbin_zhanshi.png";
    if (HeroData::getJob() == UserData::CARRER_FS) return "new_func_shenbin_fashi.png";
    return "new_func_shenbin_daoshi.png";
}

} // namespace

void vlguide::hideNewFunctionNotice() { closeScreen(noticeIcon); }

void vlguide::onShowNewFunctionNotice() {
    // Closes the old notice before the search, so that it also goes away when no next function is
    // found.
    hideNewFunctionNotice();
    *noticedDuring = getMainLineQuest().id;
    const std::string function = nextFunction();
    const Value row = gdFunctionList[function];
    if (!row) return;
    put("notice_funcname", function);
    put("notice_name", row["name"].text());
    put("notice_reborn", row["needReborn"].num());
    put("notice_level", row["needLevel"].num());
    openScreen(noticeIcon);
}

void vlguide::mainQuestChanged() {
    if (getMainLineQuest().id != *noticedDuring) onShowNewFunctionNotice();
}

void vlguide::refreshGiftNotice() {
    onShowNewFunctionNotice(); // first, because both notices store their level under the same key
    const std::int64_t claimed = HeroData::getProp(EntityProp::attr_guide_step);
    // A role without rebirths sees no gift below level 20, while a reborn role sees it at any
    // level.
    if (claimed < 0 || (roleRebirths() <= 0 && HeroData::getLevel() < 20)) return;
    // The number of claimed gifts serves as the index of the next one: with 2 claimed, gift 2 is
    // looked up, as they count from 0.
    const auto gift = gdGame::getNewFunctionNoticeDataByIdx(claimed);
    if (!gift) return;
    put("notice_level", gift->needLevel);
    // A gift's idx is one less than its member of EntityProp, hence the - 1. The picture of this
    // gift depends on the player's job.
    put("notice_icon", gift->idx == EntityProp::GuideStep_Shenbin - 1 ? weaponIcon() : gift->icon);
    put("notice_idx", gift->idx);
    put("notice_iconname", gift->iconname);
}

// Skill numbers that differ only in the last digit are levels of one skill. If a book teaches 1203
// and the top is 1205, the panel opens for a role that knows 1203 or 1204, but not for 1202 or
// 1205. If it teaches 1201, knowing 1202 already prevents it. A role that knows no level of the
// skill gets the panel too.
void vlguide::showNewSkill(std::int64_t item, std::int64_t iid) {
    const auto [taught, top] = g_get_item_data_ex(static_cast<int>(item));
    for (const Key& skill : HeroData::getSkills()) {
        const std::int64_t known = skill.number();
        if (known / 10 != taught / 10) continue;
        if (taught % 10 == 1 ? known > taught : known < taught || known >= top) return;
    }
    put("value_1", item);
    put("value_2", iid);
    openScreen("NewSkillPanel", 0, 0, 0, 0, "guide:showNewEquip");
}

void showNewGift(std::int64_t item) {
    // The item may come with a negative sign, and the panel gets it without: -5 is stored as 5.
    vlguide::put("value_1", magnitude(item));
    openScreen("NewGiftPanel", 0, 0, 0, 0, "guide:showNewGift");
}
