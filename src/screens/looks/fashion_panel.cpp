/*
 * Lists the looks of one tab at a time, with owned ones first, and lets the player preview, wear
 * or grow them. A tap on a tab runs showList(), which fills rows from looksOf() and statusOf(); a
 * tap on a row runs select(), which stores the choice in FashionSelectItemTab and
 * FashionSelectItemIndex and passes it to choose() in the base class. The devour page reads that
 * stored choice, so a row has to be selected before the page opens. Ownership comes from
 * gdSZTSData through growthOf(), and deadlines come from gdFashList.
 */
#include "core/common_func.h"
#include "core/seconds.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/looks/look_screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/numeral.h"
#include "screens/parts/pictures.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

#include <algorithm>

namespace {

// The one wing look that has its own kind and its own deadline. It is also the last wing id that
// the list shows.
constexpr int wingSkin = 16;

// Finds the record that holds a look's deadline. Null means that the kind or the id has no record,
// which callers must tell apart from a record with deadline 0.
const OwnedLook* timed(int kind, int id) {
    const auto list = gdFashList->find(kind);
    if (list == gdFashList->end()) return nullptr;
    const auto look = std::ranges::find(list->second, id, &OwnedLook::fashionid);
    return look == list->second.end() ? nullptr : &*look;
}

std::int64_t secondsLeft(const OwnedLook& look) { return look.deadline - CommonFunc::getWorldTime(); }

// The wing skin is active while its time runs; failing that, it needs a growth record like the
// other looks. Deadlines of other looks play no part here, as statusOf() reads them.
bool isActive(int tab, int id) {
    if (tab == WingLooks && id == wingSkin) {
        if (!gdFashList->contains(FashionAttrType::attr_magic_wingskin)) return false;
        const OwnedLook* skin = timed(FashionAttrType::attr_magic_wingskin, id);
        if (skin && secondsLeft(*skin) > 0) return true;
    }
    return growthOf(tab, id);
}

// Only clothes and weapons that never expire and have a second level can grow.
bool canGrow(int tab, int id) {
    // levelsOf() gives nothing for wings and titles, so the last condition also rules out those
    // tabs.
    const OwnedLook* look = timed(FashionType[tab], id);
    return growthOf(tab, id) && !(look && look->deadline > 0) && levelsOf(tab, id)[2];
}

// Gathers the levels of the owned looks into a plain value that can be compared, so that a gained
// look or an advance shows up as a difference.
std::vector<int> stagesOf(int tab) {
    std::vector<int> stages;
    const auto owned = gdSZTSData->find(FashionType[tab]);
    if (owned != gdSZTSData->end())
        for (const auto& [id, growth] : owned->second) stages.push_back(growth.level);
    return stages;
}

std::string remainingText(std::int64_t seconds) {
    // One second is taken off first, so a full unit counts as the one below it: 86400 seconds give
    // 0 days, 23 hours and 59 minutes, while 86401 give 1 day and 0 hours.
    const std::int64_t days = (seconds - 1) / Seconds::day, hours = (seconds - 1) / Seconds::hour % 24,
                       minutes = (seconds - 1) / Seconds::minute % 60;
    using SystemFunc::getString;
    if (days && hours) return format(getString("privilege_last_day_hour"), days, hours);
    if (days) return format(getString("privilege_last_time"), days);
    if (hours && minutes) return format(getString("privilege_last_hour_minute"), hours, minutes);
    if (hours) return format(getString("privilege_last_hour"), hours);
    // With 60 seconds or fewer the minutes come to 0, which is raised to 1.
    return format(getString("privilege_last_minute"), std::max<std::int64_t>(1, minutes));
}

// Rounds down to whole hours without taking a second off: 90000 seconds give 1 day and 1 hour, and
// less than an hour gives 0 hours.
std::string titleTimeText(std::int64_t seconds) {
    if (seconds < Seconds::day) return format("剩余时间: %d小时", seconds / Seconds::hour);
    return format("剩余时间：%d天%d小时", seconds / Seconds::day, seconds / Seconds::hour % 24);
}

// The order of the checks matters: the skin's own deadline comes first, then ownership, then the
// ids with a fixed text, and only what is left is judged by its deadline.
TextRun statusOf(int tab, int id) {
    const auto green = g_get_color("g");
    const TextRun lacking{"未激活", g_get_color("r")}, forGood{"永久", green};
    const auto timeOf = [&](const OwnedLook& look, auto text) {
        return secondsLeft(look) > 0 ? TextRun{text(secondsLeft(look)), green} : lacking;
    };
    if (tab == WingLooks && id == wingSkin)
        if (const OwnedLook* skin = timed(FashionAttrType::attr_magic_wingskin, id))
            return timeOf(*skin, remainingText);
    if (!isActive(tab, id)) return lacking;
    if (tab == WingLooks || (tab == TitleLooks && id >= 17 && id <= 19)) return forGood;
    // After this line the only titles left are 20 to 26, the ones whose deadline is shown.
    if (tab == TitleLooks && (id < 20 || id > 26)) return {"已激活", green};
    // This text has no colour, so showState() leaves the label's colour as it is.
    if (id == 1 || (tab == ClothesLooks && id == 2)) return {"已激活"};
    const OwnedLook* look = timed(FashionType[tab], id);
    // No record or a deadline of 0 means no expiry. A negative deadline means the same for titles,
    // but counts as run out for clothes and weapons.
    if (!look || look->deadline == 0 || (tab == TitleLooks && look->deadline < 0)) return forGood;
    return timeOf(*look, tab == TitleLooks ? titleTimeText : remainingText);
}

// Owned looks come first.
std::vector<int> looksOf(int tab) {
    int count = collectionOf(tab).models.value().size();
    if (tab == WingLooks) count = std::min(count, wingSkin);
    // Clothes come in pairs, one id for each gender. Six models give three rows: ids 1, 3 and 5
    // for gender 1, otherwise 2, 4 and 6.
    if (tab == ClothesLooks) count /= 2;
    std::vector<int> ids;
    for (int i = 1; i <= count; ++i)
        ids.push_back(tab == ClothesLooks ? 2 * i - (HeroData::getGender() == 1) : i);
    // The list under channel 0 hides titles on every channel; the player's own channel can hide
    // more.
    if (tab == TitleLooks)
        for (const int channel : {0, CommonFunc::getChannelID()})
            for (const std::string& hidden : split(gdTitleShield[channel]["channelId"].text(), ','))
                std::erase(ids, Value(hidden).num());
    // The partition is stable, so ids stay in ascending order within both groups.
    std::ranges::stable_partition(ids, [tab](int id) { return isActive(tab, id); });
    return ids;
}

class FashionPanel final : public LookScreen {
public:
    explicit FashionPanel(const OpenArgs& open) : LookScreen(open) {
        *FashionSelectItemTab = 0;
        devour.onTap([this] { showDevouring(true); });
        back.onTap([this] { showDevouring(false); });
        // Id 0 stands for what the player wears, so the figure is fully dressed before a look is
        // tapped.
        for (int tab = WingLooks; tab <= WeaponLooks; ++tab) preview({tab, 0});
        showList(TitleLooks);
        // The answer to an advance may come after the return to the list.
        follow(
            *this, [this] { return stagesOf(current); }, [this] { showStates(); });
    }

private:
    // The selection is global and would otherwise outlive the screen.
    void onClosed() override { *FashionSelectItemTab = *FashionSelectItemIndex = 0; }

