/*
 * Fills a list with one row for each entry of the material table, with its rewards and with
 * buttons to enter or sweep. fillRow() sets what stays the same and ends with refreshItem(), which
 * redraws what depends on the player: the entries left, the colour of the required level and
 * whether the row is usable. Later refreshes come from a change of level, from a sync of the row's
 * event or from the answer to a sweep. Rows count from 1, as in the table, but the list's items
 * count from 0.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/activity/instances.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "logic/text/colour.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/pictures.h"
#include "screens/parts/scroll_hints.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr int embedded = 1, rowsInSight = 3, rowsSearched = 7, rowWithVariants = 4, sixthCell = 6;

// `required` is "70", or "1-70" for a rebirth and a level.
bool check_level(const std::string& required) {
    const std::vector<std::string> parts = split(required, '-');
    // "70" gives one part, so the level alone decides. "1-70" gives two, and roleHasBoth() gets 1
    // and 70.
    if (parts.size() < 2) return HeroData::getLevel() >= Value(required).num();
    return roleHasBoth(Value(parts[0]).num(), Value(parts[1]).num());
}

std::int64_t entriesLeft(const Value& instance) {
    return instance["count"].num() - eventCounter(instance["evtid"].num()).x;
}

// Looks only at the entries left, not at the level, so it can pick a row that the player can't
// enter yet. If none of the searched rows has an entry left, the list stays at its start.
int firstAvailable() { // from 0
    for (int position = 0; position < rowsSearched; ++position)
        if (entriesLeft(gdMaterialData[position + 1]) > 0) return position;
    return 0;
}

void showReward(const Node& panel, int cell, const Value& reward) {
    if (auto* slot = numbered<Widget>(panel, "Image_%d", cell))
        showItem(*slot, rewardOf(reward, {.bound = "isBind"}));
}

// Shows the material instances side by side. As a page of the hall it has no frame. Opened at its NPC, it
// adds the hall's frame.
class CailiaoPanel final : public Screen {
public:
    explicit CailiaoPanel(const OpenArgs& open) : Screen(open) {
        keepMainInterfaceHidden();
        if (open.value(1) != embedded) addFrame();
        const std::size_t rows = gdMaterialData.value().length();
        const Callback followScrolling = showScrollHints(list, leftArrow, find<Widget>("Image_Right"));
        if (rows <= rowsInSight) list.onScroll({});
        list.setModel(loadWidget("CailiaoItem"));
        // Hidden until the last callback has scrolled to the right place, so that the player
        // doesn't see the list jump.
        list.setVisible(false);
        fillList(
            list, rows, [this](Widget& row, int number) { fillRow(row, number); },
            [this, followScrolling, first = firstAvailable()] {
                // `first` was worked out before the filling began. Positions 0 and 1 don't scroll,
                // 2 goes to 40% of the range and 3 to 60%. Position 6 would give 120%, so the
                // factor is capped at 1.
                if (first >= 2) list.scrollTo({list.range().x * std::min(1.f, 0.2f * first), 0});
                followScrolling();
                leftArrow.setVisible(first >= 2);
                list.setVisible(true);
            });
        // Goes through the rows that the list holds at that moment, not through the table, so a
        // change during the filling can't reach for a row that isn't there yet.
        follow(*this, roleLevelWeight, [this] {
            for (int number = 1; number <= std::ssize(list.items()); ++number) refreshItem(number);
        });
    }

    // The answer doesn't tell the row, so the one noted at the tap is refreshed. 0 means that no
    // sweep button was tapped, and refreshItem(0) would reach before the first item.
    void onAnswer(int function, int) override {
        if (function == FuncProp::OneKeySaoDang && swept) refreshItem(swept);
    }

    void onEvent(const Event& event) override {
        // Doesn't stop at the first match, so rows that share an event are all refreshed.
        for (int number = 1; number <= std::ssize(list.items()); ++number)
            if (isSyncOf(event, gdMaterialData[number]["evtid"].num())) refreshItem(number);
    }

private:
    // Closes only this screen. The NPC's host closes by itself with the last screen that it holds.
    void addFrame() {
        backdrop();
        if (auto frame = loadWidget("ActivityMainPanel")) addChild(std::move(frame), -1);
        find<Image>("Image_15").setPicture("word_clfb.png");
        closeOnTap("Button_Close");
    }

    void fillRow(Widget& row, int number) {
        const Value instance = gdMaterialData[number];
        const int event = instance["evtid"].num();
        find<Image>("Image_Title", &row).setPicture(loosePicture(instance["title"].text()));
        find<Image>("Image_Icon", &row).setPicture(loosePicture(instance["icon"].text()));
        Label& required = find<Label>("Label_ReqLv", &row);
        required.setText(replaceAll(instance["reqlv"].text(), "-", "转"));
        // Must be read before refreshItem() below, which can turn the label red.
        plain = required.colour();
        find<Label>("Label_Consume", &row).setText(instance["consume"].text());
        find<Label>("Label_Reward", &row).setText(instance["reward"].text());
        const Value rewards = gdMaps[g_get_mapid_by_eventid(event)]["crossreward"];
        if (number == rowWithVariants)
            showVariants(row, rewards);
        else
            showRewards(row, rewards);
        // The scrolls are counted only if sendEntry() returns true. The shop then opens if the
        // player holds none.
        find<Button>("Button_Get", &row).onTap([event] {
            if (sendEntry(instanceRequest(event)) && CommonFunc::getItemCount(instanceScroll) < 1)
                openShopForEntry();
        });
        // The popup gets only the event, so the row has to be noted here for onAnswer().
        find<Button>("Button_Double", &row).onTap([this, event, number] {
            swept = number;
            addPopup(*this, "CopyCost", {event});
        });
        refreshItem(number);
    }

    void showRewards(Widget& row, const Value& rewards) {
        std::vector<Reward> items;
        for (const Value& reward : rewards.list()) items.push_back(rewardOf(reward, {.bound = "isBind"}));
        const Node& picture = find<Image>("Image_Icon", &row);
        showItems(picture, "Image_%d", items);
        centreSlots(picture, "Image_%d");
    }

    void showVariants(Widget& row, const Value& variants) {
        find<Label>("Label_Desc", &row).setVisible(false);
        Widget& panel = find<Widget>("Image_Icon_0", &row);
        panel.setVisible(true);
        // There is one cell more than there are variants. With five variants, cells 1 to 5 show
        // the first reward of each, and cell 6 shows the second reward of the first variant.
        for (int cell = 1; cell <= static_cast<int>(variants.length()) + 1; ++cell)
            showReward(panel, cell, cell == sixthCell ? variants[1][2] : variants[cell][1]);
    }

    // Expects a row that is already in the list. Everything is read afresh, so calling it again,
    // or after a failed sweep, does no harm.
    void refreshItem(int number) {
        const Value instance = gdMaterialData[number];
        const Node* row = list.items()[number - 1].get();
        const std::int64_t left = entriesLeft(instance);
        Label& remaining = find<Label>("Label_RemainCnt", row);
        remaining.setText(format("%d/%d", left, instance["count"]));
        remaining.setColour(needColour(left, 1));
        // The row is usable only with both an entry left and the level. The label of the level
        // turns red for a missing level alone, so the player can tell the two reasons apart.
        const bool hasLevel = check_level(instance["reqlv"].text()), isOpen = left > 0 && hasLevel;
        find<Label>("Label_ReqLv", row).setColour(hasLevel ? plain : *g_get_color("r"));
        for (const char* part : {"Image_Kejiequ", "AtlasLabel_RemainCnt", "Image_Title", "Image_Icon",
                                 "Button_Get", "Button_Double"})
            setUsable(find<Widget>(part, row), isOpen);
    }

    ListView& list = find<ListView>("ListView_Items");
    Widget& leftArrow = find<Widget>("Image_Left");
    Colour plain;  // of a required level that the player has
    int swept = 0; // the row whose sweep button was last tapped, from 1
};

const ScreenOf<CailiaoPanel> registered{{"CailiaoPanel", nullptr, "RichangPanel"}};

} // namespace
