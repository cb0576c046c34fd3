/*
 * Connects check boxes to settings that are kept for the role, on the device or by the server. A
 * tap reaches change, either directly with the state of the box or through flip, which works out
 * the new state. There the skill is checked, the value stored or sent, the box set and the row's
 * callback run. Rows kept by the server are ticked at once and compared with the player's property
 * again when an answer arrives or fails to.
 */
#include "screens/settings/switch_screen.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"

namespace {

constexpr int skillNotLearned = 45;

bool lacksSkill(const SwitchRow& row) {
    return row.skillType && !CommonFunc::bollSkillLearned(row.skillType);
}

} // namespace

// The callbacks hold a reference to the row inside the deque, where appending further rows doesn't
// move it. A vector could leave them dangling.
CheckBox& SwitchScreen::addSwitch(SwitchRow row) {
    auto& box = find<CheckBox>(row.box);
    const Shown& shown = rows.emplace_back(Shown{std::move(row), box});
    box.setTicked(valueOf(shown.row) > 0 && !lacksSkill(shown.row));
    box.onChange([this, &shown](bool ticked) {
        if (shown.row.turn == SwitchRow::Flips) return flip(shown);
        change(shown, ticked);
    });
    for (const std::string& label : shown.row.labels)
        find<Label>(label).onTap([this, &shown] { flip(shown); });
    return box;
}

std::int64_t SwitchScreen::playerId() { return HeroData::getPID(); }

std::int64_t SwitchScreen::stored(const Key& key) const { return UserData::getSubData(role, key).num(); }

void SwitchScreen::store(const Key& key, std::int64_t value) {
    UserData::setSubData(role, key, value);
    for (const Shown& shown : rows)
        if (shown.row.key == key) shown.box.setTicked(value > 0);
}

void SwitchScreen::onAnswer(int function, int) {
    if (function == FuncProp::player_setting) showServerSettings();
}

void SwitchScreen::onNoAnswer(const Message& request) {
    if (RequestKind(FuncProp::player_setting).covers(request)) showServerSettings();
}

// A box shows its new state immediately. This takes it back if the server has refused or not answered.
void SwitchScreen::showServerSettings() {
    // Rows whose own request is still pending are skipped, so the answer for one setting doesn't
    // take back a newer tap on another.
    for (const Shown& shown : rows)
        if (shown.row.kept == SwitchRow::OnServer &&
            !isPending({FuncProp::player_setting, {shown.row.key.number()}}))
            shown.box.setTicked(valueOf(shown.row) > 0);
}

void SwitchScreen::onClosed() { UserData::saveData(); }

std::int64_t SwitchScreen::valueOf(const SwitchRow& row) const {
    if (row.kept == SwitchRow::OnServer) return HeroData::getProp(static_cast<int>(row.key.number()));
    return row.kept == SwitchRow::OnDevice ? UserData::getData(row.key).num() : stored(row.key);
}

void SwitchScreen::flip(const Shown& shown) {
    // A decides function takes precedence, and the stored value is then not looked at.
    if (shown.row.decides) return change(shown, shown.row.decides());
    const std::int64_t value = valueOf(shown.row);
    if (value < 0) return shown.box.setTicked(false);
    change(shown, value == 0);
}

void SwitchScreen::change(const Shown& shown, bool on) {
    const SwitchRow& row = shown.row;
    // Without the skill nothing is stored or sent, and the callback doesn't run.
    if (lacksSkill(row)) {
        shown.box.setTicked(false);
        uiNotify("", "", skillNotLearned);
        if (row.writesFile) UserData::saveData();
        return;
    }
    const int value = on ? 1 : 0;
    if (row.kept == SwitchRow::ForRole) store(row.key, value);
    if (row.kept == SwitchRow::OnDevice) UserData::setData(row.key, value);
    if (row.kept == SwitchRow::OnServer) g_send_func_msg(FuncProp::player_setting, row.key.number(), value);
    shown.box.setTicked(on);
    // Runs before the file is saved, so values that the callback stores are part of the same save.
    if (row.followed) row.followed();
    if (row.writesFile) UserData::saveData();
}
