// Small windows that show or hand out one gift.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/quality.h"
#include "logic/money/welfare.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "logic/text/time_text.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/numbered.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <charconv>

namespace {

// The gift for level 20 is claimed when the screen closes, for whatever reason.
class LiBaoTwoPanel final : public Screen {
public:
    explicit LiBaoTwoPanel(const OpenArgs& open) : Screen(open) {
        showItems(layout(), "Image_icon%d", level20Gift());
        // Neither button claims anything itself. Both just close the window, as does the timer
        // after five seconds, and onClosed() sends the claim.
        for (const char* name : {"Button_get", "Button_close"}) closeOnTap(name);
        after(5, [this] { close(); });
    }

private:
    void onClosed() override {
        showMainInterface();
        sendOnce(FuncProp::get_lvl20_gift);
    }
};

// Removes `mark` and the digits after it from the front of the text, and returns the number.
std::optional<std::int64_t> takeNumber(std::string_view& text, std::string_view mark) {
    // Without the mark the text stays untouched. With it, "[51008]=2" and the mark "[" give 51008
    // and leave "]=2".
    if (!text.starts_with(mark)) return {};
    text.remove_prefix(mark.size());
    // An unsigned type makes from_chars() reject a minus sign.
    std::uint32_t number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // This runs on errors too. Without digits, `end` is still at the start and nothing more is
    // removed. A number too large for 32 bits is removed but yields no value.
    text.remove_prefix(end - text.data());
    return error == std::errc() ? std::optional<std::int64_t>(number) : std::nullopt;
}

// "…@gift,[51008]=2,[60003]=1"
std::vector<Reward> itemsOfGift(std::string_view text) {
    std::vector<Reward> items;
    // If "@gift," is missing, `at` is npos, the search for '[' from there fails as well, and the
    // list stays empty. Otherwise the loop goes from bracket to bracket.
    for (std::size_t at = text.find("@gift,"); (at = text.find('[', at)) != text.npos; ++at) {
        std::string_view rest = text.substr(at);
        // The order matters: the first call removes "[" and the item's number from `rest`, so the
        // second finds "]=" at the front. The text "[51008]=2,[60003]=1" gives two of 51008 and
        // one of 60003. An entry with an unreadable half is skipped.
        const auto item = takeNumber(rest, "["), count = takeNumber(rest, "]=");
        if (item && count) items.push_back({*item, *count});
    }
    return items;
}

// A gift that the server offers until it expires.
class SystemGift final : public Screen {
public:
    // The opening event carries the items as text in value 2, the gift's number in value 3 and the
    // expiry in value 4.
    explicit SystemGift(const OpenArgs& open) : Screen(open), gift(open.eventValue(3).num()) {
        backdrop();
        showRow(find<ListView>("ListView_items"), itemsOfGift(open.eventValue(2).text()));
        find<Label>("Label_expiry").setText("有效期至：" + dateTimeText(open.eventValue(4).num()));
        closeOnTap("Button_close");
        find<Button>("Button_get").onTap([this] { sendOnce(claimGift, gift); });
    }

    void onAnswer(int, int result) override {
        // The gift's number is compared too, so an answer about another gift doesn't close this
        // window. It also closes when the gift was claimed before or has expired, as trying again
        // would be pointless. After other errors it stays open.
        if (answersRequest({claimGift, {gift}}) &&
            (result == Error::Success || result == claimedBefore || result == expired))
            close();
    }

private:
    static constexpr int claimGift = 6, claimedBefore = 53, expired = 58;
    const std::int64_t gift;

    void onClosed() override { showMainInterface(); }

    static void showRow(ListView& list, const std::vector<Reward>& items) {
        constexpr float widest = 420, gap = 8;
        // Without items there would be no front icon to measure below.
        if (items.empty()) return;
        for (const Reward& item : items) showItem(list.addItem(), item, {.tip = TipsType::TAG_Tips});
        const Size icon = list.items().front()->size();
        const auto count = static_cast<float>(items.size());
        // The first icon's size stands for all of them. Three icons of width 80 make the list 3 *
        // 80 + 2 * 8 = 256 wide, while six would need 480 for the icons alone and get 420, leaving
        // the rest to scrolling.
        list.setSize({count * icon.w >= widest ? widest : count * icon.w + gap * (count - 1), icon.h});
    }
};

// Shows the reward for following the channel's account. It can't be claimed here.
class WeixinPanel final : public Screen {
public:
    explicit WeixinPanel(const OpenArgs& open) : Screen(open) {
        const Value own = gdWeiXinRewardEx[CommonFunc::getChannelID()];
        // Channels without a row of their own use row 0.
        const Value gift = own.isTable() ? own : gdWeiXinRewardEx[0];
        showItems(layout(), "icon_%d", rewardsIn(gift["reward"]));
        // The icons mustn't catch touches, since a tap on the layout closes the window. The loop
        // ends at the first number without a widget.
        for (int k = 1; auto* frame = numbered<Widget>(layout(), "icon_%d", k); ++k)
            frame->setTouchable(false);
        find<Label>("Label_name").setText(format("\"%s\"", gift["name"].text()));
        closeOnTap(layout());
    }

private:
    void onClosed() override { showMainInterface(); }
};

// Requests the ingots that the server holds for the account. The answer is a toast.
class GoldReturnPanel final : public Screen {
public:
    explicit GoldReturnPanel(const OpenArgs& open) : Screen(open) {
        playWindowSounds();
        offerHelp(find<Button>("Button_help"), *this, 116);
        closeOnTap("Button_close");
        find<Button>("Button_get").onTap([this] {
            // Taps within two seconds of a request are dropped. The lock ends by time, not by the
            // answer, so a lost answer can't block the button.
            if (std::exchange(isLocked, true)) return;
            after(2, [this] { isLocked = false; });
            sendRequest(Message(Network::MsgGetReturnGoldRequest));
        });
    }

private:
    void onClosed() override { showMainInterface(); }

    bool isLocked = false;
};

// Shows the contents of a chest for activity points. Opened with a position on the canvas and
// the chest's number.
class AwardBgPanel final : public Screen {
public:
    explicit AwardBgPanel(const OpenArgs& open) : Screen(open) {
        // Value 1 is the position and value 2 the row of the reward table.
        const Value at = open.value(1), cells = gdEventDailyReward[open.value(2).num()]["reward"];
        find<Widget>("Image_bg")
            .setPosition({static_cast<float>(at["x"].real()), static_cast<float>(at["y"].real())});
        closeOnTap(layout());
        // All three labels are written each time. A reward without an item empties its label, so
        // no text of the layout remains.
        for (int line = 1; line <= 3; ++line)
            showLine(find<Label>(format("Label_%d", line)), rewardOf(cells[line]));
    }

private:
    static void showLine(Label& label, const Reward& reward) {
        label.setText(reward.item ? format("%sx%d", gdItems[reward.item]["name"], reward.count) : "");
        label.setColour(qualityColour(reward.item));
    }
};

const ScreenOf<LiBaoTwoPanel> level20{"LiBaoTwoPanel"};
const ScreenOf<SystemGift> offered{{"SystemGift", "SystemGift", "SystemGiftPanel"}};
const ScreenOf<WeixinPanel> following{"WeixinPanel"};
const ScreenOf<GoldReturnPanel> goldReturn{{"ercefanhuanPanel", "ercefanhuanPanel", "ercefanliPanel"}};
const ScreenOf<AwardBgPanel> chest{"AwardBgPanel"};

} // namespace
