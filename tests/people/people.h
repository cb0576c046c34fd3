#pragma once

#include "game.h"
#include "host/sample/server.h"

using Texts = std::vector<std::string>;

inline Node& rowOf(Game& game, const char* screen, const char* list, std::size_t number) {
    return *game.widget<ListView>(screen, list).items().at(number - 1);
}

// One label of every row.
inline Texts columnOf(Game& game, const char* screen, const char* list, const char* label) {
    Texts texts;
    for (const NodePtr& row : game.widget<ListView>(screen, list).items())
        texts.push_back(dynamic_cast<Label&>(*row->seek(label)).text());
    return texts;
}

inline bool wasTold(Game& game, const std::string& text) {
    return std::ranges::count(game.takeNotes(), text);
}

inline std::string chatBox(Game& game) {
    game.wait(0.5);
    return plainText(dynamic_cast<RichText&>(*game.host.interface.seek("chat")).runs());
}

inline namespace people_tests { // the forge's tests have a `play` of their own

// A tap that the sample server answers.
inline void play(Game& game, Node& widget) {
    game.host.answers = true;
    game.tap(widget);
    game.wait(1);
}
inline void play(Game& game, const char* screen, const char* name) {
    play(game, game.widget<Widget>(screen, name));
}
inline void confirm(Game& game) { people_tests::play(game, "FloatPanel", "Button_QD"); }

} // namespace people_tests
