// The pages that work on runes from a grid. They remember a rune by its instance id, because the core
// replaces all records when it lists the items again.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/rune.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/shared_state.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/answered_item.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/news.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Shared by the pages below: a bag grid on one side and events that move a rune in or out. The
// base class finds the item for the event, and the subclass decides in putIn and takeOut where it
// goes.
class RunePage : public Screen {
public:
    void onEvent(const Event& event) override {
        const bool comes = event.is("ui_change", "ItemThrow");
        if (!comes && !event.is("ui_change", "ItemDown")) return;
        // The event carries an index into gdAllUserItem, not an instance id. If no item is found
        // there, the event is dropped.
        if (const ItemPtr item = gdAllUserItem[static_cast<int>(event.value(1).num())]) {
            if (comes)
                putIn({item});
            else
                takeOut({item});
        }
    }

protected:
    RunePage(const OpenArgs& open, int help, int items = SortBagType::Self_Role_Hero_Bag,
             int use = BagType::Bag_Type_Rune)
        : Screen(open) {
        showBagGrid(find<Widget>("Panel_Grid"), {5, 5, 50, items, use});
        offerHelp(find<Button>("Button_Tips"), *this, help);
        // Not each layout has a sort button. seek with a cast allows for that.
        if (auto* sort = dynamic_cast<Button*>(seek("Button_Sort")))
            sort->onTap([] { BagOperator::sortBag(SortBagType::Self_Bag); });
    }

    // Receives a rune that has an item; the callers here check for it first.
    virtual void putIn(const Rune& rune) = 0;
    virtual void takeOut(const Rune&) {}

    static void showIcon(Image& icon, const Rune& rune, int tip) {
        icon.setVisible(bool(rune.item));
        // An empty rune just hides the icon. The old picture and tap handler stay on it until the
        // next rune replaces them.
        if (!rune.item) return;
        icon.setPicture(rune.icon());
        // The handler keeps the id and asks for the item when tapped, since its index may have
        // changed by then.
        icon.onTap([iid = rune.item->iid, tip] {
            if (const ItemPtr item = gdUserItem.byIid(iid)) CommonFunc::showItemTipsByIndex(item->idx, tip);
        });
    }

    void followEssence() {
        followNumber(find<Label>("Label_TotalJingHuaCnt"),
                     [] { return HeroData::getProp(EntityProp::attr_fuwen_value); });
    }
    void showCost(std::int64_t essence) { find<Label>("Label_CurCostCnt").setNumber(essence); }
};

// Shows one rune with its lines and the cost of the next line to activate.
class GoldActivatePanel final : public RunePage {
public:
    explicit GoldActivatePanel(const OpenArgs& open) : RunePage(open, 47) {
        followEssence();
        find<Button>("Button_Activate").onTap([this] {
            // The rune may have left the bag since it was put in, so it is looked up again before
            // sending.
            if (gdUserItem.byIid(shown)) sendOnce(RuneFunction::activate, shown);
        });
    }

    void onAnswer(int function, int) override {
        if (function != RuneFunction::activate) return;
        // Goes through putIn again with the present record, which moves the frame, colours and
        // cost on to the next line.
        if (const ItemPtr item = gdUserItem.byIid(shown)) putIn({item});
    }

private:
    void putIn(const Rune& rune) override {
        constexpr Colour active{255, 165, 0}, next{0, 255, 0}, later{166, 166, 166};
        shown = rune.item->iid;
        showIcon(find<Image>("Image_Rune"), rune, 0);
        find<Label>("Label_RuneName").setText(rune.row()["name"].text());
        find<Label>("Label_BaseAttr").setText(rune.baseText());
        // nextLine gives 0 when no line is left to activate. In that case the frame is hidden and
        // the cost is 0.
        const int target = rune.nextLine();
        for (int line = 1; line <= runeLines; ++line) {
            auto& label = find<Label>(format("Label_Attr%d", line));
            // The leading colons are needed: they name the global text table, not the screen's own
            // layout function.
            label.setText(rune.isActive(line) ? rune.lineText(line, true)
                                              : ::layout["gold_activate_addattr"].text());
            // A line is active, next in turn or later. Being active is tested first.
            label.setColour(rune.isActive(line) ? active : line == target ? next : later);
        }
        auto& frame = find<Widget>("Image_SelBoard");
        frame.setVisible(target != 0);
        if (target) frame.setPosition(find<Widget>(format("Image_AttrBkg%d", target)).position());
        // The cost depends on both the rune's grade and the line, so it has to be worked out again
        // after each activation.
        showCost(target ? gdRuneActivate[rune.gradeKey()][target]["reqItemCnt"].num() : 0);
    }

    std::int64_t shown = 0;
};

