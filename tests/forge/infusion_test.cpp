/*
 * Plays the forge, legend equipment, soul stone and rune pages through a simulated game, and
 * checks the words, widgets and requests that come out. A case usually builds a Game, opens a page
 * with reach, picks pieces and taps a button. Then play carries the action through, or the request
 * is taken with sent and handed to serve later, so that something else can happen before the
 * answer. Items, hero properties and the marks of what lies in a slot are kept in globals such as
 * gdUserItem, HeroData and sharedState, which is why the Game is built before they are touched.
 */
#include "forge.h"

#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/enums.h"
#include "logic/items/legend_slot.h"
#include "logic/items/rune.h"
#include "logic/notices/float_panel.h"
#include "logic/state/shared_state.h"
#include "screens/role/wraithstone_panel.h"

using namespace ItemProp;

namespace {

// Returns the first match in list order, so a second piece with the same sid stays hidden behind
// it. Without a match the pointer is empty, and callers that dereference it at once rely on the
// piece being in the starting bag.
ItemPtr held(std::int64_t sid) {
    for (const ItemPtr& item : gdUserItem.items())
        if (item->sid == sid) return item;
    return {};
}

// The order matters: the left piece comes from the list that the page opens with, and
// Button_right2 has to bring up the other list before the right piece can be picked.
void pickBoth(Game& game, const char* page, const char* left, const char* right) {
    pick(game, page, left);
    game.tap(page, "Button_right2");
    pick(game, page, right);
}

// Picking a rune is only half of the move; the tip that follows has to be accepted as well.
// takeBack does the same from the slot's side.
void putRune(Game& game, const char* page, const char* name) {
    pick(game, page, name);
    acceptTip(game);
}
void takeBack(Game& game, const char* page, const char* slot) {
    game.tap(page, slot);
    acceptTip(game);
}
// An effect counts as playing while a node of that name is found in the screen, so a negative
// check has to come at a moment when the effect would still be there.
bool plays(Game& game, const char* page, const char* effect) { return game.host.screen(page)->seek(effect); }
// Searches the joined words of the tip layer, so part of a longer text is enough for a match.
bool tipShows(Game& game, const char* words) {
    return wordsIn(game.host.tips).find(words) != std::string::npos;
}

} // namespace

TEST_CASE("the reborn helmet from the drawer protects the role until it is taken off") {
    // Runs the same steps with and without the drawer row and compares the final defence, so no
    // fixed number has to follow changes in the tables. The run with nullptr takes off a helmet
    // too, which means that a new Game must start with one on.
    const auto withoutHelmet = [](const char* drawerRow) {
        Game game;
        if (drawerRow) way::drawer(drawerRow)(game.host);
        serve(itemUse(gdUserItem.at(ItemPosition::ItemPosition_Equip_Helmet)->iid));
        return game.role.combat[Combat::prop_PDEF_Max];
    };
    CHECK(withoutHelmet("7转，领取转生装备") == withoutHelmet(nullptr));
}

TEST_CASE("a soul is infused by hand, and then automatically until the stones run out") {
    constexpr const char* page = "zhuhunpanel";
    Game game;
    game.reach(page);
    game.tap(page, "Button_right2");
    pick(game, page, "二转玄铁盔");
    CHECK(shows(game, page, "物理防御：|3-8|物理防御：|4-10|"));
    CHECK(shows(game, page, "生命：|180|生命：|240|"));
    // The picture changes between star 3 and star 4, which marks soul level 3. The automatic run
    // below ends at level 4.
    CHECK(game.widget<Image>(page, "Image_star3").picture() == "img_blueStar.png");
    CHECK(game.widget<Image>(page, "Image_star4").picture() == "img_blueStar_di.png");
    play(game, page, "Button_qh_0");
    CHECK(game.widget<ProgressBar>(page, "ProgressBar").percent() == 40);

    game.tap(page, "Button_zdqh_0");
    // Tries to take the piece out while the automatic run is still going, which has to be refused
    // with a note.
    game.tap(page, "Image_item1_2");
    // Empties the notes gathered so far, because the check after the tip compares the whole list
    // with a single text.
    game.takeNotes();
    acceptTip(game);
    CHECK(game.takeNotes() == Texts{"请先停止自动注魂，再卸下装备！"});
    // Gives the automatic run time to use up the stones. It then has to stop by itself: the button
    // shows its starting word again, and the last note names the missing stones. Only the last
    // note is compared, as others may come before it.
    game.wait(4);
    CHECK(held(194102)->value(Item_SoulLevel) == 4);
    CHECK(game.text(page, "Button_zdqh_0") == "自 动");
    CHECK(game.takeNotes().back() == "注魂石不足");
}

