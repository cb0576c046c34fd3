// What an item announces is what the player has after using it.
#include "play.h"

#include "core/common_func.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/companions/user_hero.h"
#include "logic/items/bag_items.h"
#include "logic/items/storage_items.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event_observer.h"
#include "screens/looks/look_screen.h"

#include <regex>

using namespace EntityProp;
using HeroData::getProp;

namespace {

constexpr const char *notUsable = "该物品无法使用!", *fewRebirths = "你的转生等级不够!";

// Gives the player new items, which are then the only ones in the bag.
ItemPtr giveAlone(std::int64_t item, int count = 1) {
    // An empty bag lets later checks read amountHeld and bagItems as the outcome of a single use,
    // with nothing left over from the item before.
    for (const ItemPtr& held : bagItems()) takeFrom(*held, held->count);
    return giveItem(item, count);
}

// Asks for the whole stack in one request, with 0 as the position. A test that needs only part of
// a stack, or a real position, has to call itemUse itself.
void use(const ItemPtr& items) { serve(itemUse(items->iid, 0, items->count)); }

// Whether the server reports any change besides the loss of the item.
struct Gains final : EventObserver {
    bool any = false;

    // Named events and numbered messages come in through separate overloads, so both are needed to
    // notice every kind of report.
    void observe(const Event& event) override {
        constexpr int loss = 419;
        // Only a msg_change whose value at index 1 differs from 419 counts as a gain. The |= keeps
        // an earlier true when the loss of the item is reported afterwards.
        any |= event.name == "msg_change" && event.value(1) != loss;
    }
    void observe(std::uint32_t message) override { any |= message != Network::MsgItemRmvNotify; }
};

// A look counts as owned as soon as growthOf gives anything that converts to true.
bool owns(int tab, int look) { return growthOf(tab, look); }

} // namespace

// One game serves the whole item table, so what earlier items gave the player is still in force
// when later ones are used.
TEST_CASE("no item is used up for nothing, and none gets lost") {
    Game game;
    constexpr int token = 9; // never in the bag
    for (const Key& item : gdItems.value().keys()) {
        if (gdItems[item]["cate"].num() == token) continue;
        CAPTURE(item.number());
        CAPTURE(gdItems[item]["name"].text());
        const ItemPtr used = giveAlone(item.number());
        REQUIRE(used);
        // Created after the item was given and before it is used, so that the giving isn't taken
        // for a gain.
        Gains gains;
        use(used);
        // Looks the item up again by its iid, because holding the pointer doesn't show that the
        // item is still listed.
        const ItemPtr left = gdUserItem.byIid(used->iid);
        // Either the item is still there or something else was reported. An item that can't be
        // used passes by staying, one that works passes by its effect.
        CHECK((left || gains.any));
        // An item that is still listed but has position 0 counts as lost.
        CHECK((!left || left->position != 0));
    }
}

TEST_CASE("a pill gives the amount in its description") {
    // The keys are descriptions without their number and final stop, and each function reads the
    // current amount afresh, so it can be called before and after the use.
    const std::map<std::string, std::function<std::int64_t()>> amounts = {
        {"获得点修为", [] { return getProp(attr_xiuwei_value); }},
        {"获得点真气", [] { return getProp(attr_zhenqi); }},
        {"获得点功勋", [] { return getProp(attr_treasure_exp_guanzhi); }},
        {"获得点灵珠精华", [] { return getProp(attr_treasure_exp_dragonsoul); }},
        {"获得点麒麟臂精华", [] { return getProp(attr_treasure_exp_kilin); }},
        {"获得点成就积分", [] { return getProp(attr_achievement_integral); }},
        {"使用后获得点魂石精华", [] { return getProp(attr_stone_value); }},
        {"战魂获得点经验", [] { return g_user_hero_get_by_num(1)->exp; }},
        {"英雄获得点修为", [] { return g_user_hero_get_by_num(1)->exdata[attr_xiuwei_value]; }}};
    // Splits a description around its number: "使用后获得200点魂石精华。" gives "使用后获得", "200" and "点魂石精华",
    // and the outer two joined are the key in amounts. Descriptions of another form are skipped as
    // no pills.
    const std::regex promise("(.*获得)([0-9]+)(点.*)。");
    Game game;
    int pills = 0;
    for (const Key& item : gdItems.value().keys()) {
        const std::string description = gdItems[item]["desc"].text();
        std::smatch parts;
        if (!std::regex_match(description, parts, promise)) continue;
        CAPTURE(description);
        const auto amount = amounts.find(parts[1].str() + parts[3].str());
        // A pill with new wording stops the test here until amounts has an entry for it, rather
        // than going unchecked.
        REQUIRE(amount != amounts.end());
        const std::int64_t before = amount->second();
        use(giveAlone(item.number(), 3));
        // Three pills are used in one request, so a promise of 200 has to add 600. This also shows
        // that the count isn't ignored.
        CHECK(amount->second() == before + 3 * std::stoll(parts[2]));
        CHECK(amountHeld(item.number()) == 0);
        ++pills;
    }
    // If the wording changed and the pattern matched nothing, the loop would pass without a single
    // check; this makes that fail.
    CHECK(pills > 20);
}

