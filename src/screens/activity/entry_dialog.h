#pragma once

#include "core/enums.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/item_cell.h"

// The small dialog between an activity's NPC and the activity: it tells what its layout carries, and its
// button asks the server to let the player in. The server alone decides; a refusal is a toast, and the button
// goes on working.

class EntryDialogPanel;
using EntryAction = std::function<void(EntryDialogPanel&)>;

// These lead onto another map; see sendEntry.
EntryAction enterByNpc(std::int64_t npc = 0, int option = 1); // 0: the NPC that opened the dialog
EntryAction joinEvent(int event);                             // a member of EID
EntryAction enterBy(int function);

EntryAction askNpc(std::int64_t npc, int option); // for something that leaves the player on this map

struct EntryButton {
    const char* widget;
    EntryAction tapped;
    bool closes = false;
};

struct EntryIcon {
    const char* widget;
    Reward reward;
};

// What the way in costs: a label tells how many the player holds, in green or red.
struct EntryTicket {
    enum Follows { Nothing, Items, Purchases };

    const char* label = nullptr;
    std::int64_t item = 0;
    Follows follows = Nothing;
};
inline constexpr int tooFewTickets = 19154; // the server's refusal

struct EntryDialog {
    ScreenInfo screen;
    std::vector<EntryButton> buttons;
    const char* closeButton = "Button_close"; // none: the derived class has its own
    bool showsMain = false;                   // closing shows the main interface again
    // The event on which the player travels, for the sound; a refusal makes none.
    const char* travelEvent = nullptr;
    const char* travelSource = nullptr;
    std::vector<EntryIcon> icons = {};
    int iconTips = 0;            // a member of TipsType
    bool closesOnLayout = false; // a tap on the layout itself closes it, in place of a backdrop
    bool windowSounds = false;
    EntryTicket ticket = {};
};

class EntryDialogPanel : public Screen {
public:
    EntryDialogPanel(const OpenArgs& open, const EntryDialog& member);

    void leave();
    void onEvent(const Event& event) override;

    const std::int64_t npc;

protected:
    // Buttons of which one is chosen, from 1. `chosen` is called for the first one too.
    void offerFloors(std::vector<const char*> buttons, int first, std::function<void(int)> chosen);

    bool recountsOn(const Event& event) const; // the tickets

private:
    void showTickets();

    const EntryDialog& member;
};
