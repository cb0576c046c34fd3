/*
 * Collects gems for a merge, shows its odds and cost, and sends the request. Item events lead to
 * putIn and takeOut, which reserve gems from their stacks or give them back and change the shared
 * list behind gems. showChange then redraws the slots and the item grids. initUI derives the rest
 * of the screen from that list, and showStones keeps hasStones up to date for send.
 */
#include "core/tables.h"
#include "logic/items/gems.h"
#include "logic/items/useritem_fun.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/network.h"
#include "screens/forge/gem_socket.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/needs.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int refiningStone = 51042;
constexpr std::size_t fewest = 3, most = 5;
// The digit strip has "%" after "9", so ":" shows a "%".
constexpr const char* rates[most + 1] = {"0", "0", "0", "50:", "75:", "100:"};

// Combines three to five identical gems. More gems raise the odds.
class GemstoneHCPanel final : public Screen {
public:
    explicit GemstoneHCPanel(const OpenArgs& open) : Screen(open) {
        offerHelp(find<Button>("Button_35"), *this, 115);
        find<Widget>("Image_11").onTap([] { CommonFunc::showItemTips(refiningStone); });
        merge.onTap([this] { send(); });
        // The list lives outside the screen, so whatever an earlier use left in it goes back
        // before the first drawing.
        returnRefiningGems();
        initUI();
        follow(
            *this, [] { return CommonFunc::getItemCount(refiningStone); }, [this] { showStones(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_change", "refreshHCPanel")) initUI();
        if (event.is("msg_finish", "MsgUpgradeStoneResponse")) reserveAgain();
        // The events above need no item and are handled first. Those below name theirs in value 1,
        // and if it is no longer there the call ends.
        const ItemPtr gem = gdAllUserItem[static_cast<int>(event.value(1).num())];
        if (!gem) return;
        if (event.is("ui_change", "GemStoneHCPutIn")) {
            putIn(*gem, 1);
            showChange();
        }
        if (event.is("ui_change", "GemStoneHCALLPutIn") && putIn(*gem, event.value(2).num())) showChange();
        if (event.is("ui_change", "GemStoneHCTakeout")) takeOut(*gem);
    }

private:
    void onClosed() override { returnRefiningGems(); }

    ItemPtr gemIn(std::size_t slot) const {
        return slot < gems.size() ? gdUserItem.byIid(gems[slot]) : ItemPtr();
    }

    // Adds up to `count` gems of a stack. A gem of another kind replaces all others. Returns false when the
    // slots are full.
    bool putIn(const Item& gem, std::int64_t count) {
        // Comes before the check for full slots, so that a gem of another kind can still replace a
        // full set of five.
        if (gemIn(0)->sid != gem.sid) returnRefiningGems();
        if (gems.size() == most) {
            g_client_errorcode_notify_with_str("插槽已满，无法投入宝石!");
            return false;
        }
        // The iid is stored once per gem, so one stack can fill several slots. The loop ends when
        // the count, the slots or the stack run out: with two slots taken, a count of 10 adds at
        // most three.
        for (; count > 0 && gems.size() < most && reserveOneItem(gem.iid); --count) gems.push_back(gem.iid);
        return true;
    }

    // What is in the slots now was put in after the answered request had been sent. The server may have
    // counted its stack since.
    void reserveAgain() {
        // Read before showChange, because initUI clears the tick. It is put back at the end.
        const bool usesStones = !gems.empty() && useStones.isTicked();
        // A copy, because the return empties gems and the loop below fills it again. A gem that
        // can no longer be reserved is dropped.
        const std::vector<std::int64_t> next = gems;
        returnRefiningGems();
        for (const std::int64_t iid : next)
            if (reserveOneItem(iid)) gems.push_back(iid);
        showChange();
        useStones.setTicked(usesStones);
    }

    void takeOut(const Item& gem) {
        if (const auto found = std::ranges::find(gems, gem.iid); found != gems.end()) {
            // Erases one entry even when the same iid fills more slots, to match the one item
            // returned. The gems behind it move up, so the filled slots stay without gaps.
            gems.erase(found);
            returnOneItem(gem.iid);
        }
        showChange();
    }

    void showChange() {
        initUI();
        redrawGrids();
    }

    void initUI() {
        for (std::size_t slot = 0; slot < most; ++slot)
            showGem(find<Button>(format("Button_HC%d", slot + 1)), gemIn(slot),
                    TipsType::TAG_Tips_HC_STONE_RESET);

        // Enough gems are not sufficient: the first must still be in the bag and its level must
        // have a recipe. Otherwise the odds stay hidden and the button unusable.
        const bool canMerge = gems.size() >= fewest && gemIn(0) && recipe();
        find<Widget>("Image_712").setVisible(gems.size() >= fewest);
        auto& rate = find<DigitLabel>("AtlasLabel_713");
        rate.setText(rates[gems.size()]);
        rate.setVisible(canMerge);
        setUsable(merge, canMerge);

        // Any redraw drops the tick, so stones must be chosen anew after a change. With five gems
        // the odds are already 100%, so stones are not offered.
        useStones.setTicked(false);
        for (const char* name : {"CheckBox_replace", "Label_ybdt", "Label_716", "Image_11"})
            find<Widget>(name).setVisible(canMerge && gems.size() < most);
        showStones();
    }

    // putIn keeps all slots to one sid, so the level of the first gem decides for the whole set.
    Value recipe() const { return gdRefinedStoneData[gdItems[gemIn(0)->sid]["level"].num()]; }

    void showStones() {
        const std::int64_t held = CommonFunc::getItemCount(refiningStone), needed = recipe()["reqcnt"].num();
        showNeed(find<Label>("Label_716"), held, needed);
        hasStones = held >= needed;
    }

    // The slots show the gems until the answer comes, but the gems are already back in their stacks. A second
    // tap therefore sends nothing.
    void send() {
        if (gems.size() < fewest) return;
        if (useStones.isTicked() && !hasStones) return g_client_errorcode_notify_with_str("宝石精炼石不足!");
        Message request(Network::MsgUpgradeStoneRequest);
        request.int16(useStones.isTicked());
        // Five numbers are always written, with 0 for an empty slot: three gems give three iids
        // and two zeros. This must come before the gems are returned, since that empties the list.
        for (std::size_t slot = 0; slot < most; ++slot) request.int64(slot < gems.size() ? gems[slot] : 0);
        returnRefiningGems();
        sendRequest(request);
    }

    std::vector<std::int64_t>& gems = *special_in_HC_left_pos_item_iid;
    CheckBox& useStones = find<CheckBox>("CheckBox_replace");
    Button& merge = find<Button>("Button_hc");
    bool hasStones = false;
};

const ScreenOf<GemstoneHCPanel> registered{{"GemstoneHCPanel", "XiangQianPanel", "XiangQianPanel"}};

} // namespace
