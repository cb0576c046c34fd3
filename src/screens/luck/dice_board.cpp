// A die moves a piece round a board of rewards.
#include "core/common_func.h"
#include "core/offer_tips.h"
#include "core/tables.h"
#include "engine/action.h"
#include "logic/events/event_counter.h"
#include "logic/events/open_server_events.h"
#include "logic/items/item_list.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/bare_item.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_reward.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

namespace {

using namespace FuncProp;

constexpr RewardFields cellFields{.bound = "isBind"};

std::int64_t storedCell() { return eventCounter(EID::richbs).x; }
std::int64_t storedLap() { return eventCounter(EID::richjf).y; }

// What is still to be recharged for one more throw: if the next throw is reached at 500 and 320
// has been recharged, the result is 180.
std::int64_t rechargeForNextThrow() {
    const EventCounter period = eventCounter(EID::richcz);
    return rechargeForThrows(period.y + 1) - period.x;
}

// A throw takes two requests. The first throws the die, and its answer starts roll(), which moves
// the piece over the board; only then does the second ask for the reward, and its answer ends the
// throw in collected(). The buttons stay locked from the first request until then, or until a
// failure unlocks them.
class DiceBoard final : public Screen {
public:
    explicit DiceBoard(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_19"), *this, 129);
        once.onTap([this] { askToThrow(1); });
        tenTimes.onTap([this] { askToThrow(10); });
        onMessage(Network::MsgItemListNotify, [this](MessageReader& in) { showWon(in); });
        addEffect(piece, Effect::dicePiece);
        putPiece(storedCell());
        showBoard();
        showCounters();
    }

    void onAnswer(int function, int result) override {
        if (function == rich_man_dice) {
            if (result == Error::Success)
                roll();
            else
                lock(false);
        }
        // Called whatever the result is, so that a refused reward does not leave the buttons
        // locked.
        if (function == rich_man_get_dice_reward) collected();
        if (function == rich_man_dice || function == rich_man_get_dice_reward ||
            function == rich_man_get_score_reward)
            showCounters();
    }

    void onEvent(const Event& event) override {
        if (isSyncOf(event, EID::richcz) || isSyncOf(event, EID::richtz)) showCounters();
    }

    void onNoAnswer(const Message& request) override {
        // Either request may go unanswered, and both leave the buttons locked, so the lock is
        // lifted for both.
        if ((RequestKind(rich_man_dice) | rich_man_get_dice_reward).covers(request)) lock(false);
    }

private:
    void onClosed() override {
        // Closing the window during the movement drops the reward request at its end. A reward not
        // yet collected is therefore asked for here, unless the piece is still on the start.
        if (HeroData::getProp(EntityProp::attr_rich_man_reward_state) == 0 && storedCell() != 0)
            sendUnlessPending(rich_man_get_dice_reward, functionRequest(rich_man_get_dice_reward, throws));
    }

    void lock(bool locked) {
        isLocked = locked;
        // The buttons are only dimmed and can still be tapped; it is askToThrow() that turns the
        // tap away.
        once.setBright(!locked);
        tenTimes.setBright(!locked);
    }

    void putPiece(std::int64_t on) {
        cell = on;
        // Cell 0 is the start and has a widget name of its own. If the layout has no widget for a
        // cell, the piece stays where it was, but the cell is still noted.
        const Node* place = seek(on == 0 ? "Image_ks" : format("Image_reward%d", on));
        if (place) piece.setPosition(place->position());
    }

    void showBoard() {
        lap = storedLap();
        // Laps are counted from 0 and table rows from 1, so the first lap uses row 1.
        const Value cells = gdRichMan[lap + 1]["reward"];
        for (int k = 1; auto* slot = numbered<Widget>(*this, "Image_reward%d", k); ++k) {
            const Reward item = rewardOf(cells[k], cellFields);
            if (!item.item || !placeBareItem(*slot, {item.item, item.count})) continue;
            slot->onTap([item] { CommonFunc::showItemTips(item.item, item.bound, TipsType::TAG_Tips); });
            // Without a reward after this one it is the last cell of the lap, which gets two
            // effects. The test comes first, so the last cell does not get the lesser glow even if
            // its number is in the list below.
            if (!cells[k + 1])
                for (const int effect : {Effect::slotGlow, Effect::slotRim}) addEffect(*slot, effect);
            else if (k == 5 || k == 12 || k == 18 || k == 25)
                addEffect(*slot, Effect::qualityGlow3);
        }
    }

