#pragma once

#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"

#include <map>

// An event page with rewards in rows, each of which the player can claim once. Most event pages are of this
// type.

struct RowText {
    const char* label; // a Label or a DigitLabel
    std::function<TextRun(const RewardRow&)> text;
};

// Texts that many pages have.
std::function<std::string()> ownCount(const RewardTrack& rewards, const char* unit = "");
RowText needs(const char* unit); // in "Label_condition"; empty for a row without a requirement
TextRun stockLeft(const RewardRow& row);

using RowCells = std::function<Value(const RewardRow&)>;
RowCells cellsIn(const char* field);

enum class Stock {
    None,
    WithRows, // requested whenever the rows are drawn, which show the numbers known at that time
    Live,     // requested once; "Label_left" is updated when the server sends it
    Passive,  // updated like Live, but never requested by the page
};

enum class RowOrder {
    AsListed,
    ScrolledToClaim, // as listed, but scrolled to the first row that can be claimed
    ClaimedLast,
    ReachedFirst, // then the others, and the claimed ones last
    SoldOutLast,  // the same, with sold-out rows behind the claimed ones
};

// Claimed rewards fly to the portrait. They start at their slots, which are to the left of the finger.
struct RewardFlight {
    Point fromFinger = {-652, -45};
    float step = 88;
};

struct RewardPage {
    ScreenInfo screen;
    const RewardTrack& rewards;
    void (*ownRules)(RewardTrack& rewards) = nullptr; // where the page counts differently from the red point

    // The function that claims a row. Its values are `kind`, if set, and the row. 0: nothing to claim.
    int function = 0;
    int kind = 0;
    // The field that identifies a row in the request, instead of the row's number.
    const char* key = nullptr;
    std::optional<RewardFlight> flight = RewardFlight{};

    PageTime time = {daysFrom(serverOpenedAt), "Label_acttime1"};
    std::vector<PageText> texts = {}; // always up to date
    std::vector<PageButton> buttons = {};

    const char* list = "ListView_detail";
    const char* row = nullptr; // the layout of a row, if the list has no model
    RowOrder order = RowOrder::ReachedFirst;
    std::vector<RowText> rowTexts = {};
    std::function<std::string(const RewardRow&)> title = nullptr; // a picture; "" keeps the layout's
    RowCells cells = nullptr; // null if the row itself is the list of rewards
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
    std::vector<std::string> textsNow() const;
    void refresh(); // once the player touches no row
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
    std::map<int, Point> tapped; // where each row was tapped, until its rewards are received
};
