/*
 * Puts a loaded window inside a screen that adds a title and a close button. The frame owns the
 * window as its child and watches it through a NodeRef, so that neither stays open without the
 * other. showInMenuFrame closes an earlier frame before it attaches the next.
 */
#include "host/desk/menu_frame.h"

namespace {

const ScreenInfo frameInfo{"MenuFrame"};

class MenuFrame final : public Screen {
public:
    // `window` is bound here, while `built` still owns the screen; the body then moves `built`
    // away.
    MenuFrame(ScreenPtr built, const std::string& title) : Screen({frameInfo}), window(*built) {
        setPosition(windowPlace);
        openAsWindow();
        find<Label>("Label_FrameTitle").setText(title);
        addChild(std::move(built));
        // The close button moves above the window, because the window's own cover may hide the frame.
        auto& button = find<Button>("Button_CloseFrame");
        button.setParent(*this);
        closeOnTap(button);
        every(0, [this] {
            if (!window) close();
        });
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_close", "closeMainPanel")) close();
    }

private:
    const NodeRef<Screen> window;
};

} // namespace

Screen* showInMenuFrame(Host& host, ScreenPtr window, const std::string& title) {
    if (!window) return nullptr;
    // Taken before the move, which leaves `window` empty, so the result has to come from this
    // reference.
    const NodeRef<Screen> shown = *window;
    // This comes before attach, because both frames answer to the same file name.
    if (Screen* before = host.screen(frameInfo.file)) before->close();
    host.attach(std::make_unique<MenuFrame>(std::move(window), title));
    return shown.get();
}