TEST_CASE("ten minutes in another app infuse no soul that was missed") {
    constexpr const char* page = "zhuhunpanel";
    Game game;
    game.reach(page);
    game.tap(page, "Button_right2");
    pick(game, page, "二转玄铁盔");
    game.tap(page, "Button_zdqh_0");
    // Passes the 600 seconds in one single step, as after a return from another app. An infusion
    // loop that made up for lost time would send a long row of requests here; the limit of two
    // leaves room for the tap and for one more from the step.
    game.host.step(600);
    CHECK(game.allSent().size() <= 2);
}

TEST_CASE("two quick taps forge a piece only once") {
    constexpr const char* page = "zhuzaopanel";
    Game game;
    game.reach(page);
    game.tap(page, "Button_right2");
    pick(game, page, "二转玄铁盔");
    const ItemPtr piece = held(194102);
    CHECK(game.text(page, "Label_76") == "角色3转");
    // Both taps come before any answer, so the second one has to be swallowed while the first
    // request is open.
    game.tap(page, "Button_qh_0");
    game.tap(page, "Button_qh_0");
    CHECK(game.sent() ==
          Message(Network::MsgItemOperationRequestUpgrade).int64(piece->iid).int16(0).int16(4));
    // A failed answer must release the button again, otherwise the play below could not forge the
    // piece.
    finish("MsgItemOperationNotify", Error::NotEnoughMoney, piece->iid);
    play(game, page, "Button_qh_0");
    // The pointer was taken before forging, so this also shows that the piece is upgraded in
    // place, from 194102 to 194103, and keeps its object.
    CHECK(piece->sid == 194103);
    CHECK(game.widget<Widget>(page, "Image_item1").children().empty());
}

TEST_CASE("the forge still shows the right piece after the core has listed all items again") {
    Game game;
    constexpr const char *infusing = "zhuhunpanel", *inheriting = "chuanchengpanel";
    game.reach(infusing);
    game.tap(infusing, "Button_right2");
    pick(game, infusing, "二转玄铁盔");
    // Lists the items anew while a piece lies in the slot. A page that held on to an old object or
    // list place would now infuse the wrong piece or none.
    relistItems();
    play(game, infusing, "Button_qh_0");
    CHECK(game.widget<ProgressBar>(infusing, "ProgressBar").percent() == 40);

    game.reach(inheriting);
    pick(game, inheriting, "二转玄铁盔");
    relistItems();
    // The level is raised after the piece was put in and relisted, and the piece is looked up
    // afresh for it. Panel_gold can only follow if the page reads the current item and not what it
    // saw when the piece was picked.
    setItemValue(*held(194102), Item_SoulLevel, 11);
    game.tap(inheriting, "Button_right2");
    pick(game, inheriting, "三转玄铁盔");
    CHECK(game.isShown(inheriting, "Panel_gold"));
}

TEST_CASE("going to the dominate road closes the forge") {
    Game game;
    game.reach("zhuzaopanel");
    game.tap("zhuzaopanel", "Button_70");
    // Takes the second row of the list, index 1, so the case depends on the order of the rows.
    game.tap(*game.widget<ListView>("ApproachPanel", "ListView_19").items().at(1)->seek("Buttoncell"));
    game.wait(0.4);
    CHECK(game.isOpen("DominateRoadPanel"));
    CHECK(!game.isOpen("ForgeButtonPanel"));
}

TEST_CASE("soul and spirit levels are transferred to the receiving piece as the preview shows") {
    struct Case {
        const char *page, *left, *right, *button, *preview;
        int receiver, key, level;
    };
    // The receiving side differs by page: on ZhuangBeiFuLingPanel the left piece gains the level,
    // on the other two the right one does. The receiver is therefore named by its sid, and key
    // tells whether its soul or its spirit level is read.
    for (const Case& one : {Case{"chuanchengpanel", "二转玄铁盔", "三转玄铁盔", "Button_zdqh_0", "30000",
                                 194103, Item_SoulLevel, 3},
                            Case{"ZhuangBeiFuLingPanel", "五转玄铁盔", "三转玄铁盔", "Button_qh", "15-30",
                                 194105, Item_SpiritLevel, 3},
                            Case{"ZhuangBeiZYpanel", "五转玄铁盔", "六转玄铁盔", "Button_qh",
                                 "转移75附灵经验", 194106, Item_SpiritLevel, 2}}) {
        INFO(one.page);
        Game game;
        game.reach(one.page);
        pickBoth(game, one.page, one.left, one.right);
        CHECK(shows(game, one.page, one.preview));
        // The result slot must already hold a piece before the button is tapped, as part of the
        // preview.
        CHECK(!game.widget<Widget>(one.page, "Image_item3").children().empty());
        play(game, one.page, one.button);
        CHECK(held(one.receiver)->value(one.key) == one.level);
        // Slot 2 has to be cleared whether its piece was used up or was the one that received the
        // level.
        CHECK(game.widget<Widget>(one.page, "Image_item2").children().empty());
    }
}

