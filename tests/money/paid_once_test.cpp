// A slow connection: the player taps again before the answer arrives.
#include "forge/forge.h"
#include "play.h"

#include "core/items.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/activity/active_points.h"
#include "logic/activity/instances.h"
#include "logic/activity/island.h"
#include "logic/client/user_data.h"
#include "logic/companions/user_hero.h"
#include "logic/items/legend_slot.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "whole/every_screen.h"

using namespace EntityProp;

namespace {

using Act = std::function<void(Game&)>;

// One row of the table that payments() returns. Two tests run each row through the same steps, so
// a row has to describe an action that ends in exactly one message, equal to what request()
// builds. setUp may be empty, since both tests check it before calling; tap, request and refuse
// are called unchecked and must be set.
struct Payment {
    const char* what;
    const char* screen;
    Act setUp; // runs before the screen is opened
    Act tap;   // up to the question, if one is asked
    // Built on demand, since the rows exist before there is a game: the potion's message, for
    // example, looks up an item that setUp gives first.
    std::function<Message()> request;
    Act refuse;
    bool outlastsScreen = true; // the request is still pending when the player opens the screen again
};

// The gold amount is also the starting point of the sample server's charge test, which expects
// 90000 - 8888 at the end. Change both together.
void rich(Game&) { setProps({{attr_gold, 90000}, {attr_money, 900000}}); }

// Taps the widgets in the given order, so {"artifact5", "Button_Jihuo"} chooses the artifact first
// and presses the button second. The list is captured by value because the returned action
// outlives this call.
Act taps(std::vector<const char*> widgets) { // by name or caption
    return [=](Game& game) {
        for (const char* widget : widgets) way::tap(widget)(game.host);
    };
}

// Defers building the message until the test asks for it. Arguments that a row leaves out are sent
// as 0.
std::function<Message()> asks(int function, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0) {
    return [=] { return functionRequest(function, x, y, z); };
}

// For requests that are answered by function number. The number has to be the one the row's
// request was sent with, or the refusal would belong to another purchase.
Act refuses(int function) {
    return [=](Game& game) { game.refuse(function, Error::NotEnoughGold); };
}
// For requests with a message type of their own: their outcome is announced as a "msg_finish"
// event, told apart by its source name. The error comes first among the five values, and the item
// id, where there is one, second.
Act refuses(const char* source) {
    return [=](Game&) { g_dispatcherEvent("msg_finish", source, "", {Error::NotEnoughItem, 0, 0, 0, 0}); };
}

// Answers any open question with yes. Returns whether there was one.
bool agree(Game& game) {
    // Gives a question time to open before looking for it; the wait at the end lets the confirmed
    // request go out before the caller counts messages. A call thus takes at least 0.8 seconds,
    // even when nothing was asked.
    game.wait(0.4);
    // Both panels are looked up before either is answered, so a panel that opens in response to
    // the yes is left open and isn't reported.
    const bool isFloating = game.isOpen("FloatPanel"), isShop = game.isOpen("mysteriousshoptip");
    if (isFloating) sayYes(game);
    if (isShop) game.tap("mysteriousshoptip", "Button_confirm");
    game.wait(0.4);
    return isFloating || isShop;
}

// Compares the whole list of messages, so a duplicate or an additional message fails as much as a
// missing one. Reading the list also empties it, which lets the next check start from nothing.
void checkSends(Game& game, const Act& tap, const Message& request) {
    tap(game);
    agree(game);
    CHECK(game.allSent() == std::vector{request});
}

// A held tap has to stop before the question: a confirmation panel counts as a failure even if
// nothing is sent afterwards.
void checkHeld(Game& game, const Act& tap) {
    tap(game);
    CHECK_FALSE(agree(game));
    CHECK(game.allSent().empty());
}

// Opening a screen can send queries of its own. They are dropped at the end so that the next check
// sees just what the tap sends.
void reopenScreen(Game& game, const char* screen) {
    game.host.closeScreens();
    reach(game.host, screen);
    game.allSent();
}

constexpr int oil = 50154, potion = 50287;
constexpr const char *ring = "MagicalRingPanel", *nobles = "GuiZuPrivilegePanel", *bag = "BagMainPanel",
                     *constable = "hongmingbukuaitips";

// The level and the buff together decide what the ring screen offers. Level 0 leads to the
// activation (argument 1), level 1 without the buff to the revival (argument 2), and level 1 with
// it to the upgrade (argument 1 again).
Act ringOf(int level, bool runs) {
    return [=](Game& game) {
        rich(game);
        setCounter({EID::rxjz, 'y'}, level);
        if (runs) HeroData::updateBuff(100635, 3600, static_cast<std::int64_t>(game.host.worldTime));
    };
}

void ringForSale(Game& game) {
    rich(game);
    setProp(attr_vip_level, 0);
    setCounter({10641}, 0); // no free one can be claimed
}

// Changes the weapon that is already equipped, so the game must start with one in that slot. The
// rows use 5 and 6 because at 6 the blessing asks for confirmation first.
Act luckOf(int luck) {
    return [=](Game&) {
        setItemValue(*gdUserItem.at(ItemProp::ItemPosition_Equip_Weapon), ItemProp::Item_Lucky, luck);
    };
}
// Gives a new oil on each call, so a repeated use that sends nothing can't be explained by an
// empty bag.
void useOil(Game& game) { game.use(game.give(oil)); }

// Two potions, because the request is for one: after the sample server has settled it, drinking()
// can still look up the id of the other.
void outlaw(Game& game) {
    setProp(attr_pkvalue, 50);
    game.give(potion, 2);
}
// Reads the potion's id at the moment of the call, so the potion must have been given before.
Message drinking() {
    return Message(Network::MsgItemOperationRequestUse).int64(Items::getItemIID(potion)).int32(1).int16(1);
}

Message coinFeeding() { return Message(Network::MsgFeedPetRequest).int32(901).int16(attr_money); }

// The way to an NPC's dialog changes the map, which ends the wait for an answer.
Payment entry(const char* screen, std::vector<const char*> buttons, int event, int map = 0, Act setUp = {}) {
    const auto request = [=] { return instanceRequest(event, map); };
    // An entry's refusal is played as a general notice with an error code, not as the answer to a
    // particular function or source.
    const Act toast = [](Game&) { uiNotify("", "", Error::NotEnoughLevel); };
    return {"an entry", screen, std::move(setUp), taps(std::move(buttons)), request, toast, false};
}
// The guild's entry row needs this flag set before its screen opens. The key is built from the
// same event id that the row's request carries.
void openSecretRealm(Game&) { gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::bhmj), 1); }

