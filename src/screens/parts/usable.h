#pragma once

#include "engine/widget.h"

// A button that can't be used stays in sight, grey and deaf.
inline void setUsable(Widget& button, bool usable) {
    button.setTouchable(usable);
    button.setGrey(!usable);
}

// The same for one that has a picture of its own for that.
inline void setLive(Widget& button, bool isLive) {
    button.setTouchable(isLive);
    button.setBright(isLive);
}