TEST_CASE("a piece that was put in before the last one's answer stays in its slot") {
    struct Case {
        const char *page, *left, *right, *button, *slot;
    };
    // A null left piece marks the page with a single slot. It also decides below which of the two
    // shared marks is compared.
    for (const Case& one :
         {Case{"zhuzaopanel", nullptr, "二转玄铁盔", "Button_qh_0", "Image_item1"},
          Case{"chuanchengpanel", "二转玄铁盔", "三转玄铁盔", "Button_zdqh_0", "Image_item2"},
          Case{"ZhuangBeiFuLingPanel", "五转玄铁盔", "三转玄铁盔", "Button_qh", "Image_item2"},
          Case{"ZhuangBeiZYpanel", "五转玄铁盔", "六转玄铁盔", "Button_qh", "Image_item2"}}) {
        CAPTURE(std::string(one.page));
        Game game;
        game.reach(one.page);
        // The starting bag already has a piece with this sid, so the final check has to tell the
        // two apart by iid.
        const ItemPtr next = game.give(194105);
        if (one.left) pick(game, one.page, one.left);
        game.tap(one.page, "Button_right2");
        pick(game, one.page, one.right);
        game.tap(one.page, one.button);
        // Takes the request out and holds it back, so that the new piece can be put in before
        // serve delivers the answer.
        const Message request = game.sent();
        const auto putIn = [&next] { g_dispatcherEvent("ui_change", "ZhuHunEquipPutIn", "", {next->idx}); };
        putIn();
        serve(request);
        game.wait(0.1);
        // Keeps the words as the answer left them. Putting the same piece in again redraws the
        // page, and equal words mean that the answer had left nothing stale or missing.
        const std::string shown = wordsIn(*game.host.screen(one.page));
        putIn(); // draws everything again
        CHECK(shown == wordsIn(*game.host.screen(one.page)));
        CHECK(!game.widget<Widget>(one.page, one.slot).children().empty());
        const SharedState& marks = *sharedState;
        CHECK((one.left ? marks.special_in_right_pos_item_iid : marks.special_in_left_pos_item_iid) ==
              next->iid);
    }
}

TEST_CASE("a price in the forge turns red when the coins for it were spent elsewhere") {
    struct Case {
        const char *page, *price;
        int piece;
    };
    for (const Case& is : {Case{"StrengthenPanel", "Label_gold", 0},
                           {"zhuzaopanel", "Label_gold", 194102},
                           {"zhuhunpanel", "Label_gold", 194102},
                           {"chuanchengpanel", "Label_money", 194102},
                           {"ZhuangBeiFuLingPanel", "Label_money", 194105},
                           {"CombinationPanel", "Label_gold", 105060},
                           {"ShiErshengxHecPanel", "Label_2", 43103}}) {
        CAPTURE(std::string(is.page));
        Game game;
        // Starts with plenty of coins, so that the price is not red at first and the later change
        // can only come from the spending.
        setProp(EntityProp::attr_money, 10000000);
        game.reach(is.page);
        // Piece 0 stands for a page that needs none: held finds nothing and the events are
        // skipped. Otherwise both events are sent, so the table need not say which one a page
        // listens to.
        if (const ItemPtr piece = held(is.piece))
            for (const char* put : {"ItemThrow", "ZhuHunEquipPutIn"})
                g_dispatcherEvent("ui_change", put, "", {piece->idx});
        // Tests for a strong red with little green instead of one exact colour, so a slightly
        // different shade still passes.
        const auto isRed = [&] {
            const Colour colour = game.widget<Label>(is.page, is.price).colour();
            return colour.r > 200 && colour.g < 50;
        };
        CHECK_FALSE(isRed());
        // Empties both kinds of coins at once and touches nothing on the page, so the label has to
        // follow the properties by itself.
        setProps({{EntityProp::attr_nobind_money, 0}, {EntityProp::attr_money, 0}});
        CHECK(isRed());
    }
}

