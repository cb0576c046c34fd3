#pragma once

#include "logic/events/server_days.h"
#include "logic/runtime/screen.h"
#include "screens/parts/count_down.h"

// What the types of event pages have in common: lists of rewards, notices and offers. Pictures that never
// change stand in their layouts.

struct EventTime {
    std::int64_t first = 0, last = 0; // the dates that a page tells; none without a first
    SecondsLeft left = nullptr;
};
using EventDays = std::function<EventTime()>;

// The dates are whole days; the count-down ends as long after the second of the start as they do after its
// midnight.
EventTime timeFrom(std::int64_t start, std::int64_t length);
EventDays daysFrom(std::int64_t (*start)(), int first = 1, int last = 7);
EventDays openServerWindow(int event); // in gdOpenServerTime
// By the world property of a window:
EventDays untilEndOf(int window);
EventDays whileWithin(int window); // no time is left before it begins, either

struct PageTime {
    EventDays days = nullptr;
    const char *dates = nullptr, *countDown = nullptr; // labels
};

struct PageText {
    const char* label; // or digits
    std::function<std::string()> text;
};

struct PageButton {
    const char* name;
    std::function<void(Screen& page)> tapped;
};
PageButton opening(const char* button, const char* screen);
PageButton explaining(const char* button, int description, std::optional<Point> at = {}); // in gddescription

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
