/*
 * Declares the handler that takes an event by constant reference.
 */
#pragma once

#include "core/vlnotification.h"
#include "logic/event.h"

namespace vlnotification {
void on_vl_event(const Event& event);
}