TEST_CASE("a tick for the next two pieces outlasts the answer for the last ones") {
    constexpr const char *page = "chuanchengpanel", *button = "Button_zdqh_0";
    Game game;
    game.reach(page);
    setItemValue(*held(194105), Item_SoulLevel, 11);
    // The list is opened first because the event carries just the item's idx; the open list
    // settles which side the piece goes to.
    const auto putIn = [&](const char* list, int piece) {
        game.tap(page, list);
        g_dispatcherEvent("ui_change", "ZhuHunEquipPutIn", "", {held(piece)->idx});
    };
    putIn("Button_right2", 194103);
    putIn("Button_right1", 194102);
    game.tap(page, button);
    // From here the first pair is still unanswered while the second pair and its tick are put in.
    // Clearing the page on the answer would lose the tick, and the next request would carry 0 in
    // field 3 instead of 1.
    const Message request = game.sent();
    putIn("Button_right2", 194106);
    putIn("Button_right1", 194105);
    game.tap(page, "CheckBox_replace");
    serve(request);
    game.tap(page, button);
    CHECK(game.sent().fields[3].value.num() == 1);
}

TEST_CASE("spirit that arrives after the answer is shown in the piece that stays") {
    constexpr const char* page = "ZhuangBeiFuLingPanel";
    const auto addLate = [](Game& game) {
        pick(game, page, "五转玄铁盔");
        setItemValue(*held(194105), Item_SpiritExp, 7);
    };
    // The row gives the page, the widget, its state before, the change and its state after. The
    // experience is set only after the piece was picked, so 7/60 proves that the page listens for
    // changes to a piece already in its slot.
    checkFollows({{page, "Label_46", "0/0", addLate, "7/60"}});
}

TEST_CASE("using up a material with a soul asks first, and a refusal returns it to the list") {
    constexpr const char* page = "ZhuangBeiFuLingPanel";
    Game game;
    game.reach(page);
    // A soul level on the material is what brings up the question about losing it; nothing may be
    // sent until the player has answered.
    setItemValue(*held(194103), Item_SoulLevel, 1);
    (*floatPanelBlock)[155] = {}; // "don't ask again" has no effect here
    pickBoth(game, page, "五转玄铁盔", "三转玄铁盔");
    game.tap(page, "Button_qh");
    CHECK(game.allSent().empty());
    CHECK(shows(game, page, "注魂等级会消失"));
    // After an error the material still belongs to the player, so it has to be back in the grid,
    // and effect_270 must not play.
    game.refuse(FuncProp::add_spirit, Error::NotEnoughMoney);
    CHECK(gridCell(game, page, "三转玄铁盔"));
    CHECK(!plays(game, page, "effect_270"));
}

TEST_CASE("a legend piece is activated, advanced and given a steel pattern") {
    constexpr const char* page = "PassingEquipPanel";
    Game game;
    game.reach(page);
    game.tap(page, "Image_equip2");
    CHECK(game.text(page, "Label_cnt") == "1/1");
    play(game, page, "Button_jihuo");
    CHECK(plays(game, page, "effect_337"));
    // A refused upgrade must not show effect_183. The real upgrade right after it does, which
    // proves that the name is the right one to look for.
    game.refuse(FuncProp::equipment_upgrade, Error::NotEnoughItem);
    CHECK(!plays(game, page, "effect_183"));
    play(game, page, "Button_jinjie");
    CHECK(plays(game, page, "effect_183"));
    // Activation brings the piece to level 1 and this advance to level 2. The words are joined
    // with a bar after each, hence the ending.
    CHECK(wordsIn(game.widget<Widget>(page, "Image_equip2")).ends_with("+2|"));
    game.tap(page, "Button_84");
    CHECK(game.widget<Widget>(page, "Button_84").isGrey());

    game.tap(page, "Button_duanzao");
    CHECK(game.text(page, "Label_name_now") == "钢纹尚未激活");
    play(game, page, "Button_zhuzao");
    CHECK(shows(game, page, "1级青铜纹|神圣伤害|20|对怪增伤|0.5%|"));
    // After one step of the steel pattern only the first tier may be lit, so the second picture is
    // checked to be still grey.
    CHECK(!game.widget<Widget>(page, "Image_1").isGrey());
    CHECK(game.widget<Widget>(page, "Image_2").isGrey());
    game.tap(page, "Image_equip4");
    // Drops the notes of the earlier steps, so that the text for the slot without a piece is
    // compared alone.
    game.takeNotes();
    game.tap(page, "Button_zhuzao");
    CHECK(game.takeNotes() == Texts{"主宰项链尚未激活"});
}

