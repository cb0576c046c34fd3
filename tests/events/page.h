#pragma once

#include "game.h"

#include "engine/picture_file.h"
#include "screens/tabs/tab_screen.h"

#include <algorithm>

// An event's page, at the position that its window gives it. The sample server opened on the 24th at 10:00,
// and the game starts in the first second of the 27th.
struct Page {
    Page(Game& game, const char* file) : game(game), file(file) {
        if (!game.isOpen(file)) game.attach(loadScene(file))->setPosition({283, 38});
    }

    static std::string textOf(const Node* label) {
        if (const auto* digits = dynamic_cast<const DigitLabel*>(label)) return digits->text();
        REQUIRE(dynamic_cast<const Label*>(label));
        return static_cast<const Label*>(label)->text();
    }
    static long flyingIn(const Node& node) {
        long count = node.name() == "FlyingItem";
        for (const NodePtr& child : node.children()) count += flyingIn(*child);
        return count;
    }
    long flying() { return flyingIn(game.host.stage.root()); }

    ListView& list() {
        for (const char* name : {"ListViewF", "ListViewF_0"})
            if (game.host.screen(file)->seek(name)) return game.widget<ListView>(file, name);
        return game.widget<ListView>(file, "ListView_detail");
    }
    Node& row(std::size_t place) { return *list().items().at(place - 1); }
    std::string text(const char* label) { return textOf(game.host.screen(file)->seek(label)); }
    std::string text(std::size_t place, const char* label) { return textOf(row(place).seek(label)); }
    void claim(std::size_t place) { game.tap(*row(place).seek("Button_get")); }

    // The text of each row, and the button or picture that it shows for claiming.
    std::string rows(const char* label = "Label_condition") {
        std::string all;
        for (const NodePtr& row : list().items()) {
            all += textOf(row->seek(label));
            for (const char* mark :
                 {"Button_get", "Image_cantget", "Image_hasget", "Image_notget", "Ig_NoOver", "Ig_Over"})
                if (const Node* shown = row->seek(mark); shown && shown->isShown())
                    all += std::string(" ") + mark;
            all += "\n";
        }
        return all;
    }

    Game& game;
    const char* const file;
};

// The names of the tab pictures in a column. In "甲 [乙]! 丙" the second tab is selected and has a red point.
inline std::string tabsOf(Game& game, const char* screen) {
    std::string tabs;
    for (Widget* tab : dynamic_cast<TabScreen&>(*game.host.screen(screen)).tabButtons()) {
        const Node* label = tab->seek("image_item") ? tab->seek("image_item") : tab->seek("Image_name");
        const std::string name = shortName(static_cast<const Image*>(label)->picture());
        tabs += (tabs.empty() ? "" : " ") + (tab->isFocused() ? "[" + name + "]" : name);
        if (tab->seek("red_point")->isVisible()) tabs += "!";
    }
    return tabs;
}

inline void tapTabAt(Game& game, const char* screen, std::size_t place) {
    game.tap(*dynamic_cast<TabScreen&>(*game.host.screen(screen)).tabButtons().at(place - 1));
}