// The state selects the button under test: an unfinished quest can be finished quickly for a
// price, a finished one can be handed in.
Act questIs(int line, int quest, int state) {
    return [=](Game&) { setQuest(line, {quest, state, 0, 3}); };
}
// The quest line goes into both the setup and the expected message, so the two can't drift apart
// within a row.
Payment quickFinish(const char* board, int line, int quest) {
    return {"a quick finish",
            board,
            questIs(line, quest, QuestProp::state_NotFinished),
            taps({"Button_OneKey"}),
            [=] { return Message(Network::MsgQuestQuickFinishRequest).int16(line); },
            refuses("HandleMessageQuestQuickFinishResponse")};
}
// The button and the number of times have to agree, as the number is part of the expected message:
// "Button_Times3" goes with 3, "Button_Task" with 1.
Payment handIn(const char* board, int line, int quest, const char* button, int times) {
    return {"a hand-in",
            board,
            questIs(line, quest, QuestProp::state_Finished),
            taps({button}),
            [=] { return Message(Network::MsgQuestSubmitRequest).int16(line).int16(times); },
            refuses("HandleMessageQuestSubmitResponse")};
}

// With these coins the meridians advance one step per tap.
void freeCoins(Game&) { setProps({{attr_money, 0}, {attr_nobind_money, 900000}}); }

// Shared by the rebirth and the exchange, so a change made for one of them must keep the other's
// button usable.
void readyCompanion(Game& game) {
    rich(game);
    setCompanionProp(attr_xiuwei_value, 5000);
    g_set_user_hero_lvl(1, 81);
}

void unborn(Game&) { setProps({{attr_gold, 900}, {attr_reborn, 0}}); }