    void tapped(int tab) override {
        if (tab != current) showList(tab);
    }

    void showList(int tab) {
        // Scrolls to the start only when the tab changes, so a return from devouring keeps the
        // place in the list.
        if (std::exchange(current, tab) != tab) list.scrollTo({});
        light(tab);
        // The new rows have no selection yet, so both buttons wait for select().
        wear.setEnabled(false);
        devour.setEnabled(false);
        list.clear();
        for (const int id : looksOf(tab)) fill(list.addItem(), {tab, id});
    }

    void fill(Widget& row, Look look) {
        const Value model = collectionOf(look.tab).models[look.id];
        // showStates() finds the row again by this name, so both formats must match.
        row.setName(format("look%d", look.id));
        auto& name = find<Label>("Label_name", &row);
        name.setText(model["name"].text());
        name.setColour(*g_get_color("k"));
        auto& icon = find<Image>("Image_icon", &row);
        icon.setPicture(lookIcon(look.tab, look.id));
        if (look.tab == TitleLooks) {
            find<Widget>("Image_20", &row).setVisible(false);
            icon.setSize({170, 50});
            icon.setScale(0.8f);
            icon.setX(icon.position().x + 40 + model["offx"].num());
            if (model["HasEffect"].num() == 1) addEffect(icon, model["EffectID"].num());
        }
        showState(row, look);
        selection.offer(row, [this, look] { select(look); });
    }

