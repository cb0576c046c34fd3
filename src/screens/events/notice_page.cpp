#include "screens/events/notice_page.h"

namespace {

std::string layoutOf(const NoticePage& page) {
    return page.mergedLayout && serverMergedAt() > 0 ? page.mergedLayout : page.screen.layout;
}

} // namespace

NoticePagePanel::NoticePagePanel(const OpenArgs& open, const NoticePage& member)
    : EventPageScreen(open, layoutOf(member)) {
    if (layoutOf(member).empty()) return;
    showTime(member.time);
    write(member.texts);
    bind(member.buttons);
    show(member.showpieces);
    if (member.opens) member.opens(*this);
}