TEST_CASE("a pill with a daily limit can be used as often as its toast says") {
    Game game;
    // The limit is 10 a day: 3 pills leave 7, a request for 9 uses just those 7, and a request for
    // 2 is refused. Of the 12 pills, 2 remain.
    const ItemPtr pills = giveAlone(50142, 12);
    for (const auto& [count, toast] :
         {std::pair{3, "使用 修为丹x3今日剩7次"}, {9, "使用 修为丹x7今日剩0次"}, {2, "今日次数已达上限"}}) {
        // Clears the toasts of the previous round, so that a match can only come from this
        // request.
        game.takeNotes();
        serve(itemUse(pills->iid, 0, count));
        CHECK(wasTold(game, toast));
    }
    CHECK(amountHeld(50142) == 2);
}

TEST_CASE("a full pill or jade gives what it has stored, on its claim page and from the bag") {
    const struct {
        std::int64_t item;
        int stored;
        std::function<std::int64_t()> amount;
    } cases[] = {{50215, ItemAttribute::Item_KongfuStore, [] { return getProp(attr_neigong_exp); }},
                 {50216, ItemAttribute::Item_HeroExpStore, [] { return g_user_hero_get_by_num(1)->exp; }}};
    Game game;
    for (const auto& is : cases) {
        CAPTURE(is.item);
        // Read once, ahead of both ways of claiming, which is why the check after the loop expects
        // twice the capacity.
        const std::int64_t before = is.amount(), capacity = capacityOf(is.item);
        for (const bool claims : {true, false}) {
            const ItemPtr full = giveAlone(is.item);
            // A new item has to be filled to its capacity first, since the test is about full
            // ones.
            setItemValue(*full, is.stored, capacity);
            if (claims)
                serve(functionRequest(storageItem(is.item)->function, full->iid, 1));
            else
                use(full);
            CHECK(amountHeld(is.item) == 0);
        }
        CHECK(is.amount() == before + 2 * capacity);
    }

    game.takeNotes();
    const ItemPtr jade = giveAlone(expJade);
    setItemValue(*jade, ItemAttribute::Item_ExpStore, capacityOf(expJade));
    use(jade);
    CHECK(wasTold(game, "获得 经验500000"));
}

TEST_CASE("a pack gives its contents") {
    Game game;
    int packs = 0;
    for (const Key& item : gdItems.value().keys()) {
        const std::vector<Reward> contents = g_gift_pack_table(item.number());
        if (contents.empty()) continue;
        CAPTURE(gdItems[item]["name"].text());
        const ItemPtr pack = giveAlone(item.number());
        // The amounts expected are worked out before the pack is used, on top of what is held
        // then. Each reward is compared by itself, so a pack must list an item once: two entries
        // of 1 would each expect 1 and find 2.
        std::vector<std::int64_t> expected, found;
        for (const Reward& reward : contents) expected.push_back(amountHeld(reward.item) + reward.count);
        use(pack);
        for (const Reward& reward : contents) found.push_back(amountHeld(reward.item));
        CHECK(found == expected);
        CHECK(amountHeld(item.number()) == 0);
        ++packs;
    }
    CHECK(packs > 20);
}

TEST_CASE("looks, buffs and books are there after the item for them has been used") {
    constexpr int bookOfSwords = 50040, fourfoldExp = 4005;
    const struct {
        std::int64_t item;
        std::function<bool()> isThere;
    } cases[] = {{50537, [] { return owns(ClothesLooks, 7); }},
                 {50539, [] { return owns(WeaponLooks, 4); }},
                 {50584, [] { return owns(TitleLooks, 7); }},
                 {195001, [] { return owns(ClothesLooks, 19); }},
                 {30003, [] { return HeroData::hasBuff(fourfoldExp); }},
                 {50125, [] { return HeroData::hasBuff(100025); }},
                 {60002, [] { return HeroData::hasBuff(4008); }},
                 {bookOfSwords, [] {
                      // The book that comes out is recognised by its script, not its number. It
                      // has to be alone in the bag, which also shows that the item used for it has
                      // gone.
                      const std::vector<ItemPtr> bag = bagItems();
                      return bag.size() == 1 && gdItems[bag[0]->sid]["script"] == "skillBook";
                  }}};
    Game game;
    for (const auto& is : cases) {
        CAPTURE(is.item);
        const ItemPtr item = giveAlone(is.item);
        // Without this check, a look or buff left by an earlier case in the same game would make
        // the next check pass by itself.
        CHECK_FALSE(is.isThere());
        use(item);
        CHECK(is.isThere());
        CHECK(amountHeld(is.item) == 0);
    }
}

