/*
 * Keeps a queue of new items and offers the one at its front. A one-second timer runs refresh(),
 * which decides anew what is on show, while use, dismissal and removal from the bag all go through
 * forget(). The timer stops while the main interface is hidden, and the queue waits. A net_change
 * event with a value other than 0 stops the timer too, but also empties the queue.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/bag_items.h"
#include "logic/notices/toast.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/tables/id_sets.h"
#include "logic/text/colour.h"
#include "logic/world/scene_props.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"

#include <algorithm>

namespace {

bool isForQuickUse(std::int64_t sid) {
    // Items in this set need level 50 without a rebirth, whatever requirements their table row
    // names.
    constexpr IdSet fromLevel50{{50138, 50140}};
    const Value row = gdItems[sid];
    if (row["QuickUse"].num() != 1) return false;
    return fromLevel50(sid) ? roleHasReached(0, 50)
                            : roleHasReached(row["rebornlvl"].num(), row["req_level"].num());
}

// Offers new items for use, one after another. It stays on the main screen, and shows and hides itself.
class QuickUsePanel final : public Screen {
public:
    explicit QuickUsePanel(const OpenArgs& open) : Screen(open) {
        find<Button>("btn_useitem").onTap([this] { use(); });
        find<Button>("close_btn").onTap([this] { forget(shown); });
        hide();
        start();
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "QuickUseItemMessage") && hasEnteredGame())
            admit(*gdAllUserItem[static_cast<int>(event.value(2).num())]);
        if (event.is("msg_change", itemRemoved)) removedAt(event.value(5).num());
        if (event.name == "item_state_change_event") forget(event.value(1).num());
        if (showsMainInterface(event)) start();
        if (hidesMainInterface(event)) pause();
        if (event.name != "net_change") return;
        if (event.value(1).num() == 0) return start();
        pause();
        queue.clear();
    }

private:
    void start() {
        // May be called repeatedly, since a running timer is kept.
        if (!timer) timer = every(1, [this] { refresh(); });
    }

    void pause() {
        hide();
        if (timer) stop(*timer);
        // Without the reset, start() would take the stopped timer for a running one.
        timer.reset();
    }

    void hide() {
        shown = 0;
        setVisible(false);
    }

    void admit(const Item& item) {
        // The same item can be announced more than once but is queued once.
        if (isForQuickUse(item.sid) && !std::ranges::count(queue, item.iid)) queue.push_back(item.iid);
    }

    // The next item appears a full second later. Otherwise a second tap could use up an item that the player
    // hasn't seen.
    void forget(std::int64_t iid) {
        // The id is passed by value, so callers may hand over `shown` or the front of the queue,
        // both of which change in here.
        std::erase(queue, iid);
        if (!shown || iid != shown) return;
        pause();
        start();
    }

    void removedAt(std::int64_t position) {
        if (!isBagPosition(position)) return;
        // Walks over a copy because forget() erases from the queue. Items that are no longer in
        // the bag are dropped along the way.
        for (const std::int64_t iid : std::vector(queue))
            if (const ItemPtr item = bagItem(iid); !item || item->position == position) forget(iid);
    }

    void refresh() {
        hide();
        // The shared switch only suppresses the offer, and the queue is kept for later.
        if (sharedState->isHideQuickItem || queue.empty()) return;
        const ItemPtr item = bagItem(queue.front());
        // `shown` is 0 here, so forget() just drops the id and the next tick tries the following
        // item.
        if (!item) return forget(queue.front());
        shown = item->iid;
        setVisible(true);
        showItem(find<Widget>("Image_3"), {item->sid, item->count, item->value(ItemProp::Item_Bind) == 1});
        auto& name = find<Label>("Label_5");
        name.setText(gdItems[item->sid]["name"].text());
        name.setColour(g_get_color(itemColour(gdItems[item->sid], "w")).value_or(Colour{}));
    }

    void use() {
        // The item must be fetched first, because forget() resets `shown`. Forgetting before
        // sending means that a second tap finds nothing to use. The request covers the whole
        // stack.
        const ItemPtr item = bagItem(shown);
        forget(shown);
        if (item) sendOnce(itemUse(item->iid, 0, item->count));
    }

    // Instance ids, oldest first. A position in the store could pass to another item.
    std::vector<std::int64_t> queue;
    // Instance id of the item on show, or 0 while the panel is hidden.
    std::int64_t shown = 0;
    std::optional<int> timer;
};

const ScreenOf<QuickUsePanel> registered{{"QuickUsePanel", "OnekeyItemPanle", "OnekeyItemPanle"}};

} // namespace
