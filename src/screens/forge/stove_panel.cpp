/*
 * Runs weapon blessing and the stove's recipe lists on one screen with three panels, of which
 * turnTo() enables one at a time. From the main panel, choose() leads either straight to an
 * exchange list or to the panel of holy lists, whose buttons lead on to showList(). `list`
 * remembers the list shown last, and `firstListShown` tells which lists the holy buttons stand
 * for. Luck and oil are followed by value, while the recipes are refilled on item events.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/server_days.h"
#include "logic/role/character.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/follow.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

namespace {

constexpr int blessingOil = 50154, oilBought = 100, riskyLuck = 6, blessAnyway = 128;
constexpr int exchangeNotOpenYet = 18052;
constexpr std::int64_t exchangesOpenAfter = 10 * Seconds::day;
constexpr Colour lacking{255, 222, 181};

// Lists 1 and 2 are exchanges. From list 3 on, each band of rebirths has six lists of holy equipment, two for
// each job.
constexpr int eternalGems = 2, firstHolyList = 3, listsOfBand = 6;

// The job repeats every three lists and the rebirths rise by 2 every six. List 10 gives holy = 7:
// 7 % 3 = 1 is the second job, and 7 / 6 * 2 = 2 in whole numbers makes 4 rebirths.
std::string listName(int list) {
    constexpr const char* jobs[] = {"战士", "法师", "道士"};
    if (list < firstHolyList) return list == eternalGems ? "永恒宝石" : "永恒装备";
    const int holy = list - firstHolyList;
    return format("[%s] 神圣-%d转装备", jobs[holy % 3], 2 + holy / listsOfBand * 2);
}

std::int64_t luckOf(bool companion) { return Character(companion).worn(1)->value(ItemProp::Item_Lucky); }

// Blesses weapons, and makes eternal and holy equipment.
class StovePanel final : public Screen {
public:
    explicit StovePanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        closeOnTap("Button_Close");
        find<Button>("Button_RoleLucky").onTap([this] { bless(false); });
        find<Button>("Button_HeroLucky").onTap([this] { bless(true); });
        find<Button>("Button_BuyItem").onTap([] { g_send_func_msg(FuncProp::buy_bless_oil, oilBought); });
        // The main and the holy panel both have buttons named Button_Merge1 and up, so each search
        // must name its panel.
        for (int choice = 1; choice <= 4; ++choice)
            find<Button>(format("Button_Merge%d", choice), &home).onTap([this, choice] { choose(choice); });
        for (int i = 0; i < 2 * listsOfBand; ++i)
            find<Button>(format("Button_Merge%d", i + 1), &holy).onTap([this, i] {
                // The sum is made at the tap, so the same 12 buttons serve both halves of the holy
                // lists. The fifth button (i = 4) opens list 7 after choice 3 and list 19 after
                // choice 4.
                showList(firstListShown + i);
            });
        find<Button>("Button_Return", &holy).onTap([this] { turnTo(home); });
        // Goes back the way the player came: exchange lists are opened from the main panel, holy
        // ones from the second.
        find<Button>("Button_Return", &recipes).onTap([this] { turnTo(list < firstHolyList ? home : holy); });
        offerHelp(find<Button>("Button_Tips"), *this, 53);
        offerHelp(find<Button>("Button_Tips_2"), *this, 56);
        offerHelp(find<Button>("Button_Tips_3"), *this, 55);
        turnTo(home);
        refreshLucky();
        follow(
            *this,
            [] { return std::tuple(luckOf(false), luckOf(true), CommonFunc::getItemCount(blessingOil)); },
            [this] { refreshLucky(); });
    }

    void onEvent(const Event& event) override {
        // `list` is 0 until a first list is shown, so there is nothing to refill before that.
        // fillRecipes() clears the rows, perhaps with a button being touched, hence afterTouch().
        if (list && (changesItemCount(event) || event.is("msg_change", itemKindChanged)))
            afterTouch(rows, [this] { fillRecipes(); });
    }

private:
    void turnTo(Widget& shown) {
        for (Widget* panel : {&home, &holy, &recipes}) panel->setEnabled(panel == &shown);
    }

    void refreshLucky() {
        find<Label>("Label_RoleLucky").setNumber(luckOf(false));
        find<Label>("Label_HeroLucky").setNumber(luckOf(true));
        find<Label>("Label_ZhuFuCnt").setNumber(CommonFunc::getItemCount(blessingOil));
    }

    void bless(bool companion) {
        const int weapon = companion ? 2 : 1;
        // An open question blocks both characters, a pending request just the weapon that it was
        // sent for.
        if (question || isPending({FuncProp::bless_weapon, {weapon}})) return;
        const auto send = [weapon] { sendOnce(FuncProp::bless_weapon, weapon); };
        // Luck 5 is blessed at once; from 6 on the player is asked first. A refusal leads to the
        // main interface.
        if (luckOf(companion) < riskyLuck) return send();
        question = openFloatPanel(*this, blessAnyway, [send](bool confirmed) {
            if (confirmed)
                send();
            else
                showMainInterface();
        });
    }

    void choose(int choice) {
        if (choice < firstHolyList) {
            // After exactly ten days the comparison is false, so the exchanges are open from that
            // second on.
            if (storedWorldTime() - serverOpenedAt() < exchangesOpenAfter)
                return uiNotify("", "", exchangeNotOpenYet);
            return showList(choice);
        }
        const bool isHigh = choice == 4;
        // Choice 3 covers lists 3 to 14 and choice 4 lists 15 to 26, two bands of rebirths each.
        firstListShown = firstHolyList + (isHigh ? 2 * listsOfBand : 0);
        find<Label>("Label_Name", &holy).setText(format("神圣-%d转装备合成", isHigh ? 6 : 2));
        find<Label>("Label_Name2", &holy).setText(format("神圣-%d转装备合成", isHigh ? 8 : 4));
        turnTo(holy);
    }

    void showList(int number) {
        list = number;
        find<Label>("Label_Name", &recipes).setText(listName(list));
        find<Button>("Button_Tips_3").setVisible(list < firstHolyList);
        fillRecipes();
        // Done here and not in fillRecipes(), so that a refill after an item event doesn't ask for
        // a jump to the top.
        rows.scrollTo({0, 0});
        turnTo(recipes);
    }

    void fillRecipes() {
        rows.clear();
        for (const Value& recipe : gdStoveMerge.value().list())
            if (recipe["cate"].num() == list) fill(rows.addItem(), recipe);
    }

    void fill(Widget& row, const Value& recipe) {
        const std::int64_t material = recipe["materialID"].num(), needed = recipe["materialCnt"].num();
        const auto label = [&](const char* name) -> Label& { return find<Label>(name, &row); };
        label("Label_Material").setText(gdItems[material]["name"].text());
        label("Label_Cnt").setText(format("x%d =", needed));
        label("Label_Target").setText(gdItems[recipe["mergeID"].num()]["name"].text());
        label("Label_MergeCnt").setText(format("x%d", recipe["mergeCnt"]));
        if (list == eternalGems) label("Label_MergeCnt").setVisible(true);
        if (list < firstHolyList) label("Label_Merge").setText("兑换");
        // The id is copied, because the handler outlives the reference to the recipe.
        find<Button>("Button_Merge", &row).onTap([id = recipe["id"].num()] {
            g_send_func_msg(FuncProp::stove_merge, id);
        });
        // Counts the material between these two bag positions. With 3 needed, 3 held keep the
        // row's own colours and 2 turn its texts to `lacking`; the button stays tappable in both
        // cases.
        if (CommonFunc::getItemCountWithPos(material, ItemProp::Role_Bag_Start, ItemProp::Player_Bag_End) >=
            needed)
            return;
        for (const char* name :
             {"Label_Material", "Label_Cnt", "Label_Target", "Label_MergeCnt", "Label_Merge"})
            label(name).setColour(lacking);
    }

    Widget &home = find<Widget>("Panel_Main"), &holy = find<Widget>("Panel_Second"),
           &recipes = find<Widget>("Panel_Third");
    ListView& rows = find<ListView>("ListView_45");
    NodeRef<FloatPanel> question;
    int firstListShown = firstHolyList, list = 0;
};

const ScreenOf<StovePanel> registered{"StovePanel"};

} // namespace
