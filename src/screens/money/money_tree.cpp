// The tree that all players water, and the pop-up of one of its red packets.
#include "engine/action.h"
#include "logic/money/watering.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/state/world_data.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"

namespace {

constexpr int rankingRows = 10, glowTag = 9999, capQuestion = 146;
constexpr float levelRise = 407;

// What differs between the two ways to water. The panel's methods get a column and work the same
// for both; only watchCoupons is about one of them.
struct Column {
    const Watering& kind;
    const char* suffix;          // of its widgets' names
    int question, shortQuestion; // if the second is 0, a lack of money leads to the recharge screen
    bool offersVip; // the button stays usable while a higher VIP level would allow more waterings
    // The last effect is found by this tag among the children of Image_73, so the columns need
    // different tags. The 9999 doesn't clash with glowTag, as the glows are children of the
    // buttons.
    int effectTag;
    Point effectAt;
    float effectScale;
};
// The tap handlers keep references to these entries, so the array has to outlive each panel. The
// coupon column must stay the first, because watchCoupons takes columns[0].
constexpr Column columns[] = {
    {.kind = couponWatering,
     .suffix = "",
     .question = 160,
     .shortQuestion = 145,
     .offersVip = true,
     .effectTag = 9999,
     .effectAt = {-300, 25},
     .effectScale = 0.6f},
    {.kind = ingotWatering,
     .suffix = "_1",
     .question = 172,
     .shortQuestion = 0,
     .offersVip = false,
     .effectTag = 99999,
     .effectAt = {40, 25},
     .effectScale = 0.8f},
};

// A purse with exactly the price is enough.
bool isShort(const Watering& kind) { return HeroData::getProp(kind.purse) < kind.price(); }

// Can run on every redraw: the glow is found again by its tag, so a second call neither adds
// another nor restarts it. If no glow could be added, the next call tries again.
void showGlow(Node& button, bool glows) {
    Node* const glow = button.childByTag(glowTag);
    if (glow && !glows) glow->remove();
    if (glow || !glows) return;
    if (Node* added = addButtonGlow(button, 1.35f, 1.1f)) added->setTag(glowTag);
}

// Leaves an unchanged label alone: the ranking is redrawn after every watering, but rarely changes.
void update(Label& label, const std::string& text) {
    if (label.text() != text) label.setText(text);
}

class MoneyTreePanel final : public Screen {
public:
    explicit MoneyTreePanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_Close_0_0");
        offerHelp(find<Widget>("Button_help_0_0"), *this, 102);
        offerHelp(find<Widget>("Label_20"), *this, 105);
        for (const Column& column : columns) {
            part<Button>(column, "Button_free").onTap([this, &column] {
                // Asked again at the tap, as the last free watering may be gone since the button
                // was drawn.
                if (column.kind.freeLeft() > 0) water(column, 0, 0);
            });
            part<Button>(column, "Button_liquan").onTap([this, &column] { buyWatering(column); });
        }
        if (Node* frame = addEffect(find<Widget>("Image_78"), Effect::treeFrame))
            frame->setX(frame->position().x - 10);
        show();
        showTree();
        // After the opening, showTree runs only from here. The tree also grows through other
        // players, so this player's answers and events wouldn't be enough to keep it current.
        follow(
            *this, [] { return getWorldDataX(EID::yqs); }, [this] { showTree(); });
        auto& clock = find<Label>("Label_curTime");
        countDown(clock, untilMidnight(), clockText);
        // Set after the countdown has started, so that the clock begins at zero until the
        // countdown next writes to it.
        clock.setText(clockText(0));
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::yqs_get_rank_data) showRanking();
        if (function != couponWatering.function && function != ingotWatering.function) return;
        // A watering can move the player in the ranking, so it is asked for again whatever the
        // result was. Its answer comes back to this method and reaches showRanking above.
        g_send_func_msg(FuncProp::yqs_get_rank_data);
        show();
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", playerChanged)) show();
        if (!hasSucceeded(event)) return;
        for (const Column& column : columns)
            if (isSyncOf(event, column.kind.freeCounter) || isSyncOf(event, column.kind.paidCounter)) show();
    }

    void onNotification(int function, const Event& event) override {
        // Only a factor of 2 or more is worth the display.
        if (function != FuncProp::yqs_reward_times || event.value(2).num() <= 1) return;
        find<DigitLabel>("AtlasLabel_baoji").setNumber(event.value(2).num());
        auto& crit = find<Widget>("Panel_baoji");
        // Drops the hiding that is still due from an earlier display. Otherwise a second one that
        // comes after 0.6 seconds would vanish 0.4 seconds later instead of staying for its full
        // second.
        crit.stopActions();
        crit.setVisible(true);
        crit.run(sequence({delay(1), hide()}));
    }

