/*
 * Checks callbacks that turn stored or received data into something the player sees: wedding
 * clothes and titles, a parsed voice reply, the sky pass's model and rewards, and a result panel.
 * Each test puts its input into properties, tables or shared state, calls the function, then looks
 * at the returned value or at what was stored or opened.
 */
#include "game.h"

#include "core/marriage.h"
#include "host/sample/changes.h"
#include "logic/activity/sky_pass.h"
#include "logic/client/voice_reply.h"
#include "logic/role/marriage_looks.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/world/instance_rules.h"

TEST_CASE("the wedding clothes last ten minutes, and a title names the partner") {
    Game game;
    const auto now = static_cast<std::int64_t>(game.host.deviceTime);
    // The limit itself is excluded: 599 seconds after the wedding the dress is still given, at 600
    // it is 0.
    CHECK(g_get_wedding_dress(now - 599, 2) == 81136);
    CHECK(g_get_wedding_dress(now - 600, 2) == 0);
    CHECK(g_get_other_marry_title("%s的夫君", "小 青") == "小 青的夫君");
    CHECK(g_get_other_marry_title("%s的夫君", "") == "无配偶");
    CHECK(g_get_my_marry_title("%s的夫君") == CommonFunc::getMarryObjectInfo().name + "的夫君");
    // A marriage time of 0 counts as unmarried, so the title no longer uses the partner's name.
    setProp(EntityProp::attr_marry_time, 0);
    CHECK(g_get_my_marry_title("%s的夫君") == "无配偶");
}

TEST_CASE("the voice service's reply is read as data and never executed") {
    Game game;
    const auto kept = [](const char* key) {
        return gdvorlen::get_sub_data("voicoresponse", "baseinfo", 1, key);
    };
    CHECK(g_parse_sound_record_info("VoiceResponse = os.exit()") == 0);
    CHECK(kept("status").isNothing());
    CHECK(g_parse_sound_record_info(R"(VoiceResponse = { status = 1, downUrl = "a.pcm" })") == 1);
    CHECK(kept("result") == "");
    CHECK(kept("spid").isNothing());
    // The file name carries two values, split at the dash and the dot: 77-1500.amr gives spid 77
    // and stime 1500. The earlier a.pcm has no such parts and leaves spid unset.
    g_parse_sound_record_info(R"(VoiceResponse = { downUrl = "77-1500.amr" })");
    CHECK(kept("spid") == "77");
    CHECK(kept("stime") == "1500");
}

TEST_CASE("the sky pass shows its best player's look, and draws five different rewards") {
    Game game;
    // The map's sp_datax is the offset from the first model property, so 150 here must match the
    // 150 added below.
    const Rows maps("gdMaps", "[9999] = { special = 4, sp_datax = 150 }");
    setWorldData(WorldProp::tg_best_clearance_playermodel_begin + 150, 7, 1);
    CHECK(g_get_best_clearance_player_equip(9999) == Outfit{60802, 7, 655361});
    game.load("gdTGRewardEx = { {}, {}, {}, {}, {}, {}, {} }");
    const std::vector<int> rows = g_get_tg_random_reward();
    // A set drops duplicates, so a repeated row would make its size less than five.
    CHECK(std::set(rows.begin(), rows.end()).size() == 5);
}

TEST_CASE("leaving a cleared floor of the dominate road opens its result") {
    // 1040 and 1129 are floors, while 1039 and 1130 lie just outside; there the pass flag must
    // survive.
    for (const int map : {1039, 1040, 1129, 1130}) {
        Game game;
        sharedState->g_is_DominateData.isPassGame = true;
        g_open_tgt_panel(map);
        const bool isFloor = map == 1040 || map == 1129;
        CHECK((eventRecord("ui_open").value(1) == "DominateRoadResultPanel") == isFloor);
        CHECK(sharedState->g_is_DominateData.isPassGame == !isFloor);
    }
}
