/*
 * Offers entry to a road stage or a sweep of it, and shows what a sweep brought. The pop-up takes
 * its stage from the open values, fills in monsters, line-up, supplies and rewards, and then
 * watches the player's stock and counters to keep the supply labels current. Both buttons must
 * pass the same rebirth and level gates before a request goes out. A sweep is answered by an item
 * list message, which the pop-up turns into a table and hands to a second panel.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/activity/instances.h"
#include "logic/activity/road_rewards.h"
#include "logic/items/item_list.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/numbered.h"
#include "screens/parts/tip.h"

namespace {

constexpr int allStars = 3;

// A label that is red while the player is short of something.
struct Supply {
    Label& label;
    // Read when the label is bound, before show() can turn it red, so that the original colour can
    // come back. It must stay declared after label, which its initialiser uses.
    const Colour plain = label.colour();

    void show(const std::string& text, bool isShort) const {
        label.setText(text);
        label.setColour(isShort ? *g_get_color("r") : plain);
    }
};

std::int64_t ownStamina() { return HeroData::getProp(EntityProp::attr_physical_power); }
int ownTokens() { return CommonFunc::getItemCount(sweepToken); }

// The player taps a stage of the dominate road, and this pop-up offers to enter it or to sweep it. Its values
// are the event, chapter and number of the stage, and the most stars that the player has earned there.
class DominateRoadBarrier final : public Tip {
public:
    explicit DominateRoadBarrier(const OpenArgs& open)
        : Tip(open),
          event(static_cast<int>(open.value(1).num())), stage{static_cast<int>(open.value(2).num()),
                                                              static_cast<int>(open.value(3).num())} {
        const std::int64_t best = open.value(4).num();
        find<Image>("Image_54")
            .setPicture(format("data-a/ui/unplist/tianguan_main_map%d.jpg", stage.chapter));
        // Only the stars not yet earned are changed. With a best of 1, stars 2 and 3 get the other
        // picture and star 1 keeps the one from the layout.
        for (int star = 1; star <= allStars; ++star)
            if (star > best) find<Image>(format("Image_star%d", star)).setPicture("tianguanstar_sel.png");
        showMonsters();
        showLineup();
        showSupplies();
        // The list holds the changing values that showSupplies() reads. A new one used there must
        // be added here as well, or its label goes stale while the pop-up is open.
        follow(
            *this,
            [this] {
                // std::array deduces a single element type, so the int token count is widened to
                // match the 64-bit stamina.
                return std::array{ownStamina(), std::int64_t{ownTokens()}, eventCounter(event).x,
                                  eventCounter(EID::zzzl_sd).x, sweepsOfRoad()};
            },
            [this] { showSupplies(); });
        showItems(layout(), "box%d", rewardsIn(stage.row()["levelReward"]));
        offerButtons(best >= allStars);
        onMessage(Network::MsgItemListNotify, [this](MessageReader& in) { showSwept(in); });
    }

private:
    // Sweeping is offered only for a stage already won with all three stars. Otherwise the enter
    // button moves to the place of the sweep button.
    void offerButtons(bool sweeps) {
        auto &enter = find<Button>("Button_go"), &sweep = find<Button>("Button_sd");
        sweep.setEnabled(sweeps);
        if (!sweeps) enter.setPosition(sweep.position());
        // Only the gates are tested here. The challenge and stamina labels may be red, but they
        // don't stop the request.
        enter.onTap([this] {
            if (passesGates()) sendEntry(instanceRequest(event));
        });
        // The gates come before the token check, so a player who fails both is told about the
        // gate. The rewards arrive later, through showSwept().
        sweep.onTap([this] {
            if (!passesGates()) return;
            if (ownTokens() < tokensOfSweep) return g_client_errorcode_notify_with_str("扫荡令不足 ");
            sendOnce(FuncProp::zzzl_saodang, stage.chapter, stage.stage);
        });
    }

    // Reports the reason itself, so callers just return on false. Rebirths are tested first: if a
    // stage needs 1 rebirth and level 80, a player at level 90 without a rebirth gets the rebirth
    // message, which names both numbers.
    bool passesGates() const {
        const std::int64_t rebirths = gdEventData[event]["reborn"].num(),
                           level = gdEventData[event]["requirelvl"].num();
        if (roleRebirths() < rebirths)
            g_client_errorcode_notify_with_str(
                format(layout_errorcode["error_rebornopenfunction"].text(), rebirths, level));
        else if (HeroData::getLevel() < level)
            g_client_errorcode_notify_with_str(
                format(layout_errorcode["error_lvlopenfunction"].text(), level));
        else
            return true;
        return false;
    }

    // One counter runs through both kinds, bosses first, so 1 boss and 2 monsters fill monster_1
    // to monster_3. Entries for which the layout has no label are skipped.
    void showMonsters() {
        int line = 0;
        for (const char* kind : {"boss", "monster"})
            for (const Value& entry : stage.row()["allMonsters"][kind].list())
                if (auto* label = numbered<Label>(layout(), "monster_%d", ++line))
                    label->setText(format("%sx%d", g_get_monster_name(entry["sid"]), entry["cnt"]));
    }

    void showLineup() {
        const auto show = [this](const char* line, const std::string& name, const Value& entry) {
            auto& label = find<Label>(line);
            label.setText(name);
            // The count label is searched for inside its line, because the name Label_44 occurs
            // more than once in this layout.
            find<Label>("Label_44", &label).setText(format("X%d", entry["count"].num()));
        };
        // Entry 1 of the map's monsters is the minions and entry 2 the boss, which may be absent.
        // With a boss, it takes Label_33 and the minions move to Label_34; without one, the
        // minions take Label_33 and Label_34 is hidden.
        const Value minions = gdMaps[event]["monsters"][1], boss = gdMaps[event]["monsters"][2];
        find<Label>("Label_34").setVisible(bool(boss));
        show(boss ? "Label_34" : "Label_33", "敌方小怪", minions);
        if (boss) show("Label_33", g_get_monster_name(boss["id"]), boss);
    }

    void showSupplies() {
        // Shows what is left out of the total: 3 used of 5 gives 2/5. Once everything is used the
        // text is red, and the left part stops at 0 even if the used count exceeds the total.
        const auto showLeft = [](const Supply& supply, std::int64_t used, std::int64_t all) {
            supply.show(format("%d/%d", std::max<std::int64_t>(all - used, 0), all), used >= all);
        };
        showLeft(challenges, eventCounter(event).x, gdEventData[event]["datax"].num());
        showLeft(sweeps, eventCounter(EID::zzzl_sd).x, sweepsOfRoad());
        // Tokens and stamina show the price, not what the player owns. The stock only decides the
        // colour.
        tokens.show(format("%d", tokensOfSweep), ownTokens() < tokensOfSweep);
        const std::int64_t needed = stage.row()["reqpower"].num();
        stamina.show(format("%d", needed), ownStamina() < needed);
    }

    // The same message carries item lists of other kinds, so the leading number must be read first
    // and anything but a sweep is ignored. An empty list still opens the panel.
    void showSwept(MessageReader& in) {
        constexpr int sweepList = 0;
        if (in.int16() != sweepList) return;
        Value items = Value::table();
        for (const Reward& swept : readListedItems(in, BoundMark::OnlyOne)) {
            Value item = Value::table();
            item.set("sid", swept.item);
            item.set("cnt", swept.count);
            item.set("isBind", swept.bound);
            // Tables count from 1, so length() + 1 appends: the first item goes to 1, the second
            // to 2.
            items.set(items.length() + 1, item);
        }
        addPopup(*this, "DominateRoadSettlementPanel", {items});
    }

    const int event;
    const RoadStage stage;
    // Label_44 is looked up inside the enter button here, apart from the labels of that name in
    // the line-up.
    const Supply challenges{find<Label>("Label_challenges")}, sweeps{find<Label>("Label_sweeps")},
        tokens{find<Label>("num")}, stamina{find<Label>("Label_44", &find<Button>("Button_go"))};
};

// Shows the rewards of a sweep.
class DominateRoadSettlementPanel final : public Tip {
public:
    explicit DominateRoadSettlementPanel(const OpenArgs& open) : Tip(open) {
        setPosition(windowPlace);
        darkCover();
        // The value is the table built by showSwept(). Its keys must stay those that rewardsIn()
        // also reads from the stage's own rewards.
        showItems(layout(), "box%d", rewardsIn(open.value(1)));
        closeOnTap("yes");
    }
};

// Only a layout over a dark cover. Its owner removes it.
class DominateRoadBarrierPanel final : public Screen {
public:
    explicit DominateRoadBarrierPanel(const OpenArgs& open) : Screen(open) { darkCover(); }
};

const ScreenOf<DominateRoadBarrier> popup{"DominateRoadBarrier"};
// The first name must match the one that showSwept() passes to addPopup().
const ScreenOf<DominateRoadSettlementPanel> swept{
    {"DominateRoadSettlementPanel", nullptr, "DominateRoadSettlement"}};
const ScreenOf<DominateRoadBarrierPanel> bare{"DominateRoadBarrierPanel"};

} // namespace
