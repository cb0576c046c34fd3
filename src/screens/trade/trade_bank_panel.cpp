/*
 * Shows a window of tabbed pages, one at a time, with the first open at the start. A single table
 * ties each tab to its page and pictures; its order must match the numbers in the button names,
 * since tapped() finds a row at chosen - 1.
 */
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

namespace {

constexpr struct {
    const char *page, *image, *word;
} pages[] = {{"TradeBankPurchasePanel", "Word_buy", "word_ahbuy"},
             {"TradeBankSellPanel", "Word_sell", "word_ahsell"},
             {"TradeBankBeingonsalePanel", "Word_onsale", "word_ahonsale"}};

// The market in which the server sells what players have listed.
class TradeBankPanel final : public TabScreen {
public:
    explicit TradeBankPanel(const OpenArgs& open) : TabScreen(open) {
        setPosition(windowPlace);
        closeOnTouchOutside();
        keepMainInterfaceHidden();
        closeOnTap("Button_close");
        for (int number = 1; number <= std::ssize(pages); ++number) addTab(number, buttonOf(number));
        tapped(1);
    }

private:
    Button& buttonOf(int number) { return find<Button>(format("Button_page_%d", number)); }

    void tapped(int chosen) override {
        light(chosen);
        for (int number = 1; const auto& tab : pages) {
            const bool isLit = number == chosen;
            buttonOf(number++).setZOrder(isLit ? 1 : 0);
            // With tab 2 chosen, Word_sell gets word_ahsell_sel.png and the others get
            // word_ahbuy.png and word_ahonsale.png.
            find<Image>(tab.image).setPicture(format(isLit ? "%s_sel.png" : "%s.png", tab.word));
        }
        showPage(pages[chosen - 1].page);
    }
};

const ScreenOf<TradeBankPanel> registered{"TradeBankPanel"};

} // namespace
