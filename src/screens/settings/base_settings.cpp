/*
 * Builds the basic settings page: two columns of switches, the player's id and four buttons along
 * the bottom. The rows are kept in constant lists without widget names; addColumn copies each row,
 * names its widgets by its place in the list and passes it to SwitchScreen. The buttons work from
 * waysOut in the same way, and leave decides whether to refuse, to ask first or to do nothing
 * more.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "logic/events/festival_events.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"
#include "screens/parts/questions.h"
#include "screens/settings/switch_screen.h"
#include "value/random.h"
#include "value/text.h"

namespace {

using namespace VLUserData;

constexpr int refusesFriends = 301, refusesTrades = 302;

// Turns the core's own switch, regardless of what was saved.
SwitchRow soundRow(const char* key, bool (*isSilent)(), void (*setSilent)(bool)) {
    // The new state is the opposite of what the core reports now, not of the saved value. The core
    // is asked again after the change, so the row gets the state that really applies.
    return {.key = key, .kept = SwitchRow::OnDevice, .decides = [=] {
                setSilent(!isSilent());
                return isSilent();
            }};
}

// The order matters: the third row gets CheckBox_Left3 and Label_Base3.
const std::vector<SwitchRow> leftRows = {
    soundRow(BGM_OFF, CommonFunc::isSilent, CommonFunc::setSilent),
    soundRow(EFFECT_OFF, CommonFunc::isEffectSilent, CommonFunc::setEffectSilent),
    {.key = CONTROL_OFF, .followed = CommonFunc::initControlPanel},
    {BEATTACK_EFFECT_OFF},
    {SHOW_BAGWARM},
    {HIDE_PHONEINFO},
    {HIDE_DEADEFFECT}};

const std::vector<SwitchRow> rightRows = {{.key = refusesFriends, .kept = SwitchRow::OnServer},
                                          {.key = refusesTrades, .kept = SwitchRow::OnServer},
                                          {SHOW_MONSTERNAME},
                                          {SHOW_ITEMNAME},
                                          {"team_invite_set"}};

// A question of 0 means that the button leads to no question and no change of scene.
struct WayOut {
    int question = 0, scene = 0;
    bool needsOwnServer = false;
};
// In the order of Button_down1 to Button_down4. The callbacks keep references to these entries,
// which works because the array lasts as long as the program.
constexpr WayOut waysOut[] = {{130, 0, true}, {132, 3}, {131, 1, true}, {}};

// Marks the festivals' pages as not viewed, for the next player.
void markFestivalPages() {
    UnviewedPages& pages = *unviewedPages;
    pages.g_d_os_Summer_tehui = pages.g_d_os_Summer_Cj = pages.g_d_os_Summer_doubelExp = true;
    pages.g_d_os_Valentine_JinZhu = pages.g_d_os_Valentine_doubelExp = true;
    pages.g_d_os_midAutumnFestival_JinZhu = pages.g_os_midAutumnFestival_shuangbei = true;
}

class SettingBasePanel final : public SwitchScreen {
public:
    explicit SettingBasePanel(const OpenArgs& open) : SwitchScreen(open) {
        for (int number = 0; const WayOut& way : waysOut)
            find<Button>(format("Button_down%d", ++number)).onTap([this, &way] { leave(way); });
        const std::int64_t id = HeroData::getPID();
        find<Label>("Label_pid").setText(format("玩家ID:%d", id));
        // Puts random digits before and after the id: 57, 1234 and 8 are shown as 5712348.
        find<Label>("Label_id").setText(format("%d%d%d", randomBetween(10, 100), id, randomBetween(0, 10)));
        addColumn(leftRows, SystemFunc::getLayoutValue("ui_setting_base_left_label_size") - 1,
                  "CheckBox_Left%d", "Label_Base%d");
        addColumn(rightRows, SystemFunc::getLayoutValue("ui_setting_base_right_label_size"),
                  "CheckBox_Right%d", "Label_Baseright%d");
    }

private:
    void addColumn(const std::vector<SwitchRow>& column, std::int64_t count, const char* box,
                   const char* label) {
        for (int number = 0; SwitchRow row : column) {
            // The layout decides how many rows exist. With a count of 3, the fourth row and those
            // after it are not added, so find is not asked for their widgets.
            if (++number > count) return;
            row.box = format(box, number);
            row.labels = {format(label, number)};
            addSwitch(std::move(row));
        }
    }

    void leave(const WayOut& way) {
        markFestivalPages();
        // Checked before the question, so that a player on a cross server gets the error instead
        // of being asked.
        if (way.needsOwnServer && isOnCrossServer())
            return g_client_errorcode_notify("error_CrossServerCantuse");
        if (!way.question) return;
        openFloatPanel(*this, way.question, onYes([&way] { CommonFunc::switchScene(way.scene); }));
    }
};

const ScreenOf<SettingBasePanel> registered{"SettingBasePanel"};

} // namespace
