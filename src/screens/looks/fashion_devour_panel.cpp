/*
 * Runs a loop of slot, request, answer and refresh for one look. An ItemThrow event puts an item
 * into the slot, press() sends either a devour or an advance for the look, and the notice that
 * follows makes refresh() read the growth again. The look comes from FashionSelectItemTab and
 * FashionSelectItemIndex, and the item in the slot is marked in sharedState. refresh() also sets
 * isReady and isTop, on which press() and onEvent() decide, so it has to run after each change of
 * growth.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/items/item_store.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "screens/looks/look_screen.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/numeral.h"
#include "value/text.h"

namespace {

constexpr const char* notice = "HandleMsgUpdFashionAttributeNotify";

std::vector<AttributeLine> linesOf(const Value& level) {
    static const std::map<int, const char*> names = {{1, "生命上限"}, {5, "物理攻击"},  {7, "魔法攻击"},
                                                     {9, "道术攻击"}, {11, "物理防御"}, {13, "魔法防御"}};
    std::vector<AttributeLine> lines;
    for (const Value& entry : level["attrs"].list()) {
        // An entry without a job holds for all jobs; one with a job counts only if it is the
        // player's.
        if (entry["job"] && entry["job"].num() != HeroData::getJob()) continue;
        // Either value is enough to keep the entry: data 0 with max 8 stays, data 0 with max 0 is
        // dropped.
        if (entry["data"].num() <= 0 && entry["max"].num() <= 0) continue;
        AttributeLine& line = lines.emplace_back(attributeLine(entry, {.asStored = true}));
        // Types outside the map keep the name that attributeLine() gave them.
        if (names.contains(line.type)) line.name = names.at(line.type);
    }
    return lines;
}

// Lets the look that is selected in the collection devour items until it can advance.
class FashionDevourPanel final : public Screen {
public:
    explicit FashionDevourPanel(const OpenArgs& open) : Screen(open) {
        button.onTap([this] { press(); });
        if (glow) glow->setVisible(false);
        refresh();
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_finish", notice)) {
            // Both requests end in the same notice, so the request that it answers tells an
            // advance from a devour. Only an advance gets the burst.
            const bool hasAdvanced = answersRequest(FuncProp::fashion_upgrade);
            Node* burst = hasAdvanced ? addEffect(layout(), Effect::levelBurst, true) : nullptr;
            if (burst) burst->setPosition({170, 390});
            removeDevoured();
            return refresh();
        }
        const bool picked = event.is("ui_change", "ItemThrow");
        if (!picked && !event.is("ui_change", "ResetZBSJ")) return;
        // The slot is emptied before the new item is looked at, so an item that putIn() refuses
        // still clears the previous one.
        emptySlot();
        // A look that is at its top or ready to advance takes no item, since the button would not
        // devour it.
        if (picked && !isTop && !isReady) putIn(event.value(1).num());
        redrawGrids();
    }

    void onNoAnswer(const Message& request) override {
        // The item may have been devoured, although no answer has come.
        if (RequestKind(FuncProp::fashion_consume).covers(request)) removeDevoured();
    }

private:
    void onClosed() override { sharedState->special_in_left_pos_item_iid = 0; }

    void press() {
        if (!look) return;
        if (!isReady && !food) return vlnotification::addNote({{"请放入装备"}}, noteType::CENTER_TIP_RED);
        const int function = isReady ? FuncProp::fashion_upgrade : FuncProp::fashion_consume;
        const RequestKind::Values same{look->type, look->id};
        // The two kinds are joined, so a pending advance also holds back a devour of the same
        // look, and the other way round. This keeps a double tap from sending twice.
        const bool isSent = sendUnlessPending(
            RequestKind(FuncProp::fashion_upgrade, same) | RequestKind(FuncProp::fashion_consume, same),
            functionRequest(function, look->type, look->id, isReady ? 0 : food),
            {Outcome::event("msg_finish", notice)});
        // Only the mark goes here. The picture and food stay until the answer, when
        // removeDevoured() sees the missing mark and clears them. If nothing was sent, the item
        // keeps its mark.
        if (isSent && !isReady) sharedState->special_in_left_pos_item_iid = 0;
    }

    void emptySlot() {
        slot.removeChildren();
        slot.onTap({});
        food = sharedState->special_in_left_pos_item_iid = 0;
    }

    // An item loses its mark when it is sent. One that still has a mark was put in later, so it stays.
    void removeDevoured() {
        if (!sharedState->special_in_left_pos_item_iid) emptySlot();
    }

    void putIn(int idx) {
        const ItemPtr item = gdAllUserItem[idx];
        const Value row = gdItems[item->sid];
        const std::int64_t binding = row["bind_type"].num();
        // Items of other bind types are refused, which leaves the slot empty and food at 0.
        if (binding != 2 && binding != 3) return;
        showItem(slot, {item->sid, row["cnt"] ? row["cnt"].num() : 1, binding == 2});
        slot.onTap([idx] { CommonFunc::showItemTipsByIndex(idx, TipsType::TAG_Tips_ZBSJ_RESET, true); });
        // food is the kind that the request names, while the mark is the iid of this one item.
        // Both must be set together, as emptySlot() clears them together.
        food = item->sid;
        sharedState->special_in_left_pos_item_iid = item->iid;
    }

    void refresh() {
        const int tab = *FashionSelectItemTab;
        const LookGrowth* growth = growthOf(tab, *FashionSelectItemIndex);
        // Wings and titles have no level table, so they stop here. Without growth, look stays as
        // it was; if it is still empty, press() does nothing.
        if (!growth || tab < ClothesLooks) return;
        // A copy, so that press() does not depend on a pointer into the shared records.
        look = *growth;
        const Value levels = levelsOf(tab, look->id);
        const std::int64_t needed = levels[look->level]["needexp"].num();
        showNumeralInLine(find<DigitLabel>("AtlasLabel_stage10"), find<DigitLabel>("AtlasLabel_stage"),
                          look->level);
        showProgress(find<ProgressBar>("ProgressBar_pro"), look->exp, needed);
        find<Label>("Label_pro").setText(format("%d/%d", look->exp, needed));
        isReady = look->exp >= needed;
        // The top is the level after which the table has no row.
        isTop = levels[look->level + 1].isNothing();
        button.setTitle(isReady ? "进阶" : "吞噬");
        if (glow) glow->setVisible(isReady);
        showColumn("Panel_now", levels, look->level);
        // The bool adds 1 or 0: at level 3 the column shows level 4, and at the top both columns
        // show the same level.
        showColumn("Panel_next", levels, look->level + !isTop);
        button.setEnabled(!isTop);
        find<Widget>("Image_topjie").setVisible(!isTop);
        find<Widget>("Image_max").setVisible(isTop);
    }

    void showColumn(const char* name, const Value& levels, int level) {
        auto& column = find<Widget>(name);
        find<DigitLabel>("AtlasLabel_level", &column).setNumber(level);
        showAttributes(column, {.name = "Label_name%d", .value = "Label_attr%d", .colon = ":"},
                       linesOf(levels[level]));
    }

    Button& button = find<Button>("btn_devour");
    Widget& slot = find<Widget>("Image_item");
    // Must come after button, from which it is made. It can be null, hence the checks before each
    // use.
    Node* const glow = addButtonGlow(button);
    std::optional<LookGrowth> look;
    std::int64_t food = 0; // the kind of item in the slot
    bool isReady = false, isTop = false;
};

const ScreenOf<FashionDevourPanel> registered{"FashionDevourPanel"};

} // namespace