private:
    void onOpened() override { g_send_func_msg(FuncProp::yqs_get_rank_data); }

    // Finds a column's own copy of a widget: "Button_free" becomes "Button_free" for coupons and
    // "Button_free_1" for ingots.
    template <class T> T& part(const Column& column, const char* name) {
        return find<T>(std::string(name) + column.suffix);
    }

    void buyWatering(const Column& column) {
        const Watering& kind = column.kind;
        // With a new day there are free waterings again, so the player doesn't pay.
        if (kind.freeLeft() > 0 || isPending(kind.function)) return;
        // The cap comes before the purse: with no watering left to buy, the player is asked about
        // recharging, however much money there is.
        if (kind.paidUsed() >= kind.cap())
            return askFirst(*this, capQuestion, [] { openScreen("RechargePanel"); });
        // If the coupons don't reach the price, the watering can be paid with ingots. The ingot
        // column has no such way out and leaves at the next line, so below it this is true only
        // for coupons.
        const bool withIngots = isShort(kind);
        if (withIngots && !column.shortQuestion) return openScreen("RechargePanel");
        // The answer holds for one currency. If a free watering turns up while the question is
        // open, or the purse crosses the price, buyWatering starts again: it then stops at its
        // first check or asks the question that fits now.
        const auto terms = [&kind] { return std::pair(kind.freeLeft() > 0, isShort(kind)); };
        const auto pay = [this, &column, withIngots] { water(column, 1, withIngots); };
        askFirst(*this, withIngots ? column.shortQuestion : column.question,
                 ifUnchanged(terms, pay, [this, &column] { buyWatering(column); }));
    }

    void water(const Column& column, int paid, int withIngots) {
        const int function = column.kind.function;
        // The effect below belongs to a request that really went out; a tap during a pending one
        // shows nothing. It doesn't wait for the answer.
        if (!sendUnlessPending(function, functionRequest(function, paid, withIngots))) return;
        auto& ground = find<Widget>("Image_73");
        // Replaces the effect of this column's previous watering, while one of the other column
        // can play on.
        if (Node* last = ground.childByTag(column.effectTag)) last->remove();
        Node* const effect = addEffect(ground, Effect::treeWatered, true);
        if (!effect) return;
        effect->setTag(column.effectTag);
        // effectAt is an offset from the place that addEffect chose, so it is applied once to each
        // new node.
        effect->setPosition(effect->position() + column.effectAt);
        effect->setScale(column.effectScale);
    }

    void show() {
        for (const Column& column : columns) showColumn(column);
        // Comes last, because showColumn sets the state of the same button that this may put to
        // rest.
        watchCoupons();
    }

    void showColumn(const Column& column) {
        const Watering& kind = column.kind;
        const bool isFree = kind.freeLeft() > 0;
        auto& freeCount = part<Label>(column, "Label_cnt");
        freeCount.setText(
            format("免费次数：%d/%d", std::max<std::int64_t>(kind.freeLeft(), 0), Watering::freeTimes));
        freeCount.setVisible(isFree);
        auto& free = part<Button>(column, "Button_free");
        free.setEnabled(isFree);
        showGlow(free, isFree);

        // Never below zero: with a cap of 5 and 6 paid waterings used, the label shows 0/5 in red.
        const std::int64_t left = std::max<std::int64_t>(kind.cap() - kind.paidUsed(), 0);
        auto& paidCount = part<Label>(column, "Label_curTime_0");
        paidCount.setText(format("%d/%d", left, kind.cap()));
        paidCount.setColour(left ? Colour{7, 173, 5} : Colour{255, 0, 0});
        for (const char* name : {"Label_curTime_0", "Label_16", "Label_50_0_1_3", "Label_50_0_1_2_3_0"})
            part<Label>(column, name).setVisible(!isFree);
        auto& paid = part<Button>(column, "Button_liquan");
        paid.setEnabled(!isFree);
        // Usable and glowing are two things. When the coupon waterings of the current cap are used
        // up, left is 0 and the glow goes, but the button stays usable as long as the highest cap
        // allows more, so that a tap can reach the question in buyWatering. The ingot button
        // compares with its own cap only.
        setUsable(paid, kind.paidUsed() < (column.offersVip ? kind.cap(INT64_MAX) : kind.cap()));
        showGlow(paid, !isFree && left);
    }

    // Once the coupons have run out, the same button takes ingots.
    void watchCoupons() {
        const Column& column = columns[0];
        // exchange gives the state of the last call, so the rest below follows only the moment
        // when the coupons become too few, and not each redraw after it. It is needed when the
        // question is silenced: a quick row of taps that began with coupons would otherwise go on
        // with ingots unnoticed.
        const bool lacked = std::exchange(lacksCoupons, isShort(column.kind));
        if (lacksCoupons && !lacked && isSilenced(column.shortQuestion))
            letRest(part<Button>(column, "Button_liquan"), 1);
    }

    void showTree() {
        const std::int64_t grown = getWorldDataX(EID::yqs), full = gdYQSConfig["yqs_total_exp"].num();
        // The share that is still missing, from 0 to 1. With 50 of 200 grown it is 0.75: the bars
        // stand at 75 and 25, and the level effect sits 407 * 0.75 = 305.25 below its place for a
        // full tree. A total that isn't positive is replaced by 200, which also avoids a division
        // by zero.
        const float lacking = std::clamp(1 - float(grown) / float(full > 0 ? full : 200), 0.0f, 1.0f);
        find<ProgressBar>("ProgressBar").setPercent(lacking * 100);
        find<ProgressBar>("ProgressBar_grown").setPercent((1 - lacking) * 100);
        if (level) {
            level->setPosition(
                {float(get_layout_int("activity", "MoneyTreeEffect241X")),
                 float(get_layout_int("activity", "MoneyTreeEffect241Y")) - levelRise * lacking});
            level->setVisible(grown > 0);
        }
        // The layout sets the number of packets; those without a segment in the table are hidden.
        for (int k = 1; auto* packet = numbered<Widget>(*this, "hongbao_%d", k); ++k) {
            const Value segment = gdYQSExpSegment[k];
            packet->setVisible(segment.isTable());
            packet->setGrey(segment["exp"].num() <= grown);
        }
    }

    void showRanking() {
        for (int row = 1; row <= rankingRows; ++row) {
            const int property = WorldProp::prop_yqs_rank_begin + row - 1;
            const std::string player = getWorldDataS(property);
            // Name and amount are two values of the same property. Only an entry that lacks both
            // is skipped, and its row then keeps the text it had.
            if (player.empty() && getWorldDataY(property) <= 0) continue;
            update(find<Label>(format("name_%d", row)), player);
            update(find<Label>(format("LabelNum_%d", row)), std::to_string(getWorldDataY(property)));
        }
        const EventCounter own = eventCounter(EID::yaoqianshurank);
        find<Label>("Label_50_1").setText(format("%d绑定元宝", own.x));
        // Ranks count from 1, and the list has ten rows; 0 or 11 reads as not ranked.
        find<Label>("Label_50_0_1")
            .setText(own.y >= 1 && own.y <= rankingRows ? format("第%d名", own.y) : "未上榜");
    }

    // Taken before the constructor's body calls show, so a panel that opens with too few coupons
    // doesn't count as having just run out.
    bool lacksCoupons = isShort(couponWatering);
    Node* const level = addEffect(find<Widget>("Image_78_0"), Effect::treeLevel);
};

