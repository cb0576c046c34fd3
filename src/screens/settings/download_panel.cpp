/*
 * Runs the download panel, whose single button depends on two flags. claims decides whether a tap
 * asks for the gift or starts the download, and isBusy makes act ignore taps while a download or
 * unzipping is shown. Progress messages drive the download display, and a poll each second drives
 * the unzipping, until the message that it has finished turns the button into the claim button.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/client/download.h"
#include "logic/client/user_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/questions.h"
#include "value/text.h"

namespace {

constexpr int mobileDataQuestion = 171;
// A double, so that the division keeps its fraction: 1572864 bytes are shown as 1.50M.
constexpr double megabyte = 1 << 20;

// One button starts the download, is dimmed while it runs, and then claims the gift.
class DownloadPanel final : public Screen {
public:
    explicit DownloadPanel(const OpenArgs& open) : Screen(open) {
        backdrop([this] { leave(); });
        find<Image>("Image_bg").setPicture("data-a/ui/unplist/download_bg.jpg");
        find<Label>("Label_29").setText(CommonFunc::GetWifiState() ? "WIFI" : "移动数据");
        find<Button>("Button_close").onTap([this] { leave(); });
        button.onTap([this] { act(); });
        // Must come before showDownload, which sets isBusy and would make act return at once.
        if (open.eventValue(2).num() > 0) act();
        // Shows the saved progress first, which marks the panel as busy. The next two checks undo
        // that if nothing has begun or the gift can be claimed.
        showDownload(0, UserData::getData(Download::percentKey), UserData::getData(Download::bytesKey),
                     UserData::getData(Download::totalKey));
        if (!Download::hasBegun()) showReady("点击下载");
        if (Download::isUnzipped()) offerGift();
        listGifts();
        pollUnzip();
        polling = every(1, [this] { pollUnzip(); });
    }

    void onEvent(const Event& heard) override {
        if (heard.is("ui_notify", Download::progress)) {
            // A negative speed counts as 0, and showDownload then adds the text for connecting.
            showDownload(std::max<std::int64_t>(heard.value(2).num(), 0), heard.value(3), heard.value(4),
                         heard.value(5));
            button.setTitle("下载中");
        }
        if (!heard.is("ui_notify", Download::unzipped)) return;
        if (Download::hasGift()) return leave();
        offerGift();
        stop(polling);
    }

    // Closes on any answer to the claim, whatever its result.
    void onAnswer(int function, int) override {
        if (function == Download::claimFunction) leave();
    }

private:
    void leave() {
        close();
        showMainInterface();
    }

    void act() {
        if (isBusy) return;
        if (claims) return void(sendOnce(Download::claimFunction));
        if (CommonFunc::GetWifiState()) return uiChange(Download::start);
        // Nothing starts unless the player agrees, since mobile data would be used.
        openFloatPanel(*this, mobileDataQuestion, onYes([] { uiChange(Download::start); }));
    }

    void listGifts() {
        auto& list = find<ListView>("ListView");
        list.setModel(loadWidget("downloaditem"));
        for (const Reward& gift : Download::gifts)
            showItem(list.addItem(), gift, {.tip = TipsType::TAG_Tips});
    }

    void pollUnzip() {
        // Polling starts with the panel, but has something to show only between the end of the
        // download and the end of unzipping. Outside that time it must leave the line and the
        // button alone.
        if (!Download::isFetched() || Download::isUnzipped()) return;
        const double percent = CommonFunc::GetUnZipPre();
        showProgress(percent, format("解压%s%%", percent));
        button.setTitle("解压中");
    }

    void showDownload(std::int64_t speed, const Value& percent, const Value& bytes, const Value& total) {
        showProgress(percent.real(),
                     format("下载%s%% (%dKB/s %.2fM/%.2fM)%s", percent.real(), speed, bytes.real() / megabyte,
                            total.real() / megabyte, speed ? "" : "正在连接......"));
    }

    void offerGift() {
        // From here on, act sends the claim instead of starting a download.
        claims = true;
        showReady("领取礼包");
    }

    void showReady(const char* title) {
        setBusy(false);
        button.setTitle(title);
    }

    void showProgress(double percent, const std::string& text) {
        setBusy(true);
        find<ProgressBar>("ProgressBar").setPercent(percent);
        line.setText(text);
    }

    void setBusy(bool busy) {
        // Kept apart from the button's look, because act relies on this flag to ignore taps.
        isBusy = busy;
        button.setBright(!busy);
        find<Widget>("Image_bar_bg").setVisible(busy);
        line.setVisible(busy);
    }

    Button& button = find<Button>("Button_start");
    Label& line = find<Label>("Label_percent");
    bool claims = false, isBusy = false;
    int polling = 0;
};

const ScreenOf<DownloadPanel> registered{"downloadpanel"};

} // namespace
