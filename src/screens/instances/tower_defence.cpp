// Tower defence: the shop with two items on its map, the choice of a guard, and the final reward.
#include "core/common_func.h"
#include "core/items.h"
#include "logic/activity/instance_rewards.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/world/scene_props.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int attackCharm = 50032, doubleCharm = 50035;

// While it is open, it uses every new item at once.
class TowerDefencePanel final : public Screen {
public:
    explicit TowerDefencePanel(const OpenArgs& open) : Screen(open) {
        hideWithMainInterface();
        sell("Button_Tower1", 137, attackCharm);
        sell("Button_Tower2", 138, doubleCharm);
    }

    // Events from before the player has entered the game are ignored.
    void onEvent(const Event& event) override {
        if (!hasEnteredGame()) return;
        const std::int64_t item = event.value(2).num();
        // A new item comes with its own id in the event, so it can be used directly, whatever item
        // it is.
        if (event.is("msg_change", itemAdded)) requestItemUse(event.value(4).num(), item);
        // The next charm may arrive before the last one has been used.
        const bool hasGrown = event.is("msg_change", itemCounted) && event.value(1) == Opcode::Op_Item;
        // When only the count of an item grows, its id is looked up by the kind of item. This is
        // limited to the two charms, so other items that the player collects aren't used up here.
        if (hasGrown && (item == attackCharm || item == doubleCharm))
            requestItemUse(Items::getItemIID(item), item);
    }

private:
    void sell(const char* button, int question, int item) {
        // `question` and `item` are copied, because the handlers run long after sell() has
        // returned. Nothing is bought until the player confirms.
        find<Button>(button).onTap([=, this] {
            openFloatPanel(*this, question, [item](bool confirmed) {
                constexpr int shop = 2;
                if (!confirmed) return;
                sendRequest(Message(Network::MsgBuyItemInShopRequest).int32(shop).int32(item).int32(1));
            });
        });
    }
};

// Only its own buttons close it.
class DefenceDialog : public Screen {
protected:
    explicit DefenceDialog(const OpenArgs& open) : Screen(open) {
        // The empty handler makes a tap outside do nothing.
        closeOnTouchOutside([] {});
        find<Button>("Button_Close").onTap([this] { leave(); });
    }

    // The buttons of the dialogs below end here too, so the main interface comes back whichever of
    // them is used.
    void leave() {
        close();
        showMainInterface();
    }
};

class GuardChoice final : public DefenceDialog {
public:
    explicit GuardChoice(const OpenArgs& open) : DefenceDialog(open) {
        // The new state of the box is ignored, so tapping a ticked box doesn't untick it.
        archer.onChange([this](bool) { choose(TowerDefence::PlaceArcher); });
        mage.onChange([this](bool) { choose(TowerDefence::PlaceMage); });
        find<Button>("Button_Cancel").onTap([this] { leave(); });
        find<Button>("Button_OK").onTap([this] { place(); });
    }

private:
    void choose(int chosen) {
        // Both ticks follow from `guard`, so the two boxes can't contradict each other or the
        // choice that is sent.
        guard = chosen;
        archer.setTicked(guard == TowerDefence::PlaceArcher);
        mage.setTicked(guard == TowerDefence::PlaceMage);
    }

    void place() {
        constexpr int noMarker = 1500;
        // 0 means that nothing has been chosen yet. The dialog stays open, so the player can still
        // choose.
        if (!guard) return uiNotify("", "", Error::Error_Select_Unit_NULL);
        // Without a marker the player gets a notice instead of a guard, but the dialog closes all
        // the same.
        const std::int64_t marker = CommonFunc::getTheAimID();
        if (marker)
            g_send_func_msg(TowerDefence::function, guard, marker);
        else
            uiNotify("", "", noMarker);
        leave();
    }

    CheckBox &archer = find<CheckBox>("CheckBox_GongJianShou"), &mage = find<CheckBox>("CheckBox_FaShi");
    int guard = 0;
};

// Levels 35 to 50 are band 1, and each five levels after that are one more, up to band 5 for 66 to
// 70. Level 63 gives (63 - 51) / 5 + 2 = 4. All other levels, low or high, share band 6.
int levelBand(int level) {
    if (level < 35 || level > 70) return 6;
    return level <= 50 ? 1 : (level - 51) / 5 + 2;
}

class DefenceReward final : public DefenceDialog {
public:
    explicit DefenceReward(const OpenArgs& open) : DefenceDialog(open) {
        const std::int64_t earned = HeroData::getProp(EntityProp::attr_tafang_exp);
        // The band names the column to add up: at level 63 it is "exp4".
        const std::int64_t all =
            expOfWaves(gdExpMapInfo.value(), format("exp%d", levelBand(HeroData::getLevel())));
        find<Label>("Label_GetExpValue").setNumber(earned);
        const std::int64_t lost = std::max<std::int64_t>(all - earned, 0); // charms can earn more than all
        find<Label>("Label_LostExpValue").setNumber(lost);
        // Options count from 1 in the widgets and in the request, but the factors count from 0.
        for (int option = 1; option <= std::ssize(TowerDefence::factors); ++option) {
            find<Label>(format("Label_ExpValue%d", option))
                .setNumber(earned * TowerDefence::factors[option - 1]);
            find<Button>(format("Button_Get%d", option)).onTap([this, option] {
                // The pending claim is recognised without its option, so while one claim is on its
                // way a different option isn't sent either.
                sendUnlessPending({TowerDefence::function, {TowerDefence::Claim}},
                                  functionRequest(TowerDefence::function, TowerDefence::Claim, option));
                leave();
            });
        }
    }
};

const ScreenOf<TowerDefencePanel> onMap{"TowerDefencePanel"};
const ScreenOf<GuardChoice> choice{"TowerDefenceSelectUnitPanel"};
const ScreenOf<DefenceReward> reward{"TowerDefenceExitPanel"};

} // namespace
