/*
 * Turns the box id from the open event into a row of reward icons and a set of buttons that a
 * table describes. A free opening sends its request on the tap, while a priced one first checks
 * the player's ingots and then asks. A button closes the screen only if its request was really
 * sent, and closing brings the main interface back.
 */
#include "core/tables.h"
#include "logic/activity/island.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/numbered.h"
#include "screens/parts/questions.h"

namespace {

constexpr int priceQuestion = 189;

// `option` goes to the server, and `price` is in ingots, with 0 for free. The special row shares
// option 1 with the free one.
struct Opening {
    const char* button;
    int option, price;
    bool isSpecial = false;
};
constexpr Opening openings[] = {{"Button_accept1", 1, 0},
                                {"Button_accept2", 2, 388},
                                {"Button_accept3", 3, 998},
                                {"Button_accept4", 1, 688, true}};

// Shows the contents of a box that the player has dug up, and the ways to open it.
class CangqiongdaoTreasureReward final : public Screen {
public:
    explicit CangqiongdaoTreasureReward(const OpenArgs& open) : Screen(open), box(open.eventValue(2).num()) {
        closeOnTap(layout());
        const std::int64_t gift = giftOfIslandBox(box);
        // Without a gift pack there are no icons and no wired buttons, and a tap on the layout
        // closes the screen.
        if (!gdGiftPacks[gdItems[gift]["gift"].num()]) return;
        int place = 0;
        for (const Reward& reward : g_gift_pack_table(gift))
            if (auto* cell = numbered<Image>(layout(), "Image_icon%d", ++place))
                showItem(*cell, {reward.item, reward.count}, {.tip = TipsType::TAG_Tips});
        for (const Opening& opening : openings) offer(opening);
    }

private:
    void onClosed() override { showMainInterface(); }

    void offer(const Opening& opening) {
        auto& button = find<Button>(opening.button);
        // The special box enables just the fourth button, and other boxes the first three.
        button.setEnabled(opening.isSpecial == (box == specialBox));
        // Holding the row by reference is fine because the table outlives the screen.
        const auto take = [this, &opening] {
            if (sendUnlessPending({FuncProp::cross_pickup_treasure_box, {box}},
                                  functionRequest(FuncProp::cross_pickup_treasure_box, box, opening.option)))
                close();
        };
        button.onTap([this, &opening, take] {
            if (!opening.price)
                take();
            else if (canPayIngots(*this, opening.price))
                askFirst(*this, priceQuestion, take, {opening.price});
        });
    }

    const std::int64_t box;
};

const ScreenOf<CangqiongdaoTreasureReward> registered{"CangqiongdaoTreasureReward"};

} // namespace
