/*
 * Lists mount looks in two tabs and lets the player preview or wear them. The tab number doubles
 * as the base of the look numbers, so entry k of a tab is look group + k throughout. A tap goes
 * through tryOn(), which updates the parent's picture and may send a request; the answer leads
 * back to refreshLayer(), which reads the worn look afresh.
 */
#include "core/tables.h"
#include "logic/companions/mount.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "screens/mounts/mount_stand.h"
#include "screens/parts/appearance_list.h"
#include "screens/tabs/tab_screen.h"

namespace {

// A group is identified by the number before its first look.
constexpr int gradeLooks = 0, rareLooks = rareMountLooks;

int sizeOf(int group) {
    if (group == gradeLooks) return static_cast<int>(gdHorseJinJie["maxLV"].num());
    // The rare list reaches up to the last owned look, so gaps before it are listed too: if that
    // look is rareLooks + 5, there are 5 entries. This relies on the owned looks being in
    // ascending order. With grade looks alone the difference is not positive, and the list is
    // empty.
    const std::vector<int> owned = ownedMountLooks();
    return owned.empty() ? 0 : std::max(0, owned.back() - rareLooks);
}

// A tap previews any look, and also puts it on if the player owns it.
class HorseMagicPanel final : public TabScreen {
public:
    explicit HorseMagicPanel(const OpenArgs& open) : TabScreen(open) {
        addTab(gradeLooks, find<Button>("Button_Common"));
        addTab(rareLooks, find<Button>("Button_Rare"));
        refreshLayer();
    }

    void onEvent(const Event& heard) override {
        if (heard.is("msg_change", "HandleHorseHuanHuaAck")) refreshLayer();
    }

private:
    void tapped(int number) override {
        // Stores the new group and leaves at once if it was already shown, which keeps the scroll
        // position.
        if (std::exchange(group, number) == number) return;
        view.scrollTo({});
        refreshLayer();
    }

    void refreshLayer() {
        light(group);
        worn = static_cast<int>(HeroData::getProp(EntityProp::attr_horse_huanhua_model));
        list.choose(group == gradeLooks ? 1 : 0);
        list.show({.count = sizeOf(group),
                   .inUse = worn - group,
                   .owns = [this](int k) { return ownsMountLook(group + k); },
                   .name = [this](int k) { return gdHorseModel[group + k]["name"].text(); },
                   .icon = [this](int k) { return gdHorseModel[group + k]["icon"].text(); },
                   .link = [this](int k) { addPopup(*this, "HorseShowAttributePanel", {group + k}); },
                   .tapped = [this](int k) { tryOn(group + k); },
                   .cell = "HorseLookCell",
                   .showsLocks = group == gradeLooks,
                   .greysLocked = false});
    }

    void tryOn(int look) {
        if (auto* stand = dynamic_cast<MountStand*>(parent())) {
            stand->reloadHorseModel(look);
            stand->refreshNameAndLevel(look);
        }
        // Tapping the worn look still previews it but sends nothing.
        if (ownsMountLook(look) && look != worn)
            sendRequest(Message(Network::MsgHorseHuanHuaReq).int32(look));
    }

    int group = gradeLooks, worn = 0;
    // Must stay declared before list, which is constructed from it.
    TableView& view = find<TableView>("TableView_Looks");
    AppearanceList list{view};
};

const ScreenOf<HorseMagicPanel> registered{"HorseMagicPanel"};

} // namespace