// The rows are built before any Game exists. Whatever reads or changes the game's state must
// therefore stay inside the lambdas and must not run while the table is put together.
std::vector<Payment> payments() {
    using namespace FuncProp;
    return {
        {"the card for ingots", "ExtremePrivilegePanel", rich, taps({"Button_buy3"}), asks(privilege_buy, 3),
         refuses(privilege_buy)},
        {"a noble privilege", nobles, rich, taps({"Button_Buy"}), asks(privilege_buy, 0, 1),
         refuses(privilege_buy)},
        {"all noble privileges", nobles, rich, taps({"Button_Group"}), asks(privilege_buy, 1),
         refuses(privilege_buy)},
        {"the ring's activation", ring, ringOf(0, false), taps({"Button_jihuo"}), asks(ardent_ring, 1),
         refuses(ardent_ring)},
        {"the ring's revival", ring, ringOf(1, false), taps({"Button_yanshi"}), asks(ardent_ring, 2),
         refuses(ardent_ring)},
        {"the ring's upgrade", ring, ringOf(1, true), taps({"Button_shengjie"}), asks(ardent_ring, 1),
         refuses(ardent_ring)},
        {"an artifact", "ArtifactPanel", rich, taps({"artifact5", "Button_Jihuo"}),
         asks(artifact_operate, 1, 5, 1), refuses(artifact_operate)},
        {"the mysterious shop's refresh", "mysteriousshop", rich, taps({"Button_refresh"}),
         asks(mystery_shop_refresh, 1), refuses(mystery_shop_refresh)},
        {"the same on its page", "OS_smsdPanel", rich, taps({"Button_refresh"}),
         asks(mystery_shop_refresh, 1), refuses(mystery_shop_refresh)},
        {"an opening pack's next tier", "OS_tehuiPanel", rich, taps({"Button_buy"}),
         asks(OpenServerActivityNew, 1, 1), refuses(OpenServerActivityNew)},
        {"the older offline experience",
         "OffLineExpPanel",
         {},
         taps({"Button_GetExp2"}),
         asks(GetOfflineExp, 2),
         refuses(GetOfflineExp)},
        {"wood for the bonfire", "CangqiongFirePanel", rich, taps({"Button_buy"}),
         [] {
             // Wood is bought through a script click on an NPC, so this row expects the click
             // message and refuses by source name.
             return Message(Network::MsgClickNPCFunctionScriptRequest)
                 .int32(Island::bonfireNpc)
                 .int32(Island::Buy);
         },
         refuses("HandleMessageClickNPCFunctionScriptResponse")},
        {"a VIP gift", "VipPanel", [](Game&) { setProp(attr_vip_level, 2); }, taps({"Button_claim"}),
         [] { return Message(Network::MsgGetGiftRequest).int16(1).int16(2); }, refuses("MsgGetGiftResponse")},
        {"a prayer", "praypanel", rich, taps({"Button_pray"}), asks(qf, 1), refuses(qf)},
        {"refined experience", "ExpRefinePanel", rich, taps({"Button_refine"}), asks(exp_refine, 1),
         refuses(exp_refine)},
        {"a special ring", "SpecialRingPanel", ringForSale, taps({"Button_active"}), asks(tejiejihuo, 6),
         refuses(tejiejihuo)},
        {"a pet's coin feeding", "PetGrowPanel", rich, taps({"Button_HonorOrMoneyUp"}), coinFeeding,
         refuses("HandleMessageFeedPetResponse")},
        {"a blessing at the stove", "StovePanel", luckOf(5), taps({"Button_RoleLucky"}),
         asks(bless_weapon, 1), refuses(bless_weapon)},
        {"a risky one there", "StovePanel", luckOf(6), taps({"Button_RoleLucky"}), asks(bless_weapon, 1),
         refuses(bless_weapon)},
        {"a blessing from the bag", bag, luckOf(5), useOil, asks(bless_weapon, 1), refuses(bless_weapon)},
        {"a risky one from there", bag, luckOf(6), useOil, asks(bless_weapon, 1), refuses(bless_weapon)},
        {"the constable's potion", constable, outlaw, taps({"Button_YS"}), drinking,
         refuses("MsgItemOperationNotify")},
        entry("BossInnerPanel", {"Button_Personal", "Button_TeleportMap"}, 1191),
        entry("CailiaoPanel", {"Button_Get"}, 1037),
        entry("DominateRoadBarrier", {"Button_go"}, 1042),
        entry("TianGuanPanel", {"Button_Go"}, EID::ctg, 1221),
        entry("FengMoGuPanel", {"Button_Go"}, EID::jyfb),
        entry("TipsTortoiseIslandPanel", {"Button_go"}, EID::wxlgd),
        entry("GuildActivityPanel", {"Button_2"}, EID::bhmj, 0, openSecretRealm),
        {"a guild's boss", "GuildBuildingBossInstance", rich, taps({"Button_Open"}),
         asks(OpenGuildBossInstance, 1), refuses(OpenGuildBossInstance), false},
        quickFinish("GongXunPanel", QuestProp::line_Gongxun, 2003),
        quickFinish("JingYingPanel", QuestProp::line_Jingying, 2101),
        quickFinish("WeiWangPanel", QuestProp::line_Weiwang, 2300),
        handIn("JingYingPanel", QuestProp::line_Jingying, 2101, "Button_Times3", 3),
        handIn("WeiWangPanel", QuestProp::line_Weiwang, 2300, "Button_Task", 1),
        {"a daily task", "EveryDayActivePanel", unborn, taps({"Button_miao"}),
         asks(pointsBoardFunction, 20007), refuses(pointsBoardFunction)},
        {"a draw of the treasure hunt", "TreasureHuntPanel", rich, taps({"Button_fifty"}),
         [] { return Message(Network::MsgHuntTreasureRequest).int32(3); },
         refuses("HandleMessageHuntTreasureResponse")},
        {"the meridians' next star", "JingmaiPanel", freeCoins, taps({"Button_onekeyactive"}),
         asks(jingmai_upgrade_onekey), refuses(jingmai_upgrade_onekey)},
        {"the companion's rebirth", "ZhuanshengPanel", readyCompanion, taps({"Button_Reborn"}),
         asks(hero_reborn), refuses(hero_reborn)},
        {"its exchange", "ZhuanshengPanel", readyCompanion, taps({"Button_Exchange"}),
         asks(hero_exchange_xiuwei), refuses(hero_exchange_xiuwei)},
        {"the soul imprint", "SoulPanel", rich, taps({"Button_Soul"}), asks(soul_upgrade),
         refuses(soul_upgrade)},
        {"a soul stone", "SpiritStonePanel", rich, taps({"Button_sj"}), asks(hunshi_lvlup, -1, 1),
         refuses(hunshi_lvlup)},
        {"the magic weapon's next star", "MagicWeaponPanel", rich, taps({"Button_Forging"}), asks(41),
         refuses(41)},
        {"the fabao's next star", "FaBaoPanel", rich, taps({"Button_Upgrade"}), asks(FabaoUpgrade),
         refuses(FabaoUpgrade)},
        {"an artifact's next star", "ArtifactPanel", rich, taps({"Button_up"}), asks(artifact_operate, 2, 1),
         refuses(artifact_operate)},
        {"the wings' advance", "WingJJPanel", rich, taps({"Button_kspy"}), asks(player_upgrade_wings),
         refuses(player_upgrade_wings)},
        {"a pet's skill", "PetSkillPanel", rich, taps({"Button_Skill2", "Button_Upgrade"}),
         asks(petSkillUpgrade, 901, 2), refuses(petSkillUpgrade)},
        {"a piece of the mount", "HorseEquipPanel", rich, taps({"Button_Forging"}),
         [] { return Message(Network::MsgHorseEquipQiangHuaReq).int32(1).int32(1).int32(0); },
         [](Game&) { msgChange("HandleHorseEquipQiangHuaAck", Error::NotEnoughItem); }},
    };
}

} // namespace

