/*
 * Keeps the download button on the main screen and starts the download if the player waits too
 * long. The button is hidden at first, and onOpened shows it and starts the count only if there is
 * something to fetch or claim. Events then move the effect and hide the button, while progress is
 * saved for the download panel, which reads it when it opens.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/client/download.h"
#include "logic/client/user_data.h"
#include "logic/notices/notification.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/news.h"

namespace {

constexpr char waitedKey[] = "DownloadWaitTimeCount"; // seconds waited, over all runs
constexpr int patienceSeconds = 600;

// Only an empty setting means that there is no archive. If it is missing, the core uses an
// address of its own.
bool hasNoArchive() { return gameconf["zip_mini_url"].isText("") || gameconf["zip_mini_file"].isText(""); }
bool isAllDone() { return Download::hasGift() && DeviceStore::get(Download::unzippedKey) > 0; }

// Stays on the main screen until the gift is claimed. If the player doesn't start the download,
// it does so itself.
class DownloadButton final : public Screen {
public:
    explicit DownloadButton(const OpenArgs& open) : Screen(open) {
        show(false);
        auto& button = find<Button>("Button_download");
        button.onTap([] { openScreen("downloadpanel", 0); });
        // There is no effect while a download is under way, so shine can be null and is tested
        // before each use.
        if (!Download::hasBegun() || Download::isUnzipped()) shine = addEffect(button, Effect::iconShine);
        if (shine) shine->setScale(0.9f);
    }

    void onEvent(const Event& heard) override {
        if (changesProperty(heard, Download::giftProperty) && isAllDone()) show(false);
        if (heard.is("ui_change", Download::start) && shine) shine->setVisible(false);
        if (heard.is("ui_notify", Download::progress)) keepProgress(heard);
        if (heard.is("ui_notify", Download::unzipped)) {
            if (Download::hasGift()) show(false);
            if (shine) shine->setVisible(true);
        }
    }

    void onAnswer(int function, int result) override {
        if (function == Download::claimFunction && result == Error::Success) show(false);
    }

private:
    void onOpened() override {
        if (hasNoArchive() || isAllDone() || getIOSisInReview()) return;
        show(true);
        waiting = every(1, [this] { countSecond(); });
    }

    void show(bool shown) {
        layout().setVisible(shown);
        layout().setEnabled(shown);
    }

    void countSecond() {
        const std::int64_t waited = DeviceStore::get(waitedKey);
        // Counts up to 601, so the tick after that acts. The count is kept on the device: in a
        // later run the first tick already finds 601 and acts at once if no download has begun.
        if (waited <= patienceSeconds) return DeviceStore::set(waitedKey, waited + 1);
        stop(waiting);
        if (Download::hasBegun()) return;
        if (CommonFunc::GetWifiState()) return uiChange(Download::start);
        // Without Wi-Fi, the value 1 makes the panel act as if its button had been tapped, which
        // leads to the question about mobile data.
        openScreen("downloadpanel", 1); // this panel asks first
    }

    static void keepProgress(const Event& notice) {
        UserData::setData(Download::percentKey, notice.value(3).real());
        UserData::setData(Download::bytesKey, notice.value(4).num());
        UserData::setData(Download::totalKey, notice.value(5).num());
        UserData::saveData();
    }

    Node* shine = nullptr;
    int waiting = 0;
};

const ScreenOf<DownloadButton> registered{"downloadbtn"};

} // namespace
