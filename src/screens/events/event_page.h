#pragma once

#include "logic/events/server_days.h"
#include "logic/runtime/screen.h"
#include "screens/parts/count_down.h"

// Shared by all types of event pages: reward lists, notices and offers. Pictures that never change belong in
// the layouts.

struct EventTime {
    std::int64_t first = 0, last = 0; // the dates that a page shows; none if `first` is 0
    SecondsLeft left = nullptr;
};
using EventDays = std::function<EventTime()>;

// The window lasts `length` seconds. Its last date is counted from the midnight before `start`, but its
// count-down from `start` itself.
EventTime timeFrom(std::int64_t start, std::int64_t length);
EventDays daysFrom(std::int64_t (*start)(), int first = 1, int last = 7);
EventDays openServerWindow(int event); // a row of gdOpenServerTime
// For time windows that a world property holds:
EventDays untilEndOf(int window);
EventDays whileWithin(int window); // shows 0 outside the window, also before it begins

struct PageTime {
    EventDays days = nullptr;
    const char *dates = nullptr, *countDown = nullptr; // labels
};

struct PageText {
    const char* label; // a Label or a DigitLabel
    std::function<std::string()> text;
};

struct PageButton {
    const char* name;
    std::function<void(Screen& page)> tapped;
};
PageButton opening(const char* button, const char* screen);
// `description` is a row of gddescription.
PageButton explaining(const char* button, int description, std::optional<Point> at = {});

struct PagePicture {
    const char* image;
    std::string picture;
};

// A model or an effect in the middle of a widget.
struct Showpiece {
    const char* holder;
    std::function<NodePtr()> make;
};

class EventPageScreen : public Screen {
protected:
    using Screen::Screen;

    void showTime(const PageTime& time);
    void write(const std::vector<PageText>& texts);
    void write(const char* label, const TextRun& text, const Node* below = nullptr);
    void bind(const std::vector<PageButton>& buttons);
    void show(const std::vector<PagePicture>& pictures);
    void show(const std::vector<Showpiece>& pieces);
};