    // Updates the rows in place, which keeps their order, the scroll position and the selection. A
    // look without a row is skipped.
    void showStates() {
        for (const int id : looksOf(current))
            if (Node* row = list.seek(format("look%d", id))) showState(*row, {current, id});
    }

    void showState(const Node& row, Look look) {
        // canGrow() has already required a growth record, so growthOf() below cannot be null.
        if (canGrow(look.tab, look.id)) {
            find<Widget>("Image_jie", &row).setVisible(true);
            showNumeralInLine(find<DigitLabel>("AtlasLabel_jieshu10", &row),
                              find<DigitLabel>("AtlasLabel_jieshu", &row),
                              growthOf(look.tab, look.id)->level);
        }
        const TextRun status = statusOf(look.tab, look.id);
        auto& days = find<Label>("Label_days", &row);
        days.setText(status.text);
        if (status.colour) days.setColour(*status.colour);
    }

    void select(Look look) {
        *FashionSelectItemTab = look.tab;
        *FashionSelectItemIndex = look.id;
        const bool grows = canGrow(look.tab, look.id);
        devour.setEnabled(grows);
        // Moves the button 80 to the left when devouring is possible too. It counts from the
        // stored wearAt, so repeated taps do not add up.
        wear.setX(grows ? wearAt - 80 : wearAt);
        choose(look, isActive(look.tab, look.id));
    }

    int kindOf(Look look) const override {
        return look.tab == WingLooks && look.id == wingSkin ? FashionAttrType::attr_magic_wingskin
                                                            : FashionType[look.tab];
    }

    void showCaption() override {
        wear.setTitle(isWorn(toWear) ? "卸 下" : toWear.tab == TitleLooks ? "佩 戴" : "穿 戴");
    }

    void answered() override {
        const int worn = HeroData::getProp(collectionOf(toWear.tab).worn);
        // Wings, and a place where nothing is worn, go back to the player's real look; the other
        // tabs keep showing the tapped look if it belongs to the same tab.
        if (toWear.tab == WingLooks || worn <= 0) return preview({toWear.tab, std::max(worn, 0)});
        preview({toWear.tab, *FashionSelectItemTab == toWear.tab ? *FashionSelectItemIndex : worn});
    }

    void preview(Look look) override {
        if (look.tab != TitleLooks) return dress(look);
        const Value title =
            gdTitleModel[look.id ? look.id : CommonFunc::getDressId(HeroModelType::Type_Title)];
        const Point at{static_cast<float>(title["offx"].num()), 340};
        // showTitle() only adds a node, so the previous title has to go first.
        titlePlace.removeChildren();
        if (title["HasEffect"].num() == 1)
            addEffect(showTitle(std::make_unique<Node>(), at), title["EffectID"].num());
        else if (title["model"])
            showTitle(std::make_unique<Image>(loosePicture(title["model"].text())), at);
    }

    void showDevouring(bool on) {
        find<Widget>("Image_shizhuang").setEnabled(!on);
        back.setEnabled(on);
        auto& bag = find<Widget>("Panel_bag");
        bag.removeChildren();
        // An open page is closed in both directions, so switching on twice does not stack pages.
        if (page()) page()->close();
        // Rebuilds the rows, which also disables the devour button until a look is tapped again.
        if (!on) return showList(current);
        showPage("FashionDevourPanel");
        showBagGrid(bag, {6, 5, ItemProp::Player_Bag_End, SortBagType::Self_Bag,
                          BagType::Bag_Type_Fashion_Devour_Bag});
    }

    ListView& list = find<ListView>("PageView_left");
    Button& devour = find<Button>("Button_devour");
    Button& back = find<Button>("btn_return");
    // Read once, before select() first moves the button.
    const float wearAt = wear.position().x;
    RowSelection selection{"model_select"};
    // 0 is no tab, so the first showList() counts as a change.
    int current = 0;
};

const ScreenOf<FashionPanel> registered{"FashionPanel"};

} // namespace
