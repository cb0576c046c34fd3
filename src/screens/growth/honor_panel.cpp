/*
 * Compares the player's current honour rank with the next and offers to open or upgrade it, each
 * for honour points or for gold. One table drives the four buttons, from their captions to the
 * price and the message sent. refresh copies the rank from the player's properties, and the
 * prices, requests and remaining time are worked out from that copy, so it has to run before they
 * are used. A timer counts down the upgrade lock and updates the remaining time every second.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/honour.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/attributes.h"
#include "screens/parts/follow.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr Colour green{10, 215, 19}, red{230, 0, 18};
constexpr int firstBlessing = 10000, lockSeconds = 3;

// `upgrades` is also used as a number: added to the rank, it leads to the current row when false
// and to the next when true. The buttons' callbacks keep references to these elements, which works
// because the array lives as long as the program.
constexpr struct Offer {
    const char* name; // name of its button, and key of its text
    std::uint32_t request;
    const char* price;
    bool upgrades, takesGold;
} offers[] = {{"Honor_button_text1", Network::MsgOpenHonorRequest, "openreq", false, false},
              {"Honor_button_text3", Network::MsgOpenHonorByGoldRequest, "openreqgold", false, true},
              {"Honor_button_text2", Network::MsgUpgradeHonorRequest, "upgradereq", true, false},
              {"Honor_button_text4", Network::MsgUpgradeHonorByGoldRequest, "upgradereqgold", true, true}};

std::string common(const char* key) { return getLayoutString("common", key); }

std::vector<AttributeLine> blessingOf(std::int64_t rank) {
    std::vector<AttributeLine> lines;
    int number = 0;
    for (const Value& entry : gdHonor[rank]["attr"].list()) {
        // Position alone decides the unit. The first two entries are stored in hundredths, so 250
        // becomes 2.5 with a percent sign; the eighth gets the sign without being divided, and the
        // others show their plain value.
        const bool inHundredths = ++number <= 2;
        const Value value(entry["data"].real() / (inHundredths ? 100 : 1));
        lines.push_back({0, SystemFunc::getString(format("Honor_content_text%d", number)),
                         "+ " + value.text() + (inHundredths || number == 8 ? " %" : "")});
    }
    return lines;
}

// Shows the blessing of the player's honour rank beside that of the next rank.
class HonorPanel final : public Screen {
public:
    explicit HonorPanel(const OpenArgs& open) : Screen(open) {
        CommonFunc::addCover(*this);
        fillWords(layout());
        for (const Offer& offer : offers) {
            auto& button = find<Button>(offer.name);
            button.setTitle(SystemFunc::getString(offer.name));
            button.onTap([this, &offer] { ask(offer); });
        }
        closeOnTap("honorPanelClose");
        find<Button>("Button_exit").onTap([this] {
            uiMessage("MoveInHonorBackUI");
            close();
        });
        every(1, [this] {
            if (lock > 0) --lock;
            updateTime();
        });
        refresh();
        follow(
            *this,
            [] {
                // These are the values refresh works from; if it comes to depend on another, that
                // one belongs here too.
                return std::tuple(getProp(attr_honor_curmax), getProp(attr_honor_cur),
                                  CommonFunc::getheroHonour(), ownIngots(), CommonFunc::getheroLevel(),
                                  roleRebirths());
            },
            [this] { refresh(); });
    }

private:
    void onOpened() override { uiMessage("MoveOutHonorBackUI"); }
    void onClosed() override { uiMessage("MoveInHonorBackUI"); }

    // Captions are named after the keys of their texts.
    static void fillWords(Node& node) {
        // The prefix also covers Honor_text_MaxLevel, so that label gets its text here and refresh
        // only has to show or hide it.
        if (auto* label = dynamic_cast<Label*>(&node); label && node.name().starts_with("Honor_text"))
            label->setText(SystemFunc::getString(node.name()));
        for (const NodePtr& child : node.children()) fillWords(*child);
    }

    void ask(const Offer& offer) {
        if (offer.upgrades && lock > 0) return uiNotify("", "", Error::time3sspan);
        // At rank 4, an upgrade asks for 5 and opening for 4. The wait above holds for both ways
        // of upgrading but not for opening.
        const Message request = Message(offer.request).int32(rank + offer.upgrades);
        if (!offer.upgrades) return sendRequest(request);
        // Joined into one kind so that a pending upgrade paid with points also holds back one paid
        // with gold, and the reverse. The lock starts only if the request really went out.
        const RequestKind upgrades =
            RequestKind(Network::MsgUpgradeHonorRequest) | Network::MsgUpgradeHonorByGoldRequest;
        if (sendUnlessPending(upgrades, request,
                              {Outcome::event("msg_change", playerChanged, attr_honor_curmax)}))
            lock = lockSeconds;
    }

    void refresh() {
        rank = getProp(attr_honor_curmax);
        // Above the highest rank there is no such row: the right half then gives way to the label
        // for the maximum.
        const Value next = gdHonor[rank + 1];
        showHalf(left, rank, "openreq", "openreqgold");
        showHalf(right, rank + 1, "upgradereq", "upgradereqgold");
        right.setVisible(bool(next));
        find<Label>("Honor_text_MaxLevel").setVisible(!next);
        const std::int64_t rebirths = next["reqreborn"].num(), level = next["reqlvl"].num();
        auto& needed = find<Label>("Label_third", &right);
        needed.setText(rebirths ? format(common("text3"), rebirths, level) : format(common("text2"), level));
        needed.setColour(
            levelWeight(roleRebirths(), CommonFunc::getheroLevel()) >= levelWeight(rebirths, level) ? green
                                                                                                    : red);
        for (const Offer& offer : offers) showOffer(offer);
        updateTime();
    }

    void showHalf(Widget& half, std::int64_t shown, const char* points, const char* gold) {
        find<Label>("Label_title", &half).setText(format(common("text1"), shown));
        find<Label>("Label_cost", &half)
            .setText(format("%d%s %d%s", gdHonor[shown][points], SystemFunc::getString("Honor_text"),
                            gdHonor[shown][gold], SystemFunc::getString("Honor_text_gold")));
        find<Label>("Label_length", &half).setText(common("twoHours"));
        find<RichText>("Rich_attributes", &half)
            .setRuns(attributeRuns(blessingOf(shown), {}, Colour{10, 255, 19}, " "));
    }

    void showOffer(const Offer& offer) {
        const Value row = gdHonor[rank + offer.upgrades];
        const std::int64_t held = offer.takesGold ? ownIngots() : CommonFunc::getheroHonour();
        // An upgrade needs a row for the next rank, since a missing price could otherwise pass as
        // affordable. Holding exactly the price is enough.
        const bool isLive = (row || !offer.upgrades) && row[offer.price].num() <= held;
        auto& button = find<Button>(offer.name);
        setUsable(button, isLive);
        button.setTitleColour(isLive ? Colour{255, 255, 255} : Colour{166, 166, 166});
    }

    void updateTime() {
        // The buff's id follows the rank, so rank 3 uses 10003. What remains is its end minus the
        // present: a start of 1000, a length of 7200 and a time of 5000 leave 3200 seconds.
        // Exactly 0 still counts as running.
        const std::int64_t buff = firstBlessing + rank;
        const std::int64_t seconds =
            HeroData::getBuffStartTime(buff) + HeroData::getBuffTime(buff) - CommonFunc::getWorldTime();
        const bool runs = getProp(attr_honor_cur) != 0 && seconds >= 0;
        auto& time = find<Label>("Label_third", &left);
        time.setText(runs ? CommonFunc::timeToString(seconds, 3) : common("text4"));
        time.setColour(runs ? green : red);
        find<Label>("Label_honour").setNumber(CommonFunc::getheroHonour());
        find<Label>("Label_gold").setNumber(ownIngots());
    }

    Widget &left = find<Widget>("Panel_Left"), &right = find<Widget>("Panel_Right");
    // Stays 0 until the constructor calls refresh; ask, showOffer and updateTime read this copy,
    // not the property.
    std::int64_t rank = 0;
    int lock = 0; // seconds until the next upgrade may be sent
};

const ScreenOf<HonorPanel> registered{"HonorPanel"};

} // namespace