TEST_CASE("legend equipment follows the bag, but keeps the level that the player looks at") {
    constexpr const char* page = "PassingEquipPanel";
    const auto getPiece = [](Game& game) {
        game.tap(page, "Image_equip4");
        game.give(192004);
    };
    // The words hidden and usable describe a widget's state and not its text. Each change first
    // brings up the right view with a tap and then adds items to the bag behind the page's back.
    checkFollows({{page, "Button_jihuo", "hidden", getPiece, "usable"},
                  {page, "Label_num3", "hidden",
                   [](Game& game) {
                       game.tap(page, "Button_duanzao");
                       game.give(51065, 5);
                   },
                   "35"},
                  {page, "Level_Num", "1",
                   [](Game& game) {
                       game.tap(page, "Button_84");
                       game.give(190001);
                   },
                   "2"}});

    Game game;
    game.reach(page);
    // This reference is kept while the piece arrives, so the page has to fill the same node;
    // replacing it would leave the reference dangling.
    const Node& marks = *game.widget<Widget>(page, "Image_equip4").seek("Panel_Marks");
    CHECK(marks.children().empty());
    game.give(192004);
    game.wait(1);
    CHECK_FALSE(marks.children().empty());
}

TEST_CASE("an empty legend slot leads to where its piece is found") {
    for (const auto& [button, screen] :
         {std::pair{"Button_xunbao", "TreasureHuntPanel"}, {"Button_duihuan", "HeChengPassEquipPanel"}}) {
        // A new Game for each route, so a screen opened by the first button cannot satisfy the
        // check for the second.
        Game game;
        game.reach("PassingEquipPanel");
        game.tap("PassingEquipPanel", "Image_equip4");
        play(game, "PassingEquipPanel", button);
        game.wait(1);
        CHECK_MESSAGE(game.isOpen(screen), screen);
    }
}

TEST_CASE("a steel pattern's tier shows the attribute types that the server's tables use") {
    Game game;
    // Puts a row of its own into the table, so the expected text does not hang on the game's data.
    // Type 136 is shown as the plain number 77, while type 134 counts tenths of a percent: 25
    // becomes 2.5%.
    const Rows patterns(
        "gdSteelPatternData",
        "[41] = { elems = { { attr = { { type = 136, data = 77 }, { type = 134, data = 25 } } } } }");
    placeItem({LegendSlot{1}.position(), 192001, 1, {{Item_LegendLvl, 1}, {Item_SteelPatternLvl, 1}}});
    CHECK(wordsIn(*loadScene("PassingGangwenPanel", {0, 1, 1})).ends_with("|77|增加对怪物的伤害|2.5%|"));
}

TEST_CASE("the legend pop-ups show how many pieces have reached each tier") {
    Game game;
    // Slots 1 and 2 get legend level 3 and the others level 2, so tier 2 is reached by 10 of 10
    // pieces and tier 3 by 2. Only slot 10 has steel pattern level 15, which gives the gold chain
    // its 1 of 10.
    for (int slot = 1; slot <= legendSlots; ++slot)
        placeItem({LegendSlot{slot}.position(),
                   192001,
                   1,
                   {{Item_LegendLvl, slot <= 2 ? 3 : 2}, {Item_SteelPatternLvl, slot == 10 ? 15 : 12}}});
    const auto words = [](const char* popup, std::vector<Value> values) {
        return wordsIn(*loadScene(popup, values));
    };
    // A steel pattern tier spans five levels. Level 12 is thus 5 + 5 + 2: the first tier reads 5,
    // the third one, gold, reads 2, and the fourth still reads 0. The texts are fragments,
    // searched for anywhere in a pop-up's words.
    const std::pair<std::string, const char*> cases[] = {
        {words("PassingEquipAttribute", {0}), "2阶灵魂锁链(10/10)"},
        {words("PassingEquipAttribute", {0}), "3阶灵魂锁链(2/10)"},
        {words("PassingEquipGangwen", {0}), "生命:1600|暴击:20|物理攻击:40-100| |黄金锁链(1/10)"},
        {words("PassingGangwenPanel", {0, 1, 1}),
         "5级青铜纹|需要装备|主宰之刃|神圣伤害|100|增加对怪物的伤害|2.5%"},
        {words("PassingGangwenPanel", {0, 1, 4}),
         "0级铂金纹|需要装备|地·主宰之刃|神圣伤害|0|增加对怪物的伤害|0%|当前总属性|2级黄金纹"},
        {words("PassEquipSkillPanel", {3}), "诅咒|2级|"}};
    for (const auto& [shown, expected] : cases) CHECK_MESSAGE(shown.find(expected) != shown.npos, shown);
}

