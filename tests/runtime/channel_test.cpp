/*
 * Checks where the client gets its channel settings and service addresses from. A channel's own
 * table row comes first, then built-in defaults, and hosts are read from environment variables.
 * The answers are lists of mixed values, which the first test turns into one string to compare
 * both their number and their kinds.
 */
#include "game.h"
#include "logic/client/channel.h"
#include "logic/client/client_log.h"
#include "logic/client/game_config.h"

TEST_CASE("a distribution channel's row replaces all defaults, even for fields that it leaves out") {
    const Rows channels("gdConfigSDK",
                        "[12] = { imgId = '7', Url = 'http://pay.test/', isUM = 1 }, [13] = {}");
    const auto ask = [](int group, int channel) {
        std::string answer;
        for (const Value& value : g_getConfig_Channel_Type(ChannelSettings{group}, channel))
            answer += value.isNothing() ? "nothing|"
                      : value.isBool()  ? (value ? "yes|" : "no|")
                                        : value.text() + "|";
        return answer;
    };
    // Channel 12 has a filled row, 13 an empty one and 99 none. For 12, group 3 gives its address
    // and two times nothing, not the defaults that 99 gets.
    const struct {
        int group, channel;
        const char* answer;
    } cases[] = {
        {1, 12, "7|"},
        {1, 99, "13|"},
        {2, 13, "yes|"},
        {2, 99, "no|"},
        {3, 12, "http://pay.test/|nothing|nothing|"},
        {3, 99, "||varnok001|"}, // neither address nor key is built in
        {4, 12, "yes|"},
        {4, 13, "no|"},
        {5, 99, "7002|data-a_mini_2018-06-14-16-23.zip||nothing|"},
        {6, 99, "varnok001|"},
        {7, 12, ""},
    };
    for (const auto& sample : cases) {
        CAPTURE(sample.group);
        CHECK(ask(sample.group, sample.channel) == sample.answer);
    }
}

TEST_CASE("a host setting can include http:// or https://") {
    const char* settings[] = {"VORLEN_ORDER_HOST", "VORLEN_RESOURCE_HOST", "VORLEN_STATISTICS_HOST",
                              "VORLEN_TRAFFIC_HOST"};
    const std::pair<const char*, std::string> cases[] = {{"a.example", "http://a.example"},
                                                         {"https://a.example", "https://a.example"}};
    for (const auto& [host, start] : cases) {
        for (const char* setting : settings) setenv(setting, host, 1);
        Game game;
        CHECK(g_getConfig_Channel_Type(ChannelSettings::OrderService, 99)[0].text() ==
              start + ":8091/api.php/Varnok/getOrderNumber");
        CHECK(g_getConfig_Channel_Type(ChannelSettings::Resources, 99)[2].text() == start + "/resource/");
        CHECK(g_get_mini_apk_zip_url().first == start + "/resource/");
        CHECK(g_get_client_data_url("", "") == start + ":9000/Taldor-fms/api/appstatics/pushdata");
        CHECK(record::saveRecord().starts_with(start + "/bolt-gm/test/traffic?"));
    }
    // The environment belongs to the whole process, so the hosts would otherwise stay set for
    // later tests.
    for (const char* setting : settings) unsetenv(setting);
}
