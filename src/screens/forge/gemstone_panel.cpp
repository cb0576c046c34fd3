/*
 * Shows the sockets of a chosen gear beside the player's gems or a shop, and can open the merging
 * screen as a child. choose sets gear, and showSockets, move and the marks in the bag grid work
 * from it. Inlaying and taking out are only requested here; the sockets change when follow reports
 * other items or another role level. showRefining and showShop change refining and showsShop, from
 * which showRightSide then draws the right side.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/enums.h"
#include "logic/items/bag_items.h"
#include "logic/items/gems.h"
#include "logic/notices/client_error.h"
#include "logic/role/attribute_summary.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "screens/forge/gem_socket.h"
#include "screens/forge/slot_page.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int gemShop = 20;

void addSmallEffect(Node& to, int effect) { addScaledEffect(to, effect, 0.4f); }

// The smaller of the two limits, so that loops over the gears neither ask for a button beyond
// gemGears nor for a row that gdGemStoneData lacks.
int gearCount() { return std::min(gemGears, static_cast<int>(gdGemStoneData.value().length())); }

void tellLocked(int gear) {
    const Value needs = gdGemStoneData[gear];
    g_client_errorcode_notify_with_str(
        format("开启条件:角色等级%s,主宰之路%d关", rebirthLevelText(needs["level"].num()), needs["zzzl"]));
}

// The forge's tab for gems: inlaying or refining on the left, the bag or the shop on the right.
class GemstonePanel final : public Screen {
public:
    explicit GemstonePanel(const OpenArgs& open) : Screen(open) {
        listGoods();
        shopTab.onTap([this] { showShop(true); });
        bagTab.onTap([this] { showShop(false); });
        inlayTab.onTap([this] { showRefining(false); });
        refineTab.onTap([this] { showRefining(true); });
        offerHelp(find<Button>("Button_36"), *this, 114);
        find<Button>("Button_suit").onTap(openOver(*this, "GemStoneSuitAttribute"));
        for (int each = 1; each <= gearCount(); ++each)
            gearButton(each).onTap([this, each] { choose(each); });

        showRefining(sharedState->g_dOpenHeChengPanelTag > 0);
        // If the first gear is still locked, this tells the player the conditions and leaves gear
        // at 0.
        if (gearCount() > 0) choose(1);
        showSums();
        follow(
            *this, [] { return std::pair(itemsAndPlaces(ItemCategory::STONE), roleLevelWeight()); },
            [this] {
                // Chooses the first gear once it becomes available. The check comes first because
                // choose would otherwise repeat the notice about the lock at each change of items
                // or level.
                if (!gear && gearCount() > 0 && canChooseGear(1)) choose(1);
                showSockets();
                showGears();
                showSums();
            });
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_change", "GemStonePutIn")) move(event.value(1), true);
        if (event.is("ui_change", "GemStoneTakeout")) move(event.value(1), false);
    }

private:
    // Without this reset, the next opening would start with the merging screen again.
    void onClosed() override { sharedState->g_dOpenHeChengPanelTag = 0; }

    Button& gearButton(int number) { return find<Button>(format("Button_pos%d", number)); }

    void listGoods() {
        for (const Value& goods : gdGemStoneBuyData.value().list()) {
            const std::int64_t gem = goods["sid"].num(), price = goods["price"].num();
            Widget& row = shop.addItem();
            showItem(find<Widget>("Image_icon", &row), {gem, 1});
            find<Label>("Label_name", &row).setText(gdItems[gem]["name"].text());
            find<Label>("Label_price", &row).setNumber(price);
            // Price and gem are captured by copy, since they are locals of this loop and the tap
            // comes later. The number pad opens only if the player can pay for at least one.
            find<Button>("Button_buy", &row).onTap([=, this] {
                if (canPayIngots(*this, price)) CommonFunc::showNumberKeyBoard(1, gemShop, price, gem);
            });
        }
    }

    void showShop(bool on) {
        showsShop = on;
        shop.setVisible(on);
        showRightSide();
        if (!on) return;
        // The bag grid is gone now, so the gems reserved for a merge go back. The event must
        // follow the return, because an open merging screen redraws itself from the shared list.
        returnRefiningGems();
        uiChange("refreshHCPanel");
    }

    void showRefining(bool on) {
        // Closes an open merging screen first, so that there are never two of them.
        if (refining) refining->close();
        if (on) refining = addScene(*this, "GemstoneHCPanel");
        refineTab.setEnabled(!on);
        inlayTab.setEnabled(on);
        // Comes last, because the kind of bag to show depends on whether refining refers to an
        // open screen.
        showRightSide();
    }

    void showRightSide() {
        shopTab.setFocused(showsShop);
        bagTab.setFocused(!showsShop);
        auto& place = find<Widget>("Panel_Grid");
        if (showsShop) return place.removeChildren();
        showBagGrid(place, {6, 3, g_max_forge_bag_cnt, SortBagType::Self_Bag,
                            refining ? BagType::Bag_Type_Gemstone_HC_Bag : BagType::Bag_Type_Gemstone_Bag});
    }

    void choose(int tapped) {
        // Tapping the chosen gear again changes nothing, which saves redrawing the grids.
        if (tapped == gear) return;
        if (!canChooseGear(tapped)) return tellLocked(tapped);
        gear = tapped;
        for (int each = 1; each <= gearCount(); ++each)
            find<Widget>("Image_sel", &gearButton(each)).setVisible(each == gear);
        showSockets();
        showGears();
        // The grid marks the gems that would improve this gear.
        saveForRole("selectPosGemStoneBegin", gemPosition(gear, 1));
        // Must come after the position is saved, or the grid would still mark gems for the gear
        // chosen before.
        redrawGrids();
    }

    void showSockets() {
        // With gear 0 the loop does not run at all, so the sockets stay as they are until a gear
        // can be chosen.
        for (int socket = 1; gear && socket <= gemSockets; ++socket) {
            auto& button = find<Button>(format("Button_stone%d", socket));
            const int position = gemPosition(gear, socket);
            // A better gem is looked up for empty sockets only. A filled socket therefore never
            // gets the shine or the tap that inlays.
            const ItemPtr gem = gdUserItem.at(position), best = gem ? ItemPtr() : bestBagGem(socket);
            showGem(button, gem, TipsType::TAG_Tips_STONE_RESET);
            button.setGrey(!gem && !best);
            if (!best) continue;
            addSmallEffect(button, Effect::showcaseShine);
            button.setTouchable(true);
            // Position and iid are fixed at drawing time, so the tap checks the socket again and
            // does nothing if a gem has come in since.
            button.onTap([position, iid = best->iid] {
                if (!gdUserItem.at(position)) sendOnce(itemUse(iid, position));
            });
        }
    }

    // Stops at the first locked gear.
    void showGears() {
        for (int each = 1; each <= gearCount() && takesGems(each); ++each) {
            int filled = 0;
            for (int socket = 1; socket <= gemSockets; ++socket)
                filled += bool(gdUserItem.at(gemPosition(each, socket)));
            auto& bar = find<ProgressBar>(format("ProgressBar_%d", each));
            bar.setVisible(true);
            // The bar shows what is still missing: 100 with no gem, 50 with half of the sockets
            // filled, 0 with all filled.
            bar.setPercent(100 - filled * 100.0 / gemSockets);
            find<Image>("Image_up", &bar).setVisible(canImproveGear(each));
            // The gears are visited in rising order, so unlockedGears grows by one at a time. Each
            // gear passes here once, although showGears runs after every change of items.
            if (each > unlockedGears) unlock(each);
        }
    }

    // Raises unlockedGears first, so that later runs of showGears do not add a second glow to the
    // same button.
    void unlock(int number) {
        unlockedGears = number;
        Button& button = gearButton(number);
        find<Widget>("Image_1", &button).setVisible(false);
        button.setPictures("bs_lock_sel.png", "bs_lock_sel.png");
        addSmallEffect(find<Widget>("Panel_glow", &button), Effect::gearGlow);
    }

    void showSums() {
        const int job = HeroData::getJob();
        const auto lines = attributeSummary(inlaidGemAttributes(job), job);
        showSummary(find<Widget>("Label_com"), lines);
        find<Widget>("Image_noProp").setVisible(lines.empty());
    }

    // Requests that a gem goes into the chosen gear or comes out of it. The gem's type is also its
    // socket number: a gem of type 2 goes to the second socket of the gear. Position 0 in the
    // request takes the gem out.
    void move(const Value& idx, bool in) {
        const ItemPtr gem = gdAllUserItem[static_cast<int>(idx.num())];
        if (!gem) return;
        // Without a chosen gear there is no position to ask for. That happens while the first gear
        // is locked, so its conditions are shown.
        if (in && !gear) return tellLocked(1);
        sendOnce(
            itemUse(gem->iid, in ? gemPosition(gear, static_cast<int>(gdItems[gem->sid]["type"].num())) : 0));
        redrawGrids();
    }

    Button &shopTab = find<Button>("Button_right1"), &bagTab = find<Button>("Button_right2");
    Button &inlayTab = find<Button>("Button_xq"), &refineTab = find<Button>("Button_he");
    ListView& shop = find<ListView>("ListView_buyStone");
    NodeRef<Screen> refining;
    int gear = 0; // 0 while the first one is locked
    // The highest gear whose button has been changed to its open look. It is compared in showGears
    // and never goes down while the screen is open.
    int unlockedGears = 0;
    bool showsShop = false;
};

const ScreenOf<GemstonePanel> registered{{"GemstonePanel", "HeChengPanel", "HeChengPanel"}};

} // namespace
