// The dialogs for entering the demon tower, the sky tower and the sky ladder.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/welfare_marks.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/store.h"
#include "logic/tables/layout_fun.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

const EntryDialog demonTower{.screen = "TipsWanMoTaPanel", .buttons = {}, .showsMain = true};

// There is a floor for every two rebirths, and the player can enter the one that fits. While the event runs,
// players who have finished the main quest line can also enter the top floor.
class DemonTowerDialog final : public EntryDialogPanel {
public:
    explicit DemonTowerDialog(const OpenArgs& open) : EntryDialogPanel(open, demonTower) {
        offerOwnFloor();
        // The two conditions are followed separately: rebirths move the open floor among the
        // seven, while the event and the quest line affect just the extra button.
        follow(*this, roleRebirths, [this] { offerOwnFloor(); });
        offerTop();
        follow(*this, isTopOpen, [this] { offerTop(); });
    }

private:
    static constexpr int floors = 7;

    void offerOwnFloor() {
        // Role rebirths of 0 give floor 1, 1 and 2 give floor 2, 3 and 4 give floor 3, and from 11
        // on it stays at 7. The other floor buttons are made unusable, including lower floors.
        const int own = std::min((roleRebirths() + 3) / 2, floors);
        for (int floor = 1; floor <= floors; ++floor) offer(floor, floor == own);
    }

    // The top floor is option 8, one past the regular floors. The old highlight is removed before
    // a new one may be added, so repeated calls do not stack effects and a closed floor loses its
    // glow.
    void offerTop() {
        Button& top = offer(floors + 1, isTopOpen());
        if (highlight) highlight->remove();
        if (isTopOpen()) highlight = addScaledEffect(top, Effect::buttonHighlight, 0.5f, 0.7f);
    }

    static bool isTopOpen() { return eventState(EID::wmt) != 0 && hasEndedMainLine(); }

    static bool hasEndedMainLine() {
        const auto main = [](const char* field) {
            return gdvorlen::get_sub_data("task", "current_task_list", QuestProp::line_Main, field).num();
        };
        // The id alone is not enough, as it already matches while the last quest is still in
        // progress. The quest must also have been handed in.
        return main("id") == lastMainQuest && main("state") == QuestProp::state_Submited;
    }

    // The option number serves twice, as the suffix of the button's name and as the choice sent
    // with the entry request, so the two numberings must stay the same.
    Button& offer(int option, bool isOpen) {
        Button& button = find<Button>(format("Button_ex%d", option));
        setUsable(button, isOpen);
        button.onTap([this, option] { enterByNpc(0, option)(*this); });
        return button;
    }

    NodeRef<> highlight;
};

constexpr const char* npcAnswer = "HandleMessageClickNPCFunctionScriptResponse";

// "Button_go" always talks to the tower's keeper, whichever NPC opened the dialog.
EntryDialog skyTower(const char* screen, int keeper, int ticket, int lastReward) {
    return {.screen = screen,
            .buttons = {{"Button_go", enterByNpc(keeper)}},
            .closeButton = "Button_Close_0",
            .showsMain = true,
            .icons = {{"Image_item1", {100102, 1}},
                      {"Image_item2", {120102, 1}},
                      {"Image_item3", {110102, 1}},
                      {"Image_item4", {lastReward, 1}}},
            .iconTips = TipsType::TAG_Tips,
            .windowSounds = true,
            .ticket = {"Label_count", ticket}};
}
// The two towers differ in screen, keeper, ticket and fourth reward. The remaining settings are
// shared through skyTower.
const EntryDialog skyTowers[] = {skyTower("lingxiaotaPanel", 11134, 51044, 50699),
                                 skyTower("lingxiaota1Panel", 11136, 51069, 51065)};

class SkyTowerDialog final : public EntryDialogPanel {
public:
    SkyTowerDialog(const OpenArgs& open, const EntryDialog& tower)
        : EntryDialogPanel(open, tower), ticket(tower.ticket.item) {}

    // The base panel handles the event first. If the NPC's answer then says that there are too few
    // tickets, the shop opens with this tower's own ticket, which was copied from its table row.
    void onEvent(const Event& event) override {
        constexpr int shopTab = 1;
        EntryDialogPanel::onEvent(event);
        if (event.is("msg_finish", npcAnswer) && event.value(1) == tooFewTickets)
            openScreen("ShopPanel", shopTab, ticket);
    }

private:
    const std::int64_t ticket;
};

const EntryDialog climb{
    .screen = "YCTTPanel",
    .buttons = {{"Button_Go", joinEvent(EID::yctt)},
                {"Button_OneKey", [](EntryDialogPanel&) { sendOnce(FuncProp::yctt_fast_finish); }}},
    .closeButton = "Button_Close"};

class TowerClimbDialog final : public EntryDialogPanel {
public:
    explicit TowerClimbDialog(const OpenArgs& open) : EntryDialogPanel(open, climb) {
        // Without this privilege the quick finish button is disabled and the go button is moved to
        // a new position.
        if (!g_is_getHasBuyPrivilege(3)) {
            find<Button>("Button_OneKey").setEnabled(false);
            find<Button>("Button_Go").setPosition({575, 91});
        }
        showFloor();
        // A change in the role's level can alter the colour of the needs. showFloor() also
        // rebuilds the reward rows, so it waits until the list is no longer being touched.
        follow(*this, roleLevelWeight, [this] { afterTouch(rewards, [this] { showFloor(); }); });
    }

    // The result is ignored: the floor is read afresh from the counter, whatever the answer was.
    void onAnswer(int function, int) override {
        if (function == FuncProp::yctt_fast_finish) showFloor();
    }

private:
    void showFloor() {
        // A counter of 0 means that no floor has been reached yet and is shown as floor 1. The
        // table has one row per floor, so with 100 rows floor 100 is still open and 101 counts as
        // finished.
        const std::int64_t floor = std::max<std::int64_t>(eventCounter(EID::yctt).y, 1);
        const bool isThrough = floor > static_cast<std::int64_t>(gdYCTTData.value().length());
        find<Label>("Label_Floor").setText(isThrough ? "已通关" : format("%d层", floor));
        // Both are cleared before the early return, or a finished tower would keep the needs and
        // rewards of its last floor.
        needs.setText("");
        rewards.clear();
        if (isThrough) return;

        const std::int64_t rebirths = gdYCTTData[floor]["req_reborn"].num(),
                           level = gdYCTTData[floor]["req_lvl"].num();
        // A floor that needs no rebirths uses the wording with the level alone.
        needs.setText(rebirths ? format(getLayoutString("common", "rebornAndLvl"), rebirths, level)
                               : format(getLayoutString("common", "rebornAndLvl2"), level));
        // Level and rebirths are judged together, so the text has one colour. The yes or no counts
        // as 1 or 0 against a need of 1.
        needs.setColour(needColour(roleHasBoth(rebirths, level), 1));
        for (const int item : {9, 50147, 50153}) showItem(rewards.addItem(), {item, 1});
    }

    // Both references are set before the constructor's body runs, which lets it call showFloor().
    Label& needs = find<Label>("Label_Level");
    ListView& rewards = find<ListView>("ListView_Reward");
};

const ScreenOf<DemonTowerDialog> demons{demonTower.screen};
const ScreensOf<SkyTowerDialog> skies{skyTowers};
const ScreenOf<TowerClimbDialog> climbing{climb.screen};

} // namespace
