// Lets the guild's leaders rewrite its notice.
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"

namespace {

class GuildDeclarationPanel final : public Screen {
public:
    explicit GuildDeclarationPanel(const OpenArgs& open) : Screen(open) {
        for (const char* button : {"Button_QX_0", "Button_Close_0"}) closeOnTap(button);
        // The text is read at the moment of the tap and sent as it stands, even if empty. The
        // window then closes without waiting for a reply, so a refusal can't be shown here.
        find<Button>("Button_QD_0").onTap([this] {
            sendRequest(Message(Network::MsgGuildPublicNoticeChangeRequest)
                            .string(find<TextField>("TextField_24").text()));
            close();
        });
    }
};

const ScreenOf<GuildDeclarationPanel> registered{"GuildDeclarationPanel"};

} // namespace
