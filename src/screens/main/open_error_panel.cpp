#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"

namespace {

// A notice whose text is part of its layout.
class OpenErrorPanel final : public Screen {
public:
    explicit OpenErrorPanel(const OpenArgs& open) : Screen(open) { closeOnTap("Button"); }

private:
    void onClosed() override { showMainInterface(); }
};

const ScreenOf<OpenErrorPanel> registered{"openerrorpanel"};

} // namespace
