#include "screens/events/notice_page.h"

#include "screens/parts/new_day.h"

namespace {

bool showsMerged(const NoticePage& page) { return page.mergedLayout && serverMergedAt() > 0; }

std::string layoutOf(const NoticePage& page) {
    return showsMerged(page) ? page.mergedLayout : page.screen.layout;
}

const std::vector<PageButton>& buttonsOf(const NoticePage& page) {
    return showsMerged(page) && !page.mergedButtons.empty() ? page.mergedButtons : page.buttons;
}

} // namespace

NoticePagePanel::NoticePagePanel(const OpenArgs& open, const NoticePage& member)
    : EventPageScreen(open, layoutOf(member)) {
    if (layoutOf(member).empty()) return;
    showTime(member.time);
    write(member.texts);
    for (const PageText& line : member.texts)
        onNewDay(
            *this, [this, &member] { write(member.texts); }, line.text);
    bind(buttonsOf(member));
    show(member.showpieces);
    if (member.opens) member.opens(*this);
}
