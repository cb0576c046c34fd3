#include "logic/runtime/screen.h"

namespace {

// A notice whose whole text stands in its layout.
class OpenErrorPanel final : public Screen {
public:
    explicit OpenErrorPanel(const OpenArgs& open) : Screen(open) { closeOnTap("Button"); }

private:
    void onClosed() override { uiMessage("Back_UI_Show"); }
};

const ScreenOf<OpenErrorPanel> registered{"openerrorpanel"};

} // namespace
