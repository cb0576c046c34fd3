/*
 * Draws the rows of a reward track as a list, sends the player's claims and keeps the list
 * current. The constructor draws once, then watches the track's progress, the page's texts and the
 * change of day; new progress or a new day redraws the whole list through refresh(). A tap goes to
 * claim(), which remembers where the finger was, and the answer comes back in onAnswer(), which
 * lets the rewards fly from that point and redraws. Stock numbers can also take a path of their
 * own: askForStock() requests them, and showStock() writes them into the existing rows.
 */
#include "screens/events/reward_page.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/runtime/requests.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/new_day.h"

#include <algorithm>
#include <numeric>

namespace {

// Rows with a smaller result are listed first. The claimed test comes before the sold-out one, so
// a row that is both gets 2, not 3. Under ReachedFirst, rows 1 claimed, 2 reached, 3 not reached
// and 4 reached get 2, 0, 1 and 0, and are listed as 2, 4, 3, 1.
int placeOf(const RewardRow& row, RowOrder order) {
    if (order == RowOrder::AsListed || order == RowOrder::ScrolledToClaim) return 0;
    if (row.isClaimed) return 2;
    if (order == RowOrder::SoldOutLast && row.isSoldOut) return 3;
    return order == RowOrder::ClaimedLast || row.isReached() ? 0 : 1;
}

} // namespace

// The text keeps a reference to `rewards`, so the track must outlive it. It counts by that track,
// not by the panel's copy, which ownRules may have changed. A negative count reads as 0.
std::function<std::string()> ownCount(const RewardTrack& rewards, const char* unit) {
    return [&rewards, unit] { return std::to_string(std::max<std::int64_t>(0, rewards.has())) + unit; };
}

RowText needs(const char* unit) {
    return {"Label_condition", [unit](const RewardRow& row) {
                return TextRun{row.needs > 0 ? std::to_string(row.needs) + unit : "", {}};
            }};
}

TextRun stockLeft(const RewardRow& row) { return {std::to_string(row.left), {}}; }

RowCells cellsIn(const char* field) {
    return [field](const RewardRow& row) { return row.data[field]; };
}

RewardPagePanel::RewardPagePanel(const OpenArgs& open, const RewardPage& member)
    : EventPageScreen(open), page(member) {
    // Must come before the first showRows() and the watch on progress, since both use the track's
    // rules.
    if (page.ownRules) page.ownRules(track);
    if (page.row) list.setModel(loadWidget(page.row));
    showTime(page.time);
    write(page.texts);
    bind(page.buttons);
    showRows();
    if (page.stock == Stock::Live) askForStock();
    follow(
        *this, [this] { return textsNow(); }, [this] { write(page.texts); });
    // Counting for each row can take a while, for example the cards of the handbook.
    const double pause = track.hasForRow ? 0.2 : 0;
    follow(
        *this, [this] { return track.progress(); }, [this] { refresh(); }, pause);
    // Some rewards depend on how long the server has been open.
    onNewDay(
        *this, [this] { refresh(); }, g_get_openServer_time);
}

std::vector<std::string> RewardPagePanel::textsNow() const {
    std::vector<std::string> texts;
    for (const PageText& line : page.texts) texts.push_back(line.text());
    return texts;
}

void RewardPagePanel::refresh() {
    afterTouch(list, [this] {
        showRows();
        if (page.stock == Stock::Live) showStock();
    });
}

void RewardPagePanel::showRows() {
    std::vector<RewardRow> rows = track.rows();
    std::ranges::stable_sort(rows, {}, [this](const RewardRow& row) { return placeOf(row, page.order); });

    list.clear();
    for (const RewardRow& row : rows) addRow(row);
    if (page.order == RowOrder::ScrolledToClaim) scrollToClaim(rows);
    if (page.stock == Stock::WithRows) askForStock();
}

void RewardPagePanel::addRow(const RewardRow& row) {
    Widget& item = list.addItem();
    // showStock() finds the row by this tag, as sorting can make the place in the list differ from
    // the number.
    item.setTag(row.number);
    for (const RowText& line : page.rowTexts) write(line.label, line.text(row), &item);
    const std::string title = page.title ? page.title(row) : "";
    if (!title.empty()) find<Image>("Image_title", &item).setPicture(title);
    showRewards(item, cellsOf(row), page.fields, page.spareSlots);
    if (!page.function) return;
    showClaim(
        item, row, [this, row](Point finger) { claim(row, finger); }, page.glows, page.marks);
}

void RewardPagePanel::scrollToClaim(const std::vector<RewardRow>& rows) {
    constexpr int inSight = 3;
    const auto row = std::ranges::find_if(rows, &RewardRow::isClaimable);
    if (row == rows.end() || row->number <= inSight) return;
    // Row 5 of 10 scrolls to half the range. The number can stand for the place because placeOf()
    // leaves this order unsorted.
    list.scrollTo({0, list.range().y * static_cast<float>(row->number) / static_cast<float>(rows.size())});
}

Value RewardPagePanel::cellsOf(const RewardRow& row) const { return page.cells ? page.cells(row) : row.data; }

void RewardPagePanel::claim(const RewardRow& row, Point finger) {
    const std::int64_t key = page.key ? row.data[page.key].num() : row.number;
    // With `kind` 4, row 2 is sent as 4 and 2; without a kind, as 2 and 0.
    const std::int64_t x = page.kind ? page.kind : key, y = page.kind ? key : 0;
    if (sendOnce(page.function, x, y)) tapped[row.number] = finger;
}

void RewardPagePanel::onAnswer(int function, int result) {
    if (function != page.function) return;
    if (result == Error::Success && page.flight) flyClaimed();
    const bool maySellOut = track.stockProperty || track.handedOut;
    if (result == Error::Success || maySellOut) refresh(); // a refusal may mean that a row is sold out
}

// Other pages claim with the same function, so only the row's own flag shows that this page's claim
// succeeded.
void RewardPagePanel::flyClaimed() {
    for (const RewardRow& row : track.rows()) {
        if (!row.isClaimed || !tapped.contains(row.number)) continue;
        // Taking the entry out makes the rewards of a tap fly once, though later answers find the
        // row claimed too. With the default flight, a finger at (700, 300) starts them at (48,
        // 255).
        const Point from = tapped.extract(row.number).mapped() + page.flight->fromFinger;
        std::vector<Reward> rewards;
        for (const Value& cell : cellsOf(row).list()) rewards.push_back(rewardOf(cell, page.fields));
        flyItems(*this, rewards, {.from = from, .step = page.flight->step, .owner = &flightOwner(*this)});
    }
}

void RewardPagePanel::onEvent(const Event& event) {
    const bool followsStock = page.stock == Stock::Live || page.stock == Stock::Passive;
    if (followsStock && event.is("msg_finish", "HandleMessageSyncWorldDataListNotify")) showStock();
}

void RewardPagePanel::askForStock() const {
    std::vector<int> properties(track.list().length());
    // The stock of the rows lies in consecutive properties: with `stockProperty` 500 and three
    // rows, this asks for 500, 501 and 502.
    std::iota(properties.begin(), properties.end(), track.stockProperty);
    if (!properties.empty()) CommonFunc::syncWorldDataRequire(properties);
}

void RewardPagePanel::showStock() {
    const std::vector<RewardRow> rows = track.rows(); // the table may have changed since they were shown
    for (const NodePtr& item : list.items())
        if (const auto row = std::ranges::find(rows, item->tag(), &RewardRow::number); row != rows.end())
            find<Label>("Label_left", item.get()).setNumber(row->left);
}
