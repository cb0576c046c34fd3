/*
 * Shows the forging of a magic weapon, or a different screen while its level is still zero.
 * GearScreen supplies the preview, the looks and the handling of property messages; the derived
 * class adds the attribute rows, the material costs and the forge button. A tap on the lit button
 * sends a request and dims it. showAttributes then decides again whether to light it, after an
 * answer, a failure or a change of property or item count.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/main/window_menu.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "screens/magic_gear/gear_screen.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "value/text.h"

namespace {

using namespace EntityProp;

constexpr int forgeFunction = 41, wearFunction = 45;

struct Pose {
    float tilt = 0; // degrees anticlockwise
    Point shift{};
};

Pose poseOf(const std::string& model) {
    static const std::map<std::string, Pose> poses = {
        {"h_001", {15, {50, -20}}}, {"h_002", {30, {0, 70}}}, {"h_003", {8}},
        {"h_004", {15, {0, 40}}},   {"h_005", {8}},           {"h_006", {8}},
        {"h_007", {15, {0, 40}}},   {"h_008", {15, {0, 25}}}, {"h_009", {20, {0, 55}}},
        {"h_010", {15, {0, 25}}}};
    // A model without an entry is drawn upright at its resting place.
    return poses.contains(model) ? poses.at(model) : Pose{};
}

// The rows are attack, crit, luck and reduction.
std::string valueOf(const Value& step, int row) {
    if (step.isNothing()) return "MAX";
    // Row 1 is a range from entry 1; rows 2, 3 and 4 read single numbers from entries 4, 5 and 6.
    const Value entry = step["attr"][row == 1 ? 1 : row + 2];
    if (row == 1) return format("%d-%d", entry["min"].num(), entry["max"].num());
    return row == 4 ? twoDecimalPercent(entry["data"]) : std::to_string(entry["data"].num());
}

class MagicWeaponPanel final : public GearScreen {
public:
    explicit MagicWeaponPanel(const OpenArgs& open)
        : GearScreen(open, {.steps = gdHuanWuUpgradeEx,
                            .level = attr_huanwu_level,
                            .star = attr_huanwu_star,
                            .look = attr_huanwu_use_level,
                            .hidden = attr_hideHuanWu,
                            .unset = 1,
                            .help = 33,
                            .lockedItems = 70599}) {
        forge.onTap([this] {
            // isForgeLit is tested because the dimmed button is still enabled. Either an answer or
            // a new star value can settle the request.
            if (isForgeLit && sendOnce(functionRequest(forgeFunction), answerOrChange(attr_huanwu_star)))
                lightForge(false);
        });
        followProperties();
        refresh();
    }

    void onAnswer(int function, int) override {
        // A refusal changes no star, so the button has to be lit again from here.
        if (function == forgeFunction) showAttributes();
    }

    void onNoAnswer(const Message& request) override {
        if (RequestKind(forgeFunction).covers(request)) showAttributes();
    }

private:
    void showAttributes() override {
        const Value next = nextStep();
        // Entries 2 and 3 have no row, so 6 entries give 4 rows, 5 give 3 and 4 give 2; fewer
        // still leave 2.
        const int rows = std::max<int>(2, step()["attr"].length() - 2);
        for (int i = 1; Node* row = numbered(layout(), "Panel_row%d", i); ++i) {
            row->setVisible(i <= rows);
            find<Label>("Label_now", row).setText(valueOf(step(), i));
            find<Label>("Label_next", row).setText(valueOf(next, i));
        }
        find<Widget>("Image_Lucky").setVisible(rows < 3);
        find<Widget>("Image_Reduction").setVisible(rows < 4);
        find<Widget>("Image_6").setVisible(next.isNothing());
        forge.setEnabled(!next.isNothing());
        // At the top no material is listed, which counts as enough; the button is disabled by
        // then.
        const bool enough = showMaterials(next ? step()["items"].list() : std::vector<Value>{});
        lightForge(enough && !isPending(forgeFunction));
    }

    // Returns whether the player has enough of all of them.
    bool showMaterials(const std::vector<Value>& items) {
        bool enough = true;
        for (int i = 1; auto* slot = numbered<Widget>(layout(), "Panel_cost%d", i); ++i) {
            const bool isUsed = i <= std::ssize(items);
            slot->setEnabled(isUsed);
            if (!isUsed) continue;
            const std::int64_t item = items[i - 1]["itemid"].num(), needed = items[i - 1]["itemcnt"].num();
            // Centres the used slots 110 apart: two sit at -55 and +55 from the middle, three at
            // -110, 0 and +110.
            slot->setX(slot->parent()->size().w / 2 + 110 * (i - (items.size() + 1) / 2.f));
            showItem(find<Widget>("Image_item", slot), {item, 1});
            showNeed(find<Label>("Label_num", slot), CommonFunc::getItemCount(item), needed);
            // The loop goes on after a shortage so that the remaining slots are drawn as well.
            enough = enough && CommonFunc::getItemCount(item) >= needed;
        }
        return enough;
    }

    void lightForge(bool on) {
        isForgeLit = on;
        forge.setBright(on);
        forge.setTitleColour(on ? Colour{225, 195, 76} : Colour{149, 149, 149});
    }

    void pose(Image& picture, const std::string& model) override {
        const auto [tilt, shift] = poseOf(model);
        // Poses are stored anticlockwise, hence the minus: h_001 gives a rotation of -15. The
        // shift starts from rest, so poses don't add up from one preview to the next.
        picture.setRotation(-tilt);
        picture.setPosition({rest.x + shift.x, rest.y + shift.y});
    }

    void dress(AnimElement& figure, int level) override { figure.setWeapon(level); }
    void wear(int look) override { g_send_func_msg(wearFunction, look); }

    Button& forge = find<Button>("Button_Forging");
    // Read before the constructor's body calls refresh, which moves the picture through pose.
    const Point rest = find<Image>("Image_Equip_Icon").position();
    bool isForgeLit = false;
};

// Shown instead to a player who has no magic weapon.
class NoMagicWeapon final : public Screen {
public:
    explicit NoMagicWeapon(const OpenArgs& open) : Screen(open, "MagicWeaponIsOpenPanel") {
        find<Button>("Button_ReCharge").onTap([] {
            openScreen("RechargePanel");
            closeMainPanel();
        });
    }
};

const struct Registered {
    Registered() {
        registerScreen("MagicWeaponPanel", [](const OpenArgs& open) {
            // The choice is made when the screen is opened, from the level held then.
            return HeroData::getProp(attr_huanwu_level) > 0 ? makeScreen<MagicWeaponPanel>(open)
                                                            : makeScreen<NoMagicWeapon>(open);
        });
    }
} registered;

} // namespace
