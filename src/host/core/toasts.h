#pragma once

#include "engine/widget.h"

// What the player is told, over all screens: tips in the middle, lines at the side, announcements that run
// along the top. They fade by themselves and take no touch.
class Toasts : public Node {
public:
    Toasts();
    void show(const TextRuns& text, int kind); // a member of noteType

private:
    void stack(Node& pile, const TextRuns& text, int kind, int fontSize, double seconds);
    void announce(const TextRuns& text, int kind);

    Node &tips, &lines;
    Panel& band;
};
