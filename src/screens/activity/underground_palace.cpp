// The underground palace: its entry, the list of its bosses, and the tip that leads there.
#include "core/common_func.h"
#include "logic/activity/boss_lists.h"
#include "logic/events/open_server_events.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/tables/static_data.h"
#include "logic/text/time_text.h"
#include "screens/activity/boss_hunt.h"
#include "screens/activity/entry_dialog.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"

#include <algorithm>

namespace {

const EntryDialog palace{.screen = "TipsdixiaPanel",
                         .buttons = {},
                         .travelEvent = "msg_change",
                         .travelSource = "HandleMessageMapTransferNotify"};

// Lets the player choose between two tiers and shows the rewards of the chosen one. The tier set
// by the floor buttons is also what the go button sends.
class PalaceDialog final : public EntryDialogPanel {
public:
    explicit PalaceDialog(const OpenArgs& open) : EntryDialogPanel(open, palace) {
        showNeeds();
        follow(*this, HeroData::getLevel, [this] { showNeeds(); });
        // Level 75 and above is given the second tier to begin with, and a lower level the first.
        offerFloors({"Button_15", "Button_16"}, HeroData::getLevel() >= upperLevel ? 2 : 1,
                    [this](int chosen) { showTier(chosen); });
        // Tiers count from 1 here but from 0 in the request, so the first tier is sent as 0 and
        // the second as 1.
        find<Button>("Button_go").onTap([this] { sendEntry(functionRequest(FuncProp::GoToDXGD, tier - 1)); });
    }

private:
    static constexpr int upperLevel = 75;

    // Called again when the level changes, so the colours keep up while the dialog is open. The
    // tier already chosen is left alone.
    void showNeeds() {
        constexpr int lowerLevel = 50;
        constexpr Colour green{50, 205, 50};
        find<Label>("Label_30").setColour(needColour(HeroData::getLevel(), lowerLevel, green));
        find<Label>("Label_29").setColour(needColour(HeroData::getLevel(), upperLevel, green));
    }

    void showTier(int chosen) {
        static const std::vector<Reward> rewards[] = {{{100039, 1}, {120039, 1}, {110039, 1}, {51020, 1}},
                                                      {{100048, 1}, {120048, 1}, {110048, 1}, {51020, 1}}};
        tier = chosen;
        showItems(layout(), "Image_icon%d", rewards[tier - 1], {.tip = TipsType::TAG_Tips});
    }

    int tier = 1;
};

// A map lists its bosses by monster id, while their state and return time are kept under an event
// id. This turns the one into the other.
Value eventOfBoss(std::int64_t monster) { return map_instance_get_world_mon_id(static_cast<int>(monster)); }
bool isUp(std::int64_t monster) { return bossState(eventOfBoss(monster)) == 1; }

// Lists the living bosses first. The rows are sorted again only when the server sends an update.
class PalaceBosses final : public Screen {
public:
    explicit PalaceBosses(const OpenArgs& open) : Screen(open) {
        find<Image>("Image_31").onTap([this] { fold(); });
        fill();
        every(1, [this] { showStates(); });
    }

    void onEvent(const Event& event) override {
        hunt.onEvent(event);
        // The update may change which bosses are alive, so the rows are built anew. That waits for
        // the end of a touch, as clearing the list would remove the row under the finger.
        if (event.is("msg_change", "HandleMessageSyncWorldBossNotifyEx"))
            afterTouch(list, [this] { fill(); });
    }

private:
    // Rebuilds the bosses and the rows together, in the same order. showStates() pairs them by
    // index, so neither may be changed without the other.
    void fill() {
        bosses.clear();
        // Takes the monsters placed on the current map and keeps those marked as bosses. A map
        // without bosses gives an empty list.
        for (const Value& place : gdMaps[SceneFunc::getCurrentMapID()]["monsters"].list())
            if (gdMonsters[place["id"].num()]["isBoss"] == 1) bosses.push_back(place["id"].num());
        // The partition is stable, so the map's order holds within both groups: if B and D of A,
        // B, C, D are alive, the rows read B, D, A, C.
        std::ranges::stable_partition(bosses, isUp);
        list.clear();
        for (const std::int64_t boss : bosses) {
            Widget& row = list.addItem();
            find<Label>("Label_name", &row).setText(gdMonsters[boss]["name"].text());
            find<Button>("Button_50", &row).setTouchable(false); // so that a tap reaches the row
            hunt.offer(row, row.seek("Image_select"), boss);
        }
        showStates();
    }

    // Runs each second and changes the contents of the rows but not their order, so a boss that
    // returns gets its button enabled in place.
    void showStates() {
        for (std::size_t k = 0; k < bosses.size(); ++k) {
            const Node* row = list.items()[k].get();
            const bool up = isUp(bosses[k]);
            const std::int64_t event = eventOfBoss(bosses[k]).num();
            const Value back =
                gdvorlen::get_sub_data("activity", "world_boss_list_ex", event, "world_boss_Time");
            Label& wait = find<Label>("Label_time", row);
            // The return time is absolute, so the world time is subtracted to get the wait. It is
            // written for living bosses too, but hidden there.
            wait.setText(clockText(back.num() - CommonFunc::getWorldTime()));
            wait.setVisible(!up);
            find<Button>("Button_50", row).setEnabled(up);
        }
    }

    void fold() {
        isFolded = !isFolded;
        find<Image>("Image_29").setVisible(!isFolded);
        find<Image>("Image_31").setPicture(isFolded ? "weizhi_shensuo.png" : "weizhi_shensuo_sel.png");
    }

    ListView& list = find<ListView>("ListView_30");
    std::vector<std::int64_t> bosses; // by row
    BossHunt hunt;
    bool isFolded = false;
};

// Offers three ways on: to the guard who leads to the palace, to the personal bosses, and to the
// gift packs while they can be bought.
class PalaceTip final : public Screen {
public:
    explicit PalaceTip(const OpenArgs& open) : Screen(open) {
        constexpr int guard = 11121, personalBossesPage = 2;
        find<Button>("Button_1").onTap([] { SceneFunc::teleportToNpc(guard); });
        find<Button>("Button_2").onTap([] { openScreen("BossPanel", personalBossesPage); });
        find<Button>("Button_3").onTap(openGift);
        offerGift();
        follow(
            *this, canBuyPacks, [this] { offerGift(); }, 1);
        closeOnTap(layout());
    }

private:
    // The two images exclude each other, and the button follows the first. The state is followed
    // as well, so a sale that ends while the tip is open disables the button.
    void offerGift() {
        find<Image>("Image_12").setVisible(canBuyPacks());
        find<Image>("Image_12_0").setVisible(!canBuyPacks());
        find<Button>("Button_3").setEnabled(canBuyPacks());
    }

    static void openGift() {
        const Value pages = gdOpenServerTime["panelstr"];
        // Searches the pages from the last to the first, counting from 1. Of three pages with the
        // match in second place it tests 3, then 2, and stops at 2. If none matches, page ends at
        // 0.
        std::size_t page = pages.length();
        while (page > 0 && !pages[page].isText("OS_tehuiPanel")) --page;
        // Set before the screen is opened, so that the flag is already there when the screen is
        // built.
        sharedState->g_is_need_turn_to_tehui_equip = true;
        openScreen("OS_meiriPanel", 0, page);
    }

    void onClosed() override { showMainInterface(); }
};

const ScreenOf<PalaceDialog> dialog{palace.screen};
const ScreenOf<PalaceBosses> bossList{"Tipsdixia2Panel"};
const ScreenOf<PalaceTip> tip{"Tipsdixia1Panel"};

} // namespace