// Each row goes through send, hold, refusal, send, reopened screen, hold, timeout, send. The game
// is new for each row, so a request left pending by one can't hold back the next.
TEST_CASE("a purchase is sent once, and can be repeated after a refusal or ten seconds without an answer") {
    for (const Payment& is : payments()) {
        INFO(std::string(is.what), " in ", std::string(is.screen));
        Game game;
        if (is.setUp) is.setUp(game);
        game.reach(is.screen);
        checkSends(game, is.tap, is.request());
        checkHeld(game, is.tap);

        // Without this refusal the next tap would still be held, as the check just above shows.
        is.refuse(game);
        checkSends(game, is.tap, is.request());
        // Closing the screen must not forget the pending request, or a player could pay twice by
        // reopening it. Rows whose wait ends with the screen stay where they are.
        if (is.outlastsScreen) reopenScreen(game, is.screen);
        checkHeld(game, is.tap);

        // The waits inside agree() add to this. Even if the second request went out only after a
        // yes, 0.4 + 0.8 + 10 = 11.2 seconds have passed, so the check doesn't sit right on the
        // ten-second limit.
        game.wait(10);
        checkSends(game, is.tap, is.request());
    }
}

TEST_CASE("the sample server's answer settles each purchase") {
    for (const Payment& is : payments()) {
        INFO(std::string(is.what), " in ", std::string(is.screen));
        Game game;
        if (is.setUp) is.setUp(game);
        game.reach(is.screen);
        // Switched on after the screen has opened, so that the answering starts with the purchase
        // itself.
        game.host.answers = true;
        is.tap(game);
        agree(game);
        // Looks up the pending state by the request's kind. The message is built after the answer
        // here, so whatever it refers to has to survive the purchase.
        CHECK_FALSE(isPending(RequestKind(is.request())));
    }
}

