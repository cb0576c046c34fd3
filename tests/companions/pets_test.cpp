/*
 * Drives the pet windows in a simulated game and checks rows, pages, effects and sent requests.
 * Pets live in a shared store that the g_ functions read and change, and open windows learn of a
 * change through a delivered notification. So a case often alters the store first and then
 * delivers the message, or leaves the message out to see whether a tap looks at the store itself.
 * Cases about late answers hold the reply back, select something else and then let it arrive.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/companions/pet_rules.h"
#include "logic/role/hero_data.h"
#include "play.h"

using namespace EntityProp;

namespace {

constexpr const char *hub = "PetMainPanel", *info = "PetInfoPanel", *grow = "PetGrowPanel",
                     *skills = "PetSkillPanel", *evolution = "PetEvolutionPanel",
                     *inheritance = "PetInheritPanel", *picker = "SelectPetPanel";
// Instance ids of the pets the player starts with, in the order of the rows. The lark and the
// chick have the same name, so a check of names tells them apart by place.
constexpr std::int64_t fox = 901, turtle = 902, lark = 903, chick = 904;

// Returns the live list and not a copy, so it is fetched anew for each use instead of being kept
// across an update.
const std::vector<NodePtr>& rows(Game& game) {
    return game.widget<ListView>(hub, "ListView_PetList").items();
}
// Numbers start at 1, and at() throws if there are fewer rows.
void select(Game& game, std::size_t number) { game.tap(*rows(game).at(number - 1)->seek("Button_PetItem")); }
// One label of every row. The selected row is marked with a star.
std::string column(Game& game, const char* label) {
    std::string texts;
    for (const NodePtr& row : rows(game))
        texts += dynamic_cast<Label&>(*row->seek(label)).text() +
                 (row->seek("Image_SelectFrame")->isVisible() ? "* " : " ");
    return texts;
}
// idx is the place in the store, which can differ from the pet's number in the order of instance
// ids. The fields are filled before g_user_pet_add, so the pet is complete when it joins the
// others.
void add(int idx, std::int64_t iid, int level) {
    g_all_user_pet_create(idx);
    g_set_user_pet_iid(idx, iid);
    g_set_user_pet_sid(idx, 1);
    g_set_user_pet_lvl(idx, level);
    g_user_pet_add(idx);
}
// Carries no fields, so the windows have to read the store, which must be changed beforehand.
void notifyPetsChanged(Game& game) { game.host.deliver(Message(Network::MsgUpdPetInfoBaseNotify)); }

} // namespace

TEST_CASE("pets are numbered by instance id, and a missing pet reads as 0 but a missing value as nothing") {
    Game game;
    g_all_user_pet_clear();
    CHECK_FALSE(g_user_pet_get_max_lv());
    add(1, 907, 60);
    add(2, 15, 60);
    add(3, 300, 12);
    // Sorted by instance id the pets are 15, 300 and 907, so the one at index 1 has number 3.
    CHECK(g_user_pet_get_num_by_iid(907) == 3);
    // Two pets share level 60, and the one with the lower number wins.
    CHECK(g_user_pet_get_max_lv()->iid == 15);
    g_user_pet_rmv_by_iid(300);
    CHECK(g_user_pet_get_idx_by_num(2) == 1);
    CHECK(g_get_user_pet_exdata(1, 5).isNothing());
    CHECK(g_get_user_pet_exdata(3, 5) == Value(0));
    CHECK(g_get_user_pet_name(3) == Value(0));
    // Unlike the removal above, this leaves the count at 2, but the search for the best pet skips
    // the deleted one.
    g_all_user_pet_delete_by_iid(15);
    CHECK(g_user_pet_get_count() == 2);
    CHECK(g_user_pet_get_max_lv()->iid == 907);
    pet_data_fun::get_all_pet_skill();
    CHECK(game.called("addPetSkill 2 data-a/ui/ui_pet/pet_flag.png 摆摊"));
    CHECK(pet_data_fun::get_pet_skill(3, "res").empty());
}

TEST_CASE("the preview of a mage's pet adds its bonus to the scaled base of the next level") {
    Game game;
    game.load("gdPetAddAttr = { [30] = { attr = { { type = 1, data = 500 } } }, [31] = { attr = { { type = "
              "1, data = 600 } } } }");
    HeroData::setJob(2);
    UserPet pet;
    pet.lvl = 30;
    pet.data.set(1, 300);
    CHECK(petAttributes(pet)[2].next == 341);
}

TEST_CASE("a pet tab appears with its animation once, when the best pet reaches the tab's level") {
    Game game;
    g_user_pet_clear();
    add(1, 5, 19);
    game.reach(hub);
    CHECK(game.isShown(hub, "Button_Top5"));
    CHECK_FALSE(game.isShown(hub, "Button_Top6"));
    g_set_user_pet_lvl(1, 20);
    game.host.deliver(Message(Network::MsgUpdPetLvlExpNotify).int32(5).int32(20).int32(0));
    // A scale of 0 is the start of the animation: the button is there but hasn't grown yet.
    CHECK(game.widget<Button>(hub, "Button_Top6").scale().x == 0);
    // A grade has 12 stars, so level 20 is 1 * 12 + 8. The last star of a grade is written as 12,
    // as in 9阶12星 below.
    CHECK(column(game, "Label_Level") == "1阶8星* ");

    // The best level falls again, but a tab that was unlocked stays.
    g_set_user_pet_lvl(1, 1);
    game.open("MainPanel", 9, 1);
    CHECK(game.isOpen(grow));
    CHECK(game.isShown(hub, "Button_Top6"));
    CHECK_FALSE(game.isShown(hub, "Button_Top7"));
}

TEST_CASE("a pet fights and rests, and its new name stays with it if another pet is selected meanwhile") {
    Game game;
    game.reach(hub);
    play(game, info, "Button_BattleAndRest");
    CHECK(game.text(info, "Button_BattleAndRest") == "休息");
    play(game, info, "Button_BattleAndRest");
    CHECK(game.text(info, "Button_BattleAndRest") == "出战");
    game.allSent();

    game.host.answers = false;
    game.tap(info, "Button_ChangeName");
    game.widget<TextField>("ChangeNamePanel", "TextField_NewName").type("团子");
    game.tap("ChangeNamePanel", "Button_QD");
    const Point ok = game.widget<Button>("ChangeNamePanel", "Button_QD").toWorld({10, 10});
    game.host.stage.tap(ok);
    CHECK(game.sent() == Message(Network::MsgPetRenameRequest).int32(fox).string("团子"));
    game.wait(0.3);
    // The answer names the fox while the turtle is selected, so the name has to go by instance id
    // and not by the selected row.
    select(game, 2);
    game.host.deliver(Message(Network::MsgPetRenameResponse).int16(Error::Success).int32(fox).string("团子"));
    CHECK(column(game, "Label_Name") == "团子 岩龟* 云雀 云雀 ");
}

TEST_CASE("a pet page shows what another page has asked for when the answer comes") {
    const auto nameOnPage = [](Game& game) { return game.text(grow, "Label_Name"); };
    const auto attack = [](Game& game) { return game.text(info, "Label_CurAttr1"); };
    const auto firstSkill = [](Game& game) {
        const Node* icon = game.widget<Button>(info, "Button_Skill1").seek("Image_Icon");
        return dynamic_cast<const Image&>(*icon).picture();
    };
    // Each answer changes something on a page other than the one that asks. askedOn is opened
    // first, then tab leads to the page that shown reads.
    const struct {
        Message request;
        const char *askedOn, *tab;
        std::function<std::string(Game&)> shown;
    } cases[] = {
        {Message(Network::MsgPetRenameRequest).int32(fox).string("团子"), info, "Button_Top2", nameOnPage},
        {Message(Network::MsgFeedPetRequest).int32(fox).int16(PetFood::ManyCollars), grow, "Button_Top1",
         attack},
        {functionRequest(FuncProp::petSkillXiLian, fox, 1), skills, "Button_Top1", firstSkill}};
    for (const auto& is : cases) {
        CAPTURE(std::string(is.askedOn));
        Game game;
        game.reach(is.askedOn);
        game.tap(hub, is.tab);
        // Read after the change of tab, so that just the answer can make the difference.
        const std::string before = is.shown(game);
        serve(is.request);
        CHECK(is.shown(game) != before);
    }
}

TEST_CASE("an update keeps the selected pet, and a confirmed question applies to the pet it named") {
    Game game;
    game.reach(hub);
    select(game, 3);
    g_user_pet_rmv_by_iid(turtle);
    // The lark moves from row 3 to row 2 and keeps the star, since the selection follows the
    // instance id.
    notifyPetsChanged(game);
    CHECK(column(game, "Label_Name") == "阿狸 云雀* 云雀 ");
    game.tap(info, "Button_Release");
    // The pet in the open question disappears and the selection falls back to the fox. The
    // confirmed request must still name the lark, or the player would release the wrong pet.
    g_user_pet_rmv_by_iid(lark);
    notifyPetsChanged(game);
    CHECK(column(game, "Label_Name") == "阿狸* 云雀 ");
    CHECK(game.text(info, "Label_CurAttr1") == "95");
    confirm(game);
    CHECK(game.sent() == Message(Network::MsgImprisonPetRequest).int32(lark));
    game.tap(info, "Button_Release");
    confirm(game);
    CHECK(column(game, "Label_Name") == "云雀* ");
}

TEST_CASE("the player's choices for a pet survive every notification until another pet is selected") {
    Game game;
    game.reach(inheritance);
    game.tap(inheritance, "Button_Add");
    // No row was tapped, so the picker gives the pet it offers first, the turtle.
    game.tap(picker, "Button_QD");
    const auto& inherit = game.widget<Button>(inheritance, "Button_Inherit");
    // First an uninvolved pet changes, then the selected one. Neither may clear the second pet, or
    // the button would go dim.
    for (const std::int64_t changed : {chick, fox}) {
        g_set_user_pet_exdata(g_user_pet_get_idx_by_iid(changed), attr_pet_reborn_cnt, 3);
        notifyPetsChanged(game);
        CHECK(inherit.isBright());
    }
    g_user_pet_rmv_by_iid(turtle); // the pet that was chosen
    notifyPetsChanged(game);
    CHECK_FALSE(inherit.isBright());

    game.tap(hub, "Button_Top6");
    game.tap(skills, "Button_Skill2");
    play(game, skills, "Button_Upgrade");
    notifyPetsChanged(game);
    CHECK(game.text(skills, "Label_CurAttr") == "主人的防御提高40点");
    select(game, 2);
    CHECK(game.text(skills, "Label_CurAttr") == "MAX");

    game.tap(hub, "Button_Top5");
    // Opening this page sends a request for the selected pet. Dropping it here lets the last check
    // show that an update doesn't repeat it.
    game.allSent();
    g_set_user_pet_exp(g_user_pet_get_idx_by_iid(lark), 1);
    notifyPetsChanged(game);
    CHECK(game.allSent().empty());
}

TEST_CASE("a pet's new level shows at once and lights its star, whichever notification comes first") {
    for (const bool baseFirst : {true, false}) {
        Game game;
        game.reach(grow);
        // The store has the new level before either message. If the base notification comes first,
        // the page can show level 100 before the level message arrives, yet the star still has to
        // light.
        g_set_user_pet_lvl(g_user_pet_get_idx_by_iid(fox), 100);
        if (baseFirst) notifyPetsChanged(game);
        game.host.deliver(Message(Network::MsgUpdPetLvlExpNotify).int32(fox).int32(100).int32(0));
        notifyPetsChanged(game);
        // Level 100 is 8 * 12 + 4, so grade 8 with the fourth star. One child means that the
        // effect was neither lost nor doubled.
        CHECK(game.text(grow, "Label_Lv") == "(8阶)");
        CHECK(game.widget<Image>(grow, "Image_Star4").children().size() == 1);
    }
}

TEST_CASE("the pet list keeps its scroll position after an update, and the pet picker after a choice") {
    Game game;
    // Ids from 1010 on sort behind the first four pets, which makes the lists long enough to
    // scroll and puts pet1019 last.
    for (int idx = 10; idx < 20; ++idx) add(idx, 1000 + idx, topPetLevel);
    game.reach(inheritance);
    auto& list = game.widget<ListView>(hub, "ListView_PetList");
    list.scrollTo(list.range());
    const Point seen = list.offset();
    REQUIRE(seen.y > 0);
    notifyPetsChanged(game);
    CHECK(list.offset() == seen);

    game.tap(inheritance, "Button_Add");
    auto& row = game.widget<ListView>(picker, "ListView_Pets");
    row.scrollTo(row.range());
    game.tap(picker, "pet1019");
    game.tap(picker, "Button_QD");
    game.tap(inheritance, "Button_Inherit");
    CHECK(game.sent() == functionRequest(FuncProp::petInherit, fox, 1019));
}

TEST_CASE("a player without a pet is sent to the shop, and sees the pet pages as soon as there is a pet") {
    Game game;
    game.reach(grow);
    g_user_pet_clear();
    notifyPetsChanged(game);
    // Without a pet this tap opens no page. It doesn't change which page returns either: the
    // growth page comes back below, not the first one.
    game.tap(hub, "Button_Top1");
    // The inner parentheses are needed, because the macro takes its expression apart and doesn't
    // accept a bare ||.
    CHECK_FALSE((game.isOpen(grow) || game.isOpen(info)));
    add(1, 5, 1);
    notifyPetsChanged(game);
    CHECK_FALSE(game.isShown(hub, "Panel_NoPet"));
    CHECK(game.isOpen(grow));
    g_user_pet_clear();
    notifyPetsChanged(game);
    game.tap(hub, "Button_GoShop");
    CHECK(game.isOpen("ShopPanel"));
    CHECK_FALSE(game.isOpen(hub));
}

TEST_CASE("feeding coins or a collar fills the pet's bar, and a notification about another pet doesn't") {
    Game game;
    game.reach(grow);
    // The page shows the fox, so neither its star nor its bar may react to the chick.
    game.host.deliver(Message(Network::MsgUpdPetLvlExpNotify).int32(chick).int32(9).int32(900));
    CHECK(game.widget<Image>(grow, "Image_Star6").children().empty());
    CHECK(game.widget<ProgressBar>(grow, "ProgressBar_Exp").children().empty());

    game.tap(grow, "Button_HonorOrMoneyUp");
    confirm(game);
    CHECK(game.text(grow, "Label_Percent") == "72%");
    CHECK(game.widget<ProgressBar>(grow, "ProgressBar_Exp").children().size() == 1);
    // The bar stood at 72%, and one collar completes the level. Level 31 is 2 * 12 + 7, hence star
    // 7, and the collars drop from 10 to 9.
    play(game, grow, "Button_XQOrGoldUp");
    CHECK(game.widget<Image>(grow, "Image_Star7").picture().ends_with("star_1.png"));
    CHECK(game.widget<Image>(grow, "Image_Star7").children().size() == 1);
    CHECK(game.text(grow, "Label_XQCnt") == "9");
    game.allSent();

    // 39999 coins don't pay for a feeding, and the large attr_nobind_money doesn't make up for it.
    // VIP level 3 is too low for one-key feeding, which works at 4 in the cases below.
    setProps({{attr_money, 39999}, {attr_nobind_money, 900000}, {attr_vip_level, 3}});
    game.tap(grow, "Button_HonorOrMoneyUp");
    confirm(game);
    play(game, grow, "Button_OneKeyUp");
    CHECK(game.allSent().empty());
    setCounter({EID::mrcwjbpy}, 3);
    CHECK(game.text(grow, "Button_HonorOrMoneyUp") == "荣誉培养");
}

TEST_CASE("feeding a pet coins asks again when the price has changed since the question") {
    Game game;
    game.reach(grow);
    setCounter({EID::mrcwjbpy}, 2);
    game.tap(grow, "Button_HonorOrMoneyUp");
    // The price depends on this counter, so the open question now names an old one. Confirming it
    // sends nothing, and the request waits for a yes to the new question.
    setCounter({EID::mrcwjbpy}, 0);
    press(game, "FloatPanel", "Button_QD");
    CHECK(game.allSent().empty());
    sayYes(game);
    CHECK(game.sent() == Message(Network::MsgFeedPetRequest).int32(fox).int16(attr_money));
}

TEST_CASE("the pet's first page lists its skills without gaps, each with its own tip") {
    Game game;
    // Empties the first skill place, so the skills behind it move up. The third button then has
    // nothing to show and gives no tip.
    g_set_user_pet_exdata(g_user_pet_get_idx_by_iid(fox), attr_pet_skill_id_begin, 0);
    game.reach(info);
    game.tap(info, "Button_Skill3");
    CHECK(game.host.tips.children().empty());
    game.tap(info, "Button_Skill2");
    CHECK(game.called("showPetSkillTipsPanel 3 1"));
    game.tapOutside();
    CHECK(game.host.tips.children().empty());
}

TEST_CASE("a pet's skill is chosen, upgraded and rerolled") {
    Game game;
    game.reach(skills);
    CHECK(game.isShown(skills, "Button_Skill10"));
    CHECK_FALSE(game.isShown(skills, "Button_Skill11"));
    // Grade 3 with one star is level 37, by 3 * 12 + 1, and the fox is at 30.
    CHECK(game.text(skills, "Label_Open4") == "3阶1星开启");
    play(game, skills, "Button_Skill2");
    CHECK(game.text(skills, "Label_MateriaCnt") == "12/2");
    play(game, skills, "Button_Upgrade");
    CHECK(game.text(skills, "Label_CurAttr") == "主人的防御提高40点");
    game.tap(skills, "Button_XiLian1");
    confirm(game);
    CHECK(game.text(skills, "Label_CurAttr") == "主人的生命提高40点");
    select(game, 2);
    CHECK(game.text(skills, "Label_NeedMateria") == "NA");
    CHECK_FALSE(game.widget<Button>(skills, "Button_Upgrade").isTouchable());
}

TEST_CASE("the pet's pick-up settings are kept, and its stall depends on its grade") {
    Game game;
    game.reach("PetSettingPanel");
    game.tap("PetSettingPanel", "CheckBox_12");
    game.tap(hub, "Button_Top5");
    // The first request comes from the tick, with the lowest 14 bits set. The second comes from
    // opening the stall's tab while the fox is selected.
    CHECK(game.allSent() == std::vector{Message(Network::MsgSetPetPickSettingRequest).int16(0x3fff),
                                        Message(Network::MsgMarketSelectPetRequest).int32(fox)});
    CHECK(game.called("createPetBoothPanel 1"));
    select(game, 4);
    CHECK_FALSE(game.host.screen("PetBoothPanel")->seek("Panel_Stall"));
    game.reach("PetSettingPanel");
    CHECK(game.widget<CheckBox>("PetSettingPanel", "CheckBox_12").isTicked());
}

TEST_CASE("levels are inherited between resting pets, but not from a pet that fights or is gone") {
    Game game;
    game.reach(picker);
    game.tap(picker, "pet904");
    game.tap(picker, "Button_QD");
    play(game, inheritance, "Button_Inherit");
    // The levels trade places: the fox had 30 and the chick 8. The choice is used up, so the
    // button needs a new one.
    CHECK(column(game, "Label_Level") == "0阶8星* 9阶12星 9阶12星 2阶6星 ");
    CHECK_FALSE(game.widget<Button>(inheritance, "Button_Inherit").isTouchable());
    game.allSent();

    game.tap(inheritance, "Button_Add");
    game.tap(picker, "Button_QD");
    // Neither this change nor the removal below is announced, so the tap itself has to look up in
    // the store whether the chosen pet rests and still exists.
    g_set_user_pet_state(g_user_pet_get_idx_by_iid(turtle), 1);
    game.tap(inheritance, "Button_Inherit");
    g_user_pet_rmv_by_iid(turtle);
    game.tap(inheritance, "Button_Inherit");
    CHECK(game.allSent().empty());
}

TEST_CASE("only a pet at the top level can evolve, and it uses up another pet") {
    Game game;
    game.reach(evolution);
    const auto evolve = [&] {
        game.tap(evolution, "Button_Add");
        // The chick is below the top level, so it isn't offered as the pet to use up.
        CHECK_FALSE(game.host.screen(picker)->seek("pet904"));
        game.tap(picker, "Button_QD");
        play(game, evolution, "Button_Evolution");
    };
    evolve();
    CHECK(game.takeNotes() == std::vector<std::string>{"主宠物等级不够！"});
    select(game, 2);
    evolve();
    // The turtle shows its first rebirth in place of a level, and the lark's row is gone.
    CHECK(column(game, "Label_Level") == "2阶6星 1转* 0阶8星 ");
    CHECK(game.text(evolution, "Label_Count") == "1/4");
    // Besides the turtle there are the fox and the chick, both below the top level, so nothing is
    // offered.
    game.tap(evolution, "Button_Add");
    CHECK(game.isShown(picker, "Label_NoPet"));
}

TEST_CASE("a pet can evolve and learn as soon as the material arrives, with what was chosen before") {
    constexpr std::int64_t evolutionStone = 38100, skillFragment = 40159;
    checkFollows({{evolution, "Button_Evolution", "disabled",
                   [](Game& game) {
                       // The choice comes before the material, so the new items alone have to make
                       // the button usable.
                       game.tap(evolution, "Button_Add");
                       game.tap(picker, "Button_QD");
                       game.give(evolutionStone, 2);
                   },
                   "usable"},
                  {skills, "Button_Upgrade", "disabled",
                   [](Game& game) {
                       game.tap(skills, "Button_Skill2");
                       game.give(skillFragment, 2);
                   },
                   "usable"}},
                 [](Game& game) {
                     game.take(evolutionStone, 3);
                     game.take(skillFragment, 12);
                 });
}

TEST_CASE("the price of an inheritance turns red when the ingots are spent elsewhere") {
    Game game;
    game.reach(inheritance);
    setProp(attr_gold, 99);
    CHECK(game.widget<Label>(inheritance, "Label_Gold").colour() == Colour{255, 0, 0});
}

TEST_CASE("each feeding button sends its own kind of food") {
    struct Case {
        const char* button;
        bool hasCollars;
        const char* price; // named in the question; "" if none is asked
        // For a single feeding this is the property that pays, and for one-key feeding a PetFood
        // constant.
        int food;
    };
    for (const Case& is :
         std::vector<Case>{{"Button_HonorOrMoneyUp", true, "200荣誉", attr_achievement},
                           {"Button_XQOrGoldUp", false, "10元宝", attr_gold},
                           {"Button_OneKeyUp", true, "", PetFood::ManyCollars},
                           {"Button_OneKeyUp", false, "每喂养一次花费10元宝", PetFood::ManyIngots}}) {
        CAPTURE(is.food);
        Game game;
        // 200 honour is exactly the price in the question, so the full amount must be enough.
        setProps({{attr_vip_level, 4}, {attr_achievement, 200}});
        setCounter({EID::mrcwjbpy}, 3);
        if (!is.hasCollars) game.take(petCollar, 10);
        game.reach(grow);
        play(game, grow, is.button);
        if (*is.price) {
            CHECK(shows(game, "FloatPanel", is.price));
            confirm(game);
        }
        CHECK(game.sent() == Message(Network::MsgFeedPetRequest).int32(fox).int16(is.food));
        CHECK(game.text(grow, "Label_Percent") != "32%");
    }
}

TEST_CASE("a second tap on one-key feeding waits for the new level, and other food doesn't") {
    const Message levelUp = Message(Network::MsgUpdPetLvlExpNotify).int32(fox).int32(31).int32(0);
    // Two taps send one request for one-key feeding and two for collars. allSent empties the list,
    // so after the level message one more tap counts as 1 for both.
    for (const auto& [button, sentWithTwoTaps] :
         {std::pair{"Button_OneKeyUp", std::size_t{1}}, {"Button_XQOrGoldUp", std::size_t{2}}}) {
        CAPTURE(std::string(button));
        Game game;
        setProp(attr_vip_level, 4);
        game.reach(grow);
        for (int tap = 0; tap < 2; ++tap) press(game, grow, button);
        CHECK(game.allSent().size() == sentWithTwoTaps);
        game.host.deliver(levelUp);
        press(game, grow, button);
        CHECK(game.allSent().size() == 1);
    }
}

TEST_CASE("a second tap on one-key feeding isn't let through by the notification about an earlier feeding") {
    // Both deliveries have the same content, so the page can't tell by it which feeding is meant
    // and has to keep track of those still open.
    const Message fed = Message(Network::MsgUpdPetLvlExpNotify).int32(fox).int32(30).int32(900);
    for (const char* button : {"Button_XQOrGoldUp", "Button_HonorOrMoneyUp"}) {
        CAPTURE(std::string(button));
        Game game;
        setProp(attr_vip_level, 4);
        game.reach(grow);
        press(game, grow, button);
        if (game.isOpen("FloatPanel")) press(game, "FloatPanel", "Button_QD");
        press(game, grow, "Button_OneKeyUp");
        CHECK(game.allSent().size() == 2);
        // The first message settles the single feeding, and one-key feeding stays closed, so 0
        // requests. The second settles the one-key feeding itself, and the next tap sends 1.
        for (const std::size_t sent : {0, 1}) {
            game.host.deliver(fed);
            press(game, grow, "Button_OneKeyUp");
            CHECK(game.allSent().size() == sent);
        }
    }
}

TEST_CASE("a pet's new level shows in its row, although another pet of that level was selected meanwhile") {
    Game game;
    // Gives the turtle the level that the fox is about to reach. A page that compared the message
    // with the selected pet would see no change and leave the fox's row old.
    g_set_user_pet_lvl(g_user_pet_get_idx_by_iid(turtle), 31);
    game.reach(grow);
    select(game, 2);
    g_set_user_pet_lvl(g_user_pet_get_idx_by_iid(fox), 31);
    game.host.deliver(Message(Network::MsgUpdPetLvlExpNotify).int32(fox).int32(31).int32(0));
    CHECK(column(game, "Label_Level") == "2阶7星 2阶7星* 9阶12星 0阶8星 ");
}

TEST_CASE("a pet's skill can't be upgraded while washing may replace it") {
    Game game;
    game.reach(skills);
    game.tap(skills, "Button_Skill2");
    game.tap(skills, "Button_XiLian1");
    press(game, "FloatPanel", "Button_QD");
    game.allSent();
    press(game, skills, "Button_Upgrade");
    CHECK(game.allSent().empty());

    auto& upgrade = game.widget<Button>(skills, "Button_Upgrade");
    const Point finger = upgrade.toWorld(middleOf(upgrade));
    // The finger goes down while washing is open and comes up after its success. A tap that began
    // before the answer may not upgrade the skill that came with it.
    game.host.stage.touch(TouchPhase::Began, finger);
    game.succeed(FuncProp::petSkillXiLian);
    game.host.stage.touch(TouchPhase::Ended, finger);
    CHECK(game.allSent().empty());
    game.wait(0.5);
    press(game, skills, "Button_Upgrade");
    CHECK(game.sent() == functionRequest(FuncProp::petSkillUpgrade, fox, 2));
}

TEST_CASE("the second pet stays chosen after the answer for another main pet, but not after it is gone") {
    struct Case {
        const char *page, *button;
        std::function<void(Game&)> succeed;
    };
    for (const Case& is : std::vector<Case>{
             {inheritance, "Button_Inherit", [](Game& game) { game.succeed(FuncProp::petInherit); }},
             {evolution, "Button_Evolution", [](Game& game) {
                  game.host.deliver(
                      Message(Network::MsgpetRebornResponse).int32(turtle).int32(lark).int16(Error::Success));
              }}}) {
        CAPTURE(std::string(is.page));
        Game game;
        game.reach(is.page);
        const auto chooseFor = [&](std::size_t pet) {
            select(game, pet);
            game.tap(is.page, "Button_Add");
            game.tap(picker, "Button_QD");
        };
        chooseFor(2);
        game.tap(is.page, is.button);
        CHECK(game.allSent().size() == 1);
        // The fox becomes the main pet, with the turtle as its second. The late answer is about
        // the earlier pair and may not clear this choice.
        chooseFor(1);
        is.succeed(game);
        CHECK(stateOf(game, is.page, is.button) == "usable");

        game.tap(is.page, "Button_Add"); // offers the turtle first
        // The pet goes while the picker is open and without a notification, so the choice has to
        // be checked against the store when it is confirmed.
        g_user_pet_rmv_by_iid(turtle);
        game.tap(picker, "Button_QD");
        CHECK(stateOf(game, is.page, is.button) == "disabled");
    }
}

TEST_CASE("a sealed pet hatches from its egg again, and not from another one") {
    constexpr int egg = 38001;
    Game game;
    game.reach(info);
    const auto seal = [&game] {
        game.tap(info, "Button_Release");
        confirm(game);
        return g_user_pet_get_count();
    };
    fillBag();
    CHECK(seal() == 4); // there is no room for the egg
    // Makes room for the egg, so the second try succeeds and the count drops from 4 to 3.
    game.take(101080, 3);
    CHECK(seal() == 3);
    const ItemPtr bought = game.give(egg);
    const std::vector<ItemPtr> items = gdUserItem.items();
    // Finds the first egg in the bag, which came from sealing, as the bought one was added later.
    // REQUIRE stops the case if the two were mixed up.
    const ItemPtr sealed = *std::ranges::find(items, egg, &Item::sid);
    REQUIRE(sealed != bought);

    game.tap("MenuFrame", "Button_CloseFrame");
    game.open("BagMainPanel");
    // The bought egg goes first. If the sealed pet were remembered by the kind of item, it would
    // hatch here, at level 30 instead of 1.
    for (const auto& [used, name, level] : {std::tuple{bought, "", 1}, {sealed, "阿狸", 30}}) {
        game.use(used);
        game.wait(1);
        const UserPetPtr hatched = g_user_pet_get_by_num(g_user_pet_get_count());
        CHECK(hatched->name == name);
        CHECK(hatched->lvl == level);
    }
    // Experience and skills come back with the pet too, not just its name and level.
    CHECK(g_user_pet_get_by_num(5)->exp == 80);
    CHECK(g_user_pet_get_by_num(5)->skill(1) == 1);
}

TEST_CASE("a pet can't be renamed to nothing") {
    Game game;
    game.reach("ChangeNamePanel");
    // The name field is left empty, and the card must still be there afterwards.
    play(game, "ChangeNamePanel", "Button_QD");
    CHECK(CommonFunc::getItemCount(petRenameCard) == 1);
}

TEST_CASE("using a pet item in the bag opens the page it is for") {
    for (const auto& [item, page] : std::map<std::int64_t, std::string>{
             {petRenameCard, info}, {petCollar, grow}, {40159, "PetBoothPanel"}}) {
        CAPTURE(item);
        // A new game for each item, so no page is still open from the item before.
        Game game;
        way::use(item)(game.host);
        game.wait(1);
        CHECK(game.isOpen(page));
    }
}
