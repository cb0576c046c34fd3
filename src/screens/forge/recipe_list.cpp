/*
 * Shared base of the recipe screens: a list of sections on one side and a grid of recipe cards on
 * the other. openSection rebuilds the list and chooses an entry, choose marks it and calls the
 * derived show, and show may hand its recipes to showRecipes to be laid out as cards. Sections and
 * entries count from 1, and chosen is 0 while no entry is picked. Counts are taken when a recipe
 * is built, so a change of items needs redraw.
 */
#include "screens/forge/recipe_list.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "logic/runtime/network.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"

#include <algorithm>

namespace {
constexpr std::size_t cardsInRow = 3;
constexpr Size cardSpace{210, 258};
} // namespace

// Names come from gdItems and may be replaced by the caller afterwards. The held count is a
// snapshot, which fill compares with the need.
RecipeList::Recipe RecipeList::recipe(const Reward& made, std::int64_t used, std::int64_t needed,
                                      Message request, const char* verb) {
    return {made,
            gdItems[made.item]["name"].text(),
            gdItems[used]["name"].text(),
            CommonFunc::getItemCount(used),
            needed,
            std::move(request),
            verb};
}

RecipeList::RecipeList(const OpenArgs& open, const std::vector<Section>& all, const char* gridName, Taps kind,
                       int help)
    : Screen(open), grid(find<ScrollView>(gridName)), sections(all), taps(kind) {
    offerHelp(find<Button>("Button_help"), *this, help);
}

bool RecipeList::mayChangeItems(const Event& event) {
    return changesItemCount(event) || event.is("ui_notify", "HandleMessageMarketSetItemResponse") ||
           event.is("ui_notify", "HandleMessageOpenMarketResponse") ||
           event.is("msg_finish", "MsgItemOperationNotify");
}

// Rebuilds the whole list with the opened section last, so that its entries stand right below it.
// With five sections, opening the second gives the order 1, 3, 4, 5, 2. A number beyond the
// sections lists them all closed and chooses nothing.
void RecipeList::openSection(int number) {
    opened = number;
    chosen = 0;
    // These are pointers to rows, so they are dropped together with the rows that list.clear
    // removes.
    entries.clear();
    list.clear();
    for (int other = 1; other <= std::ssize(sections); ++other)
        if (other != number) addSection(other);
    if (number > std::ssize(sections)) return;
    addSection(number);
    for (const char* label : sections[number - 1].entries) {
        Widget& row = *entries.emplace_back(&addRow("Button_item_clone"));
        find<Label>("Label_19", &row).setText(label);
        // The size is read after the row was added, so the first entry gets 1.
        row.onTap([this, entry = static_cast<int>(entries.size())] { choose(entry); });
    }
    if (const int first = firstEntry(number); first <= std::ssize(entries)) choose(first);
}

Widget& RecipeList::addRow(const char* model) { return list.addItem(find<Widget>(model, &models).clone()); }

void RecipeList::addSection(int number) {
    const Section& added = sections[number - 1];
    Widget& row = addRow(added.model);
    // An empty title leaves the text of the model.
    if (*added.title) find<Label>("Label_46", &row).setText(added.title);
    row.setFocused(number == opened);
    row.setTouchable(number != opened);
    row.onTap([this, number] { openSection(number); });
}

void RecipeList::choose(int entry) {
    chosen = entry;
    for (Widget* row : entries) find<Widget>("Image_select", row).setVisible(row == entries[entry - 1]);
    show(opened, chosen);
    // A newly chosen entry starts at the top. redraw calls show directly instead, so the player's
    // place in the grid is not reset.
    grid.scrollTo({0, 0});
}

void RecipeList::redraw() {
    // chosen and opened are read when the callback runs, so a choice made in between is the one
    // that is drawn.
    afterTouch(grid, [this] {
        if (chosen) show(opened, chosen);
    });
}

void RecipeList::showRecipes(const std::vector<Recipe>& recipes, std::size_t mostCards) {
    // Rounds up to whole rows: 7 recipes give (7 + 2) / 3 = 3.
    const std::size_t rows = (recipes.size() + cardsInRow - 1) / cardsInRow;
    grid.removeChildren();
    grid.setInnerSize({cardSpace.w * cardsInRow, cardSpace.h * static_cast<float>(rows)});
    for (std::size_t i = 0; i < std::min(recipes.size(), mostCards); ++i) {
        auto& card = static_cast<Widget&>(grid.addChild(find<Widget>("Image_126", &models).clone()));
        // Places the card at the middle of its cell, with y counted from the bottom. In a grid 774
        // high, card 4 is in the second column and row, at x = 210 * 1.5 = 315 and y = 774 - 258 *
        // 1.5 = 387.
        card.setPosition({cardSpace.w * (static_cast<float>(i % cardsInRow) + 0.5f),
                          grid.inner().size().h - cardSpace.h * (static_cast<float>(i / cardsInRow) + 0.5f)});
        fill(card, recipes[i]);
    }
}

void RecipeList::fill(Widget& card, const Recipe& recipe) {
    find<Label>("Label_128", &card).setText(recipe.madeName);
    find<Label>("Label_132", &card).setText(recipe.usedName);
    showNeed(find<Label>("Label_133", &card), recipe.held, recipe.needed);
    showItem(find<Widget>("Image_129", &card), recipe.made);

    auto& button = find<Button>("Button_33", &card);
    if (*recipe.verb) button.setTitle(recipe.verb);
    setUsable(button, recipe.held >= recipe.needed);
    // The request is copied because the recipe belongs to a list that is gone by the time of the
    // tap. With Taps::Lock the button stays dead until a redraw replaces the card, which is why
    // derived screens must redraw after a refusal too.
    button.onTap([this, &button, request = recipe.request] {
        if (taps == Taps::Lock) button.setTouchable(false);
        sendRequest(request);
    });
}
