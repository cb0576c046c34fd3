/*
 * Follows the resource download from its button through unpacking to the gift, and checks when it
 * starts by itself and when its button is hidden. Time passes only through wait and step, and the
 * expected texts follow from the simulated speed. Progress and the waiting time are kept on the
 * device, which is how a second host can continue what the first one began.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "host/desk/way.h"
#include "logic/client/download.h"
#include "logic/client/game_config.h"
#include "logic/notices/notification.h"
#include "logic/runtime/startup.h"
#include "value/change_table.h"

namespace {

constexpr char button[] = "downloadbtn", panel[] = "downloadpanel";

// As a fixture it is constructed before the test's body, so the variable is set by the time a Game
// starts. The destructor unsets it, so that later tests don't inherit it.
struct WithResourceHost {
    WithResourceHost() { setenv("VORLEN_RESOURCE_HOST", "resources.test", 1); }
    ~WithResourceHost() { unsetenv("VORLEN_RESOURCE_HOST"); }
};

} // namespace

TEST_CASE_FIXTURE(WithResourceHost,
                  "the download runs, unpacks and pays its gift, even if the first claim is refused") {
    Game game;
    game.tap(button, "Button_download");
    CHECK(game.widget<ListView>(panel, "ListView").items().size() == 5);
    CHECK_FALSE(game.isShown(panel, "Label_percent"));
    game.tap(panel, "Button_start");
    // 6144 KB/s is 6 MB/s, so the two full seconds in this wait give 12 of the 48 MB. The whole
    // archive takes 8 seconds, which is why it is unpacking after the next wait.
    game.wait(2.5);
    CHECK(game.text(panel, "Label_percent") == "下载25% (6144KB/s 12.00M/48.00M)");
    game.wait(8);
    CHECK(game.text(panel, "Label_percent").starts_with("解压"));
    // A tap during unpacking must not claim the gift early, so nothing may be sent.
    game.tap(panel, "Button_start");
    CHECK(game.allSent().empty());
    game.wait(4);
    CHECK(game.text(panel, "Button_start") == "领取礼包");

    game.tap(panel, "Button_start");
    // The refusal closes the panel but must leave the gift claimable: the button opens the panel
    // again, and the second claim succeeds.
    game.refuse(245, Error::NotEnoughGold);
    CHECK_FALSE(game.isOpen(panel));
    game.host.answers = true;
    game.tap(button, "Button_download");
    game.tap(panel, "Button_start");
    game.wait(0.5);
    CHECK(CommonFunc::getItemCount(50112) == 20);
    CHECK_FALSE(game.isShown(button, "Button_download"));
    CHECK(game.host.interface.isVisible());
}

TEST_CASE_FIXTURE(WithResourceHost, "an interrupted download continues after a restart") {
    {
        // The inner block ends the first game before the new host is created, so whatever the host
        // knows about the download comes from the device.
        Game game;
        uiChange(Download::start);
        game.wait(4.5);
    }
    Host restarted;
    // Four full seconds have passed: the counter is 4, and 4 * 6 MB make the 24 of 48 MB below.
    // The speed is 0 until the connection is back.
    CHECK(DeviceStore::get("DownloadWaitTimeCount") == 4);
    openScreen(panel);
    CHECK(dynamic_cast<Label&>(*restarted.screen(panel)->seek("Label_percent")).text() ==
          "下载50% (0KB/s 24.00M/48.00M)正在连接......");
    // The other 24 MB take four of these seconds, and the rest is for connecting and unpacking.
    for (int second = 0; second < 9; ++second) restarted.step(1);
    CHECK(Download::isUnzipped());
}

TEST_CASE_FIXTURE(WithResourceHost,
                  "the download starts by itself after ten minutes, but asks first on mobile data") {
    for (const bool wifi : {true, false}) {
        Game game;
        game.host.isOnWifi = wifi;
        // The counter is in seconds, so this is ten minutes. The download must not start within
        // the first 1.5 seconds, but has to by 2.5.
        DeviceStore::set("DownloadWaitTimeCount", 600);
        game.wait(1.5);
        CHECK_FALSE((Download::hasBegun() || game.isOpen(panel)));
        game.wait(1);
        CHECK(Download::hasBegun() == wifi);
        REQUIRE(game.isOpen(panel) != wifi);
        // On mobile data the panel opens instead, and the download waits for this tap.
        if (!wifi) way::tap("下载")(game.host);
        game.wait(0.5);
        CHECK(Download::hasBegun());
    }
}

TEST_CASE_FIXTURE(WithResourceHost, "the archive's address comes from the resource host setting") {
    Game game;
    main_initganconfig(); // loads it again, because the stand-in may have changed it
    CHECK(g_get_mini_apk_zip_url().first == "http://resources.test/resource/");
}

TEST_CASE("the download button is hidden if the archive setting is empty or the app is in review") {
    // An empty address hides the button, but an absent one doesn't. The iOS state hides it even
    // though there is an address.
    const struct {
        Value url;
        bool inReview, shown;
    } cases[] = {{"", false, false}, {Value(), false, true}, {"http://a", true, false}};
    for (const auto& [url, inReview, shown] : cases) {
        Game game;
        changeTable(gameconf, "zip_mini_url", url);
        setIOSReviewState(inReview);
        game.open(button);
        game.wait(1.5);
        CHECK(game.isShown(button, "Button_download") == shown);
        // The waiting time counts only while the button is shown, so a hidden button doesn't bring
        // the automatic start closer.
        CHECK(DeviceStore::get("DownloadWaitTimeCount") == (shown ? 1 : 0));
    }
}
