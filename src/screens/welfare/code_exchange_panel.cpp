/*
 * Takes a gift code from a text field and sends it to the server when the button is tapped.
 */
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"

namespace {

// The server's answer appears as a toast, so this page ignores it.
class ACodeExchangePanel final : public Screen {
public:
    explicit ACodeExchangePanel(const OpenArgs& open) : Screen(open) {
        auto& code = find<TextField>("TextField_code");
        code.setPlaceholder(getLayoutString("common", "reward_code"));
        // An empty field ends in a local notice and no request is sent. The text is read at the
        // tap, so later edits count.
        find<Button>("Button_get").onTap([&code] {
            if (code.text().empty()) return g_client_errorcode_notify_with_str("请输入激活码");
            sendOnce(Message(Network::MsgGetGiftByCodeRequest).string(code.text()));
        });
    }
};

const ScreenOf<ACodeExchangePanel> registered{"ACodeExchangePanel"};

} // namespace
