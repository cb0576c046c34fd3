/*
 * Runs the wing screen directly on a GearView, without the GearScreen base: it upgrades once or
 * fifty times per tap, previews looks and asks for one to be worn. A successful upgrade leads to
 * refresh, a change of material or coins to showCosts, and a tap on a look to a preview and, if it
 * is reached, a request. The two check boxes decide how many upgrades are asked for and whether
 * gold may be used.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/count_text.h"
#include "screens/magic_gear/gear_view.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/still_model.h"
#include "value/text.h"

#include <cmath>

namespace {

using namespace EntityProp;

constexpr int material = 40077, many = 50, lastLevel = 10, lastStar = 10, useGoldQuestion = 90, help = 31;
constexpr int lockedItems = 70499; // plus the level: the item whose tip a locked look offers

std::string valueOf(const Value& step, int row) {
    // Rows 1 to 4 read entries 2 to 5, with row 1 as a range.
    const Value entry = step["attr"][row + 1];
    if (row == 1) return format("%d-%d", entry["min"].num(), entry["max"].num());
    return row == 4 ? hundredthsText(entry["data"]) : std::to_string(entry["data"].num());
}

// An estimate, which assumes that each upgrade brings five points.
std::int64_t costOfMany(int level, int star, double exp) {
    double total = 0, left = many;
    // The loop also stops at the end of the table, so near the top fewer than fifty upgrades are
    // priced.
    while (left > 0 && level <= gdWingUpgrade["MaxLevel"].num()) {
        const Value step = gdWingUpgrade[level][star];
        // Points already held shorten the first step alone, since exchange leaves zero for the
        // next. With 40 of 100 held, 12 upgrades finish the star and 38 are left.
        const double upgrades = std::min(left, (step["exp"].real() - std::exchange(exp, 0)) / 5);
        total += step["money"].real() * upgrades;
        left -= upgrades;
        // After the last star of a level the count goes on at star 1 of the next.
        if (++star <= gdWingUpgrade[level]["MaxStar"].num()) continue;
        star = 1;
        ++level;
    }
    return std::llround(total);
}

// The older wing screen, with stars. Its requests have answers of their own.
class WingPanel final : public Screen {
public:
    explicit WingPanel(const OpenArgs& open) : Screen(open) {
        view.showHidden(HeroData::getProp(attr_hideWings) > 0);
        showItem(find<Widget>("Image_material"), {material, 1});
        showItem(find<Widget>("Image_money"), {ItemProp::Things_money, 1});
        // The buttons move into the still panel, so they disappear with it when the moving figure
        // is shown.
        for (const char* name : {"Button_Show", "Button_Hide"})
            find<Button>(name).setParent(find<Widget>("Panel_still"));
        fifty.onChange([this](bool) { showCosts(); });
        find<Button>("wingPanelDevelop1").onTap([this] {
            sendUnlessPending(
                Network::MsgItemOperationRequestWingUpgrade,
                Message(Network::MsgItemOperationRequestWingUpgrade).int32(count()).int32(useGold.isTicked()),
                {Outcome::message(Network::MsgItemOperationResponseWingUpgrade)});
        });
        onMessage(Network::MsgItemOperationResponseWingUpgrade, [this](MessageReader& in) {
            const std::int64_t result = in.int16();
            if (result == Error::Success) refresh();
            // Agreeing just ticks the box; nothing is sent until the upgrade button is tapped
            // again.
            if (result == Error::NotEnoughItem)
                askFirst(*this, useGoldQuestion, [this] { useGold.setTicked(true); });
        });
        onMessage(Network::MsgItemOperationResponseSetWing, [this](MessageReader& in) {
            // The look comes from asked, set by tapLook before sending, because only a result is
            // read from the message.
            if (in.int16() == Error::Success && asked) view.markInUse(asked);
        });
        refresh();
        follow(
            *this, [] { return std::pair(heldMaterial(), ownCoins()); }, [this] { showCosts(); });
    }

private:
    static int level() { return HeroData::getPropOr(attr_wing_level, 1); }
    static int star() { return HeroData::getPropOr(attr_wing_star, 1); }
    // The level sits above the low 16 bits: tapLook sends look 3 as 3 << 16 | 1, which is 196609,
    // and the shift brings back 3.
    static int wornLevel() { return HeroData::getProp(attr_player_wings) >> 16; }
    static std::string nameOf(int level) { return gdWingUpgrade[level]["name"].text(); }
    static Value step() { return gdWingUpgrade[level()][star()]; }
    static Value nextStep() {
        // After the last star this falls through to star 1 of the next level; past the last level
        // the result is empty.
        const Value next = gdWingUpgrade[level()][star() + 1];
        return next ? next : gdWingUpgrade[level() + 1][1];
    }
    static int heldMaterial() { return CommonFunc::getItemCount(material); }
    int count() const { return fifty.isTicked() ? many : 1; }

    void refresh() {
        // The preview is redrawn for a new level, so a new star by itself keeps a look that is
        // being tried on.
        if (std::exchange(shownLevel, level()) != level()) preview(level());
        view.showRank(nameOf(level()), star());
        showAttributes();
    }

    void showAttributes() {
        // Level 10 with star 10 and a missing next step both count as the top, which removes the
        // upgrade panel.
        const bool isTop = level() > lastLevel || (level() == lastLevel && star() >= lastStar) || !nextStep();
        // Levels 1 to 4 have two rows, 5 to 7 three, and from 8 on four; the remaining rows show
        // their locked text instead.
        const int rows = level() < 5 ? 2 : level() < 8 ? 3 : 4;
        for (int i = 1; Node* row = numbered(layout(), "Panel_row%d", i); ++i) {
            row->setVisible(i <= rows);
            if (Node* locked = numbered(layout(), "wingPanelNotAttrWord%d", i)) locked->setVisible(i > rows);
            find<Label>("Label_now", row).setText(valueOf(step(), i));
            find<Label>("Label_next", row).setText(isTop ? "MAX" : valueOf(nextStep(), i));
        }
        find<Widget>("Panel_upgrade").setEnabled(!isTop);
        find<Widget>("Image_6").setVisible(isTop);
        const std::int64_t exp = HeroData::getProp(attr_wing_exp), needed = step()["exp"].num();
        showProgress(find<ProgressBar>("wingPanelExpBar"), exp, needed);
        find<Label>("wingPanelExpNum").setText(format("%d/%d", exp, needed));
        showCosts();
    }

    void showCosts() {
        showNeed(find<Label>("Label_material"), heldMaterial(), count());
        auto& money = find<Label>("Label_money");
        money.setNumber(fifty.isTicked() ? costOfMany(level(), star(), HeroData::getProp(attr_wing_exp))
                                         : step()["money"].num());
        money.setColour(needColour(ownCoins(), 10000 * count()));
    }

    void showPicture(int level) {
        // The star belongs to the player's own level, so it is fitted to the stars that the
        // previewed level has.
        const Value stars = gdWingUpgrade[std::min<int>(level, gdWingUpgrade.value().length())];
        showStill(view.picture(), "wings",
                  stars[std::max(1, std::min<int>(star(), stars.length()))]["model"].text());
    }

    void preview(int look) {
        showPicture(look);
        AnimElementPanel* figure = view.figure();
        if (!figure) return;
        // With the looks open and none tapped yet, the figure wears the current dress instead of
        // the given look.
        if (view.showsLooks() && !tappedLook)
            figure->setWingCurrentDress();
        else
            figure->setWing(look);
    }

    void showFigure(bool on) {
        view.showFigure(on);
        preview(view.showsLooks() && tappedLook ? tappedLook : level());
    }

    void showLooks(bool on) {
        view.showLooks(on);
        if (on) {
            listLooks();
            showPicture(wornLevel());
        }
        // Leaving the looks, or having a moving figure, returns to the still picture; showFigure
        // then draws that picture again for the new pane.
        if (!on || view.figure()) showFigure(false);
        // Ticks are cleared on a change of pane, so a large or gold-spending upgrade has to be
        // chosen anew.
        fifty.setTicked(false);
        useGold.setTicked(false);
        showCosts();
    }

    void listLooks() {
        view.listLooks({.count = static_cast<int>(gdWingUpgrade["MaxLevel"].num()),
                        .inUse = wornLevel(),
                        .owns = [reached = level()](int look) { return look <= reached; },
                        .name = nameOf,
                        .icon = [](int look) { return gdWingUpgrade[look][1]["icon"].text(); },
                        .link = [](int look) { CommonFunc::showItemTips(lockedItems + look); },
                        .tapped = [this](int look) { tapLook(look); }});
    }

    void tapLook(int look) {
        tappedLook = look;
        // A locked look is previewed too, but isn't requested.
        preview(look);
        if (look > level()) return;
        asked = look;
        sendRequest(Message(Network::MsgItemOperationRequestSetWing).int32(look << 16 | 1));
    }

    // Doesn't wait for an answer.
    void hide(bool on) {
        // Turned at once, as this screen has no handler that would do it when the property
        // changes.
        view.showHidden(on);
        g_send_func_msg(FuncProp::player_setting, attr_hideWings, on);
    }

    // The functions run on taps, by which time the members declared below are set up.
    GearView view{*this,
                  help,
                  {.hidden = [this](bool on) { hide(on); },
                   .looks = [this](bool on) { showLooks(on); },
                   .figure = [this](bool on) { showFigure(on); }}};
    CheckBox& fifty = find<CheckBox>("CheckBox_fifty");
    CheckBox& useGold = find<CheckBox>("CheckBox_gold");
    int shownLevel = -1;
    int tappedLook = 0; // kept when the pane changes
    int asked = 0;      // the look that was requested last
};

const ScreenOf<WingPanel> registered{"WingPanel"};

} // namespace
