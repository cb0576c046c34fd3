// Panels that open beside the core's chat window.
#include "core/enums.h"
#include "logic/client/user_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"

namespace {

using namespace VLUserData;

// The setting of each check box. A ticked box is stored as -1, a cleared one as its number.
constexpr const char* settings[] = {CHAT_TYPE_SYSTEM,      CHAT_TYPE_WORLD,       CHAT_TYPE_NEARBY,
                                    CHAT_TYPE_GROUP,       CHAT_TYPE_GUILD,       CHAT_TYPE_PRIVATE,
                                    CHAT_TYPE_HORN,        NO_AUTO_PLAY_VOICE_SJ, NO_AUTO_PLAY_VOICE_BH,
                                    NO_AUTO_PLAY_VOICE_ZD, NO_AUTO_PLAY_VOICE_SL};

class ChatSettingPanel final : public Screen {
public:
    explicit ChatSettingPanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        closeOnTap("Button_Close");
        int number = 0;
        for (const char* key : settings) offer(++number, key);
    }

private:
    void offer(int number, const char* key) {
        const auto stored = [key] { return savedForRole(key); };
        auto& box = find<CheckBox>("CheckBox_" + std::to_string(number));
        box.setTicked(stored() && stored().num() <= 0);
        box.onChange([=, &box](bool) {
            box.setTicked(stored().num() > 0);
            saveForRole(key, box.isTicked() ? -1 : number);
        });
    }

    void onClosed() override { showMainInterface(); }
};

// The server has no request for a report, so the name isn't sent anywhere.
class ChatReportPanel final : public Screen {
public:
    explicit ChatReportPanel(const OpenArgs& open) : Screen(open) {
        name.setPlaceholder(getLayoutString("common", "playerName"));
        name.setMaxLength(8);
        closeOnTap("Button_Close");
        find<Button>("Button_Confirm").onTap([this] {
            if (name.text().empty()) return uiNotify("", "", NameMissing);
            uiNotify("", "", Reported);
            close();
        });
    }

private:
    enum Notice { Reported = 11040, NameMissing = 11041 };
    TextField& name = find<TextField>("TextField_Input");
};

const ScreenOf<ChatSettingPanel> chatSettings{"ChatSettingPanel"};
const ScreenOf<ChatReportPanel> report{"ChatReportPanel"};

} // namespace
