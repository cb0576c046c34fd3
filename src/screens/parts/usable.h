#pragma once

#include "engine/widget.h"

// A button that can't be used stays in sight, grey and deaf.
inline void setUsable(Widget& button, bool usable) {
    button.setTouchable(usable);
    button.setGrey(!usable);
}
