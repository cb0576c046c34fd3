#pragma once

#include "engine/widget.h"

namespace vlnotification {
// Shows a toast. An empty one is ignored. Text written by players must be in runs of its own.
void addNote(const TextRuns& text, int kind);
} // namespace vlnotification
