// Changes the role and restores a lost connection in the order that docs/core.md gives to the core's team.
#include "game.h"

#include "core/common_func.h"
#include "core/game_data.h"
#include "core/honour.h"
#include "host/core/role_release.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "host/sample/item_offers.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/client/user_data.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/user_pet.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_goods.h"
#include "logic/items/trade_bank_items.h"
#include "logic/items/useritem_fun.h"
#include "logic/main/function_menu.h"
#include "logic/people/mailbox.h"
#include "logic/people/team_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/skills/shortcut_slot.h"
#include "logic/state/record_lists.h"
#include "logic/world/hud_rules.h"
#include "logic/world/map_rules.h"
#include "play.h"
#include "value/global.h"
#include "value/text.h"

namespace {

constexpr std::int64_t potion = 50017;

// Puts the sizes of the role's lists into one line, so that a test can compare them all at once.
// The last number counts the top level of gdFashList, not the single looks below it.
std::string belongings() {
    return format("%d items, %d pets, %d companions, %d mails, %d looks", gdUserItem.items().size(),
                  g_user_pet_get_count(), g_user_hero_get_count(), mailsOldestFirst().size(),
                  gdFashList->size());
}

// Gives the role its id, job, gender and level before it arrives on the map. The tests use it both
// for another role and for the return after a lost connection, so it must not add anything that
// the server lists.
void enterGame(std::int64_t role) {
    HeroData::setPID(role);
    HeroData::setJob(1);
    HeroData::setGender(1);
    setLevel(60);
    using namespace EntityProp;
    // -1 marks an attribute that hasn't been received. Such a one becomes 0, while a value that is
    // already there is kept.
    for (const int property :
         {attr_rebornrqeitem, attr_pkvalue, attr_combat_data_num, attr_horse_exp, attr_guild_contribution})
        if (HeroData::getProp(property) == -1) setProp(property, 0); // the server hasn't sent it
    arriveOnMap();
}

// What the server sends for a role that owns a few things.
void receiveBelongings() {
    // One stack of 11 potions and the weapon make the 2 items that the tests expect, next to one
    // pet and one mail.
    giveItem(potion, 11);
    placeItem({ItemPosition::ItemPosition_Equip_Weapon, 101070});
    // The three calls share the number 1 and together make a single pet, with 7001 as its iid.
    g_all_user_pet_create(1);
    g_set_user_pet_iid(1, 7001);
    g_user_pet_add(1);
    gdvorlen::set_sub_data("mail", "maillist", 9001, "title", "欢迎");
}

// Empties what the server is going to list again, so that a second listing doesn't double it. The
// role itself isn't released. Afterwards the lists have to arrive first and enterGame has to
// follow.
void prepareReconnect() {
    leaveMap();
    gdvorlen::clear_module("scene"); // without the map that was left: a reconnect is no journey
    // This has to come after the module is cleared, which would remove the value again.
    gdvorlen::set_data("scene", "has_enter_scene", 0);
    g_reset_player_attrs();
    clearListsOfRole();
    HeroData::clearAllSkill();
    gdvorlen::clear_sub_all("hero", "buff_list");
    gdvorlen::clear_sub_all("mail", "maillist");
}

} // namespace

TEST_CASE("the next role has nothing of the last one, and a reconnect doubles nothing") {
    Game game;
    // Sets a version other than 0, so that the 0 after the release proves that it was reset.
    g_shop_item_setVision(1, 5);
    REQUIRE(belongings().find(" 0 ") == std::string::npos);
    game.open("BagMainPanel");
    game.reach("ArtifactTopDetail"); // it would activate an artifact of the next role
    releaseRole(game.host);
    CHECK(game.host.openScreens().empty());
    enterGame(2);
    CHECK(belongings() == "0 items, 0 pets, 0 companions, 0 mails, 0 looks");
    CHECK(HeroData::getProp(EntityProp::attr_gold) == 0);
    CHECK(g_shop_item_getVision(1) == 0); // the next server may have other goods under the same version

    receiveBelongings();
    game.open("BagMainPanel");
    CHECK(game.takeNotes().size() == 1); // outside a reconnect, the potions cause a toast
    prepareReconnect();
    // In a reconnect the lists arrive before the role is back on the map, so the potions count as
    // listed again, not as gained, and no toast is due.
    receiveBelongings();
    enterGame(2);
    // These are the numbers of a single listing. Without the clearing, the potions would add up to
    // 22.
    CHECK(belongings() == "2 items, 1 pets, 0 companions, 1 mails, 0 looks");
    CHECK(CommonFunc::getItemCount(potion) == 11);
    CHECK(game.takeNotes().empty());
}