TEST_CASE("a purchase that is pending for one role doesn't block the next role") {
    Game game;
    rich(game);
    game.reach(nobles);
    const Act buy = taps({"Button_Group"});
    const Message request = functionRequest(FuncProp::privilege_buy, 1);
    checkSends(game, buy, request);
    // Stands for the change of role. No refusal arrives and no ten-second wait follows, so the
    // second send shows that the pending request went away with the old role's data.
    g_release_game_data();
    reopenScreen(game, nobles);
    checkSends(game, buy, request);
}

TEST_CASE("a pending purchase blocks other taps whose price or effect it changes") {
    // The 50 typed here equals the PK value that both constable setups assign.
    const Act payConstable = [](Game& game) {
        game.widget<TextField>(constable, "TextField_12").setText("50");
        game.tap(constable, "Button_XH");
    };
    // Money but no potion, in contrast to outlaw: the same "Button_YS" then leads to the buying
    // panel that buyPotion goes through.
    const Act redName = [](Game& game) {
        rich(game);
        setProp(attr_pkvalue, 50);
    };
    // The buying panel is closed by hand so that the constable's screen is free for the second
    // action.
    const Act buyPotion = [](Game& game) { // it is drunk at once
        game.tap(constable, "Button_YS");
        game.tap("MinyurbuyPanel", "Button_buy_use");
        game.host.screen("MinyurbuyPanel")->close();
    };
    // checkHeld alone would miss an opened buying dialog, because opening it sends nothing and
    // agree() doesn't look for it. Hence the check inside the tap.
    const Act buyGood = [](Game& game) {
        taps({"Image_icon"})(game);
        CHECK_FALSE(game.isOpen("mysteriousshopbuy"));
    };
    const struct {
        const char* screen;
        Act setUp, first, second;
        // Null means that both taps happen on the same screen. The oil row needs another one: the
        // blessing starts in the bag and is tried again at the stove.
        const char* secondScreen = nullptr;
    } cases[] = {{nobles, rich, taps({"Button_Group"}), taps({"Button_Buy"})},
                 {"mysteriousshop", rich, taps({"Button_refresh"}), buyGood},
                 {bag, luckOf(5), useOil, taps({"Button_RoleLucky"}), "StovePanel"},
                 {constable, outlaw, payConstable, taps({"Button_YS"})},
                 {constable, outlaw, taps({"Button_YS"}), payConstable},
                 {constable, redName, buyPotion, payConstable}};
    for (const auto& is : cases) {
        INFO(std::string(is.screen));
        Game game;
        is.setUp(game);
        game.reach(is.screen);
        is.first(game);
        agree(game);
        // Makes sure that something is pending. If the first action had sent nothing, the hold
        // below would prove nothing.
        CHECK(game.allSent().size() == 1);
        if (is.secondScreen) reopenScreen(game, is.secondScreen);
        checkHeld(game, is.second);
    }
}

