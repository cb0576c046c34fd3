// The two small screens that lead to the escort.
#include "core/common_func.h"
#include "core/scene_func.h"
#include "logic/activity/escort.h"
#include "logic/notices/client_error.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/follow.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr int leastLevel = 70, escortNpc = 26, helpRow = 94, promptRow = 117;

// The notice spells out level 70 in its text, so it must be changed together with leastLevel. A
// player below that level keeps the dialog open.
void handOver(EntryDialogPanel& dialog) {
    if (HeroData::getLevel() < leastLevel)
        return g_client_errorcode_notify_with_str("您的等级不足！70级可以押镖！");
    // The dialog closes only if the escort screen was really added. Otherwise it stays, and the
    // player can tap again.
    if (addScene(*dialog.parent(), "YaBiaoPanel")) dialog.close();
}

void explain(EntryDialogPanel& dialog) { showHelp(dialog, helpText(helpRow)); }

// Both the dialog's base class and its registration below read this. It must stay above the
// registration, because globals within one source file are initialised in the order of their
// definitions.
const EntryDialog entry{.screen = {"YaBiaoExtPLGdetailPanel", nullptr, "YaBiaoExtPLGdetail"},
                        .buttons = {{"Button_YB", handOver}, {"Button_Ext", explain}},
                        .closeButton = "Button_Close"};

class YaBiaoExtPLGdetailPanel final : public EntryDialogPanel {
public:
    explicit YaBiaoExtPLGdetailPanel(const OpenArgs& open) : EntryDialogPanel(open, entry) {
        followNumber(find<Label>("Label_YBnum"), escortsLeft);
    }
};

// The core's reminder that escorts are left today. It uses the layout of the confirm dialog, but isn't one.
class JiaobiaoPanel final : public Screen {
public:
    explicit JiaobiaoPanel(const OpenArgs& open) : Screen(open) {
        CommonFunc::addCover(*this);
        const Value row = gdTips[promptRow], buttons = row["button"];
        find<Label>("Label_Title").setText(row["title"].text());
        find<Label>("Label_Content").setText(row["content"].text());
        // These belong to the borrowed layout and have no function in this reminder.
        for (const char* box : {"CheckBox_gouxuan", "CheckBox_Block1", "CheckBox_Block2"})
            find<CheckBox>(box).setEnabled(false);
        auto& count = layout().add<Label>("", 20);
        count.setName("Label_Left");
        count.setPosition({500, 250});

        auto &go = find<Button>("Button_QD"), &stay = find<Button>("Button_QX");
        go.setTitle(buttons[1]["name"].text());
        // The first entry names the go button and the last one the stay button: of three entries,
        // 1 and 3 are used. With a single entry the stay button keeps the title from the layout.
        if (buttons.length() > 1) stay.setTitle(buttons[buttons.length()]["name"].text());
        // Runs again after the constructor has ended. That works because count and go are
        // references, so the captures refer to the widgets and not to locals.
        const auto show = [&count, &go] {
            count.setText(format("剩余次数：%d次", escortsLeft()));
            setUsable(go, escortsLeft() != 0);
        };
        show();
        follow(*this, escortsLeft, show);
        go.onTap([this] {
            SceneFunc::teleportToNpc(escortNpc);
            close();
        });
        // The list type is spelled out because the pointers may differ in type, and a plain braced
        // list couldn't then be deduced.
        for (Widget* closes : std::initializer_list<Widget*>{&stay, &find<Button>("Button_Close"), &layout()})
            closeOnTap(*closes);
    }
};

const ScreenOf<YaBiaoExtPLGdetailPanel> dialog{entry.screen};
const ScreenOf<JiaobiaoPanel> prompt{{"JiaobiaoPanel", nullptr, "FloatPanel"}};

} // namespace
