#pragma once

#include "engine/widget.h"

// The running scene. It draws, updates and passes touches to everything below its root. Only one can exist.
class Stage {
public:
    Stage();
    ~Stage();
    static Stage& current();

    Node& root() const { return *top; }

    // Actions and timers advance only here. The core calls `frame`, which makes up for one second at most:
    // after a visit to another app, a purchase that repeats itself would otherwise send all that it missed.
    void frame(double seconds);
    void step(double seconds);
    void draw(Canvas& canvas) const;

    // Passes a finger's touch on. A tap that quickly follows another one is ignored if the first one has
    // brought another window or a different button under the finger, or has given its own button new words.
    // If it has brought a window, further taps are ignored too, until the player pauses. So the player hits
    // only what they aimed at.
    // Before a finger's touch or tap counts, timers and actions run once, so that the screens show the
    // answers that have arrived since the last frame.
    void touch(TouchPhase phase, Point onCanvas);
    void tap(Point onCanvas); // a touch by the program, which is never ignored
    Widget* widgetAt(Point onCanvas) const;
    // The widget that the current touch belongs to. It isn't null while a touch is ignored, either.
    Widget* touched() const;
    bool isHandlingTouch() const { return handlesTouch; } // true while a widget reacts to it
    int touchNumber() const { return touches; }           // another one for each touch that begins
    // A list that is filled again while the finger is down often has the same row in the same place. The tap
    // then goes to the new row, and this is true until the next touch.
    bool hasChangedRow() const;

    // Typed text goes to the text field that was tapped last, until the player taps elsewhere or it is
    // hidden.
    void type(std::string_view utf8);
    void erase();
    // Called with the field when it is tapped, so that a keyboard can open, and with null when typing ends.
    // Another tap on the same field calls it again, because the player may have closed the keyboard.
    void onFocus(std::function<void(const TextField* field)> tell) { focused = std::move(tell); }

    // Runs code that may remove nodes. They are destroyed when the outermost guarded() call returns. Taps,
    // timers and actions are guarded already; events from the core and answers need a call of their own.
    void guarded(const Callback& code);

    // Receives the exceptions that taps, timers and actions throw, so that one failure doesn't stop the
    // rest. Without this callback, they propagate.
    void onFailure(std::function<void(const std::string& what)> told) { failed = std::move(told); }
    void attempt(const Callback& code);

private:
    friend class Node;
    struct Inside;
    void wake(Node& node); // the node has actions or timers to run
    void forget(Node& node);
    void catchUp();
    void begin(Point onCanvas);
    void findRowAgain(Point onCanvas);
    void pass(TouchPhase phase, Point onCanvas);
    void handOver(Point onCanvas);
    void focus(TextField* field);
    std::unique_ptr<Inside> inside;
    bool handlesTouch = false;
    int touches = 0;
    Hook<const std::string&> failed;
    Hook<const TextField*> focused;
    NodePtr top;
};
