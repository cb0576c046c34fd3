/*
 * Turns one entry of a dialog table into a working dialog. The functions before the class pack
 * their numbers into an action that gets the open dialog only at the tap, so a table can be built
 * before any dialog exists. The constructor wires just the widgets that the entry names;
 * afterwards taps send requests, and events update the ticket label or play the travel sound.
 */
#include "screens/activity/entry_dialog.h"

#include "core/audio_func.h"
#include "core/common_func.h"
#include "logic/activity/instances.h"
#include "logic/runtime/main_interface.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"

static Message npcOption(std::int64_t npc, int option) {
    return Message(Network::MsgClickNPCFunctionScriptRequest).int32(npc).int32(option);
}

// The NPC is resolved at the tap, not when the action is made: with `npc` 0 the action uses the
// NPC of whichever dialog it is run for.
EntryAction enterByNpc(std::int64_t npc, int option) {
    return [=](EntryDialogPanel& dialog) { sendEntry(npcOption(npc ? npc : dialog.npc, option)); };
}

EntryAction joinEvent(int event) {
    return [event](EntryDialogPanel&) { sendEntry(instanceRequest(event)); };
}

EntryAction enterBy(int function) {
    return [function](EntryDialogPanel&) { sendEntry(functionRequest(function)); };
}

EntryAction askNpc(std::int64_t npc, int option) {
    return [=](EntryDialogPanel& dialog) { sendOnce(npcOption(npc ? npc : dialog.npc, option)); };
}

// Value 1 of the opening event names the NPC; if it is 0, the core's current NPC is used. `member`
// is a reference, so the entry must outlive the dialog.
EntryDialogPanel::EntryDialogPanel(const OpenArgs& open, const EntryDialog& is)
    : Screen(open), npc(open.value(1).num() ? open.value(1).num() : CommonFunc::getNpcID()), member(is) {
    setPosition(windowPlace);
    if (member.closesOnLayout)
        layout().onTap([this] { leave(); });
    else
        backdrop([this] { leave(); });
    if (member.windowSounds) playWindowSounds();
    if (member.ticket.label) followTickets();
    if (member.closeButton) find<Button>(member.closeButton).onTap([this] { leave(); });
    // The handler keeps a reference to the entry's button, so the vector must not change while the
    // dialog is open.
    for (const EntryButton& button : member.buttons)
        find<Button>(button.widget).onTap([this, &button] {
            // The action runs first because it still needs the open dialog.
            button.tapped(*this);
            if (button.closes) leave();
        });
    for (const EntryIcon& icon : member.icons)
        showItem(find<Image>(icon.widget), icon.reward, {.tip = member.iconTips});
}

void EntryDialogPanel::leave() {
    close();
    if (member.showsMain) showMainInterface();
}

void EntryDialogPanel::offerFloors(std::vector<const char*> buttons, int first,
                                   std::function<void(int)> chosen) {
    const auto choose = [=, this](int floor) {
        for (int k = 1; k <= std::ssize(buttons); ++k) {
            Button& button = find<Button>(buttons[k - 1]);
            // The chosen button can't be tapped again, so `chosen` isn't called twice in a row for
            // one floor. With three buttons and floor 2, only 1 and 3 react.
            button.setFocused(k == floor);
            button.setTouchable(k != floor);
        }
        chosen(floor);
    };
    for (int k = 1; k <= std::ssize(buttons); ++k) find<Button>(buttons[k - 1]).onTap([=] { choose(k); });
    choose(first);
}

void EntryDialogPanel::followTickets() {
    const auto held = [this] { return CommonFunc::getItemCount(member.ticket.item); };
    const auto show = [this, held] { showHeld(find<Label>(member.ticket.label), held()); };
    show();
    follow(*this, held, show);
}

void EntryDialogPanel::onEvent(const Event& event) {
    if (!member.travelEvent || !event.is(member.travelEvent, member.travelSource)) return;
    // Only a "msg_finish" is checked for a result. A "msg_change" that matches counts as travel.
    const bool refused = event.name == "msg_finish" && !hasSucceeded(event);
    if (!refused) AudioFunc::playSound(SoundEffect::transmit);
}