// Shows who took a share of one packet, and lets the player take one. The number of the packet
// comes with the opening. The records are requested on opening and again after the answer to a
// grab; they arrive in a message of their own, which fills the list.
class TreePacketPanel final : public Screen {
public:
    explicit TreePacketPanel(const OpenArgs& open) : Screen(open), packet(open.value(1).num()) {
        backdrop();
        closeOnTap("Button_8");
        auto& grab = find<Button>("Button_2");
        Node* const glow = addEffect(grab, Effect::iconShine);
        if (glow) glow->setScale(1.3f);
        // The button is used up with the first tap and isn't restored. The pop-up closes five
        // seconds later, with or without an answer, which leaves time to see the renewed records.
        grab.onTap([this, &grab, glow] {
            sendOnce(FuncProp::yqs_grap_hongbao, packet);
            setUsable(grab, false);
            if (glow) glow->setVisible(false);
            after(5, [this] { close(); });
        });
        onMessage(Network::MsgYQSHongbaoRecordNotify, [this](MessageReader& in) { showRecords(in); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::yqs_grap_hongbao) askForRecords();
    }

private:
    void onOpened() override { askForRecords(); }
    void onClosed() override { showMainInterface(); }
    void askForRecords() { g_send_func_msg(FuncProp::yqs_get_hongbao_record, packet); }

    // The fields have to be read in the order of the message, even those that aren't shown:
    // leaving one out would shift all that follow. The list is cleared first, so a second message
    // replaces the records of the first.
    void showRecords(MessageReader& in) {
        in.int32(); // the packet
        find<Label>("Label_9").setNumber(in.int32());
        in.int32(); // the shares that are left
        auto& list = find<ListView>("ListView_28");
        list.clear();
        for (std::int64_t left = in.int16(); left > 0; --left) {
            in.int64(); // the player's id
            // Kept in a variable, because the time stands between the name and the amount in the
            // message.
            const std::string player = in.string();
            in.int64(); // when
            const TextRuns line = formatRuns(richRuns("%s[e抢到了][g%d绑定元宝]"), {player, in.int32()});
            find<RichText>("Label_record", &list.addItem()).setRuns(line);
        }
    }

    const std::int64_t packet;
};

const ScreenOf<MoneyTreePanel> tree{"MoneyTreePanel"};
const ScreenOf<TreePacketPanel> treePacket{"MoneyTreehongbaoPanel"};

} // namespace
