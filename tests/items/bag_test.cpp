/*
 * Drives the bag and the screens around it through taps and events, then looks at what the player
 * gets: notes, messages, opened screens, labels and marks. outcome() folds these effects into one
 * string, so a table of cases can state its expectation as text. The events raised by
 * tellOpenCells and raiseUseResult play the part of the server, and in other cases host.answers
 * lets the host reply itself. Calls to allSent whose result is dropped empty the queue, so that
 * messages from opening a screen don't count.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/cpp_ui.h"
#include "host/sample/changes.h"
#include "logic/companions/user_hero.h"
#include "logic/enums.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "play.h"
#include "value/text.h"

#include <functional>

namespace {

// The result of using an item: "功能尚未开启", "NPC 12106", "request 0 20" with its target and count, or
// "ForgeButtonPanel 8 0 0".
std::string outcome(Game& game) {
    // The parts are joined by commas in a fixed order: notes, teleports, messages, then the opened
    // screen. An empty string means that none of them happened.
    std::string all;
    const auto add = [&all](const std::string& one) { all += (all.empty() ? "" : ", ") + one; };
    for (const std::string& note : game.takeNotes()) add(note);
    // The prefix is 14 characters long, so what is left is the NPC's number.
    for (const std::string& call : game.host.calls)
        if (call.starts_with("teleportToNpc ")) add("NPC " + call.substr(14));
    for (const Message& sent : game.allSent()) {
        // A use request carries the item in its first field, which is skipped because it differs
        // from run to run. Other messages are told by their first two fields.
        const bool isUse = sent.id == Network::MsgItemOperationRequestUse;
        add((isUse ? "request " : "function ") + sent.fields[isUse ? 1 : 0].value.text() + " " +
            sent.fields[isUse ? 2 : 1].value.text());
    }
    // Callers open BagMainPanel beforehand, so finding that name here means that no other screen
    // has followed.
    const Event opened = eventRecord("ui_open");
    if (opened.value(1).text() != "BagMainPanel")
        add(format("%s %d %d %d", opened.value(1), opened.value(2), opened.value(3), opened.value(4)));
    return all;
}

// Announces a number of open cells through the same event as a change of the property.
void tellOpenCells(int count) {
    g_dispatcherEvent("msg_change", "HandleMessageUpdPlayerPropsDataNotify", "",
                      {0, EntityProp::attr_bagslot, count, 0, 0});
}

// The iid in the second place tells the bag which item the result belongs to.
void raiseUseResult(const ItemPtr& item, int result) {
    g_dispatcherEvent("msg_finish", "MsgItemOperationNotify", "", {result, item->iid, 0, 0, 0});
}

// Taps an item in the grid of a screen.
void touch(Game& game, std::string_view screen, const std::string& item) {
    // A std::function, because the search calls itself. It goes depth first and returns the first
    // label with exactly this text, so of two equal names the earlier one is tapped.
    const std::function<Node*(Node&)> search = [&](Node& below) -> Node* {
        const auto* label = dynamic_cast<const Label*>(&below);
        if (label && label->text() == item) return &below;
        for (const NodePtr& child : below.children())
            if (Node* found = search(*child)) return found;
        return nullptr;
    };
    Node* found = search(*game.host.screen(screen)->seek("Panel_Grid"));
    REQUIRE_MESSAGE(found, "the grid doesn't show " << item);
    game.host.stage.tap(found->toWorld({0, 0}));
}

// The button belongs to the tips that appear after touch(), so an item has to be tapped before.
Button& offer(Game& game) {
    Node* button = game.host.tips.seek("Button_Offer");
    REQUIRE(button);
    return static_cast<Button&>(*button);
}

} // namespace

TEST_CASE("using an item sends its request or opens its screen, or says why it can't") {
    const std::string bless = "function " + std::to_string(FuncProp::bless_weapon) + " 1";
    const std::string crossServer = "跨服期间无法进行此操作!";
    // Pairs of rows pin the limits: 51049 is refused at level 49 and accepted at 50, and 50601
    // changes at 75. Gems, cate = 4, need three rebirths as well as level 80. For 51010 the
    // rebirth outweighs the level: a hero of level 10 with one rebirth passes a req_level of 90.
    const struct {
        std::int64_t item;
        const char* row; // in gdItems
        int level, rebirths;
        std::string outcome;
        bool onCrossServer = false, withCompanion = true;
    } cases[] = {
        {50802, "", 80, 0, crossServer, true},
        {50802, "", 80, 0, "request 0 20"}, // the whole stack
        {50127, "", 80, 0, "request 0 1"},
        {9, "cate = 1, type = 45", 80, 0, ""}, // legend equipment
        {51067, "", 80, 0, "MainPanel 8 0 0"},
        {51041, "", 80, 6, "转移功能7转开启！"},
        {51049, "", 49, 0, "该功能50级开启"},
        {51049, "", 50, 0, "NPC 12106"},
        {50264, "datax = 6", 80, 0, "战魂未开启", false, false},
        {50264, "datax = 6", 80, 0, "ZhanhuntianfuPanel 6 50264 0"},
        {9, "cate = 4", 80, 3, crossServer, true},
        {9, "cate = 4", 80, 2, "3转80级开启"},
        {9, "cate = 4", 80, 3, "ForgeButtonPanel 8 0 0"},
        {50601, "", 74, 0, "75级开启"},
        {50601, "", 75, 0, "request 50601 20"},
        {40166, "", 80, 0, "MainPanel 9 0 1"},
        {50154, "", 80, 0, bless},
        {50191, "req_level = 60", 80, 0, "战魂尚未激活！", false, false},
        {50211, "", 59, 0, "你的等级不够!"},
        {51010, "canuse = 1, rebornlvl = 1, req_level = 90", 10, 1, "ChatPanel 7 0 0"},
        {51010, "canuse = 1, rebornlvl = 1", 80, 0, "你的等级不够!"},
        {51010, "canuse = 1, reqherolv = 72", 80, 0, ""}, // the companion's level
        {51010, "canuse = 1, reqherolv = 72", 80, 0, "功能暂未开启", false, false},
    };
    for (const auto& is : cases) {
        CAPTURE(is.item);
        CAPTURE(is.row);
        Game game;
        // An empty row leaves a trailing comma in the table, which Lua accepts.
        const Rows items("gdItems",
                         format("[50191] = { req_level = 60 }, [%d] = { name = 'A', %s }", is.item, is.row));
        HeroData::setLevel(is.level);
        HeroData::setProp(EntityProp::attr_reborn, is.rebirths);
        if (is.onCrossServer) game.enterCrossServer();
        // A new game begins with a companion, so the cases without one have to remove it.
        if (!is.withCompanion) g_user_hero_rmv_by_id(g_user_hero_get_by_num(1)->id);
        game.open("BagMainPanel");
        // Drops what opening the bag has sent, or it would show up in the outcome.
        game.allSent();
        g_user_item_clear();
        // A stack of 20 tells using the whole stack, "request 0 20", from using one, "request 0
        // 1".
        game.use(placeItem({1, is.item, 20}));
        CHECK(outcome(game) == is.outcome);
    }
}

TEST_CASE("the bag asks for the next unlock time once when cells have been unlocked") {
    Game game;
    HeroData::setProp(EntityProp::attr_bagslot, 95);
    game.open("BagMainPanel");
    game.allSent();
    // The steps run on one open bag, which compares each count with the last one. 95 is no change,
    // 96 asks once and not again when repeated, and the jump to 98 asks once for two cells.
    for (const auto& [cells, requests] : {std::pair(95, 0), {96, 1}, {96, 0}, {98, 1}}) {
        tellOpenCells(cells);
        CHECK(game.allSent().size() == std::size_t(requests));
    }
}

TEST_CASE("the handbook opens only after its card was used successfully") {
    Game game;
    game.open("BagMainPanel");
    const ItemPtr card = game.give(50601), other = game.give(50001);
    const auto opens = [] { return eventRecord("ui_open").value(1).text() == "IllustratedHandBookPanel"; };
    raiseUseResult({}, Error::Success); // the result of an operation without an item
    game.use(card);
    // Neither another item's success nor the card's own failure may open the handbook. The card is
    // used again before its success is raised.
    raiseUseResult(other, Error::Success);
    raiseUseResult(card, Error::NotEnoughItem);
    CHECK_FALSE(opens());
    game.use(card);
    raiseUseResult(card, Error::Success);
    CHECK(opens());
}

TEST_CASE("the player keeps an item in the warehouse and takes it out again") {
    Game game;
    game.host.answers = true;
    // This expiry lies ahead of the game's clock, and the 1 set further down lies behind it.
    HeroData::setProp(EntityProp::attr_privilege_2_expire_time, 99999);
    game.open("BagMainPanel");
    game.tap("BagPanel", "Button_warehouse");
    const ItemPtr sword = gdUserItem.at(6);
    touch(game, "BagPanel", "龙吟战刀");
    game.tap(offer(game));
    game.wait(1);
    // The same object is followed through both moves. Its position shows which range of cells it
    // is in, once the answer has arrived.
    CHECK(warehouseCells.contains(sword->position));
    touch(game, "WarehouseBagPanel", "龙吟战刀");
    game.tap(offer(game));
    game.wait(1);
    CHECK(bagCells.contains(sword->position));

    // The privilege ends. After the refusal the bag behaves as it does without the warehouse.
    HeroData::setProp(EntityProp::attr_privilege_2_expire_time, 1);
    game.tap("BagPanel", "Button_warehouse");
    CHECK_FALSE(game.isOpen("WarehousePanel"));
    // The refusal is told in a FloatPanel, which is closed before the item is tapped again.
    game.tap("FloatPanel", "Button_Close");
    game.wait(1);
    touch(game, "BagPanel", "龙吟战刀");
    // With the warehouse in use, this button moved the item. Its title shows that it uses the item
    // again.
    CHECK(offer(game).title() == "使用");
}

TEST_CASE("only VIPs and players with the recycling buff can recycle") {
    // The first row fails both tests and gets the message about the other server, so that check
    // goes before the level. VIP 2 is enough alone, while VIP 1 needs a running buff and is
    // otherwise offered more in a FloatPanel.
    const struct {
        int level, vip, buffLeft;
        const char* told;
        bool offersMore = false, onCrossServer = false;
    } cases[] = {
        {43, 2, 0, "跨服期间无法进行此操作!", false, true},
        {43, 2, 0, "该功能将在44级开启！"},
        {44, 2, 0, ""},
        {44, 1, 1, ""},
        {44, 1, 0, "", true},
    };
    for (const auto& is : cases) {
        Game game;
        const Rows genes("gdGenes", "[9] = { groupid = 100505 }");
        HeroData::setLevel(is.level);
        HeroData::setProp(EntityProp::attr_vip_level, is.vip);
        // The buff lasts 60 seconds from its start, so it ends buffLeft seconds from now: with 1
        // it still runs, with 0 it has just ended.
        HeroData::updateBuff(9, 60, CommonFunc::getWorldTime() - 60 + is.buffLeft);
        if (is.onCrossServer) game.enterCrossServer();
        game.open("BagMainPanel");
        game.allSent();
        game.tap("BagPanel", "Button_break");
        CHECK(outcome(game) == is.told);
        CHECK(game.isOpen("FloatPanel") == is.offersMore);
    }
}

TEST_CASE("a potion replaces a different active one only if the player agrees") {
    Game game;
    // An x of 150 is a bonus in percent, so the question speaks of 1 + 150 / 100 = 2.5 times.
    const Rows genes("gdGenes", "[8] = { groupid = 70102, data = { x = 60001 } },"
                                "[9] = { groupid = 100025, data = { x = 150 } }");
    HeroData::updateBuff(8, 60, 0);
    HeroData::updateBuff(9, 60, 0);
    const auto question = [&game] {
        const Node& place = game.widget<Widget>("jyjzconfirm", "Label_bei");
        return plainText(static_cast<const RichText&>(*place.children()[0]).runs());
    };
    game.open("jyjzconfirm", 50125, 5);
    CHECK(question() == "当前正在使用2.5倍经验卷轴，是否需要覆盖");
    game.tap("jyjzconfirm", "Button_QX");
    CHECK(game.allSent().empty());
    // Both buffs are active, so the item that is passed decides which of them the question names.
    game.open("jyjzconfirm", 60002, 5);
    CHECK(question() == "当前正在使用幸运药水是否需要覆盖");
    game.tap("jyjzconfirm", "Button_QD");
    // The 5 given when the screen was opened comes back as the item, with target 0 and a count of
    // 1.
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestUse).int64(5).int32(0).int16(1));
    CHECK_FALSE(game.isOpen("jyjzconfirm"));
}

TEST_CASE("the open bag marks a skill book as soon as the player can learn from it") {
    constexpr int book = 50059;
    // Counts the mark's picture in the whole tree below a node, so the test needn't know in which
    // cell the book lies.
    const std::function<int(const Node&)> marks = [&](const Node& below) {
        const auto* image = dynamic_cast<const Image*>(&below);
        int count = image && image->picture() == "com_up_icon2.png";
        for (const NodePtr& child : below.children()) count += marks(*child);
        return count;
    };
    Game game;
    setLevel(59);
    // The starting items have to go, as marks on them would spoil the count.
    for (const ItemPtr& item : gdUserItem.items()) game.take(item->sid, item->count);
    game.give(book);
    const Node& bag = game.reach("BagPanel");
    CHECK(marks(bag) == 0);
    setLevel(60);
    game.wait(0.1);
    CHECK(marks(bag) == 1);
    HeroData::setSkillExp(184, 0); // the book only teaches up to the third level
    game.wait(0.1);
    CHECK(marks(bag) == 0);
}

TEST_CASE("a bag cell that was paid for opens at once, also beside the warehouse of an NPC") {
    const char* bag = "NPCWarehouseBagPanel";
    Game game;
    // Leaves exactly one cell closed, so the label for closed cells vanishes as soon as the last
    // one opens.
    setProp(EntityProp::attr_bagslot, bagCells.last - 1);
    game.reach(bag);
    CHECK(shows(game, bag, "未开启"));
    game.host.answers = true;
    Networks::SendMessage(Message(Network::MsgUnlockBagSlotRequest).int16(bagCells.last));
    game.wait(0.3);
    CHECK_FALSE(shows(game, bag, "未开启"));
}

TEST_CASE("a bag grid without columns or rows can be created") {
    Game game;
    // The first number gives the columns and the second the rows. Zero and a negative number must
    // both still yield a panel.
    CHECK(CppUI::createBagCellPanel({0, 5, 30, 0, BagType::Bag_Type_Role}));
    CHECK(CppUI::createBagCellPanel({5, -1, 30, 0, BagType::Bag_Type_Role}));
}

TEST_CASE("a screen that counts items notices that the last one of a kind is gone") {
    const auto loseAll = [](Game& game) {
        for (const ItemPtr& item : gdUserItem.items()) game.take(item->sid, item->count);
    };
    // A row names the screen, the widget, its text at first, the change and the text afterwards.
    // In "20/1" the first number is what the player has and the second what is needed, so losing
    // everything must give "0/1".
    checkFollows({{"MagicWeaponPanel", "Label_num", "20/1", loseAll, "0/1"},
                  {"FaBaoPanel", "Label_Upgrade_Num1", "20/1", loseAll, "0/1"},
                  {"WingPanel", "Label_material", "30/1", loseAll, "0/1"},
                  {"MarryPanel", "Label_ItemReq1", "5/2", loseAll, "0/2"},
                  {"TipsMayaPanel", "Label_mayanum", "2", loseAll, "0"},
                  {"DigminePanel", "Label_copper", "20", loseAll, "0"},
                  {"MineLeftTips", "Mine_Num", "20", loseAll, "0"},
                  {"shenqiTips", "Button_ex3_0", "usable", loseAll, "disabled"}});
    Game game;
    game.reach("OffLineHookUpPanel");
    loseAll(game);
    // With nothing left to use, the button offers to buy instead. The two spaces are part of its
    // title.
    CHECK(game.text("OffLineHookUpPanel", "Button_use") == "购  买");
}