// Holds two runes with one ticked line each, and sends both choices together as one exchange.
class GoldExchangePanel final : public RunePage {
public:
    explicit GoldExchangePanel(const OpenArgs& open) : RunePage(open, 48) {
        // The handlers keep pointers to the two members, which stay valid because the sides are
        // never moved or replaced as objects.
        for (Side* side : {&main, &second}) {
            for (int line = 1; line <= runeLines; ++line)
                part<Button>("Button_%sCheck%d", *side, line).onTap([this, side, line] {
                    tick(*side, line);
                });
            // Starts both sides empty, which also disables their check buttons and clears the
            // ticks.
            fill(*side, {});
        }
        followEssence();
        find<Button>("Button_Exchange").onTap([this] {
            if (main.line && second.line)
                sendOnce(RuneFunction::exchange, main.rune, second.rune, main.line * 256 + second.line);
        });
    }

    void onAnswer(int function, int) override {
        if (function != RuneFunction::exchange) return;
        // Both runes are drawn again from their present records. Each side already holds its
        // rune's id, so putIn sends it back to the same side. The ticks are cleared on the way, so
        // lines must be chosen again for another exchange.
        for (const Side* side : {&main, &second})
            if (const ItemPtr item = gdUserItem.byIid(side->rune); item && isAnswered(side->rune))
                putIn({item});
    }

private:
    struct Side {
        const char* name; // part of its widgets' names
        std::int64_t rune = 0;
        int line = 0; // the ticked one

        bool holds(const Rune& other) const { return rune == other.item->iid; }
    };

    template <class T> T& part(const char* pattern, const Side& side, int line = 0) {
        // Patterns without a line number simply leave the last argument unused.
        return find<T>(format(pattern, side.name, line));
    }

    void putIn(const Rune& rune) override {
        constexpr int cost = 100;
        // A rune that is already on a side stays there. Otherwise the first goes to main, the next
        // to second, and a third replaces the one on second.
        const bool isMain = !second.holds(rune) && (!main.rune || main.holds(rune));
        fill(isMain ? main : second, rune);
        showCost(cost);
    }

    void takeOut(const Rune& rune) override {
        fill(main.holds(rune) ? main : second, {});
        showCost(0);
    }

    void fill(Side& side, const Rune& rune) {
        // For an empty rune this stores 0, which putIn reads as a free side.
        side.rune = rune.item->iid;
        showIcon(part<Image>("Image_RuneImg%s", side), rune, TipsType::TAG_Tips_WPXX);
        part<Label>("Label_BaseAttr%s", side).setText(rune.item ? rune.baseText() : "");
        for (int line = 1; line <= runeLines; ++line) {
            part<Label>("Label_%sAttr%d", side, line).setText(rune.lineText(line));
            // Disabling the button also hides the text and the box inside it.
            part<Button>("Button_%sCheck%d", side, line).setEnabled(rune.isActive(line));
        }
        // The old tick may belong to a line that isn't active on the new rune, so each change of
        // rune drops it.
        tick(side, 0);
    }

    void tick(Side& side, int ticked) {
        side.line = ticked;
        for (int line = 1; line <= runeLines; ++line)
            part<CheckBox>("CheckBox_%s%d", side, line).setTicked(line == ticked);
    }

    Side main{"Main"}, second{"Fu"};
};

// `table` holds instance ids, with 0 for an empty cell. The grid leaves out the runes that are in it.
class GoldRecyclePanel final : public RunePage {
public:
    explicit GoldRecyclePanel(const OpenArgs& open)
        : RunePage(open, 49, SortBagType::Self_Bag, BagType::Bag_Type_RuneRecycle) {
        // The table is shared state that was there before this page, so it gets its full number of
        // empty cells here before anything indexes it.
        table.assign(cells, 0);
        // Creates the icons in cell order; fill relies on icons[cell] being there.
        for (int cell = 0; cell < cells; ++cell) addCell(cell);
        find<Button>("Button_Throw").onTap([this] { putInWeaker(); });
        find<Button>("Button_Recycle").onTap([this] { recycle(); });
        showTotalsSoon();
        every(1, [this] { takeOutGone(); });
    }

    void onEvent(const Event& event) override {
        // The base class has to see the event first, or runes from the grid would no longer be put
        // in or taken out.
        RunePage::onEvent(event);
        if (!event.is("msg_finish", "HandleMessageItemRuneRecycleResponse") || !hasSucceeded(event)) return;
        // Empties the cells whose rune has been answered for. Other runes stay on the table.
        for (int cell = 0; cell < cells; ++cell)
            if (isAnswered(table[cell])) fill(cell, {});
        redrawGrids();
        showTotals();
    }

private:
    static constexpr int columns = 5, cells = 25;

    void onClosed() override {
        // The table outlives the page. Clearing it ends the hold on these runes, so that a grid no
        // longer leaves them out.
        table.clear();
        sharedState->gequipandruneflag = false;
    }

