#pragma once

// Helpers that the tests of several areas share.

#include "game.h"
#include "screens/parts/middle.h"

#include <algorithm>

using Texts = std::vector<std::string>;

// Taps, then waits for the effects.
inline void press(Game& game, const char* screen, const char* widget, double seconds = 1) {
    game.tap(screen, widget);
    game.wait(seconds);
}

// The same, but from now on the sample server answers.
inline void play(Game& game, Node& widget, double seconds = 1) {
    game.host.answers = true;
    game.tap(widget);
    game.wait(seconds);
}
inline void play(Game& game, const char* screen, const char* widget, double seconds = 1) {
    game.host.answers = true;
    press(game, screen, widget, seconds);
}

// Taps several times on the same spot. The sample server answers each tap before the next one.
inline void tapTimes(int taps, double pause, Game& game, const char* screen, const char* widget) {
    game.host.answers = true;
    const auto& tapped = game.widget<Widget>(screen, widget);
    const Point at = tapped.toWorld(middleOf(tapped));
    for (; taps > 0; --taps) {
        game.host.stage.touch(TouchPhase::Began, at);
        game.host.stage.touch(TouchPhase::Ended, at);
        game.wait(pause);
    }
}
inline void doubleTap(Game& game, const char* screen, const char* widget) {
    tapTimes(2, 0.25, game, screen, widget);
}

inline void fillBag() {
    while (const int cell = freeBagCell()) placeItem({cell, 101080});
}

// These answer the open question with yes. With confirm() the sample server answers from now on.
inline void sayYes(Game& game) { game.tap("FloatPanel", "Button_QD"); }
inline void confirm(Game& game, double seconds = 1) { play(game, "FloatPanel", "Button_QD", seconds); }

inline Node& rowOf(Game& game, const char* screen, const char* list, std::size_t number) { // from 1
    return *game.widget<ListView>(screen, list).items().at(number - 1);
}

inline std::string textIn(const Node& holder, const char* label) {
    return dynamic_cast<Label&>(*holder.seek(label)).text();
}

// The same label from every row.
inline Texts columnOf(const std::vector<NodePtr>& rows, const char* label) {
    Texts texts;
    for (const NodePtr& row : rows) texts.push_back(textIn(*row, label));
    return texts;
}
inline Texts columnOf(Game& game, const char* screen, const char* list, const char* label) {
    return columnOf(game.widget<ListView>(screen, list).items(), label);
}

// All visible texts below a node, each followed by "|".
inline std::string wordsIn(const Node& node) {
    if (!node.isVisible() || !node.isEnabled()) return "";
    std::string words;
    if (auto* label = dynamic_cast<const Label*>(&node)) words = label->text() + "|";
    if (auto* rich = dynamic_cast<const RichText*>(&node)) words = plainText(rich->runs()) + "|";
    for (const NodePtr& child : node.children()) words += wordsIn(*child);
    return words;
}
inline bool shows(Game& game, const char* screen, const std::string& words) {
    REQUIRE(game.isOpen(screen));
    return wordsIn(*game.host.screen(screen)).find(words) != std::string::npos;
}

inline bool wasTold(Game& game, const std::string& text) { // exactly once since the last call
    return std::ranges::count(game.takeNotes(), text) == 1;
}

// What an open screen must follow: when `change` happens, a widget that read `before` reads `after`.
struct Follows {
    const char *screen, *widget;
    std::string before;
    std::function<void(Game&)> change;
    std::string after;
};

// The text of a label, and for everything else whether the player sees it and can tap it.
inline std::string stateOf(Game& game, const char* screen, const char* widget) {
    const auto& found = game.widget<Widget>(screen, widget);
    if (!found.isShown()) return "hidden";
    if (dynamic_cast<const Button*>(&found)) return found.isTouchable() ? "usable" : "disabled";
    return dynamic_cast<const Image*>(&found) ? "shown" : game.text(screen, widget);
}

// Each case begins with a new game, which `prepare` can change before the screen opens.
inline void checkFollows(const std::vector<Follows>& cases, const std::function<void(Game&)>& prepare = {}) {
    for (const Follows& is : cases) {
        INFO(std::string(is.screen), " ", std::string(is.widget));
        Game game;
        if (prepare) prepare(game);
        game.reach(is.screen);
        CHECK(stateOf(game, is.screen, is.widget) == is.before);
        is.change(game);
        CHECK(stateOf(game, is.screen, is.widget) == is.after);
    }
}

// Whether this is the last screen that was asked for.
inline bool askedFor(const char* screen) { return eventRecord("ui_open").value(1) == screen; }
