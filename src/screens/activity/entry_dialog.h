#pragma once

#include "core/enums.h"
#include "logic/network.h"
#include "screens/item_cell.h"

// The small dialog between an activity's NPC and the activity: it tells what its layout carries, and its
// button asks the server to let the player in. The server alone decides; a refusal is a toast, and the button
// goes on working.

// What a button of the dialog asks for.
struct EntryRequest {
    enum Kind { NpcService, Instance, Function };
    Kind kind = NpcService;
    std::int64_t id = 0; // an NPC (0: the one that opened the dialog), a member of EID or of FuncProp
    std::int64_t x = 0;  // first number of a function request
};

struct EntryButton {
    const char* widget;
    EntryRequest request;
    bool closes = false;
};

struct EntryIcon {
    const char* widget;
    Reward reward;
};

struct EntryDialog {
    ScreenInfo screen;
    std::vector<EntryButton> buttons;
    const char* closeButton = "Button_close";
    bool showsMain = false; // closing shows the main interface again
    // The event on which the player travels, for the sound; a refusal makes none.
    const char* travelEvent = nullptr;
    const char* travelSource = nullptr;
    std::vector<EntryIcon> icons = {};
    bool closesOnLayout = false; // a tap on the layout itself closes it, in place of a backdrop
};

class EntryDialogPanel : public Screen {
public:
    EntryDialogPanel(const OpenArgs& open, const EntryDialog& member);

    void onEvent(const Event& event) override;

protected:
    void send(const EntryRequest& request) const;
    void leave();

private:
    const EntryDialog& member;
    const std::int64_t npc;
};
