#pragma once

#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"

#include <map>

// A page of an event: its rewards in rows, each of which the player claims once. Most event pages are members
// of this type.

struct RowText {
    const char* label; // or digits
    std::function<TextRun(const RewardRow&)> text;
};

// Texts that many pages have.
std::function<std::string()> ownCount(const RewardTrack& rewards, const char* unit = "");
RowText needs(const char* unit); // in "Label_condition"; nothing for a row that asks for nothing
TextRun stockLeft(const RewardRow& row);

using RowCells = std::function<Value(const RewardRow&)>;
RowCells cellsIn(const char* field);

enum class Stock {
    None,
    WithRows, // asked for whenever the rows are shown, which tell what is known by then
    Live,     // asked for once; "Label_left" shows it as soon as the server tells it
    Unasked,  // the same, but the page never asks
};

enum class RowOrder {
    AsListed,
    ScrolledToClaim, // as listed, and the first row to claim is brought into sight
    ClaimedLast,
    ReachedFirst, // and the claimed ones last
    SoldOutLast,  // the same, and behind those what is sold out
};

enum class Redraw { OnAnswer, OnSuccess, OnlyOnNews };

// Claimed rewards fly to the portrait from their slots, to the left of the finger.
struct RewardFlight {
    Point fromFinger = {-652, -45};
    float step = 88;
};

struct RewardPage {
    ScreenInfo screen;
    const RewardTrack& rewards;
    void (*ownRules)(RewardTrack& rewards) = nullptr; // where the page sees them otherwise than the red point

    int function =
        0; // that claims, with the kind, where it has kinds, and the row; 0: they are only to look at
    int kind = 0;
    const char* key = nullptr; // the field that names a row in the claim, in place of its number
    Redraw redraw = Redraw::OnAnswer;
    std::vector<EventRefresh> news = {}; // these redraw too
    std::optional<RewardFlight> flight = RewardFlight{};

    PageTime time = {daysFrom(serverOpenedAt), "Label_acttime1"};
    std::vector<PageText> texts = {};    // written as the page opens
    std::vector<PageText> counters = {}; // and these whenever it shows its rows
    std::vector<PageButton> buttons = {};

    const char* list = "ListView_detail";
    const char* row = nullptr; // the layout of a row, where the list has no model of its own
    RowOrder order = RowOrder::ReachedFirst;
    std::vector<RowText> rowTexts = {};
    std::function<std::string(const RewardRow&)> title = nullptr; // a picture; "" leaves that of the layout
    RowCells cells = nullptr;                                     // none where they are the row's own list
    RewardFields fields = {};
    SpareSlots spareSlots = SpareSlots::Hidden;
    Stock stock = Stock::None;
    ClaimMarks marks = {};
    bool glows = true;
};

class RewardPagePanel : public EventPageScreen {
public:
    RewardPagePanel(const OpenArgs& open, const RewardPage& member);

    void onEvent(const Event& event) override;
    void onAnswer(int function, int result) override;

private:
    void showRows();
    void addRow(const RewardRow& row);
    void scrollToClaim(const std::vector<RewardRow>& rows);
    Value cellsOf(const RewardRow& row) const;
    void claim(const RewardRow& row, Point finger);
    void flyClaimed();
    void askForStock() const;
    void showStock();

    const RewardPage& page;
    RewardTrack track = page.rewards;
    ListView& list = find<ListView>(page.list);
    std::map<int, Point> tapped; // where each row was tapped, until its rewards have come
};