TEST_CASE("a button that waits for its answer does so whatever the player has chosen since") {
    // The rows of the list share one button name, so the button is sought inside the chosen row.
    // Calling it with (2, 2) repeats the same gift, with (1, 2) it moves to another one.
    const auto sendsGift = [](std::size_t first, std::size_t second) {
        return [=](Game& game, int time) {
            game.tap(*rowOf(game, "RegalGiftPanel", "ListView_13", time ? second : first).seek("Button_63"));
        };
    };
    // Both halves of the panel have a "Button_pray", so the half is looked up first.
    const auto prays = [](Game& game, int time) {
        const char* half = time ? "Panel_half2" : "Panel_half1";
        game.tap(*game.widget<Widget>("praypanel", half).seek("Button_pray"));
    };
    // Tops the bag up to five copies, then puts in copy 0 the first time and copy 1 later, so the
    // second attempt concerns a different item of the same kind.
    const auto combines = [](const char* page, std::int64_t item, const char* button) {
        return [=](Game& game, int time) {
            while (copiesOf(item).size() < 5) game.give(item);
            throwIn(copiesOf(item)[time]);
            game.tap(page, button);
        };
    };
    // The first call puts in copies 2 and 0. Later calls go through the tip of a slot first and
    // then put in copy 1, which changes the choice without changing the kind of item.
    const auto combinesHoly = [](Game& game, int time) {
        constexpr const char* page = "HolyEquipmentPanel";
        while (copiesOf(191002).size() < 3) game.give(191002);
        if (time) {
            game.tap(page, "Image_item1");
            acceptTip(game);
        } else {
            throwIn(copiesOf(191002)[2]);
        }
        throwIn(copiesOf(191002)[time]);
        game.tap(page, "Button_equip_comb");
    };
    // The first call uses the page as it opened. It ends with "Button_right2" selected, so later
    // calls have to tap "Button_right1" before another main piece goes in. The pieces aren't given
    // here and must already be among the player's items.
    const auto addsSpirit = [](Game& game, int time) {
        constexpr const char* page = "ZhuangBeiFuLingPanel";
        const auto putIn = [](std::int64_t piece) {
            g_dispatcherEvent("ui_change", "ZhuHunEquipPutIn", "", {copiesOf(piece)[0]->idx});
        };
        if (time) game.tap(page, "Button_right1");
        putIn(time ? 194106 : 194105);
        game.tap(page, "Button_right2");
        putIn(194103);
        game.tap(page, "Button_qh");
    };
    const auto advancesLegend = [](Game& game, int time) {
        constexpr const char* page = "PassingEquipPanel";
        constexpr LegendSlot other{4};
        // The test calls this with time 0, 1 and 1. The second call places a piece in slot 4 and
        // selects it; the third finds it there and just presses the button again.
        if (time && !other.piece()) {
            placeItem({other.position(), other.itemAt(1), 1, {{ItemProp::Item_LegendLvl, 1}}});
            game.tap(page, "Image_equip4");
        }
        game.tap(page, "Button_jinjie");
    };
    const struct {
        const char* screen;
        std::function<void(Game&, int)> tap; // the second time with another choice
    } cases[] = {{"RegalGiftPanel", sendsGift(2, 2)},
                 {"RegalGiftPanel", sendsGift(1, 2)},
                 {"praypanel", prays},
                 {"CombinationPanel", combines("CombinationPanel", 105060, "Button_equip_comb")},
                 {"ShiErshengxHecPanel", combines("ShiErshengxHecPanel", 43103, "Button_285")},
                 {"HolyEquipmentPanel", combinesHoly},
                 {"ZhuangBeiFuLingPanel", addsSpirit},
                 {"PassingEquipPanel", advancesLegend}};
    for (const auto& is : cases) {
        INFO(std::string(is.screen));
        Game game;
        rich(game);
        game.reach(is.screen);
        is.tap(game, 0);
        CHECK(game.allSent().size() == 1);
        is.tap(game, 1);
        // The choice is different now, yet the button still has to wait for the first answer.
        CHECK(game.allSent().empty());
        // This test doesn't go through agree(), so no additional waits help here: the 10.5 seconds
        // themselves have to exceed the limit of ten.
        game.wait(10.5, 0.5);
        is.tap(game, 1);
        CHECK(game.allSent().size() == 1);
    }
}

TEST_CASE("a pending purchase doesn't block unrelated ones") {
    using namespace FuncProp;
    // Both pairs use one function number and differ in an argument: artifact 5 against 6, and
    // bless_weapon with 1 against 2. Matching pending requests by function number alone would
    // wrongly hold the second tap.
    const struct {
        const char* screen;
        Act setUp, first, second;
        Message request;
    } cases[] = {{"ArtifactPanel", rich, taps({"artifact5", "Button_Jihuo"}),
                  taps({"artifact6", "Button_Jihuo"}), functionRequest(artifact_operate, 1, 6, 1)},
                 {"StovePanel", luckOf(5), taps({"Button_RoleLucky"}), taps({"Button_HeroLucky"}),
                  functionRequest(bless_weapon, 2)}};
    for (const auto& is : cases) {
        INFO(std::string(is.screen));
        Game game;
        is.setUp(game);
        game.reach(is.screen);
        is.first(game);
        agree(game);
        CHECK(game.allSent().size() == 1);
        checkSends(game, is.second, is.request);
    }
}

