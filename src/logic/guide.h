/*
 * Declares the guide's event handler and the call that opens NewGiftPanel.
 */
#pragma once

#include "logic/runtime/event.h"

namespace vlguide {
void on_vl_event(const Event& event);
}

void showNewGift(std::int64_t item);