TEST_CASE("the chest from the sky ladder can be opened") {
    Game game;
    use(giveAlone(50153));
    CHECK(amountHeld(50153) == 0);
    // The chest itself is gone by now, so whatever is in the bag came out of it. Which item that
    // is stays open.
    CHECK_FALSE(bagItems().empty());
}

TEST_CASE("what can't be used, or would give nothing new, stays in the bag") {
    const struct {
        std::int64_t item;
        const char* toast;
    } cases[] = {{51003, notUsable},           {70011, notUsable},    {50212, "经验玉未满，无法使用!"},
                 {50538, "性别不符!"},         {50287, notUsable},    {50032, "本场景不能使用!"},
                 {120003, "性别不符!"},        {100003, fewRebirths}, {55018, fewRebirths},
                 {50587, nullptr /* no key */}};
    Game game;
    for (const auto& is : cases) {
        CAPTURE(is.item);
        const ItemPtr item = giveAlone(is.item);
        // Drops older toasts, so that the size check below counts those of this use alone.
        game.takeNotes();
        use(item);
        const std::vector<std::string> notes = game.takeNotes();
        CHECK(amountHeld(is.item) == 1);
        // Stops the case before notes[0] is read from an empty list, and also rules out a second
        // toast.
        REQUIRE(notes.size() == 1);
        // A null toast means that the wording isn't checked; comparing a string with a null
        // pointer would be undefined.
        if (is.toast) CHECK(notes[0] == is.toast);
    }
    for (const auto& [item, toast] : {std::pair{120002, "性别不符!"}, {110102, fewRebirths}}) {
        // The position makes this a request to equip, which the helper use can't send because it
        // passes 0.
        serve(itemUse(giveAlone(item)->iid, ItemProp::Hero_Equip_pos_Weapon, 1)); // for the companion
        CHECK(wasTold(game, toast));
    }
    // The first use gives the look, so the second has nothing new to give and its item must stay.
    use(giveAlone(50539));
    use(giveAlone(50539));
    CHECK(amountHeld(50539) == 1);
    // One level short of what the book needs. It is set last because the cases above run at the
    // level the game starts with.
    setLevel(34);
    use(giveAlone(30501)); // a skill book for level 35
    CHECK(amountHeld(30501) == 1);
}

TEST_CASE("a festival's chest takes a key and gives one of the prizes that its page shows") {
    Game game;
    const ItemPtr chest = giveAlone(50587);
    // Added with giveItem, since giveAlone would take the chest away again. Two keys show that
    // only one is spent.
    giveItem(50588, 2);
    use(chest);
    CHECK(amountHeld(50588) == 1);
    CHECK(amountHeld(50587) == 0);
    int prizes = 0;
    // Adds 1 for each prize on the page that is held in exactly its count, where a count of 0 is
    // read as 1. A total of 1 means that one prize was given and no other.
    for (const Value& prize : gdValentineDayBoxData["ShowBestData"].list())
        prizes += amountHeld(prize["sid"].num()) == std::max<std::int64_t>(prize["cnt"].num(), 1);
    CHECK(prizes == 1);
}

TEST_CASE("a random scroll moves the role on its map, and a return scroll takes it to town") {
    Game game;
    // A reference, so the checks below see the cell where the role stands at that moment.
    const Host::Cell& at = game.role.cell;
    // On this map the scroll must do nothing: it stays in the bag and the role stays put. The same
    // scroll works on map 3 below.
    game.host.enterMap(4, {40, 44});
    use(giveAlone(50158));
    CHECK(amountHeld(50158) == 1);
    CHECK(at.x == 40);

    game.host.enterMap(3, {40, 44});
    use(giveAlone(50158));
    CHECK(amountHeld(50158) == 0);
    CHECK(game.role.map == 3);
    // A random cell may share one coordinate with the old one, so a change in either is enough.
    CHECK((at.x != 40 || at.y != 44));

    game.reach("BagMainPanel");
    game.host.answers = true;
    game.use(giveAlone(50159));
    game.wait(0.3);
    CHECK(game.role.map == 2);
    CHECK_FALSE(game.isOpen("BagMainPanel"));
}

TEST_CASE("each firework uses one up") {
    Game game;
    game.reach("BagMainPanel");
    const ItemPtr fireworks = giveAlone(30144, 3);
    // Unlike the helper use, this takes one from the stack each time, so two uses of three
    // fireworks leave one.
    game.use(fireworks);
    game.use(fireworks);
    game.wait(0.3);
    CHECK(amountHeld(30144) == 1);
}

