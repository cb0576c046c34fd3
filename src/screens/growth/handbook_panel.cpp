/*
 * Lets the player browse cards by tab and chapter and sends requests to raise them. Choosing
 * another tab leads to its first listed chapter, and a change of chapter rebuilds the grid and
 * refreshes the marks. Tapping a card's button sends the request and remembers the cell and the
 * effect to play. A successful answer redraws the cards a second later, a failed or absent one at
 * once. A running timer is dropped before the grid is replaced, so it doesn't outlast the cells it
 * was meant for.
 */
#include "logic/role/handbook.h"
#include "logic/runtime/requests.h"
#include "screens/parts/effect.h"
#include "screens/parts/needs.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int helpRow = 118, columns = 4;
constexpr const char* pictures = "data-a/ui/unplist/%s";

bool anyCanRise(const std::vector<HandbookCard>& cards) {
    return std::ranges::any_of(cards, &HandbookCard::canRaise);
}

// Rounds up, so one active card out of 3 gives (100 + 2) / 3 = 34, and even a tiny share shows at
// least 1%. The test for an empty collection avoids a division by zero.
std::int64_t activatedPercent(const std::vector<HandbookCard>& cards) {
    const auto active = std::ranges::count_if(cards, [](HandbookCard card) { return card.level() > 0; });
    return cards.empty() ? 0 : (active * 100 + std::ssize(cards) - 1) / std::ssize(cards);
}

// The collection of cards: the tabs, the chapters of a tab and the cards of a chapter.
class IllustratedHandBookPanel final : public Screen {
public:
    explicit IllustratedHandBookPanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close");
        offerHelp(find<Button>("Button_37"), *this, helpRow);
        find<Button>("Button_AllAtr").onTap([this] { addPopup(*this, "IllustratedHandBookAttribute", {0}); });
        find<Button>("Button_SecAtr").onTap([this] {
            addPopup(*this, "IllustratedHandBookAttribute", {chapter});
        });
        // Rows are numbered from 1, and the first missing one ends the loop. The buttons stand in
        // the order of their numbers, which showMarks relies on.
        for (int number = 1; gdArchiveTab[number]; ++number) addTab(number);
        selectTab(1);
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::archive_upgrade) return;
        // A refusal has no effect to wait for, so the cards are redrawn at once, which also sets
        // the button that raise disabled from canRaise again.
        if (result != Error::Success) return settle();
        if (raised) addEffect(*raised, effect, true);
        // The marks change right away, but the cards keep their old look until the effect has had
        // its second. A timer still running is stopped first, so that `settling` refers to the
        // only one left.
        showMarks();
        if (settling) stop(*settling);
        settling = after(1, [this] { settle(); });
    }

    void onNoAnswer(const Message& request) override {
        if (RequestKind(FuncProp::archive_upgrade).covers(request)) settle();
    }

