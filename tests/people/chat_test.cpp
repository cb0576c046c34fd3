/*
 * Checks how chat lines and notices with markup in square brackets are taken apart, which item
 * links may be sent, and how the chat's settings and report screens behave. The builders of chat
 * lines announce their result as a series of lua_change events instead of returning it. A Steps
 * object therefore has to exist before a builder is called; it collects the events as short texts,
 * which the tests join and compare.
 */
#include "logic/client/user_data.h"
#include "logic/people/chat_markup.h"
#include "logic/runtime/event_observer.h"
#include "people.h"
#include "value/text.h"

#include <ctime>

namespace {

// "opcode:value 3,value 4,value 5", with a dash for each missing value.
struct Steps final : EventObserver {
    Texts all;
    void observe(std::uint32_t) override {}
    void observe(const Event& step) override {
        // A missing value becomes a dash while an empty text stays empty, so "17:9,,2" has an
        // empty second value and "3:abc,-,-" has none.
        const auto shown = [&](int i) { return step.value(i).isNothing() ? "-" : step.value(i).text(); };
        if (step.name == "lua_change")
            all.push_back(format("%s:%s,%s,%s", shown(1), shown(3), shown(4), shown(5)));
    }
    std::string joined(std::size_t skipFirst = 0, std::size_t skipLast = 0) const {
        std::string text;
        // Adding to i instead of subtracting from the size keeps the unsigned numbers from
        // wrapping round when there are fewer steps than are to be skipped.
        for (std::size_t i = skipFirst; i + skipLast < all.size(); ++i) text += all[i] + "|";
        return text;
    }
};

} // namespace

TEST_CASE("a chat text is split into labels and links, and no part keeps a value of the previous one") {
    Game game;
    // Links with an unknown name vanish, as [foo:1] does, while malformed ones such as [item:]
    // stay as text. In the row with the emoticon, 15:4,-,- shows that the word chat from the step
    // before wasn't kept.
    const std::pair<const char*, const char*> cases[] = {
        {"[item:1001,0,77]", "3: ,-,-|7:1001,0,77|"},
        {"hello [hongbao:9,1,2] thanks", "17:9,,2|3: thanks,-,-|"},
        {"[foo:1]abc[Item:1]", "3: ,-,-|3:abc,-,-|"},
        {"[[position:101,20,30]]", "3: [,-,-|12:101,20,30|3:],-,-|"},
        {"[team:8][team:8,1122]", "3: ,-,-|13:“加入”,8,-|13:“加入”,8,1122|"},
        {"[scene:2,5-3 - x-4y6]", "3: ,-,-|8:2,-4,6|"},
        {"[item:][item1:2][item:3", "3: [item:][item1:2][item:3,-,-|"},
        {"[emoticons:3][market:4,5]", "3: ,-,-|4:emoticons3,chat,-|15:4,-,-|"},
        {"[player:Bo][plr:Bo,r,6][clr:a,g,1][link:Go,y,2]", "3: ,-,-|5:Bo,-,-|24:Bo,r,6|23:a,g,-|27:Go,y,2|"},
        {"{rRed} text", "25: {rRed} text,-,-|"},
        {"我在{x}", "3: 我在{x},-,-|"},
    };
    for (const auto& [text, expected] : cases) {
        Steps steps;
        cb_build_chat_msg(2, 0, 5, "Ann", 1, 0, text, 1, 0);
        // Leaves out the three steps that open the line and the one that closes it.
        CHECK(steps.joined(3, 1) == expected);
    }
}

TEST_CASE("a very long chat line of unfinished links is read quickly") {
    Game game;
    for (const char* piece : {"[a:", "[a:,"}) {
        std::string text;
        while (text.size() < 2'000'000) text += piece;
        const std::clock_t start = std::clock();
        // No closing bracket comes before the very end, if there is one at all. A search that ran
        // on from each opening bracket would read the two million characters again and again.
        CHECK(cb_test_chat_send_item(text + (text.ends_with(',') ? "]" : "")) == 0);
        CHECK(std::clock() - start < 2 * CLOCKS_PER_SEC); // it took minutes
    }
}

