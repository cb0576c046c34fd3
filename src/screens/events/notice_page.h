#pragma once

#include "screens/events/event_page.h"

// A page that announces an event, with its art, its time, and buttons that lead to it. It doesn't react to
// events. Its layout includes NoticePage or FestivalNotice.
struct NoticePage {
    ScreenInfo screen;                  // without a layout the page stays empty
    const char* mergedLayout = nullptr; // replaces the layout on a merged server
    PageTime time = {};
    std::vector<PageText> texts = {};
    std::vector<PageButton> buttons = {};
    std::vector<PageButton> mergedButtons = {}; // used with the merged layout, unless empty
    std::vector<Showpiece> showpieces = {};
    void (*opens)(Screen& page) = nullptr; // runs when the page opens
};

class NoticePagePanel final : public EventPageScreen {
public:
    NoticePagePanel(const OpenArgs& open, const NoticePage& member);
};
