/*
 * Asks the player for a number and passes it to a callback. The functions that open a board pack
 * texts, limits and callback into a Question, and ask() places a NumberBoard for it in the host's
 * tips node. This node is emptied first, so a new board replaces any tip or board that is open.
 * The callback runs on OK; closing the board in another way reports nothing.
 */
#include "host/core/number_boards.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "host/host.h"
#include "host/sample/shop.h"
#include "logic/items/shop_rules.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network_ids.h"
#include "value/text.h"

#include <algorithm>

namespace {

// first is the proposed number, most the upper limit and price the cost of one piece. A price of 1
// or less hides the total.
struct Question {
    std::string title;
    std::int64_t first, most, price;
    std::function<void(std::int64_t)> chosen;
};

// A keypad above all screens. The first digit that the player types replaces the proposed number.
class NumberBoard final : public Node {
public:
    explicit NumberBoard(Question asked) : question(std::move(asked)) {
        addChild(loadWidget("NumberBoard"));
        part<Label>("Label_Title").setText(question.title);
        part<Label>("Label_Most").setText(format("最多 %d", question.most));
        part<Label>("Label_Total").setVisible(question.price > 1);
        // Digits extend typed, not the number on display. If 1 is proposed, the keys 2 and 5 give
        // 2 and then 25, not 12 and 125.
        for (int digit = 0; digit <= 9; ++digit)
            part("Key_" + std::to_string(digit)).onTap([this, digit] { set(typed * 10 + digit); });
        // Erasing works on the displayed number, so it can shorten the proposed one as well: 25
        // becomes 2, then 0.
        part("Key_Erase").onTap([this] { set(number / 10); });
        part("Key_Most").onTap([this] { set(question.most); });
        part("Key_OK").onTap([this] {
            remove();
            question.chosen(number);
        });
        for (const char* closer : {"Panel_Behind", "Button_CloseBoard"})
            part(closer).onTap([this] { remove(); });
        set(question.first);
        // set() has just stored the proposed number in typed as well. Without this reset the first
        // digit would be appended to it.
        typed = 0;
    }

private:
    template <class T = Widget> T& part(const std::string& name) { return dynamic_cast<T&>(*seek(name)); }

    void set(std::int64_t wanted) {
        // With a limit of 20, typing 2 and 5 gives 20. A negative limit counts as 0, because
        // std::clamp needs an upper bound that is not below the lower one.
        typed = number = std::clamp<std::int64_t>(wanted, 0, std::max<std::int64_t>(question.most, 0));
        part<Label>("Label_Number").setNumber(number);
        part<Label>("Label_Total").setText(format("总价 %d", number * question.price));
    }

    const Question question;
    std::int64_t number = 0, typed = 0;
};

void ask(Question question) {
    Node& tips = Host::current().tips;
    tips.removeChildren();
    tips.add<NumberBoard>(std::move(question));
}

std::string keyBoardOf(std::int64_t shop) { return format("KeyBoardOfShop%d", shop); }

} // namespace

void askHowMany(std::int64_t item, std::int64_t most, std::int64_t price,
                std::function<void(std::int64_t)> chosen, std::int64_t first) {
    ask({"购买" + gdItems[item]["name"].text(), first, most, price,
         [chosen = std::move(chosen)](std::int64_t count) {
             if (count > 0) chosen(count);
         }});
}

void CommonFunc::showNumberKeyBoard(int count, int shop, std::int64_t price, std::int64_t item) {
    Host::current().called(format("showNumberKeyBoard %d %d %d %d", count, shop, price, item));
    const std::int64_t most = g_get_buy_maxvalue(shop, static_cast<int>(item), purseFor(shop, item), price);
    // Captures by value, since the board calls this after showNumberKeyBoard() has returned.
    const auto send = [=](std::int64_t chosen) {
        Networks::SendMessage(
            Message(Network::MsgBuyItemInShopRequest).int32(shop).int32(item).int32(chosen));
    };
    // The player can always ask for one item, so that the server can say what is missing.
    askHowMany(item, std::max<std::int64_t>(most, 1), price, send, count);
    // ask() has left the new board as the only child of tips. The shop in its name lets
    // closeNumberKeyBoard() find it without closing the board of another shop.
    Host::current().tips.children().back()->setName(keyBoardOf(shop));
}

void closeNumberKeyBoard(int shop) {
    if (Node* board = Host::current().tips.seek(keyBoardOf(shop))) board->remove();
}

void CommonFunc::showNumberBoard(std::int64_t most, int tag, std::int64_t price, const std::string& title) {
    Host::current().called(format("showNumberBoard %d %d %d", most, tag, price));
    // The tag tells the receiver which question was answered. This path does not go through
    // askHowMany(), so a count of 0 is reported too.
    ask({title, 1, most, price, [tag](std::int64_t chosen) {
             g_dispatcherEvent("ui_msg", "NumberBoard", "", {chosen, tag, 0, 0, 0});
         }});
}