TEST_CASE("the prefix of a chat line depends on its channel") {
    Game game;
    const auto line = [](int channel, int pid, bool mini = false) {
        Steps steps;
        if (mini)
            cb_build_mini_chat_msg(channel, pid, "Ann", 1, 3, "", 1, 2);
        else
            cb_build_chat_msg(channel, 1, pid, "Ann", 1, 3, "", 1, 2);
        CHECK(steps.all.front() == "1:-,-,-");
        CHECK(steps.all.at(1) == format("19:chatCurChannel%d,-,-", channel));
        CHECK(steps.all.back() == "2:,-,-");
        // The two steps checked at the front and the last two are dropped, which leaves the
        // prefix.
        return steps.joined(2, 2);
    };
    CHECK(line(1, 5) == "");
    CHECK(line(2, 5) == "26:card2,common,-|16:【客服】,-,-|5:Ann,y,5|21:vip3,common,-|");
    CHECK(line(6, 5, true) == "26:card2,common,-|5:Ann,y,5|21:vip3,common,-|3:对您说,-,-|");
    // With the negative id the words round the name say "you say to Ann"; in the line before they
    // say that Ann speaks to the player.
    CHECK(line(8, -5) == "3:您对,-,-|4:logo,chat,-|20:Ann,-5,-|3:说,-,-|");
}

TEST_CASE("a notice's markup is converted to coloured segments") {
    Game game;
    CHECK(cb_convert_top_note_msg("") == "{i}");
    // Plain text gets the notice's own colour letter, i here and k in the lower notice. A [clr]
    // link brings its own letter, and the team link is dropped.
    CHECK(cb_convert_top_note_msg("[clr:Hero,y] wins[team:3]") == "{yHero}{i wins}");
    CHECK(cb_convert_top_note_msg("{ra}[position:2,3,4][scene:2,0]") == "{ra}{b落霞城(3,4)}{i落霞城}");
    CHECK(cb_convert_lower_top_note_msg("[clr:-3,g] +5[clr:-11,g]") == "{g衣服}{k +5}{g-11}");
    CHECK(cb_convert_lower_top_note_msg("[item:50091,7]") == "{o寒铁}");
    // The green variant overrules the link's own r. Text that already has segments in braces is
    // passed on as it is, as the next check shows.
    CHECK(cb_convert_center_note_msg_green("[clr:Win,r]") == "{gWin}");
    CHECK(cb_convert_center_note_msg_red("a{gb}") == "a{gb}");
}

TEST_CASE("a chat line can link only items that the player holds") {
    Game game;
    const std::int64_t iid = game.give(50091)->iid;
    CHECK(cb_test_chat_send_item(format("[npc:1][item:50091,0,%d]", iid)) == 0);
    // The number belongs to an item 50091, so the link to 50017 is refused (1), and the correct
    // second link doesn't save the line.
    CHECK(cb_test_chat_send_item(format("[item:50017,0,%d][item:50091,0,%d]", iid, iid)) == 1);
    CHECK(cb_test_chat_send_item("[item:50091]") == 1);
}

TEST_CASE("an unticked channel disappears from the chat box, and stays hidden after a restart") {
    {
        Game game;
        CHECK(chatBox(game).find("[世界]惊鸿 V5 出售星陨法杖") != std::string::npos);
        game.reach("ChatSettingPanel");
        // The last box is tapped twice and ends up ticked again, so just one channel is changed.
        for (const char* box : {"CheckBox_2", "CheckBox_4", "CheckBox_4"}) game.tap("ChatSettingPanel", box);
        CHECK(chatBox(game).find("[世界]") == std::string::npos);
    }
    // The first Game has ended with its block, so this host can know the choice only from what was
    // stored.
    Host restarted;
    CHECK(UserData::getSubData(restarted.role.id, "chat_type_world") == 2);
    const Screen& settings = *restarted.open("ChatSettingPanel");
    CHECK(!dynamic_cast<CheckBox*>(settings.seek("CheckBox_2"))->isTicked());
    CHECK(dynamic_cast<CheckBox*>(settings.seek("CheckBox_4"))->isTicked());
}

TEST_CASE("a report without a player's name is refused") {
    Game game;
    game.reach("ChatReportPanel");
    game.tap("ChatReportPanel", "Button_Confirm");
    CHECK(wasTold(game, "请输入玩家名字！"));
    game.widget<TextField>("ChatReportPanel", "TextField_Input").type("惊鸿");
    game.tap("ChatReportPanel", "Button_Confirm");
    CHECK(wasTold(game, "您的举报信息已提交！"));
    CHECK(!game.isOpen("ChatReportPanel"));
}