private:
    void addTab(int number) {
        Widget& button = tabs.addItem();
        find<Image>("Image_25", &button).setPicture(format(pictures, gdArchiveTab[number]["bgpic"]));
        find<Image>("Image_28", &button).setPicture(gdArchiveTab[number]["titlepic"].text());
        button.onTap([this, number] { selectTab(number); });
    }

    void selectTab(int number) {
        if (std::exchange(tab, number) == number) return;
        chapters.scrollTo({});
        chapters.clear();
        chapterIds.clear();
        for (const Value& listed : gdArchiveTab[tab]["chapter"].list()) {
            const int id = static_cast<int>(listed.num());
            const Value name = gdArchiveChapter[id]["name"];
            // Skipped before the id is stored, so that chapterIds and the buttons keep the same
            // indexes; showMarks pairs them by index.
            if (!name) continue;
            chapterIds.push_back(id);
            Widget& button = chapters.addItem();
            find<Label>("Label_51", &button).setText(name.text());
            button.onTap([this, id] { selectChapter(id); });
        }
        selectChapter(chapterIds.empty() ? 0 : chapterIds.front());
    }

    // A new id stops the timer before the cells go, then rebuilds the grid. The same id only
    // refreshes the marks.
    void selectChapter(int id) {
        if (std::exchange(chapter, id) != id) {
            stopSettling();
            buildGrid();
        }
        showMarks();
    }

    void showMarks() {
        for (int number = 1; const NodePtr& button : tabs.items()) {
            const std::vector<HandbookCard> all = cardsOfTab(number);
            find<Widget>("Image_26", button.get()).setVisible(number == tab);
            find<Label>("Label_46", button.get()).setText(format("%d%%", activatedPercent(all)));
            find<Widget>("red_point", button.get()).setVisible(anyCanRise(all));
            ++number;
        }
        for (std::size_t i = 0; i < chapterIds.size(); ++i) {
            auto& button = static_cast<Widget&>(*chapters.items()[i]);
            button.setFocused(chapterIds[i] == chapter);
            find<Widget>("red_point", &button).setVisible(anyCanRise(cardsOfChapter(chapterIds[i])));
        }
    }

    void buildGrid() {
        const std::vector<HandbookCard> cards = cardsOfChapter(chapter);
        // Rounds up to whole rows, with at least two: 9 cards give (9 + 3) / 4 = 3 rows and an
        // inner height of 760.5.
        const int rows = std::max(2, (static_cast<int>(cards.size()) + columns - 1) / columns);
        grid.removeChildren();
        grid.setInnerSize({grid.size().w, 253.5f * static_cast<float>(rows)});
        grid.scrollTo({});
        int place = 0;
        for (const HandbookCard card : cards) {
            auto& cell = static_cast<Image&>(grid.addChild(model.clone()));
            // settle finds the cell again by this name, so both must build it in the same way.
            cell.setName(format("Card%d", card.id));
            cell.setVisible(true);
            // The first row gets the highest y. With 2 rows, the sixth card has place 5, so column
            // 1 and row 1: x = 89 + 187 = 276 and y = 506 - 123 - 255 = 128.
            cell.setPosition({static_cast<float>(89 + 187 * (place % columns)),
                              static_cast<float>(253 * rows - 123 - 255 * (place / columns))});
            ++place;
            for (Image* frame : {&cell, &find<Image>("Image_126_0", &cell)})
                frame->setPicture(format(pictures, format("tujiankuang%d.png", card.row()["color"])));
            find<Label>("Label_128", &cell).setText(card.row()["name"].text());
            find<Image>("Image_129", &cell).setPicture(format(pictures, card.row()["pic"]));
            cell.onTap([this, card] { addPopup(*this, "IllustratedHandBookTips", {card.id}); });
            auto& button = find<Button>("Button_33", &cell);
            if (Node* glow = addButtonGlow(button, 1.2f, 0.9f)) glow->setX(glow->position().x + 3);
            button.onTap([this, &cell, card] { raise(cell, card); });
            showCard(cell, card);
        }
    }

    void showCard(Node& cell, HandbookCard card) {
        find<Widget>("Image_38", &cell).setVisible(card.level() <= 0);
        auto& button = find<Button>("Button_33", &cell);
        if (card.level() > 0) {
            button.setPictures("btn_tujiansj.png", "btn_tujiansj_sel.png");
            button.setTitle("升级");
        }
        button.setEnabled(card.canRaise());
        find<Label>("Label_132", &cell).setText(format("LV.%d", card.level()));
        // No further cost means the top level: the bar is full and the label says so in place of
        // the two numbers.
        const bool isTop = card.cost().isNothing();
        auto& bar = find<ProgressBar>("ProgressBar_Num", &cell);
        if (isTop)
            bar.setPercent(100);
        else
            showProgress(bar, card.exp(), card.cost().num());
        find<Label>("Label_Num", &cell).setText(isTop ? "已满级" : format("%d/%d", card.exp(), card.cost()));
    }

    // Only one card of the chapter can be raised at a time.
    bool isBusy() const {
        return settling || std::ranges::any_of(cardsOfChapter(chapter), [](HandbookCard card) {
                   return isPending({FuncProp::archive_upgrade, {card.id}});
               });
    }

    void raise(Node& cell, HandbookCard card) {
        if (isBusy()) return;
        sendOnce(FuncProp::archive_upgrade, card.id);
        raised = cell;
        // Picked from the level at the time of the tap, 0 for an activation and 1 or more for an
        // upgrade, because the level may already be the new one when the answer arrives.
        effect = card.level() <= 0 ? Effect::cardActivated : Effect::cardUpgraded;
        find<Button>("Button_33", &cell).setEnabled(false);
    }

    // Redraws all cards, because the grid may have been rebuilt while the request was pending.
    void settle() {
        stopSettling();
        for (const HandbookCard card : cardsOfChapter(chapter))
            showCard(find<Widget>(format("Card%d", card.id), &grid), card);
    }

    void stopSettling() {
        if (settling) stop(*std::exchange(settling, {}));
    }

    ListView &tabs = find<ListView>("ListView_LeftTab"), &chapters = find<ListView>("ListView_TopTab");
    ScrollView& grid = find<ScrollView>("ScrollView_Panel");
    Image& model = find<Image>("Image_126");
    // Tab numbers start at 1, so 0 here makes the constructor's first selectTab count as a change.
    int tab = 0, chapter = 0, effect = 0;
    std::vector<int> chapterIds; // of the buttons in `chapters`
    NodeRef<> raised;
    std::optional<int> settling; // timer that runs for one second while the effect plays
};

const ScreenOf<IllustratedHandBookPanel> registered{"IllustratedHandBookPanel"};

} // namespace
