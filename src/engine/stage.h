#pragma once

#include "engine/widget.h"

// The running scene: whatever hangs below its root is drawn, touched and stepped. One stage at a time.
class Stage {
public:
    Stage();
    ~Stage();
    static Stage& current();

    Node& root() const { return *top; }

    void step(double seconds); // actions and timers advance only here
    void draw(Canvas& canvas) const;

    void touch(TouchPhase phase, Point onCanvas);
    void tap(Point onCanvas); // began and ended at one point
    Widget* widgetAt(Point onCanvas) const;
    Widget* touched() const; // by the touch that goes on

    // Typing goes to the text field that was tapped last, until the player taps elsewhere or it is hidden.
    void type(std::string_view utf8);
    void erase();
    // Called with the field when it is tapped, so that a keyboard can open, and with nothing when typing
    // ends. A second tap on the same field calls it again: the player may have put the keyboard away.
    void onFocus(std::function<void(const TextField* field)> tell) { focused = std::move(tell); }

    // Runs code that may remove nodes; they are destroyed when the outermost of these has returned. Taps,
    // timers and actions run in one already; events from the core and answers open theirs.
    void guarded(const Callback& code);

    // A tap, timer or action that throws is told here, and the others go on; without this it throws on.
    void onFailure(std::function<void(const std::string& what)> told) { failed = std::move(told); }
    void attempt(const Callback& code);

private:
    friend class Node;
    struct Inside;
    void wake(Node& node); // it has something to run
    void forget(Node& node);
    void begin(Point onCanvas);
    void handOver(Point onCanvas);
    void focus(TextField* field);
    std::unique_ptr<Inside> inside;
    Hook<const std::string&> failed;
    Hook<const TextField*> focused;
    NodePtr top;
};