TEST_CASE("what the server lists again is neither used nor put on nor offered as new") {
    Game game;
    // Each of these items would cause a request or an offer if it counted as new: two can be used,
    // and the coat can be put on.
    const auto listBag = [] {
        constexpr int skillBook = 50059, quickUse = 50138, weakerCoat = 103060;
        for (const int item : {skillBook, quickUse}) giveItem(item);
        giveItem(weakerCoat, 1, false, Opcode::Op_PlayerLvlup20);
    };
    const auto listWorn = [] { placeItem({ItemPosition::ItemPosition_Equip_Cloth, 103070}); };
    releaseRole(game.host);
    listBag();
    listWorn();
    enterGame(2);
    beginItemOffers(game.host);
    // Gives an offer or a search that was started by mistake the time to act. Without the wait, an
    // empty list of messages would prove little.
    game.wait(8);
    CHECK(game.allSent().empty());

    enterEvent(EID::tf);
    REQUIRE(game.isOpen("TowerDefencePanel"));
    game.give(potion); // starts a search for better equipment
    // Takes away what was sent so far, so that the checks below see only what the reconnect
    // causes.
    game.allSent();
    prepareReconnect();
    CHECK_FALSE(game.isOpen("TowerDefencePanel"));
    listBag();
    // For this second the bag is known but the worn coat isn't, so the weaker coat competes with
    // an empty place. It must not be put on before the lists are complete.
    game.wait(1); // the rest is late
    listWorn();
    enterGame(2);
    game.wait(8);
    CHECK(game.allSent().empty());

    reportItems();
    game.wait(8);
    CHECK(game.allSent().empty());
    // Both offers are screens that exist even when there is nothing to offer, so what counts is
    // whether they can be seen.
    for (const char* offer : {"QuickUsePanel", "BetterEquipItem"})
        CHECK_FALSE(game.host.screen(offer)->isVisible());
}

TEST_CASE("a better piece that the role has got while the connection was lost is put on") {
    Game game;
    beginItemOffers(game.host);
    game.wait(20);
    game.allSent();
    prepareReconnect();
    // The coat arrives while the role is off the map. Nothing may be sent during the next 8
    // seconds, but the comparison isn't lost: after the arrival, the request names exactly this
    // piece by its iid.
    const ItemPtr coat = giveItem(103060);
    game.wait(8);
    CHECK(game.allSent().empty());
    enterGame(2);
    game.wait(8);
    CHECK(game.sent() == itemUse(coat->iid, ItemPosition::ItemPosition_Equip_Cloth, 1));
}

TEST_CASE("no companion is requested before the server has listed the one that the role has") {
    Game game;
    releaseRole(game.host);
    const auto isRequested = [&game] {
        // The quest asks for a companion in both calls. Only enterGame lies between them, so the
        // first result must come from the list that the server still owes.
        setQuest(QuestProp::line_Main, {1010, QuestProp::state_NotFinished});
        g_get_isneed_active_warsoul();
        return game.isOpen("HeroloadingPanel");
    };
    CHECK_FALSE(isRequested());
    enterGame(2);
    CHECK(isRequested());
}

TEST_CASE("every role keeps its settings when the player changes the role, also after a restart") {
    constexpr const char* setting = "hide_wing";
    std::int64_t first = 0;
    {
        // The inner block ends this Game before a Host is built, so the setting has to outlast it.
        Game game;
        first = game.role.id;
        saveForRole(setting, 1);
    }
    // The second round checks that the setting also survives when another role has been played in
    // between.
    for (const std::int64_t next : {first + 1, first + 2}) {
        Host restarted;
        releaseRole(restarted);
        const Rows guides("gdGuide",
                          "privilege = { { x = 1, y = 1, width = 1, height = 1, guide_type = 0 } }");
        enterGame(next); // saves the first settings of this role
        CHECK(savedForRole("already_enter_game") == 1);
        CHECK(savedForRole(setting) == 0);
        CHECK(UserData::getSubData(first, setting) == 1);
        CHECK(restarted.errors.empty());
    }
}

TEST_CASE("a new role doesn't get what an earlier run has saved for its id, and the others keep theirs") {
    constexpr const char* mark = "firstGuidToCloseGuangYiCloseBtn";
    std::int64_t old = 0;
    {
        Game game;
        old = game.role.id;
        UserData::setData(VLUserData::BGM_OFF, 1);
        saveForRole(mark, 1);
        // The new role leaves traces of its own: a filled shortcut, a story that was seen and the
        // same mark. A role that is created after the restart could get the same id and would then
        // find them.
        way::in(Situation::NewRole)(game.host);
        ShortcutSlot{1}.fill(1, 10000);
        markStorySeen(7);
        saveForRole(mark, 1);
    }
    Host restarted;
    way::in(Situation::NewRole)(restarted);
    CHECK(UserData::getemptyFast() == 1);
    // An empty Value means that nothing is saved, which differs from a saved 0.
    CHECK(savedForRole("story_id7") == Value());
    CHECK(savedForRole(mark) == Value());
    CHECK(savedForRole("already_enter_game") == 1);
    CHECK(UserData::getSubData(old, mark) == 1);
    // This setting is stored without a role, so clearing what belongs to the new role's id must
    // leave it alone.
    CHECK(UserData::getData(VLUserData::BGM_OFF) == 1);
}

