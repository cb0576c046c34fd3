/*
 * Computes the time windows of events and fills in the widgets that event pages share. A window is
 * kept as a function rather than as a fixed result, so showTime evaluates it with the data of that
 * moment. The list versions of write, bind and show work through a page's description and look up
 * the widgets by name.
 */
#include "screens/events/event_page.h"

#include "core/seconds.h"
#include "core/tables.h"
#include "logic/state/world_data.h"
#include "screens/parts/middle.h"
#include "screens/parts/tips_panel.h"

// With a start at 10:00 and a length of seven days, the last date is the seventh day at 23:59:59,
// but the count-down runs to 09:59:59 on the eighth.
EventTime timeFrom(std::int64_t start, std::int64_t length) {
    return {start, localMidnight(start) + length - 1, untilEnd(start + length - 1)};
}

EventDays daysFrom(std::int64_t (*start)(), int first, int last) {
    return [=] {
        EventTime time = timeFrom(start(), last * Seconds::day);
        // Only the shown first date moves: days 3 to 7 begin two days after the start, while the
        // end and the count-down still follow from day 7. A start of 0 must stay 0, or showTime
        // would print dates.
        if (time.first > 0) time.first += (first - 1) * Seconds::day;
        return time;
    };
}

EventDays openServerWindow(int event) {
    return [event] {
        const Value window = gdOpenServerTime["activitytime"][event];
        return timeFrom(serverOpenedAt() + window[1].num(), window[2].num());
    };
}

EventDays untilEndOf(int window) {
    return [window] {
        return EventTime{getWorldDataX(window), getWorldDataY(window), untilEnd(getWorldDataY(window))};
    };
}

EventDays whileWithin(int window) {
    return [window] {
        const std::int64_t begin = getWorldDataX(window), end = getWorldDataY(window);
        return EventTime{begin, end, whileOpen(begin, end)};
    };
}

PageButton opening(const char* button, const char* screen) {
    return {button, [screen](Screen&) { openScreen(screen); }};
}

PageButton explaining(const char* button, int description, std::optional<Point> at) {
    return {button, [=](Screen& page) {
                TipsPanel* help = showHelp(page, helpText(description));
                if (help && at) help->setPosition(page.toWorld(*at));
            }};
}

void EventPageScreen::showTime(const PageTime& time) {
    if (!time.days) return;
    const auto [first, last, left] = time.days();
    if (time.dates && first > 0) find<Label>(time.dates).setText(dates(first, last));
    if (time.countDown) countDown(find<Label>(time.countDown), left);
}

void EventPageScreen::write(const std::vector<PageText>& texts) {
    for (const PageText& line : texts) write(line.label, {line.text(), {}});
}

void EventPageScreen::write(const char* label, const TextRun& text, const Node* below) {
    if (auto* digits = dynamic_cast<DigitLabel*>((below ? below : this)->seek(label)))
        return digits->setText(text.text);
    auto& words = find<Label>(label, below);
    words.setText(text.text);
    if (text.colour) words.setColour(*text.colour);
}

void EventPageScreen::bind(const std::vector<PageButton>& buttons) {
    // The handler keeps a reference to the list's entry, so the list must live as long as the
    // button can be tapped; a temporary one would leave it dangling.
    for (const PageButton& button : buttons)
        find<Button>(button.name).onTap([this, &button] { button.tapped(*this); });
}

void EventPageScreen::show(const std::vector<PagePicture>& pictures) {
    for (const auto& [image, picture] : pictures) find<Image>(image).setPicture(picture);
}

void EventPageScreen::show(const std::vector<Showpiece>& pieces) {
    for (const Showpiece& piece : pieces) {
        NodePtr shown = piece.make();
        if (!shown) continue;
        auto& holder = find<Widget>(piece.holder);
        shown->setPosition(middleOf(holder));
        holder.addChild(std::move(shown));
    }
}
