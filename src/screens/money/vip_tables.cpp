// Two comparisons of what the VIP levels grant.
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/money/vip.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "logic/tables/layout_fun.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/middle.h"
#include "screens/parts/motion.h"
#include "screens/parts/numbered.h"

#include <set>

namespace {

// Adds a new picture at every call, so it suits a cell that has just been built, not one that is
// redrawn.
void showTick(Widget& cell, bool granted) {
    auto& mark = cell.add<Image>(granted ? "data-a/ui/unplist/yes.png" : "data-a/ui/unplist/no.png");
    mark.setSize({40, 40});
    mark.setPosition(middleOf(cell));
}

// A row for each level, a column for each privilege.
class VipPrivilegePanel final : public Screen {
public:
    explicit VipPrivilegePanel(const OpenArgs& open) : Screen(open) {
        constexpr int levelsWithoutTip = 10;
        keepMainInterfaceHidden();
        popIn(layout());
        closeOnTap("Button_close");
        // The keys of the titles start at 0, those of the types and fields in showValue() at 1:
        // column 1 has vipPrivilegeAttrName0 but vipPrivilegetype1.
        for (int column = 1; column <= columns; ++column)
            if (auto* head = numbered<Label>(layout(), "Label_head%d", column))
                head->setText(getLayoutString("vip", format("vipPrivilegeAttrName%d", column - 1)));
        const int top = vipProgress().top;
        find<Label>("Label_tip").setVisible(top > levelsWithoutTip);
        // The player's own level, whose row gets another title picture. Without a stored value,
        // row 1 gets it.
        const Value own = gdvorlen::get_data("hero", format("prop_%d", EntityProp::attr_vip_level));
        auto& list = find<ListView>("ListView_levels");
        list.setModel(loadWidget("VipPrivilegeItem"));
        for (int level = 1; level <= top; ++level) showLevel(list.addItem(), level, own ? own.num() : 1);
    }

private:
    void showLevel(Widget& row, int level, std::int64_t own) {
        if (level == own) find<Image>("Image_title", &row).setPicture("btn_n1_14.png");
        find<Label>("Label_level", &row).setText(format("VIP%d", level));
        for (int column = 1; column <= columns; ++column)
            if (auto* cell = numbered<Label>(row, "Label_value%d", column)) showValue(*cell, level, column);
    }

    // The special values come first: -1 is unlimited and 0 is a cross, whatever the type, and 1 is
    // a tick in a yes-or-no column. The rest are shown as numbers, so 20 becomes 20% in a
    // percentage column and is followed by the `ci` text in others.
    static void showValue(Label& cell, int level, int column) {
        constexpr int percentage = 2, yesOrNo = 3, unlimited = -1;
        const std::int64_t type = get_layout_int("vip", format("vipPrivilegetype%d", column));
        const std::int64_t value =
            gdVIP[level][getLayoutString("vip", format("vipPrivilegeAttr%d", column))].num();
        if (value == unlimited) {
            cell.setColour({0, 255, 0});
            return cell.setText(getLayoutString("vip", "wuxian"));
        }
        if (value == 0 || (type == yesOrNo && value == 1)) return showTick(cell, value == 1);
        cell.setText(std::to_string(value) + (type == percentage ? "%" : getLayoutString("vip", "ci")));
    }

    // Read from the layout table before the constructor body, whose loops run up to it.
    const std::int64_t columns = get_layout_int("vip", "vipPrivilegePanelAttrCnt");
};

// A row for each privilege, a column for each level.
class VIPPrivilegeDownPanel final : public Screen {
public:
    explicit VIPPrivilegeDownPanel(const OpenArgs& open) : Screen(open) {
        auto& list = find<ListView>("ListView_rows");
        list.setModel(loadWidget("VIPPrivilegeDownItem"));
        fillList(list, gdVIPEnum.value().length(), [this](Widget& row, int number) { showRow(row, number); });
    }

private:
    void showRow(Widget& row, int number) {
        // Row numbers of gdVIPEnum, so a change of that table's order has to be made here too.
        // Rows in neither set show the plain value.
        static const std::set<int> yesOrNo = {1, 4, 6, 7}, percentages = {3, 9, 10, 11};
        if (number % 2 == 0) find<Image>("Image_ground", &row).setPicture("bg_teiquan2.png");
        find<Label>("Label_name", &row).setText(SystemFunc::getString(format("ui_vip_name%d", number)));
        for (int level = 1; level <= vipProgress().top; ++level) {
            auto* cell = numbered<Label>(row, "Label_value%d", level);
            if (!cell) continue;
            // gdVIPEnum gives the name of the field to read in gdVIP. A level without that field
            // counts as 0, so it shows a cross or a zero.
            const Value field = gdVIP[level][gdVIPEnum[number].text()], value = field ? field : Value(0);
            if (!yesOrNo.contains(number))
                cell->setText(value.text() + (percentages.contains(number) ? "%" : ""));
            else if (value == Value(0) || value == Value(1))
                showTick(*cell, value == Value(1));
        }
    }
};

const ScreenOf<VipPrivilegePanel> byLevel{"VipPrivilegePanel"};
const ScreenOf<VIPPrivilegeDownPanel> byPrivilege{"VIPPrivilegeDownPanel"};

} // namespace
