#pragma once

#include "core/enums.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/item_cell.h"

// The small dialog in which an activity's NPC lets the player in. Its texts are part of its layout, and its
// button sends the request to enter. Only the server decides: a refusal shows a toast, and the button keeps
// working.

class EntryDialogPanel;
using EntryAction = std::function<void(EntryDialogPanel&)>;

// These take the player to another map; see sendEntry.
EntryAction enterByNpc(std::int64_t npc = 0, int option = 1); // 0: the NPC that opened the dialog
EntryAction joinEvent(int event);                             // a member of EID
EntryAction enterBy(int function);

EntryAction askNpc(std::int64_t npc, int option); // for options that leave the player on this map

struct EntryButton {
    const char* widget;
    EntryAction tapped;
    bool closes = false;
};

struct EntryIcon {
    const char* widget;
    Reward reward;
};

// What the entry costs. A label shows how many the player holds, in green or red.
struct EntryTicket {
    const char* label = nullptr;
    std::int64_t item = 0;
};
inline constexpr int tooFewTickets = 19154; // the server's refusal

struct EntryDialog {
    ScreenInfo screen;
    std::vector<EntryButton> buttons;
    const char* closeButton = "Button_close"; // null: the derived class has its own
    bool showsMain = false;                   // closing shows the main interface again
    // The event that reports the travel and plays its sound. A refusal is silent.
    const char* travelEvent = nullptr;
    const char* travelSource = nullptr;
    std::vector<EntryIcon> icons = {};
    int iconTips = 0;            // a member of TipsType
    bool closesOnLayout = false; // a tap on the layout closes it, and there is no backdrop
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
    // Buttons of which the player chooses one, numbered from 1. `first` is chosen at once, which also calls
    // `chosen`.
    void offerFloors(std::vector<const char*> buttons, int first, std::function<void(int)> chosen);

private:
    void followTickets();

    const EntryDialog& member;
};
