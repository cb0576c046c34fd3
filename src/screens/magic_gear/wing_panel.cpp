#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/magic_gear/gear_screen.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/questions.h"
#include "screens/parts/still_model.h"
#include "value/text.h"

#include <cmath>

namespace {

using namespace EntityProp;

constexpr int material = 40077, many = 50, lastLevel = 10, lastStar = 10, useGoldQuestion = 90;

std::string valueOf(const Value& step, int row) {
    const Value entry = step["attr"][row + 1];
    if (row == 1) return format("%d-%d", entry["min"].num(), entry["max"].num());
    return row == 4 ? Value(entry["data"].real() / 100).text() + "%" : std::to_string(entry["data"].num());
}

// An estimate: each upgrade is taken to bring five points.
std::int64_t costOfMany(int level, int star, double exp) {
    double total = 0, left = many;
    while (left > 0 && level <= gdWingUpgrade["MaxLevel"].num()) {
        const Value step = gdWingUpgrade[level][star];
        const double upgrades = std::min(left, (step["exp"].real() - std::exchange(exp, 0)) / 5);
        total += step["money"].real() * upgrades;
        left -= upgrades;
        if (++star <= gdWingUpgrade[level]["MaxStar"].num()) continue;
        star = 1;
        ++level;
    }
    return std::llround(total);
}

// The older screen of the wings, with stars. Its requests have answers of their own.
class WingPanel final : public GearScreen {
public:
    explicit WingPanel(const OpenArgs& open)
        : GearScreen(open, {gdWingUpgrade, "MaxLevel", attr_wing_level, attr_wing_star, attr_player_wings,
                            attr_hideWings, 1, "wings", 31, 70499}) {
        showItem(find<Widget>("Image_material"), {material, 1});
        showItem(find<Widget>("Image_money"), {ItemProp::Things_money, 1});
        for (const char* name : {"Button_Show", "Button_Hide"})
            find<Button>(name).moveTo(find<Widget>("Panel_still"));
        fifty.onChange([this](bool) { showCosts(); });
        find<Button>("wingPanelDevelop1").onTap([this] {
            Networks::SendMessage(Message(Network::MsgItemOperationRequestWingUpgrade)
                                      .int32(count())
                                      .int32(useGold.isTicked()));
        });
        onMessage(Network::MsgItemOperationResponseWingUpgrade, [this](MessageReader& in) {
            const std::int64_t result = in.int16();
            if (result == Error::Success) refresh();
            if (result == Error::NotEnoughItem)
                askFirst(*this, useGoldQuestion, [this] { useGold.setTicked(true); });
        });
        onMessage(Network::MsgItemOperationResponseSetWing, [this](MessageReader& in) {
            if (in.int16() == Error::Success && asked) list.markInUse(asked);
        });
        refresh();
    }

private:
    int level() const override { return HeroData::getPropOr(attr_wing_level, 1); }
    int inUse() const override { return HeroData::getProp(attr_player_wings) >> 16; }
    int untapped() const override { return level(); }
    int count() const { return fifty.isTicked() ? many : 1; }
    std::string nameOf(int level) const override { return gdWingUpgrade[level]["name"].text(); }
    Value nextStep() const override {
        return star() < lastStar ? gdWingUpgrade[level()][star() + 1] : gdWingUpgrade[level() + 1][1];
    }

    void showAttributes() override {
        const bool isTop = level() > lastLevel || (level() == lastLevel && star() >= lastStar);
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
        showNeed(find<Label>("Label_material"), CommonFunc::getItemCount(material), count());
        auto& money = find<Label>("Label_money");
        money.setNumber(fifty.isTicked() ? costOfMany(level(), star(), HeroData::getProp(attr_wing_exp))
                                         : step()["money"].num());
        money.setColour(needColour(HeroData::getProp(attr_money), 10000 * count()));
    }

    void showPicture(int level) override {
        const Value stars = gdWingUpgrade[std::min<int>(level, gdWingUpgrade.value().length())];
        showStill(picture, gear.folder,
                  stars[std::max(1, std::min<int>(star(), stars.length()))]["model"].text());
    }

    void dress(AnimElementPanel& on, int level) override {
        if (showsLooks() && !tappedLevel)
            on.setWingCurrentDress();
        else
            on.setWing(level);
    }

    void lookTapped(int look) override {
        preview(look);
        if (look <= level()) wear(look);
    }

    void wear(int look) override {
        asked = look;
        Networks::SendMessage(Message(Network::MsgItemOperationRequestSetWing).int32(look << 16 | 1));
    }

    void hide(bool hidden) override {
        showHidden(hidden);
        GearScreen::hide(hidden);
    }

    void showPane(bool looks) override {
        const int kept = tappedLevel;
        GearScreen::showPane(looks);
        tappedLevel = kept;
        if (showsFigure()) showFigure(false);
        fifty.setTicked(false);
        useGold.setTicked(false);
        showCosts();
    }

    CheckBox& fifty = find<CheckBox>("CheckBox_fifty");
    CheckBox& useGold = find<CheckBox>("CheckBox_gold");
    int asked = 0; // the look that was requested last
};

const ScreenOf<WingPanel> registered{"WingPanel"};

} // namespace
