#pragma once

#include <string>

// Toasts for what the client refuses itself, in red in the middle. The texts stand in layout_errorcode; a
// screen that fills one in shows the result with the second.
void g_client_errorcode_notify(const std::string& key);
void g_client_errorcode_notify_with_str(const std::string& text);
