#pragma once

#include "logic/runtime/screen.h"
#include "screens/events/event_parts.h"

// A page of an event: its rewards in rows, each of which the player claims once. Most event pages are members
// of this type.

// Days of the server, counted from 1; or the window of an event in gdOpenServerTime.
struct EventDays {
    int first = 1, last = 7;
    int event = 0;
};

struct PageText {
    const char* label;
    std::function<std::string()> text;
};

struct RowText {
    const char* label;
    std::function<TextRun(const RewardRow&)> text;
};

enum class Stock {
    None,
    WithRows, // asked for whenever the rows are shown, which tell what is known by then
    Live,     // asked for once; "Label_left" shows it as soon as the server tells it
};

struct RewardPage {
    ScreenInfo screen;
    const RewardTrack& rewards;
    int function; // that claims: its first number is the kind, where it has kinds, and the next one the row
    int kind = 0;

    EventDays days = {};
    const char* dates = "Label_acttime1";
    const char* countDown = nullptr;
    std::vector<PageText> texts = {};    // written as the page opens
    std::vector<PageText> counters = {}; // and these whenever it shows its rows

    const char* row = "OS_item"; // the layout of a row; none where the list has a model of its own
    std::vector<RowText> rowTexts = {};
    std::function<std::string(const RewardRow&)> title = nullptr; // a picture; "" leaves that of the layout
    const char* cells = nullptr; // the row's field with its rewards; none where they are its list
    RewardFields fields = {};
    Stock stock = Stock::None;
    bool claimableFirst = true; // else the rows keep their order
    bool glows = true;
};

class RewardPagePanel : public Screen {
public:
    RewardPagePanel(const OpenArgs& open, const RewardPage& member);

    void onEvent(const Event& event) override;
    void onAnswer(int function, int result) override;

private:
    void showDays();
    void showRows();
    void addRow(const RewardRow& row);
    Value cellsOf(const RewardRow& row) const;
    void claim(int row, Point finger);
    void flyClaimed();
    void askForStock() const;
    void showStock();

    const RewardPage& page;
    ListView& list = find<ListView>("ListView_detail");
    int tapped = 0; // the row that was tapped, until its rewards have come
    Point tappedAt;
};
