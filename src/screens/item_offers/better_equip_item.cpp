/*
 * Counts down in half-second ticks and, when the time is up, searches for a better piece and shows
 * it for six seconds. A tap or the end of that time leads to putOn(), which hides the pop-up and
 * sets the pause before the next search. Events about items, levels and rebirth bring the next
 * search forward through wake(), which does nothing while an offer is shown. Gifts for a new level
 * skip the offer and are worn directly.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/items/better_equipment.h"
#include "logic/items/item_store.h"
#include "logic/items/quality.h"
#include "logic/items/wear.h"
#include "logic/role/combat_power.h"
#include "logic/runtime/screen.h"
#include "logic/world/scene_props.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"

namespace {

constexpr int mapWithoutOffers = 1033;
constexpr Point outOfSight{72, -10000};

// Seconds until the next search. An event wakes the pop-up while it is `asleep`, but never cuts a
// shorter pause short.
constexpr double tick = 0.5, afterClose = 2, afterMove = 2, afterGift = 8, asleep = 1000;
constexpr double offerSeconds = 6;

// Offers equipment that is better than what is worn. A tap puts it on. Without a tap, it is put on
// after a few seconds.
class BetterEquipItem final : public Screen {
public:
    explicit BetterEquipItem(const OpenArgs& open) : Screen(open) {
        setVisible(false);
        find<Widget>("Image_Bkg").onTap([this] { putOn(); });
        every(tick, [this] { onTick(); });
    }

    void onEvent(const Event& event) override {
        if (event.name != "msg_change" || !hasEnteredGame()) return;
        const std::string& source = event.source;
        if (source == itemKindChanged) pieceChanged(event.value(1).num(), event.value(2).num());
        if (source == itemAdded)
            considerAdded(event.value(2).num(), event.value(4).num(), event.value(5).num());
        if (source == "MsgItemUpdPositionNotify") wake(afterMove);
        if (source == "HandleMessageUpdPlayerLvlChangeNotify" ||
            source == "HandleMessageUpdHeroLvlChangeNotify")
            wake(tick);
        const bool isProperty = source == playerChanged || source == "HandleMessageSyncHeroExPropDataNotify";
        if (isProperty && event.value(2).num() == EntityProp::attr_reborn) wake(tick);
    }

private:
    // On the map without offers the pop-up is moved out of view and not hidden, so its timers run
    // on. Each tick checks the map again.
    void place() { setPosition(SceneFunc::getCurrentMapID() == mapWithoutOffers ? outOfSight : windowPlace); }

    void wake(double seconds) {
        // Sets the countdown if it is shorter than asked or longer than the longest ordinary
        // pause. From 1000, wake(0.5) gives 0.5. From 1.5, wake(0.5) changes nothing, but wake(2)
        // raises it to 2.
        if (!waiting && (countdown < seconds || countdown > afterGift)) countdown = seconds;
    }

    void onTick() {
        place();
        if (!hasEnteredGame()) return wake(tick); // the bag may have changed while the connection was lost
        countdown -= tick;
        if (countdown > 0) return;
        search();
        // Found or not, the search isn't repeated until an event wakes it or putOn() sets a new
        // pause.
        countdown = asleep;
    }

    void search() {
        offer = g_auto_replace_equip();
        // If an earlier offer is still on show, its timer keeps running, and putOn() then hides it
        // with nothing to wear.
        if (!offer.iid) return;
        place();
        setVisible(true);
        describe(gdUserItem.byIid(offer.iid));
        // pieceChanged() can search while an offer is shown. Dropping the old timer gives the new
        // offer its full six seconds.
        stopWaiting();
        waiting = after(offerSeconds, [this] { putOn(); });
    }

    void stopWaiting() {
        if (waiting) stop(*std::exchange(waiting, {}));
    }

    void describe(const ItemPtr& item) {
        const Value row = gdItems[item->sid];
        auto& name = find<Label>("Label_equip_name");
        name.setText(row["name"].text());
        name.setColour(colourOfClass(row["item_color"]).value_or(Colour{}));
        auto& board = find<Widget>("Image_item_bg");
        board.removeChildren();
        if (NodePtr icon = CommonFunc::getItemIcon(item->sid, 1)) placeIcon(board, std::move(icon));
        // Keeps the instance id and looks the item up on the tap, because it may have moved or
        // left the bag by then.
        board.onTap([iid = item->iid] {
            if (const ItemPtr held = gdUserItem.byIid(iid))
                CommonFunc::showItemTipsByIndex(held->idx, TipsType::TAG_Tips, true);
        });
        find<Label>("Label_FightNum").setNumber(static_cast<std::int64_t>(g_get_item_combat_num(item->sid)));
        for (const char* label : {"Label_FightNum", "Label_equip_name_0"})
            find<Label>(label).setVisible(!isSpecialOffer(item->sid));
    }

    void putOn() {
        countdown = afterClose;
        setVisible(false);
        stopWaiting();
        // Empties the offer as it takes it, so a second call finds no id and returns.
        const EquipOffer taken = std::exchange(offer, {});
        if (!taken.iid) return;
        const ItemPtr item = gdUserItem.byIid(taken.iid);
        if (item->position > 0) wearOrTakeOff(taken.iid, taken.slot);
        (*autoReplaceEquipRole)[taken.iid] = item->sid;
    }

    void pieceChanged(std::int64_t operation, std::int64_t iid) {
        if (operation != Opcode::Op_EquipPutOnOff && operation != Opcode::Op_Item_Upgrade) return;
        autoReplaceEquipRole->erase(iid);
        search();
        wake(tick);
    }

    // Equipment that is a gift for a new level is put on without asking.
    void considerAdded(std::int64_t sid, std::int64_t iid, std::int64_t operation) {
        // Anything but equipment from a level-up just triggers a normal search soon.
        if (operation != Opcode::Op_PlayerLvlup20 || gdItems[sid]["cate"].num() != ItemProp::ItemCate_Equip)
            return wake(tick);
        const WeakerPiece worn = weakerWorn(gdItems[sid]["type"].num());
        // A gift that isn't stronger than the weaker worn piece of its type is left alone.
        if (g_get_item_combat_num(sid) <= worn.power) return;
        wearOrTakeOff(iid, worn.position);
        // wake() doesn't shorten a pause of this length, so the events that follow the gift don't
        // bring the next search forward.
        countdown = afterGift;
    }

    EquipOffer offer;
    // Two ticks of 0.5 use this up, so the first search comes about a second after opening.
    double countdown = 1;
    std::optional<int> waiting; // the timer that ends an offer; set while one is shown
};

const ScreenOf<BetterEquipItem> registered{"BetterEquipItem"};

} // namespace
