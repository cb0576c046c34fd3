/*
 * Runs the dialog of a defeated role, from the story of the defeat to the request to revive.
 * waitForChoice offers the buttons and reviveByItself spends the item unasked; both start a
 * count-down, and a tap or the end of the count leads to request, which rests the buttons and
 * stops the count. A refusal or a missing answer goes back to waitForChoice. The panel closes once
 * the role is alive, which it checks each second and when an event reports a change of health.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/items.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/events/event_counter.h"
#include "logic/items/shop_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int reviveItem = 51009, reviveShop = 1;
constexpr Point aloneAt{640, 260}; // the position of a button when the other one is hidden

// The values are sent to the server as they are, so they must not be renumbered.
enum class Revive { OnTheSpot = 1, Free = 2 };

// Tells where and by whom the role was defeated, and offers the ways to revive. It stays open until the role
// is alive, so that the player can try again after a refused request.
class DeadPanel final : public Screen {
public:
    explicit DeadPanel(const OpenArgs& open)
        : Screen(open), event(HeroData::getProp(EntityProp::attr_event_in)),
          map(SceneFunc::getCurrentMapID()) {
        setX(-82); // its widgets are laid out around 650, not around the middle of the canvas
        const bool guarded = savedForRole(VLUserData::USE_SHOUHUTIANSHI).num() == 1;
        SceneFunc::closeAutoAttack();
        keepMainInterfaceHidden();
        if (!guarded) addModalLayers(2);
        tellStory(open.eventValue(2).text(), open.eventValue(3).num() == 1);
        setUpButtons();
        // The item is spent unasked only if one is held, and neither in event txdy nor on a map
        // that returns to town.
        if (guarded && Items::getItemIID(reviveItem) > 0 && event != EID::txdy && !returnsToTown())
            reviveByItself();
        else
            waitForChoice();
        // The tuple holds the changing values that showItems uses, so a new item or a used free
        // revive updates the price.
        follow(
            *this, [this] { return std::tuple(itemsHeld(), revivesLeft(), vipRevives()); },
            [this] {
                if (freely.isEnabled()) showItems(); // not while the guardian revives the role
            });
        every(1, [this] { closeWhenAlive(); });
    }

    void onEvent(const Event& heard) override {
        if (heard.is("msg_change", "HandleMessageEntityHpChangeDelayMyNotify")) closeWhenAlive();
        if (isRefusal(heard, "HandleMessageReviveEntityResponse")) waitForChoice();
    }

    void onNoAnswer(const Message& request) override {
        if (request.id == Network::MsgReviveEntityRequest) waitForChoice();
    }

private:
    void onClosed() override { uiMessage("IsCloseDeadPanel"); }

    void closeWhenAlive() {
        if (!GameData::isRoleDead()) close();
    }

    static int itemsHeld() { return CommonFunc::getItemCount(reviveItem); }
    bool returnsToTown() const { return map == 554 || map == 555; }

    std::int64_t vipRevives() const {
        const std::int64_t level = ownVipLevel();
        return level > 0 ? gdVIP[level]["revive"].num() : 0;
    }
    // With 3 free revives allowed, 1 used leaves 2; more used than allowed gives 0, not a negative
    // number.
    std::int64_t revivesLeft() const {
        return std::max<std::int64_t>(0, vipRevives() - eventCounter(EID::freerevive).x);
    }

    void tellStory(const std::string& killer, bool byPlayer) {
        const auto plain = g_get_color("c");
        TextRuns story = {{"你在", plain},
                          {gdMaps[map]["name"].text(), g_get_color("b")},
                          {byPlayer ? "被玩家" : "被", plain},
                          {killer, g_get_color("r")},
                          {"打败了", plain}};
        if (event == EID::txdy) story = {{"你在天下第一中挑战失败！", Colour{227, 202, 170}}};
        add<RichText>(story, 20, 300).setPosition({653, 380});
    }

    void setUpButtons() {
        freely.onTap([this] { request(Revive::Free); });
        onSpot.onTap([this] { reviveOnSpot(); });
        if (event == EID::sjbs || event == EID::yzlxc || returnsToTown()) freeCaption.setText("免费复活");
        if (returnsToTown()) {
            auto& word = find<Image>("Image_12");
            word.setPicture("word_huianquanqu.png");
            word.setVisible(true);
        }
        if (event == EID::txdy) {
            find<Image>("Image_4").setPicture("word_title_tzsb.png");
            freely.setPosition(aloneAt);
            onSpot.setEnabled(false);
        }
    }

    // Shows what reviving on the spot costs: a free revive of the VIP level if one is left, otherwise an
    // item.
    void showItems() {
        showNeed(items, itemsHeld(), 1);
        items.setVisible(event != EID::txdy && revivesLeft() == 0 && !returnsToTown());
        freeLeft.setVisible(!returnsToTown());
        if (revivesLeft() > 0) freeLeft.setText(format("免费复活:%d/%d", revivesLeft(), vipRevives()));
    }

    // Enables the buttons and starts a count-down that chooses for a player who doesn't.
    void waitForChoice() {
        // In these events the free button can't be used, but the count-down still ends in a free
        // revive after 15 seconds. Reviving on the spot stays possible.
        const bool forced = event == EID::jqld || event == EID::jqbg;
        showItems();
        freely.setEnabled(true);
        // From here on to the labels, this undoes what reviveByItself or an earlier request
        // changed.
        onSpot.setPosition(spotAt);
        spotCaption.setText(spotWords);
        setUsable(freely, !forced);
        onSpot.setTouchable(true);
        digits.setVisible(false);
        autoCount.setVisible(false);
        if (forced) return countDown(15, Revive::Free);
        if (event == EID::txdy)
            return count(
                3, [](int) {}, Revive::Free);
        autoCount.setVisible(true);
        count(
            30, [this](int left) { autoCount.setText(format("自动复活：%d", left)); }, Revive::Free);
    }

    // With the guardian setting, the item is spent without a question, once per death. If the server refuses,
    // the player gets the usual choice.
    void reviveByItself() {
        restButtons();
        // The follower set up in the constructor reads this as the sign to leave the hidden labels
        // alone.
        freely.setEnabled(false);
        onSpot.setPosition(aloneAt);
        items.setVisible(false);
        freeLeft.setVisible(false);
        count(
            3,
            [this](int left) {
                showDigits(left);
                // One dot at 3, two at 2 and three at 1; std::max keeps three at 0 as well, just
                // before the request.
                spotCaption.setText("复活中" +
                                    std::string(static_cast<std::size_t>(4 - std::max(left, 1)), '.'));
            },
            Revive::OnTheSpot);
    }

    void reviveOnSpot() {
        if (returnsToTown()) return request(Revive::OnTheSpot);
        // With neither a free revive nor an item, the number keyboard for buying one opens. The
        // buttons stay usable and the running count-down goes on.
        if (revivesLeft() == 0 && itemsHeld() == 0)
            return CommonFunc::showNumberKeyBoard(
                1, reviveShop, priceToday(gdItems[reviveItem]["shopprice"].num()), reviveItem);
        restButtons();
        // Replaces the count-down that would have ended in a free revive.
        countDown(3, Revive::OnTheSpot);
    }

    void restButtons() {
        freely.setTouchable(false);
        onSpot.setTouchable(false);
    }

    void request(Revive how) {
        // Resting the buttons and stopping the count keep a second request from going out before
        // the first is answered. waitForChoice makes the buttons usable again.
        restButtons();
        stop(counting);
        sendRequest(Message(Network::MsgReviveEntityRequest)
                        .int32(GameData::getRoleId())
                        .int16(static_cast<int>(how)));
    }

    void showDigits(int left) {
        digits.setVisible(true);
        digits.setNumber(left);
    }

    void countDown(int seconds, Revive how) {
        count(
            seconds, [this](int left) { showDigits(left); }, how);
    }

    // Only one count-down runs at a time: a new one replaces the last.
    void count(int seconds, std::function<void(int)> show, Revive how) {
        stop(counting);
        show(seconds);
        counting = every(1, [this, left = seconds, show, how]() mutable {
            show(--left);
            if (left == 0) request(how);
        });
    }

    // event and map come first, since returnsToTown reads map while spotWords is being
    // initialised.
    const std::int64_t event;
    const int map;
    int counting = 0;
    DigitLabel& digits = find<DigitLabel>("AtlasLabel_11");
    Button& freely = find<Button>("Button_11");
    Button& onSpot = find<Button>("Button_11_0");
    // Kept from the layout before reviveByItself moves the button, so that waitForChoice can put
    // it back.
    const Point spotAt = onSpot.position();
    Label& freeCaption = find<Label>("Label_14");
    Label& spotCaption = find<Label>("Label_13");
    const std::string spotWords = returnsToTown() ? "回城复活" : spotCaption.text();
    Label& freeLeft = find<Label>("Label_17_0");
    Label& items = find<Label>("Label_20");
    Label& autoCount = find<Label>("Label_17");
};

const ScreenOf<DeadPanel> registered{"DeadPanel"};

} // namespace
