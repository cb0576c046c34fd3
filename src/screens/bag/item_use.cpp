/*
 * Decides what using an item does by walking an ordered table of rules. useItem() finds the owned
 * item, skips the rules for the other window, and takes the first rule whose test fits. Its checks
 * must pass before its action runs, and a failed check ends the use. Rules for particular items
 * stand first, then those for items that the server uses, and last one broad rule for each window.
 * A new rule therefore has to stand above any broader one that would also fit its item.
 */
#include "screens/bag/item_use.h"

#include "core/enums.h"
#include "core/gd_game.h"
#include "core/items.h"
#include "core/scene_func.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/enums.h"
#include "logic/events/server_days.h"
#include "logic/items/composition_master.h"
#include "logic/items/fragment_ids.h"
#include "logic/items/item_rules.h"
#include "logic/items/item_store.h"
#include "logic/items/use_rules.h"
#include "logic/items/wear.h"
#include "logic/notices/client_error.h"
#include "logic/notices/func_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/store.h"
#include "logic/state/world_data.h"
#include "screens/parts/questions.h"
#include "value/text.h"

namespace {

using namespace UseRules;

// The use of an item that the player owns.
struct OwnedUse : Use {
    // Both references are meant for the length of useItem(). A callback that runs later has to
    // copy what it needs, as askToUse() does with the instance id.
    ItemUser& user;
    const Item& item;
};

// The first rule that applies decides. A rule without an action only checks, and one that
// `continuesAfterwards` lets later rules act too.
struct Rule {
    enum Where { Anywhere, InBag, InCharacter } where;
    Test applies;
    // An empty list lets every item through that the rule applies to.
    std::vector<Check> checks;
    std::function<void(const OwnedUse&)> act = {};
    bool continuesAfterwards = false;
};

// Which items a rule is for.
Test named(const char* layoutKey) { // the layout holds the item's id
    // Reads the id at each test, not when the static table is built.
    return [layoutKey](const Use& use) { return use.sid == SystemFunc::getLayoutValue(layoutKey); };
}
Test either(Test one, Test other) {
    return [=](const Use& use) { return one(use) || other(use); };
}
bool any(const Use&) { return true; }

Test ofCategory(int category) {
    return [category](const Use& use) { return use.row()["cate"].num() == category; };
}
// These items get the action `nothing` in the bag: the rule takes the tap, so no later rule can
// act on it.
bool isLegend(const Use& use) {
    return use.row()["cate"].num() == ItemCategory::EQUIP && IdSet{{41, 48}}(use.row()["type"].num());
}

// Items that the server uses. The client uses all others by itself.
Test served(Test which) {
    // Both tests have to hold. Since `served(any)` closes this group in the table, the rules after
    // it only meet items whose `canuse` isn't 0, and fashion.
    return [which](const Use& use) {
        return use.row()["canuse"].num() == 0 && use.row()["cate"].num() != ItemCategory::FASHION &&
               which(use);
    };
}
// If the interaction flag is set, the test fails for talismans too, and they fall through to the
// later rules.
bool isTalisman(const Use& use) {
    return use.sid >= SystemFunc::getLayoutValue("BloodTalismanItemIDMin") &&
           use.sid <= SystemFunc::getLayoutValue("BloodTalismanItemIDMax") &&
           gdvorlen::get_data("hero", "bag_interaction_flag").num() == 0;
}

// Conditions, each with what the player is told if it fails.
Act says(const char* key) {
    // Only the pointer is kept, so the key has to be a literal or live as long as the rules. The
    // same goes for the names given to named() and open().
    return [key](const Use&) { g_client_errorcode_notify(key); };
}
// Serves both as an action that ends the search without effect and as a silent refusal.
void nothing(const Use&) {}

Check open(const char* function, const char* text = "error_function_Unopen") {
    return {[function](const Use&) { return gdGame::getFunctionIsOpen(function); }, says(text)};
}
Check reborn(int least, const char* text) {
    // Compares the number of rebirths, whatever the player's level is.
    return {[least](const Use&) { return roleRebirths() >= least; }, says(text)};
}
Check companion(Act refuse) {
    return {[](const Use&) { return bool(g_user_hero_get_by_num(1)); }, std::move(refuse)};
}
bool hasLevel(const Use& use) { return HeroData::getLevel() >= use.row()["req_level"].num(); }
// A rebirth requirement replaces the level requirement. With `rebornlvl` 2 and `req_level` 80, a
// player with 2 rebirths passes at any level. With `rebornlvl` 0, only level 80 counts.
bool isGrown(const Use& use) {
    const std::int64_t rebirths = use.row()["rebornlvl"].num();
    return rebirths > 0 ? roleRebirths() >= rebirths : hasLevel(use);
}
// A `reqherolv` of 0 or less means that the item needs no companion.
bool hasCompanionIfNeeded(const Use& use) {
    return use.row()["reqherolv"].num() <= 0 || g_user_hero_get_by_num(1);
}
// Passes without a companion, so it has to be paired with hasCompanionIfNeeded(), which refuses
// that case with a message of its own.
bool isCompanionGrown(const Use& use) {
    const UserHeroPtr hero = g_user_hero_get_by_num(1);
    return !hero || hero->lvl > use.row()["reqherolv"].num();
}
const Check onOwnServer{[](const Use&) { return !isOnCrossServer(); }, says("error_CrossServerCantuse")};

Act needs(const char* text, int rebirths, int atLevel) {
    return [=](const Use&) {
        const std::string pattern = layout_errorcode[text].text();
        // With 0 rebirths the text gets only the level, otherwise both numbers in this order. So
        // (3, 80) needs a text with two places, and (0, 75) one with a single place.
        g_client_errorcode_notify_with_str(rebirths ? format(pattern, rebirths, atLevel)
                                                    : format(pattern, atLevel));
    };
}

// What using the item does.
Act leadsTo(int npc) {
    return [npc](const Use&) { SceneFunc::teleportToNpc(npc); };
}
void openLegends(const Use&) {
    closeScreen("BagMainPanel");
    openScreen("PassingEquipPanel");
}
void openStoneBox(const OwnedUse& use) {
    openScreen("RandomStoneBoxPanel");
    use.user.screen.close();
}
// Sends nothing here: the question gets the instance id and sends the use itself once the player
// confirms.
void askToReplace(const OwnedUse& use) { openScreen("jyjzconfirm", use.sid, use.item.iid); }

// Shows the entry of the section that takes the fragment. Stops the auto-fight, which would keep the master's
// window from opening.
Act composes(Composition::Section section, int firstFragment) {
    return [=](const Use& use) {
        SceneFunc::closeAutoAttack();
        // Entries count from 1: the section's first fragment gives entry 1, and the id after it
        // entry 2.
        Composition::goToMaster(section, static_cast<int>(use.sid) - firstFragment + 1);
    };
}

void handToClient(const Use& use) { FuncHandler(FuncProp::item_use, use.sid); }
// Anything that has a place on the body is worn or taken off. The rest is used up, normally one
// piece at a time: of a stack of 5, one is sent, or all 5 if the item is meant for batches.
void request(const OwnedUse& use) {
    if (const int place = Items::getEquipPutOnPositionByiid(use.item.iid))
        return wearOrTakeOff(use.item.iid, place);
    const bool wholeStack = ItemCheckSpecialBatchedUsing(use.sid);
    requestItemUse(use.item.iid, 0, wholeStack ? use.item.count : 1);
}
void sendCard(const OwnedUse& use) {
    // The whole stack goes in one request, which also carries the sid, where the plain use sends
    // 0.
    requestItemUse(use.item.iid, use.sid, use.item.count);
    use.user.handBookItem = use.item.iid;
}

// Blesses at once up to a luck of 5, asks first at 6, and refuses at 7, the top.
void blessWeapon(const OwnedUse& use) {
    constexpr int top = 7;
    // Ignores taps while a blessing is under way or the question is open, as the luck read below
    // could be out of date by the answer. The {1} has to match the argument that `bless` sends, or
    // the pending request isn't recognised.
    if (isPending({FuncProp::bless_weapon, {1}}) || use.user.blessingQuestion) return;
    const std::int64_t luck = gdUserItem.at(ItemProp::ItemPosition_Equip_Weapon)->value(ItemProp::Item_Lucky);
    const auto bless = [] { sendOnce(FuncProp::bless_weapon, 1); };
    if (luck == top) return g_client_errorcode_notify_with_str("幸运值已达最大，无法使用");
    if (luck != top - 1) return bless();
    // Kept in the ItemUser so that the next tap can see that the question is still open.
    use.user.blessingQuestion = openFloatPanel(use.user.screen, 128, [bless](bool confirmed) {
        if (confirmed)
            bless();
        else
            showMainInterface();
    });
}
void askToUse(const OwnedUse& use) {
    // Opened on the parent of the user's screen. Only the instance id is captured, because `use`
    // is gone by the time the player answers.
    openFloatPanel(*use.user.screen.parent(), 129, onYes([iid = use.item.iid] { requestItemUse(iid); }));
}

// The table is built once, at the first call, but its tests and checks run at each use and so see
// the player's current state.
const std::vector<Rule>& itemUseRules() {
    using enum Rule::Where;
    constexpr int tooLow = Error::NotEnoughLevel;
    // In is(), an inner pair such as {50264, 50273} stands for a range of ids and a loose number
    // for one id. The two teleports that end in `true` don't end the search, so the same item also
    // meets a later rule.
    static const std::vector<Rule> rules = {
        // items with a screen or an NPC of their own
        {InBag, is(ItemCheckCrossServerUsing), {onOwnServer}},
        {InBag, isLegend, {}, nothing},
        {InBag, is({51065, 51066}), {}, openLegends},
        {InBag, either(ofCategory(10), is({51067})), {open("Zodiac")}, opens("MainPanel", 8)},
        {InBag, is({51008}), {open("main_guang_yi")}, opens("MainPanel", 4)},
        {InBag,
         is({51046}),
         {open("Prepaid_phone_dial"), {[](const Use&) { return g_check_is_weekend(); }, fails(19165)}},
         opens("OS_ZhuanpanPanel")},
        {InBag,
         is({60003}),
         {{[](const Use& use) {
               return roleHasBoth(use.row()["rebornlvl"].num(), use.row()["req_level"].num());
           },
           says("errer_role_level_not_enough")}},
         openStoneBox},
        {InBag, is({51044}), {}, leadsTo(11135)},
        {InBag, is({51069}), {}, leadsTo(11136)},
        {InBag, is({51031}), {reborn(2, "error_level_not_enough")}, opens("ForgeButtonPanel", 4)},
        {InBag, is({51001, 51002}), {open("duan_zao")}, opens("ForgeButtonPanel", 1)},
        {InBag, is({51043}), {open("ji_neng")}, opens("MainPanel", 2)},
        {InBag, is({51041}), {reborn(7, "error_zhuanyi_level_not_enough")}, opens("ForgeButtonPanel", 7)},
        {InBag, is({51035}), {}, leadsTo(11131)},
        {InBag,
         is({{Fragment::firstFashion, Fragment::firstFashion + 1}}),
         {level(50, fails(19161))},
         composes(Composition::Fashion, Fragment::firstFashion)},
        {InBag,
         is({{Fragment::firstWeapon, Fragment::firstWeapon + 1}}),
         {level(50, fails(19161))},
         composes(Composition::Weapons, Fragment::firstWeapon)},
        {InBag, is({51032}), {reborn(1, "error_zhuzao_level_not_enough")}, opens("ForgeButtonPanel", 3)},

        // items for the companion
        {InBag,
         is({{50261, 50263}}),
         {companion(says("error_hero_Unopen")), open("ws_aptitude", "error_warsoulopenlevel")},
         opens("ZhanhunMainPanel", 2)},
        {InBag,
         is({{50264, 50273}, 50288, 50289}),
         {companion(says("error_hero_Unopen"))},
         [](const Use& use) { openScreen("ZhanhuntianfuPanel", use.row()["datax"], use.sid); }},
        {InBag, is({50216}), {companion(says("error_hero_Unopen"))}},

        {InBag, is({51018}), {{hasLevel, fails(tooLow)}}, leadsTo(11127)},
        {InBag, is({51019}), {{hasLevel, fails(tooLow)}}, leadsTo(11132)},
        {InCharacter, is({51018}), {}, leadsTo(59), true},
        {InCharacter, is({51019}), {}, leadsTo(21), true},
        {InCharacter, is({50174}), {}, askToUse},
        {Anywhere, [](const Use& use) { return g_jyjz_isneedcover(use.sid); }, {}, askToReplace},
        {InBag, [](const Use& use) { return g_xingyun_isneedcover(use.sid); }, {}, askToReplace},
        {InBag,
         either(ofCategory(ItemCategory::STONE), is({51042})),
         {onOwnServer,
          {[](const Use&) { return roleHasBoth(3, 80); }, needs("error_rebornopenfunction", 3, 80)}},
         opens("ForgeButtonPanel", 8)},
        {InBag, is({{50601, 50715}}), {level(75, needs("error_lvlopenfunction", 0, 75))}, sendCard},

        // items that the server uses
        {Anywhere, served(isTalisman), {}, opens("MainPanel", TAGPanel::TAG_MagicWeapon_Panel, 1)},
        {Anywhere, served(named("guildCreateCard")), {}, handToClient},
        {Anywhere, served(named("petChangeNameCard")), {}, opens("MainPanel", TAGPanel::TAG_Pet_Panel, 0, 1)},
        {Anywhere, served(is({50242})), {}, opens("RenamePanel")},
        {Anywhere, served(is({50154})), {}, blessWeapon},
        {Anywhere,
         served(is({50191, 50211})),
         {companion(fails(18031)),
          {[](const Use&) { return HeroData::getLevel() >= gdItems[50191]["req_level"].num(); },
           fails(tooLow)}},
         opens("HeroTransferPanel")},
        {Anywhere, served(named("bloodCrystal")), {}, opens("MainPanel", TAGPanel::TAG_Merge_Panel, 52)},
        {Anywhere, served(is(ItemCheckSpecialClientUse)), {}, handToClient},
        {Anywhere, served(any), {}, request},

        // items that the client uses by itself
        {InBag,
         any,
         {{isGrown, fails(tooLow)},
          {isCompanionGrown, nothing},
          {hasCompanionIfNeeded, fails(Error::FeaturesNotYetOpen)}},
         handToClient},
        {InCharacter,
         any,
         {{hasLevel, fails(tooLow)},
          {isCompanionGrown, fails(tooLow)},
          {hasCompanionIfNeeded, fails(Error::FeaturesNotYetOpen)}},
         handToClient},
    };
    return rules;
}

} // namespace

// Does nothing if the instance is no longer in the bag. The caller keeps `user` between calls, as
// it remembers the open question and the last card.
void useItem(ItemUser& user, std::int64_t iid) {
    const ItemPtr item = gdUserItem.byIid(iid);
    if (!item) return;
    const OwnedUse use{{item->sid}, user, *item};
    // Naming the place to skip, and not the one to keep, leaves the Anywhere rules in for both
    // windows.
    const Rule::Where elsewhere = user.place == ItemUser::Bag ? Rule::InCharacter : Rule::InBag;
    for (const Rule& rule : itemUseRules()) {
        if (rule.where == elsewhere || !rule.applies(use)) continue;
        // A refused item must not reach the broader rules further down, which might let it
        // through, so this returns instead of trying the next rule.
        if (!passes(rule.checks, use)) return;
        // The rule was only a hurdle. Item 50216, for example, needs a companion here and is then
        // handled by a later rule.
        if (!rule.act) continue;
        rule.act(use);
        if (!rule.continuesAfterwards) return;
    }
}
