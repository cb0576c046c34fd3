/*
 * Forwards static calls to the current Host: events go to its dispatch, settings become its
 * fields, and a note with visible text is both stored in its list and shown as a toast.
 */
#include "core/dispatcher.h"
#include "core/common_func.h"
#include "core/vlnotification.h"
#include "host/host.h"

void VLEvtDispatcher::dispatcher(const std::string& event) { Host::current().dispatch(event); }

void CommonFunc::setJumpDispatcherBackUIShowHold(bool hold) { Host::current().hidesInterface = hold; }

void vlnotification::addNote(const TextRuns& text, int kind) {
    if (plainText(text).empty()) return;
    Host::current().notes.push_back({text, kind});
    Host::current().toasts.show(text, kind);
}
void CommonFunc::jumpDispatcherBackUIShowOnce() { Host::current().skipsShowingOnce = true; }
int CommonFunc::getCurrentPanelSymbol() { return Host::current().panelSymbol; }