TEST_CASE("a tap on an inserted stone shows its tip, and a double tap uses it") {
    constexpr const char* page = "WraithstonePanel";
    Game game;
    // The cast is unchecked, so the page name and the class have to belong together.
    CHECK(static_cast<WraithstonePanel&>(game.reach(page)).getNearest() == ItemPosition_stone_begin - 3);
    CHECK(!game.isOpen("CharacterPanel"));
    game.tap(page, "Image_Wraithstone1");
    // A single tap shows its tip after a short wait, because a second tap could still turn it into
    // a double tap. The two taps further down have no pause between them and must leave no tip
    // behind.
    game.wait(0.3);
    // The expected name is read from the item table, so renaming the stone does not break the
    // case.
    CHECK(tipShows(game, gdItems[41002]["name"].text().c_str()));
    game.tapOutside();

    // From this rebirth on, the bag opens the forge for a stone.
    HeroData::setProp(EntityProp::attr_reborn, 3);
    game.tap(page, "Image_Wraithstone1");
    game.tap(page, "Image_Wraithstone1");
    game.wait(0.3);
    CHECK(game.host.tips.children().empty());
    CHECK(game.isOpen("GemstonePanel"));
}

TEST_CASE("the sockets of the soul stones follow what another window puts in and takes off") {
    constexpr const char* page = "WraithstonePanel";
    // moveItem changes the bag directly, without a tap on this page, just as another window would.
    // Taking off the helmet has to bring up the label for its empty place.
    checkFollows(
        {{page, "Label_Helmet", "hidden",
          [](Game&) { moveItem(*gdUserItem.at(ItemPosition::ItemPosition_Equip_Helmet), freeBagCell(), 0); },
          "头盔"}});
    Game game;
    game.reach(page);
    CHECK_FALSE(game.widget<Widget>(page, "Image_Wraithstone3").isTouchable());
    // Fills the third place before ItemPosition_stone_begin. The socket may react to touches only
    // once a stone is in it.
    moveItem(*game.give(41003), ItemPosition_stone_begin - 3, 0);
    CHECK(game.widget<Widget>(page, "Image_Wraithstone3").isTouchable());
}

TEST_CASE("god gear and runes are put on from the grid, and a complete set of runes lights up the wheel") {
    constexpr const char* page = "GoldEquipPanel";
    Game game;
    game.reach(page);
    // From here on requests are answered without an explicit serve, so accepting a tip is enough
    // to put a piece on.
    game.host.answers = true;
    for (const char* name : {"天神盔", "雪域震符"}) {
        pick(game, page, name);
        acceptTip(game);
        game.wait(0.4);
    }
    CHECK(wordsIn(game.widget<Widget>(page, "Image_Helmet")) == "天神盔|");
    CHECK(!plays(game, page, "effect_133"));
    // The rune picked from the grid sits in socket 3, and the ids run on with the sockets: socket
    // 4 gets 55019. The effect must wait for the last free socket, which is why its absence is
    // checked before this loop.
    for (int socket = 4; socket <= runeSockets; ++socket)
        moveItem(*game.give(55015 + socket), runePosition(socket), Opcode::Op_UseRune);
    CHECK(plays(game, page, "effect_133"));
    auto& wheel = game.widget<Widget>(page, "Image_44");
    // The wheel is one widget that finds the socket from the touched point, so the point inside it
    // has to be turned into world coordinates first.
    const Point third = wheel.toWorld({200, 90});
    for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended}) wheel.touch({phase, third, third});
    CHECK(tipShows(game, "雪域震符"));
}

TEST_CASE("god gear opens from the menu, and another player's god gear from the rankings") {
    Game game;
    way::menu(TAGPanel::TAG_Guild_Panel)(game.host);
    game.wait(0.4);
    game.tap("GoldMainPanel", "Button_Recycle");
    game.tap("MenuFrame", "Button_CloseFrame");
    // The recycling page was opened from within the frame, so closing the frame has to take it
    // along.
    CHECK(!game.isOpen("GoldRecyclePanel"));

    game.reach("GoldLeftEquipPanel");
    game.tap("GoldLeftEquipPanel", "Image_Weapon");
    CHECK(tipShows(game, "天神剑"));
    game.tapOutside();
    game.tap("GoldLeftEquipPanel", "Button_zhan");
    CHECK(game.isOpen("rankcharacterpanel"));
}

