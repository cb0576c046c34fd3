/*
 * Offers the special looks of a hero: a list to pick from, two popups with attribute sums, a
 * breakthrough screen and a side panel with a still model. The list and the single-look popup
 * communicate through a shared index, which the list sets before opening the popup and the popup
 * clears when its close button is tapped. The breakthrough screen works apart from these; it reads
 * levels and costs from properties and tables and redraws when the amounts it depends on change.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "engine/palette.h"
#include "logic/enums.h"
#include "logic/events/event_counter.h"
#include "logic/items/fashion_order.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/state/addition_fun.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/parts/attributes.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/pictures.h"
#include "screens/parts/still_model.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int breakthrough = 73;

// Looks 2 and 10 are left out whatever the table holds; others need a row in it.
bool hasAttributeView(int look) { return look != 2 && look != 10 && gdSpecialWeaponAttr[look]; }

// Shows the summed attributes of some looks.
class SumsPopup : public Screen {
protected:
    using Screen::Screen;

    void showSums(const std::vector<int>& looks) {
        constexpr std::pair<int, const char*> entries[] = {
            {1, "最大攻击"}, {4, "最大防御"}, {6, "最大生命"}, {7, "最大魔法"}};
        std::vector<AttributeLine> lines;
        for (const auto& [entry, name] : entries) {
            std::int64_t sum = 0;
            // Sums one entry over the looks: 30 and 45 are shown as 75. With an empty list the
            // lines still appear, with zeros.
            for (const int look : looks) sum += gdSpecialWeaponAttr[look]["attrs"][entry]["data"].num();
            lines.push_back({0, name, std::to_string(sum)});
        }
        showAttributes(layout(), {.name = "Label_Current%d", .value = "Label_CurrentValue%d", .colon = ""},
                       lines);
    }
};

class MagicShowAttributePanel final : public SumsPopup {
public:
    explicit MagicShowAttributePanel(const OpenArgs& open) : SumsPopup(open) {
        find<Button>("Button_Close").onTap([this] {
            clearSzIdx();
            close();
        });
        // The index has to be set before the popup opens. A look without attributes to show closes
        // it at once.
        if (hasAttributeView(getSzIdx()))
            showSums({getSzIdx()});
        else
            close();
    }
};

class MagicShowAllAttributeCp final : public SumsPopup {
public:
    explicit MagicShowAllAttributeCp(const OpenArgs& open) : SumsPopup(open) {
        closeOnTap("Button_Tuichu");
        find<Label>("Label_33").setText(getLayoutString("design", "magichange_shizhuangshuxing"));
        std::vector<int> owned;
        for (int look = 1; look <= 12; ++look)
            if (isClaimed(getProp(attr_special_weapon_1_has), look)) owned.push_back(look);
        showSums(owned);
    }
};

class MagiChangeRightSzList final : public Screen {
public:
    explicit MagiChangeRightSzList(const OpenArgs& open) : Screen(open) {
        const int count = gdSpecialWeaponModel[1].size();
        // Cells are added with growing delays, 0.15 for place 3, so code that walks through cells
        // must expect some to be absent.
        for (int place = 1; place <= count; ++place) after(0.05 * place, [this, place] { addCell(place); });
        // Both messages lead back to the property, so the mark that choose sets early gives way to
        // what the property says.
        const auto follow = [this] { markInUse(getProp(attr_special_weapon_1_on)); };
        onMessage(Network::MsgItemOperationResponseSetSpecialWeapon, [follow](MessageReader&) { follow(); });
        onMessage(Network::MsgUpdPlayerPropsDataNotify, [follow](MessageReader& in) {
            in.int32();
            if (in.int16() == attr_special_weapon_1_on) follow();
        });
    }

private:
    bool isOwned(int look) const { return isClaimed(owned, look); }

    void addCell(int place) {
        // Three cells share a list item: place 5 goes to column 1 of the second item, at x 234.
        // Items are added until the place fits.
        const int column = (place - 1) % 3;
        while (std::ssize(list.items()) * 3 < place) list.addItem();
        // Places 1, 2 and 3 use the keys 1, 3 and 5. If the entry or the widget is missing, the
        // place stays empty.
        const auto entry = gdFashionModelNewOrder->find(2 * place - 1);
        auto made = loadWidget("MagiChageSzListCpItem");
        if (entry == gdFashionModelNewOrder->end() || !made) return;
        // The comparison serves as the index: items[1] for gender 2, items[0] otherwise.
        const int look = entry->second.oldtag, item = entry->second.items[HeroData::getGender() == 2];
        Widget& cell = *made;
        // The list item takes ownership of the cell just below; this plain pointer is valid as
        // long as the cell stays there.
        cells[look] = &cell;
        list.items()[(place - 1) / 3]->addChild(std::move(made)).setPosition({78.f + 156 * column, 78});
        cell.setName(format("look%d", look));
        cell.onTap([this, look, item] { choose(look, item); });
        auto& icon = find<Image>("Image_icon", &cell);
        icon.setPicture(iconOf(gdItems[item]));
        icon.setGrey(!isOwned(look));
        find<Widget>("Image_owned", &cell).setVisible(isOwned(look));
        find<Label>("Label_SzName", &cell).setText(gdItems[item]["name"].text());
        find<Button>("Button_attributes", &cell).onTap([this, look] {
            setSzIdx(look);
            addPopup(*this, "MagicShowAttributePanel");
        });
        // A cell that arrives late gets its mark from the remembered look.
        markInUse(inUse);
    }

    void choose(int look, int item) {
        // The attribute button takes the place of the name on the tapped cell and gives way on the
        // others. A look without attributes leaves the cells as they are.
        if (hasAttributeView(look))
            for (const auto& [other, cell] : cells) {
                find<Widget>("Button_attributes", cell).setEnabled(other == look);
                find<Widget>("Label_SzName", cell).setVisible(other != look);
            }
        // The mark is set without waiting for the answer. A locked look isn't requested, but the
        // event below is sent for it too.
        if (isOwned(look)) {
            markInUse(look);
            sendRequest(Message(Network::MsgItemOperationRequestSetSpecialWeapon).int32(1).int32(look));
        }
        g_dispatcherEvent("lua_change", "update_hero_model_lua", "", {item, 2, 3, 4});
    }

    void markInUse(int look) {
        inUse = look;
        for (const auto& [other, cell] : cells) find<Widget>("Image_inUse", cell).setVisible(other == look);
    }

    ListView& list = find<ListView>("ListView_SzList");
    std::map<int, Widget*> cells; // by look
    // Taken once at opening, so addCell and choose agree on what is owned while the list is open.
    const std::int64_t owned = getProp(attr_special_weapon_1_has);
    int inUse = getProp(attr_special_weapon_1_on);
};

class MagiChangeRightUp final : public Screen {
public:
    explicit MagiChangeRightUp(const OpenArgs& open) : Screen(open) {
        closeOnTap("Button_159");
        find<Button>("Button_158").onTap([] { sendOnce(breakthrough); });
        refresh();
        follow(*this, held, [this] { refresh(); });
    }

    void onAnswer(int function, int result) override {
        // An answer for another function or a failed one changes nothing. The rows are redrawn
        // first, then sparkle with their new numbers.
        if (function != breakthrough || result != Error::Success) return;
        refresh();
        for (int i = 1; Node* value = numbered(layout(), "Panel_row%d/Label_now", i); ++i)
            addEffect(*value, Effect::sparkle, true);
    }

private:
    // From 3 this is row 4; after the last row the result is empty, which refresh checks for.
    static Value nextStep() { return gdSpecialWeaponTupo[getProp(attr_fashion_tupo_lv) + 1]; }

    static std::int64_t heldOf(const Value& cost) {
        const std::int64_t item = cost["itemid"].num();
        return item == ItemProp::Things_money ? ownCoins() : CommonFunc::getItemCount(item);
    }

    static std::vector<std::int64_t> held() { // of all that the next breakthrough requires
        // The level is included so that a new level triggers a redraw just as a new item count
        // does.
        std::vector<std::int64_t> amounts{getProp(attr_special_weapon_1_lv)};
        for (const Value& cost : nextStep()["items"].list()) amounts.push_back(heldOf(cost));
        return amounts;
    }

    void refresh() {
        const std::int64_t reached = getProp(attr_fashion_tupo_lv), level = getProp(attr_special_weapon_1_lv);
        const Value next = nextStep();
        if (reached > 0) showColumn("Panel_row%d/Label_now", gdSpecialWeaponTupo[reached]);
        auto& own = find<Label>("Label_CurSZLv");
        own.setNumber(level);
        // Past the last breakthrough there is no target or cost to draw.
        if (next.isNothing()) return;
        showColumn("Panel_row%d/Label_next", next);
        find<Label>("Label_SZLv").setNumber(next["needlv"].num());
        own.setColour(level >= next["needlv"].num() ? *g_get_color("g") : palette::Cream);
        // Slots beyond the cost list receive an empty value and are switched off by showCost.
        for (int i = 1; auto* slot = numbered<Widget>(layout(), "Panel_cost%d", i); ++i)
            showCost(*slot, next["items"][i]);
    }

    void showColumn(const char* labels, const Value& level) {
        int row = 0;
        // Entries 1, 4, 7 and 9 fill rows 1 to 4 in that order; a row without a label is passed
        // over.
        for (const int entry : {1, 4, 7, 9})
            if (auto* label = numbered<Label>(layout(), labels, ++row))
                label->setNumber(level["attrs"][entry]["data"].num());
    }

    void showCost(Widget& slot, const Value& cost) {
        slot.setEnabled(bool(cost));
        const std::int64_t item = cost["itemid"].num(), needed = cost["itemcount"].num();
        const std::int64_t held = heldOf(cost);
        showItem(find<Widget>("Image_item", &slot), {item, 1});
        auto& count = find<Label>("Label_num", &slot);
        // Money is shown in units of 10000, so 25000 becomes 2.5 with a W; the colour still
        // compares the full amounts.
        count.setText(item == ItemProp::Things_money ? Value(needed / 10000.0).text() + "W"
                                                     : format("%d/%d", held, needed));
        count.setColour(needColour(held, needed, palette::Cream));
    }
};

// The layer's own version of the tab's left side.
class MagiChange final : public Screen {
public:
    explicit MagiChange(const OpenArgs& open) : Screen(open) {
        const std::int64_t look = CommonFunc::getDressId(HeroModelType::Type_Cloth);
        // Values from 1 to 15 are rows of the upgrade table, others are item numbers. A negative
        // value is replaced by an item that depends on gender: 70000 for 1, 70001 for 2.
        const Value model = look >= 1 && look <= 15
                                ? gdHuanWuUpgrade[look]["model"]
                                : gdItems[look < 0 ? 70000 + HeroData::getGender() - 1 : look]["anim"];
        showStill(find<Image>("Image_model"), "cloth", model.text());
        auto &looks = find<Button>("Button_huanhua"), &attributes = find<Button>("Button_shuxing");
        // The pointer is captured by value because the loop variable ends with each pass. The
        // tapped button goes off and the other one on.
        for (Button* button : {&looks, &attributes})
            button->onTap([&, button] {
                looks.setEnabled(button != &looks);
                attributes.setEnabled(button == &looks);
            });
    }
};

const ScreenOf<MagicShowAttributePanel> one{"MagicShowAttributePanel"};
const ScreenOf<MagicShowAllAttributeCp> all{"MagicShowAllAttributeCp"};
const ScreenOf<MagiChangeRightSzList> list{{"MagiChangeRightSzList", nullptr, "MagiChangeRightSZList"}};
const ScreenOf<MagiChangeRightUp> up{"MagiChangeRightUp"};
const ScreenOf<MagiChange> side{"MagiChange"};

} // namespace