TEST_CASE("each bag key unlocks one more cell, until none is locked") {
    Game game;
    game.reach("BagMainPanel");
    game.host.answers = true;
    const ItemPtr keys = giveAlone(40068, 5);
    // Leaves two cells locked. The first two keys are spent on them, from 5 to 4 to 3, and the
    // third use is refused and keeps its key.
    setProp(attr_bagslot, bagCells.last - 2);
    for (const int left : {4, 3, 3}) {
        game.use(keys);
        game.wait(0.3);
        CHECK(amountHeld(40068) == left);
    }
    CHECK(openBagCells() == bagCells.last);
    CHECK(wasTold(game, notUsable));
}

TEST_CASE("a locked bag cell opens after the time that its question names, or at once for ingots") {
    Game game;
    // The unlock time counts minutes: the 2 left here are over after 120 of the 125 seconds
    // waited, cell 91 opens, and the next one starts at 12.
    setProps({{attr_bagslot, 90}, {attr_bagslot_unlock_time, 2}, {attr_gold, 100}});
    game.wait(125);
    CHECK(openBagCells() == 91);
    CHECK(getProp(attr_bagslot_unlock_time) == 12);

    game.reach("BagMainPanel");
    const Node& grid = *game.widget<Panel>("BagPanel", "Panel_Grid").children()[0];
    // The cast throws if the grid is no longer built around a PageView, so a changed layout fails
    // here rather than at the tap.
    auto& pages = dynamic_cast<PageView&>(*grid.children()[0]);
    pages.turnTo(3, false);
    // Page 3 and child 24 both count from zero, which with 25 cells to a page is cell 100. Cells
    // 92 to 100 are opened together for 56 ingots, and 44 remain.
    game.tap(*pages.inner().children()[3]->children()[24]);
    CHECK(shows(game, "FloatPanel", "5小时24分"));
    confirm(game);
    CHECK(openBagCells() == 100);
    CHECK(getProp(attr_gold) == 100 - 8 * 6 - 8);
}

TEST_CASE("a buff ends when its time is up, a second scroll prolongs it, and another kind replaces it") {
    Game game;
    // Moves the host's time on and then lets the game run for a moment, so that the checks see it
    // after the jump.
    const auto pass = [&game](int seconds) {
        game.host.step(seconds);
        game.wait(1.1);
    };
    // Two scrolls must outlast the hour that follows, while the single scroll of the other kind
    // below must be over within one.
    use(giveAlone(50125));
    use(giveAlone(50125));
    pass(Seconds::hour);
    CHECK(HeroData::hasBuff(100025));
    use(giveAlone(50127));
    CHECK_FALSE(HeroData::hasBuff(100025));
    CHECK(HeroData::hasBuff(100027));

    game.reach("BuffState");
    const auto icons = [&game] { return game.widget<Widget>("BuffState", "Image_11").children().size(); };
    const std::size_t before = icons();
    pass(Seconds::hour);
    CHECK_FALSE(HeroData::hasBuff(100027));
    CHECK(icons() < before);
}

TEST_CASE("a doubling charm doubles what the tower defence earns") {
    Game game;
    game.reach("TowerDefencePanel");
    game.host.answers = true;
    giveAlone(50035); // the panel uses every new item
    game.wait(0.5);
    CHECK(amountHeld(50035) == 0);
    game.reach("TowerDefenceExitPanel");
    CHECK(getProp(attr_tafang_exp) == 2 * 840000);
    CHECK(game.text("TowerDefenceExitPanel", "Label_LostExpValue") == "0"); // more than all monsters give
}

TEST_CASE("the gift for level 20 gives the six pieces that it shows") {
    Game game;
    game.host.answers = true;
    // Giving an item alone and taking it away again leaves an empty bag, so the pieces found later
    // are those of the gift.
    takeFrom(*giveAlone(51003), 1);
    game.open("LiBaoTwoPanel");
    Texts shown, given;
    for (const char* slot :
         {"Image_icon1", "Image_icon2", "Image_icon3", "Image_icon4", "Image_icon5", "Image_icon6"})
        shown.push_back(wordsIn(game.widget<Widget>("LiBaoTwoPanel", slot)));
    game.tap("LiBaoTwoPanel", "Button_get");
    game.wait(0.5);
    // Adds the mark that follows the name in a slot's words. The lists are compared in order, so
    // the pieces must lie in the bag as the slots show them.
    for (const ItemPtr& piece : bagItems()) given.push_back(gdItems[piece->sid]["name"].text() + "|绑|");
    CHECK(given == shown);
}