TEST_CASE("the joint skill tip counts the runes that reach each tier") {
    Game game;
    const Rows runes("gdItems", "[904] = { suite_id = 4 }, [906] = { suite_id = 6 }");
    // Three runes have suite 4 and five have suite 6. A higher suite counts for the lower tiers
    // too, so tier 3 is reached by 8 of 8 and active, while tier 6 has only 5 of 8.
    for (int socket = 1; socket <= runeSockets; ++socket)
        placeItem({runePosition(socket), socket <= 3 ? 904 : 906});
    const ScreenPtr tip = loadScene("GoldSkillAddPanel", {170});
    CHECK(wordsIn(*tip->seek("Panel_2")).starts_with("全套符文达到3转 |(8/8) |(已激活)"));
    CHECK(wordsIn(*tip->seek("Panel_3")).starts_with("全套符文达到6转 |(5/8) |(未激活)"));
}

TEST_CASE("a rune's next attribute is bought only once, even if the page is reopened before the answer") {
    constexpr const char* page = "GoldActivatePanel";
    Game game;
    game.reach(page);
    putRune(game, page, "灵光乾符");
    CHECK(game.text(page, "Label_Attr1") == "攻击:11-11");
    CHECK(game.text(page, "Label_CurCostCnt") == "30");
    relistItems();
    game.tap(page, "Button_Activate");
    const Message request = game.sent();
    // The open request must be remembered outside the page, since closing it throws away whatever
    // the page itself knew.
    game.host.closeScreens(); // neither a second tap nor a new page buys the next line
    game.reach(page);
    putRune(game, page, "灵光乾符");
    game.tap(page, "Button_Activate");
    CHECK(game.allSent().empty());
    // Sets the essence just before the answer, so the result can be worked out: 600 less the price
    // of 30 leaves 570, and the next line then costs 40.
    setProp(EntityProp::attr_fuwen_value, 600);
    serve(request);
    CHECK(game.text(page, "Label_CurCostCnt") == "40");
    CHECK(game.text(page, "Label_TotalJingHuaCnt") == "570");
}

TEST_CASE("two different runes exchange their ticked attributes, and two taps send one request") {
    constexpr const char* page = "GoldExchangePanel";
    Game game;
    game.reach(page);
    putRune(game, page, "雪域乾符");
    putRune(game, page, "灵光乾符");
    takeBack(game, page, "Image_RuneImgMain");
    // This rune is still in the second slot, so picking it again must not fill the emptied main
    // slot: a rune cannot be exchanged with itself.
    putRune(game, page, "灵光乾符");
    CHECK(!game.isShown(page, "Image_RuneImgMain"));
    putRune(game, page, "雪域乾符");
    // The last button is named twice on purpose, as a double tap before the answer.
    for (const char* button : {"Button_MainCheck3", "Button_FuCheck2", "Button_Exchange", "Button_Exchange"})
        game.tap(page, button);
    relistItems();
    const Message request = game.sent();
    CHECK(request.fields[3].value.num() == 3 * 256 + 2);
    serve(request);
    CHECK(game.text(page, "Label_MainAttr3") == "暴击:12");
    CHECK(game.text(page, "Label_FuAttr2") == "物理防御:33");
}

TEST_CASE("one tap puts in the weaker runes, which are recycled for the essence shown") {
    constexpr const char* page = "GoldRecyclePanel";
    Game game;
    game.reach(page);
    game.wait(0.4);
    putRune(game, page, "雪域震符");
    game.tap(page, "Button_Throw");
    CHECK(!gridCell(game, page, "灵光乾符"));
    // Taking out the first rune must leave a gap: cell 1 is hidden while the rune in cell 2 keeps
    // its place.
    takeBack(game, page, "Image_Cell1");
    game.wait(0.4);
    CHECK(game.widget<Widget>(page, "Button_Throw").isTouchable());
    CHECK(!game.isShown(page, "Image_Cell1"));
    CHECK(game.isShown(page, "Image_Cell2"));
    CHECK(game.text(page, "Label_GetJingHua") == "50");
    play(game, page, "Button_Recycle");
    // The 50 shown before the tap is what must be added, to a starting amount of 600. The rune
    // that was taken back must still be held.
    CHECK(HeroData::getProp(EntityProp::attr_fuwen_value) == 650);
    CHECK(held(55018));
    CHECK(game.widget<Widget>(page, "Button_Recycle").isGrey());
}

