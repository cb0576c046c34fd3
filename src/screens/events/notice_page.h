#pragma once

#include "screens/events/event_page.h"

// A page that announces an event: its art, its time, and buttons that lead to it. It hears nothing. Its
// layout includes NoticePage or FestivalNotice.
struct NoticePage {
    ScreenInfo screen;                  // without a layout the page stays empty
    const char* mergedLayout = nullptr; // in place of that one on a server that has merged
    PageTime time = {};
    std::vector<PageText> texts = {};
    std::vector<PageButton> buttons = {};
    std::vector<PageButton> mergedButtons = {}; // if any, in place of those on the merged layout
    std::vector<Showpiece> showpieces = {};
    void (*opens)(Screen& page) = nullptr; // what it settles as it opens
};

class NoticePagePanel final : public EventPageScreen {
public:
    NoticePagePanel(const OpenArgs& open, const NoticePage& member);
};
