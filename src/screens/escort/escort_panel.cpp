/*
 * Lets the player refresh the quality of an escort cart and then start the escort. A tap runs
 * through refreshTapped and refresh, which either sends the request at once or first asks for
 * payment; the server's answer comes back as an event to onRefreshed, which redraws and may call
 * refresh again until the target is reached. Three fields carry a series across these answers:
 * goesOn lets it continue, agreed remembers the confirmed payment and lastQuality tells whether
 * the cart changed. A tap on the start button ends the series first, and a successful start closes
 * the panel.
 */
#include "core/scene_func.h"
#include "core/vlnotification.h"
#include "logic/activity/escort.h"
#include "logic/enums.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/parts/combo_box.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

using namespace Escort;

namespace {

constexpr int helpRow = 96, payCoupons = 158, payIngots = 116, notDoubled = 140;
constexpr int tooFewCoupons = 34, atTopQuality = 18065;
constexpr Network::Id refreshRequest = Network::MsgMeiNvHuSongRefreshRequest;
constexpr char refreshed[] = "HandleMessageMeiNvHuSongRefreshResponse";
constexpr const char* carts[topQuality] = {"Image_1", "Image_1_0", "Image_1_1", "Image_1_2", "Image_1_3"};

void tellGreen(const std::string& text) { vlnotification::addNote({{text, {}}}, noteType::CENTER_TIP_GREEN); }

// The player refreshes the cart's quality, by hand or up to a target, and starts the escort.
class YaBiaoPanel final : public Screen {
public:
    explicit YaBiaoPanel(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        backdrop();
        closeOnTap("Button_58");
        offerHelp(find<Button>("Button_tishi"), *this, helpRow);
        offerTargets();
        redraw();
        follow(*this, isEscortDoubled, [this] { showDoubled(); });
        follow(*this, cartQuality, [this] { showCart(); });
        follow(
            *this, [] { return eventCounter(EID::mnhs); }, [this] { showToday(); });
        refreshButton.onTap([this] { refreshTapped(); });
        startButton.onTap([this] { startTapped(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", refreshed)) onRefreshed(event.value(1).num());
        if (event.is("refreshBeauty", "refreshBeautyByYuanbao")) redraw();
    }

    void onAnswer(int function, int result) override {
        if (function != startFunction || result != Error::Success) return;
        close();
        SceneFunc::autoMoveToNPC(goalNpc);
    }

    void onNoAnswer(const Message& request) override {
        // Without an answer the series has ended, so its confirmation must not carry over to the
        // next tap.
        if (request.id == refreshRequest) agreed = 0;
    }

private:
    void onClosed() override { showMainInterface(); }

    void offerTargets() {
        auto& targets = find<Panel>("Panel_Target").add<SelfComboBox>();
        targets.setAnchor({0, 0});
        // The box's index is used directly as a quality, so the items must stay in ascending order
        // without gaps.
        for (int quality = 1; quality <= topQuality; ++quality)
            targets.addItem(::layout[format("biaochelvl%d", quality)].text());
        targets.setDirection();
        targets.setShowLabelIndex(target);
        targets.setItemCallBack([this](int chosen) { target = chosen; });
    }

    void redraw() {
        showToday();
        showDoubled();
        showCart();
    }

    void showCart() {
        const int own = cartQuality();
        find<Label>("Label_13").setText(cartName(own));
        const Value gift = gdMnhsGift[own];
        find<Label>("Label_exp").setNumber(gift["exp"].num());
        find<Label>("Label_gold").setNumber(gift["money"].num());
        find<Label>("Label_exp_6").setNumber(gift["exploit"].num());
        // With quality 3, the first three carts keep their colours and the later ones turn grey.
        for (int quality = 1; quality <= topQuality; ++quality)
            find<Image>(carts[quality - 1]).setGrey(quality > own);
    }

    void showDoubled() {
        find<Label>("Label_double").setVisible(isEscortDoubled());
        find<Label>("Label_notdouble").setVisible(!isEscortDoubled());
    }

    static std::int64_t freeLeft() {
        // Should the count exceed the free refreshes, a negative rest would show on the label and
        // make sendRefresh's test for 0 fail, so that a paid refresh would carry the flag of a
        // free one.
        return std::max<std::int64_t>(0, freeRefreshes - eventCounter(EID::mnhs).x);
    }

    // The question to ask before the next refresh; 0 if that is free. Once the coupons run out, the server
    // takes ingots.
    static int paymentQuestion() {
        if (freeLeft() > 0) return 0;
        return HeroData::getProp(EntityProp::attr_coupon) >= refreshCoupons ? payCoupons : payIngots;
    }

    void showToday() {
        auto &times = find<Label>("Label_times"), &gratis = find<Label>("Label_times_0");
        times.setText(format("%d/%d", eventCounter(EID::mnhs).y, escortsADay()));
        times.setColour(*g_get_color(escortsLeft() == 0 ? "r" : "w"));
        gratis.setText(format("免费%d/%d次", freeLeft(), freeRefreshes));
        gratis.setColour(needColour(freeLeft(), 1));
        for (Button* button : {&refreshButton, &startButton}) setUsable(*button, escortsLeft() > 0);
        // nextQuestion starts out with the current question, so opening the panel causes no rest.
        // When the coupons run out, the question changes from 158 to 116; if 116 is silenced, no
        // dialog announces the ingots, so the button rests instead and interrupts a quick series
        // of taps.
        const int question = paymentQuestion();
        if (std::exchange(nextQuestion, question) != question && question && isSilenced(question))
            letRest(refreshButton, 1); // the next refresh costs something else
    }

    void refreshTapped() {
        if (isPending(refreshRequest)) return;
        if (HeroData::isInEvent(EID::mnhs)) return tellGreen("正在押镖!");
        if (target <= cartQuality()) return tellGreen("已刷新到" + cartName(cartQuality()));
        goesOn = true;
        refresh();
    }

    // Sends a refresh, or asks first if it costs something not yet confirmed. Agreeing calls this
    // method again, which looks up the payment afresh: if coupons were confirmed but have run out
    // meanwhile, 158 no longer matches 116 and the question about ingots follows.
    void refresh() {
        const int question = paymentQuestion();
        if (!question || agreed == question) return sendRefresh();
        // Cleared before asking, so a dialog that is dismissed leaves no old confirmation behind.
        agreed = 0;
        const auto agree = [this, question] {
            agreed = question;
            refresh();
        };
        if (question == payCoupons || canPayIngots(*this, refreshIngots)) askFirst(*this, question, agree);
    }

    void sendRefresh() {
        // The flag is 1 for a paid refresh and 0 for a free one. lastQuality is taken just when
        // the request really goes out, or it would no longer belong to the pending one.
        if (sendUnlessPending(refreshRequest, Message(refreshRequest).int16(freeLeft() == 0).int32(0)))
            lastQuality = cartQuality();
    }

    void onRefreshed(std::int64_t code) {
        const int quality = cartQuality(), before = std::exchange(lastQuality, quality);
        // A successful answer with the same quality is reported as a failed attempt: 3 before and
        // 3 now falls through to the second branch. The three excluded codes show no message here.
        if (code == Error::Success && quality != before)
            tellGreen("恭喜您,刷新到:" + cartName(quality) + "！");
        else if (code != Error::NotEnoughGold && code != tooFewCoupons && code != atTopQuality)
            g_client_errorcode_notify_with_str("失败了，洗洗脸再来吧");
        redraw();
        // Returning here keeps agreed, so the series goes on without another question while the
        // payment stays the same.
        if (goesOn && code == Error::Success && find<CheckBox>("CheckBox_27").isTicked() && quality < target)
            return refresh();
        agreed = 0;
    }

    void startTapped() {
        goesOn = false; // the player may be asked now, and would pay for refreshes behind the question
        if (isPending(startFunction)) return;
        if (HeroData::isInEvent(EID::mnhs))
            return g_client_errorcode_notify_with_str("请先交镖后再接取镖车!");
        if (isEscortDoubled()) return start();
        askFirst(*this, notDoubled, [this] { start(); });
    }

    void start() {
        const bool insured = find<CheckBox>("CheckBox_extPLG").isTicked();
        if (insured && ownIngots() < insuranceIngots) return uiNotify("", "", Error::NotEnoughGold);
        if (sendUnlessPending(startFunction, functionRequest(startFunction, insured)))
            setEscortInsured(insured);
    }

    Button &refreshButton = find<Button>("Button_refresh"), &startButton = find<Button>("Button_husong");
    int target = topQuality;
    int lastQuality = cartQuality(); // before the refresh that the server answers next
    bool goesOn = false;             // whether an answer may be followed by the next automatic refresh
    // The payment question that the player has confirmed for the current series of refreshes.
    int agreed = 0;
    int nextQuestion = paymentQuestion(); // as last shown
};

const ScreenOf<YaBiaoPanel> registered{"YaBiaoPanel"};

} // namespace