TEST_CASE("ticks and runes for the next request outlast the answer for the last one") {
    constexpr const char *exchange = "GoldExchangePanel", *recycling = "GoldRecyclePanel";
    Game game;
    game.reach(exchange);
    for (const char* rune : {"雪域乾符", "灵光乾符"}) putRune(game, exchange, rune);
    for (const char* button : {"Button_MainCheck3", "Button_FuCheck2", "Button_Exchange"})
        game.tap(exchange, button);
    const Message request = game.sent();
    putRune(game, exchange, "雪域震符");
    game.tap(exchange, "Button_FuCheck1");
    serve(request);
    CHECK_FALSE(game.widget<CheckBox>(exchange, "CheckBox_Main3").isTicked());
    CHECK(game.widget<CheckBox>(exchange, "CheckBox_Fu1").isTicked());

    game.reach(recycling);
    putRune(game, recycling, "灵光乾符");
    game.tap(recycling, "Button_Recycle");
    const Message first = game.sent();
    putRune(game, recycling, "雪域震符");
    game.tap(recycling, "Button_Recycle");
    CHECK(game.allSent().empty()); // it would name the first rune again
    serve(first);
    CHECK_FALSE(game.isShown(recycling, "Image_Cell1"));
    CHECK(game.isShown(recycling, "Image_Cell2"));
}

TEST_CASE("recycled runes leave the table even if the answer is lost, so the next ones can be recycled") {
    constexpr const char* page = "GoldRecyclePanel";
    Game game;
    // Adds a second 雪域震符 before the page opens, so one can go into the lost request and the other
    // can be put in afterwards.
    const ItemPtr other = giveItem(PlacedItem{0, 55018});
    game.reach(page);
    putRune(game, page, "灵光乾符");
    g_dispatcherEvent("ui_change", "ItemThrow", "", {other->idx});
    game.tap(page, "Button_Recycle");
    const Message lost = game.sent();
    // Field 0 holds the number of runes, and their iids follow from field 1, which the loop below
    // relies on.
    REQUIRE(lost.fields[0].value == 2);
    putRune(game, page, "雪域震符");
    // The table counts from 0, so index 2 is the rune in Image_Cell3, behind the two that were
    // sent.
    const std::int64_t next = sharedState->gRuneRecycleTable[2];
    // Only the loss of the runes reaches the page, one per frame, and the answer itself is never
    // served. The page has to clear each cell from the bag's change alone.
    for (const int rune : {1, 2}) { // in successive frames
        takeFrom(*gdUserItem.byIid(lost.fields[rune].value.num()), 1, Loss::Recycled);
        game.host.step(0.03);
    }
    // Waits long enough for the page to give up on the lost answer. Without that release the last
    // rune could not be sent, and its request must name that rune alone.
    game.wait(10.5, 0.5);
    CHECK_FALSE(game.isShown(page, "Image_Cell1"));
    CHECK_FALSE(game.isShown(page, "Image_Cell2"));
    CHECK(game.isShown(page, "Image_Cell3"));
    CHECK(game.widget<Widget>(page, "Button_Throw").isTouchable());
    game.tap(page, "Button_Recycle");
    CHECK(game.sent() == Message(Network::MsgItemRuneRecycleRequest).int16(1).int64(next));
}

TEST_CASE("a piece whose spirit was added leaves its slot even if the answer is lost") {
    constexpr const char* page = "ZhuangBeiFuLingPanel";
    Game game;
    game.reach(page);
    pickBoth(game, page, "五转玄铁盔", "三转玄铁盔");
    game.tap(page, "Button_qh");
    // Removes the material as the server would, but serves no answer. The slot has to empty
    // because the item is gone, while the receiving piece stays.
    game.take(194103);
    game.wait(0.1);
    CHECK(game.widget<Widget>(page, "Image_item2").children().empty());
    CHECK_FALSE(game.widget<Widget>(page, "Image_item1").children().empty());
}

TEST_CASE("after a question about its soul, only the same piece waits for the answer") {
    constexpr const char* page = "ZhuangBeiFuLingPanel";
    Game game;
    game.reach(page);
    setItemValue(*held(194103), Item_SoulLevel, 1);
    (*floatPanelBlock)[155] = {};
    pickBoth(game, page, "五转玄铁盔", "三转玄铁盔");
    game.tap(page, "Button_qh");
    sayYes(game);
    game.wait(0.4);
    CHECK(game.allSent().size() == 1);
    // The pieces are unchanged and their request is still open, so this tap must neither ask again
    // nor send anything new.
    game.tap(page, "Button_qh");
    CHECK_FALSE(game.isOpen("FloatPanel"));
    game.tap(page, "Button_right1");
    // Another receiving piece makes it a different request, so the open one must not block it, and
    // the question about the material's soul has to come up again.
    pick(game, page, "六转玄铁盔");
    game.tap(page, "Button_qh");
    CHECK(game.isOpen("FloatPanel"));
}
