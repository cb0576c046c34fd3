#pragma once

#include "logic/items/reward.h"
#include "logic/runtime/screen.h"

// Sections with their entries on the left, and the recipe cards of the chosen entry on the right. Sections
// and entries are numbered from 1.
class RecipeList : public Screen {
protected:
    struct Section {
        const char* title; // "" keeps the model's
        const char* model;
        std::vector<const char*> entries;
    };
    struct Recipe {
        Reward made;
        std::string madeName, usedName;
        std::int64_t held, needed;
        Message request;
        const char* verb = ""; // the caption of its button; "" keeps the layout's
    };
    static Recipe recipe(const Reward& made, std::int64_t used, std::int64_t needed, Message request,
                         const char* verb = "");

    // With `Lock`, a card's button accepts no second tap until the cards are redrawn.
    enum class Taps { Lock, AllSend };
    RecipeList(const OpenArgs& open, const std::vector<Section>& sections, const char* grid, Taps taps,
               int help);

    virtual void show(int section, int entry) = 0;
    virtual int firstEntry(int) { return 1; } // chosen when a section opens

    void openSection(int number); // the section moves to the end of the list
    void redraw();                // after news, once the player touches no card
    void showRecipes(const std::vector<Recipe>& recipes, std::size_t mostCards = SIZE_MAX);
    int section() const { return opened; }

    // Whether items may have changed: by a new count, by the market or by an operation on an item.
    static bool mayChangeItems(const Event& event);

    ScrollView& grid;

private:
    Widget& addRow(const char* model);
    void addSection(int number);
    void choose(int entry);
    void fill(Widget& card, const Recipe& recipe);

    const std::vector<Section>& sections;
    const Taps taps;
    ListView& list = find<ListView>("ScrollView_type");
    Widget& models = find<Widget>("Panel_Models");
    std::vector<Widget*> entries;
    int opened = 0, chosen = 0;
};