    void showCounters() {
        const std::int64_t left = diceThrowsLeft();
        find<Label>("Label_13").setText(format("%d次", left));
        for (const char* label : {"Label_12", "Label_13"}) find<Label>(label).setColour(needColour(left, 1));
        find<Label>("Label_15").setNumber(rechargeForNextThrow());
        find<Label>("Label_6").setNumber(diceScores.has());
        for (const RewardRow& row : diceScores.rows()) {
            const std::string name = format("Image_total%d", row.number);
            // The table may hold more steps than the layout has chests; the rest are not shown.
            if (!seek(name)) break;
            auto& slot = find<Widget>(name);
            showChest(
                slot, find<Widget>(format("Image_hasget%d", row.number)),
                rewardOf(row.data["reward"][1], cellFields), row,
                [number = row.number] { sendOnce(rich_man_get_score_reward, number); }, TipsType::TAG_Tips);
            slot.setGrey(row.isClaimed);
            find<Label>(format("Label_cnt%d", row.number)).setNumber(row.needs);
        }
    }

    void askToThrow(int count) {
        if (isLocked) return;
        // Ten throws need ten in hand: with nine left, the larger button leads to the recharge
        // window and does not throw nine times.
        if (diceThrowsLeft() < count) {
            g_client_errorcode_notify("error_countisOver");
            return openScreen("RechargePanel");
        }
        // The lock below is set only after the request has gone out, since it is the answer that
        // lifts it.
        if (!sendUnlessPending(rich_man_dice, functionRequest(rich_man_dice, count))) return;
        // Kept for the reward request, which has to name the same number of throws.
        throws = count;
        die.setVisible(false);
        lock(true);
    }

    void roll() {
        lock(true);
        rolling.removeChildren();
        addScaledEffect(rolling, Effect::diceRoll, 0.8f);
        // The points are read now and not when the die lands, so a change of the property during
        // the two seconds does not alter the face shown.
        const auto land = [this, points = HeroData::getProp(EntityProp::attr_rich_man_dice_cnt)] {
            rolling.removeChildren();
            die.setPicture(format("shaizi_%d.png", points));
            die.setVisible(true);
        };
        std::vector<Action> steps = {delay(2), call(land)};
        // One step for each cell: from cell 4 to cell 7 the piece visits 5, 6 and 7, half a second
        // each. If the lap has changed, it starts again from cell 1.
        for (std::int64_t next = (storedLap() == lap ? cell : 0) + 1; next <= storedCell(); ++next)
            steps.push_back(sequence({delay(0.5), call([this, next] { putPiece(next); })}));
        // Last in the sequence, so the reward is not asked for before the piece has arrived.
        steps.push_back(call([this] { g_send_func_msg(rich_man_get_dice_reward, throws); }));
        piece.stopActions();
        piece.run(sequence(std::move(steps)));
    }

    void collected() {
        // Puts the piece on its stored cell even if the steps did not lead there. showBoard() must
        // wait until now, because roll() compares the lap drawn with the stored one.
        putPiece(storedCell());
        if (storedLap() != lap) showBoard();
        throws = 1;
        lock(false);
    }

    void showWon(MessageReader& in) {
        // The same message also carries other lists of items. The type has to be read first in any
        // case, since it stands before the items.
        if (in.int16() != ItemListType::RICHMAN) return;
        const std::vector<Reward> items = readListedItems(in);
        if (items.empty()) return;
        showItemReward(*this, items);
        CommonFunc::closeItemTips();
    }

    Button& once = find<Button>("Button_3");
    Button& tenTimes = find<Button>("Button_3_1");
    Image& die = find<Image>("Image_2");
    Widget& rolling = find<Widget>("Panel_roll");
    Widget& piece = find<Widget>("Panel_piece");
    std::int64_t cell = 0, lap = 0; // as drawn on the board
    // The size of the throw under way; 1 is also what onClosed() sends if no throw was made in
    // this window.
    int throws = 1;
    bool isLocked = false;
};

const ScreenOf<DiceBoard> registered{"OS_TiantianDafuwengPanel"};

} // namespace
