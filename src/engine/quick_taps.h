#pragma once

#include "engine/widget.h"

class Stage;

// Finds the touches that follow a tap so closely that the player can't have seen yet what the tap has
// changed. They don't count if they hit another window than the tap did, or a button that the tap has
// changed.
class QuickTaps {
public:
    void step(double seconds) { time += seconds; }

    // Whether the current touch of the stage counts. Ask both when it begins and when it ends as a tap.
    bool countsAtStart(const Stage& stage, Point at);
    bool countsAtEnd(const Stage& stage, const Touch& touch);
    bool isSecondTap() const { return isQuick; } // whether the current touch follows the last tap closely

private:
    bool hasChanged(const Widget* touched, Point start) const;
    bool hasBroughtWindow(Widget* hit) const;
    void remember(Widget* touched, Point at);

    struct Tap {
        NodeRef<> window; // empty if it was removed since, so that no other window equals it
        Point at;
        double time = 0;
        NodeRef<Widget> widget;
        Rect area; // of the widget when it was tapped, on the canvas
        std::string look;
    };
    Tap last; // the last tap that counted
    double time = 0;
    double quickUntil = 0; // a touch that begins later counts in any case
    NodeRef<> window;      // around the current touch when it began
    bool isQuick = false;
};