    void addCell(int cell) {
        auto& place = find<Widget>("Panel_Cells");
        NodePtr made = loadWidget("RuneCell");
        // If the cell's layout can't be loaded, an empty node takes its place, so the icon still
        // has a position to copy.
        Node& frame = made ? place.addChild(std::move(made)) : place.add<Node>();
        // Cells run from left to right, and each row is 80 lower. Cell 7 is in column 2 of row 1,
        // both counted from 0, so it lands at 350, 424.
        frame.setPosition(
            {170 + 90 * static_cast<float>(cell % columns), 504 - 80 * static_cast<float>(cell / columns)});
        // The place owns the icon; `icons` only points to it. The icon is added after the frame.
        Image& icon = *icons.emplace_back(&place.add<Image>());
        icon.setName(format("Image_Cell%d", cell + 1));
        icon.setSize({68, 68});
        icon.setPosition(frame.position());
        icon.setVisible(false);
    }

    // Gives `cells` if the id isn't on the table, so callers compare with it before indexing. With
    // 0 it finds the first free cell.
    std::ptrdiff_t cellOf(std::int64_t iid) const { return std::ranges::find(table, iid) - table.begin(); }

    void fill(std::ptrdiff_t cell, const Rune& rune) {
        table[cell] = rune.item->iid;
        showIcon(*icons[cell], rune, TipsType::TAG_Tips_WPXX);
    }

    void putIn(const Rune& rune) override {
        // A full table and a rune that is already on it are both ignored, so no id can take up two
        // cells.
        if (cellOf(0) == cells || cellOf(rune.item->iid) < cells) return;
        fill(cellOf(0), rune);
        // The grid is redrawn after the table has changed, because it reads the table to know
        // which runes to leave out.
        redrawGrids();
        showTotals();
    }

    void takeOut(const Rune& rune) override {
        if (const auto cell = cellOf(rune.item->iid); cell < cells) fill(cell, {});
        // The order matters: showTotals resets the grid's flag and cancels a waiting timer, the
        // redraw can then set the flag anew, and the delayed call reads the result.
        showTotals();
        redrawGrids();
        showTotalsSoon();
    }

    // A rune can leave the bag without an answer, for example if the line loses the one to its recycling.
    void takeOutGone() {
        for (int cell = 0; cell < cells; ++cell) {
            if (!table[cell] || gdUserItem.byIid(table[cell])) continue;
            fill(cell, {});
            // Uses showYield, not showTotals, which would also use up the grid's flag.
            showYield();
        }
    }

    void putInWeaker() {
        for (const ItemPtr& item : gdUserItem.items()) {
            const Rune rune{item};
            // The list also holds items outside the bag, so the position is checked to leave out
            // worn runes.
            const bool isInBag =
                item->position >= ItemProp::Player_Bag_Start && item->position <= ItemProp::Player_Bag_End;
            // Takes runes strictly weaker than the worn one in the same socket, so an equal rune
            // stays. Once the table is full, putIn ignores the rest.
            if (isInBag && rune.row()["cate"].num() == ItemProp::ItemCate_Rune &&
                rune.power() < Rune::worn(rune.socket()).power())
                putIn(rune);
        }
        showTotals();
    }

    void recycle() {
        // Works on a copy, because erasing the zeros from the table itself would destroy its fixed
        // cells.
        std::vector<std::int64_t> runes = table;
        std::erase(runes, 0);
        Message request(Network::MsgItemRuneRecycleRequest);
        // The count goes first and must match the number of ids that follow.
        request.int16(std::ssize(runes));
        for (const std::int64_t iid : runes) request.int64(iid);
        sendUnlessPending(Network::MsgItemRuneRecycleRequest, request);
    }

    // The delay gives the grid time to report whether it still shows a rune.
    void showTotalsSoon() {
        // Keeps the timer's id so that an earlier showTotals can cancel it.
        pending = after(0.3, [this] { showTotals(); });
    }

    void showTotals() {
        // A later call would read the grid's flag after this one has reset it.
        if (pending) stop(*std::exchange(pending, {}));
        showYield();
        // Reads the grid's flag and resets it in one step, so each report enables the button for
        // one call of showTotals.
        setUsable(find<Button>("Button_Throw"), std::exchange(sharedState->gequipandruneflag, false));
    }

    void showYield() {
        RuneYield sum;
        // Worked out from the table each time, not kept as a running sum, so it can't drift when
        // cells are emptied.
        for (const std::int64_t iid : table) sum += Rune{gdUserItem.byIid(iid)}.yield();
        find<Label>("Label_GetJingHua").setNumber(sum.essence);
        find<Label>("Label_GetMoney").setNumber(sum.coins);
        setUsable(find<Button>("Button_Recycle"), sum.essence || sum.coins);
    }

    // A reference, not a copy: changes made here are seen by the grid at its next redraw.
    std::vector<std::int64_t>& table = sharedState->gRuneRecycleTable;
    std::vector<Image*> icons;
    std::optional<int> pending;
};

const ScreenOf<GoldActivatePanel> activation{"GoldActivatePanel"};
const ScreenOf<GoldExchangePanel> exchanging{"GoldExchangePanel"};
const ScreenOf<GoldRecyclePanel> recycling{"GoldRecyclePanel"};

} // namespace
