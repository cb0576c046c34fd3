/*
 * Feeds buffs and monster sightings into the running game and reads back what the player sees:
 * description texts, the BuffState bar, a monster's buff list and the boss notice. Buffs go
 * straight into the shared store through has() and loseAll(), which tell no screen about it, so a
 * test with BuffState open follows them with raiseBuffChange(). Table rows that a test needs are
 * put in place by Rows objects held for its duration.
 */
#include "game.h"
#include "host/desk/way.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "screens/main/buff_text.h"
#include "value/text.h"

namespace {

constexpr std::int64_t now = 1000000;

// Times run from the fixed `now`, so a test that checks the time left must first set the world
// time to the same value. The three values are stored beside the buff, under the same id, from
// where a description takes its numbers.
void has(std::int64_t buff, std::int64_t left = 0, int x = 0, int y = 0, int z = 0) {
    HeroData::updateBuff(buff, left, now);
    gdvorlen::set_sub_data("hero", "buff_list", buff, "buff_datax", x);
    gdvorlen::set_sub_data("hero", "buff_list", buff, "buff_datay", y);
    gdvorlen::set_sub_data("hero", "buff_list", buff, "buff_dataz", z);
}

void loseAll() {
    for (const Key& buff : HeroData::getBuffs()) HeroData::removeBuff(buff.number());
}

void raiseBuffChange() { g_dispatcherEvent("msg_change", "HandleMessagePlayerUpdGeneNotify"); }

} // namespace

TEST_CASE("a buff's description shows its values and the time left") {
    Game game;
    gdvorlen::set_data("activity", "world_time", now);
    struct Case {
        int gene, group;
        std::int64_t left;
        const char* text;
    };
    // The values are x = 1250, y = 20 and z = 3 throughout, so the expected texts show which value
    // a gene or group picks and how it scales it: gene 200 turns 1250 into 12.5%, gene 12 takes y
    // and z, gene 201 reads them backwards. The seconds are chosen to cross units: 3725 is 1 h 2
    // min 5 s, and 90061 is one of each unit from day to second. Group 1 fills in nothing, so its
    // placeholders stay.
    for (const Case& each : {Case{200, 0, 0, "12.5%|"},
                             {201, 0, 0, "3|20|1250"},
                             {12, 0, 0, "20%|3"},
                             {31, 100001, 59, "1250|59秒"},
                             {7, 100602, 1500, "1250|25分钟"},
                             {7, 100602, 59, "1250|59秒"},
                             {7, 100604, 0, "-1250|"},
                             {7, 100025, 3725, " 1小时02分钟|"},
                             {7, 100001, 125, "02分钟|"},
                             {7, 100010, 59, "59秒|"},
                             {7, 100010, 3725, "1小时2分钟|"},
                             {7, 100715, 90061, "1天1小时1分钟|"},
                             {7, 30012, 125, "02:05"},
                             {70102, 1, 61, "1分钟1秒|"},
                             {7, 70103, 61, "1分钟1秒|"},
                             {7, 100326, 0, "3|1250%"},
                             {7, 1, 50, "%s|%s"}}) {
        // The doubled percent signs survive format() as single ones, which leaves '%s|%s' for the
        // game to fill. Gene 201 gets a third placeholder for its third value.
        const Rows genes("gdGenes", format("[%d] = { name = 'A', groupid = %d, desc = '%%s|%%s%s' }",
                                           each.gene, each.group, each.gene == 201 ? "|%s" : ""));
        loseAll();
        has(each.gene, each.left, 1250, 20, 3);
        CHECK(plainText(textOfOwnBuff(each.gene)) == "A:" + std::string(each.text));
    }
}

TEST_CASE("a player without buffs is told so, and can then use the main screen at once") {
    Game game;
    loseAll();
    has(4004); // a hidden buff
    // The second round matters as much as the first: its tap on the main screen works only if the
    // dialog of the first round has gone and left nothing that takes touches.
    for (const char* button : {"Button_QD", "Button_Close"}) {
        way::tap("状态")(game.host);
        game.tap("FloatPanel", button);
        game.wait(0.3);
        CHECK_FALSE(game.isOpen("BuffState"));
    }
}

