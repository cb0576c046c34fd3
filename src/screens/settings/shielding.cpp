// Settings for what the core hides in the world: the hub's tab, and the screen with two columns.
#include "core/alive_ghost_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "logic/text/colour.h"
#include "screens/settings/switch_screen.h"
#include "value/text.h"

namespace {

using namespace VLUserData;

// Closing saves the settings in the base class first, so the message goes out when the new values
// are already written.
class ShieldingScreen : public SwitchScreen {
protected:
    using SwitchScreen::SwitchScreen;

    void onClosed() override {
        SwitchScreen::onClosed();
        uiMessage("Need_refresh_QuickShieldBtn");
    }
};

// The position in this list, counted from 1, is the number in the names of the check box and its
// label. HIDE_ALL has to stay first, because the constructor makes the first row the master
// switch.
const Key shields[] = {HIDE_ALL,
                       HIDE_SETTING,
                       SHOW_MY_GUILD_PLAYER,
                       HIDE_NOMAL_MONSTER,
                       HIDE_ELITE_MONSTER,
                       HIDE_SKILL_EFFECT,
                       HIDE_HERO,
                       HIDE_DOG,
                       HIDE_WING,
                       HIDE_HEADNAME,
                       HIDE_HERONAME,
                       HIDE_DOGNAME,
                       GUAJI_HUICHENGJUAN_SHOW,
                       GUAJI_SUIJIJUAN_SHOW,
                       USE_DEFAULT_EQUIP,
                       HIDE_ARTIFACT};

class SettingShieldPanel final : public ShieldingScreen {
public:
    explicit SettingShieldPanel(const OpenArgs& open) : ShieldingScreen(open) {
        for (int number = 1; const Key& key : shields) {
            SwitchRow row{key, format("CheckBox_%d", number), {format("Label_Shield%d", number)}};
            // The callback runs after the new value is stored, so followMaster reads the state
            // that the player has just chosen.
            if (number++ == 1) row.followed = [this] { followMaster(); };
            addSwitch(std::move(row));
        }
    }

private:
    // Copies the state of HIDE_ALL to the other rows, except HIDE_DOGNAME, which keeps its own.
    // Calling store sets the values and boxes but runs no callback, so this can't start itself
    // again.
    void followMaster() {
        for (const Key& key : shields)
            if (key != HIDE_DOGNAME) store(key, isOn(HIDE_ALL));
    }
};

struct Column {
    const char *side, *layoutSide;
    std::vector<Key> keys; // the master switch first
    int ticksUpTo = 0;     // the last row that the master switch turns on with itself
};
// The callbacks of the rows keep references into this table, which works because it lives as long
// as the program. Row numbers start at 1, so row 3 uses keys[2].
const Column columns[] = {
    {"Left",
     "left",
     {HIDE_SETTING, SHOW_MY_GUILD_PLAYER, SHOW_MY_SOCIAL_PLAYER, USE_DEFAULT_EQUIP, NPC_DEFAULT_EQUIP}},
    {"Right",
     "right",
     {HIDE_EYE_SETTING, HIDE_WING, HIDE_HEADNAME, HIDE_PET, HIDE_DOG, HIDE_GUILD, HIDE_MONSTER},
     5}};

// The layout value can shorten a column but not extend it beyond its keys: if it asks for 9 rows
// on the right, 7 are made.
int rowCount(const Column& column) {
    const auto wanted =
        SystemFunc::getLayoutValue(format("ui_setting_battle_%s_label_size", column.layoutSide));
    return static_cast<int>(std::min<std::int64_t>(wanted, std::ssize(column.keys)));
}

// The rows of a column can only be changed while its master switch is on.
class SettingBattlePanel final : public ShieldingScreen {
public:
    explicit SettingBattlePanel(const OpenArgs& open) : ShieldingScreen(open) {
        for (const Column& column : columns) {
            for (int row = 1; row <= rowCount(column); ++row) addRow(column, row);
            showLocks(column);
        }
    }

private:
    Label& label(const Column& column, int row) {
        return find<Label>(format("Label_%s%d", column.side, row));
    }
    static std::string box(const Column& column, int row) {
        return format("CheckBox_%s%d", column.side, row);
    }

    void addRow(const Column& column, int row) {
        const Key& key = column.keys[row - 1];
        label(column, row)
            .setText(SystemFunc::getString(format("ui_setting_battle_%s_label%d", column.layoutSide, row)));
        addSwitch({.key = key, .box = box(column, row), .followed = [this, &column, &key, row] {
                       // The order matters: the master's rows and HIDE_EYE_OPEN are stored before
                       // refreshName, so that names are refreshed with the new values.
                       if (row == 1) followMaster(column);
                       if (key == HIDE_EYE_SETTING) store(HIDE_EYE_OPEN, isOn(key));
                       if (key == HIDE_EYE_SETTING || key == HIDE_HEADNAME) AliveGhostFunc::refreshName();
                   }});
    }

    // Turning the master off clears all rows below it. Turning it on ticks only rows 2 to
    // ticksUpTo: on the right these are HIDE_WING to HIDE_DOG, while HIDE_GUILD and HIDE_MONSTER
    // stay as they are. On the left the limit is 0, so no row is ticked.
    void followMaster(const Column& column) {
        const bool on = isOn(column.keys[0]);
        for (int row = 2; row <= rowCount(column); ++row)
            if (!on || row <= column.ticksUpTo) store(column.keys[row - 1], on);
        showLocks(column);
    }

    // Needed once after the rows are added and again after each change of the master, since the
    // locks depend on its stored value and not on the boxes.
    void showLocks(const Column& column) {
        const bool on = isOn(column.keys[0]);
        for (int row = 2; row <= rowCount(column); ++row) {
            label(column, row).setColour(*g_get_color(on ? "w" : "gray"));
            find<CheckBox>(box(column, row)).setTouchable(on);
        }
    }
};

const ScreenOf<SettingShieldPanel> tab{"SettingShieldPanel"};
const ScreenOf<SettingBattlePanel> battle{"SettingBattlePanel"};

} // namespace
