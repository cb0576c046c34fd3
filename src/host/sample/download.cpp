// Simulates how the core downloads and unzips the resource archive, and gives the reward for it.
#include "logic/client/download.h"

#include "core/common_func.h"
#include "host/core/listener.h"
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/sample/server.h"
#include "logic/client/game_config.h"
#include "logic/client/user_data.h"
#include "value/change_table.h"
#include "value/run.h"

namespace {

// 48 MiB at 6 MiB a second take 8 ticks, and unzipping at 25 percent takes 4 more, so a fresh run
// lasts about 12 seconds.
constexpr std::int64_t archiveBytes = 48 << 20, bytesASecond = 6 << 20;
constexpr int unzipPercentASecond = 25;

struct Work {
    bool runs = false;
    std::int64_t bytes = 0;
    int unzipped = 0; // percent
};
Run<Work> work;

void fetchMore() {
    // The cap makes the comparison below come true even if a resumed count isn't a multiple of the
    // step.
    work->bytes = std::min(work->bytes + bytesASecond, archiveBytes);
    // The values include the speed in KiB, here 6144, and the percentage: 12 of 48 MiB give 25.
    g_dispatcherEvent("ui_notify", Download::progress, "",
                      {0, bytesASecond >> 10, work->bytes * 100 / archiveBytes, work->bytes, archiveBytes});
    if (work->bytes == archiveBytes) DeviceStore::set(Download::fetchedKey, 1);
}

void unzipMore() {
    work->unzipped += unzipPercentASecond;
    g_dispatcherEvent("ui_notify", "UnZipProgressPercent", "", {0, work->unzipped, 0, 0, 0});
    // The key is stored at 100 percent and not earlier, so an interrupted unzipping starts again
    // from 0 in the next run.
    if (work->unzipped < 100) return;
    DeviceStore::set(Download::unzippedKey, 1);
    g_dispatcherEvent("ui_notify", Download::unzipped, "", {0, 0, 0, 0, 0});
}

// Does one step a second and schedules itself again. The choice between fetching and unzipping is
// made at each tick, so the work moves on by itself when the archive is complete. The chain ends
// once the archive is unzipped.
void goOn() {
    if (Download::isUnzipped()) return;
    const auto goAhead = [] {
        if (Download::isFetched())
            unzipMore();
        else
            fetchMore();
        goOn();
    };
    Host::current().later(1, goAhead, Until::RunEnds);
}

void begin() {
    // Both the start event and offer() can call this. The flag lets the first call through, as a
    // second chain of timers would double the speed.
    if (std::exchange(work->runs, true)) return;
    UserData::setData(Download::begunKey, 1);
    UserData::saveData();
    // Continues from the stored number of bytes, not from zero.
    work->bytes = UserData::getData(Download::bytesKey).num();
    goOn();
}

bool hasAddress() { return !g_get_mini_apk_zip_url().first.empty(); }

void offer(Host& host) {
    // Keeps a single button when the main screen or the drawer offers it again. A download that
    // was begun earlier goes on without another tap.
    if (host.screen("downloadbtn")) return;
    openScreen("downloadbtn");
    if (Download::hasBegun()) begin();
}

const SampleData listens([](Host& host) {
    host.stage.root().add<Listener>("ui_change", Download::start, begin);
});

const LivesOnMainScreen staying{"downloadbtn"};
const MainControl button([](Host& host) {
    if (hasAddress()) offer(host);
});

const FunctionRule gift(Download::claimFunction, [](const Request&) {
    // Checked before giving, and the property set at the end makes the next claim fail.
    require(!Download::hasGift(), Refused::AlreadyClaimed);
    giveRewards(std::span(Download::gifts));
    setProp(Download::giftProperty, 1);
});

// The drawer pretends that this deployment has an archive.
void deploy(Host& host) {
    if (!hasAddress()) changeTable(gameconf, "zip_mini_url", "http://localhost/resource/");
    offer(host);
}

const DrawerRow offered{"设置", "资源下载", deploy, "downloadbtn"};
const DrawerRow network{"设置", "WIFI/移动数据", [](Host& host) { host.isOnWifi = !host.isOnWifi; }};
const Way toPanel{"downloadpanel", {way::to("downloadbtn"), way::tap("Button_download")}};

} // namespace

double CommonFunc::GetUnZipPre() { return work->unzipped; }
