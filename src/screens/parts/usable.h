#pragma once

#include "engine/widget.h"

// A button that can't be used stays visible, but it is grey and ignores touches.
inline void setUsable(Widget& button, bool usable) {
    button.setTouchable(usable);
    button.setGrey(!usable);
}

// The same for a button that has its own picture for the disabled state.
inline void setUsableWithPicture(Widget& button, bool usable) {
    button.setTouchable(usable);
    button.setBright(usable);
}