TEST_CASE("the answer to the ring screen's opening query is not taken for a purchase's answer") {
    Game game;
    rich(game);
    // Opened directly, so that the screen's own query is still unanswered when the purchase goes
    // out. Its message is then dropped from the list.
    game.open(ring);
    game.allSent();
    checkSends(game, taps({"Button_jihuo"}), functionRequest(FuncProp::ardent_ring, 1));
    // Query and purchase share a function number. This single answer belongs to the query, which
    // was sent first, so the purchase must remain pending.
    game.succeed(FuncProp::ardent_ring);
    checkHeld(game, taps({"Button_jihuo"}));
}

TEST_CASE("a privilege can be renewed twice in a row, and those answers don't unblock another purchase") {
    Game game;
    rich(game);
    setProp(attr_privilege_1_expire_time, 99999);
    game.reach(nobles);
    // No answer comes between the two renewals, so the second one shows that renewing isn't held
    // at all.
    for (int i = 0; i < 2; ++i)
        checkSends(game, taps({"Button_Renew"}), functionRequest(FuncProp::privilege_buy, 0, 1));
    checkSends(game, taps({"Button_Group"}), functionRequest(FuncProp::privilege_buy, 1));
    // These two answers belong to the two renewals sent earlier under the same function number.
    // Neither the success nor the refusal may release the third request, which is still waiting
    // for its own.
    game.succeed(FuncProp::privilege_buy);
    game.refuse(FuncProp::privilege_buy, Error::NotEnoughGold);
    checkHeld(game, taps({"Button_Group"}));
}

TEST_CASE("feeding a pet with coins doesn't block other food, and can be repeated once its counter rises") {
    Game game;
    rich(game);
    game.reach("PetGrowPanel");
    checkSends(game, taps({"Button_HonorOrMoneyUp"}), coinFeeding());
    game.tap("PetGrowPanel", "Button_XQOrGoldUp");
    CHECK(game.allSent().size() == 1);
    // A change in the pet's level or experience can come from the other food, so this notice alone
    // must not count as the answer to the coins.
    game.host.deliver(Message(Network::MsgUpdPetLvlExpNotify).int32(901).int32(30).int32(900));
    checkHeld(game, taps({"Button_HonorOrMoneyUp"}));
    // The rise of this counter is what settles the coin feeding.
    addCounter({EID::mrcwjbpy});
    checkSends(game, taps({"Button_HonorOrMoneyUp"}), coinFeeding());
}

TEST_CASE("a refusal by the client itself doesn't unblock a pending purchase") {
    Game game;
    rich(game);
    setProp(attr_vip_level, 0);
    game.reach("PetGrowPanel");
    checkSends(game, taps({"Button_HonorOrMoneyUp"}), coinFeeding());
    // Clears earlier notes so that the count below covers just the refused tap.
    game.takeNotes();
    checkHeld(game, taps({"Button_OneKeyUp"}));
    // Proves that the client did turn the tap down. Without the note, the empty message list could
    // also mean that the button had done nothing.
    CHECK(game.takeNotes().size() == 1);
    checkHeld(game, taps({"Button_HonorOrMoneyUp"}));
}

TEST_CASE("the constable's potion stays blocked until it is used, whatever other item is used meanwhile") {
    Game game;
    outlaw(game);
    game.reach(constable);
    // Reports a successful use with the same source both times; the item id is the one thing that
    // tells the potion from another item.
    const auto tellUsed = [](std::int64_t iid) {
        g_dispatcherEvent("msg_finish", "MsgItemOperationNotify", "", {Error::Success, iid, 0, 0, 0});
    };
    checkSends(game, taps({"Button_YS"}), drinking());
    tellUsed(Items::getItemIID(oil));
    checkHeld(game, taps({"Button_YS"}));
    tellUsed(Items::getItemIID(potion));
    checkSends(game, taps({"Button_YS"}), drinking());
}

// Both uses come before the question is answered. One yes must then settle them together, leaving
// no second panel and one request.
TEST_CASE("using the blessing oil twice at luck 6 asks for confirmation only once") {
    Game game;
    luckOf(6)(game);
    game.reach(bag);
    useOil(game);
    useOil(game);
    confirm(game);
    CHECK_FALSE(game.isOpen("FloatPanel"));
    CHECK(game.sent() == functionRequest(FuncProp::bless_weapon, 1));
}

