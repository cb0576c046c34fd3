#pragma once

#include "logic/runtime/screen.h"

// A pop-up over a dark cover that only shows information and closes on a touch anywhere. The derived
// constructor fills it once, from the opener's values: `addPopup(*this, "JinmaiTipsPanel", {level})`.
class Tip : public Screen {
public:
    explicit Tip(const OpenArgs& open);
};
