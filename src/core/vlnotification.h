#pragma once

#include "engine/widget.h"

namespace vlnotification {
// Shows a toast; an empty one shows nothing. Words that come from players are runs of their own.
void addNote(const TextRuns& text, int kind);
} // namespace vlnotification
