#include "game.h"
#include "logic/client/channel.h"

TEST_CASE("a channel's row replaces the defaults, also where it leaves a field out") {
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
    const struct {
        int group, channel;
        const char* answer;
    } cases[] = {
        {1, 12, "7|"},
        {1, 99, "13|"},
        {2, 13, "yes|"},
        {2, 99, "no|"},
        {3, 12, "http://pay.test/|nothing|nothing|"},
        {3, 99, "||varnok001|"}, // no address and no key are built in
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
