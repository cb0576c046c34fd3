#pragma once

#include "engine/widget.h"

// Messages above all screens: tips in the middle, lines at the side, and announcements that scroll along the
// top. They disappear by themselves and do not block touches.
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