TEST_CASE("the sample server charges nothing for an artifact that is already active") {
    Game game;
    rich(game);
    game.host.answers = true;
    // Sent past the screens, so no held button stops the second request and the server itself has
    // to notice the repetition. One charge leaves 90000 - 8888 = 81112 gold; two would leave
    // 72224.
    for (int i = 0; i < 2; ++i) g_send_func_msg(FuncProp::artifact_operate, 1, 5, 1);
    game.wait(1);
    CHECK(HeroData::getProp(attr_gold) == 90000 - 8888);
}

TEST_CASE("a button whose price has risen takes no tap for a moment") {
    const struct {
        const char *screen, *button;
        Act setUp; // one use at the old price is left
        // Seconds after the first tap at which the button must still refuse; 0.3 seconds later it
        // must work again.
        double rest;
    } cases[] = {
        {"ExtremePrivilegePanel", "Button_buy1", [](Game&) { setProp(attr_months_card_reward, 1); }, 0.5},
        {"TreasureHuntPanel", "Button_one", [](Game& game) { game.give(51029); }, 1},
        {"RegalGiftPanel", "Button_63", [](Game&) { setCounter({EID::lwcs}, 9); }, 1},
        {"OffLineHookUpPanel", "Button_use",
         [](Game& game) { // a scroll of another kind follows
             HeroData::updateBuff(100025, 3600, static_cast<std::int64_t>(game.host.worldTime));
             game.take(50125);
             game.give(50127);
         },
         0.5},
        {"praypanel", "Button_pray", {}, 1},
        {"ExpRefinePanel", "Button_refine", {}, 1},
        {"YaBiaoPanel", "Button_refresh",
         [](Game&) {
             setCounter({EID::mnhs}, 2);
             g_Temp_Userdata_add("YaBiaoCoupon_data"); // no question asks before coupons are spent
         },
         1},
        {"YaBiaoPanel", "Button_refresh",
         [](Game&) { // ingots follow the last coupons
             setCounter({EID::mnhs}, 3);
             setProp(attr_coupon, 250);
             // Both questions are silenced, for coupons and for ingots, since the payment changes
             // from one to the other between the taps.
             for (const char* key : {"YaBiaoCoupon_data", "YaBiaoGold_data"}) g_Temp_Userdata_add(key);
         },
         1},
        {"MoneyTreePanel", "Button_liquan",
         [](Game&) { // the same here
             setCounter({EID::yaoqianshumf}, 3);
             setProp(attr_coupon, 20);
             for (const char* key : {"MoneyTreeCoupon_data", "MoneyTreePanel_data"}) g_Temp_Userdata_add(key);
         },
         1},
    };
    for (const auto& is : cases) {
        INFO(std::string(is.screen));
        Game game;
        rich(game);
        // Comes after rich, so a row can replace the amounts set there.
        if (is.setUp) is.setUp(game);
        const std::vector<Widget*> widgets = touchables(game.reach(is.screen));
        // The name must be among the touchable widgets of the screen, because the result is
        // dereferenced unchecked, first the iterator and then the pointer.
        const Widget& button = **std::ranges::find(widgets, std::string(is.button), &Widget::name);
        // The touches go to a fixed point of the stage, like a finger that stays in place, and not
        // to the widget directly.
        const Point at = button.toWorld({button.size().w / 2, button.size().h / 2});
        // Counts sent messages and host calls alike, and empties both lists, so a call whose
        // result is ignored serves to discard what came before.
        const auto acts = [&] { // since the last call
            return game.allSent().size() + std::exchange(game.host.calls, {}).size() > 0;
        };
        const auto actsOnTap = [&] {
            acts();
            game.host.stage.tap(at);
            return acts();
        };
        game.host.answers = true;
        CHECK(actsOnTap());
        // The finger goes down before the price rises and is lifted after it. That lift must not
        // buy at the new price.
        game.host.stage.touch(TouchPhase::Began, at); // again, before the answer
        game.wait(0.2);
        acts();
        game.host.stage.touch(TouchPhase::Ended, at);
        CHECK_FALSE(acts());
        // With a rest of 1 the finger is lifted at 0.2 seconds, the refused tap comes at 1.0 and
        // the accepted one at 1.3. With 0.5 these are 0.2, 0.5 and 0.8.
        game.wait(is.rest - 0.2);
        CHECK_FALSE(actsOnTap());
        game.wait(0.3);
        CHECK(actsOnTap());
    }
}
