/*
 * Asks for a new role name, has the player confirm it, then checks it and sends the request.
 * Leaving by either route brings the main interface back before the window closes.
 */
#include "core/common_func.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "screens/parts/questions.h"

namespace {

constexpr int ownRole = 0, badName = 81;

class RenamePanel final : public Screen {
public:
    explicit RenamePanel(const OpenArgs& open) : Screen(open) {
        find<Button>("Button_confrim").onTap([this] { ask(); });
        find<Button>("Button_close").onTap([this] { leave(); });
    }

private:
    void ask() {
        const std::string name = find<TextField>("TextField_rename").text();
        if (name.empty()) return g_client_errorcode_notify_with_str("名字不能为空");
        // The name is captured by value because the answer comes after ask() has returned.
        openFloatPanel(*this, 159, onYes([this, name] { rename(name); }));
    }

    void rename(const std::string& name) {
        // A rejected name sends nothing and keeps the window open for another try.
        if (!CommonFunc::testspecialword(name)) return uiNotify("", "", badName);
        sendOnce(Message(Network::MsgReNameRequest).int16(ownRole).string(name));
        // The window closes without waiting for the server's answer.
        leave();
    }

    void leave() {
        showMainInterface();
        close();
    }
};

const ScreenOf<RenamePanel> registered{"RenamePanel"};

} // namespace
