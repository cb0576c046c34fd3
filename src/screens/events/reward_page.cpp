#include "screens/events/reward_page.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/server_days.h"
#include "logic/runtime/network.h"
#include "screens/parts/flying_items.h"

#include <algorithm>
#include <numeric>

RewardPagePanel::RewardPagePanel(const OpenArgs& open, const RewardPage& member)
    : Screen(open), page(member) {
    if (page.row) list.setModel(loadWidget(page.row));
    showDays();
    for (const PageText& line : page.texts) find<Label>(line.label).setText(line.text());
    showRows();
    if (page.stock == Stock::Live) askForStock();
}

// The dates are whole days; the count-down ends as long after the opening second as they do after its
// midnight.
void RewardPagePanel::showDays() {
    const EventDays& days = page.days;
    std::int64_t start = serverOpenedAt(), length = days.last * 86400;
    if (days.event) {
        const Value window = gdOpenServerTime["activitytime"][days.event];
        start += window[1].num();
        length = window[2].num();
    }
    const std::int64_t midnight = localMidnight(start);
    if (start > 0)
        find<Label>(page.dates).setText(dates(midnight + (days.first - 1) * 86400, midnight + length - 1));
    if (page.countDown) countDown(find<Label>(page.countDown), untilEnd(start + length - 1));
}

void RewardPagePanel::showRows() {
    std::vector<RewardRow> rows = page.rewards.rows();
    const auto place = [](const RewardRow& row) { return row.isClaimed ? 2 : row.isReached() ? 0 : 1; };
    if (page.claimableFirst) std::ranges::stable_sort(rows, {}, place);

    const Point seen = list.offset();
    list.clear();
    for (const RewardRow& row : rows) addRow(row);
    list.scrollTo(seen);
    for (const PageText& line : page.counters) find<Label>(line.label).setText(line.text());
    if (page.stock == Stock::WithRows) askForStock();
}

void RewardPagePanel::addRow(const RewardRow& row) {
    Widget& item = list.addItem();
    item.setTag(row.number);
    for (const RowText& line : page.rowTexts) {
        auto& label = find<Label>(line.label, &item);
        const TextRun written = line.text(row);
        label.setText(written.text);
        if (written.colour) label.setColour(*written.colour);
    }
    const std::string title = page.title ? page.title(row) : "";
    if (!title.empty()) find<Image>("Image_title", &item).setPicture(title);
    showRewards(item, cellsOf(row), page.fields);
    showClaim(
        item, row, [this, number = row.number](Point finger) { claim(number, finger); }, page.glows);
}

Value RewardPagePanel::cellsOf(const RewardRow& row) const {
    return page.cells ? row.data[page.cells] : row.data;
}

void RewardPagePanel::claim(int row, Point finger) {
    tapped = row;
    tappedAt = finger;
    if (page.kind)
        g_send_func_msg(page.function, page.kind, row);
    else
        g_send_func_msg(page.function, row);
}

void RewardPagePanel::onAnswer(int function, int result) {
    if (function != page.function) return;
    if (result == Error::Success) flyClaimed();
    showRows();
    if (page.stock == Stock::Live) showStock();
}

// Other pages claim with the same function: only the row's own mark tells that this claim succeeded.
void RewardPagePanel::flyClaimed() {
    const std::vector<RewardRow> rows = page.rewards.rows();
    const auto row = std::ranges::find(rows, tapped, &RewardRow::number);
    if (row == rows.end() || !row->isClaimed) return;
    tapped = 0;
    std::vector<Reward> rewards;
    for (const Value& cell : cellsOf(*row).list()) rewards.push_back(rewardOf(cell, page.fields));
    constexpr Point toFirstItem{-652, -45}; // the rewards stand to the left of the claim button
    flyItems(*this, rewards, {.from = tappedAt + toFirstItem, .owner = &holderOf(*this)});
}

void RewardPagePanel::onEvent(const Event& event) {
    if (page.stock == Stock::Live && event.is("msg_finish", "HandleMessageSyncWorldDataListNotify"))
        showStock();
}

void RewardPagePanel::askForStock() const {
    std::vector<int> properties(page.rewards.list().length());
    std::iota(properties.begin(), properties.end(), page.rewards.stockProperty);
    if (!properties.empty()) CommonFunc::syncWorldDataRequire(properties);
}

void RewardPagePanel::showStock() {
    const std::vector<RewardRow> rows =
        page.rewards.rows(); // the table may have changed since they were shown
    for (const NodePtr& item : list.items())
        if (const auto row = std::ranges::find(rows, item->tag(), &RewardRow::number); row != rows.end())
            find<Label>("Label_left", item.get()).setNumber(row->left);
}
