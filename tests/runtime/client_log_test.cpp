/*
 * Checks the two logs of the client: network traffic, reported as an address with parameters, and
 * counted user actions, reported as JSON. Both collect in shared state between calls.
 */
#include "logic/client/client_log.h"

#include "game.h"

#include <cstdlib>

TEST_CASE("a traffic report names the busiest messages and then restarts the count") {
    setenv("VORLEN_TRAFFIC_HOST", "stat.example", 1);
    Game game;
    // Drops whatever was counted before and starts a new interval.
    record::saveRecord();
    for (const int size : {10, 20, 30}) record::msgsizerecord("Move", size);
    record::msgsizerecord("Say&cnt=9 好", 500);
    // The interval is measured by the device's clock, so the report says 5 seconds and not 500.
    game.host.worldTime += 500; // the server corrects its time
    game.host.deviceTime += 5;
    CHECK(record::saveRecord() ==
          "http://stat.example/bolt-gm/test/traffic?recordtime=5&sizeall=560&cntall=4"
          "&maxsizemsgname=Say%26cnt%3D9%20%E5%A5%BD&size=500&maxcntmsgname=Move&cnt=3");
    CHECK(record::saveRecord() == "http://stat.example/bolt-gm/test/traffic?recordtime=0&sizeall=0&cntall=0"
                                  "&maxsizemsgname=&size=0&maxcntmsgname=&cnt=0");
    unsetenv("VORLEN_TRAFFIC_HOST");
}

TEST_CASE("client statistics count each key and stay valid JSON") {
    Game game;
    CHECK(g_get_client_data_log_info() == "");
    // The text isn't part of the key: the second call raises the count to 2 and replaces "old".
    g_add_client_data_log_cnt(1, 2, 3, 4, "old");
    g_add_client_data_log_cnt(1, 2, 3, 4, "a\"b\\\n");
    g_add_client_data_log_cnt(1, 2, 3, 5);
    CHECK(g_get_client_data_log_info() ==
          R"(info=[{"type":1,"datax":2,"datay":3,"dataz":4,"ext":"a\"b\\\u000a","cnt":"2"},)"
          R"({"type":1,"datax":2,"datay":3,"dataz":5,"ext":"","cnt":"1"}])");
    CHECK(g_get_client_data_log_info_by_data(9, 0, 0, 0, "x") ==
          R"(info=[{"type":9,"datax":0,"datay":0,"dataz":0,"ext":"x","cnt":"1"}])");
    g_clear_client_data_log_info();
    CHECK(g_get_client_data_log_info() == "");
}