namespace {

// What the core knows about a role. The lists hold more than these numbers, but each starts with the role.
Texts allAbout(const Host& host) {
    Texts all;
    // A std::function, because the code has to call itself for each nested table. It writes one
    // line for each value, with the path of keys that leads to it.
    const std::function<void(const Value&, const std::string&)> list = [&](const Value& value,
                                                                           const std::string& path) {
        if (!value.isTable()) return all.push_back(path + " = " + value.text());
        // A key that is passed over takes everything below it along. Under DATA_DEPEND_PID the
        // keys are role ids, and only the one of the host's role is followed.
        for (const Key& key : value.keys()) {
            // What belongs to the server, to the account, or to another role
            if (key.text().starts_with("world_") || key.text().starts_with("player_list") ||
                (path.ends_with(VLUserData::DATA_DEPEND_PID) && key != host.role.id))
                continue;
            list(value[key], path + " " + key.text());
        }
    };
    // Has to come before the walk, so that the record includes what the answer leaves in the core.
    serve(Message(Network::MsgGetGuildsInfoRequest).int16(1).int16(8));
    list(globalValue("gdvorlen"), "");
    for (const ItemPtr& item : gdUserItem.items())
        all.push_back(format("item %d at %d", item->sid, item->position));
    for (const auto& [attribute, value] : host.role.combat)
        all.push_back(format("strength %d is %d", attribute, value));
    all.push_back(belongings());
    // Here, too, the answer has to be in before the entries on sale are counted.
    serve(Message(Network::MsgTradeBankGetItemListRequest).int32(ItemProp::Self));
    all.push_back(format("%d friends, %d in the team, %d to buy back, %d on sale, honour %d, title %d",
                         host.role.friends.size(), g_team_data_size(), gdRepoItemData->size(),
                         (*gdTradeBankitemData)[ItemProp::Self].entries.size(), CommonFunc::getheroHonour(),
                         int(GameData::getHeadNameIsWorn(1))));
    return all;
}

// Gives the role three potions and sends a message about one of them. It suits a message that
// consists of the item's iid and an amount.
void sell(Game& game, std::uint32_t message) {
    serve(Message(message).int64(game.give(potion, 3)->iid).int32(1));
}

// Changes as much as possible of what the server keeps for a role, so that a part which isn't
// reset for the next role shows up in the records. The requests go straight to the server, without
// the checks of the screens.
void beBusy(Game& game) {
    const auto ask = [](int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0) {
        serve(functionRequest(function, x, y, z));
    };
    // The gold comes first, so that the requests that cost gold don't fail for lack of it.
    setProp(EntityProp::attr_gold, 100000);
    ask(FuncProp::MJTZ_Create_Team);
    ask(FuncProp::get_lvl20_gift);
    ask(FuncProp::offline_guaji, 2, 0, 1);
    serve(Message(Network::MsgGetReturnGoldRequest));
    serve(Message(Network::MsgOpenHeadTitleRequest).int32(1));
    serve(Message(Network::MsgOpenHonorByGoldRequest).int32(1));
    sell(game, Network::MsgItemOperationRequestSell);
    serve(Message(Network::MsgTradeBankSetItemOnRequest)
              .int16(1)
              .int64(game.give(potion, 3)->iid)
              .int32(1)
              .int32(9)
              .int32(ItemProp::Things_gold));
    serve(Message(Network::MsgImprisonPetRequest).int32(g_user_pet_get_by_num(2)->iid));
    // Must follow the two sales above, since the potions that they give need room in the bag.
    fillBag();
    owe([] { giveReward({coins, 5000}); });
    saveForRole("hide_wing", 1);
    serve(Message(Network::MsgGuildDeclareWarRequest).int32(3002).int32(1));
    // The war is declared while the role is still in a guild. The application after this needs a
    // role without one.
    way::in(Situation::NoGuild)(game.host);
    serve(Message(Network::MsgApplicationToGuildRequest).int32(3002));
    serve(Message(Network::MsgGetCrossInfoReq));
}

} // namespace

TEST_CASE("a new role has and can do the same after a busy role as on a server that has just started") {
    std::vector<Texts> records;
    for (const bool isSecond : {false, true}) {
        Game game;
        game.host.answers = true;
        // This is the only difference between the two rounds: in the second, another role has used
        // the server before the new one is created.
        if (isSecond) beBusy(game);
        way::in(Situation::NewRole)(game.host);
        records.push_back(allAbout(game.host));
        // Leaves time for whatever is still scheduled for the former role to reach the new one.
        game.wait(200, 0.5);
        records.push_back(allAbout(game.host));
        // The new role does the same in both rounds, so a limit that the former role has used up
        // shows in the third record.
        beBusy(game);
        records.push_back(allAbout(game.host));
    }
    for (const int moment : {0, 1, 2}) {
        CAPTURE(moment);
        // Each round adds three records, so 0 and 3, 1 and 4, and 2 and 5 belong to the same
        // moment.
        Texts &first = records[moment], &second = records[moment + 3], differences;
        // The set difference needs sorted ranges. It also notices repeated lines: one that is in
        // the first record once and in the second twice is reported once.
        std::ranges::sort(first);
        std::ranges::sort(second);
        std::ranges::set_symmetric_difference(first, second, std::back_inserter(differences));
        for (const std::string& difference : differences) FAIL_CHECK(difference);
    }
}
