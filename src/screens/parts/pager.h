#pragma once

#include "engine/widget.h"

#include <span>

// Splits a list into pages, with two buttons that turn them and a label such as "2/5". There is always at
// least one page.
//
//     Pager pager{find<Widget>("Button_down1"), find<Widget>("Button_down2"), find<Label>("Label_page"), 8,
//                 [this] { redraw(); }};
//     pager.setRows(teams.size());
//     for (const Team& team : pager.onPage(teams)) …
class Pager {
public:
    Pager(Widget& previous, Widget& next, Label& label, std::size_t rowsPerPage, Callback turned);
    Pager(const Pager&) = delete;

    int page() const { return current; } // from 1
    int pages() const { return count; }

    // Both keep the current page, even when it is now past the last one: the player can turn back from there.
    void setRows(std::size_t rows);
    void setPages(int pages); // for lists whose pages the server counts
    void setPage(int page);   // doesn't call `turned`
    void stayWithinPages();

    std::size_t rowsBefore() const { return static_cast<std::size_t>(current - 1) * perPage; }
    template <class Row> std::span<const Row> onPage(const std::vector<Row>& rows) const {
        const auto rest = std::span(rows).subspan(std::min(rowsBefore(), rows.size()));
        return rest.first(std::min(perPage, rest.size()));
    }

private:
    void turnTo(int page);
    void show();

    Label& label;
    const std::size_t perPage;
    const Callback turned;
    int current = 1, count = 1;
};
