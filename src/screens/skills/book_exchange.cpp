/*
 * Lists the skill books the player can make in one band of levels and sends the request to make
 * one. The list of books is fixed when the screen opens. The rows are redrawn whenever the count
 * of an ingredient in the bag changes, so the buttons follow what the player holds.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/follow.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr std::size_t rows = 8;
constexpr std::int64_t levelsInBand = 3;

// A book's datax is the id of the skill it teaches.
Value skillOf(std::int64_t book) { return gdSkills[gdItems[book]["datax"].num()]; }

// The books of the player's job that can be made, for skills of levels 1 to 3, 4 to 6 or 7 to 9.
std::vector<std::int64_t> booksOf(std::int64_t band) {
    // Level 4 gives (4 - 1) / 3 + 1 = 2, and level 9 gives 3. The test for level 1 or more
    // matters: level 0 would give -1 / 3 + 1 = 1, as the division rounds toward zero, and would
    // put items without a skill level in band 1.
    std::vector<std::int64_t> books;
    for (const Key& result : gdItemMerge.value().keys()) {
        const std::int64_t book = result.number(), level = skillOf(book)["lvl"].num();
        if (gdItems[book]["class"].num() == HeroData::getJob() && level >= 1 &&
            (level - 1) / levelsInBand + 1 == band)
            books.push_back(book);
    }
    return books;
}

// Turns skill books into others. Opens over the dialog of the book shop.
class BookShopenterTips final : public Screen {
public:
    explicit BookShopenterTips(const OpenArgs& open) : Screen(open), band(open.value(1).num()) {
        backdrop([this] { leave(); });
        for (const char* name : {"Button_return", "Button_close"})
            find<Button>(name).onTap([this] { leave(); });
        find<Label>("Label_23_1").setText(band == 1 ? "兑换低级技能书" : "合成高级技能书");
        showRows();
        follow(
            *this, [this] { return held(); }, [this] { showRows(); });
    }

private:
    void leave() {
        close();
        showMainInterface();
    }

    std::vector<int> held() const { // of what each book is made of
        std::vector<int> counts;
        for (const std::int64_t book : books)
            counts.push_back(CommonFunc::getItemCount(gdItemMerge[book][1]["id"].num()));
        return counts;
    }

    void showRows() {
        // Goes over the fixed rows of the layout, not over the books, so that rows without a book
        // are hidden. Controls are numbered from 1, books from 0.
        for (std::size_t i = 0; i < rows; ++i) {
            auto& label = find<Label>(format("Label_descr%d", i + 1));
            auto& button = find<Button>(format("Button_ex%d", i + 1));
            label.setVisible(i < books.size());
            button.setVisible(i < books.size());
            if (i < books.size()) showRow(label, button, books[i]);
        }
    }

    void showRow(Label& label, Button& button, std::int64_t book) {
        const Value ingredient = gdItemMerge[book][1], made = skillOf(book)["name"];
        const std::int64_t from = ingredient["id"].num(), needed = ingredient["cnt"].num();
        label.setText(ingredient ? format("%sX%d=%s", skillOf(from)["name"], needed, made)
                                 : format("任意低级技能书X3=%s", made));
        // A recipe without an ingredient takes any three low-level books. Their number isn't
        // checked here, so its button stays on.
        const bool isOn = !ingredient || CommonFunc::getItemCount(from) >= needed;
        button.setTitle(band == 1 ? "兑换" : "合成");
        setUsable(button, isOn);
        // The two kinds of recipe go by different requests: a script function for any books, the
        // item merge message for a fixed ingredient.
        button.onTap([book, fromAny = !ingredient] {
            if (fromAny) return g_send_func_msg(FuncProp::BookMerge, book);
            sendRequest(Message(Network::MsgItemOperationRequestMerge).int32(book).int16(0).int16(0));
        });
    }

    // Must stay above books, whose initializer reads it.
    const std::int64_t band;
    const std::vector<std::int64_t> books = booksOf(band);
};

const ScreenOf<BookShopenterTips> registered{"BookShopenterTips"};

} // namespace