TEST_CASE("the buff bar shows the buffs, also new ones, and describes them on a touch") {
    Game game;
    loseAll();
    game.open("BuffState");
    const Rows genes("gdGenes",
                     "[1]={icon='a'}, [2]={icon='a'}, [3]={icon='a'}, [4]={icon='a'}, [5]={icon='a'},"
                     "[6]={icon='a'}, [7]={icon='a'}, [8]={icon='a'}, [9]={icon='a'}");
    for (int buff = 1; buff <= 9; ++buff) has(buff);
    raiseBuffChange();
    game.tap("FloatPanel", "Button_QD");
    game.wait(0.3);
    auto& strip = game.widget<Widget>("BuffState", "Image_11");
    REQUIRE(strip.children().size() == 9);
    // Eight icons fill a row. The ninth starts a lower one and, being alone there, stands in the
    // middle of the strip.
    CHECK(strip.children()[7]->position().y == strip.children()[0]->position().y);
    CHECK(strip.children()[8]->position().y < strip.children()[0]->position().y);
    CHECK(strip.children()[8]->position().x == strip.size().w / 2);

    game.tap(strip);
    CHECK(game.widget<ListView>("buffintro", "ListView_2").range().y == 4 * 40);
    game.tap("buffintro", "ListView_2");
    CHECK_FALSE(game.isOpen("buffintro"));
    game.tap("BuffState", "Panel_Root");
    CHECK_FALSE(game.isOpen("BuffState"));
}

TEST_CASE("a monster's buff list shows names and descriptions, and leaves out hidden buffs") {
    Game game;
    // Row 6 is left out for its icon '0', and row 8 depends on its group and on the last argument
    // of open(): hidden with 2302, shown with 5. Row 7 has no description and gets the standard
    // text for that.
    const Rows genes("gdGenes",
                     "[5]={icon='a', name='A', desc='B'}, [6]={icon='0', name='C'}, [7]={icon='a', name='D'},"
                     "[8]={icon='a', name='E', groupid=39122},"
                     "[201]={icon='a', name='F', desc='%s,%s,%s'}");
    const Rows skills("gdSkills", "[141]={datau=10, datay=20, dataz=30}");
    // The list is stored under the monster's id, 77, which open() is given below. The 141 names
    // the skill row whose three numbers fill the placeholders of buff 201.
    for (int buff : {5, 6, 7, 8, 201}) gdvorlen::set_sub_data("GhostBuffList", "77", buff, "dataz", 141);
    const auto texts = [&game] {
        std::string all;
        for (const NodePtr& row : game.widget<ListView>("bossbuffintro", "ListView_2").items())
            for (const NodePtr& part : row->children())
                if (const auto* text = dynamic_cast<RichText*>(part.get()))
                    all += plainText(text->runs()) + "|";
        return all;
    };
    game.open("bossbuffintro", 77, 2302);
    CHECK(texts() == "A:B|D:描述为空。|F:10%,20%,30|");
    uiMessage("CloseBossBuff");
    game.open("bossbuffintro", 77, 5);
    CHECK(texts() == "A:B|D:描述为空。|E:描述为空。|F:10%,20%,30|");
}

TEST_CASE("a boss is announced for three seconds, once per visit to its map") {
    Game game;
    const NodeRef<Screen> notice = *game.open("bossinform");
    const Rows monsters("gdMonsters", "[1]={isBoss=1}, [2]={isBoss=1}, [3]={isBoss=2}, [2168]={isBoss=1}");
    // The result is whether the notice is visible after the meeting, whoever put it up. That is
    // why the last check is a strong one: meeting 2168 must also take down the notice that monster
    // 1 has just raised.
    const auto meet = [&](int monster) {
        g_dispatcherEvent("msg_change", "HandleMessageMapMeetMonsterNotify", "", {0, monster});
        return notice->isVisible();
    };
    CHECK_FALSE(meet(3));
    CHECK(meet(1));
    game.wait(2);
    CHECK(meet(2));
    game.wait(2); // the first notice would be over by now, but not the second
    CHECK(notice->isVisible());
    game.wait(1.1);
    CHECK_FALSE(meet(1));
    game.host.enterMap(3);
    // The notice has to outlive the map change; this stops the test before meet() would go through
    // an empty reference.
    REQUIRE(notice);
    CHECK(meet(1));
    CHECK_FALSE(meet(2168));
}

TEST_CASE("a buff that comes and goes behind the dialog doesn't open the dialog a second time") {
    Game game;
    const Rows genes("gdGenes", "[1] = { icon = 'a' }");
    loseAll();
    game.open("BuffState");
    has(1);
    raiseBuffChange();
    loseAll();
    raiseBuffChange();
    game.tap("FloatPanel", "Button_QD");
    game.wait(0.3);
    // The one tap above closes one dialog. A second one, opened when the buff went away again,
    // would still be standing here.
    CHECK_FALSE(game.isOpen("FloatPanel"));
}
