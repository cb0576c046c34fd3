/*
 * Keeps a current page and a page count, and redraws the label whenever either is set. Only a tap
 * on a button calls `turned`; the setters don't, so the owner can call them from its redraw
 * without a loop.
 */
#include "screens/parts/pager.h"

#include "value/text.h"

Pager::Pager(Widget& previous, Widget& next, Label& pageLabel, std::size_t rowsPerPage, Callback onTurn)
    : label(pageLabel), perPage(rowsPerPage), turned(std::move(onTurn)) {
    previous.onTap([this] {
        if (current > 1) turnTo(current - 1);
    });
    next.onTap([this] {
        if (current < count) turnTo(current + 1);
    });
    show();
}

// Rounds up: with 8 rows per page, 17 rows give 24 / 8 = 3 pages. No rows give 0, which setPages()
// raises to 1.
void Pager::setRows(std::size_t rows) { setPages(static_cast<int>((rows + perPage - 1) / perPage)); }

void Pager::setPages(int pages) {
    count = std::max(1, pages);
    show();
}

void Pager::setPage(int page) {
    current = std::max(1, page);
    show();
}

void Pager::stayWithinPages() { setPage(std::min(current, count)); }

void Pager::turnTo(int page) {
    setPage(page);
    turned();
}

void Pager::show() { label.setText(format("%d/%d", current, count)); }
