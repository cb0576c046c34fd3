#pragma once

// The taps and looks that the tests of several areas share.

#include "game.h"

#include <algorithm>

using Texts = std::vector<std::string>;

// A tap, and time for what follows from it.
inline void press(Game& game, const char* screen, const char* widget, double seconds = 1) {
    game.tap(screen, widget);
    game.wait(seconds);
}

// The same with the sample server answering, from now on.
inline void play(Game& game, Node& widget, double seconds = 1) {
    game.host.answers = true;
    game.tap(widget);
    game.wait(seconds);
}
inline void play(Game& game, const char* screen, const char* widget, double seconds = 1) {
    game.host.answers = true;
    press(game, screen, widget, seconds);
}

// Says yes to the open question: at once, or with the sample server answering.
inline void sayYes(Game& game) { game.tap("FloatPanel", "Button_QD"); }
inline void confirm(Game& game, double seconds = 1) { play(game, "FloatPanel", "Button_QD", seconds); }

inline Node& rowOf(Game& game, const char* screen, const char* list, std::size_t number) { // from 1
    return *game.widget<ListView>(screen, list).items().at(number - 1);
}

inline std::string textIn(const Node& holder, const char* label) {
    return dynamic_cast<Label&>(*holder.seek(label)).text();
}

// One label of every row.
inline Texts columnOf(const std::vector<NodePtr>& rows, const char* label) {
    Texts texts;
    for (const NodePtr& row : rows) texts.push_back(textIn(*row, label));
    return texts;
}
inline Texts columnOf(Game& game, const char* screen, const char* list, const char* label) {
    return columnOf(game.widget<ListView>(screen, list).items(), label);
}

inline bool wasTold(Game& game, const std::string& text) { // once, since the last look
    return std::ranges::count(game.takeNotes(), text) == 1;
}

inline bool askedFor(const char* screen) { return eventRecord("ui_open").value(1) == screen; } // last
