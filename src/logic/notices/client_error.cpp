/*
 * Shows the red toasts for refusals by the client, all through one function that adds the note.
 */
#include "logic/notices/client_error.h"

#include "core/gd_game.h"
#include "core/log.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "logic/enums.h"

void g_client_errorcode_notify(const std::string& key) {
    const Value text = layout_errorcode[key];
    // An unknown key is logged, but the toast is still added.
    if (text.isNothing()) Log::error("layout_errorcode has no text for " + key);
    g_client_errorcode_notify_with_str(text.text());
}

void g_client_errorcode_notify_with_str(const std::string& text) {
    vlnotification::addNote({{text, {}}}, noteType::CENTER_TIP_RED);
}

bool refusesLocked(std::string_view function) {
    if (gdGame::getFunctionIsOpen(function)) return false;
    // The toast comes first, so a caller can simply return on true.
    g_client_errorcode_notify("error_warsoulopenlevel");
    return true;
}
